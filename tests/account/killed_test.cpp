// The game is killed at random moments of a player's first login. When he starts it again and types the same name, he
// must get the same account.
#include <sys/wait.h>

#include <csignal>
#include <random>

#include "account/login_fixture.h"
#include "world.h"
#include "world/account.h"

namespace {

struct KilledGame : AtTheTitle {
    // Plays in a process of its own, which ends once the player is in the game.
    pid_t play(const std::string& name) {
        const pid_t game = fork();
        if (game != 0) return game;
        start();
        if (PubF::gUserID == 0) {
            becomePlayer(name);
        } else {
            tapTitle();
            wait();
        }
        _exit(PubF::gUserName == name && scenes::current() != "LoginScr" ? 0 : 1);
    }
    static int result(pid_t game) {
        int status = 0;
        waitpid(game, &status, 0);
        return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
    }
};

TEST_F(KilledGame, NeverLosesTheAccount) {
    using namespace std::chrono;
    const std::string home = testing::TempDir() + "/world" + std::to_string(::getpid());
    serve({}, home);
    const auto begin = steady_clock::now();
    ASSERT_EQ(result(play("Rosalind")), 0);
    const auto wholeLogin = duration_cast<microseconds>(steady_clock::now() - begin).count();

    std::mt19937 moment(5);
    constexpr int players = 5;
    for (int player = 1; player <= players; ++player) {
        std::filesystem::remove_all(device);
        const std::string name = "Player " + std::to_string(player);
        for (int kills = 0; kills < 2; ++kills) {
            const pid_t game = play(name);
            const auto longest = static_cast<std::uint64_t>(wholeLogin);
            std::this_thread::sleep_for(microseconds(longest / 4 + moment() % (longest * 3 / 4)));
            kill(game, SIGKILL);
            result(game);
        }
        EXPECT_EQ(result(play(name)), 0) << name;
        EXPECT_EQ(result(play(name)), 0) << name << ", who is known now";
    }

    server.reset();
    practice::World world(home);
    EXPECT_EQ(world.trouble(), "");
    EXPECT_EQ(world.players().size(), players + 1u);
    std::filesystem::remove_all(home);
}

}  // namespace
