// An owner's evening among the contests. It begins on a Friday at 19:00, an hour before the coin championship.
#include "calendar.h"
#include "robot/play.h"
#include "world.h"

namespace {

TEST(Contests, AHorseEntersTheKingContestAndAnotherLeavesIt) {
    EXPECT_TRUE(play("--practice veteran --scene RaceList", R"(
        tap @PT_btn_horse_data
        tap @RC_btn_horse_king
        see "5"
        shot contests_1_king_entry
        tap @MD_btn_diamond_icon
        see $HorseKing_RegisterSuccess
        back
        see "5335"
        tap @RC_btn_horse_king
        see "0/20"
        back

        tap 120 178
        tap @RC_btn_horse_king
        see "5/20"
        shot contests_2_king_score
        drag 400 460 400 290
        see @PT_icon_Fourth
        tap $HorseKing_Quit
        tap @PT_btn_no
        see "5/20"
        tap $HorseKing_Quit
        tap @PT_btn_yes
        tap @RC_btn_horse_king
        see $HorseKing_Rule1
        back
        gone $HorseKing_Rule1
    )"));
}

TEST(Contests, AnOwnerEnrolsInTheCoinChampionship) {
    EXPECT_TRUE(play("--practice veteran --scene UserInfo", R"(
        tap @PT_CoinChamp
        see "2026/05/03"
        shot contests_3_coin_championship
        tap @PT_btn_help
        see $MSG_Title
        see $CoinChamp_Title
        run 600
        shot contests_3_rules
        back
        tap @MD_btn_diamond_icon
        tap @PT_btn_yes
        see $CoinChamp_RegisterSuccess
        back
        see "5320"
        tap @MD_btn_diamond_icon_dark
        gone $CoinChamp_ConfirmRegister
        back
        lose requests
        tap @PT_CoinChamp
        see $CoinChamp_TotalCoin
    )"));
}

TEST(Contests, ASeriesRaceLeadsToItsSeriesAndToAllRankings) {
    for (const std::string language : {"2", "1", "5"}) {
        const SharedWorld evening;
        EXPECT_TRUE(evening.play("Robin", "--practice veteran", ""));
        {
            // A horse that is too good to have lost the meeting's first race of a series.
            practice::World world(evening.home + "/world", "2026/05/01 19:00:00");
            practice::RaceKey race{currentRace(world).meeting, 1};
            while (conditions(race).series == 0) ++race.number;
            practice::Dice dice("champion");
            practice::Horse horse = horseOfClass(dice, conditions(race).distance, 8);
            practice::Horse& box = world.playerNamed("Robin")->stable.front();
            horse.id = box.id;
            horse.name = "Sure Thing";
            horse.kingEntry = "R";
            horse.minSpeed += 40;
            horse.maxSpeed += 40;
            horse.entryMeeting = race.meeting;
            horse.entryRace = race.number;
            horse.entryJockey = 1;
            box = horse;
            world.save();
        }
        EXPECT_TRUE(evening.play("Robin", "--practice veteran --language " + language, R"(
            wait $RacingResult_ReturnHorse
            back
            tap @RC_timetable_serial_6
            see "Sure Thing"
            see @RC_icon_win_tag_w52
            shot contests_4_series_)" + language + R"(
            tap @RC_timetable_serial_2
            gone @RC_icon_win_tag_w52
            tap @RC_timetable_serial_* near @PT_Horse_icon
            shot contests_5_other_series_)" + language + R"(
            back
            back
            see $AdvView_Start
            back
            see $AllRanking_Title
            shot contests_6_all_rankings_)" + language + R"(
            back
            drag 400 520 400 170
            tap @RD_btn_img_magnifier near $Record_Horse_King
            wait Record
            see $Record_Horse_King
            lose requests
            back
            see $Record_Horse_King
            tap 815 58
            gone $AllRanking_Title
        )"));
    }
}

}  // namespace
