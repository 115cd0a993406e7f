// The requests of a race day.
#pragma once

namespace NetProcessF {
void addRaceCardRequests();    // the card (R02), jockey instructions (R05), the running method (R11)
void addBetRequests();         // bets (E01), odds (E03)
void addRaceResultRequests();  // replay (R09), dividends (R10)
}  // namespace NetProcessF
