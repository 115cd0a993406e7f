// Looks for finished races in which one of the player's horses ran, or on which the player has bet. This is the only
// way in which prizes and payouts reach the player.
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

bool CheckRaceEnd(std::int64_t lRacCount, int lRacNo);  // whether the server can be asked for the result

// To be called in this order, in every frame in which nothing lies over the stable. If a race has finished, they first
// tell the player, and then ask the server for the result.
void CheckRacingWaitResult(MsgBoxF::Question& question);
void CheckBetting(MsgBoxF::Question& question);

}  // namespace MainScrF

namespace NetProcessF {
void addWatchRequests();
}
