// The buying contest: every draw earns points, and the best places get a share of their diamonds back.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"

namespace BuyHorseF {

// The player's own part in it.
inline std::int64_t gBuyHorse_TotalPoint = -1;
inline std::int64_t gBuyHorse_TotalCoin = -1;  // diamonds spent
inline std::string gBuyHorse_LastBuyDate;      // a number: of equal points, the higher one ranks first

inline Table gContest;  // a row for each rank
inline Column<std::int64_t> gBuyHorseRecord_UserID{gContest, Field{0}};
inline Column<std::string> gBuyHorseRecord_UserName{gContest, Field{1}};
inline Column<std::int64_t> gBuyHorseRecord_Point{gContest, Field{2}};
inline Column<std::string> gBuyHorseRecord_LastBuyDate{gContest, Field{3, false}};
inline Column<double> gBuyHorseRecord_ReturnPer{gContest};
inline Column<double> gBuyHorseRecord_ReturnCoin{gContest};  // what the player would get back there
inline std::string gBuyHorseRecord_RefreshTime;              // until then it is not fetched again (device's clock)

// The prizes, which the server sends once after a login.
inline int gBuyHorseRecord_Gift_Get = 0;
inline std::string gBuyHorseRecord_GiftList;  // ranks and their per cents: "1~50~2~30~"
inline std::string gBuyHorseRecord_Name, gBuyHorseRecord_Sex;
inline int gBuyHorseRecord_Grade = 0, gBuyHorseRecord_Born = 0, gBuyHorseRecord_HR = 0;

void Load_BuyHorseRecord();  // opens the contest; asks the server at most once a minute
void readContestTotals(const PubF::Fields& fields, int first);
void SortBuyHorseRecord();  // ranks the player by the latest totals
void forgetContest();

}  // namespace BuyHorseF

namespace NetProcessF {
void addContestRequest();
}
