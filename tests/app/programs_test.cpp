// Starts the built game and the built practice server as a player does, and the project's commands ./run and ./test.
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

// Runs whole programs through a shell and judges them by their exit status and their output. run
// collects the output in said and sends SIGTERM once the expected words appear, which ends a game
// or server that would otherwise go on. Each test has a folder of its own under home, removed
// afterwards. Commands adds copies of the project's scripts and puts its own small programs first
// in PATH, so a test writes these, calls run and then looks at said.
class Programs : public testing::Test {
  protected:
    ~Programs() override { std::filesystem::remove_all(home); }

    // Starts the command, and asks it to end as soon as it has printed these words. Returns its exit status.
    int run(const std::string& command, const std::string& words = "\n\n\n") {
        // The shell prints its process number, and exec then puts the command in its place, so the
        // number belongs to the command itself and the signal reaches it. Error output goes into
        // the same pipe.
        FILE* program = popen(("echo $$; exec " + command + " 2>&1").c_str(), "r");
        int process = 0;
        // Reading the number stops before the line break, so said always begins with "\n". The
        // tests count on this when they compare from the start or search from position 1.
        if (std::fscanf(program, "%d", &process) != 1) return -1;
        said.clear();
        for (int c; (c = std::fgetc(program)) != EOF;) {
            said += static_cast<char>(c);
            // Reading goes on after the signal until the output ends, so said also holds what the
            // program prints while it closes.
            if (said.ends_with(words)) kill(process, SIGTERM);
        }
        const int status = pclose(program);
        // A program that the signal kills has no exit status and gives -1. A 0 after SIGTERM
        // therefore shows that it ended in an orderly way.
        return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
    }

    // The process number keeps tests that run at the same time apart. The members below are built
    // from home, so it has to stay before them.
    const std::string home = testing::TempDir() + "/programs" + std::to_string(::getpid());
    const std::string game = "env SDL_AUDIODRIVER=dummy KESTROVA_HOME=" + home + ' ';
    const std::string kestrova = "\"" BUILD_FOLDER "/kestrova\"";
    const std::string server = "\"" BUILD_FOLDER "/practice\" --home " + home;
    std::string said;
};

TEST_F(Programs, TheGameOpensItsTitleAndEndsWhenAsked) {
    EXPECT_EQ(run(game + "SDL_VIDEODRIVER=offscreen " + kestrova, "gNewSave="), 0) << said;
    for (const std::string driver : {"none", ""}) {
        const std::string bare = "env -u DISPLAY -u WAYLAND_DISPLAY " + game + "SDL_VIDEODRIVER=" + driver;
        EXPECT_EQ(run(bare + ' ' + kestrova, "gNewSave="), 1);
        EXPECT_NE(said.find("No display"), said.npos) << said;
    }
}

TEST_F(Programs, TheGameSaysInOneLineWhyItCannotStart) {
    const auto ends = [&](const std::string& command, const char* words) {
        EXPECT_EQ(run(game + "SDL_VIDEODRIVER=offscreen " + command, "gNewSave="), 1) << words;
        EXPECT_NE(said.find(words), said.npos) << said;
        // After the line break at position 0, the next one must be the last character: exactly one
        // line was printed.
        EXPECT_EQ(said.find('\n', 1), said.size() - 1) << said;
    };
    std::filesystem::create_directories(home + "/bare");
    // Copies the program alone, so it finds no packs beside it.
    std::filesystem::copy(BUILD_FOLDER "/kestrova", home + "/bare");
    ends(home + "/bare/kestrova", "without the packs");
    // The path names a folder, which cannot be read as a file of settings.
    ends("KESTROVA_SETTINGS=" + home + " " + kestrova, "Cannot read the settings");
    platform::setDataFolder(home);
    // The test itself holds the lock of the game's data folder, as a second open game would.
    ASSERT_TRUE(platform::lockDataFolder());
    ends(kestrova, "Another game");
}

TEST_F(Programs, TheTerminalShowsOnlyProblemsWhenTheLogGoesToAFile) {
    platform::replaceFile(home + "/saved", "nonsense");
    // The comment, the three known names, one of them without a value, and the empty line must
    // cause no message. The last two lines cause one each.
    std::ofstream(home + "/settings") << "# known\nsystem_server = ::1\nkey_texts =\nrace_video_prefix = x\n\n"
                                      << "sytem_server = ::1\nterms x\n";
    const std::string files = "KESTROVA_SETTINGS=" + home + "/settings KESTROVA_LOG=" + home + "/log ";
    EXPECT_EQ(run(game + files + "SDL_VIDEODRIVER=offscreen " + kestrova, "Damaged store"), 0);
    // Compares the whole output, so any further line on the terminal fails the test. The log must
    // hold the same problem and the ordinary lines as well.
    EXPECT_EQ(said, "\nUnknown setting in " + home + "/settings: sytem_server\nNo \"name = value\" in " + home +
                        "/settings: terms x\nDamaged store: " + home + "/saved\n");
    const std::string log = platform::readFile(home + "/log").value_or("");
    EXPECT_NE(log.find("Damaged store"), log.npos) << log;
    EXPECT_NE(log.find("lMessage="), log.npos) << log;
}

TEST_F(Programs, ATestProgramRefusesToRunSeveralTests) {
    EXPECT_EQ(run("\"" BUILD_FOLDER "/tests/test_app\" --gtest_filter=Floors.*:*.ThePracticeServerSays*"), 2);
    EXPECT_NE(said.find("ctest"), said.npos) << said;
}

// Runs copies of the project's commands in a folder of their own. Small scripts take the place of apt-get, cmake and
// other programs of the system.
class Commands : public Programs {
  protected:
    Commands() {
        std::filesystem::create_directories(home + "/build");
        std::filesystem::create_directories(home + "/bin");
        for (const char* copied : {"/run", "/test", "/tools"})
            std::filesystem::copy(SOURCE_FOLDER + std::string(copied), home + copied);
        program("bin/dpkg-query", "sed 's/^/ii  /' packages.txt");  // all is installed
        // Without any lines, these scripts do nothing and succeed. A test that needs more from one
        // of them writes it anew with program.
        for (const char* idle : {"bin/apt-get", "bin/dpkg", "bin/cmake", "bin/ctest"}) program(idle, "");
    }

    void program(const std::string& name, const std::string& lines) const {
        platform::replaceFile(home + '/' + name, "#!/bin/bash\n" + lines);
        std::filesystem::permissions(home + '/' + name, std::filesystem::perms::owner_all);
    }

    // Ends with the folder and no space, so that adding "/run" gives the path of the copied
    // script.
    const std::string commands = "env -u KESTROVA_LOG DISPLAY=none XDG_DATA_HOME=" + home + " PATH=" + home +
                                 "/bin:\"$PATH\" KESTROVA_SETTINGS=settings " + home;
};

TEST_F(Commands, RunStopsAndSaysWhyItsServerCannotStart) {
    // Holds the ports that the settings below name, so the server started by ./run cannot have
    // them.
    const practice::RunningServer inTheWay;
    const std::string port = std::to_string(inTheWay.portBase());
    std::filesystem::create_symlink(BUILD_FOLDER "/practice", home + "/build/practice");
    // If ./run started the game after all, echo would print its arguments, "the game".
    std::filesystem::create_symlink("/bin/echo", home + "/build/kestrova");
    std::ofstream(home + "/settings") << "first_port = " << port << '\n';
    EXPECT_EQ(run(commands + "/run the game"), 1);
    EXPECT_NE(said.find("cannot listen on 127.0.0.1 from port " + port), said.npos) << said;
    EXPECT_EQ(said.find("the game\n"), said.npos) << said;
}

TEST_F(Commands, ASecondRunLeavesTheOpenGameItsLog) {
    // mkdir fails if the folder exists, so a second server would never say that it is ready.
    program("build/practice", "mkdir serving && echo ready && exec sleep 60");
    // The open game writes to its log, starts ./run again and then prints the log. If the second
    // run had emptied it, "the ride" would be missing.
    program("build/kestrova", "echo 'the ride' >$KESTROVA_LOG; env -u KESTROVA_LOG ./run; cat build/run.log");
    EXPECT_EQ(run(commands + "/run"), 0);
    EXPECT_NE(said.find("open already"), said.npos) << said;
    EXPECT_NE(said.find("the ride"), said.npos) << said;
}

TEST_F(Commands, ASecondBuildWaitsAndSaysSo) {
    // The first ./test starts the second one in the middle of its build.
    program("bin/cmake", R"(
        mkdir building || exit 1
        if [ ! -f second ]; then
            ./test 9>&- >second &
            until [ -s second ]; do sleep 0.01; done
        fi
        rmdir building)");
    program("bin/ctest", "echo tested");
    // The cmake script fails if the folder "building" exists, so two builds at once would show. It
    // also waits until the second run has printed something. That run finds the file "second" and
    // starts no third one.
    EXPECT_EQ(run(commands + "/test"), 0);
    EXPECT_TRUE(said.ends_with("tested\n")) << said;
    EXPECT_EQ(platform::readFile(home + "/second").value_or(""),
              "Waiting for the other ./run or ./test to finish its build\nSetting up the build folder\ntested\n");
}

TEST_F(Commands, InstallWorksWhenAPackagesScriptPrintsSomething) {
    // Zero is the user number of root.
    program("bin/id", "echo 0");
    program("bin/dpkg-query", "");
    // Like the real apt-get, it closes the descriptor of its progress for a package's script.
    program("bin/apt-get", R"(
        [[ "$*" =~ Status-Fd=([0-9]+) ]] || exit 0
        echo 'pmstatus:ccache:50.0:Installing' >&${BASH_REMATCH[1]}
        eval "echo 'Clearing the cache' ${BASH_REMATCH[1]}>&-")");
    EXPECT_EQ(run(commands + "/tools/install"), 0) << said;
    // The 50.0 in the status line has to arrive as 50 %, although the package's script printed to
    // a closed descriptor.
    EXPECT_NE(said.find("\n50 % installed\n"), said.npos) << said;
}

TEST_F(Commands, HelpInstallsNothing) {
    // No package counts as installed now, so without --help the commands would have something to
    // install.
    program("bin/dpkg-query", "");
    for (const std::string command : {"/run", "/test", "/tools/install"}) {
        EXPECT_EQ(run(commands + command + " --help"), 0);
        EXPECT_TRUE(said.starts_with("\nInstalls ")) << said;
        EXPECT_EQ(said.find('\n', 1), said.size() - 1) << said;
    }
}

TEST_F(Programs, AreBuiltOnceInAFolderWithBracketsAndAnApostrophe) {
    const std::string folder = home + "/Kai's kestrova (copy)/";
    std::filesystem::create_directories(folder);
    for (const std::string part : {"CMakeLists.txt", "art", "bench", "practice", "src", "tests"})
        std::filesystem::copy(SOURCE_FOLDER "/" + part, folder + part, std::filesystem::copy_options::recursive);
    const std::string build = '"' + folder + "build\" ";
    ASSERT_EQ(run("cmake -G Ninja -S \"" + folder + "\" -B " + build), 0) << said;
    // Ninja only prints the commands, and sh -n only parses them, so a badly quoted apostrophe
    // shows without building the assets.
    EXPECT_EQ(run("ninja -C " + build + "-t commands assets | sh -n"), 0) << said;
    const std::string compile = "ninja -C " + build + "CMakeFiles/art.dir/src/platform/log.cpp.o";
    EXPECT_EQ(run(compile), 0) << said;
    // The same target again: the second time, ninja must find it up to date.
    EXPECT_EQ(run(compile), 0) << said;
    EXPECT_NE(said.find("no work to do"), said.npos) << said;
}

TEST_F(Programs, ThePracticeServerSaysWhyItCannotServe) {
    const practice::RunningServer first;
    EXPECT_EQ(run(server + " --veteran --port-base " + std::to_string(first.portBase())), 1);
    EXPECT_NE(said.find("cannot listen"), said.npos) << said;
    // Status 2 stands for a wrong command line, unlike the 1 for ports that are taken. Port 70000,
    // for instance, lies above the highest one, 65535.
    for (const char* wrong : {" --at yesterday", " --port-base 70000", " --fault clever", " --listen", " --fast 1"})
        EXPECT_EQ(run(server + wrong), 2) << wrong;
}

}  // namespace
