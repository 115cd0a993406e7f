// Draws the widgets of the frame into build/screenshots/widgets.png and skins.png, and checks what can be told from a
// few pixels.
#include "frame/compositing.h"
#include "frame/effects.h"
#include "frame/frame_fixture.h"
#include "frame/list.h"
#include "frame/number_fonts.h"
#include "frame/table_widgets.h"
#include "platform/gui.h"
#include "platform/log.h"

using platform::Color;
using platform::Picture;
using platform::Pixel;
using platform::Texture;

namespace {

Texture plain(int width, int height, Pixel color) {
    Texture picture = Picture::make(width, height);
    for (Pixel& pixel : picture->paint()) pixel = color;
    return picture;
}

}  // namespace

TEST_F(Frame, AScreenFullOfWidgetsNeedsFewDrawCalls) {
    List list{{45, 150, 812, 420}, 60};
    open(960, 640, [&] {
        using namespace PubF;
        platform::gui::setSkin(&MainSkin[2]);
        platform::gui::fill({0, 0, 960, 640}, {0.1f, 0.25f, 0.2f, 1});
        DrawHeader("Season champions", 2, 3);
        Draw_Bar_Heading("2b", 45, 90, {{"No."}, {"Horse"}, {"Owner"}, {"", &TexPT_Coin_icon}, {"Wins"}});
        list.draw(20, [&](const List::Row& row) {
            const std::string number = CStr(row.number * 7);
            Draw_Bar_Detail("2b", 0, row.top, row.number == 2,
                            {{number, cell::number},
                             {"Ravenmoor Star"},
                             {"Tommy"},
                             {number, cell::yellowNumber},
                             {"0", cell::number}});
            // The pairs of arguments repeat only after 21 rows, because 3 and 7 have no common
            // factor, so 20 rows give 20 different pairs.
            DrawHorseStar(row.number % 3, row.number % 7, 40, 330, row.top);
        });
        DrawQty(7, 900, 100);
        DrawQty(1500, 900, 160);
        DrawRemindTime(platform::now(), platform::now() + std::chrono::seconds(725), 880, 220);
        DrawZuvaNumber("12:05", {870, 260, 90, 40});
        DrawZuvaRaceNo(870, 300, 42, true);
        DrawF::DrawTextureRotate(TexPT_star, 910, 420, 30);
    });
    screenshot("screenshots/widgets");
    EXPECT_LE(platform::gui::lastFrame().drawCalls, 20);
}

// Names and translations may be longer than the place that a screen has for them.
TEST_F(Frame, TextsStayInTheirPlaces) {
    open(960, 640, [] {
        const std::string name = "Wonderful Ravenmoor Star";
        DrawF::DrawText(name, {300, 100, 200, 40});
        DrawF::DrawTextScroll(name, {300, 200, 200, 40}, {25, 1});
    });
    platform::stepApp(20);
    for (const int top : {100, 200}) {
        EXPECT_TRUE(inked(300, top, 200, 40));
        EXPECT_FALSE(inked(0, top, 300, 40));
        EXPECT_FALSE(inked(500, top, 460, 40));
    }
}

TEST_F(Frame, PlayersTextsAreCutToTheirPlace) {
    static int flaws = 0;
    platform::onFlaw = [](std::string_view) { ++flaws; };
    const std::string endless(300, 'W');
    Fit fit = Fit::cut;
    open(960, 640, [&] {
        DrawF::DrawText("one\rtwo\rthree\rfour\rfive\rsix", {300, 100, 200, 40}, Align::left, DrawF::white, {}, fit);
        DrawF::DrawText(endless, {300, 200, 200, 40}, Align::centre, DrawF::white, {}, fit);
        DrawF::DrawTextWrap(endless, {300, 300, 200, 70}, Align::topLeft, DrawF::white, {}, Fit::wrapAndCut);
    });
    platform::stepApp(20);
    // The third text is looked for only in the lower half of its place, y 335 to 370. One that
    // stayed on a single line at the top instead of wrapping would fail here.
    EXPECT_TRUE(inked(300, 100, 200, 40) && inked(300, 200, 200, 40) && inked(300, 335, 200, 35));
    for (const Area empty :
         {Area{0, 0, 297, 640}, {503, 0, 457, 640}, {0, 0, 960, 100}, {0, 140, 960, 60}, {0, 370, 960, 270}})
        EXPECT_FALSE(inked(empty.left(), empty.top(), int(empty.width), int(empty.height)))
            << empty.x << ' ' << empty.y;
    EXPECT_EQ(flaws, 0);
    fit = Fit::shrink;  // the game's own words must fit
    step();
    // Only the first two texts read fit, which the screen holds by reference. Neither fits its
    // place of 200 by 40 pixels, so both are reported, while the third keeps wrapAndCut and adds
    // nothing.
    EXPECT_EQ(flaws, 2);
}

TEST_F(Frame, LabelsShowNoColourMarkersAndNarrowApostrophes) {
    float apostrophe = 0;
    float letter = 0;
    open(960, 640, [&] {
        // The literals are split because a hex escape takes in every hex digit that follows it:
        // written together, \x1f2 would be one character code, not the marker and a 2.
        DrawF::DrawText(
            "\x1f"
            "2"
            "\x1f"
            "1",
            {300, 100, 200, 40});
        platform::gui::setSkin(&PubF::MainSkin[2]);
        apostrophe = platform::gui::labelSize("’").x;
        letter = platform::gui::labelSize("e").x;
    });
    platform::stepApp(20);
    EXPECT_FALSE(inked(300, 100, 200, 40));
    EXPECT_LT(apostrophe, letter);
}

TEST_F(Frame, LayersAreTintedAndLaidUponEachOther) {
    open(960, 640, [] {});
    const Texture target = plain(4, 4, {100, 100, 100, 255});
    PubF::CombineTexNew(target, plain(2, 2, {200, 0, 100, 128}), 3, 3);
    // The overlay's alpha of 128 is about half of 255. Red goes halfway from 100 to 200 and gives
    // 150, green halfway to 0 and gives 50, blue stays at 100. The target keeps its own alpha of
    // 255.
    EXPECT_EQ(target->pixels()[15], (Pixel{150, 50, 100, 255}));  // the rest is clipped
    EXPECT_EQ(target->pixels()[14], (Pixel{100, 100, 100, 255}));
    PubF::CombineTex(target, plain(1, 1, {1, 2, 3, 255}), 0, 0);
    // CombineTex counts y from the other end than CombineTexNew: at 0, 0 it writes index 12, the
    // start of the last stored row, while CombineTexNew at 3, 3 wrote index 15 in that same row.
    EXPECT_EQ(target->pixels()[12], (Pixel{1, 2, 3, 255}));
    PubF::CombineTexNew(target, plain(9, 9, {1, 2, 3, 255}), 0, 0);  // larger than the target
    PubF::CombineTexNew(target, {}, 0, 0);
    EXPECT_EQ(target->pixels()[0], (Pixel{100, 100, 100, 255}));

    const Texture tinted = plain(1, 1, {204, 153, 255, 77});
    PubF::TexAddcolor(tinted, ComHorseF::getJockeyColor(24));
    EXPECT_EQ(tinted->pixels()[0], (Pixel{76, 0, 0, 77}));
    EXPECT_EQ(PubF::getClothColor(1, 8, 0), 1);
    EXPECT_EQ(PubF::getClothColor(0, 8, 0), 2);
    EXPECT_EQ(PubF::getClothColor(0, 5, 0), 0);
    EXPECT_EQ(&PubF::getSpecialHorseTex("F", 13), &PubF::TexPT_icon_female);
    const Texture icon = PubF::getSpecialHorseTex("F", 14);
    EXPECT_EQ(PubF::getSpecialHorseTex("F", 14), icon);
}

TEST_F(Frame, HorseSkinsHaveTheSizeOfTheDisplayLevel) {
    // Declared before the screen opens and filled after it: the drawing code holds both by
    // reference, so the picture shows what they contain when the screenshot is taken.
    std::vector<Texture> skins, shirts;
    open(960, 640, [&] {
        platform::gui::fill({0, 0, 960, 640}, {0.4f, 0.5f, 0.5f, 1});
        int x = 0;
        for (const Texture& skin : skins) DrawF::DrawSimpleTexture(skin, {10 + 236 * x++, 10, 226, 226});
        x = 0;
        for (const Texture& shirt : shirts) DrawF::DrawSimpleTexture(shirt, 10 + 138 * x++, 250);
        for (int i = 1; i <= 16; ++i) {
            DrawF::DrawSimpleTexture(PubF::TexLineItem[i], i * 50, 400);
            DrawF::DrawSimpleTexture(PubF::TexMask1Item[i], i * 50, 450);
            DrawF::DrawSimpleTexture(PubF::TexMask2Item[i], i * 50, 500);
        }
        for (int coat = 13; coat <= 25; ++coat)
            DrawF::DrawSimpleTexture(PubF::getSpecialHorseTex("F", coat), coat * 50 - 600, 560);
    });
    PubF::Prepare_Item();
    skins.push_back(PubF::Prepare_HorseTexture({}));
    PubF::HorseLook look;
    look.coat = 4;
    look.racing = true;
    look.cloth = 1;
    look.number = 12;
    look.markColor1 = 5;
    look.markColor2 = 9;
    look.pattern = 1;
    look.patternColor = 21;
    look.lineColor = 7;
    skins.push_back(PubF::Prepare_HorseTexture(look));
    look.cloth = 2;
    skins.push_back(PubF::Prepare_HorseTexture(look, skins[0]));
    PubF::gHorseTexWidth = PubF::gHorseTexHeight = 128;
    skins.push_back(PubF::Prepare_HorseTexture(look));
    EXPECT_EQ(skins[0]->pixelWidth(), 256);
    EXPECT_EQ(skins[3]->pixelWidth(), 128);
    // A horse that is dressed after the display level has changed keeps its whole skin.
    const Texture large = plain(256, 256, {0, 0, 0, 255});
    // The four white pixels form a 2 by 2 block in the last corner, in rows 254 and 255, and the
    // rest is black. Halving the picture to 128 would still leave one white pixel there, so the
    // last pixel stays bright at either size if the whole skin is used. It would be dark if only
    // the first 128 rows and columns were taken.
    large->paint().back() = large->paint()[256 * 255 + 254] = {255, 255, 255, 255};
    large->paint()[256 * 254 + 254] = large->paint()[256 * 254 + 255] = {255, 255, 255, 255};
    EXPECT_GT(PubF::Prepare_HorseTexture({}, large)->pixels().back().r, 100);
    for (int style = 1; style <= 6; ++style)
        shirts.push_back(
            PubF::Prepare_UserShirtTexture({{style, {2, 5, 9}}, {style, {15, 21, 3}}, {style, {12, 7, 4}}}));
    screenshot("screenshots/skins");
}

TEST_F(Frame, BoxesSlideInAndTurnOpaque) {
    const Texture box = plain(100, 50, {255, 255, 255, 255});
    DrawF::Moving at;
    open(960, 640, [&] { at = DrawF::DrawTextureMoveIn(box, 45, 55, From::right, at); });
    // The position -500 starts the slide anew. The way from the right edge at 960 to 45 is 915
    // pixels, or 15 steps of 61: the first step ends at 899, and the 14 that follow arrive at 45.
    at = {-500, -500, 0};
    step();
    EXPECT_FLOAT_EQ(at.x, 960 - 61);
    EXPECT_EQ(at.alpha, 0.5f);
    step(14);
    EXPECT_EQ(at.x, 45);
    step(15);
    EXPECT_FLOAT_EQ(at.alpha, 1);
}

TEST(Effects, PointsMoveAlongAStraightLine) {
    using PubF::MovePointBetweenVector;
    // The distance is measured from the second point back towards the first: 4 from x 10 gives 6.
    // It is not limited to the stretch between them, so 12 goes past the first point to -2.
    EXPECT_EQ(MovePointBetweenVector({0, 0, 0}, {10, 0, 0}, 4), glm::vec3(6, 0, 0));
    EXPECT_EQ(MovePointBetweenVector({0, 0, 0}, {10, 0, 0}, 12), glm::vec3(-2, 0, 0));
    // Two equal points have no direction, and dividing by their distance of 0 would give NaN, so
    // the point must come back as it was.
    EXPECT_EQ(MovePointBetweenVector({1, 2, 3}, {1, 2, 3}, 4), glm::vec3(1, 2, 3));
    DrawF::Moving at;
    for (int i = 1; i <= 10; ++i) {
        // The result goes back in as the state for the next call. The last two arguments make each
        // call 100 / 1000, a tenth of the way, so x grows by 10 and reaches 100 at the tenth call.
        at = PubF::VectorMove({0, 0}, {100, 0}, at, 1000, 100);
        EXPECT_FLOAT_EQ(at.x, float(10 * i));
    }
    EXPECT_GT(at.alpha, 0.5f);
}
