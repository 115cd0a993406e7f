#include "frame/sound.h"

#include "frame/session.h"

namespace SoundF {
namespace {

int channels = 0;

bool exists(int channel) {
    return channel >= 0 && channel < channels;
}

}  // namespace

void Prepare_PubSound() {
    AudLast5Sec = platform::loadSound("Last5Sec");
    AudSelect = platform::loadSound("AudSelect");
    AudClick = platform::loadSound("AudClick");
    AudCoin = AudSelect;
    AudCredits = AudSelect;
    AudClose = platform::loadSound("AudClose");
}

void Prepare_AudioChannel() {
    StopAllSound();
    channels = PubF::gDisplayLevel == 1 ? 2 : 6;
}

void SoundPlay(int channel, const platform::SoundClip& clip, float volume, bool continuous) {
    const bool music = channel == 1;
    if (!exists(channel) || (music ? gBGMusic : gSoundOpen) != 1) return;
    if ((continuous || music) && platform::soundPlaying(channel)) {
        if (platform::soundVolume(channel) != volume) platform::setSoundVolume(channel, volume);
    } else {
        platform::playSound(channel, clip, volume, continuous);
    }
    if (continuous && platform::soundPlaying(channel, clip)) platform::keepSound(channel);
}

void StopSound(int channel) {
    if (exists(channel)) platform::stopSound(channel);
}

void StopAllSound() {
    for (int channel = 0; channel < channels; ++channel) platform::stopSound(channel);
}

}  // namespace SoundF
