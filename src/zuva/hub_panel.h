// One of the boxes that lie over the level map, one at a time. The hub makes it when gZuvaMainScreen asks for it.
#pragma once

#include <memory>

#include "frame/button.h"
#include "zuva/hub.h"

namespace ZuvaMainF {

class Panel {
  public:
    virtual ~Panel() = default;
    virtual void Draw() = 0;
    virtual void CheckMsgBoxResult() {}
    virtual void Touch(const ControlF::Press& press) = 0;
    virtual void Drag(const ControlF::Press&) {}  // called instead of Touch where the tutorial allows no tap
};

// The button for the close mark that is drawn in a panel's picture. The back key presses it, too.
inline Button closeButton(Area area = {714, 57, 80, 80}, const platform::SoundClip* sound = &SoundF::AudSelect) {
    return {area, nullptr, [] { gZuvaMainScreen = mapScreen; }, sound, true};
}

}  // namespace ZuvaMainF
