/*
 * Puts the gate model at the start of the chosen course and distance, plays its clips, and takes
 * it away when the leader has gone far enough. The constructor reads RunV and the display level,
 * so both have to be set before a gate is made. Happy Valley has its places in a table here, Sha
 * Tin takes them from RaceState, and the leader's distance decides the removal.
 */
#include "race/scene/starting_gate.h"

#include <span>

#include "frame/session.h"
#include "race/engine/race_clock.h"
#include "race/engine/race_state.h"
#include "race/scene/course_plan.h"

namespace MainF {
namespace {

struct ValleyStart {
    int distance;
    glm::vec3 lGatePos;  // cm
    float heading;
};
const ValleyStart kValleyStarts[] = {
    {1000, {-12544.57f, 258.5528f, -23781.59f}, RaceState::gRunHVStraightD_Angle},
    {1200, {8435.887f, 263.3779f, -32698.12f}, RaceState::gRunHVStraightC_Angle},
    {1650, {10769.96f, 0, 12556.08f}, RaceState::gRunHVStraightB_Angle},
    {1800, {5863.536f, 0, 26506.78f}, RaceState::gRunHVStraightB_Angle},
    {2200, {-12482.69f, 2.32383f, 1071.739f}, RaceState::gRunHVStraightD_Angle},
    {2400, {-12545.54f, 257.33f, -18714.77f}, RaceState::gRunHVStraightD_Angle},
};

// Empty for Happy Valley, so the second loop of SetGatePos does nothing there.
std::span<const CourseStart> shaTinStarts() {
    if (RunV.gRacLand == kShaTinTurf) return RaceState::gRunGrassStart;
    if (RunV.gRacLand == kShaTinDirt) return RaceState::gRunDirtStart;
    return {};
}

// Where the field passes its start again, the gate must go early.
float removedBeyond() {
    const float distance = RunV.gRacDistance;
    const float shortestLap = RunV.gRacLand == kShaTinTurf ? 2000 : 1650;
    const float longestLap = RunV.gRacLand == kShaTinDirt ? 2000 : 2400;
    // Distances within the limits use entry 10 less a margin of 600 m, or 200 m at Happy Valley;
    // the others use entry 4. On turf, 2000 m is within and 1800 m is not.
    if (distance < shortestLap || distance > longestLap) return RunV.gRacLastDistance[4];
    return RunV.gRacLastDistance[10] - (RunV.gRacLand == kHappyValley ? 20000 : 60000);
}

}  // namespace

StartingGate::StartingGate() {
    if (PubF::gDisplayLevel == 1) {
        platform::Object model = gGateObject.child("StartPointGate_model");
        model.setSurface(1, platform::Surface::unlit);
        model.setSurface(2, platform::Surface::unlitTransparent);
        gGateObject.child("StartPointGateLight").setSurface(0, platform::Surface::unlitTransparent);
    }
    gGateObject.playClip("idle", true);
    SetGatePos();
}

void StartingGate::SetGatePos() {
    const auto place = [&](glm::vec3 position, float yaw) {
        gGateObject.setPosition(position);
        gGateObject.turn({0, yaw, 0});
    };
    // If no row has the distance, the gate stays where the scene put it.
    for (const ValleyStart& start : kValleyStarts) {
        if (RunV.gRacLand == kHappyValley && start.distance == RunV.gRacDistance)
            place(start.lGatePos / 100.0f, start.heading + 270);
    }
    for (const CourseStart& start : shaTinStarts()) {
        if (start.distance != RunV.gRacDistance) continue;
        // The two straights are run in opposite directions, so both the shift along Z and the yaw
        // turn over: Z 1000 becomes 1140 with yaw 180 on the back straight, and 860 with yaw 0 on
        // the other.
        const bool backStraight = start.X > plan::lOrigin1.x;
        place(plan::shaTinScene({start.X, 0, start.Z + (backStraight ? 140 : -140)}), backStraight ? 180 : 0);
    }
}

void StartingGate::open() {
    gGateObject.playClip("OpenGate", false);
}

bool StartingGate::removeOncePassed() {
    if (RunV.gRacLand < kShaTinTurf || RunV.gRacLand > kShaTinDirt || leaderHor() <= removedBeyond()) return false;
    gGateObject.remove();
    return true;
}

}  // namespace MainF
