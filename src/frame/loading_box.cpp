/*
 * Changes scenes in steps. GoScene and BackScene alter the stack of scene names at once and note
 * the wanted scene, while the old one is still on the screen. DrawLoadingBox then waits, starts
 * the load and watches it, one step per call, until the scene runs or has failed. A copy of the
 * stack undoes the change after a failure.
 */
#include "frame/loading_box.h"

#include "frame/draw.h"
#include "frame/pending_request.h"
#include "frame/scenes.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "platform/log.h"
#include "platform/scene.h"

namespace LoadingBoxF {
namespace {

constexpr char login[] = "LoginScr";
constexpr float waitBeforeLoading = 200;  // milliseconds

std::string wanted;   // the scene asked for last
std::string started;  // the scene whose load was started last
std::vector<std::string> stackBefore;
float wait = waitBeforeLoading;
int picture = 1;
float pictureShown = 0;

void ask(const std::string& scene) {
    wanted = scene;
    gShowLoadingBox = true;
}

// Must run before the stack changes and before ask. While the box is up, a further change keeps
// the first copy, which belongs to the scene still on the screen.
void rememberStack() {
    if (!gShowLoadingBox) stackBefore = gLoadingSceneArr;
}

// The names must be cleared, or asking for the same scene again would find wanted equal to started
// and load nothing.
void finish() {
    started.clear();
    wanted.clear();
    gShowLoadingBox = false;
    wait = waitBeforeLoading;
}

}  // namespace

bool playerHasLeft() {
    return wanted == login && scenes::current() != login;
}

void GoScene(std::string_view lScene) {
    if (playerHasLeft()) return;
    if (gLoadingSceneArr.empty()) gLoadingSceneArr.emplace_back(login);
    rememberStack();
    gLoadingSceneArr.emplace_back(lScene);
    ask(std::string(lScene));
}

void BackScene(int lBackLevel) {
    rememberStack();
    const int depth = static_cast<int>(gLoadingSceneArr.size());
    // With three scenes on the stack, level 1 leaves two and opens the second. Level 0, or 3 and
    // more, empties the stack and leads to the login scene.
    if (lBackLevel <= 0 || lBackLevel >= depth) {
        gLoadingSceneArr.clear();
    } else {
        gLoadingSceneArr.resize(static_cast<std::size_t>(depth - lBackLevel));
    }
    const std::string target = gLoadingSceneArr.empty() ? login : gLoadingSceneArr.back();
    if (target == login) SettingF::Reset_Variable();
    ask(target);
    std::string list;
    for (const std::string& scene : gLoadingSceneArr) list += scene + '/';
    platform::log("Scene List", list);
}

// For "LoginScr", "A", "B" this is "A". With just "LoginScr" and "A" it is empty.
std::string getLastScene() {
    return gLoadingSceneArr.size() < 3 ? std::string() : gLoadingSceneArr[gLoadingSceneArr.size() - 2];
}

void fetchAndGo(std::string_view scene, std::string_view request, bool fetch) {
    if (fetch) {
        NetProcessF::startRequest(request);
    } else {
        GoScene(scene);
    }
}

void DrawLoadingBox(float lTimeElapsed) {
    if (!gShowLoadingBox) return;
    DrawF::Draw_Dark_BG();
    DrawF::DrawSimpleTexture(PubF::TexLD_loading[picture], 405, 246);
    pictureShown += lTimeElapsed;
    if (pictureShown >= 100) {
        // Keeps the time left over, so the animation holds its pace. The pictures run from 1 to 6
        // and then start again at 1.
        pictureShown -= 100;
        picture = picture % 6 + 1;
    }
    if (wait > 0) {
        wait -= lTimeElapsed;
        platform::expectScene(wanted);
    } else if (wanted != started) {
        started = wanted;
        scenes::load(started);
    } else if (scenes::state() == scenes::State::failed) {
        platform::flaw("scene " + started + " cannot be loaded");  // the installation is damaged; the old scene stays
        gLoadingSceneArr = stackBefore;
        finish();
    } else if (scenes::state() == scenes::State::running) {
        finish();
    }
}

}  // namespace LoadingBoxF

void SettingF::Reset_Variable() {
    for (void (*const forget)() : forgetPlayer) forget();
    PubF::gUserID = 0;  // the login scene reads it again
}
