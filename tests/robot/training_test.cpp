// An evening in the stable: the player trains, feeds, upgrades, recolours and buys.
#include <gtest/gtest.h>

#include "robot/play.h"

namespace {

// The steps share one sitting, so later figures rest on earlier ones: 2992 is read after the
// barrier trial and 2984 after the credit icon is tapped near the end, 8 less. A paid step put in
// between would change the second figure. The run commands give a scene time to play before the
// next look, and the arrow on the name box moves on to another horse before the grazing and again
// before the feeding.
TEST(TrainingWalk, AHorseGallopsGrazesAndEats) {
    EXPECT_TRUE(play("--practice settled", R"(
        tap @MA_memu_table_btn_P2
        see @LC_table_2_recommend_tag_Eng
        shot training_1_menu
        tap @MA_btn_help
        see $Training_LongDesc8
        shot training_2_help
        drag 400 500 400 150
        shot training_2_help_foods
        back

        tap "Barrier trials"
        see $Horse_TurnRound
        run 6000
        shot training_3_trial
        see "2992"
        see @MA_table_btn_grey
        shot training_4_resting

        tap @MA_horse_name_box_arrow_R
        tap "Grazing"
        see $Horse_Weight
        run 3000
        shot training_5_grazing

        tap @MA_horse_name_box_arrow_R
        drag 160 520 160 100
        shot training_5_foods
        tap "Stout"
        see $Horse_Power
        run 4000
        shot training_6_eating
        wait "Stout"

        skip 600
        tap @MA_menu_show_btn
        tap @MA_memu_table_btn_P2
        see "Fit and ready to race"
        shot training_7_advice
        tap @MA_btn_register3
        see $TrainTips19
        shot training_8_choice
        tap @MD_btn_credit_icon
        see "2984"
        tap @MA_menu_show_close_btn
        run 1500
        shot training_9_gallop
    )"));
}

// Several rows carry a button with the same text, so near picks the row by what else stands in it.
// Two upgrades bring the blinkers to Lv3, and $Item_NoUpgrade must then be on show. Once the
// colours are paid for, 2995 must be seen and the credit icon must have turned dark.
TEST(TrainingWalk, TackIsUpgradedAndRecolouredAndPartsAreBought) {
    EXPECT_TRUE(play("--practice settled", R"(
        tap @MA_memu_table_btn_P3
        tap $Item_Upgrade near "Blinkers"
        see $Item_UpgradeFinish
        back
        tap $Item_Upgrade near "Blinkers"
        back
        see $Item_NoUpgrade
        see "Lv3"
        shot tack_1_levels

        tap 240 540
        tap 50 255
        tap 160 315
        tap 270 135
        shot tack_2_colours
        tap @MD_btn_credit_icon
        see $Item_ChangeColorFinish
        back
        see "2995"
        see @MD_btn_credit_icon_dark

        tap @MA_menu_show_btn
        tap @MA_memu_table_btn_P3
        tap $Item_Upgrade near "Quiet Harbour"
        back
        shot tack_3_list

        tap @MA_btn_notice
        tap $News_Bag
        shot tack_4_bag
        tap $Shop_Buy near "Oatwheat"
        shot tack_5_buy
        tap @MA_btn_diamond_icon_w122 #2
        see $User_CoinToItemSuccess
        see "11"
        back
        see $ItemList_Bag
        back
        run 600
        back
        see "90"
    )"));
}

}  // namespace
