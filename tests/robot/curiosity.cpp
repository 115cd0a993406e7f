/*
 * Rates the moves that a screen offers and draws one of them by chance, weighted by the ratings.
 * movesOnOffer turns what is on show into named moves, choose picks one, and learn records what
 * came of it together with the offer that followed. A move is known by its name alone, and a
 * screen by the set of its moves. reckon then passes worth back from screens to the moves that led
 * there. choose must run before learn, because learn compares the new screen with the one that
 * choose noted.
 */
#include "robot/curiosity.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <cmath>
#include <utility>

#include "frame/grid.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "frame/text_helpers.h"
#include "robot/interpreter.h"

namespace robot {
namespace {

constexpr int mostAlike = 8;  // so many buttons that look the same are told apart

// Pictures that differ only in a number count as one: "btn_2" and "btn_7" both become "btn_".
std::string withoutDigits(std::string name) {
    std::erase_if(name, [](unsigned char c) { return std::isdigit(c); });
    return name;
}

// The limit on size keeps out a background whose middle happens to lie on the button.
bool liesOn(const Shown& thing, const Shown& button) {
    return PubF::isMouseOver(button.area, middleOf(thing).x, middleOf(thing).y) &&
           thing.area.width * thing.area.height < 2 * button.area.width * button.area.height;
}

bool saysYes(const std::string& face) {
    return std::ranges::any_of(std::array{"yes", "confirm", "diamond", "credit"},
                               [&](const char* word) { return face.find(word) != std::string::npos; });
}

std::string faceOf(const Shown& button, const std::vector<Shown>& all) {
    for (const Shown& thing : all)
        if (thing.kind == Shown::picture && liesOn(thing, button)) return withoutDigits(thing.text);
    return {};
}

}  // namespace

// The offer is never empty, since scrolling and going back are added whatever is on show; choose
// relies on that.
std::vector<Move> movesOnOffer() {
    std::string where = scenes::current() + ' ';
    // The last pop-up with a name wins over the scene, and a message wins over both.
    for (const std::string& popUp : PubF::gDisplayBoxArr)
        if (!popUp.empty()) where = popUp + ' ';
    if (MsgBoxF::gShowMsgBox) where = keyOfMessage(MsgBoxF::gMessage);

    const std::vector<Shown> all = onShow();
    // Gathered beforehand, because a word or picture may come earlier in the list than the button
    // under it.
    std::vector<Shown> buttons;
    std::ranges::copy_if(all, std::back_inserter(buttons), [](const Shown& one) { return one.kind == Shown::button; });
    std::vector<Move> offer;
    std::map<std::string, int> alike;
    // The first eight get the digits 0 to 7; the ninth and all later ones share the 8.
    const auto counted = [&](const std::string& name) { return name + char('0' + std::min(alike[name]++, mostAlike)); };
    std::set<std::string> faces;
    for (const Shown& thing : all) {
        const Point at = middleOf(thing);
        if (at.x < 0 || at.x >= 960 || at.y < 0 || at.y >= 640) continue;
        const std::string column = PubF::CStr(int(at.x / 120));
        // Buttons 200 or more high do not swallow what lies on them, so their contents are offered
        // as moves of their own.
        const auto carries = [&](const Shown& button) { return button.area.height < 200 && liesOn(thing, button); };
        if (thing.kind == Shown::button) {
            const std::string face = faceOf(thing, all) + PubF::CStr(int(std::lround(thing.area.width)));
            faces.insert(face);
            offer.push_back({Move::tap, counted(where + face + column), at, 1, saysYes(face)});
        } else if (thing.kind == Shown::field) {
            offer.push_back({Move::write, counted(where + "field" + PubF::CStr(int(thing.area.width))), at});
        } else if (std::ranges::any_of(buttons, carries)) {
            // The button itself is on offer already, and a tap here would only repeat it.
            continue;
        } else if (thing.kind == Shown::words) {
            offer.push_back({Move::tap, where + (isLabel(thing.text) ? thing.text : column), at, 0.15f});
        } else if (thing.text.find("btn") != std::string::npos) {  // lists draw their buttons as pictures
            offer.push_back({Move::tap, counted(where + withoutDigits(thing.text) + column), at});
        } else {
            offer.push_back({Move::tap, where + withoutDigits(thing.text), at, 0.15f});
        }
    }
    // The faces tell apart the states of one scene, so that scrolling and going back are learnt
    // for each set of buttons separately. The set keeps them in a fixed order.
    for (const std::string& face : faces) where += face;
    offer.push_back({Move::scroll, where + "scroll", {}, 0.3f});
    offer.push_back({Move::back, where + "back", {}, 0.3f});
    return offer;
}

const Move& Curiosity::choose(const std::vector<Move>& offer) {
    here = &screenOf(offer);
    // Now and then, the monkey picks any move that has ever changed something. Choosing a row, for example, shows its
    // use only later.
    const bool idly = chance() % 5 == 0;
    const bool concludes = justChose && chance() % 2 == 0;
    std::map<int, int> sharing;
    // Moves of one name share a single weight, or a list of ten rows would be ten times as likely
    // as one button.
    for (const Move& move : offer) ++sharing[known(move).number];
    std::vector<double> weights;
    for (const Move& move : offer) {
        const Known& it = known(move);
        // The share of tries that changed something. With a promise of 1, an untried move has 1,
        // and one with 3 of 4 tries in vain has (4 - 3 + 1) / 5 = 0.4.
        const double works = (it.tries - it.inVain + it.promise) / (it.tries + 1.0);
        // A small bonus for a move not yet tried after the latest granted request, as that may
        // have altered what the move does.
        const double again = triedAfter.contains({lastGrant, it.number}) ? 0 : 0.08 * it.promise * works;
        // The eighth power makes the choice sharp: a move worth half as much is 256 times less
        // likely. A weight of 100 outdoes any single other move.
        const double weight = concludes && move.saysYes ? 100 : idly ? works : std::pow(it.worth + again, 8);
        weights.push_back(weight / sharing[it.number]);
    }
    const Move& move = offer[std::discrete_distribution<std::size_t>(weights.begin(), weights.end())(chance)];
    triedAfter.emplace(lastGrant, known(move).number);
    return move;
}

void Curiosity::learn(const Move& made, bool changedAnything, const std::vector<std::string>& granted,
                      const std::vector<Move>& offer) {
    const std::size_t codesBefore = grants.size();
    const Screen* screen = &screenOf(offer);
    Outcome outcome{screen == here ? nullptr : screen, {}};
    for (const std::string& code : granted) {
        // The outcome points to the running count, so it loses its rarity when the same request is
        // granted again elsewhere. Entries of a std::map stay in place.
        outcome.grants.push_back(&++grants[code]);
        lastGrant = code;
    }
    justChose = changedAnything && granted.empty() && (!outcome.screen || made.promise < 1);
    Known& it = known(made);
    ++it.tries;
    it.inVain += !changedAnything;
    // A request never granted before sets this to 0.5; each further try without one halves it to
    // 0.25, 0.125 and so on.
    it.surprise = grants.size() > codesBefore ? 0.5 : it.surprise / 2;
    it.latest.push_back(outcome);
    if (it.latest.size() > 4) it.latest.pop_front();
    if (++lessons % 100 == 0) forgetOldScreens();
    reckon();
}

// A number is also the index into moves, so moves must never be removed or reordered. The deque
// keeps references valid while new ones are added at its end.
Curiosity::Known& Curiosity::known(const Move& move) {
    const auto [number, isNew] = numbers.try_emplace(move.name, static_cast<int>(moves.size()));
    if (isNew) moves.push_back({.number = number->second, .promise = move.promise, .worth = move.promise});
    return moves[static_cast<std::size_t>(number->second)];
}

// Sorted and without duplicates, the numbers give the same screen whatever the order of the offer.
Curiosity::Screen& Curiosity::screenOf(const std::vector<Move>& offer) {
    std::set<int> all;
    for (const Move& move : offer) all.insert(known(move).number);
    return screens[{all.begin(), all.end()}];
}

// Screens that a remembered outcome points to must stay, as reckon reads through those pointers.
// The pointer here is not counted; choose sets it anew before the next learn.
void Curiosity::forgetOldScreens() {
    std::set<const Screen*> inUse;
    for (const Known& move : moves)
        for (const Outcome& outcome : move.latest) inUse.insert(outcome.screen);
    std::erase_if(screens, [&](const auto& screen) { return !inUse.contains(&screen.second); });
}

// A move is worth what is still to be learnt from it, or most of what the screen behind it is worth.
void Curiosity::reckon() {
    // Screens go first and use the worth that moves had after the last call, so worth travels back
    // one move per lesson.
    for (auto& [numbers, screen] : screens) {
        screen.worth = 0;
        for (const int number : numbers) screen.worth = std::max(screen.worth, moves[std::size_t(number)].worth);
    }
    for (Known& move : moves) {
        double behind = 0;
        for (const Outcome& outcome : move.latest) {
            double rare = 0;
            // A request granted once gives 0.5, twice 0.22, three times 0.125.
            for (const int* times : outcome.grants) rare = std::max(rare, 2.0 / (*times + 1) / (*times + 1));
            // The mean over the latest outcomes. The factor 0.8 makes worth fade with distance: a
            // screen worth 1 gives 0.8 one move away and 0.64 two moves away.
            behind += std::max(rare, outcome.screen ? 0.8 * outcome.screen->worth : 0) / double(move.latest.size());
        }
        // A try in vain counts six times, once in tries and five times here. A promise of 1 after
        // three tries, one of them in vain, leaves 1 / 9.
        move.worth = std::max({move.promise / (1.0 + move.tries + 5 * move.inVain), move.surprise, behind});
    }
}

}  // namespace robot
