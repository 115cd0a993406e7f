// After a race: its replay and its dividends.
#include "frame/session.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "race/card/card_requests.h"
#include "race/card/open_card.h"
#include "race/card/result.h"

namespace NetProcessF {
namespace {

using MsgBoxF::tell;
using namespace PubF;
using namespace RaceCardF;
using namespace RaceResultF;

// ---- Replay and dividends

constexpr int notOnRecord = 1;

// Both requests name the race alike, with the same three values under which the answers are saved.
std::string raceOfTheCard() {
    return fieldList(gLang, gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo);
}

void Result_RaceReplayRecord(const Reply& reply) {
    const std::string replay = ArrayStr(reply.fields, 0);
    // An empty answer is not saved, so the next try asks the server again.
    if (replay.empty()) return tell("RacingResult_NoReplay");
    // Must come before PrepareReplay, which would find nothing and send the request again.
    SaveReplay(gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo, replay);
    PrepareReplay();
}

void replayRefused(const Reply& reply) {
    // Only this reason is remembered as a lasting no. After another refusal nothing is saved, and
    // the player can ask again.
    if (reasonOf(reply) != notOnRecord) return;
    SaveReplay(gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo, "N");
    tell("RacingResult_NoReplay");
}

void Result_RaceBetResult(const Reply& reply) {
    FieldReader read{reply.fields};
    // The fields of the answer must come in the order of the dividends array. They are read before
    // SaveBetResult, which takes its copy from these variables.
    for (float* dividend : dividends) read(*dividend);
    gRaceResultInfo = dividendView;
    SaveBetResult(gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo, true);
}

void dividendsRefused(const Reply& reply) {
    // As with replays, other reasons leave the race open for another request.
    if (reasonOf(reply) != notOnRecord) return;
    SaveBetResult(gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo, false);
    tell("Bet_NoBetPayInfo");
}

}  // namespace

void addRaceResultRequests() {
    addRequests({
        {.code = "R09", .write = raceOfTheCard, .done = Result_RaceReplayRecord, .refused = replayRefused},
        {.code = "R10", .write = raceOfTheCard, .done = Result_RaceBetResult, .refused = dividendsRefused},
    });
}

}  // namespace NetProcessF
