// The hub's panels of the championships, alone and online.
#pragma once

#include "frame/message_box.h"
#include "zuva/hub_panel.h"

namespace ZuvaMainF {

// What the button of the online championship does for a player who has a heart, or has already signed up for a race. A
// reply's parser must set `lConnectAgain`.
void ReadyZuvaOnlineChamp(bool lConnectAgain = false);
void askToReturnToRace();  // to the online race for which the player has signed up

std::unique_ptr<Panel> makeChampionshipBox();
std::unique_ptr<Panel> makeOnlineOffer(MsgBoxF::Question& question);  // `question` must outlast the panel
std::unique_ptr<Panel> makeOnlineChampionshipBox();

}  // namespace ZuvaMainF
