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
    virtual void Drag(const ControlF::Press&) {}  // in place of Touch while the tutorial allows no button
};

// For the close mark in a panel's picture, and the back key.
inline Button closeButton(Area area = {714, 57, 80, 80}, const platform::SoundClip* sound = &SoundF::AudSelect) {
    return {area, nullptr, [] { gZuvaMainScreen = mapScreen; }, sound, true};
}

}  // namespace ZuvaMainF
