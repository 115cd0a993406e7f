// The monkey plays at random (see monkey.h) and knows nothing of the game at first. Here it remembers which moves it
// has made, what each one showed, and what it asked of the server. It prefers what is new or rare, and the moves that
// lead there.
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
    std::string name;  // the same each time that the move is on offer; all cells of a column share a name
    Point at{};
    float promise = 1;  // how much is expected of an untried move: more of a button than of a word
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
        const Screen* screen;  // null: the screen stayed the same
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
    std::map<std::string, int> grants;                 // how often each request was granted
    std::string lastGrant;                             // the latest request granted: lists that look alike differ in it
    std::set<std::pair<std::string, int>> triedAfter;  // a granted request, and a move that was tried after it
    const Screen* here = nullptr;
    bool justChose = false;  // the last move chose a row, a stake or a colour, which must be confirmed
    int lessons = 0;
};

}  // namespace robot
