// What is drawn around the horse: bars, its name and racing status, the arrows to the next horse, and the side menu.
#pragma once

#include <memory>

#include "frame/message_box.h"
#include "stable/panel.h"

namespace MainScrF {

std::unique_ptr<Panel> makeMainPanel(HorseView& view, MsgBoxF::Question& question);

}  // namespace MainScrF
