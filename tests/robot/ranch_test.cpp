// From a draw of ten through mixing and naming into the stable, and a horse that is given to a friend.
#include <gtest/gtest.h>

#include <regex>

#include "robot/play.h"

namespace {

// The figures follow from each other. Ten horses come from the draw, mixing uses up three of them
// (7/30), and naming moves one to the stable (6/30), where it is the fourth (4/4). The balance is
// 70 after the draw and 67 after the mixing. The taps at fixed points, such as 150 340, count on
// the list being sorted by grade and dragged to its top, so a new row height or sort order moves
// them onto other horses.
TEST(RanchWalk, LeadsFromADrawOfTenToANamedHorseInTheStable) {
    EXPECT_TRUE(play("--practice settled", R"(
        tap @MA_btn_room
        tap @RH_btn_buy_horse
        see $BuyHorse_EventTitle3
        shot ranch_1_featured
        tap $BuyHorse_SelectBuy
        shot ranch_1_offers
        tap $BuyHorse_BuyTenHorse
        run 8000
        shot ranch_2_reveal
        tap 480 200
        see @BH_10draw_box
        see "70"
        shot ranch_3_ten
        tap @MA_btn_cup
        see $BuyHorse_RetrunCoin
        shot ranch_3_contest
        tap @PT_btn_help
        back
        see $BuyHorse_AddPointTitle
        shot ranch_3_contest_points
        tap 750 95
        tap @PT_backButton2
        tap @PT_backButton2

        tap $Horse_Grade
        tap $Horse_Grade
        drag 400 150 400 550
        run 1000
        tap 150 220
        shot ranch_4_page_1
        tap @PT_btn_Detail
        shot ranch_4_page_2
        tap @PT_btn_Detail
        shot ranch_4_page_3
        tap @PT_btn_Detail
        tap @RH_btn_to_mix
        tap @PT_btn_yes
        run 400
        tap 150 340
        tap 150 400
        tap 150 460
        shot ranch_4_mix
        tap @MD_btn_diamond_icon
        see $RanchMix_Success
        back
        see "7/30"
        see "67"

        tap @RH_btn_to_horse_room
        tap @PT_btn_yes
        run 700
        tap field
        key all
        type Harbour Light
        shot ranch_5_name
        tap @PT_btn_yes
        see $Ranch_HorseToRaceFinish
        back
        see "6/30"
        back
        wait MainScr
        see "Harbour Light"
        see "4/4"
        shot ranch_6_stable
    )"));
}

TEST(RanchWalk, AHorseThatIsGivenAwayReachesTheOtherPlayer) {
    // One world serves all three plays, so what Annika sends is still there when Boris comes back
    // under the same name.
    const SharedWorld world;
    // Boris plays first only to get an account and its number. The button for received horses must
    // be absent here, so that finding it in his second play proves the arrival.
    const Played boris = world.play("Boris", "--practice settled", "tap @MA_btn_room\ngone @PT_btn_horse_data\n");
    ASSERT_TRUE(boris);
    std::smatch number, horse;
    ASSERT_TRUE(std::regex_search(boris.said, number, std::regex(R"(player (\d{9}))")));

    // The number of Boris is set into the script as the text to type. The texts command writes
    // what is on show into the output, from which the name of the horse is read afterwards. The 87
    // at the end is the balance after both the draw and the transfer are paid.
    const Played annika = world.play("Annika", "--practice settled", R"(
        tap @MA_btn_room
        tap @RH_btn_buy_horse
        tap $BuyHorse_SelectBuy
        tap $BuyHorse_BuyHorse
        tap 480 200
        run 400
        shot ranch_7_one_horse
        back
        tap @RH_btn_to_friend
        run 700
        texts
        shot ranch_7_transfer
        tap field
        type )" + number.str(1) + R"(
        tap @MD_btn_diamond_icon
        see $RanchTransfer_Finish
        back
        see "87"
    )");
    ASSERT_TRUE(annika);
    // The name is recognised by its place, x 480 and y from 100 to 109, so moving that heading
    // breaks the match. The group takes in the quotation marks, which lets the next script put it
    // straight behind see. The match points into annika.said, which therefore has to outlive it.
    ASSERT_TRUE(std::regex_search(annika.said, horse, std::regex(R"(480 +10\d +("[A-Za-z ]+"))"))) << annika.said;

    EXPECT_TRUE(world.play("Boris", "--practice settled", R"(
        tap @MA_btn_room
        tap @PT_btn_horse_data
        see )" + horse.str(1) + R"(
        shot ranch_8_received
    )"));
}

// The veteran has the highest VIP level, so the game must not offer him a higher one to make room.
TEST(RanchWalk, AFullRanchAllowsRacesAndTakesInWaitingHorsesLater) {
    // Twelve horses, drawn as ten, one and one, bring the ranch to 150/150, and the next draw is
    // refused. The enrolment for the coin championship first warns of the little room but can be
    // confirmed, and an ordinary entry works too. Later one horse retires and one moves to the
    // stable, yet the count is 150 after each step, because a waiting horse takes the free place.
    EXPECT_TRUE(play("--practice veteran", R"(
        tap @MA_btn_room
        tap @PT_btn_horse_data
        tap @RH_btn_buy_horse
        tap $BuyHorse_SelectBuy
        tap $BuyHorse_BuyTenHorse
        run 8000
        tap 480 200
        tap $BuyHorse_SelectBuy
        tap $BuyHorse_BuyHorse
        tap 480 200
        tap $BuyHorse_SelectBuy
        tap $BuyHorse_BuyHorse
        tap 480 200
        see "150/150"
        tap $BuyHorse_SelectBuy
        tap $BuyHorse_BuyHorse
        see $Ranch_MakeRoom
        gone "Upgrade"
        run 600
        shot ranch_full_1_top_level
        back
        back
        tap @PT_backButton2
        tap @PT_backButton2
        wait MainScr

        tap @MA_btn_palyer_data
        tap @PT_CoinChamp
        tap @MD_btn_diamond_icon
        see $CoinChamp_LittleRoom
        run 600
        shot ranch_full_2_before_enrolling
        tap @PT_btn_yes
        see $CoinChamp_RegisterSuccess
        see $Ranch_MakeRoom
        back
        tap @PT_backButton2
        tap @PT_backButton2
        wait MainScr
        tap @MA_btn_race
        tap "Enrol"
        tap @MD_btn_credit_icon_w122
        see $Register_Success
        back
        tap @PT_backButton2

        tap @MA_btn_room
        gone @PT_btn_horse_data
        drag 400 150 400 550
        tap @MA_memu_table_btn_2
        tap @PT_btn_yes
        see @PT_Coin_icon near "150"
        see "150/150"
        tap @RH_btn_to_horse_room
        tap @PT_btn_yes
        run 700
        tap @PT_btn_yes
        see $Ranch_HorseToRaceFinish
        back
        see @PT_Coin_icon near "150"
        shot ranch_full_3_the_next_has_come
    )"));
}

TEST(RanchWalk, AnAdvertPaysForOneHorseAndThenThePlayerWaits) {
    // A balance of 100 after the draw shows that the horse cost nothing. On the second visit the
    // offer has to be replaced by the notice about the next free horse.
    EXPECT_TRUE(play("--practice settled --scene BuyHorse", R"(
        tap $BuyHorse_SelectBuy
        tap $BuyHorse_AdvBuyHorse1
        wait @BH_reveal_banner
        tap 480 200
        see "1/30"
        see "100"
        tap $BuyHorse_SelectBuy
        see $BuyHorse_AdvBuyHorseNextTime
        shot ranch_9_next_free_horse
    )"));
}

TEST(RanchWalk, ADrawWhoseRepliesAreLostIsPaidOnceAndLosesNoHorse) {
    // With lost replies the server has carried out the request, but the game does not know it. The
    // link is mended before the tap on yes, so the repeated request gets its answer. From a
    // balance of 100 one draw leaves 70, while a second payment would leave 40, and 10/30 shows
    // that the ten horses did not come twice.
    EXPECT_TRUE(play("--practice settled", R"(
        tap @MA_btn_room
        tap @RH_btn_buy_horse
        tap $BuyHorse_SelectBuy
        lose replies
        tap $BuyHorse_BuyTenHorse
        see $Sys_DataTransferError
        lose nothing
        tap @PT_btn_yes
        run 500
        tap 480 200
        see "70"
        back
        see "10/30"
        drag 400 550 400 150
        run 1000
        see "10" near "9"
    )"));
}

TEST(RanchWalk, APlayerWhoGivesUpALostRequestFindsEveryHorseOnce) {
    // Here the player does not repeat the lost draw but logs in anew, and the login has to bring
    // the one horse, 1/30. The naming then loses its reply as well and is repeated: 0/30 in the
    // ranch and 4/4 in the stable show that the horse moved exactly once.
    EXPECT_TRUE(play("--practice settled --name Annika", R"(
        tap @MA_btn_room
        tap @RH_btn_buy_horse
        tap $BuyHorse_SelectBuy
        lose replies
        tap $BuyHorse_BuyHorse
    )" + givesUpAndLogsIn + R"(
        tap @MA_btn_room
        see "1/30"

        tap @RH_btn_to_horse_room
        tap @PT_btn_yes
        run 700
        tap field
        key all
        type Harbour Light
        lose replies
        tap @PT_btn_yes
        see $Sys_DataTransferError
        lose nothing
        tap @PT_btn_yes
        see $Ranch_HorseToRaceFinish
        back
        see "0/30"
        shot ranch_0_empty
        tap @RH_btn_mating
        shot ranch_0_empty_farm
        back
        gone @RH_btn_to_horse_room
        back
        see "Harbour Light"
        see "4/4"
    )"));
}

}  // namespace
