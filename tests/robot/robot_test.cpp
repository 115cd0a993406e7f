// The robot itself: it carries out commands in the real game, and reports what goes wrong.
#include <gtest/gtest.h>

#include <filesystem>
#include <string>

#include "robot/play.h"
#include "running_server.h"

namespace {

TEST(Robot, TapsWhatItReadsAndNothingUnderABox) {
    const std::string picture = BUILD_FOLDER "/screenshots/robot.png";
    // A picture left by an earlier run would satisfy the check at the end.
    std::filesystem::remove(picture);
    const Played played = play("--scene Setting --screen 1280x720", R"(
        gone @ST_btn_off
        tap @ST_btn_on near $Setting_Sound
        see @ST_btn_off
        tap $Setting_ResetAccount
        see $Setting_Reset
        gone $Setting_Sound
        back
        see $Setting_Sound
        texts
        shot robot
    )");
    EXPECT_TRUE(played);
    // The line lists the pictures of the button from back to front, so it also shows that the
    // switch really stands on off.
    EXPECT_TRUE(played.says("button @ST_setting_btn @ST_setting_btn_box @ST_btn_off")) << played.said;
    EXPECT_TRUE(std::filesystem::exists(picture));
}

TEST(Robot, MovesOneClockForGameAndServerFromTurnToTurn) {
    const SharedWorld world;
    // The hour leads past midnight, from 23:58 to 00:58 of the next day. The second skip names a
    // time that is still ahead on that day, so the date stays 03/02.
    ASSERT_TRUE(world.play("Annika", "--scene Setting --at '2026/03/01 23:58:00'", R"(
        skip 3600
        see "03/02 00:58"
        skip to 02:30:00
    )"));
    EXPECT_TRUE(world.play("Boris", "--scene Setting", "see \"03/02 02:30\""));  // as the server told it
}

TEST(Robot, EndsWithAnErrorWhenItCannotGoOn) {
    // A word that is cut off does not count as read: "Ver 1" is found, "Ve" is not. Script lines
    // are counted from 1.
    const Played blind = play("", "see \"Ver 1\"\nsee \"Ve\"\nstate\n");
    EXPECT_EQ(blind.result, 1);
    EXPECT_TRUE(blind.says("FAILED line 2, see \"Ve\": it is not on show")) << blind.said;
    // An unknown command gives 1 like a failed one, while a server address that cannot be used
    // gives 2.
    EXPECT_EQ(play("", "jump\n").result, 1);
    EXPECT_EQ(play("--server nowhere", "").result, 2);
}

TEST(Robot, PlaysOnAfterAFlawAndFailsInTheEnd) {
    const Played played = play("", R"(
        tap @LC_btn_data_input
        tap @LG_select_language_eng
        tap @PT_btn_yes
        tap field #1
        type 🐎
        state
    )");
    EXPECT_EQ(played.result, 1);
    EXPECT_TRUE(played.says("FLAW: no glyph for character 128014 (line 6")) << played.said;
    EXPECT_TRUE(played.says("drawcalls=")) << played.said;
}

TEST(Robot, PlaysAgainstAServerOnTheNetwork) {
    // The server runs as long as this object lives, so it must be made before the play and outlast
    // it.
    const practice::RunningServer server;
    EXPECT_TRUE(play("--server 127.0.0.1:" + std::to_string(server.portBase()), R"(
        tap @LC_btn_data_input
        tap @LG_select_language_eng
        tap @PT_btn_yes
        tap field #1
        type 123456789
        tap field #2
        type secret123
        tap @PT_btn_yes
        see $User_UserIDNotFound
    )"));
}

TEST(Robot, WatchesALiveRaceAsFastAsItCan) {
    const Played played = play("--scene RaceCard", R"(
        skip to 19:00:54
        wait PlayGround_HK_SaiTin
        run 60000
        state
    )");
    EXPECT_TRUE(played);
    EXPECT_TRUE(played.says("scene=PlayGround_HK_SaiTin popups= busy=0")) << played.said;  // no lost connection
}

TEST(Game, DoesNotStartWithoutItsKeyTexts) {
    const SharedWorld folder;
    // No play has made the folder yet, and the settings file must have a place to be written to
    // later.
    std::filesystem::create_directories(folder.home);
    setenv("KESTROVA_SETTINGS", (folder.home + "/settings").c_str(), 1);
    // The file does not exist yet. The whole output is compared, so any further line printed
    // before the stop would fail the test.
    EXPECT_EQ(play("", "").said,
              "Cannot read the settings that KESTROVA_SETTINGS names: " + folder.home + "/settings\n");
    // The stream is a temporary, so the file is written and closed before the next play reads it.
    std::ofstream(folder.home + "/settings") << "key_texts = /mistyped\n";
    const Played played = play("", "");
    EXPECT_EQ(played.result, 1);
    EXPECT_EQ(played.said, "Cannot start without the key_texts: cannot read /mistyped\n");
}

TEST(Monkey, PlaysTheSameGameWithTheSameSeed) {
    const auto end = [](const std::string& seed) {
        const Played played = play("--practice new", "monkey 60 " + seed + "\ntexts\n");
        // Only the part from the list of scenes on is compared. If that is missing, find gives
        // npos, which min turns into the length, so the result is empty and the check for a
        // non-empty text fails.
        return played.said.substr(std::min(played.said.find("scenes: "), played.said.size()));
    };
    const std::string first = end("1");
    EXPECT_NE(first, "");
    EXPECT_EQ(end("1"), first);
}

}  // namespace
