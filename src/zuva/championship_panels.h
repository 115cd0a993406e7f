// The hub's panels of the championships, alone and online.
#pragma once

#include "frame/message_box.h"
#include "zuva/hub_panel.h"

namespace ZuvaMainF {

// Where the button of the online championship leads a player who has a heart; `lConnectAgain` out of a reply.
void ReadyZuvaOnlineChamp(bool lConnectAgain = false);
void askToReturnToRace();  // for which the player has signed up already

std::unique_ptr<Panel> makeChampionshipBox();
std::unique_ptr<Panel> makeOnlineOffer(MsgBoxF::Question& question);  // the hub's, which outlasts the panel
std::unique_ptr<Panel> makeOnlineChampionshipBox();

}  // namespace ZuvaMainF
