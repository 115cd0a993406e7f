// Draws a race of the calendar in the cells of a table. `group` is its race list, `race` its number in that list.
#pragma once

#include "frame/draw.h"

namespace RaceF {

platform::Texture gradeIcon(int group, int race);  // none for a race without a grade
platform::Texture placeIcon(int place);            // the medals of the first three

// The distance on the colour of its going, 102 wide.
class DistanceCell {
  public:
    void draw(int group, int race, int left, int top) const;

  private:
    platform::Texture TexBR_bar_w102_grass = platform::Picture::load("BR_bar_w102_grass");
    platform::Texture TexBR_bar_w102_mud = platform::Picture::load("BR_bar_w102_mud");
};

}  // namespace RaceF
