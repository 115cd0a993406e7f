// Food, parts or coupons for diamonds, in three quantities: a pop-up.
#pragma once

namespace BuyItemF {

inline bool gShowBuyItem = false;
inline bool gCloseBuyItem = false;

void Start_BuyItem(int lItemNo);
void Draw_BuyItem(float lTimeElapsed);

}  // namespace BuyItemF
