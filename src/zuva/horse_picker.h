// The player's horses, to choose one for a Zuva race or its training: a pop-up.
#pragma once

namespace HorseListF {

inline bool gShowHorseList = false;
inline bool gCloseHorseList = false;

enum Mode { forChampionship = 2, forOnlineRace = 3, justRaced = 4 };  // with justRaced, the player can choose nothing
inline int gHorseListMode = forChampionship;

enum Page { profilePage = 1, abilityPage, recordPage };
inline int gHorseListInfo = profilePage;

enum Training { noTraining, speedAndPower, otherAbilities };  // the training whose box is open
inline int gHorseTrainingMode = noTraining;

void Start_HorseList(int lHorseListMode);
void Draw_HorseList(float lTimeElapsed);

}  // namespace HorseListF
