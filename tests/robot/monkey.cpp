#include "robot/monkey.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <iostream>
#include <map>
#include <random>
#include <set>
#include <utility>

#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "frame/session.h"
#include "net/requests.h"
#include "platform/adverts.h"
#include "platform/log.h"
#include "robot/curiosity.h"
#include "robot/eyes.h"
#include "robot/hands.h"
#include "robot/jockey.h"
#include "robot/own_world.h"
#include "robot/rounds.h"
#include "robot/trouble.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_reminder.h"

namespace robot {
namespace {

constexpr int mostInVain = 150;  // moves
constexpr int movesToLogin = 250;
constexpr int movesOfALife = 2000;  // then comes a new player, because this one has sold the horses and left the club

// Describes the screen. The text stays the same while a player would call it the same screen: digits are left out,
// because clocks run, and so are pictures, because they move.
std::string look() {
    std::string look = state();
    for (const Shown& thing : onShow()) {
        if (thing.kind == Shown::button) look += std::to_string(int(thing.area.x) * 1000 + int(thing.area.y));
        if (thing.kind == Shown::words)
            std::copy_if(thing.text.begin(), thing.text.end(), std::back_inserter(look),
                         [](unsigned char c) { return !std::isdigit(c); });
    }
    return look;
}

// Whether the player is in this scene and can go anywhere from there.
bool standsIn(std::string_view scene) {
    return scenes::current() == scene && !PubF::gSystemProcessing && PubF::gNewUser == 0;
}

bool anyHorseEntered() {
    for (int row = 1; row <= PubF::gStable.rows(); ++row)
        if (PubF::gHORRegisterRaceCount[row] >= RaceF::gRAICount) return !realServer;
    return false;
}

// Moves the clock on until the reminder of the race comes up, or any other box.
void skipToOwnRace() {
    const std::string scene = scenes::current();
    for (int steps = 0; steps < 100 && anyHorseEntered() && standsIn(scene); ++steps) skip(20);
}

bool tapIfShown(const Sought& sought) {
    const auto found = find(sought);
    if (found) tap(middleOf(*found));
    return found.has_value();
}

bool gateMarksMeet() {
    const auto upper = find({Shown::picture, "GS_ReadyStart_upMark"});
    const auto lower = find({Shown::picture, "GS_ReadyStart_downMark"});
    return upper && lower && std::abs(upper->area.x - lower->area.x) < 60;
}

// The pieces of the words on show that have this shape, in which 0 stands for any digit.
std::vector<std::string> onShowLike(std::string_view shape) {
    const auto fits = [](unsigned char c, char wanted) { return wanted == '0' ? std::isdigit(c) : c == wanted; };
    std::vector<std::string> pieces;
    for (const Shown& thing : onShow()) {
        const auto piece = std::ranges::search(thing.text, shape, fits);
        if (thing.kind == Shown::words && !piece.empty()) pieces.emplace_back(piece.begin(), piece.end());
    }
    return pieces;
}

void beginNextLife() {
    MsgBoxF::CloseMsgBox();
    LoadingBoxF::BackScene(0);
    const int language = PubF::gLang;  // of the screen that is still on show
    handDeviceOn();
    PubF::gLang = language;
    settle();
}

class Monkey {
  public:
    explicit Monkey(unsigned seed) : chance(seed) {}

    void move() {
        const bool asked = NetProcessF::gConnectRetry, unheard = asked && world::changeUnheard;
        if (asked && below(unheard ? 2 : 8) != 0) return tryAgain();
        if (asked) awaitWhatSettles(NetProcessF::gConnectType);
        if (unheard) sinceLogin = movesToLogin;  // at once: later replies would correct the balances
        if (platform::adverts::playing() && below(2) == 0) {
            runUntil([] { return !platform::adverts::playing(); }, 60'000);
            run(500);
        } else if (below(100) < 10) {
            fidget();
        } else if (!followRace()) {
            explore();
        }
        settle();
    }

    // Now and then logs in again, to compare what the game shows with what the server has. It does not do so on the
    // race card, which has already taken off the coins for stakes that the player has not confirmed yet.
    void checkBelongings() {
        takeAnswers();
        if (++sinceLogin < movesToLogin || inRace() || NetProcessF::gConnectRetry) return;
        if (scenes::current() == "LoginScr" || scenes::current() == "RaceCard") return;
        if (PubF::gUserID == 0) return;  // the settings have logged the player out, and say so
        if (NetProcessF::needsLogin() || !awaited.empty()) return;  // the game is about to find out by itself
        sinceLogin = 0;
        if (std::exchange(mayBeDoubled, false)) {
            ++loginsSetAside;
            platform::log("A login that is set aside changes", logInAgain());
        } else {
            ++logins;
            loginsDifferent += !checkLogin();
        }
    }

    void noteWhere() {
        ++scenesSeen[scenes::current()];
        if (!std::exchange(ledToTitle, NetProcessF::needsLogin()) && ledToTitle) ++loginsAskedFor;
        if (scenes::current() == "LoginScr") {
            mayBeDoubled = false;
            awaited.clear();
        }
        for (const std::string& name : PubF::gDisplayBoxArr)
            if (!name.empty()) popUpsSeen.insert(name);
    }

    void tell() const {
        std::cout << "scenes:";
        for (const auto& [name, moves] : scenesSeen) std::cout << ' ' << name << ' ' << moves;
        std::cout << "\npopups:";
        for (const std::string& name : popUpsSeen) std::cout << ' ' << name;
        std::cout << "\ngranted:";
        for (const auto& [code, times] : grants)
            if (times > 0) std::cout << ' ' << code << ' ' << times;
        std::cout << "\nalways refused:";
        for (const auto& [code, times] : grants)
            if (times == 0) std::cout << ' ' << code;
        std::cout << "\nnever sent:";
        for (const std::string_view code : NetProcessF::wireCodes())
            if (!grants.contains(std::string(code))) std::cout << ' ' << code;
        std::cout << "\nlogins: " << logins << " compared, " << loginsSetAside << " set aside, " << loginsDifferent
                  << " different, " << loginsAskedFor << " asked for by the game" << std::endl;
    }

  private:
    std::size_t below(std::size_t limit) { return chance() % limit; }
    Point anywhere() { return {static_cast<float>(below(960)), static_cast<float>(below(640))}; }
    template <class Things>
    auto anyOf(const Things& things) {
        return things[below(things.size())];
    }

    // The stable asks for a result or a payout again, and the payout tells what became of a bet. The result of a level
    // or championship is sent once more when its screen is left.
    void awaitWhatSettles(const std::string& code) {
        if (code == "R04" || code == "Y03" || code == "Y12") awaited.insert(code);
        if (code == "E01" || code == "E02") awaited.insert("E02");
    }

    std::vector<std::string> takeAnswers() {
        std::vector<std::string> granted;
        for (const auto& [code, yes] : std::exchange(world::answered, {})) {
            grants[code] += yes;
            if (yes) granted.push_back(code);
            if (!NetProcessF::gConnectRetry) awaited.erase(code.substr(0, 3));
            // An event may have doubled a purchase without the game's knowledge: only the stable learns of events, and
            // the reply does not tell the new stock.
            if (code == "U06B" && PubF::gEVE_DoubleItem_EndDate <= PubF::DateToStr(platform::now()))
                mayBeDoubled = true;
        }
        return granted;
    }

    void explore() {
        const std::vector<Move> offer = movesOnOffer();
        const std::string before = look();
        for (const std::string& number : onShowLike("000000000")) numbersSeen.push_back(number);
        const Move& move = curiosity.choose(offer);
        platform::log("Move", move.name);
        if (move.kind == Move::tap && below(2) == 0) {
            const std::size_t same = below(3) == 0 ? chance() : 0;  // one text in all, as for a repeated password
            for (const Move& field : offer)
                if (field.kind == Move::write) write(field, same != 0 ? same : kindFor(field));
        }
        if (move.kind == Move::tap) tap(move.at);
        if (move.kind == Move::write) write(move, kindFor(move));
        if (move.kind == Move::scroll) drag({400, 480}, {400, below(4) == 0 ? 630.f : 150.f});
        if (move.kind == Move::back) key("back");
        settle();
        if (PubF::gSystemProcessing) run(200);  // until a box has moved in

        const std::vector<std::string> granted = takeAnswers();
        const std::vector<Move> next = movesOnOffer();
        curiosity.learn(move, !granted.empty() || look() != before, granted, next);
        if (!granted.empty()) {
            for (const auto& [field, kind] : filled) believed[field] = kind;
        }
        if (std::ranges::count(next, Move::write, &Move::kind) == 0) filled.clear();
    }

    // Helps with the steps to and through a race, because random moves would hardly ever take them all.
    bool followRace() {
        if (standsIn("MainScr") && below(10) == 0 && anyHorseEntered()) {
            skipToOwnRace();
        } else if (RunReadyF::gShowRunReady && below(2) == 0) {
            tapIfShown({Shown::picture, "MA_btn_register3"});
        } else if (standsIn("RaceCard") && below(25) == 0) {
            runUntil([] { return !standsIn("RaceCard"); }, 200'000);
        } else if (inRace() && below(8) == 0) {
            ride();
        } else {
            return false;
        }
        return true;
    }

    // Presses any key in one ride out of three, and rides well enough to win in the others.
    void ride() {
        const bool wildly = below(3) == 0;
        for (int strides = 0; strides < 300 && inRace() && !PubF::gSystemProcessing; ++strides) {
            if (const auto stop = find({Shown::picture, "ZV_btn_stop"})) {
                if (!wildly) runUntil(gateMarksMeet, 5000);
                poke(middleOf(*stop));
            } else if (wildly) {
                key(anyOf(std::array{"up", "left", "right", "down"}));
            } else if (const auto whip = find({Shown::picture, "RA_btn_whip_R"})) {
                poke(middleOf(*whip));
            }
            run(400);
        }
    }

    // Does something that no screen asks for, such as a tap anywhere or a second tap in a hurry.
    void fidget() {
        const std::size_t draw = below(20);
        if (draw < 4) {
            poke(anywhere());
        } else if (draw < 8) {
            const Point from = anywhere();  // so that every compiler draws it first
            drag(from, anywhere());
        } else if (draw < 12) {  // a second tap before the first has done its work
            const std::vector<Move> offer = movesOnOffer();
            const Point at = anyOf(offer).at;
            poke(at);
            poke(below(2) == 0 ? at : anyOf(offer).at);
        } else if (draw < 13) {
            key(anyOf(std::array{"left", "right", "up", "down", "enter"}), 300);
        } else if (draw < 15) {
            key("back");
        } else if (draw < 17 || realServer) {
            run(anyOf(std::array{3000.f, 3000.f, 12'000.f}));
        } else if (const std::vector<std::string> times = onShowLike(" 00:00"); draw < 19 && !times.empty()) {
            skipToBefore(anyOf(times));
        } else {
            skip(anyOf(std::array{20, 60, 200, 200, 900, 5000, 90'000}));
        }
    }

    void skipToBefore(const std::string& timeOfDay) {
        const std::string time = PubF::DateToStr(platform::now()).substr(0, 10) + timeOfDay + ":00";
        if (!PubF::isDate(time)) return;
        const auto seconds = PubF::DateBetweenToSecond(platform::now(), PubF::StrToDate(time)) - int(below(200));
        skip(seconds < 0 ? seconds + 86400 : seconds);
    }

    void tryAgain() {
        for (int unread = 0; unread < 5 && NetProcessF::gConnectRetry; ++unread) {
            run(500);  // until the box has moved in
            if (tapIfShown({Shown::picture, "PT_btn_yes"})) return;
            key("back");  // closes a message that came before the question
        }
        if (NetProcessF::gConnectRetry) throw Trouble("nothing offers to try the request again");
    }

    // Mostly the kind of text that the server has once accepted from this field.
    std::size_t kindFor(const Move& field) {
        return believed.contains(field.name) && below(4) != 0 ? believed[field.name] : chance();
    }

    void write(const Move& field, std::size_t kind) {
        const std::array<std::string, 11> texts{"Monkey " + std::to_string(below(1000)),
                                                std::string("追風") + anyOf(std::array{"馬", "王", "號", "星", "雲"}),
                                                std::to_string(below(2000)),
                                                anyOf(numbersSeen),
                                                std::to_string(250'000'001 + below(200)),
                                                "secret123",
                                                "KESTROVA01",
                                                "",
                                                "-9e99",
                                                "~|\"{1}%s",
                                                std::string(120, 'W')};
        filled[field.name] = kind %= texts.size();
        poke(field.at);
        key("all");
        texts[kind].empty() ? key("backspace") : type(texts[kind]);
    }

    std::mt19937 chance;
    Curiosity curiosity{chance};
    std::map<std::string, std::size_t> filled, believed;  // kinds of text, by field
    std::vector<std::string> numbersSeen{"260000001"};    // of players
    std::map<std::string, int> scenesSeen;                // moves
    std::set<std::string> popUpsSeen;
    std::map<std::string, int> grants;  // by the request's code
    std::set<std::string> awaited;      // codes of requests that the game will send by itself
    bool mayBeDoubled = false, ledToTitle = false;
    int sinceLogin = 0, logins = 0, loginsSetAside = 0, loginsDifferent = 0, loginsAskedFor = 0;
};

}  // namespace

void monkey(int taps, unsigned seed) {
    const float usualLength = std::exchange(frameLength, 40);
    mayQuit = false;
    Monkey monkey(seed);
    std::string last;
    int inVain = 0;
    int moves = 0;
    try {
        for (; moves < taps; ++moves) {
            if (moves % movesOfALife == 0 && moves > 0 && !realServer) beginNextLife();
            monkey.noteWhere();
            monkey.move();
            monkey.checkBelongings();
            const std::string before = std::exchange(last, look());
            inVain = before == last ? inVain + 1 : 0;
            // The player may have to wait for the end of a race.
            if (inVain == mostInVain && !runUntil([&] { return look() != last; }, 300'000))
                throw Trouble("nothing changes anything any more");
        }
    } catch (const Trouble& trouble) {
        monkey.tell();
        throw Trouble("after " + std::to_string(moves) + " moves: " + trouble.what());
    }
    monkey.noteWhere();
    monkey.tell();
    mayQuit = true;
    frameLength = usualLength;
}

}  // namespace robot
