// From a level on the map to its race card. Each step goes on at once with what is known, or asks the server and goes
// on out of the reply: then `lConnectAgain` is true.
#pragma once

namespace ZuvaMainF {

void PrepareRecordTimeInfo();  // opens the selected level, with its record and the friends' times

// Every race of the mode begins here: loads the selected level's runners, drops what is left of the last ride and sets
// the flags of hub.h.
enum class RaceKind { level, record, recordInRecords, friendsRide, savedRide, championship, online };
void chooseRace(RaceKind kind);

void PrepareRecordTimeDetail(bool lConnectAgain = false);               // replays the level's record
void PrepareUserRecordTimeStr(int lCount, bool lConnectAgain = false);  // replays the ride of the friend in that slot
void PrepareStartRace(bool lConnectAgain);
void RaceCardStart();

}  // namespace ZuvaMainF
