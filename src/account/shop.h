// The shop, with the daily gifts and the VIP table: a pop-up.
#pragma once

namespace NewShopF {

inline bool gShowNewShop = false;
inline bool gCloseNewShop = false;

void Start_NewShop(int lDefaultScreen, int lBuyType);
void Draw_NewShop(float lTimeElapsed);

}  // namespace NewShopF
