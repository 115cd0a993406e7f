// The shop, with the daily gifts and the VIP table: a pop-up. It only shows what the login has told, and asks nothing.
#pragma once

namespace NewShopF {

inline bool gShowNewShop = false;
inline bool gCloseNewShop = false;

enum Page { frontPage, dailyGiftPage, vipPage };  // opened at the daily gifts, it greets the player with today's
enum Wanted { forDiamonds = 1, forCoins };

void Start_NewShop(int lDefaultScreen = frontPage, int lBuyType = forDiamonds);
void Draw_NewShop(float lTimeElapsed);

}  // namespace NewShopF
