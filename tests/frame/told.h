// What the message box tells the player.
#pragma once

#include <gtest/gtest.h>

#include "frame/message_box.h"
#include "text/catalogue.h"

inline std::string messageOnShow() {
    return MsgBoxF::gShowMsgBox ? MsgBoxF::gMessage : "";
}

// Whether the box shows this message. An empty key means that no box is open.
inline testing::AssertionResult boxHolds(std::string_view key, std::string_view first = {},
                                         std::string_view second = {}) {
    const std::string shown = messageOnShow();
    std::string expected = key.empty() ? "" : TxtF::getMsg(key, first, second);
    // Messages that a place is full end with advice that depends on the VIP level: only their beginning is compared.
    const bool full = key.ends_with("_FullAddSpace") || key == "Ranch_RoomLeft";
    if (full) expected.resize(expected.find("\r\r") + 2);
    const bool same = shown.empty() == expected.empty() && (full ? shown.starts_with(expected) : shown == expected);
    return testing::AssertionResult(same) << "told: " << shown;
}

// The same, but it also closes the box.
inline testing::AssertionResult told(std::string_view key, std::string_view first = {}, std::string_view second = {}) {
    const testing::AssertionResult result = boxHolds(key, first, second);
    MsgBoxF::CloseMsgBox();
    return result;
}
