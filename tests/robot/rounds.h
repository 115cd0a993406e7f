// What must hold however long a player stays: the game grows no bigger, and it owns what the server says it owns.
#pragma once

#include <span>
#include <string_view>

namespace robot {

// Opens a scene from the stable, as its button would.
struct Door {
    std::string_view leadsTo;
    void (*open)();
};
std::span<const Door> doors();

void intoStable();  // from the title, with the account that the device knows

// Through all scenes and back to the stable, again and again. Fails if more is held in the end than after two rounds.
void rounds(int count);

// From wherever the game stands. It is a flaw unless coins, diamonds, stocks and horses are what they were before.
bool logInAgain();  // false: a new day's gift came between, and nothing was compared

}  // namespace robot
