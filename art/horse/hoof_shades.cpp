/*
 * Puts a soft dark patch under each hoof, made of flat squares that hang on four extra bones
 * appended behind the plain rig. The bones, their poses and the squares are matched by position
 * alone: all three functions go through `hooves` in the same order, so shade `leg` is bone
 * `boneCount + leg`. A pose has to pass through `withShades` before it fits the longer rig.
 */
#include "hoof_shades.h"

#include <algorithm>

namespace art::horse {
namespace {

using glm::vec2;
using glm::vec3;

constexpr int hooves[] = {foreLeft + 5, foreRight + 5, hindLeft + 4, hindRight + 4};

vec3 soleOf(int hoof) {
    vec3 joint = rig()[std::size_t(hoof)].at;
    return {joint.x, 0, joint.z + 0.025f};
}

}  // namespace

Rig rigWithShades() {
    Rig bones = rig();
    for (int hoof : hooves) bones.push_back({rig()[std::size_t(hoof)].name + "Shade", ground, soleOf(hoof), {}, {}, 0});
    return bones;
}

// A shade shrinks away as its hoof is lifted.
Pose withShades(Pose pose) {
    const auto placed = place(rig(), pose);
    for (int hoof : hooves) {
        // How far the sole has gone from its place at rest. Sideways and forward moves are kept,
        // the height is dropped, so the shade slides along the ground.
        vec3 moved = carried(rig(), placed, hoof, soleOf(hoof)) - soleOf(hoof);
        pose.turned.emplace_back(1, 0, 0, 0);
        pose.moved.emplace_back(moved.x, 0, moved.z);
        // A hoof lifted by 0.1 leaves 0.6 of the size; from about 0.25 up it stays at 0.01, never
        // zero.
        pose.scaled.push_back(std::clamp(1 - moved.y * 4, 0.01f, 1.0f));
    }
    return pose;
}

void addHoofShades(platform::Model& model) {
    platform::Mesh mesh;
    mesh.name = "hoof shades";
    for (int leg = 0; leg < 4; ++leg) {
        const Hold hold{{std::uint8_t(boneCount + leg), 0, 0, 0}};
        for (float reach : {0.26f, 0.15f, 0.13f}) {  // one over the other: soft far out, nearly black at the hoof
            const auto first = mesh.vertices.size();
            for (vec2 corner : {vec2(-1, -1), vec2(-1, 1), vec2(1, 1), vec2(1, -1)}) {
                // Slightly above the ground, so that the two don't flicker through each other.
                vec3 at = soleOf(hooves[leg]) + vec3(corner.x * reach, 0.006f, corner.y * reach * 1.15f);
                mesh.vertices.push_back(vertexAt(at, {0, 1, 0}, corner * 0.5f + 0.5f, hold));
            }
            for (std::size_t corner : {0u, 1u, 2u, 0u, 2u, 3u}) mesh.indices.push_back(std::uint16_t(first + corner));
        }
    }
    mesh.partEnds = {std::uint32_t(mesh.indices.size())};

    platform::Node& node = model.nodes.emplace_back();
    node.name = "HoofShades";
    node.parent = 0;
    node.skinned = true;
    // Both indices are taken before the pushes below, when the size is still the index of the
    // coming entry.
    node.mesh = std::int32_t(model.meshes.size());
    node.materials = {std::int32_t(model.materials.size())};
    model.meshes.push_back(std::move(mesh));
    model.materials.push_back({"hoof shade", platform::Surface::unlitTransparent, "3d_shade"});
}

}  // namespace art::horse
