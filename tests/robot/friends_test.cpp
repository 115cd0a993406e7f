// Players find each other: friendship, chat, mail and gifts.
#include "robot/play.h"
#include "world.h"

namespace {

TEST(Company, TwoPlayersBefriendChatAndWrite) {
    const SharedWorld world;
    const auto turn = [&](const std::string& name, const std::string& commands) {
        return world.play(name, name == "Annika" ? "--practice veteran" : "--practice settled", commands);
    };
    ASSERT_TRUE(turn("Boris", ""));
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
        see "Chat again in 7"
    )"));

    ASSERT_TRUE(turn("Boris", R"(
        tap @CH_btn_chat_room
        tap $Chat_Enter near "The Grandstand"
        run 500
        see "Is Boris here tonight?"
        tap field
        type Here I am, and my grey runs in the next race but one. Wish him luck, he will need it!
        tap @CH_btn_chat_room_send
        shot company_3_chat
        back

        tap @MA_btn_notice
        tap $News_Friend
        see "Make ten friends"
        back
        tap @FD_btn_friend_add_request
        shot company_4_request
        tap @PT_btn_yes near "Annika"
        gone "Annika"
        tap @PT_btn_Detail
        tap @PT_icon_email near "Annika"
        tap field
        type Thank you for asking me!
        shot company_5_writing
        tap @MA_btn_register2
        see $Mail_SendSuccess
    )"));

    EXPECT_TRUE(turn("Annika", R"(
        tap @MA_btn_notice
        tap $News_Mail
        see "From: Boris"
        shot company_6_letters
        tap "Thank you for asking me!"
        see $MSG_Title
        back
        tap 630 75
        shot company_7_notices
        tap "Welcome to Kestrova"
        see "Do you have any questions?"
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
        shot company_8_gifts
        tap @GF_btn_invitation_code
        tap field
        type KESTROVA0
        tap @PT_btn_yes
        see $Login_InviteCodeError
        back
        tap field
        key all
        type KESTROVA01
        shot company_9_code
        tap @PT_btn_yes
        see $InviteCode_Finish
        back
        tap @PT_backButton2

        tap $News_Friend
        tap @PT_btn_Detail
        gone "Boris"
        tap @PT_icon_GIint
        tap @PT_btn_Detail
        see "Boris"
        shot company_10_titles
        tap @PT_btn_no near "Boris"
        tap @PT_btn_yes
        gone "Boris"
    )"));
}

TEST(Company, AChatThatCannotLoadCanBeClosed) {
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
