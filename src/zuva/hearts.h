// The two waits of the jockey mode, for a heart and for the next ten levels, and the boxes that offer to end them.
#pragma once

#include "frame/dates.h"
#include "zuva/hub_panel.h"

namespace ZuvaMainF {

// What the player wanted a heart for; the hub goes on there once there is one.
enum HeartFor { levelRace = 1, championshipRace = 2, onlineChampionship = 3 };
inline int gAddHeartReturn = levelRace;

void offerHearts(HeartFor purpose);
bool hasHeartFor(HeartFor purpose);  // offers them when there is none

// The game does not draw while an advert plays, so ten seconds between two passes are an advert that was watched.
class AdvertTimer {
  public:
    void start();
    void step();  // in every pass of the hub

  private:
    bool lZuvaAdvViewStartCount = false;
    PubF::DateTime lZuvaAdvViewStartTime;
};

std::unique_ptr<Panel> makeHeartsBox(AdvertTimer& advertTimer);
std::unique_ptr<Panel> makeNextTenBox();

}  // namespace ZuvaMainF
