// A full list screen as the game draws it: background, top bar, heading, 12 rows of 8 cells with picture and text, and
// a column of buttons. The main thread may take 0.1 ms to lay it out, and 20 draw calls to draw it.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <new>
#include <vector>

#include "app/game.h"
#include "frame/draw.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "platform/app.h"
#include "platform/gui.h"

namespace {

// Counts each call of the plain operator new in the whole program, arrays included, since the
// standard new[] calls it too. Atomic, because other threads may allocate as well; memory taken
// straight from malloc is not counted.
std::atomic<long> allocations = 0;

}  // namespace

[[gnu::noinline]] void* operator new(std::size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    // A plain operator new may not return null, so a failure has to be thrown.
    throw std::bad_alloc();
}
// Memory from the operator new above comes from malloc, so both forms of delete must hand it to
// free.
[[gnu::noinline]] void operator delete(void* memory) noexcept {
    std::free(memory);
}
[[gnu::noinline]] void operator delete(void* memory, std::size_t) noexcept {
    std::free(memory);
}

namespace {

platform::Texture background, heading, bar;

void listScreen() {
    using namespace PubF;
    DrawF::DrawSimpleTexture(background, 0, 0);
    DrawF::DrawSimpleTexture(TexZTP_top_bar_1, 0, 0);
    DrawF::DrawText("Golden Valley Stable", {100, 5, 300, 44}, Align::left);
    DrawF::DrawText("1,234,567", {600, 5, 200, 44}, Align::right, DrawF::yellow);
    for (int column = 0; column < 8; ++column) {
        DrawF::DrawSimpleTexture(heading, {20 + column * 98, 60, 97, 40});
        DrawF::DrawText("Prize", {20 + column * 98, 60, 97, 40}, Align::centre, DrawF::white, 0.8f);
    }
    static const char* const words[] = {"Silver Arrow", "1:34.2",  "Turf 1600", "12,000",
                                        "G III",        "C. Wong", "4th",       "126 lb"};
    static const platform::Texture* const icons[] = {
        &TexPT_icon_male,  &TexPT_star,        &TexPT_icon_GI,     &TexPT_Coin_icon,
        &TexPT_icon_First, &TexPT_Jockey_icon, &TexPT_icon_Fourth, &TexPT_ActionPoint_icon};
    // 8 columns of 98 and 12 rows of 43 fill exactly 784 by 516, so the view is as large as its
    // content and no row is left out.
    DrawF::BeginScroll({20, 104, 784, 516}, {0, 0}, {0, 0, 784, 516});
    for (int row = 0; row < 12; ++row) {
        for (int column = 0; column < 8; ++column) {
            DrawF::DrawSimpleTexture(bar, {column * 98, row * 43, 97, 41});
            DrawF::DrawSimpleTexture(*icons[column], {column * 98 + 4, row * 43 + 10, 20, 20});
            // Each row starts one word further on, so neighbouring rows ask for different texts in
            // the same column.
            DrawF::DrawTextScroll(words[(column + row) % 8], {column * 98 + 26, row * 43, 70, 41}, {15, 2});
        }
    }
    DrawF::EndScroll();
    for (int button = 0; button < 7; ++button) {
        DrawF::DrawButtonDown(TexPT_btn_yes, 850, 80 + button * 75, button == 2);
    }
}

void fullListScreen(benchmark::State& state) {
    auto start = [] {
        PubF::fitScreen(platform::screenSize());
        PubF::gLang = 2;
        PubF::LoadPublicTexture();
        background = platform::Picture::load("PT_bg1");
        heading = platform::Picture::load("BR_heading_w97");
        bar = platform::Picture::load("BR_bar_w97_black");
    };
    if (!platform::openApp({.hidden = true}, {.start = start, .gui = listScreen})) {
        state.SkipWithError("no screen");
        return;
    }
    // What the first frames set up once should not count, so five run before the measuring.
    for (int i = 0; i < 5; ++i) platform::stepApp(16);
    platform::saveScreenshot("build/screenshots/gui_bench.png");
    std::vector<double> layout;
    // Without this, the growing vector would itself allocate inside the loop and be counted; the
    // room is enough for 100,000 frames.
    layout.reserve(100'000);
    long before = allocations;
    for (auto step : state) {
        platform::stepApp(16);
        layout.push_back(platform::gui::lastFrame().layoutMs);
    }
    // Only the middle value has to be in its place, so a full sort isn't needed.
    std::nth_element(layout.begin(), layout.begin() + std::ptrdiff_t(layout.size() / 2), layout.end());
    state.counters["layout ms"] = layout[layout.size() / 2];
    state.counters["draw calls"] = platform::gui::lastFrame().drawCalls;
    state.counters["allocations"] = double(allocations - before) / double(state.iterations());
    platform::closeApp();
}
// From the start of the process to the first frame of the first scene, all shared pictures included. At most 0.5 s.
void firstFrame(benchmark::State& state) {
    for (auto step : state) {
        std::FILE* game = popen("echo state | build/robot", "r");
        char line[200] = "";
        // The read blocks until the game has answered with its first line, and that ends the
        // measured time. Waiting for its exit comes after the pause.
        if (!game || !std::fgets(line, sizeof line, game)) state.SkipWithError("build/robot does not run");
        state.PauseTiming();
        if (game) pclose(game);
        state.ResumeTiming();
    }
}
// Wall time, because the work is done in another process, whose processor time this one doesn't
// see.
BENCHMARK(firstFrame)->Unit(benchmark::kMillisecond)->UseRealTime();

// Nothing happens on the title: it must not allocate.
void titleAtRest(benchmark::State& state) {
    if (!platform::openApp({.hidden = true}, game::steps())) {
        state.SkipWithError("no screen");
        return;
    }
    for (int i = 0; i < 100; ++i) platform::stepApp(16);
    long made = 0;
    for (auto step : state) {
        // Counted around the step alone, so that whatever the benchmark library allocates between
        // steps stays out.
        long before = allocations;
        platform::stepApp(16);
        made += allocations - before;
    }
    state.counters["allocations"] = double(made) / double(state.iterations());
    platform::closeApp();
}
BENCHMARK(titleAtRest)->Unit(benchmark::kMillisecond)->UseRealTime();

BENCHMARK(fullListScreen)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
