// The game and the practice servers must know the same requests, and agree on what they change.
#include "net/requests.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <filesystem>

#include "app/game.h"
#include "boxes/buy_item.h"
#include "family.h"
#include "frame/message_box.h"
#include "frame/session.h"
#include "net/replies.h"
#include "platform/log.h"
#include "platform/store.h"
#include "practice/examples.h"
#include "social/club/club_requests.h"
#include "text/catalogue.h"
#include "training/trainings.h"
#include "world/account.h"

namespace {

// The check runs both ways: from each code to its builder, parser and answer, and from each
// practice row back to the codes.
TEST(Requests, EachHasABuilderAParserAndAPracticeAnswer) {
    game::steps();  // fills the table of requests
    const std::vector<std::string_view> codes = NetProcessF::wireCodes();
    for (const std::string_view code : codes) {
        const NetProcessF::Request* request = NetProcessF::requestSentAs(code);
        // A missing builder does not stop the loop, so the line on the parser has to allow for a
        // null request.
        EXPECT_TRUE(request) << code << " has no builder";
        const bool tellsNothing = code == "F04";  // its answer only says whether it failed
        EXPECT_TRUE(!request || request->done || tellsNothing) << code << " has no parser";
        EXPECT_TRUE(practice::rowOf(code)) << code << " has no answer";
    }
    // A count of exactly one also finds a code that is listed twice.
    for (const practice::Family* family : practice::families())
        for (const practice::Row& row : family->rows)
            EXPECT_EQ(std::ranges::count(codes, row.code), 1) << row.code << " is answered but never asked";
}

// The practice server never sends most of these refusals. With a wrong text key the player would see an empty box.
TEST(Requests, EveryRefusalHasATextInEveryLanguage) {
    // The process number keeps test runs that go on at the same time out of each other's folder.
    const std::string device = testing::TempDir() + "/refusals" + std::to_string(::getpid());
    platform::setDataFolder(device);
    game::steps();
    // Flaws of other kinds are let through; only a missing message fails the test.
    platform::onFlaw = [](std::string_view what) { EXPECT_FALSE(what.starts_with("no message")) << what; };
    int told = 0;
    for (const int language : {1, 2, 3, 5}) {
        PubF::gLang = language;
        // The texts are set up again after gLang has changed, or the loop would read the language
        // before.
        TxtF::Init_Language();
        for (const std::string_view wireCode : NetProcessF::wireCodes()) {
            // A request can have another code in the game than on the wire: gConnectType takes the
            // first, deliver the second.
            const std::string code(NetProcessF::requestSentAs(wireCode)->code);
            for (int reason = 1; reason <= 30; ++reason) {
                NetProcessF::gConnectType = code;
                deliver(std::string(wireCode), PubF::fieldList("E", reason, 1, 1));
                // No request needs to know all thirty reasons, so the absence of a box is no
                // failure. An empty box is.
                EXPECT_FALSE(MsgBoxF::gShowMsgBox && MsgBoxF::gMessage.empty()) << code << " refused with " << reason;
                told += MsgBoxF::gShowMsgBox;
                // A box left open would be counted again for the next reason.
                MsgBoxF::CloseMsgBox();
            }
        }
    }
    // Without boxes the loop above would pass unnoticed. Four languages must show more than 800
    // between them.
    EXPECT_GT(told, 4 * 200) << "the refusals do not reach their readers";
    std::filesystem::remove_all(device);
}

// Some answers do not contain the new balance. Then the game must work it out.
TEST(Requests, BalancesMatchTheServersAfterEveryAnswer) {
    using namespace PubF;
    const std::string device = testing::TempDir() + "/paid" + std::to_string(::getpid());
    platform::setDataFolder(device);
    game::steps();
    // std::tie holds references: assigning to `shown` sets the game's variables, and reading it
    // later gives their values at that moment. The order must be the same as in owned().
    auto shown =
        std::tie(gCoin, gUserFood1, gUserFood15, gUserFood16, gUserFood17, gUserFood18, gUserItem[1], gUserItem[2],
                 gUserItem[3], gUserItem[4], gUserJockeyCoupon, gSpecialPoint, gActionCount, gActionRacNo, gHeartDate);
    // What the player has chosen: the same as in the practice server's example requests.
    UserGroupF::gGroupLeaderHaveInviteUser = 1;
    BuyItemF::gBuyItemPlanNo = 22;
    BuyItemF::gBuyItemQty = 6;  // oats come in double quantity on that day
    MainScrF::gSelectTrainingNo = Training::gallop;
    int changes = 0;
    for (const std::string_view wireCode : NetProcessF::wireCodes()) {
        const NetProcessF::Request& request = *NetProcessF::requestSentAs(wireCode);
        if (request.code.starts_with("D")) continue;  // the rankings
        const practice::Row& row = *practice::rowOf(wireCode);
        // Each request gets a world of its own, so that what one pays for does not alter the
        // balances of the next.
        practice::World world({}, practice::exampleTime);
        practice::Example example{world, practice::veteranPlayer(world, "Veteran")};
        if (row.example) row.example(example);
        // A reference, so after the practice server has answered, owned() gives the new balances.
        const practice::Player& player = example.player;
        const auto owned = [&] {
            // The bindings name every food and item, so this stops compiling when one is added to
            // the player.
            const auto& [food1, food15, food16, food17, food18] = player.foods;
            const auto& [item1, item2, item3, item4] = player.items;
            return std::tuple(player.diamonds, food1, food15, food16, food17, food18, item1, item2, item3, item4,
                              player.jockeyTickets, player.specialPoints, player.actionMeeting, player.actionRace,
                              player.heartsFull);
        };
        // The game starts from the balances that the server has before the request.
        gCredits = player.coins;
        shown = owned();
        request.write();
        std::string answer;
        for (const std::string& field : practice::ask(row, example)) answer += fieldList(field);
        // This has to come before receive(): the server's side has changed by now and the game's
        // has not, so a difference means that the request moves a balance.
        changes += gCredits != player.coins || shown != owned();
        receive(std::string(request.code), answer);
        EXPECT_EQ(gCredits, player.coins) << request.code;
        // As text, a failure shows all the balances in a row, in the order of the tuple.
        const auto text = [](const auto&... balances) { return fieldList(balances...); };
        EXPECT_EQ(std::apply(text, shown), std::apply(text, owned())) << request.code;
        MsgBoxF::CloseMsgBox();
    }
    // Shows that the comparison was put to work, and not only on requests that change nothing.
    EXPECT_GT(changes, 20);
    std::filesystem::remove_all(device);
}

}  // namespace
