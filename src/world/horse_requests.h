// Requests about the player's horses: H01 fetches the stable, page by page, H03 retires a horse, and H06 saves the
// player's comment on a horse.
#pragma once

#include <string>

#include "net/requests.h"

namespace MainScrF {
inline std::string gHorseComment;  // the new comment on the selected horse
}  // namespace MainScrF

namespace NetProcessF {

void addHorseRequests();
// Tells the player that the horse cannot retire before its next race. The server's refusal names that race.
void tellStillEntered(int row, const PubF::Fields& refusal);

}  // namespace NetProcessF
