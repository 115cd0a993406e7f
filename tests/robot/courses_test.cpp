// The gauges and buttons that lie over a race: on every course, for a viewer and in every control mode.
#include "robot/play.h"
#include "zuva/rides.h"

namespace {

// The line break at the end belongs to the command, so callers can put the next one straight
// behind it. For "night" and "1_field" the picture is called course_night_1_field.
std::string shot(const std::string& race, const char* moment) {
    return "shot course_" + race + '_' + moment + '\n';
}

TEST(Courses, AreWatchedFromTheGateToThePost) {
    // The first of each pair only names the pictures; the second is handed over behind "--race ".
    const std::pair<const char*, const char*> races[]{{"night", "2 1200 watch"}, {"dirt", "3 1200 watch --weather 4"}};
    for (const auto& [name, race] : races)
        EXPECT_TRUE(play(std::string("--race ") + race, "wait @RB_cell\n run 20000\n" + shot(name, "1_field") +
                                                            "run 26000\n" + shot(name, "2_straight") +
                                                            "wait @SP_btn_skip\n run 6000\n" + shot(name, "3_post")));
}

// The gate is stopped by a tap before anything else, and its result must show before the race is
// awaited. The waits for the slow and the whip button tie the later pictures to the state of the
// race rather than to a fixed time.
TEST(Courses, AreRiddenInEveryControlMode) {
    const std::pair<const char*, const char*> rides[]{
        {"easy", "1 1000 easy"}, {"normal", "2 1200 ride"}, {"expert", "3 1200 expert --weather 3"}};
    for (const auto& [name, ride] : rides)
        EXPECT_TRUE(play(std::string("--race ") + ride,
                         "run 1400\n tap @ZV_btn_stop\n see $Control_GateResult\n" + shot(name, "1_gate") +
                             "wait @RA_btn_slow\n" + often(60, "key up\n run 250\n") + shot(name, "2_pace") +
                             "wait @RA_btn_whip_R\n run 3000\n key left\n" + shot(name, "3_straight")));
}

TEST(Courses, AreSteeredInTheLastBend) {
    EXPECT_TRUE(play("--race 2 1200 easy", R"(
        run 1400
        tap @ZV_btn_stop
        tilt 0
        wait @RA_iphone_icon
        see @RA_btn_left
        shot course_steering
    )"));
}

}  // namespace
