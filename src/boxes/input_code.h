// A box with one line to fill in. The screen that opens it waits until it is closed, and then reads the result.
#pragma once

#include <string>

namespace InputCodeF {

inline bool gShowInputCode = false;

inline std::string gShowInputResult;  // a player number or password is empty if the player gave up
inline bool gInputChange = false;     // for a comment: the player has confirmed it

enum Type { playerNumber = 1, password = 2, comment = 3 };

void Start_InputCode(const std::string& lTitle, const std::string& lDesc, const std::string& lDefault, int InputType);
void Draw_InputCode(float lTimeElapsed);

}  // namespace InputCodeF
