// The tutorial from the title to the player's own stable: won, lost, with wrong taps, with lost replies, and with the
// game killed on the way.
#include <gtest/gtest.h>

#include <algorithm>
#include <array>
#include <regex>

#include "robot/play.h"
#include "zuva/rides.h"

namespace {

// In these pieces, "#look NAME" marks a moment at which the game waits for the player. The robot skips such a line, and
// at() can put commands in its place.
const std::string givesAName = R"(
    tap @ZLS_main_start
    tap @LG_select_language_eng
    tap @PT_btn_yes
    tap field
    key all
    type Aurelia
    tap @PT_btn_yes
    tap @PT_btn_yes
)";

const std::string isWelcomed = R"(
    see $User_FacebookLoginRegister
    #look 01_link
    tap @PT_btn_no
    see $NewUser_Intro
    #look 02_welcome
)";

const std::string signsUp = givesAName + isWelcomed;

const std::string goesToTheRanch = R"(
    back
    see $NewUser_GetHorse
    #look 03_arrivals
    back
    #look 04_ranch
)";

// Kept apart from its neighbours, like the other one-line pieces, so that a test can lose the
// reply to just this request. The line break at the end lets another piece follow directly.
const std::string collects = "tap @PT_btn_horse_data\n";

const std::string meetsTheHorses = R"(
    see $NewUser_SeeHorse
    #look 05_new_horses
    back
    see "3/30"
    #look 06_horses
)";

// Ends with the tap that sends the request and looks at nothing afterwards, because what comes
// next differs: one more horse, the way to the stable, or an error box.
const std::string namesAHorse = R"(
    tap @RH_btn_to_horse_room
    #look 07_name
    tap @PT_btn_yes
)";

// For a horse that leaves others behind. The last one must use namesAHorse alone, since the game
// then speaks of the stable and not of another horse.
const std::string movesAHorse = namesAHorse + R"(
    see $NewUser_MoveHorseAgain
    #look 08_one_more
    back
)";

const std::string leavesTheRanch = R"(
    see $NewUser_GotoStable
    #look 09_all_there
    back
    see $NewUser_StableIntro
    #look 10_stable
)";

const std::string meetsTheTrainer = R"(
    back
    run 900
    #look 11_training
)";

const std::string gallops = "tap \"Gallop\"\n";

const std::string goesToTheRidingSchool = R"(
    see $NewUser_JockeyIntro
    #look 12_trained
    back
    see $NewUser_JockeyIntro2
    #look 13_riding_school
    back
    #look 14_map
)";

const std::string picksTheLevel = "tap 173 163\n";

const std::string startsTheLevel = R"(
    see @ZVM_race_info_start_btn
    #look 15_level
    tap @ZVM_race_info_start_btn
)";

const std::string readsTheCard = R"(
    see $NewUser_ZuvaRaceCardInfo
    #look 16_card_message
    back
    #look 17_mission
    back
    #look 18_card
)";

const std::string toTheCard = picksTheLevel + startsTheLevel + readsTheCard;

// Leaves the race by way of the lessons: it stops in the first one, waits for the lesson on speed,
// and skips the rest from there. It ends at the result, where triesAgain begins.
const std::string givesUp = R"(
    tap @RA_btn_race_start
    tap $Learning_Starting_Title
    run 1000
    tap @ZV_btn_stop
    wait $Learning_SpeedControl_Title
    tap $Learning_SpeedControl_Title
    wait @SP_btn_skip
    tap @SP_btn_skip
    tap @PT_btn_yes
    wait ZuvaRaceResult
)";

// Ends where a level can be picked again, so toTheCard can follow it.
const std::string triesAgain = R"(
    #look 22_lost
    tap @PT_backButton2
    see $NewUser_RaceLost
    #look 23_try_again
    back
)";

const std::string wins = throughTheLessons + whipHome;

const std::string levelsUp = R"(
    see @MIS_chop_pass
    #look 24_passed
    tap 815 150
    run 600
    #look 25_keep_the_ride
    back
    #look 26_won
    tap @PT_backButton2
    #look 27_level_up
    tap @LEV_level_up_box_bg
)";

const std::string takesLeave = R"(
    see $NewUser_Finish1
    #look 28_farewell_1
    back
    see $NewUser_Finish2
    #look 29_farewell_2
    back
    see $NewUser_Finish3
    #look 30_farewell_3
    back
)";

const std::string goesHome = R"(
    tap $ZuvaMain_Enter
    wait MainScr
)";

const std::string closesTheEvents = R"(
    see $News_Events1
    back
    run 600
    back
)";

// The joined walks are built at start-up in the order in which they are defined, so each must
// stand below the pieces that it uses.
const std::string toTheRanch = signsUp + goesToTheRanch;
// Stops with two of the three horses moved. The third is left to the caller, because several tests
// do something special at that point.
const std::string toTheThirdHorse = toTheRanch + collects + meetsTheHorses + often(2, movesAHorse);
const std::string toTheStable = toTheThirdHorse + namesAHorse + leavesTheRanch;
const std::string toTheRidingSchool = toTheStable + meetsTheTrainer + gallops + goesToTheRidingSchool;
const std::string toTheEnd = levelsUp + takesLeave + goesHome;
// Passes the card twice, so the marks in toTheCard occur twice in it. This is why at() fills only
// the first of equal marks.
const std::string lostThenWon = toTheRidingSchool + toTheCard + givesUp + triesAgain + toTheCard + wins + toTheEnd;

// Puts `commands` in place of the first mark of each name that fits `names`. In them, "$1" stands for that name.
std::string at(const std::string& names, const std::string& commands, std::string walk) {
    // The argument is a pattern, so "22_lost|26_won" fits two marks. The line break behind the
    // group makes it fit whole names only. The commands must not contain a mark that fits as well,
    // or the loop would find it again and never end.
    const std::regex mark("#look (" + names + ")\n");
    for (std::smatch found; std::regex_search(walk, found, mark);) {
        // Later marks of the same name are blanked in the same pass, otherwise the next search
        // would fill them too. With the command "back", the walk "a, #look 22_lost, b, #look
        // 22_lost", one item to a line, becomes "a, back, b" and an empty line.
        const std::regex same(found.str());
        // In format() a dollar sign is special: $1 becomes the name, and $$ becomes a single
        // dollar sign. Commands that look for a text by its key must therefore write $$ before it.
        // The whole new walk is put together before it is assigned, since found still points into
        // the old one.
        walk =
            found.prefix().str() + found.format(commands) + '\n' + std::regex_replace(found.suffix().str(), same, "\n");
    }
    return walk;
}

// The default pattern fits every mark. "#look 22_lost" becomes a run of 750, which lets the
// picture settle, and a shot named tutorial_22_lost.
std::string withShots(const std::string& walk, const std::string& names = R"(\w+)") {
    return at(names, "run 750\n shot tutorial_$1", walk);
}

// The server carries out the request, but its reply is lost.
std::string unheard(const std::string& code, const std::string& commands) {
    // The loss is ordered before the commands send the request and lifted once the error box is
    // there. The box stays open: the caller must answer it with yes or no before anything else can
    // be done.
    return "lose replies " + code + '\n' + commands + "\n wait $Sys_DataTransferError\n lose nothing\n";
}
std::string retried(const std::string& code, const std::string& commands) {
    // Yes sends the request again, and this time the reply arrives. The server thus meets the same
    // request twice and must not carry it out twice.
    return unheard(code, commands) + "tap @PT_btn_yes\n";
}
std::string givenUp(const std::string& code, const std::string& commands) {
    // No leaves the player without the reply although the server has done its part, so the two may
    // now differ.
    return unheard(code, commands) + "tap @PT_btn_no\n";
}

// Plays scripts as a new player called Aurelia. The small screen is only a default: options that
// are passed replace it altogether.
struct Tutorial : testing::Test {
    Played plays(const std::string& commands, const std::string& options = "--screen 480x320") const {
        return world.play("Aurelia", "--practice new " + options, commands);
    }

    // Belongs to the fixture, so each test gets its own world, while several plays within one test
    // meet the same accounts. The tests that kill the game and start it again depend on this.
    const SharedWorld world;
};

TEST_F(Tutorial, IsLostAndThenWon) {
    // The lessons are ridden to the end but the whip is left out at the finish, which loses the
    // race without giving it up.
    const std::string ridesWithoutTheWhip = throughTheLessons + "wait ZuvaRaceResult\n";
    EXPECT_TRUE(plays(
        withShots(toTheRidingSchool + toTheCard + ridesWithoutTheWhip + triesAgain + toTheCard + wins + toTheEnd + R"(
        see "3/3"
        #look 31_home
        tap @MA_btn_room
        wait Ranch
        see "0/30"
    )"),
        ""));
}

// Starts ten minutes before midnight and skips past it while the third horse is still in the
// ranch. The rest of the tutorial must go on undisturbed, and the demand for a new login may come
// only after the farewell, in the place of the way home.
TEST_F(Tutorial, IsFinishedBeforeANewDayAsksForALogin) {
    EXPECT_TRUE(plays(toTheThirdHorse + "skip to 00:00:05\n" + namesAHorse + leavesTheRanch + meetsTheTrainer +
                          gallops + goesToTheRidingSchool + toTheCard + wins + levelsUp + takesLeave +
                          "see $Sys_RestartLogin",
                      "--at '2026/05/01 23:50:00'"));
}

// Names follow other rules in Chinese, and the names that the game proposes must pass them.
TEST_F(Tutorial, IsWonInChinese) {
    EXPECT_TRUE(plays(toTheRidingSchool + toTheCard + wins + toTheEnd, "--screen 480x320 --language 1"));
}

TEST_F(Tutorial, OffersHeartsToAPlayerWhoGivesUpFiveRaces) {
    // Five races given up use up the hearts, so starting the level now brings up the offer instead
    // of the card.
    const std::string lacksHearts = picksTheLevel + startsTheLevel + R"(
        run 600
        see $CoinToHeart_Title
        #look 32_hearts
    )";
    // The offer is met twice: first it is declined with back, then it is paid with diamonds, and
    // the same start must lead to the card. The pattern limits the shots to the offer, and at()
    // takes only the first of its two marks.
    EXPECT_TRUE(plays(withShots(toTheRidingSchool + often(5, toTheCard + givesUp + triesAgain) + lacksHearts +
                                    "back\n" + lacksHearts + "tap @MA_btn_diamond_icon_w122\n" + startsTheLevel +
                                    readsTheCard + "see @RA_btn_race_start",
                                "32_hearts"),
                      ""));
}

// Taps all over the screen, except in the areas of `spared`, each with its left, top, right and bottom edge.
std::string tapsAllBut(std::initializer_list<std::array<int, 4>> spared) {
    std::string taps;
    // The grid has 12 columns, x from 40 to 920, and 8 rows, y from 40 to 530, which makes 96
    // taps. An area spares only the grid points inside it or on its edge: {775, 18, 855, 98} holds
    // just the point 840, 40, so 95 taps are left.
    for (int y = 40; y < 570; y += 70) {
        for (int x = 40; x < 960; x += 80) {
            const auto holds = [&](const auto& area) {
                return area[0] <= x && area[1] <= y && x <= area[2] && y <= area[3];
            };
            if (std::ranges::none_of(spared, holds))
                taps += "tap " + std::to_string(x) + ' ' + std::to_string(y) + '\n';
        }
    }
    return taps;
}

// The spared areas cover the places that would lead on. Everything else is tapped before the walk
// makes its next proper step, which then fails if one of the taps has led elsewhere. A mistake
// that closes a box must open it again, as 07_name and 15_level do.
TEST_F(Tutorial, StaysOnItsWayWhateverElseIsTapped) {
    // The doubled dollar sign is halved by at(), so the robot reads $Sys_QuitGame.
    const std::string declinesToQuit = "back\n see $$Sys_QuitGame\n tap @PT_btn_no";
    const std::pair<std::string, std::string> mistakes[] = {
        {"02_welcome|10_stable|12_trained|16_card_message|29_farewell_2", tapsAllBut({{775, 18, 855, 98}})},
        {"04_ranch", tapsAllBut({{880, 435, 958, 488}}) + "back"},
        {"06_horses", tapsAllBut({{814, 140, 871, 211}, {271, 132, 316, 312}}) + "back"},
        {"07_name", "back\n gone field\n tap @RH_btn_to_horse_room\n" + tapsAllBut({{500, 48, 756, 305}})},
        {"11_training", tapsAllBut({{0, 248, 324, 302}}) + declinesToQuit},
        {"14_map", tapsAllBut({{120, 110, 227, 217}}) + declinesToQuit},
        // The back key closes the box of the level only while the last touch was on the start button.
        {"15_level", tapsAllBut({{509, 454, 662, 507}}) + "back\n drag 400 300 580 480\n back\n" + picksTheLevel},
        {"18_card", "back\n see @RA_btn_race_start\n" + tapsAllBut({{880, 85, 958, 138}}) + "back"},
        {"22_lost|26_won", tapsAllBut({{880, 15, 958, 68}})},
        {"24_passed", tapsAllBut({{780, 110, 860, 190}})},
        {"27_level_up", tapsAllBut({{0, 0, 876, 570}}) + "back"},
    };
    std::string walk = lostThenWon;
    // Marks without an entry stay in the walk, where the robot skips them.
    for (const auto& [moments, taps] : mistakes) walk = at(moments, taps, walk);
    EXPECT_TRUE(plays(walk));
}

TEST_F(Tutorial, ComesBackFromEveryDetourThatItAllows) {
    const std::pair<std::string, std::string> detours[] = {
        {"06_horses", "tap @BN_btn_blood_relationship\n see \"Pedigree\"\n back"},
        // Taps are allowed only on the row of the gallop. When the list is scrolled, that row may lie behind other
        // buttons, and a tap there must not reach them.
        {"11_training", "drag 160 500 160 100\n" + tapsAllBut({{0, 86, 324, 570}}) + "drag 160 100 160 560"},
        {"19_starting_lesson|20_pace_lesson", tapsAllBut({{234, 315, 726, 547}})},
        {"21_whip_lesson", "tap @SP_btn_skip\n tap @PT_btn_yes\n wait @SP_btn_skip\n run 600"},
        {"25_keep_the_ride", "tap $$AdvView_Start\n run 40000"},
    };
    // Differs from lostThenWon in how the first race is lost: the lessons are ridden through
    // instead of being skipped, and the first pass through them is the one that gets the detours.
    std::string walk = toTheRidingSchool + toTheCard + throughTheLessons + "wait ZuvaRaceResult\n" + triesAgain +
                       toTheCard + wins + toTheEnd;
    for (const auto& [moments, taps] : detours) walk = at(moments, taps, walk);
    EXPECT_TRUE(plays(walk));
}

TEST_F(Tutorial, GoesOnWhenEveryReplyIsLostAndAskedForAgain) {
    // The first calls are chained: unheard leaves the error box open, and the yes that begins the
    // next one asks for the lost reply again. That lets the game go on to the next request, whose
    // reply is lost in turn. The chain ends with retried, which answers the last box.
    EXPECT_TRUE(plays(unheard("L01", givesAName) + unheard("U01", "tap @PT_btn_yes") +
                      unheard("U09", "tap @PT_btn_yes") + unheard("H01", "tap @PT_btn_yes") +
                      retried("U12", "tap @PT_btn_yes") + isWelcomed + goesToTheRanch + retried("C02", collects) +
                      meetsTheHorses + movesAHorse + movesAHorse + retried("B08", namesAHorse) + leavesTheRanch +
                      meetsTheTrainer + retried("H02", gallops) + goesToTheRidingSchool +
                      retried("Y09", picksTheLevel) + retried("Y01", startsTheLevel) + readsTheCard +
                      retried("Y02", "tap @RA_btn_race_start") + fromTheGate + retried("Y03", whipHome) + toTheEnd));
}

TEST_F(Tutorial, GoesOnWhenRepliesAreLostAndGivenUp) {
    // After a no, the player must be able to repeat the step by hand, so most pieces appear again
    // after the loss. For F07 the script sets the loss but expects no box. The result Y03 is given
    // up twice, after which the race is ridden again from the card. The walk ends at the login and
    // not at home, with a message about what was given up.
    EXPECT_TRUE(plays(givenUp("L01", givesAName) + givenUp("U01", "tap @PT_btn_yes\n tap @PT_btn_yes") +
                      givenUp("U12", "tap @PT_btn_yes\n tap @PT_btn_yes") + isWelcomed + goesToTheRanch +
                      givenUp("C02", collects) + givenUp("C01", collects + "see $NewUser_SeeHorse\n back\n") +
                      collects + meetsTheHorses + often(2, movesAHorse) + namesAHorse + leavesTheRanch +
                      meetsTheTrainer + givenUp("H02", gallops) + gallops + goesToTheRidingSchool +
                      givenUp("Y09", picksTheLevel) + "lose replies F07\n" + picksTheLevel +
                      givenUp("U12", startsTheLevel) + givenUp("Y01", startsTheLevel) + toTheCard +
                      givenUp("Y02", "tap @RA_btn_race_start") + throughTheLessons + givenUp("Y03", whipHome) +
                      givenUp("Y03", "tap @PT_backButton2") + toTheCard + wins + levelsUp + takesLeave +
                      "see $Sys_GivenUp\n back\n wait LoginScr\n"));
}

TEST_F(Tutorial, GoesOnWithoutTheHorseWhoseMoveWasGivenUp) {
    // Three horses are collected. Giving up the first move leaves 2/30 on show, the second horse
    // moves normally, and the move of the last is given up again. The stable therefore shows 1/3,
    // and the tutorial must still go on with that one horse.
    EXPECT_TRUE(plays(toTheRanch + collects + meetsTheHorses + givenUp("B08", namesAHorse) + "see \"2/30\"\n" +
                      movesAHorse + givenUp("B08", namesAHorse) + leavesTheRanch + meetsTheTrainer + "see \"1/3\"\n" +
                      gallops + goesToTheRidingSchool));
}

// ---- The server does not know the tutorial's steps. A player who starts the game again has left the tutorial behind.

const std::string asksToMoveAHorse = "tap @RH_btn_to_horse_room\n tap @PT_btn_yes\n run 700\n tap @PT_btn_yes\n back\n";

const std::string closesTheMission = "tap 820 150\n";  // the mission is not shown once the level is won

// One more than the three horses there are, so it cannot be mistaken for a number of horses left.
// playsOn cuts it down to 3 for the moves.
constexpr int notCollected = 4;

std::string playsOn(int leftInTheRanch) {
    // Proves that nothing was lost: after the remaining horses are moved, the ranch must show
    // 0/30, and the first level must still open. The argument is the number of horses still to be
    // moved, 0 to 3, or notCollected when they must first be fetched.
    return "tap @ZLS_main_start\n wait MainScr" + closesTheEvents + "tap @MA_btn_room\n" +
           (leftInTheRanch == notCollected ? collects : "") + often(std::min(leftInTheRanch, 3), asksToMoveAHorse) + R"(
        see "0/30"
        back
        see "/3"
    )" + toTheMap +
           picksTheLevel + startsTheLevel + "wait ZuvaRaceCard\n" + closesTheMission + givesUp;
}

TEST_F(Tutorial, IsSkippedWithoutLossWhenTheFirstHorseListIsGivenUp) {
    // There is no restart here: giving up this list leads back to the title, where playsOn begins.
    EXPECT_TRUE(plays(givenUp("H01", givesAName) + playsOn(notCollected)));
}

// Types no name, unlike givesAName: the second start must manage with three confirmations.
const std::string startsAgain = "tap @ZLS_main_start\n tap @LG_select_language_eng\n" + often(3, "tap @PT_btn_yes\n");

struct Death {
    const char* name;
    // What follows "die at" in the script: a step of the tutorial or the code of a request, where
    // #2 means the second one of that code.
    const char* when;
    // The script for the second start, in the same world.
    std::string nextStart;

    // GoogleTest finds this by the type of its argument and prints the short name in place of the
    // raw bytes of the struct.
    friend void PrintTo(const Death& death, std::ostream* out) { *out << death.name; }
};

struct KilledTutorial : Tutorial, testing::WithParamInterface<Death> {};

TEST_P(KilledTutorial, LeavesThreeHorsesAndTheFirstLevel) {
    // The walk opens with a line break, which ends the "die at" command.
    const Played killed = plays(std::string("die at ") + GetParam().when + lostThenWon);
    // Stops here if the game was not killed, because the second start would then prove nothing. A
    // flaw reported before the death also counts as a failure.
    ASSERT_TRUE(killed.says("KILLED") && !killed.says("FLAW")) << killed.said;
    EXPECT_TRUE(plays(GetParam().nextStart));
}

// Horses count as the server has them, and a request that was on its way has been carried out:
// after C02 all three are in the ranch, and after the second B08 only one is left. The scripts are
// put together at start-up, so this table must stay below the strings that playsOn joins.
const Death deaths[] = {
    {"TheNewAccountOnItsWay", "U01", startsAgain + isWelcomed + goesToTheRanch + collects + meetsTheHorses},
    {"Step1", "step 1", playsOn(notCollected)},
    {"Step2", "step 2", playsOn(notCollected)},
    {"TheHorsesOnTheirWay", "C02", playsOn(3)},
    {"Step3", "step 3", playsOn(3)},
    {"TheSecondHorseOnItsWay", "B08 #2", playsOn(1)},
    {"Step4", "step 4", playsOn(0)},
    {"Step5", "step 5", playsOn(0)},
    {"TheGallopOnItsWay", "H02", playsOn(0)},
    {"Step6", "step 6", playsOn(0)},
    {"Step7", "step 7", playsOn(0)},
    {"Step8", "step 8", playsOn(0)},
    {"Step9", "step 9", playsOn(0)},
    {"Step10", "step 10", playsOn(0)},
    {"TheStartOnItsWay", "Y02", playsOn(0)},
    {"TheWinOnItsWay", "Y03", playsOn(0)},
    {"Step11", "step 11", playsOn(0)},
    {"Step12", "step 12", playsOn(0)},
    {"Step13", "step 13", playsOn(0)},
    {"Step14", "step 14", playsOn(0)},
};

// No names are generated, so the tests are numbered by their place in the table, from 0: the death
// at "B08 #2" is number 5. A row put in between shifts the numbers after it.
INSTANTIATE_TEST_SUITE_P(At, KilledTutorial, testing::ValuesIn(deaths));

}  // namespace
