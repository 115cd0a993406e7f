// What the trainer would do with a horse, and the box that offers it for coins or for food.
#pragma once

#include <string>

#include "frame/column_table.h"
#include "stable/panel.h"
#include "world/race_cells.h"

namespace MainScrF {

struct Advice {
    enum Tip {  // the numbers of the messages "TrainTips..."
        racing = 1,
        aged = 2,
        working = 3,
        feeding = 4,
        beerForSpeed = 10,
        mintForSkills = 11,
        mintForPace = 12,
        bigCarrotForStamina = 13,
        wheatForStamina = 14,
        honeyForWeight = 15,
        tired = 16,
        tiredAndThin = 17,
        thin = 18,
        slow = 19,
        unschooled = 20,
        fit = 21,
        entered = 22,
        aboutToRace = 23,
    };
    Tip tip{};
    int training = 0;  // for coins
    int food = 0;      // that does the same

    std::string key() const { return "TrainTips" + std::to_string(tip); }
};

// The list sends a fit horse racing; the menu first marks what it could still learn.
enum class Asked { byTheList, byTheMenu };
Advice adviceFor(int horse, Asked asked = Asked::byTheList);

// The key of the advice: "TrainTips19" for a message box, else "TrainTips19_Short".
std::string TrainerTips(int lHorseNo, bool lMessageBox);

// In the list of all horses: the ground, the race that the horse is entered in, and the button. The list adds the
// words.
class AdviceCell {
  public:
    void draw(const Cell& cell, std::function<void(int row)> follow) const;

  private:
    void drawEntry(const Cell& cell, bool withDistance) const;

    RaceF::DistanceCell distance;
};

inline std::string lTrainerTips;  // the key that the box shows
void openAdviceBox();             // for the selected horse
std::unique_ptr<Panel> makeAdviceBox();

}  // namespace MainScrF
