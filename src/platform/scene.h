// The 3D scene on show: objects found by name, moved, dressed and animated. Left-handed, y up, in metres; angles in
// degrees, applied z, x, y. A handle whose object is gone (or was never found) answers with zeros and does nothing.
// Materials, animators, cameras, lights and particles may stand below the object that is asked for them: the first one
// counts. Only draw() needs the camera itself.
#pragma once

#include <cstdint>
#include <glm/gtc/quaternion.hpp>
#include <glm/vec3.hpp>
#include <string>
#include <string_view>

#include "platform/model.h"
#include "platform/picture.h"
#include "platform/types.h"

namespace platform {

class Object;

// Replaces the scene on show; everything of the old one is gone. False: no such scene, and the old one stays.
bool loadScene(std::string_view name);
void expectScene(std::string_view name);  // it will soon be loaded: the frames until then get its pictures ready
bool sceneExists(std::string_view name);
void clearScene();
Object addObject(std::string_view model, Object parent);  // of a model; a null parent: at the top

void setAmbientLight(Color color);
// The shadow of each figure, on the level of its feet. Darkness is from 0 to 1. With several lamps each figure has
// several shadows: the lamps stand in a circle around it, as high as the sun.
void setFigureShadows(float darkness, int lamps = 1);

class Object {
  public:
    Object() = default;
    // A name, or the end of a path with slashes. Finds the first one in the order of the scene that is
    // active, as all its parents must be.
    static Object find(std::string_view nameOrPath);
    Object child(std::string_view nameOrPath) const;  // below this one, active or not

    explicit operator bool() const;
    bool operator==(const Object&) const = default;

    std::string name() const;
    void rename(std::string_view name);
    bool active() const;  // its own switch: a parent may still be inactive
    void setActive(bool on);
    void setVisible(bool on);  // its own mesh only; the object stays, and can be found
    void remove();             // in the next updateScene(), with all below it; until then it can be found

    glm::vec3 position() const;  // in the world
    void setPosition(glm::vec3 position);
    glm::vec3 localPosition() const;
    void setLocalPosition(glm::vec3 position);
    glm::vec3 angles() const;  // in the world, from 0 to below 360
    void setAngles(glm::vec3 degrees);
    void turn(glm::vec3 degrees);      // added to the angles
    glm::vec3 forward() const;         // its facing in the world, length 1
    void moveForward(float distance);  // along its own facing
    void setLocalScale(glm::vec3 scale);
    void lookAt(glm::vec3 target);

    // A slot that isn't there is ignored. After sharing, a new surface or colour shows on both objects; a new picture
    // only where it is set.
    int materials() const;
    void setPicture(int slot, const Texture& picture);
    void setSurface(int slot, Surface surface);
    void setColor(int slot, Color color);
    void shareMaterials(Object source);  // and takes its pictures as they are now

    // Figures with an animator.
    void setParameter(std::string_view name, int value);
    int parameter(std::string_view name) const;
    std::string state() const;  // its name; during a cross-fade the one that it leaves until half of it has passed
    void crossFade(std::string_view state, float seconds);
    void setAnimationSpeed(float factor);
    void setIdleStart(float share);  // 0 to 1: where looping clips begin (but no strides), the present one included

    // Simple clips, without animator.
    void playClip(std::string_view name, bool loops);
    bool playing() const;

    void setEmissionRate(float perSecond);

    // Cameras. Those with a target draw into that picture; of the others, the first active one is seen on the screen,
    // below the GUI.
    void setFieldOfView(float degrees);  // vertical
    float fieldOfView() const;
    void setPlanes(float nearest, float farthest);
    void setHaze(Color color, float halfAt);  // metres at which half of a colour has faded into this one
    void setTarget(const Texture& picture, bool clearBackground = false);  // an empty picture: the screen again
    void draw();  // into its target, at once: for pixels that are read in the same frame

    void setLight(Color color, float intensity);

    std::uint32_t index = 0;  // 0: none
    std::uint32_t generation = 0;
};

Object mainCamera();  // "Main Camera", else the first one, active or not

void updateScene(float milliseconds);  // the frame loop calls both
void drawScene();                      // as updateScene() left it
int sceneDrawCalls();                  // in the last drawScene()

}  // namespace platform
