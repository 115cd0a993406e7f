// What the frame loop asks of the sound layer.
#pragma once

namespace platform {

void openSound();  // without a device everything stays silent
void closeSound();
void pauseSound(bool on);

}  // namespace platform
