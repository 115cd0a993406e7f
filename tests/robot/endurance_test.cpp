// Short runs of what "build/robot" can do for hours: random play, and round after round through all scenes.
#include <gtest/gtest.h>

#include <cstdlib>

#include "robot/play.h"

namespace {

TEST(Monkey, BreaksNothingOfAVeteran) {
    const Played played = play("--practice veteran", "monkey 1000 1");
    EXPECT_TRUE(played);
    EXPECT_FALSE(played.says("logins compared: 0"));
}

TEST(Monkey, BreaksNothingOnABadLine) {
    const Played played = play("--practice settled", "lose some\nmonkey 500 2");
    EXPECT_TRUE(played);
    EXPECT_TRUE(played.says("lError=CB"));
}

TEST(Monkey, BreaksNothingOfANewPlayer) {
    const Played played = play("--practice new", "monkey 500 3");
    EXPECT_TRUE(played);
    EXPECT_TRUE(played.says(" ZuvaMain ")) << "it has not got past the title";
}

TEST(BadLine, IsToldOverTheWelcomeOfTheDay) {
    EXPECT_TRUE(play("--practice settled --scene Setting", R"(
        tap @ST_btn_hd
        skip 86400
        back
        back
        poke 480 460
        see @LD_loading*
        lose replies
        see $Sys_DataTransferError
        see @PT_btn_yes
    )"));
}

TEST(Rounds, LeaveNoPictureBehind) {
    setenv("LP_NUM_THREADS", "0", 1);
    EXPECT_TRUE(play("--practice veteran --screen 480x320", "rounds 3"));
}

}  // namespace
