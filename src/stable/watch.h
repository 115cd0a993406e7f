// Watches for races that are over: those of the player's horses, and those with bets on them. No prize and no payout
// reaches the player in any other way.
#pragma once

#include <cstdint>

#include "frame/message_box.h"
#include "stable/horse_result.h"
#include "stable/settlement.h"

namespace MainScrF {

// When the stable opens: lists the races whose bets are not paid yet, and drops old records from the device.
void getSaveBetRace();
void DeleteOldRaceRecord();
void DeleteOldServerNo();

bool CheckRaceEnd(std::int64_t lRacCount, int lRacNo);  // its result may be asked for

// In every quiet frame, in this order. They tell the player before they ask the server.
void CheckRacingWaitResult(MsgBoxF::Question& question);
void CheckBetting(MsgBoxF::Question& question);

}  // namespace MainScrF

namespace NetProcessF {
void addWatchRequests();
}
