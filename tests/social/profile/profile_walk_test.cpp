// What a player does in the profile, and that it lasts: on the server, for other players and at the game's next start.
#include <regex>

#include "robot/play.h"
#include "social/profile/shirt_presets.h"
#include "world.h"
#include "world/silks.h"
#include "zuva/rides.h"

namespace {

// Opens the profile of a player without a password and closes the reminder, which would lie over
// the page.
const std::string toTheProfile = R"(
    tap @MA_btn_palyer_data
    see "Please set a password first"
    back
)";

// Types the new password into both fields and checks that it cannot be read on the screen before
// it is confirmed.
std::string choosing(const std::string& password) {
    return "tap field\n type " + password + "\n tap field #2\n type " + password + "\n gone \"" + password +
           "\"\n shot profile_3_password\n tap @PT_btn_yes\n";
}
// The 600 milliseconds let the box for the old password slide in before the field is tapped.
std::string knowing(const std::string& password) {
    return "tap @UG_btn_edit\n run 600\n tap field\n type " + password + "\n tap @PT_btn_yes\n";
}

class ProfileIn : public testing::TestWithParam<std::string> {};

// Texts are named by their key, such as $User_TopCup, so that one script fits each language. The
// first page stops at the fourth cup, and the page behind it reaches the fifteenth. The language
// in the first picture's name keeps the runs from writing over each other's.
TEST_P(ProfileIn, AVeteranOpensEveryPageOfHisProfile) {
    const std::string language = GetParam();
    EXPECT_TRUE(play("--practice veteran --language " + language, R"(
        tap @MA_btn_palyer_data
        see "260 000 001"
        see @PT_Cup_4
        gone @PT_Cup_5
        shot profile_1_veteran_)" + language + R"(
        tap @UR_btn_detail near $User_TopCup
        see "x 3"
        back
        see @PT_Cup_15
        shot profile_2_cups
        tap 815 58
        tap @UR_btn_clothes
        see $User_ChangeShirtTitle
        shot profile_2_editor
        back
        tap @PT_btn_replay
        see $SaveData_ClassAndDistance
        shot profile_2_no_saved_races
        back
        tap @UR_btn_detail near $Race_FullWin
        wait Record
        shot profile_2_races_won
        back
        tap 829 332
        wait Record
        shot profile_2_series_won
        back
        tap @UR_btn_detail near $User_RanchHorse
        wait Ranch
        back
        tap @UR_btn_detail near $User_WorldRank
        wait Record
        back
        wait UserInfo
        back
        wait MainScr
    )"));
}

INSTANTIATE_TEST_SUITE_P(Languages, ProfileIn, testing::Values("2", "1", "5"));

TEST(ProfileWalk, APasswordIsSetAndChangedAndTheAccountLinked) {
    // The first password needs no old one. After that a wrong old one, Furlong89, is refused only
    // when the new one has been sent, and Furlong88 must still be valid afterwards, or the last
    // change would fail.
    EXPECT_TRUE(play("--practice settled", toTheProfile + "tap @UG_btn_edit\n" + choosing("Furlong88") + R"(
        see $User_ChangePasswordSuccess
        back
    )" + knowing("Furlong89") + choosing("Paddock12") +
                                               R"(
        see $User_OldPasswordNotMatch
        back
    )" + knowing("Furlong88") + choosing("Paddock12") +
                                               R"(
        see $User_ChangePasswordSuccess
        back

        tap @FB_btn_FB_enter
        tap @PT_btn_yes
        see $User_FacebookLoginRegisterSuccess
        back
        tap @FB_btn_FB_exit
        tap @PT_btn_yes
        see $User_FacebookLoginUnRegisterSuccess
        back
        see @FB_btn_FB_enter
    )"));
}

TEST(ProfileWalk, NewSilksAreSeenOnTheRaceCardOfAnotherPlayer) {
    // Both players start the game in this one world, so what Annika changes has to reach Boris
    // through it.
    const SharedWorld evening;
    ASSERT_TRUE(evening.play("Annika", "--practice settled", toTheProfile + R"(
        tap @UR_btn_clothes
        hold @UR_btn_clothes_right 3000
        hold @UR_btn_clothes_right #2 3000
        hold @UR_btn_clothes_right #3 3000
        tap @MD_btn_diamond_icon
        tap @PT_btn_yes
        see $User_ChangeShirtFinish
        back
        see @MD_btn_diamond_icon_dark
        run 4000
        shot profile_4_silks
        back
        see "95"
        back
        tap @MA_btn_race
        tap "Enrol"
        tap @MD_btn_credit_icon_w122
        back
        see "Enrolled"
    )"));
    // Read from the world's own data after the game has ended, and so not from anything the game
    // still held in memory.
    const practice::Player annika = *practice::World(evening.home + "/world").playerNamed("Annika");
    // Each part takes five numbers, its design first, then the style and three colours: jacket
    // from 0, sleeves from 5, cap from 10.
    const int jacket = annika.shirt[0], sleeves = annika.shirt[5], cap = annika.shirt[10];
    // Shows that the held arrows really moved all three parts on, each to a design beyond the
    // fifth.
    EXPECT_GT(std::min({jacket, sleeves, cap}), 5);
    using UserInfoF::shirtPreset;
    // The three parts may come from three different presets. ShirtDesign wants the cap first,
    // unlike the stored order.
    EXPECT_EQ(PubF::shirtDesign(annika.silks()),
              (PubF::ShirtDesign{shirtPreset(cap).cap, shirtPreset(jacket).body, shirtPreset(sleeves).sleeves}));

    // He starts right on the race card, later the same evening, and meets the silks in the race
    // that Annika has entered.
    EXPECT_TRUE(evening.play("Boris", "--practice settled --scene RaceCard --at '2026/05/01 19:05:30'", R"(
        tap "Morning Post"
        run 500
        shot profile_5_seen_by_another
        tap @PT_btn_Detail
        see "Annika"
    )"));
}

// The finishing times of all runners that the robot has read on the screen.
std::string finishingTimes(const Played& played) {
    // The quotes belong to the pattern, so only a text that is nothing but a time counts, such as
    // "1:12.34".
    const std::regex time(R"("\d:\d\d\.\d\d")");
    std::string times;
    // Joined in the order they were read, so two results are equal only if the order of the times
    // is equal too.
    for (std::sregex_iterator at(played.said.begin(), played.said.end(), time), end; at != end; ++at)
        times += at->str();
    return times;
}

// Rides a race, saves it and reads the times of the result. A second start of the game in the same
// world then replays it from the profile, reads the times again and deletes the race.
TEST(ProfileWalk, AReplayOfASavedRaceEndsWithTheSameTimes) {
    const SharedWorld world;
    const Played ridden = world.play("Robin", "--practice settled", R"(
        tap @PT_backButton2
        tap @PT_btn_no
        tap "1"
        tap @ZVM_race_info_start_btn
    )" + throughTheLessons + whipHome + R"(
        tap $AdvView_Start
        see @advert_film
        run 11000
        see $SaveRecord_Success
        back
        texts
    )");
    // A ride that broke off would leave no times worth comparing, so the test stops here.
    ASSERT_TRUE(ridden);
    const Played replayed = world.play("Robin", "--practice settled", toTheProfile + R"(
        tap @PT_btn_replay
        see "1200m"
        shot profile_6_saved_race
        tap @PT_btn_replay
        tap @PT_btn_replay
        wait ZuvaRaceResult
        see "Robin"
        shot profile_7_replayed
        texts
        tap @PT_backButton2
        see $SaveData_Title
        tap @PT_btn_no
        tap @PT_btn_yes
        gone "1200m"
        back
        back
        wait MainScr
    )");
    ASSERT_TRUE(replayed);
    // Two empty texts would be equal as well.
    EXPECT_NE(finishingTimes(ridden), "");
    EXPECT_EQ(finishingTimes(replayed), finishingTimes(ridden));
}

}  // namespace
