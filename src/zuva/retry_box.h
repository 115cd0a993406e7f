// The offer to ride the same race again for diamonds, on a horse that is a little better and may run in another style.
#pragma once

#include <functional>

#include "frame/album.h"
#include "frame/button.h"
#include "frame/effects.h"
#include "frame/textures.h"

namespace ZuvaRaceResultF {

class RetryBox {
  public:
    static constexpr Area kClose{842, 51, 86, 80};

    RetryBox();
    RetryBox(const RetryBox&) = delete;

    void Draw_RaceRetry();
    void Touch(const ControlF::Press& press);

  private:
    void close();

    Album album;
    DrawF::Moving lRaceInfoVec{0, 61, 0};
    Button ButRetry, ButRetryClose;
    Slots<Button, 5> ButNextRetryRM;
    std::function<void()> putRunnerBack;  // undoes the choices in this box, because a replay needs the runner as it ran
};

}  // namespace ZuvaRaceResultF
