#include "platform/sound.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <cstring>
#include <memory>
#include <span>
#include <string>
#include <unordered_map>

#include "platform/log.h"
#include "platform/pack.h"
#include "platform/sound_device.h"

namespace platform {
namespace {

bool opened = false;

constexpr int rate = 22050;
constexpr Uint32 frameBytes = 4;

struct Channel {
    SoundClip clip;  // lives at least as long as it plays
    float volume = 1;
    Uint32 round = 0;  // length of a loop in milliseconds; 0: it plays once
    Uint32 started = 0;
};
std::array<Channel, soundChannels> channels;

bool valid(int channel) {
    return channel >= 0 && channel < soundChannels;
}

// The game's volumes are low, and only say how loud the channels are against each other. This raises their sum to the
// level of other programs, and softens the peaks that would be cut off.
void amplify(void*, Uint8* stream, int bytes) {
    constexpr float gain = 5.6f;  // 15 dB
    constexpr float full = 32768, knee = 0.6f * full, room = 0.35f * full;
    for (Sint16& sample : std::span(reinterpret_cast<Sint16*>(stream), std::size_t(bytes) / 2)) {
        float size = std::abs(sample * gain);
        if (size > knee) size = knee + room * std::tanh((size - knee) / room);
        sample = Sint16(sample < 0 ? -size : size);
    }
}

}  // namespace

class SoundData {
  public:
    explicit SoundData(const Packed& file) : file(file) {}
    SoundData(const SoundData&) = delete;
    ~SoundData() { Mix_FreeChunk(chunk); }

    Mix_Chunk* sound() {
        if (chunk || !opened) return chunk;
        if (bytes.empty()) bytes = file.unpack();
        // The game's own clips are played as they are, its music is decoded while it plays; other forms are converted.
        if (hasForm(plainForm) && bytes.size() > plainHead) {
            auto* samples = reinterpret_cast<Uint8*>(bytes.data()) + plainHead;
            chunk = Mix_QuickLoad_RAW(samples, Uint32(bytes.size() - plainHead) / frameBytes * frameBytes);
        } else if (hasForm(musicForm) && bytes.size() >= musicHead + blockBytes) {
            blocks = Uint32(bytes.size() - musicHead) / blockBytes;
            music.reset(static_cast<Uint8*>(SDL_calloc(blocks, decodedBytes)));
            if (music) chunk = Mix_QuickLoad_RAW(music.get(), blocks * decodedBytes);
        } else {
            chunk = Mix_LoadWAV_RW(SDL_RWFromConstMem(bytes.data(), int(bytes.size())), 1);
        }
        return chunk;
    }

    // Decodes the music piece by piece. Each piece is read as a sound file of its own: the file's head and a few
    // blocks.
    void decodeUpTo(Uint32 milliseconds) {
        while (music && decoded < blocks && std::uint64_t(decoded) * blockFrames * 1000 / rate < milliseconds) {
            const Uint32 count = std::min(blocks - decoded, 8u);
            std::vector<std::byte> piece(bytes.begin(), bytes.begin() + musicHead);
            const auto first = bytes.begin() + musicHead + decoded * blockBytes;
            piece.insert(piece.end(), first, first + count * blockBytes);
            SDL_AudioSpec form;
            Uint8* samples = nullptr;
            Uint32 size = 0;
            if (SDL_LoadWAV_RW(SDL_RWFromConstMem(piece.data(), int(piece.size())), 1, &form, &samples, &size))
                std::memcpy(music.get() + decoded * decodedBytes, samples, std::min(size, count * decodedBytes));
            SDL_FreeWAV(samples);
            decoded += count;
        }
    }

  private:
    // Wave files of two channels and 22050 samples a second: of 16 bits each, or of 4 bits in blocks.
    static constexpr std::string_view plainForm{"WAVEfmt \x10\0\0\0\1\0\2\0\x22\x56\0\0\x88\x58\1\0\4\0\x10\0data", 32};
    static constexpr std::string_view musicForm{
        "WAVEfmt \x14\0\0\0\x11\0\2\0\x22\x56\0\0\x6d\x56\0\0\0\x08\4\0\2\0\xf9\7fact", 36};
    static constexpr Uint32 plainHead = 44, musicHead = 60;
    static constexpr Uint32 blockBytes = 2048, blockFrames = 2041, decodedBytes = blockFrames * frameBytes;

    bool hasForm(std::string_view form) const {
        return bytes.size() >= 8 + form.size() && std::memcmp(bytes.data() + 8, form.data(), form.size()) == 0;
    }

    const Packed& file;
    std::vector<std::byte> bytes;
    Mix_Chunk* chunk = nullptr;
    std::unique_ptr<Uint8, decltype(&SDL_free)> music{nullptr, SDL_free};  // silence where it is not decoded yet
    Uint32 blocks = 0, decoded = 0;
};

SoundClip loadSound(std::string_view name) {
    static std::unordered_map<std::string, std::weak_ptr<SoundData>> loaded;
    const Packed* file = findPacked(AssetKind::sound, name);
    if (!file) {
        flaw("no sound " + std::string(name));
        return {};
    }
    std::weak_ptr<SoundData>& shared = loaded[std::string(name)];
    SoundClip clip = shared.lock();
    if (!clip) {
        clip = std::make_shared<SoundData>(*file);
        shared = clip;
    }
    return clip;
}

void playSound(int channel, const SoundClip& clip, float volume, bool loops) {
    if (!valid(channel)) return;
    stopSound(channel);
    setSoundVolume(channel, volume);
    if (!opened || !clip || !clip->sound()) return;
    Channel& playing = channels[std::size_t(channel)];
    playing.clip = clip;
    playing.round = loops ? Uint32(std::uint64_t(clip->sound()->alen) * 1000 / (rate * frameBytes)) : 0;
    playing.started = SDL_GetTicks();
    clip->decodeUpTo(musicAhead);
    Mix_PlayChannel(channel, clip->sound(), loops ? -1 : 0);
}

void feedSound(unsigned millisecondsAhead) {
    for (const Channel& channel : channels)
        if (channel.clip) channel.clip->decodeUpTo(SDL_GetTicks() - channel.started + millisecondsAhead);
}

void keepSound(int channel) {
    if (!soundPlaying(channel)) return;
    const Channel& playing = channels[std::size_t(channel)];
    if (playing.round == 0) return;
    // Shortly before the end of a round the next one is asked for as well, so that no frame comes too late for it.
    Uint32 left = playing.round - (SDL_GetTicks() - playing.started) % playing.round;
    Mix_ExpireChannel(channel, int(left < 250 ? left + playing.round : left));
}

void stopSound(int channel) {
    if (!valid(channel)) return;
    if (opened) Mix_HaltChannel(channel);
    channels[std::size_t(channel)].clip = {};
}

bool soundPlaying(int channel) {
    return valid(channel) && opened && Mix_Playing(channel) != 0;
}

bool soundPlaying(int channel, const SoundClip& clip) {
    return soundPlaying(channel) && channels[std::size_t(channel)].clip == clip;
}

float soundVolume(int channel) {
    return valid(channel) ? channels[std::size_t(channel)].volume : 0;
}

void setSoundVolume(int channel, float volume) {
    if (!valid(channel)) return;
    channels[std::size_t(channel)].volume = std::clamp(volume, 0.f, 1.f);
    if (opened) Mix_Volume(channel, int(channels[std::size_t(channel)].volume * MIX_MAX_VOLUME + 0.5f));
}

void openSound() {
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) {
        opened = Mix_OpenAudioDevice(rate, AUDIO_S16LSB, 2, 512, nullptr, 0) == 0;  // SDL converts to other formats
    }
    if (!opened) {
        warn("no sound", SDL_GetError());
        return;
    }
    Mix_AllocateChannels(soundChannels);
    Mix_SetPostMix(amplify, nullptr);
}

void closeSound() {
    for (int channel = 0; channel < soundChannels; ++channel) stopSound(channel);
    if (opened) Mix_CloseAudio();
    opened = false;
}

// Music and other lasting sounds begin again by themselves, because the game asks for them in every frame.
void soundDeviceChanged(bool lostOurs) {
    if (opened && !lostOurs) return;
    closeSound();
    openSound();
}

void pauseSound(bool on) {
    static Uint32 pausedAt = 0;
    if (!opened) return;
    if (on) {
        pausedAt = SDL_GetTicks();
        Mix_Pause(-1);
    } else {
        for (Channel& channel : channels) channel.started += SDL_GetTicks() - pausedAt;
        Mix_Resume(-1);
    }
}

}  // namespace platform
