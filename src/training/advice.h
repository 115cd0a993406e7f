// What the trainer would do with a horse, the box that offers it, and the table of what each training does.
#pragma once

#include <string>

#include "frame/column_table.h"
#include "stable/panel.h"

namespace MainScrF {

// The key of the advice: "TrainTips19" for a message box, else "TrainTips19_Short".
std::string TrainerTips(int lHorseNo, bool lMessageBox);

// In the list of all horses: the ground, the race that the horse is entered in, and the button. The list adds the
// words.
void drawAdviceCell(const Cell& cell, std::function<void(int row)> follow);

std::unique_ptr<Panel> makeAdviceBox();  // for the selected horse
std::unique_ptr<Panel> makeTrainingHelp();

}  // namespace MainScrF
