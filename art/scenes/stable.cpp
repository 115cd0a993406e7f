// The scene "MainScr": the stable in its modest and its grand form, and the places to which the horse goes from here,
// the paddock and the training track. The stable camera looks towards -z; +x is on the left of the screen.
#include <cmath>

#include "art.h"
#include "scenes/outdoors.h"
#include "scenes/shapes.h"

namespace art::scenes {
namespace {

using glm::vec3;
using platform::Surface;

// The boxes reach from z = -5.6 to -1.7 and the aisle from there to 7.5. The building, its door
// and the honours are placed from these values, so a change here moves them together.
constexpr float front = -1.7f;    // where the boxes begin
constexpr float back = -5.6f;     // and end
constexpr float bay = 4.2f;       // from post to post
constexpr float homeBay = -5.8f;  // middle of the box with the open door
constexpr float half = 0.7f;      // of a door
constexpr float aisleEnd = 7.5f;  // behind the camera
// Two and a half bays to one side and three and a half to the other make six boxes with the open
// one at index 0: x runs from 4.7 down to -20.5.
constexpr float left = homeBay + 2.5f * bay;
constexpr float right = homeBay - 3.5f * bay;

// The horse stands before its open box, three quarters of its left side to the player.
constexpr vec3 stand{-4.95f, 0, 0};
constexpr vec3 standAngles{0, 86, 0};

// The sliding doors stand here when they are closed (the screen moves them to -1.52 when the horse is at home).
constexpr float doorClosed = -0.077f;

// The strings are names of materials and must match those in materials, since Stage::show throws
// on an unknown one. draw fills the fields by position, so their order matters.
struct Style {
    std::string floor, wall, upper, beam, board, rail, metal, ceiling;
    float height;
    vec3 lamp;
    bool grand;
};

void box(Shape& shape, vec3 middle, vec3 size) {
    shape.box(middle - size / 2.0f, middle + size / 2.0f);
}

// Boards below, bars above, a cap between them.
void grille(Shape& shape, const Style& style, float from, float to, float z) {
    shape.in(style.board, Grain::level).box({from, 0.05f, z - 0.03f}, {to, 1.22f, z + 0.03f});
    shape.in(style.rail, Grain::along).box({from, 1.22f, z - 0.055f}, {to, 1.30f, z + 0.055f});
    shape.box({from, 0.0f, z - 0.045f}, {to, 0.14f, z + 0.045f});
    shape.box({from, 2.22f, z - 0.045f}, {to, 2.30f, z + 0.045f});
    for (float x : {from + 0.05f, to - 0.05f}) box(shape, {x, 1.15f, z}, {0.10f, 2.3f, 0.085f});
    shape.in(style.metal);
    // Rounding down keeps the gaps from falling below 0.11 m. For the door, 1.4 m wide, (1.4 -
    // 0.2) / 0.11 gives 10 gaps of 0.12 m and nine bars, as i = 0 and i = bars would fall on the
    // posts.
    int bars = int((to - from - 0.2f) / 0.11f);
    for (int i = 1; i < bars; ++i) {
        float x = from + 0.1f + (to - from - 0.2f) * float(i) / float(bars);
        shape.rod({x, 1.28f, z}, {x, 2.24f, z}, 0.011f, 5);
    }
}

Shape door(const Style& style) {
    Shape shape(0.6f);
    // Modelled where it stands when closed, less the node's own shift: -5.8 + 0.077 = -5.723 here,
    // and the node at -0.077 brings it back to -5.8. At -1.52 the door has slid to about -7.24,
    // clear of the opening.
    float middle = homeBay - doorClosed;
    grille(shape, style, middle - half, middle + half, front + 0.13f);
    // A cross of laths, the latch and the rollers.
    float z = front + 0.17f;
    shape.in(style.rail, Grain::along);
    for (float side : {-1.0f, 1.0f}) {
        // Both laths turn about the same middle, 38 degrees each way. A length of 1.5 m then
        // covers about 1.18 m across and 0.92 m up, which stays within the boards.
        shape.at(moved({middle, 0.68f, z}) * turnedBy({0, 0, side * 38}), [&] {
            box(shape, vec3(0), {1.5f, 0.075f, 0.03f});
        });
    }
    shape.in(style.metal);
    box(shape, {middle + half - 0.06f, 1.1f, z + 0.03f}, {0.03f, 0.24f, 0.05f});
    for (float side : {-0.5f, 0.5f}) {
        box(shape, {middle + side, 2.36f, front + 0.13f}, {0.05f, 0.16f, 0.03f});
        shape.rod({middle + side, 2.42f, front + 0.09f}, {middle + side, 2.42f, front + 0.17f}, 0.05f, 10);
    }
    return shape;
}

void lantern(Shape& shape, const Style& style, vec3 top, float drop) {
    // The parts below are measured from this point, and the rod hangs it from top. building passes
    // a drop that puts it at 2.5 m under either ceiling: 3.27 - 0.77 in the low stable, 3.67 -
    // 1.17 in the high one.
    vec3 at = top - vec3(0, drop, 0);
    shape.in(style.metal).rod(at + vec3(0, 0.3f, 0), top, 0.008f, 5);
    shape.turned(at, {{0.02f, 0.32f}, {0.06f, 0.27f}, {0.13f, 0.22f}, {0.12f, 0.20f}}, 10);
    shape.turned(at, {{0.10f, -0.02f}, {0.11f, -0.05f}, {0.02f, -0.08f}}, 10);
    for (int i = 0; i < 4; ++i) {
        float angle = 0.8f + float(i) * 1.5708f;
        vec3 out(std::cos(angle) * 0.1f, 0, std::sin(angle) * 0.1f);
        shape.rod(at + out + vec3(0, -0.03f, 0), at + out + vec3(0, 0.21f, 0), 0.007f, 4);
    }
    shape.in("flame").ball(at + vec3(0, 0.09f, 0), {0.055f, 0.09f, 0.055f}, 6);
}

void hayBale(Shape& shape, vec3 middle, float yaw) {
    // middle is the bale's centre, so a bale on the ground needs a height of 0.21, half of 0.42.
    // The twine is 0.015 m thicker than the bale and so shows on its surfaces.
    shape.at(placed(middle, yaw), [&] {
        shape.in("hay", Grain::along);
        box(shape, vec3(0), {0.95f, 0.42f, 0.48f});
        shape.in("twine");
        for (float x : {-0.25f, 0.25f}) box(shape, {x, 0, 0}, {0.018f, 0.435f, 0.495f});
    });
}

void bucket(Shape& shape, vec3 foot, float size, const std::string& material, const std::string& content) {
    // The outside goes from the rim down to the foot. The second profile climbs instead, which
    // turns its normals and triangles inwards and makes the inner wall; the third is the filling,
    // slightly higher in the middle than at the edge.
    shape.in(material).turned(foot,
                              {{0.92f * size, size * 1.5f},
                               {size, size * 1.52f},
                               {size, size * 1.46f},
                               {size * 0.97f, size * 1.4f},
                               {size * 0.76f, 0.01f},
                               {0.01f, 0.005f}},
                              14);
    shape.turned(foot, {{0.70f * size, 0.02f}, {0.94f * size, size * 1.5f}}, 14);
    shape.in(content).turned(foot, {{0.005f, size * 1.24f}, {size * 0.5f, size * 1.22f}, {size * 0.9f, size * 1.16f}},
                             14);
}

void saddle(Shape& shape, vec3 middle, float yaw) {
    shape.at(placed(middle, yaw), [&] {
        shape.in("cloth");
        for (float side : {-1.0f, 1.0f}) {
            // Turning by side * -62 lets both flaps slope down from the middle. at multiplies onto
            // the saddle's own placement and restores it afterwards.
            shape.at(turnedBy({0, 0, side * -62}), [&] {
                box(shape, {side * 0.20f, 0.02f, 0}, {0.40f, 0.02f, 0.58f});
            });
        }
        shape.in("leather").ball({0, 0.03f, 0.02f}, {0.15f, 0.08f, 0.25f}, 10);
        shape.ball({0, 0.09f, -0.20f}, {0.13f, 0.06f, 0.07f}, 8);
        shape.ball({0, 0.10f, 0.20f}, {0.06f, 0.07f, 0.06f}, 8);
        for (float side : {-1.0f, 1.0f}) {
            shape.at(turnedBy({0, 0, side * -60}), [&] {
                shape.ball({side * 0.15f, 0.05f, 0.06f}, {0.20f, 0.025f, 0.19f}, 8);
            });
        }
        shape.in("steel");
        for (float side : {-1.0f, 1.0f}) shape.ring({side * 0.28f, -0.36f, 0.05f}, {1, 0, 0}, 0.06f, 0.008f, 10);
        shape.in("leather");
        for (float side : {-1.0f, 1.0f})
            shape.rod({side * 0.28f, -0.31f, 0.05f}, {side * 0.12f, 0.02f, 0.05f}, 0.013f, 4);
    });
}

// Everything of one building that stands still.
void building(Stage& stage, int group, const Style& style) {
    // Objects that the local show adds are listed here for the light call at the end. Lamps and
    // glow use stage.show directly and so stay out of it.
    std::vector<int> made;
    auto show = [&](std::string name, const Shape& shape) {
        made.push_back(stage.object(std::move(name), group));
        stage.show(made.back(), shape);
    };
    std::string prefix = style.grand ? "Lv2" : "Lv1";

    Shape floor(0.45f);
    floor.in(style.floor).quad({right, 0, front}, {left - right, 0, 0}, {0, 0, aisleEnd - front});
    floor.in("straw").quad({homeBay - bay / 2, 0.05f, back}, {bay, 0, 0}, {0, 0, front - back});
    floor.in(style.beam, Grain::along).box({homeBay - half, 0, front - 0.05f}, {homeBay + half, 0.055f, front + 0.05f});
    show(prefix + "Floor", floor);

    // Larger i goes towards -x, the right of the screen. The middles run from 2.6 for i = -2 to
    // -18.4 for i = 3.
    for (int i = -2; i <= 3; ++i) {
        Shape fronts(0.6f);
        Shape inside(0.8f);
        float middle = homeBay - float(i) * bay;
        bool home = i == 0;
        grille(fronts, style, middle - bay / 2 + 0.1f, middle - half, front);
        grille(fronts, style, middle + half, middle + bay / 2 - 0.1f, front);
        // The other boxes get a closed door here. The home opening stays free for the sliding
        // door, which is an object of its own.
        if (!home) grille(fronts, style, middle - half, middle + half, front + 0.06f);
        // Above the boxes
        fronts.in(style.upper, Grain::level)
            .quad({middle + bay / 2, 2.5f, front}, {-bay, 0, 0}, {0, style.height - 2.5f, 0});
        fronts.in(style.rail, Grain::along)
            .box({middle - bay / 2, 2.3f, front - 0.1f}, {middle + bay / 2, 2.5f, front + 0.1f});
        fronts.in(style.metal)
            .box({middle - bay / 2 + 0.15f, 2.38f, front + 0.12f}, {middle + half, 2.42f, front + 0.15f});

        inside.in(style.upper, Grain::level).quad({middle + bay / 2, 0, back}, {-bay, 0, 0}, {0, style.height, 0});
        // The side walls face into the box. The 0.06 m leaves a gap of 0.12 m to the neighbour's
        // wall, so that the two do not share a plane.
        inside.quad({middle + bay / 2 - 0.06f, 0, front}, {0, 0, back - front}, {0, style.height, 0});
        inside.quad({middle - bay / 2 + 0.06f, 0, back}, {0, 0, front - back}, {0, style.height, 0});
        if (!home) {
            inside.in("straw").quad({middle - bay / 2, 0.05f, back}, {bay, 0, 0}, {0, 0, front - back});
        }
        // A window to the morning
        vec3 window(middle - 1.3f, 2.05f, back + 0.03f);
        const auto pane = [&](float right, float up) {  // each has its own piece of the horizon
            // glm's fract is not negative even for negative input, and the factor 0.75 leaves room
            // for the quarter that a window covers. For the home box, -0.754 gives 0.246, then
            // 0.18, so its window shows 0.18 to 0.43 of the picture's width.
            const float from = glm::fract(middle * 0.13f) * 0.75f;
            return Shape::Corner{window + vec3(0.6f - 1.2f * right, 0.9f * up - 0.45f, 0),
                                 {from + 0.25f * right, 1 - 0.75f * up}};
        };
        inside.in("daylight").face({pane(0, 0), pane(1, 0), pane(1, 1), pane(0, 1)});
        inside.in(style.rail, Grain::along);
        for (float x : {-0.62f, 0.0f, 0.62f})
            box(inside, window + vec3(x, 0, 0.02f), {x == 0 ? 0.035f : 0.08f, 1.0f, 0.06f});
        for (float y : {-0.48f, 0.0f, 0.48f})
            box(inside, window + vec3(0, y, 0.02f), {1.3f, y == 0 ? 0.035f : 0.08f, 0.06f});
        if (home) {
            // The hay rack
            inside.in(style.metal);
            for (int i = 0; i <= 9; ++i) {
                float x = homeBay - 0.1f + float(i) * 0.13f;
                inside.rod({x, 1.25f, back + 0.08f}, {x, 1.85f, back + 0.48f}, 0.01f, 4);
            }
            inside.rod({homeBay - 0.15f, 1.85f, back + 0.48f}, {homeBay + 1.1f, 1.85f, back + 0.48f}, 0.016f, 5);
            inside.in("hay", Grain::along).ball({homeBay + 0.48f, 1.66f, back + 0.2f}, {0.6f, 0.26f, 0.18f}, 8);
        }
        show(prefix + "Front", fronts);
        show(prefix + "Box", inside);
    }

    Shape frame(0.7f);
    // Seven posts for six boxes, from x = 4.7 to -20.5, which are left and right.
    for (int i = -3; i <= 3; ++i) {
        float x = homeBay - bay / 2 - float(i) * bay;

        frame.in(style.beam, Grain::along);
        box(frame, {x, style.height / 2, front + 0.02f}, {0.2f, style.height, 0.2f});
        frame.box({x - 0.1f, style.height - 0.28f, front}, {x + 0.1f, style.height, aisleEnd});
        if (style.grand) {
            // A shallow arch over the aisle and a capital
            for (int k = 0; k < 10; ++k) {
                // Ten straight pieces follow a quarter of an ellipse. It begins 0.95 m below the
                // ceiling and 0.1 m in front of the boxes and ends 0.23 m below the ceiling, 1.25
                // m in front of them.
                float a = float(k) / 10 * 1.5708f;
                float b = float(k + 1) / 10 * 1.5708f;
                vec3 from(x, style.height - 0.95f + std::sin(a) * 0.72f, front + 1.25f - std::cos(a) * 1.15f);
                vec3 to(x, style.height - 0.95f + std::sin(b) * 0.72f, front + 1.25f - std::cos(b) * 1.15f);
                frame.rod(from, to, 0.085f, 4);
            }
            frame.in("brass").box({x - 0.14f, 2.62f, front - 0.12f}, {x + 0.14f, 2.68f, front + 0.16f});
            frame.turned({x, 0, front + 0.02f}, {{0.13f, 0.22f}, {0.17f, 0.18f}, {0.17f, 0.0f}}, 4);
        } else {
            frame.at(moved({x, style.height - 0.55f, front + 0.45f}) * turnedBy({45, 0, 0}), [&] {
                box(frame, vec3(0), {0.12f, 1.2f, 0.12f});
            });
        }
    }
    frame.in(style.ceiling, Grain::level)
        .quad({right, style.height, aisleEnd}, {left - right, 0, 0}, {0, 0, back - aisleEnd});
    frame.in(style.beam, Grain::along);
    for (float z : {1.1f, 3.9f, 6.7f})
        frame.box({right, style.height - 0.16f, z - 0.07f}, {left, style.height, z + 0.07f});
    show(prefix + "Frame", frame);

    // The ends of the aisle: a wall on the left, the open gate to the morning on the right
    Shape ends(0.6f);
    ends.in(style.wall).quad({left, 0, aisleEnd}, {0, 0, front - aisleEnd}, {0, style.height, 0});
    float gateFrom = 0.2f;
    float gateTo = 3.6f;
    // Three pieces of wall leave the gate open between z = 0.2 and 3.6 and up to 2.9 m.
    ends.quad({right, 0, front}, {0, 0, gateFrom - front}, {0, style.height, 0});
    ends.quad({right, 0, gateTo}, {0, 0, aisleEnd - gateTo}, {0, style.height, 0});
    ends.quad({right, 2.9f, gateFrom}, {0, 0, gateTo - gateFrom}, {0, style.height - 2.9f, 0});
    ends.in(style.beam, Grain::along);
    for (float z : {gateFrom, gateTo}) ends.box({right, 0, z - 0.1f}, {right + 0.14f, 3.0f, z + 0.1f});
    ends.box({right, 2.85f, gateFrom - 0.2f}, {right + 0.16f, 3.05f, gateTo + 0.2f});
    // The meadow starts at the gate, 0.02 m below the floor, and runs 26 m out. The horizon stands
    // at 25 m and begins 1 m below ground, so the two cross and leave no gap.
    ends.in("sunny grass").quad({right - 26, -0.02f, -16}, {26, 0, 0}, {0, 0, 36});
    ends.in("day").sheet({right - 25, -1.0f, -16}, {0, 0, 36}, {0, 9, 0});
    show(prefix + "Ends", ends);

    Shape things(0.5f);
    hayBale(things, {homeBay - 3.5f, 0.21f, front + 0.42f}, 4);
    hayBale(things, {homeBay - 4.55f, 0.21f, front + 0.45f}, -3);
    // Rests on the other two: 0.42 + 0.21 = 0.63.
    hayBale(things, {homeBay - 3.95f, 0.63f, front + 0.43f}, 7);
    bucket(things, {homeBay - 2.75f, 0, front + 0.5f}, 0.15f, style.grand ? "brass" : "tin", "water");
    bucket(things, {homeBay + 2.6f, 0, front + 0.42f}, 0.15f, "red", "oats");
    // A saddle on its rack, a bridle and a lead rope on the wall
    things.in(style.beam, Grain::along);
    box(things, {homeBay + 3.4f, 1.46f, front + 0.3f}, {0.14f, 0.10f, 0.55f});
    saddle(things, {homeBay + 3.4f, 1.52f, front + 0.52f}, 70);
    things.in("leather");
    for (int i = 0; i < 2; ++i) {
        std::vector<vec3> strap;
        for (int k = 0; k <= 12; ++k) {
            // The sine makes each strap hang: ends at 2.2 m, lowest at 1.45 m for the first and
            // 1.65 m for the second.
            float t = float(k) / 12;
            strap.push_back({homeBay + bay / 2 + float(i) * 0.09f + (t - 0.5f) * 0.2f,
                             2.2f - std::sin(t * 3.1416f) * (0.75f - float(i) * 0.2f),
                             front + 0.14f + float(i) * 0.01f});
        }
        things.path(strap, 0.011f, 4);
    }
    things.in("steel").rod({homeBay + bay / 2 + 0.03f, 2.2f, front + 0.05f},
                           {homeBay + bay / 2 + 0.03f, 2.23f, front + 0.2f}, 0.012f, 5);
    // A fork and a broom lean beside the bales
    things.in("beam", Grain::along)
        .rod({homeBay - 5.5f, 0.0f, front + 0.5f}, {homeBay - 5.62f, 1.55f, front + 0.14f}, 0.016f, 6);
    things.rod({homeBay - 5.85f, 0.3f, front + 0.44f}, {homeBay - 5.8f, 1.6f, front + 0.13f}, 0.016f, 6);
    things.in("hay", Grain::along);
    things.at(moved({homeBay - 5.86f, 0.18f, front + 0.46f}), [&] { box(things, vec3(0), {0.4f, 0.28f, 0.07f}); });
    show(prefix + "Things", things);

    Shape lamps(3);
    std::vector<vec3> hung;
    // Five lanterns, one at each post between the two ends of the aisle, hung from the lower edge
    // of the beam there.
    for (int i = -2; i <= 2; ++i) hung.push_back({homeBay - bay / 2 - float(i) * bay, style.height - 0.28f, 0.35f});
    for (vec3 place : hung) lantern(lamps, style, place, place.y - 2.5f);
    // Left out of made because each lantern stands round its own light at 2.55 m, and objects in
    // that list cast shadows.
    stage.show(stage.object(prefix + "Lamps", group), lamps);

    Shape glow(5);
    glow.in("glow");
    // Each halo is 1.4 m square and centred on the flame at about 2.6 m, facing +z towards the
    // camera.
    for (vec3 place : hung) glow.sheet(vec3(place.x + 0.7f, 1.9f, place.z + 0.1f), {-1.4f, 0, 0}, {0, 1.4f, 0});
    // Sheets on the floor lie at 0.003 m here, 0.008 m for the horse's shade in draw and 0.012 m
    // for the sun, so these three layers share no plane with each other or with the floor.
    glow.sheet(stand + vec3(2.6f, 0.003f, 1.9f), {-5.2f, 0, 0}, {0, 0, -3.6f});
    // The sun comes in behind the camera, from the upper left.
    glow.in("sunlight");
    for (float x : {-2.4f, -6.6f}) glow.sheet({homeBay + x, 0.012f, 1.5f}, {-1.25f, 0, -0.25f}, {-0.75f, 0, -1.75f});
    stage.show(stage.object(prefix + "Glow", group), glow);

    Lighting lighting;
    lighting.sky = {1.5f, 1.30f, 1.12f};
    lighting.bounce = {0.50f, 0.60f, 0.78f};  // the walls keep back in cool shade, so that any coat stands out
    lighting.toSun = sunDirection();
    for (vec3 place : hung) lighting.lamps.push_back({vec3(place.x, 2.55f, place.z), style.lamp * 0.45f, 0.25f});
    lighting.lamps.push_back({{homeBay + 0.3f, 2.5f, front - 1.5f}, vec3(1.5f, 1.4f, 1.2f), 0.3f});  // at home
    lighting.lamps.push_back(
        {stand + vec3(0.2f, 1.0f, 0.5f), vec3(3.4f, 2.7f, 1.7f), 0.5f});  // a pool of light to stand in
    lighting.lamps.push_back({{right + 0.6f, 2.0f, 1.9f}, vec3(5.0f, 5.2f, 5.0f), 0.6f});  // the morning at the gate
    // Comes last because it works on meshes that already exist; what is added to the group
    // afterwards keeps the light of its tint.
    light(stage, made, lighting);
}

void materials(Stage& stage) {
    // metres is what one repeat of the picture covers and goes to Stage::material beside the data,
    // not into it. One picture can serve several materials: limewash, slate blue, green and ivory
    // are tints of the same one.
    auto add = [&](std::string name, std::string picture, float metres, vec3 color = vec3(1), float shine = 0,
                   Surface surface = Surface::lit) {
        stage.material({std::move(name), surface, std::move(picture), {color, 1}, false, shine, true}, metres);
    };
    add("boards", "3d_boards", 1.1f);
    add("dark boards", "3d_boards", 1.3f, {0.74f, 0.68f, 0.62f});
    add("beam", "3d_beam", 1.2f, {0.86f, 0.80f, 0.74f});
    add("limewash", "3d_painted", 1.1f, {0.80f, 0.80f, 0.77f});
    add("slate blue", "3d_painted", 0.8f, {0.46f, 0.58f, 0.66f});
    add("green", "3d_painted", 0.7f, {0.26f, 0.50f, 0.39f}, 0.25f);
    add("ivory", "3d_painted", 0.9f, {0.98f, 0.94f, 0.86f});
    add("mahogany", "3d_beam", 1.2f, {0.78f, 0.52f, 0.42f}, 0.4f);
    add("bricks", "3d_bricks", 1.1f);
    add("plaster", "3d_plaster", 2);
    add("flagstones", "3d_flagstones", 1.7f);
    add("tiles", "3d_tiles", 2.0f, vec3(1), 0.35f);
    add("straw", "3d_straw", 1.3f);
    add("hay", "3d_hay", 0.5f);
    add("twine", "", 1, {0.75f, 0.30f, 0.18f});
    add("iron", "", 1, {0.24f, 0.24f, 0.26f}, 0.5f);
    add("steel", "", 1, {0.72f, 0.74f, 0.78f}, 1);
    add("tin", "", 1, {0.62f, 0.66f, 0.70f}, 0.7f);
    add("brass", "", 1, {0.86f, 0.64f, 0.26f}, 1);
    add("gold", "", 1, {0.98f, 0.76f, 0.28f}, 1);
    add("leather", "", 1, {0.46f, 0.26f, 0.15f}, 0.5f);
    add("cloth", "", 1, {0.92f, 0.90f, 0.84f});
    add("red", "", 1, {0.76f, 0.17f, 0.18f}, 0.4f);
    add("blue", "", 1, {0.16f, 0.36f, 0.70f}, 0.4f);
    add("navy", "", 1, {0.10f, 0.20f, 0.42f}, 0.15f);
    add("carrot", "", 1, {0.93f, 0.48f, 0.14f}, 0.2f);
    add("leaf", "", 1, {0.34f, 0.58f, 0.22f});
    add("apple", "", 1, {0.82f, 0.16f, 0.14f}, 0.6f);
    add("water", "", 1, {0.42f, 0.56f, 0.62f}, 1);
    add("oats", "3d_earth", 0.3f, {1.0f, 0.92f, 0.72f});
    add("flame", "", 1, {1.0f, 0.86f, 0.55f}, 0, Surface::unlit);
    add("sunny grass", "3d_meadow", 3, {1.0f, 1.0f, 0.9f}, 0, Surface::unlit);
    // From here to shade, one metre a repeat keeps the uv unchanged, since sheets and window panes
    // already give them as shares of the picture.
    add("day", "3d_horizon", 1, vec3(1), 0, Surface::unlit);
    add("daylight", "3d_horizon", 1, {1.0f, 1.0f, 0.98f}, 0, Surface::unlit);
    add("glow", "3d_glow", 1, {0.42f, 0.27f, 0.11f}, 0, Surface::additive);
    add("sunlight", "3d_sunlight", 1, {0.40f, 0.32f, 0.18f}, 0, Surface::additive);
    add("shade", "3d_shade", 1, vec3(1), 0, Surface::unlitTransparent);
}

void cup(Shape& shape, vec3 foot, float size) {
    // foot is the bottom of the wooden base, whose top at 0.1 * size carries the gold profile. The
    // whole is 1.02 * size high.
    shape.in("gold").turned(foot,
                            {{0.30f * size, 1.0f * size},
                             {0.34f * size, 1.02f * size},
                             {0.33f * size, 0.92f * size},
                             {0.30f * size, 0.66f * size},
                             {0.18f * size, 0.44f * size},
                             {0.05f * size, 0.36f * size},
                             {0.05f * size, 0.22f * size},
                             {0.12f * size, 0.14f * size},
                             {0.20f * size, 0.10f * size}},
                            20);
    // Each handle is an arc from -1.3 to 1.4 radians, 0.45 * size from the axis at its widest and
    // about 0.32 to 0.33 at its ends, near the bowl. side mirrors it.
    for (float side : {-1.0f, 1.0f}) {
        std::vector<vec3> handle;
        for (int i = 0; i <= 8; ++i) {
            float a = -1.3f + float(i) / 8 * 2.7f;
            handle.push_back(
                foot + vec3(side * (0.29f + std::cos(a) * 0.16f) * size, (0.72f + std::sin(a) * 0.18f) * size, 0));
        }
        shape.path(handle, 0.022f * size, 6);
    }
    shape.in("mahogany", Grain::along);
    box(shape, foot + vec3(0, 0.05f * size, 0), vec3(0.46f, 0.1f, 0.46f) * size);
}

// What a horse's victories add to the grand stable.
void honours(Stage& stage, int group) {
    // Unlike the one in building, this show keeps no list, so the honours stay out of the light
    // calls and keep their tint of 1.
    auto show = [&](std::string name, const Shape& shape) { stage.show(stage.object(std::move(name), group), shape); };
    Shape trophy(1);  // for a series: a great cup on a column
    trophy.in("ivory").turned(
        {homeBay - 1.25f, 0, -1.05f},
        {{0.2f, 0.98f}, {0.25f, 0.95f}, {0.25f, 0.9f}, {0.17f, 0.84f}, {0.17f, 0.16f}, {0.25f, 0.1f}, {0.26f, 0.0f}},
        16);
    cup(trophy, {homeBay - 1.25f, 0.98f, -1.05f}, 0.62f);
    show("stables_BonusA1", trophy);
    // For international victories: silk banners under the rail, over the horse's back
    const char* const colours[] = {"red", "blue", "leaf", "navy"};
    // Measured from the middle of the home box and 0.7 m apart, with banners 0.56 m wide. The
    // fourth stands on the other side of the first, so the numbers do not run in order along the
    // rail.
    const float places[] = {-0.1f, -0.8f, -1.5f, 0.6f};
    for (int i = 0; i < 4; ++i) {
        Shape banner(0.3f);
        float x = homeBay + places[i];
        float top = 2.30f;
        banner.in("brass").rod({x + 0.36f, top, front + 0.22f}, {x - 0.36f, top, front + 0.22f}, 0.014f, 6);
        banner.in(colours[i]).quad({x + 0.28f, top - 0.5f, front + 0.21f}, {-0.56f, 0, 0}, {0, 0.5f, 0});
        banner.in("gold").box({x - 0.29f, top - 0.53f, front + 0.2f}, {x + 0.29f, top - 0.5f, front + 0.22f});
        cup(banner, {x, top - 0.40f, front + 0.25f}, 0.27f);
        show("stables_BonusB" + std::to_string(i + 1), banner);
    }
    for (int i = 0; i < 4; ++i) {  // rosettes on the posts, which the game hides
        Shape rosette(1);
        vec3 at(homeBay + bay / 2 - float(i) * bay, 1.9f, front + 0.16f);
        rosette.in("blue").ring(at, {0, 0, 1}, 0.07f, 0.03f, 14);
        rosette.in("gold").ball(at, {0.06f, 0.06f, 0.02f}, 6);
        show("stables_BonusC" + std::to_string(i + 1), rosette);
    }
}

Shape feed() {
    // The manger stands where the horse's lips come to when it eats.
    Shape shape(1);
    // Coordinates are the horse's own, +z being ahead of it, as draw gives this node the same
    // angles as the horse. The legs go down 0.14 m from foot and so end at height 0.
    vec3 foot = vec3(0, 0.14f, 1.38f);
    shape.in("beam", Grain::along);
    for (float x : {-0.28f, 0.28f}) {
        for (float z : {-0.16f, 0.16f})
            shape.rod(foot + vec3(x * 1.15f, -0.14f, z * 1.2f), foot + vec3(x, 0.5f, z), 0.025f, 6);
    }
    shape.in("boards", Grain::along).box(foot + vec3(-0.36f, 0.42f, -0.2f), foot + vec3(0.36f, 0.46f, 0.2f));
    for (float x : {-0.36f, 0.33f}) shape.box(foot + vec3(x, 0.42f, -0.22f), foot + vec3(x + 0.03f, 0.68f, 0.22f));
    for (float z : {-0.22f, 0.2f}) shape.box(foot + vec3(-0.36f, 0.42f, z), foot + vec3(0.36f, 0.66f, z + 0.025f));
    shape.in("oats").ball(foot + vec3(0, 0.52f, 0), {0.33f, 0.09f, 0.19f}, 8);
    shape.in("hay", Grain::along).ball(foot + vec3(-0.18f, 0.58f, 0), {0.16f, 0.07f, 0.16f}, 6);
    for (int i = 0; i < 4; ++i) {
        // The carrots lie 0.075 m apart, shifted to and fro by turns. Each thickens from 0.008 to
        // 0.022 m, and its leaf starts at the thick end.
        float x = 0.04f + float(i) * 0.075f;
        float z = i % 2 ? 0.07f : -0.05f;
        shape.in("carrot").rod(foot + vec3(x, 0.62f, z - 0.09f), foot + vec3(x + 0.02f, 0.64f, z + 0.08f), 0.008f, 7,
                               0.022f);
        shape.in("leaf").rod(foot + vec3(x + 0.02f, 0.64f, z + 0.08f), foot + vec3(x + 0.03f, 0.68f, z + 0.15f), 0.012f,
                             5, 0.002f);
    }
    shape.in("apple").ball(foot + vec3(-0.02f, 0.64f, 0.09f), vec3(0.04f), 8);
    shape.ball(foot + vec3(-0.1f, 0.65f, -0.08f), vec3(0.04f), 8);
    return shape;
}

void draw(Output& out) {
    Stage stage("MainScr");
    platform::Model& model = stage.model;
    materials(stage);
    outdoorMaterials(stage);

    // Of several cameras the first active one is seen.
    model.cameras = {{30, 0.3f, 60, {0.62f, 0.78f, 0.92f, 1}, 0},
                     {20, 0.5f, 420, {0.74f, 0.85f, 0.93f, 1}, 900},
                     {30, 0.3f, 235, {0.74f, 0.85f, 0.93f, 1}, 900}};
    auto camera = [&](std::string name, vec3 place, vec3 angles, int lens) {
        model.nodes[std::size_t(stage.object(std::move(name), -1, place, angles))].camera = {lens};
    };
    camera("StableCamera", {-2, 1.45f, 5.75f}, {3.7f, 201.6f, 0}, 0);
    camera("RaceCamera", {700, 4, -60}, {12, 240, 0}, 1);
    camera("RanchCamera", {stand.x + 0.75f, 1.6f, 315.2f}, {5, 181, 0}, 2);

    model.ambient = {0.9f, 0.9f, 0.82f};
    model.lights = {{{1.0f, 0.95f, 0.86f}, 1}};
    int sun = stage.object("Directional light");
    model.nodes[std::size_t(sun)].light = {0};
    // sunDirection points to the sun, so its negative is the way the light travels.
    vec3 way = -sunDirection();
    // Finds the pitch and yaw that turn +z onto way. A way of (0, -1, 1) gives 45 degrees of pitch
    // and no yaw, and turnedBy applies the pitch before the yaw.
    model.nodes[std::size_t(sun)].rotation = glm::quat_cast(glm::mat3(turnedBy(
        {glm::degrees(std::atan2(-way.y, std::hypot(way.x, way.z))), glm::degrees(std::atan2(way.x, way.z)), 0})));

    const Style modest{"flagstones", "limewash", "limewash",    "beam", "slate blue",
                       "limewash",   "iron",     "dark boards", 3.55f,  vec3(2.3f, 1.5f, 0.75f),
                       false};
    const Style grand{
        "tiles", "bricks", "plaster", "ivory", "green", "ivory", "brass", "ivory", 3.95f, vec3(2.3f, 1.7f, 1.0f), true};
    // Both stables are built at the same coordinates, each under a group of its own, so they
    // overlap unless one group is hidden.
    int lv1 = stage.object("Stables_LV1_Prefabs");
    building(stage, lv1, modest);
    int lv2 = stage.object("Stables_LV2_Prefabs");
    building(stage, lv2, grand);
    honours(stage, lv2);
    auto slidingDoor = [&](std::string name, int group, const Style& style) {
        // The node starts at the slid position, not at doorClosed. Each door is lit by itself,
        // since it moves and shadows from the building would move with it.
        int object = stage.object(std::move(name), group, {-1.521854f, 0, 0});
        stage.show(object, door(style));
        Lighting lighting;
        lighting.sky = vec3(0.8f, 0.74f, 0.64f);
        light(stage, {object}, lighting);
    };
    slidingDoor("Lv1GateDoorC", lv1, modest);
    slidingDoor("Lv2GateDoorC01", lv2, grand);

    // This node has the place but no angles; horse, shade and manger hang below it and each repeat
    // standAngles to stay in line.
    int horse = stage.object("HorseHPmodel", -1, stand);
    stage.include("HorseStand", "StableHorse", horse, vec3(0), standAngles,
                  {{"RaceHorse", "StableHorse"}, {"Horse_Model", "hpHorse"}});
    Shape shade(9);
    shade.in("shade").sheet({-0.75f, 0.008f, -1.45f}, {1.5f, 0, 0}, {0, 0, 2.9f});
    stage.show(stage.object("HorseShade", horse, vec3(0), standAngles), shade);
    stage.show(stage.object("Eatobj", horse, vec3(0), standAngles), feed());

    int dust = stage.object("Dust", -1, {homeBay - 0.5f, 1.5f, 1.0f});
    platform::Particles motes{"3d_glow",           Surface::additive,    5, 9, {7, 2.2f, 2.5f},
                              {-0.02f, -0.02f, 0}, {0.03f, 0.02f, 0.03f}};
    motes.sizeStart = motes.sizeEnd = 0.022f;
    motes.colorStart = {0.9f, 0.75f, 0.5f, 0.5f};
    motes.colorEnd = {0.9f, 0.75f, 0.5f, 0.1f};
    // Assigns the whole list, so particles added earlier would be lost; whatever adds more must
    // come after this line.
    model.particles = {motes};
    model.nodes[std::size_t(dust)].particles = {0};

    // The paddock's place is over 300 m away along z in the same model, and RanchCamera stands
    // about 7.7 m from it.
    paddock(stage, {stand.x, 0, 307.5371f});
    trainingTrack(stage);
    out.model(model);
}

const Family family{"stable_scene", draw};

}  // namespace
}  // namespace art::scenes
