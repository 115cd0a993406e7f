#include "frame/scenes.h"

#include <algorithm>

#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/session.h"
#include "platform/app.h"
#include "platform/scene.h"

namespace scenes {
namespace {

std::span<const Row> rows;
std::unique_ptr<SceneScript> scene;
std::string name;
std::string next;
State loadState = State::running;

void change() {
    const auto row = std::find_if(rows.begin(), rows.end(), [](const Row& row) { return row.name == next; });
    if (row == rows.end() || (row->hasWorld && !platform::sceneExists(row->name))) {
        loadState = State::failed;
        return;
    }
    scene.reset();
    if (row->hasWorld) {
        platform::loadScene(row->name);
    } else {
        platform::clearScene();
    }
    name = next;
    scene = row->make();
    loadState = State::running;
}

}  // namespace

void setTable(std::span<const Row> table) {
    rows = table;
}

void load(const std::string& wanted) {
    next = wanted;
    loadState = State::loading;
}

State state() {
    return loadState;
}
const std::string& current() {
    return name;
}

void update() {
    PubF::gTimeElapsed = platform::frameMilliseconds();
    ControlF::beginFrame();
    if (loadState == State::loading) change();
    if (scene) scene->Update();
}

void gui() {
    PubF::CheckSystemProcess();
    if (!scene) return;
    // Read before the boxes are drawn: a box that closes in this pass still holds back the touch that closed it.
    const bool wasBusy = PubF::gSystemProcessing;
    scene->Draw();
    const bool boxesSeen = !scene->hidesBoxes();  // while they are hidden, the screen keeps its touches
    if (boxesSeen) PubF::Draw_PublicBox();
    NetProcessF::ConnectionRetry();
    scene->CheckMsgBoxResult();
    if (wasBusy && boxesSeen) return;
    // A box may just have opened, such as the question whether to connect again. Then the screen must do nothing,
    // because it could open another message in its place.
    const auto nothingLiesOver = [&] {
        PubF::CheckSystemProcess();
        return !PubF::gSystemProcessing || !boxesSeen;
    };
    if (nothingLiesOver()) scene->Idle();
    if (nothingLiesOver()) scene->Touch(ControlF::readPress());
}

void background(bool away) {
    if (scene) scene->Background(away);
}

}  // namespace scenes
