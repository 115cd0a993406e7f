// From a draw of ten to a foal in the stable.
#include <gtest/gtest.h>

#include "robot/play.h"

namespace {

// One script carries the same mare all the way, so each part needs the one before. She is named
// Harbour Belle after the draw of ten, sent from the stable to breeding, given a recovery and
// paired with a sire, and every later step finds her by that name. The reply to the naming of the
// foal is lost once; the loss ends before the tap that tries again, so the birth can be completed.
// The foal must then stand in the stable as the last of 39.
TEST(FarmWalk, LeadsFromADrawOfTenToAFoalInTheStable) {
    EXPECT_TRUE(play("--practice veteran", R"(
        tap @MA_btn_room
        tap @RH_btn_buy_horse
        tap $BuyHorse_SelectBuy
        tap $BuyHorse_BuyTenHorse
        tap 480 200
        see @BH_10draw_box
        shot farm_1_ten
        tap @PT_backButton2

        tap $Horse_Sex
        tap @PT_btn_Detail
        tap $Horse_Born_1
        tap @RH_btn_to_horse_room
        tap @PT_btn_yes
        run 700
        tap field
        key all
        type Harbour Belle
        tap @PT_btn_yes
        see $Ranch_HorseToRaceFinish
        back
        tap $Horse_BreedType
        tap $Horse_Born_2 near @MA_memu_table_btn_2
        tap @MA_memu_table_btn_6
        tap @PT_btn_yes
        see $Breed_ToBornFinish
        back
        tap @PT_backButton2

        see "Harbour Belle"
        tap @MA_memu_table_btn_6
        see $Horse_ConfirmToBreed
        tap @PT_btn_yes
        gone "Harbour Belle"
        tap @MA_btn_room
        tap @RH_btn_mating
        drag 400 500 400 420
        run 1500
        tap "Harbour Belle"
        shot farm_2_list
        tap @BN_btn_blood_relationship near "Harbour Belle"
        see $Breed_FM
        shot farm_2_pedigree
        back
        tap @PT_btn_Detail
        shot farm_2_page_2
        tap @PT_btn_Detail
        shot farm_2_page_3
        tap @PT_btn_Detail
        tap @BN_memu_table_btn_8
        tap @PT_btn_yes
        run 400
        tap "+100%"
        shot farm_3_recovery
        tap @PT_btn_yes

        tap @BN_memu_table_btn_7
        tap 150 280
        shot farm_4_sire
        tap @PT_btn_yes
        tap "Harbour Belle"
        tap @PT_btn_yes
        see "Harbour Belle"
        shot farm_5_pair
        tap $Breed_Series
        see "Harbour Belle"
        shot farm_6_lines
        tap $Breed_Ability
        shot farm_7_abilities
        tap @MA_btn_help
        shot farm_7_factors
        back
        tap $Breed_FM

        tap $Breed_ConfirmBorn1
        run 700
        tap field
        type Spring Tide
        lose replies
        tap @PT_btn_yes
        see $Sys_DataTransferError
        lose nothing
        tap @PT_btn_yes
        see $Breed_BornFinish
        back
        see $Breed_NewHorseTitle
        see "Harbour Belle"
        shot farm_8_foal
        back
        tap @PT_backButton2
        tap @PT_backButton2
        see "Spring Tide"
        see "39/39"
        shot farm_9_stable
    )"));
}

// Here the replies stay lost after the foal is named, so the game gives up and logs in again. The
// birth must have been kept all the same. The stable opens at "1/39", and one step to the left
// from the first horse leads round to the last, where the foal is expected. The walk above finds
// it at "39/39" for the same reason: new horses stand at the end.
TEST(FarmWalk, AFoalWhoseRepliesAreLostForGoodIsFoundInTheStable) {
    EXPECT_TRUE(play("--practice veteran", R"(
        tap @MA_btn_room
        tap @RH_btn_mating
        tap @BN_memu_table_btn_7
        tap @PT_btn_yes
        run 600
        tap @PT_btn_yes
        tap $Breed_ConfirmBorn1
        run 700
        tap field
        type Spring Tide
        lose replies
        tap @PT_btn_yes
    )" + givesUpAndLogsIn + R"(
        see "1/39"
        tap @MA_horse_name_box_arrow_L
        see "Spring Tide"
    )"));
}

}  // namespace
