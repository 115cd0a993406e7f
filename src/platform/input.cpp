/*
 * Gathers what the window, a test or the robot reports and hands it out frame by frame. Reports of
 * finger, wheel, back key and edits wait until beginFrame() moves them to the fields that the
 * questions read, so those answers hold still during a frame. Tilt, composition and the held state
 * of the arrows take effect at once. forget() masks most answers until the next beginFrame().
 */
#include "platform/input.h"

#include <array>
#include <cmath>
#include <deque>

#include "platform/input_data.h"

namespace platform::input {
namespace {

struct FingerEvent {
    enum class Kind { press, move, letGo };
    Kind kind;
    Point at;
};

struct State {
    std::deque<FingerEvent> waiting;
    std::vector<Edit> waitingEdits;
    bool waitingBack = false;
    float waitingWheel = 0;
    std::array<bool, 4> waitingArrows{};  // pressed since the last frame, perhaps let go again

    bool down = false;
    bool letGo = false;
    // Outside the screen until the first press or movement.
    Point pointer{-1, -1};
    std::optional<Touch> touch;
    bool back = false;
    float wheel = 0;
    std::array<bool, 4> arrowsDown{};
    std::array<bool, 4> arrowsPressed{};
    std::optional<float> tilt;
    bool landscape = true;
    std::vector<Edit> edits;
    std::string composition;
    // A mask instead of clearing the fields: a finger that stays down is held again in the next
    // frame.
    bool forgotten = false;
} state;

}  // namespace

bool held() {
    return state.down && !state.forgotten;
}

bool released() {
    return state.letGo && !state.forgotten;
}

Point pointer() {
    return state.pointer;
}

std::optional<Touch> touch() {
    return state.forgotten ? std::nullopt : state.touch;
}

bool backReleased() {
    return state.back && !state.forgotten;
}

bool arrowHeld(Arrow arrow) {
    return state.arrowsDown[std::size_t(arrow)] && !state.forgotten;
}

bool arrowPressed(Arrow arrow) {
    return state.arrowsPressed[std::size_t(arrow)] && !state.forgotten;
}

bool hasTilt() {
    return state.tilt.has_value();
}

float tilt() {
    return state.tilt.value_or(0);
}

bool landscape() {
    return state.landscape;
}

void forget() {
    state.forgotten = true;
}

void press(Point at) {
    state.waiting.push_back({FingerEvent::Kind::press, at});
}

void moveTo(Point at) {
    state.waiting.push_back({FingerEvent::Kind::move, at});
}

void letGo() {
    // Carries no place; the pointer stays where the finger last was.
    state.waiting.push_back({FingerEvent::Kind::letGo, {}});
}

void pressBack() {
    state.waitingBack = true;
}

void setArrow(Arrow arrow, bool down, bool select) {
    // Indexed by Arrow, so the order must match that enum.
    constexpr std::array cursorKeys{EditKey::left, EditKey::right, EditKey::up, EditKey::down};
    std::size_t index = std::size_t(arrow);
    if (down) edit(cursorKeys[index], select);
    // Only the change from up to down counts as a press. Three reports of down in a row move the
    // text cursor three times but make one press.
    if (down && !state.arrowsDown[index]) state.waitingArrows[index] = true;
    state.arrowsDown[index] = down;
}

void setTilt(float x, bool isLandscape) {
    state.tilt = x;
    state.landscape = isLandscape;
}

void type(std::string_view text) {
    if (!text.empty()) state.waitingEdits.push_back({std::string(text)});
}

void edit(EditKey key, bool select) {
    state.waitingEdits.push_back({{}, key, select});
}

void compose(std::string_view text) {
    state.composition = text;
}

const std::string& composition() {
    return state.composition;
}

// Not masked by forget(). The caller gets the list itself and can change it for those who read it
// later in the frame.
std::vector<Edit>& edits() {
    return state.edits;
}

bool pressed() {
    return state.touch && state.touch->phase == Touch::Phase::began && !state.forgotten;
}

void turnWheel(float steps) {
    state.waitingWheel += steps;
}

float wheel() {
    return state.forgotten ? 0 : state.wheel;
}

void beginFrame() {
    Point before = state.pointer;
    bool began = false;
    state.letGo = false;
    // One press or release a frame, so that no tap is too short to be seen.
    while (!state.waiting.empty() && !began && !state.letGo) {
        FingerEvent event = state.waiting.front();
        if (event.kind == FingerEvent::Kind::letGo) {
            // After a movement, the release waits for the next frame, so that the game sees the whole swipe first.
            if (std::abs(state.pointer.x - before.x) + std::abs(state.pointer.y - before.y) > 4) break;
            // A release without a finger down is dropped and does not end the loop.
            state.letGo = state.down;
            state.down = false;
        } else {
            state.pointer = event.at;
            if (event.kind == FingerEvent::Kind::press) {
                // A second press while the finger is down only moves the pointer.
                began = !state.down;
                state.down = true;
            }
        }
        state.waiting.pop_front();
    }
    state.touch.reset();
    if (state.down || state.letGo) {
        // The y difference is reversed because a touch counts its movement upwards.
        Point movement{state.pointer.x - before.x, before.y - state.pointer.y};
        // The pointer jumped to where the finger landed, which is no movement.
        if (began) movement = {};
        Touch::Phase phase = state.letGo               ? Touch::Phase::ended
                             : began                   ? Touch::Phase::began
                             : movement == Point{0, 0} ? Touch::Phase::resting
                                                       : Touch::Phase::moved;
        state.touch = Touch{phase, state.pointer, movement};
    }
    state.back = state.waitingBack;
    state.waitingBack = false;
    state.wheel = state.waitingWheel;
    state.waitingWheel = 0;
    state.arrowsPressed = state.waitingArrows;
    state.waitingArrows = {};
    // Edits that nobody used in the last frame are lost here.
    state.edits.clear();
    state.edits.swap(state.waitingEdits);
    state.forgotten = false;
}

}  // namespace platform::input
