#include "stable/watch.h"

namespace MainScrF {

void getSaveBetRace() {}
void DeleteOldRaceRecord() {}
void DeleteOldServerNo() {}

void CheckRacingWaitResult(MsgBoxF::Question&) {}
void CheckBetting(MsgBoxF::Question&) {}

}  // namespace MainScrF
