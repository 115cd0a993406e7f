#include "account/shop.h"

#include "frame/loading_box.h"

namespace NewShopF {

void Start_NewShop(int, int) {
    LoadingBoxF::tellNotOpenYet();
}

void Draw_NewShop(float) {}

}  // namespace NewShopF
