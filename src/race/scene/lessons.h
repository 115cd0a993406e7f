// The three boxes in which the first level teaches the start, the pace and the whip. A tap on one closes it.
#pragma once

#include "frame/button.h"

namespace MainF {

class Lessons {
  public:
    void draw() const;
    bool touch(const ControlF::Press& press);  // true: a lesson has been closed

  private:
    static void close();
    void Draw_Staring_Learning() const;
    void Draw_SpeedControl_Learning() const;
    void Draw_Whip_Learning() const;

    platform::Texture TexWH_guideline_ready_bar_w400 = platform::Picture::load("WH_guideline_ready_bar_w400");
    platform::Texture TexWH_guideline_SP_step = platform::Picture::load("WH_guideline_SP_step");
    platform::Texture TexWH_guideline_horsewhip_hit = platform::Picture::load("WH_guideline_horsewhip_hit");

    Button ButLearningClose{{234, 315, 492, 232}, nullptr, close, &SoundF::AudClick, true};
};

}  // namespace MainF
