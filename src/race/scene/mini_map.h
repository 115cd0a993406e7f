// The strip along the top edge: some 94 m of the course round the leader, a ball for each runner, from right to left.
#pragma once

#include "frame/textures.h"
#include "race/scene/track_mapping.h"

namespace MainF {

class MiniMap {
  public:
    MiniMap();
    void Draw_MiniMap(const TrackMapping& track);

  private:
    int unitsTo(float hor) const;  // from the right edge
    void drawMarks() const;
    void drawRunner(int n, const TrackMapping& track);

    float origin = 0;                       // the course position at the right edge
    Runners<float> lMinimapOnFireInterval;  // ms into the round of a runner's flames

    platform::Texture TexMM_BG = platform::Picture::load(RunV.gRacLand == kShaTinDirt ? "MM_BG_2" : "MM_BG");
    platform::Texture TexMM_Line = platform::Picture::load("MM_Line");
    PubF::Textures<14> TexMM_Distance;
    Slots<PubF::Textures<9>, 5> TexMM_OnFire;  // [bonus 2 to 4][frame 1 to 8]
};

}  // namespace MainF
