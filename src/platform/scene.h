// The 3D scene on show: objects found by name, moved, dressed and animated. Left-handed, y up, in metres; angles in
// degrees, applied z, x, y. A handle whose object is gone (or was never found) answers with zeros and does nothing.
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
bool sceneExists(std::string_view name);
void clearScene();
Object addObject(std::string_view model, Object parent);  // of a model; a null parent: at the top

void setAmbientLight(Color color);

class Object {
  public:
    Object() = default;
    // A name, or a path of names with slashes. Finds active objects only, as they stand in the scene's order.
    static Object find(std::string_view nameOrPath);
    Object child(std::string_view nameOrPath) const;  // below this one, active or not

    explicit operator bool() const;
    bool operator==(const Object&) const = default;

    std::string name() const;
    void rename(std::string_view name);
    bool active() const;  // itself, whatever its parents
    void setActive(bool on);
    void remove();  // at the end of the frame, with all below it

    glm::vec3 position() const;  // in the world
    void setPosition(glm::vec3 position);
    glm::vec3 localPosition() const;
    void setLocalPosition(glm::vec3 position);
    glm::vec3 angles() const;
    void setAngles(glm::vec3 degrees);
    void turn(glm::vec3 degrees);      // added to the angles
    void moveForward(float distance);  // along its own facing
    glm::vec3 localScale() const;
    void setLocalScale(glm::vec3 scale);
    void lookAt(glm::vec3 target);

    // Materials belong to one object until they are shared; a slot that isn't there is ignored.
    int materials() const;
    void setPicture(int slot, const Texture& picture);
    void setSurface(int slot, Surface surface);
    void setColor(int slot, Color color);
    void shareMaterials(Object source);  // from now on both change together

    // Figures with an animator.
    void setParameter(std::string_view name, int value);
    int parameter(std::string_view name) const;
    std::string state() const;  // its name; during a cross-fade the one that it leaves until half of it has passed
    void crossFade(std::string_view state, float seconds);
    void setAnimationSpeed(float factor);

    // Simple clips, without animator.
    void playClip(std::string_view name, bool loops);
    bool playing() const;

    void setEmissionRate(float perSecond);

    // Cameras. One with a target draws into that picture, the others onto the screen, below the GUI.
    void setFieldOfView(float degrees);  // vertical
    float fieldOfView() const;
    void setPlanes(float nearest, float farthest);
    void setTarget(const Texture& picture, bool clearBackground = false);

    void setLight(Color color, float intensity);

    std::uint32_t index = 0;  // 0: none
    std::uint32_t generation = 0;
};

Object mainCamera();

void updateScene(float milliseconds);  // the frame loop calls both
void drawScene();

}  // namespace platform
