// Two players and one club, from its founding to its end.
#include <gtest/gtest.h>

#include "families/club_affairs.h"
#include "robot/play.h"
#include "world.h"

namespace {

// Every script that follows this one starts on the club screen, or on the list of clubs if the
// player has none.
const std::string toTheClub = R"(
    tap @MA_btn_notice
    tap @NE_notice_btn_3
    wait UserGroup
)";

// Must start on the club's own screen. The six taps, 60 apart from 162 to 462, pick the team, and
// the yes after the screenshot sends it. That the challenge button is gone at the end shows that
// the clash is on.
const std::string takesUpAClash = R"(
    tap @UG_btn_civil_war_opposition
    tap @UG_btn_challenge_w53
    tap 300 162
    tap 300 222
    tap 300 282
    tap 300 342
    tap 300 402
    tap 300 462
    shot club_16_team
    tap @PT_btn_yes
    see $Group_AcceptChampFight
    tap @PT_btn_yes
    gone @UG_btn_challenge_w53
)";

// The turns depend on each other: Annika hands over her first club and founds a second, Boris asks
// to join it, she takes him in and makes him leader, and he closes it by leaving as its last
// member.
TEST(ClubWalk, IsFoundedJoinedHandedOverAndLeft) {
    const SharedWorld world;
    // Puts the way to the club before the commands of each turn, so they can begin on the club's
    // screen. Only Annika starts as a veteran, which gives her a club from the beginning.
    const auto turn = [&](const std::string& name, const std::string& commands) {
        return world.play(name, name == "Annika" ? "--practice veteran" : "--practice settled", toTheClub + commands);
    };
    // Annika has to pass on the lead of "Kestrel Yard" before she leaves it, and must have left it
    // before she can found "Paddock Pals". The invitation on the way is expected to fail, as that
    // player is already in another club.
    ASSERT_TRUE(turn("Annika", R"(
        see "Kestrel Yard"
        shot club_01_home
        tap 829 82
        shot club_02_cups
        back
        tap @UG_btn_organization_join_request
        shot club_03_requests
        tap @PT_btn_yes
        back
        tap @UG_btn_organization_join_confirm
        tap field
        type 250000001
        run 500
        shot club_04_invitation
        tap @MD_btn_diamond_icon
        see $Group_UserAddOtherGroup
        back
        tap 716 88
        back
        see "10/12"
        tap @UG_btn_chat_room
        shot club_05_board
        back
        tap @UR_btn_detail near "10/12"
        shot club_06_members
        tap @PT_btn_Detail
        shot club_07_season
        tap @PT_btn_Detail
        shot club_07_wins
        tap @PT_btn_Detail
        shot club_07_places
        tap @PT_btn_Detail
        shot club_08_titles
        tap @PT_btn_Detail
        shot club_09_funds
        tap 200 220
        tap @UG_btn_change_leader
        run 600
        shot club_09_new_leader
        tap @PT_btn_yes
        see "The new club leader is"
        back
        back
        tap @ST_btn_exit
        see $Group_MemberQuit
        tap @PT_btn_yes
        wait MainScr
        tap @NE_notice_btn_3
        tap @UG_btn_organization_establish
        tap field
        type Paddock Pals
        run 500
        shot club_10_founding
        tap @MD_btn_diamond_icon
        see $Group_CreateSuccess
        back
        tap @UG_btn_edit
        tap field
        type Tea and oats at seven
        run 600
        shot club_10_notice
        tap @MA_btn_register2
        see $Group_ChangeInfoSuccess
    )"));
    // Boris has no club yet, so he sees the list of clubs. Once his request is sent, "Paddock
    // Pals" must vanish from it.
    ASSERT_TRUE(turn("Boris", R"(
        drag 400 500 400 200
        shot club_11_list
        tap @PT_btn_Detail
        shot club_11_list_wins
        tap @PT_btn_Detail
        tap @PT_btn_yes near "Paddock Pals"
        see $Group_InviteSend
        back
        gone "Paddock Pals"
    )"));
    {
        // Between two plays the test changes the saved world directly. The block ends before the
        // next play, so that this copy is gone when the game opens the same file, and without
        // save() the change would be lost.
        practice::World meanwhile(world.home + "/world");
        // Gives the club the money for the next turn: of these 1000 coins Annika pays Boris 400,
        // and the 600 left are what he sees in the last turn.
        practice::clubOf(meanwhile, meanwhile.playerNamed("Annika")->id)->kept<practice::Affairs>().coins = 1000;
        meanwhile.save();
    }
    // Accepting Boris brings the club to "2/12", which the later steps use to find the members'
    // button. The handover at the end is expected to be refused with $Group_ChangeLeader3G1.
    ASSERT_TRUE(turn("Annika", R"(
        tap @UG_btn_organization_join_request
        tap @PT_btn_yes near "Boris"
        back
        back
        tap @UG_btn_chat_room
        tap field
        type Welcome, Boris!
        tap @UG_chat_room_send_btn
        back
        tap @UR_btn_detail near "2/12"
        tap @PT_btn_Detail
        tap @PT_btn_Detail
        tap @PT_btn_Detail
        tap @PT_btn_Detail
        tap @PT_btn_Detail
        tap @UG_btn_gift near "Boris"
        tap field
        type 400
        run 600
        shot club_12_pay
        tap @PT_btn_yes
        see $Group_PaidSuccess
        back
        tap "Boris"
        tap @UG_btn_change_leader
        tap @PT_btn_yes
        see $Group_ChangeLeader3G1
    )"));
    {
        practice::World meanwhile(world.home + "/world");
        // With three such wins Boris can become leader, and the same taps that were just refused
        // go through in the next turn.
        meanwhile.playerNamed("Boris")->winsG1 = 3;
        meanwhile.save();
    }
    ASSERT_TRUE(turn("Annika", R"(
        tap @UR_btn_detail near "2/12"
        tap "Boris"
        tap @UG_btn_change_leader
        tap @PT_btn_yes
        back
        back
        tap @ST_btn_exit
        tap @PT_btn_yes
        wait MainScr
    )"));
    // What Annika left must have passed to the heir: her notice, her message on the board and the
    // 600 coins. When Boris leaves as the only member, the club ends, so the list still has
    // "Mudlarks" but no "Paddock Pals".
    EXPECT_TRUE(turn("Boris", R"(
        see "Tea and oats"
        see "1/12"
        see "600"
        shot club_13_heir
        tap @UG_btn_chat_room
        see "Welcome, Boris!"
        tap field
        type Anybody here?
        tap @UG_chat_room_send_btn
        shot club_14_talk
        back
        tap @ST_btn_exit
        see $Group_LeaderQuit
        tap @PT_btn_yes
        wait MainScr
        tap @NE_notice_btn_3
        see "Mudlarks"
        drag 400 500 400 200
        gone "Paddock Pals"
    )"));
}

// Three plays in one world: the first enters the cup and a clash, the second lets the time pass,
// and the third reads both results.
TEST(ClubWalk, HoldsItsCupAndAClashWithAnotherClub) {
    const SharedWorld world;
    ASSERT_TRUE(world.play("Annika", "--practice veteran", toTheClub + R"(
        tap @UG_btn_civil_war
        see "race for points"
        tap @UG_btn_civil_war_timer
        tap @PT_btn_yes
        see "Club cup starts in"
        shot club_15_cup_to_come
        back
    )" + takesUpAClash));
    // Skips through the night to five past four, so that both contests are over before the results
    // are opened.
    EXPECT_TRUE(world.play("Annika", "--practice veteran", R"(
        skip to 04:05:00
        run 1000
    )"));
    EXPECT_TRUE(world.play("Annika", "--practice veteran", toTheClub + R"(
        tap @UG_btn_civil_war
        see "Club cup - Results"
        shot club_17_cup
        back
        tap @UG_btn_civil_war_opposition
        tap @UG_btn_civil_war_opposition
        see "Club clash - Results"
        shot club_18_clash
    )"));
}

// The clash is taken up by playing, but the opponents' end is brought about in the saved world,
// between the two plays.
TEST(ClubWalk, WinsAClashWhenItsOpponentsCloseTheirClub) {
    const SharedWorld world;
    ASSERT_TRUE(world.play("Annika", "--practice veteran", toTheClub + takesUpAClash));
    {
        practice::World meanwhile(world.home + "/world");
        // Annika's club has a challenge as well, so its id is needed to spare it below.
        const std::int64_t own = practice::clubOf(meanwhile, meanwhile.playerNamed("Annika")->id)->id;
        // Removes every other club that has a challenge open, so the opponent is gone whichever
        // club it was.
        std::erase_if(clubs(meanwhile), [&](const practice::Club& one) {
            return one.id != own && one.kept<practice::Affairs>().challenge != 0;
        });
        meanwhile.save();
    }
    // The challenge button must be back, which shows that the club is free for a new clash, and
    // the mail must tell why the old one ended.
    EXPECT_TRUE(world.play("Annika", "--practice veteran", toTheClub + R"(
        tap @UG_btn_civil_war_opposition
        see @UG_btn_challenge_w53
        shot club_19_free_again
        tap @PT_backButton2
        tap @PT_backButton2
        wait MainScr
        tap $News_Mail
        tap 630 75
        see "The other club has closed"
        shot club_20_forfeit
    )"));
}

}  // namespace
