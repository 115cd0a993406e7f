/*
 * Takes a chosen race to the race card, fetching what is still missing on the way. chooseRace()
 * comes first and sets the mode; then a Prepare function either sends a request or goes on at
 * once. The answer to Y01 leads back into RaceCardStart(), which opens the card.
 */
#include "zuva/level_start.h"

#include "frame/loading_box.h"
#include "frame/tell.h"
#include "net/requests.h"
#include "race/card/open_card.h"
#include "world/race_kind.h"
#include "zuva/friends.h"
#include "zuva/hub.h"
#include "zuva/level_records.h"
#include "zuva/levels/fields.h"
#include "zuva/levels/level_race.h"
#include "zuva/levels/level_update.h"
#include "zuva/levels/running_styles.h"
#include "zuva/race_card.h"

namespace ZuvaMainF {
namespace {

void ask(std::string_view code, bool lConnectAgain) {
    lConnectAgain ? NetProcessF::chainRequest(code) : NetProcessF::startRequest(code);
}

// An empty ride has not been fetched yet and is asked for; kNoReplay ends with a message. Any
// other ride is unpacked before the race is prepared.
void replay(const std::string& ride, std::string_view request, bool lConnectAgain) {
    if (ride.empty()) return ask(request, lConnectAgain);
    if (ride == kNoReplay) return MsgBoxF::tell("ZuvaRace_NoReplayRecord");
    GetZuvaResult_RaceStr(ride);
    PrepareStartRace(lConnectAgain);
}

}  // namespace

void PrepareRecordTimeInfo() {
    // A level whose time was never set counts as out of date, too.
    if (gZRT_UpdateDateTime[gSelectZuvaLevel] < platform::now()) return NetProcessF::startRequest("Y09");
    PrepareFriendZuvaList(false);
}

// Each flag is set anew, so nothing is left over from the race before. The kinds other than level,
// championship and online are replays; a plain record sets gRaceReplayMode alone.
void chooseRace(RaceKind kind) {
    using enum RaceKind;
    forgetRide();
    RaceCardF::gRaceCardCount = RaceCardF::gRaceCardRacNo = 0;  // the next line replaces the runners of that card
    ZuvaRaceF::getZuva_RaceDetail(ZuvaRaceF::gZRA_ZRD_No[gSelectZuvaLevel]);
    gZuvaSinglePlayMode = kind == level;
    gZuvaChampMode = kind == championship;
    gZuvaOnlineMode = kind == online;
    gRaceReplayMode = kind != level && kind != championship && kind != online;
    gRecordReplayMode = kind == recordInRecords;
    gZuvaFriendReplayMode = kind == friendsRide;
    gSaveRecordReplayMode = kind == savedRide;
}

void PrepareRecordTimeDetail(bool lConnectAgain) {
    replay(gZRT_RaceStr[gSelectZuvaLevel], "Y08", lConnectAgain);
}

void PrepareUserRecordTimeStr(int lCount, bool lConnectAgain) {
    // replayedRide() later uses this slot to find the friend's runner and name.
    gZuvaFriend_Temp_Count = lCount;
    gZuvaFriend_Temp_UserID = gZuvaFriend_USR_ID[lCount];
    replay(gZuvaFriend_RaceStr[gSelectZuvaLevel][lCount], "Y10", lConnectAgain);
}

void PrepareStartRace(bool lConnectAgain) {
    if (gZRA_UpdateStr[gSelectZuvaLevel].empty()) return ask("Y01", lConnectAgain);
    RaceCardStart();
}

void RaceCardStart() {
    using namespace ZuvaRaceCardF;
    // After a replay the hub returns to the box it was started from; a race of the player's own
    // closes it.
    if (!gRaceReplayMode) gZuvaMainScreen = mapScreen;
    ZuvaRaceDetail_Update();
    if (gRaceReplayMode && RunV.gRacRetryTime > 0) {  // even with 0 retries, these calls would change the runner
        const int runner = replayedRide().runner;
        ChangeRunningMethod(runner);
        RetryAddFlag(runner, RunV.gRacRetryTime);
    }
    gZuvaRaceCardInfo = gRaceReplayMode ? previewView : tableView;
    StartZuvaRaceRun();
    LoadingBoxF::GoScene("ZuvaRaceCard");
}

}  // namespace ZuvaMainF
