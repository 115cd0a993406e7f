// A part of the stable's screen. The scene draws its panels one over the other, and the one on top is asked first
// whether a tap was meant for it.
#pragma once

#include "frame/touch.h"

namespace MainScrF {

class Panel {
  public:
    virtual ~Panel() = default;
    virtual void Draw() = 0;
    virtual bool Touch(const ControlF::Press& press) = 0;  // true: the tap was meant for it
};

}  // namespace MainScrF
