// Twelve mounted horses, as the race shows them: two skinned figures each, with 3,500 and 2,000 triangles, on a wide
// ground at 960 x 640. Real models of that size come with the race; these are tubes, so that only drawing counts.
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <cmath>
#include <ctime>
#include <filesystem>

#include "platform/app.h"
#include "platform/pack.h"
#include "platform/scene.h"

namespace {

using namespace platform;

Model tube(std::string name, int triangles, float length, float radius) {
    Model model;
    model.name = std::move(name);
    const int columns = 24;
    const int rings = triangles / columns / 2;
    const int bones = 30;
    for (int i = 0; i < bones; ++i) {
        model.skeleton.push_back({std::to_string(i), std::int16_t(i - 1), {0, 0, i ? length / bones : 0}});
    }
    Mesh mesh{"tube", {}, {}, {}};
    for (int ring = 0; ring <= rings; ++ring) {
        float along = float(ring) / float(rings);
        for (int column = 0; column <= columns; ++column) {
            float turn = float(column) / columns * 6.2831853f;
            glm::vec3 normal(std::cos(turn), std::sin(turn), 0);
            glm::vec3 place = normal * radius * (0.6f + 0.4f * std::sin(along * 9)) + glm::vec3(0, 1, along * length);
            Vertex vertex{place, normal, {float(column) / columns, along}};
            int bone = std::min(int(along * bones), bones - 2);
            vertex.bones[0] = std::uint8_t(bone);
            vertex.bones[1] = std::uint8_t(bone + 1);
            vertex.weights[0] = 155;
            vertex.weights[1] = 100;
            mesh.vertices.push_back(vertex);
            if (ring == rings || column == columns) continue;
            int a = ring * (columns + 1) + column;
            for (int corner : {a, a + 1, a + columns + 1, a + 1, a + columns + 2, a + columns + 1}) {
                mesh.indices.push_back(std::uint16_t(corner));
            }
        }
    }
    mesh.partEnds = {std::uint32_t(mesh.indices.size())};
    model.meshes = {std::move(mesh)};
    model.materials = {{"skin", Surface::lit, "", {0.6f, 0.4f, 0.3f, 1}, false, 0.5f}};
    Clip gallop{"gallop", 0.45f, true, {}};
    for (int i = 0; i < bones; ++i) {
        Track track{std::to_string(i), {}, {}, {}};
        for (int key = 0; key <= 14; ++key) {
            float angle = 0.04f * std::sin(float(key) / 14 * 6.2831853f + float(i) * 0.5f);
            track.rotations.push_back(glm::angleAxis(angle, glm::vec3(1, 0, 0)));
        }
        gallop.tracks.push_back(std::move(track));
    }
    model.clips = {std::move(gallop)};
    model.animators = {{{{"Gallop", "gallop", 1}}, {}}};
    Node root;
    root.name = model.name;
    root.animator = 0;
    Node skin;
    skin.name = "skin";
    skin.parent = 0;
    skin.mesh = 0;
    skin.materials = {0};
    skin.skinned = true;
    model.nodes = {root, skin};
    return model;
}

Model course() {
    Model model;
    model.name = "course";
    model.cameras = {{22, 0.3f, 1000, {0.6f, 0.75f, 0.9f, 1}, 400}};
    model.lights = {{}};
    model.materials = {{"turf", Surface::lit, "", {0.4f, 0.6f, 0.3f, 1}}};
    Mesh ground{"ground", {}, {0, 1, 2, 0, 2, 3}, {6}};
    for (glm::vec2 corner : {glm::vec2(-1, -1), {-1, 1}, {1, 1}, {1, -1}}) {
        ground.vertices.push_back({{corner.x * 300, 0, corner.y * 300}, {0, 1, 0}, corner});
    }
    model.meshes = {ground};
    auto add = [&](std::string name) -> Node& {
        model.nodes.emplace_back();
        model.nodes.back().name = std::move(name);
        return model.nodes.back();
    };
    Node& ground3d = add("Ground");
    ground3d.mesh = 0;
    ground3d.materials = {0};
    add("Main Camera").camera = {0};
    Node& sun = add("Directional light");
    sun.light = {0};
    sun.rotation = glm::angleAxis(0.9f, glm::vec3(1, 0, 0));
    for (int i = 1; i <= 12; ++i) {
        add("RaceHorse" + std::to_string(i)).model = "bench horse";
        add("Ridder" + std::to_string(i)).model = "bench jockey";
    }
    return model;
}

void twelveMountedHorses(benchmark::State& state) {
    std::filesystem::path folder = std::filesystem::temp_directory_path() / ("scene_bench_" + std::to_string(getpid()));
    std::filesystem::create_directories(folder);
    PackWriter pack;
    for (const Model& model :
         {tube("bench horse", 3500, 2.4f, 0.5f), tube("bench jockey", 2000, 0.8f, 0.3f), course()}) {
        pack.add(AssetKind::model, model.name, packModel(model));
    }
    pack.write((folder / "bench.pack").string());
    openAssets(folder.string());
    std::filesystem::remove_all(folder);
    if (!openApp({.hidden = true}, {}) || !loadScene("course")) {
        state.SkipWithError("no scene");
        return;
    }
    for (int i = 1; i <= 12; ++i) {
        glm::vec3 place(float(i % 4) * 1.6f - 3, 0, float(i / 4) * 3.2f - 5);
        Object::find("RaceHorse" + std::to_string(i)).setPosition(place);
        Object::find("Ridder" + std::to_string(i)).setPosition(place + glm::vec3(0, 0.8f, 1));
    }
    mainCamera().setPosition({-24, 5, -10});
    mainCamera().lookAt({0, 1, 0});
    for (int i = 0; i < 5; ++i) stepApp(16);
    std::clock_t before = std::clock();
    for (auto step : state) stepApp(16);
    double work = double(std::clock() - before) / CLOCKS_PER_SEC * 1000;
    state.counters["ms of all cores"] = work / double(state.iterations());
    state.counters["frames a second"] = benchmark::Counter(double(state.iterations()), benchmark::Counter::kIsRate);
    saveScreenshot("build/screenshots/scene_bench.png");
    closeApp();
}
BENCHMARK(twelveMountedHorses)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
