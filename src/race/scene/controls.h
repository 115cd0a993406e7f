// The rider's controls: four buttons, the arrow keys and the tilt of the phone become the digits of the rider's
// actions. The large buttons push and hold, and in the home straight they are the whip; the small ones steer in the
// last bend.
#pragma once

#include <array>

#include "frame/button.h"
#include "race/engine/race_clock.h"
#include "race/scene/race_sounds.h"
#include "race/scene/whip_rhythm.h"

namespace MainF {

class Controls {
  public:
    Controls(const RaceClock& clock, WhipRhythm& rhythm, RaceSounds& sounds)
        : clock(clock), rhythm(rhythm), sounds(sounds) {}

    void Draw_Button();
    void MouseUp(const ControlF::Press& press);
    void KeyboardUp();
    void DeviceGryo();

    void takeTiltCentre();                      // as the phone is held now, the horse runs straight
    void spendUpKey() { keyHeld[up] = false; }  // or letting it go would push
    void showAction(char digit);                // lights its button; a whip is heard

  private:
    enum Side { left, right, up, down };  // in the order of the arrow keys

    void work(Side side);
    void steer(Side side);
    void drawButton(Side side, const platform::Texture& picture) const;
    void explainButtons() const;
    void drawTiltHint();
    void watchKeys();

    const RaceClock& clock;
    WhipRhythm& rhythm;
    RaceSounds& sounds;

    std::array<Button, 4> ButControl{{{{290, 320, 105, 105}, nullptr, [this] { steer(left); }, nullptr},
                                      {{568, 320, 105, 105}, nullptr, [this] { steer(right); }, nullptr},
                                      {{700, 350, 195, 195}, nullptr, [this] { work(up); }, nullptr},
                                      {{70, 350, 195, 195}, nullptr, [this] { work(down); }, nullptr}}};
    std::array<float, 4> lControlInterval{};  // ms that each button still shines
    std::array<bool, 4> keyHeld{}, keyReleased{};

    float lGryoCenter = 0;
    float liphone_iconAngle = 0;
    bool iconTurnsBack = false;

    using Picture = platform::Picture;
    platform::Texture TexRA_btn_fast = Picture::load("RA_btn_fast");
    platform::Texture TexRA_btn_slow = Picture::load("RA_btn_slow");
    platform::Texture TexRA_btn_left = Picture::load("RA_btn_left");
    platform::Texture TexRA_btn_right = Picture::load("RA_btn_right");
    platform::Texture TexRA_btn_whip_L = Picture::load("RA_btn_whip_L");
    platform::Texture TexRA_btn_whip_R = Picture::load("RA_btn_whip_R");
    platform::Texture TexRA_btn_light_1 = Picture::load("RA_btn_light_1");
    platform::Texture TexRA_btn_light_2 = Picture::load("RA_btn_light_2");
    platform::Texture TexRA_iphone_icon = Picture::load("RA_iphone_icon");
    platform::Texture TexSP_tag_speed_explain = Picture::load("SP_tag_speed_explain");
};

// Whether the finger is on this area. A button learns of its touch only after it was drawn, so this is how it is shown
// pressed at once.
bool fingerOn(Area area);

}  // namespace MainF
