// The pop-ups and boxes that lie over a screen. While one is open, the screen takes no touches. Their table is in
// app/game.cpp. It also has functions that show a box only at times, such as the one that carries out the requests.
//
// openBox() opens a pop-up: it sets the pop-up's show flag and puts its name on the stack. Only the pop-up on top of
// the stack is drawn. To close a pop-up, set its close flag: the next time it is drawn, it calls closeBox().
#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "frame/dates.h"

namespace PubF {

struct PopUp {
    std::string_view name;  // on the stack. Empty: `draw` is called in every frame
    bool* show;             // whether it is open. Null: it never holds back the screen's touches
    void (*draw)(float milliseconds);
};

// In the order of drawing: what comes later lies on top.
void setPopUps(std::span<const PopUp> table);

inline std::vector<std::string> gDisplayBoxArr;  // names of the open pop-ups, the last one on top
inline bool gSystemProcessing = false;           // something is open over the screen, which takes no touches

void openBox(std::string_view name, bool& show, bool& close);
void closeBox(std::string_view name, bool& show, bool& close);
void RemoveDisplayBoxArr(std::string_view name);
void dismissPopUps();  // sets every close flag: an open pop-up would otherwise follow the player into the next scene

void CheckSystemProcess();     // at the start of every GUI pass
void Draw_PublicBox();         // after the screen has drawn itself
void CloseAllSystemProcess();  // when the login scene starts

// Whether a pop-up may take touches: no request runs, and no box without a name is shown.
bool nothingAbovePopUps();

inline DateTime gInputWaitTime = platform::now();
bool PressEscapeKey();  // whether the back key was pressed: true for the first caller only, and once in half a second

}  // namespace PubF
