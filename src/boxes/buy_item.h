// Food or parts for diamonds, in three quantities: a pop-up.
#pragma once

namespace BuyItemF {

inline bool gShowBuyItem = false;
inline bool gCloseBuyItem = false;

void Start_BuyItem(int lItemNo);  // 1 to 9, as in goods.h
void Draw_BuyItem(float lTimeElapsed);

// The purchase under way. The server hears only the number of the plan. When it has agreed, the game adds the quantity
// to the player's stock itself.
inline int gBuyItemPlanNo = 0;
inline int gBuyItemQty = 0;
inline int gBuyItemX2 = 1;  // 2 while an event doubles the goods on show
void PrepareBuyItem(int lPlan, int lBuyCoin, int lQty);

}  // namespace BuyItemF
