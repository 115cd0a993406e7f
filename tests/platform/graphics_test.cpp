// What the GUI and the 3D layer share: pictures in memory and on the graphics chip.
#include "platform/graphics.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <bit>

#include "platform/app.h"
#include "platform/gui.h"
#include "platform/pages.h"
#include "platform/scene_models.h"

namespace platform {
namespace {

// Opens a small hidden window for each test, as the OpenGL calls need a current context, and
// closes it again afterwards.
class Graphics : public testing::Test {
  protected:
    void SetUp() override { ASSERT_TRUE(openApp({.width = 96, .height = 64, .hidden = true}, {})); }
    void TearDown() override { closeApp(); }
};

TEST_F(Graphics, ACameraDrawsIntoAPictureTopRowFirst) {
    Texture picture = Picture::make(8, 4);
    beginTarget(picture, {0, 0, 1, 1});
    glEnable(GL_SCISSOR_TEST);
    // Row 0 is the lowest one to OpenGL, yet the red is expected in the first row of the picture's
    // pixels.
    glScissor(0, 0, 8, 1);
    glClearColor(1, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    // The scissor is global state and would otherwise clip whatever is drawn next.
    glDisable(GL_SCISSOR_TEST);
    endTarget();
    ASSERT_EQ(glGetError(), GLenum(GL_NO_ERROR));
    EXPECT_EQ(picture->pixels()[0], (Pixel{255, 0, 0, 255}));
    // The last of 8 * 4 pixels keeps the blue from beginTarget().
    EXPECT_EQ(picture->pixels()[31], (Pixel{0, 0, 255, 255}));
}

TEST_F(Graphics, TheSmallestLevelOfATextureIsThePicturesMean) {
    // Thin, square-edged and uneven sizes. Each has an even number of pixels, so both colours of
    // the pattern below are equally frequent.
    for (const auto& [width, height] : {std::pair{2, 1}, {1, 8}, {64, 2}, {512, 256}, {768, 86}, {768, 87}}) {
        const Texture picture = Picture::make(width, height);
        for (int at = 0; Pixel & pixel : picture->paint()) {
            // A chessboard: column plus row is odd for the dark pixels. The mean is then exactly
            // half of 200 and half of 100.
            const bool dark = (at % width + at / width) % 2;
            pixel = dark ? Pixel{0, 100, 255, 255} : Pixel{200, 0, 255, 255};
            ++at;
        }
        GLuint reader = 0;
        glGenFramebuffers(1, &reader);
        glBindFramebuffer(GL_FRAMEBUFFER, reader);
        // The last level is the one where the longer side has shrunk to a single pixel: 768 needs
        // 10 bits, so it is level 9.
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, textureOf(picture),
                               int(std::bit_width(unsigned(std::max(width, height)))) - 1);
        Pixel mean;
        glReadPixels(0, 0, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, &mean);
        EXPECT_EQ(mean, (Pixel{100, 50, 255, 255})) << width << 'x' << height;
    }
}

TEST_F(Graphics, ThreeDIsOnTheScreen) {
    // No picture as the target stands for the screen.
    beginTarget({}, {0, 1, 0, 1});
    endTarget();
    Pixel pixel;
    glReadPixels(50, 30, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, &pixel);
    EXPECT_EQ(glGetError(), GLenum(GL_NO_ERROR));
    EXPECT_EQ(pixel.g, 255);
    EXPECT_EQ(pixel.r, 0);
}

// A preview is on the screen before its camera is switched on, and may be painted after it is switched off.
TEST(CameraPicture, ShowsWhatWasDrawnLast) {
    test::ModelPack pack;
    pack.addPicture("loaded", 4, [](int, int) { return Pixel(); });
    pack.open();
    // Once painted in memory and once loaded from the pack; both have to behave alike.
    for (const bool loaded : {false, true}) {
        Texture picture;
        auto start = [&] { picture = loaded ? Picture::load("loaded") : Picture::make(4, 4); };
        auto draw = [&] { gui::draw(picture, {0, 0, 96, 64}, false); };
        ASSERT_TRUE(openApp({.width = 96, .height = 64, .hidden = true}, {.start = start, .gui = draw}));
        // Draws a frame and reads a pixel near its middle, so it tells what a player would see
        // now.
        auto seen = [] {
            stepApp(16);
            Pixel pixel;
            glReadPixels(50, 30, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, &pixel);
            return pixel;
        };
        EXPECT_EQ(seen().r, 0);
        beginTarget(picture, {1, 0, 0, 1});
        endTarget();
        EXPECT_EQ(seen().r, 255);
        // Drawn on the graphics chip, but pixels() has to show it in memory as well.
        EXPECT_EQ(picture->pixels()[5], (Pixel{255, 0, 0, 255}));
        // From here the two sides take turns: paint in memory has to replace what the camera drew,
        // and the camera then has to replace the paint.
        std::ranges::fill(picture->paint(), Pixel{0, 255, 0, 255});
        EXPECT_EQ(seen().g, 255);
        beginTarget(picture, {0, 0, 1, 1});
        endTarget();
        EXPECT_EQ(seen().b, 255);
        // Let go while the app is still open, as its texture belongs to the app's graphics.
        picture.reset();
        closeApp();
    }
}

// The map of levels shows another backdrop every second.
TEST(Pages, DoNotGrowWithLargeBackdrops) {
    std::vector<Texture> backdrops;
    const auto draw = [&] {
        gui::fill({0, 0, 96, 64}, {0, 0, 0, 1});
        if (!backdrops.empty()) gui::draw(backdrops.back(), {0, 0, 96, 64}, false);
    };
    ASSERT_TRUE(openApp({.width = 96, .height = 64, .hidden = true}, {.gui = draw}));
    // The shared texture has to exist and be settled before it is compared.
    for (int frame = 0; frame < 2; ++frame) stepApp(16);
    const GLuint pages = sharedTexture();  // when pages are added, another texture takes its place
    for (int number = 0; number < 8; ++number) {
        // Nearly 1.2 million pixels each. All eight stay alive in the vector, so no place could be
        // used again, and putting them on the shared pages would make those grow.
        backdrops.push_back(Picture::make(1524, 780));
        stepApp(16);
    }
    EXPECT_EQ(sharedTexture(), pages);
    backdrops.clear();
    closeApp();
}

TEST_F(Graphics, AFaultyShaderIsNoProgram) {
    // A source that does not compile gives 0, which OpenGL never uses for a real program.
    EXPECT_EQ(makeProgram("void main() { nonsense }", "void main() {}"), 0u);
    EXPECT_NE(makeProgram("void main() { gl_Position = vec4(0); }", "out vec4 c; void main() { c = vec4(1); }"), 0u);
}

}  // namespace
}  // namespace platform
