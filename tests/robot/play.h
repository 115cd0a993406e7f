// Runs build/robot with a script and tells what it said.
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
    std::string said;
};

inline Played play(const std::string& options, const std::string& commands) {
    const std::string script = testing::TempDir() + "/robot_script" + std::to_string(::getpid());
    std::ofstream(script) << commands;
    FILE* robot = popen((BUILD_FOLDER "/robot " + options + " <" + script + " 2>&1").c_str(), "r");
    Played played{};
    for (int c; (c = std::fgetc(robot)) != EOF;) played.said += static_cast<char>(c);
    played.result = WEXITSTATUS(pclose(robot));
    std::filesystem::remove(script);
    return played;
}
