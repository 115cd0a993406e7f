// Small models and pictures for tests, written into a pack as the art program does it.
#pragma once

#include <unistd.h>

#include <cmath>
#include <cstring>
#include <filesystem>
#include <string>

#include "platform/model.h"
#include "platform/pack.h"
#include "platform/picture.h"

namespace platform::test {

// The parent is an index into the model's list of nodes, so in {node("Track"), node("Post", 0)}
// the post stands under the track. -1 makes a root.
inline Node node(std::string name, int parent = -1) {
    Node made;
    made.name = std::move(name);
    made.parent = parent;
    return made;
}

// Appends a rectangle with four vertices of its own, so that neighbouring sides keep separate
// normals. The texture's v runs from 0 at the upper edge to repeat at the lower one. The two edges
// must not be zero or parallel, because the normal comes from their cross product. The caller sets
// partEnds after the last quad.
inline void addQuad(Mesh& mesh, glm::vec3 corner, glm::vec3 across, glm::vec3 up, float repeat = 1) {
    glm::vec3 normal = glm::normalize(glm::cross(across, -up));
    // Taken before the vertices are added, so that the six indices point at this quad and not at
    // an earlier one.
    auto first = std::uint16_t(mesh.vertices.size());
    mesh.vertices.push_back({corner, normal, {0, repeat}});
    mesh.vertices.push_back({corner + up, normal, {0, 0}});
    mesh.vertices.push_back({corner + up + across, normal, {repeat, 0}});
    mesh.vertices.push_back({corner + across, normal, {repeat, repeat}});
    for (int i : {0, 1, 2, 0, 2, 3}) mesh.indices.push_back(std::uint16_t(first + i));
}

// A box around the origin. Its sides are seen from outside.
inline Mesh box(glm::vec3 size) {
    Mesh mesh{"box", {}, {}, {}};
    glm::vec3 h = size * 0.5f;
    // Corners and edges are given in half sizes: the corners lie at -1 and 1, and an edge of 2
    // spans the whole box.
    auto side = [&](glm::vec3 corner, glm::vec3 across, glm::vec3 up) {
        addQuad(mesh, corner * h, across * h, up * h);
    };
    side({-1, -1, -1}, {2, 0, 0}, {0, 2, 0});
    side({1, -1, 1}, {-2, 0, 0}, {0, 2, 0});
    side({1, -1, -1}, {0, 0, 2}, {0, 2, 0});
    side({-1, -1, 1}, {0, 0, -2}, {0, 2, 0});
    side({-1, 1, -1}, {2, 0, 0}, {0, 0, 2});
    side({-1, -1, 1}, {2, 0, 0}, {0, 0, -2});
    mesh.partEnds = {std::uint32_t(mesh.indices.size())};
    return mesh;
}

// Goes from the pole at +y down to the one at -y. The last column repeats the first with u = 1, so
// that the texture closes. 16 rings give 17 * 33 = 561 vertices; more than 180 rings would not fit
// into 16-bit indices.
inline Mesh ball(float radius, int rings = 16) {
    Mesh mesh{"ball", {}, {}, {}};
    int columns = rings * 2;
    for (int ring = 0; ring <= rings; ++ring) {
        for (int column = 0; column <= columns; ++column) {
            float tilt = float(ring) / float(rings) * 3.14159265f;
            float turn = float(column) / float(columns) * 6.2831853f;
            glm::vec3 normal(std::sin(tilt) * std::cos(turn), std::cos(tilt), std::sin(tilt) * std::sin(turn));
            mesh.vertices.push_back(
                {normal * radius, normal, {float(column) / float(columns), float(ring) / float(rings)}});
        }
    }
    for (int ring = 0; ring < rings; ++ring) {
        for (int column = 0; column < columns; ++column) {
            int a = ring * (columns + 1) + column;
            int b = a + columns + 1;
            for (int i : {a, a + 1, b, a + 1, b + 1, b}) mesh.indices.push_back(std::uint16_t(i));
        }
    }
    mesh.partEnds = {std::uint32_t(mesh.indices.size())};
    return mesh;
}

// A pack of models for one test. Its files are deleted when the test ends.
class ModelPack {
  public:
    // The process id keeps test programs apart that run at the same time. Two packs in one process
    // would share the folder.
    ModelPack() : folder(std::filesystem::temp_directory_path() / ("scene_test_" + std::to_string(getpid()))) {
        std::filesystem::create_directories(folder);
    }
    ~ModelPack() { std::filesystem::remove_all(folder); }
    void add(const Model& model) { pack.add(AssetKind::model, model.name, packModel(model)); }
    // Calls colorAt with column and row, row after row from 0, and stores the pixels in that order
    // directly behind the header.
    void addPicture(std::string_view name, int size, auto colorAt) {
        auto side = std::uint16_t(size);
        PictureHeader header{side, side, side, side};
        std::vector<std::byte> bytes(sizeof header + std::size_t(size * size) * sizeof(Pixel));
        std::memcpy(bytes.data(), &header, sizeof header);
        for (int i = 0; i < size * size; ++i) {
            Pixel pixel = colorAt(i % size, i / size);
            std::memcpy(&bytes[sizeof header + std::size_t(i) * sizeof pixel], &pixel, sizeof pixel);
        }
        pack.add(AssetKind::picture, name, std::move(bytes));
    }
    // Comes after all additions, since the pack is written here before it is opened.
    void open() {
        pack.write((folder / "models.pack").string());
        openAssets(folder.string());
    }
    PackWriter pack;

  private:
    std::filesystem::path folder;
};

}  // namespace platform::test
