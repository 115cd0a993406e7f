// The player's progress, and a level's race: U12, Y01 to Y03.
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/random.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "world/account.h"
#include "world/race_kind.h"
#include "zuva/friends.h"
#include "zuva/hearts.h"
#include "zuva/hub.h"
#include "zuva/level_records.h"
#include "zuva/level_start.h"
#include "zuva/levels/level_race.h"
#include "zuva/levels/level_update.h"
#include "zuva/levels/missions.h"
#include "zuva/race_card.h"
#include "zuva/race_result.h"
#include "zuva/requests.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace ZuvaMainF;
using namespace ZuvaRaceResultF;
using ZuvaRaceCardF::gZuvaRaceRndNo;

std::string UserZuvaLevelResult() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gTranNo);
}

void Result_UserZuvaLevelResult(const Reply& reply) {
    ZuvaRaceF::gZuva_OpenRace = ArrayInt(reply.fields, 0);
    // A total of 0 or less is ignored, and the known one stays in force.
    if (const int levels = ArrayInt(reply.fields, 1); levels > 0) ZuvaRaceF::gZuva_TotalLevel = levels;
    gUserNoofStar = ArrayInt64(reply.fields, 2);
    gUserZuvaResult = ArrayStr(reply.fields, 3);
    // This lets a start go on that LevelDetail has put off until the progress is there.
    progressLost = false;
}

// The next tap on the start button sees progressLost and asks for U12 again.
void progressFailed(const Reply& reply) {
    progressLost = true;
    CheckStandardError(reply.error, reply.text);
}

std::string ZuvaRace_RaceDetail() {
    return fieldList(gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gSelectZuvaLevel);
}

void Result_ZuvaRace_RaceDetail(const Reply& reply) {
    // An empty text means "not fetched yet" to PrepareStartRace(), so an empty answer is stored as
    // "~". Otherwise Y01 would be sent again before each race on this level.
    gZRA_UpdateStr[gSelectZuvaLevel] = reply.text.empty() ? "~" : reply.text;
    RaceCardStart();
}

std::string ZuvaRace_RaceStart() {
    return fieldList(RndShortStrNo(), RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode,
                     gSelectZuvaLevel, gTranNo, RndShortStrNo());
}

// The number in field 1 is kept because Y03 sends it back with the result. The player's runner is
// taken from the computer before the race starts.
void Result_ZuvaRace_RaceStart(const Reply& reply) {
    gHeartDate = ArrayStr(reply.fields, 0);
    gZuvaRaceRndNo = ArrayStr(reply.fields, 1);
    RunV.gRacComputerControl[RunV.gRacUserControlHorse] = false;
    ZuvaRaceCardF::RaceStart();
}

// Only reason 1 is dealt with here: the player is offered hearts and taken back from the race
// card. Other reasons change nothing in this method.
void startRefused(const Reply& reply) {
    constexpr int noHeart = 1;
    if (reasonOf(reply) != noHeart) return;
    offerHearts(levelRace);
    LoadingBoxF::BackScene(1);
}

// The replay is sent only with a result number of at least 1; otherwise its field stays empty but
// keeps its place in the list.
std::string ZuvaRace_RaceFinish() {
    const ZuvaRaceCardF::RideMeasures ride = ZuvaRaceCardF::measureRide();
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, ride.runner, ride.gate,
                     ride.place, ride.track, ride.dash, ride.margin, gSelectZuvaLevel, gZuvaRaceRndNo,
                     gZuvaResult_RecordTime, gZuvaResult_ResultNo,
                     gZuvaResult_ResultNo >= 1 ? PutZuvaResult_RaceStr() : "", gTranNo);
}

// The ride is stored twice, as the player's own best and in the player's row among the friends,
// and the two must agree. The replay goes only into the friends' table, where
// PrepareUserRecordTimeStr() looks for it.
void keepPersonalBest(int level, int own) {
    gZuvaFriend_RaceTime[level][own] = gZRA_UserRaceTime[level] = gZuvaResult_RecordTime;
    gZuvaFriend_ResultNo[level][own] = gZRA_UserResultNo[level] = gZuvaResult_ResultNo;
    gZuvaFriend_HOR_No[level][own] = RunV.gRacUserControlHorse;
    gZuvaFriend_RaceStr[level][own] = PutZuvaResult_RaceStr();
}

// Since the replay is stored as well, the new record can be shown without Y08, and the new time
// limit keeps PrepareRecordTimeInfo() from fetching the record for the next four hours.
void keepRecord(int level) {
    gZRT_RaceTime[level] = gZuvaResult_RecordTime;
    gZRT_USR_ID[level] = gUserID;
    gZRT_FBID[level] = FacebookF::gFBMeID;
    gZRT_USR_Name[level] = gUserName;
    gZRT_HOR_No[level] = RunV.gRacUserControlHorse;
    gZRT_ResultNo[level] = gZuvaResult_ResultNo;
    gZRT_RaceStr[level] = PutZuvaResult_RaceStr();
    gZRT_UpdateDateTime[level] = platform::now() + kRecordKept;
}

// A text that is too short is filled up with "0".
void putAt(std::string& text, int position, char sign) {
    // Positions count from 1, and those outside the levels are ignored, which also limits how far
    // the text can grow. Putting "3" at 5 in "12" gives "12003".
    if (position < 1 || position > ZuvaRaceF::kLevels) return;
    if (std::ssize(text) < position) text.resize(std::size_t(position), '0');
    text[std::size_t(position - 1)] = sign;
}

// A level has one star for each runner that the player has won it with.
void addStar(int level, int own) {
    // A second win with the same runner changes nothing. A first win on a level with runner 4
    // turns the empty text into "000100000000" and the level's sign from "0" into "1".
    std::string& wonWith = gZRA_UserResult[level];
    if (Mid(wonWith, RunV.gRacUserControlHorse, 1) == "1") return;
    if (wonWith.empty()) wonWith.assign(RaceF::gNoofRacingHorse, '0');
    putAt(wonWith, RunV.gRacUserControlHorse, '1');
    // The cap keeps the index within kStarSigns, whose last sign stands for 12.
    const int stars = std::min(getZuvaLevelStar(level) + 1, RaceF::gNoofRacingHorse);
    putAt(gUserZuvaResult, level, kStarSigns[std::size_t(stars)]);
    if (gUserNoofStar < std::numeric_limits<std::int64_t>::max()) ++gUserNoofStar;
    gZuvaFriend_NoofStar[own] = gUserNoofStar;
    gZuvaFriend_ZuvaLevelStar[level][own] = stars;
}

void Result_ZuvaRace_RaceFinish(const Reply& reply) {
    // These values must be taken before the reply is stored. missionsDecide() compares the
    // selected level with gUserZuvaLevel, which the reply may raise, and the star added below can
    // change its answer for the last level.
    const int level = gSelectZuvaLevel, levelBefore = gUserZuvaLevel, own = slotOfFriend(gUserID);
    const bool judged = missionsDecide();
    gHeartDate = ArrayStr(reply.fields, 0);
    gNext10Date = ArrayStr(reply.fields, 1);
    gZuvaFriend_ZuvaLevel[own] = gUserZuvaLevel = ArrayInt(reply.fields, 2);
    gZuvaResult_UserRaceTime = ArrayInt(reply.fields, 3);
    gZuvaResult_WorldRecord = ArrayInt(reply.fields, 4);
    gZuvaResult_UpdateRecord = ArrayInt(reply.fields, 5);
    gDisplayRetryBox = ArrayInt(reply.fields, 6);

    // The three updates write to the player's slot among the friends, so they have to come before
    // the sorting, which may move it.
    if (gZuvaResult_UserRaceTime == 1) keepPersonalBest(level, own);
    if (gZuvaResult_WorldRecord == 1) keepRecord(level);
    if (gZuvaResult_UpdateRecord == 1) addStar(level, own);
    // The hub shows this box when the player returns: the level-up box if the reply has raised the
    // level, otherwise the level's own.
    gZuvaMainScreen = gUserZuvaLevel > levelBefore ? levelUpScreen : levelScreen;
    Sort_ZuvaFriendRanking();
    Sort_ZuvaFriendList();
    if (judged) {
        gRaceResultScreen = missionScreen;
    } else {
        SaveRecord();
    }
}

}  // namespace

void addZuvaLevelRequests() {
    // U12 and Y02 need as many fields as their handlers read. Y03 insists on the first three only:
    // the two dates and the player's level.
    addRequests({
        {.code = "U12",
         .write = UserZuvaLevelResult,
         .done = Result_UserZuvaLevelResult,
         .failed = progressFailed,
         .fewestFields = 4},
        {.code = "Y01", .write = ZuvaRace_RaceDetail, .done = Result_ZuvaRace_RaceDetail},
        {.code = "Y02",
         .write = ZuvaRace_RaceStart,
         .done = Result_ZuvaRace_RaceStart,
         .refused = startRefused,
         .fewestFields = 2},
        {.code = "Y03", .write = ZuvaRace_RaceFinish, .done = Result_ZuvaRace_RaceFinish, .fewestFields = 3},
    });
}

}  // namespace NetProcessF
