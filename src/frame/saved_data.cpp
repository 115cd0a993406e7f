/*
 * Keeps the player's records as texts under keys, in the saved file or in the preferences.
 * CheckNewSave picks one by setting gNewSave, and store() looks at that flag on every call.
 * SaveKey and getKey pass the text through EncodeStr and DecodeStr, while race results and race
 * servers are stored as they are. Records are lists of fields that are read back by position, so a
 * saving function and its reader must agree on the order.
 */
#include "frame/saved_data.h"

#include "frame/constants.h"
#include "frame/random.h"
#include "frame/scramble.h"
#include "frame/session.h"
#include "frame/sound.h"
#include "frame/text_helpers.h"
#include "platform/log.h"
#include "platform/store.h"

namespace SaveDataF {
namespace {

using namespace PubF;

constexpr char settingsKey[] = "Plo2Data";
constexpr char lineBreakInStore[] = "~~|!";

platform::TextStore& store() {
    return gNewSave ? platform::savedFile() : platform::preferences();
}

// Keeps a copy of the file if no account can be read from its settings record, because that record may hold the only
// copy of the player's password.
void spareUnreadSettings(platform::TextStore& store) {
    const std::string stored = store.read(settingsKey);
    if (!stored.empty() && loginIn(getData2(DecodeStr(stored), gSep)) == 0) store.markDamaged();
}

// The letter tells the kinds of record apart and also separates the numbers: meeting 1 with race
// 12 gives "1B12", meeting 11 with race 2 gives "11B2".
std::string raceKey(std::int64_t meeting, char kind, int race) {
    return CStr(meeting) + kind + CStr(race);
}

// An index is one record that lists keys, each followed by gSep. The key is added without a
// search; SaveBetting makes its own first.
void addToIndex(std::string_view index, const std::string& key) {
    SaveKey(index, getKey(index) + key + gSep);
}

// In the order of the fields in "CRDData". Another order would give saved jockeys to the wrong
// choices.
const std::array choices{&JockeyF::gSelectJOCID1, &JockeyF::gSelectJOCID2, &JockeyF::gSelectJOCID3,
                         &JockeyF::gSelectJOCID4, &JockeyF::gSelectJOCID5, &JockeyF::gSelectJOCID6};
// In the order of the fields in "CRWData", the race number first.
const std::array worldChoices{&JockeyF::gRaceWorld_RacNo,  &JockeyF::gRaceWorld_JOCID1, &JockeyF::gRaceWorld_JOCID2,
                              &JockeyF::gRaceWorld_JOCID3, &JockeyF::gRaceWorld_JOCID4, &JockeyF::gRaceWorld_JOCID5,
                              &JockeyF::gRaceWorld_JOCID6};

}  // namespace

// The saved file is tried first, then the preferences. The preferences are chosen only when they
// alone have a settings record that can be read; a new player gets the saved file.
Fields CheckNewSave() {
    platform::savedFile().lookAgain();
    platform::preferences().lookAgain();
    // getKey reads through store(), so the flag has to be set before each of the two attempts.
    gNewSave = true;
    std::string record = getKey(settingsKey);
    if (record.empty()) {
        gNewSave = false;
        record = getKey(settingsKey);
        gNewSave = record.empty();
    }
    platform::log("gNewSave", CStr(gNewSave));
    return getData2(record, gSep);
}

// Reads by position what SaveSetting wrote: field 0 is gLang, 6 gUserID and 8 gPWD. An id counts
// only if the language is not 0 and the password is not empty.
std::int64_t loginIn(const Fields& settings) {
    return ArrayInt(settings, 0) != 0 && !ArrayStr(settings, 8).empty() ? ArrayInt64(settings, 6) : 0;
}

std::string unreadLogin() {
    if (!getKey(settingsKey).empty()) return {};
    // Reached when the chosen store gives no settings. The first store that could not be read, or
    // that has a settings text after all, supplies the path of its spare copy.
    for (platform::TextStore* one : {&platform::savedFile(), &platform::preferences()})
        if (one->unread() || !one->read(settingsKey).empty()) return one->spare();
    return {};
}

void SaveSetting() {
    // Drawn one after the other before the call, because C++ leaves the order of evaluating
    // function arguments open. Each one takes numbers from Rnd.
    const std::string noise1 = RndShortStrNo(), noise2 = RndShortStrNo(), noise3 = RndShortStrNo();
    // loginIn relies on the positions of fields 0, 6 and 8, so a new field must not be put in
    // before them.
    std::string record = fieldList(gLang, noise1, gDisplayLevel, SoundF::gBGMusic, SoundF::gSoundOpen, noise2, gUserID,
                                   noise3, gPWD, gBGNo);
    for (int i = 1; i <= 5; ++i) record += fieldList(EtceteraF::gSchID[i]);
    platform::log("gNewSave", CStr(gNewSave));
    // Has to come before SaveKey, which overwrites the very record that may need a copy.
    spareUnreadSettings(store());
    SaveKey(settingsKey, record);
}

void SaveLogin() {
    // loginIn gives 0 for a record without a usable login, so such a record leads to the deletion
    // too. It must happen before SaveSetting, or the new settings would be lost with the rest.
    if (loginIn(getData2(getKey(settingsKey), gSep)) != gUserID) DeleteAll();
    SaveSetting();
    DataSave();
}

std::string getKey(std::string_view key) {
    return DecodeStr(store().read(key));
}
bool unreadable(std::string_view key) {
    return !store().read(key).empty() && getKey(key).empty();
}
void SaveKey(std::string_view key, std::string_view text) {
    store().write(key, EncodeStr(text));
}
void DeleteKey(std::string_view key) {
    store().remove(key);
}

// Clears both stores, not just the chosen one, so that no record of the player stays behind in the
// other.
void DeleteAll() {
    for (platform::TextStore* one : {&platform::savedFile(), &platform::preferences()}) {
        spareUnreadSettings(*one);
        one->clear();
    }
}

bool DeleteAllNow() {
    platform::TextStore& other = gNewSave ? platform::preferences() : platform::savedFile();
    spareUnreadSettings(other);
    spareUnreadSettings(store());
    // If the other store refuses, && leaves the chosen one untouched. Both copies are made before
    // either store is erased.
    return other.erase() && store().erase();  // the store with the account comes last
}

bool DataSave() {
    gSaveFailed = !store().save();
    return !gSaveFailed;
}

std::int64_t getRaceServerNo(std::int64_t meeting, int race) {
    return ValInt64(store().read(raceKey(meeting, 'U', race)));
}

void SaveRaceServerNo(std::int64_t meeting, int race, std::int64_t serverNo) {
    const std::string key = raceKey(meeting, 'U', race);
    store().write(key, CStr(serverNo));
    addToIndex("URI", key);
}

std::string getRaceResult(std::int64_t meeting, int race) {
    return store().read(raceKey(meeting, 'R', race));
}

void SaveRaceResult(std::int64_t meeting, int race, std::string_view result) {
    const std::string key = raceKey(meeting, 'R', race);
    store().write(key, result);
    addToIndex("RRI", key);
}

// Rows count from 1, which leaves 0 free for "not found".
int unpaidRow(std::int64_t meeting, int race) {
    for (int row = 1; row <= gSaveBets.rows(); ++row)
        if (gSaveBetRaceCount[row] == meeting && gSaveBetRacNo[row] == race) return row;
    return 0;
}

std::string betKey(std::int64_t meeting, int race) {
    return raceKey(meeting, 'B', race);
}

std::string getBetting(std::int64_t meeting, int race, std::int64_t serverNo, std::int64_t userId) {
    const Fields record = getData2(getKey(betKey(meeting, race)), gSep);
    // The record repeats its meeting, race, race server and player in fields 1 to 4. If one of
    // them differs, the bets belong to another player or server and are not returned.
    if (record.empty() || ArrayInt64(record, 1) != meeting || ArrayInt64(record, 2) != race ||
        ArrayInt64(record, 3) != serverNo || ArrayInt64(record, 4) != userId)
        return {};
    std::string bets;
    // Fields 5 to 9 are the five bets, in the order of Bets.
    for (int i = 5; i <= 9; ++i) bets += ArrayStr(record, i) + gSep;
    return bets;
}

void SaveBetting(std::int64_t meeting, int race, std::int64_t serverNo, std::int64_t userId, const Bets& bets) {
    const std::string key = betKey(meeting, race);
    // The "N" fills field 0, so that the four values which getBetting compares stand in fields 1
    // to 4.
    std::string record = fieldList("N", meeting, race, serverNo, userId);
    for (const std::string& bet : bets) record += bet + gSep;
    SaveKey(key, record);
    // The separators are part of the search, because "19B7" contains "9B7".
    if ((gSep + getKey("BET")).find(gSep + key + gSep) == std::string::npos) addToIndex("BET", key);
}

void SaveZuvaRaceRecord(const ZuvaRaceRecord& record) {
    // Usually the number after the one in "OR". If that is 4 but "GR5" is taken, the race goes to
    // "GR6" and "OR" becomes 6. The 64-bit 1 makes the sum 64 bits wide, so the largest int cannot
    // overflow.
    std::int64_t number = ValInt(getKey("OR")) + std::int64_t{1};
    while (!getKey("GR" + CStr(number)).empty()) ++number;  // a damaged counter must not replace a saved race
    SaveKey("GR" + CStr(number),
            fieldList(record.level, record.runner, record.race, record.userTime, record.worldRecord, record.updated));
    SaveKey("OR", CStr(number));
    DataSave();
}

void getRaceCardJockey() {
    const Fields record = getData2(getKey("CRDData"), gSep);
    for (int slot = 1; slot <= 70; ++slot) {
        // Each slot has 8 fields: slot 2 starts at field 8, with the meeting in 8, the race in 9
        // and the jockeys in 10 to 15.
        const int first = 8 * (slot - 1);
        JockeyF::gSelectRacCount[slot] = ArrayInt64(record, first);
        JockeyF::gSelectRacNo[slot] = ArrayInt(record, first + 1);
        for (int i = 0; i < 6; ++i) (*choices[static_cast<std::size_t>(i)])[slot] = ArrayInt(record, first + 2 + i);
    }
}

void SaveRaceCardJockey() {
    std::string record;
    // Unused slots are written as well, because the reader finds a slot by its position alone.
    for (int slot = 1; slot <= 70; ++slot) {
        record += fieldList(JockeyF::gSelectRacCount[slot], JockeyF::gSelectRacNo[slot]);
        for (auto* choice : choices) record += fieldList((*choice)[slot]);
    }
    SaveKey("CRDData", record);
}

void getRaceWorldJockey() {
    const Fields record = getData2(getKey("CRWData"), gSep);
    for (std::size_t i = 0; i < worldChoices.size(); ++i)
        *worldChoices[i] = ArrayInt(record, static_cast<std::int64_t>(i));
}

void SaveRaceWorldJockey() {
    std::string record;
    for (const int* choice : worldChoices) record += fieldList(*choice);
    SaveKey("CRWData", record);
}

// "ab\rcd" becomes "ab~~|!cd", and NewSave_ChangeStr2 turns it back. The two must share the same
// marker, or mails already stored would keep it in their text.
std::string NewSave_ChangeStr1(std::string_view text) {
    return replaceAll(std::string(text), "\r", lineBreakInStore);
}
std::string NewSave_ChangeStr2(std::string_view text) {
    return replaceAll(std::string(text), lineBreakInStore, "\r");
}

}  // namespace SaveDataF
