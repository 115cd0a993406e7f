// What the frame loop asks of the GUI.
#pragma once

namespace platform::gui {

bool start();  // makes the shaders; false without a working graphics chip
void beginPass(bool show);
void endPass();
void stop();

}  // namespace platform::gui
