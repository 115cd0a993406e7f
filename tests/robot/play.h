// Walks: tests that let build/robot play a script ("build/robot --help" tells the commands).
//
//     EXPECT_TRUE(play("--practice veteran", R"(
//         tap "Training"
//         see "Gallop"
//         shot training
//     )"));
//
// WALK_OPTIONS in the environment goes to every robot, to see the same walks on another screen or in another language:
//
//     WALK_OPTIONS="--screen 2400x1080 --language 5 --album /tmp/japanese_phone" ctest --test-dir build -R Walk
#pragma once

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <string>

#include "gtest/gtest.h"

struct Played {
    int result;
    std::string said;  // by the robot, and in the logs of game and server

    operator testing::AssertionResult() const {
        constexpr std::size_t lastWords = 6000;
        return testing::AssertionResult(result == 0) << said.substr(said.size() - std::min(said.size(), lastWords));
    }
    bool says(const std::string& words) const { return said.find(words) != std::string::npos; }
};

inline Played play(const std::string& options, const std::string& commands) {
    const std::string script = testing::TempDir() + "/robot_script" + std::to_string(::getpid());
    std::ofstream(script) << commands;
    FILE* robot = popen(("\"" BUILD_FOLDER "/robot\" " + options + " $WALK_OPTIONS <" + script + " 2>&1").c_str(), "r");
    Played played{};
    for (int c; (c = std::fgetc(robot)) != EOF;) played.said += static_cast<char>(c);
    const int status = pclose(robot);
    played.result = WIFEXITED(status) ? WEXITSTATUS(status) : -1;
    std::filesystem::remove(script);
    return played;
}

// Gives up when the game asks about a lost reply, logs in again at the title and goes into the stable.
inline const std::string givesUpAndLogsIn = R"(
    see $Sys_DataTransferError
    lose nothing
    tap @PT_btn_no
    see $Sys_GivenUp
    back
    wait LoginScr
    tap 480 460
    see $User_FacebookLoginRegister
    tap @PT_btn_no
    tap @ZVM_btn_Stable_Pasture_Season_title
    see "Events"
    back
    run 600
    back
)";

// Enters the horse on show for the race on show. Begins in the race list and ends in the stable.
inline const std::string enters = R"(
    tap "Enrol"
    tap @MD_btn_credit_icon_w122
    back
    see "Enrolled"
    back
    wait MainScr
)";

// One practice world in which players take turns, or one player comes back. Its clock goes on from turn to turn.
//
//     SharedWorld world;
//     ASSERT_TRUE(world.play("Annika", "--practice veteran", asksBoris));
//     ASSERT_TRUE(world.play("Boris", "--practice settled", accepts));
class SharedWorld {
  public:
    ~SharedWorld() { std::filesystem::remove_all(home); }

    Played play(const std::string& name, const std::string& options, const std::string& commands) const {
        return ::play("--home " + home + " --name '" + name + "' " + options, commands);
    }

    const std::string home = testing::TempDir() + "/robot_world" + std::to_string(::getpid());
};
