// Rides of the Zuva levels without a scene: the rivals' records, and the measure of the campaign's difficulty. A rider
// has what a player has, the gate's stop button and a digit now and then, so every ride can be replayed by the game.
//
// A ride takes a few milliseconds. It loads the level's runners as the race on show; RunV and the seeds stay as they
// were.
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
    int historicPlace = 0;  // of the runner
    bool passed = false;    // won with all missions met
    std::string replay;
};

struct RideOrder {
    int level = 1;
    Rider rider = Rider::careful;
    unsigned seed = 0;           // the same order gives the same ride
    int runner = 0;              // 0: the one that the race card offers first
    int retries = 0, style = 0;  // paid for, and chosen with them
};

LevelRide rideLevel(const RideOrder& order);
std::optional<LevelRide> passingRide(int level, unsigned seed);  // the first such of a careful rider's tries
LevelRide replayRide(int level, int runner, const std::string& replay);

// What the missions on the race card ask of whoever rides.
struct Orders {
    float place = 0;  // to keep on average; 0: any
    int track = 0;    // into the straight on the 1 inner or 2 wide line
};
Orders ordersOfMissions();

}  // namespace practice
