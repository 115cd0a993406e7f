// The one request to a server that may be under way: whoever needs something sets its code and starts it.
#pragma once

#include <string>
#include <string_view>

namespace NetProcessF {

inline std::string gConnectType;       // code of the request, as "R02"
inline bool gNetProcessStart = false;  // the request runs; until it is over no screen takes a touch
inline bool gConnectRetry = false;     // the player is asked whether to try again

// Refused, as a flaw, while another one runs: that one would lose its reply. Out of a reply use chainRequest.
void startRequest(std::string_view code);

void ConnectionRetry();  // in every frame: runs the request again when the player has answered yes

}  // namespace NetProcessF
