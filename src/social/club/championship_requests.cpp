/*
 * Handles the club's cup and its challenges to other clubs, from the decision whether to fetch to
 * the storing of replies and the messages for refusals. The Prepare functions show a screen at
 * once if the kept data is still good, and otherwise start a request whose result opens it.
 * Bookings are held as numbers of meetings, with 0 for none. Requests that change something take
 * their values from the shared gGroupTemp and gInput variables, which must keep those values until
 * the reply has been handled, as the results use them again.
 */
#include "social/club/championship_requests.h"

#include <algorithm>

#include "frame/tell.h"
#include "net/field_reader.h"
#include "social/club/club_requests.h"
#include "world/meeting_clock.h"

using namespace PubF;
using MsgBoxF::tell;
using RaceF::gNoofRaceList, RaceF::gRAICount, RaceF::gRAIRacNo;

namespace UserGroupF {
namespace {

// Remembers the club of the last call and, when it differs, forgets the standings and marks all
// three kinds of data as not fetched. Each Prepare function calls this before it judges whether
// its data is current.
void dropOtherChampionship() {
    static std::int64_t keptFor = 0;
    if (std::exchange(keptFor, gGRPID) == gGRPID) return;
    gGroupChampIn.clear();
    gGroupChampIn_Refresh = gGroupChampFightDetail_Refresh = {};
    gGroupChampFightList_Refresh = false;
}

// Sets the screen only for current data. Otherwise the present one stays until the result sets the
// new one, so old figures are not shown meanwhile.
void showOrFetch(bool current, Screen screen, std::string_view request) {
    if (!current) return NetProcessF::startRequest(request);
    gUserGroupInfo = screen;
}

}  // namespace

// Notes what the data is about, the meeting and race at which it came, and whether the last race
// was over by then.
Fetched Fetched::now(std::int64_t of) {
    return {of, gRAICount, gRAIRacNo, RaceF::raceIsOver(of, gNoofRaceList)};
}

// Data that came after the last race stays good for good. Before that it lasts for one race:
// fetched at race 3, it is out of date once the race number is 4, and also at race 3 of another
// meeting.
bool Fetched::upToDate(std::int64_t wanted) const {
    return of == wanted && (afterTheLast || (meeting == gRAICount && race == gRAIRacNo));
}

// Without a cup there is nothing to compare, so whatever is kept will do.
bool standingsAreOfThisCup() {
    return gGroupInfo_ChampIn_Count == 0 || gGroupChampIn_Refresh.of == gGroupInfo_ChampIn_Count;
}

void PrepareChampInList() {
    dropOtherChampionship();
    const std::int64_t cup = gGroupInfo_ChampIn_Count;
    // Results change the standings only once the cup has begun, so until then it is enough that
    // they are of the same cup. At meeting 120 a cup at 120 has begun and one at 121 has not.
    const bool begun = cup != 0 && cup <= gRAICount;
    const bool current = begun ? gGroupChampIn_Refresh.upToDate(cup) : standingsAreOfThisCup();
    showOrFetch(current, standingsScreen, "N16");
}

void PrepareChampFightList() {
    dropOtherChampionship();
    // The list is kept for one race number only; the next race makes it out of date.
    if (gGroupChampFightList_Refresh_RacNo != gRAIRacNo) gGroupChampFightList_Refresh = false;
    showOrFetch(gGroupChampFightList_Refresh, challengesScreen, "N18");
}

void PrepareChampFightDetail() {
    dropOtherChampionship();
    showOrFetch(gGroupChampFightDetail_Refresh.upToDate(gGroupInfo_ChampFight_Count), challengeScreen, "N22");
}

// Does two things: counts the picked members and writes their numbers to
// gGroupTempChampFight_MemberList, with commas between them and none in front. Picks 12, 7 and 30
// give "12,7,30" and 3. The list is rebuilt at each call, so it is only as new as the last call.
int CheckSelectMember() {
    gGroupTempChampFight_MemberList.clear();
    int picked = 0;
    for (int position = 1; position <= gGroupMembers.rows(); ++position) {
        const int row = memberAt(position);
        if (gGroupMember_Select[row])
            gGroupTempChampFight_MemberList += (picked++ > 0 ? "," : "") + CStr(gGroupMember_UserID[row]);
    }
    return picked;
}

}  // namespace UserGroupF

namespace NetProcessF::club {
namespace {

using namespace UserGroupF;

// Shared by the cup and the challenge, whose count comes in by reference. The start times are
// looked up after the new number is stored, not before.
void book(std::int64_t& count, std::int64_t meeting) {
    count = meeting;
    findStartTimes();
}

// ---- Within the club

std::string GroupChampInAdd() {
    return change(1, gGroupTempChampIn_Count);
}

// Books the meeting that was asked for, as the reply is not read. Until then
// gGroupTempChampIn_Count must not change.
void Result_GroupChampInAdd(const Reply&) {
    book(gGroupInfo_ChampIn_Count, gGroupTempChampIn_Count);
    gGroupChampSelectTime = noTime;
}

// Used for entering and for leaving the cup. Being out of the club is dealt with first, and the
// loss of the leader's rights only if that was not the case.
void entryRightsRefused(const Reply& reply) {
    enum { notLeader = 3 };
    if (!outOfClub(reply) && reasonOf(reply) == notLeader) noLongerLeader(reply, "Group_LeaderRegisterChampIn");
}

void entryRefused(const Reply& reply) {
    // The names stand for 4, 5 and 6. Reasons 1 to 3 go to entryRightsRefused() through the
    // default case, and a reason outside 1 to 6 changes nothing.
    enum { seasonBegun = 4, cupBooked, clashBooked };
    const int reason = reasonOf(reply);
    if (reason < 1 || reason > clashBooked) return;
    gGroupChampSelectTime = noTime;
    switch (reason) {
        case seasonBegun:
            return tell("Group_ChampPeriodStart");
        case cupBooked:
            // Field 1 of this refusal has the meeting of the cup already booked, so the device
            // takes over the booking it did not know of.
            book(gGroupInfo_ChampIn_Count, ArrayInt64(reply.fields, 1));
            return tell("Group_ChampInAlready");
        case clashBooked:
            return tell("Group_ChampFightSetAlready");
        default:
            return entryRightsRefused(reply);
    }
}

void Result_GroupChampInList(const Reply& reply) {
    readRows(gGroupChampIn, reply.fields, 0, 13);
    // Noted for the cup that is booked now; PrepareChampInList() compares with this to decide
    // whether to fetch again.
    gGroupChampIn_Refresh = Fetched::now(gGroupInfo_ChampIn_Count);
    gUserGroupInfo = standingsScreen;
}

std::string GroupChampInDelete() {
    return change(1);
}

// With the count at 0 the kept standings pass standingsAreOfThisCup(), so the screen can stay
// without a new request.
void Result_GroupChampInDelete(const Reply&) {
    gGroupInfo_ChampIn_Count = 0;
    gUserGroupInfo = standingsScreen;
}

// ---- Against another club

void FillGroupChampFightList(const Fields& fields) {
    readRows(gGroupChampFights, fields, 0, 7);
    for (int row = 1; row <= gGroupChampFights.rows(); ++row) {
        // The server sends only the number of the meeting. The text for the start is worked out
        // here once for each row, so drawing the table needs no dates.
        const std::string start = DateToStr(RaceF::getDateTimeFromRacCount(gGroupChampFight_RaceCount[row]));
        gGroupChampFight_RaceCountStr[row] = Left(ServerToClientDate(start), 16);
        // A row that comes without a name gets the name of the player's own club.
        if (gGroupChampFight_GRP_Name1[row].empty()) gGroupChampFight_GRP_Name1[row] = gGroupInfo_Name;
    }
}

// The flag and the race number belong together: without the number, PrepareChampFightList() could
// not tell when the list is out of date.
void Result_GroupChampFightList(const Reply& reply) {
    FillGroupChampFightList(reply.fields);
    gGroupChampFightList_Refresh = true;
    gGroupChampFightList_Refresh_RacNo = gRAIRacNo;
    gUserGroupInfo = challengesScreen;
}

// Sends no stake, since the other club has set it; the member list must have been written by
// CheckSelectMember() just before.
std::string GroupChampFightAccept() {
    return change(1, gGroupTempChampFight_Count, gGroupTempChampFight_GRP_ID, gGroupTempChampFight_MemberList);
}

// Also finishes a new challenge. The stake is taken from the funds on the device by the amounts in
// the input texts, which takeUp() or the stake box has filled.
void Result_GroupChampFightAccept(const Reply&) {
    book(gGroupInfo_ChampFight_Count, gGroupTempChampFight_Count);
    takeFromFunds(ValInt64(gInputChampFight_Credits), ValInt64(gInputChampFight_Coin));
    gGroupChampFightSelectMember = false;
    // Forces a new fetch of the details, so that nothing kept from before the booking is shown.
    gGroupChampFightDetail_Refresh = {};
}

std::string GroupChampFightAdd() {
    return change(1, gGroupTempChampFight_Count, ValInt(gInputChampFight_Credits), ValInt(gInputChampFight_Coin),
                  gGroupTempChampFight_MemberList);
}

// The reply brings the list of challenges, which replaces the kept one; the booking and the
// payment are then the same as for taking one up.
void Result_GroupChampFightAdd(const Reply& reply) {
    FillGroupChampFightList(reply.fields);
    Result_GroupChampFightAccept(reply);
}

void challengeRefused(const Reply& reply) {
    // The names run from 3 to 10. Here 5 is the challenge and 6 the cup, the other way round than
    // in entryRefused(), so the two lists cannot be merged.
    enum { notLeader = 3, seasonBegun, clashBooked, cupBooked, lacksCoins, lacksDiamonds, tooFewMembers, stakeTooLow };
    const int reason = reasonOf(reply);
    if (reason < 1 || reason > stakeTooLow) return;
    // The picker closes for each known reason, before any message. An unknown reason has already
    // returned and leaves it open.
    gGroupChampFightSelectMember = false;
    if (outOfClub(reply)) return;
    switch (reason) {
        case notLeader:
            return noLongerLeader(reply, "Group_LeaderRegisterChampFight");
        case seasonBegun:
            return tell("Group_ChampPeriodStart1");
        case clashBooked:
            // As with the cup, field 1 has the meeting that is already booked, and the device
            // takes it over.
            book(gGroupInfo_ChampFight_Count, ArrayInt64(reply.fields, 1));
            return tell("Group_ChampFightAlready");
        case cupBooked:
            return tell("Group_ChampInSetAlready");
        case lacksCoins:
            return tooFewCoins(reply);
        case lacksDiamonds:
            return tooFewDiamonds(reply);
        case tooFewMembers:
            return tell("Group_ChampFightRegister6Member");
        case stakeTooLow:
            return tell("Group_ChampFightCreditsNotEnough");
    }
}

// Reason 11 belongs to this request alone. It has to be caught here, because challengeRefused()
// ignores reasons above 10.
void takingUpRefused(const Reply& reply) {
    enum { withdrawn = 11 };
    if (reasonOf(reply) != withdrawn) return challengeRefused(reply);
    gGroupChampFightSelectMember = false;
    tell("Group_ChampFightCancel");
}

std::string GroupChampFightDetail() {
    return head(1) + fieldList(gGroupInfo_ChampFight_Count, gGRPID, gLoginCode);
}

void Result_GroupChampFightDetail(const Reply& reply) {
    using Name = FieldReader::Name;
    // Fields 1 and 2 are the stake and 3 to 6 the number and name of the two clubs, so the count
    // of riders is in field 7. The 14 fields of a rider are the nine and the five read in the
    // loop.
    constexpr int countField = 7, width = 14;
    // Riders are appended below, so without this a second reply would add to those of the first.
    gChampFightDetail = {};
    FieldReader read{reply.fields, 1};
    read(gChampFightDetail_Credits, gChampFightDetail_Coin);
    for (ChallengeSide& side : gChampFightDetail) read(side.GRP_ID, Name{side.GRP_Name});

    read.at = countField + 1;
    for (int rows = rowsAnnounced(reply.fields, countField, width); rows > 0; --rows) {
        std::int64_t club = 0;
        ChallengeSide::Rider rider;
        read(club, rider.USR_ID, rider.FBID, Name{rider.USR_Name}, rider.Point, rider.INT, rider.G1, rider.G2,
             rider.G3);
        // These must be read even where they are not shown, as the reader has to stand at the next
        // rider afterwards.
        read(rider.First, rider.Second, rider.Third, rider.Fourth, rider.Lost);
        // Finds the side by the rider's club. A rider of neither club, or one beyond the six that
        // a side can show, is left out.
        const auto hasPlace = [&](const ChallengeSide& side) {
            return side.GRP_ID == club && std::ssize(side.riders) < teamSize;
        };
        if (const auto side = std::ranges::find_if(gChampFightDetail, hasPlace); side != gChampFightDetail.end())
            side->riders.push_back(rider);
    }
    // Noted once the riders are stored. If the last race was over by now, the details are not
    // fetched again for this challenge.
    gGroupChampFightDetail_Refresh = Fetched::now(gGroupInfo_ChampFight_Count);
    gUserGroupInfo = challengeScreen;
}

// Reason 1 has a meaning of its own for this request, so it is tested before the rest goes to the
// common handling.
void detailRefused(const Reply& reply) {
    enum { expired = 1 };
    reasonOf(reply) == expired ? tell("Group_ChampFightRecordExpired") : mayBeOutOfClub(reply);
}

}  // namespace
}  // namespace NetProcessF::club

void NetProcessF::addClubChampionshipRequests() {
    using namespace club;
    // Each entry ties a code to the function that writes the request, the one that takes the reply
    // and the one for a refusal. The two lists share their writer, and the refusals differ because
    // the same number can mean different things.
    addRequests({
        {.code = "N15", .write = GroupChampInAdd, .done = Result_GroupChampInAdd, .refused = entryRefused},
        {.code = "N16", .write = headOfList, .done = Result_GroupChampInList, .refused = mayBeOutOfClub},
        {.code = "N17", .write = GroupChampInDelete, .done = Result_GroupChampInDelete, .refused = entryRightsRefused},
        {.code = "N18", .write = headOfList, .done = Result_GroupChampFightList, .refused = mayBeOutOfClub},
        {.code = "N19", .write = GroupChampFightAdd, .done = Result_GroupChampFightAdd, .refused = challengeRefused},
        {.code = "N21",
         .write = GroupChampFightAccept,
         .done = Result_GroupChampFightAccept,
         .refused = takingUpRefused},
        {.code = "N22", .write = GroupChampFightDetail, .done = Result_GroupChampFightDetail, .refused = detailRefused},
    });
}
