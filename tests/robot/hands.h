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

void frame(bool show = false);  // nothing is drawn unless somebody looks
void run(float milliseconds);
bool runUntil(const std::function<bool()>& done, float longest);
void settle();  // until no server and no scene is waited for
void skip(double seconds);
void leaveFor(double seconds);  // the game lies in the background, and its servers go on

void press(Point at);
void letGo();
void poke(Point at);  // as quick as a tap can be
void tap(Point at);   // and then a moment's rest, so that the next one is no double tap
void drag(Point from, Point to);
void type(const std::string& text);
void key(const std::string& name, float milliseconds = 0);

}  // namespace robot
