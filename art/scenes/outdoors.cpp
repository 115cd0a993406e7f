/*
 * Builds the surroundings of the outdoor scenes as objects on a Stage: ground, horizon, rails,
 * hedges and trees around a horse, a passing track or a training ground. outdoorMaterials()
 * supplies the materials that the other functions name by string, so a stage needs it as well. The
 * three builders share horizon() for the far view and plantable() for tree originals, which they
 * then copy. Only paddock() goes on to work out light, once its fence and barn are in the model.
 */
#include "scenes/outdoors.h"

#include <cmath>

#include "kit/scatter.h"

namespace art::scenes {
namespace {

using glm::vec3;
using platform::Surface;

// Far hills and sky on a piece of a wide round wall, from one angle to another (degrees, 0 ahead, 90 to the right).
Shape horizon(vec3 middle, float radius, float from, float to, float height) {
    Shape shape(1e6f);
    shape.in("horizon");
    // One flat panel for each 15 degrees, so 105 to 255 gives ten. The span should be a multiple
    // of 15 to keep that width, and at least 15 to give a panel at all.
    const int steps = int((to - from) / 15);
    for (int i = 0; i < steps; ++i) {
        auto at = [&](int step) {
            float angle = glm::radians(from + (to - from) * float(step) / float(steps));
            // The foot lies 4.5 percent of the height below the middle, 3.15 metres for a height
            // of 70, so the lowest strip of the picture sinks under ground level.
            return middle + vec3(std::sin(angle), 0, std::cos(angle)) * radius + vec3(0, -height * 0.045f, 0);
        };
        shape.quad(at(i), at(i + 1) - at(i), {0, height, 0});
    }
    // One picture for each 90 degrees, counted from the middle of the piece.
    float ahead = glm::radians((from + to) / 2);
    // Turns each vertex into a view where the middle of the piece is straight ahead, then measures
    // its angle in quarter turns. A piece from 105 to 255 runs from -0.83 to 0.83. The jump in
    // atan2 falls directly behind that middle, outside any piece narrower than a full circle.
    // Upwards, the picture stops just short of its own edges.
    for (platform::Vertex& vertex : shape.parts[0].vertices) {
        vec3 way = vertex.position - middle;
        float across = way.x * std::cos(ahead) - way.z * std::sin(ahead);
        float along = way.x * std::sin(ahead) + way.z * std::cos(ahead);
        vertex.uv = {std::atan2(across, along) / 1.5708f, glm::mix(0.02f, 0.98f, vertex.uv.y / height)};
    }
    return shape;
}

// One picture that turns with the camera, lit from above whatever its side.
Shape tree(const std::string& material, float height) {
    // As wide as it is high, with the middle of its foot at the origin, so a copy stands on the
    // point where it is placed and scales up from there.
    Shape shape(1e6f);
    shape.in(material).sheet({-height / 2, 0, 0}, {height, 0, 0}, {0, height, 0});
    for (platform::Vertex& vertex : shape.parts[0].vertices) vertex.normal = vec3(0, 1, 0);
    return shape;
}

// The nodes of the three tree originals, to be handed to stage.copy().
struct Trees {
    int kinds[3];
};

// Makes one original of each kind, 2000 metres down and out of sight; only the copies are meant to
// be seen.
Trees plantable(Stage& stage, int group) {
    Trees trees{};
    const float heights[] = {8.5f, 10, 7};
    for (int i = 0; i < 3; ++i) {
        trees.kinds[i] = stage.object("Tree" + std::to_string(i + 1), group, {0, -2000, 0});
        stage.show(trees.kinds[i], tree("tree" + std::to_string(i + 1), heights[i]));
        // Counts on the tree being the last node of the model, so no other object may be added
        // between making it and this line.
        stage.model.nodes.back().facesCamera = true;
    }
    return trees;
}

}  // namespace

// Must keep length 1, because light() measures its sun ray in metres along it. The sun stands
// about 48 degrees above the horizon.
vec3 sunDirection() {
    return glm::normalize(vec3(0.45f, 0.85f, 0.62f));
}

// `metres` is the stretch that one repeat of the picture covers. paradeTrack() calculates with the
// values for meadow, hedge and flowers, so a change here has to be made there too.
void outdoorMaterials(Stage& stage) {
    auto add = [&](std::string name, std::string picture, float metres, Surface surface = Surface::lit,
                   vec3 color = vec3(1), bool bothSides = false, bool tiled = true) {
        stage.material({std::move(name), surface, std::move(picture), {color, 1}, bothSides, 0, tiled}, metres);
    };
    add("meadow", "3d_meadow", 2.7f);
    add("turf", "3d_turf", 12);
    add("sand", "3d_sand", 5);
    add("hedge", "3d_hedge", 1.6f);
    add("white", "", 1, Surface::lit, {0.97f, 0.97f, 0.95f});
    add("weathered", "3d_beam", 1.4f, Surface::lit, {0.92f, 0.86f, 0.80f});
    add("horizon", "3d_horizon", 1, Surface::unlit);
    for (int i = 1; i <= 3; ++i) {
        std::string name = "tree" + std::to_string(i);
        add(name, "3d_" + name, 1, Surface::litCutout, vec3(0.95f), false, false);
    }
    add("roof", "3d_bricks", 3, Surface::lit, {0.8f, 0.55f, 0.5f});
    add("house", "3d_plaster", 3);
    add("flowers", "3d_flowers", 1.6f);
    add("pane", "", 1, Surface::lit, {0.36f, 0.50f, 0.62f});
    add("runner shadow", "3d_shade", 1, Surface::unlitTransparent, vec3(1), false, false);
}

// The group stands at the horse, so every position below is relative to it. The view is built
// towards negative z, where the horizon piece has its middle.
void paddock(Stage& stage, vec3 horse) {
    int group = stage.object("Paddock", -1, horse);
    auto show = [&](std::string name, const Shape& shape) {
        int object = stage.object(std::move(name), group);
        stage.show(object, shape);
        return object;
    };
    Shape ground(1e6f);
    ground.in("meadow").quad({-160, 0, -230}, {320, 0, 0}, {0, 0, 250});
    show("PaddockGround", ground);
    show("PaddockHorizon", horizon({0, 0, 0}, 210, 105, 255, 70));

    Shape fence(4);
    fence.in("weathered", Grain::along);
    for (int i = 0; i < 26; ++i) {
        float x = -32 + float(i) * 2.5f;
        fence.box({x - 0.07f, 0, -9.07f}, {x + 0.07f, 1.42f, -8.93f});
        // The rails sit 3 centimetres proud of the posts on the horse's side, and each piece runs
        // from one post to the next.
        for (float y : {0.45f, 0.85f, 1.25f}) fence.box({x, y - 0.06f, -8.95f}, {x + 2.5f, y + 0.06f, -8.9f});
    }
    int fenceObject = show("PaddockFence", fence);

    Trees trees = plantable(stage, group);
    Scatter pick(7);
    for (int i = 0; i < 34; ++i) {
        float x = float(pick(-80, 80));
        // Trees further to the side also stand further back, by 8 metres at x = 80. Their feet are
        // sunk 10 centimetres so that no gap shows above the ground.
        float z = float(pick(-120, -24)) - std::abs(x) * 0.1f;
        stage.copy(trees.kinds[i % 3], "Tree", group, {x, -0.1f, z}, float(pick(0, 360)), float(pick(0.8, 1.35)));
    }
    Shape barn(1.2f);  // the horse's own stable, seen from outside
    barn.at(placed({15, 0, -42}, 24), [&] {
        barn.in("house").box({-9, 0, -4}, {9, 3.6f, 4});
        barn.in("roof");
        // The two slopes meet at a height of 6.8 and reach past the walls on all sides. They start
        // from opposite corners so that both turn the same face up.
        barn.quad({9.6f, 3.4f, 4.7f}, {-19.2f, 0, 0}, {0, 3.4f, -4.7f});
        barn.quad({-9.6f, 3.4f, -4.7f}, {19.2f, 0, 0}, {0, 3.4f, 4.7f});
        barn.in("house");
        for (float x : {-9.0f, 9.0f}) {  // gables
            // Fills the triangle under the roof with 24 thin slabs, each narrower than the one
            // below: half a depth of 3.74 at the bottom, 0.16 at the top. They end at 6.5, so they
            // stay under the slopes.
            for (int i = 0; i < 24; ++i) {
                float low = 3.5f + float(i) * 0.125f;
                float deep = 3.9f * (1 - float(i + 1) / 25);
                barn.box({x - 0.05f, low, -deep}, {x + 0.05f, low + 0.125f, deep});
            }
        }
        barn.in("weathered", Grain::along).box({-1.6f, 0, 3.9f}, {1.6f, 2.9f, 4.08f});
        // Each layer stands further out than the one behind it, wall at 4, frame at 4.04, panes at
        // 4.06, so no two surfaces share a plane and flicker. The gaps between the four panes
        // leave the white frame visible as glazing bars.
        for (float x : {-6.5f, -3.8f, 3.8f, 6.5f}) {
            barn.in("white").box({x - 0.75f, 1.15f, 3.9f}, {x + 0.75f, 2.45f, 4.04f});
            barn.in("pane");
            for (float side : {-0.34f, 0.34f}) {
                for (float y : {1.52f, 2.08f})
                    barn.box({x + side - 0.29f, y - 0.25f, 4.0f}, {x + side + 0.29f, y + 0.25f, 4.06f});
            }
        }
    });
    int barnObject = show("PaddockBarn", barn);
    Lighting lighting;
    lighting.toSun = sunDirection();
    lighting.bounce = vec3(0.4f, 0.5f, 0.3f);
    // The objects must have been shown before this, as light() reads their triangles from the
    // model and writes into their vertices. Ground and trees are not in the list, so the barn
    // throws no worked-out shadow on them.
    light(stage, {fenceObject, barnObject}, lighting);
}

// A straight along z, seen from the side where x is lower. All of it but the horizon repeats after 60 metres, so the
// game lets it pass for ever beside a horse that stays where it is.
void paradeTrack(Stage& stage, int group) {
    // Everything under "ParadeTrack" has to look the same after this distance, or the jump back
    // would show: posts stand 2.5 metres apart, 24 to a repeat, and the turf picture fits 5 times.
    const float repeat = 60;
    // Hangs on the group itself and not on "ParadeTrack", so it stays still while the track
    // passes.
    stage.show(stage.object("ParadeHorizon", group), horizon({0, 0, 0}, 200, 60, 180, 62));
    int passing = stage.object("ParadeTrack", group);
    Shape ground(1e6f);
    ground.in("turf").quad({-9, 0, -240}, {12.5f, 0, 0}, {0, 0, 420});
    ground.in("meadow").quad({3.5f, 0, -240}, {200, 0, 0}, {0, 0, 420});
    for (platform::Vertex& vertex : ground.parts[0].vertices) vertex.uv = {vertex.uv.y, vertex.uv.x};
    // Stretches the meadow picture from 2.7 to 3 metres, as 60 is no multiple of 2.7 but holds 20
    // of 3. The index relies on meadow being the second material used above.
    for (platform::Vertex& vertex : ground.parts[1].vertices) vertex.uv *= 2.7f / 3;
    stage.show(stage.object("ParadeGround", passing), ground);

    Shape rail(200);
    rail.in("white").rod({3.3f, 1.12f, -30}, {3.3f, 1.12f, 80}, 0.055f, 6);
    for (float z = -30; z < 80; z += 2.5f) rail.rod({3.58f, 0, z}, {3.3f, 1.1f, z}, 0.03f, 4);
    rail.in("hedge").box({15, 0, -60}, {16.2f, 1.3f, 90});
    rail.in("flowers").box({14.2f, 0, -60}, {15, 0.4f, 90});
    // Hedge and flowers, the second and third materials of this shape. Their picture shrinks from
    // 1.6 to 1.5 metres, which fits 40 times into 60 where 1.6 would leave half a picture over.
    for (std::size_t part : {1u, 2u}) {
        for (platform::Vertex& vertex : rail.parts[part].vertices) vertex.uv *= 1.6f / 1.5f;
    }
    stage.show(stage.object("ParadeRail", passing), rail);

    Trees trees = plantable(stage, passing);
    Scatter pick(5);
    for (int i = 0; i < 9; ++i) {
        vec3 place(float(pick(48, 100)), -0.1f, float(pick(0, repeat)));
        float scale = float(pick(0.8, 1.25));
        // Place and size are drawn once for each tree and then repeated five times, 60 metres
        // apart, from 180 behind to 60 ahead. Drawing them inside this loop would make the trees
        // change at every repeat.
        for (int turn = -3; turn <= 1; ++turn)
            stage.copy(trees.kinds[i % 3], "Tree", passing, place + vec3(0, 0, float(turn) * repeat), 0, scale);
    }
}

void trainingTrack(Stage& stage) {
    int group = stage.object("TrainingTrack");
    auto show = [&](std::string name, const Shape& shape, vec3 position = vec3(0)) {
        int object = stage.object(std::move(name), group, position);
        stage.show(object, shape);
        return object;
    };
    const float from = 380;
    const float length = 800;
    Shape ground(1e6f);
    // The strips of ground meet edge to edge at z = -72, -60, -25 and -14 without overlapping,
    // since all lie at the same height. Moving one edge means moving its neighbour and the rails
    // beside it.
    ground.in("meadow").quad({from, 0, -320}, {length, 0, 0}, {0, 0, 248});
    ground.quad({from, 0, -60}, {length, 0, 0}, {0, 0, 35});
    ground.quad({from, 0, -14}, {length, 0, 0}, {0, 0, 60});
    ground.in("sand").quad({from, 0, -25}, {length, 0, 0}, {0, 0, 11});
    ground.in("turf").quad({from, 0, -72}, {length, 0, 0}, {0, 0, 12});
    // The mowing lanes lie across the track.
    for (Shape::Part& part : ground.parts) {
        if (part.material != "turf") continue;
        for (platform::Vertex& vertex : part.vertices) vertex.uv = {vertex.uv.y, vertex.uv.x};
    }
    show("TrackGround", ground);
    show("TrackHorizon", horizon({800, 0, -60}, 330, 90, 300, 80));

    const int posts = 10;
    Shape rail(30);
    rail.in("white");
    // One piece of rail is 25 metres long. It has no post at its far end, because the next piece
    // begins with one.
    rail.rod({0, 1.12f, 0}, {posts * 2.5f, 1.12f, 0}, 0.055f, 6);
    for (int i = 0; i < posts; ++i) {
        float x = float(i) * 2.5f;
        rail.rod({x, 0, 0.28f}, {x, 1.1f, 0}, 0.03f, 4);
    }
    int first = show("TrackRail", rail, {from, 0, -71.6f});
    for (float z : {-71.6f, -60.4f, -24.6f, -14.4f}) {
        for (int i = 0; i < int(length / 25); ++i) {
            // The original already stands in this place; a copy would lie exactly on top of it.
            if (z < -70 && i == 0) continue;
            stage.copy(first, "TrackRail", group, {from + float(i) * 25, 0, z}, 0, 1);
        }
    }
    Shape hedge(12);
    hedge.in("hedge").box({0, 0, -0.6f}, {25, 1.3f, 0.6f});
    hedge.in("flowers").box({0, 0, 0.6f}, {25, 0.35f, 1.3f});
    int hedgeObject = show("TrackHedge", hedge, {from, 0, -75});
    for (int i = 1; i < int(length / 25); ++i)
        stage.copy(hedgeObject, "TrackHedge", group, {from + float(i) * 25, 0, -75});
    // A second, broken row: pieces of 25 metres every 50 leave gaps as long as the hedges. It
    // starts at 0 because the original stands in the other row.
    for (int i = 0; i < int(length / 50); ++i)
        stage.copy(hedgeObject, "TrackHedge", group, {from + float(i) * 50, 0, -29});

    Trees trees = plantable(stage, group);
    Scatter pick(11);
    // Ninety trees in turn make thirty of each kind, all behind the long hedge at z = -75.
    for (int i = 0; i < 90; ++i) {
        float x = from + float(pick(0, length));
        stage.copy(trees.kinds[i % 3], "Tree", group, {x, -0.1f, float(pick(-140, -79))}, float(pick(0, 360)),
                   float(pick(0.8, 1.4)));
    }
    // The runners: horse, rider and ground shadow, found and placed by name.
    Shape shadow(1e6f);
    shadow.in("runner shadow").sheet({-3.85f, 0, -2.35f}, {7.7f, 0, 0}, {0, 0, 4.7f});
    for (int i = 0; i < 3; ++i) {
        std::string number = std::to_string(i);
        // Keeps the runners far below the ground until they are given a place.
        vec3 away(0, -1000, 0);
        // The number goes into the names of the inner nodes too, so that the three copies of the
        // same model can be told apart when searched by name.
        stage.include("Runner" + number, "Horse", -1, away, vec3(0),
                      {{"RaceHorse", "RaceHorse" + number}, {"Horse_Model", "Horse_Model" + number}});
        stage.include("RunnerRider" + number, "Jockey", -1, away, vec3(0),
                      {{"Ridder", "Ridder" + number}, {"Ridder_Model", "Ridder_Model" + number}});
        int object = stage.object("HorseShadow" + number, -1, away);
        stage.show(object, shadow);
    }
}

}  // namespace art::scenes
