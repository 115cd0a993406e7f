// The horse eats, grazes or gallops, and a panel shows what that has brought.
#pragma once

#include "stable/panel.h"

namespace MainScrF {

inline int gSelectTrainingNo = 1;
inline bool gTrainingActionStart = false;  // the server has granted it

// Its Update starts and moves the run; it is drawn while the view says that a training goes on.
std::unique_ptr<Panel> makeTrainingRun(HorseView& view);

}  // namespace MainScrF
