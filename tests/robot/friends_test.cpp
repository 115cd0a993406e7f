// Players find each other: friendship, chat, mail and gifts.
#include "families/post.h"
#include "robot/play.h"
#include "world.h"

namespace {

// The two take turns in one world, and each turn builds on what the earlier ones left there.
// Annika invites Boris and writes in the chat; he answers, accepts and sends a letter, then
// changes his silks and registers. She finds all of this, collects gifts and ends the friendship.
// Last, Boris is recovered on another phone. The order of the turns must not change.
TEST(Company, TwoPlayersBefriendChatAndWriteAndOneChangesPhones) {
    const SharedWorld world;
    const auto turn = [&](const std::string& name, const std::string& commands) {
        // Annika is the veteran in each of her turns, and every other name plays as settled.
        return world.play(name, name == "Annika" ? "--practice veteran" : "--practice settled", commands);
    };
    // An empty script is enough to bring Boris into the world. It must succeed, because his entry
    // is looked up and used right after.
    ASSERT_TRUE(turn("Boris", ""));
    // Invitations go by number, not by name, so the number is read from the stored world and put
    // into the script below.
    const std::string boris = std::to_string(practice::World(world.home + "/world").playerNamed("Boris")->id);

    ASSERT_TRUE(turn("Annika", R"(
        tap @MA_btn_notice
        tap $News_Friend
        see $Friend_Title1
        run 500
        shot company_1_friends
        tap @FD_btn_friend_add
        tap field
        type )" + boris + R"(
        run 600
        shot company_1_invitation
        tap @PT_btn_yes
        see "Invitation sent to Boris"
        back
        run 600
        back
        wait MainScr
        back

        tap @CH_btn_chat_room
        shot company_2_rooms
        tap $Chat_Enter near "The Grandstand"
        run 500
        tap field
        type Is Boris here tonight?
        tap @CH_btn_chat_room_send
        see "Is Boris here tonight?"
        see "7" near @CH_btn_chat_room_send
    )"));

    // Boris must enter the same room as Annika to read her line. He has to accept her request
    // before he can write to her, since the letter starts from the icon beside her name. Her name
    // leaves the requests once he has agreed.
    ASSERT_TRUE(turn("Boris", R"(
        tap @CH_btn_chat_room
        tap $Chat_Enter near "The Grandstand"
        run 500
        see "Is Boris here tonight?"
        tap field
        type Here I am, and my grey runs in the next race but one. Wish him luck, he will need it!
        tap @CH_btn_chat_room_send
        see "he will need it!"
        shot company_3_chat
        back

        tap @MA_btn_notice
        tap $News_Friend
        see "Make ten friends"
        back
        run 600
        shot company_4_few_friends
        tap @FD_btn_friend_add_request
        shot company_4_request
        tap @PT_btn_yes near "Annika"
        gone "Annika"
        tap @PT_btn_Detail
        tap @PT_icon_email near "Annika"
        tap field
        type Thank you for asking me!
        run 600
        shot company_5_writing
        tap @MA_btn_register2
        see $Mail_SendSuccess
    )"));

    // The registration at the end must succeed, for the recovery on the new phone logs in with it.
    // The silks are changed here so that Annika can look at them in her next turn.
    ASSERT_TRUE(turn("Boris", R"(
        tap @MA_btn_palyer_data
        see "Please set a password first"
        back
        tap @UR_btn_clothes
        hold @UR_btn_clothes_right #2 2500
        tap @MD_btn_diamond_icon
        tap @PT_btn_yes
        see $User_ChangeShirtFinish
        back
        shot company_6_new_silks
        back
        tap @FB_btn_FB_enter
        tap @PT_btn_yes
        see $User_FacebookLoginRegisterSuccess
    )"));

    // The friendship ends last, because the silks and the list of titles need Boris as a friend.
    // The code KESTROVA0 is refused; the field is then selected as a whole and typed anew with
    // KESTROVA01, which is accepted. Boris is missing from the list of wins but present among the
    // titles, so his disappearance at the end is a real change.
    EXPECT_TRUE(turn("Annika", R"(
        tap @MA_btn_palyer_data
        tap @UR_btn_detail near $User_Friend
        drag 500 540 500 140
        drag 500 540 500 140
        see "Boris"
        run 600
        shot company_7_his_silks
        back
        tap @UR_btn_detail near $User_GroupName
        wait UserGroup
        back
        see "Kestrel Yard"
        back

        tap @MA_btn_notice
        tap $News_Mail
        see "Boris" near $Mail_MailFrom
        shot company_8_letters
        tap "Thank you for asking me!"
        see $MSG_Title
        run 600
        shot company_8_letter
        back
        tap 630 75
        shot company_9_notices
        tap "Welcome to Kestrova"
        see "Do you have any questions?"
        run 600
        shot company_9_notice
        back
        tap @PT_btn_delete
        tap @PT_btn_yes
        tap @PT_btn_yes
        gone "Welcome to Kestrova"
        see "GI Championship"
        tap @PT_backButton2

        tap $News_Gift
        tap @PT_into_pack_btn near "Coins x"
        see "coins added"
        back
        see @GF_btn_get_light
        shot company_10_gifts
        tap @GF_btn_invitation_code
        tap field
        type KESTROVA0
        shot company_10_invitation_code
        tap @PT_btn_yes
        see $Login_InviteCodeError
        back
        tap field
        key all
        type KESTROVA01
        run 600
        shot company_11_code
        tap @PT_btn_yes
        see $InviteCode_Finish
        back
        tap @PT_backButton2

        tap $News_Friend
        tap @PT_btn_Detail
        gone "Boris"
        shot company_12_wins
        tap @PT_icon_GIint
        tap @PT_btn_Detail
        see "Boris"
        shot company_12_titles
        tap @PT_btn_no near "Boris"
        tap @PT_btn_yes
        gone "Boris"
    )"));

    std::filesystem::create_directories(world.home + "/New Phone");
    // Only this key comes along; all else about Boris must come from the world. The folder has to
    // exist already: copying into a folder keeps the file's name, while without it the key would
    // become a file called "New Phone".
    std::filesystem::copy(world.home + "/Boris/social_key", world.home + "/New Phone");
    // "New Phone" only names the home of this run. The player who appears after the login must be
    // Boris.
    EXPECT_TRUE(world.play("New Phone", "--practice new", R"(
        tap @LC_btn_data_input
        tap @LG_select_language_eng
        tap @PT_btn_yes
        tap @CLS_btn_login_with_FB
        wait MainScr
        see $News_Events1
        back
        back
        tap @MA_btn_palyer_data
        see "Please set a password first"
        back
        see "Boris"
        see @FB_btn_FB_exit
        shot company_13_recovered
    )"));
}

TEST(Company, ClubMailIsReadInTheListAndNotDeleted) {
    const SharedWorld evening;
    // This first run brings Robin into the world, so that a letter can be sent to him below.
    ASSERT_TRUE(evening.play("Robin", "--practice settled", "tap @MA_btn_notice\n tap $News_Mail\n wait Mail"));
    {
        // The world is changed from outside, between two runs of the game. The braces end its life
        // before the next run opens the same files.
        practice::World world(evening.home + "/world", "2026/05/01 19:00:00");
        sendClubMail(world, *world.playerNamed("Robin"), "Gallops at six");
        // Without saving, the letter would exist only in this object and the next run would not
        // see it.
        world.save();
    }
    // A tap on club mail opens no page of its own, so the title of a letter must not appear. After
    // the attempt to delete, the letter must still be listed.
    EXPECT_TRUE(evening.play("Robin", "--practice settled", R"(
        tap @MA_btn_notice
        tap $News_Mail
        tap "Gallops at six"
        gone $MSG_Title
        tap @PT_btn_delete2
        back
        see "Gallops at six"
        shot company_club_mail
        tap 630 75
        see "Welcome to Kestrova"
        tap 230 75
        see $Mail_NoMail
        shot company_no_letters
        back
        wait MainScr
    )"));
}

TEST(Company, TheZuvaMapOffersGiftsAndRewardsForAdverts) {
    // The same advert is started twice. Left after 3000, it brings no reward button; after 11000,
    // the button is there. Checking its absence first shows that the later sight of it is due to
    // the longer view. For the horse, two adverts are watched in a row before the stable is
    // offered.
    EXPECT_TRUE(play("--practice veteran", R"(
        tap @PT_backButton2
        tap @PT_btn_no
        tap @PT_btn_gift
        tap @PT_into_pack_btn near "Diamonds x 10"
        back
        see "5350"
        gone @PT_btn_item_list_pack
        gone @GF_btn_invitation_code
        back

        tap @ZVM_btn_arena_online_s
        back
        tap $AdvView_Start #3
        run 3000
        back
        run 600
        gone @MA_btn_register4
        tap $AdvView_Start #3
        run 11000
        see @MA_btn_register4
        back

        tap @ZVM_btn_arena_s
        tap @ZVM_race_info_start_btn
        tap $ControlMode_Easy
        back
        run 600
        back
        tap @ZRC_btn_horse_change
        tap $AdvView_Start
        run 11500
        tap $AdvView_Start
        run 11500
        see @ZVM_btn_stable
        gone @ZRC_btn_horse_change
    )"));
}

TEST(Company, TheChatFetchesNoLinesWhileThePlayerTypes) {
    // Lost requests make any fetch visible as an error. The words typed before and after a pause
    // of 4000 must still join to "Wellridden", which an error message in between would prevent.
    // The error awaited at the end shows that requests were indeed being lost.
    EXPECT_TRUE(play("--practice settled", R"(
        tap @CH_btn_chat_room
        tap $Chat_Enter
        see @CH_say_box_300x100_color_1
        lose requests
        run 8000
        tap field
        type Well
        run 4000
        type ridden
        see "Wellridden"
        wait $Sys_DataTransferError
    )"));
}

TEST(Company, APlayerWhoIsCalledToARaceLeavesTheChat) {
    // The race is entered before the chat is opened, so that the call comes while the player is
    // inside a room. Once the ready message and the choice of controls are closed, the title bar
    // of the chat must be gone too.
    EXPECT_TRUE(play("--practice settled", "tap @MA_btn_race\n" + enters + R"(
        tap @CH_btn_chat_room
        tap $Chat_Enter
        skip to 19:05:20
        wait $RunReady_Title
        tap @MA_btn_register3
        see $ControlMode_Easy
        back
        run 600
        gone @CH_title_bar
        see "Morning Post"
    )"));
}

TEST(Company, AChatThatCannotLoadCanBeClosed) {
    // The player first declines to try again while requests are still lost, and must be able to
    // leave. On the second visit the connection returns before the tap on no. The lines are still
    // missing 8000 later but present after another 3000, so the chat loads again by itself after a
    // pause.
    EXPECT_TRUE(play("--practice settled", R"(
        tap @CH_btn_chat_room
        lose requests
        tap $Chat_Enter
        wait $Sys_DataTransferError
        tap @PT_btn_no
        run 3000
        back
        gone @CH_title_bar

        tap @CH_btn_chat_room
        wait $Sys_DataTransferError
        lose nothing
        tap @PT_btn_no
        run 8000
        gone @CH_say_box_300x100_color_1
        run 3000
        see @CH_say_box_300x100_color_1
    )"));
}

}  // namespace
