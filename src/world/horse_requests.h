// The stable page by page (H01), a horse retires (H03), what its owner says about it (H06).
#pragma once

#include <string>

#include "net/requests.h"

namespace MainScrF {
inline std::string gHorseComment;  // the new one, for the selected horse
}  // namespace MainScrF

namespace NetProcessF {

void addHorseRequests();
void tellStillEntered(int row, const PubF::Fields& refusal);  // which names the race that keeps the horse here

}  // namespace NetProcessF
