/*
 * Decides whether the selected horse can enter a race and words the answer. getRegisterMsg runs
 * for a race in the list and yields a bar, a piece of advice or noReason; CheckRegisterValid runs
 * at the confirmation and covers what the player must pay or have room for. tellReason turns the
 * numbers into messages, including numbers that come from the server. Horses are addressed by
 * their row in the stable, so an empty stable is ruled out before a row is read.
 */
#include "race/calendar/entry_rules.h"

#include "boxes/offers.h"
#include "boxes/shop.h"
#include "frame/constants.h"
#include "frame/tell.h"
#include "race/calendar/race_list.h"
#include "world/account.h"
#include "world/horses.h"
#include "world/jockeys.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"
#include "world/race_entry.h"

namespace RaceListF {
namespace {

using namespace PubF;
using namespace RaceF;
using TxtF::getMsg;

// How a condition's code begins, the number of the text that explains it, and, if the code names a race that must have
// been won, the position of that race's number.
struct Condition {
    // `raceAt` counts from 1, as Mid does, and 0 means that the code names no race.
    std::string_view start;
    int text;
    int raceAt = 0;
};
// The first matching start wins, so longer codes must stand before their own beginnings: with "W1"
// in front, "W1/A4/R05" would lose its age and race. As it stands, that code takes text 3, and the
// two characters from position 8 give race 5.
constexpr Condition conditions[] = {{"W1/A4/R", 3, 8}, {"W1/A4/", 4},  {"G1/A4/", 9}, {"W1", 1}, {"W2", 2},
                                    {"R", 5, 2},       {"G1/R", 6, 5}, {"G1", 7},     {"F", 8}};

// Returns the first bar found, so the order decides what the player hears when several apply.
// Tokens are sought anywhere in the code: "G1/A4/" asks for a grade one win and for the age.
Reason whatBars(int horse, int group, int race) {
    const auto asks = [code = gRaceCondition[group][race]](const char* token) { return code.find(token) != code.npos; };
    // The limits are inclusive: a rating of 115 may enter and 114 may not.
    if (gRaceInt[group][race] == 1 && gHORPoint[horse] < 115) return ratedBelow115;
    if (gRaceClass[group][race] == 8 && gHORPoint[horse] < 105) return ratedBelow105;
    if (asks("F") && gHORSex[horse] != "F") return maresOnly;
    if (asks("G1") && gHORG1[horse] == 0) return needsGradeOneWin;
    if (asks("W1") && gHORFirst[horse] == 0) return needsWin;
    if (asks("W2") && gHORFirst[horse] <= 1) return needsTwoWins;
    if (asks("A4") && gHORAge[horse] != 4) return fourYearOldsOnly;
    if (asks("A4") && gHORRunDebry[horse] != 0) return ranInDerby;
    return noReason;
}

// Every result here passes allowsEntry(). The distance outranks tiredness, and tiredness outranks
// the weight.
Reason advice(int horse, int group, int race) {
    if (!CheckRaceDistance(horse, gRaceDistance[group][race])) return wrongDistance;
    if (gHORAllowTrain[horse] <= 0) return veryTired;
    if (CalHorseWT(horse, gRaceWT[group][race], gRaceClass[group][race]) == topWeight) return carriesTopWeight;
    return recommended;
}

}  // namespace

Reason getRegisterMsg(std::int64_t lRacCount, int lRacNo) {
    const int horse = MainScrF::gSelectHorseNo;
    const int group = CheckGroupFromRacCount(lRacCount);
    if (gStable.rows() == 0) return noReason;
    // A horse of the coin championship runs in its own meeting only, and there not in the international races.
    const std::int64_t championship = gHORCoinChamp_Count[horse];
    // A horse bound to meeting 500 gets no button in meeting 499, and in 500 none for an
    // international race.
    if (championship != 0 && (championship != lRacCount || gRaceInt[group][lRacNo] == 1)) return noReason;
    if (CheckisRacing(horse) == racing) return noReason;
    // CheckUserRegister gives the row of the player's horse in this race, or 0. It is asked before
    // the general checks below, so that a horse already in this race shows as entered instead of
    // losing its button.
    if (const int entered = CheckUserRegister(lRacCount, lRacNo))
        return entered == horse ? horseEntered : stablemateEntered;
    if (CheckHorseRegister(horse) || getHorseRegisterMsg(horse) != noReason) return noReason;
    if (CheckRegisterStop(lRacCount, lRacNo)) return entryClosed;
    const Reason bar = whatBars(horse, group, lRacNo);
    return bar != noReason ? bar : advice(horse, group, lRacNo);
}

// Ages 3 to 10 may race, with a condition of 2 or less. Poor condition is reported ahead of age.
Reason getHorseRegisterMsg(int lHorseNo) {
    if (gStable.rows() == 0) return noReason;
    if (gHORCondition[lHorseNo] > 2) return notFit;
    if (gHORAge[lHorseNo] > 10) return tooOld;
    return gHORAge[lHorseNo] <= 2 ? tooYoung : noReason;
}

// Takes an int because the server also sends numbers that Reason does not list. They need no code
// here, as the number becomes part of the message key.
void tellReason(int reason, int horse) {
    // The message must name the horse that holds the place, so the row passed in is replaced.
    if (reason == stablemateEntered) horse = CheckUserRegister(gSelectRacCount, gSelectRacNo);
    Fields fields;
    if (reason == horseEntered || reason == stablemateEntered)
        fields = {gHORName[horse], JockeyF::gJOCName[gHORRegisterJOC_ID[horse]]};
    if (reason == ratedBelow115 || reason == ratedBelow105) fields = {CStr(gHORPoint[horse])};
    MsgBoxF::tellInTurn(getMsg("Register_Message" + CStr(reason), fields));
}

// Uses the first entry of `conditions` whose start fits, and gives an empty text for a race
// without a known condition.
std::string getRaceCondition(int lGroup, int lRacNo, bool lShort) {
    const std::string code = gRaceCondition[lGroup][lRacNo];
    for (const Condition& condition : conditions) {
        if (!code.starts_with(condition.start)) continue;
        const std::string key = (lShort ? "Register_ShortCondition" : "Register_Condition") + CStr(condition.text);
        if (condition.raceAt == 0) return getMsg(key);
        const int race = ValInt(Mid(code, condition.raceAt, 2));
        return getMsg(key, CStr(race), gRaceDesc[lGroup][race]);
    }
    return {};
}

bool CheckFullWin(int lGroup, int lRacNo) {
    // The empty first slot lets groups 1 to 4 serve as indexes directly.
    const Slots<std::string, 5> lists{"", gUserFullWin, gUserFullWin2, gUserFullWin3, gUserFullWin4};
    const std::string won = lists[lGroup];
    // Race numbers are stored as two digits each without separators: "0312" means races 3 and 12.
    // Stepping by 2 avoids a false match on "31".
    for (std::size_t at = 0; at < won.size(); at += 2)
        if (ValInt(won.substr(at, 2)) == lRacNo) return true;
    return false;
}

// Outlives the call that asks it, so that withdrawOffer() can still close it later.
static MsgBoxF::Question offer;

// Called both by the check here and after a refusal by the server; the current points are read at
// that moment.
void offerActionPoints(int needed) {
    MsgBoxF::gMessageCoin = gCoinToActionPoint_Coin;
    offer.ask(getMsg("User_NoActionPoint", CStr(needed), CStr(getCurActionPoint())), NewShopF::buyActionPoints,
              MsgBoxF::coinOffer);
}

void withdrawOffer() {
    offer.withdraw();
}

void tellRanchIsFull() {
    NewShopF::Start_NewShop();
    NewShopF::tellFull(NewShopF::ranch, getMsg("Register_HorseAddSpace"));
}

// Stops at the first failure, so the player gets one message at a time. A closed entry comes
// first, since buying anything would then be pointless. A ranch with exactly 0 places left passes,
// as do points or credits equal to the cost.
bool CheckRegisterValid() {
    const int actionPoints = gRaceActionPoint[gSelectGroup][gSelectRacNo];
    if (CheckRegisterStop(gSelectRacCount, gSelectRacNo)) {
        tellReason(entryClosed, 0);
    } else if (NewShopF::ranchRoom() < 0) {
        tellRanchIsFull();
    } else if (getCurActionPoint() < actionPoints) {
        offerActionPoints(actionPoints);
    } else if (gCredits < getRegisterCredits(gSelectRacCount, gSelectGroup, gSelectRacNo)) {
        MsgBoxF::tell("User_NoCredits", CStr(gCredits));
    } else {
        return true;
    }
    return false;
}

}  // namespace RaceListF
