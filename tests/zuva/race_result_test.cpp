/*
 * Plays the result screen of a race without running the race: the fixture sets up a level, writes
 * a finished run into the shared RunV state and enters the scene. The tests then feed server
 * answers and taps, and check which screen comes up, what was sent and what was stored. State
 * carries over between rides within a test, so a later ride sees the progress of an earlier one,
 * and the order of rides matters. A win on a level is followed by a Y03 answer before the next
 * screen is checked, while a loss goes on without one.
 */
#include "zuva/race_result.h"

#include "frame/random.h"
#include "platform/gui_reading.h"
#include "world/horses.h"
#include "world/runners.h"
#include "world/tutorial.h"
#include "zuva/championship.h"
#include "zuva/hub.h"
#include "zuva/hub_fixture.h"
#include "zuva/level_records.h"
#include "zuva/level_start.h"
#include "zuva/levels/fields.h"
#include "zuva/levels/level_race.h"
#include "zuva/levels/level_update.h"
#include "zuva/levels/missions.h"

namespace {

using namespace PubF;
using namespace ZuvaMainF;
using namespace ZuvaRaceResultF;

struct ZuvaResult : AtTheHub {
    static constexpr int runner = 3;

    // The level must be chosen before the setup calls, and the outcome is written after them so
    // that it stands whatever they filled in. Each of the 12 horses first gets its own number as
    // its place, then two entries are swapped: with place 1, horse 3 comes first and horse 1
    // third. The places thus stay free of duplicates; with place 3 the swap would change nothing.
    static void ride(int level, int place, RaceKind kind = RaceKind::level) {
        gSelectZuvaLevel = level;
        chooseRace(kind);
        ZuvaRaceDetail_Update();
        ZuvaRaceCardF::StartZuvaRaceRun();
        ZuvaRaceCardF::Init_Mission();
        RunV.gRacUserControlHorse = runner;
        RunV.gRacUserName[runner] = "Rosalind";
        for (int horse = 1; horse <= 12; ++horse) RunV.gRacRunResult[horse] = horse;
        std::swap(RunV.gRacRunResult[runner], RunV.gRacRunResult[place]);
        RunV.gRacRunTime[runner] = 60000;
        ZuvaRaceF::gZRD_ResultNo[runner] = 5;
        LoadingBoxF::gLoadingSceneArr = {"LoginScr", "ZuvaMain", "ZuvaRaceCard", "PlayGround_HK_SaiTin"};
        enter("ZuvaRaceResult");
    }
    // These taps follow the order of the screens: closing the missions uncovers the retry offer or
    // the list, and leaving is done from the list.
    static void closeMissions() { choose(820, 150); }
    static void closeRetry() { choose(860, 90); }
    static void leave() { choose(920, 40); }
};

// The run is always 60000 with number 5, and goes out if it beats either the level's record or the
// player's own best. A zero time means there is none yet. On equal times the higher number wins: 5
// beats 4, but 5 against 5 does not count as new.
TEST_F(ZuvaResult, SendsTheReplayOnlyOfANewBestTime) {
    struct Case {
        int record, recordPlace, own, ownPlace;
        bool best;
    };
    for (const Case one : {Case{0, 0, 0, 0, true},
                           {59000, 1, 0, 0, true},
                           {60001, 9, 59000, 1, true},
                           {60000, 4, 59000, 1, true},
                           {60000, 5, 60000, 5, false},
                           {59000, 1, 60000, 4, true},
                           {59000, 1, 59999, 1, false}}) {
        gZRT_RaceTime[2] = one.record, gZRT_ResultNo[2] = one.recordPlace;
        gZRA_UserRaceTime[2] = one.own, gZRA_UserResultNo[2] = one.ownPlace;
        ride(2, 1);
        EXPECT_EQ(sent()[15], "60000");
        EXPECT_EQ(sent()[16], one.best ? "5" : "0");
        EXPECT_EQ(sent()[17], one.best ? PutZuvaResult_RaceStr() : "");
        answer("Y03", "1|", "E");
    }
}

TEST_F(ZuvaResult, KeepsWhatAWinHasBrought) {
    gZuvaFriend_USR_ID[2] = gUserID;
    // The string is padded with zeros up to the level ridden, so "1" becomes "10001" after the win
    // on level 5.
    gUserZuvaResult = "1";  // too short: the progress did not arrive
    ride(5, 1);
    answer("Y03", "||6|1|1|1|0|");
    EXPECT_EQ(gUserZuvaResult, "10001");
    // One digit per runner: the win of runner 3 sets the third of twelve.
    EXPECT_EQ(gZRA_UserResult[5], "001000000000");
    EXPECT_EQ(gZRT_USR_Name[5], "Rosalind");
    EXPECT_EQ(gZRT_RaceStr[5], PutZuvaResult_RaceStr());
    EXPECT_EQ(std::tuple(gZuvaFriend_RaceTime[5][2], gZuvaFriend_ZuvaLevel[2], gZuvaFriend_NoofStar[2]),
              std::tuple(60000, 6, 1));
    EXPECT_EQ(gRaceResultScreen, missionScreen);
    EXPECT_EQ(gZuvaMainScreen, levelUpScreen);

    ride(5, 1);
    answer("Y03", "||6|0|0|1|0|");
    EXPECT_EQ(gUserZuvaResult, "10001") << "this runner has its star";
    EXPECT_EQ(gRaceResultScreen, listScreen);
    EXPECT_EQ(gZuvaMainScreen, levelScreen);

    // A level's stars are counted in one character, which goes on from 9 to A. C stands for 12,
    // one star for each runner, and must not grow further.
    for (const auto& [before, after] : {std::pair{"9", "A"}, {"C", "C"}}) {
        gUserZuvaResult = before;
        // Forgets the runner's earlier star, as otherwise the count would stay put for that reason
        // alone.
        gZRA_UserResult[1].clear();
        ride(1, 1);
        answer("Y03", "||6|0|0|1|0|");
        EXPECT_EQ(gUserZuvaResult, after);
    }
}

// Level 4 offers the retry at once, level 5 shows its missions first. After a win, the 1 in the
// last field of the answer brings the offer.
TEST_F(ZuvaResult, OffersARetryAfterALossOrWhenTheServerSaysSo) {
    ride(4, 2);
    EXPECT_EQ(gRaceResultScreen, retryScreen);
    for (const int language : {1, 3, 5, 2}) speak(language), step();
    ride(5, 2);
    EXPECT_EQ(gRaceResultScreen, missionScreen);
    closeMissions();
    EXPECT_EQ(gRaceResultScreen, retryScreen);
    ride(5, 1);
    answer("Y03", "||5|0|0|0|1|");
    closeMissions();
    EXPECT_EQ(gRaceResultScreen, retryScreen);

    const std::string seed = gRndServerSeed;
    // An action left over from the lost ride, which must not turn up in the race string of the
    // retry.
    RunV.gRacStoreAction = {"371"};
    // Picks another running style; the next tap asks the server for the retry.
    choose(410, 390);
    choose(480, 480);
    answer("Y05", "98||");
    EXPECT_EQ(scenes::current(), "PlayGround_HK_SaiTin");
    EXPECT_EQ(PutZuvaResult_RaceStr(), seed + "~1~4~300~-1~");
    EXPECT_EQ(RunV.gRacHORRunningMethod[runner], "410407499");
    EXPECT_EQ(RunV.gRacUserName[runner], "Rosalind");
    EXPECT_FALSE(RunV.gRacComputerControl[runner]);
}

// Level 6 asks for horse 5 but runner 3 rode. Closing the missions must therefore lead to the
// list, even after a win whose answer offers a retry.
TEST_F(ZuvaResult, SellsNoRetryOnAHorseThatTheLevelDoesNotAskFor) {
    gUserZuvaLevel = 6;
    platform::gui::reading = true;
    const auto names = [](int horse) {
        screenshot("screenshots/zuva_wrong_horse");
        return int(
            std::ranges::count(platform::gui::onShow(), RaceF::gRAC_HOR_Name[horse], &platform::gui::Shown::text));
    };
    for (const int place : {1, 2}) {
        ride(6, place);
        if (place == 1) answer("Y03", "||6|0|0|0|1|");
        ASSERT_EQ(gRaceResultScreen, missionScreen);
        EXPECT_EQ(std::pair(names(5), names(runner)), std::pair(1, 0)) << "the one that was asked for";
        closeMissions();
        EXPECT_EQ(gRaceResultScreen, listScreen);
        leave();
        EXPECT_EQ(gZuvaMainScreen, levelScreen);
    }
}

TEST_F(ZuvaResult, ShowsTheMissionsOfTheLastLevelOnlyUntilItIsPassed) {
    gUserZuvaLevel = 100;
    ride(100, 2);
    EXPECT_EQ(gRaceResultScreen, missionScreen);
    ride(100, 1);
    answer("Y03", "||100|1|0|1|0|");
    EXPECT_EQ(gRaceResultScreen, missionScreen);

    // The win above has passed the level, so the same loss now skips the missions.
    ride(100, 2);
    EXPECT_EQ(gRaceResultScreen, retryScreen);
    ride(100, 1);
    answer("Y03", "||100|0|0|0|0|");
    EXPECT_EQ(gRaceResultScreen, listScreen);
}

TEST_F(ZuvaResult, NamesTheFinalDashsPlaceForThisRideAndARetry) {
    gUserZuvaLevel = 82;
    platform::gui::reading = true;
    const auto expectPlaces = [](const std::string& places, const std::string& name) {
        for (const int language : {1, 3, 5, 2}) {
            speak(language);
            screenshot("screenshots/zuva_dash_" + name + "_" + CStr(language));
            const std::string named = TxtF::ZuvaRace_Mission5_Place + " " + places;
            EXPECT_EQ(std::ranges::count(platform::gui::onShow(), named, &platform::gui::Shown::text), 1) << named;
        }
    };
    ride(82, 2);
    // Set after the ride, so that three different places can be told apart: 10 for this ride, 9
    // for the retry and 4 once another style is picked.
    ZuvaRaceF::gZRD_RunningMethodPos[runner] = ZuvaRaceF::gZRD_Default_RunningMethodPos[runner] = "~7~8~9~10~";
    RaceF::gRAC_HOR_RunningMethod[runner] = "330406699";
    expectPlaces("10.0-10.9", "result");
    // Makes the runner the horse asked for, since a wrong horse would get the list instead of the
    // retry.
    ZuvaRaceCardF::gMission_Horse[1] = runner;
    closeMissions();
    expectPlaces("9.0-9.9", "retry");
    choose(160, 390);
    expectPlaces("4.0-4.9", "style");
}

TEST_F(ZuvaResult, ReplaysTheRaceWithTheStyleThatWasRidden) {
    const auto horse = [] {
        return fieldList(RunV.gRacHORRunningMethod[runner], RunV.gRacHORRunningMethodPos[runner],
                         RunV.gRacHORTopSpeed[runner], RunV.gRacHORMinSpeed[runner], RunV.gRacHORMaxSpeed[runner],
                         RunV.gRacHORStarting[runner], RunV.gRacHORControl[runner], RunV.gRacHORTurnRound[runner],
                         RaceF::gRAC_HOR_Default_TopSpeed[runner], PutZuvaResult_RaceStr());
    };
    ride(1, 2);
    const std::string asItRan = horse();
    // Taps whichever style was not ridden. The choice goes to RaceF while RunV keeps the ridden
    // one, and the replay must follow RunV.
    choose(RunV.gRacHORRunningMethod[runner].starts_with('1') ? 410 : 160, 390);
    EXPECT_NE(RaceF::gRAC_HOR_RunningMethod[runner], RunV.gRacHORRunningMethod[runner]);
    closeRetry();
    choose(920, 110);
    EXPECT_TRUE(RunV.gRacReplayMode);
    EXPECT_EQ(horse(), asItRan);
}

TEST_F(ZuvaResult, LetsANewPlayerOnlyGoBack) {
    gNewUser = lesson::ride;
    ride(5, 2);
    EXPECT_EQ(gNewUser, lesson::lost);
    choose(920, 110);
    EXPECT_EQ(scenes::current(), "ZuvaRaceResult");

    gNewUser = lesson::ride;
    ride(5, 1);
    answer("Y03", "||5|0|0|0|1|");
    back();  // the back key works wherever the last tap was
    // The retry tap must send nothing during the lesson.
    choose(480, 480);
    EXPECT_EQ(asked(), "");
    closeRetry();
    leave();
    EXPECT_EQ(scenes::current(), "ZuvaMain");
    EXPECT_EQ(gNewUser, lesson::farewell);
}

TEST_F(ZuvaResult, BooksAChampionshipRaceOnTheHorseThatRanIt) {
    for (const int id : {11, 22}) gHORID[gStable.append()] = id;
    // Each digit goes down by one after a race and stops at zero: "30201" becomes "20100".
    gHORZuvaReduceFlag[1] = gHORZuvaReduceFlag[2] = "30201";
    MainScrF::gSelectHorseNo = 1;
    gStoreSelectZuvaLevel = 4;

    ZuvaRaceCardF::gZuvaRaceSelectHorseMode = true;
    ride(30, 5, RaceKind::championship);
    EXPECT_EQ(asked(), "Y12");
    // Ends the request by hand, as no answer is given here.
    NetProcessF::gNetProcessStart = false;
    leave();
    EXPECT_EQ(std::tuple(gHORZuvaLost[1], gHORZuvaNoofRace[1], gHORZuvaReduceFlag[1]), std::tuple(1, 1, "20100"));
    EXPECT_EQ(gSelectZuvaLevel, 4);

    // The online race is booked by horse ID, so row 2 gets it although row 1 is still selected.
    gZuvaOnlineHORID = 22;
    gZuvaResult_RunningResult = 2;
    ride(30, 2, RaceKind::online);
    EXPECT_EQ(asked(), "");
    if (!messageOnShow().empty()) closeMessage();
    leave();
    EXPECT_EQ(std::tuple(gHORZuvaSecond[2], int(gHORPoint[2]), gHORZuvaNoofRace[1]), std::tuple(1, 2, 1));
}

}  // namespace
