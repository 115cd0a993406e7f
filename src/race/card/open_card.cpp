#include "race/card/open_card.h"

#include <algorithm>
#include <utility>

#include "frame/loading_box.h"
#include "frame/saved_data.h"
#include "race/card/bets.h"
#include "race/engine/hooks.h"
#include "world/account.h"
#include "world/meeting_clock.h"
#include "world/race_kind.h"
#include "world/runner_pictures.h"
#include "world/runners.h"

namespace RaceCardF {

bool holdsRace(std::int64_t meeting, int race) {
    if (gRaceCardRaceType != 1 || gRaceCardCount != meeting || gRaceCardRacNo != race) return false;
    // A card that was fetched before the finish holds no places. It must be fetched again, or it could show no result.
    const bool knowsPlaces = std::ranges::any_of(RaceF::gRAC_Result, [](int place) { return place > 0; });
    return knowsPlaces || !RaceF::raceIsOver(meeting, race);
}

void leaveZuvaModes() {
    using namespace ZuvaMainF;
    gZuvaSinglePlayMode = gZuvaChampMode = gZuvaOnlineMode = false;
    gRaceReplayMode = gRecordReplayMode = gZuvaFriendReplayMode = gSaveRecordReplayMode = false;
}

void openRaceCard(std::int64_t meeting, int race) {
    leaveZuvaModes();
    gAskedBeforeStart = std::pair(meeting, race) >= std::pair(RaceF::gRAICount, RaceF::gRAIRacNo);
    const bool fetch = !holdsRace(meeting, race);
    if (fetch) {
        // Should the request fail, the old runners must not pass for those of this race.
        gRaceCardRaceType = 0;
        PubF::gRaceCardLastNo = 0;
        gRaceCardCount = meeting;
        gRaceCardGroup = RaceF::CheckGroupFromRacCount(meeting);
        gRaceCardRacNo = race;
        gRaceCardServerNo = SaveDataF::getRaceServerNo(meeting, race);
    }
    LoadingBoxF::fetchAndGo("RaceCard", "R02", fetch);
}

void forgetCard() {
    gRaceCardCount = gRaceCardRacNo = 0;
    gTexRaceType = 0;  // the display level may change, and the size of the coats with it
    gBetRequest = {};
    RaceResultF::gResultReplayMode = false;
}

}  // namespace RaceCardF
