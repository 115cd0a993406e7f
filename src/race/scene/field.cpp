/*
 * Brings the runners' race positions to the screen as horses, jockeys, shadows and hoof effects.
 * The constructor binds the scene objects once, and show() then runs for a frame. It first blends
 * the last two race states into the shown positions in the TrackMapping, then maps and places each
 * runner and lets its Mount choose the animation. The bonus effect comes last, because it needs
 * the ridden horse's place of this frame.
 */
#include "race/scene/field.h"

#include <cmath>

#include "frame/compositing.h"
#include "frame/session.h"
#include "race/card/card.h"
#include "race/engine/course.h"
#include "race/engine/race_state.h"
#include "world/runner_pictures.h"

namespace MainF {
namespace {

using platform::Object;
using platform::Texture;

constexpr int kField = RaceF::gNoofRacingHorse;

const Texture& coat(int n) {
    using namespace RaceCardF;
    return RaceCardF::coatOf(n, PubF::getClothColor(gCur_RaceInt, gCur_RaceClass, gCur_RaceSeries), RunV.gRacHORHR[n]);
}

void put(Object object, glm::vec3 place, glm::vec3 angles) {
    object.setPosition(place);
    object.setAngles(angles);
}

}  // namespace

void Field::Prepare_HorseJockey() {
    // The entry of jockey 1 is the sign that the shirts have been prepared.
    if (!RaceCardF::TexJockey[1]) RaceCardF::PrepareShirtTexture();
    for (int n = 1; n <= kField; ++n) {
        // Scene objects carry the runner's number at the end of their names, as in "RaceHorse3".
        const auto find = [n](const std::string& name) { return Object::find(name + PubF::CStr(n)); };
        mounts[n] = {n, find("RaceHorse"), find("Ridder")};

        Object horse = find("Horse_Model");
        horse.setPicture(0, coat(n));
        horse.setPicture(1, PubF::maneTexture(RunV.gRacHORHair[n]));
        find("Ridder_Model").setPicture(0, RaceCardF::TexJockey[n]);

        ObjHorseShadow[n] = find("HorseShadow");
        ObjHorseShadow[n].setLocalScale({0.13f, 1, 0.6f});
        ObjHorseShadow[n].setPicture(0, PubF::TexHorse_Shadow);

        Object hooves = find("GrassParticleNPC");
        hooves.setActive(false);
        if (RunV.gRacLand == kShaTinDirt) {
            hooves.setEmissionRate(0);
            hooves.child("Sand").setActive(true);
        }
        // At other display levels the entry stays a default Object, on which show() still calls
        // put() and setActive().
        if (PubF::gDisplayLevel == 2) ObjHorseFootEffect[n] = hooves;
    }
    ObjWind.setActive(false);
    ObjFire.setActive(false);
}

void Field::show(const RaceClock& clock, TrackMapping& track, bool raceWaits) {
    glideBetweenTicks(clock, track);
    for (int n = 1; n <= kField; ++n) {
        const float hor = RunV.gRacRunHor[n];
        // Positions count 100 to the metre. The correction by CalDispHor() begins 50 m before the
        // post.
        RunV.gRacRunActualHor[n] = hor < RunF::post() - 5000 ? hor : hor - RunF::CalDispHor(n);
        if (RunV.gRacLand == kHappyValley) {
            track.CalHVActualHorPosition(n);
        } else {
            track.CalActualHorPosition(n);
        }
        const glm::vec3 place = track.scenePosition(n), upright(0, track.lHorseRot[n].y, 0);
        Mount& mount = mounts[n];
        put(mount.gRunHorse, place, track.sceneAngles(n));
        put(mount.gRunJockey, place, track.sceneAngles(n));
        put(ObjHorseShadow[n], place + glm::vec3(0, 0.01f, 0), upright);
        put(ObjHorseFootEffect[n], place, upright);
        ObjHorseFootEffect[n].setActive(RunV.gRacStatus >= kRaceRunning && hor > 0 && !raceWaits);

        mount.ChangeAnimationAction(clock.lGateDelateCount);
        mount.ChangeAnimationSpeed(raceWaits);
    }
    showBonus(track);
}

// The race moves 22 times a second. The picture runs one tick behind it, and so can move in every frame.
void Field::glideBetweenTicks(const RaceClock& clock, TrackMapping& track) {
    const float period = clock.lRunIntervalFlag;
    if (const Tick now{RunV.gRacRunHor, RunV.gRacRunVer}; now != last) {
        constexpr float longestStride = 1000;
        // Horse 1 stands for the field. If it moved more than 10 m, or the race is not yet
        // running, the field is set down at once instead of gliding there.
        const bool jumped = RunV.gRacStatus < kRaceRunning || std::abs(now.hor[1] - last.hor[1]) > longestStride;
        before = jumped ? now : last;
        last = now;
        ticks = float(std::max(clock.lTicks, 1));
        // The way from before to last may cover several ticks. With 2 ticks and a quarter of a
        // period gone, the share is 1 - 0.75 / 2 = 0.625, which is one tick behind the clock.
        share = 1 - (1 - clock.lRunInterval / period) / ticks;
    } else {
        share += RunV.gTimeElapsed / period / ticks;
    }
    // If the next tick is late, the runners hold their last place and do not run past it.
    share = std::min(share, 1.0f);
    for (int n = 1; n <= kField; ++n) {
        track.lShownHor[n] = std::lerp(before.hor[n], last.hor[n], share);
        track.lShownVer[n] = std::lerp(before.ver[n], last.ver[n], share);
    }
}

// Wind or fire round the ridden horse, when it has earned the bonus of the home straight.
void Field::showBonus(const TrackMapping& track) {
    const int ridden = RunV.gRacUserControlHorse;
    const bool seen = PubF::gDisplayLevel == 2 && RunV.gRacControlView && fieldIsRacing();
    const int level = seen ? RunV.gRacRunWind[ridden] : 0;
    ObjWind.setActive(level == 2);
    ObjFire.setActive(level > 2);
    if (level < 2) return;
    put(level == 2 ? ObjWind : ObjFire, track.scenePosition(ridden), track.sceneAngles(ridden));
}

void Field::gallopAtOnce() {
    for (int n = 1; n <= kField; ++n) mounts[n].gallopAtOnce();
}

}  // namespace MainF
