// What is drawn over the race: the mini map, the bets, the names, the times and the help for the rider.
#include <gmock/gmock.h>

#include "platform/gui_reading.h"
#include "platform/sound.h"
#include "race/card/bets.h"
#include "race/scene/race_on_show.h"

namespace {

using platform::gui::Shown;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

// The tests here change the race state, let a frame be drawn and read back the pictures and texts
// of that frame with their places on the grid. A change shows up in shown() only after another
// step has drawn it.
struct RaceOverlay : RaceOnShow {
    RaceOverlay() { platform::gui::reading = true; }

    // The pictures or texts that begin like this and lie between these heights, in the order of drawing.
    static std::vector<Shown> shown(Shown::Kind kind, std::string_view begin, float top = 0, float bottom = 640) {
        std::vector<Shown> all = platform::gui::onShow();
        std::erase_if(all, [&](const Shown& one) {
            // Both heights are inclusive, and an empty beginning matches every text, which words()
            // relies on.
            return one.kind != kind || !one.text.starts_with(begin) || one.area.y < top || one.area.y > bottom;
        });
        return all;
    }
    static bool sees(std::string_view picture) { return !shown(Shown::picture, picture).empty(); }
    static std::vector<std::string> words(float top = 0, float bottom = 640) {
        std::vector<std::string> texts;
        for (const Shown& one : shown(Shown::words, "", top, bottom)) texts.push_back(one.text);
        return texts;
    }
    static std::string bets() {
        std::string numbers;
        // The mini map draws the same numbered balls, so only those from height 600 down count as
        // bets. The name loses its first five letters: "MM_No12" gives "12 ".
        for (const Shown& one : shown(Shown::picture, "MM_No", 600)) numbers += one.text.substr(5) + ' ';
        return numbers;
    }
    // The field stands still at these places, 2 m apart, in the order given and then by number.
    static void lineUp(float leader, std::vector<int> order = {}) {
        // Runners left out of the order follow by number: {7, 2, 3} becomes 7, 2, 3, 1, 4, 5 and
        // so on. The last of the twelve stands 2200 behind the leader.
        for (int n = 1; n <= 12; ++n)
            if (std::ranges::find(order, n) == order.end()) order.push_back(n);
        for (int place = 0; place < 12; ++place) RunV.gRacRunHor[order[place]] = leader - 200 * place;
        RunF::SortHorse();
        step(1, 0);
    }
    // A live race in which no position ever comes.
    static void watchStandingField() {
        start({}, [] { MainF::gRacingMode = 2; });
        ASSERT_TRUE(until([] { return RunV.gRacStatus == kRaceRunning; }));
    }
};

TEST_F(RaceOverlay, TheMiniMapFollowsTheLeaderUntilThePostIsInSight) {
    watchStandingField();
    struct Case {
        float leader;
        int ball, firstLine;
    };
    // From 118'000 to 120'000 the ball goes from 284 to 84, a tenth of a grid unit for each unit
    // run, while the lines stay. At 60'500 the ball is at 284 as well but the lines lie elsewhere,
    // so there it is the map that moves.
    for (const Case one : {Case{4000, 544, 158}, {118'000, 284, 98}, {60'500, 284, 148}, {120'000, 84, 98}}) {
        lineUp(one.leader);
        EXPECT_EQ(shown(Shown::picture, "MM_No1", 0, 100).at(0).area.x, one.ball) << one.leader;
        EXPECT_EQ(shown(Shown::picture, "MM_Line").at(0).area.x, one.firstLine) << one.leader;
    }
    EXPECT_THAT(shown(Shown::picture, "MM_Distance"), IsEmpty());
    // The sign for 400 m belongs at 80'000, which is 1500 behind the leader. That makes 150 on the
    // map, to the right of a ball at 284: 434.
    lineUp(81'500);
    EXPECT_EQ(shown(Shown::picture, "MM_Distance3").at(0).area.x, 434) << "400 m to go";
    RunV.gRacUserControlHorse = 12;
    // Runner 12 stays at 81'500 - 2200 = 79'300, so the new leader is 157 m ahead of it. To scale
    // its ball would lie 1570 to the right, off the grid.
    RunV.gRacRunHor[1] = 95'000;
    step(1, 0);
    EXPECT_EQ(shown(Shown::picture, "MM_No12").at(0).area.x, 866) << "a rider far behind still sees the own one";
    lineUp(122'200);
    EXPECT_FALSE(sees("MM_")) << "the last one is home";
}

TEST_F(RaceOverlay, ABallOnTheMapBurnsOnlyInTheHomeStraight) {
    watchStandingField();
    RunV.gRacRunWind[2] = 3;
    for (const int ahead : {-100, 100}) {
        // Runner 2 has the bonus and stands second, 200 behind the leader, so it is the one put 1
        // m before or 1 m past gRacRunDistance[4].
        lineUp(RunV.gRacRunDistance[4] + 200 + ahead);
        EXPECT_EQ(sees("MM_OnFireB"), ahead > 0);
    }
}

TEST_F(RaceOverlay, AViewersWinningBetsBlink) {
    using namespace RaceCardF;
    watchStandingField();
    lineUp(30'000, {7, 2, 3});
    EXPECT_FALSE(sees("RB_bottom_bar"));
    gBetConfirmWinCredits[2] = gBetConfirmWinCredits[7] = gBetConfirmPlaceCredits[3] = gBetConfirmPlaceCredits[4] = 1;
    gBetConfirmQCredits[1][2] = gBetConfirmQCredits[2][7] = gBetConfirmPQCredits[3][7] = 1;
    step();
    // The first three are 7, 2 and 3. In the dark half of the blinking the winning bets are gone:
    // win 7, place 3, the pair 2-7 and the pair 3-7. Win 2, place 4 and the pair 1-2 remain.
    EXPECT_EQ(bets(), "2 4 1 2 ");
    step(25);
    EXPECT_EQ(bets(), "2 7 3 4 2 7 1 2 3 7 ");
    step(25);
    // Back in the dark half with 2, 7 and 4 in front, win 2 and place 4 vanish instead, and the
    // pair 3-7 stays because 3 is no longer among the first three.
    lineUp(30'000, {2, 7, 4});
    EXPECT_EQ(bets(), "7 3 1 2 3 7 ");

    // Eleven pairs with 1 and ten more with 2 are too many for the row, which ends after twelve
    // and leaves the other kind of pair no room.
    for (int high = 2; high <= 12; ++high) gBetConfirmQCredits[1][high] = gBetConfirmQCredits[2][high] = 1;
    step();
    EXPECT_EQ(shown(Shown::picture, "MM_No", 600).back().area.x, 885) << "the twelfth pair is the last";
    EXPECT_FALSE(sees("RB_bet_tag_PQ"));
    lineUp(110'000);
    EXPECT_FALSE(sees("RB_")) << "the last 100 m are seen clear";
}

TEST_F(RaceOverlay, ATapTurnsHorsesNamesIntoPlayersNames) {
    watchStandingField();
    RaceF::gRAC_USR_ID[2] = RunV.gRacUserID[2] = PubF::gUserID;
    RunV.gRacUserName[2] = "Robin";
    RaceF::gRAC_USR_Name[2] = "the historic jockey";
    RaceF::gRAC_HOR_Name[3] = "Tidal Almanac Queen";
    lineUp(30'000, {2});
    EXPECT_THAT(words(500), Contains("Night Ferry"));
    EXPECT_THAT(words(500), Contains("Tidal\rAlmanac Queen")) << "on three lines the last word would be lost";
    EXPECT_EQ(shown(Shown::picture, "RB_Mine").at(0).area.x, 63);
    EXPECT_FALSE(sees("SP_btn_skip"));
    poke(480, 540);
    step();
    // Each also passes for an empty list, so the next line proves that a name was drawn at all.
    EXPECT_THAT(words(500), testing::Each("Robin"));
    EXPECT_THAT(words(500), Contains("Robin"));
}

TEST_F(RaceOverlay, TheClockListsSectionsUntilThePost) {
    start({});
    runTo(115'000);
    RunV.gRacRunResult[1] = 4;  // a race server's result comes before its last positions are shown
    RunV.gRacRunTime[4] = 70'000;
    step(1, 0);
    EXPECT_THAT(words(90, 300), ElementsAre(RunF::DispRacTime(RunV.gRacTotalTime, 2), RunV.gRacTimeStr[1],
                                            RunV.gRacTimeStr[2], RunV.gRacTimeStr[3]));
    runTo(121'000);
    EXPECT_THAT(words(90, 300), ElementsAre(RunF::DispRacTime(RunV.gRacRunTime[RunV.gRacRunResult[1]], 2)));
}

TEST_F(RaceOverlay, APressedButtonChangesInTheSameFrame) {
    start({.ridden = me});
    runTo(2000);
    const auto width = [] { return shown(Shown::picture, "RA_btn_fast").at(0).area.width; };
    const float atRest = width();
    platform::input::press({800, 450});
    step();
    EXPECT_LT(width(), atRest);
    platform::input::letGo();
    step(2);
    EXPECT_TRUE(sees("RA_btn_light_1"));
    step(7);
    EXPECT_FALSE(sees("RA_btn_light_1"));
    platform::input::setArrow(platform::input::Arrow::up, true);
    step();
    EXPECT_LT(width(), atRest);
}

TEST_F(RaceOverlay, ARiderIsWarnedAfterFourSecondsAtTheWrongPace) {
    start({.land = 3, .ridden = me, .control = ControlModeF::expert});
    runTo(RunV.gRacRunDistance[1] + 1);
    // The speed is set anew before each step, so whatever the step makes of it, the rider stays at
    // this distance from the wanted pace.
    const auto ride = [](int milliseconds, float abovePace) {
        for (int time = 0; time < milliseconds; time += 20) {
            RunV.gRacRunCurSpeed[me] = RunV.gRacHORRunningMethodPer[2][me] + abovePace;
            step();
        }
    };
    ride(100, -10);
    ride(3900, -60);
    EXPECT_FALSE(sees("SP_tag_warning"));
    // 3900 ms at the wrong pace were too short; 200 more go past the 4000.
    ride(200, -60);
    EXPECT_THAT(words(), Contains(TxtF::Control_TooSlow));
    // One frame is enough here: the time already spent at a wrong pace still counts when slow
    // turns into fast.
    ride(20, 40);
    EXPECT_THAT(words(), Contains(TxtF::Control_TooFast));
    ride(20, -10);
    EXPECT_FALSE(sees("SP_tag_warning"));
    RunV.gRacRaceHint = 3;
    ride(4200, -60);
    EXPECT_TRUE(sees("SP_tag_warning"));
    RunV.gRacRunHor[me] = RunV.gRacRunDistance[4] - 1000;
    step(1, 0);
    EXPECT_TRUE(sees("WH_rhythm_bar"));
    EXPECT_FALSE(sees("SP_tag_warning")) << "the whip's rhythm has its place now";
}

TEST_F(RaceOverlay, AStrokeIsGoodWhenAHorseshoeLiesUnderTheWhip) {
    start({.ridden = me, .control = ControlModeF::easy});
    runTo(RunV.gRacRunDistance[4] + 100);
    const auto strikeAt = [](float x) {
        // A stroke lands less than 3 units from its mark, which keeps the two cases apart: 275
        // reaches to 278, and 288 begins at 285.
        until([x] { return std::abs(shown(Shown::picture, "WH_rhythm_bar_sign").at(0).area.x - x) < 3; }, 10);
        push();
        step();
    };
    strikeAt(275);
    EXPECT_TRUE(sees("WH_rhythm_bar_good"));
    step(20);
    for (int stroke = 1; stroke <= 3; ++stroke) {
        // The sound of the stroke before is cut off, so only this stroke can have started the one
        // heard.
        platform::stopSound(0);
        push();
        EXPECT_TRUE(platform::soundPlaying(0)) << "stroke " << stroke << " of the last 100 m";
        step(31, 16);  // as fast as the horseshoes come there
    }
    strikeAt(288);
    EXPECT_TRUE(sees("WH_rhythm_bar_miss"));
    EXPECT_FALSE(sees("WH_rhythm_bar_good"));
    RunV.gRacRaceHint = 0;
    step();
    EXPECT_FALSE(sees("WH_")) << "an expert gets no help";
}

TEST_F(RaceOverlay, TheGateArrowsStopWhereTheRiderSawThem) {
    start({.ridden = me});
    ASSERT_TRUE(until([] { return sees("GS_ReadyStart_upMark"); }));
    const auto left = [](const char* arrow) { return shown(Shown::picture, arrow).at(0).area.x; };
    const float gap = std::abs(left("GS_ReadyStart_upMark") - left("GS_ReadyStart_downMark"));
    platform::input::setArrow(platform::input::Arrow::up, true);
    // The long frame could carry the arrows on; what is stored must still be the gap measured
    // before the key went down.
    step(1, 100);
    EXPECT_NEAR(RunV.gRacRunGateDelate_Store, gap, 1);
}

}  // namespace
