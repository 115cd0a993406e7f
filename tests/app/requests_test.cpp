// The game and the practice servers know the same requests.
#include "net/requests.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <filesystem>

#include "app/game.h"
#include "family.h"
#include "frame/message_box.h"
#include "frame/session.h"
#include "net/replies.h"
#include "platform/log.h"
#include "platform/store.h"
#include "text/catalogue.h"

namespace {

TEST(Requests, EachHasABuilderAParserAndAPracticeAnswer) {
    game::steps();  // which fill the table of requests
    const std::vector<std::string_view> codes = NetProcessF::wireCodes();
    for (const std::string_view code : codes) {
        const NetProcessF::Request* request = NetProcessF::requestSentAs(code);
        EXPECT_TRUE(request) << code << " has no builder";
        const bool tellsNothing = code == "F04";  // but whether it failed
        EXPECT_TRUE(!request || request->done || tellsNothing) << code << " has no parser";
        EXPECT_TRUE(practice::rowOf(code)) << code << " has no answer";
    }
    for (const practice::Family* family : practice::families())
        for (const practice::Row& row : family->rows)
            EXPECT_EQ(std::ranges::count(codes, row.code), 1) << row.code << " is answered but never asked";
}

// Most refusals come only from a real server, and a wrong key would show the player an empty box.
TEST(Requests, EveryRefusalHasItsWordsInEveryLanguage) {
    const std::string device = testing::TempDir() + "/refusals" + std::to_string(::getpid());
    platform::setDataFolder(device);
    game::steps();
    platform::onFlaw = [](std::string_view what) { EXPECT_FALSE(what.starts_with("no message")) << what; };
    int told = 0;
    for (const int language : {1, 2, 3, 5}) {
        PubF::gLang = language;
        TxtF::Init_Language();
        for (const std::string_view wireCode : NetProcessF::wireCodes()) {
            const std::string code(NetProcessF::requestSentAs(wireCode)->code);
            for (int reason = 1; reason <= 30; ++reason) {
                NetProcessF::gConnectType = code;
                deliver(std::string(wireCode), PubF::fieldList("E", reason, 1, 1));
                EXPECT_FALSE(MsgBoxF::gShowMsgBox && MsgBoxF::gMessage.empty()) << code << " refused with " << reason;
                told += MsgBoxF::gShowMsgBox;
                MsgBoxF::CloseMsgBox();
            }
        }
    }
    EXPECT_GT(told, 4 * 200) << "the refusals do not reach their readers";
    std::filesystem::remove_all(device);
}

}  // namespace
