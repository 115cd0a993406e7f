// The starting gate on the track: it stands where the race begins, springs open, and is gone before the field comes
// round again.
#pragma once

#include "platform/scene.h"

namespace MainF {

class StartingGate {
  public:
    StartingGate();
    void open();
    bool removeOncePassed();  // true: the leader is far enough, and it is gone

  private:
    void SetGatePos();

    platform::Object gGateObject = platform::Object::find("PlayGround_HK_StartPointGate");
};

}  // namespace MainF
