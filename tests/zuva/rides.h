// Pieces of walks that ride a level.
#pragma once

#include <string>

inline std::string often(int times, const std::string& commands) {
    std::string all;
    while (times-- > 0) all += commands;
    return all;
}

// From the stable, at the first visit.
inline const std::string toTheMap = R"(
    tap @PT_backButton2
    see $User_FacebookLoginRegister
    tap @PT_btn_no
)";

inline const std::string whipHome = often(45, "key left\n run 500\n") + "wait ZuvaRaceResult\n";

// From the race card of the first level to its home straight.
inline const std::string throughTheLessons = R"(
    tap @RA_btn_race_start
    tap $Learning_Starting_Title
    run 1850
    tap @ZV_btn_stop
    wait $Learning_SpeedControl_Title
    tap $Learning_SpeedControl_Title
    wait $WhipControl_Title
    back
)";
