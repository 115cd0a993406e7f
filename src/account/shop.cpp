#include "account/shop.h"

#include "frame/loading_box.h"

namespace NewShopF {

void Start_NewShop(int lDefaultScreen, int) {
    constexpr int dailyGift = 1;  // which nobody has asked for
    if (lDefaultScreen != dailyGift) LoadingBoxF::tellNotOpenYet();
}

void Draw_NewShop(float) {}

}  // namespace NewShopF
