// The one request to a server that may be under way. Any screen starts it here; net/requests.cpp carries it out.
#pragma once

#include <string>
#include <string_view>

namespace NetProcessF {

inline std::string gConnectType;       // code of the request, as "R02"
inline bool gNetProcessStart = false;  // a request runs; until it is over, most screens take no touch
inline bool gConnectRetry = false;     // the request has failed, and the player is asked whether to send it again

// What the caller wants to happen once the answer has been read. `done` is false when the server has refused. Without
// an answer it is not called.
using Then = void (*)(bool done);

// Only one request can run at a time. A second one is refused and logged as a flaw, because the first would lose its
// answer. There are two exceptions: a request that was asked in passing makes way for the new one, and the new one
// waits for a request that has run unseen during a race. Parsers use chainRequest instead.
void startRequest(std::string_view code, Then then = nullptr);

// "In passing" is for what a screen can do without for a while, such as fresh odds. The player goes on meanwhile, and
// his own requests come first: they stop this one, and the screen has to ask again later. So it must not change
// anything.
void askInPassing(std::string_view code);
inline bool gAskedInPassing = false;  // the request that runs, or ran last, was asked in passing

// While a race is on the screen, a request runs unseen: it shows no box and holds back no touch, because the player
// cannot repeat the ride. Its answer is read after the race.
inline bool (*raceOnScreen)() = [] { return false; };
inline bool requestCoversScreen() {
    return gNetProcessStart && !gAskedInPassing && !raceOnScreen();
}

// Called in every frame. Starts a request that had to wait, and leads to the title when the player has to log in again.
void ConnectionRetry();

}  // namespace NetProcessF
