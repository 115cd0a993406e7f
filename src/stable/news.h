// The notice board: eight buttons to friends, club, mail, settings... and what is new behind each.
#pragma once

#include <memory>

#include "stable/panel.h"

namespace MainScrF {

std::unique_ptr<Panel> makeNews();
int CheckNoofNews();  // buttons with something new, 0 to 6

}  // namespace MainScrF
