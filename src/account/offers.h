// What every screen does when the player lacks diamonds, coins or action points.
#pragma once

#include "net/requests.h"

namespace NewShopF {

void tellNoDiamonds();  // with the shop behind the message
void tellNoCoins();
void lackDiamonds(const NetProcessF::Reply& refusal);  // whose field 1 says how many the player really has

// `asked` is set with the box that offers action points for diamonds. Call this with the screen's other answers.
void answerActionPointOffer(bool& asked);

}  // namespace NewShopF
