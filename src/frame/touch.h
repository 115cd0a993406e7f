// What the finger does: where it presses, whether it taps or drags, and how far a list scrolls. Only one finger counts.
// Positions are in screen pixels.
#pragma once

#include "frame/grid.h"

namespace ControlF {

using platform::Point;
using platform::Rect;

inline constexpr Point nowhere{-1, -1};

inline bool gMouseMoveEvent = false;     // the press has moved too far to be a tap
inline Point gMouseMoveStart = nowhere;  // where the press began
inline Point gMouseMovePos = nowhere;
inline Point gMouseDownPos = nowhere;
inline Point gMouseUpPos = nowhere;
inline bool gMouseUpEvent = false;    // this release has already been reported
inline bool gMouseEvent = false;      // there has been a press
inline bool gMouseMove = true;        // lists may still scroll in this frame
inline float gMouseMovePrev = 0;      // how far a list still glides
inline float gMouseMovePrevTemp = 0;  // the last step of the finger, which sets the speed of the glide
inline int gMouseMovePrevUpDown = 1;  // 1 up, 2 down

void beginFrame();  // the frame loop calls it

Point MouseMoveEvent();  // the finger while it is down; also finds out whether it drags
Point MouseDownEvent();  // the same for buttons that look pressed, but `nowhere` during a drag
Point MouseUpEvent();    // the tap, once for each release

inline bool isMouseDown(Rect area, Point at) {
    return PubF::isMouseOver(area, at.x, at.y);
}
bool isMouseUp(Rect area, Point at);

// By how many design units a list that shows in `area` (screen pixels) scrolls in this frame.
float isMouseMove(Rect area, Point at);

// What the finger does in this frame. The topmost box or screen calls readPress() once, and gives the result to its
// lists and buttons.
struct Press {
    Point moved = nowhere;
    Point held = nowhere;
    Point tapped = nowhere;
    bool scrolls = false;
};
Press readPress();

// Each button and list has a target, and asks it in every frame in which the player can touch them. The first half of a
// double tap may open a box, and the second half then falls on a button of that box. So a target that was not there at
// the first half gets nothing of the second. A button that changes its meaning gets a new target: `target = {}`.
class Target {
  public:
    Target() = default;
    // `untilPause`: after a tap that was not meant, all further fast taps are not meant either. This is for answers
    // that cannot be taken back.
    explicit Target(bool untilPause) : untilPause(untilPause) {}

    Press meant(Press press);  // with `nowhere` for what was not meant for this target

  private:
    int since = 0, asked = 0;  // the frames in which it appeared and in which it was last asked
    bool untilPause = false;
};

}  // namespace ControlF
