// The bar at the top of every screen: money, counters and the countdown to the current race. Drawing it also keeps the
// race clock and the hearts up to date.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace PubF {

inline int gRaceRemindSec = 120;  // until the current race starts

enum TopBar { ranchBar, stableBar, raceBar, zuvaBar, zuvaRanchBar };

struct RaceOnBar {
    std::int64_t meeting = 0;
    int number = 0;
    bool operator==(const RaceOnBar&) const = default;
};
struct ZuvaRaceOnBar {
    int level = 0;
    int raceClass = 0;
    bool international = false;
    std::string_view name;
};

void Draw_TopBar(TopBar bar);  // with the current race
void Draw_TopBar(TopBar bar, const RaceOnBar& race);
void Draw_TopBar(const ZuvaRaceOnBar& race);

void Draw_RaceName(int lGroup, int lRacNo, int left, int top);

std::string getHeartDate();  // the time until the next heart, "FULL" when none is missing; sets gNoofHeart

}  // namespace PubF

namespace RaceF {
inline int gRaceWeather = 1;            // of the race on show: 1 to 4 have a picture
inline PubF::RaceOnBar gRaceOfWeather;  // the race that has this weather; none for a Zuva level
}  // namespace RaceF
