// The levels' best times and their replays: Y08 to Y10.
#include "frame/constants.h"
#include "frame/session.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "world/race_kind.h"
#include "zuva/friends.h"
#include "zuva/level_records.h"
#include "zuva/level_start.h"
#include "zuva/requests.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace ZuvaMainF;

constexpr int noReplay = 1;  // the reason of a refusal

// Takes six consecutive reply fields, starting at first. Y09 passes 4 and Y08 passes 0, because
// only the former puts the player's own result in front.
void readRecord(const Fields& fields, int first) {
    const int level = gSelectZuvaLevel;
    gZRT_RaceTime[level] = ArrayInt64(fields, first);
    gZRT_USR_ID[level] = ArrayInt64(fields, first + 1);
    gZRT_FBID[level] = ArrayStr(fields, first + 2);
    gZRT_USR_Name[level] = ArrayStr(fields, first + 3, true);
    gZRT_HOR_No[level] = ArrayInt(fields, first + 4);
    gZRT_ResultNo[level] = ArrayInt(fields, first + 5);
}

std::string ZuvaRace_RecordTimeInfo() {
    return fieldList(gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gSelectZuvaLevel);
}

// Stores the answer under the level that is selected when it arrives, so the selection has to stay
// the same from request to reply.
void Result_ZuvaRace_RecordTimeInfo(const Reply& reply) {
    const int level = gSelectZuvaLevel;
    gZRA_UserResult[level] = ArrayStr(reply.fields, 0);
    gZRA_UserRaceTime[level] = ArrayInt64(reply.fields, 1);
    gZRA_UserResultNo[level] = ArrayInt(reply.fields, 2);
    // Without a "Y" in field 3 the record is read from an empty list, so each of its values is
    // still assigned and none of a former holder remains.
    readRecord(ArrayStr(reply.fields, 3) == "Y" ? reply.fields : Fields(), 4);
    // A ride fetched earlier may belong to a former record. The empty string differs from
    // kNoReplay, which stands for an answer without a ride.
    gZRT_RaceStr[level].clear();
    // This is a moment in the future, kRecordKept after the arrival, and not the time of the
    // arrival itself.
    gZRT_UpdateDateTime[level] = platform::now() + kRecordKept;
    PrepareFriendZuvaList(true);
}

std::string ZuvaRace_RecordTimeStr() {
    return fieldList(gVersion, gLang, gDeviceType, gSelectZuvaLevel);
}

// Both an answer and a refusal end here, so the detail opens in either case, with the ride or with
// the kNoReplay mark.
void replayRecord(const std::string& ride) {
    gZRT_RaceStr[gSelectZuvaLevel] = ride.empty() ? kNoReplay : ride;
    PrepareRecordTimeDetail(true);
}

// The ride follows the six fields of the record, 0 to 5. If it is empty, the record already known
// is left as it is.
void Result_ZuvaRace_RecordTimeStr(const Reply& reply) {
    const std::string ride = ArrayStr(reply.fields, 6);
    if (!ride.empty()) readRecord(reply.fields, 0);
    replayRecord(ride);
}

// A refusal for a different reason stores nothing and does not open the detail.
void recordRefused(const Reply& reply) {
    if (reasonOf(reply) == noReplay) replayRecord("");
}

std::string ZuvaRace_UserRecordTimeStr() {
    return fieldList(gVersion, gLang, gDeviceType, gZuvaFriend_Temp_UserID, gSelectZuvaLevel);
}

// The slot is the friend's place in the level's list. The request sends only the friend's number,
// so the slot must still be the same when the reply comes.
void replayFriend(const std::string& ride) {
    const int level = gSelectZuvaLevel, slot = gZuvaFriend_Temp_Count;
    gZuvaFriend_RaceStr[level][slot] = ride.empty() ? kNoReplay : ride;
    PrepareUserRecordTimeStr(slot, true);
}

void Result_ZuvaRace_UserRecordTimeStr(const Reply& reply) {
    const int level = gSelectZuvaLevel, slot = gZuvaFriend_Temp_Count;
    const std::string ride = ArrayStr(reply.fields, 3);
    if (!ride.empty()) {
        gZuvaFriend_RaceTime[level][slot] = ArrayInt64(reply.fields, 0);
        gZuvaFriend_HOR_No[level][slot] = ArrayInt(reply.fields, 1);
        gZuvaFriend_ResultNo[level][slot] = ArrayInt(reply.fields, 2);
    }
    replayFriend(ride);
}

void friendRefused(const Reply& reply) {
    if (reasonOf(reply) == noReplay) replayFriend("");
}

}  // namespace

void addZuvaRecordRequests() {
    addRequests({
        {.code = "Y08",
         .write = ZuvaRace_RecordTimeStr,
         .done = Result_ZuvaRace_RecordTimeStr,
         .refused = recordRefused},
        {.code = "Y09", .write = ZuvaRace_RecordTimeInfo, .done = Result_ZuvaRace_RecordTimeInfo},
        {.code = "Y10",
         .write = ZuvaRace_UserRecordTimeStr,
         .done = Result_ZuvaRace_UserRecordTimeStr,
         .refused = friendRefused},
    });
}

}  // namespace NetProcessF
