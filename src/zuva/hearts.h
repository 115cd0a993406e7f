// The two waits of the jockey mode, for a heart and for the next ten levels, and the boxes that offer to end them.
#pragma once

#include "frame/dates.h"
#include "zuva/hub_panel.h"

namespace ZuvaMainF {

// What the player wants a heart for. The hub continues there when he has got one.
enum HeartFor { levelRace = 1, championshipRace = 2, onlineChampionship = 3 };
inline int gAddHeartReturn = levelRace;

void offerHearts(HeartFor purpose);
bool hasHeartFor(HeartFor purpose);  // if there is none, offers hearts

// The game stands still while an advert plays. So if ten seconds lie between two frames, the player has watched one.
class AdvertTimer {
  public:
    void start();
    void step();  // in every frame of the hub

  private:
    bool lZuvaAdvViewStartCount = false;
    PubF::DateTime lZuvaAdvViewStartTime;
};

std::unique_ptr<Panel> makeHeartsBox(AdvertTimer& advertTimer);
std::unique_ptr<Panel> makeNextTenBox();

}  // namespace ZuvaMainF
