// Clips on numbered channels, played to a device that nobody hears.
#include "platform/sound.h"

#include <SDL.h>
#include <SDL_mixer.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <thread>

#include "frame/sound.h"
#include "platform/app.h"
#include "platform/scene_models.h"
#include "platform/sound_device.h"

namespace platform {
namespace {

// A sound file in which all samples have the same level.
std::vector<std::byte> wave(int milliseconds, std::uint16_t level = 0) {
    std::uint32_t rate = 22050;
    // Two bytes for each sample: 600 ms are 13230 samples and 26460 bytes. The doubling comes
    // last, so the size is even and no sample is cut in half.
    std::uint32_t size = rate * std::uint32_t(milliseconds) / 1000 * 2;
    std::vector<std::byte> file(44 + size);
    auto put = [&](std::size_t at, const void* from, std::size_t count) { std::memcpy(&file[at], from, count); };
    // Copies the lowest bytes of the value, which is right on a little-endian machine, as the file
    // format wants its numbers in that order.
    auto number = [&](std::size_t at, std::uint32_t value, std::size_t count) { put(at, &value, count); };
    put(0, "RIFF", 4);
    // The length counts what follows this field, so it leaves out the first 8 of the 44 header
    // bytes.
    number(4, 36 + size, 4);
    put(8, "WAVEfmt ", 8);
    // The format block: 16 bytes long, plain PCM, one channel, then the rate, the bytes per
    // second, 2 bytes per sample and 16 bits.
    number(16, 16, 4);
    number(20, 1, 2);
    number(22, 1, 2);
    number(24, rate, 4);
    number(28, rate * 2, 4);
    number(32, 2, 2);
    number(34, 16, 2);
    put(36, "data", 4);
    number(40, size, 4);
    for (std::size_t at = 44; at < file.size(); at += 2) number(at, level, 2);
    return file;
}

// The mixer plays in real time on its own thread, so the test has to ask again and again. It
// returns as soon as the channel is free; a generous limit costs time only when the test fails.
bool endsWithin(int channel, int milliseconds) {
    for (int waited = 0; waited < milliseconds; waited += 10) {
        if (!soundPlaying(channel)) return true;
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
    return false;
}

class Sound : public testing::Test {
  protected:
    test::ModelPack pack;

    void SetUp() override {
        auto add = [&](const char* name, std::vector<std::byte> file) {
            pack.pack.add(AssetKind::sound, name, std::move(file));
        };
        // The lengths matter: "short" ends well within the waits, while "long" outlasts them.
        // "damaged" is shorter than the header of a sound file.
        add("short", wave(600));
        add("round", wave(800));
        add("long", wave(20'000));
        add("loud", wave(100, 32'000));
        add("damaged", std::vector<std::byte>(30));
        pack.open();
    }
};

TEST_F(Sound, ChannelsPlayLoopAndStop) {
    ASSERT_TRUE(openApp({.hidden = true}, {}));
    SoundClip brief = loadSound("short");
    SoundClip lasting = loadSound("long");
    playSound(0, brief, 0.5f);
    playSound(1, lasting, 0.1f);
    playSound(2, brief, 1, true);
    brief = lasting = {};  // a clip is kept while it plays
    EXPECT_TRUE(soundPlaying(0) && soundPlaying(1) && soundPlaying(2));
    // Channel 2 has the same clip as channel 0. Once channel 0 has ended, only the loop can keep
    // channel 2 playing.
    EXPECT_TRUE(endsWithin(0, 5000));
    EXPECT_TRUE(soundPlaying(1));
    EXPECT_TRUE(soundPlaying(2)) << "it loops";
    playSound(1, loadSound("short"), 0.3f);
    EXPECT_FLOAT_EQ(soundVolume(1), 0.3f);
    EXPECT_TRUE(endsWithin(1, 5000)) << "the new clip took the old one's place";
    stopSound(2);
    EXPECT_FALSE(soundPlaying(2));
    // A clip that cannot be decoded or found leaves the channel silent and is no error for the
    // caller.
    for (const char* name : {"damaged", "missing"}) {
        playSound(0, loadSound(name), 1);
        EXPECT_FALSE(soundPlaying(0)) << name;
    }
    // Channels count from 0, so soundChannels is the first number past the end. This and -1 must
    // be ignored and not reach the mixer.
    playSound(soundChannels, loadSound("short"), 1);
    EXPECT_FALSE(soundPlaying(-1));
    closeApp();
}

TEST_F(Sound, QuietSoundsAreRaisedAndLoudOnesAreNotClipped) {
    const std::string device = testing::TempDir() + "/sound" + std::to_string(::getpid());
    // SDL's disk driver writes the mixed sound into a file instead of playing it. The variables
    // are read when the device is opened, so they must be set before openSound.
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", device.c_str(), 1);
    // Plays the loud clip once and returns the level that reached the device, from 0 to 1. The
    // device is closed before the file is read, so that all of the output is in it.
    const auto heard = [&](float volume) {
        openSound();
        playSound(0, loadSound("loud"), volume);
        EXPECT_TRUE(endsWithin(0, 5000));
        closeSound();
        std::ifstream file(device, std::ios::binary);
        std::vector<std::int16_t> samples;
        for (std::int16_t sample; file.read(reinterpret_cast<char*>(&sample), 2);)
            if (sample != 0) samples.push_back(sample);
        // Zeros are the silence around the clip and were left out. Without any sound the result is
        // 0.0, written as a double because all returns of a lambda must have one type.
        if (samples.empty()) return 0.0;
        const auto middle = samples.begin() + std::ssize(samples) / 2;  // the ends may be louder after resampling
        // Only the median is needed, so a partial sort is enough.
        std::nth_element(samples.begin(), middle, samples.end());
        return *middle / 32768.0;
    };
    EXPECT_NEAR(heard(SoundF::gBGMusicVolume), 0.55, 0.02);
    // The clip's own level is 32000 / 32768 = 0.977. A result below 0.96 at full volume shows that
    // the peak was lowered, and the difference between the two volumes shows that they were not
    // both pushed to the same limit.
    const double loud = heard(0.2f), loudest = heard(1);
    EXPECT_LT(loud, loudest);
    EXPECT_LT(loudest, 0.96);
    std::filesystem::remove(device);
}

TEST_F(Sound, MusicIsDecodedCorrectlyWhileItPlays) {
    ASSERT_TRUE(openApp({.hidden = true}, {}));
    const char* const tune = "menu02_22050_stereo";
    const std::vector<std::byte> file = findAsset(AssetKind::sound, tune);
    // Decodes the tune in one go for comparison. The mixer reads straight from the bytes of file,
    // which must exist until this call returns.
    Mix_Chunk* whole = Mix_LoadWAV_RW(SDL_RWFromConstMem(file.data(), int(file.size())), 1);
    playSound(1, loadSound(tune), 1, true);
    // This is the buffer that the channel plays from. It has its full length from the start and is
    // filled in place, so the same pointer shows the progress below.
    const Mix_Chunk* playing = Mix_GetChunk(1);
    ASSERT_EQ(playing->alen, whole->alen);
    // These 264,600 bytes are three seconds of 16-bit stereo at 22050 frames a second. At least so
    // much must be decoded when playSound returns.
    EXPECT_EQ(std::memcmp(playing->abuf, whole->abuf, 3 * 22050 * 4), 0);
    EXPECT_NE(std::memcmp(playing->abuf, whole->abuf, whole->alen), 0) << "the scene has waited for all of it";
    // After this the rest must have been decoded too, with the same bytes as in the comparison.
    feedSound(600'000);
    EXPECT_EQ(std::memcmp(playing->abuf, whole->abuf, whole->alen), 0);
    Mix_FreeChunk(whole);
    closeApp();
}

TEST_F(Sound, ALoopLastsAsLongAsItIsRequested) {
    ASSERT_TRUE(openApp({.hidden = true}, {}));
    // The effect below adds to this on the mixer's thread while the test reads it, so it must be
    // atomic.
    std::atomic<Uint32> played = 0;  // bytes
    const auto count = [](int, void*, int bytes, void* sum) {
        *static_cast<std::atomic<Uint32>*>(sum) += Uint32(bytes);
    };
    const auto rounds = [&] { return played / Mix_GetChunk(0)->alen; };
    // If the machine stalls for a quarter of a second, the test asks for the loop too late, and the loop ends. That is
    // right, so the test tries again.
    for (int tries = 0; tries < 20 && !soundPlaying(0); ++tries) {
        // The mixer drops a channel's effects when its sound ends, so each try registers the
        // counter again, after the new sound has started.
        playSound(0, loadSound("round"), 1, true);
        played = 0;
        Mix_RegisterEffect(0, count, nullptr, &played);
        // The loop goes on only as long as keepSound is called in time. Leaving with the sound
        // still playing means that two full rounds were heard, and this also ends the tries.
        while (soundPlaying(0) && rounds() < 2) {
            keepSound(0);
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
        }
    }
    EXPECT_GE(rounds(), 2u);
    // Nobody calls keepSound any more, so the loop must end by itself.
    EXPECT_TRUE(endsWithin(0, 5000));
    closeApp();
}

TEST_F(Sound, ALoopEndsWhenAnotherOneIsRequested) {
    ASSERT_TRUE(openApp({.hidden = true}, {}));
    stepApp(16);
    SoundF::Prepare_AudioChannel();
    const SoundClip next = loadSound("long");
    SoundF::SoundPlay(2, loadSound("round"), 1, true);
    // Asks for the new clip in each frame, as the game does. The old loop is no longer requested
    // and must make room; the 1000 frames of 10 ms only limit the wait.
    for (int frame = 0; frame < 1000 && !soundPlaying(2, next); ++frame) {
        SoundF::SoundPlay(2, next, 1, true);
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
    EXPECT_TRUE(soundPlaying(2, next));
    closeApp();
}

TEST_F(Sound, GoesOnWhenTheDeviceIsLost) {
    ASSERT_TRUE(openApp({.hidden = true}, {}));
    stepApp(16);
    SoundClip music = loadSound("long");
    // Starts the music, lets one step of the app handle the event, and tells whether channel 1 has
    // fallen silent. The music starts again in each call, so the calls do not depend on each
    // other.
    auto change = [&](Uint32 type, Uint32 device) {
        SDL_Event event{};
        event.type = event.adevice.type = type;
        event.adevice.which = device;
        SDL_PushEvent(&event);
        playSound(1, music, 1);
        stepApp(16);
        return !soundPlaying(1);
    };
    EXPECT_FALSE(change(SDL_AUDIODEVICEADDED, 1));
    EXPECT_FALSE(change(SDL_AUDIODEVICEREMOVED, 0)) << "somebody else's";
    // SDL keeps number 1 for its older way of opening a device, so the mixer's device has number
    // 2.
    EXPECT_TRUE(change(SDL_AUDIODEVICEREMOVED, 2)) << "ours: the channels are free for the new one";
    playSound(1, music, 1);
    EXPECT_TRUE(soundPlaying(1));
    closeApp();
}

TEST_F(Sound, WithoutADeviceTheGameIsSilent) {
    // No app and no device has been opened here. The calls to pause and stop have no expectation
    // of their own; they just have to return.
    playSound(0, loadSound("long"), 1, true);
    EXPECT_FALSE(soundPlaying(0));
    EXPECT_FLOAT_EQ(soundVolume(0), 1);
    pauseSound(true);
    stopSound(0);
}

}  // namespace
}  // namespace platform
