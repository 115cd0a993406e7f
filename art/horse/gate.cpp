// The starting gate with twelve stalls ("PlayGround_HK_StartPointGate", clips "idle" and "OpenGate") and the
// horse's shadow ("HorseShadow").
//
// The horses leave the gate along x. Stall 1 is the one with the lowest z.
// The stalls lie where the race puts its runners: 96 cm apart, the horse 75 cm behind the gate's middle.
#include <cmath>
#include <glm/geometric.hpp>
#include <glm/gtc/quaternion.hpp>
#include <glm/trigonometric.hpp>

#include "art.h"
#include "kit/canvas.h"
#include "platform/model.h"

namespace art {
namespace {

using glm::vec3;

constexpr int stalls = 12;
// Along x, in metres: the front posts and the rear posts, 3.1 m from each other.
constexpr float apart = 0.96f, front = 0.95f, rear = -2.15f;
constexpr float roof = 3.56f;  // the rider's camera, 3 m up, passes under it and under the numbers
// Where the walls of the stalls stand, numbers 0 to 12.
float wall(int number) {
    // Puts the middle of stall n, counted from 1, at -6.07 + 0.96 n. Stall 1 lies between the
    // walls at -5.59 and -4.63, so its middle is -5.11.
    return -6.07f + apart * (float(number) + 0.5f);
}

// Places on the gate's picture, 256 x 256.
struct Patch {
    // In pixels from the picture's top left corner.
    float left, top, wide, high;
};
// drawGatePictures() paints past the edges of these patches, so that smoothing at a border does
// not draw in a neighbour's colour. Keep the two in step when moving a patch.
constexpr Patch steel{4, 4, 24, 24}, pad{36, 4, 56, 56}, dark{100, 4, 24, 24}, banner{4, 70, 248, 24},
    wheel{132, 4, 56, 56};
// Takes 1 to 12, six to a row. Number 8 is second in the second row: left 46, top 136. The
// whole-number division picks the row.
Patch plate(int number) {
    return {4 + float((number - 1) % 6) * 42, 100 + float((number - 1) / 6) * 36, 38, 32};
}
// quad() divides by 256 whatever the picture's size, so this patch covers any picture from edge to
// edge.
constexpr Patch bars{0, 0, 256, 256};  // of the doors' own picture

// Gathers vertices and triangles for one mesh. Indices have 16 bits, so a mesh can hold at most
// 65536 vertices.
struct Mesher {
    platform::Mesh mesh;

    // `a` is the lower left corner as seen from the front, and the picture's top lies along `up`.
    // The front is the side that up × right points to, so swapping or negating one of them turns
    // the quad round. Neither may be zero, nor may they be parallel, or there is no normal.
    void quad(vec3 a, vec3 right, vec3 up, const Patch& patch, int bone) {
        auto first = std::uint16_t(mesh.vertices.size());
        vec3 normal = glm::normalize(glm::cross(up, right));
        for (int i = 0; i < 4; ++i) {
            float x = i == 1 || i == 2 ? 1.0f : 0.0f, y = i > 1 ? 1.0f : 0.0f;
            platform::Vertex vertex{a + right * x + up * y, normal,
                                    glm::vec2(patch.left + patch.wide * x, patch.top + patch.high * (1 - y)) / 256.0f};
            vertex.bones[0] = std::uint8_t(bone);
            mesh.vertices.push_back(vertex);
        }
        // Wound to agree with the normal: both triangles turn about up × right.
        for (int corner : {0, 2, 1, 0, 3, 2}) mesh.indices.push_back(std::uint16_t(first + corner));
    }
    // `low` must be below `high` on all three axes, or faces point inwards. The six faces share no
    // vertices, which keeps the edges sharp in the light.
    void box(vec3 low, vec3 high, const Patch& patch, int bone = 0) {
        vec3 size = high - low, x(size.x, 0, 0), y(0, size.y, 0), z(0, 0, size.z);
        quad(low, x, y, patch, bone);           // seen from -z
        quad(low + x + z, -x, y, patch, bone);  // from +z
        quad(low + x, z, y, patch, bone);       // from +x
        quad(low + z, -z, y, patch, bone);      // from -x
        quad(low + y, x, z, patch, bone);       // from above
        quad(low + z, x, -z, patch, bone);      // from below
    }
    // A wheel that rolls along x. The picture of its side is round, and its tread has the colour of its edge.
    void tyre(vec3 hub, float radius, float wide) {
        constexpr int sides = 18;
        const auto first = std::uint16_t(mesh.vertices.size());
        // Each ring is a share of the radius and a share of half the width. They run from the hub
        // on the -z side, over the tread, to the hub on the +z side.
        const glm::vec2 rings[] = {{0, -1}, {0.86f, -1}, {1, -0.6f}, {1, 0.6f}, {0.86f, 1}, {0, 1}};
        for (glm::vec2 ring : rings) {
            for (int side = 0; side < sides; ++side) {
                const float angle = glm::radians(360.0f) * float(side) / sides;
                const glm::vec2 way(std::cos(angle), std::sin(angle));
                const glm::vec2 uv = glm::vec2(wheel.left, wheel.top) + (way * ring.x + 1.0f) * (wheel.wide / 2);
                // On the two outermost rings the normal leans mostly outwards, on the others
                // straight sideways, so the light rounds off the shoulder.
                mesh.vertices.push_back({hub + vec3(way * ring.x * radius, ring.y * wide / 2),
                                         glm::normalize(vec3(way * (ring.x == 1 ? 2.0f : 0), ring.y)), uv / 256.0f});
            }
        }
        for (int ring = 0; ring + 1 < std::ssize(rings); ++ring) {
            for (int side = 0; side < sides; ++side) {
                // The remainder joins the last side to the first. At the hub a ring has no radius,
                // so one triangle of each pair there has no area.
                const int a = first + ring * sides + side, b = first + ring * sides + (side + 1) % sides;
                for (int corner : {a, b + sides, a + sides, a, b, b + sides})
                    mesh.indices.push_back(std::uint16_t(corner));
            }
        }
    }
    // Closes a part at the current end of the indices. Parts match the node's materials by order,
    // so call it once after each material's shapes.
    void endPart() { mesh.partEnds.push_back(std::uint32_t(mesh.indices.size())); }
};

// The bone of a door, with stalls counted from 0. Bone 0 is the frame, so the numbers run from 1
// to 24, in the order in which gate() adds the bones.
int door(int stall, bool second) {
    return 1 + stall * 2 + int(second);
}

// Builds the skeleton first, because the door shapes read their hinges from it and the clips take
// their targets' names from it. Then come the meshes, whose parts must follow the order of the
// materials.
platform::Model gate() {
    platform::Model model;
    model.name = "PlayGround_HK_StartPointGate";
    model.skeleton.push_back({"frame", -1, vec3(0)});
    for (int stall = 0; stall < stalls; ++stall) {
        for (bool second : {false, true}) {
            // Each hinge stands 7 cm inside the stall from its wall; the second door hangs on the
            // next wall.
            float z = wall(stall + int(second)) + (second ? -0.07f : 0.07f);
            model.skeleton.push_back({"door" + std::to_string(stall + 1) + (second ? "b" : "a"), 0, {front, 0, z}});
        }
    }
    Mesher made;
    made.mesh.name = "gate";
    // Steel.
    for (int i = 0; i <= stalls; ++i) {
        float z = wall(i);
        for (float x : {rear, front}) made.box({x - 0.04f, 0, z - 0.04f}, {x + 0.04f, roof + 0.1f, z + 0.04f}, steel);
        // Only every third wall carries a roof beam: 0, 3, 6, 9 and 12.
        if (i % 3 == 0) made.box({rear, roof, z - 0.03f}, {front, roof + 0.08f, z + 0.03f}, steel);
        made.box({rear, 0.30f, z - 0.025f}, {front, 0.38f, z + 0.025f}, steel);
    }
    // The outer ends of the gate, -5.64 and 5.98. Wheels, banner and lamp are placed from them
    // too.
    float low = wall(0) - 0.05f, high = wall(stalls) + 0.05f;
    for (float x : {rear, front}) made.box({x - 0.05f, roof, low}, {x + 0.05f, roof + 0.12f, high}, steel);
    for (float x : {rear + 0.5f, front - 0.5f}) {
        for (auto [end, outwards] : {std::pair{low, -1.0f}, {high, 1.0f}}) {
            // The tyre spans 10 to 38 cm outside the gate's end, and the dark axle reaches 11 cm,
            // just into it. With a radius of 0.43 and the hub at 0.42, the tread sinks 1 cm into
            // the ground.
            made.tyre({x, 0.42f, end + outwards * 0.24f}, 0.43f, 0.28f);
            made.box({x - 0.06f, 0.3f, end - 0.11f}, {x + 0.06f, 0.48f, end + 0.11f}, dark);
        }
    }
    made.endPart();
    // Pads between the stalls, numbers, banner.
    for (int i = 0; i <= stalls; ++i)
        made.box({rear + 0.08f, 0.62f, wall(i) - 0.065f}, {front - 0.08f, 1.62f, wall(i) + 0.065f}, pad);
    for (int i = 0; i < stalls; ++i) {
        float z = (wall(i) + wall(i + 1)) / 2;
        // One plate faces forwards and one backwards. The rear one starts at the other edge and
        // runs along -z, so that its number is not mirrored.
        made.quad({front + 0.07f, roof - 0.36f, z - 0.21f}, {0, 0, 0.42f}, {0, 0.35f, 0}, plate(i + 1), 0);
        made.quad({rear - 0.07f, roof - 0.36f, z + 0.21f}, {0, 0, -0.42f}, {0, 0.35f, 0}, plate(i + 1), 0);
    }
    // Two quads back to back, 1 cm apart, so the words read the right way from the front and from
    // behind.
    made.quad({front + 0.06f, roof + 0.12f, low}, {0, 0, high - low}, {0, 0.55f, 0}, banner, 0);
    made.quad({front + 0.05f, roof + 0.12f, high}, {0, 0, low - high}, {0, 0.55f, 0}, banner, 0);
    made.endPart();
    // Doors: grids in front, low enough for the heads to be seen; closed tail gates behind.
    for (int stall = 0; stall < stalls; ++stall) {
        for (bool second : {false, true}) {
            // The hinge's position is relative to the frame, which stands unturned at the origin,
            // so it also serves as a place in the gate.
            vec3 hinge = model.skeleton[std::size_t(door(stall, second))].position;
            // Between the hinges lie 82 cm and each door takes 40.5, which leaves a gap of 1 cm.
            // The 10 cm along x let the pair bulge forwards in the middle.
            vec3 across(0.10f, 0, second ? -0.405f : 0.405f);
            made.quad(hinge + vec3(0, 0.58f, 0), across, {0, 0.84f, 0}, bars, door(stall, second));
        }
        float z = wall(stall) + 0.06f;
        // Bound to the frame, so the tail gate stays shut in both clips.
        made.quad({rear, 0.62f, z}, {0, 0, apart - 0.12f}, {0, 1.05f, 0}, bars, 0);
    }
    made.endPart();
    model.meshes.push_back(std::move(made.mesh));

    Mesher lamp;
    lamp.mesh.name = "lamp";
    vec3 at(front + 0.1f, roof + 0.8f, low + 0.3f);
    // Two upright quads cross at the lamp's middle, so the glow shows from the sides as well as
    // from the front.
    lamp.quad(at - vec3(0, 0.2f, 0.2f), {0, 0, 0.4f}, {0, 0.4f, 0}, bars, 0);
    lamp.quad(at - vec3(0.2f, 0.2f, 0), {0.4f, 0, 0}, {0, 0.4f, 0}, bars, 0);
    lamp.endPart();
    model.meshes.push_back(std::move(lamp.mesh));

    // Materials 0 to 2 belong to the three parts of the gate's mesh, in the order of endPart(); 3
    // is the lamp's.
    model.materials = {{"gate steel", platform::Surface::lit, "StartGate"},
                       {"gate pads", platform::Surface::lit, "StartGate"},
                       {"gate doors", platform::Surface::litCutout, "StartGate_door", {1, 1, 1, 1}, true},
                       {"gate lamp", platform::Surface::unlitTransparent, "StartGate_lamp", {1, 1, 1, 1}, true}};
    model.materials[0].shine = 0.4f;
    platform::Node top, body, light;
    top.name = model.name;
    body.name = "StartPointGate_model";
    body.parent = 0;
    body.mesh = 0;
    body.materials = {0, 1, 2};
    body.skinned = true;
    light.name = "StartPointGateLight";
    light.parent = 0;
    light.mesh = 1;
    light.materials = {3};
    model.nodes = {top, body, light};

    // Records a track for each of the 24 doors, with 21 keys. `angle` gets the moment from 0 to 1
    // and the stall from 0, and answers in degrees.
    auto clip = [&](std::string name, float seconds, bool loops, auto angle) {
        platform::Clip made{std::move(name), seconds, loops, {}};
        constexpr int keys = 20;
        for (int stall = 0; stall < stalls; ++stall) {
            for (bool second : {false, true}) {
                platform::Track track;
                track.target = model.skeleton[std::size_t(door(stall, second))].name;
                for (int key = 0; key <= keys; ++key) {
                    // A positive angle swings +z towards +x, which takes the first door out of the
                    // gate. The second lies along -z and needs the opposite sign.
                    float turned = angle(float(key) / keys, stall) * (second ? -1.0f : 1.0f);
                    track.rotations.push_back(glm::angleAxis(glm::radians(turned), vec3(0, 1, 0)));
                }
                made.tracks.push_back(std::move(track));
            }
        }
        model.clips.push_back(std::move(made));
    };
    clip("idle", 2, true, [](float t, int stall) {  // a horse leans on its door now and then
        // The sixth power turns the wave into a short push of at most 1.2 degrees, and half of the
        // time the door rests. The shift of 2.4 a stall keeps neighbours out of step. A full turn
        // of the sine closes the loop.
        return 1.2f * std::pow(std::max(0.0f, std::sin(6.2831853f * t + float(stall) * 2.4f)), 6.0f);
    });
    clip("OpenGate", 0.5f, false, [](float t, int) {
        // The doors slow down as they open: at t = 0.25 they stand at 78 degrees, and from 0.45 at
        // about 98. Then they rebound by some 3 degrees, fading to nothing at t = 1.
        float swing = std::min(1.0f, t * 2.2f);
        return 98 * swing * (2 - swing) + (t > 0.45f ? 7 * std::sin((t - 0.45f) * 17) * (1 - t) : 0);
    });
    return model;
}

// Paints the pictures that the gate's materials call for by name.
void drawGatePictures(Output& out) {
    Canvas c(256, 256, 2);
    c.box(0, 0, 256, 256).fill(rgb(0xe8ebee));
    c.box(steel.left - 4, steel.top - 4, 32, 32).fill(rgb(0xf3f5f6), rgb(0xcfd5d9));
    c.box(pad.left - 4, pad.top - 4, 64, 64).fill(rgb(0x1f7a4a), rgb(0x145534));
    // Four cushions, 14 pixels apart, fill the pad's height of 56.
    for (int i = 0; i < 4; ++i)
        c.box(pad.left, pad.top + 1 + i * 14, pad.wide, 12, 3).fill(rgb(0x2c9660), rgb(0x1b6a42));
    c.box(dark.left - 4, dark.top - 4, 32, 32).fill(rgb(0x22262a));
    c.box(wheel.left - 4, wheel.top - 4, 64, 64).fill(rgb(0x26292c));
    // Drawn round the patch's middle. The outer part stays plain rubber, because the tread takes
    // its colour from the patch's rim.
    c.at(wheel.left + 28, wheel.top + 28, 1, 1, 0, [&] {
        c.circle(0, 0, 19).line(rgb(0x17191b), 2);
        c.circle(0, 0, 14).fill(rgb(0xf3f5f6)).circle(0, 0, 11).fill(rgb(0xb4bcc2));
        // 1.047 is a sixth of a full turn in radians.
        for (int nut = 0; nut < 6; ++nut)
            c.circle(std::cos(nut * 1.047) * 7.5, std::sin(nut * 1.047) * 7.5, 1.3).fill(rgb(0x3a3f44));
        c.circle(0, 0, 4).fill(rgb(0x14613d));
    });
    c.box(banner.left - 4, banner.top - 3, 256, 30).fill(rgb(0x14613d), rgb(0x0d4129));
    c.box(banner.left - 4, banner.top + 20, 256, 3).fill(paint::gold);
    c.at(banner.left + banner.wide / 2, banner.top, 0.6, 1, 0,  // squeezed, because the gate stretches its banner
         [&] { c.textIn("KESTROVA", -84, 0, 168, 21, 19, Font::serif).fill(paint::cream); });
    for (int i = 1; i <= stalls; ++i) {
        Patch p = plate(i);
        // With 2 pixels more on each side the grounds measure 42 by 36, the same as the steps in
        // plate(), so they meet without gaps.
        c.box(p.left - 2, p.top - 2, p.wide + 4, p.high + 4).fill(rgb(0x10233a));
        c.textIn(std::to_string(i), p.left, p.top, p.wide, p.high, 28).fill(rgb(0xffffff));
    }
    out.picture("StartGate", c.image(), 1);

    Canvas d(64, 128, 1);  // bars in a frame, a pad at breast height
    // The fifth bar ends exactly at the right edge, so the door is framed on both sides.
    for (int x = 0; x < 64; x += 15) d.box(x, 0, 4, 128).fillAcross(rgb(0xf7f8f9), rgb(0xaab2b8));
    for (int y : {0, 62, 122}) d.box(0, y, 64, 6).fill(rgb(0xf7f8f9), rgb(0xaab2b8));
    // Painted last, to cover the bars behind it.
    d.box(0, 70, 64, 40, 6).fill(rgb(0x2c9660), rgb(0x175c39));
    out.picture("StartGate_door", d.image(), 1);

    Canvas l(64, 64, 1);
    // The glow fades to clear just inside the picture's edge, so the quad's square outline does
    // not show.
    l.circle(32, 32, 31).glow(32, 32, 31, rgb(0x8dffb0, 0.95), rgb(0x22ff66, 0));
    l.circle(32, 32, 9).glow(32, 32, 9, rgb(0xffffff), rgb(0xa8ffc4, 0.8));
    out.picture("StartGate_lamp", l.image(), 1);
}

// The game scales the shadow by 0.13 across and 0.6 along, which makes it 1.3 m wide and 3.2 m long.
platform::Model shadow() {
    platform::Model model;
    model.name = "HorseShadow";
    Mesher made;
    // Lies flat and faces up, with the top of the picture, the head, towards +z. Scaled by 0.6 it
    // reaches 1.45 m behind the origin and 1.75 m ahead.
    made.quad({-5, 0, -2.42f}, {10, 0, 0}, {0, 0, 5.34f}, {0, 0, 256, 256}, 0);
    made.endPart();
    model.meshes.push_back(std::move(made.mesh));
    model.materials = {{"shadow", platform::Surface::unlitTransparent, "Horse_Shadow1"}};
    platform::Node node;
    node.name = model.name;
    node.mesh = 0;
    node.materials = {0};
    model.nodes = {node};
    return model;
}

void drawShadow(Output& out) {
    Canvas c(64, 128, 2);  // head at the top
    c.ellipse(32, 76, 16, 38).fill(rgb(0, 0.55));
    c.path("K 32 4 39 14 38 40 32 52 26 40 25 14").fill(rgb(0, 0.38));
    // Comes after both shapes, so that trunk and neck melt into one soft patch.
    c.blur(7);
    out.picture("Horse_Shadow1", c.image(), 2);
}

void draw(Output& out) {
    out.model(gate());
    out.model(shadow());
    drawGatePictures(out);
    drawShadow(out);
}

const Family family{"gate", draw};

}  // namespace
}  // namespace art
