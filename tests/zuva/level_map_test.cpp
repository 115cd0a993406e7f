// The map of levels, the box of a level, and the waits for hearts and for the next ten levels, up to the race card.
// Also the tutorial's way through them.
#include "frame/random.h"
#include "records/records.h"
#include "world/events.h"
#include "world/race_kind.h"
#include "world/tutorial.h"
#include "zuva/hearts.h"
#include "zuva/hub.h"
#include "zuva/hub_fixture.h"
#include "zuva/level_records.h"
#include "zuva/levels/level_update.h"

namespace {

using namespace PubF;
using namespace ZuvaMainF;
using namespace std::chrono_literals;
using TxtF::getMsg;
using LevelMap = AtTheHub;
using Waits = AtTheHub;
using Tutorial = AtTheHub;

const std::string seed(100, '7');

// Only moves the clock. The game notices at its next frame, so callers draw one afterwards.
void pass(std::chrono::seconds time) {
    platform::setClock(platform::now() + time);
}

TEST_F(LevelMap, CountsStars) {
    gUserZuvaResult = "0C5x";
    // The digits go beyond 9: C counts as 12, while x is no digit and counts as 0. Level 0 and
    // level 5 lie outside the four characters and give 0 as well.
    for (int level = 0; const int stars : {0, 0, 12, 5, 0, 0}) EXPECT_EQ(getZuvaLevelStar(level++), stars);
}

TEST_F(LevelMap, OpensAtThePlayersPageAndOffersOnlyReachedLevels) {
    // Returns the level whose box would open, or 0 if the tap starts no request. The request is
    // withdrawn at once, so the map stays usable for the next tap without a reply.
    const auto tapped = [](float x, float y) {
        tap(x, y);
        return std::exchange(NetProcessF::gNetProcessStart, false) ? gSelectZuvaLevel : 0;
    };
    const auto first = [&] { return tapped(170, 160); };
    // Pages begin at 1, 11, 21 and so on: level 10 is still on the first page, 11 opens the
    // second. A level of 140 exceeds the 100 that exist and must stop at the last page, 91.
    for (const auto& [level, page] : {std::pair{10, 1}, {11, 11}, {100, 91}, {140, 91}}) {
        gUserZuvaLevel = level;
        // With no level chosen, the page follows the player's own level.
        gSelectZuvaLevel = 0;
        enter();
        EXPECT_EQ(first(), page);
    }
    choose(830, 510);
    EXPECT_EQ(first(), 91);

    // With 21 levels the last page holds a single one. Two turns lead from 1 to 21, and the third
    // must change nothing.
    ZuvaRaceF::gZuva_TotalLevel = 21;
    gSelectZuvaLevel = 3;
    enter();
    choose(40, 510);
    EXPECT_EQ(first(), 1);
    for (int turn = 0; turn < 3; ++turn) choose(830, 510);
    EXPECT_EQ(first(), 21);
    EXPECT_EQ(tapped(350, 160), 0) << "beyond the last level";

    gUserZuvaLevel = 1;
    enter();
    EXPECT_EQ(tapped(350, 160), 0) << "locked";
}

TEST_F(LevelMap, KeepsARecordForFourHoursAndTheFriendsTimesForOne) {
    enter();
    choose(170, 160);
    EXPECT_EQ(answer("Y09", "001000000000|61000|3|Y|60500|9|fb|5 E6B2B3E79594\x1d|4|2|"), "F07");
    // The box opens only when both requests are over, not after the record alone.
    EXPECT_EQ(gZuvaMainScreen, mapScreen);
    // Failing to get the friends' times must neither keep the box closed nor bother the player
    // with a message.
    answer("F07", "", "C");
    EXPECT_EQ(gZuvaMainScreen, levelScreen);
    EXPECT_EQ(messageOnShow(), "");
    EXPECT_EQ(gZRT_USR_Name[1], "河畔");

    const auto reopen = [](std::chrono::seconds later) {
        back();
        pass(later);
        choose(170, 160);
        return asked();
    };
    // After 59 minutes everything is fresh. Two hours later, at 2:59, only the friends' times are
    // too old. Another 62 minutes make 4:01, and the record is asked for again.
    EXPECT_EQ(reopen(59min), "");
    EXPECT_EQ(reopen(2h), "F07");
    answer("F07", "N|N|");
    EXPECT_EQ(reopen(62min), "Y09");
    answer("Y09", "|0|0|N|60500|9|");
    answer("F07", "N|N|");
    // The reply says that there is no record, so the time standing further on in it must not be
    // taken over.
    EXPECT_EQ(gZRT_RaceTime[1], 0);
    choose(800, 400);
    EXPECT_EQ(asked(), "") << "no record, no replay";
}

TEST_F(LevelMap, AsksOnceForAReplayThatIsNotThere) {
    enter();
    // Covers both ways to learn that no replay exists: a refusal, and a reply whose ride is empty.
    for (const bool refused : {true, false}) {
        choose(170, 160);
        answer("Y09", "|0|0|Y|60500|9||Holder|4|2|");
        answer("F07", "N|N|");
        choose(800, 400);
        refused ? answer("Y08", "1|", "E") : answer("Y08", "60500|9||Holder|4|2||");
        // The first message comes from the reply. The second comes from a new tap and must appear
        // without another request.
        for (int again = 0; again < 2; ++again) {
            EXPECT_EQ(messageOnShow(), getMsg("ZuvaRace_NoReplayRecord"));
            closeMessage();
            if (again == 0) choose(800, 400);
            EXPECT_EQ(asked(), "");
        }
        back();
        // Longer than the four hours for which a record is kept, so the second round starts with a
        // new request.
        pass(5h);
    }
}

TEST_F(LevelMap, AReplayUsesItsRetriesAndLeavesNothingToTheNextRace) {
    enter();
    choose(170, 160);
    answer("Y09", "|0|0|Y|60500|9||Holder|4|2|");
    answer("F07", "N|N|");
    choose(800, 400);
    // The number after the seed is the count of retries, here 2. The replay then needs the
    // runners' update, hence Y01.
    EXPECT_EQ(answer("Y08", "60500|9||Holder|4|2|" + seed + "~2~3~42~0~371~|"), "Y01");
    // Refusing the update leaves the replay's settings in place, so the race started next has
    // something to clear away.
    answer("Y01", "1|", "E");
    EXPECT_EQ(RunV.gRacRetryTime, 2);

    // The update gives runner 4 more power than its style allows, which any retry would take away.
    start();
    answer("Y01", "N|Y|1|4|26|50|95|94|705|955|303999|250406299|~3~4~5~||2|2|2|0|0|0|0|0|1|");
    EXPECT_EQ(scenes::current(), "ZuvaRaceCard");
    EXPECT_TRUE(gZuvaSinglePlayMode && !gRaceReplayMode && !RunV.gRacReplayMode && RunV.gRacStoreAction.empty());
    EXPECT_EQ(RunV.gRacRetryTime, 0);
    EXPECT_NE(gRndServerSeed, seed);

    // With 2 retries runner 4 loses the extra power and starts with 60. With 0 he keeps the 50 and
    // the top speed that the update gave him.
    for (const auto& [retries, starting] : {std::pair{"2", 60}, {"0", 50}}) {
        gZRT_RaceStr[1] = seed + "~" + retries + "~3~42~0~371~";
        gZuvaMainScreen = levelScreen;
        enter();
        choose(800, 400);
        EXPECT_EQ(scenes::current(), "ZuvaRaceCard") << "the update is kept";
        EXPECT_TRUE(gRaceReplayMode && !gZuvaSinglePlayMode && RunV.gRacReplayMode);
        EXPECT_EQ(RunV.gRacHORStarting[4], starting);
        EXPECT_EQ(RunV.gRacHORTopSpeed[4] == "303999", starting == 50);
    }
}

TEST_F(LevelMap, LeadsFromTheGuideToTheRecordTimes) {
    enter();
    choose(600, 300);
    EXPECT_EQ(messageOnShow(), getMsg("Record_JockeyHint"));
    closeMessage();
    EXPECT_EQ(scenes::current(), "Record");
    EXPECT_TRUE(RecordF::gAutoLoad && RecordF::gBackFirst);
    EXPECT_EQ(RecordF::gRecordSubType, "ZuvaRecordTime");
}

TEST_F(LevelMap, RemindsToLinkTheAccountOnceAndOnlyWhenThePlayerStays) {
    // The first visit passes straight on to the stable, where the reminder would be lost. It has
    // to wait for the second visit and must not return on the third.
    gFirstMainScr = gFBRegisterRemind = true;
    enter();
    settle();
    EXPECT_EQ(scenes::current(), "MainScr");
    EXPECT_EQ(messageOnShow(), "");
    enter();
    EXPECT_EQ(messageOnShow(), getMsg("User_FacebookLoginRegister"));
    choose(670, 510);
    enter();
    EXPECT_EQ(messageOnShow(), "");
}

TEST_F(LevelMap, AsksForANewLoginOnlyWhenNoBoxIsOpen) {
    enter();
    openLevel();
    // The session ends while the level's box is open. The question must wait until the box is
    // closed, and must not be forgotten.
    gRestartTime = platform::now();
    settle();
    EXPECT_EQ(messageOnShow(), "");
    back();
    EXPECT_EQ(messageOnShow(), getMsg("Sys_RestartLogin"));
}

// A start checks three things in turn: whether the level is open at all, the wait for the next ten
// levels, and the hearts. Both waits run here from the beginning, so the order of the boxes shows
// the order of the checks.
TEST_F(Waits, ForTheNextLevelsComeBeforeThoseForHearts) {
    gUserZuvaLevel = 11;
    ZuvaRaceF::gZuva_OpenRace = 10;
    gNext10Date = DateToStr(serverNow() + 123h);
    gHeartDate = DateToStr(serverNow() + 149min);
    gZuvaAdvView = 1;
    enter();
    openLevel();
    start();
    EXPECT_EQ(messageOnShow(), getMsg("ZuvaRace_LevelClose", "11"));
    closeMessage();

    ZuvaRaceF::gZuva_OpenRace = 100;
    const auto lookInEachLanguage = [](const std::string& name) {
        // Language 2 comes last because the fixture began with it and the following checks compare
        // texts in it.
        for (const int language : {1, 3, 5, 2}) speak(language), step();
        screenshot("screenshots/" + name);
    };
    start();
    EXPECT_EQ(gZuvaMainScreen, nextTenScreen);
    lookInEachLanguage("zuva_next_ten");
    choose(550, 370);
    // The new end of the wait equals the servers' present time, so the wait is over and the next
    // start gets as far as the hearts.
    answer("Y06", "90|" + DateToStr(serverNow()) + "|");
    EXPECT_EQ(messageOnShow(), getMsg("CoinToNext10_PaySuccess"));
    closeMessage();

    start();
    EXPECT_EQ(gZuvaMainScreen, heartsScreen);
    lookInEachLanguage("zuva_hearts");
    choose(550, 340);
    answer("Y04", "85|" + DateToStr(serverNow()) + "|");
    EXPECT_EQ(gCoin, 85);
    start();
    EXPECT_EQ(answer("Y01", ""), "");
    // An empty update is stored as "~" and not as an empty string.
    EXPECT_EQ(gZRA_UpdateStr[11], "~");
    EXPECT_EQ(scenes::current(), "ZuvaRaceCard");
}

TEST_F(Waits, GoOnWhenThePlayerLacksDiamonds) {
    enter();
    offerHearts(championshipRace);
    settle();
    choose(550, 340);
    // The refusal carries the true number of diamonds, which replaces the one the game believed
    // in. The box stays open, so the player can still choose the advert.
    answer("Y04", "1|3|", "E");
    EXPECT_EQ(gCoin, 3);
    EXPECT_EQ(messageOnShow(), getMsg("User_NoCoin", "3"));
    EXPECT_EQ(gZuvaMainScreen, heartsScreen);
}

TEST_F(Waits, EndAfterAnAdvertThatLastsTenSeconds) {
    // Tries to earn a heart with an advert and returns the request that follows. Each jump of the
    // clock before a frame stands for a time in which the game was not drawn.
    const auto watch = [](std::chrono::seconds away) {
        offerHearts(levelRace);
        settle();
        choose(550, 440);
        if (!messageOnShow().empty()) closeMessage();
        for (int gaps = 0; gaps < 3; ++gaps) pass(away), step();
        return asked();
    };
    enter();
    EXPECT_EQ(watch(10s), "") << "no advert is on offer";
    gZuvaAdvView = 2;
    // Three absences of 9 seconds make 27 in all and still do not count: one absence alone has to
    // reach ten seconds.
    EXPECT_EQ(watch(9s), "");
    EXPECT_EQ(watch(10s), "Y07");
    answer("Y07", "1||");
    EXPECT_EQ(gZuvaMainScreen, levelScreen);
    EXPECT_EQ(gZuvaAdvView, 1);
    // A further absence must not bring a second heart for the same advert.
    pass(1min);
    step();
    EXPECT_EQ(asked(), "");
}

TEST_F(Tutorial, LeadsToTheRanchAndLaterToTheFirstRace) {
    gUserZuvaLevel = 1;
    gNewUser = lesson::welcome;
    gFirstMainScr = true;
    enter();
    EXPECT_EQ(messageOnShow(), getMsg("NewUser_Intro", "Rosalind"));
    closeMessage();
    EXPECT_EQ(scenes::current(), "Ranch");

    gNewUser = lesson::trained;
    enter();
    EXPECT_EQ(messageOnShow(), getMsg("NewUser_JockeyIntro2"));
    closeMessage();
    // Outside the tutorial a tap here opens the stable. During the lesson the player must stay in
    // the hub.
    choose(300, 300);
    EXPECT_EQ(scenes::current(), "ZuvaMain");
    openLevel();
    // This tap must not close the box either, since the lesson goes on inside it.
    choose(830, 90);
    EXPECT_EQ(gZuvaMainScreen, levelScreen);
    start();
    answer("Y01", "");
    EXPECT_EQ(gNewUser, lesson::readCard);
    EXPECT_EQ(scenes::current(), "ZuvaRaceCard");
}

TEST_F(Tutorial, StartsTheRaceAgainWhenARequestFails) {
    gNewUser = lesson::pickLevel;
    enter();
    choose(170, 160);
    answer("Y09", "1|", "E");
    EXPECT_EQ(gNewUser, lesson::pickLevel);
    openLevel();
    start();
    // A refused start returns to the map and to the lesson for picking a level, so the player can
    // begin again.
    answer("Y01", "1|", "E");
    EXPECT_EQ(gNewUser, lesson::pickLevel);
    EXPECT_EQ(gZuvaMainScreen, mapScreen);

    enter("ZuvaRaceCard");
    gNewUser = lesson::ride;
    // The request is started directly because the race card is only an empty screen here.
    NetProcessF::startRequest("Y02");
    answer("Y02", "1|", "E");
    EXPECT_EQ(scenes::current(), "ZuvaMain");
    EXPECT_EQ(gNewUser, lesson::startLevel);
    EXPECT_EQ(gZuvaMainScreen, heartsScreen);  // the server refused because no heart was left
}

TEST_F(Tutorial, GoesOnAfterAWinWithoutALevelUp) {
    // The win did not raise the level, so the tutorial sends the player back to pick it again.
    // With level 2, further down, the same lesson leads to the closing words.
    gUserZuvaLevel = 1;
    gNewUser = lesson::won;
    gZuvaMainScreen = levelScreen;
    enter();
    EXPECT_EQ(gNewUser, lesson::pickLevel);
    EXPECT_EQ(gZuvaMainScreen, mapScreen);

    gUserZuvaLevel = 2;
    gNewUser = lesson::won;
    settle();
    EXPECT_EQ(messageOnShow(), getMsg("NewUser_Finish1"));
}

TEST_F(Tutorial, EndsAfterAWinAndGoesOnAfterALoss) {
    gNewUser = lesson::lost;
    enter();
    EXPECT_EQ(messageOnShow(), getMsg("NewUser_RaceLost"));
    closeMessage();
    EXPECT_EQ(gNewUser, lesson::pickLevel);

    gNewUser = lesson::won;
    // The level-up picture comes first. The farewell starts only after the tap that closes it.
    gZuvaMainScreen = levelUpScreen;
    settle();
    choose(400, 300);
    for (const char* words : {"NewUser_Finish1", "NewUser_Finish2", "NewUser_Finish3"}) {
        EXPECT_EQ(gNewUser, lesson::farewell);
        EXPECT_EQ(messageOnShow(), getMsg(words));
        closeMessage();
    }
    // Zero means that no lesson is running any more.
    EXPECT_EQ(gNewUser, 0);
}

}  // namespace
