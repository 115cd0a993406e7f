// The requests of the Zuva jockey mode. Each function stands in a file of its own.
#pragma once

namespace NetProcessF {

void addZuvaLevelRequests();         // progress, and a level's race: U12, Y01 to Y03
void addZuvaHeartRequests();         // hearts, retries and the next ten levels: Y04 to Y07
void addZuvaRecordRequests();        // best times and their replays: Y08 to Y10
void addZuvaFriendRequests();        // F07 to F09
void addZuvaChampionshipRequests();  // alone and online, and the training for them: Y11 to Y17

}  // namespace NetProcessF
