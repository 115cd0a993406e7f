/*
 * Feeds the reader of the login reply a made-up record and checks which globals it fills. Each
 * field holds its own number, so a global with the value 43 was read from field 43. The tests
 * overwrite or cut off single fields and read again, and because the results are globals, a second
 * read also shows what survives from the first. No server takes part, and the clock is set to a
 * fixed time so that dates can be compared to the second.
 */
#include "account/login_reply.h"

#include <gtest/gtest.h>

#include "account/login.h"
#include "app/game.h"
#include "frame/constants.h"
#include "frame/saved_data.h"
#include "net/numbered.h"
#include "platform/store.h"
#include "world/account.h"
#include "world/club.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/mail_store.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"
#include "world/race_events.h"
#include "zuva/championship.h"

namespace {

using namespace PubF;
using namespace std::chrono_literals;

struct LoginReply : testing::Test {
    LoginReply() {
        game::steps();  // sets what a new login clears
        platform::setDataFolder(testing::TempDir() + "/reply" + std::to_string(::getpid()));
        // With the server 3600 seconds ahead, its time is 13:00:00 while the device has 12:00:00.
        // Expected dates below show which of the two clocks a field is counted from.
        platform::setClock(StrToDate("2026/05/01 12:00:00"));
        NetProcessF::gServerDiffSec = 3600;
        RaceF::gLastGetRaceNoDate = platform::now() - 1s;
        // That makes 347 fields, the last of them being the second advertisement's gAdvLinkCall.
        for (int field = 0; field <= 346; ++field) fields.push_back(CStr(field));
    }
    void read() { NetProcessF::Result_UserLogin({"", "", fields}); }

    Fields fields;  // each holds its own number
};

TEST_F(LoginReply, ListsAreResetAfterThePlayersOwnDataIsRead) {
    // A value left over from before the login, which the reset has to bring back to 0.
    gRanchListLastNo = 5;
    read();
    EXPECT_EQ(gRanchListLastNo, 0);

    static std::int64_t known = 0;
    // The table of list functions is swapped for a single one that notes two of the player's
    // values at the moment it is called. It captures nothing, as a plain function pointer
    // requires, so the result goes into a static variable.
    static constexpr void (*ownRow[])() = {[] { known = gUserID + gCapColour2; }};
    NetProcessF::startLists = ownRow;
    // The first read has already filled both. Without clearing them, the sum would be right even
    // if the lists were started too early.
    gUserID = gCapColour2 = 0;
    read();
    EXPECT_EQ(known, 13 + 52);
}

// countFrom(3, a, b, c) expects a to be 3, b to be 4 and c to be 5, so a run of neighbouring
// fields fits in one line. Moving a field in the reply shifts the numbers of those behind it.
TEST_F(LoginReply, EveryFieldFindsItsPlace) {
    using namespace NetProcessF;
    using namespace UserGroupF;
    read();
    EXPECT_EQ(gServerCurPort, 1);
    EXPECT_TRUE(countFrom(3, gRecordIP, gRecordCurPort, gGroupCurPort, gOtherCurPort, gRaceCurPort));
    EXPECT_TRUE(countFrom(8, gBuyHorseCurPort, gTrainingCurPort, gRanchCurPort, gMSGIP, gMSGCurPort));
    EXPECT_TRUE(countFrom(13, gUserID, gPWD, gLoginCode, gUserName, gUserLoginGift, gHaveDailyBonus));
    // Field 19 holds 19, which is cut down to 6.
    EXPECT_EQ(gUserVIP, 6);  // the highest there is
    EXPECT_TRUE(countFrom(21, gCredits, gCoin, gHeartDate, gNext10Date, gUserZuvaLevel, gSpecialPoint));
    EXPECT_TRUE(countFrom(27, gActionCount, gActionRacNo, gMaxActionPoint, gHorse));
    EXPECT_EQ(std::tuple(gRanchHorse, gBornHorse), std::tuple(33, 35));
    EXPECT_TRUE(countFrom(38, gBodyNo, gBodyStyle, gBodyColour0, gBodyColour1, gBodyColour2));
    EXPECT_TRUE(countFrom(43, gSleeveNo, gSleeveStyle, gSleeveColour0, gSleeveColour1, gSleeveColour2));
    EXPECT_TRUE(countFrom(48, gCapNo, gCapStyle, gCapColour0, gCapColour1, gCapColour2));
    EXPECT_TRUE(countFrom(53, gUserFriend, gUserAddFriend, gUserNoofRace, gUserINT, gUserG1, gUserG2, gUserG3));
    EXPECT_TRUE(countFrom(60, gUserFirst, gUserSecond, gUserThird, gUserFourth, gUserLost, gUserSpecialList));
    EXPECT_TRUE(countFrom(69, gUserFullWin, gUserFullWin2, gUserFullWin3, gUserFullWin4));
    EXPECT_TRUE(countFrom(73, gUserNoofFullWin, gUserNoofFullWin2, gUserNoofFullWin3, gUserNoofFullWin4));
    EXPECT_TRUE(countFrom(77, gUserCupFull, gUserCupINT, gUserCupG1, gUserCupG2, gUserCupG3));
    EXPECT_TRUE(countFrom(82, gUserNoofTopTrainer, gUserNoofTopHorse));
    // Cups count from 1, so cup 1 is field 84 and cup 15 is field 98.
    for (int cup = 1; cup <= 15; ++cup) EXPECT_EQ(gUserTopCup[cup], 83 + cup);
    EXPECT_TRUE(countFrom(101, gGRPID, gGRPPosition));
    EXPECT_TRUE(countFrom(103, AdmobF::gAdmobBannerID, AdmobF::gAdmobVideoID, AdmobF::gAdmobRewardID));
    EXPECT_TRUE(countFrom(106, gUserFood1, gUserFood15, gUserFood16, gUserFood17, gUserFood18));
    EXPECT_TRUE(countFrom(111, gUserItem[1], gUserItem[2], gUserItem[3], gUserItem[4], gUserJockeyCoupon));
    EXPECT_TRUE(countFrom(116, gGroupAction, gGroupMsg, gFriendRequest, gNewGift, gNewHorse));
    EXPECT_TRUE(countFrom(121, gNewMail, gNewUserMail, gNewGroupMail, gFirstPay, gFirstPay_HHCName));
    // The same three fields, 121 to 123, fill the mail counters here and the gNew... counters
    // above.
    EXPECT_TRUE(countFrom(121, MailF::gMailQty, MailF::gMailUserQty, MailF::gMailGroupQty));
    EXPECT_EQ(fieldList(gFriendBonus, gAdvGift, gZuvaAdvView, gDailyOneHorse, gUserRecordRank, gUserSetPassword),
              fieldList(127, 130, 132, 136, 139, 192));
    EXPECT_TRUE(countFrom(201, gUserZuvaChampPoint, gUserZuvaChampFirst, gUserZuvaChampSecond, gUserZuvaChampThird,
                          gUserZuvaChampFourth, gUserZuvaChampLost));
    EXPECT_TRUE(countFrom(210, gUserZuvaOnlineChampPoint, gUserZuvaOnlineChampFirst, gUserZuvaOnlineChampSecond,
                          gUserZuvaOnlineChampThird, gUserZuvaOnlineChampFourth, gUserZuvaOnlineChampLost));
    EXPECT_TRUE(countFrom(216, ZuvaMainF::gZuvaOnlineServerNo, gBuyHorseEvents, FacebookF::gFBMeID));
    EXPECT_TRUE(countFrom(219, gGroupInfo_ChampIn_Count, gGroupInfo_ChampFight_Count));
    EXPECT_TRUE(countFrom(221, gUSR_CoinChamp_Count, gUSR_Champ_GRP_ID, gUSR_ChampG1_GRP_ID));

    using namespace RecordF;
    // The reply gives dates as seconds from now, and the reader turns them into text on the
    // server's clock. Subtracting that clock's time gives the field's number back: the start of
    // event 4 lies 193 seconds ahead.
    const auto seconds = [](const std::string& date) { return (StrToDate(date) - serverNow()) / 1s; };
    const auto starts = [&](int event) { return seconds(gRaceEvents_StartDate[event]); };
    const auto ends = [&](int event) { return seconds(gRaceEvents_EndDate[event]); };
    EXPECT_TRUE(countFrom(193, starts(4), ends(4), gRaceEvents_Type[4], starts(9), ends(9)));
    EXPECT_TRUE(countFrom(198, starts(13), ends(13), seconds(gRaceEvents_NextStartDate[13])));
    EXPECT_TRUE(countFrom(207, starts(14), ends(14), seconds(gRaceEvents_NextStartDate[14])));

    // Seven levels with seven daily gifts each fill fields 140 to 188: level 0, day 1 is 139 + 0 +
    // 1, and level 6, day 7 is 139 + 42 + 7.
    for (int level = 0; level <= 6; ++level) {
        for (int day = 1; day <= 7; ++day) EXPECT_EQ(gVIPGift[level][day], CStr(139 + 7 * level + day));
        // Each of these tables has one field per level, in a row. Taking the level away leads back
        // to the table's first field: gVIPTransferHorse[3] is 234, and 234 - 3 = 231.
        const auto first = [level](const auto&... tables) { return fieldList(tables[level] - level...); };
        EXPECT_EQ(first(gVIPTransferHorse, gVIPReceiveHorse, gVIPMaxCoin, gVIPMaxCredits),
                  fieldList(231, 238, 245, 252));
        EXPECT_EQ(first(gVIPChangeShirt, gVIPCombineHorse, gVIPMaxRanchHorse, gVIPMaxHorse),
                  fieldList(259, 266, 273, 280));
        EXPECT_EQ(first(gVIPBuy6Horse, gVIPChangePassword, gVIPCreateGroup, gVIPLeaderGet),
                  fieldList(294, 301, 308, 315));
        EXPECT_EQ(first(gVIPBetting, gVIPMaxBornHorse, gVIPRaceChangeRM), fieldList(322, 329, 336));
    }
    EXPECT_TRUE(countFrom(343, gAdvLink[1], gAdvLinkCall[1], gAdvLink[2], gAdvLinkCall[2]));
    // Set because field 345, the second link, is not empty. The next test but one empties that
    // field and expects 0.
    EXPECT_EQ(gAdvGetPicStatus[2], 1);
}

// The first reply announces a gift, the second one no longer does. For the same player number the
// announcement is kept from the first read, and for another number it is dropped.
TEST_F(LoginReply, TheDailyGiftStaysDueUntilThePlayerIsTold) {
    fields[18] = "1";
    fields[125] = "Gift Horse";
    read();  // but the horse list never arrives, so the login fails
    fields[18] = fields[125] = "";
    read();
    EXPECT_EQ(std::tuple(gHaveDailyBonus, gFirstPay_HHCName), std::tuple(1, "Gift Horse"));
    // Field 13 is the player's number, so this reply belongs to a different player.
    fields[13] = "7";
    read();
    EXPECT_EQ(std::tuple(gHaveDailyBonus, gFirstPay_HHCName), std::tuple(0, "")) << "somebody else";
}

TEST_F(LoginReply, SpecialValuesOfFieldsAreUnderstood) {
    fields[0] = "N";
    // The name comes as the hexadecimal bytes of its UTF-8 text, and E4 B8 AD is the character
    // expected below.
    fields[16] = "2 E4B8AD" + std::string(gUTF8);
    // Two of the three advertisement numbers are missing, which is enough to turn gHaveAdvProvide
    // off.
    fields[104] = fields[105] = "";
    fields[137] = "3600";
    fields[190] = "1";
    // -9999 stands for no date and leaves the text empty, whereas 0 in the next field is a real
    // date, the server's present time.
    fields[193] = "-9999";
    fields[194] = "0";
    fields[219] = "0";
    fields[220] = "39833";
    fields[345] = "";
    read();
    EXPECT_EQ(gNewUser, 1);
    EXPECT_EQ(gUserName, "中");
    EXPECT_FALSE(AdmobF::gHaveAdvProvide);
    // Counted on the device's clock: 12:00:00 and 3600 seconds.
    EXPECT_EQ(DateToStr(gRestartTime), "2026/05/01 13:00:00");
    // 13:00:00 and 135 seconds.
    EXPECT_EQ(gAdvBuyHorseDate, "2026/05/01 13:02:15");  // on the server's clock
    EXPECT_FALSE(gAllowBet || gOpenAllFunc);
    EXPECT_EQ(RecordF::gRaceEvents_StartDate[4], "");
    EXPECT_EQ(RecordF::gRaceEvents_EndDate[4], "2026/05/01 13:00:00");
    EXPECT_EQ(UserGroupF::gGroupInfo_ChampIn_StartTime, DateTime{});
    EXPECT_EQ(DateToStr(UserGroupF::gGroupInfo_ChampFight_StartTime), "2026/05/01 20:00:00");
    EXPECT_EQ(gAdvGetPicStatus[2], 0);

    // A small letter does not count as the mark of a new player.
    fields[0] = "n";
    fields[190] = "2";
    fields[19] = "-4";
    // Too large for 64 bits. It must end up as a time far ahead, not wrap round into the past,
    // where a restart would be due at once.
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
    // Only fields 0 to 138 remain, so the gifts and the tables of the levels are missing. They
    // must become empty and not keep the values of the first read, which had put 280 into
    // gVIPMaxHorse[0].
    fields.resize(139);
    read();
    EXPECT_EQ(gVIPGift[0][1], "");
    EXPECT_EQ(gVIPMaxHorse[0], 0);
    EXPECT_EQ(gHorseInfoLastNo, 0);
    EXPECT_EQ(gStable.rows(), 0);
    EXPECT_EQ(LoginScrF::gLoginScreen, LoginScrF::title);
    const Fields saved = SaveDataF::CheckNewSave();
    // Reading the reply also saves the account: the player's number is entry 6 and the password
    // entry 8.
    EXPECT_EQ(saved[6], "13");
    EXPECT_EQ(saved[8], "14");
}

}  // namespace
