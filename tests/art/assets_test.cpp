// What the game takes for granted about the pictures and sounds that the art program makes.
#include <SDL.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <regex>

#include "platform/pack.h"

namespace {

// Reads the header from the start of the picture's bytes. A picture that is missing or too short
// fails here and gives a header of zeros, so the caller's comparison still has something to work
// on.
platform::PictureHeader size(const std::string& name) {
    platform::openAssets(BUILD_FOLDER "/assets");
    platform::PictureHeader header{};
    auto bytes = platform::findAsset(platform::AssetKind::picture, name);
    EXPECT_GE(bytes.size(), sizeof header) << name;
    if (bytes.size() >= sizeof header) std::memcpy(&header, bytes.data(), sizeof header);
    return header;
}

TEST(Packs, fit_on_a_phone) {
    std::uintmax_t bytes = 0;
    for (const auto& file : std::filesystem::directory_iterator(BUILD_FOLDER "/assets"))
        if (file.path().extension() == ".pack") bytes += file.file_size();
    // With no packs in the folder the sum would be 0 and the limit below would hold for nothing.
    EXPECT_GT(bytes, 0u);
    EXPECT_LE(bytes, 50'000'000u);
}

// A name such as BR_bar_w120_x must belong to a picture 120 wide.
TEST(Pictures, cells_and_headings_have_the_width_in_their_names) {
    size("PT_digi_0");  // opens the packs
    const std::regex pattern("BR_(bar|heading)_w([0-9]+).*");
    int seen = 0;
    for (const std::string& name : platform::assetNames(platform::AssetKind::picture)) {
        std::smatch match;
        // The whole name has to match, and the pattern's open end allows for a suffix. The second
        // group is the width.
        if (!std::regex_match(name, match, pattern)) continue;
        EXPECT_EQ(size(name).width, std::stoi(match[2])) << name;
        ++seen;
    }
    // A change in the naming would otherwise leave nothing to compare, and the test would pass.
    EXPECT_GT(seen, 30);
}

// A number then keeps its width while its digits change. The digit is put straight behind the
// font's name, so an underscore between them has to be part of that name.
TEST(Pictures, digits_of_a_font_share_the_width_of_its_zero) {
    for (const std::string font : {"PT_top_bar_no_", "ZTP_top_bar_no", "PT_digi_", "ZVM_race_spot_no"}) {
        for (int digit = 1; digit < 10; ++digit) {
            EXPECT_EQ(size(font + std::to_string(digit)).width, size(font + "0").width) << font << digit;
        }
    }
}

// The game copies, tints and overlays these pixel by pixel.
TEST(Pictures, pictures_that_the_game_paints_on_have_one_pixel_per_unit) {
    struct {
        const char* name;
        int width, height;
    } cases[] = {{"PT_icon_male", 32, 32},
                 {"PT_icon_female", 32, 32},
                 {"PT_icon_horse14", 32, 32},
                 {"PT_icon_horse25", 32, 32},
                 {"MM_tag", 32, 32},
                 {"window_icon", 128, 128},
                 {"IT_table_color_select_tag_1_bg", 44, 40},
                 {"IT_table_color_select_tag_2_bg", 44, 40},
                 {"IT_table_color_select_tag_1", 44, 40},
                 {"IT_table_color_select_tag_2a", 44, 40},
                 {"IT_table_color_select_tag_2b", 44, 40}};
    for (const auto& item : cases) {
        // pixelWidth is compared here, not width, because work on single pixels depends on the
        // stored size.
        EXPECT_EQ(size(item.name).pixelWidth, item.width) << item.name;
        EXPECT_EQ(size(item.name).pixelHeight, item.height) << item.name;
    }
}

// The volume goes into the loudness that is heard, and `loops` decides how the ends of the clip
// are judged.
struct Clip {
    const char* name;
    double volume;  // at which the game plays it
    bool loops = false;
};
// Both the test of loudness and that of the ends go through this table, so neither measures a clip
// that is not in it.
const Clip clips[] = {
    {"AudSelect", 0.08},
    {"AudClick", 0.08},
    {"AudClose", 0.08},
    {"Last5Sec", 0.08},
    {"LevelUp", 0.48},
    {"BuyHorse", 0.08},
    {"Ding", 1},
    {"StandOpen", 1},
    {"RacingStart", 0.5},
    {"whip1", 0.6},
    {"Fire", 0.8},
    {"Horse1", 0.2, true},
    {"Horse1_dirt", 0.2, true},
    {"PeopleBG", 0.25, true},
    {"Wind", 0.65, true},
    {"menu01_22050_stereo", 0.1, true},
    {"menu02_22050_stereo", 0.1, true},
    {"menu03_22050_stereo", 0.1, true},
    {"result01_22050_stereo", 0.1, true},
    {"replay01_22050_stereo", 0.8, true},
    {"replay02_22050_stereo", 0.4, true},
    {"replay03_22050_stereo", 0.8, true},
    {"replay04_22050_stereo", 0.8, true},
};

// Gives the samples of both channels in turn, left then right, from -1 to just under 1. A file
// that cannot be read gives an empty list.
std::vector<double> samplesOf(const char* name) {
    platform::openAssets(BUILD_FOLDER "/assets");
    auto file = platform::findAsset(platform::AssetKind::sound, name);
    SDL_AudioSpec spec{};
    Uint8* data = nullptr;
    Uint32 size = 0;
    // The 1 has SDL close the stream after reading. The samples are SDL's own buffer, which is
    // freed below.
    if (!SDL_LoadWAV_RW(SDL_RWFromConstMem(file.data(), int(file.size())), 1, &spec, &data, &size)) return {};
    EXPECT_EQ(spec.freq, 22050) << name;
    EXPECT_EQ(spec.channels, 2) << name;
    EXPECT_EQ(spec.format, AUDIO_S16LSB) << name;
    std::vector<double> samples(size / 2);
    for (std::size_t i = 0; i < samples.size(); ++i) {
        std::int16_t value;
        std::memcpy(&value, data + i * 2, 2);
        // The lowest value, -32768, becomes -1, and the highest, 32767, stays just below 1.
        samples[i] = value / 32768.0;
    }
    SDL_FreeWAV(data);
    return samples;
}

// Loudness is that of the loudest fifth of a second, not the average, so a long quiet tail does
// not make a clip count as soft.
TEST(Sounds, have_similar_loudness_and_no_clipped_peaks) {
    for (const Clip& clip : clips) {
        const std::vector<double> samples = samplesOf(clip.name);
        ASSERT_GT(samples.size(), 2000u) << clip.name;
        double peak = 0, sum = 0, loudest = 0;
        // 22050 frames a second, times two channels, times 0.2, is 8820. A shorter clip is taken
        // as one moment.
        const std::size_t moment = std::min<std::size_t>(samples.size(), 8820);  // a fifth of a second
        // Moments overlap by half, so a burst on the border of one lies well inside the next.
        for (std::size_t start = 0; start + moment <= samples.size(); start += moment / 2) {
            double power = 0;
            for (std::size_t i = start; i < start + moment; ++i) power += samples[i] * samples[i];
            // Always divided by the full fifth of a second: a clip of 4410 samples counts as if
            // silence followed it, 3 dB softer than its own power.
            loudest = std::max(loudest, power / 8820);
        }
        for (double sample : samples) peak = std::max(peak, std::abs(sample)), sum += sample;
        EXPECT_LT(peak, 0.99) << clip.name;
        // The mean shows whether the wave is centred on zero.
        EXPECT_LT(std::abs(sum / double(samples.size())), 0.003) << clip.name;
        // Power takes a factor of 10 and volume, an amplitude, one of 20. A volume of 0.08 takes
        // off about 22 dB, so such a clip needs a loudest moment between about -20 and 0 dB, while
        // one played at 1 needs -42 to -22.
        const double heard = 10 * std::log10(loudest) + 20 * std::log10(clip.volume);
        EXPECT_GT(heard, -42) << clip.name;
        EXPECT_LT(heard, -22) << clip.name;
    }
}

// The countdown rings once a second, on a channel that ignores a new sound while another one plays.
TEST(Sounds, the_countdown_bell_is_shorter_than_a_second) {
    // Halved for the two channels and divided by the rate, the count becomes seconds.
    EXPECT_LT(double(samplesOf("Ding").size()) / 2 / 22050, 0.9);
}

TEST(Sounds, start_and_end_without_a_crack) {
    for (const Clip& clip : clips) {
        const std::vector<double> samples = samplesOf(clip.name);
        ASSERT_GT(samples.size(), 2000u) << clip.name;
        // Side 0 is left and 1 is right. The last frame holds the samples at size - 2 and size -
        // 1.
        for (std::size_t side = 0; side < 2; ++side) {
            const double first = samples[side], last = samples[samples.size() - 2 + side];
            if (clip.loops) {  // the step from its end to its start is no steeper than the sound itself
                double steepest = 0;
                // Two places on is the next sample of the same channel.
                for (std::size_t i = side; i + 2 < samples.size(); i += 2)
                    steepest = std::max(steepest, std::abs(samples[i + 2] - samples[i]));
                EXPECT_LT(std::abs(first - last), steepest) << clip.name;
            } else {
                // A clip that does not loop starts from silence and ends in it, to within about 65
                // steps of 32768.
                EXPECT_LT(std::abs(first), 0.002) << clip.name;
                EXPECT_LT(std::abs(last), 0.002) << clip.name;
            }
        }
    }
}

// The game stays silent when a sound does not exist, so nobody would notice a wrong name.
TEST(Sounds, every_clip_that_the_game_loads_exists) {
    platform::openAssets(BUILD_FOLDER "/assets");
    // Finds only names written out in the call; one that is passed in a variable is not seen.
    const std::regex call("loadSound\\(\"([^\"]+)\"\\)");
    int seen = 0;
    for (const auto& file : std::filesystem::recursive_directory_iterator(SOURCE_FOLDER "/src")) {
        if (file.path().extension() != ".cpp" && file.path().extension() != ".h") continue;
        std::ifstream stream(file.path());
        const std::string code((std::istreambuf_iterator<char>(stream)), {});
        // The matches point into `code`, so it has to be a named string that outlives the loop.
        for (std::sregex_iterator match(code.begin(), code.end(), call), end; match != end; ++match, ++seen)
            EXPECT_FALSE(platform::findAsset(platform::AssetKind::sound, (*match)[1].str()).empty())
                << (*match)[1] << " in " << file.path();
    }
    // If the pattern no longer fitted the calls, nothing would be checked.
    EXPECT_GT(seen, 4);
}

}  // namespace
