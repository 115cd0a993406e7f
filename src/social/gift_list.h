// The gifts as the server last listed them. A gift that was taken stays here until the list is fetched again.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"

namespace GiftF {

enum Kind { coins = 1, diamonds, actionPoints, food, horseItem, jockeyCoupons, surprise };

inline constexpr int giftFields = 7;
inline Table gGifts;
inline Column<std::int64_t> gUGT_ID{gGifts, Field{0}};
inline Column<std::string> gUGT_Date{gGifts}, gUGT_ExpiredDate{gGifts};  // server time
inline Column<int> gUGT_Type{gGifts, Field{3}};
inline Column<int> gUGT_ItemNo{gGifts, Field{4}};  // of a food or a horse item
inline Column<int> gUGT_HHC_No{gGifts, Field{5}};
inline Column<int> gUGT_Qty{gGifts, Field{6}};
inline Column<int> gUGT_Status{gGifts};  // 1: taken

inline int gCurUGTArrNo = 0;  // row of the gift that is being taken

inline void ClearUserGift() {
    gGifts.clear();
}

}  // namespace GiftF
