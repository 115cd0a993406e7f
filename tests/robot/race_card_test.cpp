// The race card on race day: a punter bets and watches, and an owner is called to ride.
#include "calendar.h"
#include "robot/play.h"

namespace {

using namespace std::chrono_literals;

// The single quotes keep the date and the time together as one argument, because play() hands the
// options to a shell.
constexpr char punter[] = "--practice veteran --scene RaceCard --at '2026/05/01 19:00:02'";

// Ends on the card with 77 coins staked and confirmed. Each shot needs a line to itself, since the
// test of the languages cuts from "shot " to the end of the line.
const std::string readsAndBets = R"(
    see $Race_Distance
    tap @RA_btn_tv
    shot card_parade
    tap @PT_btn_Detail
    shot card_riders
    tap @PT_btn_Detail
    see $Group_MemberGrade
    shot card_clubs
    tap @PT_btn_Detail
    see $Race_Comment
    shot card_tips
    tap @RC_race_card_btn_3
    see $Horse_GoodRM
    shot card_form
    tap @RC_race_card_btn_4
    see $Horse_Father
    shot card_breeding
    tap @RC_race_card_btn_5
    see $Race_ResultList
    shot card_last_places
    tap @RC_race_card_btn_6
    see "7/7"
    shot card_honours

    tap @RA_btn_bet
    tap @BE_bet_1_btn_1_f
    tap @BE_bet_1_change_bet_btn
    tap @BE_bet_1_btn_2 #3
    tap @BE_bet_1_btn_2 #5
    tap @BE_bet_1_btn
    see "15" near @RA_bar_top_bet_bar
    shot card_win_and_place
    tap @BE_bet_btn_2
    tap @BE_bet_2a_btn_1 #4
    tap @BE_bet_2a_btn_f
    tap @RA_btn_zoom_in
    shot card_quinella_in_tall_rows
    tap @RA_btn_zoom_out
    tap @BE_bet_btn_3
    tap @BE_bet_1_box_set_btn
    tap @BE_btn_multiple_2 #1
    tap @BE_btn_multiple_2 #6
    tap @BE_btn_multiple_2 #11
    tap @BE_btn_multiple_bet_2
    shot card_custom
    back
    tap @BE_bet_btn_4
    tap 440 110
    tap 540 150
    tap 640 190
    tap 640 230
    shot card_tierce
    tap @BE_bet_1_confirm_btn
    see $Bet_Success
    back
    gone @BE_bet_1_confirm_btn
    see "77"
)";

// The veteran begins with 486200 coins, so 77 staked leave 486123. This is checked before the
// race, while no payout can blur the sum.
TEST(RaceCard, APunterBetsInAllFivePoolsAndWatchesTheRaceBegin) {
    EXPECT_TRUE(play(punter, readsAndBets + R"(
        see "486123"
        skip to 19:00:54
        see @ZRC_btn_countdown_box
        wait PlayGround_HK_SaiTin
        run 15000
        shot card_race_begins
    )"));
}

// The card asks for the odds every eight seconds. Their reply is lost while the player is asked whether to leave.
TEST(RaceCard, AYesToConnectingAgainIsNoYesToLeaving) {
    // Both questions use the same two buttons. The no must keep the player on the card, and the
    // yes must only repeat the request for the odds (E03). If it counted as leaving, the confirm
    // button would be gone.
    EXPECT_TRUE(play(std::string(punter) + " --late 2000", R"(
        poke @RA_btn_bet
        wait @BE_bet_1_btn_1_f
        poke @BE_bet_1_btn_1_f
        lose replies E03
        run 9000
        key back
        see $Bet_CancelBet
        run 6000
        poke @PT_btn_no
        see $Sys_DataTransferError
        lose nothing
        tap @PT_btn_yes
        see @BE_bet_1_confirm_btn
    )"));
}

// The second run of 10000 outlasts the eight seconds between two requests for the odds, so another
// one fails after the player has given up. The bet must still succeed later.
TEST(RaceCard, GivingUpOnTheConnectionBringsNoQuestionAboutTheOdds) {
    EXPECT_TRUE(play("--practice veteran --scene RaceCard --at '2026/05/01 19:01:30'", R"(
        tap @RA_btn_bet
        tap @BE_bet_1_btn_1_f
        lose connections
        tap @BE_bet_1_confirm_btn
        run 10000
        tap @PT_btn_no
        run 10000
        see @BE_bet_1_confirm_btn
        lose nothing
        tap @BE_bet_1_confirm_btn
        see $Bet_Success
    )"));
}

// The race begins while the server's reply with the runners is on its way.
TEST(RaceCard, ALateSpectatorSeesTheRaceOrHearsThatItHasBegun) {
    // Ends in an open "wait ", to which each call adds what the player should meet.
    const std::string comes = "skip to 19:04:38\n poke $Race_Viewer\n wait RaceCard\n wait ";
    EXPECT_TRUE(play("--practice veteran --scene RaceList --late 1000", comes + "PlayGround_HK_SaiTin"));
    EXPECT_TRUE(play("--practice veteran --scene RaceList --late 3000", comes + "$ZuvaRace_OnlineRaceStart"));
}

TEST(RaceCard, EveryPageFitsItsWordsInChineseAndJapanese) {
    std::string unseen = readsAndBets;
    // Each pass empties one line but keeps its line break, so the commands around it stay apart
    // and the loop ends with the last shot.
    for (std::size_t at; (at = unseen.find("shot ")) != std::string::npos;)
        unseen.erase(at, unseen.find('\n', at) - at);
    for (const char* language : {" --language 1", " --language 5"})
        EXPECT_TRUE(play(std::string(punter) + language, unseen));
}

// A walk without commands makes Robin. Then his first horse is entered by hand, two races after
// the current one, while no robot runs. The next robot reads the folder, so save() has to come
// first.
struct AnOwner : testing::Test {
    AnOwner() {
        EXPECT_TRUE(evening.play("Robin", "--practice veteran", ""));
        practice::World world(evening.home + "/world", "2026/05/01 19:00:00");
        const practice::RaceKey race = currentRace(world) + 2;
        practice::Horse& horse = world.playerNamed("Robin")->stable.front();
        horse.entryMeeting = race.meeting;
        horse.entryRace = race.number;
        horse.style[0] = '1';
        world.save();
        start = startOf(race);
    }
    // The game begins this long ahead of the start of the horse's race.
    Played play(std::chrono::seconds before, const std::string& options, const std::string& commands) const {
        return evening.play("Robin", "--practice veteran --at '" + PubF::DateToStr(start - before) + "'" + options,
                            commands);
    }

    const SharedWorld evening;
    PubF::DateTime start;
};

// substr(11) cuts the date and its blank, "2026/05/01 ", off and leaves the time for skip to. One
// second before the start, a delay of 1000 each way brings the card too late.
TEST_F(AnOwner, RidesThoughTheCardComesAfterTheStart) {
    EXPECT_TRUE(play(120s, " --late 1000", "skip to " + PubF::DateToStr(start - 1s).substr(11) + R"(
        poke @MA_btn_register3
        wait RaceCard
        wait @RA_btn_fast
    )"));
}

// The style has to be changed before the countdown. Once the countdown box is there, the style
// button must be the dark one.
TEST_F(AnOwner, IsCalledChangesTheStyleAndRides) {
    EXPECT_TRUE(play(34s, "", R"(
        see $RunReady_Detail2
        shot card_reminder
        tap @MA_btn_register3
        wait RaceCard
        shot card_control_mode
        back
        tap @RC_btn_style
        tap @RR_result_continue_style_btn_dark #3
        shot card_running_method
        tap @MD_btn_credit_icon
        see $RaceCard_ChangeRMSuccess
        back
        wait @ZRC_btn_countdown_box
        see @RC_btn_style_dark
        shot card_rider_waits
        wait @RA_btn_fast
        shot card_rider_starts
    )"));
}

}  // namespace
