/*
 * Asks the server which events are on and spreads the reply over the globals that the events box
 * and the badges read. The reply is a flat list of unnamed fields, so the reading functions must
 * run in exactly the order in which the fields arrive. eventsAreDue decides when to ask; a good
 * reply notes the meeting in gEventRacCount, a refused or failed one notes the time in
 * askedInVain, and forgetEvents clears both.
 */
#include "stable/events_requests.h"

#include <algorithm>

#include "frame/constants.h"
#include "net/requests.h"
#include "stable/stable.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_events.h"
#include "world/world_tour.h"

namespace {

using namespace PubF;
using namespace std::chrono_literals;

// A server that has no events to tell is left alone for a minute.
DateTime askedInVain{};

// Most groups of the reply begin with a flag that tells whether their other fields follow.
class Walk {
  public:
    explicit Walk(const Fields& fields) : fields(fields) {}

    // Each of these readers moves on by one field, so an unwanted field still has to be read to
    // keep the later ones in step.
    int number() { return ArrayInt(fields, at++); }
    std::int64_t meeting() { return ArrayInt64(fields, at++); }
    std::string text() { return ArrayStr(fields, at++); }
    std::string name() { return ArrayStr(fields, at++, true); }
    // The field holds seconds counted from now: 3600 gives a date one hour ahead on the device's
    // clock.
    std::string date() { return DateToStr(platform::now() + std::chrono::seconds(number())); }
    bool over() const { return at >= std::ssize(fields); }

    bool runs(int& flag) { return (flag = number()) == 1; }

  private:
    const Fields& fields;
    std::int64_t at = 0;
};

// True when it is on.
bool readOffer(Walk& walk, int& flag, std::string& start, std::string& end, std::string& gift) {
    // When the offer is off, the dates and the gift keep their old values, so readers must look at
    // the flag first.
    if (!walk.runs(flag)) return false;
    start = walk.date();
    end = walk.date();
    gift = walk.name();
    return true;
}

void readFeaturedSeries(Walk& walk, int& series, std::string& horse, int& grade, int& born) {
    series = walk.number();
    // A number outside 1 to 9 becomes 0, meaning none; the other three fields are read all the
    // same.
    if (series < 1 || series > 9) series = 0;
    horse = walk.name();
    grade = walk.number();
    born = walk.number();
    if (series > 0) ++gEventCount2;
}

void readSeries(Walk& walk) {
    // Cleared before the flag is read, or an ended series would keep its numbers.
    gEVE_Series_No1 = gEVE_Series_No2 = 0;
    if (!walk.runs(gEVE_Series)) return;
    gEVE_Series_StartDate = walk.date();
    gEVE_Series_EndDate = walk.date();
    gEVE_Series_Gift = walk.text();
    readFeaturedSeries(walk, gEVE_Series_No1, gEVE_Series_HHC_Name1, gEVE_Series_HHC_Grade1, gEVE_Series_HHC_Born1);
    readFeaturedSeries(walk, gEVE_Series_No2, gEVE_Series_HHC_Name2, gEVE_Series_HHC_Grade2, gEVE_Series_HHC_Born2);
}

void readRound(Walk& walk, std::int64_t& meeting, std::string& date) {
    meeting = walk.meeting();
    if (meeting > 0) date = walk.date();
}

void readRaceLists(Walk& walk) {
    using namespace RaceF;
    gGroupSchedule.clear();
    // over() ends the loop when the reply is shorter than its count claims.
    for (int pairs = walk.number(); pairs > 0 && !walk.over(); --pairs) {
        const std::int64_t meeting = walk.meeting();
        const int list = walk.number();
        // Tested after both fields are read, so a bad pair is dropped without shifting the next
        // one. The list number serves as an index later.
        if (list < 1 || list >= gRL_Count) continue;
        const int row = gGroupSchedule.append();
        gRGS_RaceCount[row] = meeting;
        gRGS_Group[row] = list;
    }
    for (int horse = 1; horse <= gStable.rows(); ++horse)
        gHORRegisterGroup[horse] = CheckGroupFromRacCount(gHORRegisterRaceCount[horse]);
    gLastGetRaceNoDate = {};  // another list has other starting times
    getCurRaceInfo();
}

std::string UserEvents() {
    return fieldList(gVersion, gLang, gDeviceType);
}

void Result_UserEvents(const NetProcessF::Reply& reply) {
    // References to the globals, because readFeaturedSeries adds to gEventCount2 by itself; the
    // starting values must be set before it runs.
    int& gifts = gEventCount1;
    int& missions = gEventCount2;
    gifts = (gFriendBonus == 0) + (gFirstPay == 0);
    missions = gDailyOneHorse <= 4;

    Walk walk(reply.fields);
    walk.meeting();  // the server's; the one on our own clock counts
    gNewsDate = walk.text();
    gBuyHorseEvents_Detail = false;
    if (walk.runs(gBuyHorseEvents)) {
        gBuyHorseEvents_EndDate = walk.date();
        ++gifts;
    }
    for (int unlisted = 0; unlisted < 2; ++unlisted) {
        if (walk.number() != 1) continue;
        walk.date();
        ++gifts;
    }
    if (walk.runs(gRAWHorse)) {
        RaceF::gRAW_CurHorse = walk.name();
        RaceF::gRAW_CurHorseEndDate = walk.date();
        ++missions;
    }
    missions += readOffer(walk, gEVE_BetAmt, gEVE_BetAmt_StartDate, gEVE_BetAmt_EndDate, gEVE_BetAmt_Gift);
    missions +=
        readOffer(walk, gEVE_DoublePrize, gEVE_DoublePrize_StartDate, gEVE_DoublePrize_EndDate, gEVE_DoublePrize_Gift);
    std::ranges::replace(gEVE_DoublePrize_Gift, '~', ',');
    gifts += readOffer(walk, gEVE_DoubleItem, gEVE_DoubleItem_StartDate, gEVE_DoubleItem_EndDate, gEVE_DoubleItem_Gift);
    readSeries(walk);
    for (const int seasonChampionship : {10, 11, 12}) {
        if (walk.number() != 1) continue;
        RecordF::gRaceEvents_StartDate[seasonChampionship] = walk.date();
        RecordF::gRaceEvents_EndDate[seasonChampionship] = walk.date();
        ++missions;
    }
    readRound(walk, CoinChampF::gCCS_RaceCount, CoinChampF::gCCS_Date);
    readRound(walk, CoinChampF::gCCS_Sem_RaceCount, CoinChampF::gCCS_Sem_Date);
    readRound(walk, CoinChampF::gCCS_Pre_RaceCount, CoinChampF::gCCS_Pre_Date);
    readRaceLists(walk);

    gEventRacCount = RaceF::gRAICount;
    // A player who is still in the lessons is not taken to the events box.
    if (gNewUser == 0) MainScrF::gMainScreen = MainScrF::eventsScreen;
}

void eventsRefused(const NetProcessF::Reply&) {
    askedInVain = platform::now();
}

void eventsFailed(const NetProcessF::Reply& reply) {
    askedInVain = platform::now();
    NetProcessF::CheckStandardError(reply.error, reply.text);
}

}  // namespace

bool MainScrF::eventsAreDue() {
    // The absolute value also ends the wait when the clock is set back by more than a minute; a
    // plain difference would stay below 60 seconds until the clock had caught up.
    if (std::chrono::abs(platform::now() - askedInVain) < 60s) return false;
    // With events from meeting 100, meeting 101 asks again from race 2 on; a count of 0 asks
    // without waiting for a race.
    return gEventRacCount == 0 || (RaceF::gRAICount != gEventRacCount && RaceF::gRAIRacNo > 1);
}

void MainScrF::forgetEvents() {
    gEventRacCount = 0;
    askedInVain = {};
}

void NetProcessF::addEventsRequests() {
    addRequests({
        {.code = "U09",
         .write = UserEvents,
         .done = Result_UserEvents,
         .refused = eventsRefused,
         .failed = eventsFailed},
    });
}
