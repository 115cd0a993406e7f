/*
 * Chooses the race's clips when it is built and then, frame by frame, sets which of them sound and
 * how loud. SoundControl is the centre: a replay told by text gets music alone, any other race
 * gets hooves and, at display level 2, the crowd near the finish. The volumes are kept between
 * frames, so each call moves them one step on.
 */
#include "race/scene/race_sounds.h"

#include <utility>

#include "frame/session.h"
#include "race/engine/course.h"
#include "race/engine/easing.h"
#include "race/engine/race_clock.h"

namespace MainF {
namespace {

using platform::loadSound;
using SoundF::SoundPlay;

// The crowd's clip runs on two channels, so that its steady roar and its swell can have separate
// volumes.
enum Channel { effects, music, crowd, crowdSwell, wind, fire };
constexpr bool lasting = true;

bool gradeOneOrTwo() {
    return RunV.gRacClass == 7 || RunV.gRacClass == 8;
}

platform::SoundClip PrepareReplayMusic() {
    // Asked first, so it outranks the class.
    if (RunV.gRacINT == 1) return loadSound("replay01_22050_stereo");
    if (RunV.gRacClass == 8) return loadSound("replay04_22050_stereo");
    return loadSound(RunV.gRacClass == 7 ? "replay03_22050_stereo" : "replay02_22050_stereo");
}

void fade(float& volume, float target, float perSecond) {
    volume = RunF::approach(volume, target, perSecond, RunV.gTimeElapsed);
}

}  // namespace

RaceSounds::RaceSounds()
    : AudHorseRun(loadSound(RunV.gRacLand == kShaTinDirt ? "Horse1_dirt" : "Horse1")),
      AudRacingStart(loadSound("RacingStart")),
      AudStandOpen(loadSound("StandOpen")),
      AudDing(loadSound("Ding")),
      Audwhip1(loadSound("whip1")),
      AudRunningBG(PrepareReplayMusic()) {
    // These three clips stay empty at other levels, so whatever plays them must check the level
    // first.
    if (PubF::gDisplayLevel != 2) return;
    AudPeopleBG = loadSound("PeopleBG");
    AudFire = loadSound("Fire");
    AudWind = loadSound("Wind");
}

void RaceSounds::ding() {
    SoundPlay(music, AudDing, 1);
}

void RaceSounds::startBell() {
    if (PubF::gDisplayLevel == 2) SoundPlay(crowd, AudRacingStart, 0.5f);
    SoundPlay(effects, AudStandOpen, 1);
}

void RaceSounds::PlayWhip() {
    if (!RunV.gRacControlView || PubF::gDisplayLevel != 2 || lPlayWhipInterval > 0) return;
    SoundPlay(effects, Audwhip1, 0.6f);
    lPlayWhipInterval = 400;  // less than from one horseshoe to the next
}

void RaceSounds::SoundControl() {
    // Counts down only while the race moves, as the scene makes no call while it waits.
    if (lPlayWhipInterval > 0) lPlayWhipInterval -= RunV.gTimeElapsed;
    const float hor = RunV.gRacControlView ? riddenHor() : leaderHor();
    if (RunV.gRacMode == kReplayText) return playReplayMusic(hor > RunF::post());
    if (RunV.gRacStatus < kRaceRunning) return;

    SoundPlay(music, AudHorseRun, 0.2f, lasting);
    // The crowd starts 5000 before the home straight's mark, and cheer and playBonus are reached
    // only at level 2.
    if (PubF::gDisplayLevel != 2 || hor < RunV.gRacRunDistance[4] - 5000) return;
    if (hor <= RunF::post()) {
        cheer();
        playBonus();
        return;
    }
    // Past the post both crowd channels follow the swell's volume down; from 0.3 that takes about
    // three seconds.
    fade(lLastPeopleSoundVolume, 0, 0.1f);
    if (lLastPeopleSoundVolume <= 0) return;
    for (const Channel channel : {crowd, crowdSwell}) SoundPlay(channel, AudPeopleBG, lLastPeopleSoundVolume, lasting);
}

void RaceSounds::cheer() {
    fade(lLastPeopleSoundVolume2, 0.2f, 0.1f);
    SoundPlay(crowd, AudPeopleBG, lLastPeopleSoundVolume2, lasting);
    // The swell joins after one second of the roar.
    if (lLastPeopleRandomInterval < 1) {
        lLastPeopleRandomInterval += RunV.gTimeElapsed / 1000;
        return;
    }
    const float turn = swellFalls ? 0.2f : 0.3f;
    fade(lLastPeopleSoundVolume, turn, 0.1f);
    // The swell first climbs from 0 to 0.3, then wanders between 0.2 and 0.3. The test for
    // equality needs fade to land exactly on its target.
    if (lLastPeopleSoundVolume == turn) swellFalls = !swellFalls;
    SoundPlay(crowdSwell, AudPeopleBG, lLastPeopleSoundVolume, lasting);
}

void RaceSounds::playBonus() {
    if (!RunV.gRacControlView) return SoundF::StopSound(wind);
    const int level = RunV.gRacRunWind[RunV.gRacUserControlHorse];
    if (level >= 2) SoundPlay(wind, AudWind, level == 2 ? 0.5f : 0.8f, lasting);
    // The flag lets the fire sound once in a race, however often the level is reached again.
    if (level >= 3 && !std::exchange(lFireSoundStart, true)) SoundPlay(fire, AudFire, 0.8f);
}

void RaceSounds::playReplayMusic(bool pastPost) {
    if (pastPost) {
        fade(lRunningSoundVolume, 0, 0.4f);
    } else {
        // Set afresh in each frame before the post, so the fade starts from 0.4 and lasts about a
        // second.
        lRunningSoundVolume = 0.4f;
    }
    SoundPlay(effects, AudRunningBG, lRunningSoundVolume + (gradeOneOrTwo() ? 0.4f : 0), lasting);
}

}  // namespace MainF
