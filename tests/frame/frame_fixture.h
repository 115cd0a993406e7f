// Runs the game's real frames without a window, on a screen of any size, and taps on it.
#pragma once

#include <GLES3/gl3.h>
#include <gtest/gtest.h>

#include <algorithm>

#include "app/game.h"
#include "frame/device_setup.h"
#include "frame/draw.h"
#include "frame/grid.h"
#include "frame/scenes.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "frame/touch.h"
#include "platform/app.h"
#include "platform/input.h"
#include "platform/picture.h"
#include "platform/store.h"
#include "text/catalogue.h"

// An empty scene, for tests that only leave it or arrive at it.
struct Elsewhere : SceneScript {
    void Draw() override {}
};

struct Frame : testing::Test {
    // Opens the screen. The first open() runs only what the test draws, the second one the steps of the game itself.
    void open(int width, int height, std::function<void()> gui) {
        platform::AppSteps steps;
        steps.update = ControlF::beginFrame;
        steps.gui = [gui] {
            PubF::gTimeElapsed = platform::frameMilliseconds();
            gui();
        };
        open(width, height, steps);
        prepare();
    }
    void open(int width, int height, const platform::AppSteps& steps) {
        setenv("SDL_VIDEODRIVER", "offscreen", 0);
        setenv("SDL_AUDIODRIVER", "dummy", 0);
        platform::setDataFolder(testing::TempDir() + "/frame" + std::to_string(::getpid()));
        platform::AppOptions options;
        options.width = width;
        options.height = height;
        options.hidden = true;
        ASSERT_TRUE(platform::openApp(options, steps));
        PubF::gLang = 2;
        TxtF::Init_Language();
    }
    static void prepare() {
        PubF::fitScreen(platform::screenSize());
        PubF::PlatformSetup();
        PubF::LoadPublicTexture();
    }
    ~Frame() override { platform::closeApp(); }

    // Runs the frames without drawing them, because the software renderer is slow. Only screenshots are drawn.
    static void step(int frames = 1, float milliseconds = 20) {
        for (int i = 0; i < frames; ++i) platform::stepApp(milliseconds, false);
    }
    static platform::Point onScreen(float x, float y) { return {PubF::ALeft(x), PubF::ATop(y)}; }
    static void tap(float x, float y) {
        step(3, 100);  // at once it would be the second half of a double tap
        tapAtOnce(x, y);
    }
    static void tapAtOnce(float x, float y) {
        platform::input::press(onScreen(x, y));
        step(2);
        platform::input::letGo();
        step(2);
    }
    // Whether anything is drawn upon the plain background in this part of the last frame shown.
    static bool inked(int left, int top, int width, int height) {
        std::vector<std::uint32_t> pixels(static_cast<std::size_t>(width * height));
        glReadPixels(left, static_cast<int>(platform::screenSize().y) - top - height, width, height, GL_RGBA,
                     GL_UNSIGNED_BYTE, pixels.data());
        return std::any_of(pixels.begin(), pixels.end(), [&](std::uint32_t pixel) { return pixel != pixels[0]; });
    }
    static void screenshot(const std::string& name) {
        platform::stepApp(20);
        platform::saveScreenshot(std::string(BUILD_FOLDER) + "/" + name + ".png");
    }
};
