// Whether the selected horse may be entered in a race, and what the player is told about it. The server checks again.
#pragma once

#include <cstdint>
#include <string>

namespace RaceListF {

// The race that the player is entering.
inline std::int64_t gSelectRacCount = 0;
inline int gSelectGroup = 1, gSelectRacNo = 0;
inline int gSelectJockeyID = 1;

// The numbers of the labels in Race_RegisterMessage and of the messages "Register_Message...".
enum Reason {
    noReason = 0,
    entryClosed = 1,
    horseEntered = 2,
    stablemateEntered = 3,
    ratedBelow115 = 4,
    ratedBelow105 = 5,
    maresOnly = 6,
    needsGradeOneWin = 7,
    needsWin = 8,
    needsTwoWins = 9,
    fourYearOldsOnly = 10,
    ranInDerby = 11,
    wrongDistance = 12,  // from here to `recommended`: allowed, and the number names the trainer's advice
    veryTired = 13,
    carriesTopWeight = 14,
    recommended = 15,
    notFit = 16,
    tooOld = 17,
    tooYoung = 18,
};
inline bool allowsEntry(Reason reason) {
    return reason >= wrongDistance && reason <= recommended;
}

Reason getRegisterMsg(std::int64_t lRacCount, int lRacNo);  // noReason: the race has no button for this horse
Reason getHorseRegisterMsg(int lHorseNo);                   // why it cannot race at all
void tellReason(int reason, int horse);                     // for the chosen race

std::string getRaceCondition(int lGroup, int lRacNo, bool lShort);
bool CheckFullWin(int lGroup, int lRacNo);  // the player has won it

bool CheckRegisterValid();  // the last checks before the entry; if one fails, the player is told why
void withdrawOffer();       // closes the question whether the player wants to buy action points
void tellRanchIsFull();

}  // namespace RaceListF
