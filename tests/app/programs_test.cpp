// Starts the built game and the built practice server as a player does, with ./run or by themselves.
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <string>

#include "platform/files.h"
#include "platform/store.h"
#include "running_server.h"

namespace {

class Programs : public testing::Test {
  protected:
    ~Programs() override { std::filesystem::remove_all(home); }

    // Starts the command, and asks it to end as soon as it has printed these words. Returns its exit status.
    int run(const std::string& command, const std::string& words = "\n\n\n") {
        FILE* program = popen(("echo $$; exec " + command + " 2>&1").c_str(), "r");
        int process = 0;
        if (std::fscanf(program, "%d", &process) != 1) return -1;
        said.clear();
        for (int c; (c = std::fgetc(program)) != EOF;) {
            said += static_cast<char>(c);
            if (said.ends_with(words)) kill(process, SIGTERM);
        }
        const int status = pclose(program);
        return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
    }

    const std::string home = testing::TempDir() + "/programs" + std::to_string(::getpid());
    const std::string game = "env SDL_AUDIODRIVER=dummy KESTROVA_HOME=" + home + ' ';
    const std::string server = BUILD_FOLDER "/practice --home " + home;
    std::string said;
};

TEST_F(Programs, TheGameOpensItsTitleAndEndsWhenAsked) {
    EXPECT_EQ(run(game + "SDL_VIDEODRIVER=offscreen " BUILD_FOLDER "/kestrova", "gNewSave="), 0) << said;
    for (const std::string driver : {"none", ""}) {
        const std::string bare = "env -u DISPLAY -u WAYLAND_DISPLAY " + game + "SDL_VIDEODRIVER=" + driver;
        EXPECT_EQ(run(bare + " " BUILD_FOLDER "/kestrova", "gNewSave="), 1);
        EXPECT_NE(said.find("No display"), said.npos) << said;
    }
}

TEST_F(Programs, TheGameSaysInOneLineWhyItCannotStart) {
    const auto ends = [&](const std::string& command, const char* words) {
        EXPECT_EQ(run(game + "SDL_VIDEODRIVER=offscreen " + command, "gNewSave="), 1) << words;
        EXPECT_NE(said.find(words), said.npos) << said;
        EXPECT_EQ(said.find('\n', 1), said.size() - 1) << said;
    };
    std::filesystem::create_directories(home + "/bare");
    std::filesystem::copy(BUILD_FOLDER "/kestrova", home + "/bare");
    ends(home + "/bare/kestrova", "without the packs");
    ends("KESTROVA_SETTINGS=" + home + " " BUILD_FOLDER "/kestrova", "Cannot read the settings");
    platform::setDataFolder(home);
    ASSERT_TRUE(platform::lockDataFolder());
    ends(BUILD_FOLDER "/kestrova", "Another game");
}

TEST_F(Programs, TheTerminalShowsOnlyProblemsWhenTheLogGoesToAFile) {
    platform::replaceFile(home + "/saved", "nonsense");
    std::ofstream(home + "/settings") << "# known\nsystem_server = ::1\nkey_texts =\nrace_video_prefix = x\n\n"
                                      << "sytem_server = ::1\nterms x\n";
    const std::string files = "KESTROVA_SETTINGS=" + home + "/settings KESTROVA_LOG=" + home + "/log ";
    EXPECT_EQ(run(game + files + "SDL_VIDEODRIVER=offscreen " BUILD_FOLDER "/kestrova", "Damaged store"), 0);
    EXPECT_EQ(said, "\nUnknown setting in " + home + "/settings: sytem_server\nNo \"name = value\" in " + home +
                        "/settings: terms x\nDamaged store: " + home + "/saved\n");
    const std::string log = platform::readFile(home + "/log").value_or("");
    EXPECT_NE(log.find("Damaged store"), log.npos) << log;
    EXPECT_NE(log.find("lMessage="), log.npos) << log;
}

TEST_F(Programs, ATestProgramRefusesToRunSeveralTests) {
    EXPECT_EQ(run(BUILD_FOLDER "/tests/test_app --gtest_filter=Floors.*:*.ThePracticeServerSays*"), 2);
    EXPECT_NE(said.find("ctest"), said.npos) << said;
}

TEST_F(Programs, TheRunScriptStopsAndSaysWhyItsServerCannotStart) {
    const practice::RunningServer inTheWay;
    const std::string port = std::to_string(inTheWay.portBase());
    // A project folder in which everything is built already. Only the script and the practice server are real.
    std::filesystem::create_directories(home + "/build");
    std::filesystem::create_directories(home + "/tools");
    std::filesystem::copy(SOURCE_FOLDER "/run", home);
    for (const char* idle : {"/tools/install", "/tools/configure", "/tools/cmake"})
        std::filesystem::create_symlink("/bin/true", home + idle);
    std::filesystem::create_symlink(BUILD_FOLDER "/practice", home + "/build/practice");
    std::filesystem::create_symlink("/bin/echo", home + "/build/kestrova");
    std::ofstream(home + "/settings") << "first_port = " << port << '\n';

    const std::string env = "env DISPLAY=none KESTROVA_SETTINGS=settings XDG_DATA_HOME=" + home;
    EXPECT_EQ(run(env + " PATH=" + home + "/tools:\"$PATH\" " + home + "/run the game"), 1);
    EXPECT_NE(said.find("cannot listen on 127.0.0.1 from port " + port), said.npos) << said;
    EXPECT_EQ(said.find("the game\n"), said.npos) << said;
}

TEST_F(Programs, ThePracticeServerSaysWhyItCannotServe) {
    const practice::RunningServer first;
    EXPECT_EQ(run(server + " --veteran --port-base " + std::to_string(first.portBase())), 1);
    EXPECT_NE(said.find("cannot listen"), said.npos) << said;
    for (const char* wrong : {" --at yesterday", " --port-base 70000", " --fault clever", " --listen", " --fast 1"})
        EXPECT_EQ(run(server + wrong), 2) << wrong;
}

}  // namespace
