// Replays and dividends come from the server once, and are then held in memory. result.h says for how long.
#include <algorithm>
#include <map>
#include <optional>
#include <tuple>

#include "frame/pending_request.h"
#include "frame/tell.h"
#include "race/card/open_card.h"
#include "race/card/result.h"
#include "race/scene/race_scene.h"
#include "world/meeting_clock.h"
#include "world/race_kind.h"

namespace RaceResultF {
namespace {

using namespace RaceCardF;
using RaceKey = std::tuple<std::int64_t, int, std::int64_t>;  // meeting, race and race server
using Dividends = std::array<float, dividends.size()>;

// Keyed by the server number too, so the same meeting and race on two servers are kept apart.
std::map<RaceKey, std::string> replays;
std::map<RaceKey, std::optional<Dividends>> betResults;

template <class Value>
void keep(std::map<RaceKey, Value>& all, const RaceKey& race, const Value& value) {
    // A later save never replaces the first one. The sweep runs only when a race is added, and
    // before it, so the new entry stays even if its own meeting is old. With gRAICount at 100,
    // meeting 96 is kept and 95 goes.
    if (all.contains(race)) return;
    std::erase_if(all, [](const auto& kept) { return std::get<0>(kept.first) < RaceF::gRAICount - 4; });
    all.emplace(race, value);
}

}  // namespace

void SaveReplay(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo, const std::string& lReplayStr) {
    keep(replays, {lRacCount, lRacNo, lServerNo}, lReplayStr);
}

std::string getReplayStr(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo) {
    const auto kept = replays.find({lRacCount, lRacNo, lServerNo});
    return kept == replays.end() ? std::string() : kept->second;
}

void SaveBetResult(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo, bool lHaveData) {
    Dividends values;
    // The values are copied out of the shared variables, so the caller must have filled those
    // first.
    std::ranges::transform(dividends, values.begin(), [](const float* dividend) { return *dividend; });
    // An empty optional records that there are no dividends, which spares the server a second
    // question. A race without an entry has not been answered yet.
    keep(betResults, {lRacCount, lRacNo, lServerNo}, lHaveData ? std::optional(values) : std::nullopt);
}

std::string getBetResult(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo) {
    const auto kept = betResults.find({lRacCount, lRacNo, lServerNo});
    if (kept == betResults.end()) return {};
    if (!kept->second) return "N";
    // The shared variables may hold another race by now, so they are overwritten in the order in
    // which they were saved.
    for (std::size_t i = 0; i < dividends.size(); ++i) *dividends[i] = (*kept->second)[i];
    return "Y";
}

void PrepareReplay() {
    RunV.gRacReplayStr = getReplayStr(gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo);
    // The answer to R09 is saved and then calls this method again, which finds the text and goes
    // on.
    if (RunV.gRacReplayStr.empty()) return NetProcessF::startRequest("R09");
    if (RunV.gRacReplayStr == "N") return MsgBoxF::tell("RacingResult_NoReplay");
    // Tells tidyResult to take the order from the card once the replay has been shown.
    gResultReplayMode = true;
    MainF::goToRace();
}

void PrepareBetResult() {
    const std::string kept = getBetResult(gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo);
    // Here the answer to R10 switches the view itself, without a second call.
    if (kept.empty()) return NetProcessF::startRequest("R10");
    if (kept == "N") return MsgBoxF::tell("Bet_NoBetPayInfo");
    gRaceResultInfo = dividendView;
}

}  // namespace RaceResultF
