// The shop, with the daily gifts and the VIP table: a pop-up. It shows what the login's reply has brought, and sends no
// requests.
#pragma once

namespace NewShopF {

inline bool gShowNewShop = false;
inline bool gCloseNewShop = false;

enum Page { frontPage, dailyGiftPage, vipPage };  // the daily gifts open with a message about today's
enum Wanted { forDiamonds = 1, forCoins };

void Start_NewShop(int lDefaultScreen = frontPage, int lBuyType = forDiamonds);
void Draw_NewShop(float lTimeElapsed);

}  // namespace NewShopF
