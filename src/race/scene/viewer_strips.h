// What a viewer has along the bottom edge, from the start until the last 100 m: who leads, and how the bets stand.
#pragma once

#include "frame/textures.h"
#include "race/engine/race_state.h"

namespace MainF {

// The first eight, with silks, numbers and names.
class PositionStrip {
  public:
    PositionStrip();
    void Draw_BottomNo() const;

    bool lDisplayJockey = false;  // the players' names in place of the horses'

  private:
    platform::Texture TexRB_cell = platform::Picture::load("RB_cell");
    platform::Texture TexRB_Mine = platform::Picture::load("RB_Mine");
    platform::Texture TexRB_OtherP = platform::Picture::load("RB_OtherP");
    Runners<platform::Texture> TexRB_no;
};

// The runners and pairs that the viewer has backed. Those that would win now blink.
class BetStrip {
  public:
    void Draw_BetInfo();

  private:
    void drawSingles(const platform::Texture& tag, const Runners<int>& stakes, int places);
    void drawPairs(const platform::Texture& tag, const Runners<Runners<int>>& stakes, int places);
    void drawTag(const platform::Texture& tag);
    void drawEntry(int first, int second, bool winning);

    float lShrinkInterval = 0;  // ms into a blink
    int x = 0;                  // where the next entry goes

    using Picture = platform::Picture;
    platform::Texture TexRB_bottom_bar_960x32 = Picture::load("RB_bottom_bar_960x32");
    platform::Texture TexRB_bet_tag_W = Picture::load("RB_bet_tag_W");
    platform::Texture TexRB_bet_tag_P = Picture::load("RB_bet_tag_P");
    platform::Texture TexRB_bet_tag_Q = Picture::load("RB_bet_tag_Q");
    platform::Texture TexRB_bet_tag_PQ = Picture::load("RB_bet_tag_PQ");
};

}  // namespace MainF
