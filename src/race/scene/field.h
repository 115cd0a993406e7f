// The twelve horses and jockeys on the track, with their shadows and what their hooves throw up.
#pragma once

#include "race/engine/race_clock.h"
#include "race/scene/mount.h"
#include "race/scene/track_mapping.h"

namespace MainF {

class Field {
  public:
    Field() { Prepare_HorseJockey(); }

    void show(const RaceClock& clock, TrackMapping& track, bool raceWaits);  // one frame
    void gallopAtOnce();                                                     // when a replay begins

  private:
    void Prepare_HorseJockey();
    void glideBetweenTicks(const RaceClock& clock, TrackMapping& track);
    void showBonus(const TrackMapping& track);

    Runners<Mount> mounts;
    Runners<platform::Object> ObjHorseShadow, ObjHorseFootEffect;
    platform::Object ObjWind = platform::Object::find("Speed Particle_Blue");
    platform::Object ObjFire = platform::Object::find("Speed Particle_Red");

    struct Tick {
        Runners<float> hor, ver;
        bool operator==(const Tick&) const = default;
    };
    Tick before, last;
    float ticks = 1;  // between the two
    float share = 1;  // how much of that way is shown, 0 to 1
};

}  // namespace MainF
