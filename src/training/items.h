// A horse's four items: raising their levels, and choosing their colours.
#pragma once

#include "frame/column_table.h"
#include "stable/panel.h"

namespace MainScrF {

// Saddle, rein, blinkers or horseshoe (1 to 4) of a horse in the stable.
struct HorseItem {
    HorseItem(int horse, int number);

    int& level;
    int& cap;    // the highest level that the server allows for this horse
    int& parts;  // in the player's bag

    static constexpr int topLevel = 5;
    bool canRise() const { return level != topLevel && level != cap; }
    int partsNeeded() const;
    bool hasParts() const { return parts != 0 && parts >= partsNeeded(); }
};

inline int gHorseUpgradeItemNo = 0;
inline bool gChangeColorConfirm = false;  // new colours are paid; the horse wears them when the message is closed

// Both are for the selected horse.
void PrepareItemUpgrade(int lItemNo);
void PrepareChangeColor();

std::unique_ptr<Panel> makeItemPanel(HorseView& view);
TableColumn itemColumn(int item);  // in the list of all horses

}  // namespace MainScrF
