// What a level asks of a ride beside winning: "A3,7~B80+~C2-4~D1~E1~F95500~G1.5+~" sets all seven missions.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "race/engine/race_state.h"

namespace ZuvaRaceCardF {

enum Mission {
    kWinWith = 1,  // A: "0" any runner, or their numbers
    kGateStart,    // B: percent, at least (+) or at most (-)
    kPacing,       // C: the average place, from and to
    kTrack,        // D: into the straight on the 1 inner or a 2 wide line
    kFinalDash,    // E: 1 wind, 2 fire
    kWithinTime,   // F: ms
    kMargin,       // G: lengths, at least (+) or at most (-)
};
inline constexpr int kMissions = 7;

inline Slots<std::string, kMissions + 1> gMission;  // empty: the level has no such mission
inline int gMission_NoofHorse = 0;                  // 0: any runner
inline Runners<int> gMission_Horse;                 // 0 for a number that no runner has

void Init_Mission();  // from RunV.gRacCondition

bool maySucceedOn(int runner);  // it is among those to win with, if any are named

// The first runner that the missions name and the player has not won with, else the best placed of all such runners,
// else the historic winner. `wonWith` has a "1" at the number of each runner that has won.
int nextRunnerToRide(std::string_view wonWith);

struct Limit {
    std::string amount;
    char sign;
};
Limit limitOf(Mission mission);                 // the last character is the sign, whatever it is
int marginOfLengths(std::string_view lengths);  // in cm
struct Places {
    int low, high;
};
Places pacingPlaces();
// Where a horse that aims for these places ("~3~4~5~6~") gets the final dash that is asked for: its average place,
// without the fraction. Nothing: it never does.
std::optional<Places> dashPlaces(std::string_view lRunningMethodPos);
// The ridden horse's average place so far, as the race shows it. Nothing before it counts, or where no mission asks.
std::optional<float> averagePlaceOnShow();

// What the missions judge; the server is told the same.
struct RideMeasures {
    int runner = 0;
    bool won = false;
    float gate = 0;   // percent
    float place = 0;  // on average, to one decimal
    int track = 0, dash = 0;
    std::int64_t time = 0, margin = 0;
};
RideMeasures measureRide();  // of the race just run

std::optional<bool> passes(Mission mission, const RideMeasures& ride);  // nothing: absent, or it cannot be judged
bool passesAll(const RideMeasures& ride);                               // won, and failed none

}  // namespace ZuvaRaceCardF
