// The player's hands: one finger (or the mouse), the back key, arrow keys and tilt, as they stand in this frame.
// Positions are screen pixels, origin top left, y down.
#pragma once

#include <optional>
#include <string_view>

#include "platform/types.h"

namespace platform::input {

// The finger as a mouse button. A tap shorter than a frame is held for one frame and released in the next.
bool held();
bool released();  // let go in this frame; pointer() still tells where
Point pointer();

struct Touch {
    enum class Phase { began, moved, resting, ended };
    Phase phase = Phase::began;
    Point position;
    Point movement;  // since the last frame, in pixels; y up
};
std::optional<Touch> touch();

bool backReleased();  // escape or the phone's back key
enum class Arrow { left, right, up, down };
bool arrowHeld(Arrow arrow);
bool arrowPressed(Arrow arrow);

bool hasTilt();  // a tilt sensor has reported
float tilt();    // gravity along the screen's x axis, -1 to 1
bool landscape();

void forget();  // hides the keys and touches of this frame from all who ask later

// What the window, a test or the robot reports; it is seen from the next frame on.
void press(Point at);
void moveTo(Point at);
void letGo();
void pressBack();
void setArrow(Arrow arrow, bool down, bool select = false);  // the cursor of a text field follows it
void setTilt(float x, bool isLandscape);
void type(std::string_view text);  // into the text field that has the focus
enum class EditKey { backspace, remove, left, right, up, down, home, end, enter, selectAll, copy, cut, paste };
void edit(EditKey key, bool select = false);  // select: the text that the cursor passes is selected

void turnWheel(float steps);  // away from the player: positive

void beginFrame();  // the frame loop calls it

}  // namespace platform::input
