// What a player changes in the account: action points (U04), invitation code (U07), gifts for adverts (U08, U11), the
// social network (U13, U14, Q01).
#pragma once

namespace PubF {
inline int gAdvView = 0, gFBShare = 0;  // adverts watched and posts shared, as the server counts them
}

namespace NetProcessF {
void addAccountRequests();
}
