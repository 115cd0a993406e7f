// Pictures of the twelve runners of a race. The race card makes them, both for a race of the timetable and for a Zuva
// level. The race scene and the result screen use them too.
#pragma once

#include <cstdint>

#include "platform/picture.h"
#include "race/engine/race_state.h"

namespace MainF {
inline Runners<platform::Texture> TexHorse;  // coats; an empty one is made when it is next needed
}

namespace ZuvaRaceCardF {
inline int gTexZuvaLevel = 0;  // the level whose historic runners the pictures show; 0: any other race
}

namespace RaceCardF {

inline Runners<platform::Texture> TexJockey;            // liveries of the 3D jockeys
inline Runners<platform::Texture> TexShirtSmall;        // the silks alone
inline Runners<platform::Texture> TexMM_tag, TexMM_No;  // a ball in the colour of the cap, and its number
inline platform::Texture TexMM_Mine, TexMM_OtherP;      // marks on the balls of players' horses

// The timetable race whose runners the pictures show; type 0: any other race.
inline int gTexRaceType = 0, gTexGroup = 1, gTexRacNo = 0;
inline std::int64_t gTexCount = 0;

// Makes the pictures from the silks in RunV, for one runner, or for all with 0. coatOf() will paint their coats anew.
// It also clears the values above that say which race the pictures show.
void PrepareShirtTexture(int lHorseNo = 0);

const platform::Texture& coatOf(int lHorseNo, int cloth);  // see PubF::getClothColor
const platform::Texture& coatOf(int lHorseNo, int cloth, int color);
const platform::Texture& maneOf(int lHorseNo);

void Draw_HorseNo(int lLeft, int lTop, int lHorseNo, bool lDrawBall = true);

}  // namespace RaceCardF
