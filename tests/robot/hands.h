// How the robot lets time pass and touches the screen. Times are the game's, in milliseconds; places lie on the
// 960 x 640 grid.
#pragma once

#include <functional>
#include <string>

#include "platform/types.h"

namespace robot {

using platform::Point;

inline float frameLength = 16;
inline bool realServer = false;  // it answers in real time, so the robot cannot hurry while it waits
inline bool mayQuit = true;
inline std::function<void()> afterFrame;

void frame(bool show = false);  // draws only if `show` is true, to save time
void run(float milliseconds);
bool runUntil(const std::function<bool()>& done, float longest);
void settle();  // until the game no longer waits for a server or a scene
void skip(double seconds);
void leaveFor(double seconds);  // the game lies in the background, and its servers go on

void press(Point at);
void letGo();
void poke(Point at);  // a quick tap that waits for nothing
void tap(Point at);   // a tap that also waits for the server, the next scene and a box that moves in
void drag(Point from, Point to);
void type(const std::string& text);
void key(const std::string& name, float milliseconds = 0);

}  // namespace robot
