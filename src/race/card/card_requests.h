// The requests of the race card: the card (R02), the running method (R11), bets (E01), odds (E03) and payout (E02).
#pragma once

namespace NetProcessF {
void addRaceCardRequests();
void addBetRequests();
}  // namespace NetProcessF
