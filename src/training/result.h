// What a training has changed in the selected horse, row by row.
#pragma once

#include "frame/draw.h"

namespace MainScrF {

class UpDownArrows {
  public:
    void DrawUpDownArrow(float lNewValue, float lOldValue, int lLeft, int lTop) const;  // draws none if they are equal

  private:
    platform::Texture TexMA_arrow_power_up = platform::Picture::load("MA_arrow_power_up");
    platform::Texture TexMA_arrow_power_down = platform::Picture::load("MA_arrow_power_down");
};

class TrainingResult {
  public:
    void Draw_TrainingResult();

  private:
    using Texture = platform::Texture;

    void drawValues(int horse);
    void drawBars(int horse);
    int beginRow(const Texture& ground, std::string_view label, float now = 0, float before = 0);  // returns its top
    void drawBar(const Texture& bar, int top, float now, float before) const;
    void drawGain(const Texture& bar, int top, float now, float before) const;
    bool blinkOn() const { return lResultInterval <= 500; }

    float lResultInterval = 0;  // 0 to 1000 milliseconds: the bars blink once a second
    int height = 0;             // of the rows so far

    UpDownArrows arrows;
    Texture TexMA_table_bar5 = platform::Picture::load("MA_table_bar5");
    Texture TexMA_table_bar8 = platform::Picture::load("MA_table_bar8");
    Texture TexMA_power_bar1 = platform::Picture::load("MA_power_bar1");
    Texture TexMA_power_bar2 = platform::Picture::load("MA_power_bar2");
    Texture TexMA_power_bar3 = platform::Picture::load("MA_power_bar3");
    Texture TexMA_power_bar5 = platform::Picture::load("MA_power_bar5");
    Texture TexMA_style_arrow1 = platform::Picture::load("MA_style_arrow1");
};

}  // namespace MainScrF
