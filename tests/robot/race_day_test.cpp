// A race from the entry or the bet to the payout. Whatever fails on the way, no coin may be lost or made. The evening
// begins at 19:00, a minute before race 47.
#include "calendar.h"
#include "robot/play.h"
#include "world.h"

namespace {

// The scripts below are pieces that the tests join with +. Each begins and ends with a line break,
// so that a bare command such as "back" can stand between two of them. A piece also relies on the
// screen that the one before it leaves, so their order matters.
struct RaceDay : testing::Test {
    // Lets the veteran play. In the end, the top bar must show as many coins as the server has. Returns their number.
    static std::int64_t turn(const SharedWorld& evening, const std::string& options, const std::string& commands) {
        // The line break in front parts these commands from a script that ends without one. The
        // texts are listed last, after a moment in which the top bar can catch up.
        const Played played = evening.play("Robin", "--practice veteran " + options, commands + "\nrun 1000\ntexts\n");
        // ASSERT_TRUE cannot be used in a function that returns a value. So the coins are compared
        // even after a walk that failed.
        EXPECT_TRUE(played);
        // The robot has ended by now, so the folder holds the final state of the servers.
        const std::int64_t coins = practice::World(evening.home + "/world").playerNamed("Robin")->coins;
        // The quotes on both sides belong to the search: without them, 48618 would also be found
        // in 486188.
        EXPECT_TRUE(played.says(" 21  \"" + std::to_string(coins) + '"')) << coins << " coins\n" << played.said;
        return coins;
    }
    // The temporary world lives until turn() returns, and its folder is then removed. So each call
    // starts from the same evening with the same coins, and the results of two calls can be
    // compared.
    static std::int64_t onTheCard(const std::string& commands) { return turn(SharedWorld(), card, commands); }

    // What the veteran owns in a new world. The tests subtract their stakes from it: a coin on
    // each of the 12 runners leaves 486188.
    static constexpr std::int64_t coinsAtFirst = 486'200;
    static constexpr char card[] = "--scene RaceCard --at '2026/05/01 19:00:02'";

    // One of the runners must win.
    const std::string backsEveryRunner = R"(
        tap @RA_btn_bet
        tap @BE_bet_1_btn_1_f
    )";
    // Needs stakes on the bet page. The last back only closes the message, so the player is still
    // on the card.
    const std::string confirms = R"(
        tap @BE_bet_1_confirm_btn
        see $Bet_Success
        back
    )";
    // For a player who has given up on a bet without knowing whether the server took it. The game
    // must warn him before it lets him go.
    const std::string leavesInDoubt = R"(
        back
        see $Bet_LeaveInDoubt
        tap @PT_btn_yes
        wait MainScr
    )";
    // The caller must already have left the card or the race, for nothing here does so. The time
    // is four minutes after the start of race 47.
    const std::string comesHomeAfterTheRace = R"(
        wait MainScr
        skip to 19:05:00
        see $Bet_PayReady
    )";
    // The first back answers the notice and fetches the money. A notice that was not settled
    // returns after some 25000, as the story with the lost payout shows, so 32000 is long enough
    // to catch a second one.
    const std::string isPaidOnce = R"(
        back
        see $Bet_TotalPay
        back
        run 32000
        gone $Bet_PayReady
    )";
    // Needs a horse that is entered for the race on show at the beginning of the evening. Ends on
    // the card, before the start, with the control mode chosen.
    const std::string followsTheReminder = R"(
        skip to 19:03:30
        wait $RunReady_Detail2
        tap @MA_btn_register3
        wait RaceCard
        tap $ControlMode_Easy
        back
    )";
    // Goes on until the whip button appears, so that what a test adds happens in the home
    // straight.
    const std::string entersAndRides = enters + followsTheReminder + R"(
        wait @ZV_btn_stop
        run 1000
        tap @ZV_btn_stop
        wait @RA_btn_whip_R
    )";
};

// The first turn only makes Robin, so that there is a stable to change. The second rides the
// changed horse, watches the replay and reads the result again from the prize page, which must
// still be there after the way back.
TEST_F(RaceDay, AnOwnerEntersRidesAndBringsThePrizeHome) {
    const SharedWorld evening;
    turn(evening, "", "");
    {
        // A horse that is too good to lose the race after the next, however the robot rides it.
        practice::World world(evening.home + "/world", "2026/05/01 19:00:00");
        practice::Dice dice("champion");
        // The distance must be that of the race which the next turn enters, or the horse would be
        // made for another one.
        practice::Horse horse = horseOfClass(dice, conditions(currentRace(world) + 1).distance, 8);
        std::vector<practice::Horse>& stable = world.playerNamed("Robin")->stable;
        // The new horse takes the id of the one it replaces, so that whatever refers to that id
        // still finds a horse.
        horse.id = stable.front().id;
        horse.name = "Sure Thing";
        horse.firsts = horse.winsG1 = horse.turf = horse.dirt = horse.rain = 3;
        horse.minSpeed += 40;
        horse.maxSpeed += 40;
        // With a single horse in the stable, no other can be on show when the race is entered.
        stable = {horse};
        world.save();
    }
    std::string whips;
    // 28 strokes with 500 after each fill a stretch of 14000.
    for (int stroke = 0; stroke < 28; ++stroke) whips += "poke @RA_btn_whip_R\nrun 500\n";
    const std::int64_t coins = turn(evening, "--scene RaceList", entersAndRides + whips + R"(
        shot rider_1_home_straight
        wait RaceResult
        see "Robin"
        shot rider_2_result
        tap @PT_btn_replay
        see @SP_btn_skip
        run 12000
        shot rider_3_replay
        wait RaceResult
        see "Robin"
        back
        wait MainScr
        see $RacingResult_ReturnHorse
        back
        shot rider_4_prize
        see $Result_TotalPrize
        gone $Result_ReduceJockeyCredits
        tap @HR_btn_race
        wait RaceCard
        tap @RA_btn_result
        see $Race_FinishTime
        back
        wait RaceCard
        back
        see $Result_TotalPrize
    )");
    // The prize has to exceed what the entry cost. That the game shows the same sum as the server
    // is already checked in turn().
    EXPECT_GT(coins, coinsAtFirst);
}

// The meeting used race list 3. The servers name the lists of the last month's meetings, and of older ones only where a
// player has a horse or winnings to fetch.
TEST_F(RaceDay, AResultAndAPayoutNameTheRightRaceAfterMonths) {
    // The three turns share one world, because the bet and the entry of the first two are only
    // settled in the third, three months later. Both names must then still come from the list that
    // was used in May.
    const SharedWorld evening;
    turn(evening, "--scene RaceCard --at '2026/05/01 20:30:00'", R"(
        see "Northern Dales Cup"
    )" + backsEveryRunner + confirms);
    // There is no --at here, so the clock goes on from the turn before. As several races are
    // listed, "near" picks the button beside the right name.
    turn(evening, "--scene RaceList", R"(
        see "Enrol" near "Velvet Glove Stakes"
        tap "Enrol" near "Velvet Glove Stakes"
        tap @MD_btn_credit_icon_w122
        back
        see "Enrolled" near "Velvet Glove Stakes"
    )");
    turn(evening, "--at '2026/08/01 13:00:00'", R"(
        back
        see $RacingResult_ReturnHorse
        back
        see "Velvet Glove Stakes"
        back
        see $AdvView_Title
        back
        see $Bet_PayReady
        back
        see $Bet_TotalPay
        see "Northern Dales Cup"
    )");
}

// The payout depends on the dividends, so the returned coins are not compared with a fixed number;
// the check in turn() has to do. After the first drag the friend icon is out of sight, and a tap
// at 304 120 must not bring up its question.
TEST_F(RaceDay, APunterBetsWatchesAndIsPaid) {
    onTheCard(backsEveryRunner + R"(
        tap @BE_bet_btn_2
        tap @BE_bet_2a_btn_f
    )" + confirms +
              R"(
        skip to 19:00:54
        wait RaceResult
        see $Race_LBW
        shot punter_1_result
        tap @PT_icon_friend
        see $RaceResult_AddFriend
        tap @PT_btn_no
        drag 600 540 600 120
        gone @PT_icon_friend
        see "12"
        tap 304 120
        gone $RaceResult_AddFriend
        drag 600 120 600 540
        tap @PT_btn_Detail
        see $Horse_GoodRM
        shot punter_2_styles
        tap @RA_btn_bet
        see $Bet_T
        gone $Bet_NoBodyWinT
        shot punter_3_dividends
        tap @PT_btn_Detail
        see $Horse_GoodRM
        tap @PT_btn_Detail
        see $Group_MemberGrade
        shot punter_3_clubs
        tap @PT_btn_Detail
        see "1/3"
        back
        wait $Bet_PayReady
        back
        see $Bet_TotalPay
        shot punter_4_payout
    )");
}

TEST_F(RaceDay, APastRaceIsReadAndReplayedInChineseAndJapanese) {
    // A std::string and not a char pointer, because card + language would otherwise add two
    // pointers.
    for (const std::string language : {" --language 1", " --language 5"}) {
        // Declared inside the loop, so that the second language starts with a new world and not
        // with the bets of the first. The folder is named after the process alone, so two worlds
        // must not live at the same time.
        const SharedWorld evening;
        turn(evening, card + language, backsEveryRunner + confirms);
        // The replay is opened from the result and leads back to it. The two backs that follow
        // must end at the payout from which the player came.
        turn(evening, language, comesHomeAfterTheRace + R"(
            back
            see $Bet_TotalPay
            tap @BE_payout_btn
            tap @RA_btn_result
            see $Race_FinishTime
            tap @PT_btn_Detail
            see $Horse_GoodRM
            tap @PT_btn_Detail
            see $Group_MemberGrade
            tap @RA_btn_bet
            see $Bet_ResultNo
            tap @PT_btn_replay
            tap @SP_btn_skip
            wait RaceResult
            see $Race_FinishTime
            back
            back
            see $Bet_TotalPay
        )");
    }
}

// All stakes are confirmed, so a plain back leaves the card without a question. The button on the
// payout must then lead to a race that this player has never opened.
TEST_F(RaceDay, APunterWhoDidNotWatchFindsTheResultBehindThePayout) {
    onTheCard(backsEveryRunner + confirms + "back" + comesHomeAfterTheRace + R"(
        back
        tap @BE_payout_btn
        tap @RA_btn_result
        see $Race_FinishTime
    )");
}

// The shop is opened after the entry, so it is on show when the reminder comes. Following the
// reminder must not leave it lying over the card.
TEST_F(RaceDay, TheReminderClosesOtherBoxesAndOpensTheCard) {
    turn(SharedWorld(), "--scene RaceList", enters + R"(
        tap @MA_btn_in_app
        see $Shop_Title
    )" + followsTheReminder + R"(
        gone $Shop_Title
        see @RA_btn_bet
    )");
}

TEST_F(RaceDay, AWonBetIsPaidOnceWhateverBreaks) {
    const std::string bets = backsEveryRunner + confirms;
    // The yardstick for all the stories below. They place the same bet on the same race in a new
    // world, so a different sum means that a stake or a payout was counted twice or not at all.
    const std::int64_t undisturbed = onTheCard(bets + "back" + comesHomeAfterTheRace + isPaidOnce);
    // Without a payout, exactly 12 coins would be missing.
    EXPECT_GT(undisturbed, coinsAtFirst - 12);

    // The server has taken the stakes, but the game does not know it. The network is sound again
    // before the question is answered, so the answer alone decides what happens next.
    const std::string replyIsLost = backsEveryRunner + R"(
        lose replies
        tap @BE_bet_1_confirm_btn
        see $Sys_DataTransferError
        lose nothing
    )";
    // After the lost reply the player repeats the bet, leaves, confirms once more, or leaves and
    // comes back to find his 12 coins on the card. In the fifth story the payout itself is lost:
    // its notice must return, and the second try must say that the money was already paid. In the
    // last one, stakes that were never confirmed are returned, while the confirmed ones are still
    // paid.
    const std::string stories[] = {
        replyIsLost + R"(
            tap @PT_btn_yes
            see $Bet_Success
            back
            back
        )" + comesHomeAfterTheRace +
            isPaidOnce,
        replyIsLost + R"(
            tap @PT_btn_no
            gone @BE_bet_1_btn
            shot bet_in_doubt
            back
            see $Bet_LeaveInDoubt
            run 600
            shot bet_in_doubt_leaving
            tap @PT_btn_yes
        )" + comesHomeAfterTheRace +
            isPaidOnce,
        replyIsLost + "tap @PT_btn_no" + confirms + "back" + comesHomeAfterTheRace + isPaidOnce,
        replyIsLost + "tap @PT_btn_no" + leavesInDoubt + R"(
            tap @MA_btn_notice
            tap "Friends"
            back
            back
            tap @MA_btn_race
            tap "Spectate"
            tap @RA_btn_bet
            see "12" near @RA_bar_top_bet_bar
        )" + confirms +
            "back\nback" + comesHomeAfterTheRace + isPaidOnce,
        // The reply of the payout is lost.
        bets + "back" + comesHomeAfterTheRace + R"(
            lose replies
            back
            tap @PT_btn_no
            lose nothing
            run 25000
            gone $Bet_PayReady
            see $Bet_PayReady
            back
            see $Bet_Already
            back
        )",
        // More stakes are pending when the race starts, and the connection is lost in the home straight.
        bets + R"(
            tap @BE_bet_1_btn_1_f
            skip to 19:00:54
            wait PlayGround_HK_SaiTin
            run 100000
            lose replies
            wait $ZuvaRace_OnlineConnectError
            lose nothing
            back
            wait MainScr
            see $Bet_StopCancelTempBet
            back
        )" + comesHomeAfterTheRace +
            isPaidOnce,
    };
    for (const std::string& story : stories) EXPECT_EQ(onTheCard(story), undisturbed) << story;

    // The reply is held back until the race is on. Even then, the message of success must not
    // cover the race.
    const std::string untilTheRaceRuns = R"(
        poke @BE_bet_1_confirm_btn
        wait PlayGround_HK_SaiTin
        run 5000
        lose nothing
        gone $Bet_Success
    )";
    // The server has the stakes in all three, so a yes and a no after the race must lead to the
    // same sum. In the first, the bet is acknowledged during the race without any question.
    const std::string answeredInTheRace[] = {
        "lose patience E01" + untilTheRaceRuns + "wait @RB_bet_tag_W\nwait RaceResult\nsee $Bet_Success\nback",
        "lose replies E01" + untilTheRaceRuns + "wait RaceResult\ntap @PT_btn_yes\nsee $Bet_Success\nback",
        "lose replies E01" + untilTheRaceRuns + "wait RaceResult\ntap @PT_btn_no",
    };
    // From 19:00:50 there are ten seconds left, too few for the bet to be settled before the
    // start.
    for (const std::string& story : answeredInTheRace)
        EXPECT_EQ(
            onTheCard(backsEveryRunner + "skip to 19:00:50\n" + story + "\nback" + comesHomeAfterTheRace + isPaidOnce),
            undisturbed)
            << story;
}

TEST_F(RaceDay, StakesInDoubtAndAddedOnesArePaidForOnceEach) {
    // With lost replies the server already holds the 12 coins, with lost requests it holds none.
    // Either way 12 + 1 = 13 must be taken in the end: 25 would mean that the first stakes were
    // charged twice, and 1 that they were forgotten.
    for (const std::string lost : {"replies", "requests"})
        EXPECT_EQ(onTheCard(backsEveryRunner + "lose " + lost + R"(
            tap @BE_bet_1_confirm_btn
            tap @PT_btn_no
            lose nothing
            tap @BE_bet_1_btn_2 #3
        )" + confirms + R"(
            see "13" near @RA_bar_top_bet_bar
            back
        )"),
                  coinsAtFirst - 13);
}

// The question about the race waits until the player has answered the one about the bet.
TEST_F(RaceDay, ANoToABetAndAYesToTheRaceAreKeptApart) {
    // The run of 22000 leaves time for the link to the race to fail as well, behind the question
    // about the bet. The no is meant for the bet, the yes for the race.
    const Played played = play("--practice veteran --scene RaceList", enters + followsTheReminder + R"(
        tap @RA_btn_bet
        tap @BE_bet_1_btn_1_f
        lose connections
        poke @BE_bet_1_confirm_btn
        see $Sys_DataTransferError
        run 22000
        tap @PT_btn_no
        see $ZuvaRace_OnlineRaceConnectFalse
        lose nothing
        tap @PT_btn_yes
        wait @ZV_btn_stop
    )");
    EXPECT_TRUE(played);
    // The logs are part of what was said. Had the yes been taken for the bet, its request would
    // show up there.
    EXPECT_FALSE(played.says("E01B="));
}

// The card is left when its link is lost, unless a bet holds the rider there.
TEST_F(RaceDay, ARiderWhoStaysForHisBetsWhenTheLinkBreaksJoinsTheRaceAgain) {
    // Only OR0 is lost, so other replies still arrive. The stake on the page has not been
    // confirmed, which is why back asks first; after the no, the rider must be linked again
    // without a further tap.
    EXPECT_TRUE(play("--practice veteran --scene RaceList", enters + followsTheReminder + R"(
        tap @RA_btn_bet
        tap @BE_bet_1_btn_1_f
        wait @ZRC_btn_countdown_box
        lose replies OR0
        wait $ZuvaRace_OnlineConnectError
        lose nothing
        back
        see $Bet_CancelBet
        tap @PT_btn_no
        wait @ZV_btn_stop
    )"));
}

// The race server takes no second link of his for as long as it holds the broken one.
TEST_F(RaceDay, ARiderWhoseLinkBreaksBeforeTheStartIsCalledAgainAndRides) {
    // Here nothing is staked, so back leads out of the card. The reminder must then come a second
    // time, although it has been followed once.
    EXPECT_TRUE(play("--practice veteran --scene RaceList", enters + followsTheReminder + R"(
        wait @ZRC_btn_countdown_box
        lose replies OR0
        wait $ZuvaRace_OnlineConnectError
        lose nothing
        back
        wait $RunReady_Detail2
        tap @MA_btn_register3
        wait RaceCard
        wait @ZV_btn_stop
    )"));
}

// The message is left unanswered. The game has to find the network again by itself, for no command
// follows that would make it try.
TEST_F(RaceDay, ARiderWhoLooksAwayWhileNothingConnectsRidesWhenTheNetworkIsBack) {
    EXPECT_TRUE(play("--practice veteran --scene RaceList", enters + followsTheReminder + R"(
        lose connections
        wait $ZuvaRace_OnlineRaceConnectFalse
        run 5000
        lose nothing
        wait @ZV_btn_stop
    )"));
}

// The bet fails again at once, while the question about the race is on show.
TEST_F(RaceDay, ABetThatFailsAgainLeavesTheQuestionAboutTheRaceOpen) {
    // The yes repeats the bet, which fails within the 4000 that follow, and its new question must
    // not replace the one about the race. Once that is answered with the network back, the
    // question about the bet has its turn.
    EXPECT_TRUE(play("--practice veteran --scene RaceList", enters + followsTheReminder + R"(
        tap @RA_btn_bet
        tap @BE_bet_1_btn_1_f
        lose connections
        poke @BE_bet_1_confirm_btn
        see $Sys_DataTransferError
        run 22000
        tap @PT_btn_yes
        run 4000
        see $ZuvaRace_OnlineRaceConnectFalse
        lose nothing
        tap @PT_btn_yes
        see $Sys_DataTransferError
        tap @PT_btn_no
        wait @ZV_btn_stop
    )"));
}

TEST_F(RaceDay, ABetIsPaidAfterTheGameWasClosed) {
    const SharedWorld evening;
    const std::int64_t staked = turn(evening, card, backsEveryRunner + confirms);
    // The stakes are charged when the bet is placed, not when the race is run.
    EXPECT_EQ(staked, coinsAtFirst - 12);
    const std::int64_t paid = turn(evening, "", comesHomeAfterTheRace + isPaidOnce);
    EXPECT_GT(paid, staked);
    // Each turn starts the game anew, so this one shows that it does not offer a settled payout
    // again after a restart.
    EXPECT_EQ(turn(evening, "", "run 5000\ngone $Bet_PayReady\ngone $Bet_TotalPay"), paid);
}

TEST_F(RaceDay, ForgottenStakesAreFoundAgainBeforeMoreAreAdded) {
    // Makes the script for a player who returns to the card and taps a stake. That tap must only
    // bring up the stakes in doubt and add nothing, so the bar has to show the old sum after the
    // confirmation.
    const auto finds = [&](int coins) {
        return R"(
        tap @RA_btn_bet
        tap @BE_bet_1_btn_1_f
        see $Bet_InDoubt
        back
    )" + confirms +
               "see \"" + std::to_string(coins) + "\" near @RA_bar_top_bet_bar\nback";
    };
    // The stakes are the 12 coins from before, and the other 3 are the price of the gallop.
    EXPECT_EQ(onTheCard(backsEveryRunner + R"(
        lose replies
        tap @BE_bet_1_confirm_btn
        tap @PT_btn_no
        lose nothing
    )" + leavesInDoubt + R"(
        tap @MA_memu_table_btn_P2
        tap "Gallop"
        run 6000
        tap @MA_btn_race
        tap "Spectate"
    )" + finds(12)),
              coinsAtFirst - 12 - 3);

    const SharedWorld evening;
    // In the second round 12 coins are already placed when the game dies over 12 more, hence 24.
    // That round has no --at, so that the clock does not jump back to before the first bet.
    for (const int coins : {12, 24}) {
        const std::string opensCard = coins == 12 ? card : "--scene RaceCard";
        // This does not go through turn(), because a game that was killed has no top bar left to
        // compare. The word in the output proves that it died at the bet and did not finish the
        // walk.
        EXPECT_TRUE(evening
                        .play("Robin", "--practice veteran " + opensCard, backsEveryRunner + R"(
            die at E01
            poke @BE_bet_1_confirm_btn
            run 3000
        )")
                        .says("KILLED"));
        EXPECT_EQ(turn(evening, "--scene RaceCard", finds(coins)), coinsAtFirst - coins);
    }
}

TEST_F(RaceDay, StakesThatNeverReachedTheServerComeBack) {
    // These stakes were only laid out and never confirmed, so the start of the race has to clear
    // them without a charge.
    EXPECT_EQ(onTheCard(backsEveryRunner + R"(
        skip to 19:00:54
        wait PlayGround_HK_SaiTin
        wait RaceResult
        see $Bet_StopCancelTempBet
        back
    )"),
              coinsAtFirst);
    // The server has never heard of this bet. The yes repeats it after the race, when it is too
    // late, so the stakes must be returned and not charged.
    EXPECT_EQ(onTheCard(backsEveryRunner + R"(
        lose requests
        tap @BE_bet_1_confirm_btn
        lose nothing
        skip to 19:00:54
        wait PlayGround_HK_SaiTin
        wait RaceResult
        tap @PT_btn_yes
        see $Bet_StopCancelTempBet
        back
        back
    )" + comesHomeAfterTheRace +
                        R"(
        back
        see $Bet_NotWinPay
        back
    )"),
              coinsAtFirst);
    // No connection was found, and the race begins while the player is being asked about it.
    EXPECT_EQ(onTheCard(backsEveryRunner + R"(
        lose connections
        tap @BE_bet_1_confirm_btn
        see $Sys_DataTransferError
        lose nothing
        skip to 19:00:54
        wait PlayGround_HK_SaiTin
        wait RaceResult
        see $Bet_StopCancelTempBet
        back
        run 600
        gone $Sys_DataTransferError
    )"),
              coinsAtFirst);
    // The counterpart of a lost reply: the server has nothing, but the game cannot tell and leaves
    // with the stakes in doubt.
    const std::string neverPlacesThem = backsEveryRunner + R"(
        lose requests
        tap @BE_bet_1_confirm_btn
        tap @PT_btn_no
        lose nothing
    )" + leavesInDoubt;
    // A change that does reach the server, between the lost bet and the question of its payout. It
    // costs 3 coins.
    const std::string trainsMeanwhile = R"(
        tap @MA_memu_table_btn_P2
        tap "Gallop"
        run 6000
    )";
    // This walk and the next differ only in the gallop. With it, the player hears that he has won
    // nothing; without it, that the bet was never confirmed, and he has to log in again. In
    // neither case may the 12 coins be missing.
    EXPECT_EQ(onTheCard(neverPlacesThem + trainsMeanwhile + comesHomeAfterTheRace + R"(
        back
        see $Bet_NotWinPay
        back
    )"),
              coinsAtFirst - 3);
    EXPECT_EQ(onTheCard(neverPlacesThem + comesHomeAfterTheRace +
                        R"(
        back
        see $Bet_NeverConfirmed
        run 600
        shot bet_never_confirmed
        back
        wait LoginScr
        tap 480 460
        see $User_FacebookLoginRegister
        tap @PT_btn_no
        tap @ZVM_btn_Stable_Pasture_Season_title
        see "Events"
        back
        back
    )"),
              coinsAtFirst);
}

// Only the reply is lost, so the server has the entry. The game has given up on it and must learn
// of it again at the login, or no reminder would come.
TEST_F(RaceDay, AnEntryWhoseReplyWasLostStillBringsItsReminder) {
    turn(SharedWorld(), "--scene RaceList", R"(
        tap "Enrol"
        lose replies
        tap @MD_btn_credit_icon_w122
    )" + givesUpAndLogsIn + followsTheReminder);
}

// The meeting runs race list 3, whose races have other names and times than those of list 1.
TEST_F(RaceDay, APlayerIsCalledToHisRaceDespiteABadConnection) {
    // The first login fails too, because U09 is still being lost, and only the second succeeds. At
    // 12:38:15 the reminder must not be there yet, but it has to follow. That pins it to the times
    // of list 3: a game that took list 1 would call at another moment.
    turn(SharedWorld(), "--scene RaceList --at '2027/01/04 12:30:00'", R"(
        tap "Enrol" near "Velvet Glove Stakes"
        lose replies
        tap @MD_btn_credit_icon_w122
        see $Sys_DataTransferError
        lose replies U09
        tap @PT_btn_no
        see $Sys_GivenUp
        back
        wait LoginScr
        skip to 12:37:40
        tap 480 460
        see $Sys_DataTransferError
        lose nothing
        tap @PT_btn_no
        tap 480 460
        see $User_FacebookLoginRegister
        tap @PT_btn_no
        skip to 12:38:15
        run 1000
        gone $RunReady_Detail2
        wait $RunReady_Detail2
        tap @MA_btn_register3
        wait RaceCard
        tap $ControlMode_Easy
        back
        see "Velvet Glove Stakes"
    )");
}

// The silent server is the one for the live odds, for a new running style or for a bet. The bet page asks for the odds
// by itself.
TEST_F(RaceDay, ARideGoesOnWhileAServerIsSilent) {
    const std::string oddsOnly = R"(
        tap @RA_btn_bet
        lose patience E03
    )";  // nobody misses the odds after the race
    // The last two wait until 19:04:20, shortly before the start, so that the silent request is
    // still open when the ride begins.
    const std::string questions[] = {
        oddsOnly,
        R"(
        skip to 19:04:20
        tap @RC_btn_style
        tap @RR_result_continue_style_btn_dark #1
        lose patience R11
        poke @MD_btn_credit_icon
        )",
        R"(
        skip to 19:04:20
        tap @RA_btn_bet
        tap @BE_bet_1_btn_1_f
        lose patience E01
        poke @BE_bet_1_confirm_btn
        )",
    };
    for (const std::string& asks : questions) {
        // The player learns of a failed style or bet only after the race, and answers no. During
        // the ride itself, the same script expects no question in any of the three cases.
        const std::string isAskedNow = asks == oddsOnly ? "" : "see $Sys_DataTransferError\ntap @PT_btn_no\n";
        EXPECT_TRUE(play("--practice veteran --scene RaceList", enters + followsTheReminder + asks + R"(
            wait @ZV_btn_stop
            run 1000
            tap @ZV_btn_stop
            see $Control_GateResult
            wait @RA_btn_slow
            run 6000
            key up
            see @RA_btn_light_1
            shot silent_server
            wait @RA_btn_whip_R
            gone $Sys_DataTransferError
            wait RaceResult
        )" + isAskedNow + R"(
            gone $Sys_DataTransferError
            see $Race_FinishTime
        )"));
    }
}

// Giving up normally leads straight to the login. Here the message has to step aside for the race
// and return after the result, and only then may the login follow.
TEST_F(RaceDay, ARiderWhoGivesUpANewStyleRidesBeforeTheLogin) {
    EXPECT_TRUE(play("--practice veteran --scene RaceList", enters + followsTheReminder + R"(
        tap @RC_btn_style
        tap @RR_result_continue_style_btn_dark #1
        lose replies R11
        tap @MD_btn_credit_icon
        tap @PT_btn_no
        see $Sys_GivenUp
        run 600
        shot given_up
        wait @ZV_btn_stop
        wait RaceResult
        back
        see $Sys_GivenUp
        back
        wait LoginScr
    )"));
}

// The replies are lost twice: first in the home straight, then while the horse's result is being
// fetched. After the no, the notice must return, so that the prize is neither lost nor counted
// twice.
TEST_F(RaceDay, ARiderWhoLosesTheConnectionStillGetsTheResult) {
    turn(SharedWorld(), "--scene RaceList", entersAndRides + R"(
        lose replies
        wait $ZuvaRace_OnlineConnectError
        lose nothing
        back
        wait $RacingResult_ReturnHorse
        lose replies
        back
        tap @PT_btn_no
        lose nothing
        wait $RacingResult_ReturnHorse
        back
        see $Result_Title
    )");
}

TEST_F(RaceDay, APedigreeShowsTheAbilitiesThatARaceHasImproved) {
    // The world is kept between the turns, because the horse is prepared after the first and must
    // still be the same one in the second.
    const SharedWorld evening;
    turn(evening, "", "");
    {
        practice::World world(evening.home + "/world", "2026/05/01 19:00:00");
        practice::Horse& horse = world.playerNamed("Robin")->stable.front();
        horse.mayBreed = 1;  // only such a horse shows its pedigree in the stable
        horse.grade = horse.turf = horse.dirt = horse.rain = 1;
        // With these values the third C is missing from the pedigree at first. They must be so
        // close to the next step that a single race makes it appear.
        horse.starting = horse.control = horse.cornering = 89;
        world.save();
    }
    // Used before and after the race, so that both looks go to the same page.
    const std::string opensPedigree = R"(
        tap @BN_btn_blood_relationship
        tap $Breed_Ability
    )";
    // The first look may not see the third C, or the second would prove nothing. The race is
    // skipped and not watched, so the improvement has to come with the result that is fetched
    // afterwards.
    turn(evening, "", opensPedigree + R"(
        gone @BN_mating_factor_C #3
        back
        run 500
        tap @MA_btn_race
    )" + enters + R"(
        skip 900
        see $RacingResult_ReturnHorse
        back
        back
        see $AdvView_Title
        back
        see $AllRanking_Title
        tap 815 58
    )" + opensPedigree + R"(
        see @BN_mating_factor_C #3
        back
    )");
}

}  // namespace
