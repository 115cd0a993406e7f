// A horse's four items: raising their levels, and choosing their colours.
#pragma once

#include "frame/column_table.h"
#include "stable/panel.h"

namespace MainScrF {

inline bool gChangeColorConfirm = false;  // new colours are granted; the horse wears them once the message is closed

std::unique_ptr<Panel> makeItemPanel(HorseView& view);

void drawItemCell(const Cell& cell, int item, std::function<void(int row)> upgrade);  // in the list of all horses
void PrepareItemUpgrade(int lItemNo);                                                 // of the selected horse

}  // namespace MainScrF
