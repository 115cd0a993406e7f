// A part of the stable's screen. The scene makes all panels when it starts. It draws only those on show, one over the
// other, and only they get touches.
#pragma once

#include <memory>

#include "frame/touch.h"

namespace MainScrF {

class HorseView;

class Panel {
  public:
    virtual ~Panel() = default;
    virtual void Update() {}             // in every frame, on show or not
    virtual void CheckMsgBoxResult() {}  // in every frame, too
    virtual void Draw() = 0;
    virtual bool Touch(const ControlF::Press& press) = 0;  // true: the tap was meant for it
};

}  // namespace MainScrF
