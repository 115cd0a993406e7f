// Measures a frame of a chat room that shows its newest line. With 10,000 lines it may cost no more than with 20.
#include <benchmark/benchmark.h>

#include <algorithm>

#include "frame/grid.h"
#include "frame/text_helpers.h"
#include "frame/textures.h"
#include "platform/app.h"
#include "platform/gui.h"
#include "social/chat.h"
#include "social/chat_rooms.h"

namespace {

void chatRoom(benchmark::State& state) {
    using namespace ChatF;
    const auto start = [] {
        PubF::fitScreen(platform::screenSize());
        PubF::LoadPublicTexture();
    };
    if (!platform::openApp({.hidden = true}, {.start = start, .gui = [] { Draw_Chat(0); }}))
        return state.SkipWithError("no screen");
    gUserRoomNo = gRoomNo[gRooms.append()] = 1;
    showRooms();
    std::string lines;
    for (int line = 0; line < state.range(0); ++line)
        lines += PubF::fieldList("202605011930", 1 + line % 2, 0, "Annika", 0, 0, 3, "Who is riding in the next one?");
    // All lines arrive in one call before the timing starts, so the loop measures drawing the room
    // and not receiving its messages.
    PushMsg(lines);
    std::vector<double> layout;
    for (auto step : state) {
        platform::stepApp(16);
        layout.push_back(platform::gui::lastFrame().layoutMs);
    }
    // The middle value, which a few slow frames can't shift. The counter is of layout alone, while
    // the benchmark's own time covers the whole step.
    std::ranges::sort(layout);
    state.counters["layout ms"] = layout[layout.size() / 2];
    forgetChat();
    platform::stepApp(16, false);
    platform::closeApp();
}
// The same room with few and with many lines, so that the two times can be compared.
BENCHMARK(chatRoom)->Arg(20)->Arg(10'000)->Unit(benchmark::kMicrosecond);

}  // namespace
