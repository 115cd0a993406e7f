// When a competition has ended, the practice servers pay the prizes that its ranking shows, and pay them only once.
#include <gtest/gtest.h>

#include <algorithm>

#include "families/competitions.h"
#include "families/post.h"
#include "families/standings.h"
#include "families/tournaments.h"
#include "frame/session.h"
#include "net/replies.h"
#include "practice/examples.h"
#include "race/calendar/coin_championship.h"
#include "races.h"
#include "records/prizes.h"
#include "text/catalogue.h"
#include "world/race_events.h"

namespace {

using namespace practice;
using PubF::Fields;

// Tests note results in the world, move its clock and let catchUp() settle what is due. They then
// look at the outcome through the requests that the game sends for gifts, mails and rankings, so a
// prize counts only if the player would see it.
struct Awards : testing::Test {
    Awards() {
        PubF::gLang = 5;
        // Settles what was due before the test begins, so that it cannot mix with the prizes
        // counted later. The members below are ready by now, as they are initialised before this
        // body runs.
        catchUp(world);
    }

    // Coins and diamonds that wait among the gifts.
    std::pair<std::int64_t, std::int64_t> gifts() {
        // The list starts with two fields, then has seven for each gift, with the kind at offset 3
        // and the amount at offset 6. A kind without gifts reads as 0 from the map.
        const Fields list = ask(*rowOf("G01"), {world, player});
        std::map<int, std::int64_t> byKind;
        for (int at = 2; at < std::ssize(list); at += 7)
            byKind[PubF::ArrayInt(list, at + 3)] += PubF::ArrayInt(list, at + 6);
        return {byKind[Gift::coins], byKind[Gift::diamonds] - 20};  // without the welcome gift
    }
    // Reads all pages of mails and counts the fields equal to the title.
    int mails(const std::string& title) {
        Example example{world, player};
        int count = 0;
        // This made-up page only gets the loop going: its second field says that more follows, and
        // with seven fields it holds no mail, so the first request starts from 0.
        for (Fields page{"", "1", "", "", "", "", "0"}; page[1] == "1";) {
            // A page has seven fields of its own and seven for each mail. The seventh from the end
            // is thus the first field of the last mail, from which the next page continues.
            example.set("last_system", page.size() > 7 ? page[page.size() - 7] : "0");
            page = ask(*rowOf("M01A"), example);
            count += int(std::ranges::count(page, title));
            for (int at = 9; at < std::ssize(page); at += 7)
                EXPECT_NE(TxtF::getMsg(PubF::getLeft(page[std::size_t(at)], "\r")), "") << "not in the catalogue";
        }
        return count;
    }
    void winAll(std::int64_t meeting, bool forCoins = false) {
        // A copy, so that the mark for the coin championship does not stay on the horse in the
        // stable.
        Horse horse = player.stable[0];
        horse.coinChampionship = forCoins ? meeting : 0;
        for (int race = 1; race <= 60; ++race) noteRace(world, player, horse, {meeting, race}, 1);
    }
    // Feeds the server's calendar to the game's own receiver, which fills the tables that the game
    // shows prizes from. The request is R06B, but the game takes its answer as R06.
    void readCalendar() {
        NetProcessF::addRaceEventRequests();
        FieldList answer;
        answer.addAll(ask(*rowOf("R06B"), {world, player}));
        receive("R06", answer.list);
    }
    void waitUntilOver(std::int64_t meeting) {
        // A meeting counts as over once the first race of the next one starts; one second more
        // puts the clock safely past that moment.
        world.setClock(startOf({meeting + 1, 1}) + std::chrono::seconds(1));
        catchUp(world);
    }

    // The order of these members matters: the player lives in the world, and the meeting is read
    // from the world's clock.
    World world{{}, exampleTime};
    Player& player = settledPlayer(world, "Rosalind");
    const std::int64_t meeting = currentRace(world).meeting;
};

TEST_F(Awards, BestOwnerAndHorseArePaidAfterTheMeetingsLastRace) {
    winAll(meeting);
    // Ten seconds after the start of race 60 the meeting is not over yet, so nothing may be paid.
    world.setClock(startOf({meeting, 60}) + std::chrono::seconds(10));
    EXPECT_EQ(gifts().first, 0);

    waitUntilOver(meeting + 9);  // the player has been away
    EXPECT_EQ(mails(notice("Record_TopTrainer_Title_Special", 1)), 1);
    EXPECT_EQ(mails(notice("Record_TopHorse_Title_Special", 1)), 1);
    // The first prize for the best horse equals that for the best owner, hence twice the same sum.
    // Nine more meetings without a race add nothing.
    EXPECT_EQ(gifts().first, 2 * rankPrizes(competition::bestOwner)[0].coins);
    EXPECT_EQ(std::pair(player.topTrainer, player.topHorse), std::pair(1, 1));
}

TEST_F(Awards, AWeeksTitlesArePaidEvenAfterALongAbsence) {
    // The wins cover the G1 period up to the current meeting; the clock then jumps 60 weeks ahead.
    for (std::int64_t one = meetingsOf(world, competition::g1).first; one <= meeting; ++one) winAll(one);
    waitUntilOver(meeting + 60 * meetingsInWeek);
    EXPECT_EQ(mails(notice("UserG1Champ_Title", 1)), 1);
    EXPECT_EQ(mails(notice("UserChamp_Title_RacGroup", 1, "A")), 1);
    const Fields session = ask(*rowOf("U01F"), {world, player});
    std::map<int, int> cups;
    // The cups for competitions 1 to 15 are in fields 85 to 99.
    for (int number = 1; number <= 15; ++number) cups[number] = PubF::ArrayInt(session, 84 + number);
    EXPECT_EQ(cups[competition::g1], 1);
    EXPECT_EQ(cups[competition::season], 4) << "one for each race list";
    EXPECT_EQ(cups[competition::clubG1] + cups[competition::zuva], 0);
}

TEST_F(Awards, ATitlesCountdownEndsWhenItsRankingStartsAgain) {
    const PubF::DateTime end = startOf({meeting + 1, 1});
    for (const int left : {7000, 60}) {
        world.holdClock(end - std::chrono::seconds(left));
        const Fields list = ask(*rowOf("R06B"), {world, player});
        for (const int title : {competition::bestOwner, competition::bestHorse, competition::bestClub}) {
            // Each title has 28 fields after the first four, with the countdown in its first one:
            // title 1 at 28 - 24 = 4, title 2 at 32.
            EXPECT_EQ(list.at(std::size_t(28 * title - 24)), PubF::CStr(left)) << title;
            EXPECT_EQ(meetingsOf(world, title).last, meeting) << title;
        }
        EXPECT_EQ(std::ranges::count(ask(*rowOf("U09"), {world, player}), PubF::CStr(left)), 3);
    }
    // At the very second of the end the ranking belongs to the next meeting already, so the
    // countdown never shows 0 for the old one.
    world.holdClock(end);
    EXPECT_EQ(meetingsOf(world, competition::bestOwner).first, meeting + 1);
}

TEST_F(Awards, ARankingShowsThePaidPrizesEvenAfterItsSeason) {
    readCalendar();
    for (const int title : {competition::bestOwner, competition::bestHorse, competition::bestClub}) {
        // Without an end date the game takes the season as over, and it still has to show the
        // prize.
        RecordF::gRaceEvents_EndDate[title].clear();
        for (int rank = 1; rank <= 2; ++rank) {
            const RecordF::Prize shown = RecordF::titlePrize(title, rank);
            const auto [coins, diamonds] = gifts();
            sendPrize(world, player, "Well done", title, rank);
            // In the game's prize, Credits are the coins and Coin the diamonds. Gifts add up over
            // the loop, so each prize is compared with what was there just before.
            EXPECT_EQ(gifts(), std::pair(coins + shown.Credits, diamonds + shown.Coin)) << title << ' ' << rank;
        }
    }
}

TEST_F(Awards, AWeeksPrizesComeAsOneGiftOfEachKind) {
    winAll(meeting);
    winAll(meeting + 1);
    waitUntilOver(meetingsOf(world, competition::g1).last);
    EXPECT_EQ(summary(world, player).gifts, 6);  // the welcome, coins, diamonds and three foods
    // Owner and horse of two meetings make four first prizes; the week's titles come on top, all
    // in the same gift of coins.
    EXPECT_GT(gifts().first, 4 * rankPrizes(competition::bestOwner)[0].coins);
}

TEST_F(Awards, TheBestHundredRidersGetDiamonds) {
    for (const int number : {competition::zuva, competition::zuvaOnline})
        for (const int rank : {31, 100, 101}) {
            // Gifts stay from round to round, so only the growth tells whether this rank was paid.
            // Rank 100 is the last to get diamonds and 101 the first to get none.
            const std::int64_t before = gifts().second;
            sendPrize(world, player, "Well ridden", number, rank);
            EXPECT_EQ(gifts().second > before, rank <= 100) << number << ' ' << rank;
        }
}

TEST_F(Awards, ARideOverMidnightCountsForTheWeekInWhichItBegan) {
    const auto send = [&](std::string_view code, decltype(Example::fields) fields = {}) {
        return ask(*rowOf(code), {world, player, std::move(fields)});
    };
    world.holdClock(PubF::StrToDate("2026/05/03 23:59:20"));
    // The ride begins 40 seconds before the week ends. Its token is kept and sent with the result
    // after midnight.
    const std::string token = send("Y11").at(2);
    ASSERT_EQ(send("Y16", {{"level", send("Y15").at(2)}}).at(0), "");
    world.holdClock(PubF::StrToDate("2026/05/04 00:00:01"));
    // The new week has begun and the world is settled before the result arrives, so the old week's
    // ranking must still accept it and its prize must not have been missed.
    catchUp(world);
    EXPECT_EQ(send("Y12", {{"token", token}, {"place", "1"}}).at(0), "");
    world.holdClock(PubF::StrToDate("2026/05/04 00:01:00"));
    for (const auto& [competition, mail] : {std::pair{competition::zuva, "ZuvaChamp_Title"},
                                            std::pair{competition::zuvaOnline, "ZuvaOnlineChamp_Title"}}) {
        // The last argument steps back one period, to the week in which the ride began; the check
        // without it makes sure that the ride does not count twice.
        const int rank = rankOf(ranking(world, competition, meetingsOf(world, competition, 1)), player.id);
        EXPECT_NE(rank, 0);
        EXPECT_EQ(mails(notice(mail, rank)), 1);
        EXPECT_EQ(rankOf(ranking(world, competition, meetingsOf(world, competition)), player.id), 0);
    }
}

TEST_F(Awards, TheJackpotPaysTheShareThatItsListShows) {
    noteWinningBet(player, {meeting, 1}, 100, 9'000'000);
    const Fields list = ask(*rowOf("D25"), {world, player});
    // Field 1 tells where the player's row starts, with the number at offset 3. Field 2 is the
    // share, noted here before anything is paid and compared with the coins afterwards.
    ASSERT_EQ(list.at(PubF::ArrayInt(list, 1) + 3), PubF::CStr(player.id));
    EXPECT_EQ(gifts().first, 0);
    waitUntilOver(meeting + 1);
    EXPECT_EQ(mails(notice("CurBet_Title", 1)), 1);
    EXPECT_EQ(gifts().first, PubF::ArrayInt(list, 2));
}

TEST_F(Awards, AClubsPrizesGoToTheMembersWhoRaced) {
    Player& idler = settledPlayer(world, "Idler");
    // The idler is a member but never races, and so gets no part of the club's prizes.
    foundClub(world, "Early Birds", player.id).members.push_back({idler.id});
    const Meetings week = meetingsOf(world, competition::clubG1);
    for (std::int64_t one = week.first; one <= meeting; ++one) winAll(one);
    waitUntilOver(week.last);
    EXPECT_EQ(mails(notice("GroupTopGroupCur_Title", 1)), 1);
    EXPECT_EQ(mails(notice("GroupChampG1_Title", 1)), 1);
    for (const char* raceList : {"A", "B", "C", "D"}) {
        EXPECT_EQ(mails(notice("GroupChamp_Title", 1, raceList)), 1);
        EXPECT_EQ(mails(notice("UserChamp_Title_RacGroup", 1, raceList)), 1);
    }
    EXPECT_EQ(summary(world, idler).gifts, 1);  // the welcome
    const Club& club = *clubOf(world, player.id);
    // Competitions are numbered from 1, the cups from 0. The club's season counts four, one for
    // each race list, and the member who raced gets the club's cup as well.
    EXPECT_EQ(club.topCups[competition::clubG1 - 1], 1);
    EXPECT_EQ(club.topCups[competition::clubSeason - 1], 4);
    EXPECT_EQ(player.topCups[competition::clubG1 - 1], 1);
}

TEST_F(Awards, EachKingHorseIsPaidForItsOwnRank) {
    // Two horses of one player take ranks 1 and 2, and each is paid: the coins are the sum of both
    // prizes, not just the better one.
    noteKingRace(player, player.stable[0], {meeting, 1}, 1, 9'000'000);
    noteKingRace(player, player.stable[1], {meeting, 2}, 1, 8'000'000);
    waitUntilOver(meetingsOf(world, competition::horseKing).last);
    EXPECT_EQ(mails(notice("HorseKing_Title", 2)), 1);
    const auto prizes = rankPrizes(competition::horseKing);
    EXPECT_EQ(gifts().first, prizes[0].coins + prizes[1].coins);
}

TEST_F(Awards, EachCoinStagePaysWhatTheGameShows) {
    readCalendar();
    const Purse full = coinPool(world);
    // Besides the full pool, two uneven ones are tried, because there the game and the server
    // would differ if they rounded in different ways.
    for (const Purse& pool : {full, {10'250, 307}, {17'750, 532}}) {
        CoinChampF::gCCS_TotalCredits = pool.coins;
        CoinChampF::gCCS_TotalCoin = pool.diamonds;
        for (int stage = 1; stage <= 3; ++stage)
            for (int rank = 1; rank <= 11; ++rank) {
                const RecordF::Prize shown = RecordF::coinChampionshipPrize(stage, rank);
                const Purse paid = coinPrize(stage, rank, pool);
                EXPECT_TRUE(shown.Credits == paid.coins && shown.Coin == paid.diamonds) << stage << ' ' << rank;
            }
    }

    // These prizes go straight to the player's coins and diamonds and not among the gifts, so the
    // sums are followed from here, stage by stage.
    std::pair<std::int64_t, std::int64_t> purse{player.coins, player.diamonds};
    for (int stage = 1; stage <= 3; ++stage) {
        const std::int64_t evening = coinMeeting(world, stage);
        winAll(evening, true);
        waitUntilOver(evening);
        purse.first += coinPrize(stage, 1, full).coins;
        purse.second += coinPrize(stage, 1, full).diamonds;
        EXPECT_EQ(std::pair(player.coins, player.diamonds), purse);
    }
    EXPECT_EQ(mails(notice("Record_WinCoinChamp_Final", 5000, 150, 1)), 1);
}

TEST_F(Awards, WhoeverDropsOutOfTheCoinChampionshipReadsThatTheHorsesHaveRetired) {
    player.firsts = 1;
    const std::int64_t preliminaries = coinMeeting(world, 1), semiFinals = coinMeeting(world, 2);
    ASSERT_EQ(ask(*rowOf("K02"), {world, player})[0], "");
    // Winning the preliminaries brings the player on, so no mail about retired horses may come
    // yet.
    winAll(preliminaries, true);
    waitUntilOver(preliminaries);
    EXPECT_EQ(mails(notice("CoinChamp_HorsesRetired", 1)), 0);
    // The semi-finals pass without a win. The absence reaches beyond the later stage, but the mail
    // comes once, for stage 2 where the player dropped out, and not again for stage 3.
    waitUntilOver(semiFinals + 60);  // the player has been away
    EXPECT_EQ(mails(notice("CoinChamp_HorsesRetired", 2)), 1);
    EXPECT_EQ(mails(notice("CoinChamp_HorsesRetired", 3)), 0);
}

}  // namespace
