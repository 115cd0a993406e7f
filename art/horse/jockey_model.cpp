// Models "Jockey" ("Ridder" carries the animator, "Ridder_Model" the mesh with one material) and "ridderCloth", the
// silks alone.
#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>

#include "horse/jockey.h"
#include "horse/sheet.h"

namespace art::jockey {
namespace {

using glm::vec3;

// Hems and seams: where one part of the clothes ends and the next begins. Right half of the body.
struct Seam {
    vec3 at;
    vec3 normal;
    // Radius around at within which the seam counts. It also limits the cut in sculpt, so that the
    // plane of a cuff does not slice the legs.
    float reach;
    // Positive on the side that the normal points to: above the waist, but below the top of the
    // boot.
    float side(vec3 point) const { return glm::dot(point - at, normal); }
};
const Seam waist{{0, 1.012f, 0.008f}, {0, 0.82f, 0.57f}, 0.24f};
const Seam collar{{0, 1.400f, 0.277f}, {0, 0.95f, 0.30f}, 0.10f};
const Seam shoulder{{0.155f, 1.330f, 0.245f}, {0.80f, -0.48f, 0.36f}, 0.115f};
const Seam cuff{{0.232f, 1.072f, 0.600f}, {-0.10f, -0.37f, 0.92f}, 0.08f};
const Seam bootTop{{0.188f, 0.590f, 0.240f}, {0.05f, -0.93f, -0.36f}, 0.11f};
const Seam rim{{0, 1.513f, 0.335f}, {0, 1, 0.06f}, 0.17f};

// Decides which part of the clothes a triangle belongs to. Near a seam its side of the plane
// decides, because bone weights blend across joints and would give a ragged edge. Elsewhere the
// bone with the largest sum of weights over the three corners decides. The seams have to be tested
// in this order, as the first match returns.
int placeOf(const Surface& body, const std::vector<Hold>& held, glm::ivec3 tri) {
    vec3 middle(0);
    std::vector<float> shares(boneCount);
    for (int k = 0; k < 3; ++k) {
        middle += body.points[std::size_t(tri[k])] / 3.0f;
        const Hold& hold = held[std::size_t(tri[k])];
        for (int i = 0; i < 4; ++i) shares[hold.bones[i]] += hold.weights[i];
    }
    auto strongest = int(std::max_element(shares.begin(), shares.end()) - shares.begin());
    // The seams are given for the right half, so the middle of the triangle is folded over to it.
    vec3 right(std::abs(middle.x), middle.y, middle.z);
    int shirt = middle.x < 0 ? shirtLeft : shirtRight;
    // Slightly less than the radius of the cut, so that triangles at its rim, which may still
    // cross the plane, are left to the bones.
    auto near = [&](const Seam& seam) { return glm::length(right - seam.at) < seam.reach * 0.95f; };
    // Both sides have seven bones in the same order, so the remainder names the part: 0 upper arm,
    // 2 hand, 4 thigh, 6 foot. The right shin is 4 + 7 + 5 = 16, and (16 - 4) % 7 is 5. Trunk and
    // head give -1.
    int limb = strongest < armLeft ? -1 : (strongest - armLeft) % 7;
    if (near(cuff)) return cuff.side(right) > 0 ? glove : sleeve;
    // The collar is tested without its reach, since the whole head lies above it. The limit on x
    // keeps the shoulders out.
    if (right.x < 0.125f && collar.side(right) > 0) return rim.side(right) > 0 ? cap : face;
    if (near(shoulder)) return shoulder.side(right) > 0 ? sleeve : shirt;
    if (near(waist)) return waist.side(right) > 0 ? shirt : breeches;
    // The plane of the boot top has no end here, so limb > 4 keeps the thigh in breeches wherever
    // it lies.
    if (limb >= 4) return bootTop.side(right) > 0 && limb > 4 ? boot : breeches;
    if (limb >= 2) return glove;
    return limb >= 0 ? sleeve : shirt;
}

Figure sculpt(std::size_t triangles) {
    Figure figure;
    figure.clay = sculptBody();
    Surface half = halfSurface(figure.clay, {0, 0.2f, -0.3f}, {0.4f, 1.75f, 0.85f}, 0.009f, {0.11f, 1.40f, 0.22f});
    // Higher values keep more detail: 8 for the face, 4 for the hands, 2.5 for the helmet and 1
    // for the rest.
    half = simplify(half, triangles, [](vec3 p) {
        return p.y > 1.4f && p.z > 0.3f ? (p.y < 1.51f ? 8.0f : 2.5f) : p.z > 0.58f ? 4.0f : 1.0f;
    });
    // Cutting after the reduction keeps the hems as clean edges, and cutting before the mirroring
    // gives both halves the same ones.
    for (const Seam* seam : {&waist, &collar, &shoulder, &cuff, &bootTop, &rim}) {
        slice(half, seam->at, seam->reach, [&](vec3 p) { return seam->side(p); });
    }
    figure.body = mirrored(half);
    // placeOf reads these holds, so they must exist before the skin is cut.
    figure.held = holds(rig(), figure.body, 2);
    figure.skin = cut(figure.body, [&](glm::ivec3 tri) { return placeOf(figure.body, figure.held, tri); });
    return figure;
}

// Ties a point wholly to one bone. The other three entries name bone 0 with weight 0 and have no
// effect.
Hold fixed(int bone) {
    return {{std::uint8_t(bone), 0, 0, 0}, {255, 0, 0, 0}};
}

// A stick of three sides along a line.
void addStick(platform::Mesh& mesh, vec3 from, vec3 to, float thick, float thin, const Patch& patch, int bone) {
    horse::Sheet sheet(mesh);
    // Three sides need four points at each end: the last lies on the first, but has 1 instead of 0
    // across the patch.
    sheet.start(4);
    for (int end = 0; end < 2; ++end) {
        for (int side = 0; side <= 3; ++side) {
            // 2.0944 is a third of a full turn in radians. The ring lies in the x-y plane, so the
            // stick should run roughly along z, as all callers have it.
            float angle = float(side) * 2.0944f;
            vec3 off(std::cos(angle), std::sin(angle), 0);
            sheet.add((end ? to : from) + off * (end ? thin : thick), off, patch.at(float(side) / 3, float(end)),
                      fixed(bone));
        }
    }
    sheet.weave(true);
}

platform::Mesh meshOf(const Figure& figure, bool near) {
    platform::Mesh mesh;
    mesh.name = near ? "jockey" : "jockey far away";
    // A body point on a hem has a corner for each place it touches, and so becomes several
    // vertices with different spots on the picture.
    for (const Skin::Corner& corner : figure.skin.corners) {
        auto i = std::size_t(corner.point);
        vec3 point = figure.body.points[i];
        mesh.vertices.push_back(vertexAt(point, figure.clay.normal(point), spot(corner.place, point), figure.held[i]));
    }
    for (glm::ivec3 tri : figure.skin.triangles) {
        // Indices have 16 bits, so the mesh must stay below 65536 vertices.
        for (int k = 0; k < 3; ++k) mesh.indices.push_back(std::uint16_t(tri[k]));
    }
    for (int arm : {armLeft, armRight}) {
        float x = arm == armLeft ? -1.0f : 1.0f;
        vec3 grip = rig()[std::size_t(arm + 3)].at;
        // Both hands get a stick, each on its own whip bone, because the mesh is shared by clips
        // for either hand.
        addStick(mesh, grip - vec3(0, 0, 0.07f), grip + vec3(0, 0, 0.58f), 0.008f, 0.005f, whipPatch, arm + 3);
        // Stirrup leather, from the saddle to the foot, and the iron round the boot.
        if (!near) continue;
        vec3 foot = rig()[std::size_t(arm + 6)].at;
        horse::Sheet sheet(mesh);
        // Two strips in the same place, one facing outwards and one towards the horse, make the
        // leather visible from both sides.
        for (bool inside : {false, true}) {
            sheet.start(2);
            for (int end = 0; end < 2; ++end) {
                for (float edge : {-0.013f, 0.013f}) {
                    // The upper end follows the saddle and the lower one the foot, so the strap
                    // stretches between them as the rider moves.
                    vec3 top = rig()[saddle].at + vec3(x * 0.205f, -0.005f, edge);
                    vec3 low = foot + vec3(x * 0.036f, 0.055f, 0.062f + edge);
                    sheet.add(end ? low : top, {inside ? -x : x, 0.2f, 0},
                              leatherPatch.at(float(end), edge > 0 ? 1 : 0), fixed(end ? arm + 6 : int(saddle)));
                }
            }
            // Mirroring to the other leg reverses the winding, and so does turning the strip
            // round; only one of the two may flip it.
            sheet.weave((x < 0) == inside);
        }
        for (float side : {-1.0f, 1.0f}) {
            addStick(mesh, foot + vec3(side * 0.040f, -0.062f, 0.055f), foot + vec3(side * 0.040f, -0.062f, 0.075f),
                     0.005f, 0.005f, glovePatch, arm + 6);
        }
    }
    mesh.partEnds = {std::uint32_t(mesh.indices.size())};
    return mesh;
}

// The silks laid flat: jacket with sleeves, breast and back, and the cap over it. Its forward axis points up, because
// the game turns it round that axis.
platform::Model cloth() {
    platform::Model model;
    model.name = "ridderCloth";
    platform::Mesh mesh;
    mesh.name = "silks";
    Hold none;
    auto put = [&](float x, float up, float out) { return vec3(x, -out, up); };  // the jockey's back faces -y
    for (bool breast : {false, true}) {
        float side = breast ? -1.0f : 1.0f;
        horse::Sheet sheet(mesh);
        // Lays a grid over a piece and asks at for each point, with s and t from 0 to 1 across and
        // down. A piece of 5 by 9 has 6 * 10 = 60 points. The back negates the depth relative to
        // the breast, so the winding is flipped in weave.
        auto piece = [&](int wide, int high, auto at) {
            sheet.start(wide + 1);
            for (int row = 0; row <= high; ++row) {
                for (int column = 0; column <= wide; ++column) {
                    float s = float(column) / float(wide), t = float(row) / float(high);
                    auto [x, up, out, uv] = at(s, t);
                    vec3 point = put(x, up, side * out);
                    sheet.add(point, {x * 0.9f, -side, 0.15f}, uv, none);
                }
            }
            sheet.weave(!breast);
        };
        struct Corner {
            float x, up, out;
            glm::vec2 uv;
        };
        // The seam runs down the breast, so each half is a piece of its own there.
        for (float half : {-1.0f, 1.0f}) {
            piece(5, 9, [&](float s, float t) {
                float x = half < 0 ? s - 1 : s;
                float wide = 0.205f + 0.05f * t - 0.022f * std::sin(t * 3.0f);
                // Narrows the top towards the neck: 42 percent of the width at t = 0, about 83
                // percent at t = 0.06 and all of it from 0.12 on.
                if (t < 0.12f) wide *= 0.42f + 0.58f * std::sqrt(t / 0.12f);
                // Follows the shirt's layout in spot: the back covers 0.25 to 0.75. On the breast
                // the left half runs from 0.25 to 0 and the right half from 1 to 0.75, so the
                // middle line needs both 0 and 1.
                float u = breast ? (half < 0 ? -x * 0.25f : 1 - x * 0.25f) : 0.5f + x * 0.25f;
                float collar = t == 0 ? 0.012f * std::abs(x) : 0;
                // The depth is half an ellipse that reaches 0 at the sides, where breast and back
                // meet. The max guards the root against a rounding error below 0.
                return Corner{x * wide, 0.205f + collar - 0.56f * t, 0.115f * std::sqrt(std::max(0.0f, 1 - x * x)),
                              shirtPatch.at(std::clamp(u, 0.006f, 0.994f), 0.03f + 0.87f * t)};
            });
        }
        for (float arm : {-1.0f, 1.0f}) {
            piece(4, 6, [&](float s, float t) {
                float across = (s * 2 - 1) * arm;
                float half = 0.078f - 0.022f * t;
                vec3 along = glm::normalize(vec3(arm * 0.62f, -0.78f, 0)), right(-along.y * arm, along.x * arm, 0);
                vec3 middle = vec3(arm * 0.165f, 0.125f, 0) + along * (0.42f * t);
                vec3 at = middle + right * (across * arm * half);
                return Corner{at.x, at.y, 0.066f * std::sqrt(std::max(0.0f, 1 - across * across)) - 0.004f,
                              sleevePatch.at(0.03f + 0.94f * (0.5f + 0.5f * (s * 2 - 1)), 0.05f + 0.9f * t)};
            });
        }
        piece(10, 6, [&](float s, float t) {
            // Half a dome: across goes from -90 to 90 degrees, and steep from the crown to just
            // past the rim. At t = 0 all eleven points of the row fall together on the crown.
            float across = (s * 2 - 1) * 1.5708f, steep = t * 1.60f;
            float x = std::sin(across), out = std::cos(across);
            return Corner{x * std::sin(steep) * 0.118f, 0.285f + std::cos(steep) * 0.115f,
                          out * std::sin(steep) * 0.118f,
                          capPatch.at(0.5f + x * 0.47f * t * 0.96f, 0.46f - side * out * 0.43f * t * 0.96f)};
        });
        if (breast) {  // the peak
            piece(6, 1, [&](float s, float t) {
                float across = (s * 2 - 1) * 1.1f, reach = 0.117f + 0.06f * t * std::cos(across);
                return Corner{
                    std::sin(across) * reach, 0.284f - 0.012f * t, std::cos(across) * reach,
                    capPatch.at(0.5f + std::sin(across) * 0.45f, 0.46f + std::cos(across) * (0.43f + 0.08f * t))};
            });
        }
    }
    mesh.partEnds = {std::uint32_t(mesh.indices.size())};
    model.meshes = {mesh};
    model.materials = {{"silks", platform::Surface::unlit, "trainer", {1, 1, 1, 1}, true}};
    platform::Node node;
    node.name = "ridderCloth";
    node.mesh = 0;
    node.materials = {0};
    model.nodes = {node};
    return model;
}

void draw(Output& out) {
    // Two separate reductions of the same clay, one for near and one for far. Both are held by the
    // same rig, so one skeleton and one set of clips serve the two meshes.
    Figure near = sculpt(900), far = sculpt(300);
    platform::Model model;
    model.name = "Jockey";
    model.skeleton = bonesOf(rig());
    model.meshes = {meshOf(near, true), meshOf(far, false)};
    model.materials = {{"livery", platform::Surface::lit, "trainer", {1, 1, 1, 1}, false, 0.15f}};
    model.nodes = figureNodes("Ridder", "Ridder_Model", {0});
    model.clips = clips();
    model.animators = {animator()};
    out.model(model);
    out.model(cloth());
    // The liveries are painted from the near figure alone; the far one uses the same picture
    // through spot.
    drawLiveries(out, touch(near, spot, false, 0.05f));
}

const Family family{"jockey", draw};

}  // namespace
}  // namespace art::jockey
