// Buttons that no other robot script has a reason to press.
#include <gtest/gtest.h>

#include "calendar.h"
#include "families/post.h"
#include "robot/play.h"

namespace {

using namespace std::chrono_literals;

// A veteran who visits the game more than once. Between two visits, `meanwhile` changes something in his world.
class SideDoors : public testing::Test {
  protected:
    // Hands the saved world to `change` between two visits. The tests' lambdas capture by
    // reference to bring out what the next visit needs, such as a start time or a player's number.
    // The return type must be void, because ASSERT_TRUE leaves the function with a plain return;
    // that ends this function, not the test.
    template <class Change>
    void meanwhile(Change change) {
        // This visit without commands comes first so that the world and Robin are there to be
        // loaded and changed.
        ASSERT_TRUE(visit(""));
        practice::World world(evening.home + "/world", "2026/05/01 19:00:00");
        change(world, *world.playerNamed("Robin"));
        // Without this, the next visit would not find the change, as it reads the world from its
        // folder.
        world.save();
    }
    // Every visit of a test uses the same home, so each one finds what the one before has left.
    // The space after "veteran" parts it from the options.
    Played visit(const std::string& commands, const std::string& options = "") const {
        return evening.play("Robin", "--practice veteran " + options, commands);
    }

    // googletest builds the fixture anew for each test, so this object is shared by the visits of
    // one test and not between tests.
    SharedWorld evening;
};

// The first visit breeds and names a foal, the second looks for its name and pedigree. Then
// training changes its running style, and the third factor picture tells which style is in force:
// `gone ... #3` passes while two or fewer are on show. The reply to the last change is lost, so
// what shows after the new login comes from the server.
TEST_F(SideDoors, TheFarmAndAFoalsPedigreeAreKeptOverNight) {
    ASSERT_TRUE(visit(R"(
        tap @MA_btn_room
        tap @BN_btn_blood_relationship near "Ivory Lagoon"
        see "Saffron Lady"
        back
        run 500
        tap @RH_btn_mating
        tap @BN_memu_table_btn_7
        tap @PT_btn_yes
        run 600
        tap @PT_btn_yes
        see "Misty Postman"
        tap $Breed_ConfirmBorn1
        run 700
        tap field
        type Spring Tide
        tap @PT_btn_yes
        see $Breed_BornFinish
    )"));
    meanwhile([](practice::World&, practice::Player& robin) {
        // The foal is the last horse in the stable. Keeping it alone lets the script tap buttons
        // such as the pedigree's without saying whose they are.
        robin.stable = {robin.stable.back()};
        robin.stable.front().mayBreed = 1;  // only such a horse shows its pedigree in the stable
        robin.stable.front().changeStyle(2);
    });
    EXPECT_TRUE(visit(R"(
        see "Spring Tide"
        tap @BN_btn_blood_relationship
        see $Breed_FM
        see "Misty Postman"
        shot doors_1_pedigree
        tap $Breed_Ability
        gone @BN_mating_factor_F #3
        back
        run 500
        tap @MA_memu_table_btn_P2
        tap "Push forward"
        run 8000
        tap @MA_memu_table_btn_P1
        tap @BN_btn_blood_relationship
        tap $Breed_Ability
        see @BN_mating_factor_F #3
        shot doors_1_pedigree_after_training
        back
        run 500
        skip 300
        tap @MA_memu_table_btn_P2
        lose replies H02
        tap "Ease to rear"
    )" + givesUpAndLogsIn +
                      R"(
        tap @BN_btn_blood_relationship
        tap $Breed_Ability
        gone @BN_mating_factor_F #3
        back
        run 500
        tap @MA_btn_room
        tap @RH_btn_mating
        see "0%" near "Misty Postman"
        tap @PT_btn_Detail
        tap @PT_btn_Detail
        see @RC_timetable_serial*
        shot doors_2_series_won
    )"));
}

// The button to the latest message can be tapped only once the list has been dragged away from its
// end, and goes when the list is back there. After clearing, the script visits another room and
// returns, to show that the old message does not come back. The second of running before the last
// `gone` gives it time to do so.
TEST_F(SideDoors, AChatIsScrolledClearedAndChanged) {
    EXPECT_TRUE(visit(R"(
        tap @CH_btn_chat_room
        tap $Chat_Enter near "The Grandstand"
        run 1000
        drag 400 150 400 500
        see "Good evening, all. Any tips?"
        tap @CH_btm_lastest_msg
        run 1000
        gone @CH_btm_lastest_msg
        tap @CH_btn_delete_chat_room
        tap @PT_btn_yes
        gone @CH_say_box_*
        tap @CH_btn_chat_room_change
        tap $Chat_Enter near "Trainers and Breeders"
        see "A carrot after a hard gallop works wonders."
        tap @CH_btn_chat_room_change
        tap $Chat_Enter near "The Grandstand"
        run 1000
        gone "Good evening, all. Any tips?"
    )"));
}

// The amounts are chosen so that the sums can be recognised: 100 of a food and 7 from the gift
// show as 107, 200 horseshoe parts and 5 as 205. Of 100 action points 35 are spent, and a gift of
// 30 brings the 65 up to 95. The gift of 8 would make 103, above the limit of 100, so it is
// refused and must stay in the list. The closing `login` checks that the server agrees.
TEST_F(SideDoors, EveryKindOfGiftIsStillThereAtTheNextLogin) {
    meanwhile([](practice::World& world, practice::Player& robin) {
        robin.foods[2] = 100;
        robin.items[3] = 200;
        sendGift(world, robin, {practice::Gift::food, 7, 16});
        sendGift(world, robin, {practice::Gift::actionPoints, 8});
        spendActionPoints(world, robin, 35);
    });
    EXPECT_TRUE(visit(R"(
        tap @MA_btn_notice
        tap $News_Gift
        tap @PT_into_pack_btn near "x 7"
        back
        drag 400 520 400 100
        run 1000
        shot doors_3_gifts
        tap @PT_into_pack_btn near "x 30"
        back
        see "95/100"
        tap @PT_into_pack_btn near "Horseshoe part x 5"
        back
        tap @PT_into_pack_btn near "x 2"
        back
        tap @PT_btn_item_list_pack
        see "107"
        drag 400 480 400 100
        see "205"
        back
        drag 400 100 400 520
        run 1000
        tap @PT_into_pack_btn near "x 8"
        see $Gift_ActionPointError
        back
        see "95/100"
        see @PT_into_pack_btn near "x 8"
        login
    )"));
}

TEST_F(SideDoors, TheTrainerWarnsOfTirednessAndOfTopWeight) {
    // Both cases run in the same world, one after the other, and differ in the stamina given to
    // the horses.
    for (const auto& [stamina, warning] : {std::pair{0, "$Register_Message13_1"}, {20, "$Register_Message14_1"}}) {
        std::string open;
        // `stamina` is copied by name because not every compiler lets a lambda capture a
        // structured binding by reference.
        meanwhile([&, stamina = stamina](practice::World& world, practice::Player& robin) {
            // Starts two races ahead and goes on to the first race whose conditions set a weight
            // of 0.
            practice::RaceKey handicap = currentRace(world) + 2;
            while (conditions(handicap).weight != 0) handicap = handicap + 1;
            // The visit begins half a minute before entries close, while the horse can still be
            // enrolled.
            open = PubF::DateToStr(entryCloses(handicap) - 30s);
            // All horses get the same values, so it does not matter which one the screen offers.
            for (practice::Horse& horse : robin.stable) {
                horse.distance = conditions(handicap).distance;
                horse.winsG1 = 10;
                horse.stamina = stamina;
            }
        });
        // The quotes keep date and time together as one option, as there is a space between them.
        // The stamina in the picture's name keeps the second case from overwriting the first.
        EXPECT_TRUE(visit(std::string("tap \"Enrol\"\n see ") + warning + "\n run 500\n shot doors_4_stamina_" +
                              std::to_string(stamina),
                          "--scene RaceList --at '" + open + "'"));
    }
}

// "No" must leave the owner on the race card, which the second tap on the same back button proves;
// "yes" leads to the stable. There the call to the race still has to come, and `wait` has the
// patience for what is left of the 100 seconds.
TEST_F(SideDoors, AnOwnerIsAskedBeforeLeavingHisRace) {
    std::string called;
    meanwhile([&](practice::World& world, practice::Player& robin) {
        const practice::RaceKey race = currentRace(world) + 2;
        // Meeting and number together name the race, so both have to be set for the entry.
        robin.stable.front().entryMeeting = race.meeting;
        robin.stable.front().entryRace = race.number;
        called = PubF::DateToStr(startOf(race) - 100s);
    });
    EXPECT_TRUE(visit(R"(
        tap @MA_menu_show_btn
        tap @MA_memu_table_btn_P2
        tap 745 118
        wait RaceCard
        back
        tap @PT_backButton2
        see $RaceCard_BackMessage
        tap @PT_btn_no
        tap @PT_backButton2
        tap @PT_btn_yes
        wait MainScr
        wait $RunReady_Title
        back
        gone $RunReady_Title
    )",
                      "--at '" + called + "'"));
}

TEST_F(SideDoors, ASpectatorIsTakenToHappyValley) {
    std::string soon;
    meanwhile([&](practice::World& world, practice::Player&) {
        // Looks from the next race on for the first one on course 2, the one whose scene the
        // script waits for.
        practice::RaceKey race = currentRace(world) + 1;
        while (conditions(race).course != 2) race = race + 1;
        soon = PubF::DateToStr(startOf(race) - 20s);
    });
    EXPECT_TRUE(visit(R"(
        tap "Spectate"
        wait PlayGroun_HK_HappyValley
        run 20000
        shot doors_5_happy_valley
    )",
                      "--scene RaceList --at '" + soon + "'"));
}

// The second visit repeats only the search, so it passes only if the friend was kept after the
// first.
TEST_F(SideDoors, AFriendIsAddedToALevelsTimesByNumber) {
    std::string boris;
    meanwhile([&](practice::World& world, practice::Player&) { boris = std::to_string(world.newPlayer("Boris").id); });
    const std::string toTheLevel = "tap @PT_btn_no\n tap 745 330\n run 1000\n";
    // The two upward drags bring the lower end of the list into view; `see` does not find what is
    // clipped away.
    const std::string findsBoris = "drag 150 450 150 50\n drag 150 450 150 50\n see \"Boris\"\n";
    ASSERT_TRUE(visit(toTheLevel + R"(
        tap @ZVM_fb_box_btn_add_fd
        tap field
        type )" + boris + R"(
        tap @PT_btn_yes
        run 1000
    )" + findsBoris,
                      "--scene ZuvaMain"));
    EXPECT_TRUE(visit(toTheLevel + findsBoris, "--scene ZuvaMain"));
}

// Three errands in one visit, parted by blank lines, which `play` skips. The mail must name the
// chosen club member and no one else, the declined request must vanish from its list, and the
// profile must open from the map as well as from the stable.
TEST_F(SideDoors, ButtonsForClubMailDecliningAndTheMapsProfileWork) {
    EXPECT_TRUE(visit(R"(
        tap @MA_btn_notice
        tap @NE_notice_btn_3
        tap @UR_btn_detail near "9/12"
        tap @PT_icon_email near "A Nakhoda"
        see $Mail_MailTo
        see "A Nakhoda"
        gone "Bram Oosterlee"
        tap field
        type Well ridden!
        tap @MA_btn_register2
        see $Mail_SendSuccess
        back
        back
        back

        tap $News_Friend
        tap @FD_btn_friend_add_request
        tap @PT_btn_no near "Mina Solvay-Lo"
        tap @PT_btn_yes
        gone "Mina Solvay-Lo"
        back
        wait MainScr
        back

        tap @PT_backButton2
        tap @PT_btn_no
        tap @MA_btn_palyer_data
        see "14/50"
        back
        wait ZuvaMain
    )"));
}

}  // namespace
