// The horse-king contest (R07, R08), the coin championship (K01, K02) and all rankings at once (D50).
#pragma once

namespace NetProcessF {
void addTournamentRequests();
}
