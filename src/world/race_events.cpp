/*
 * Asks the server for the competitions once the refresh time has passed, clears them, and turns
 * the server's relative dates into texts.
 */
#include "world/race_events.h"

#include <algorithm>

#include "frame/pending_request.h"

namespace RecordF {

void Load_RaceEvents() {
    // Compared as texts. After forgetRaceEvents the time is empty, which sorts before any date, so
    // the next call asks.
    if (gRaceEvents_RefreshTime < PubF::DateToStr(platform::now())) NetProcessF::startRequest("R06");
}

void InitRaceEvents() {
    gRaceEvents_StartDate = gRaceEvents_EndDate = gRaceEvents_X2Date = gRaceEvents_NextStartDate = {};
    gRaceEvents_Type = {};
    gRaceEvents_Grade = gRaceEvents_HR = {};
    gRaceEvents_Name = {};
    gRaceEvents_GiftList = gRaceEvents_USR_Name = gRaceEvents_HOR_Name = gRaceEvents_GRP_Name = {};
}

void forgetRaceEvents() {
    InitRaceEvents();
    gRaceEvents_RefreshTime.clear();
}

std::string eventDate(std::int64_t seconds) {
    constexpr std::int64_t none = -9999, longest = 1'000'000'000;  // some 30 years
    // -9999 is tested first, or it would become a date under three hours ago.
    return seconds == none ? std::string() : PubF::dateIn(std::clamp(seconds, -longest, longest));
}

}  // namespace RecordF
