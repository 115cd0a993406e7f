// Text fields as a player uses them: tap, type, mark, delete.
#include <SDL.h>
#include <gtest/gtest.h>

#include <functional>

#include "platform/app.h"
#include "platform/gui.h"
#include "platform/input.h"

namespace platform {
namespace {

using input::EditKey;

// The strings are the fields' only lasting content: draw() hands each one to gui::textField and
// stores what comes back, so a change shows only after a frame. Tests enter input, let frames run
// and compare the strings. As draw() reads the flags anew each time, a test may switch them
// between two frames.
class TextField : public testing::Test {
  public:
    std::string text;
    std::string other;
    int limit = 10;
    bool wrap = false;
    bool box = false;  // a pop-up with its dark shade over the field
    bool fieldInBox = false;
    std::string inBox;
    gui::Field kind = gui::Field::text;
    gui::Skin skin{"TC", {}, {}};

    void SetUp() override {
        // The draw callback keeps a pointer to this fixture, so the app has to be closed before
        // the fixture goes, which TearDown does. If opening fails, the test body is skipped.
        ASSERT_TRUE(openApp({.width = 400, .height = 200, .hidden = true}, {.gui = [this] { draw(); }}));
    }
    void TearDown() override { closeApp(); }

    void draw() {
        gui::setSkin(&skin);
        skin.textField = {wrap ? 0 : 3, 26, wrap, {}};
        text = gui::textField({20, 20, 300, wrap ? 100.f : 40.f}, text, limit, kind);
        other = gui::textField({20, 140, 300, 40}, other, 5);
        // Drawing order decides what lies on top. The shade spans the whole 400 x 200 window and
        // comes after the first two fields, while the field in the box comes later still and stays
        // above the shade.
        if (box) gui::fill({0, 0, 400, 200}, {0, 0, 0, 0.5f});
        if (fieldInBox) inBox = gui::textField({20, 80, 300, 40}, inBox, 10);
    }
    void frame() { stepApp(16); }
    // Press and release get a frame each, so that the fields are drawn once with the finger down
    // and once after it has left.
    void tap(Point at) {
        input::press(at);
        frame();
        input::letGo();
        frame();
    }
    // The point lies just inside the right edge of the field (20 + 300 = 320) and, when wrapped,
    // near its bottom (20 + 100 = 120). Short texts end before it, so the cursor lands behind the
    // last letter.
    void focusAtEnd() {
        tap({310, wrap ? 110.f : 40.f});
        stepApp(100);
        for (int i = 0; i < 5; ++i) stepApp(100);  // so that the next tap does not count as a double tap
    }
    void key(EditKey key, bool select = false) {
        input::edit(key, select);
        frame();
    }
    void type(std::string_view typed) {
        input::type(typed);
        frame();
    }
};

TEST_F(TextField, TypingMarkingAndDeletingChangeTheText) {
    // The field starts with the text in before and the cursor at its end; after is what must be
    // left once steps has run.
    struct Case {
        const char* what;
        std::string before;
        std::function<void(TextField&)> steps;
        std::string after;
    };
    // The steps capture nothing and get the fixture as a parameter. All cases share the limit of
    // 10 units: after eight, two of three 馬 still fit. After nine, the horse would need two, so it
    // is refused, and the x behind it is dropped as well although it alone would fit.
    static const Case cases[] = {
        {"typed at the end", "Go", [](TextField& f) { f.type("ld"); }, "Gold"},
        {"a letter at a time", "", [](TextField& f) { input::type("a"), input::type("b"), f.frame(); }, "ab"},
        {"Chinese", "馬", [](TextField& f) { f.type("場"), f.key(EditKey::left), f.type("!"); }, "馬!場"},
        {"backspace takes a whole character", "a馬", [](TextField& f) { f.key(EditKey::backspace); }, "a"},
        {"a pair is one character", "a🐎", [](TextField& f) { f.key(EditKey::backspace); }, "a"},
        {"delete ahead", "abc", [](TextField& f) { f.key(EditKey::home), f.key(EditKey::remove); }, "bc"},
        {"nothing before the start", "abc", [](TextField& f) { f.key(EditKey::home), f.key(EditKey::backspace); },
         "abc"},
        {"the limit counts 16-bit units", "12345678", [](TextField& f) { f.type("馬馬馬"); }, "12345678馬馬"},
        {"a pair counts two and is never cut", "123456789", [](TextField& f) { f.type("🐎x"); }, "123456789"},
        {"a pair that just fits", "12345678", [](TextField& f) { f.type("🐎x"); }, "12345678🐎"},
        {"no control characters", "",
         [](TextField& f) {
             // The literal is split because a hex escape swallows every hex digit that follows:
             // "\x1fb" would be one single, too large escape.
             f.type(
                 "a\x1f"
                 "b\n\tc\x7f");
         },
         "abc"},
        {"no broken characters", "",
         [](TextField& f) {
             // E9 A6 are the first two bytes of a three-byte character whose last byte is missing.
             // The b stands in its own literal because it is a hex digit, too.
             f.type(
                 "a\xe9\xa6"
                 "b");
         },
         "ab"},
        {"marked text is replaced", "abcd",
         [](TextField& f) { f.key(EditKey::left, true), f.key(EditKey::left, true), f.type("X"); }, "abX"},
        {"marking all", "abcd", [](TextField& f) { f.key(EditKey::selectAll), f.key(EditKey::backspace); }, ""},
        {"an arrow ends the marking at its edge", "abcd",
         [](TextField& f) { f.key(EditKey::selectAll), f.key(EditKey::left), f.type("X"); }, "Xabcd"},
        {"cut and pasted", "abcd",
         [](TextField& f) {
             f.key(EditKey::left, true), f.key(EditKey::cut), f.key(EditKey::home), f.key(EditKey::paste);
         },
         "dabc"},
        {"a tap puts the cursor", "abcd",
         [](TextField& f) {
             // The left edge of the field is at 20, so 21 lies before the middle of the first
             // letter and the cursor goes in front of it.
             f.tap({21, 40}), f.type("X");
         },
         "Xabcd"},
        {"a double tap marks all", "abcd",
         [](TextField& f) {
             // Only two frames of 16 separate the taps, which makes them a double tap.
             f.tap({21, 40}), f.tap({21, 40}), f.type("X");
         },
         "X"},
        {"enter ends the editing", "ab", [](TextField& f) { f.key(EditKey::enter), f.type("X"); }, "ab"},
        {"a tap elsewhere ends it, too", "ab",
         [](TextField& f) {
             f.tap({390, 100}), f.type("X");
         },
         "ab"},
        {"the caller has cleared the text", "abcd", [](TextField& f) { f.text.clear(), f.type("X"); }, "X"},
    };
    for (const Case& c : cases) {
        // The text has to be in place before the tap, which finds the cursor's position from the
        // letters drawn.
        text = c.before;
        focusAtEnd();
        c.steps(*this);
        EXPECT_EQ(text, c.after) << c.what;
        // This point is outside both fields and takes the focus away, so that no case inherits the
        // cursor or the marking of the one before.
        tap({390, 100});
    }
}

TEST_F(TextField, WrappedFieldsHaveLineBreaks) {
    wrap = true;
    limit = 100;
    focusAtEnd();
    type("one");
    key(EditKey::enter);
    // Each kind of line break is stored as a single \r, and \r\n counts as one break, not two.
    type("two\r\nthree\nfour");
    EXPECT_EQ(text, "one\rtwo\rthree\rfour");
    key(EditKey::home);
    key(EditKey::up);
    type("X");
    EXPECT_EQ(text, "one\rtwo\rXthree\rfour");
}

TEST_F(TextField, ArrowAndEndKeysFollowWrappedLines) {
    wrap = true;
    limit = 100;
    focusAtEnd();
    type("WWWWWWWWWW iiiiiiiiii iiiiiiiiii iiiiiiiiii");
    key(EditKey::up);
    key(EditKey::end);
    type("1");
    key(EditKey::home);
    key(EditKey::right);
    // Down keeps the place on the screen and not the number of letters: one W is about as wide as
    // three i, so the 2 lands behind the third i.
    key(EditKey::down);
    type("2");
    EXPECT_EQ(text, "WWWWWWWWWW1 iii2iiiiiii iiiiiiiiii iiiiiiiiii");
}

TEST_F(TextField, KeysGoToTheTappedFieldOnly) {
    type("x");
    EXPECT_EQ(text + other, "") << "no field has the focus";
    tap({100, 160});
    type("123456");
    EXPECT_EQ(text, "");
    EXPECT_EQ(other, "12345");
    box = true;
    // This takes the focus from the other field first; otherwise the x would go there, whatever
    // the next tap does.
    tap({390, 10});
    tap({100, 40});
    type("x");
    EXPECT_EQ(text, "") << "a pop-up covers the field";
}

TEST_F(TextField, TheOnlyOneOnShowNeedsNoTap) {
    focusAtEnd();
    box = fieldInBox = true;
    inBox = "Go";
    frame();
    type("ld");
    // A tap beside the field in the box does not end its editing, as it is the only one within
    // reach: "en" still arrives.
    tap({390, 10});
    type("en");
    EXPECT_EQ(inBox, "Golden");
    EXPECT_EQ(text + other, "") << "they lie under the box";
}

TEST_F(TextField, PasswordsAreNeitherShownNorCopied) {
    kind = gui::Field::password;
    // With a known text in the clipboard, a copy that should not happen would show.
    SDL_SetClipboardText("before");
    focusAtEnd();
    type("geheim");
    key(EditKey::selectAll);
    key(EditKey::copy);
    char* copied = SDL_GetClipboardText();
    EXPECT_STREQ(copied, "before");
    SDL_free(copied);
    // The arrow ends the marking at its right edge; without it, backspace would delete the whole
    // password instead of one letter.
    key(EditKey::right);
    key(EditKey::backspace);
    EXPECT_EQ(text, "gehei");
    saveScreenshot(BUILD_FOLDER "/screenshots/text_field_password.png");
}

TEST_F(TextField, TooLongATextIsCutBetweenCharacters) {
    // Nine digits and a pair make 11 units, one more than the limit. A cut after ten would split
    // the pair, so all of it goes. Drawing alone does this, without focus or typing.
    text = "123456789🐎";
    frame();
    EXPECT_EQ(text, "123456789");
}

}  // namespace
}  // namespace platform
