// The sounds of the game, and the player's two switches for them.
//
// Channels: 0 effects, 1 music, 2 and 3 crowd, 4 wind, 5 fire. Channels 2 to 5 exist only at the high display level.
// During a race, channel 1 has the hoofbeats. During a replay, channel 0 has the music.
#pragma once

#include "platform/sound.h"

namespace SoundF {

inline int gBGMusic = 1;    // music: 1 on
inline int gSoundOpen = 1;  // effects: 1 on
inline constexpr float gBGMusicVolume = 0.1f;
inline constexpr float gSoundVolume = 0.08f;

inline platform::SoundClip AudLast5Sec;  // 30 seconds before a race
inline platform::SoundClip AudSelect;    // opens or confirms something
inline platform::SoundClip AudClick;     // switches and small buttons
inline platform::SoundClip AudCoin;      // buttons that cost diamonds, and some others
inline platform::SoundClip AudCredits;   // buttons that cost coins, and some others
inline platform::SoundClip AudClose;     // back and close

void Prepare_PubSound();      // once, when the game starts
void Prepare_AudioChannel();  // when a scene starts: ends the sounds of the last one

// Plays a clip once, and ends what the channel played before. With `continuous`, the clip is repeated for as long as
// this function is called in every frame, and it starts only when the channel is silent. On the music channel, any clip
// starts only when the channel is silent.
void SoundPlay(int channel, const platform::SoundClip& clip, float volume, bool continuous = false);
void StopSound(int channel);
void StopAllSound();

// The sound of a button.
inline void effect(const platform::SoundClip& clip) {
    SoundPlay(0, clip, gSoundVolume);
}

}  // namespace SoundF
