#include "race/calendar/all_rankings.h"

namespace AllRankingF {

void Start_AllRanking(std::int64_t, std::int64_t, std::int64_t, bool) {
    gReadyShowAllRanking = gKeepShowAllRanking = false;
}

void Draw_AllRanking(float) {}

}  // namespace AllRankingF
