// What a race sounds like: the gate, hooves, a crowd that swells in the home straight, the whip, and the replay's
// music.
#pragma once

#include "frame/sound.h"

namespace MainF {

class RaceSounds {
  public:
    RaceSounds();

    void SoundControl();  // in every frame in which the race moves
    void ding();
    void startBell();
    void PlayWhip();

  private:
    void cheer();
    void playBonus();
    void playReplayMusic(bool pastPost);

    platform::SoundClip AudHorseRun, AudRacingStart, AudStandOpen, AudDing, Audwhip1, AudRunningBG;
    platform::SoundClip AudPeopleBG, AudFire, AudWind;  // at the high display level

    float lPlayWhipInterval = 0;        // ms until the whip is heard again
    float lLastPeopleSoundVolume2 = 0;  // the crowd's steady roar,
    float lLastPeopleSoundVolume = 0;   //   and the swell on top of it
    bool swellFalls = false;
    float lLastPeopleRandomInterval = 0;  // seconds of cheering so far
    float lRunningSoundVolume = 0;
    bool lFireSoundStart = false;
};

}  // namespace MainF
