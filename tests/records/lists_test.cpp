/*
 * Google Test checks of the record lists: the requests they send, how replies become rows, when
 * those rows go stale, and the prizes beside the ranks. The Lists fixture sets the player, the
 * clock and the current race in global variables. A test then makes a list load, compares the
 * fields of the pending request, feeds in a reply through receive and looks at the rows. Because a
 * list judges its age by the race and time at which its reply came, the order of inRace, at and
 * answer within a test decides the result.
 */
#include "records/lists.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

#include "frame/utf8_hex.h"
#include "net/numbered.h"
#include "net/replies.h"
#include "practice/examples.h"
#include "race/calendar/coin_championship.h"
#include "records/prizes.h"
#include "rivals.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/club.h"
#include "world/events.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"
#include "world/race_events.h"

namespace {

using namespace RecordF;
using namespace PubF;

constexpr std::int64_t me = 9'007'199'254'740'993;  // a double cannot hold this number exactly

// Builds the fields one at a time by recursion, so zeros(3) equals fieldList(0, 0, 0) and zeros(0)
// adds nothing. The count must not be negative, as the recursion ends only at 0.
std::string zeros(int count) {
    return count == 0 ? "" : fieldList(0) + zeros(count - 1);
}

// Google Test constructs the fixture anew for every test, so the constructor puts these globals
// back to known values. Other globals that a test changes, such as gGRPID or the prize strings,
// are not reset here.
struct Lists : testing::Test {
    Lists() {
        gLang = 2;
        gDeviceType = 7;
        TxtF::Init_Language();
        NetProcessF::addRecordRequests();
        gUserID = me;
        gUserName = "Robin";
        FacebookF::gFBMeID = "my picture";
        at("12:00:00");
        inRace(1000, 7);
    }
    // Takes a time on the server's clock in May 2026 and sets the device clock gServerDiffSec
    // behind it. With a difference of 7200, 00:15:00 on day 01 becomes 22:15:00 on 2026/04/30. Set
    // gServerDiffSec before the call, since a later change does not move the clock again.
    static void at(const std::string& time, const std::string& day = "01") {
        platform::setClock(StrToDate("2026/05/" + day + ' ' + time) -
                           std::chrono::seconds(NetProcessF::gServerDiffSec));
    }
    static void inRace(std::int64_t meeting, int race) {
        RaceF::gRAICount = meeting;
        RaceF::gRAIRacNo = race;
    }
    static RecordList& list(std::string_view name) { return *recordList(name); }
    // Tells whether load began a request, by clearing the global flag first and reading it
    // afterwards. A true result leaves the request pending, and the test has to answer it or let
    // it fail. With first set to false, load is asked for the next page instead of the first.
    static bool asks(std::string_view name, bool first = true) {
        NetProcessF::gNetProcessStart = false;
        list(name).load(first);
        return NetProcessF::gNetProcessStart;
    }
    // Cuts off everything up to and including the version and language fields, so that tests
    // compare only what the list itself adds. The wire code may carry a letter that the reply's
    // code lacks: UserG1Champ asks as D02A and is answered as D02.
    static std::string sent(std::string_view wireCode) {
        return getRight(NetProcessF::requestSentAs(wireCode)->write(), fieldList(gVersion, gLang));
    }
    // Hands in a successful reply: the empty first field is where a failed one carries a letter
    // such as E. No request has to be pending, so tests also use this to fill a list directly.
    static RecordList& answer(std::string_view name, const std::string& fields) {
        receive(std::string(list(name).code), fieldList("") + fields);
        return list(name);
    }
    // Expects that the list asks, then answers it. The expectation does not stop the test, so a
    // list that wrongly stayed silent still gets its rows and the later checks run too.
    static RecordList& fetch(std::string_view name, const std::string& fields = fieldList(0)) {
        EXPECT_TRUE(asks(name)) << name;
        return answer(name, fields);
    }
    static void runs(int event, const std::string& from, const std::string& to) {
        gRaceEvents_StartDate[event] = "2026/05/01 " + from;
        gRaceEvents_EndDate[event] = "2026/05/01 " + to;
    }
};

// Writes the twelve columns of a UserG1Champ or UserWorld row: rank, three fields for the player,
// then eight numbers, of which wins is the first and lands in G1. The name goes out encoded and
// the picture as plain text. A wrong number of zeros would shift the rows that follow.
std::string g1Row(int rank, std::int64_t player, const std::string& name, int wins = 0) {
    return fieldList(rank, player, "picture " + name, gStrToUTF8(name), wins) + zeros(7);
}

// The globals get small values so that a misplaced field shows up in the comparison. The 7 is
// gDeviceType and not the race number, which happens to be 7 as well: a later test moves to race 8
// and still expects 7 here.
TEST_F(Lists, PutTheirOwnFieldsWhereTheServerExpectsThem) {
    gGRPID = 55;
    gRecordUserChamp_RacGroup = gRecordHorseChamp_RacGroup = gRecordGroupChamp_RacGroup = 2;
    gRecordUserChampHistory_RacGroup = gRecordHorseChampHistory_RacGroup = gRecordGroupChampHistory_RacGroup = 3;
    gRecordRaceSeries_No = 4;
    gRecordCoinChampNo = 2;
    const std::string cases[][3] = {{"UserNoofG1", "D01", fieldList(7, 1)},
                                    {"UserG2Champ", "D32A", fieldList(7, me, 1)},
                                    {"UserChamp", "D03B", fieldList(7, me, 0, 2)},
                                    {"UserChampHistory", "D03H", fieldList(7, 3)},
                                    {"HorseChamp", "D09A", fieldList(7, 0, 2)},
                                    {"HorseChampHistory", "D09H", fieldList(3, 7)},
                                    {"GroupChamp", "D13A", fieldList(7, 55, 0, 2)},
                                    {"GroupChampHistory", "D13H", fieldList(3, 7)},
                                    {"GroupG1Champ", "D12", fieldList(7, 55, 1)},
                                    {"HorseRaceSeries", "D08", fieldList(4, 7)},
                                    {"UserAccBet", "D16A", fieldList(7, me)},
                                    {"CoinChamp", "D26", fieldList(7, me, 2)},
                                    {"CurBet", "D25", fieldList(7)}};
    for (const auto& [name, wireCode, fields] : cases) {
        EXPECT_TRUE(asks(name));
        EXPECT_EQ(sent(wireCode), fields) << name;
    }
}

// The names of the row's columns that hold numbers above 100, in the order of these numbers.
std::string columnsOf(const RecordRow& row) {
    // clang-format off
    const std::pair<const char*, std::string> columns[] = {
        {"Count", CStr(row.Count)}, {"UserID", CStr(row.UserID)}, {"GRPID", CStr(row.GRPID)}, {"FBID", CStr(row.FBID)},
        {"UserName", CStr(row.UserName)}, {"HorseName", CStr(row.HorseName)}, {"GRPName", CStr(row.GRPName)},
        {"DateTime", CStr(row.DateTime)}, {"INT", CStr(row.INT)}, {"G1", CStr(row.G1)}, {"G2", CStr(row.G2)},
        {"G3", CStr(row.G3)}, {"First", CStr(row.First)}, {"Second", CStr(row.Second)}, {"Third", CStr(row.Third)},
        {"Fourth", CStr(row.Fourth)}, {"Lost", CStr(row.Lost)}, {"Point", CStr(row.Point)},
        {"CurPoint", CStr(row.CurPoint)}, {"NoofTop", CStr(row.NoofTop)}, {"Member", CStr(row.Member)},
        {"NoofRace", CStr(row.NoofRace)}, {"Amount", CStr(row.Amount)}, {"BetCredits", CStr(row.BetCredits)},
        {"WinCredits", CStr(row.WinCredits)}, {"NetWin", CStr(row.NetWin)}, {"AccWinCredits", CStr(row.AccWinCredits)},
        {"NoofWin", CStr(row.NoofWin)}, {"NoofStar", CStr(row.NoofStar)}, {"ZuvaLevel", CStr(row.ZuvaLevel)},
        {"RacGroup", CStr(row.RacGroup)}, {"RaceTime", CStr(row.RaceTime)}, {"HOR_No", CStr(row.HOR_No)},
        {"ResultNo", CStr(row.ResultNo)},
    };
    // clang-format on
    std::multimap<int, std::string> filled;
    // The replies carry numbers from 101 up, so a value above 100 marks a column that was filled.
    // The multimap sorts by that number, which puts the names in the order of the fields in the
    // reply, whatever their order in the table above.
    for (const auto& [name, value] : columns)
        if (Val(value) > 100) filled.emplace(int(Val(value)), name);
    std::string names;
    for (const auto& [number, name] : filled) names += (names.empty() ? "" : " ") + name;
    // Shortens the usual runs of columns to one word. The places must be replaced before the
    // results, because the third run already contains the word "places". A run in the wrong order
    // is left as it is and makes the comparison fail.
    for (const auto& [run, word] : {std::pair<std::string, const char*>{"UserID FBID UserName", "player"},
                                    {"First Second Third Fourth Lost", "places"},
                                    {"INT G1 G2 G3 places", "results"}})
        if (const std::size_t at = names.find(run); at != std::string::npos) names.replace(at, run.size(), word);
    return names;
}

// Each list gets one row of rising numbers, and the names of the filled columns must come out in
// the layout's order. Seventeen numbers suffice for the longest row, GroupChamp: three for rank
// and club, three for the player, two for points and nine for results. Shorter layouts leave the
// rest unread.
TEST_F(Lists, ReadEveryFieldIntoItsColumn) {
    const std::pair<std::vector<std::string>, const char*> layouts[] = {
        {{"UserG1Champ", "UserG1ChampHistory", "UserWorld", "UserWorldHistory"}, "Count player G1 G2 G3 places"},
        {{"UserNoofG1"}, "Count player results"},
        {{"UserG2Champ", "UserG2ChampHistory"}, "Count player G2 G3 places"},
        {{"UserChamp"}, "Count player Point CurPoint results"},
        {{"UserChampHistory"}, "Count player Point results"},
        {{"UserTopTrainer"}, "player results RacGroup"},
        {{"UserTopTrainerCur", "UserTopTrainerPrev"}, "player results"},
        {{"UserNoofTopTrainer", "HorseNoofTopHorse"}, "player NoofTop"},
        {{"UserFullWin"}, "DateTime player RacGroup"},
        {{"HorseRaceSeries"}, "DateTime player HorseName"},
        {{"UserZuvaLevel"}, "Count player NoofStar ZuvaLevel"},
        {{"ZuvaChamp", "ZuvaOnlineChamp"}, "Count player Point places"},
        {{"ZuvaChampHistory", "ZuvaOnlineChampHistory"}, "player Point places"},
        {{"ZuvaRecordTime"}, "RaceTime player HOR_No ResultNo"},
        {{"HorseChamp"}, "Count HorseName player Point CurPoint results"},
        {{"HorseChampHistory"}, "Count HorseName player Point results"},
        {{"HorseTopHorse"}, "player HorseName results RacGroup"},
        {{"HorseTopHorseCur", "HorseTopHorsePrev"}, "player HorseName results"},
        {{"HorseKing"}, "HorseName player NoofRace Amount results"},
        {{"HorseKingHistory"}, "Count HorseName player NoofRace Amount results"},
        {{"UserBet", "UserBetHistory"}, "DateTime player BetCredits WinCredits NetWin"},
        {{"UserAccBet", "UserAccBetHistory"}, "player AccWinCredits NoofWin"},
        {{"CurBet"}, "player Point"},
        {{"GroupG1Champ", "GroupG1ChampHistory"}, "Count GRPID GRPName player G1 G2 G3 places"},
        {{"GroupChamp"}, "Count GRPID GRPName player Point CurPoint results"},
        {{"GroupChampHistory"}, "Count GRPID GRPName player Point results"},
        {{"GroupTopGroup"}, "GRPID GRPName player results RacGroup"},
        {{"GroupTopGroupCur", "GroupTopGroupPrev"}, "GRPID GRPName player results"},
        {{"GroupNoofG1"}, "Count GRPID GRPName player Member results"},
        {{"CoinChamp"}, "Count player Point G1 G2 G3 places"},
        {{"CoinChampHistory"}, "player Point G1 G2 G3 places"},
    };
    // The fields before the first row, in the lists that have more than one of them.
    const std::map<std::string, std::string> leads{
        {"UserAccBet", fieldList(0, 0, 1)}, {"CurBet", fieldList(0, 1)}, {"ZuvaRecordTime", fieldList(1, 1)}};
    std::size_t tried = 0;
    for (const auto& [names, columns] : layouts) {
        for (const std::string& name : names) {
            RecordList& read =
                answer(name, (leads.contains(name) ? leads.at(name) : fieldList(1)) + numbered(101, 117));
            // Row 1 of UserAccBet is the player's own, made from the totals at the head of the
            // reply, so the first row that was sent is row 2.
            EXPECT_EQ(columnsOf(read[name == "UserAccBet" ? 2 : 1]), columns) << name;
            ++tried;
        }
    }
    // Makes the test fail when a list is added without a layout above.
    EXPECT_EQ(tried, recordLists().size());
}

// If the game and the practice server disagreed about the number of columns, all rows after the first would shift.
TEST_F(Lists, AllReadWhatThePracticeServerWrites) {
    practice::World world({}, "2026/05/01 19:00:00");
    const practice::Example veteran{world, practice::veteranPlayer(world, "Robin")};
    // The practice server answers for the veteran, so the game must take the same player for its
    // own when it reads the replies.
    gUserID = veteran.player.id;
    int answered = 0;
    for (const practice::Family* family : practice::families()) {
        for (const practice::Row& row : family->rows) {
            const NetProcessF::Request* request = NetProcessF::requestSentAs(row.code);
            // The practice server also has rows for which the game has no request, and these are
            // passed over.
            if (!request) continue;
            practice::FieldList reply;
            reply.addAll(practice::ask(row, veteran));
            receive(std::string(request->code), reply.list);
            ++answered;
        }
    }
    // Guards against a loop that skips too much and checks nothing. The number equals that of the
    // list names in the layouts of the test above.
    EXPECT_EQ(answered, 44);
    for (const RecordList& one : recordLists()) {
        // The second row is looked at because a wrong column count leaves the first one intact and
        // shows from the second on.
        EXPECT_NE(one[2].UserID, 0) << one.name;
        for (const RecordRow& row : one.received) {
            if (row.UserID == 0 && row.UserName.empty()) continue;
            const practice::Owner* owner = practice::owner(world, row.UserID);
            // A shifted row would hold some other number as its UserID, for which there is no
            // owner. This has to be an ASSERT, since the pointer is used on the next line.
            ASSERT_TRUE(owner) << one.name;
            EXPECT_EQ(row.UserName, owner->name) << one.name;
            // The wins by grade must add up to the first places. The lists left out have no column
            // for at least one of the grades: UserG2Champ lacks G1, and the Zuva lists with places
            // lack all three.
            if (row.First > 0 && !one.name.starts_with("Zuva") && !one.name.starts_with("UserG2")) {
                EXPECT_EQ(row.G1 + row.G2 + row.G3, row.First) << one.name;
            }
        }
    }
}

TEST_F(Lists, ComeInPagesAndShowThePlayersRankInTheFirstRow) {
    // The leading 51 is the start of the next page. The row with rank 0 is the player's own. The
    // other row belongs to me - 1, which is exactly what a double makes of me, so a comparison in
    // doubles would take both for the same player.
    RecordList& shown = fetch("UserG1Champ", fieldList(51) + g1Row(0, me, "", 3) + g1Row(1, me - 1, "高原", 9));
    EXPECT_EQ(fieldList(shown[1].UserName, shown[1].FBID, shown[1].Count), fieldList("Robin", "my picture", 0));
    EXPECT_EQ(shown[2].UserName, "高原");
    EXPECT_TRUE(shown.hasMore());
    EXPECT_FALSE(asks("UserG1Champ"));

    EXPECT_TRUE(asks("UserG1Champ", false));
    EXPECT_EQ(sent("D02A"), fieldList(7, me, 51));
    // The second page contains the player at rank 17, so row 1 takes over that rank and picture
    // but keeps its name and its 3 wins. The last row breaks off after two fields and still
    // counts, as row 4. The leading 0 says that no page follows.
    answer("UserG1Champ", fieldList(0) + g1Row(17, me, "Ranked", 4) + fieldList(18, 5));
    EXPECT_EQ(fieldList(shown[1].Count, shown[1].FBID, shown[1].UserName, shown[1].G1),
              fieldList(17, "picture Ranked", "Robin", 3));
    EXPECT_EQ(shown[4].UserID, 5);
    EXPECT_FALSE(shown.hasMore() || asks("UserG1Champ") || asks("UserG1Champ", false));

    inRace(1000, 8);
    // A new race makes the rows stale, so even a request for the next page drops them and begins
    // again at 1.
    EXPECT_TRUE(asks("UserG1Champ", false));
    EXPECT_EQ(fieldList(shown.rows(), shown.Start), fieldList(0, 1));
    // An unreadable reply ends the loading: Start falls to 0, and the list neither asks again at
    // once nor sets off a retry.
    receive("D02", "no separator");
    EXPECT_EQ(shown.Start, 0);
    EXPECT_FALSE(asks("UserG1Champ") || NetProcessF::gConnectRetry);
}

// Every case starts from rows received in race 7 of meeting 1000. UserWorld turns stale with race
// 8 of that meeting, whereas UserTopTrainer lasts through race 60 and until race 3 of the next
// one. The lists ending in Prev already change at race 2 of the next meeting.
TEST_F(Lists, GoStaleWhenNewRacesAreRun) {
    struct Case {
        const char* name;
        int meeting, race;
        bool stale;
    };
    for (const auto& [name, meeting, race, stale] : std::initializer_list<Case>{{"UserWorld", 1000, 8, true},
                                                                                {"UserWorld", 1001, 2, false},
                                                                                {"UserWorld", 1001, 3, true},
                                                                                {"UserWorld", 1001, 7, false},
                                                                                {"UserTopTrainer", 1000, 60, false},
                                                                                {"UserTopTrainer", 1001, 2, false},
                                                                                {"UserTopTrainer", 1001, 3, true},
                                                                                {"UserTopTrainerPrev", 1001, 1, false},
                                                                                {"UserTopTrainerPrev", 1001, 2, true},
                                                                                {"HorseTopHorsePrev", 1001, 2, true},
                                                                                {"GroupTopGroupPrev", 1001, 2, true}}) {
        inRace(1000, 7);
        // The reply has to come between the two calls of inRace, as the list remembers the race in
        // which it was answered. It also settles a request left pending by the previous case.
        answer(name, fieldList(0));
        inRace(meeting, race);
        EXPECT_EQ(asks(name), stale) << name << ' ' << meeting << ' ' << race;
    }
}

TEST_F(Lists, GoStaleAtSetTimesOnTheServersClock) {
    NetProcessF::gServerDiffSec = 7200;
    // A case holds the list, the time of the reply on day 01, and the day and time until which the
    // rows stay fresh. Some lists have a fixed hour: HorseChampHistory received at 00:20, just
    // after the daily 00:15, lasts until 00:15 on day 02. Others have a span, such as ten minutes
    // for ZuvaChamp and thirty for UserBet.
    const std::string cases[][4] = {
        {"UserG1ChampHistory", "00:10:00", "01", "00:15:00"}, {"HorseChampHistory", "00:20:00", "02", "00:15:00"},
        {"ZuvaRecordTime", "07:50:00", "01", "08:15:00"},     {"ZuvaRecordTime", "08:20:00", "02", "08:15:00"},
        {"ZuvaChamp", "12:00:00", "01", "12:10:00"},          {"UserZuvaLevel", "12:00:00", "01", "13:00:00"},
        {"UserAccBet", "12:00:00", "01", "13:00:00"},         {"UserBet", "10:00:00", "01", "10:30:00"}};
    for (const auto& [name, received, day, until] : cases) {
        at(received);
        answer(name, fieldList(0));
        at(until, day);
        EXPECT_FALSE(asks(name)) << name;
        // One second past the limit: "00:15:00" is cut to "00:15:0" and gets a 1. This works only
        // while the limits in the table end in 0.
        at(Left(until, 7) + '1', day);
        EXPECT_TRUE(asks(name)) << name;
    }
    at("10:00:00");
    answer("UserBet", fieldList(0));
    // Forty minutes exceed the thirty that UserBet is given above, yet in race 2 of a new meeting
    // it does not ask.
    at("10:40:00");
    inRace(1001, 2);
    EXPECT_FALSE(asks("UserBet"));
}

TEST_F(Lists, AreAskedForAgainAfterAFailedRefresh) {
    fetch("UserWorld", fieldList(1) + g1Row(1, 5, "Five"));
    inRace(1000, 8);
    EXPECT_TRUE(asks("UserWorld"));
    receive("D22", fieldList("E", 1));
    // By the rule tested above, UserWorld would not ask during the first races of a new meeting.
    // After the error it must ask all the same, or the player would be left with the outdated
    // rows.
    inRace(1001, 1);
    EXPECT_TRUE(asks("UserWorld"));
}

TEST_F(Lists, KeepTheRowsOfEachRaceGroupAndSeries) {
    gRaceEvents_GiftList[4] = "1~1~500~0~N~N~0~0~";
    // The head says that a page follows at 51. The row has sixteen columns: the rank, the horse's
    // name and fourteen zeros.
    RecordList& horses = fetch("HorseChamp", fieldList(51, 1, "First Group") + zeros(14));
    gRecordHorseChamp_RacGroup = 2;
    fetch("HorseChamp");
    gRecordHorseChamp_RacGroup = 1;
    // The call of asks must come first, because loading is what brings back the rows kept for
    // group 1. Once they are back, no further page is offered, although the first reply had
    // announced one.
    EXPECT_FALSE(asks("HorseChamp") || horses.hasMore());
    EXPECT_EQ(fieldList(horses.rows(), horses[1].HorseName, listedPrize(1).Credits), fieldList(1, "First Group", 500));
    inRace(1000, 8);
    EXPECT_TRUE(asks("HorseChamp"));
    EXPECT_EQ(sent("D09A"), fieldList(7, 0, 1));

    RecordList& series = fetch("HorseRaceSeries", fieldList(1, utf8Hex("2026/01/02"), 5, "", "Five", "Its Horse"));
    for (const char* error : {"E", "C"}) {
        gRecordRaceSeries_No = 2;
        EXPECT_TRUE(asks("HorseRaceSeries"));
        // The rows of the former series stay until the reply for the new one arrives, and an error
        // then empties the list. A failed series is not kept, so the second pass of the loop asks
        // for it again, while series 1 returns without a request.
        EXPECT_EQ(series.rows(), 1);
        receive("D08", fieldList(error));
        EXPECT_EQ(series.rows(), 0);
        gRecordRaceSeries_No = 1;
        EXPECT_FALSE(asks("HorseRaceSeries"));
        EXPECT_EQ(series[1].DateTime, "2026/01/02");
    }
}

TEST_F(Lists, HaveARowForEveryEntryAndEveryPrize) {
    // The stated count decides, so 3 gives three rows although only two are written out. It is
    // limited by what the reply holds: two billion with one field behind it gives two.
    EXPECT_EQ(answer("UserWorld", fieldList(3) + g1Row(1, 5, "A") + g1Row(2, 6, "B")).rows(), 3);
    EXPECT_EQ(answer("UserWorld", fieldList(2'000'000'000, 1)).rows(), 2);
    // Event number, rows while the event runs, and rows outside it. A running event has a row for
    // every prize even if the reply names fewer players, but twelve entries still give twelve
    // rows.
    const std::tuple<const char*, int, int, int> cases[] = {
        {"UserTopTrainerCur", 10, 10, 3}, {"HorseTopHorseCur", 11, 10, 3}, {"GroupTopGroupCur", 12, 5, 2}};
    for (const auto& [name, event, running, resting] : cases) {
        runs(event, "11:00:00", "13:00:00");
        EXPECT_EQ(answer(name, fieldList(1)).rows(), running);
        // Places count from 1, so the prize array has one element more than there are rows.
        EXPECT_EQ(std::ssize(gRecordGift), running + 1);
        EXPECT_EQ(answer(name, fieldList(12) + zeros(12)).rows(), 12);
        // The clock stands at exactly 12:00:00, so an event that starts at this very second does
        // not count as running yet.
        runs(event, "12:00:00", "13:00:00");
        EXPECT_EQ(answer(name, fieldList(0)).rows(), resting);
    }
}

TEST_F(Lists, SetTheRanksOfThePlayerAndHisClub) {
    answer("UserNoofG1", fieldList(0, 40, me) + zeros(11));
    answer("GroupNoofG1", fieldList(2, 12, 55, "Club", me) + zeros(12));
    // Another club's row follows in a second reply. Its rank of 13 must not replace the 12 of the
    // player's club.
    answer("GroupNoofG1", fieldList(0, 13, 56, "Club", 5) + zeros(12));
    EXPECT_EQ(fieldList(gUserRecordRank, UserGroupF::gGroupInfo_WorldRank), fieldList(40, 12));
}

TEST_F(Lists, OfBetsShowThePlayersTotalsAndTheJackpots) {
    const auto better = [](std::int64_t id) { return fieldList(id, "picture", "Name", 900, 2); };
    // The head gives the player's totals, 1500 and 7, and the number of rows. These totals win
    // over the 900 and 2 in his ranked row, which supplies only his place and picture. Ranks are
    // counted from the order of the rows, so the third better, in row 4, has rank 3.
    RecordList& won = answer("UserAccBet", fieldList(1500, 7, 3) + better(5) + better(me) + better(6));
    EXPECT_EQ(fieldList(won[1].Count, won[1].AccWinCredits, won[1].NoofWin, won[1].FBID, won[1].UserName, won[4].Count),
              fieldList(2, 1500, 7, "picture", "Robin", 3));
    EXPECT_EQ(gRecordGift.size(), 5u);
    answer("UserAccBet", fieldList(0, 0, 0));
    EXPECT_EQ(fieldList(won.rows(), won[1].Count, won[1].FBID), fieldList(1, 0, "my picture"));

    // Three jackpots come first, then two players. Row 2 combines the player with 88 points and
    // the second pot of 20. The third pot does not appear in row 3, which has no player.
    RecordList& pot = answer("CurBet", fieldList(3, 30, 20, 10, 2, 5, "", "A", 99, 6, "", "B", 88));
    EXPECT_EQ(fieldList(pot.rows(), pot[2].Point, pot[2].Jackpot, pot[3].Jackpot), fieldList(50, 88, 20, 0));
}

TEST_F(Lists, OfLevelTimesHaveARowForEveryLevel) {
    const auto record = [](int level, int time) { return fieldList(level, time, 5, "", "Five", 3, 4); };
    RecordList& times =
        answer("ZuvaRecordTime", fieldList(4) + record(5, 1) + record(101, 2) + record(5, 3) + record(0, 4));
    EXPECT_EQ(fieldList(times.rows(), times[5].RaceTime, times[5].ResultNo, times[1].RaceTime),
              fieldList(100, 3, 4, 0));
}

TEST_F(Lists, OfTheCoinChampionshipGoStaleWithEveryRaceOfTheirStage) {
    using namespace CoinChampF;
    gCCS_Pre_RaceCount = 1000;
    RecordList& stage =
        fetch("CoinChamp", fieldList(1, 1, 5, "", "Five") + zeros(9) + fieldList(16, 1000, 555, 1, 42, 2));
    EXPECT_EQ(fieldList(stage[2].Count, stage[2].UserID, stage[2].Point, stage[2].G1), fieldList(0, me, 42, 2));
    gRecordCoinChampNo = 3;
    // Answers stage 3 with totals but no rows. Its 40 goes into neither of the two player counts,
    // while the 9 replaces the credits. Going back to stage 1 must therefore restore the totals
    // along with the rows.
    fetch("CoinChamp", fieldList(0, 40, 9, 8));
    EXPECT_EQ(fieldList(gCoinChamp_NoofSemPlayer, gCoinChamp_NoofFinalPlayer, gCCS_TotalCredits), fieldList(16, 0, 9));
    gRecordCoinChampNo = 1;
    EXPECT_FALSE(asks("CoinChamp"));
    EXPECT_EQ(fieldList(stage.rows(), gCCS_TotalCredits, gCCS_TotalCoin), fieldList(2, 1000, 555));

    // Stage 1 is held in meeting 1000, so its list ages with the next race. Stage 3 is not, and
    // its list lasts until the meeting changes.
    inRace(1000, 8);
    EXPECT_TRUE(asks("CoinChamp"));
    gRecordCoinChampNo = 3;
    EXPECT_FALSE(asks("CoinChamp"));
    inRace(1001, 1);
    EXPECT_TRUE(asks("CoinChamp"));
}

TEST_F(Lists, AreForgottenAtALogoutExceptForEight) {
    const auto stillFresh = [] {
        std::set<std::string_view> names;
        for (RecordList& one : recordLists())
            if (!one.isStale()) names.insert(one.name);
        return names;
    };
    // Records the present player before the lists are filled. The second call then finds the same
    // one and keeps the eight lists, and only the call after the change of gUserID finds another.
    noticeWhoLoggedIn();
    for (const RecordList& one : recordLists()) fetch(one.name);
    forgetRecordLists();
    noticeWhoLoggedIn();
    std::set<std::string_view> kept{"UserG2Champ",       "UserG2ChampHistory", "UserTopTrainerPrev",
                                    "HorseTopHorsePrev", "GroupTopGroupPrev",  "CurBet",
                                    "CoinChamp",         "CoinChampHistory"};
    EXPECT_EQ(stillFresh(), kept);
    gUserID = 5;  // UserG2Champ and CoinChamp hold the former player's own row
    noticeWhoLoggedIn();
    kept.erase("UserG2Champ");
    kept.erase("CoinChamp");
    EXPECT_EQ(stillFresh(), kept);
}

TEST_F(Lists, PrizesAreReadForEachRangeOfPlaces) {
    using namespace TxtF;
    // A range holds first and last place, credits, coins, two flags with optional item counts,
    // coupons and horses, each horse having its name in the middle of three fields. Later ranges
    // override earlier ones: place 3 gets 7 credits and place 1 gets 8, from a range that starts
    // far below zero and breaks off early. The range from 5 to 4 changes nothing, so place 5 keeps
    // 50000.
    gRaceEvents_GiftList[2] =
        "1~2000000000~50000~10~N~N~0~0~"
        "3~3~7~0~Y~2~0~0~0~1~Y~0~0~0~4~5~2~x~" +
        gStrToUTF8("高原") +
        "~x~x~Second~x~"
        "5~4~1~1~N~N~0~0~0~9~1~1~N~N~0~0~-2000000000~1~8~";
    // Only five places are built although the first range reaches two billion. Place 6 and the
    // unused element 0 therefore have no credits.
    Push_GiftList(2, 5);
    EXPECT_EQ(fieldList(listedPrize(1).Credits, listedPrize(2).Coin, listedPrize(3).Credits, listedPrize(5).Credits,
                        listedPrize(6).Credits, gRecordGift[0].Credits),
              fieldList(8, 10, 7, 50000, 0, 0));
    EXPECT_EQ(listedPrize(3).ItemList, Training_Food[1] + " x 2\r" + Training_Food[18] + " x 1\r" + Horse_Item[4] +
                                           " x 4\r" + User_JockeyCoupon + " x 5\r");
    EXPECT_EQ(listedPrize(3).HorseList, "1. 高原\r2. Second\r");
    Push_GiftList(2, -1);
    EXPECT_TRUE(gRecordGift.empty());
}

TEST_F(Lists, CoinChampionshipPrizesAreCountedInSinglePrecision) {
    CoinChampF::gCCS_TotalCredits = 1000;
    CoinChampF::gCCS_TotalCoin = 555;
    gTopTrainerCredits = {0, 100, 50, 5};
    std::string coins, diamonds, earlier;
    for (int place = 1; place <= 11; ++place) {
        coins += CStr(coinChampionshipPrize(3, place).Credits) + ' ';
        diamonds += CStr(coinChampionshipPrize(3, place).Coin) + ' ';
        earlier += CStr(coinChampionshipPrize(1, place).Credits) + ' ';
    }
    EXPECT_EQ(coins, "500 250 100 50 30 30 10 10 10 10 0 ");
    // Fractions are cut off and not rounded: half of 555 is 277.5 and gives 277, and a quarter is
    // 138.75 and gives 138.
    EXPECT_EQ(diamonds, "277 138 55 27 16 16 5 5 5 5 0 ");
    EXPECT_EQ(earlier, "200 100 50 5 5 5 2 2 2 2 0 ");
    // As a float, 123,456,789 becomes 123,456,792, because floats of this size are 8 apart. Half
    // of that is 61,728,396, whereas exact arithmetic would give 61,728,394.
    CoinChampF::gCCS_TotalCredits = 123'456'789;
    EXPECT_EQ(coinChampionshipPrize(3, 1).Credits, 61'728'396);
}

}  // namespace
