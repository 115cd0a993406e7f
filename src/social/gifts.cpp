#include "social/gifts.h"

#include "frame/loading_box.h"
#include "world/account.h"

namespace GiftF {

void openGifts() {
    LoadingBoxF::fetchAndGo("Gift", "G01", !PubF::gUserGiftConnected);
}

}  // namespace GiftF
