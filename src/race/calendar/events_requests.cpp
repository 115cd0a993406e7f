/*
 * Sends the version, language and device type with request U09 and unpacks the reply into global
 * state: event flags with their dates and gift texts, two counts, and the table that tells which
 * race list each meeting runs. One FieldReader walks through the reply from front to back, so the
 * helpers depend on being called in the order in which the fields arrive. Past race lists are then
 * added from the saved data, and horses and start times are brought up to date from the finished
 * table. eventsAreDue() decides when to ask again, from the meeting noted after the last good
 * reply and the time of the last refusal or failure.
 */
#include "race/calendar/events_requests.h"

#include <algorithm>

#include "frame/constants.h"
#include "frame/saved_data.h"
#include "frame/utf8_hex.h"
#include "net/field_reader.h"
#include "race/calendar/tournament_requests.h"
#include "world/account.h"
#include "world/club.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_events.h"
#include "world/world_tour.h"

namespace {

using namespace PubF;
using namespace std::chrono_literals;
using NetProcessF::FieldReader;
using NetProcessF::readStage;

// When the server last sent no events. It is not asked again for a minute.
DateTime askedInVain{};

// Four weeks, counted in meetings. Saved race lists older than this are not taken back into the
// table.
constexpr int pastListsLast = 4 * RaceF::meetingsInWeek;

// Most groups of the reply begin with a flag that tells whether their other fields follow.
bool readFlag(FieldReader& read, int& flag) {
    // Stores the flag and tests it in one step. A flag other than 1 is still kept in the variable,
    // but the caller then reads no more fields of that group.
    return (flag = read.whole()) == 1;
}

// Returns whether the offer is on.
bool readOffer(FieldReader& read, int& flag, std::string& start, std::string& end, std::string& gift) {
    // When the offer is off, the dates and the gift keep what an earlier reply put there, so the
    // flag must be looked at before them.
    if (!readFlag(read, flag)) return false;
    start = read.date();
    end = read.date();
    gift = PubF::plainText(read.text(), 1000);  // may list every race of a meeting
    return true;
}

// Reads all four fields even when the series number is out of range, or the next group would start
// at the wrong field. A number outside 1 to 9 becomes 0, which stands for no featured series.
void readFeaturedSeries(FieldReader& read, int& series, std::string& horse, int& grade, int& born) {
    series = read.whole();
    if (series < 1 || series > 9) series = 0;
    horse = read.name();
    grade = read.whole();
    born = read.whole();
    // Result_UserEvents() counts its missions in this same variable, and has to set it before it
    // calls readSeries().
    if (series > 0) ++gEventCount2;
}

// Both numbers are cleared before the flag is read, so a reply without this event leaves no series
// featured, although the old dates and names remain.
void readSeries(FieldReader& read) {
    gEVE_Series_No1 = gEVE_Series_No2 = 0;
    if (!readFlag(read, gEVE_Series)) return;
    gEVE_Series_StartDate = read.date();
    gEVE_Series_EndDate = read.date();
    gEVE_Series_Gift = read.text();
    readFeaturedSeries(read, gEVE_Series_No1, gEVE_Series_HHC_Name1, gEVE_Series_HHC_Grade1, gEVE_Series_HHC_Born1);
    readFeaturedSeries(read, gEVE_Series_No2, gEVE_Series_HHC_Name2, gEVE_Series_HHC_Grade2, gEVE_Series_HHC_Born2);
}

// Drops list numbers outside 1 to gRL_Count - 1 without a word. It does not look for a meeting
// that is already in the table.
void addRaceList(std::int64_t meeting, int list) {
    if (list < 1 || list >= RaceF::gRL_Count) return;
    const int row = RaceF::gGroupSchedule.append();
    RaceF::gRGS_RaceCount[row] = meeting;
    RaceF::gRGS_Group[row] = list;
}

// The server may only send the race lists of coming meetings. The game also needs those of the last weeks, for the
// results of horses and bets. So it saves the lists.
void recallPastLists() {
    const std::string saved = SaveDataF::getKey("RGS");
    const Fields known = getData2(saved, gSep);
    // The saved fields alternate between a meeting and its list. A single field left over at the
    // end is ignored.
    for (std::size_t at = 0; at + 1 < known.size(); at += 2) {
        const std::int64_t meeting = ArrayInt64(known, at);
        // If a week had 7 meetings and the current one were 1000, meetings 972 to 999 would be
        // taken back, but neither 971 nor 1000.
        const bool isOver = meeting < RaceF::gRAICount, isRecent = meeting >= RaceF::gRAICount - pastListsLast;
        // Row 0 means that the meeting is not in the table yet. What the server has just sent thus
        // wins over what was saved.
        if (isOver && isRecent && RaceF::gRGS_RaceCount.rowOf(meeting) == 0)
            addRaceList(meeting, ArrayInt(known, at + 1));
    }
    // Saves the whole table, coming meetings included, so that their lists are still known once
    // those meetings are over.
    std::string lists;
    for (int row = 1; row <= RaceF::gGroupSchedule.rows(); ++row)
        lists += fieldList(RaceF::gRGS_RaceCount[row], RaceF::gRGS_Group[row]);
    if (lists == saved) return;
    SaveDataF::SaveKey("RGS", lists);
    SaveDataF::DataSave();
}

void lookAtClockAgain() {
    RaceF::gLastGetRaceNoDate = {};  // another list has other starting times
    RaceF::getCurRaceInfo();
}

void readRaceLists(FieldReader& read) {
    RaceF::gGroupSchedule.clear();
    // The number of pairs comes first. atEnd() stops the loop if the reply holds fewer pairs than
    // it announces.
    for (int pairs = read.whole(); pairs > 0 && !read.atEnd(); --pairs) {
        const std::int64_t meeting = read.wide();
        addRaceList(meeting, read.whole());
    }
    lookAtClockAgain();  // recallPastLists() must know which meetings are over
    recallPastLists();
    // The recalled lists have changed the table, so the clock is looked at once more before the
    // horses and start times below are worked out.
    lookAtClockAgain();
    for (int horse = 1; horse <= gStable.rows(); ++horse)
        gHORRegisterGroup[horse] = RaceF::CheckGroupFromRacCount(gHORRegisterRaceCount[horse]);
    UserGroupF::findStartTimes();
}

std::string UserEvents() {
    return fieldList(gVersion, gLang, gDeviceType);
}

void Result_UserEvents(const NetProcessF::Reply& reply) {
    // Both names are references, so every addition below changes the global count at once. They
    // are set afresh here, or each reply would add to the last one.
    int& gifts = gEventCount1;
    int& missions = gEventCount2;
    // Each comparison counts as 0 or 1: with gFriendBonus 0 and gFirstPay 1, the count starts at
    // 1.
    gifts = (gFriendBonus == 0) + (gFirstPay == 0);
    missions = gDailyOneHorse <= 4;

    FieldReader read{reply.fields};
    read.skip();  // the server's meeting; the one on our own clock counts
    gNewsDate = read.text();
    gBuyHorseEvents_Detail = false;
    if (readFlag(read, gBuyHorseEvents)) {
        gBuyHorseEvents_EndDate = read.date();
        ++gifts;
    }
    // These two groups matter only for the count of gifts, but the end date of one that is on must
    // still be passed over.
    for (int unlisted = 0; unlisted < 2; ++unlisted) {
        if (read.whole() != 1) continue;
        read.skip();  // its end
        ++gifts;
    }
    if (readFlag(read, gRAWHorse)) {
        RaceF::gRAW_CurHorse = read.name();
        RaceF::gRAW_CurHorseEndDate = read.date();
        ++missions;
    }
    missions += readOffer(read, gEVE_BetAmt, gEVE_BetAmt_StartDate, gEVE_BetAmt_EndDate, gEVE_BetAmt_Gift);
    missions +=
        readOffer(read, gEVE_DoublePrize, gEVE_DoublePrize_StartDate, gEVE_DoublePrize_EndDate, gEVE_DoublePrize_Gift);
    std::ranges::replace(gEVE_DoublePrize_Gift, '~', ',');
    gifts += readOffer(read, gEVE_DoubleItem, gEVE_DoubleItem_StartDate, gEVE_DoubleItem_EndDate, gEVE_DoubleItem_Gift);
    readSeries(read);
    for (const int seasonChampionship : {10, 11, 12}) {
        if (read.whole() != 1) continue;
        RecordF::gRaceEvents_StartDate[seasonChampionship] = read.date();
        RecordF::gRaceEvents_EndDate[seasonChampionship] = read.date();
        ++missions;
    }
    readStage(read, CoinChampF::gCCS_RaceCount, CoinChampF::gCCS_Date);
    readStage(read, CoinChampF::gCCS_Sem_RaceCount, CoinChampF::gCCS_Sem_Date);
    readStage(read, CoinChampF::gCCS_Pre_RaceCount, CoinChampF::gCCS_Pre_Date);
    readRaceLists(read);

    // Noted after readRaceLists(), which looks at the clock again. eventsAreDue() compares the
    // current meeting with this one.
    gEventRacCount = RaceF::gRAICount;
    gEventsAreNew = gNewUser == 0;
}

// A refusal starts the minute's wait without a message; a failure starts it too, but also goes to
// the standard error handling.
void eventsRefused(const NetProcessF::Reply&) {
    askedInVain = platform::now();
}

void eventsFailed(const NetProcessF::Reply& reply) {
    askedInVain = platform::now();
    NetProcessF::CheckStandardError(reply.error, reply.text);
}

}  // namespace

bool RaceListF::eventsAreDue() {
    // Taking the absolute difference keeps a clock that was set back from blocking requests for
    // long: an hour back makes 3600 seconds, which is past the wait.
    if (std::chrono::abs(platform::now() - askedInVain) < 60s) return false;
    // 0 means that no reply has come since the start or since forgetEvents(). Otherwise, with
    // lists from meeting 500, it asks again in meeting 501 as soon as gRAIRacNo is 2.
    return gEventRacCount == 0 || (RaceF::gRAICount != gEventRacCount && RaceF::gRAIRacNo > 1);
}

// Clears the wait as well as the meeting, so that the next eventsAreDue() returns true at once.
void RaceListF::forgetEvents() {
    gEventRacCount = 0;
    gEventsAreNew = false;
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
