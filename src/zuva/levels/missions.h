// What a level demands of a ride besides winning. For example, "A3,7~B80+~C2-4~D1~E1~F95500~G1.5+~" sets all seven
// missions.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "race/engine/race_state.h"

namespace ZuvaRaceCardF {

enum Mission {
    kWinWith = 1,  // A: the numbers of the runners to win with, or "0" for any
    kGateStart,    // B: percent, at least (+) or at most (-)
    kPacing,       // C: the average place, from and to
    kTrack,        // D: the line into the straight, 1 inner, 2 wide
    kFinalDash,    // E: 1 wind, 2 fire
    kWithinTime,   // F: ms
    kMargin,       // G: lengths, at least (+) or at most (-)
};
inline constexpr int kMissions = 7;

inline Slots<std::string, kMissions + 1> gMission;  // empty: the level has no such mission
inline int gMission_NoofHorse = 0;                  // 0: any runner
inline Runners<int> gMission_Horse;                 // 0 for a number that no runner has

void Init_Mission();  // from RunV.gRacCondition

bool maySucceedOn(int runner);  // the level can be passed with this runner

// The runner that the card proposes: the first one that the missions name and the player has not won with. If there is
// none, it is the runner with the best historic place that he has not won with, and in the end the historic winner.
// `wonWith` has a "1" at the number of each runner that he has won with.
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
// The average places, without the fraction, with which a horse gets the final dash that the mission asks for. They
// depend on the places that the horse aims for ("~3~4~5~6~"). Returns nothing if the horse can never get it.
std::optional<Places> dashPlaces(std::string_view lRunningMethodPos);
// The ridden horse's average place so far, as the race shows it. Returns nothing as long as no place has been counted,
// or if no mission depends on it.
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

std::optional<bool> passes(Mission mission, const RideMeasures& ride);  // empty if it is missing or cannot be judged
bool passesAll(const RideMeasures& ride);                               // won, and failed none

}  // namespace ZuvaRaceCardF
