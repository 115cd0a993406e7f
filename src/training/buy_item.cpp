/*
 * Ignores the item number and only says it is not open yet.
 */
#include "training/buy_item.h"

#include "frame/loading_box.h"

namespace BuyItemF {

void Start_BuyItem(int) {
    LoadingBoxF::tellNotOpenYet();
}

void Draw_BuyItem(float) {}

}  // namespace BuyItemF
