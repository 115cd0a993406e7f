// Short runs of what "build/robot" can do for hours: random play, and round after round through all scenes.
#include <gtest/gtest.h>

#include <cstdlib>

#include "robot/play.h"

namespace {

TEST(Monkey, BreaksNothingForAVeteran) {
    const Played played = play("--practice veteran", "monkey 1000 1");
    EXPECT_TRUE(played);
    // A run that compared no login at all would pass without having tested any, so this line must
    // not appear.
    EXPECT_FALSE(played.says("logins: 0 compared"));
}

TEST(Monkey, BreaksNothingOnABadConnection) {
    const Played played = play("--practice settled --language 5", "lose some\nmonkey 500 2");
    EXPECT_TRUE(played);
    // Shows that the bad connection was really felt: without a lost answer, the run would prove
    // nothing.
    EXPECT_TRUE(played.says("Request=Receive Data Error!"));
}

// The monkey is let loose only after the name has been given and ZuvaMain is reached.
TEST(Monkey, BreaksNothingForANewPlayer) {
    EXPECT_TRUE(play("--practice new", R"(
        tap @ZLS_main_start
        tap @LG_select_language_eng
        tap @PT_btn_yes
        tap field
        type Aurelia
        tap @PT_btn_yes
        tap @PT_btn_yes
        wait ZuvaMain
        monkey 500 3
    )"));
}

// Replies are lost only once the loading picture shows. The welcome must still come up first, and
// the error after it is closed.
TEST(BadConnection, IsReportedAfterTheDaysWelcome) {
    EXPECT_TRUE(play("--practice settled --scene Setting", R"(
        tap @ST_btn_hd
        skip 86400
        back
        back
        poke 480 460
        see @LD_loading*
        lose replies
        see "day 2"
        run 8000
        back
        see $Sys_DataTransferError
        see @PT_btn_yes
        run 600
        shot bad_line
    )"));
}

// The same check for two gifts: the reply to one request is lost, and the gift must show after the
// player agrees to try again. The loss has to end before that tap, or the second reply would go
// missing too.
TEST(BadConnection, StillShowsAGiftWhoseReplyWasLost) {
    EXPECT_TRUE(play("--practice veteran --scene Setting", R"(
        tap @ST_btn_hd
        skip 86400
        back
        back
        wait LoginScr
        lose replies U01
        poke 480 460
        wait $Sys_DataTransferError
        lose nothing
        tap @PT_btn_yes
        see "day 6"
        back
        back
        back

        tap @ZVM_btn_arena_online_s
        back
        lose replies U08
        tap $AdvView_Start #3
        wait $Sys_DataTransferError
        lose nothing
        tap @PT_btn_yes
        see $AdvView_Title
        see "x"
    )"));
}

// Closing the riding hints normally opens the record times. When the game closes them to go back to the login, it must
// arrive there.
TEST(TheWayToTheLogin, IsNotBlockedByAnOpenHint) {
    EXPECT_TRUE(play("--scene ZuvaMain", R"(
        tap @PT_btn_no
        tap @ZVM_btn_riding_guideline
        see $Record_JockeyHint
        login
    )"));
}

TEST(Rounds, LeaveNoMemoryOrPicturesBehind) {
    // Mesa's software renderer reads this variable, and 0 makes it draw without threads of its
    // own. It has to be set before play starts the game.
    setenv("LP_NUM_THREADS", "0", 1);
    EXPECT_TRUE(play("--practice veteran --screen 480x320", "rounds 3"));
}

}  // namespace
