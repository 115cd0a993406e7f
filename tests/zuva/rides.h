// Pieces of robot scripts that ride a level.
#pragma once

#include <string>

inline std::string often(int times, const std::string& commands) {
    std::string all;
    while (times-- > 0) all += commands;
    return all;
}

// From the stable to the map of levels. At the first visit, the game asks whether to link the account.
inline const std::string toTheMap = R"(
    tap @PT_backButton2
    see $User_FacebookLoginRegister
    tap @PT_btn_no
)";

inline const std::string whipHome = often(45, "key left\n run 500\n") + "wait ZuvaRaceResult\n";

// From the gate of the first level to its home straight.
inline const std::string fromTheGate = R"(
    #look 19_starting_lesson
    tap $Learning_Starting_Title
    run 1866
    tap @ZV_btn_stop
    wait $Learning_SpeedControl_Title
    #look 20_pace_lesson
    tap $Learning_SpeedControl_Title
    wait $WhipControl_Title
    #look 21_whip_lesson
    back
)";

inline const std::string throughTheLessons = "tap @RA_btn_race_start" + fromTheGate;
