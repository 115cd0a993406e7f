// Scrolling a ranch of 1,000 horses may cost at most 1.5 times as much as scrolling one of 10. Sorting it must fit into
// one frame.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <vector>

#include "app/game.h"
#include "frame/session.h"
#include "platform/app.h"
#include "platform/gui.h"
#include "ranch/ranch_list.h"
#include "text/catalogue.h"
#include "world/account.h"

namespace {

using namespace RanchF;

// The sort keys are worked out row by row after the read, as the list is filled here by hand. 7919
// shares no factor with 1000, so up to 1,000 horses get different names in scrambled order: horse
// 1 is "Horse 919", horse 2 "Horse 838".
void fillRanch(int horses) {
    ClearRanchList();
    for (int i = 1; i <= horses; ++i) {
        const int row = PushRanchList();
        gRanch.read(row, PubF::getData2(PubF::fieldList(i, i, "Horse " + PubF::CStr(i * 7919 % 1000), 1 + i % 6, 0, "M",
                                                        1200, 1600, "12", 2, 2, 2, "Sire", "Dam", 10),
                                        "\x1f"));
        findSortKeys(row);
    }
}

// The median time of a GUI pass over 120 frames, in milliseconds.
double scroll(int horses) {
    fillRanch(horses);
    std::vector<double> passes;
    for (int frame = 0; frame < 120; ++frame) {
        // One unit further in each frame, so that no two passes lay out the same view. With 10
        // horses y runs from 0 to 119, with 1,000 from 29700 to 29819, near the end of the list.
        gRanchScrollPos.y = float((horses - 10) * 30 + frame);
        platform::stepApp(16);
        passes.push_back(platform::gui::lastFrame().layoutMs);
    }
    std::ranges::sort(passes);
    // Of 120 sorted passes this is number 60 counted from 0, the upper of the two middle ones. A
    // few slow frames don't move it.
    return passes[passes.size() / 2];
}

void longList(benchmark::State& state) {
    PubF::gRanchListConnected = true;
    if (!platform::openApp({.hidden = true}, game::steps("Ranch"))) return state.SkipWithError("no screen");
    PubF::gLang = 2;
    TxtF::Init_Language();
    for (auto step : state) {
        const double few = scroll(10), many = scroll(1000);
        state.counters["10 horses ms"] = few;
        state.counters["1000 horses ms"] = many;
        state.counters["ratio"] = many / few;
    }
    platform::closeApp();
}
BENCHMARK(longList)->Unit(benchmark::kMillisecond)->Iterations(1);

void sortLongList(benchmark::State& state) {
    fillRanch(1000);
    for (auto step : state) SortRanchList(byName);
}
BENCHMARK(sortLongList)->Unit(benchmark::kMillisecond);

}  // namespace
