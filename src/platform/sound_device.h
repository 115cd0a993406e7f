// What the frame loop asks of the sound layer.
#pragma once

namespace platform {

void openSound();  // without a device everything stays silent
void closeSound();
void pauseSound(bool on);
void soundDeviceChanged(bool lostOurs);  // headphones pulled out, a loudspeaker plugged in

}  // namespace platform
