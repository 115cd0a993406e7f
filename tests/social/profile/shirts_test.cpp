/*
 * Checks the ready-made shirts, first as numbers and then as pictures, and after that the editor
 * in which a player picks them. A shirt consists of a body, sleeves and a cap, each with a style
 * and three colours, and each part can come from a different preset. The editor tests set the worn
 * design, use the arrows and the order button, and read the gSend values that the request would
 * carry.
 */
#include <set>

#include "social/profile/profile.h"
#include "social/profile/profile_fixture.h"
#include "social/profile/shirt_presets.h"
#include "world/silks.h"

namespace {

// The straight distance in red, green and blue: equal colours give 0, and a difference of 0.3 in
// each gives about 0.52.
float apart(int one, int other) {
    const platform::Color a = ComHorseF::getJockeyColor(one), b = ComHorseF::getJockeyColor(other);
    return std::hypot(a.r - b.r, a.g - b.g, a.b - b.b);
}

TEST(ShirtPresets, ShowEveryStyleInColoursThatStandApart) {
    // These are left out of both the count of styles and the rules for colours, so the other
    // presets alone must show every style.
    const std::set registered{1, 2, 3, 4, 7, 428, 468, 495, 574};
    std::set<int> jackets, sleeves, caps;
    for (int number = 1; number <= kShirtPresets; ++number) {
        if (registered.contains(number)) continue;
        const ShirtDesign shirt = shirtPreset(number);
        jackets.insert(shirt.body.style);
        sleeves.insert(shirt.sleeves.style);
        caps.insert(shirt.cap.style);
        for (const ShirtPart& part : {shirt.body, shirt.sleeves, shirt.cap}) {
            for (std::size_t i = 0; i < 3; ++i) {
                EXPECT_TRUE(part.colors[i] >= 2 && part.colors[i] <= 23) << number;
                // Compares 0 with 1, 1 with 2, and 2 with 0, so each pair is met once.
                EXPECT_GT(apart(part.colors[i], part.colors[(i + 1) % 3]), 0.45f) << number;
            }
        }
    }
    for (const auto& [styles, last] : {std::pair{jackets, 65}, std::pair{sleeves, 28}, std::pair{caps, 19}}) {
        // As many styles as there are numbers from 0 to the last, with the last as the greatest:
        // so none is left out.
        EXPECT_EQ(std::ssize(styles), last + 1);
        EXPECT_EQ(*styles.rbegin(), last);
    }
    // Four numbers for each part, the style and its three colours, in the order body, sleeves,
    // cap.
    EXPECT_EQ(shirtPreset(574), shirtDesign({22, 5, 16, 0, 4, 8, 1, 0, 9, 8, 1, 0}));
}

// Also saves pictures of all shirts, to look at.
TEST_F(Frame, NoTwoShirtsLookAlike) {
    // 18 across and 11 down make 198 shirts on a sheet.
    constexpr int across = 18, onASheet = across * 11;
    std::vector<platform::Texture> pictures;
    int first = 0;
    open(1440, 960, [&] {
        DrawF::DrawSimpleTexture(platform::Picture::load("UR_clothes_backdrop"), {0, 0, 960, 800});
        for (int i = 0; i < onASheet && first + i < kShirtPresets; ++i)
            DrawF::DrawSimpleTexture(pictures[std::size_t(first + i + 1)], {i % across * 53, i / across * 58, 56, 56});
    });
    pictures = PrepareShirtTexture(kShirtPresets, shirtPreset);
    std::set<std::string> looks;
    for (int number = 1; number <= kShirtPresets; ++number) {
        const auto pixels = pictures[std::size_t(number)]->pixels();
        // The raw pixels are the key, so emplace() fails as soon as two shirts are drawn exactly
        // alike.
        EXPECT_TRUE(looks.emplace(reinterpret_cast<const char*>(pixels.data()), pixels.size_bytes()).second) << number;
    }
    // The drawing code holds first by reference, so raising it turns to the next sheet, beginning
    // with 1, then 199.
    for (; first < kShirtPresets; first += onASheet) screenshot("screenshots/shirts_from_" + CStr(first + 1));
}

struct Silks : Profile {
    void openEditor() {
        gVIPChangeShirt[0] = 5;
        start();
        tap(915, 180);
    }
    static void hold(float x, float y, int milliseconds) {
        platform::input::press(onScreen(x, y));
        // A frame is 20 milliseconds, so 1800 are 90 frames.
        step(milliseconds / 20);
        platform::input::letGo();
        step(2);
    }
    static std::string buy() {
        tap(440, 475);
        answer(yes);
        return takeRequest();
    }
    static constexpr float left = 514, right = 683, cap = 190, body = 290, sleeves = 390;
};

TEST_F(Silks, APartKeepsThePlayersDesignUntilItsArrowIsUsed) {
    gBodyNo = 30, gBodyStyle = 64, gBodyColour0 = 25, gBodyColour1 = 26, gBodyColour2 = 24;
    gCapNo = 573, gCapStyle = 3;
    gSleeveNo = 575, gSleeveStyle = 9;
    openEditor();
    // Nothing differs from the worn design yet, so the button must not ask.
    tap(440, 475);
    tap(left, sleeves);
    EXPECT_FALSE(gDiamondButton);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    tap(right, cap);
    // The first tap leads from 573 to 574, and the second stays there.
    tap(right, cap);
    ASSERT_EQ(buy(), "U05");
    EXPECT_EQ((std::array{gSendCapNo, gSendCapStyle, gSendCapColour0, gSendCapColour1, gSendCapColour2}),
              (std::array{574, 9, 8, 1, 0}));
    // The untouched body keeps the player's own style and colours instead of those of preset 30.
    EXPECT_EQ((std::array{gSendBodyNo, gSendBodyStyle, gSendBodyColour0, gSendBodyColour1, gSendBodyColour2}),
              (std::array{30, 64, 25, 26, 24}));
    // 575 lies past the last design, so the sleeves go out as design 1.
    EXPECT_EQ((std::array{gSendSleeveNo, gSendSleeveStyle, gSendSleeveColour0, gSendSleeveColour1, gSendSleeveColour2}),
              (std::array{1, 2, 5, 20, 0}));
    EXPECT_EQ(gCapNo, 573);  // until the server agrees

    back();
    tap(915, 180);
    EXPECT_FALSE(gDiamondButton);
    // Counts from the worn 573 again; the 574 chosen before was dropped on leaving.
    tap(left, cap);
    buy();
    EXPECT_EQ(gSendCapNo, 572);
}

TEST_F(Silks, AHeldArrowRepeatsAfterAWhile) {
    openEditor();
    hold(left, body, 1800);  // there is no design before the first
    EXPECT_TRUE(gDiamondButton);
    // Too short to repeat: only letting go counts, from 1 to 2.
    hold(right, cap, 1400);
    hold(right, sleeves, 2600);
    buy();
    EXPECT_EQ(gSendBodyNo, 1);
    EXPECT_EQ(gSendCapNo, 2);
    EXPECT_EQ(gSendSleeveNo, 1 + 5 + 1);  // letting go counts as one more tap
}

TEST_F(Silks, AreNotOrderedWithoutDiamondsOrTheRightLevel) {
    openEditor();
    tap(right, body);
    // -1 closes the change for level 0, even with a new design chosen.
    gVIPChangeShirt[0] = -1;
    tap(440, 475);
    expectMessage("User_ChangeShirtNotOpen", "0");
    back();

    gVIPChangeShirt[0] = 5;
    gCoin = 0;
    EXPECT_EQ(buy(), "");
    expectMessage("User_NoCoin", "0");
    // The chosen design survives the refusal and can still be ordered.
    EXPECT_TRUE(gDiamondButton);
}

}  // namespace
