// An owner among the contests. Where a test sets no other time, it begins on a Friday at 19:00, an hour before the coin
// championship.
#include "calendar.h"
#include "clubs.h"
#include "families/events.h"
#include "families/standings.h"
#include "practice/examples.h"
#include "robot/play.h"
#include "world.h"

namespace {

// Replaces Robin's first horse by one that is too good to lose this race.
practice::Horse& makeSureThing(practice::World& world, practice::RaceKey race) {
    // Returns a reference into the stable, so that callers can go on to set entries on the horse
    // itself. It needs a Robin with at least one horse, and it leaves saving to the caller.
    practice::Dice dice("champion");
    practice::Horse horse = horseOfClass(dice, conditions(race).distance, 8);
    practice::Horse& box = world.playerNamed("Robin")->stable.front();
    // The new horse takes over the old one's id, so whatever refers to that id now means this
    // horse.
    horse.id = box.id;
    horse.name = "Sure Thing";
    horse.firsts = horse.winsG1 = horse.turf = horse.dirt = horse.rain = 3;
    horse.rating = 115;
    // Both limits go up by the same amount, which keeps the range between them as wide as before.
    horse.minSpeed += 40;
    horse.maxSpeed += 40;
    // Replaces the whole horse, including any entry it had. Entries for a race or a contest must
    // therefore be set after this call.
    return box = horse;
}

// The first horse enters and starts at "0/20". The horse chosen at 120 178 already has "5/20",
// which must survive a no to the question about quitting. After the yes its page shows the rules
// again, as for a horse that has not entered.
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

// Once Robin is registered, a tap on the dark button must not ask again. While requests are lost,
// the page must still show its total of 10000. The skip of 3600 seconds leads from 19:00 to 20:00,
// and by then the total must have grown to 10250.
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
        see "10000"
        back
        lose nothing
        skip 3600
        tap @PT_CoinChamp
        see "10250"
        shot contests_3_bigger_prizes
    )"));
}

TEST(Contests, ASeriesRaceLeadsToItsSeriesAndToAllRankings) {
    // The language number also goes into the names of the screenshots, so that the three rounds do
    // not overwrite each other's.
    for (const std::string language : {"2", "1", "5"}) {
        const SharedWorld evening;
        // An empty script is enough to create the world and Robin in it, which the block below
        // then changes.
        EXPECT_TRUE(evening.play("Robin", "--practice veteran", ""));
        {
            // Robin's horse has run in the meeting's first race of a series, and is too good to have lost it.
            practice::World world(evening.home + "/world", "2026/05/01 19:00:00");
            practice::RaceKey race{currentRace(world).meeting, 1};
            while (conditions(race).series == 0) ++race.number;
            // Comes before the entry below, because it replaces the whole horse and would wipe the
            // entry out.
            practice::Horse& horse = makeSureThing(world, race);
            horse.kingEntry = "R";
            horse.entryMeeting = race.meeting;
            horse.entryRace = race.number;
            horse.entryJockey = 1;
            world.save();
        }
        // The win tag must show for the series of Robin's race and be gone for another one, which
        // proves that the page really changes. Near the end requests are lost before going back,
        // so the rankings must reappear without a new answer from the server.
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

std::string at(const std::string& time) {
    // The time is in quotes because it contains a space, and the space at the end lets callers add
    // more options directly.
    return "--practice settled --at '" + time + "' ";
}
// Gives a time that at() can take. For a race that starts at 21:30, 6 minutes give 21:24 of the
// same day.
std::string minutesBefore(practice::RaceKey race, int minutes) {
    return PubF::DateToStr(startOf(race) - std::chrono::minutes(minutes));
}

// Robin and his club are one win short of the week's GI titles when its last GI race comes.
TEST(Contests, AWinInTheWeeksLastRaceBringsTitlesAndCups) {
    // The parts must run in this order: Robin is created on Sunday evening, his record is
    // prepared, he wins the last race, and on Monday he finds the titles, the mail and the gifts.
    const SharedWorld week;
    ASSERT_TRUE(week.play("Robin", at("2026/05/03 20:10:00"), ""));
    practice::RaceKey last;
    {
        // Opens the world one second into Monday, so that the week of the race is already the
        // previous one, which the 1 in the next line asks for.
        practice::World world(week.home + "/world", "2026/05/04 00:00:01");
        const practice::Meetings meetings = meetingsOf(world, practice::competition::g1, 1);
        // Starts at race 60 of the week's last meeting and goes back one race at a time until both
        // the grade and the condition fit. The result is the latest such race of the week.
        last = {meetings.last, 60};
        while (conditions(last).grade != 8 || std::string_view(conditions(last).condition) != "W1") last = last + -1;
        practice::Player& robin = *world.playerNamed("Robin");
        robin.coins = 10'000;
        // Robin is the club's only member, so each of his wins counts for both the player and the
        // club. Leaving it on Monday therefore also closes it.
        foundClub(world, "Early Birds", robin.id);
        const practice::Horse& horse = makeSureThing(world, last);
        // The score of the leading club is read before Robin's wins are added, so that they cannot
        // raise the mark themselves.
        const int toBeat = ranking(world, practice::competition::clubG1, meetings).front().tally.g1;
        // Adds one win fewer than the leader has. If the leader has 4, the loop runs for 1, 2 and
        // 3, and the race still to come brings the fourth. The wins are set twelve meetings
        // earlier, so they do not collide with that race.
        for (int won = 1; won < toBeat; ++won) noteRace(world, robin, horse, {last.meeting - 12, last.number}, 1);
        world.save();
    }
    // The play starts 6 minutes before the race and skips 10 after entering, so it is about 4
    // minutes past the start when the result is awaited.
    ASSERT_TRUE(week.play("Robin", at(minutesBefore(last, 6)) + "--scene RaceList", enters + R"(
        skip 600
        wait $RacingResult_ReturnHorse
        back
        see "Sure Thing"
        see $Result_TotalPrize
        shot title_1_last_race
    )"));
    // The titles are given out only when the week is over, hence the new play on Monday. The
    // password reminder covers the profile and has to be closed before the cups can be seen.
    ASSERT_TRUE(week.play("Robin", at("2026/05/04 08:00:00"), R"(
        tap @MA_btn_palyer_data
        see "Please set a password first"
        back
        see @PT_Cup_2
        shot title_2_profile
        tap @UR_btn_detail near $User_TopCup
        see "x 1"
        shot title_3_cups
        tap 815 58
        back
        tap @MA_btn_notice
        tap $News_Mail
        see "GI Championship"
        shot title_4_mail
        tap @PT_backButton2
        tap $News_Gift
        shot title_5_gifts
        tap @PT_into_pack_btn near "Coins x"
        see "coins added"
        back
        tap @PT_backButton2
        tap @NE_notice_btn_3
        wait UserGroup
        see "Early Birds"
        see @PT_Cup_5
        shot title_6_club
        tap @ST_btn_exit
        see $Group_LeaderQuit
        tap @PT_btn_yes
        wait MainScr
    )"));
    // The closed club must be missing from the current ranking but keep its place in the history.
    EXPECT_TRUE(week.play("Robin", at("2026/05/04 08:30:00") + "--scene Record", R"(
        tap @PT_btn_organization
        tap 780 132
        gone "Early Birds"
        tap @RD_btn_history
        see "Early Birds"
        shot title_7_closed_club
    )"));
}

// Robin's coin championship falls on the evening of his club's cup. When its last hour comes, he is one win short.
TEST(Contests, AHorseWinsACoinChampionshipStageDuringTheClubCup) {
    // Annika plays first because her club has to be entered for the cup before Robin is put into
    // it.
    const SharedWorld evening;
    ASSERT_TRUE(evening.play("Annika", "--practice veteran --at '2027/01/01 17:00:00'", R"(
        tap @MA_btn_notice
        tap @NE_notice_btn_3
        wait UserGroup
        tap @UG_btn_civil_war
        tap @UG_btn_civil_war_timer
        tap @PT_btn_yes
        see "Club cup starts in"
    )"));
    // Creates Robin, who must exist before the block below can look him up.
    ASSERT_TRUE(evening.play("Robin", at("2027/01/01 17:05:00"), ""));
    {
        practice::World world(evening.home + "/world", "2027/01/01 17:10:00");
        practice::Player& robin = *world.playerNamed("Robin");
        // Makes Robin a member directly, without a request and Annika's consent, so that the cup
        // and his championship meet on one evening.
        clubOf(world, world.playerNamed("Annika")->id)->members.push_back({robin.id});
        robin.firsts = 1;
        robin.coins = 10'000;
        world.save();
    }
    // Registers through the game's own screens. The horse that is to win is prepared only
    // afterwards, in the saved world.
    ASSERT_TRUE(evening.play("Robin", at("2027/01/01 17:15:00") + "--scene UserInfo", R"(
        see "Please set a password first"
        back
        tap @PT_CoinChamp
        tap @MD_btn_diamond_icon
        tap @PT_btn_yes
        see $CoinChamp_RegisterSuccess
    )"));
    practice::RaceKey race;
    {
        practice::World world(evening.home + "/world", "2027/01/02 00:00:01");
        // Begins at race 50 of the evening that has just ended and takes the first race that is
        // not international. The world is opened after midnight so that 1 means that evening.
        race = {practice::coinMeeting(world, 1), 50};
        while (conditions(race).international) ++race.number;
        practice::Horse& horse = makeSureThing(world, race);
        // The sure thing has replaced the horse in the stable, so its place in the championship
        // must be set anew.
        horse.coinChampionship = race.meeting;
        const int toBeat = coinRanking(world, 1).front().tally.points;
        const practice::RaceKey first{race.meeting, 1};
        // The points of a further win are added before the comparison, so a win is noted only
        // while the sum stays below the leader's. With 5 points a win and 12 to beat, 5 and 10 are
        // noted and 15 ends the loop; the race to come then brings the 15.
        for (int points = 0; (points += practice::ran(first, 1).points) < toBeat;)
            noteRace(world, *world.playerNamed("Robin"), horse, first, 1);
        world.save();
    }
    ASSERT_TRUE(evening.play("Robin", at(minutesBefore(race, 6)) + "--scene RaceList", enters + R"(
        skip 600
        wait $RacingResult_ReturnHorse
        back
        see "Sure Thing"
        shot coin_1_result
    )"));
    // The stage is decided when the evening is over, so the mail is looked for on the next
    // morning.
    EXPECT_TRUE(evening.play("Robin", at("2027/01/02 08:00:00"), R"(
        tap @MA_btn_notice
        tap $News_Mail
        see "placed 1 in Zid"
        shot coin_2_mail
    )"));
    EXPECT_TRUE(evening.play("Robin", at("2027/01/02 08:10:00") + "--scene Record", R"(
        tap 780 132
        see "Robin"
        shot coin_3_ranking
    )"));
}

// One of Robin's horses is one coin short of the week's winnings title when it leaves for the last race.
TEST(Contests, ASundaysKingRaceFetchedOnMondayCountsForItsWeek) {
    // The race is run on Sunday, but its result is not fetched until Monday. It must still count
    // for the old week, although the new one has begun.
    const SharedWorld week;
    ASSERT_TRUE(week.play("Robin", at("2026/05/03 20:10:00"), ""));
    practice::RaceKey last;
    {
        practice::World world(week.home + "/world", "2026/05/04 00:00:01");
        const practice::Meetings meetings = meetingsOf(world, practice::competition::horseKing, 1);
        last = {meetings.last, 60};
        const practice::Ranking kings = ranking(world, practice::competition::horseKing, meetings);
        practice::Player& robin = *world.playerNamed("Robin");
        robin.coins = 10'000;
        // Puts one earlier win into the same week, worth one coin less than the leader's total:
        // 499 if the leader has 500. Any prize of more than one coin in the last race then takes
        // the lead.
        noteKingRace(robin, makeSureThing(world, last), {meetings.first, 1}, 1, int(kings.front().tally.coins) - 1);
        world.save();
    }
    // The horse joins the king contest first and enters the race after that. The play ends without
    // waiting for the result, which is what leaves it to be fetched on Monday.
    ASSERT_TRUE(week.play("Robin", at(minutesBefore(last, 6)) + "--scene RaceList", R"(
        tap @PT_btn_horse_data
        tap @RC_btn_horse_king
        tap @MD_btn_diamond_icon
        see $HorseKing_RegisterSuccess
        back
        tap @PT_btn_horse_data
    )" + enters));
    // Takes race 5 of the first meeting after Sunday's last one that uses race list 2. The play
    // below starts a minute before it and looks into the rankings of list "(B)".
    practice::RaceKey monday{last.meeting + 1, 5};
    while (practice::World::raceList(monday.meeting) != 2) ++monday.meeting;
    // The raw string has a ~ in its delimiter because the script contains a bracket followed by a
    // quotation mark, in "Season Championship (B)", which would otherwise end it.
    ASSERT_TRUE(week.play("Robin", at(minutesBefore(monday, 1)), R"~(
        wait $RacingResult_ReturnHorse
        back
        see "Sure Thing"
        shot monday_1_result
        back
        see $AdvView_Start
        back
        see $AllRanking_Title
        drag 400 520 400 170
        tap @RD_btn_img_magnifier near "Season Championship (B)"
        wait Record
        shot monday_2_list_b
        back
        see $AllRanking_Title
        tap 815 58
        tap @MA_btn_notice
        tap $News_Mail
        see "placed 1 in the Race winnings"
        shot monday_2_mail
        tap @PT_backButton2
        back
        tap @MA_btn_palyer_data
        see "Please set a password first"
        back
        see @PT_Cup_9
    )~"));
}

// In the morning Robin fetches yesterday's fifth win, with which his horse has also won the whole of a featured series.
TEST(Contests, HorsesWonInARaceWaitOnTheRanch) {
    const SharedWorld day;
    const std::string noon = at("2026/05/01 12:00:00");
    ASSERT_TRUE(day.play("Robin", noon, ""));
    {
        practice::World world(day.home + "/world", "2026/05/01 12:00:00");
        practice::Player& robin = *world.playerNamed("Robin");
        // Yesterday's wins are all taken from the meeting before the current one, so every race in
        // it has already been run.
        practice::RaceKey race{currentRace(world).meeting - 1, 1};
        const int series = practice::eventsAt(startOf(race)).featured[0].series;
        // Collects the races in the order in which they are to be fetched. First come all those of
        // the featured series.
        std::vector<practice::RaceKey> wins;
        for (; race.number <= 60; ++race.number)
            if (conditions(race).series == series) wins.push_back(race);
        ASSERT_GT(wins.size(), 1u);
        // Fills the list up to five with races outside any series. They go in at the front, so the
        // last one stays a race of the series: with 2 series races, 3 others come before them.
        for (race.number = 1; wins.size() < 5; ++race.number)
            if (conditions(race).series == 0) wins.insert(wins.begin(), race);
        practice::Horse& horse = makeSureThing(world, wins.front());
        // One high speed for both limits lets the horse win each of these races, whatever their
        // distances.
        horse.minSpeed = horse.maxSpeed = 1500;
        // Enters the horse for one race after another and fetches each result before the next
        // entry overwrites it.
        for (const practice::RaceKey& won : wins) {
            horse.entryMeeting = won.meeting;
            horse.entryRace = won.number;
            practice::Example fetched{world, robin};
            fetched.set("meeting", won.meeting);
            fetched.set("race", won.number);
            // The last race is left out: the comparison is true for it, so no request is made. Its
            // entry stays on the horse and is saved, and the play below fetches it. For the other
            // races, field 38 of the answer must be "1".
            EXPECT_TRUE(won == wins.back() || ask(*practice::rowOf("R04"), fetched).at(38) == "1");
        }
        world.save();
    }
    // The result that was left waiting opens by itself in the morning. It must show the special
    // credits, and afterwards the ranch must show "2/30".
    EXPECT_TRUE(day.play("Robin", at("2026/05/02 08:00:00"), R"(
        wait $RacingResult_ReturnHorse
        back
        see $Result_SpecialCreditsCoin
        shot won_horses_1_result
        back
        see $AdvView_Start
        back
        see $AllRanking_Title
        tap 815 58
        tap @MA_btn_room
        see "2/30"
        shot won_horses_2_ranch
    )"));
}

}  // namespace
