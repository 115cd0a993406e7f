/*
 * Keeps track of the open pop-ups, decides whether the screen is held back, and draws the table.
 * openBox and closeBox keep three things in step: the show flag, the name in gDisplayBoxArr and
 * the address of the close flag. Boxes without a name are drawn in every pass, and of the named
 * ones those whose name is on top when their turn comes.
 */
#include "frame/popups.h"

#include <algorithm>
#include <set>

#include "frame/draw.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/session.h"
#include "platform/input.h"

namespace PubF {
namespace {

std::span<const PopUp> popUps;
std::set<bool*> closeFlags;  // of the open pop-ups

}  // namespace

// The span owns nothing, so the table must live as long as it is in use here.
void setPopUps(std::span<const PopUp> table) {
    popUps = table;
}

// The address of `close` is kept until closeBox or CloseAllSystemProcess, so the flag must live
// that long.
void openBox(std::string_view name, bool& show, bool& close) {
    show = true;
    close = false;
    closeFlags.insert(&close);
    gDisplayBoxArr.emplace_back(name);
}

void closeBox(std::string_view name, bool& show, bool& close) {
    show = false;
    close = false;
    closeFlags.erase(&close);
    RemoveDisplayBoxArr(name);
}

// Leaves the set itself alone. Each pop-up takes its flag out when it calls closeBox.
void dismissPopUps() {
    for (bool* close : closeFlags) *close = true;
}

// Removes every entry with this name, so a pop-up that was opened twice is gone after one call.
void RemoveDisplayBoxArr(std::string_view name) {
    std::erase(gDisplayBoxArr, name);
}

void CheckSystemProcess() {
    gSystemProcessing =
        NetProcessF::requestCoversScreen() ||
        std::any_of(popUps.begin(), popUps.end(), [](const PopUp& box) { return box.show && *box.show; });
    platform::gui::setSkin(&MainSkin[gLang]);
}

void Draw_PublicBox() {
    if (gDisplayBoxArr.empty()) gDisplayBoxArr.emplace_back();
    for (const PopUp& box : popUps) {
        // Asked again for each pop-up, because a pop-up that closes uncovers another one.
        const bool onTop = !gDisplayBoxArr.empty() && gDisplayBoxArr.back() == box.name;
        if (!box.name.empty() && !onTop) continue;
        const DrawF::Tint plain(gDefaultColor);  // a box below that is fading in has changed the tint
        box.draw(gTimeElapsed);
    }
}

void CloseAllSystemProcess() {
    NetProcessF::gNetProcessStart = NetProcessF::gConnectRetry = false;
    for (const PopUp& box : popUps)
        if (box.show) *box.show = false;
    MsgBoxF::forgetMessages();
    gSystemProcessing = false;
    closeFlags.clear();
    gDisplayBoxArr.assign(1, "");
}

bool nothingAbovePopUps() {
    const auto isOpenBox = [](const PopUp& box) { return box.name.empty() && box.show && *box.show; };
    return !NetProcessF::requestCoversScreen() && std::none_of(popUps.begin(), popUps.end(), isOpenBox);
}

bool PressEscapeKey() {
    using namespace std::chrono_literals;
    constexpr auto pause = 500ms;
    if (!platform::input::backReleased()) return false;
    // A longer wait means that the device's clock was set back.
    const auto wait = gInputWaitTime - platform::now();
    // With 300 ms left the press is refused, with -20 ms or 2 s it counts.
    if (wait > 0ms && wait <= pause) return false;
    platform::input::forget();
    gInputWaitTime = platform::now() + pause;
    return true;
}

}  // namespace PubF
