// A practice world for the robot alone. It lives in a second process, so that it shares no variable with the game, but
// it moves only when it is spoken to and reads the time off the game's clock: nobody waits, and no port is taken.
#pragma once

#include <chrono>
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

namespace robot::world {

// Before the game starts. `folder` keeps the world; empty: it is forgotten in the end.
void open(const std::string& folder);
void close();

inline std::chrono::minutes aheadOfGame{};    // its clock: the player lives in another time zone
inline std::chrono::milliseconds wayThere{};  // that whatever is said takes, and the answer back again

struct Account {
    std::int64_t id = 0;
    std::string password;
};
Account account(const std::string& name, bool veteran);  // of the player of that name, who is made if need be

// What happens to the connections between the game and its servers. Only losesConnections is about new ones: nothing
// connects any more, and what is connected stays so. With losesSome, one connection in five is refused, dropped, late
// or cut off, the same ones in every run.
enum class Network { sound, losesReplies, losesRequests, losesPatience, losesConnections, losesSome };
inline Network network = Network::sound;
inline std::string onlyCode;  // of the requests that are lost, or whose replies are; empty: all

inline std::function<void(const std::string& code)> onCarriedOut;  // the game has not heard the reply yet

struct Answered {
    std::string code;
    bool granted;
};
inline std::vector<Answered> answered;  // by the servers, until somebody takes them away
inline bool changeUnheard = false;  // the latest of them changed what a player owns, and its connection was a bad one
inline bool coinHorsesRetired = false;  // the first login after a coin championship does that

void step();  // once a frame: a live race goes on

}  // namespace robot::world
