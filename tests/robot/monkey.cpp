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
#include "race/calendar/race_list.h"
#include "robot/eyes.h"
#include "robot/hands.h"
#include "robot/rounds.h"
#include "robot/trouble.h"
#include "stable/stable.h"
#include "world/account.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_reminder.h"
#include "zuva/hub.h"

namespace robot {
namespace {

constexpr int mostInVain = 150;  // moves
constexpr int movesToLogin = 500;

// What a player would call the same screen: clocks and what only moves about are left out.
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

// Free to go anywhere from there.
bool standsIn(std::string_view scene) {
    return scenes::current() == scene && !PubF::gSystemProcessing && PubF::gNewUser == 0;
}

bool anyHorseEntered() {
    for (int row = 1; row <= PubF::gStable.rows(); ++row)
        if (PubF::gHORRegisterRaceCount[row] >= RaceF::gRAICount) return !realServer;
    return false;
}

// Until the reminder, or whatever else comes up first.
void skipToOwnRace() {
    const std::string scene = scenes::current();
    for (int steps = 0; steps < 100 && anyHorseEntered() && standsIn(scene); ++steps) skip(20);
}

void sitThrough() {
    runUntil([scene = scenes::current()] { return scenes::current() != scene || MsgBoxF::gShowMsgBox; }, 200'000);
    settle();
}

bool tapIfShown(const Sought& sought) {
    const auto found = find(sought);
    if (found) tap(middleOf(*found));
    return found.has_value();
}

// Chance alone never gets that far.
void enterRace() {
    RaceListF::openRaceList();
    settle();
    run(500);
    if (!tapIfShown(labelNamed("Race_RegisterMessage[12]"))) return;
    run(500);
    if (!tapIfShown({Shown::picture, "MD_btn_credit_icon_w122"})) return;
    key("back");
    skipToOwnRace();
}

class Monkey {
  public:
    explicit Monkey(unsigned seed) : chance(seed) {}

    void move() {
        const std::vector<Shown> all = onShow();
        const std::size_t draw = below(100);
        const bool asked = NetProcessF::gConnectRetry;
        if (NetProcessF::gConnectRetry && below(8) != 0) {
            tryAgain();
        } else if (standsIn("ZuvaMain") && ZuvaMainF::gZuvaMainScreen == ZuvaMainF::mapScreen && below(5) == 0) {
            LoadingBoxF::GoScene("MainScr");
        } else if (standsIn("MainScr") && MainScrF::gMainScreen == MainScrF::eventsScreen && below(3) == 0) {
            key("back");
        } else if (standsIn("MainScr") && MainScrF::gMainScreen == MainScrF::noScreen && below(6) == 0) {
            takeFreshDoor();
        } else if (standsIn("MainScr") && below(10) == 0 && anyHorseEntered()) {
            skipToOwnRace();
        } else if (RunReadyF::gShowRunReady && below(2) == 0) {
            tapIfShown({Shown::picture, "MA_btn_register3"});
        } else if (standsIn("MainScr") && MainScrF::gMainScreen == MainScrF::noScreen && below(40) == 0) {
            enterRace();
        } else if (standsIn("RaceCard") && below(12) == 0) {
            sitThrough();
            if (scenes::current().starts_with("PlayGroun") && below(2) == 0) sitThrough();
        } else if (hasHadItsShare() && below(4) == 0) {
            key("back");
        } else if (draw < 55) {
            tapFreshOne(all, Shown::button);
        } else if (draw < 70) {
            tapFreshOne(all, Shown::words);
        } else if (draw < 78) {
            tapFreshOne(all, Shown::picture);
        } else if (draw < 80) {
            poke(anywhere());
        } else if (draw < 85) {
            drag(anywhere(), anywhere());
        } else if (draw < 92) {
            write(all);
        } else if (draw < 96) {
            key("back");
        } else if (draw < 97) {
            key(std::array{"left", "right", "up", "down"}[below(4)], 300);
        } else if (draw < 99 || realServer) {
            run(3000);
        } else {
            skip(std::array{20, 60, 200, 900, 5000, 90'000}[below(6)]);
        }
        settle();
        if (asked && !triedAgain) inDoubt = true;
        triedAgain = false;
    }

    // Who gives a request up cannot know whether the server has carried it out.
    void checkBelongings() {
        if (scenes::current() == "LoginScr" || PubF::gUserID == 0 || NetProcessF::gConnectRetry) return;
        if (std::exchange(inDoubt, false)) {
            MsgBoxF::CloseMsgBox();
            LoadingBoxF::BackScene(0);
            return settle();
        }
        if (logInAgain()) ++logins;
    }

    void noteWhere() {
        ++scenesSeen[scenes::current()];
        if (scenes::current() == "LoginScr") inDoubt = false;
        for (const std::string& name : PubF::gDisplayBoxArr)
            if (!name.empty()) popUpsSeen.insert(name);
    }

    void tell() const {
        std::cout << "scenes:";
        for (const auto& [name, moves] : scenesSeen)
            if (moves > 0) std::cout << ' ' << name << ' ' << moves;
        std::cout << "\npopups:";
        for (const std::string& name : popUpsSeen) std::cout << ' ' << name;
        std::cout << "\nlogins compared: " << logins << std::endl;
    }

  private:
    std::size_t below(std::size_t limit) { return chance() % limit; }
    Point anywhere() { return {static_cast<float>(below(960)), static_cast<float>(below(640))}; }

    // The less tried of two, so that it does not keep to the buttons of the first screen.
    void tapFreshOne(std::vector<Shown> all, Shown::Kind kind) {
        std::erase_if(all, [&](const Shown& thing) { return thing.kind != kind; });
        if (all.empty()) return tap(anywhere());
        const auto tries = [&](Point at) -> int& { return tried[{scenes::current(), int(at.x), int(at.y)}]; };
        const Point one = middleOf(all[below(all.size())]);
        const Point other = middleOf(all[below(all.size())]);
        const Point at = tries(one) <= tries(other) ? one : other;
        ++tries(at);
        tap(at);
    }

    bool hasHadItsShare() {
        int all = 0;
        for (const auto& [name, moves] : scenesSeen) all += moves;
        return scenes::current() != "MainScr" && scenesSeen[scenes::current()] > 50 + all / 14;
    }

    // Some scenes lie too deep for chance alone.
    void takeFreshDoor() {
        std::vector<Door> some;
        std::ranges::sample(doors(), std::back_inserter(some), 5, chance);
        std::ranges::min(some, {}, [&](const Door& door) { return scenesSeen[std::string(door.leadsTo)]; }).open();
    }

    void tryAgain() {
        run(500);  // the box moves in
        if (!tapIfShown({Shown::picture, "PT_btn_yes"})) throw Trouble("nothing offers to try the request again");
        triedAgain = true;
    }

    void write(std::vector<Shown> all) {
        std::erase_if(all, [](const Shown& thing) { return thing.kind != Shown::field; });
        if (all.empty()) return;
        tap(middleOf(all[below(all.size())]));
        key("all");
        const std::array<std::string, 8> texts{"Monkey" + std::to_string(below(1000)),
                                               "Sea Breeze",
                                               std::to_string(below(2000)),
                                               "260000001",
                                               "-9e99",
                                               "追風馬",
                                               "~|\"{1}%s",
                                               std::string(120, 'W')};
        type(texts[below(texts.size())]);
    }

    std::mt19937 chance;
    std::map<std::tuple<std::string, int, int>, int> tried;
    std::map<std::string, int> scenesSeen;  // moves
    std::set<std::string> popUpsSeen;
    bool triedAgain = false, inDoubt = false;
    int logins = 0;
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
            if (PubF::gUserID == 0 && giveAccountBack) giveAccountBack();
            monkey.noteWhere();
            monkey.move();
            if ((moves + 1) % movesToLogin == 0) monkey.checkBelongings();
            const std::string before = std::exchange(last, look());
            inVain = before == last ? inVain + 1 : 0;
            // A race may have to be sat through.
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
