// A new player's first evening, from the first start to standing in front of a horse, and the way back the next day.
#include <gtest/gtest.h>

#include <filesystem>
#include <string>

#include "robot/play.h"
#include "running_server.h"

namespace {

constexpr const char* pictures = BUILD_FOLDER "/screenshots/first_evening_";

std::string shot(const std::string& name) {
    return "\nshot " + (pictures + name) + ".png\n";
}

TEST(FirstEvening, LeadsFromTheTitleToAHorseAndBackAgain) {
    setenv("LANG", "en_GB.UTF-8", 1);
    const std::string home = testing::TempDir() + "/first_evening" + std::to_string(getpid());
    const practice::RunningServer server;
    ASSERT_NE(server.portBase(), 0);
    const std::string options = "--home " + home + " --server 127.0.0.1:" + std::to_string(server.portBase());

    const Played first =
        play(options, "wait LoginScr\nrun 1200" + shot("1_title") + "tap 480 460\nrun 800" + shot("2_language") +
                          "tap 480 206\nrun 800\ntap 540 510\nrun 800\n"  // English, yes
                          "tap 500 190\ntype A\ntap 670 278\nrun 800" +
                          shot("3_name_refused") + "tap 815 58\nrun 800\ntap 500 190\ntype urelia\nrun 100" +
                          shot("4_name") +
                          "tap 670 278\nrun 800\ntap 540 510\n"  // yes, this name
                          "wait MainScr\nrun 1500" +
                          shot("5_stable") + "state\ntap 626 545\nrun 500" + shot("6_next_horse") + "back\nrun 800" +
                          shot("7_quit") + "state\n");
    EXPECT_EQ(first.result, 0) << first.said;
    EXPECT_NE(first.said.find("scene=MainScr popups= busy=0"), std::string::npos) << first.said;
    EXPECT_NE(first.said.find("message=\"Quit game?"), std::string::npos) << first.said;

    const Played again =
        play(options, "wait LoginScr\nrun 1200\ntap 480 460\nwait MainScr\nrun 800" + shot("8_next_day") + "state\n");
    EXPECT_EQ(again.result, 0) << again.said;
    EXPECT_NE(again.said.find("scene=MainScr popups= busy=0"), std::string::npos) << again.said;
    std::filesystem::remove_all(home);
}

}  // namespace
