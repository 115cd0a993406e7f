// The scene on show. Each screen is a `struct Scene : SceneScript`, made when the scene starts and dropped, with every
// picture and sound that it holds, when it is left. The table of all scenes stands in app/.
//
// The frame calls the steps in this order. What lies over the screen is drawn after Draw(), and while anything does,
// Idle() and Touch() are not called.
#pragma once

#include <memory>
#include <span>
#include <string>
#include <string_view>

#include "frame/touch.h"

class SceneScript {
  public:
    virtual ~SceneScript() = default;

    virtual void Update() {}                           // before the GUI pass: music, 3D objects, the race itself
    virtual void Draw() = 0;                           // background, top bar, panels
    virtual void CheckMsgBoxResult() {}                // what waits until a message is closed or a text typed
    virtual void Idle() {}                             // checks that wait until nothing lies over the screen
    virtual void Touch(const ControlF::Press&) {}      // lists, buttons and the back key
    virtual bool hidesBoxes() const { return false; }  // for now, what would lie over the screen waits
    virtual void Background(bool /*away*/) {}          // the game leaves the front or returns to it
};

namespace scenes {

struct Row {
    std::string_view name;
    std::unique_ptr<SceneScript> (*make)();
    bool hasWorld = false;  // there is a 3D scene of the same name
};
void setTable(std::span<const Row> table);

template <class Scene>
std::unique_ptr<SceneScript> make() {
    return std::make_unique<Scene>();
}

enum class State { running, loading, failed };
void load(const std::string& name);  // takes the place of the scene on show with the next frame
State state();
const std::string& current();

// The steps of the frame loop.
void update();
void gui();
void background(bool away);

}  // namespace scenes
