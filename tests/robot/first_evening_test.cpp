// A new player's first evening, from the first start to standing in front of a horse, and the way back the next day.
#include <gtest/gtest.h>

#include "robot/play.h"

namespace {

TEST(FirstEvening, LeadsFromTheTitleToAHorseAndBackAgain) {
    const SharedWorld world;
    ASSERT_TRUE(world.play("Aurelia", "--practice new", R"(
        run 1200
        shot first_evening_1_title
        tap @ZLS_main_start
        shot first_evening_2_language
        tap @LG_select_language_eng
        see "Confirm English?"
        tap @PT_btn_yes

        see "Choose your jockey name"
        tap field
        type A
        tap @PT_btn_yes
        see $Login_UserNameTooLong
        shot first_evening_3_name_refused
        back
        tap field
        type urelia
        see "Aurelia"
        shot first_evening_4_name
        tap @PT_btn_yes
        see $Sys_ConfirmInputName
        tap @PT_btn_yes

        wait MainScr
        see "day 1 of your login streak"
        back
        see "1st day"
        back
        see $News_Events1
        back
        run 600
        back
        gone $News_Title
        see "1/3"
        run 1500
        shot first_evening_5_stable
        tap @MA_horse_name_box_arrow_R
        see "2/3"
        run 600
        shot first_evening_6_next_horse
        back
        see "Quit game?"
        shot first_evening_7_quit
    )"));
    EXPECT_TRUE(world.play("Aurelia", "--practice new", R"(
        skip 86400
        see "ID :"
        tap @ZLS_main_start
        wait MainScr
        see "day 2 of your login streak"
        shot first_evening_8_welcome_back
        back
        shot first_evening_9_daily_gift
        back
        see $News_Events1
    )"));
}

}  // namespace
