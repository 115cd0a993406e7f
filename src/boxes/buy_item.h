// Food or parts for diamonds, in three quantities: a pop-up.
#pragma once

namespace BuyItemF {

inline bool gShowBuyItem = false;
inline bool gCloseBuyItem = false;

void Start_BuyItem(int lItemNo);  // see goods.h
void Draw_BuyItem(float lTimeElapsed);

// Of the purchase under way. The server is told the plan only; the game adds the quantity when it has agreed.
inline int gBuyItemPlanNo = 0;
inline int gBuyItemQty = 0;
inline int gBuyItemX2 = 1;  // 2 while an event doubles the goods on show
void PrepareBuyItem(int lPlan, int lBuyCoin, int lQty);

}  // namespace BuyItemF
