// Where the player's horses stand between the entry for a race and its result. Rows are those of the stable.
#pragma once

namespace RaceF {

enum Racing { notRacing = 0, racing = 1, aboutToRace = 2 };

// racing: its race is current or already run. aboutToRace: it starts next, and entry has closed.
int CheckisRacing(int lHorseNo);
bool CheckHorseRegister(int lHorseNo);  // entered in a race that is not yet current

}  // namespace RaceF
