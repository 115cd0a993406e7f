// The calendar of the competitions: R06.
#include "frame/constants.h"
#include "frame/random.h"
#include "frame/session.h"
#include "net/field_reader.h"
#include "world/race_events.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace RecordF;

// One number, four dates, a type, three fields for each of six horses, the gift list and three
// winners: 1 + 4 + 1 + 18 + 1 + 3 = 28.
constexpr int eventLength = 28;

std::string RaceEvents() {
    return fieldList(gVersion, RndShortStrNo(), gLang, gDeviceType, gLoginCode);
}

// Ignores a competition whose number the game does not know.
void readEvent(FieldReader read) {
    const int event = read.whole();
    if (event < 1) return;
    for (auto* dates : {&gRaceEvents_StartDate, &gRaceEvents_EndDate, &gRaceEvents_X2Date, &gRaceEvents_NextStartDate})
        (*dates)[event] = eventDate(read.wide());
    gRaceEvents_Type[event] = read.whole();
    for (int horse = 1; horse <= 6; ++horse) {
        gRaceEvents_Grade[horse][event] = read.whole();
        gRaceEvents_Name[horse][event] = read.name();
        gRaceEvents_HR[horse][event] = read.whole();
    }
    gRaceEvents_GiftList[event] = read.text();
    for (auto* winners : {&gRaceEvents_USR_Name, &gRaceEvents_HOR_Name, &gRaceEvents_GRP_Name})
        (*winners)[event] = read.name();
}

// The old list is cleared before the count is read, so a reply without competitions empties it and
// leaves the prizes and the refresh time as they were.
void Result_RaceEvents(const Reply& reply) {
    FieldReader read{reply.fields};
    InitRaceEvents();
    const int events = read.whole();
    if (events < 1) return;
    // readEvent works on a copy of the reader, so read moves by exactly one record even when a
    // competition is skipped.
    for (int i = 0; i < events && !read.atEnd(); ++i, read.at += eventLength) readEvent(read);

    // The prizes follow the last record: owners, horses, clubs, each with coins before diamonds.
    // Slot 0 is not filled, so a table of 4 slots takes three places.
    const auto readPrizes = [&](auto& credits, auto& diamonds) {
        for (int place = 1; place < credits.count(); ++place) credits[place] = read.wide();
        for (int place = 1; place < diamonds.count(); ++place) diamonds[place] = read.whole();
    };
    readPrizes(gTopTrainerCredits, gTopTrainerCoin);
    readPrizes(gTopHorseCredits, gTopHorseCoin);
    readPrizes(gTopGroupCredits, gTopGroupCoin);
    gRaceEvents_RefreshTime = PubF::TimeAddMin(60);
}

}  // namespace

void addRaceEventRequests() {
    addRequests({{.code = "R06", .write = RaceEvents, .done = Result_RaceEvents}});
}

}  // namespace NetProcessF
