// How the selected horse stands in the horse-king contest: a pop-up.
#pragma once

namespace KingScoreF {

inline bool gShowKingScore = false;
inline bool gCloseKingScore = false;

void Start_KingScore();
void Draw_KingScore(float lTimeElapsed);

}  // namespace KingScoreF
