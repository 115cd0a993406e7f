// The window and the frame loop. Each frame runs update(), then gui(), then shows what they have drawn.
#pragma once

#include <functional>
#include <string>

#include "platform/types.h"

namespace platform {

struct AppOptions {
    int width = 0;  // screen pixels; 0: nine tenths of the room on the desktop, and 960 x 640 when hidden
    int height = 0;
    bool hidden = false;   // no window: tests, screenshots, the robot
    std::string assets{};  // folder of the packs; empty: beside the program
};

struct AppSteps {
    std::function<void()> start{};   // once, when the window stands
    std::function<void()> update{};  // once a frame
    std::function<void()> gui{};     // once a frame, after update()
    // Called with true when the window is minimised or a phone shows another app, and with false when the player is
    // back. No frame runs in between.
    std::function<void(bool away)> background{};
};

std::string assetFolder(const std::string& wanted = {});  // the folder beside the program, if `wanted` is empty

bool openApp(const AppOptions& options, AppSteps steps);  // false: the game cannot start, which is logged
void runApp();                                            // until quit()
// Runs one frame of this length without waiting. If `show` is false, all steps run, but nothing is drawn.
void stepApp(float milliseconds, bool show = true);
void quit();
void stay();  // takes quit() back
bool quitting();
void closeApp();

Point screenSize();         // pixels
float frameMilliseconds();  // length of this frame; at most 100 after a pause

void keepAwake(bool on);
bool saveScreenshot(const std::string& pngFile);

}  // namespace platform
