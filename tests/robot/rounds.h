// What must hold however long a player stays: the game takes no more memory, and it shows the belongings that the
// server has for the player.
#pragma once

#include <string>
#include <string_view>

namespace robot {

void intoStable();  // from the title, with the account that the device knows
void goFromStable(std::string_view scene);

// Goes through all scenes and back to the stable, `count` times. Fails if the game holds more memory or pictures in the
// end than after two rounds.
void rounds(int count);

// Logs in again, from any screen. Returns what that changes of coins, diamonds, stocks and horses, apart from a new
// day's gift and the horses of a coin championship that is over.
std::string logInAgain();
bool checkLogin();  // it is a flaw if anything changes

}  // namespace robot
