// What the 3D scene on show consists of. scene.cpp keeps it, scene_drawing.cpp draws it, and particles.cpp moves its
// particles.
#pragma once

#include <memory>

#include "platform/animation.h"
#include "platform/scene.h"

namespace platform {

struct MeshBuffers {  // on the graphics chip
    unsigned array = 0;
    unsigned vertices = 0;
    unsigned indices = 0;
};

// A model as it was read, shared by all objects made of it.
struct Asset {
    explicit Asset(Model read) : model(std::move(read)), moves(model) {}
    Asset(const Asset&) = delete;
    ~Asset();

    Model model;
    Moves moves;
    std::vector<glm::vec4> bounds;         // of each mesh: centre and radius
    std::vector<MeshBuffers> meshBuffers;  // made when first drawn
};

struct Material {
    Surface surface = Surface::lit;
    glm::vec4 color{1};
    bool bothSides = false;
    float shine = 0;
    bool tiled = false;
    Finish finish = Finish::fine;
};

struct Slot {
    std::shared_ptr<Material> material;
    Texture picture;
};

struct Figure {
    Asset* asset = nullptr;
    int object = 0;
    Animation animation;
    std::vector<int> movedObjects;  // for each of the targets behind the bones; 0: not there
};

struct Particle {
    glm::vec3 position;
    glm::vec3 speed;
    float age;
    float life;
};

struct Emitter {
    Particles kind;
    Texture picture;
    float rate = 0;
    float due = 0;
    std::vector<Particle> particles;
};

struct View {
    Camera lens;
    Texture target;
    bool clearBackground = false;
};

struct Item {  // what a handle stands for
    std::string name;
    std::uint32_t nameHash = 0;
    std::string nameInModel;  // by which clips know it
    int parent = 0;           // 0: at the top
    bool alive = true;
    bool active = true;
    bool visible = true;
    bool removed = false;  // gone after the next updateScene()

    glm::vec3 position{0};
    glm::quat rotation{1, 0, 0, 0};
    glm::vec3 scale{1};

    // Brought up to date by placeItems().
    glm::mat4 world{1};
    bool moved = true;
    bool shown = false;  // active, with all its parents

    Asset* asset = nullptr;     // in which it is described
    Asset* included = nullptr;  // the model that was put under it
    int mesh = -1;
    int farMesh = -1;
    float farFrom = 0;
    bool skinned = false;
    bool facesCamera = false;
    int figure = -1;  // the one that it carries, or whose bones move its mesh
    float nearest = 0;
    float farthest = 0;
    std::vector<std::shared_ptr<Slot>> slots;
    int view = -1;
    int light = -1;
    int emitter = -1;
};

struct SceneState {
    std::vector<Item> items{1};  // parents before children; the first one stands for nothing
    std::vector<std::unique_ptr<Figure>> figures;
    std::vector<View> views;
    std::vector<Light> lights;
    std::vector<Emitter> emitters;
    Color ambient;
    float shadows = 0;
    int lamps = 1;      // how many throw shadows
    int drawCalls = 0;  // of the last frame

    // Pictures of the scene that comes next. The first `comingReady` of them are already on the graphics chip.
    std::vector<Texture> comingPictures;
    std::size_t comingReady = 0;
};

extern SceneState scene;

void placeItems();  // brings `world` and `shown` up to date
void emitParticles(Emitter& emitter, const glm::mat4& world, float seconds);

}  // namespace platform
