// What the 3D scenes cost. "all cores" is the work of all threads, which tells more than the time while the machine is
// busy otherwise.
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <chrono>
#include <ctime>
#include <filesystem>

#include "app/game.h"
#include "frame/loading_box.h"
#include "platform/app.h"
#include "platform/gui.h"
#include "platform/pack.h"
#include "platform/scene.h"
#include "platform/store.h"
#include "race/scene/race_scene.h"
#include "robot/trial_race.h"

namespace {

using namespace platform;

// A wide ground and twelve mounted horses, named as in the races.
Model course() {
    Model model;
    model.name = "bench course";
    model.cameras = {{22, 0.3f, 1000, {0.6f, 0.75f, 0.9f, 1}, 400}};
    model.lights = {{}};
    model.materials = {{"turf", Surface::lit, "3d_turf", {1, 1, 1, 1}, false, 0, true}};
    Mesh ground{"ground", {}, {0, 1, 2, 0, 2, 3}, {6}};
    // A square of 600 by 600 units. The texture coordinates run from -25 to 25, so the turf
    // repeats 50 times along a side, once in 12 units. The six indices above make two triangles
    // that share the diagonal from corner 0 to corner 2.
    for (glm::vec2 corner : {glm::vec2(-1, -1), {-1, 1}, {1, 1}, {1, -1}}) {
        ground.vertices.push_back({{corner.x * 300, 0, corner.y * 300}, {0, 1, 0}, corner * 25.0f});
    }
    model.meshes = {ground};
    // Each returned reference is finished with before the next call, so it does no harm if growing
    // the list moves the nodes.
    auto add = [&](std::string name) -> Node& {
        model.nodes.emplace_back();
        model.nodes.back().name = std::move(name);
        return model.nodes.back();
    };
    Node& turf = add("Ground");
    turf.mesh = 0;
    turf.materials = {0};
    add("Main Camera").camera = {0};
    Node& sun = add("Directional light");
    sun.light = {0};
    // The right-hand turn applies first: the light is tilted by 0.9 radians about x and then swung
    // by -2 radians about the vertical axis.
    sun.rotation = glm::angleAxis(-2.0f, glm::vec3(0, 1, 0)) * glm::angleAxis(0.9f, glm::vec3(1, 0, 0));
    for (int i = 1; i <= 12; ++i) {
        std::string number = std::to_string(i);
        Node& horse = add("");
        horse.model = "Horse";
        // The numbered names let twelveMountedHorses find each figure by itself, such as
        // "RaceHorse7" and "Ridder7".
        horse.names = {{"RaceHorse", "RaceHorse" + number}};
        Node& jockey = add("");
        jockey.model = "Jockey";
        jockey.names = {{"Ridder", "Ridder" + number}};
    }
    return model;
}

// Expects an open app with its scene loaded, and closes it at the end, after the screenshot. The
// first five frames stay out of the figures, so that work done once at the start doesn't count.
// std::clock adds up the processor time of all threads: four threads busy for 5 ms each count as
// 20 ms, though only 5 ms have passed.
void measure(benchmark::State& state, const std::string& screenshot) {
    for (int i = 0; i < 5; ++i) stepApp(16);
    std::clock_t before = std::clock();
    for (auto step : state) stepApp(16);
    double work = double(std::clock() - before) / CLOCKS_PER_SEC * 1000;
    state.counters["all cores, ms"] = work / double(state.iterations());
    state.counters["frames a second"] = benchmark::Counter(double(state.iterations()), benchmark::Counter::kIsRate);
    saveScreenshot("build/screenshots/" + screenshot);
    closeApp();
}

void twelveMountedHorses(benchmark::State& state) {
    // The process number in the name keeps two runs at the same time out of each other's folder.
    std::filesystem::path folder = std::filesystem::temp_directory_path() / ("scene_bench_" + std::to_string(getpid()));
    std::filesystem::create_directories(folder);
    PackWriter pack;
    pack.add(AssetKind::model, "bench course", packModel(course()));
    pack.write((folder / "bench.pack").string());
    openAssets(folder.string());
    // The scene is loaded only after this, so openAssets must already have opened or read the pack
    // by the time it returns.
    std::filesystem::remove_all(folder);
    if (!openApp({.hidden = true}, {}) || !loadScene("bench course")) return state.SkipWithError("no scene");
    for (int i = 1; i <= 12; ++i) {
        // Four columns 1.6 apart and rows 3.2 apart. Horse 5 has 5 % 4 = 1 and 5 / 4 = 1, and so
        // stands at x = -1.4, z = -1.8. Row 0 holds horses 1 to 3, and horse 12 is alone in the
        // last row.
        glm::vec3 place(float(i % 4) * 1.6f - 3, 0, float(i / 4) * 3.2f - 5);
        for (const char* name : {"RaceHorse", "Ridder"}) {
            Object figure = Object::find(name + std::to_string(i));
            figure.setPosition(place);
            // The second letter tells the two names apart: 'a' in RaceHorse, 'i' in Ridder.
            figure.crossFade(name[1] == 'a' ? "RaceHsAddSp01" : "RidAddSp01", 0);
            // Speeds from 1.01 to 1.12 let the figures drift out of step, so they don't all show
            // the same pose.
            figure.setAnimationSpeed(1 + float(i) * 0.01f);
        }
    }
    mainCamera().setPosition({-24, 5, -10});
    mainCamera().lookAt({0, 1, 0});
    measure(state, "bench_race.png");
}
BENCHMARK(twelveMountedHorses)->Unit(benchmark::kMillisecond)->UseRealTime();

template <class Step>
double millisecondsOf(Step step) {
    const auto start = std::chrono::steady_clock::now();
    step();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

// Frames from the whole length of a race that the player watches, with the overlay. A frame may cost 1.8 times as much
// as in twelveMountedHorses, and 150 draw calls. The game's own work may take 1 ms a frame, and loading the race half
// a second.
void watchedRace(benchmark::State& state, int land, int distance) {
    const std::filesystem::path device =
        std::filesystem::temp_directory_path() / ("race_bench_" + std::to_string(getpid()));
    setDataFolder(device.string());
    if (!openApp({.hidden = true}, game::steps())) return state.SkipWithError("no screen");
    for (int i = 0; i < 5; ++i) stepApp(16);
    prepareTrialRace({.land = land, .distance = distance});
    RaceCardF::PrepareShirtTexture();  // as the race card does
    MainF::goToRace();
    // Each frame is told how long the one before it took, but at least 16 ms. So a slow loading
    // step moves the game's time on by as much as a player would have waited.
    for (double length = 16; LoadingBoxF::gShowLoadingBox;) {
        const std::clock_t before = std::clock();
        length = std::max(millisecondsOf([&] { stepApp(float(length)); }), 16.0);
        state.counters["to the gate, ms"] += length;
        // Assigned and not added up, so the value that stays is that of the last frame before the
        // box went away.
        state.counters["its last frame, all cores, ms"] = double(std::clock() - before) / CLOCKS_PER_SEC * 1000;
    }
    double work = 0, ownWork = 0, unshown = 0;
    int mostCalls = 0, frame = 0;
    for (auto step : state) {
        // Spreads the shown frames evenly over the course. With 100 iterations the marks lie at
        // 1/101 to 100/101 of the way to the post, so none asks for a position beyond it.
        const float mark = RunF::post() * float(++frame) / float(state.max_iterations + 1);
        ownWork += millisecondsOf([&] {
            // Steps of 33 ms until the leading horse reaches the mark. They are timed apart as the
            // game's own work and stay out of the iteration time.
            for (; *std::ranges::max_element(RunV.gRacRunHor) < mark; ++unshown) stepApp(33, false);
        });
        const std::clock_t before = std::clock();
        // The benchmark uses manual time, which is given in seconds. Only the shown frame counts.
        state.SetIterationTime(millisecondsOf([] { stepApp(16); }) / 1000);
        work += double(std::clock() - before) / CLOCKS_PER_SEC * 1000;
        mostCalls = std::max(mostCalls, sceneDrawCalls() + gui::lastFrame().drawCalls);
    }
    state.counters["all cores, ms"] = work / frame;
    // The average over the skipped steps, not over the shown frames.
    state.counters["own work, ms"] = ownWork / unshown;
    state.counters["most draw calls"] = mostCalls;
    closeApp();
    std::filesystem::remove_all(device);
}
void raceAtShaTin(benchmark::State& state) {
    watchedRace(state, 1, 2000);
}
void raceAtHappyValley(benchmark::State& state) {
    watchedRace(state, 2, 1800);
}
// The fixed number of iterations also sets the marks in watchedRace, so a different number would
// show other moments of the race.
BENCHMARK(raceAtShaTin)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(100);
BENCHMARK(raceAtHappyValley)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(100);

void theStable(benchmark::State& state) {
    if (!openApp({.hidden = true}, {}) || !loadScene("MainScr")) return state.SkipWithError("no scene");
    Object::find("Stables_LV1_Prefabs").setActive(false);
    measure(state, "bench_stable.png");
}
BENCHMARK(theStable)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
