/*
 * Passes the robot's touches, text and keys to the platform's input and then lets frames go by, so
 * that the game can act on them. Waiting comes down to frame(), which moves the servers' world and
 * the game on by one step; runUntil() repeats it until a condition holds or the time is up.
 * settle() builds on that to wait for scenes and requests. Trouble thrown on the way is not caught
 * here but passes to the caller.
 */
#include "robot/hands.h"

#include <SDL_events.h>

#include <chrono>
#include <cmath>
#include <map>
#include <thread>

#include "frame/grid.h"
#include "frame/loading_box.h"
#include "frame/pending_request.h"
#include "frame/scenes.h"
#include "net/transport.h"
#include "platform/app.h"
#include "platform/clock.h"
#include "platform/input.h"
#include "robot/own_world.h"
#include "robot/trouble.h"

namespace robot {
namespace {

namespace input = platform::input;

constexpr float rest = 320;

// A request that was asked in passing does not keep the player waiting.
bool waitsForServer() {
    // A race on the screen decides first, so a request made during a race does not hold the robot
    // up. The mark for asking in passing counts only while a request is running.
    if (NetProcessF::raceOnScreen() || (NetProcessF::gNetProcessStart && NetProcessF::gAskedInPassing)) return false;
    return NetProcessF::gNetProcessStart || NetF::gNetStatus != NetF::idle;
}

bool settled() {
    return scenes::state() != scenes::State::loading && !LoadingBoxF::gShowLoadingBox && !waitsForServer();
}

Point onScreen(Point at) {
    return {PubF::ALeft(at.x), PubF::ATop(at.y)};
}

}  // namespace

void frame(bool show) {
    using namespace std::chrono;
    static steady_clock::time_point last = steady_clock::now();
    float length = frameLength;
    if (realServer) {
        // A frame lasts at least 8 ms here, and its measured length replaces frameLength, so that
        // the game's time keeps up with the server's. After a slow frame the sleep returns at
        // once.
        std::this_thread::sleep_until(last + milliseconds(8));
        length = duration<float, std::milli>(steady_clock::now() - last).count();
    }
    // Taken before the work below, so that its duration counts towards the next frame.
    last = steady_clock::now();
    world::step();
    platform::stepApp(length, show);
    if (platform::quitting() && mayQuit) throw Trouble("the game has ended");
    platform::stay();
    if (afterFrame) afterFrame();
}

void run(float milliseconds) {
    runUntil([] { return false; }, milliseconds);
}

bool runUntil(const std::function<bool()>& done, float longest) {
    // The condition is asked before each frame, so one that already holds costs no frame. With
    // frames of 16 ms, a limit of 40 allows three, begun at 0, 16 and 32.
    for (float waited = 0; !done(); waited += platform::frameMilliseconds()) {
        if (waited >= longest) return false;
        frame();
    }
    return true;
}

void settle() {
    if (settled()) return;
    // The last frame of a wait still shows the loading box, and the next one may start another request. So the wait
    // ends only after two calm frames.
    int calm = 0;
    if (!runUntil([&] { return (calm = settled() ? calm + 1 : 0) > 1; }, 300'000))
        throw Trouble("waited too long for the server or the next scene");
}

void skip(double seconds) {
    if (realServer) throw Trouble("only the clock of the robot's own practice world can be moved");
    // Requests and scene changes finish before the clock jumps. The frames after the jump let the
    // game meet the new time, and what it then starts is waited for as well.
    settle();
    platform::setClock(platform::now() + std::chrono::milliseconds(static_cast<std::int64_t>(seconds * 1000)));
    run(3 * frameLength);
    settle();
}

void leaveFor(double seconds) {
    if (realServer) throw Trouble("only the robot's own practice world goes on by itself");
    const auto tell = [](SDL_EventType type) {
        SDL_Event event{.type = type};
        SDL_PushEvent(&event);
        frame();
    };
    tell(SDL_APP_WILLENTERBACKGROUND);
    constexpr std::chrono::milliseconds moment{40};
    // Only the clock and the servers move here; the game gets no step while it is in the
    // background. Rounds of 40 ms make up to 25 a second. The seconds are rounded first, so 0.4
    // gives no round at all.
    for (const auto back = platform::now() + std::chrono::seconds(std::lround(seconds)); platform::now() < back;) {
        platform::setClock(platform::now() + moment);
        world::step();
    }
    tell(SDL_APP_DIDENTERFOREGROUND);
}

void press(Point at) {
    input::press(onScreen(at));
    run(2 * frameLength);
}

void letGo() {
    input::letGo();
    run(2 * frameLength);
}

void poke(Point at) {
    press(at);
    letGo();
}

void tap(Point at) {
    poke(at);
    settle();
    run(rest);  // the answer may bring a box, which takes no key until it lies still
    // A request may have begun during the rest, so the calm is checked again.
    settle();
}

void drag(Point from, Point to) {
    press(from);
    constexpr int steps = 12;
    for (int i = 1; i <= steps; ++i) {
        const float share = static_cast<float>(i) / steps;
        // The last share is exactly 1, so the finger ends on `to`. From x = 100 to 220 it moves 10
        // at a time.
        input::moveTo(onScreen({from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share}));
        frame();
    }
    run(2 * frameLength);  // the finger rests before it is lifted, so that the list does not glide on
    letGo();
}

void type(const std::string& text) {
    input::type(text);
    run(2 * frameLength);
}

void key(const std::string& name, float milliseconds) {
    using input::Arrow;
    using input::EditKey;
    static const std::map<std::string, Arrow> arrows{
        {"left", Arrow::left}, {"right", Arrow::right}, {"up", Arrow::up}, {"down", Arrow::down}};
    static const std::map<std::string, EditKey> editKeys{
        {"enter", EditKey::enter}, {"backspace", EditKey::backspace}, {"all", EditKey::selectAll}};
    if (name == "back") {
        input::pressBack();
        run(520);  // a second press within half a second would not count
        settle();
    } else if (const auto arrow = arrows.find(name); arrow != arrows.end()) {
        input::setArrow(arrow->second, true);
        // The default of 0 still holds the arrow down for one frame of the usual length.
        run(std::max(milliseconds, frameLength));
        input::setArrow(arrow->second, false);
        frame();
    } else if (const auto edit = editKeys.find(name); edit != editKeys.end()) {
        input::edit(edit->second);
        run(2 * frameLength);
    } else {
        throw Trouble("no such key");
    }
}

}  // namespace robot
