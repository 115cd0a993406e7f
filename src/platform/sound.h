// Sound clips by name, played on numbered channels.
#pragma once

#include <memory>
#include <string_view>

namespace platform {

class SoundData;
using SoundClip = std::shared_ptr<SoundData>;  // empty: no clip, which plays nothing

SoundClip loadSound(std::string_view name);

constexpr int soundChannels = 16;
void playSound(int channel, const SoundClip& clip, float volume, bool loops = false);  // ends what the channel played
void keepSound(int channel);  // called in every frame, or the loop ends after its present round
void stopSound(int channel);
bool soundPlaying(int channel);
bool soundPlaying(int channel, const SoundClip& clip);
float soundVolume(int channel);
void setSoundVolume(int channel, float volume);

}  // namespace platform
