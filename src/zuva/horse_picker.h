// The player's horses, to choose one for a Zuva race or its training: a pop-up.
#pragma once

namespace HorseListF {

inline bool gShowHorseList = false;
inline bool gCloseHorseList = false;

void Start_HorseList(int lHorseListMode);
void Draw_HorseList(float lTimeElapsed);

}  // namespace HorseListF
