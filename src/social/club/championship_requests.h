// The two championships of a club. In a cup ("ChampIn" in the names), its members race each other for one meeting. In a
// challenge ("ChampFight"), six of them race six members of another club for one meeting, and for a stake.
#pragma once

#include "social/club/state.h"

namespace UserGroupF {

// Each opens its screen. If the data is out of date, it is fetched first.
void PrepareChampInList();
void PrepareChampFightList();
void PrepareChampFightDetail();

// When the points of a cup or a challenge were fetched. They change with every race of the meeting, and are final after
// its last race.
struct Fetched {
    std::int64_t of = 0;  // the meeting whose points they are
    std::int64_t meeting = 0;
    int race = 0;
    bool afterTheLast = false;

    static Fetched now(std::int64_t of);
    bool upToDate(std::int64_t of) const;
    bool isResultOf(std::int64_t meeting) const { return of == meeting && afterTheLast; }
};

// ---- The standings within the club

inline Table gGroupChampIn;
inline Column<std::int64_t> gGroupChampIn_UserID{gGroupChampIn, Field{0}};
inline Column<std::string> gGroupChampIn_FBID{gGroupChampIn, Field{1, false}},
    gGroupChampIn_UserName{gGroupChampIn, Field{2}};
inline Counts gGroupChampIn_Point{gGroupChampIn, Field{3}}, gGroupChampIn_INT{gGroupChampIn, Field{4}},
    gGroupChampIn_G1{gGroupChampIn, Field{5}}, gGroupChampIn_G2{gGroupChampIn, Field{6}},
    gGroupChampIn_G3{gGroupChampIn, Field{7}}, gGroupChampIn_First{gGroupChampIn, Field{8}},
    gGroupChampIn_Second{gGroupChampIn, Field{9}}, gGroupChampIn_Third{gGroupChampIn, Field{10}},
    gGroupChampIn_Fourth{gGroupChampIn, Field{11}}, gGroupChampIn_Lost{gGroupChampIn, Field{12}};
inline Fetched gGroupChampIn_Refresh;
bool standingsAreOfThisCup();  // and not of an earlier cup

inline std::int64_t gGroupTempChampIn_Count = 0;  // the meeting that N15 asks for

// ---- Open challenges

inline Table gGroupChampFights;
inline Column<std::int64_t> gGroupChampFight_RaceCount{gGroupChampFights, Field{0}},
    gGroupChampFight_Credits{gGroupChampFights, Field{1}}, gGroupChampFight_Coin{gGroupChampFights, Field{2}},
    gGroupChampFight_GRP_ID1{gGroupChampFights, Field{3}}, gGroupChampFight_GRP_ID2{gGroupChampFights, Field{5}};
inline Column<std::string> gGroupChampFight_GRP_Name1{gGroupChampFights, Field{4}},
    gGroupChampFight_GRP_Name2{gGroupChampFights, Field{6}}, gGroupChampFight_RaceCountStr{gGroupChampFights};
inline bool gGroupChampFightList_Refresh = false;  // the list is current
inline int gGroupChampFightList_Refresh_RacNo = 0;

// The challenge that is being posted (N19) or accepted (N21).
inline bool gGroupChampFightAcceptMode = false;
inline std::int64_t gGroupTempChampFight_Count = 0, gGroupTempChampFight_GRP_ID = 0;
inline std::string gInputChampFight_Credits, gInputChampFight_Coin;
inline std::string gGroupTempChampFight_MemberList;  // "1,2,3,4,5,6"
inline constexpr int teamSize = 6;
int CheckSelectMember();  // returns how many members are picked, and writes the list above

// ---- The club's own challenge

struct ChallengeSide {
    struct Rider {
        std::int64_t USR_ID = 0;  // 0: the place is empty
        std::string FBID, USR_Name;
        std::int64_t Point = 0;
        int INT = 0, G1 = 0, G2 = 0, G3 = 0, First = 0, Second = 0, Third = 0, Fourth = 0, Lost = 0;
    };
    std::int64_t GRP_ID = 0;  // 0: nobody has accepted
    std::string GRP_Name;
    std::vector<Rider> riders;
};
inline std::array<ChallengeSide, 2> gChampFightDetail;
inline std::int64_t gChampFightDetail_Credits = 0, gChampFightDetail_Coin = 0;
inline Fetched gGroupChampFightDetail_Refresh;

}  // namespace UserGroupF
