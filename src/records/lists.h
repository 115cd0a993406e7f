// The ranking lists of the record server, held in memory while they are fresh. Each is one row of the table in
// lists.cpp: what is asked, how the reply is laid out, how long it stays fresh and which prizes go with it.
//
//     RecordList& list = *recordList("UserG1Champ");
//     list.load();  // asks the server when it must; the rows are there with the reply
//     list[1].UserName
#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "frame/table.h"

namespace RecordF {

// Values that a list does not have stay 0 or empty.
struct RecordRow {
    std::int64_t Count = 0;  // the rank, 0 none
    std::int64_t UserID = 0, GRPID = 0;
    std::string FBID, UserName, HorseName, GRPName, DateTime;
    double INT = 0, G1 = 0, G2 = 0, G3 = 0;
    double First = 0, Second = 0, Third = 0, Fourth = 0, Lost = 0;
    double Point = 0, CurPoint = 0, NoofTop = 0, Member = 0, NoofRace = 0, Amount = 0;
    double BetCredits = 0, WinCredits = 0, NetWin = 0, AccWinCredits = 0, NoofWin = 0, Jackpot = 0;
    double NoofStar = 0, ZuvaLevel = 0;
    std::int64_t RacGroup = 0, RaceTime = 0, HOR_No = 0, ResultNo = 0;
};

// Some lists have several parts: one for each race group, series or stage. These are the parts on show.
inline int gRecordUserChamp_RacGroup = 1, gRecordUserChampHistory_RacGroup = 1;
inline int gRecordHorseChamp_RacGroup = 1, gRecordHorseChampHistory_RacGroup = 1;
inline int gRecordGroupChamp_RacGroup = 1, gRecordGroupChampHistory_RacGroup = 1;
inline int gRecordRaceSeries_No = 1;
inline int gRecordCoinChampNo = 1;  // 1 preliminaries, 2 semi-finals, 3 finals
inline constexpr int kRaceSeries = 9, kCoinStages = 3;
inline constexpr int kTimedLevels = 100;  // the rows of "ZuvaRecordTime", by level

struct RecordList {
    enum Ask { device, user, club, cursor, part };  // the request's fields after version and language

    struct Text {
        std::string RecordRow::*column;
        bool isName;  // sent in the UTF-8 hex form
    };
    using Layout = std::vector<std::variant<std::int64_t RecordRow::*, double RecordRow::*, Text>>;

    enum Shape {
        counted,   // field 0 is the number of rows
        paged,     // field 0 is where the next page starts; 0: this is the last one
        ownFirst,  // the player's totals, then as `counted`
        jackpots,  // the shares of the first ranks, then as `counted`
        byLevel,   // as `counted`, with its level in front of each row
        coinStage  // as `counted`, then the stage's figures and the player's own row
    };

    struct Freshness {
        enum Rule { race, meeting, minutes, timeOfDay, stage } rule;
        int staleFromRace = 0;  // a new race makes the list stale only from this race of a meeting on
        int minutesKept = 0;
        const char* until = "";
    };

    enum Own { asSent, rowOne, recordRank, clubRank };  // what the row with the player's id is used for
    enum Logout { forgotten, kept, keptForSamePlayer };

    std::string_view name;
    std::string_view code;
    std::vector<Ask> asks{device};
    Shape shape = counted;
    Layout layout;
    Freshness fresh;
    int* shownPart = nullptr;  // the part on show, if the list has parts; the reply of each part is kept
    int prizeEvent = 0;
    Own own = asSent;
    struct {
        int whileEventRuns = 0, otherwise = 0;
    } fewestRows{};  // empty rows are added up to this number, so that every prize has a row
    Logout atLogout = forgotten;

    struct Stamp {
        int RefreshRacNo = 0;
        std::int64_t RefreshCount = 0;
        std::string RefreshTime;
        std::string RecordStr;  // the reply, for lists in parts only
    };
    Slots<Stamp, kRaceSeries + 1> stamps{};
    std::vector<RecordRow> received{};
    int Start = 0;  // of the next page

    int rows() const { return int(received.size()); }
    const RecordRow& operator[](int row) const;  // from 1
    bool hasMore() const { return shape == paged && !shownPart && Start >= 1; }

    void load(bool lFirst = true);  // false: the next page

    Stamp& stamp() { return stamps[shownPart ? *shownPart : 0]; }
    bool isStale();
    void read(const PubF::Fields& reply);
    void showPrizes() const;
};

std::span<RecordList> recordLists();
RecordList* recordList(std::string_view name);  // nullptr for an unknown name

void forgetRecordLists();
void noticeWhoLoggedIn();

}  // namespace RecordF

namespace NetProcessF {
void addRecordRequests();
}
