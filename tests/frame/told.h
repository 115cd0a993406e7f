// What the message box tells the player.
#pragma once

#include <gtest/gtest.h>

#include "frame/message_box.h"
#include "text/catalogue.h"

inline std::string messageOnShow() {
    return MsgBoxF::gShowMsgBox ? MsgBoxF::gMessage : "";
}

// Whether the box holds this message, or with no key none.
inline testing::AssertionResult boxHolds(std::string_view key, std::string_view first = {},
                                         std::string_view second = {}) {
    const std::string shown = messageOnShow();
    const bool same = key.empty() ? shown.empty() : !shown.empty() && shown == TxtF::getMsg(key, first, second);
    return testing::AssertionResult(same) << "told: " << shown;
}

// The same, and the box is closed.
inline testing::AssertionResult told(std::string_view key, std::string_view first = {}, std::string_view second = {}) {
    const testing::AssertionResult result = boxHolds(key, first, second);
    MsgBoxF::CloseMsgBox();
    return result;
}
