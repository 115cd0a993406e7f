// The pop-up in which a rider chooses, before the race, how much the controls help.
#pragma once

#include <string>
#include <string_view>

namespace ControlModeF {

enum Mode {
    easy = 1,    // push and hold choose a pace, which the horse keeps
    normal = 2,  // they act at once, but not far beyond the right pace
    expert = 3,  // no help
};

inline bool gShowControlMode = false;
inline bool gCloseControlMode = false;
inline int gSelectControlMode = easy;
inline int gLastControlMode = easy;  // the last free choice
inline std::string gAllowControlMode = "123";

void Start_ControlMode(std::string_view lSelectControl);  // the digits of the modes that the race allows
void Draw_ControlMode(float lTimeElapsed);
void CloseControlMode();    // if it is open: takes the choice and closes
void ConfirmControlMode();  // writes the choice into the race state

}  // namespace ControlModeF
