// The practice server: the other side of the game, for playing, developing and testing without the real servers.
#include <cstdio>
#include <cstdlib>
#include <string>

#include "frame/build_config.h"
#include "frame/dates.h"
#include "frame/scramble.h"
#include "frame/text_helpers.h"
#include "server.h"
#include "world.h"

namespace {

// An empty variable counts as unset. Without XDG_DATA_HOME the path goes through HOME, and without
// that it is relative to the working directory.
std::string homeFolder() {
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return std::string(data) + "/kestrova-practice";
    const char* home = std::getenv("HOME");
    return std::string(home && *home ? home : ".") + "/.local/share/kestrova-practice";
}

// Prints the usage to stderr and returns the exit status for main to pass on: 2 after a complaint,
// 0 for the empty text that --help gives.
int help(const char* trouble) {
    if (*trouble) std::fprintf(stderr, "%s\n\n", trouble);
    std::fprintf(
        stderr,
        "practice [options]\n"
        "  --home DIR                   keeps the world there; otherwise in %s\n"
        "  --at \"YYYY/MM/DD hh:mm:ss\"   sets the servers' clock; do not set it back in a world that is played in:\n"
        "                               points, hearts and entered horses would only return at the old time\n"
        "  --port-base N                takes ports N to N+22; otherwise from the setting first_port, or 9000\n"
        "  --listen ADDRESS             answers other machines too; otherwise only this one\n"
        "  --veteran                    adds a player who has played for a year, and says how he logs in\n"
        "  --fault KIND[:CODE[:TIMES]]  misbehaves, for one request code, so many times:\n%s",
        homeFolder().c_str(), practice::faultKinds);
    return *trouble ? 2 : 0;
}

}  // namespace

int main(int count, char** words) {
    practice::Options options;
    // The defaults are set before the loop so that options can replace them. Of a repeated option
    // the last one counts, but each --fault adds another entry.
    options.home = homeFolder();
    options.promo = true;
    options.portBase = LangF::gDefaultStartPort;
    for (int i = 1; i < count; ++i) {
        const std::string option = words[i];
        if (option == "--help") return help("");
        if (option == "--veteran") {
            options.veteran = true;
            continue;
        }
        // From here on an option needs a value, so the two without one are handled above. An
        // unknown option in last place ends here too.
        if (i + 1 == count) return help((option + " needs a value").c_str());
        const std::string value = words[++i];
        if (option == "--home") {
            options.home = value;
        } else if (option == "--at") {
            if (!PubF::isDate(value) || PubF::StrToDate(value) < practice::World::earliest)
                return help("--at needs a date like 2026/05/01 19:30:00, from 2010 on");
            options.at = value;
        } else if (option == "--port-base") {
            options.portBase = PubF::ValInt(value);
            // The ports reach up to the base plus 22, so 65000 leads to 65022, still below the
            // limit of 65535.
            if (options.portBase < 1 || options.portBase > 65000) return help("--port-base needs a port number");
        } else if (option == "--listen") {
            options.listen = value;
        } else if (option == "--fault") {
            // The entry is filled in place; if that fails, main returns, so the server never gets
            // it.
            if (!practice::readFault(value, options.faults.emplace_back())) return help("no such fault");
        } else {
            return help(("unknown option " + option).c_str());
        }
    }

    if (!PubF::keyTextsReadable()) return 1;
    practice::Server server(options);
    if (!server.notice().empty()) std::fprintf(stderr, "practice: %s\n", server.notice().c_str());
    // A notice is only printed, but trouble ends the program before it announces its ports.
    if (!server.trouble().empty()) {
        std::fprintf(stderr, "practice: %s\n", server.trouble().c_str());
        return 1;
    }
    // ./run waits for this line.
    std::printf("practice server on %s, ports %d to %d; the world is kept in %s\n", options.listen.c_str(),
                options.portBase, options.portBase + 22, options.home.c_str());
    // Output to a pipe is held back in blocks, so without this the line could stay unseen while
    // the server runs.
    std::fflush(stdout);
    server.run();
}
