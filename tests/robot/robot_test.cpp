// The robot itself: commands in, the real game moves, and what goes wrong is told.
#include <gtest/gtest.h>

#include <filesystem>
#include <string>

#include "robot/play.h"

namespace {

TEST(Robot, PlaysAScreen) {
    const std::string picture = BUILD_FOLDER "/screenshots/robot.png";
    std::filesystem::remove(picture);
    const Played played = play("--scene Setting", R"(
# start over? asks first
wait Setting
tap 400 457
run 1000
state
back
state
shot )" + picture + "\n");
    EXPECT_EQ(played.result, 0) << played.said;
    EXPECT_NE(played.said.find("scene=Setting popups= busy=1 message="), std::string::npos) << played.said;
    EXPECT_NE(played.said.find("scene=Setting popups= busy=0 drawcalls="), std::string::npos) << played.said;
    EXPECT_TRUE(std::filesystem::exists(picture));
}

TEST(Robot, EndsWithAnErrorWhenItCannotGoOn) {
    const Played late = play("--scene Setting", "wait Nowhere\nstate\n");
    EXPECT_EQ(late.result, 1);
    EXPECT_NE(late.said.find("line 1, wait Nowhere: waited too long"), std::string::npos) << late.said;
    EXPECT_EQ(play("--scene Setting", "jump\n").result, 1);
    EXPECT_EQ(play("--server nowhere", "").result, 2);
}

}  // namespace
