// What the frame loop asks of the sound layer.
#pragma once

namespace platform {

void openSound();  // without a device everything stays silent
void closeSound();
inline constexpr unsigned musicAhead = 4000;              // milliseconds: longer than any frame
void feedSound(unsigned millisecondsAhead = musicAhead);  // in every frame: music is decoded while it plays
void pauseSound(bool on);
void soundDeviceChanged(bool lostOurs);  // headphones pulled out, a loudspeaker plugged in

}  // namespace platform
