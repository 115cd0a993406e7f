// What the frame loop and the parts of the GUI share.
#pragma once

namespace platform::gui {

bool start();  // makes the shaders; false without a working graphics chip
void beginPass(bool show);
void endPass();
void stop();

}  // namespace platform::gui
