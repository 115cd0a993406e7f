// Every sound of the game: the player's two switches and the numbered channels of the scene on show.
//
// 0 effects, 1 music, 2 and 3 crowd, 4 wind, 5 one-shot of the race scene; 2 to 5 at the high display level only.
#pragma once

#include "platform/sound.h"

namespace SoundF {

inline int gBGMusic = 1;    // music: 1 on
inline int gSoundOpen = 1;  // effects: 1 on
inline constexpr float gBGMusicVolume = 0.1f;
inline constexpr float gSoundVolume = 0.08f;

inline platform::SoundClip AudLast5Sec;  // countdown before a race
inline platform::SoundClip AudSelect;    // opens or confirms something
inline platform::SoundClip AudClick;     // switches and small buttons
inline platform::SoundClip AudCoin;      // diamonds
inline platform::SoundClip AudCredits;   // coins
inline platform::SoundClip AudClose;     // back and close

void Prepare_PubSound();      // once, at the first start
void Prepare_AudioChannel();  // when a scene starts: ends the sounds of the last one

// A sound that lasts is asked for in every frame and goes round until nobody asks any more; only an idle channel starts
// it. Otherwise the clip plays once, in place of what the channel played. Nothing cuts off what plays on the music
// channel.
void SoundPlay(int channel, const platform::SoundClip& clip, float volume, bool continuous = false);
void StopSound(int channel);
void StopAllSound();

// The sound of a button.
inline void effect(const platform::SoundClip& clip) {
    SoundPlay(0, clip, gSoundVolume);
}

}  // namespace SoundF
