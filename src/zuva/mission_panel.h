// The missions of a level as a list: before the race on its card, and with a stamp on each after it.
#pragma once

#include "frame/album.h"
#include "frame/list.h"
#include "zuva/levels/missions.h"

namespace ZuvaRaceCardF {

inline platform::Point gMissionScrollPos;  // the list opens where it was left

// Draws the final dash that the level asks for, and in which places a horse has to run for it. That depends on the
// places that the horse aims for.
void drawFinalDash(Album& album, std::string_view lRunningMethodPos, Area area);

class MissionPanel {
  public:
    static constexpr Area back{780, 110, 80, 80};  // where the screen has the button that closes the panel

    void Draw_Mission(bool lResult, int runner);  // `runner` is the ridden one
    void scroll(const ControlF::Press& press);

  private:
    void Draw_MissionDetail(Mission lNo, int lTop, bool lResult, int runner);
    void drawRunners(int top, bool lResult);
    void drawDemand(Mission mission, int top, int right, int runner);
    void picture(const std::string& name, int left, int top);

    List list{{164, 196, 658, 284}, 0};
    Album album;
};

}  // namespace ZuvaRaceCardF
