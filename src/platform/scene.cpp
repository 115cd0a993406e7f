/*
 * Keeps the scene on show as one flat list of items in which a parent stands before its children;
 * searches and passes over the list depend on that order. An index of 0 means no object or no
 * parent. loadScene() and addObject() turn models into items through addModel(), which puts
 * cameras, lights, emitters and figures into lists of their own. Callers hold an index with a
 * generation, and loading or clearing a scene voids older handles. Setters change the items at
 * once, while updateScene() carries out removals, animates, computes world matrices and runs the
 * particles.
 */
#include "platform/scene.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>
#include <unordered_map>
#include <utility>

#include "platform/log.h"
#include "platform/pack.h"
#include "platform/scene_state.h"

namespace platform {

SceneState scene;

namespace {

std::uint32_t generation = 1;  // of the scene on show: handles of an older one are void
std::unordered_map<std::string, std::unique_ptr<Asset>> assets;

// FNV-1a over the bytes of the name; search() compares this number before it compares strings.
std::uint32_t hashOf(std::string_view name) {
    std::uint32_t hash = 2166136261u;
    for (char letter : name) hash = (hash ^ std::uint8_t(letter)) * 16777619u;
    return hash;
}

// Unpacks a model once and keeps it. The map holds pointers, so the address stays the same when
// other models are added, and it is valid until loadScene() or clearScene() drops the model.
Asset* assetOf(std::string_view name) {
    auto found = assets.find(std::string(name));
    if (found != assets.end()) return found->second.get();
    const std::vector<std::byte> bytes = findAsset(AssetKind::model, name);
    if (bytes.empty()) {
        flaw("no model " + std::string(name));
        return nullptr;
    }
    auto asset = std::make_unique<Asset>(unpackModel(bytes));
    for (const Mesh& mesh : asset->model.meshes) {
        // The box starts inside out, so that the first vertex sets both corners. The sphere lies
        // around the middle of the box and reaches to the farthest vertex: points at x 0 and 2
        // give centre 1 and radius 1. A mesh without vertices gets centre 0 and radius 0.
        glm::vec3 low(1e9f);
        glm::vec3 high(-1e9f);
        for (const Vertex& vertex : mesh.vertices) {
            low = glm::min(low, vertex.position);
            high = glm::max(high, vertex.position);
        }
        glm::vec3 centre = (low + high) * 0.5f;
        float radius = 0;
        for (const Vertex& vertex : mesh.vertices) radius = std::max(radius, glm::distance(centre, vertex.position));
        asset->bounds.emplace_back(centre, radius);
    }
    return assets.emplace(name, std::move(asset)).first->second.get();
}

// Null for a handle that is empty, of an older scene or of a dead item. The pointer is valid only
// until the list of items grows.
Item* itemOf(const Object& object) {
    bool valid = object.generation == generation && object.index > 0 && object.index < scene.items.size();
    if (!valid) return nullptr;
    Item& item = scene.items[object.index];
    return item.alive ? &item : nullptr;
}

Object handle(int index) {
    Object object;
    if (index > 0) {
        object.index = std::uint32_t(index);
        object.generation = generation;
    }
    return object;
}

// Reads the flags up the chain instead of `shown`, which is only brought up to date by
// placeItems().
bool activeWithParents(int index) {
    for (; index > 0; index = scene.items[std::size_t(index)].parent) {
        if (!scene.items[std::size_t(index)].active) return false;
    }
    return true;
}

bool isBelow(int index, int ancestor) {
    while (index > ancestor) index = scene.items[std::size_t(index)].parent;
    // A parent has a lower index than its child, so the climb can end as soon as it reaches or
    // passes the ancestor. With 5 under 3 under 1, the question about 2 climbs to 1 and is
    // answered with no. An object counts as below itself.
    return index == ancestor;
}

// The object itself or the first one below it for which the question is true.
template <class Question>
int nearestBelow(int index, Question question) {
    // Nothing below an object stands before it in the list, so the scan can start at the object.
    for (int i = index; i < int(scene.items.size()); ++i) {
        const Item& item = scene.items[std::size_t(i)];
        if (item.alive && question(item) && isBelow(i, index)) return i;
    }
    return 0;
}

// Lets a caller name the root of a model although the mesh, camera or emitter sits on an object
// further down. With several candidates the one with the lowest index is taken.
template <class Question>
Item* partOf(const Object& object, Question question) {
    if (!itemOf(object)) return nullptr;
    int found = nearestBelow(int(object.index), question);
    return found > 0 ? &scene.items[std::size_t(found)] : nullptr;
}

Item* meshOf(const Object& object) {
    return partOf(object, [](const Item& item) { return item.mesh >= 0; });
}

Figure* figureOf(const Object& object) {
    Item* item = partOf(object, [](const Item& each) { return each.figure >= 0; });
    return item ? scene.figures[std::size_t(item->figure)].get() : nullptr;
}

View* viewOf(const Object& object) {
    Item* item = partOf(object, [](const Item& each) { return each.view >= 0; });
    return item ? &scene.views[std::size_t(item->view)] : nullptr;
}

// Does the object stand at the end of this path of names?
bool standsAt(int index, std::string_view path, std::string Item::*name = &Item::name) {
    while (true) {
        // Compares from the last name upwards: for "Car/Wheel" the object must be called Wheel and
        // its parent Car. What stands above Car does not matter, and a leading slash changes
        // nothing.
        std::size_t slash = path.rfind('/');
        std::string_view last = slash == path.npos ? path : path.substr(slash + 1);
        if (index <= 0 || scene.items[std::size_t(index)].*name != last) return false;
        if (slash == path.npos || slash == 0) return true;
        path = path.substr(0, slash);
        index = scene.items[std::size_t(index)].parent;
    }
}

// Returns the first match from `from` on, or 0. The hash of the last name passes over most items
// cheaply, so `nameHash` has to be set whenever `name` is.
template <class Question>
int search(std::string_view path, int from, Question question) {
    if (path.empty()) return 0;
    // Without a slash rfind() gives npos, and npos + 1 is 0: the whole path is the last name.
    std::uint32_t hash = hashOf(path.substr(path.rfind('/') + 1));
    for (int i = from; i < int(scene.items.size()); ++i) {
        const Item& item = scene.items[std::size_t(i)];
        if (item.nameHash == hash && item.alive && standsAt(i, path) && question(i)) return i;
    }
    return 0;
}

// Multiplies the local matrices up the chain, so the result includes changes made since the last
// placeItems(), which `world` does not yet show.
glm::mat4 worldOf(int index) {
    glm::mat4 matrix(1);
    for (; index > 0; index = scene.items[std::size_t(index)].parent) {
        const Item& item = scene.items[std::size_t(index)];
        matrix = matrixOf(item.position, item.rotation, item.scale) * matrix;
    }
    return matrix;
}

glm::quat worldRotation(int index) {
    glm::quat rotation(1, 0, 0, 0);
    for (; index > 0; index = scene.items[std::size_t(index)].parent) {
        rotation = scene.items[std::size_t(index)].rotation * rotation;
    }
    return rotation;
}

// Applied to a vector, this rolls around z first, then pitches around x, then turns around y.
// anglesOf() takes the rotation apart in the same order, so the two must be changed together.
glm::quat rotationOf(glm::vec3 degrees) {
    glm::vec3 angles = glm::radians(degrees);
    return glm::angleAxis(angles.y, glm::vec3(0, 1, 0)) * glm::angleAxis(angles.x, glm::vec3(1, 0, 0)) *
           glm::angleAxis(angles.z, glm::vec3(0, 0, 1));
}

// Brings an angle from atan2 into 0 to below 360: -90 becomes 270. A tiny negative angle would end
// up just under 360, and is taken as 0.
float wholeTurn(float radians) {
    float degrees = glm::degrees(radians);
    if (degrees < 0) degrees += 360;
    return degrees >= 359.9999f ? 0 : degrees;
}

glm::vec3 anglesOf(glm::quat rotation) {
    glm::vec3 right = rotation * glm::vec3(1, 0, 0);
    glm::vec3 up = rotation * glm::vec3(0, 1, 0);
    glm::vec3 ahead = rotation * glm::vec3(0, 0, 1);
    // Pitch and yaw follow from where the z axis points: after a yaw of 90 it is (1, 0, 0), and
    // atan2(1, 0) gives 90 again. Roll follows from the heights of the other two axes, which both
    // go to 0 when looking straight up or down.
    float x = std::atan2(-ahead.y, std::hypot(ahead.x, ahead.z));
    // Looking straight up or down, yaw and roll are the same turn, and all of it counts as yaw.
    if (std::abs(ahead.y) > 0.99999f) return {wholeTurn(x), wholeTurn(std::atan2(-right.z, right.x)), 0};
    return {wholeTurn(x), wholeTurn(std::atan2(ahead.x, ahead.z)), wholeTurn(std::atan2(right.y, up.y))};
}

struct Pictures {  // of the scene that is being made
    std::unordered_map<std::string, Texture> loaded;

    Texture operator()(const std::string& name) {
        if (name.empty()) return nullptr;
        // The name is entered before loading, so a missing picture is looked for and reported just
        // once while these objects are made.
        auto [place, isNew] = loaded.emplace(name, nullptr);
        if (isNew) {
            place->second = Picture::load(name, Shelf::scene);
            if (!place->second) warn("missing picture", name);
        }
        return place->second;
    }
};

// Makes an animated figure for `object` and returns its index. The targets after the skeleton's
// bones are paths to whole objects; their present places become the rest pose. An animator of -1
// is passed for a figure that only plays single clips.
int addFigure(Asset* asset, int object, int animator) {
    std::vector<Pose> rest;
    std::vector<int> movedObjects;
    for (std::size_t i = asset->model.skeleton.size(); i < asset->moves.targets.size(); ++i) {
        const std::string& path = asset->moves.targets[i];
        // An empty path means the object itself. Others are looked up by the names in the model,
        // so renamed objects are still animated. A target that is not found stays in the list as 0
        // to keep it in step with the pose, and updateScene() skips it.
        int target = path.empty() ? object : 0;
        for (int below = object; target == 0 && below < int(scene.items.size()); ++below) {
            if (standsAt(below, path, &Item::nameInModel) && isBelow(below, object)) target = below;
        }
        movedObjects.push_back(target);
        const Item& item = scene.items[std::size_t(target)];
        rest.push_back({item.position, item.rotation, item.scale});
    }
    scene.figures.push_back(std::make_unique<Figure>(
        Figure{asset, object, Animation(asset->moves, animator, rest), std::move(movedObjects)}));
    int figure = int(scene.figures.size()) - 1;
    scene.items[std::size_t(object)].figure = figure;
    // Skinned meshes of the same model below the object follow this figure too, unless they
    // already have one.
    for (int i = object + 1; i < int(scene.items.size()); ++i) {
        Item& item = scene.items[std::size_t(i)];
        if (item.skinned && item.figure < 0 && item.asset == asset && isBelow(i, object)) item.figure = figure;
    }
    return figure;
}

// Each call makes new materials, so a colour set on one object changes neither the model nor its
// other copies. An index out of range keeps a default material, so that the slot numbers still
// agree with the node's list.
std::vector<std::shared_ptr<Slot>> makeSlots(const Model& model, const Node& node, Pictures& pictures) {
    std::vector<std::shared_ptr<Slot>> slots;
    for (std::int32_t index : node.materials) {
        auto slot = std::make_shared<Slot>();
        slot->material = std::make_shared<Material>();
        if (index >= 0 && std::size_t(index) < model.materials.size()) {
            const MaterialData& data = model.materials[std::size_t(index)];
            *slot->material = {data.surface, data.color, data.bothSides, data.shine, data.tiled, data.finish};
            slot->picture = pictures(data.picture);
        }
        slots.push_back(std::move(slot));
    }
    return slots;
}

// Puts the objects of a model under another object; returns the first.
int addModel(Asset* asset, int parent, Pictures& pictures, std::span<const Renamed> names = {}, int depth = 0) {
    const Model& model = asset->model;
    // Maps node numbers to item indices, which drift apart when an included model is added in
    // between: if node 0 becomes item 10 and node 1 becomes 11 with three included items, node 2
    // is item 15. A node whose parent does not come before it is put under `parent`, which keeps
    // parents first in the list.
    std::vector<int> indices;
    for (std::size_t i = 0; i < model.nodes.size(); ++i) {
        const Node& node = model.nodes[i];
        int index = int(scene.items.size());
        indices.push_back(index);
        Item& item = scene.items.emplace_back();
        auto renamed =
            std::find_if(names.begin(), names.end(), [&](const Renamed& name) { return name.from == node.name; });
        item.name = renamed == names.end() ? node.name : renamed->to;
        item.nameHash = hashOf(item.name);
        // Kept beside the new name, because animation paths use the names in the model.
        item.nameInModel = node.name;
        item.parent = node.parent >= 0 && std::size_t(node.parent) < i ? indices[std::size_t(node.parent)] : parent;
        item.position = node.position;
        item.rotation = node.rotation;
        item.scale = node.scale;
        item.active = node.active;
        item.asset = asset;
        item.nearest = node.drawNearest;
        item.farthest = node.drawFarthest;
        if (node.mesh >= 0 && std::size_t(node.mesh) < model.meshes.size()) {
            item.mesh = node.mesh;
            item.skinned = node.skinned;
            item.facesCamera = node.facesCamera;
            if (node.farMesh >= 0 && std::size_t(node.farMesh) < model.meshes.size()) {
                item.farMesh = node.farMesh;
                item.farFrom = node.farFrom;
            }
            // A coarser form of the object before it shares its materials.
            const Node* finer = node.drawNearest > 0 && i > 0 ? &model.nodes[i - 1] : nullptr;
            if (finer && finer->parent == node.parent && finer->materials == node.materials) {
                // Copies the pointers, not the slots: a picture or colour set on one form shows on
                // the other as well.
                item.slots = scene.items[std::size_t(indices[i - 1])].slots;
            } else {
                item.slots = makeSlots(model, node, pictures);
            }
        }
        if (!node.camera.empty() && std::size_t(node.camera[0]) < model.cameras.size()) {
            item.view = int(scene.views.size());
            scene.views.push_back({model.cameras[std::size_t(node.camera[0])], nullptr, false});
        }
        if (!node.light.empty() && std::size_t(node.light[0]) < model.lights.size()) {
            item.light = int(scene.lights.size());
            scene.lights.push_back(model.lights[std::size_t(node.light[0])]);
        }
        if (!node.particles.empty() && std::size_t(node.particles[0]) < model.particles.size()) {
            const Particles& kind = model.particles[std::size_t(node.particles[0])];
            item.emitter = int(scene.emitters.size());
            scene.emitters.push_back({kind, pictures(kind.picture), kind.rate, 0, {}});
        }
        // Below depth 8 nothing more is included, which also ends a model that includes itself.
        if (!node.model.empty() && depth < 8) {
            Asset* included = assetOf(node.model);
            if (included) {
                item.included = included;
                addModel(included, index, pictures, node.names, depth + 1);  // the list grows: `item` is invalid now
            } else {
                warn("missing model", node.model);
            }
        }
    }
    // Figures come last, because addFigure() looks for its targets and skinned meshes among items
    // that must already exist.
    for (std::size_t i = 0; i < model.nodes.size(); ++i) {
        int animator = model.nodes[i].animator;
        if (animator >= 0 && std::size_t(animator) < model.animators.size()) addFigure(asset, indices[i], animator);
    }
    return indices.empty() ? 0 : indices[0];
}

}  // namespace

bool sceneExists(std::string_view name) {
    return findPacked(AssetKind::model, name) != nullptr;
}

// Loads the materials' pictures ahead of loadScene() and holds them, so that loading the scene
// finds them in memory. While some are held, further calls do nothing. Pictures of included models
// are not among them.
void expectScene(std::string_view name) {
    if (!scene.comingPictures.empty() || !sceneExists(name)) return;
    for (const MaterialData& material : assetOf(name)->model.materials) {
        if (Picture::exists(material.picture))
            scene.comingPictures.push_back(Picture::load(material.picture, Shelf::scene));
    }
}

bool loadScene(std::string_view name) {
    if (!sceneExists(name)) {
        warn("missing scene", name);
        flaw("no scene " + std::string(name));
        return false;
    }
    // The old scene is kept until the new one is complete, so that pictures that both use are not loaded again.
    SceneState old = std::exchange(scene, {});
    // Indices start over in the new scene, so an old handle would otherwise name some unrelated
    // object.
    ++generation;
    Pictures pictures;
    Asset* asset = assetOf(name);
    scene.ambient = {asset->model.ambient.r, asset->model.ambient.g, asset->model.ambient.b, 1};
    addModel(asset, 0, pictures);
    // Items hold bare pointers to their models, so a model may go only when no item has it as
    // `asset` or `included`.
    std::erase_if(assets, [](const auto& entry) {
        const Asset* each = entry.second.get();
        return std::none_of(scene.items.begin(), scene.items.end(),
                            [&](const Item& item) { return item.asset == each || item.included == each; });
    });
    return true;
}

void clearScene() {
    // The scene goes before the models, because items and figures point to them.
    scene = {};
    ++generation;
    assets.clear();
}

Object addObject(std::string_view model, Object parent) {
    Asset* asset = assetOf(model);
    if (!asset) {
        warn("missing model", model);
        return {};
    }
    Pictures pictures;
    // An empty or void parent gives 0, which puts the new objects at the top level.
    return handle(addModel(asset, itemOf(parent) ? int(parent.index) : 0, pictures));
}

void setAmbientLight(Color color) {
    scene.ambient = color;
}

void setFigureShadows(float darkness, int lamps) {
    scene.shadows = darkness;
    scene.lamps = std::max(lamps, 1);
}

// Prefers a camera called "Main Camera" and otherwise takes the first living one in the list.
// Inactive cameras count too.
Object mainCamera() {
    int named = search("Main Camera", 1, [](int i) { return scene.items[std::size_t(i)].view >= 0; });
    if (named > 0) return handle(named);
    auto first = std::find_if(scene.items.begin(), scene.items.end(),
                              [](const Item& item) { return item.alive && item.view >= 0; });
    return first == scene.items.end() ? Object() : handle(int(first - scene.items.begin()));
}

// One pass is enough, because each parent is finished before its children: they take over its
// `shown` and `moved`. If only a car is moved, its wheels get new matrices as well, while objects
// elsewhere keep theirs. `moved` is cleared in a second pass, since later children still ask their
// parent for it.
void placeItems() {
    for (Item& item : scene.items) {
        const Item* parent = item.parent > 0 ? &scene.items[std::size_t(item.parent)] : nullptr;
        item.shown = item.alive && item.active && (!parent || parent->shown);
        item.moved |= parent && parent->moved;
        if (!item.moved) continue;
        glm::mat4 local = matrixOf(item.position, item.rotation, item.scale);
        item.world = parent ? parent->world * local : local;
    }
    for (Item& item : scene.items) item.moved = false;
}

void updateScene(float milliseconds) {
    // Removal comes first, so that dead objects are neither animated nor shown. As parents stand
    // first, everything below a removed object dies in the same pass. The items stay in the list,
    // because handles and parents refer to them by index.
    for (std::size_t i = 1; i < scene.items.size(); ++i) {
        Item& item = scene.items[i];
        bool gone = item.removed || (item.parent > 0 && !scene.items[std::size_t(item.parent)].alive);
        if (!gone || !item.alive) continue;
        item.alive = false;
        item.slots.clear();
        if (item.emitter >= 0) scene.emitters[std::size_t(item.emitter)].particles.clear();
    }
    for (const auto& figure : scene.figures) {
        if (!activeWithParents(figure->object) || !scene.items[std::size_t(figure->object)].alive) continue;
        figure->animation.advance(milliseconds / 1000);
        if (figure->movedObjects.empty()) continue;
        const std::vector<Pose>& pose = figure->animation.pose();
        // The moved objects are the last entries of the pose: with 23 entries and 3 objects the
        // first of them is 20.
        std::size_t first = pose.size() - figure->movedObjects.size();
        for (std::size_t i = 0; i < figure->movedObjects.size(); ++i) {
            if (figure->movedObjects[i] == 0) continue;
            Item& item = scene.items[std::size_t(figure->movedObjects[i])];
            const Animation::Channels& channels = figure->animation.moved()[first + i];
            // Only what the animation drives is written, so a position set by the game survives a
            // clip that merely rotates the object.
            if (channels.position) item.position = pose[first + i].position;
            if (channels.rotation) item.rotation = pose[first + i].rotation;
            if (channels.scale) item.scale = pose[first + i].scale;
            item.moved |= channels.position || channels.rotation || channels.scale;
        }
    }
    // After the animation, so that new poses count in this frame, and before the particles, which
    // are born with the new world matrix.
    placeItems();
    for (const Item& item : scene.items) {
        if (item.emitter < 0) continue;
        Emitter& emitter = scene.emitters[std::size_t(item.emitter)];
        if (item.shown) {
            emitParticles(emitter, item.world, milliseconds / 1000);
        } else {
            // A hidden emitter loses its particles, so none of the old ones reappear when it is
            // shown again.
            emitter.particles.clear();
        }
    }
}

Object Object::find(std::string_view path) {
    // Finds only objects that are active together with all their parents; child() finds inactive
    // ones too.
    return handle(search(path, 1, activeWithParents));
}

Object Object::child(std::string_view path) const {
    if (!itemOf(*this)) return {};
    // Starts after the object, which is therefore never its own child.
    return handle(search(path, int(index) + 1, [&](int i) { return isBelow(i, int(index)); }));
}

Object::operator bool() const {
    return itemOf(*this) != nullptr;
}

std::string Object::name() const {
    const Item* item = itemOf(*this);
    return item ? item->name : std::string();
}

// The name in the model stays, so animations still find the object.
void Object::rename(std::string_view name) {
    if (Item* item = itemOf(*this)) {
        item->name = name;
        item->nameHash = hashOf(name);
    }
}

bool Object::active() const {
    const Item* item = itemOf(*this);
    return item && item->active;
}

void Object::setActive(bool on) {
    if (Item* item = itemOf(*this)) item->active = on;
}

void Object::setVisible(bool on) {
    if (Item* item = itemOf(*this)) item->visible = on;
}

// Only marks the object: its handle stays valid until the next updateScene(), which also takes
// everything below it.
void Object::remove() {
    if (Item* item = itemOf(*this)) item->removed = true;
}

glm::vec3 Object::position() const {
    return itemOf(*this) ? glm::vec3(worldOf(int(index))[3]) : glm::vec3(0);
}

void Object::setPosition(glm::vec3 position) {
    Item* item = itemOf(*this);
    if (!item) return;
    // The position is given in world space but stored relative to the parent: under an unturned,
    // unscaled parent at x 10, x 12 is stored as 2.
    if (item->parent > 0) position = glm::vec3(glm::inverse(worldOf(item->parent)) * glm::vec4(position, 1));
    setLocalPosition(position);
}

glm::vec3 Object::localPosition() const {
    const Item* item = itemOf(*this);
    return item ? item->position : glm::vec3(0);
}

void Object::setLocalPosition(glm::vec3 position) {
    if (Item* item = itemOf(*this)) {
        item->position = position;
        item->moved = true;
    }
}

glm::vec3 Object::angles() const {
    return itemOf(*this) ? anglesOf(worldRotation(int(index))) : glm::vec3(0);
}

void Object::setAngles(glm::vec3 degrees) {
    if (Item* item = itemOf(*this)) {
        // Undoes the parents' rotation, so that the angles hold in world space. Without a parent
        // worldRotation(0) is no rotation, and nothing is undone.
        item->rotation = glm::inverse(worldRotation(item->parent)) * rotationOf(degrees);
        item->moved = true;
    }
}

// Adds to the world angles one by one instead of combining two rotations: a yaw of 350 turned by
// 20 is set as 370 and read back as 10.
void Object::turn(glm::vec3 degrees) {
    setAngles(angles() + degrees);
}

glm::vec3 Object::forward() const {
    return itemOf(*this) ? worldRotation(int(index)) * glm::vec3(0, 0, 1) : glm::vec3(0);
}

void Object::moveForward(float distance) {
    setPosition(position() + forward() * distance);
}

void Object::setLocalScale(glm::vec3 scale) {
    if (Item* item = itemOf(*this)) {
        item->scale = scale;
        item->moved = true;
    }
}

void Object::lookAt(glm::vec3 target) {
    glm::vec3 way = target - position();
    // A target at the object's own position gives no direction, so the rotation stays.
    if (glm::dot(way, way) < 1e-12f) return;
    float yaw = std::atan2(way.x, way.z);
    // Positive pitch looks down: a target one up and one ahead gives -45, which angles() reports
    // as 315. Roll is set to 0.
    float pitch = std::atan2(-way.y, std::hypot(way.x, way.z));
    setAngles(glm::degrees(glm::vec3(pitch, yaw, 0)));
}

int Object::materials() const {
    const Item* item = meshOf(*this);
    return item ? int(item->slots.size()) : 0;
}

namespace {

// Slots are counted on the first object with a mesh at or below the given one. A number out of
// range gives null, and the setters then do nothing.
Slot* slotOf(const Object& object, int slot) {
    Item* item = meshOf(object);
    return item && slot >= 0 && slot < int(item->slots.size()) ? item->slots[std::size_t(slot)].get() : nullptr;
}

}  // namespace

void Object::setPicture(int slot, const Texture& picture) {
    if (Slot* found = slotOf(*this, slot)) found->picture = picture;
}

void Object::setSurface(int slot, Surface surface) {
    if (Slot* found = slotOf(*this, slot)) found->material->surface = surface;
}

void Object::setColor(int slot, Color color) {
    if (Slot* found = slotOf(*this, slot)) found->material->color = {color.r, color.g, color.b, color.a};
}

void Object::shareMaterials(Object source) {
    Item* item = meshOf(*this);
    const Item* from = meshOf(source);
    if (!item || !from || item == from) return;
    // Copies the picture and the pointer to the material. Afterwards setColor() and setSurface()
    // on either object change both, while setPicture() changes only its own. Slots beyond the
    // shorter list stay as they are.
    for (std::size_t i = 0; i < std::min(item->slots.size(), from->slots.size()); ++i) {
        *item->slots[i] = *from->slots[i];
    }
}

void Object::setParameter(std::string_view name, int value) {
    if (Figure* figure = figureOf(*this)) figure->animation.setParameter(name, value);
}

int Object::parameter(std::string_view name) const {
    const Figure* figure = figureOf(*this);
    return figure ? figure->animation.parameter(name) : 0;
}

std::string Object::state() const {
    const Figure* figure = figureOf(*this);
    return figure ? std::string(figure->animation.state()) : std::string();
}

void Object::crossFade(std::string_view state, float seconds) {
    if (Figure* figure = figureOf(*this)) figure->animation.crossFade(state, seconds);
}

void Object::setAnimationSpeed(float factor) {
    if (Figure* figure = figureOf(*this)) figure->animation.setSpeed(factor);
}

void Object::setIdleStart(float share) {
    if (Figure* figure = figureOf(*this)) figure->animation.setIdleStart(share);
}

void Object::playClip(std::string_view name, bool loops) {
    Item* item = itemOf(*this);
    if (!item) return;
    // A clip of the included model comes before one of the same name in the object's own model. A
    // name found in neither changes nothing.
    for (Asset* asset : {item->included, item->asset}) {
        int clip = asset ? asset->moves.clip(name) : -1;
        if (clip < 0) continue;
        // A figure can only play clips of its own model, so another model's clip needs a new
        // figure, which addFigure() enters for the object. That adds no items, so `item` stays
        // valid.
        bool has = item->figure >= 0 && scene.figures[std::size_t(item->figure)]->asset == asset;
        int figure = has ? item->figure : addFigure(asset, int(index), -1);
        scene.figures[std::size_t(figure)]->animation.playClip(clip, loops);
        return;
    }
}

bool Object::playing() const {
    const Figure* figure = figureOf(*this);
    return figure && figure->animation.playing();
}

void Object::setEmissionRate(float perSecond) {
    Item* item = partOf(*this, [](const Item& each) { return each.emitter >= 0; });
    if (item) scene.emitters[std::size_t(item->emitter)].rate = std::max(perSecond, 0.0f);
}

void Object::setFieldOfView(float degrees) {
    if (View* view = viewOf(*this)) view->lens.fieldOfView = std::clamp(degrees, 1.0f, 170.0f);
}

float Object::fieldOfView() const {
    const View* view = viewOf(*this);
    return view ? view->lens.fieldOfView : 0;
}

void Object::setPlanes(float nearest, float farthest) {
    View* view = viewOf(*this);
    // Planes that are not in order and in front of the camera are ignored, and both old values
    // stay.
    if (!view || nearest <= 0 || farthest <= nearest) return;
    view->lens.nearPlane = nearest;
    view->lens.farPlane = farthest;
}

void Object::setHaze(Color color, float halfAt) {
    View* view = viewOf(*this);
    if (!view) return;
    view->lens.background = {color.r, color.g, color.b, color.a};
    view->lens.haze = halfAt;
}

void Object::setTarget(const Texture& picture, bool clearBackground) {
    if (View* view = viewOf(*this)) {
        view->target = picture;
        view->clearBackground = clearBackground;
    }
}

void Object::setLight(Color color, float intensity) {
    Item* item = partOf(*this, [](const Item& each) { return each.light >= 0; });
    if (item) scene.lights[std::size_t(item->light)] = {{color.r, color.g, color.b}, intensity};
}

}  // namespace platform
