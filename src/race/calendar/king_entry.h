// Enters the selected horse in the horse-king contest: a pop-up.
#pragma once

namespace KingRegisterF {

inline bool gShowKingRegister = false;
inline bool gCloseKingRegister = false;
inline int gHorseKingRegisterCoin = 0;  // the fee in diamonds, fixed when the pop-up opens

void Start_KingRegister();
void Draw_KingRegister(float lTimeElapsed);

}  // namespace KingRegisterF
