// The bar at the top of every screen: money, counters and the countdown to the current race. Drawing it also keeps the
// race clock and the hearts up to date.
#pragma once

#include <string>
#include <string_view>

namespace RaceF {
inline int gRaceWeather = 1;  // of the race on show: 1 to 4 have a picture
}

namespace PubF {

inline int gRaceRemindSec = 120;  // until the current race starts

enum TopBar {
    ranchBar = 1,
    stableBar = 2,
    raceBar = 3,
    zuvaBar = 4,
    zuvaRaceBar = 5,
    zuvaRanchBar = 6,
};

// The race is named by its group and number. With `lDisplayCurRace` the clock counts down to it.
void Draw_TopBar(int lDisplayType, bool lDisplayCurRace, int lRaceCardType, int lGroup, int lRacNo,
                 int lZuvaRaceLevel = 0, int lZuvaRaceClass = 0, int lZuvaRaceINT = 0,
                 std::string_view lZuvaRaceDesc = {});

void Draw_RaceName(int lGroup, int lRacNo, int left, int top, bool lScroll);

std::string getHeartDate();  // the time until the next heart, "FULL" when none is missing; sets gNoofHeart

}  // namespace PubF
