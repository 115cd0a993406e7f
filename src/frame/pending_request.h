// The one request to a server that may be under way: whoever needs something sets its code and starts it.
#pragma once

#include <string>
#include <string_view>

namespace NetProcessF {

inline std::string gConnectType;       // code of the request, as "R02"
inline bool gNetProcessStart = false;  // the request runs; until it is over, most screens take no touch
inline bool gConnectRetry = false;     // the player is asked whether to try again

// Refused, as a flaw, while another one runs: that one would lose its reply. But it waits for one that runs out of
// sight or still runs from a race. Out of a reply use chainRequest. `then` is called by an answer for which several ask,
// each with something else in mind.
void startRequest(std::string_view code, void (*then)() = nullptr);

// Asks for what the screen can do without for a while. The player goes on meanwhile, and whatever he asks for comes
// first: then the screen has to ask again. Not for a request that changes anything.
void askInPassing(std::string_view code);
inline bool gAskedInPassing = false;  // the request that runs, or ran last

// A ride cannot be had again. While a race is on the screen, a request runs out of sight and holds back no touch, and
// whatever comes of it waits for the end.
inline bool (*raceOnScreen)() = [] { return false; };
inline bool requestCoversScreen() {
    return gNetProcessStart && !gAskedInPassing && !raceOnScreen();
}

void ConnectionRetry();  // in every frame: runs the request again when the player has answered yes

}  // namespace NetProcessF
