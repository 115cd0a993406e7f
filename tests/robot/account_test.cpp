// The shop, a gift for an advert, and an account that is linked on one device and comes back on another.
#include "robot/play.h"

namespace {

// Runs the whole walk once for each of four language numbers. The digits 500 also stand inside
// 3500, so it is the check that "3500" is gone that shows the tap at 484 125 has changed the page.
TEST(Shop, ShowsGiftsAndLevelsInEveryLanguage) {
    for (const std::string language : {"1", "2", "3", "5"}) {
        EXPECT_TRUE(play("--practice veteran --language " + language, R"(
            see @advert_banner
            shot shop_0_banner
            tap @MA_btn_in_app
            shot shop_1_front
            tap $Shop_DailyJetso
            see "3500"
            tap 484 125
            see "500"
            gone "3500"
            shot shop_2_daily_gifts
            tap @NSP_btn_race_light
            tap $Shop_UpgradeVIP
            see "+5%"
            shot shop_3_vip
            drag 400 530 400 380
            see $Shop_VIPTransferHorse
            shot shop_4_vip_prices
            drag 400 530 400 200
            see $Shop_VIPChangeShirt
            back
            gone @NSP_shop_top_bar
        )"));
    }
}

TEST(DailyGift, TheSeventhDayInARowBringsAHorse) {
    // All four plays below build on each other's days, so they must share one world.
    const SharedWorld world;
    ASSERT_TRUE(world.play("Robin", "--practice veteran", "skip 86400"));  // this is the fifth day in a row
    // Each skip of 86400 seconds is one day: this play starts on the sixth day and ends on the
    // seventh, when the next one looks for the horse. A failure here stops the test, because the
    // row of days would be broken.
    ASSERT_TRUE(world.play("Robin", "--practice veteran", "skip 86400"));
    EXPECT_TRUE(world.play("Robin", "--practice new", R"(
        tap @ZLS_main_start
        see "Consecutive login for 7 days!"
        run 600
        shot daily_gift_horse
        back
        see "7th day"
        shot daily_gift_seventh
    )"));
    // Goes one day beyond the seventh: the daily gift must still be offered after the horse.
    EXPECT_TRUE(world.play("Robin", "--practice new", R"(
        skip 86400
        tap @ZLS_main_start
        see $DailyBonus_getGift
        see "1"
    )"));
}

// The 900 skipped seconds carry the player past the race, so that its result opens by itself. The
// film and the draw follow one after the other: the fifth help button is there once the film is
// closed and must be gone when the gift shows.
TEST(Adverts, AFilmAfterTheRaceUncoversAGift) {
    EXPECT_TRUE(play("--practice veteran --scene RaceList", R"(
        tap "Enrol"
        tap @MD_btn_credit_icon_w122
        back
        back
        wait MainScr
        shot advert_0_entered
        tap @MA_menu_show_btn
        tap @MA_memu_table_btn_P2
        shot advert_0_entered_list
        tap @MA_menu_show_close_btn
        skip 900
        see $RacingResult_ReturnHorse
        back
        see $Result_Title
        shot advert_0_race_result
        back
        see $AdvView_Detail
        shot advert_1_lucky_draw

        tap $AdvView_Start #2
        run 3000
        shot advert_2_film
        tap @advert_close
        see @PT_btn_help #5

        tap $AdvView_Start
        wait $AdvView_Detail
        see "x"
        gone @PT_btn_help #5
        gone @MA_btn_register3
        shot advert_3_gift
        back
        gone $AdvView_Detail
    )"));
}

// The first yes only leads to the second question, $Setting_ConfirmReset. Only the yes to that one
// ends at LoginScr, where no "ID :" of the old account may be left.
TEST(SettingsWalk, AnAccountIsGivenUpOnlyAfterTwoQuestions) {
    EXPECT_TRUE(play("--practice settled --display 1", R"(
        tap @MA_btn_notice
        poke $News_Setting
        see @LD_loading*
        shot settings_1_loading
        tap $Setting_Sound
        see @ST_btn_off
        shot settings_2_switches
        tap $Setting_ResetAccount
        poke @PT_btn_yes
        poke 539 500
        run 600
        see $Setting_ConfirmReset
        shot settings_3_reset
        tap @PT_btn_yes
        wait LoginScr
        gone "ID :"
    )"));
}

TEST(SocialNetwork, BringsALinkedAccountToANewDevice) {
    const SharedWorld world;
    // Stops right after the yes, so that each caller can add the answer it expects: success for
    // Robin, an error for the second account.
    const std::string links = R"(
        see $User_FacebookLoginRegister
        tap @PT_btn_yes
    )";
    // Starts on a device at the login screen and stops at the social network's button. What
    // follows depends on the device, so the callers append it.
    const std::string recovers = R"(
        tap @LC_btn_data_input
        tap @LG_select_language_eng
        tap @PT_btn_yes
        shot account_2_recovery
        tap @CLS_btn_login_with_FB
    )";
    // Gives a device Robin's social_key, so that it signs in to the social network as he does. The
    // folder must exist first, or the copy would become a file with the device's name. Robin must
    // have a key by then, and a second call for the same device would fail, since copy does not
    // overwrite.
    const auto signInAsRobin = [&](const std::string& device) {
        std::filesystem::create_directories(world.home + '/' + device);
        std::filesystem::copy(world.home + "/Robin/social_key", world.home + '/' + device);
    };

    // Everything below needs this link, so a failure ends the test.
    ASSERT_TRUE(world.play("Robin", "--practice veteran --scene ZuvaMain", links + R"(
        see $User_FacebookLoginRegisterSuccess
        run 600
        shot account_1_linked
    )"));
    // The stranger's device has not been given Robin's key, so no linked account can be found for
    // it.
    EXPECT_TRUE(world.play("Stranger", "--practice new", recovers + "see $User_FacebookIDNotFound"));

    signInAsRobin("Second Account");
    // This device has an account of its own, but signs in as Robin, whose link is already taken.
    // The link must be refused.
    EXPECT_TRUE(world.play("Second Account", "--practice settled --scene ZuvaMain",
                           links + "see $User_FacebookLoginRegisterError2"));
    // Recovery on a device that already has an account must first ask whether that account may
    // give way.
    const std::string givesWay = recovers + R"(
        see $Setting_Reset
        run 600
        shot account_4_gives_way
    )";
    // The no comes before the yes, because the yes replaces the account that this play must find
    // unchanged. "1/38" marks Robin's account: it must be missing here and appear in the next two
    // plays.
    EXPECT_TRUE(world.play("Second Account", "--practice new", givesWay + R"(
        tap @PT_btn_no
        tap @ZLS_main_start
        wait MainScr
        back
        back
        gone "1/38"
    )"));
    EXPECT_TRUE(world.play("Second Account", "--practice new", givesWay + R"(
        tap @PT_btn_yes
        wait MainScr
        see $News_Events1
        back
        back
        see "1/38"
    )"));

    signInAsRobin("New Phone");
    // A device without an account has nothing to give up, so recovery leads to the main screen
    // without a question.
    EXPECT_TRUE(world.play("New Phone", "--practice new", recovers + R"(
        wait MainScr
        see $News_Events1
        back
        back
        see "1/38"
        shot account_3_recovered
    )"));
}

}  // namespace
