// The runner that gallops past in the television of a race card. A screen holds one as a member; it brings its own 3D
// objects into the scene.
#pragma once

#include "platform/scene.h"

class Parade {
  public:
    Parade();

    void ChangeDispHorse(int lHorseNo, int cloth);  // after RaceCardF::PrepareShirtTexture; see PubF::getClothColor
    void update(bool inSight);                      // in every update step; out of sight it costs nothing
    void draw(int left, int top) const;             // 455 x 304

  private:
    platform::Object ring, camera, track, ObjHorseRenderer, ObjJockeyRenderer;
    platform::Texture RTParadeRing;
    float covered = 0;  // metres
};
