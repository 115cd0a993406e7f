// Rides the Zuva levels without showing them. The rivals' records are made in this way, and the tests measure how hard
// each level is. A rider can do only what a player can: stop the gate's markers and press the race's buttons. So the
// game can replay every ride.
//
// A ride takes a few milliseconds. Afterwards RunV and the random seeds are as they were before, but the level's
// runners stay loaded.
#pragma once

#include <optional>
#include <string>

#include "zuva/levels/missions.h"

namespace practice {

enum class Rider {
    plain,    // follows the lessons: a fair start, the pace somewhere in its band, the whip in rhythm
    careful,  // starts well, saves the horse, looks for a clear run and rides for the missions
};

struct LevelRide : ZuvaRaceCardF::RideMeasures {
    int historicPlace = 0;  // the runner's place in the historic race
    bool passed = false;    // won with all missions met
    std::string replay;
};

struct RideOrder {
    int level = 1;
    Rider rider = Rider::careful;
    unsigned seed = 0;           // the same order gives the same ride
    int runner = 0;              // 0: the runner that the race card offers first
    int retries = 0, style = 0;  // retries that were paid for, and the running style chosen then
};

LevelRide rideLevel(const RideOrder& order);
std::optional<LevelRide> passingRide(int level, unsigned seed);  // a careful rider's first pass, if any
LevelRide replayRide(int level, int runner, const std::string& replay);

// What the missions on the race card ask of the rider.
struct Orders {
    float place = 0;  // to keep on average; 0: any
    int track = 0;    // the line into the straight: 1 inner, 2 wide, 0 any
};
Orders ordersOfMissions();

}  // namespace practice
