// A practice world for the robot alone. It lives in a second process, so that it shares no variable with the game, but
// it moves only when it is spoken to and reads the time off the game's clock: nobody waits, and no port is taken.
#pragma once

#include <chrono>
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

namespace robot::world {

// Call it before the game starts. The world is kept in `folder`. If that is empty, the world is forgotten at the end.
void open(const std::string& folder);
void close();

inline std::chrono::minutes aheadOfGame{};    // how far the servers' clock is ahead of the game's
inline std::chrono::milliseconds wayThere{};  // how long a message takes in each direction

struct Account {
    std::int64_t id = 0;
    std::string password;
};
Account account(const std::string& name, bool veteran);  // of the player with this name, who is made if need be

// What happens to the connections between the game and its servers. With losesConnections, no new connection is made,
// but open ones stay open. With losesSome, one connection in five is refused, dropped, late or cut off, the same ones
// in every run.
enum class Network { sound, losesReplies, losesRequests, losesPatience, losesConnections, losesSome };
inline Network network = Network::sound;
inline std::string onlyCode;  // only requests with this code, or their replies, are lost; empty: all

inline std::function<void(const std::string& code)> onCarriedOut;  // called before the game hears the reply

struct Answered {
    std::string code;
    bool granted;
};
inline std::vector<Answered> answered;  // by the servers, until somebody takes them away
inline bool changeUnheard = false;      // the reply to the latest change of a player's belongings may be lost
inline bool coinHorsesRetired = false;  // happens at the first login after a coin championship

void step();  // once a frame: a live race goes on

}  // namespace robot::world
