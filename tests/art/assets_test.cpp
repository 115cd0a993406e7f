// What the game takes for granted about the pictures and sounds that the art program makes.
#include <gtest/gtest.h>

#include <cstdlib>
#include <cstring>
#include <regex>

#include "platform/pack.h"

namespace {

platform::PictureHeader size(const std::string& name) {
    platform::openAssets(BUILD_FOLDER "/assets");
    platform::PictureHeader header{};
    auto bytes = platform::findAsset(platform::AssetKind::picture, name);
    EXPECT_GE(bytes.size(), sizeof header) << name;
    if (bytes.size() >= sizeof header) std::memcpy(&header, bytes.data(), sizeof header);
    return header;
}

TEST(Pictures, cells_and_headings_are_as_wide_as_their_names) {
    size("PT_digi_0");  // opens the packs
    const std::regex pattern("BR_(bar|heading)_w([0-9]+).*");
    int seen = 0;
    for (const std::string& name : platform::assetNames(platform::AssetKind::picture)) {
        std::smatch match;
        if (!std::regex_match(name, match, pattern)) continue;
        EXPECT_EQ(size(name).width, std::stoi(match[2])) << name;
        ++seen;
    }
    EXPECT_GT(seen, 50);
}

TEST(Pictures, digits_of_a_font_share_the_width_of_its_zero) {
    for (const std::string font : {"PT_top_bar_no_", "ZTP_top_bar_no", "PT_digi_", "ZVM_race_spot_no"}) {
        for (int digit = 1; digit < 10; ++digit) {
            EXPECT_EQ(size(font + std::to_string(digit)).width, size(font + "0").width) << font << digit;
        }
    }
}

// The game copies, tints and overlays these pixel by pixel.
TEST(Pictures, what_the_game_paints_has_one_pixel_a_unit) {
    struct {
        const char* name;
        int width, height;
    } cases[] = {{"PT_icon_male", 32, 32},
                 {"PT_icon_female", 32, 32},
                 {"PT_icon_horse14", 32, 32},
                 {"PT_icon_horse25", 32, 32},
                 {"MM_tag", 32, 32},
                 {"IT_table_color_select_tag_1_bg", 44, 40},
                 {"IT_table_color_select_tag_2_bg", 44, 40},
                 {"IT_table_color_select_tag_1", 44, 40},
                 {"IT_table_color_select_tag_2a", 44, 40},
                 {"IT_table_color_select_tag_2b", 44, 40}};
    for (const auto& item : cases) {
        EXPECT_EQ(size(item.name).pixelWidth, item.width) << item.name;
        EXPECT_EQ(size(item.name).pixelHeight, item.height) << item.name;
    }
}

// The channels start a clip anew each time it has ended: a jump at either end would crack.
TEST(Sounds, every_clip_starts_and_ends_in_silence) {
    platform::openAssets(BUILD_FOLDER "/assets");
    for (const char* name : {"AudSelect",
                             "AudClick",
                             "AudClose",
                             "Last5Sec",
                             "LevelUp",
                             "Ding",
                             "Horse1",
                             "whip1",
                             "StandOpen",
                             "RacingStart",
                             "PeopleBG",
                             "Wind",
                             "Fire",
                             "menu01_22050_stereo",
                             "menu02_22050_stereo",
                             "menu03_22050_stereo",
                             "result01_22050_stereo",
                             "replay01_22050_stereo",
                             "replay02_22050_stereo",
                             "replay03_22050_stereo",
                             "replay04_22050_stereo"}) {
        auto file = platform::findAsset(platform::AssetKind::sound, name);
        ASSERT_GT(file.size(), 1000u) << name;
        std::int16_t first, last;
        std::memcpy(&first, file.data() + 44, 2);
        std::memcpy(&last, file.data() + file.size() - 2, 2);
        EXPECT_LT(std::abs(first), 50) << name;
        EXPECT_LT(std::abs(last), 50) << name;
    }
}

}  // namespace
