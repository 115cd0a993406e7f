#include "zuva/championship.h"

#include "frame/loading_box.h"
#include "frame/random.h"
#include "frame/session.h"
#include "net/requests.h"
#include "race/online/messages.h"
#include "world/account.h"
#include "zuva/race_card.h"

using namespace PubF;
using RaceF::gNoofRacingHorse;

void ZuvaMainF::PrepareZuvaOnlineRaceCard(bool lUpdateHorseOnly) {
    gZuvaOnlineUpdateHorseOnly = lUpdateHorseOnly;
    if (!lUpdateHorseOnly) gZuvaOnlineUpdateCount = 0;
    std::string known;
    for (int horse = 1; lUpdateHorseOnly && horse <= gNoofRacingHorse; ++horse)
        if (RaceF::gRAC_USR_ID[horse] != 0) known += CStr(horse) + "~";
    gZuvaOnlineHorseListStr = known.empty() ? "" : "~" + known;
    NetProcessF::gNetDispalyBoxTime = 2000;
    NetProcessF::startRequest("Y17");
}

void ZuvaRaceCardF::StartZuvaChampRaceRun() {
    LoadingBoxF::tellNotOpenYet();
}

void ZuvaRaceCardF::ZuvaChampRace_ChangeHorse() {}

// The more races a player has run, the further back the horse may have finished.
void ZuvaRaceCardF::Random_ZuvaChampHorseNo() {
    const std::int64_t races = ZuvaMainF::gZuvaChampNoofRace;
    const int places = races > 50 ? 6 : races > 20 ? 4 : 2;
    int place = races > 5 ? static_cast<int>(Int(Rnd() * places)) + 1 : 1;
    while (place > 1 && std::ranges::count(ZuvaRaceF::gZRD_ResultNo, place) == 0) --place;  // after a dead heat

    unseatRider(gSelectZuvaChampHorse);
    gSelectZuvaChampHorseResultNo = place;
    gSelectZuvaChampHorse = 0;
    for (int horse = 1; horse <= gNoofRacingHorse; ++horse)
        if (ZuvaRaceF::gZRD_ResultNo[horse] == place) gSelectZuvaChampHorse = horse;
    seatRider(gSelectZuvaChampHorse, gUserID, gUserName);
}
