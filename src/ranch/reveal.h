// The moment of luck: the best horse of a draw walks out of the dark. Its grade chooses the light and the fireworks.
#pragma once

#include "platform/scene.h"

namespace BuyHorseF {

class Reveal {
  public:
    static constexpr float length = 15'000;  // milliseconds

    Reveal();

    void PrepareAnimation(int lGrade, int lHR, int lHair);

    enum View { unseen, inWindow, fullScreen };
    void update(View view);  // in every update step; nothing is filmed while it is unseen
    void Draw_FullScreenAnimation() const;
    void drawWindow() const;

    float seconds() const { return time; }

  private:
    void film(View view);
    void moveCamera();

    using Object = platform::Object;
    Object ObjBuyHrFX_4S = Object::find("BuyHrFX_4S");
    Object ObjBuyHrFX_5S = Object::find("BuyHrFx_5S");
    Object ObjBuyHrFX_6S = Object::find("BuyHrFx_6S");
    Object ObjCameraMovement = Object::find("CameraMovement");
    Object ObjHorseDummy = Object::find("HorseDummy");
    Object ObjParticleLight00 = Object::find("ParticleLight00");
    Object ObjParticleLight01 = Object::find("ParticleLight01");
    Object camera = ObjCameraMovement.child("RevealCamera");
    Object runway = ObjHorseDummy.child("Runway");
    Object sun = Object::find("Directional light");
    Object show, burst, wheel, beams, fountains;  // parts of the effect for the horse's grade

    platform::Texture RTBuyHorse;
    float time = 0;  // seconds since the horse came in
};

}  // namespace BuyHorseF
