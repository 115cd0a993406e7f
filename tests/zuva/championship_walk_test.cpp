// Both championships, from the map to their results and back.
#include "families/zuva_championships.h"
#include "robot/play.h"
#include "zuva/rides.h"

namespace {

const std::string easyControl = R"(
    tap $ControlMode_Easy
    back
    run 600
)";

// Builds the script of one championship ride from the gate to the finish. The picture is taken
// when the right whip button appears and before whipHome is added, so it shows the last stretch
// and not the result.
std::string ride(const std::string& shot) {
    const std::string commands = R"(
        wait @ZV_btn_stop
        run 1096
        tap @ZV_btn_stop
        wait @RA_btn_slow
        run 3000
        key up
        wait @RA_btn_whip_R
    )"
                                 "shot " +
                                 shot + "\n";
    // whipHome has to come last, because it needs the whip button that the commands above wait
    // for.
    return commands + whipHome;
}

// The next race result in the robot's output, from the button above the table to the state that follows.
std::string readAfter(const Played& played, std::size_t& from) {
    // If no further button is found, both searches give npos and the function returns an empty
    // string. If only the closing word is absent, the length is so large that substr takes the
    // rest of the output.
    const std::size_t begin = played.said.find("@PT_backButton2", from);
    const std::size_t end = played.said.find("ZuvaRaceResult", begin);
    // The caller's position moves to the end of this result, so the next call finds the following
    // table and not the same one again.
    from = end;
    return begin == std::string::npos ? "" : played.said.substr(begin, end - begin);
}

// The level of a championship race is drawn by lot. The veteran's first horse is made fit for every distance, so that
// the game never asks whether to start it over a wrong one.
struct Championships : testing::Test {
    // The first play has an empty script and serves only to put Robin and his stable into the
    // evening's world. The horse is then changed in the saved world, which the next play on the
    // same evening reads.
    Championships() {
        EXPECT_TRUE(evening.play("Robin", "--practice veteran", ""));
        practice::World world(evening.home + "/world", "2026/05/01 19:00:00");
        practice::Horse& horse = world.playerNamed("Robin")->stable.front();
        horse.minDistance = 1000;
        horse.maxDistance = 2400;
        // Without this the changed distances would stay in this object and the robot would meet
        // the horse as it was.
        world.save();
    }
    // Members are initialised before the constructor's body runs, so the evening exists by the
    // time the body plays on it.
    const SharedWorld evening;
};

// After picking a horse, the player looks at another one before the start. The race must be run with the first.
TEST_F(Championships, AreRiddenAloneAndOnline) {
    // One script covers both championships, so that the online race starts from what the lone race
    // left behind. In between, the lone race's result and its replay each print their texts and
    // state, which the checks below compare.
    const Played played = evening.play("Robin", "--practice veteran", toTheMap + R"(
        tap @ZVM_btn_arena_s
        shot championship_1_box
        tap @ZVM_race_info_start_btn
    )" + easyControl + R"(
        shot championship_1_race
        back
        tap @ZVM_btn_stable
        shot championship_2_stable
        tap @MA_memu_table_btn_P1_blank
        tap @ZTP_top_bar_add #2
        shot championship_3_training
        tap @MA_btn_diamond_icon_w122
        tap @MA_memu_table_btn_P1_blank
        shot championship_3_places
        tap @MA_memu_table_btn_1
        gone $Horse_Stable
        tap @ZVM_btn_stable
        tap 200 245
        back
        tap @RA_btn_tv
        shot championship_4_card
        tap @RA_btn_race_start
    )" + ride("championship_5_straight") + R"(
        see $Horse_Stable
        shot championship_6_horse
        back
        shot championship_7_result
        texts
        state
        tap @PT_btn_replay
        wait ZuvaRaceResult
        see $Race_FinishTime
        texts
        state
        back
        wait ZuvaMain
        see $AllRanking_Title
        run 900
        shot championship_rankings
        tap 815 58

        tap @ZVM_btn_arena_online_s
        tap @ZVM_race_info_start_btn
        shot championship_8_offer
        tap @ZVM_btn_sign_up
        tap @MA_memu_table_btn_1
    )" + easyControl + R"(
        shot championship_9_alone_so_far
        run 18000
        shot championship_10_field
        tap @RA_btn_tv
        shot championship_11_parade
    )" + ride("championship_12_live") + R"(
        see $Horse_Stable
        back
        see $Race_FinishTime
        shot championship_13_online_result
        back
        wait ZuvaMain
        see $AllRanking_Title
        tap 815 58
        tap @ZVM_btn_arena_online_s
        see $ZuvaChamp_TempPoint
        shot championship_14_standing
    )");
    // Stops here on failure, since the rest reads the output and the world that a complete walk
    // leaves.
    ASSERT_TRUE(played);
    std::size_t at = 0;
    const std::string raced = readAfter(played, at);
    EXPECT_NE(raced.find("\"Robin\""), std::string::npos) << raced;
    // The whole text of both tables is compared, so a single changed time or place fails. This
    // works only because the first call moved the position past the race's own table.
    EXPECT_EQ(readAfter(played, at), raced) << "the replay is another race";

    // The world is opened again from its folder, so the checks see what was really saved and not
    // what the screens showed.
    practice::World world(evening.home + "/world", "2026/05/01 20:00:00");
    practice::Player& robin = *world.playerNamed("Robin");
    // One race alone and one online make 2. The replay must not count as a third.
    EXPECT_EQ(robin.stable.front().zuvaRaces, 2);
    EXPECT_EQ(robin.stable.front().zuvaReduced, "10000");
    // Each championship keeps its own score, so each must hold 1 race. A replay that counted would
    // give 2 for the first.
    for (const int competition : {practice::competition::zuva, practice::competition::zuvaOnline})
        EXPECT_EQ(zuvaScore(world, robin, competition).races, 1) << competition;
}

TEST_F(Championships, AWinOnlineBringsPointsRatingAndTheHeartBack) {
    // Kept outside the block because the world object must be gone before the robot plays, while
    // the old rating is needed after the race.
    int rating = 0;
    {
        // A horse that is too good to lose, however the robot rides it.
        practice::World world(evening.home + "/world", "2026/05/01 19:00:00");
        std::vector<practice::Horse>& stable = world.playerNamed("Robin")->stable;
        // With one horse left, the player cannot enter the race on any but the one improved below.
        stable.resize(1);
        // Both ends of the speed range rise by the same 60, so the horse gets faster without its
        // range getting wider.
        stable[0].baseMinSpeed += 60;
        stable[0].baseMaxSpeed += 60;
        rating = stable[0].rating;
        world.save();
    }
    // The script looks for "FULL" after the race, because the heart paid at the start must be back
    // once the race is won.
    const Played played = evening.play("Robin", "--practice veteran", toTheMap + R"(
        tap @ZVM_btn_arena_online_s
        tap @ZVM_race_info_start_btn
        tap @ZVM_btn_sign_up
        tap @MA_memu_table_btn_1
    )" + easyControl + ride("online_win_1_straight") + R"(
        see $Horse_Stable
        back
        shot online_win_2_result
        back
        wait ZuvaMain
        see $AllRanking_Title
        tap 815 58
        see "FULL"
        tap @ZVM_btn_arena_online_s
        see $ZuvaChamp_TempPoint
        shot online_win_3_standing
        texts
    )");
    ASSERT_TRUE(played);
    // The quotation marks belong to the text looked for, so 120 or 200 would not pass as 20.
    EXPECT_TRUE(played.says("\"20\"")) << "points";
    practice::World world(evening.home + "/world", "2026/05/01 19:10:00");
    const practice::Player& robin = *world.playerNamed("Robin");
    EXPECT_EQ(zuvaScore(world, robin, practice::competition::zuvaOnline).points, 20);
    // The rating read before the race is the base, so the test holds whatever rating the horse
    // begins with.
    EXPECT_EQ(robin.stable[0].rating, rating + 5);
}

// The button for another draw is tapped once, yet two adverts follow: after the first, the offer
// must be open again by itself. After the second, both the offer and the button must be gone and
// the player back at the map.
TEST_F(Championships, AdvertsBuyTwoMoreDrawsAndNoThird) {
    const std::string watch = "tap $AdvView_Start\n see @advert_film\n run 11500\n";
    EXPECT_TRUE(evening.play("Robin", "--practice veteran", toTheMap + R"(
        tap @ZVM_btn_arena_s
        tap @ZVM_race_info_start_btn
    )" + easyControl + R"(
        back
        tap @ZRC_btn_horse_change
        shot championship_another_draw
    )" + watch + watch + R"(
        gone $AdvView_Title3
        gone @ZRC_btn_horse_change
        see @ZVM_btn_stable
    )"));
}

// The first visit signs up and ends at the race card without riding. The second one, on the same
// evening but in another language, must find the player still registered and lead him to the gate.
TEST_F(Championships, APlayerWhoLogsInAgainCanRejoinTheOnlineRace) {
    ASSERT_TRUE(evening.play("Robin", "--practice veteran --language 1", toTheMap + R"(
        tap @ZVM_btn_arena_online_s
        tap @ZVM_race_info_start_btn
        tap @ZVM_btn_sign_up
        tap @MA_memu_table_btn_P1_blank
        tap @ZTP_top_bar_add
        back
        tap @MA_memu_table_btn_1
        wait ZuvaRaceCard
    )"));
    // The lone championship is opened first and left again. The question about rejoining has to
    // come on opening the online one, before any tap on its start button.
    EXPECT_TRUE(evening.play("Robin", "--practice veteran --language 5", toTheMap + R"(
        tap @ZVM_btn_arena_s
        back
        tap @ZVM_btn_arena_online_s
        see $ZuvaRace_ZuvaOnlineRegisterAlready
        tap @PT_btn_yes
        wait @ZV_btn_stop
    )"));
}

}  // namespace
