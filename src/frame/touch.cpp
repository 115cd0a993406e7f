#include "frame/touch.h"

#include <cmath>

#include "frame/session.h"
#include "platform/gui_reading.h"
#include "platform/input.h"

namespace ControlF {
namespace {

using platform::input::Touch;

bool wasHeld = false;
int frame = 0;

struct {
    Point at;
    int frame = 0;
    float age = 1000;  // milliseconds
} lastRelease;
int firstHalf = 0;  // the frame in which the first half of this double tap ended; 0 when this press is no second half

bool beginsSecondHalf(Point at) {
    constexpr float doubleTap = 300;
    return lastRelease.age < doubleTap && std::abs(at.x - lastRelease.at.x) < PubF::AWidth(20) &&
           std::abs(at.y - lastRelease.at.y) < PubF::AHeight(20);
}

bool drags(Point at) {
    if (gMouseMoveEvent) return true;
    if (gMouseMoveStart == nowhere) {
        gMouseMoveStart = at;
        return false;
    }
    const bool far =
        std::abs(at.x - gMouseMoveStart.x) > PubF::ALeft(10) || std::abs(at.y - gMouseMoveStart.y) > PubF::ATop(10);
    if (far) gMouseMoveStart = nowhere;
    return far;
}

}  // namespace

void beginFrame() {
    ++frame;
    lastRelease.age += PubF::gTimeElapsed;
    gMouseMove = true;
    const bool held = platform::input::held();
    // The last press may have ended while no screen asked for touches. If it was a drag, this one is not a drag yet.
    if (held && !wasHeld) {
        gMouseMoveStart = nowhere;
        gMouseMoveEvent = false;
        firstHalf = beginsSecondHalf(platform::input::pointer()) ? lastRelease.frame : 0;
    }
    if (platform::input::released()) lastRelease = {platform::input::pointer(), frame, 0};
    wasHeld = held;
}

Point MouseMoveEvent() {
    gMouseMovePos = nowhere;
    if (platform::input::held()) {
        gMouseEvent = true;
        gMouseMovePos = platform::input::pointer();
        gMouseMoveEvent = drags({std::trunc(gMouseMovePos.x), std::trunc(gMouseMovePos.y)});
    }
    return gMouseMovePos;
}

Point MouseDownEvent() {
    gMouseDownPos = nowhere;
    if (platform::input::held()) {
        gMouseUpEvent = false;
        if (!gMouseMoveEvent && gMouseEvent) gMouseDownPos = platform::input::pointer();
    }
    return gMouseDownPos;
}

Point MouseUpEvent() {
    gMouseUpPos = nowhere;
    if (platform::input::released() && !gMouseUpEvent) {
        gMouseUpEvent = true;
        if (gMouseMoveEvent) {
            gMouseMoveEvent = false;
        } else {
            if (gMouseEvent) gMouseUpPos = platform::input::pointer();
            gMouseMoveStart = nowhere;
        }
    }
    return gMouseUpPos;
}

bool isMouseUp(Rect area, Point at) {
    platform::gui::noteButton(area);
    return PubF::isMouseOver(area, at.x, at.y);
}

float isMouseMove(Rect area, Point at) {
    const bool inside = area.x <= at.x && at.x <= area.x + area.width && area.y <= at.y && at.y <= area.y + area.height;
    if (const auto touch = platform::input::touch(); inside && touch) {
        gMouseMovePrevTemp = 0;
        gMouseMovePrev = 0;
        if (touch->phase != Touch::Phase::moved || PubF::AHeight(1) == 0) return 0;
        const float step = touch->movement.y / PubF::AHeight(1) * 2;
        gMouseMovePrevTemp = step;
        gMouseMovePrev = step;
        gMouseMovePrevUpDown = step > 0 ? 1 : 2;
        return step;
    }
    if (gMouseMovePrev == 0) return 0;
    const float glide = gMouseMovePrevTemp * (PubF::gTimeElapsed / 800);
    gMouseMovePrev -= glide;
    if (gMouseMovePrevUpDown == 1 ? gMouseMovePrev < 0 : gMouseMovePrev > 0) gMouseMovePrev = 0;
    return glide * 20;
}

Press readPress() {
    Press press;
    press.scrolls = gMouseMove;
    if (gMouseMove) press.moved = MouseMoveEvent();
    gMouseMove = false;
    press.held = MouseDownEvent();
    press.tapped = MouseUpEvent();
    return press;
}

Press Target::meant(Press press) {
    // A target that was not asked in the last frame is new. But if it has been asked since the last tap, it was already
    // there for that tap, and a box has only covered it for a moment.
    if (asked < frame - 1 && asked < lastRelease.frame) since = frame;
    asked = frame;
    if (firstHalf > 0 && since >= firstHalf) {
        press.held = press.tapped = nowhere;
        if (untilPause) since = frame;
    }
    return press;
}

}  // namespace ControlF
