/*
 * Turns a runner's distance along the course and its distance from the rail into a point and
 * heading on the plan, then into scene position and angles. Sha Tin is worked out from straights
 * and half circles between the marks in RunV, Happy Valley from numbered parts, with separate
 * curves for the chutes. The mapping calls also move the lean and the tilt on by one frame, so
 * scenePosition and sceneAngles are to be read after them.
 */
#include "race/scene/track_mapping.h"

#include "race/engine/course.h"
#include "race/engine/easing.h"
#include "race/scene/course_plan.h"

namespace {

using plan::Place;

bool hasTurfStart(float distance) {
    return std::ranges::any_of(RaceState::gRunGrassStart, [&](auto& start) { return start.distance == distance; });
}

// Tests the marks from the post backwards, so each branch may assume that hor has not passed the
// later ones. A turf distance without a start gets a default Place.
Place shaTinBeforePost(const plan::Oval& oval, float hor, float ver) {
    const bool turf = RunV.gRacLand == kShaTinTurf;
    if (RunF::CheckShatin1000()) return oval.homeStraight(hor, ver);
    if (turf && !hasTurfStart(RunV.gRacDistance)) return {};
    const auto& mark = RunV.gRacRoundDistance;
    if (hor > mark[4]) return oval.homeStraight(hor - mark[4] + oval.lastCentre.z, ver);
    if (hor >= mark[3]) return oval.lastBend(hor - mark[3], ver);
    // The shorter turf races start in the chute that prolongs the back straight.
    if (hor > mark[2] || (turf && RunV.gRacDistance < 2000))
        return oval.backStraight(mark[3] - hor + oval.lastCentre.z, ver);
    if (hor >= mark[1]) return oval.farBend(hor - mark[1], ver);
    return oval.homeStraight(oval.farCentre.z - (mark[1] - hor), ver);
}

Place shaTin(float hor, float ver, bool& pastRunOut) {
    if (RunV.gRacLand != kShaTinTurf && RunV.gRacLand != kShaTinDirt) return {};
    const plan::Oval& oval = RunV.gRacLand == kShaTinTurf ? plan::turf : plan::dirt;
    const float beyond = hor - (RunF::post() + oval.runOut());
    if (beyond <= 0) return shaTinBeforePost(oval, hor, ver);
    // Only ever set here, not cleared, so the caller's flag stays true once one runner is past the
    // run-out.
    pastRunOut = true;
    if (beyond <= oval.halfRound) return oval.farBend(beyond, ver);
    // With beyond 3000 more than halfRound, the runner is 3000 past the far centre.
    return oval.backStraight(oval.farCentre.z - (beyond - oval.halfRound), ver);
}

Place happyValleyRail(float hor) {
    if (hor > RunF::post()) {
        const auto& ends = RunV.gRunHVAfterPartDistance;
        // Steps on while hor is past the end of the section, and stays in straightD however far
        // the runner goes.
        int section = plan::straightB;
        while (section < plan::straightD && hor > ends[section + 1]) ++section;
        return plan::onRail(plan::Section(section), hor - (section == 0 ? RunF::post() : ends[section]));
    }
    const auto& starts = RunV.gRunHVPartDistance;  // 5 to 14 are the last lap, 1 to 4 the end of the one before
    // Finds the last part that has begun; a runner exactly on a boundary is in the new part. 0
    // means that none has begun.
    int part = 14;
    while (part >= 1 && hor < starts[part]) --part;
    const float distance = RunV.gRacDistance;
    if (part == 0) return {};
    // The chute curves take a share from 0 at the gate to 1 at the chute's end. The later ones
    // also test the distance, since longer races pass through the same part numbers on the lap.
    if (part == 1) return plan::chute2400.at(hor / starts[2]);
    if (part == 3 && distance == 1800) return plan::chute1800.at(hor / starts[4]);
    if (part == 8 && distance == 1200) return plan::chute1200.at(hor / starts[9]);
    if ((part == 10 || part == 11) && distance == 1000) return plan::chute1000.at(hor / starts[12]);
    // Folds the laps together: with ten sections, parts 2 and 12 both give 7.
    return plan::onRail(plan::Section((part + 5) % plan::sections), hor - starts[part]);
}

Place happyValley(float hor, float ver) {
    // A negative ver counts as 0, which keeps the runner from crossing the rail.
    return plan::outwards(happyValleyRail(hor), std::max(ver, 0.0f));
}

float approach(float now, float target, float perSecond) {
    return RunF::approach(now, target, perSecond, RunV.gTimeElapsed);
}

}  // namespace

void TrackMapping::CalActualHorPosition(int horse) {
    // Half the runner's height is added across the course here; Happy Valley uses lShownVer as it
    // is.
    const float middle = lShownVer[horse] + RunV.gRunHorseActualHeight * 0.5f;
    const Place place = shaTin(lShownHor[horse] - RunF::CalDispHor(horse), middle, lGateHide);
    lHorsePos[horse] = {place.x, 0, place.z};
    lHorseRot[horse].y = place.heading - 90;
    HorseTurnRoundChangeRotZ(horse);
    HorseBoomRotZ(horse);
}

void TrackMapping::CalActualHorPosition(int horse, float hor, float ver) {
    const Place place = shaTin(hor, ver, lGateHide);
    lCCNewLookAt = {place.x, 0, place.z};
    HorseTurnRoundChangeRotZ(horse);
    HorseBoomRotZ(horse);
}

void TrackMapping::CalHVActualHorPosition(int horse) {
    const float hor = lShownHor[horse] - RunF::CalDispHor(horse);
    const Place place = happyValley(hor, lShownVer[horse]);
    // The height comes from the same shifted hor as the place, so that the runner stands on the
    // slope at that point.
    lHorsePos[horse] = {place.x, RunF::CalHVActualUpDown(hor), place.z};
    lHorseRot[horse].y = place.heading;
    HorseTurnRoundChangeRotZ(horse);
    HorseBoomRotZ(horse);
}

void TrackMapping::CalHVActualHorPosition(int horse, float hor, float ver) {
    const Place place = happyValley(hor, ver);
    lCCNewLookAt = {place.x, RunF::CalHVActualUpDown(hor), place.z};
    HorseTurnRoundChangeRotZ(horse);
    HorseBoomRotZ(horse);
}

glm::vec3 TrackMapping::scenePosition(int horse) const {
    const glm::vec3 point = lHorsePos[horse];
    // At Happy Valley the height is in metres already, so only x and z are divided.
    return RunV.gRacLand == kHappyValley ? glm::vec3(point.x / 100, point.y, point.z / 100) : plan::shaTinScene(point);
}

glm::vec3 TrackMapping::sceneAngles(int horse) const {
    // Lean and tilt share one axis and add up: -3 in a bend and 0.5 from a bump give -2.5.
    return {0, lHorseRot[horse].y, lHorseRoundRotZ[horse] + lHorseLRBoomRotZ[horse]};
}

void TrackMapping::HorseTurnRoundChangeRotZ(int horse) {
    const bool inBend = RunF::CheckisRound(lShownHor[horse]) >= 1;
    lHorseRoundRotZ[horse] = approach(lHorseRoundRotZ[horse], inBend ? -3 : 0, 20);
}

void TrackMapping::HorseBoomRotZ(int horse) {
    constexpr float perSecond = 30;
    // References into RunV: the countdown below changes the race's own counters.
    int& right = RunV.gRacRunCamRightBoom[horse];
    int& left = RunV.gRacRunCamLeftBoom[horse];
    int& swing = lHorseLRBoomMoveZ[horse];
    float& tilt = lHorseLRBoomRotZ[horse];
    if (right + left < 1) {
        swing = 0;
        tilt = approach(tilt, 0, perSecond);
        return;
    }
    if (swing == 0) {
        swing = right >= 1 ? 1 : 2;
        tilt = 0;
    }
    const float end = swing == 1 ? 0.5f : -0.5f;
    tilt = approach(tilt, end, perSecond);
    // Turns the swing round, 1 to 2 or 2 to 1. The exact comparison needs approach to land on end
    // itself.
    if (tilt == end) swing = 3 - swing;
    // Counts calls, not seconds, and right runs out before left begins: 2 and 1 last three calls,
    // and the next one starts the return to level.
    --(right >= 1 ? right : left);
}
