/*
 * Opens the window, the drawing, the sound and the sensor, turns SDL's events into the game's
 * input, and runs the frames. openApp must succeed first; then runApp drives runFrame by the
 * clock, or stepApp runs single frames with a given time. A frame takes the events, moves the
 * clock, and then lets either a film or the game's own steps run. All of it shares the one `app`
 * record, which closeApp sets back to its defaults, so that the app can be opened again.
 */
#include "platform/app.h"

#include <SDL.h>
#include <SDL_image.h>
#if __has_include(<malloc.h>)
#include <malloc.h>
#endif

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <thread>
#include <vector>

#include "platform/adverts.h"
#include "platform/clock.h"
#include "platform/glyphs.h"
#include "platform/graphics.h"
#include "platform/gui_pass.h"
#include "platform/input_data.h"
#include "platform/log.h"
#include "platform/pack.h"
#include "platform/scene.h"
#include "platform/social.h"
#include "platform/sound_device.h"

namespace platform {

namespace {

using Clock = std::chrono::steady_clock;
// In milliseconds. After a stall of 2 seconds, the scene and the film move on by 100 ms, while
// advanceClock still gets the full 2000.
constexpr float longestFrame = 100;
constexpr std::chrono::microseconds shortestFrame{16'600};  // 60 a second

struct App {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    AppSteps steps;
    Point size{960, 640};
    bool started = false;
    bool quitting = false;
    bool away = false;
    float frameMs = 0;
} app;

void measureWindow() {
    int width = 0;
    int height = 0;
    SDL_GL_GetDrawableSize(app.window, &width, &height);
    // An empty size is ignored, so app.size keeps the last one that can be drawn to and divided
    // by.
    if (width > 0 && height > 0) app.size = {float(width), float(height)};
}

// SDL gives the mouse in window units, which on a dense display are larger than pixels. With a
// window 960 wide and a drawable 1920 wide, x = 100 becomes 200.
Point toPixels(int x, int y) {
    int width = 0;
    int height = 0;
    SDL_GetWindowSize(app.window, &width, &height);
    return {float(x) * app.size.x / float(std::max(width, 1)), float(y) * app.size.y / float(std::max(height, 1))};
}

void setAway(bool away) {
    // Several events can report the same change, such as minimizing and going to the background.
    // Only the first one passes, so the game's step is called once for each change.
    if (app.away == away) return;
    app.away = away;
    pauseSound(away);
    if (app.steps.background) app.steps.background(away);
}

void keyChanged(const SDL_KeyboardEvent& event) {
    using input::Arrow;
    using input::EditKey;
    bool down = event.type == SDL_KEYDOWN;
    bool select = (event.keysym.mod & KMOD_SHIFT) != 0;
    // Ctrl, or the command key on a Mac.
    bool command = (event.keysym.mod & (KMOD_CTRL | KMOD_GUI)) != 0;
    // Editing keys act when pressed, and again with each repeat that SDL sends while they are
    // held. The arrows also pass on their release, and "back" acts on release alone.
    auto edit = [&](EditKey key) {
        if (down) input::edit(key, select);
    };
    switch (event.keysym.sym) {
        case SDLK_ESCAPE:
        case SDLK_AC_BACK:
            if (!down) input::pressBack();
            break;
        case SDLK_LEFT:
            input::setArrow(Arrow::left, down, select);
            break;
        case SDLK_RIGHT:
            input::setArrow(Arrow::right, down, select);
            break;
        case SDLK_UP:
            input::setArrow(Arrow::up, down, select);
            break;
        case SDLK_DOWN:
            input::setArrow(Arrow::down, down, select);
            break;
        case SDLK_BACKSPACE:
            edit(EditKey::backspace);
            break;
        case SDLK_DELETE:
            edit(EditKey::remove);
            break;
        case SDLK_HOME:
            edit(EditKey::home);
            break;
        case SDLK_END:
            edit(EditKey::end);
            break;
        case SDLK_RETURN:
        case SDLK_KP_ENTER:
            edit(EditKey::enter);
            break;
        case SDLK_a:
            if (command) edit(EditKey::selectAll);
            break;
        case SDLK_c:
            if (command) edit(EditKey::copy);
            break;
        case SDLK_x:
            if (command) edit(EditKey::cut);
            break;
        case SDLK_v:
            if (command) edit(EditKey::paste);
            break;
        default:
            break;
    }
}

// The sensor's axes are fixed to the phone, however the player holds it, and its vector points up.
void tilted(const float* vector) {
    constexpr float gravity = 9.81f;
    SDL_DisplayOrientation held = SDL_GetDisplayOrientation(0);
    float right = held == SDL_ORIENTATION_LANDSCAPE           ? vector[1]
                  : held == SDL_ORIENTATION_LANDSCAPE_FLIPPED ? -vector[1]
                                                              : -vector[0];
    bool landscape = held == SDL_ORIENTATION_LANDSCAPE || held == SDL_ORIENTATION_LANDSCAPE_FLIPPED;
    // A full 1 g along the axis gives 1, so 4.905 gives 0.5. A shake can exceed that and is cut
    // off.
    input::setTilt(std::clamp(right / gravity, -1.f, 1.f), landscape);
}

void take(const SDL_Event& event) {
    switch (event.type) {
        case SDL_QUIT:
            quit();
            break;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) measureWindow();
            if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) setAway(true);
            if (event.window.event == SDL_WINDOWEVENT_RESTORED) setAway(false);
            break;
        case SDL_APP_WILLENTERBACKGROUND:
            setAway(true);
            break;
        case SDL_APP_DIDENTERFOREGROUND:
            setAway(false);
            break;
        // SDL reports the first finger as a mouse, too.
        case SDL_MOUSEMOTION:
            input::moveTo(toPixels(event.motion.x, event.motion.y));
            break;
        case SDL_MOUSEBUTTONDOWN:
            if (event.button.button == SDL_BUTTON_LEFT) input::press(toPixels(event.button.x, event.button.y));
            break;
        case SDL_MOUSEBUTTONUP:
            if (event.button.button != SDL_BUTTON_LEFT) break;
            // The pointer moves first, so that the release counts at the place where the button
            // came up.
            input::moveTo(toPixels(event.button.x, event.button.y));
            input::letGo();
            break;
        case SDL_MOUSEWHEEL:
            input::turnWheel(event.wheel.preciseY);
            break;
        case SDL_KEYDOWN:
        case SDL_KEYUP:
            keyChanged(event.key);
            break;
        case SDL_TEXTINPUT:
            // The finished text takes the place of the one being composed, so that one is cleared
            // first.
            input::compose("");
            input::type(event.text.text);
            break;
        case SDL_TEXTEDITING:
            input::compose(event.edit.text);
            break;
        case SDL_SENSORUPDATE:
            tilted(event.sensor.data);
            break;
        case SDL_AUDIODEVICEADDED:
        case SDL_AUDIODEVICEREMOVED:
            // Microphones do not matter. `which` is an id only when a device is removed, and then
            // it is 0 if the device was not open. For an added device it is an index and says
            // nothing here.
            if (!event.adevice.iscapture)
                soundDeviceChanged(event.type == SDL_AUDIODEVICEREMOVED && event.adevice.which);
            break;
        default:
            break;
    }
}

// With `show` false, the events, the clock and the game's steps run as usual and the scene is not
// drawn. The GUI step is still called, because its pass is told about `show` itself.
void runFrame(float milliseconds, bool show) {
    SDL_Event event;
    while (SDL_PollEvent(&event)) take(event);
    // A quit among the events ends the frame before any step of the game runs.
    if (app.quitting) return;
    app.frameMs = std::clamp(milliseconds, 0.f, longestFrame);
    advanceClock(milliseconds);
    // The start step waits for the first frame, when the window, the sound and the clock are all
    // there.
    if (!app.started) {
        app.started = true;
        if (app.steps.start) app.steps.start();
    }
    // The events have to be taken before this, so that the input of this frame includes them.
    input::beginFrame();
    feedSound();
    // A film takes the whole frame: the game's update and GUI steps, the scene and the banner are
    // left out. Sound has been fed already, and the clock has moved on.
    if (adverts::playing()) {
        glBindFramebuffer(GL_FRAMEBUFFER, 0);
        gui::beginPass(show);
        adverts::play(app.frameMs);
        gui::endPass();
        return;
    }
    social::poll();
    if (app.steps.update) app.steps.update();
    updateScene(app.frameMs);
    if (show) {
        glBindFramebuffer(GL_FRAMEBUFFER, 0);
        glViewport(0, 0, int(app.size.x), int(app.size.y));
        // glClear obeys the scissor test, so a rectangle left over from earlier drawing would
        // leave the rest of the window uncleared.
        glDisable(GL_SCISSOR_TEST);
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);
        drawScene();
    }
    // The GUI comes after the scene, and the banner after the GUI, so each lies over the one
    // before.
    gui::beginPass(show);
    if (app.steps.gui) app.steps.gui();
    adverts::drawBanner();
    gui::endPass();
}

// Keeps large blocks of memory apart from small ones. Otherwise the pictures that are freed after a race leave holes
// between small blocks, which the next race cannot use, and the game grows by a megabyte with each race. The C library
// of Linux keeps them apart only until it has freed the first large block.
void keepLargeBlocksApart() {
#ifdef M_MMAP_THRESHOLD
    // Blocks of 1 MiB or more get a mapping of their own, which goes back to the system when they
    // are freed. Setting the value also stops glibc from raising it by itself.
    mallopt(M_MMAP_THRESHOLD, 1 << 20);
    mallopt(M_TRIM_THRESHOLD, 64 << 20);  // free bytes to keep: with software drawing, each frame of a race needs 16 MB
#endif
}

void openTilt() {
    // A device without a sensor is no error. No tilt events arrive then, and the game starts all
    // the same.
    if (SDL_InitSubSystem(SDL_INIT_SENSOR) != 0) return;
    for (int i = 0; i < SDL_NumSensors(); ++i) {
        // The first accelerometer that opens is enough. Its handle is not kept, because the
        // readings come as events.
        if (SDL_SensorGetDeviceType(i) == SDL_SENSOR_ACCEL && SDL_SensorOpen(i)) return;
    }
}

bool hasPacks(const std::string& folder) {
    for (const AssetKind kind : {AssetKind::picture, AssetKind::model, AssetKind::sound}) {
        // One name of a kind is enough to pass. The first kind without any ends the check with a
        // warning.
        if (!assetNames(kind).empty()) continue;
        warn("Cannot start without the packs of pictures, models and sounds", folder);
        return false;
    }
    return true;
}

bool fail(const char* step) {
    // SDL's message is read before closeApp, whose calls could replace it.
    warn(step, SDL_GetError());
    closeApp();
    return false;
}

// Without a desktop, SDL opens a bare console or an invisible screen, and reports success. That counts as a failure
// here, unless the user has asked for that very driver.
bool openDisplay() {
    const char* wanted = SDL_GetHint(SDL_HINT_VIDEODRIVER);
    // The hint also reflects the environment variable SDL_VIDEODRIVER. For a hidden app, openApp
    // sets it to "offscreen" beforehand, so that driver counts as asked for.
    const bool asked = wanted && *wanted;
    if (SDL_Init(SDL_INIT_VIDEO) == 0) {
        const std::string_view driver = SDL_GetCurrentVideoDriver();
        if (asked || (driver != "KMSDRM" && driver != "offscreen")) return true;
    }
    // Replaces SDL's own message, because fail() shows this one to the user.
    if (!asked) SDL_SetError("start it from a desktop session");
    return false;
}

// The size of a window that has the shape of the design grid and leaves some of the desktop free.
Point largestWindow() {
    SDL_Rect desktop;
    if (SDL_GetDisplayUsableBounds(0, &desktop) != 0) return app.size;
    // The shape is 3 to 2, like 960 x 640. A free desktop of 1920 x 1040 gives min(640, 520) =
    // 520, nine tenths of it are 468, and the window becomes 1404 x 936.
    const int unit = std::min(desktop.w / 3, desktop.h / 2) * 9 / 10;
    return {float(3 * unit), float(2 * unit)};
}

// What the taskbar shows. Tests without a window may lack the picture.
void showIcon() {
    std::vector<std::byte> picture = findAsset(AssetKind::picture, "window_icon");
    if (picture.empty()) return;
    const auto* size = reinterpret_cast<const PictureHeader*>(picture.data());
    // The surface uses the pixels behind the header where they lie, so `picture` must outlive it.
    // SDL_SetWindowIcon makes its own copy.
    SDL_Surface* icon =
        SDL_CreateRGBSurfaceWithFormatFrom(picture.data() + sizeof *size, size->pixelWidth, size->pixelHeight, 32,
                                           4 * size->pixelWidth, SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(app.window, icon);
    SDL_FreeSurface(icon);
}

}  // namespace

// Beside the program, or one folder up for the tests.
std::string assetFolder(const std::string& wanted) {
    if (!wanted.empty()) return wanted;
    char* base = SDL_GetBasePath();
    // SDL's path ends with a separator, so "assets" can follow directly. If SDL knows no path, the
    // folder is looked for in the working directory.
    std::string folder = base ? base : "";
    SDL_free(base);
    std::error_code error;
    if (!std::filesystem::exists(folder + "assets", error) && std::filesystem::exists(folder + "../assets", error)) {
        return folder + "../assets";
    }
    return folder + "assets";
}

// The order matters: hints go before SDL_Init, the GL attributes before the window, and the
// context before gui::start. A failure from openDisplay on goes through fail(), which closes
// whatever was opened.
bool openApp(const AppOptions& options, AppSteps steps) {
    closeApp();
    keepLargeBlocksApart();
    const std::string packs = assetFolder(options.assets);
    openAssets(packs);
    // Tests without a window bring the few pictures that they need.
    if (!fontReadable() || (!options.hidden && !hasPacks(packs))) return false;
    app.steps = std::move(steps);
    if (options.hidden) {
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
        SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");
    }
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
    SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
    if (!openDisplay()) return fail("No display lets the game in");
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_RED_SIZE, 8);
    SDL_GL_SetAttribute(SDL_GL_GREEN_SIZE, 8);
    SDL_GL_SetAttribute(SDL_GL_BLUE_SIZE, 8);
    // No depth buffer is asked for, so drawing straight into the window cannot count on a depth
    // test.
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    const bool asked = options.width > 0 && options.height > 0;
    // A size in the options goes first. Without one, a hidden app gets 960 x 640, and a visible
    // one the largest window that fits.
    const Point size = asked            ? Point{float(options.width), float(options.height)}
                       : options.hidden ? app.size
                                        : largestWindow();
    app.window = SDL_CreateWindow("Kestrova", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, int(size.x), int(size.y),
                                  SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (!app.window) return fail("no window");
    showIcon();
    app.context = SDL_GL_CreateContext(app.window);
    if (!app.context) return fail("no OpenGL ES 3.0");
    // A hidden app does not wait for the display between frames.
    SDL_GL_SetSwapInterval(options.hidden ? 0 : 1);
    SDL_StopTextInput();
    measureWindow();
    if (!options.hidden) openTilt();
    openSound();
    if (!gui::start()) return fail("no drawing");
    return true;
}

void runApp() {
    Clock::time_point last = Clock::now();
    while (!app.quitting) {
        if (app.away) {
            SDL_Event event;
            if (SDL_WaitEvent(&event)) take(event);
            // Time spent away does not count. Without this, the first frame after the return would
            // get all of it.
            last = Clock::now();
            continue;
        }
        // Holds the pace on displays faster than 60 Hz, where waiting for the swap alone would
        // allow more frames.
        std::this_thread::sleep_until(last + shortestFrame);
        Clock::time_point start = Clock::now();
        runFrame(std::chrono::duration<float, std::milli>(start - last).count(), true);
        // Measured from start to start, so the next frame's time includes this frame's work, the
        // swap and the sleep.
        last = start;
        SDL_GL_SwapWindow(app.window);
    }
}

void stepApp(float milliseconds, bool show) {
    // The buffers are not swapped here, so the picture stays where saveScreenshot reads it.
    if (app.window) runFrame(milliseconds, show);
}

void quit() {
    // Only sets a flag. When a step of the game calls this, the frame still runs to its end, and
    // runApp stops before the next one unless stay() is called first.
    app.quitting = true;
}

void stay() {
    app.quitting = false;
}

bool quitting() {
    return app.quitting;
}

void closeApp() {
    // Whatever holds GL objects must let go of them while the context still exists. The checks let
    // this run on an app that is half open or not open at all.
    if (app.context) {
        adverts::stop();
        clearScene();
        gui::stop();
        closeGraphics();
        SDL_GL_DeleteContext(app.context);
    }
    closeSound();
    if (app.window) SDL_DestroyWindow(app.window);
    app = {};
    SDL_Quit();
}

Point screenSize() {
    return app.size;
}

float frameMilliseconds() {
    return app.frameMs;
}

void keepAwake(bool on) {
    on ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

bool saveScreenshot(const std::string& pngFile) {
    if (!app.context) return false;
    int width = int(app.size.x);
    int height = int(app.size.y);
    std::vector<Pixel> rows(std::size_t(width) * std::size_t(height));
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
    // OpenGL gives the bottom row first and PNG wants the top one first. With 640 rows, row 0
    // changes places with row 639; with an odd number, the middle row stays.
    for (int y = 0; y < height / 2; ++y) {
        auto row = rows.begin() + std::ptrdiff_t(y) * width;
        std::swap_ranges(row, row + width, rows.end() - std::ptrdiff_t(y + 1) * width);
    }
    // Blending can leave any alpha in the window's buffer, and the saved picture would be
    // see-through there.
    for (Pixel& pixel : rows) pixel.a = 255;
    std::error_code error;
    std::filesystem::path folder = std::filesystem::path(pngFile).parent_path();
    // The error is not looked at, because a folder that could not be made shows itself when the
    // file is saved.
    if (!folder.empty()) std::filesystem::create_directories(folder, error);
    SDL_Surface* surface =
        SDL_CreateRGBSurfaceWithFormatFrom(rows.data(), width, height, 32, width * 4, SDL_PIXELFORMAT_RGBA32);
    bool saved = surface && IMG_SavePNG(surface, pngFile.c_str()) == 0;
    SDL_FreeSurface(surface);
    return saved;
}

}  // namespace platform
