#include "world/race_entry.h"

#include "world/horses.h"
#include "world/meeting_clock.h"

namespace RaceF {

using namespace std::chrono_literals;

int CheckisRacing(int lHorseNo) {
    const std::int64_t meeting = PubF::gHORRegisterRaceCount[lHorseNo];
    const int race = PubF::gHORRegisterRaceNo[lHorseNo];
    if (meeting == 0 || race == 0) return notRacing;
    if (meeting == gRAINextCount && race == gRAINextRacNo && gRaceStartTimeCur <= PubF::serverNow() + 30s)
        return aboutToRace;
    return meeting < gRAICount || (meeting == gRAICount && race <= gRAIRacNo) ? racing : notRacing;
}

bool CheckHorseRegister(int lHorseNo) {
    const std::int64_t meeting = PubF::gHORRegisterRaceCount[lHorseNo];
    return meeting > gRAICount || (meeting == gRAICount && PubF::gHORRegisterRaceNo[lHorseNo] > gRAIRacNo);
}

}  // namespace RaceF
