// A box with one line to fill in. Whoever opened it waits until it is no longer shown, and then reads the result.
#pragma once

#include <string>

namespace InputCodeF {

inline bool gShowInputCode = false;

inline std::string gShowInputResult;  // a player number or password: empty when the box was closed
inline bool gInputChange = false;     // a comment: it was accepted

enum Type { playerNumber = 1, password = 2, comment = 3 };

void Start_InputCode(const std::string& lTitle, const std::string& lDesc, const std::string& lDefault, int InputType);
void Draw_InputCode(float lTimeElapsed);

}  // namespace InputCodeF
