// What lies over a screen: pop-ups, boxes and the steps of the network. While any of it is open the screen takes no
// touches. The table of all of them stands in app/.
//
// A pop-up opens with openBox(): that sets its show flag and puts its name on the stack; only the pop-up on top is
// drawn. Whoever wants it closed sets its close flag; its next drawing ends with closeBox().
#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "frame/dates.h"

namespace PubF {

struct PopUp {
    std::string_view name;  // on the stack; without one it is drawn whenever it likes
    bool* show;             // null for a step that never makes a screen busy
    void (*draw)(float milliseconds);
};

// In the order of drawing: what comes later lies on top.
void setPopUps(std::span<const PopUp> table);

inline std::vector<std::string> gDisplayBoxArr;  // names of the open pop-ups, the last one on top
inline bool gSystemProcessing = false;           // something lies over the screen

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
bool PressEscapeKey();  // the back key, for the first who asks and not twice within half a second

}  // namespace PubF
