// A new player's first evening, from the first start to the tutorial's welcome, and the way back the next day.
#include <gtest/gtest.h>

#include "robot/play.h"

namespace {

TEST(FirstEvening, LeadsFromTheTitleToTheTutorialAndBackAgain) {
    // Both runs play in this world, so the second finds the player whom the first one registered.
    const SharedWorld world;
    // The single letter is refused and stays in the field, so typing "urelia" behind it makes
    // "Aurelia". The run must succeed, because the next day has no meaning without a registered
    // player.
    ASSERT_TRUE(world.play("Aurelia", "--practice new", R"(
        run 1200
        shot first_evening_1_title
        tap @ZLS_main_start
        shot first_evening_2_language
        tap @LG_select_language_eng
        see "Confirm English?"
        tap @PT_btn_yes

        see "Choose your jockey name"
        key all
        type A
        tap @PT_btn_yes
        see $Login_UserNameTooLong
        run 600
        shot first_evening_3_name_refused
        back
        type urelia
        see "Aurelia"
        shot first_evening_4_name
        tap @PT_btn_yes
        see $Sys_ConfirmInputName
        tap @PT_btn_yes

        see $User_FacebookLoginRegister
        tap @PT_btn_no
        see $NewUser_Intro
        see "Aurelia"
        run 600
        shot first_evening_5_welcome
    )"));
    // 86400 seconds are one day, which is why the daily bonus now stands at 2. The ID on the title
    // shows that the player is known, although the run is again started as new.
    EXPECT_TRUE(world.play("Aurelia", "--practice new", R"(
        skip 86400
        see "ID :"
        tap @ZLS_main_start
        wait MainScr
        see $DailyBonus_getGift
        see "2"
        run 600
        shot first_evening_6_welcome_back
        back
        shot first_evening_7_daily_gift
        back
        see $News_Events1
        shot first_evening_8_events
        back
        back
        see $Horse_None_Short
        shot first_evening_9_no_horse
    )"));
}

}  // namespace
