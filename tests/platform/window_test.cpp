// How the game reacts to the real events of its window: mouse, keys, minimising. All other tests enter their touches
// directly, without such events.
#include <SDL.h>
#include <gtest/gtest.h>
#include <malloc.h>

#include <vector>

#include "platform/app.h"
#include "platform/gui.h"
#include "platform/input.h"

namespace platform {
namespace {

// Events go into SDL's own queue and are handled by the next stepApp, so these tests take the same
// path as a real mouse or keyboard. What the app makes of them is read from the input functions,
// from text, and from away, which gets one entry for each call of the background callback: true on
// leaving, false on return.
class Window : public testing::Test {
  protected:
    std::string text;
    gui::Skin skin{"TC", {}, {}};
    std::vector<bool> away;
    // The app calls this through the fixture, so a test can put in another function after the
    // window has opened. It starts with an empty one because calling a std::function without a
    // target throws.
    std::function<void()> update = [] {};

    void SetUp() override {
        const auto field = [this] {
            gui::setSkin(&skin);
            text = gui::textField({20, 20, 300, 40}, text, 20);
        };
        ASSERT_TRUE(openApp(
            {.width = 400, .height = 200, .hidden = true},
            {.update = [this] { update(); }, .gui = field, .background = [this](bool left) { away.push_back(left); }}));
        stepApp(16);
    }
    void TearDown() override { closeApp(); }

    // SDL_PushEvent returns 1 only if the event was queued; 0 means that a filter dropped it.
    // ASSERT needs a function without a result, and a failure leaves only this function, not the
    // test.
    static void post(SDL_Event event) { ASSERT_EQ(SDL_PushEvent(&event), 1); }
    static void happen(SDL_Event event) {
        post(event);
        stepApp(16);
    }
    static SDL_Event mouse(Uint32 type, int x, int y, Uint8 button = SDL_BUTTON_LEFT) {
        SDL_Event event{type};
        event.button.button = button;
        event.button.x = x;
        event.button.y = y;
        return event;
    }
    static SDL_Event key(Uint32 type, SDL_Keycode code, Uint16 held = 0) {
        SDL_Event event{type};
        event.key.keysym.sym = code;
        event.key.keysym.mod = held;
        return event;
    }
    static SDL_Event window(Uint8 what) {
        SDL_Event event{SDL_WINDOWEVENT};
        event.window.event = what;
        return event;
    }
    // Press and release are handled in separate frames, both with the same modifier keys held.
    static void stroke(SDL_Keycode code, Uint16 held = 0) {
        happen(key(SDL_KEYDOWN, code, held));
        happen(key(SDL_KEYUP, code, held));
    }
    static void type(const char* letters) {
        SDL_version library;
        SDL_GetVersion(&library);
        if (library.patch >= 50) {  // this library runs on top of SDL 3, and only passes on text from a keyboard
            input::type(letters);
            return stepApp(16);
        }
        SDL_Event event{SDL_TEXTINPUT};
        // The buffer in the event has a fixed size; longer letters would be cut, so keep them
        // short.
        SDL_strlcpy(event.text.text, letters, sizeof event.text.text);
        happen(event);
    }
};

TEST_F(Window, TheLeftButtonIsTheFinger) {
    happen(mouse(SDL_MOUSEBUTTONDOWN, 350, 150, SDL_BUTTON_RIGHT));
    EXPECT_FALSE(input::held());
    happen(mouse(SDL_MOUSEBUTTONDOWN, 350, 150));
    EXPECT_EQ(input::pointer(), (Point{350, 150}));
    // Releasing the right button must not lift a finger that the left button still holds down.
    happen(mouse(SDL_MOUSEBUTTONUP, 350, 150, SDL_BUTTON_RIGHT));
    EXPECT_TRUE(input::held());
    happen(mouse(SDL_MOUSEBUTTONUP, 350, 150));
    EXPECT_TRUE(input::released());
}

TEST_F(Window, ArrowsAreHeldAndEscapeGoesBackOnce) {
    using input::Arrow;
    for (const auto& [code, arrow] : {std::pair{SDLK_LEFT, Arrow::left}, std::pair{SDLK_RIGHT, Arrow::right},
                                      std::pair{SDLK_UP, Arrow::up}, std::pair{SDLK_DOWN, Arrow::down}}) {
        happen(key(SDL_KEYDOWN, code));
        EXPECT_TRUE(input::arrowPressed(arrow));
        // key() sets no repeat mark, so the second press has to be recognised by the arrow being
        // down already.
        happen(key(SDL_KEYDOWN, code));  // the keyboard repeats it
        EXPECT_TRUE(input::arrowHeld(arrow));
        EXPECT_FALSE(input::arrowPressed(arrow)) << "a held key is one stroke of the whip";
        happen(key(SDL_KEYUP, code));
        EXPECT_FALSE(input::arrowHeld(arrow));
    }
    happen(key(SDL_KEYDOWN, SDLK_ESCAPE));
    // Going back happens on release, so pressing alone must not count.
    EXPECT_FALSE(input::backReleased());
    happen(key(SDL_KEYUP, SDLK_ESCAPE));
    EXPECT_TRUE(input::backReleased());
}

TEST_F(Window, KeysEditAField) {
    happen(mouse(SDL_MOUSEBUTTONDOWN, 100, 40));
    happen(mouse(SDL_MOUSEBUTTONUP, 100, 40));
    type("Golden");
    // "Golden" loses its n, the cursor steps before the e, and delete takes that: "Gold".
    stroke(SDLK_BACKSPACE);
    stroke(SDLK_LEFT);
    stroke(SDLK_DELETE);
    EXPECT_EQ(text, "Gold");
    stroke(SDLK_HOME);
    // Shift marks the G, which is then cut and pasted at the end: "old" becomes "oldG".
    stroke(SDLK_RIGHT, KMOD_LSHIFT);
    stroke(SDLK_x, KMOD_LCTRL);
    stroke(SDLK_END);
    stroke(SDLK_v, KMOD_LCTRL);
    EXPECT_EQ(text, "oldG");
    // A letter key by itself writes nothing, as letters arrive only as text. With Ctrl the same
    // key marks all.
    stroke(SDLK_a);
    type("a");
    EXPECT_EQ(text, "oldGa");
    stroke(SDLK_a, KMOD_LCTRL);
    type("馬");
    EXPECT_EQ(text, "馬");
    skin.textField.wrap = true;
    stroke(SDLK_RETURN);
    // From the start of the empty second line, up leads to the start of the first, so 白 lands
    // before 馬.
    stroke(SDLK_UP);
    type("白");
    stroke(SDLK_DOWN);
    type("1");
    EXPECT_EQ(text, "白馬\r1");
}

TEST_F(Window, ForgetsLettersOfEarlierSizes) {
    text = "Golden";
    // Returns the bytes that malloc has handed out after a frame with letters of a new size. The
    // window is found through the current GL context, since openApp gives out no handle.
    const auto drawn = [this](int larger) {  // the letters grow with the window
        SDL_SetWindowSize(SDL_GL_GetCurrentWindow(), 400 + larger, 200 + larger);
        skin.textField.fontSize = 20 + larger;
        stepApp(16);
        return mallinfo2().uordblks;
    };
    const std::size_t before = drawn(1);
    for (int larger = 2; larger < 80; ++larger) drawn(larger);
    // The first size is already part of before. The 79 sizes after it may add less than 2 MB
    // altogether, which fails if the letters of each size are kept.
    EXPECT_LT(drawn(80), before + 2'000'000);
}

TEST_F(Window, AFreedPictureGivesItsMemoryBack) {
    if (mallinfo2().arena == 0) GTEST_SKIP() << "the sanitizers have a memory of their own";
    // Counts the bytes in blocks that the C library maps from the system one by one. Such blocks
    // go back to the system as soon as they are freed.
    const auto inLargeBlocks = [] { return mallinfo2().hblkhd; };
    // Freeing a mapped block raises the size from which the C library maps blocks at all. The
    // later picture has only 307,200 pixels against 2,000,000 here, so by default it would now
    // come from the ordinary heap.
    Picture::make(2000, 1000).reset();  // after this, the C library alone would put smaller ones among all else
    const std::size_t before = inLargeBlocks();
    Texture coat = Picture::make(512, 600);
    EXPECT_GT(inLargeBlocks(), before);
    coat.reset();
    EXPECT_EQ(inLargeBlocks(), before);
}

TEST_F(Window, StandsStillWhileMinimisedAndEndsWhenClosed) {
    int frames = 0;
    update = [&] {
        // Frame 2 asks for minimising, and the callback has noted it by frame 3. That frame has to
        // queue both the return and the end, or runApp would wait without end.
        if (++frames == 2) post(window(SDL_WINDOWEVENT_MINIMIZED));
        if (away.size() == 1) {  // no further frame runs after this one
            post(window(SDL_WINDOWEVENT_RESTORED));
            post({SDL_QUIT});
        }
    };
    runApp();
    EXPECT_EQ(away, (std::vector{true, false}));
    EXPECT_EQ(frames, 3);
}

// Needs no fixture, as it opens the app itself, and with a visible window. The environment
// variables stay set for the rest of the process.
TEST(Desktop, DecidesTheSizeOfTheWindowAndIsRequired) {
    const AppOptions asPlayersDo{.assets = BUILD_FOLDER "/assets"};
    for (const char* name : {"DISPLAY", "WAYLAND_DISPLAY"}) setenv(name, ":none", 1);
    setenv("SDL_KMSDRM_DEVICE_INDEX", "-1", 1);  // and no console either
    EXPECT_FALSE(openApp(asPlayersDo, {})) << "nobody would see it";
    setenv("SDL_VIDEODRIVER", "offscreen", 1);  // 1024 x 768
    ASSERT_TRUE(openApp(asPlayersDo, {}));
    // The window keeps the ratio 3:2 (918 / 612 = 1.5) and leaves a margin on the 1024 x 768
    // screen.
    EXPECT_EQ(screenSize(), (Point{918, 612}));
    closeApp();
}

}  // namespace
}  // namespace platform
