// What must hold however long a player stays: the game grows no bigger, and it owns what the server says it owns.
#pragma once

#include <string>
#include <string_view>

namespace robot {

void intoStable();  // from the title, with the account that the device knows
void goFromStable(std::string_view scene);

// Through all scenes and back to the stable, again and again. Fails if more is held in the end than after two rounds.
void rounds(int count);

// From wherever the game stands. Tells what that changes of coins, diamonds, stocks and horses, apart from a new
// day's gift and the horses of a coin championship that is over.
std::string logInAgain();
bool checkLogin();  // it is a flaw if anything changes

}  // namespace robot
