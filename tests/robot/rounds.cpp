/*
 * Drives the running game from scene to scene for two checks: that going round does not hold ever
 * more memory and pictures, and that a new login finds the belongings that the game showed before.
 * The rounds start in the stable, visit the scenes in a table, two race courses and a level, and
 * return, so that each can follow the last. The login check compares two snapshots of the game's
 * global values, with the daily gift taken off the second. Whatever stops the way ends in a
 * Trouble exception, while a changed belonging is reported as a flaw.
 */
#include "robot/rounds.h"

#include <malloc.h>

#include <iostream>
#include <map>
#include <utility>

#include "breeding/farm.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "platform/gui_reading.h"
#include "platform/log.h"
#include "race/calendar/coin_championship.h"
#include "race/calendar/events_requests.h"
#include "race/calendar/race_list.h"
#include "race/card/open_card.h"
#include "race/online/messages.h"
#include "race/scene/race_scene.h"
#include "ranch/ranch.h"
#include "robot/hands.h"
#include "robot/own_world.h"
#include "robot/trial_race.h"
#include "robot/trouble.h"
#include "social/club/club.h"
#include "social/friends.h"
#include "social/gifts.h"
#include "social/mail.h"
#include "stable/stable.h"
#include "world/account.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "zuva/level_start.h"

namespace robot {
namespace {

using LoadingBoxF::GoScene;

// Opens a scene from the stable, as its button would.
struct Door {
    std::string_view leadsTo;
    // A plain function pointer, so the lambdas in the table cannot capture anything. The one for
    // RaceCard reads the race numbers when it is called, not when the table is built.
    void (*open)();
};

constexpr Door fromStable[]{
    {"Breed", BreedF::openFarm},
    {"BuyHorse", [] { GoScene("BuyHorse"); }},
    {"CoinChamp", CoinChampF::openCoinChampionship},
    {"Friend", FriendF::openFriends},
    {"Gift", GiftF::openGifts},
    {"Mail", MailF::openMail},
    {"RaceCard", [] { RaceCardF::openRaceCard(RaceF::gRAICount, RaceF::gRAIRacNo); }},
    {"RaceList", RaceListF::openRaceList},
    {"Ranch", RanchF::openRanch},
    {"Record", [] { GoScene("Record"); }},
    {"Setting", [] { GoScene("Setting"); }},
    {"UserGroup", UserGroupF::openClub},
    {"UserInfo", [] { GoScene("UserInfo"); }},
};

// Draws a frame too, because pictures are loaded onto the graphics chip only when they are drawn.
void arriveAt(std::string_view scene) {
    // A change of scene takes time, so the name is compared only after the game has settled.
    settle();
    if (scenes::current() != scene) throw Trouble("the way does not lead to " + std::string(scene));
    frame(true);
}

void backTo(std::string_view scene) {
    const std::vector<std::string>& way = LoadingBoxF::gLoadingSceneArr;
    MsgBoxF::CloseMsgBox();
    // BackScene gets the number of steps from the end of the way: with LoginScr, MainScr, Ranch on
    // it, MainScr gives 1. Searching from the end finds the latest visit if a scene occurs twice.
    // A scene that is not on the way gives the full length, and arriveAt then checks where that
    // led.
    LoadingBoxF::BackScene(static_cast<int>(std::ranges::find(way.rbegin(), way.rend(), scene) - way.rbegin()));
    arriveAt(scene);
}

void goRound() {
    for (const Door& door : fromStable) {
        door.open();
        arriveAt(door.leadsTo);
        if (door.leadsTo == "RaceCard") {
            // The card is connected to a live race, which has to be left before the result opens.
            // No door leads to RaceResult, so it is visited from here.
            ONetProcessF::leaveRace();
            GoScene("RaceResult");
            arriveAt("RaceResult");
        }
        backTo("MainScr");
    }
    for (const int land : {1, 2}) {
        prepareTrialRace({.land = land});
        MainF::goToRace();
        arriveAt(land == 1 ? MainF::kShaTinScene : MainF::kHappyValleyScene);
        backTo("MainScr");
    }
    // This works only if ZuvaMain lies on the way before the stable.
    backTo("ZuvaMain");
    ZuvaMainF::gSelectZuvaLevel = 1;
    ZuvaMainF::chooseRace(ZuvaMainF::RaceKind::level);
    ZuvaMainF::PrepareStartRace(false);
    arriveAt("ZuvaRaceCard");
    GoScene("ZuvaRaceResult");
    arriveAt("ZuvaRaceResult");
    backTo("ZuvaMain");
    // Going forward to the stable, instead of back, puts ZuvaMain on the way again for the next
    // round.
    GoScene("MainScr");
    arriveAt("MainScr");
}

void skipToNextStart(int secondsAfter) {
    // Brings the start time up to date before it is used. With a start in 60 seconds and -31, the
    // clock moves on by 29; a moment that has already passed gives 0, since the clock must not be
    // turned back.
    RaceF::getCurRaceInfo();
    skip(std::max(PubF::DateBetweenToSecond(platform::now(), RaceF::gRaceStartTimeCur) + secondsAfter, 0));
}

// The default values take the measurement, so making an object, or assigning empty braces to one,
// records the present state.
struct Held {
    // The sum covers what malloc has given out from its heaps and the large blocks that it maps
    // separately.
    std::size_t kilobytes = (mallinfo2().uordblks + mallinfo2().hblkhd) / 1024;  // 0 under the sanitizers
    int pictures = platform::gui::picturesHeld();

    std::string words() const { return PubF::CStr(kilobytes) + " KB and " + PubF::CStr(pictures) + " pictures"; }
};

using Belongings = std::map<std::string, std::string>;

// What the game shows as the player's belongings, less `gift`, the present of a new day that comes with the login.
Belongings belongings(const std::string& gift = "") {
    using namespace PubF;
    // The gift is a text of amounts separated by a tilde, and the field is the place in it,
    // counted from 0. With a gift of 500~2, a player who owns 1500 coins is recorded with 1000,
    // and with 2 diamonds fewer than he has.
    const auto less = [amounts = getData2(gift, "~")](std::int64_t owned, int field) {
        return CStr(owned - ArrayInt64(amounts, field));
    };
    Belongings all{{"coins", less(gCredits, 0)},      {"diamonds", less(gCoin, 1)},
                   {"food 1", CStr(gUserFood1)},      {"food 15", CStr(gUserFood15)},
                   {"food 16", less(gUserFood16, 2)}, {"food 17", less(gUserFood17, 3)},
                   {"food 18", less(gUserFood18, 4)}, {"jockey tickets", CStr(gUserJockeyCoupon)},
                   {"stable horses", CStr(gHorse)},   {"ranch horses", CStr(gRanchHorse)},
                   {"farm horses", CStr(gBornHorse)}, {"special points", CStr(gSpecialPoint)},
                   {"level", CStr(gUserZuvaLevel)}};
    // Items 1 to 4 are in the fields 5 to 8 of the gift, behind the coins, the diamonds and three
    // kinds of food.
    for (int item = 1; item <= 4; ++item) all["item " + CStr(item)] = less(gUserItem[item], 4 + item);
    // The key is the number of the horse and not its row, so another order in the stable is no
    // difference, but another name is.
    for (int row = 1; row <= gStable.rows(); ++row) all["horse " + CStr(gHORID[row])] = gHORName[row];
    return all;
}

}  // namespace

void intoStable() {
    tap({480, 460});
    // Each try lets the game run a little and then closes at most one box, so eight tries are also
    // the limit for the boxes that may lie over the stable.
    for (int tries = 0; tries < 8; ++tries) {
        run(300);
        settle();
        if (scenes::current() == "MainScr" && !PubF::gSystemProcessing && !RaceListF::eventsAreDue()) {
            MainScrF::gMainScreen = MainScrF::noScreen;  // closes the events
            frame();
            return;
        }
        // On the login screen back is not pressed, because the login may still be under way there.
        if (PubF::gSystemProcessing && scenes::current() != "LoginScr") key("back");  // closes the news of the day
    }
    throw Trouble("the login does not lead into the stable");
}

void goFromStable(std::string_view scene) {
    const auto door = std::ranges::find(fromStable, scene, &Door::leadsTo);
    // Scenes without a door are opened by name alone. Nothing here checks the arrival; the caller
    // has to do so.
    door == std::end(fromStable) ? GoScene(std::string(scene)) : door->open();
}

void rounds(int count) {
    constexpr std::size_t slack = 64;  // KB: the positions of a live race, and what malloc keeps at hand
    Held second;
    for (int round = 1; round <= count; ++round) {
        // Some things are loaded once, when they are first needed, such as the sound of the countdown and the letters
        // of a live race card. The first two rounds need them all.
        if (round <= 2) skipToNextStart(round == 1 ? -31 : 0);
        goRound();
        // These records belong to the robot's own world. They are emptied before the measurement,
        // so that they do not pass for memory held by the game.
        world::answered.clear();
        // The state after the second round is the yardstick. With fewer than three rounds nothing
        // is compared that could have grown since.
        if (round == 2) second = {};
    }
    const Held last;
    const std::string figures = "after two rounds " + second.words() + ", in the end " + last.words();
    // Not one more picture is allowed, but memory has the slack: after 50000 KB, 50064 KB still
    // passes and 50065 KB does not.
    if (last.pictures > second.pictures || last.kilobytes > second.kilobytes + slack) throw Trouble(figures);
    std::cout << figures << std::endl;
}

std::string logInAgain() {
    using namespace PubF;
    settle();
    if (scenes::current() == "LoginScr") throw Trouble("nobody is logged in");
    // The login must not fail because of trouble that a script has set, so the network is sound
    // for its duration and gets its former state back afterwards.
    const world::Network network = std::exchange(world::network, world::Network::sound);
    // Taken before anything is closed, because the new login replaces these values.
    Belongings shown = belongings();
    world::coinHorsesRetired = false;
    MsgBoxF::CloseMsgBox();
    LoadingBoxF::BackScene(0);
    settle();
    poke({480, 460});
    std::string gift;
    const auto loggedIn = [&] {
        // The condition is evaluated again and again during the login, and so it catches the gift
        // while the bonus flag is set. The text is kept for the comparison after the flag is gone.
        if (gHaveDailyBonus == 1) gift = gVIPGift[gUserVIP][gUserLoginGift];
        return scenes::current() != "LoginScr";
    };
    if (!runUntil(loggedIn, 60'000)) throw Trouble("the new login fails");
    Belongings told = belongings(gift);
    settle();
    world::network = network;

    std::string differences;
    // Adds an empty entry for whatever is no longer there and leaves existing ones alone. The loop
    // below then meets the names of both sides, and a lost horse is reported with nothing behind
    // the arrow.
    for (const auto& [name, value] : shown) told.try_emplace(name);
    for (const auto& [name, value] : told) {
        // When coin horses have retired during the login, every name that contains "horse" is
        // passed over, the three counts as well as the single horses.
        if (shown[name] == value || (world::coinHorsesRetired && name.find("horse") != std::string::npos)) continue;
        differences += (differences.empty() ? "" : ", ") + name + ' ' + shown[name] + " -> " + value;
    }
    return differences;
}

bool checkLogin() {
    const std::string changes = logInAgain();
    // A flaw does not stop the script but makes the run fail in the end, so the robot can go on
    // playing after a difference.
    if (!changes.empty()) platform::flaw("a new login changes " + changes);
    return changes.empty();
}

}  // namespace robot
