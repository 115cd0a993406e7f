/*
 * Checks the key texts and locks the data folder before it opens the game, runs its loop and
 * closes it. A failure on the way ends with exit code 1, while an unknown option only earns a
 * warning.
 */
#include <cstdio>
#include <string_view>

#include "app/game.h"
#include "frame/build_config.h"
#include "frame/scramble.h"
#include "platform/log.h"
#include "platform/store.h"

namespace {

constexpr const char* help = R"(kestrova   opens the game in a window

It takes no options. What it reads from the environment:
  KESTROVA_SETTINGS   a file that names the servers, for one; otherwise a practice server on this machine is meant
  KESTROVA_HOME       the folder of the saved login; otherwise ~/.local/share/kestrova. A second player needs another
  KESTROVA_LOG        a file for the debug log; otherwise it goes to the terminal

./run starts a practice server with it.
)";

}  // namespace

int main(int count, char** words) {
    for (int i = 1; i < count; ++i) {
        // fputs returns a negative number on failure, so the comparison yields exit code 1 then
        // and 0 otherwise.
        if (words[i] == std::string_view("--help")) return std::fputs(help, stdout) < 0;
        platform::warn("The game takes no options; --help tells how it is started", words[i]);
    }
    if (!PubF::keyTextsReadable()) return 1;
    LangF::warnOfUnknownSettings();
    if (!platform::lockDataFolder() || !platform::openApp({}, game::steps())) return 1;
    platform::runApp();
    platform::closeApp();
    return 0;
}
