// The race list "RaceList": the timetable, where horses are entered.
#pragma once

#include <memory>

class SceneScript;

namespace RaceListF {

enum TimeTable { comingRaces = 1, thisMeeting = 2, lastMeeting = 3 };
inline int gSelectTimeTable = comingRaces;

void offerActionPoints(int needed);

void openRaceList();  // on the coming races
std::unique_ptr<SceneScript> makeScene();

}  // namespace RaceListF

namespace NetProcessF {
void addRaceEntryRequests();
}
