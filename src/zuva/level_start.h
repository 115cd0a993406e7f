// The steps from a level on the map to its race card. A step that lacks data asks the server for it. Then the reply's
// parser calls the step again, with `lConnectAgain` set.
#pragma once

namespace ZuvaMainF {

void PrepareRecordTimeInfo();  // opens the selected level, with its record and the friends' times

// Every race of the jockey mode begins here. This loads the selected level's runners, forgets the last ride, and sets
// the flags of world/race_kind.h.
enum class RaceKind { level, record, recordInRecords, friendsRide, savedRide, championship, online };
void chooseRace(RaceKind kind);

void PrepareRecordTimeDetail(bool lConnectAgain = false);               // replays the level's record
void PrepareUserRecordTimeStr(int lCount, bool lConnectAgain = false);  // replays the ride of the friend in that slot
void PrepareStartRace(bool lConnectAgain);
void RaceCardStart();

}  // namespace ZuvaMainF
