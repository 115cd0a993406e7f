// What the trainer advises for a horse, and the box in which the player can pay for it with coins or with food.
#pragma once

#include <string>

#include "frame/column_table.h"
#include "stable/panel.h"
#include "world/race_cells.h"

namespace MainScrF {

struct Advice {
    enum Tip {  // the number in the key of its message, as "TrainTips19"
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
    int training = 0;  // the advised training, which costs coins
    int food = 0;      // a food with the same effect

    std::string key() const { return "TrainTips" + std::to_string(tip); }
};

// Who needs the advice. For a fit horse, the list of all horses advises a race, but the training menu marks what the
// horse can still learn.
enum class Asked { byTheList, byTheMenu };
Advice adviceFor(int horse, Asked asked = Asked::byTheList);

// The key of the advice: "TrainTips19" for a message box, else "TrainTips19_Short".
std::string TrainerTips(int lHorseNo, bool lMessageBox);

// Draws the advice in a list of horses: the background, the race that the horse is entered in, and the button. The list
// itself draws the advice in words.
class AdviceCell {
  public:
    void draw(const Cell& cell, std::function<void(int row)> follow) const;

  private:
    void drawEntry(const Cell& cell, bool withDistance) const;

    RaceF::DistanceCell distance;
};

inline std::string lTrainerTips;  // the key of the message in the box
void openAdviceBox();             // for the selected horse
std::unique_ptr<Panel> makeAdviceBox();

}  // namespace MainScrF
