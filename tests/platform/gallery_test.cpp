// Draws all that the GUI can draw into build/screenshots/gui_gallery.png, and checks what can be told from a few
// pixels.
#include <gtest/gtest.h>

#include <cmath>

#include "platform/app.h"
#include "platform/graphics.h"
#include "platform/gui.h"
#include "platform/input.h"

namespace platform {
namespace {

constexpr Pixel red{220, 40, 40, 255};
constexpr Pixel blue{40, 80, 220, 255};

// Left half red, right half blue, with a clear hole in the middle.
Texture flag(int width, int height) {
    Texture picture = Picture::make(width, height);
    std::span<Pixel> pixels = picture->paint();
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) {
            // In a picture of 60 by 40 the hole has a radius of 8 around (30, 20).
            float fromMiddle = std::hypot(float(x) - float(width) / 2, float(y) - float(height) / 2);
            Pixel color = x < width / 2 ? red : blue;
            // Only the alpha changes. The colour stays in the hole and shows again when the
            // picture is drawn without blending.
            if (fromMiddle < float(height) / 5) color.a = 0;
            pixels[std::size_t(y * width + x)] = color;
        }
    }
    return picture;
}

// Takes y from the top, while OpenGL counts rows from the bottom: on a screen 640 high, y 30 is
// row 609. Needs an open app, whose last frame it reads.
Pixel at(int x, int y) {
    Pixel pixel;
    glReadPixels(x, int(screenSize().y) - 1 - y, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, &pixel);
    return pixel;
}

// Leaves out alpha, and allows for the rounding of colours by the graphics chip.
bool near(Pixel a, Pixel b, int most = 3) {
    return std::abs(a.r - b.r) <= most && std::abs(a.g - b.g) <= most && std::abs(a.b - b.b) <= most;
}

// The darkest and the brightest grey in an area.
std::pair<int, int> range(Rect area) {
    // The two start at the opposite ends, so the first pixel sets both. An empty area would give
    // 255 and 0.
    int darkest = 255;
    int brightest = 0;
    for (int y = int(area.y); y < int(area.y + area.height); ++y) {
        for (int x = int(area.x); x < int(area.x + area.width); ++x) {
            Pixel pixel = at(x, y);
            int grey = (pixel.r + pixel.g + pixel.b) / 3;
            darkest = std::min(darkest, grey);
            brightest = std::max(brightest, grey);
        }
    }
    return {darkest, brightest};
}

TEST(GuiGallery, ShowsEveryFacility) {
    gui::Skin chinese{"TC", {}, {}};
    gui::Skin english{"TC", {}, {}};
    gui::Skin japanese{"JP", {}, {}};
    Texture picture;
    Point scrolled;
    // Writes the skin's label style anew for each text and leaves that skin as the current one.
    auto text = [&](gui::Skin& skin, Rect area, const char* words, int alignment, int size, bool wrap = false) {
        gui::setSkin(&skin);
        skin.label = {alignment, size, wrap, {}};
        gui::label(area, words);
    };
    auto plate = [](Rect area, Color color) { gui::fill(area, color); };
    // Runs once in every frame, so whatever it changes for a while (tint, scale, rotation, font)
    // has to be put back before the next piece and the next frame.
    auto draw = [&] {
        plate({0, 0, 960, 640}, {0.13f, 0.32f, 0.2f, 1});
        gui::draw(picture, {20, 20, 100, 60});
        gui::draw(picture, {140, 20, 100, 60}, false);
        gui::setTint({1, 1, 1, 0.5f});
        gui::draw(picture, {260, 20, 100, 60});
        gui::setTint({0.5f, 0.5f, 0.5f, 1});
        gui::draw(picture, {380, 20, 100, 60});
        gui::setTint({});
        gui::drawPart(picture, {500, 20, 60, 60}, {0, 0, 30, 30});  // of the red half
        gui::rotate(45, {640, 50});
        gui::draw(picture, {615, 25, 50, 50});
        // Rotations add up, so the turn is undone by the opposite one about the same point.
        gui::rotate(-45, {640, 50});
        gui::draw(picture, {700, 20, 100, 60});
        gui::setScale(0.5f, 2);
        // With the scale this lands on {820, 20, 100, 60}, in line with the others: 1640 * 0.5 and
        // 10 * 2.
        gui::draw(picture, {1640, 10, 200, 30});
        gui::setScale(1, 1);

        // Groups clip their contents and have their own origin, also when one lies inside the other.
        gui::beginGroup({20, 100, 120, 60});
        // Starts 50 left of the group, so its middle lies on the group's left edge and only the
        // blue half is seen.
        gui::draw(picture, {-50, 0, 100, 60});
        // Would reach from x 80 to 280 on the screen, but the outer group ends at 140.
        gui::beginGroup({60, 10, 200, 20});
        plate({0, 0, 300, 300}, {1, 0.8f, 0.2f, 1});
        gui::endGroup();
        gui::endGroup();

        // A turned picture is clipped as well.
        gui::beginGroup({160, 100, 60, 60});
        gui::rotate(30, {30, 30});
        // A square of 100 about the group's middle covers the whole group even when turned, so
        // colour outside the group could only come from missing clipping.
        gui::draw(picture, {-20, -20, 100, 100});
        gui::rotate(-30, {30, 30});
        gui::endGroup();

        plate({240, 100, 340, 60}, {0.95f, 0.95f, 0.9f, 1});
        plate({600, 100, 340, 60}, {0.08f, 0.1f, 0.14f, 1});
        gui::setTint({0, 0, 0, 1});
        text(english, {240, 100, 340, 60}, "Golden Mile 1:34.2", 4, 26);
        gui::setTint({});
        text(english, {600, 100, 340, 60}, "Golden Mile 1:34.2", 4, 26);

        for (int alignment = 0; alignment < 9; ++alignment) {
            // The alignments run row by row: 5 is the right column of the middle row, at x 220 and
            // y 230.
            Rect cell{float(20 + alignment % 3 * 100), float(180 + alignment / 3 * 50), 96, 46};
            plate(cell, {0, 0, 0, 0.4f});
            text(english, cell, "Turf", alignment, 18);
        }
        plate({340, 180, 290, 146}, {0.95f, 0.95f, 0.9f, 1});
        gui::setTint({0.1f, 0.1f, 0.1f, 1});
        text(english, {350, 184, 270, 140},
             "Your horse has won its third race in a row and is now tired.\rLet it rest.", 0, 20, true);
        gui::setTint({});
        plate({650, 180, 290, 146}, {0.08f, 0.1f, 0.14f, 1});
        text(chinese, {660, 184, 270, 140}, "賽馬日：您的馬匹在第三場比賽中勝出，獎金已存入。請讓牠休息！", 0, 24,
             true);

        // The same characters three times. Their shapes differ by region, so the font has to
        // decide which form is drawn.
        text(chinese, {20, 340, 300, 40}, "骨 直 海 曜 令 (TC)", 3, 26);
        chinese.font = "SC";
        text(chinese, {330, 340, 300, 40}, "骨 直 海 曜 令 (SC)", 3, 26);
        // Put back, because the next frame draws its TC text with this skin again.
        chinese.font = "TC";
        text(japanese, {640, 340, 300, 40}, "骨 直 海 曜 令 (JP)", 3, 26);

        // Narrow and tall letters are drawn as such, not stretched.
        gui::setScale(0.7f, 1.2f);
        // Dividing by the scale keeps the text at (20, 390) on the screen.
        text(english, {20 / 0.7f, 390 / 1.2f, 400, 40}, "Narrow and tall 0123456789", 0, 26);
        gui::setScale(2, 2);
        text(english, {200, 192, 300, 40}, "Twice as large", 0, 26);
        gui::setScale(1, 1);
        for (int size = 12; size <= 20; size += 2) {
            text(english, {float(760 + (size - 12) * 22), 420, 60, 40}, "Abg", 0, size);
        }

        // A list scrolled past its end stands at its end.
        scrolled = gui::beginScroll({20, 460, 200, 100}, {0, 5000}, {0, 0, 200, 300}, false, true);
        for (int row = 0; row < 10; ++row) {
            // The last row is the only bright blue one. Scrolled by 200 it stands at y 530 to 558
            // on the screen.
            plate({0, float(row * 30), 190, 28}, {0.2f, 0.2f, row == 9 ? 1.f : 0.3f, 1});
            text(english, {6, float(row * 30), 180, 28}, ("Row " + std::to_string(row + 1)).c_str(), 3, 18);
        }
        gui::endScroll();

        // Text fields: one line, a password, and lines with a marked part.
        plate({240, 460, 220, 36}, {0.95f, 0.95f, 0.9f, 1});
        plate({240, 510, 220, 36}, {0.95f, 0.95f, 0.9f, 1});
        plate({480, 460, 300, 100}, {0.95f, 0.95f, 0.9f, 1});
        gui::setSkin(&english);
        english.textField = {3, 22, false, {0, 0, 0, 1}};
        gui::textField({248, 460, 204, 36}, "Golden Mile", 20);
        gui::textField({248, 510, 204, 36}, "password", 20, gui::Field::password);
        english.textField = {0, 22, true, {0, 0, 0, 1}};
        gui::textField({488, 464, 284, 92}, "A mail to a friend\rabout 競馬 and the weather at the track", 100);
    };
    ASSERT_TRUE(openApp({.hidden = true}, {.start = [&] { picture = flag(60, 40); }, .gui = draw}));
    stepApp(16);
    // The fields must have been drawn once before a touch can find them. This point is in the
    // lower right corner of the last field, beyond the text, so the cursor goes to the end.
    input::press({770, 550});
    stepApp(16);
    input::letGo();
    stepApp(16);
    // Moves left while marking: twelve steps back from the end mark "at the track".
    for (int i = 0; i < 12; ++i) input::edit(input::EditKey::left, true);
    stepApp(16);
    ASSERT_TRUE(saveScreenshot(BUILD_FOLDER "/screenshots/gui_gallery.png"));

    // The first plate's colour in bytes: 0.13 * 255 is 33, 0.32 * 255 is 82 and 0.2 * 255 is 51.
    constexpr Pixel ground{33, 82, 51, 255};
    EXPECT_TRUE(near(at(40, 30), red));
    EXPECT_TRUE(near(at(100, 30), blue));
    EXPECT_TRUE(near(at(70, 50), ground)) << "the hole shows the ground";
    EXPECT_FALSE(near(at(190, 50), ground)) << "without blending there is no hole";
    // The mean of red and the ground: (220 + 40 + 40) and (33 + 82 + 51), each channel halved.
    EXPECT_TRUE(near(at(280, 30), {127, 61, 46, 255})) << "half of red on the ground";
    EXPECT_TRUE(near(at(400, 30), {110, 20, 20, 255})) << "the tint darkens";
    EXPECT_TRUE(near(at(505, 25), red)) << "a part of the picture";
    // The turned square reaches 35 pixels straight up from its middle but only 25 along the
    // diagonal. This point is about 32 away on the diagonal, the next one 30 straight up.
    EXPECT_TRUE(near(at(617, 27), ground)) << "turned by 45 degrees its corner is gone";
    EXPECT_TRUE(near(at(640, 20), red)) << "and the left edge looks up";
    EXPECT_TRUE(near(at(702, 22), red)) << "turned back";
    EXPECT_TRUE(near(at(825, 25), red)) << "scaled";
    EXPECT_TRUE(near(at(19, 130), ground)) << "clipped on the left";
    EXPECT_TRUE(near(at(45, 105), blue)) << "the group's own origin";
    EXPECT_TRUE(near(at(100, 120), {255, 204, 51, 255}));
    EXPECT_TRUE(near(at(145, 120), ground)) << "the inner group ends with the outer one";
    EXPECT_TRUE(near(at(158, 130), ground));
    EXPECT_FALSE(near(at(162, 102), ground));
    EXPECT_LT(range({330, 110, 160, 40}).first, 40) << "dark text reaches its colour";
    EXPECT_GT(range({690, 110, 160, 40}).second, 235) << "bright text, too";
    // Not the 5000 that was asked for.
    EXPECT_EQ(scrolled, (Point{0, 200}));
    EXPECT_GT(at(30, 555).b, 200) << "the last row stands at the bottom";
    EXPECT_LT(range({248, 515, 60, 26}).first, 40) << "the password's dots";
    EXPECT_TRUE(near(at(650, 540), {242, 242, 230, 255})) << "right of the text";
    EXPECT_GT(at(580, 518).b, at(580, 518).r + 30) << "the marked part";
    // Pieces that cannot be drawn together add calls, so this fails when a change splits the frame
    // into more than 8.
    EXPECT_LE(gui::lastFrame().drawCalls, 8);
    closeApp();
}

}  // namespace
}  // namespace platform
