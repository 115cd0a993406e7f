#include <map>
#include <tuple>

#include "race/card/result.h"
#include "world/meeting_clock.h"

namespace RaceResultF {
namespace {
std::map<std::tuple<std::int64_t, int, std::int64_t>, std::string> replays;  // by meeting, race and race server
}

void SaveReplay(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo, const std::string& lReplayStr) {
    std::erase_if(replays, [](const auto& kept) { return std::get<0>(kept.first) < RaceF::gRAICount - 4; });
    replays.try_emplace({lRacCount, lRacNo, lServerNo}, lReplayStr);
}

std::string getReplayStr(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo) {
    const auto kept = replays.find({lRacCount, lRacNo, lServerNo});
    return kept == replays.end() ? std::string() : kept->second;
}

}  // namespace RaceResultF
