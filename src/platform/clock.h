// For the frame loop: lets a clock that was set by hand go on. now() and setClock() stand in app.h.
#pragma once

namespace platform {

void advanceClock(float milliseconds);

}  // namespace platform
