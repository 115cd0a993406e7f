// Models and scenes as data: trees of objects with meshes, skeletons, clips and animators. The art program makes them,
// the 3D layer shows them. A scene is a model that is loaded alone.
// Left-handed, y up, in metres; a figure looks along +z. Angles are in degrees.
#pragma once

#include <cstddef>
#include <cstdint>
#include <glm/gtc/quaternion.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>
#include <span>
#include <string>
#include <vector>

namespace platform {

struct Vertex {
    glm::vec3 position;
    glm::vec3 normal;
    glm::vec2 uv;  // (0, 0) is the top-left corner of the picture
    std::uint8_t bones[4] = {0, 0, 0, 0};
    std::uint8_t weights[4] = {255, 0, 0, 0};  // their sum is 255; a mesh without skeleton ignores both
    // Light that was worked out beforehand: colour of the soft light (128: as much as the scene has), sun (0: in
    // shadow).
    std::uint8_t light[4] = {128, 128, 128, 255};
};

struct Mesh {
    std::string name;
    std::vector<Vertex> vertices;
    std::vector<std::uint16_t> indices;   // triangles, clockwise from the front
    std::vector<std::uint32_t> partEnds;  // material slot i draws the indices up to partEnds[i]
};

enum class Surface : std::uint8_t {
    lit,               // sun and ambient light
    unlit,             // the picture's own colours, whatever the light is
    unlitTransparent,  // the same, and the picture's alpha lets through what lies behind
    litCutout,         // lit; pixels of low alpha are left out (mane, tail, leaves)
    litTransparent,
    additive,  // sparks, glow
};

enum class Finish : std::uint8_t {
    fine,
    // Scenery, which fills the screen and must be cheap: light and haze are worked out at the vertices alone, and the
    // colour of a vertex's light tints it. Haze covers it even when it is unlit.
    matte,
    backdrop,  // sky and far hills: round the camera wherever it goes, and behind everything
};

struct MaterialData {
    std::string name;
    Surface surface = Surface::lit;
    std::string picture;  // may be empty: the colour alone
    glm::vec4 color{1, 1, 1, 1};
    bool bothSides = false;
    float shine = 0;     // strength of a soft highlight, 0 to 1
    bool tiled = false;  // the picture repeats outside 0 to 1; else it ends at its edges
    Finish finish = Finish::fine;
};

struct Bone {
    std::string name;
    std::int16_t parent = -1;  // index in the skeleton, where parents stand before their children
    glm::vec3 position{0};     // rest pose, relative to the parent
    glm::quat rotation{1, 0, 0, 0};
};

// How a clip moves one bone or object: keys at even steps over the whole length, the last one at its end. An empty list
// keeps the rest pose. `target` is a bone of the animated figure, or else the path of an object under it.
struct Track {
    std::string target;
    std::vector<glm::vec3> positions;
    std::vector<glm::quat> rotations;
    std::vector<glm::vec3> scales;
};

struct Clip {
    std::string name;
    float seconds = 1;
    bool loops = true;
    std::vector<Track> tracks;
};

struct AnimatorState {
    std::string name;
    std::string clip;
    float speed = 1;
    // A pace, such as a gallop. From one such state to another, in whatever way, the new clip goes on at the same part
    // of its length, so that no leg jumps and horse and rider stay together.
    bool stride = false;
};

struct AnimatorTransition {
    std::string from;  // empty: from any other state
    std::string to;
    std::string parameter;   // empty: taken when the state's clip has ended
    std::int32_t value = 0;  // taken while the parameter has this value
    float seconds = 0.15f;   // length of the cross-fade
    bool atEnd = false;      // waits until the state's clip has run through once
};

struct Animator {
    std::vector<AnimatorState> states;  // the first one is where it starts
    std::vector<AnimatorTransition> transitions;
};

struct Camera {
    float fieldOfView = 60;  // vertical
    float nearPlane = 0.3f;
    float farPlane = 1000;
    glm::vec4 background{0.5f, 0.7f, 0.9f, 1};
    float haze = 0;  // distance at which half of a colour has faded into the background; 0: clear air
};

struct Light {
    glm::vec3 color{1};
    float intensity = 1;
};

struct Particles {
    std::string picture;
    Surface surface = Surface::unlitTransparent;
    float rate = 20;   // born each second
    float life = 1;    // seconds
    glm::vec3 box{0};  // born anywhere in it, around the object
    glm::vec3 speed{0, 1, 0};
    glm::vec3 speedSpread{0};
    glm::vec3 gravity{0};
    float sizeStart = 0.1f;
    float sizeEnd = 0.1f;
    float stretch = 0;  // rain and speed lines: each is as long as its way in this many seconds
    glm::vec4 colorStart{1};
    glm::vec4 colorEnd{1, 1, 1, 0};
    bool attached = false;  // they move with the object, also after their birth
};

struct Renamed {
    std::string from;
    std::string to;
};

struct Node {
    std::string name;
    std::int32_t parent = -1;  // index in the list, where parents stand before their children; -1: at the top
    glm::vec3 position{0};
    glm::quat rotation{1, 0, 0, 0};
    glm::vec3 scale{1};
    bool active = true;
    std::string model;                    // another model, whose objects are put under this one
    std::vector<Renamed> names;           // what some of those objects are called here
    std::int32_t mesh = -1;               // indices into the lists of the model; -1: none
    std::vector<std::int32_t> materials;  // one for each material slot
    bool skinned = false;  // the mesh follows the bones, which an animator on this object or above it moves
    std::int32_t animator = -1;
    std::vector<std::int32_t> camera;  // none or one
    std::vector<std::int32_t> light;
    std::vector<std::int32_t> particles;
    bool facesCamera = false;   // turns about its upright axis: trees and crowds on one sheet
    std::int32_t farMesh = -1;  // a coarser form with the same material slots, shown from `farFrom` metres on
    float farFrom = 0;
    // Drawn only at these distances from the camera. They and `farFrom` count for a field of view of 60 degrees: a
    // longer lens brings things nearer.
    float drawNearest = 0;
    float drawFarthest = 0;  // 0: no limit
};

struct Model {
    std::string name;
    std::vector<Node> nodes;
    std::vector<Mesh> meshes;
    std::vector<MaterialData> materials;
    std::vector<Bone> skeleton;  // one for the whole model, posed by its animator
    std::vector<Clip> clips;
    std::vector<Animator> animators;
    std::vector<Camera> cameras;
    std::vector<Light> lights;
    std::vector<Particles> particles;
    glm::vec3 ambient{1};  // of a scene
};

std::vector<std::byte> packModel(const Model& model);
Model unpackModel(std::span<const std::byte> bytes);  // damaged bytes give an empty model

}  // namespace platform
