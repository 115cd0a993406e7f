#include "stable/watch.h"

#include <utility>

#include "frame/constants.h"
#include "frame/pending_request.h"
#include "frame/random.h"
#include "frame/saved_data.h"
#include "frame/session.h"
#include "platform/log.h"
#include "race/card/bets.h"
#include "text/catalogue.h"
#include "world/horses.h"
#include "world/meeting_clock.h"

namespace MainScrF {
namespace {

using namespace PubF;
using namespace RaceF;
using namespace SaveDataF;

// For how many meetings the device keeps these records.
constexpr int paidBetsLast = 3, serverNumbersLast = 14;
constexpr int resultsLast = meetingsInWeek;  // a horse-king contest lasts a week, and its screen needs them

// An index is a saved text that lists the keys of other saved records, such as "1500B7". This deletes each record for
// which `stays` returns false, and takes its key out of the index.
template <class Stays>
void weed(std::string_view index, Stays stays) {
    std::string kept;
    bool changed = false;
    for (const std::string& key : getData2(getKey(index), gSep)) {
        if (stays(key)) {
            kept += key + gSep;
        } else {
            DeleteKey(key);
            changed = true;
        }
    }
    if (!changed) return;
    SaveKey(index, kept);
    DataSave();
}

void deleteOld(std::string_view index, std::string_view letter, int meetings, const std::string& logName) {
    weed(index, [&](const std::string& key) {
        const bool stays = ValInt64(getLeft(key, letter)) >= gRAICount - meetings;
        platform::log(stays ? logName : "Delete " + logName, key);
        return stays;
    });
}

}  // namespace

void getSaveBetRace() {
    gSaveBets.clear();
    weed("BET", [](const std::string& key) {
        const std::int64_t meeting = ValInt64(getLeft(key, "B"));
        const int race = ValInt(getRight(key, "B"));
        if (unreadable(key)) {  // the server still knows the bets, so an empty record will do
            SaveBetting(meeting, race, getRaceServerNo(meeting, race), gUserID, {});
            DataSave();
        }
        const Fields record = getData2(getKey(key), gSep);
        const std::string paid = ArrayStr(record, 0);
        if (paid == "N") {
            RaceCardF::PushBettingHeader(meeting, race, ArrayInt64(record, 3));
            platform::log("lDataN", key);
            return true;
        }
        const bool stays = paid == "Y" && ArrayInt64(record, 1) >= gRAICount - paidBetsLast;
        platform::log(stays ? "lDataY" : paid == "Y" ? "DeleteY" : "Delete Error Key", key);
        return stays;
    });
}

void DeleteOldRaceRecord() {
    deleteOld("RRI", "R", resultsLast, "RaceRecordY");
}

void DeleteOldServerNo() {
    deleteOld("URI", "U", serverNumbersLast, "ServerNoY");
}

bool CheckRaceEnd(std::int64_t lRacCount, int lRacNo) {
    if (lRacCount == 0 || lRacNo == 0) return false;
    if (lRacCount != gRAILastCount || lRacNo != gRAILastRacNo) return raceIsOver(lRacCount, lRacNo);
    if (std::exchange(gDirectConnectResult, false)) return true;
    const int spread = static_cast<int>(Int(Rnd() * 10));  // so that not all players ask in the same second
    return raceIsOver(lRacCount, lRacNo, spread);
}

void CheckRacingWaitResult(MsgBoxF::Question& question) {
    if (gResult_Process || gCheckBetting) return;
    for (int row = 1; row <= gStable.rows(); ++row) {
        if (!CheckRaceEnd(gHORRegisterRaceCount[row], gHORRegisterRaceNo[row])) continue;
        gSelectHorseNo = row;
        gResult_Process = true;
        return question.tell(TxtF::getMsg("RacingResult_ReturnHorse", gHORName[row]),
                             [] { NetProcessF::startRequest("R04"); });
    }
}

// One race at a time: always the first one in the list of unpaid bets.
void CheckBetting(MsgBoxF::Question& question) {
    if (gResult_Process || gCheckBetting || !CheckRaceEnd(gSaveBetRaceCount[1], gSaveBetRacNo[1])) return;
    gBetRaceCount = gSaveBetRaceCount[1];
    gBetGroup = CheckGroupFromRacCount(gBetRaceCount);
    gBetRaceNo = gSaveBetRacNo[1];
    gBetServerNo = gSaveBetServerNo[1];
    platform::log("gBetServerNo", CStr(gBetRaceCount) + '/' + CStr(gBetRaceNo) + '/' + CStr(gBetServerNo));
    gCheckBetting = true;
    question.tell(TxtF::getMsg("Bet_PayReady"), [] { NetProcessF::startRequest("E02"); });
}

}  // namespace MainScrF
