// Watches for races that are over: those of the player's horses, and those with bets on them.
#pragma once

#include "frame/message_box.h"

namespace MainScrF {

inline float gCheckRaceandBetting = 0;  // milliseconds that the watches still wait
inline bool gResult_Process = false;    // a horse's result is being fetched
inline bool gCheckBetting = false;      // a payout is

// When the stable opens.
void getSaveBetRace();
void DeleteOldRaceRecord();
void DeleteOldServerNo();

// In every quiet frame, in this order. They tell the player before they ask the server.
void CheckRacingWaitResult(MsgBoxF::Question& question);
void CheckBetting(MsgBoxF::Question& question);

}  // namespace MainScrF
