// The account's requests against replies written by hand, and against the practice server.
#include "account/account_requests.h"

#include "account/login_fixture.h"
#include "account/login_requests.h"
#include "account/social_login.h"
#include "boxes/adverts.h"
#include "boxes/shop.h"
#include "families/account.h"
#include "frame/popups.h"
#include "net/replies.h"
#include "net/requests.h"
#include "practice/examples.h"
#include "social/profile/profile.h"
#include "world/account.h"
#include "world/events.h"
#include "world/silks.h"

namespace {

using namespace NetProcessF;
using namespace PubF;
using namespace UserInfoF;
using FacebookF::gFBMeID;

// Closes the boxes before each reply or request, so that a check sees only what the latest one has
// opened.
struct AccountRequests : AtTheTitle {
    static void closeBoxes() {
        MsgBoxF::CloseMsgBox();
        CloseAllSystemProcess();
    }
    // True when the game sends the request again.
    static bool receive(const std::string& code, const std::string& data) {
        closeBoxes();
        return ::receive(code, data);
    }
    // Goes the whole way through a server, so the test must have called serve() first.
    static void send(const char* code) {
        closeBoxes();
        startRequest(code);
        wait();
    }
};

// Each case is sent twice: with its own reason, which must give the message, and with a reason
// that no case lists.
TEST_F(AccountRequests, RefusalsSayWhyAndOpenTheShopWhereItHelps) {
    start();
    const struct {
        const char* code;
        int reason;
        const char* message;
        bool shop = false;
    } cases[] = {
        {"U03", 1, "User_OldPasswordNotMatch"},
        {"U03", 2, "User_InputPasswordError"},
        {"U03", 3, "User_ChangePasswordNotOpen", true},
        {"U04", 1, "User_NoCoin", true},
        {"U05", 1, "User_NoCoin", true},
        {"U05", 2, "User_ChangeShirtNotOpen", true},
        {"U07", 1, "InviteCode_NotFound"},
        {"U07", 2, "InviteCode_Used"},
        {"U07", 3, "InviteCode_UsedOneTime"},
        {"U13", 1, "User_FacebookLoginRegisterError1"},
        {"U13", 2, "User_FacebookLoginRegisterError2"},
    };
    for (const auto& one : cases) {
        // Cleared for each case, so that a 4 in the message comes from this refusal and not from
        // the one before.
        gCoin = gUserVIP = 0;
        receive(one.code, fieldList("E", one.reason, 4));
        EXPECT_TRUE(asks(one.message, "4")) << one.message;
        EXPECT_EQ(NewShopF::gShowNewShop, one.shop) << one.message;
        // Reason 9 is unknown for all these codes and must open neither a message nor the shop.
        receive(one.code, fieldList("E", 9, 4));
        EXPECT_FALSE(MsgBoxF::gShowMsgBox || NewShopF::gShowNewShop) << one.code;
    }
    // The level in a refusal is taken over, but cut to the highest one: 99 becomes 6.
    receive("U05", fieldList("E", 2, 99));
    EXPECT_EQ(gUserVIP, 6);
}

TEST_F(AccountRequests, AnEmptyAnswerChangesNoBalance) {
    start();
    gCoin = gCredits = 70;
    // The reply has one empty field and lacks the balances. It must lead to another sending
    // instead of being read as zeros.
    for (const char* code : {"U04", "U05", "U07", "U11"}) {
        // Starts each code with a fresh count, so that the repeats of one do not affect the next.
        gTranRetry = 0;
        EXPECT_TRUE(receive(code, fieldList(""))) << code;
        EXPECT_EQ(gCoin + gCredits, 140) << code;
    }
}

TEST_F(AccountRequests, ASocialAccountIsLinkedOnlyWhenTheServerConfirmsIt) {
    start();
    New_ResultLogger::gFBStatus = New_ResultLogger::resultReady;
    // The result brings the id 1234, but gFBMeID has to stay empty until U13 is answered.
    New_ResultLogger::gFBResultStr = R"({"user_id":"1234"})";
    FacebookF::FacebookRegister_Process();
    EXPECT_EQ(gConnectType, "U13");
    receive("U13", fieldList("E", 9));
    EXPECT_EQ(gFBMeID, "");
    // The id survives the refusal before, so a plain confirmation is enough to link it.
    receive("U13", fieldList(""));
    EXPECT_EQ(gFBMeID, "1234");
    // Reason 1 is a refusal that names an id, and this id replaces the one held: 1234 becomes 77.
    receive("U13", fieldList("E", 1, "77"));
    EXPECT_EQ(gFBMeID, "77");
    // Unlinking follows the same rule: a refusal keeps the id, and only the confirmation clears
    // it.
    receive("U14", fieldList("E", 1));
    EXPECT_EQ(gFBMeID, "77");
    receive("U14", fieldList(""));
    EXPECT_EQ(gFBMeID, "");
}

TEST_F(AccountRequests, ARefusalClosesTheAdvertBoxButALostReplyDoesNot) {
    start();
    // This reply makes the game send the request again, so the box has to stay open for the answer
    // to come.
    EXPECT_TRUE(receive("U08", fieldList("C")));
    EXPECT_FALSE(AdvViewF::gCloseAdvView);
    for (const std::string& reply : {fieldList("E", 5), fieldList("S")}) {
        // Reset for each reply, so that the second one has to set the flag by itself.
        AdvViewF::gCloseAdvView = false;
        receive("U08", reply);
        EXPECT_TRUE(AdvViewF::gCloseAdvView);
    }
}

TEST_F(AccountRequests, ALateGiftOpensTheAdvertBoxAgain) {
    start();
    // The list holds five gifts of three numbers each. The third number is 0 for the gift already
    // taken, here the first, and 1 for those still hidden.
    receive("U08", fieldList("", "15~2~0~16~1~1~17~1~1~18~1~1~1~1~1~", 0, 2, 0, 0, 0, 0, 0, 0, 0));
    EXPECT_TRUE(AdvViewF::gShowAdvView);
    EXPECT_FALSE(AdvViewF::gCloseAdvView);
}

TEST_F(AccountRequests, TheirChangesAreThereAtTheNextLogin) {
    serve();
    start();
    becomePlayer("Aurelia");
    // The password issued by the server stays in gPWD even after the player has chosen one of his
    // own.
    const std::string issued = gPWD;
    const std::int64_t diamonds = gCoin;

    gUserNewPassword = gUserNewPassword2 = "Furlong88";
    gUserInfoScreen = 2;
    send("U03");
    EXPECT_TRUE(asks("User_ChangePasswordSuccess"));
    EXPECT_EQ(gPWD, issued);
    EXPECT_EQ(gUserNewPassword + gUserNewPassword2, "");
    EXPECT_EQ(gUserInfoScreen, 0);
    // Differs from the password just set in its last digit only, so the server must compare it
    // with the new one.
    gUserOldPassword = "Furlong89";
    gUserNewPassword = "Paddock99";
    send("U03");
    EXPECT_TRUE(asks("User_OldPasswordNotMatch"));

    send("U04");
    EXPECT_TRUE(asks("User_AddActionPoint", "60"));
    EXPECT_EQ(gCoin, diamonds - 5);

    gSendCapNo = 3, gSendBodyStyle = 41, gSendSleeveColour2 = 17;
    MainScrF::gInitTrainingShirt = gDiamondButton = true;
    send("U05");
    EXPECT_FALSE(MainScrF::gInitTrainingShirt || gDiamondButton);

    gInviteCode = practice::welcomeCode;
    send("U07");
    EXPECT_TRUE(asks("InviteCode_Finish"));
    // The same code a second time must be refused.
    send("U07");
    EXPECT_TRUE(asks("InviteCode_UsedOneTime"));
    AdvViewF::gAdvItemPos = 2;
    send("U08");
    send("U11");
    EXPECT_TRUE(asks("AdvView_Success"));
    send("Q01");
    EXPECT_TRUE(asks("Facebook_ShareSuccess"));

    // What the server has to remember, put into one string so that the state before and after the
    // new login can be compared at once.
    const auto belongings = [] {
        return fieldList(gCoin, gCredits, gUserFood1, gUserFood15, gUserFood18, gUserItem[1], gUserItem[4],
                         gUserJockeyCoupon, gAdvGift, gCapNo, gBodyStyle, gSleeveColour2, gUserSetPassword);
    };
    const std::string before = belongings();
    EXPECT_EQ(fieldList(gCapNo, gBodyStyle, gSleeveColour2), fieldList(3, 41, 17));
    // Logs in with the player's number and the password he chose, as on a device that knows
    // nothing of him.
    LoginScrF::gRecoverProcess = true;
    LoginScrF::gRecoverUserID = CStr(gUserID);
    LoginScrF::gRecoverUserPWD = "Furlong88";
    // Spoils two of the values, so that the comparison can succeed only if the login brings them
    // back.
    gCoin = gCapNo = 0;
    NetProcessF::startLogin();
    wait();
    EXPECT_EQ(belongings(), before);
}

TEST(PracticeAdverts, AlwaysLeaveAGiftHidden) {
    practice::World world({}, practice::exampleTime);
    practice::Example example{world, settledPlayer(world, "Robin")};
    // Takes the gifts in slots 1 to 5, one after the other.
    for (int film = 0; film < 5; ++film) {
        example.set("slot", film % 5 + 1);
        const Fields answer = ask(*practice::rowOf("U08A"), example);
        const Fields list = getData2(ArrayStr(answer, 1), "~");
        ASSERT_EQ(list.size(), 15u) << film;
        // The third number of the chosen gift must now be 0. For the first film this is field 2,
        // for the last one field 14.
        EXPECT_EQ(ArrayInt(list, film % 5 * 3 + 2), 0);
        // The next gift must still be hidden. After the fifth film this is the first gift again,
        // which was taken at the start, so the list must have been renewed by then.
        ASSERT_EQ(ArrayInt(list, (film + 1) % 5 * 3 + 2), 1);
        // The same slot cannot be opened twice.
        EXPECT_EQ(ask(*practice::rowOf("U08A"), example).front(), "E");
    }
}

}  // namespace
