// The robot: plays the real game without a window, by commands that it reads from the standard input.
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <iostream>
#include <map>
#include <set>
#include <string>

#include "app/game.h"
#include "frame/build_config.h"
#include "frame/dates.h"
#include "frame/popups.h"
#include "frame/random.h"
#include "frame/saved_data.h"
#include "frame/scenes.h"
#include "frame/scramble.h"
#include "frame/session.h"
#include "frame/sound.h"
#include "platform/files.h"
#include "platform/log.h"
#include "platform/store.h"
#include "race/scene/race_scene.h"
#include "request.h"
#include "robot/eyes.h"
#include "robot/hands.h"
#include "robot/interpreter.h"
#include "robot/monkey.h"
#include "robot/own_world.h"
#include "robot/rounds.h"
#include "robot/script.h"
#include "robot/trial_race.h"
#include "robot/trouble.h"
#include "web.h"

namespace robot {
namespace {

// Printed when the options cannot be read. The defaults it names are set elsewhere, in Options,
// setClock() and frameLength, so a change there has to be made here too.
constexpr const char* optionHelp = R"(robot [options] < commands

  --practice new|settled|veteran   in a practice world of its own: a new player (the default) stands at the title,
                       the others are logged in and stand in the stable
  --language 1|2|3|5   traditional Chinese, English (the default), simplified Chinese, Japanese
  --name NAME          of the settled player or the veteran; otherwise Robin
  --home DIR           keeps the practice world, its clock and each name's device there, to play on another time
  --at "YYYY/MM/DD hh:mm:ss"   sets the clock; a practice world begins on 2026/05/01 at 19:00:00
  --ahead HOURS        of that clock: the servers' one, as for a player in another time zone; 5.5 and -8 will do
  --frame MILLISECONDS   the length of every frame, up to 100; otherwise 16
  --late MILLISECONDS  for which whatever the game and its servers tell each other is on the way
  --scene NAME         goes on from the stable to this scene
  --race COURSE DISTANCE WAY   goes on to the gate of a race with a random field. Course 1 is Sha Tin's turf, 2 Happy
                       Valley, 3 Sha Tin's dirt; the way is watch, ride, easy, expert or lessons
  --weather 1..6       of that race
  --display 1|2        the settled player's or the veteran's graphics: plain, or full (the default)
  --screen WIDTHxHEIGHT   in pixels; otherwise 960x640
  --album DIR          keeps a copy of every screenshot there
  --server HOST:PORT   plays in real time against that system server, as it runs with "practice --port-base PORT"
)";

struct Options {
    // The values stay texts until they are used. An empty one means that the option was not given,
    // which setClock(), findServer() and begin() rely on.
    std::string practice, language = "2", name = "Robin", home, at, ahead, frame, late, scene, album, server;
    std::string screen = "960x640";
    std::string course, distance, way, weather = "1", display = "2";
    platform::AppOptions window{.hidden = true};

    bool read(int count, char** words) {
        const std::map<std::string, std::string*> values{{"--practice", &practice},
                                                         {"--language", &language},
                                                         {"--name", &name},
                                                         {"--home", &home},
                                                         {"--at", &at},
                                                         {"--ahead", &ahead},
                                                         {"--frame", &frame},
                                                         {"--late", &late},
                                                         {"--scene", &scene},
                                                         {"--weather", &weather},
                                                         {"--display", &display},
                                                         {"--screen", &screen},
                                                         {"--album", &album},
                                                         {"--server", &server}};
        // Options come in pairs of a name and a value, hence the step of 2.
        for (int i = 1; i < count; i += 2) {
            if (words[i] == std::string("--race") && i + 3 < count) {
                course = words[++i];
                distance = words[++i];
                // `i` stays one short of the way, so that the loop's step of 2 lands behind it.
                // With "--race" at 1, the way is word 4 and the next option is read at 5.
                way = words[i + 1];
                if (!std::set<std::string>{"watch", "ride", "easy", "expert", "lessons"}.contains(way)) return false;
                continue;
            }
            // An unknown option or one without a value ends the reading. A "--race" with fewer
            // than three words behind it also ends here, as it is not among the values.
            if (i + 1 == count || !values.contains(words[i])) return false;
            *values.at(words[i]) = words[i + 1];
        }
        // Scenes and races are reached from the stable, where a new player does not stand yet, so
        // asking for either makes the player a settled one.
        if (practice.empty()) practice = scene.empty() && way.empty() ? "new" : "settled";
        // The screen needs both numbers: "960" alone yields one and is refused. A server goes only
        // with "new", because the other players' accounts come from the robot's own world.
        return std::set<std::string>{"new", "settled", "veteran"}.contains(practice) &&
               std::set<std::string>{"1", "2", "3", "5"}.contains(language) && (at.empty() || PubF::isDate(at)) &&
               std::sscanf(screen.c_str(), "%dx%d", &window.width, &window.height) == 2 &&
               (server.empty() || (server.find(':') != std::string::npos && practice == "new"));
    }
};

std::set<std::string, std::less<>> flaws;

// Tells each flaw only once, at its first appearance, with the place in the script. The set also
// keeps them for main(), which lists them again and lets them decide the exit code.
void tellFlaw(std::string_view what) {
    if (!flaws.emplace(what).second) return;
    std::cout << "FLAW: " << what << " (" << whereInScript() << "; " << state() << ')' << std::endl;
}

// Some variables take the time while the program starts. It must not be later than the time that setClock() sets
// afterwards, so the clock begins in 2010.
[[gnu::constructor(101)]] void beginLongAgo() {
    // Priority 101 is the earliest that is open to a program, so this runs before ordinary global
    // variables are initialised.
    platform::setClock(std::chrono::local_days(std::chrono::year(2010) / 1 / 1));
}

void setConditions(const Options& options) {
    // Taken to whole minutes, so that half hours survive: 5.5 becomes 330.
    world::aheadOfGame = std::chrono::minutes(std::lround(PubF::Val(options.ahead) * 60));
    world::wayThere = std::chrono::milliseconds(PubF::ValInt(options.late));
    if (!options.frame.empty()) frameLength = std::clamp(static_cast<float>(PubF::Val(options.frame)), 1.0f, 100.0f);
}

void setClock(const Options& options) {
    std::string at = options.at;
    // A given time comes first, then the one kept in the home folder, then the fixed beginning.
    // With a server and no given time, `at` stays empty and the machine's own time is used.
    if (at.empty() && options.server.empty())
        at = platform::readFile(options.home + "/clock").value_or("2026/05/01 19:00:00");
    platform::setClock(at.empty() ? platform::machineTime() : PubF::StrToDate(at));
}

void findServer(const Options& options, bool kept) {
    realServer = !options.server.empty();
    if (realServer) {
        // The last colon parts the host from the port.
        const std::size_t colon = options.server.rfind(':');
        LangF::gSysIPAddress = options.server.substr(0, colon);
        LangF::gDefaultStartPort = PubF::ValInt(options.server.substr(colon + 1));
        // The range covers ten ports: a start of 7000 ends at 7009.
        LangF::gDefaultEndPort = LangF::gDefaultStartPort + 9;
        const practice::Address ports{LangF::gSysIPAddress, LangF::gDefaultStartPort};
        LangF::socialNetwork = "http://" + ports.host + ':' + PubF::CStr(ports.web()) + practice::socialPath;
    } else {
        // The seed comes from the game's clock, so setClock() must have run before.
        PubF::repeatChance(static_cast<unsigned>(platform::now().time_since_epoch().count()));
        world::open(kept ? options.home + "/world" : "");
    }
}

// As if the player had been on this device before.
void remember(const world::Account& account, int language, int display) {
    const PubF::Fields settings = SaveDataF::CheckNewSave();
    // Field 0 holds the language and field 6 the account. If both already fit, the saved settings
    // stay as the player left them, and a different display level alone does not replace them.
    if (PubF::ArrayInt(settings, 0) == language && PubF::ArrayInt64(settings, 6) == account.id) return;
    // SaveSetting() takes no arguments, so what it is to save has to be in the global variables
    // first.
    PubF::gUserID = account.id;
    PubF::gPWD = account.password;
    PubF::gLang = language;
    PubF::gDisplayLevel = display;
    SoundF::gBGMusic = SoundF::gSoundOpen = 1;
    SaveDataF::SaveSetting();
}

void walkToGate(const Options& options) {
    using namespace ControlModeF;
    // "watch" rides 0 of the horses' races itself and the other ways pass 5. "ride" and "lessons"
    // both use the normal control; only the `lessons` flag tells them apart.
    prepareTrialRace({.land = PubF::ValInt(options.course),
                      .distance = PubF::ValInt(options.distance),
                      .ridden = options.way == "watch" ? 0 : 5,
                      .control = options.way == "easy"     ? easy
                                 : options.way == "expert" ? expert
                                                           : normal,
                      .lessons = options.way == "lessons",
                      .weather = PubF::ValInt(options.weather)});
    MainF::goToRace();
    settle();
}

void begin(const Options& options) {
    const int language = robotsLanguage = PubF::ValInt(options.language);
    // The final 1 replaces a LANG that the robot inherited, so the run does not depend on the
    // user's own setting. Languages 1 and 3 share zh_TW.
    setenv("LANG", language == 2 ? "en_GB.UTF-8" : language == 5 ? "ja_JP.UTF-8" : "zh_TW.UTF-8", 1);
    // Prepares the device for the next player. The counter lives in the lambda, so with the name
    // Robin the calls give Robin, Robin2, Robin3 and so on. The options are captured by value, so
    // the lambda stays usable after begin() has returned. A new player gets an empty account
    // instead of a name.
    handDeviceOn = [=, players = 0]() mutable {
        if (options.practice == "new") return remember({}, 0, 0);
        const std::string name = ++players == 1 ? options.name : options.name + PubF::CStr(players);
        remember(world::account(name, options.practice == "veteran"), language, PubF::ValInt(options.display));
    };
    // Comes before openApp(), so that the game starts on a device that already remembers the
    // player.
    if (options.practice != "new") handDeviceOn();
    if (!platform::openApp(options.window, game::steps())) throw Trouble("the game does not start");
    frame();
    if (options.practice != "new") intoStable();
    // A race takes precedence: if a scene is given as well, it is not visited.
    if (!options.way.empty()) return walkToGate(options);
    if (options.scene.empty() || options.scene == scenes::current()) return;
    goFromStable(options.scene);
    settle();
    // An unknown name shows only in the result, when the game has settled in some other scene.
    if (scenes::current() != options.scene) throw Trouble("no such scene");
}

void tellTrouble(const Trouble& trouble) {
    // The words are printed before the picture is tried, so the report is there even if the
    // picture fails.
    std::cout << "FAILED " << whereInScript() << ": " << trouble.what() << '\n' << state() << '\n' << texts();
    try {
        shot("trouble");
        std::cout << "It looks like screenshots/trouble.png." << std::endl;
    } catch (const Trouble&) {  // the game or the server has ended
    }
}

}  // namespace
}  // namespace robot

// Sets up the folder, clock and conditions first, then the server, then the game, and plays the
// commands from the standard input. The order matters: findServer() takes its seed from the clock,
// and begin() saves settings and asks for accounts, which needs the data folder and the world.
int main(int count, char** words) {
    using namespace robot;
    Options options;
    if (!options.read(count, words)) {
        std::cout << optionHelp << commandHelp;
        // An empty command line is accepted by read(), so there is a words[1] whenever it fails.
        return std::string(words[1]) == "--help" ? 0 : 2;
    }
    if (!PubF::keyTextsReadable()) return 1;
    const bool kept = !options.home.empty();
    // The process number keeps robots that run at the same time out of each other's folders. This
    // folder is removed at the end, while one given with --home stays.
    if (!kept) options.home = (std::filesystem::temp_directory_path() / ("robot" + std::to_string(getpid()))).string();
    // Each name has a folder of its own within the home, which serves as that player's device.
    platform::setDataFolder(options.home + '/' + options.name);
    platform::onFlaw = tellFlaw;
    platform::gui::reading = true;
    album = options.album;
    if (kept) clockFile = options.home + "/clock";
    setClock(options);
    setConditions(options);

    // Stays false if Trouble breaks off the start or the script, so that the exit code tells of it
    // even without a flaw.
    bool done = false;
    try {
        findServer(options, kept);
        begin(options);
        play(std::cin);
        done = true;
    } catch (const Trouble& trouble) {
        tellTrouble(trouble);
    }
    // Reached after success and after Trouble alike. The game and the world are closed before the
    // temporary folder is removed, as the device's data lies in it.
    platform::closeApp();
    world::close();
    keepClock();
    if (!kept) std::filesystem::remove_all(options.home);
    for (const std::string& flaw : flaws) std::cout << "FAILED for a flaw: " << flaw << '\n';
    // A script that ran to its end still counts as failed if a flaw was noted on the way.
    return done && flaws.empty() ? 0 : 1;
}
