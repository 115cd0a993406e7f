// What the game remembers on the device: settings and login, bets, race results, single values. Everything that matters
// is on the servers. These records log the player in, and make some requests unnecessary. Changes are in memory until
// the next DataSave writes them to the device. A record that is missing or damaged reads as empty.
//
// The mail records stand in world/mail_store.h.
#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <string_view>

#include "frame/table.h"

// Jockeys for races of the race card and for the world race, as two of the records hold them. No screen uses them.
namespace JockeyF {
inline Slots<std::int64_t, 71> gSelectRacCount;  // slots 1 to 70
inline Slots<int, 71> gSelectRacNo;
inline Slots<int, 71> gSelectJOCID1, gSelectJOCID2, gSelectJOCID3, gSelectJOCID4, gSelectJOCID5, gSelectJOCID6;
inline int gRaceWorld_RacNo = 0;
inline int gRaceWorld_JOCID1 = 0, gRaceWorld_JOCID2 = 0, gRaceWorld_JOCID3 = 0;
inline int gRaceWorld_JOCID4 = 0, gRaceWorld_JOCID5 = 0, gRaceWorld_JOCID6 = 0;
}  // namespace JockeyF

namespace SaveDataF {

// Races with bets that are not yet paid out: meeting, race and race server.
inline Table gSaveBets;
inline Column<std::int64_t> gSaveBetRaceCount{gSaveBets};
inline Column<int> gSaveBetRacNo{gSaveBets};
inline Column<std::int64_t> gSaveBetServerNo{gSaveBets};
int unpaidRow(std::int64_t meeting, int race);  // 0: not among them

// Chooses the store that holds this player's records and returns the fields of the settings record; none for a new
// player. To be called before anything else here.
PubF::Fields CheckNewSave();
std::int64_t loginIn(const PubF::Fields& settings);  // the id of the player who can log in; 0: none
std::string unreadLogin();  // path of the file with a login that cannot be read; empty: there is none
void SaveSetting();
void SaveLogin();  // after a login: deletes the records of any other player, and saves the settings

std::string getKey(std::string_view key);
bool unreadable(std::string_view key);  // there is a record, but it is damaged
void SaveKey(std::string_view key, std::string_view text);
void DeleteKey(std::string_view key);
void DeleteAll();
bool DeleteAllNow();  // deletes the files on the device, too; false: the device refused, and the account stays
bool DataSave();      // false when the device refused; account/save_watch.h then tells the player and tries again
inline bool gSaveFailed = false;

std::int64_t getRaceServerNo(std::int64_t meeting, int race);
void SaveRaceServerNo(std::int64_t meeting, int race, std::int64_t serverNo);
std::string getRaceResult(std::int64_t meeting, int race);
void SaveRaceResult(std::int64_t meeting, int race, std::string_view result);

// Win, Place, Quinella, Quinella Place and Tierce, as the race card writes them.
using Bets = std::array<std::string, 5>;
std::string betKey(std::int64_t meeting, int race);
std::string getBetting(std::int64_t meeting, int race, std::int64_t serverNo,
                       std::int64_t userId);  // a field list of the five
void SaveBetting(std::int64_t meeting, int race, std::int64_t serverNo, std::int64_t userId, const Bets& bets);

struct ZuvaRaceRecord {
    int level = 0;
    int runner = 0;  // number of the horse that the player rode
    std::string race{};
    int userTime = 0;
    int worldRecord = 0;
    std::string updated{};  // when the level's data was last changed
};
void SaveZuvaRaceRecord(const ZuvaRaceRecord& record);  // under "GR" and the next number; "OR" holds the last one

void getRaceCardJockey();
void SaveRaceCardJockey();
void getRaceWorldJockey();
void SaveRaceWorldJockey();

// Mail texts in the newer store must not contain line breaks. The first function replaces them, the second one puts
// them back.
std::string NewSave_ChangeStr1(std::string_view text);
std::string NewSave_ChangeStr2(std::string_view text);

}  // namespace SaveDataF
