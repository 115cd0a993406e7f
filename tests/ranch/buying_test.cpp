// Recruiting: the checks before a draw, what a draw brings, the reveal and the contest.
#include "boxes/adverts.h"
#include "boxes/bag.h"
#include "frame/popups.h"
#include "platform/scene.h"
#include "ranch/buying_requests.h"
#include "ranch/contest.h"
#include "ranch/ranch.h"
#include "ranch/ranch_fixture.h"
#include "ranch/recruit_box.h"
#include "world/events.h"

namespace {

using namespace BuyHorseF;
using platform::Object;

// Drives the horse-buying scene with taps, clock steps and hand-written replies, and checks the
// request that follows and what the player then sees. A test starts the scene, provokes a request,
// feeds the answer through receive and reads the globals that tests and game share. The ranch
// list, the reveal and the contest all take their data from one draw reply, which drawn builds.
// Diamonds and ranch limits have to be set after start, because OnTheRanch::start sets them
// itself.
struct Buying : OnTheRanch {
    void start() {
        // With this set before the scene opens, no B01 is sent for the events; the event test
        // leaves it out and finds B01 pending.
        gBuyHorseEvents_Detail = true;
        OnTheRanch::start("BuyHorse");
    }
    // Ids count from 1, so drawn({4, 5}) brings horses 1 and 2 with the numbers 501 and 502. The
    // 80, 30 and 200 in the header follow the same order as the player's totals at the head of a
    // D33 reply.
    static std::string drawn(const std::vector<int>& grades, int coat = 3) {
        std::string reply = fieldList("", 12, 3600, 20, 80, 30, 200, grades.size());
        for (int id = 1; const int grade : grades) {
            reply += fieldList(id, 500 + id, grade, 0, "Drawn " + CStr(id), coat, 2, "M", 1000, 1600, "24", "-", 3, 2,
                               1, "Sire", "Dam", 18, 0, "skill", 1);
            ++id;
        }
        return reply;
    }
};

TEST_F(Buying, NeedsDiamondsAndRoom) {
    start();
    // Ten horses cost 30 diamonds, one costs 3 and an advert's horse none. The second case lacks
    // both diamonds and room, and the diamonds are the reason given.
    const struct {
        int count, advert, diamonds, held;
        std::string refusal;
    } cases[] = {
        {10, 0, 30, 20, ""}, {10, 0, 29, 30, "User_NoCoin"},      {10, 0, 30, 21, "Ranch_RoomLeft"},
        {1, 0, 3, 29, ""},   {1, 0, 2, 1, "User_NoCoin"},         {1, 0, 3, 30, "Ranch_FullAddSpace"},
        {1, 1, 0, 29, ""},   {1, 1, 0, 30, "Ranch_FullAddSpace"},
    };
    for (const auto& one : cases) {
        // The limit of 30 counts horses on the ranch and horses still waiting, so one of those
        // held is put among the waiting. With 20 held ten more just fit; with 21 there are 9
        // places left.
        gCoin = one.diamonds, gRanchHorse = one.held - 1, gNewHorse = 1, gBuyHorseScreen = recruitScreen;
        BuyHorseProcess(one.count, one.advert);
        EXPECT_EQ(pending(), one.refusal.empty() ? "B02" : "");
        EXPECT_EQ(gBuyHorseScreen, one.refusal.empty() ? recruitScreen : mainScreen);
        NetProcessF::gNetProcessStart = false;
        if (one.refusal.empty()) continue;
        EXPECT_TRUE(one.refusal == "User_NoCoin"      ? told(one.refusal, CStr(gCoin))
                    : one.refusal == "Ranch_RoomLeft" ? told(one.refusal, "9")
                                                      : told(one.refusal, "0", "30"));
        EXPECT_TRUE(shop);
    }
    gPWD = "p1", gLoginCode = "l1", gDeviceType = 3, NetProcessF::gTranNo = 9;
    EXPECT_EQ(sent("B02B"), "* 1.55 2 * 3 100000001 p1 l1 9 1 1 ");
}

TEST_F(Buying, EveryDrawnHorseReachesTheRanch) {
    start();
    const std::string twelve = drawn({2, 5, 3, 5, 2, 2, 2, 2, 2, 2, 6, 4});
    EXPECT_TRUE(receive("B02", twelve.substr(0, twelve.size() - 2)));  // cut short: asked again
    EXPECT_EQ(gRanch.rows(), 0);
    EXPECT_EQ(gCoin, 30);

    NetProcessF::gServerDiffSec = 8 * 3600;
    receive("B02", twelve);
    // The 3600 seconds in the reply run from server time: 12:00:30 plus 8 hours is 20:00:30, and
    // an hour later it is 21:00:30.
    EXPECT_EQ(gAdvBuyHorseDate, "2026/05/01 21:00:30");
    EXPECT_EQ(gSelectNo, 2);
    EXPECT_EQ(gRanchSelect, 12);
    EXPECT_EQ(
        fieldList(gRanchID[12], gRanchHHCNo[12], gRanchName[12], gRanchSortGrade[12], gRanchHR[12], gRanchHair[12],
                  gRanchRunningMethod[12], gRanchGreen[12], gRanchRain[12], gRanchMother[12], gRanchCombine[12],
                  gRanchSkill[12], gRanchNotTransfer[12], gRanchCoinChamp_Count[12], gRanchMaxDistance[12]),
        fieldList(12, 512, "Drawn 12", 400, 3, 2, "24", 3, 1, "Dam", 18, "skill", 1, 0, 1600));
    ItemListF::Start_ItemList();  // the reveal hides it
    step(2);
    tap(920, 40);  // ends the reveal, and does not press the back button
    EXPECT_FALSE(gFullDisplay || LoadingBoxF::gShowLoadingBox);
    EXPECT_TRUE(ItemListF::gShowItemList);
    dismissPopUps();
    step(2);
    // Rows are 37 high and begin at 67, so y = 402 falls just inside the tenth.
    tap(500, 67 + 37 * 9 + 2);
    EXPECT_EQ(gSelectNo, 10);

    receive("B02", drawn({}));
    EXPECT_FALSE(gFullDisplay);
}

TEST_F(Buying, EachGradeIsRevealedForFifteenSecondsWithItsOwnEffect) {
    start();
    EXPECT_FALSE(Object::find("HorseDummy"));
    for (const auto& [grade, effect] : {std::pair{3, "BuyHrFX_4S"}, {5, "BuyHrFx_5S"}, {6, "BuyHrFx_6S"}}) {
        receive("B02", drawn({grade}, grade == 6 ? 18 : grade));
        int now = 0;
        // Tenths of a second since the reply, which exchange turns into gaps of 8, 12, 12, 43, 25
        // and 45 frames. At 14.5 seconds the reveal is still on; six more frames bring it to 15.1,
        // past its end.
        for (const int tenths : {8, 20, 32, 75, 100, 145}) {
            step(tenths - std::exchange(now, tenths), 100);
            if (grade == 6 || tenths == 75) screenshot("screenshots/reveal_" + CStr(grade) + '_' + CStr(tenths));
        }
        for (const std::string_view name : {"BuyHrFX_4S", "BuyHrFx_5S", "BuyHrFx_6S"})
            EXPECT_EQ(bool(Object::find(name)), name == effect) << name;
        EXPECT_EQ(Object::find("HorseHPmodel").state(), "WalkC");
        EXPECT_TRUE(gFullDisplay);
        step(6, 100);
        EXPECT_FALSE(gFullDisplay);
    }
    screenshot("screenshots/reveal_window");
}

TEST_F(Buying, AWatchedAdvertsHorseWaitsForTheEarlierPurchase) {
    start();
    BuyHorseProcess(10, 0);
    New_ResultLogger::gRewardStatus = New_ResultLogger::rewardEarned;
    // The reward arrives while the B02 for ten horses is unanswered, so the advert's draw must
    // wait and leave gSelectNoofBuy at 10.
    step(3);
    EXPECT_EQ(gSelectNoofBuy, 10);
    receive("B02", drawn({4, 4}));
    step(3);
    EXPECT_EQ(pending(), "");
    // This tap ends the reveal and so releases the waiting draw. The status goes idle with it, so
    // that one advert pays for one draw.
    tap(100, 100);
    EXPECT_EQ(pending(), "B02");
    EXPECT_EQ(gSelectAdvBuyHorse, 1);
    EXPECT_EQ(New_ResultLogger::gRewardStatus, New_ResultLogger::rewardIdle);
}

TEST_F(Buying, AFullRanchShowsNoAdvert) {
    start();
    AdmobF::gHaveAdvProvide = true;
    gRanchHorse = 30;
    gBuyHorseScreen = recruitScreen;
    step(1);
    tap(200, 195);
    EXPECT_TRUE(told("Ranch_FullAddSpace", "0", "30"));
    EXPECT_EQ(New_ResultLogger::gRewardStatus, New_ResultLogger::rewardIdle);
}

TEST_F(Buying, AHorseWonInARaceIsCountedBeforeAnAdvertPlays) {
    RanchF::horseMayHaveCome = true;
    start();
    AdmobF::gHaveAdvProvide = true;
    // The count is out of date on purpose: 29 would leave room for one horse. C02 then reports 30
    // while the list has one record, so the whole list is fetched, and the tap is judged by 30.
    gRanchHorse = 29;
    EXPECT_EQ(pending(), "C02");
    EXPECT_TRUE(receive("C02", fieldList("", 30, 1) + records({{1}})));
    receive("C01", fieldList("", 30, 1, 0) + records({{1}}));
    EXPECT_FALSE(LoadingBoxF::gShowLoadingBox) << "the list does not lead to the ranch";
    gBuyHorseScreen = recruitScreen;
    step(2);
    EXPECT_EQ(pending(), "");
    tap(200, 195);
    EXPECT_TRUE(told("Ranch_FullAddSpace", "0", "30"));
    EXPECT_EQ(New_ResultLogger::gRewardStatus, New_ResultLogger::rewardIdle);
}

TEST_F(Buying, AnEventRunsFromItsFirstMinuteToItsLast) {
    OnTheRanch::start("BuyHorse");
    EXPECT_EQ(pending(), "B01");
    receive("B01", fieldList("E", 1));
    step(3);
    EXPECT_EQ(pending(), "");
    // Both arguments are minutes from now with the seconds dropped: at 12:00:30, runs(-5, 0) ends
    // at 12:00:00 and is already over.
    const auto runs = [](int begins, int ends) {
        receive("B01", fieldList("", 1, 7, begins, ends, 1, "Comet", 6, 0, "M", 1000, 1400, 0, 0, 18));
        return CheckBuyHorseEventsStart();
    };
    EXPECT_TRUE(runs(0, 5));
    EXPECT_FALSE(runs(-5, 0));
    EXPECT_FALSE(runs(1, 2));
    // The event of runs(1, 2) is still loaded. It starts at 12:01:00 and is over at 12:02:00
    // exactly.
    for (const auto& [time, on] :
         {std::pair{"12:00:59", false}, {"12:01:00", true}, {"12:01:59", true}, {"12:02:00", false}}) {
        platform::setClock(StrToDate(std::string("2026/05/01 ") + time));
        EXPECT_EQ(CheckBuyHorseEventsStart(), on) << time;
    }
}

TEST_F(Buying, TheContestRanksThePlayerByTheLatestTotals) {
    start();
    tap(920, 110);
    EXPECT_EQ(pending(), "D33");
    // The player's row says 8 points, but the head of the reply says 50 at time 200, and that
    // counts. Among equal points the later time comes first: B at 300, the player at 200, C at
    // 100.
    const std::string rows =
        fieldList(5, 1, "A", 80, 1, 2, "B", 50, 300, 3, "C", 50, 100, 4, "D", 20, 1, gUserID, "Me", 8, 1);
    receive("D33", fieldList("", 50, 37, 200) + rows + fieldList("1~50~3~12.5~9~10~0~5~", "Prize", 6, 0, 18, "M"));
    EXPECT_EQ(gBuyHorseScreen, contestScreen);
    EXPECT_EQ(gContest.rows(), 5);
    EXPECT_EQ(gBuyHorseRecord_UserID.rowOf(gUserID), 3);
    EXPECT_EQ(gBuyHorseRecord_UserName[4], "C");
    // Third place returns 12.5 percent of the 37 in the reply, which is 4.625 and is cut to 4.
    EXPECT_EQ(gBuyHorseRecord_ReturnCoin[3], 4);
    step();
    tap(920, 110);
    EXPECT_EQ(pending(), "");
    // Right after a reply the tap makes do with the totals at hand; 62 seconds later it asks for
    // new ones.
    step(62, 1000);
    tap(920, 110);
    EXPECT_EQ(pending(), "D33");
    receive("D33", fieldList("", 50, 37, 200) + rows);
    EXPECT_EQ(gBuyHorseRecord_Name, "Prize");

    receive("B02", drawn({2}));  // as many points as the leader, and the later purchase ranks first
    EXPECT_EQ(gBuyHorseRecord_UserID.rowOf(gUserID), 1);
    // First place returns 50 percent, and the draw's reply has raised the player to 80 points with
    // an amount of 30, hence 15.
    EXPECT_EQ(gBuyHorseRecord_ReturnCoin[1], 15);
}

TEST_F(Buying, ANewPlayerDrawsTenAndGoesOnToTheRanch) {
    gNewUser = 1;
    start();
    EXPECT_TRUE(told("NewUser_BuyHorse"));
    tap(920, 40);
    EXPECT_TRUE(told("NewUser_BuyHorse"));
    tap(620, 500);
    tap(200, 320);
    EXPECT_TRUE(told("NewUser_BuyHorse"));
    tap(200, 450);
    EXPECT_EQ(pending(), "B02");
    // Two horses answer a request for ten: the count in the reply decides how many are read.
    receive("B02", drawn({4, 5}));
    step(2);
    tap(100, 100);
    EXPECT_TRUE(told("NewUser_BuyTenSuccess"));
    EXPECT_EQ(gNewUser, 3);
    EXPECT_TRUE(LoadingBoxF::gShowLoadingBox);
}

}  // namespace
