// What the robot can read of the GUI, and how missing pictures, sounds and models are reported.
#include <gmock/gmock.h>

#include "platform/app.h"
#include "platform/gui.h"
#include "platform/gui_reading.h"
#include "platform/log.h"
#include "platform/scene.h"
#include "platform/sound.h"

namespace {

using namespace platform;
using testing::ElementsAre;

// Runs one drawing function per frame and collects the texts it shows. The function is empty until
// the first read(), and calling an empty one throws, so tests step frames only through read().
struct Reading : testing::Test {
    Reading() {
        openApp({.hidden = true}, {.gui = [this] { pass(); }});
    }
    ~Reading() override { closeApp(); }

    std::vector<std::string> read(std::function<void()> drawing) {
        pass = std::move(drawing);
        // With false the GUI runs without drawing, which the check for no draw calls relies on.
        stepApp(16, false);
        std::vector<std::string> texts;
        for (const gui::Shown& thing : gui::onShow()) texts.push_back(thing.text);
        return texts;
    }
    std::function<void()> pass;
};

// The view is 80 high and scrolled by 40, so of rows 40 high just row 1 and row 2 are inside, at y
// 100 and 140 on the screen.
void list() {
    gui::beginScroll({0, 100, 300, 80}, {0, 40}, {0, 0, 300, 400});
    for (int row = 0; row < 10; ++row) gui::label({0, float(row) * 40, 300, 40}, "row " + std::to_string(row));
    gui::endScroll();
}

TEST_F(Reading, LeavesOutWhatAPlayerCannotSee) {
    EXPECT_THAT(read(list), ElementsAre());  // reading is switched off
    // A global switch: the check above expects to find it off.
    gui::reading = true;
    EXPECT_THAT(read(list), ElementsAre("row 1", "row 2"));
    EXPECT_EQ(gui::lastFrame().drawCalls, 0);
    EXPECT_NEAR(gui::onShow()[1].area.y, 140, 1);

    // Draws the cover after the list, as only what comes later can hide something.
    const auto under = [&](std::function<void()> cover) { return read([=] { list(), cover(); }); };
    // Opaque from y 140 down, which is all of row 2 and nothing of row 1.
    EXPECT_THAT(under([] { gui::fill({0, 140, 300, 200}, {0, 0, 0, 1}); }), ElementsAre("row 1"));
    EXPECT_THAT(under([] { gui::fill({0, 140, 300, 200}, {1, 1, 0, 0.4f}); }), ElementsAre("row 1", "row 2"));
    // Dark and over the whole screen, it hides what lies beneath, although it is no less clear
    // than the yellow one.
    EXPECT_THAT(under([] { gui::fill({0, 0, 960, 640}, {0, 0, 0, 0.4f}); }), ElementsAre());
    EXPECT_THAT(under([] { gui::draw(Picture::make(8, 8), {0, 0, 960, 640}); }), ElementsAre("row 1", "row 2"));
}

TEST_F(Reading, JoinsWhatIsDrawnInPieces) {
    gui::reading = true;
    const auto pieces = [] {
        {
            // Collects the labels until the end of the block. Labels side by side are joined as
            // they are, and a new line adds a carriage return.
            const gui::Passage message;
            gui::label({0, 0, 100, 40}, "Pay ");
            gui::label({100, 0, 100, 40}, "100");
            gui::label({0, 40, 100, 40}, "coins");
        }
        // Gives the text for a picture, which has none of its own to read.
        const gui::Passage figure("7");
        gui::draw(Picture::load("PT_digi_7"), {0, 100, 20, 30});
    };
    EXPECT_THAT(read(pieces), ElementsAre("Pay 100\rcoins", "7"));
}

TEST_F(Reading, MissingPicturesSoundsAndModelsAreLoggedAsFlaws) {
    // Static, so that the lambda needs no capture and the list outlives the test.
    static std::vector<std::string> flaws;
    onFlaw = [](std::string_view what) { flaws.emplace_back(what); };
    // Only asks, so a missing picture is no flaw here and "maybe" must not be listed.
    Picture::exists("maybe");
    Picture::load("a");
    loadSound("b");
    addObject("c", {});
    EXPECT_THAT(flaws, ElementsAre("no picture a", "no sound b", "no model c"));
}

}  // namespace
