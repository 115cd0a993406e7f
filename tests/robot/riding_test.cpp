// A first ride: the three lessons, and every word that lies over a race, in each language.
#include "robot/play.h"

class FirstRide : public testing::TestWithParam<const char*> {};

TEST_P(FirstRide, GoesThroughTheLessons) {
    EXPECT_TRUE(play(std::string("--race 1 1200 lessons --language ") + GetParam(), R"(
        tap $Learning_Starting_Title
        run 1000
        tap @ZV_btn_stop
        see $Control_GateResult
        wait @countdown_3
        see $Control_SpeedUp
        wait $Learning_SpeedControl_Title
        tap $Learning_SpeedControl_Title
        wait @SP_btn_skip
        key up
        wait @RA_btn_left
        tap @RA_btn_left
        wait $WhipControl_Title
        back
        gone $WhipControl_Title
        tap @RA_btn_whip_R
        tap @SP_btn_skip
        see $ZuvaRace_ConfirmRaceQuit
    )"));
}

INSTANTIATE_TEST_SUITE_P(Languages, FirstRide, testing::Values("1", "2", "3", "5"));
