// The stable page by page (H01), a horse retires (H03), what its owner says about it (H06).
#pragma once

#include <string>

#include "net/requests.h"

namespace MainScrF {
inline std::string gHorseComment;    // the new one, for the selected horse
inline bool stableInDoubt = false;   // until it is fetched again
inline bool stableAskedFor = false;  // that is tried once a visit
}  // namespace MainScrF

namespace NetProcessF {

void addHorseRequests();
void tellStillEntered(int row, const PubF::Fields& refusal);  // which names the race that keeps the horse here

// For Request::failed. The server may have moved horses although no reply came, so the lists that the request touches
// are fetched again at their next visit.
enum HorseList { stableList = 1, ranchList = 2, farmList = 4 };
void doubt(int lists);
template <int lists>
void mayHaveChanged(const Reply& reply) {
    doubt(lists);
    CheckStandardError(reply.error, reply.text);
}

}  // namespace NetProcessF
