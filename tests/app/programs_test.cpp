// The two programs that ./run starts, as they are built.
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <filesystem>
#include <string>

#include "running_server.h"

namespace {

class Programs : public testing::Test {
  protected:
    ~Programs() override { std::filesystem::remove_all(home); }

    // Starts the command, and asks it to end as soon as it has said the words. Returns its exit status.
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
    EXPECT_EQ(run(game + "SDL_VIDEODRIVER=none " BUILD_FOLDER "/kestrova"), 1);
    EXPECT_NE(said.find("no display"), said.npos) << said;
}

TEST_F(Programs, ThePracticeServerSaysWhyItCannotServe) {
    const practice::RunningServer first;
    EXPECT_EQ(run(server + " --veteran --port-base " + std::to_string(first.portBase())), 1);
    EXPECT_NE(said.find("cannot listen"), said.npos) << said;
    for (const char* wrong : {" --at yesterday", " --port-base 70000", " --fault clever", " --listen", " --fast 1"})
        EXPECT_EQ(run(server + wrong), 2) << wrong;
}

}  // namespace
