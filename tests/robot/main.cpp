// A player without hands: plays the real game, without a window, from commands on standard input.
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <filesystem>
#include <functional>
#include <iostream>
#include <map>
#include <sstream>
#include <string>
#include <thread>

#include "app/game.h"
#include "frame/build_config.h"
#include "frame/dates.h"
#include "frame/grid.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "frame/text_helpers.h"
#include "net/race_link.h"
#include "net/transport.h"
#include "platform/app.h"
#include "platform/gui.h"
#include "platform/input.h"
#include "platform/store.h"

namespace {

constexpr const char* help = R"(robot [options] < commands

  --home DIR           plays on with the player kept there; otherwise a fresh one
  --server HOST:PORT   the system server, as it runs with "practice --port-base PORT"
  --at "YYYY/MM/DD hh:mm:ss"   sets the device's clock
  --scene NAME         begins there instead of at the login
  --screen WIDTHxHEIGHT   in pixels; otherwise 960x640

  wait SCENE           until this scene is on show and loaded
  tap X Y              all places on the 960 x 640 grid
  poke X Y             a tap that waits for nothing
  drag X1 Y1 X2 Y2
  type TEXT            into the text field that was tapped
  back                 the back key
  run MILLISECONDS
  shot FILE.png
  state                what is on show, and what its last frame cost
)";

constexpr float frameMs = 16;
constexpr float longestWait = 60'000;

struct Trouble : std::runtime_error {
    using runtime_error::runtime_error;
};

bool waitsForServer() {
    return NetProcessF::gNetProcessStart || NetF::gNetStatus != NetF::idle;
}

// Servers answer in real time; everything else may go faster.
float frame(bool show = false) {
    using namespace std::chrono;
    static steady_clock::time_point last = steady_clock::now();
    float length = frameMs;
    if (waitsForServer() || ONetF::gOnlineStatus != ONetF::closed) {
        std::this_thread::sleep_until(last + milliseconds(8));
        length = duration<float, std::milli>(steady_clock::now() - last).count();
    }
    last = steady_clock::now();
    platform::stepApp(length, show);
    if (platform::quitting()) throw Trouble("the game has ended");
    return length;
}

void run(float milliseconds) {
    while (milliseconds > 0) milliseconds -= frame();
}

void runUntil(const std::string& what, const std::function<bool()>& done) {
    float waited = 0;
    while (!done()) {
        if (waited > longestWait) throw Trouble("waited too long for " + what);
        waited += frame();
    }
}

bool loaded() {
    return scenes::state() != scenes::State::loading && !LoadingBoxF::gShowLoadingBox && !waitsForServer();
}

void settle() {
    runUntil("the server or the next scene", loaded);
}

std::string state() {
    std::string popUps;
    for (const std::string& name : PubF::gDisplayBoxArr) {
        if (!name.empty()) popUps += (popUps.empty() ? "" : ",") + name;
    }
    std::ostringstream out;
    out << "scene=" << scenes::current() << " popups=" << popUps << " busy=" << PubF::gSystemProcessing;
    if (MsgBoxF::gShowMsgBox) {
        out << " message=\"";
        for (const char c : MsgBoxF::gMessage) out << (static_cast<unsigned char>(c) < 32 ? ' ' : c);
        out << '"';
    }
    const platform::gui::FrameCost cost = platform::gui::lastFrame();
    out << " drawcalls=" << cost.drawCalls << " layout=" << cost.layoutMs << "ms draw=" << cost.drawMs << "ms";
    return out.str();
}

platform::Point place(std::istream& words) {
    float x = 0;
    float y = 0;
    if (!(words >> x >> y)) throw Trouble("needs places as X Y");
    return {PubF::ALeft(x), PubF::ATop(y)};
}

void letGo() {
    platform::input::letGo();
    run(4 * frameMs);
}

void poke(std::istream& words) {
    platform::input::press(place(words));
    run(3 * frameMs);
    letGo();
}

void tap(std::istream& words) {
    settle();
    poke(words);
}

void drag(std::istream& words) {
    settle();
    const platform::Point from = place(words);
    const platform::Point to = place(words);
    platform::input::press(from);
    run(frameMs);
    constexpr int steps = 12;
    for (int i = 1; i <= steps; ++i) {
        const float share = static_cast<float>(i) / steps;
        platform::input::moveTo({from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share});
        run(frameMs);
    }
    run(2 * frameMs);  // rests before it is lifted, so that no list glides on
    letGo();
}

const std::map<std::string, std::function<void(std::istream&)>> commands{
    {"wait",
     [](std::istream& words) {
         std::string scene;
         words >> scene;
         runUntil(scene, [&] { return scenes::current() == scene && loaded(); });
     }},
    {"tap", tap},
    {"poke", poke},
    {"drag", drag},
    {"type",
     [](std::istream& words) {
         std::string text;
         std::getline(words >> std::ws, text);
         settle();
         platform::input::type(text);
         run(2 * frameMs);
     }},
    {"back",
     [](std::istream&) {
         settle();
         platform::input::pressBack();
         run(600);  // a second press within half a second would not count
     }},
    {"run",
     [](std::istream& words) {
         float milliseconds = 0;
         if (!(words >> milliseconds)) throw Trouble("needs milliseconds");
         run(milliseconds);
     }},
    {"shot",
     [](std::istream& words) {
         std::string file;
         std::getline(words >> std::ws, file);
         frame(true);
         if (!platform::saveScreenshot(file)) throw Trouble("cannot write " + file);
     }},
    {"state",
     [](std::istream&) {
         frame(true);
         std::cout << state() << std::endl;
     }},
};

void play() {
    int number = 0;
    for (std::string line; std::getline(std::cin, line);) {
        ++number;
        std::istringstream words(line);
        std::string command;
        if (!(words >> command) || command.starts_with('#')) continue;
        try {
            const auto found = commands.find(command);
            if (found == commands.end()) throw Trouble("no such command");
            found->second(words);
        } catch (const Trouble& trouble) {
            frame(true);
            throw Trouble("line " + std::to_string(number) + ", " + line + ": " + trouble.what() + "\n" + state());
        }
    }
}

}  // namespace

int main(int count, char** words) {
    std::string home;
    std::string scene = "LoginScr";
    std::string at;
    platform::AppOptions options;
    options.hidden = true;
    for (int i = 1; i < count; i += 2) {
        const std::string option = words[i];
        const std::string value = i + 1 < count ? words[i + 1] : "";
        const std::size_t colon = value.rfind(':');
        if (option == "--home" && !value.empty()) {
            home = value;
        } else if (option == "--scene" && !value.empty()) {
            scene = value;
        } else if (option == "--screen" && std::sscanf(value.c_str(), "%dx%d", &options.width, &options.height) == 2) {
        } else if (option == "--at" && PubF::isDate(value)) {
            at = value;
        } else if (option == "--server" && colon != std::string::npos) {
            LangF::gSysIPAddress = value.substr(0, colon);
            LangF::gDefaultStartPort = PubF::ValInt(value.substr(colon + 1));
            LangF::gDefaultEndPort = LangF::gDefaultStartPort + 9;
        } else {
            std::fputs(help, stderr);
            return option == "--help" ? 0 : 2;
        }
    }
    const bool fresh = home.empty();
    if (fresh) home = (std::filesystem::temp_directory_path() / ("robot" + std::to_string(getpid()))).string();
    platform::setDataFolder(home);
    platform::setClock(at.empty() ? platform::now() : PubF::StrToDate(at));

    int result = 0;
    if (!platform::openApp(options, game::steps(scene))) return 1;
    try {
        play();
    } catch (const Trouble& trouble) {
        std::cerr << trouble.what() << std::endl;
        result = 1;
    }
    platform::closeApp();
    if (fresh) std::filesystem::remove_all(home);
    return result;
}
