// The rhythm of the home straight: horseshoes run along a bar, and a stroke is good when one lies under the whip. This
// only teaches the beat: whether a stroke is good here changes nothing in the race.
#pragma once

#include "platform/picture.h"

namespace MainF {

class WhipRhythm {
  public:
    void Draw_WhipHint();
    void strike(bool rightHand);

  private:
    void drawSigns();

    float lHitHintX = 0;  // of the first horseshoe; 0 until the bar is shown

    // For how many ms each is still shown.
    float lHitWhipInterval = 0;
    float lHitHintShrinkInterval = 0, lHitMissShrinkInterval = 0;
    float lHitHintWordShrinkInterval = 0, lHitMissWordShrinkInterval = 0;

    using Picture = platform::Picture;
    platform::Texture TexWH_rhythm_bar = Picture::load("WH_rhythm_bar");
    platform::Texture TexWH_rhythm_bar_sign = Picture::load("WH_rhythm_bar_sign");
    platform::Texture TexWH_rhythm_bar_horsewhip = Picture::load("WH_rhythm_bar_horsewhip");
    platform::Texture TexWH_rhythm_bar_horsewhip_hit = Picture::load("WH_rhythm_bar_horsewhip_hit");
    platform::Texture TexWH_rhythm_bar_hit_boom = Picture::load("WH_rhythm_bar_hit_boom");
    platform::Texture TexWH_rhythm_bar_hit_light = Picture::load("WH_rhythm_bar_hit_light");
    platform::Texture TexWH_rhythm_bar_hit_miss = Picture::load("WH_rhythm_bar_hit_miss");
    platform::Texture TexWH_rhythm_bar_good = Picture::load("WH_rhythm_bar_good");
    platform::Texture TexWH_rhythm_bar_miss = Picture::load("WH_rhythm_bar_miss");
};

bool whipRhythmShown();            // from just before the home straight, unless the race gives no help
bool stillShown(float& interval);  // while ms are left; takes this frame off them

}  // namespace MainF
