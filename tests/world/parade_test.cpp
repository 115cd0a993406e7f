// Silks and the parade, as the race cards use them. Saves build/screenshots/parade.png.
#include "world/parade.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <optional>

#include "frame/draw.h"
#include "platform/app.h"
#include "world/runner_pictures.h"
#include "world/runners.h"
#include "world/silks.h"

namespace {

using platform::Pixel;
using platform::Texture;
using namespace RaceCardF;

constexpr int white = 0, red = 5, yellow = 15, blue = 10;

// The pictures are 128 pixels wide and stored row by row.
Pixel at(const Texture& picture, std::size_t x, std::size_t y) {
    return picture->pixels()[y * 128 + x];
}

class Silks : public testing::Test {
  protected:
    // Filled only by the test that needs it. The gui step skips it while it is empty.
    std::optional<Parade> parade;

    void SetUp() override {
        platform::AppSteps steps;
        steps.gui = [this] {
            if (parade) parade->draw(20, 20);
            for (int n = 1; n <= 12; ++n) {
                // Two rows of six: picture 7 goes to x = 0, y = 480.
                DrawF::DrawSimpleTexture(TexShirtSmall[n], (n - 1) % 6 * 150, 340 + (n - 1) / 6 * 140);
                Draw_HorseNo(460 + 38 * n, 20, n);
            }
        };
        ASSERT_TRUE(
            platform::openApp({.width = 960, .height = 640, .hidden = true, .assets = BUILD_FOLDER "/assets"}, steps));
        PubF::fitScreen({960, 640});
        PubF::LoadPublicTexture();
    }
    void TearDown() override { platform::closeApp(); }
};

TEST_F(Silks, EachRowGetsItsOwnDesignOnAClearBackground) {
    // Indexes 1, 5 and 9 hold the colours that the checks below find on body, sleeve and cap: red,
    // yellow and blue in the first row.
    const std::array<std::array<int, 12>, 2> rows{
        {{0, red, 0, 0, 0, yellow, 0, 0, 0, blue, 0, 0}, {0, white, 0, 0, 0, white, 0, 0, 0, red, 0, 0}}};
    // The callback gets rows counted from 1, hence row - 1 for the array. Entry 0 of the result
    // stays empty, which makes three entries for two rows.
    const auto pictures =
        PubF::PrepareShirtTexture(2, [&](int row) { return PubF::shirtDesign(rows[std::size_t(row - 1)]); });
    ASSERT_EQ(pictures.size(), 3u);
    EXPECT_FALSE(pictures[0]);
    const Pixel body = at(pictures[1], 56, 80), sleeve = at(pictures[1], 22, 76), cap = at(pictures[1], 64, 22);
    EXPECT_TRUE(body.r > 2 * body.g && body.r > 2 * body.b);
    EXPECT_TRUE(sleeve.r > 150 && sleeve.g > 150 && sleeve.b < 60);
    EXPECT_GT(cap.b, 2 * cap.r);
    EXPECT_GT(at(pictures[2], 56, 80).b, 180);
    EXPECT_EQ(at(pictures[2], 56, 80).a, 255);
    for (std::size_t along = 0; along < 128; ++along) {  // nothing is cut off
        for (const Pixel edge : {at(pictures[1], along, 0), at(pictures[1], along, 127), at(pictures[1], 0, along)})
            ASSERT_EQ(edge.a, 0);
    }
    EXPECT_EQ(PubF::PrepareShirtTexture(0, {}).size(), 1u);
}

TEST_F(Silks, OneRunnersPicturesAreRenewedWithoutTheOthers) {
    for (int n = 1; n <= 12; ++n) {
        RunV.gRacUserSilks[n] = {n * 5, 3 + n, 20 - n, 21, n * 2, 20 - n, 3 + n, 1, n, 4 + n, 15, 9};
        RaceF::gRAC_HOR_HR[n] = n;
    }
    PrepareShirtTexture();
    parade.emplace();
    // Puts one runner in the parade and lets two steps pass, after which its coat has been made.
    // Runner 6 is not shown and so has none.
    const auto shown = [&](int runner) {
        parade->ChangeDispHorse(runner, 0);
        parade->update(true);
        for (int i = 0; i < 2; ++i) platform::stepApp(60);
    };
    shown(4);
    shown(5);
    EXPECT_FALSE(MainF::TexHorse[6]) << "coats are made when they are needed";
    EXPECT_EQ(maneOf(5), PubF::TexIR_HorseHair[1]) << "there is no mane 0";
    EXPECT_TRUE(platform::saveScreenshot(BUILD_FOLDER "/screenshots/parade.png"));

    // These copies show what gets replaced: runner 4 keeps its shirt and coat, while runner 5 gets
    // a new shirt with the same pixels and loses its coat until it is needed again.
    const Texture fourth = TexShirtSmall[4], fifth = TexShirtSmall[5], coat = MainF::TexHorse[4];
    // Set to 1 so that the reset to 0 can be seen.
    gTexRaceType = 1;
    PrepareShirtTexture(5);
    EXPECT_EQ(gTexRaceType, 0);
    EXPECT_EQ(TexShirtSmall[4], fourth);
    EXPECT_EQ(coatOf(4, 0), coat);
    EXPECT_NE(TexShirtSmall[5], fifth);
    EXPECT_TRUE(std::ranges::equal(TexShirtSmall[5]->pixels(), fifth->pixels())) << "the parade is not in the picture";
    EXPECT_FALSE(MainF::TexHorse[5]);
}

}  // namespace
