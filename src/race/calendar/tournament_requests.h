// The horse-king contest (R07, R08), the coin championship (K01, K02) and all rankings at once (D50).
#pragma once

#include "net/field_reader.h"

namespace NetProcessF {

void addTournamentRequests();

// Reads a stage of the coin championship. A stage without a meeting has no date.
void readStage(FieldReader& read, std::int64_t& meeting, std::string& date);

}  // namespace NetProcessF
