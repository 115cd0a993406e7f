// What the monkey remembers of a game that it was told nothing about: which moves it has made, what each one brought
// on show and what it asked of the server. It likes what is new or rare, and the moves that lead there.
#pragma once

#include <deque>
#include <map>
#include <random>
#include <set>
#include <string>
#include <vector>

#include "robot/eyes.h"

namespace robot {

struct Move {
    enum Kind { tap, write, scroll, back };
    Kind kind;
    std::string name;  // the same whenever it is on offer; the cells of a column share one
    Point at{};
    float promise = 1;  // a button has more than a word
    bool saysYes = false;
};
std::vector<Move> movesOnOffer();

class Curiosity {
  public:
    explicit Curiosity(std::mt19937& chance) : chance(chance) {}

    const Move& choose(const std::vector<Move>& offer);
    void learn(const Move& made, bool changedAnything, const std::vector<std::string>& granted,
               const std::vector<Move>& offer);

  private:
    struct Screen {
        double worth = 0;  // of its best move
    };
    struct Outcome {
        const Screen* screen;  // nothing: it stayed
        std::vector<const int*> grants;
    };
    struct Known {
        int number = 0;
        float promise = 0;
        int tries = 0, inVain = 0;
        double surprise = 0;
        std::deque<Outcome> latest{};
        double worth = 0;
    };

    Known& known(const Move& move);
    Screen& screenOf(const std::vector<Move>& offer);
    void forgetOldScreens();
    void reckon();

    std::mt19937& chance;
    std::map<std::string, int> numbers;  // of moves
    std::deque<Known> moves;
    std::map<std::vector<int>, Screen> screens;
    std::map<std::string, int> grants;                 // by request code
    std::string lastGrant;                             // many lists look alike but for the request that has filled them
    std::set<std::pair<std::string, int>> triedAfter;  // that request, and a move
    const Screen* here = nullptr;
    bool justChose = false;  // a row, a stake, a colour: something that waits to be confirmed
    int lessons = 0;
};

}  // namespace robot
