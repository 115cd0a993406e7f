// The calendar of the competitions: R06.
#include "frame/constants.h"
#include "frame/random.h"
#include "frame/session.h"
#include "net/requests.h"
#include "world/race_events.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace RecordF;

constexpr int eventLength = 28;

std::string RaceEvents() {
    return fieldList(gVersion, RndShortStrNo(), gLang, gDeviceType, gLoginCode);
}

// A number that is no competition's writes nothing.
void readEvent(const Fields& fields, std::int64_t at) {
    const int event = ArrayInt(fields, at++);
    if (event < 1) return;
    for (auto* dates : {&gRaceEvents_StartDate, &gRaceEvents_EndDate, &gRaceEvents_X2Date, &gRaceEvents_NextStartDate})
        (*dates)[event] = eventDate(ArrayInt64(fields, at++));
    gRaceEvents_Type[event] = ArrayInt(fields, at++);
    for (int horse = 1; horse <= 6; ++horse) {
        gRaceEvents_Grade[horse][event] = ArrayInt(fields, at++);
        gRaceEvents_Name[horse][event] = ArrayStr(fields, at++, true);
        gRaceEvents_HR[horse][event] = ArrayInt(fields, at++);
    }
    gRaceEvents_GiftList[event] = ArrayStr(fields, at++);
    for (auto* winners : {&gRaceEvents_USR_Name, &gRaceEvents_HOR_Name, &gRaceEvents_GRP_Name})
        (*winners)[event] = ArrayStr(fields, at++, true);
}

void Result_RaceEvents(const Reply& reply) {
    const Fields& fields = reply.fields;
    InitRaceEvents();
    const int events = ArrayInt(fields, 0);
    if (events < 1) return;
    std::int64_t at = 1;
    for (int i = 0; i < events && at < std::ssize(fields); ++i, at += eventLength) readEvent(fields, at);

    const auto readPrizes = [&](auto& credits, auto& diamonds) {
        for (int place = 1; place < credits.count(); ++place) credits[place] = ArrayInt64(fields, at++);
        for (int place = 1; place < diamonds.count(); ++place) diamonds[place] = ArrayInt(fields, at++);
    };
    readPrizes(gTopTrainerCredits, gTopTrainerCoin);
    readPrizes(gTopHorseCredits, gTopHorseCoin);
    readPrizes(gTopGroupCredits, gTopGroupCoin);
    gRaceEvents_RefreshTime = eventDate(3600);
}

}  // namespace

void addRaceEventRequests() {
    addRequests({{.code = "R06", .write = RaceEvents, .done = Result_RaceEvents}});
}

}  // namespace NetProcessF
