// Enters the selected horse in the horse-king contest: a pop-up.
#pragma once

namespace KingRegisterF {

inline bool gShowKingRegister = false;
inline bool gCloseKingRegister = false;

void Start_KingRegister();
void Draw_KingRegister(float lTimeElapsed);

}  // namespace KingRegisterF
