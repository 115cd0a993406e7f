// The scene on show. Each screen is a `struct Scene : SceneScript`. It is made when the scene starts, and deleted, with
// its pictures and sounds, when the player leaves the scene. The table of all scenes is in app/game.cpp.
//
// In each frame, the functions are called in this order. Pop-ups and boxes are drawn after Draw(), and while one is
// open, Idle() and Touch() are not called.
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
    virtual bool hidesBoxes() const { return false; }  // no box is drawn for now, and the screen takes all touches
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
void load(const std::string& name);  // replaces the scene on show in the next frame
State state();
const std::string& current();

// The steps of the frame loop.
void update();
void gui();
void background(bool away);

}  // namespace scenes
