// The robot itself: commands in, the real game moves, and what goes wrong is told.
#include <gtest/gtest.h>
#include <sys/wait.h>

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <string>

namespace {

struct Played {
    int result;
    std::string said;
};

Played play(const std::string& options, const std::string& commands) {
    const std::string script = testing::TempDir() + "/robot_script" + std::to_string(::getpid());
    std::ofstream(script) << commands;
    FILE* robot = popen((BUILD_FOLDER "/robot " + options + " <" + script + " 2>&1").c_str(), "r");
    Played played{};
    for (int c; (c = std::fgetc(robot)) != EOF;) played.said += static_cast<char>(c);
    played.result = WEXITSTATUS(pclose(robot));
    std::filesystem::remove(script);
    return played;
}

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
