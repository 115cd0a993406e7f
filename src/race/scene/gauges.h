// The rider's instruments: speed with the band of the right pace, power for the finish, stamina, place and distance.
#pragma once

#include "platform/picture.h"

namespace MainF {

class Gauges {
  public:
    Gauges();
    void Draw_SpeedPowerbar();

  private:
    void drawSpeed();
    void drawTopPower();
    void drawStamina();
    void drawPaceBand();
    void warnOfPace();
    void drawRemainingDistance();
    void aimAtPace(float pace);

    // Shares of their bars; "Cur" is what is shown, and follows softly.
    float lSPLevel = 0, lSPCurLevel = 0;
    float lAPCurLevel = 1;
    float lSpPerLevel1 = 0, lSpPerLevel2 = 0, lSpCurPerLevel1 = 0, lSpCurPerLevel2 = 0;  // upper and lower edge

    float lAPMaxLevel = 0;                    // the top power that was left when its bar appeared
    float lSpLevelShrinkInterval = 0;         // ms that the band has blinked
    float lLast100_Shrink_Internal = 0;       // ms that the distance has blinked
    float lDisplaySpeedSlowFastInterval = 0;  // ms outside the band

    using Picture = platform::Picture;
    platform::Texture TexSP_PWR_bg = Picture::load("SP_PWR_bg");
    platform::Texture TexSP_SP_bar = Picture::load("SP_SP_bar");
    platform::Texture TexSP_GREEN_bar = Picture::load("SP_GREEN_bar");
    platform::Texture TexSP_PWR_bar = Picture::load("SP_PWR_bar");
    platform::Texture TexSP_ST_bg = Picture::load("SP_ST_bg");
    platform::Texture TexSP_ST_bar = Picture::load("SP_ST_bar");
    platform::Texture TexSP_style_place_bg = Picture::load("SP_style_place_bg");
    platform::Texture TexSP_style_arrow = Picture::load("SP_style_arrow");
    platform::Texture TexSP_tag_warning = Picture::load("SP_tag_warning");
    platform::Texture TexSP_guideline_zoom_in_2 = Picture::load("SP_guideline_zoom_in_2");
    platform::Texture TexSP_guideline_zoom_in_SP_bar_2 = Picture::load("SP_guideline_zoom_in_SP_bar_2");
};

}  // namespace MainF
