// The gifts that wait for the player: "Gift".
#pragma once

namespace GiftF {

void openGifts();

}  // namespace GiftF
