// The tutorial from the title to a stable of one's own: won, lost, with lost replies, and broken off.
#include <gtest/gtest.h>

#include "robot/play.h"
#include "zuva/rides.h"

namespace {

const std::string signsUp = R"(
    tap @ZLS_main_start
    tap @LG_select_language_eng
    tap @PT_btn_yes
    tap field
    type Aurelia
    tap @PT_btn_yes
    tap @PT_btn_yes
    see $User_FacebookLoginRegister
    tap @PT_btn_no
    see "welcome to Kestrova"
)";

const std::string goesToTheRanch = R"(
    back
    see $NewUser_GetHorse
    back
)";

const std::string collects = R"(
    tap @PT_btn_horse_data
    see $NewUser_SeeHorse
    back
    see "Morning Post"
)";

const std::string movesAHorse = R"(
    tap @RH_btn_to_horse_room
    tap @PT_btn_yes
    back
)";

const std::string meetsTheTrainer = R"(
    wait MainScr
    see $NewUser_StableIntro
    back
    run 900
)";

const std::string gallops = R"(
    tap "Gallop"
    see $NewUser_JockeyIntro
    back
    see $NewUser_JockeyIntro2
    back
)";

const std::string picksTheLevel = R"(
    tap 173 163
    see "Apprentice Cup"
)";

const std::string readsTheCard = R"(
    tap @ZVM_race_info_start_btn
    see $NewUser_ZuvaRaceCardInfo
    back
    back
)";

const std::string wins = throughTheLessons + whipHome;

const std::string triesAgain = R"(
    tap @PT_backButton2
    see $NewUser_RaceLost
    back
)";

const std::string levelsUp = R"(
    see @MIS_chop_pass
    tap 815 150
    run 600
    back
    tap @PT_backButton2
    tap @LEV_level_up_box_bg
)";

const std::string takesLeave = R"(
    see $NewUser_Finish1
    back
    see $NewUser_Finish2
    back
    see $NewUser_Finish3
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

const std::string toTheThirdHorse = signsUp + goesToTheRanch + collects + often(2, movesAHorse);
const std::string toTheTraining = toTheThirdHorse + movesAHorse + meetsTheTrainer;
const std::string toTheRidingSchool = toTheTraining + gallops;

// The server hears it, the player does not hear the server and gives up.
std::string unanswered(const std::string& commands) {
    return "lose replies\n" + commands + R"(
        wait $Sys_DataTransferError
        lose nothing
        tap @PT_btn_no
    )";
}

struct Tutorial : testing::Test {
    Played plays(const std::string& commands) const { return world.play("Aurelia", "--practice new", commands); }

    const SharedWorld world;
};

TEST_F(Tutorial, IsWon) {
    EXPECT_TRUE(plays(toTheRidingSchool + picksTheLevel + readsTheCard + wins + "shot tutorial_1_won\n" + levelsUp +
                      takesLeave + goesHome + R"(
        run 900
        shot tutorial_2_home
        see "3/3"
        tap @MA_btn_room
        wait Ranch
        see "0/30"
    )"));
}

TEST_F(Tutorial, IsLostAndTriedAgain) {
    EXPECT_TRUE(plays(toTheRidingSchool + picksTheLevel + readsTheCard + throughTheLessons + "wait ZuvaRaceResult" +
                      triesAgain + picksTheLevel + readsTheCard + wins + levelsUp + takesLeave + goesHome));
}

TEST_F(Tutorial, OffersHeartsToWhoGivesUpFiveTimes) {
    const std::string givesUp = picksTheLevel + readsTheCard + R"(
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
    )" + triesAgain;
    const std::string lacksHearts = picksTheLevel + R"(
        tap @ZVM_race_info_start_btn
        run 600
        see $CoinToHeart_Title
    )";
    EXPECT_TRUE(plays(toTheRidingSchool + often(5, givesUp) + lacksHearts + "back\n" + lacksHearts +
                      "tap @MA_btn_diamond_icon_w122\n" + readsTheCard + "see @RA_btn_race_start"));
}

TEST_F(Tutorial, GoesOnThoughEveryReplyAfterTheRanchIsLostOnce) {
    EXPECT_TRUE(plays(toTheThirdHorse + movesAHorse + "see $NewUser_StableIntro\n" + unanswered("back") +
                      unanswered("tap \"Gallop\"") + gallops + unanswered("tap 173 163") + picksTheLevel +
                      unanswered("tap @ZVM_race_info_start_btn") + picksTheLevel + readsTheCard +
                      unanswered("tap @RA_btn_race_start") + throughTheLessons + unanswered(whipHome) +
                      "tap @PT_backButton2\n" + picksTheLevel + readsTheCard + wins + levelsUp + takesLeave +
                      goesHome));
}

// The horse has left the ranch, as the player learns by a new login.
TEST_F(Tutorial, LosesNoHorseWithTheRanchsReplies) {
    EXPECT_TRUE(plays(signsUp + goesToTheRanch + unanswered("tap @PT_btn_horse_data") + "tap @PT_btn_horse_data\n" +
                      "see $NewUser_SeeHorse\n back\n" + often(2, movesAHorse) +
                      unanswered("tap @RH_btn_to_horse_room\n tap @PT_btn_yes") + R"(
        tap @RH_btn_to_horse_room
        tap @PT_btn_yes
        see $Ranch_HorseNotFound
        back
        tap @ZLS_main_start
        wait ZuvaMain
    )" + goesHome + closesTheEvents +
                      "see \"1/3\""));
}

// The server knows nothing of the steps, so whoever comes back is past them.
struct BreakOff {
    const char* name;
    std::string played;
    std::string fetchesTheRest;

    friend void PrintTo(const BreakOff& at, std::ostream* out) { *out << at.name; }
};

struct BrokenOffTutorial : Tutorial, testing::WithParamInterface<BreakOff> {};

TEST_P(BrokenOffTutorial, LeavesThreeHorsesAndTheFirstLevel) {
    ASSERT_TRUE(plays(GetParam().played));
    EXPECT_TRUE(plays("tap @ZLS_main_start\n wait MainScr" + closesTheEvents + "tap @MA_btn_room\n" +
                      GetParam().fetchesTheRest + R"(
        see "0/30"
        back
        wait MainScr
        tap @PT_backButton2
        tap @PT_btn_no
    )" + picksTheLevel +
                      "tap @ZVM_race_info_start_btn\n wait ZuvaRaceCard"));
}

const std::string asksToMoveAHorse = "tap @RH_btn_to_horse_room\n tap @PT_btn_yes\n run 700\n tap @PT_btn_yes\n back\n";

INSTANTIATE_TEST_SUITE_P(
    At, BrokenOffTutorial,
    testing::Values(BreakOff{"TheWelcome", signsUp, "tap @PT_btn_horse_data\n" + often(3, asksToMoveAHorse)},
                    BreakOff{"TheThirdHorse", toTheThirdHorse, asksToMoveAHorse},
                    BreakOff{"TheGate", toTheRidingSchool + picksTheLevel + readsTheCard + "tap @RA_btn_race_start",
                             ""}));

}  // namespace
