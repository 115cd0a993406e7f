// What both directors do alike: follow the leader, glide from one shot to the next, and place the camera.
#include "race/scene/camera_director.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <glm/mat3x3.hpp>
#include <glm/trigonometric.hpp>

#include "frame/effects.h"
#include "frame/grid.h"
#include "platform/scene.h"
#include "race/engine/course.h"
#include "race/engine/easing.h"
#include "race/scene/course_plan.h"

namespace {

// Runs `step(target, current, rate)` for each number of a framing.
template <class Step>
void forEachValue(const Framing& target, Framing& now, Framing& rate, Step step) {
    step(target.distance, now.distance, rate.distance);
    step(target.view, now.view, rate.view);
    for (int axis = 0; axis < 3; ++axis) {
        step(target.offset[axis], now.offset[axis], rate.offset[axis]);
        step(target.lookOffset[axis], now.lookOffset[axis], rate.lookOffset[axis]);
    }
}

// The shots are framed for the shape of the grid. A narrower screen shows more sky and ground, and no less of the
// field.
float widened(float degrees) {
    const float wide = PubF::AWidth(1), high = PubF::AHeight(1);
    if (high <= wide) return degrees;
    return 2 * glm::degrees(std::atan(std::tan(glm::radians(degrees / 2)) * high / wide));
}

// Width divided by height of the picture: 1.5 on the grid, and more on a phone.
float shapeOfShot() {
    return 1.5f * std::max(PubF::AWidth(1) / PubF::AHeight(1), 1.0f);
}

}  // namespace

Framing beside(float heading, glm::vec3 camera, glm::vec3 aim, float view) {
    const glm::vec3 ahead(std::sin(glm::radians(heading)), 0, std::cos(glm::radians(heading)));
    const glm::mat3 onPlan(ahead, {0, 1, 0}, {-ahead.z, 0, ahead.x});
    return standingAt(onPlan * camera, onPlan * aim, view);
}

Framing aheadOfTheField(float heading) {
    return beside(heading, {1000, 220, 680}, {-1120, 150, 60}, 68);
}

Framing nearTheLeader(float heading) {
    return beside(heading, {800, 110, 560}, {-900, 290, 30}, 60);
}

Framing besideThePost(float heading) {
    return beside(heading, {350, 190, 1200}, {-680, 350, -400}, 80);
}

// Begins a frame, and returns how far the leader has got. The camera aims at the rail, and beyond `aimFrom`, where the
// run home begins, at a line beside it. It leaves that aim only as far as it must to keep the leader in the picture.
float CameraDirector::followLeader(float aimFrom) {
    float hor = 0;
    lCCHorSortNo = 1;
    for (int horse = 1; horse <= RaceF::gNoofRacingHorse; ++horse) {
        if (lShownHor[horse] <= hor) continue;
        hor = lShownHor[horse];
        lCCHorSortNo = horse;
    }
    const float restsAt = hor <= aimFrom ? 0 : RunF::CheckShatin1000() ? 1450 : 250;
    const float reach = std::clamp(1000 - hor / 28, 400.0f, 1000.0f);
    float sum = 0, weights = 0;
    for (int horse = 1; horse <= RaceF::gNoofRacingHorse; ++horse) {
        // A runner that closes in on the leader draws the camera towards itself before it takes the lead.
        const float weight = std::max(1 - (hor - lShownHor[horse]) / 150, 0.0f), ver = lShownVer[horse];
        sum += weight * std::clamp(restsAt, ver - reach, ver + 100);
        weights += weight;
    }
    lCCTargetVer = sum / weights;
    lCCCamStop = false;
    lCCSecond = 0;
    return hor;
}

void CameraDirector::take(const Shot& shot, glm::vec3 towards) {
    lCCStatus = shot.number;
    lCCTarget = shot.framing;
    lCCSecond = shot.seconds;
    lCCCamPosVector = towards;
}

// Shots that follow one another, the first of them at `from`. Before and after them the shot stays as it is.
void CameraDirector::takeFirst(float hor, float from, glm::vec3 towards, std::initializer_list<Cue> cues) {
    if (hor < from) return;
    for (const Cue& cue : cues) {
        if (hor <= cue.until) return take(cue.shot, towards);
    }
}

void CameraDirector::hold(glm::vec3 place, glm::vec3 lookAt, float view) {
    lCCCamStop = true;
    lCCOldPos = place;
    lCCOldLookAt = lookAt;
    lCCCur.view = view;
    lCCSecond = 0;
}

// The picture stays as it was when the leader reached the line.
void CameraDirector::standStill(int shot) {
    hold(lCCOldPos, lCCOldLookAt, lCCCur.view);
    lCCStatus = shot;
}

// Shots with the same number count as one: the second keeps the rates of the first.
void CameraDirector::ease() {
    const bool newShot = lCCStatus != lCCOldStatus;
    lCCOldStatus = lCCStatus;
    // The sideways movement is smoothed twice, so that it begins as gently as it ends.
    lCCCut = newShot && lCCSecond == 0;
    const float share = lCCCut ? 1 : 1 - std::exp(-RunV.gTimeElapsed / 300);
    lCCEasedVer += (lCCTargetVer - lCCEasedVer) * share;
    lCCHorVer += (lCCEasedVer - lCCHorVer) * share;
    forEachValue(lCCTarget, lCCCur, lCCFlag, [&](float target, float& now, float& rate) {
        if (newShot) rate = RunF::CalFlagBySecond(target, now, lCCSecond);
        now = RunF::CalNewCur(target, now, rate, lCCSecond, RunV.gTimeElapsed);
    });
}

// The view that holds all who may still win in the run home, however far apart they run. In a replay the director knows
// the winner.
float CameraDirector::viewOfFight() const {
    constexpr float widest = 110, aroundHorse = 130;
    const float leader = lShownHor[lCCHorSortNo], toGo = RunF::post() - leader;
    if (toGo > 40000) return 0;
    const bool playback = RunV.gRacMode == kReplayText;
    const float catchable = playback ? 0 : 400 + toGo / 25, shape = shapeOfShot();
    const glm::vec3 sight = lCCOldLookAt - lCCOldPos;
    const glm::vec2 ahead = glm::normalize(glm::vec2(sight.x, sight.z));
    float view = 0;
    for (int n = 1; n <= RaceF::gNoofRacingHorse; ++n) {
        const bool wins = playback && n == RunV.gRacRunResult[1];
        const float behind = leader - lShownHor[n];
        const float weight = wins ? 1 : std::clamp(1 - (behind - catchable) / 400, 0.0f, 1.0f);
        const glm::vec2 way(lHorsePos[n].x - lCCOldPos.x, lHorsePos[n].z - lCCOldPos.z);
        const float depth = glm::dot(way, ahead), aside = std::abs(way.x * ahead.y - way.y * ahead.x) + aroundHorse;
        if (depth <= 0) continue;
        const float needed = 4 * glm::degrees(std::atan(aside / depth / shape));
        view = std::max(view, weight * std::min(needed, widest));
    }
    return view;
}

void CameraDirector::placeCamera() {
    const bool happyValley = RunV.gRacLand == kHappyValley;
    if (!lCCCamStop) {
        ease();
        if (happyValley) {
            CalHVActualHorPosition(lCCHorSortNo, lShownHor[lCCHorSortNo], lCCHorVer);
            lCCNewLookAt.y *= 100;
        } else {
            CalActualHorPosition(lCCHorSortNo, lShownHor[lCCHorSortNo], lCCHorVer);
        }
        lCCOldPos =
            PubF::MovePointBetweenVector(lCCCamPosVector, lCCNewLookAt, std::int64_t(lCCCur.distance)) + lCCCur.offset;
        lCCOldLookAt = lCCNewLookAt + lCCCur.offset + lCCCur.lookOffset;
        // The view widens quickly and narrows slowly. Otherwise a rival that comes and goes would make it zoom in and
        // out.
        const float change = viewOfFight() - lCCFight;
        lCCFight += change * (lCCCut ? 1 : 1 - std::exp(-RunV.gTimeElapsed / (change > 0 ? 500 : 3000)));
        lCCCut = false;
    }
    gMainCamPos = happyValley ? lCCOldPos / 100.0f : plan::shaTinScene(lCCOldPos);
    gMainCamLookAt = happyValley ? lCCOldLookAt / 100.0f : plan::shaTinScene(lCCOldLookAt);
    platform::Object camera = platform::mainCamera();
    camera.setPosition(gMainCamPos);
    camera.lookAt(gMainCamLookAt);
    camera.setFieldOfView(widened(std::max(lCCCur.view, lCCFight) * 0.5f));
}
