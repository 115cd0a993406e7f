#include "account/login_reply.h"

#include <gtest/gtest.h>

#include "account/login.h"
#include "app/game.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/saved_data.h"
#include "platform/store.h"
#include "world/account.h"
#include "world/club.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"
#include "world/race_events.h"

namespace {

using namespace PubF;
using namespace std::chrono_literals;

struct LoginReply : testing::Test {
    LoginReply() {
        game::steps();  // with its list of what is forgotten
        platform::setDataFolder(testing::TempDir() + "/reply" + std::to_string(::getpid()));
        platform::setClock(StrToDate("2026/05/01 12:00:00"));
        NetProcessF::gServerDiffSec = 3600;
        RaceF::gLastGetRaceNoDate = platform::now() - 1s;
        for (int field = 0; field <= 346; ++field) fields.push_back(CStr(field));
    }
    void read() { NetProcessF::Result_UserLogin({"", "", fields}); }

    Fields fields;  // each holds its own number
};

TEST_F(LoginReply, ListsStartAnewWhenThePlayerIsKnown) {
    gRanchListLastNo = 5;
    read();
    EXPECT_EQ(gRanchListLastNo, 0);

    static std::int64_t known = 0;
    static constexpr void (*ownRow[])() = {[] { known = gUserID + gCapColour2; }};
    NetProcessF::startLists = ownRow;
    gUserID = gCapColour2 = 0;
    read();
    EXPECT_EQ(known, 13 + 52);
}

TEST_F(LoginReply, EveryFieldFindsItsPlace) {
    read();
    EXPECT_EQ(NetProcessF::gServerCurPort, 1);
    EXPECT_EQ(NetProcessF::gBuyHorseCurPort, 8);
    EXPECT_EQ(NetProcessF::gMSGCurPort, 12);
    EXPECT_EQ(gUserID, 13);
    EXPECT_EQ(gPWD, "14");
    EXPECT_EQ(gUserVIP, 6);  // the highest there is
    EXPECT_EQ(gNext10Date, "24");
    EXPECT_EQ(gHorse, 30);
    EXPECT_EQ(gCapColour2, 52);
    EXPECT_EQ(gUserG3, 59);
    EXPECT_EQ(gUserSpecialList, "65");
    EXPECT_EQ(gUserCupG3, 81);
    EXPECT_EQ(gUserTopCup[1], 84);
    EXPECT_EQ(gUserTopCup[15], 98);
    EXPECT_EQ(gGRPPosition, 102);
    EXPECT_EQ(gUserItem[4], 114);
    EXPECT_EQ(gUserJockeyCoupon, 115);
    EXPECT_EQ(gNewGroupMail, 123);
    EXPECT_EQ(gFirstPay_HHCName, "125");
    EXPECT_EQ(gUserRecordRank, 139);
    EXPECT_EQ(gVIPGift[0][1], "140");
    EXPECT_EQ(gVIPGift[0][7], "146");
    EXPECT_EQ(gVIPGift[1][1], "147");
    EXPECT_EQ(gVIPGift[6][7], "188");
    EXPECT_EQ(gUserSetPassword, 192);
    EXPECT_EQ(gUserZuvaChampLost, 206);
    EXPECT_EQ(gUserZuvaOnlineChampLost, 215);
    EXPECT_EQ(FacebookF::gFBMeID, "218");
    EXPECT_EQ(gUSR_ChampG1_GRP_ID, 223);
    EXPECT_EQ(gVIPTransferHorse[0], 231);
    EXPECT_EQ(gVIPMaxCredits[6], 258);
    EXPECT_EQ(gVIPMaxHorse[6], 286);
    EXPECT_EQ(gVIPBuy6Horse[0], 294);
    EXPECT_EQ(gVIPBetting[6], 328);
    EXPECT_EQ(gVIPRaceChangeRM[6], 342);
    EXPECT_EQ(gAdvLink[1], "343");
    EXPECT_EQ(gAdvLinkCall[1], "344");
    EXPECT_EQ(gAdvLink[2], "345");
    EXPECT_EQ(gAdvLinkCall[2], "346");
    EXPECT_EQ(gAdvGetPicStatus[2], 1);
    EXPECT_EQ(NetProcessF::gConnectType, "H01");
    EXPECT_TRUE(NetProcessF::gNetProcessStartAgain);
}

TEST_F(LoginReply, SomeMeanMoreThanTheirValue) {
    fields[0] = "N";
    fields[16] = "2 E4B8AD" + std::string(gUTF8);
    fields[104] = fields[105] = "";
    fields[137] = "3600";
    fields[190] = "1";
    fields[193] = "-9999";
    fields[194] = "0";
    fields[219] = "0";
    fields[220] = "39833";
    fields[345] = "";
    read();
    EXPECT_EQ(gNewUser, 1);
    EXPECT_EQ(gUserName, "中");
    EXPECT_FALSE(AdmobF::gHaveAdvProvide);
    EXPECT_EQ(DateToStr(gRestartTime), "2026/05/01 13:00:00");
    EXPECT_EQ(gAdvBuyHorseDate, "2026/05/01 13:02:15");  // on the server's clock
    EXPECT_FALSE(gAllowBet || gOpenAllFunc);
    EXPECT_EQ(RecordF::gRaceEvents_StartDate[4], "");
    EXPECT_EQ(RecordF::gRaceEvents_EndDate[4], "2026/05/01 12:00:00");
    EXPECT_EQ(UserGroupF::gGroupInfo_ChampIn_StartTime, DateTime{});
    EXPECT_EQ(DateToStr(UserGroupF::gGroupInfo_ChampFight_StartTime), "2026/05/01 20:00:00");
    EXPECT_EQ(gAdvGetPicStatus[2], 0);

    fields[0] = "n";
    fields[190] = "2";
    fields[19] = "-4";
    fields[137] = "99999999999999999999";
    read();
    EXPECT_EQ(gNewUser, 0);
    EXPECT_EQ(gUserVIP, 0);
    EXPECT_TRUE(gAllowBet && gOpenAllFunc);
    EXPECT_GT(gRestartTime, platform::now() + 24h);
}

TEST_F(LoginReply, NothingOfAnEarlierPlayerIsLeft) {
    read();
    gHORName[gStable.append()] = "Comet";
    gHorseInfoLastNo = 40;
    LoginScrF::gLoginScreen = LoginScrF::nameBox;
    fields.resize(139);
    read();
    EXPECT_EQ(gVIPGift[0][1], "");
    EXPECT_EQ(gVIPMaxHorse[0], 0);
    EXPECT_EQ(gHorseInfoLastNo, 0);
    EXPECT_EQ(gStable.rows(), 0);
    EXPECT_EQ(LoginScrF::gLoginScreen, LoginScrF::title);
    const Fields saved = SaveDataF::CheckNewSave();
    EXPECT_EQ(saved[6], "13");
    EXPECT_EQ(saved[8], "14");
}

}  // namespace
