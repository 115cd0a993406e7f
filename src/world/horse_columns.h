// The columns of the tables that list the player's horses. Each screen picks the columns that it shows.
#pragma once

#include "frame/column_table.h"
#include "frame/session.h"

namespace MainScrF {

void drawListPage(int page, int left, int top);  // "2/3", on the button that turns the pages of a list of horses

// Yellow in the coin championship. Below VIP 2, blue for a horse that came from another player: it may not enter the
// horse championship or the horse-king contest.
platform::Color nameColor(int horse);

// "Racing", "Entered" and the like.
class RacingStamps {
  public:
    const platform::Texture& of(int horse) const;  // empty for a horse without an entry

  private:
    platform::Texture TexLC_memu_stamp_1 = platform::Picture::load("LC_memu_stamp_1" + PubF::gLangStr);
    platform::Texture TexLC_memu_stamp_2 = platform::Picture::load("LC_memu_stamp_2" + PubF::gLangStr);
    platform::Texture TexLC_memu_stamp_3 = platform::Picture::load("LC_memu_stamp_3" + PubF::gLangStr);
};

// Draws a horse's weight. Outside the horse's best range it has a colour and an arrow.
class WeightMark {
  public:
    void draw(int horse, Area number, int arrowLeft, int arrowTop) const;

  private:
    platform::Texture TexMA_arrow_up = platform::Picture::load("MA_arrow_up");
    platform::Texture TexMA_arrow_down = platform::Picture::load("MA_arrow_down");
};

int runningStyle(int horse);  // 1 leads to 4 comes from behind; 0 unknown

namespace column {

TableColumn number(bool redFirst = false);  // gold in the horse-king contest, red in the horse championship
TableColumn name();
TableColumn rating();
TableColumn condition();
TableColumn training();  // for the current race
TableColumn speedAndPower();
TableColumn skills();
TableColumn distance();
TableColumn style();
TableColumn sex();
TableColumn age();
TableColumn weight();
TableColumn trainingCount(int kind);  // 1 or 2
TableColumn trainingTime();
TableColumn comment();
TableColumn old();
TableColumn meetingRecord();

}  // namespace column
}  // namespace MainScrF
