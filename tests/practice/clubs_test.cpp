// Who may do what in a club, and what the rivals do there.
#include <gtest/gtest.h>

#include "families/club_affairs.h"
#include "families/post.h"
#include "practice/examples.h"
#include "races.h"
#include "rivals.h"

namespace {

using namespace practice;
using namespace std::chrono_literals;
using PubF::CStr, PubF::Fields;

// The members are initialised in the order of their declaration: the players need the world, and
// yard needs the leader, so they must not be reordered. Annika leads the club numbered yard, and
// Boris starts outside it. Both are held by reference, so changes that requests make to them are
// seen at once.
struct Clubs : testing::Test {
    // A request concerns Annika's club unless the test names another one, because try_emplace does
    // not replace a given value.
    Fields asks(Player& player, const char* code, std::map<std::string, std::string, std::less<>> fields = {}) {
        fields.try_emplace("club", CStr(yard));
        return ask(*rowOf(code), {world, player, fields});
    }
    // An empty first field means success. Otherwise the letter and the reason are joined, so {"E",
    // "5"} becomes "E5", which keeps the comparisons short.
    static std::string reason(const Fields& answer) { return answer[0].empty() ? "done" : answer[0] + answer.at(1); }
    // The club is looked up anew at each call, and the result is a reference, so a test can also
    // set the funds through it.
    Affairs& affairs() { return clubNumbered(world, yard)->kept<Affairs>(); }

    World world{{}, exampleTime};
    Player& leader = veteranPlayer(world, "Annika");
    Player& boris = settledPlayer(world, "Boris");
    const std::int64_t yard = clubOf(world, leader.id)->id;
};

TEST_F(Clubs, OnlyTheLeaderMayManageTheClub) {
    // Boris sends each request three times: as an outsider, as a member, and as a member who names
    // a different club.
    const std::tuple<const char*, int, int> refusals[] = {// reasons given to an outsider and to a member
                                                          {"N05", 4, 1}, {"N06", 1, 3}, {"N07", 2, 1}, {"N10", 1, 3},
                                                          {"N12", 1, 3}, {"N13", 1, 3}, {"N14", 1, 3}, {"N15", 1, 3},
                                                          {"N17", 1, 3}, {"N19", 1, 3}, {"N21", 1, 3}, {"N04", 1, 3}};
    for (const auto& [code, outsider, member] : refusals)
        EXPECT_EQ(reason(asks(boris, code)), "E" + CStr(outsider)) << code;
    for (const char* code : {"N08", "N16", "MSG01", "MSG02A"}) EXPECT_EQ(reason(asks(boris, code)), "E1") << code;

    const std::map<std::string, std::string, std::less<>> him{{"member", CStr(boris.id)}, {"invited", "0"}};
    EXPECT_EQ(reason(asks(leader, "N05", him)), "E7") << "he has not asked";
    // He applies, a second application is refused while the first is open, and then the leader can
    // accept him.
    EXPECT_EQ(reason(asks(boris, "N03")), "done");
    EXPECT_EQ(reason(asks(boris, "N03")), "E4");
    EXPECT_EQ(reason(asks(leader, "N05", him)), "done");
    for (const auto& [code, outsider, member] : refusals) {
        EXPECT_EQ(reason(asks(boris, code)), "E" + CStr(member)) << code;
        const Fields elsewhere = asks(boris, code, {{"club", "1001"}});
        // Someone who has a club but names another gets the outsider's number plus one, so N05
        // gives 5 instead of 4. That refusal also has 49 fields, unlike a plain one.
        EXPECT_EQ(reason(elsewhere) + ' ' + CStr(elsewhere.size()), "E" + CStr(outsider + 1) + " 49") << code;
    }
    EXPECT_EQ(reason(asks(leader, "N13", him)), "E5");
    // The leader cannot close the club while Boris belongs to it.
    EXPECT_EQ(reason(asks(leader, "N11")), "E3");
    // The amount is checked at both ends: a negative one is refused with 5, and one beyond the
    // club's funds with 6.
    EXPECT_EQ(reason(asks(leader, "N12", {{"member", CStr(boris.id)}, {"coins", "-5"}})), "E5");
    EXPECT_EQ(reason(asks(leader, "N12", {{"member", CStr(boris.id)}, {"coins", "999999"}})), "E6");
    EXPECT_EQ(reason(asks(leader, "N10", him)), "done");
    // Boris is no longer a member, so removing him a second time fails.
    EXPECT_EQ(reason(asks(leader, "N10", him)), "E4");
}

TEST_F(Clubs, OnlyAPlayersFirstClubStartsWithCoins) {
    boris.winsG1 = 3;
    // Boris closes each club before he founds the next. Only the first one gets the 1,000 coins,
    // or founding and closing would be a source of income.
    for (const int coins : {1000, 0, 0}) {
        const Fields founded = asks(boris, "N02A", {{"name", "Early Birds"}});
        ASSERT_EQ(reason(founded), "done");
        EXPECT_EQ(clubOf(world, boris.id)->kept<Affairs>().coins, coins);
        EXPECT_EQ(reason(asks(boris, "N11", {{"club", founded.at(1)}})), "done");
    }
}

TEST_F(Clubs, RivalsAcceptMembersApplyAndChat) {
    EXPECT_EQ(reason(asks(boris, "N03", {{"club", "1002"}})), "done");
    // The application waits: until the clock moves on, Boris still has no club.
    EXPECT_EQ(asks(boris, "N01")[1], "0");
    world.setClock(world.now() + 20min);
    // The summary announces the acceptance until Boris looks at his club with N01, and that look
    // clears it.
    EXPECT_EQ(summary(world, boris).clubActions, 1);
    EXPECT_EQ(asks(boris, "N01")[1], "1002");
    EXPECT_EQ(summary(world, boris).clubActions, 0);
    EXPECT_EQ(asks(leader, "N04")[1], "3");

    EXPECT_GT(summary(world, leader).clubMessages, 0);
    const Fields board = asks(leader, "MSG02A", {{"newest", ""}});
    EXPECT_EQ(summary(world, leader).clubMessages, 0);
    // Field 2 marks the newest message the player has seen. Sent back with the next request, it
    // limits the answer to what came later.
    std::string newest = board.at(2);
    for (const char* words : {"one", "two"}) {  // within the same second
        const Fields fresh = asks(leader, "MSG01", {{"text", words}, {"newest", newest}});
        // Exactly one message may be new each time, namely the one just posted. Since both are
        // written in the same second, a mark made of the time alone could not tell them apart.
        EXPECT_EQ(fresh[1] + PubF::ArrayStr(fresh, 6, true), "1" + std::string(words));
        newest = fresh.at(2);
    }
}

TEST_F(Clubs, TakeATenthOfAPrizeAndPayABonus) {
    Horse& horse = leader.stable.front();
    // The extra speed, together with a race over the horse's own distance, is there to bring home
    // a prize; without one the shares below would all be 0.
    horse.maxSpeed += 80;
    horse.minSpeed += 80;
    RaceKey race = currentRace(world) + 2;
    while (bestDistanceFor(conditions(race).distance) != horse.distance) race = race + 1;
    horse.entryMeeting = race.meeting;
    horse.entryRace = race.number;
    world.setClock(startOf(race) + 5min);
    // The balances are read after the race but before R04, the request that settles the result, so
    // the differences below come from it.
    const std::int64_t funds = affairs().coins, coins = leader.coins;
    const Fields home = asks(leader, "R04", {{"meeting", CStr(race.meeting)}, {"race", CStr(race.number)}});
    // The test counts fields from 0 after the status and the field behind it, so field(38) is
    // element 39 of the answer.
    const auto field = [&](int number) { return PubF::ArrayInt(home, number + 1); };
    ASSERT_GT(field(38), 0);
    // Of a prize of 1,000 coins the club would take 100, and the bonus would be 80.
    EXPECT_EQ(field(46), field(38) / 10);
    EXPECT_EQ(field(44), field(38) * 8 / 100);
    EXPECT_EQ(affairs().coins, funds + field(46));
    // The answer must add up by itself: the new balance is the old one plus the prize and the
    // other gains, less the two deductions, one of which is the club's tenth.
    EXPECT_EQ(field(1), coins + field(38) + field(40) + field(42) + field(44) - field(45) - field(46));
}

TEST_F(Clubs, KeepTheCoinsAndPointsOfAWinnerWhoHasLeft) {
    const Club& club = *clubOf(world, leader.id);
    Horse& horse = leader.stable.front();
    // With this speed the horse is sure to win, so the club's share cannot be 0.
    horse.maxSpeed = horse.minSpeed = 1500;
    const RaceKey race = currentRace(world) + 2;
    horse.entryMeeting = race.meeting;
    horse.entryRace = race.number;
    world.setClock(startOf(race) + 5min);
    const auto points = [&] {
        // Rows are matched by the address of the club, so this counts on the club staying in place
        // while its members change.
        for (const Ranked& row : ranking(world, competition::bestClub, {race.meeting, race.meeting}))
            if (row.club == &club) return row.tally.races;
        return 0;
    };
    const int before = points();
    const std::int64_t funds = affairs().coins;
    // The world first catches up with the race, and only then is the list of members changed.
    // Annika thus leaves between her race and the request for its result.
    catchUp(world);
    std::vector<Member>& members = clubNumbered(world, club.id)->members;
    // Another member becomes leader before Annika is taken out, so that the club is never left
    // without one.
    members[1].position = Member::leader;
    std::erase_if(members, [&](const Member& one) { return one.owner == leader.id; });
    const Fields home = asks(leader, "R04", {{"meeting", CStr(race.meeting)}, {"race", CStr(race.number)}});
    EXPECT_GT(PubF::ArrayInt(home, 47), 0);
    // The share goes to the club she raced for, although she belongs to no club when she asks for
    // the result.
    EXPECT_EQ(club.kept<Affairs>().coins, funds + PubF::ArrayInt(home, 47));
    EXPECT_EQ(points(), before + 1);
}

// Annika's members have won titles for her club, and Boris wins one for his, where he is alone. Then Annika removes her
// members, and Boris closes his club and founds another one, all in the season of his wins.
TEST_F(Clubs, KeepTheTitlesThatFormerMembersHaveWon) {
    // All past winners of the three club competitions become one text of names and points, so a
    // single comparison notices any title that is lost, renamed or counted differently.
    const auto titles = [&] {
        std::string all;
        for (const int number : {competition::clubG1, competition::clubSeason, competition::bestClub})
            for (const Ranked& row : pastWinners(world, number)) all += row.club->name + CStr(row.tally.points) + ' ';
        return all;
    };
    const std::string before = titles();
    // Without a title of Annika's club in the list, the comparison after the removals would prove
    // nothing about it.
    ASSERT_NE(before.find("Kestrel Yard"), before.npos);
    boris.winsG1 = 3;
    const auto found = [&](const char* name) { return asks(boris, "N02A", {{"name", name}}).at(1); };
    const std::string birds = found("Early Birds");
    const std::int64_t season = currentRace(world).meeting;
    // Boris is noted as the winner of all 60 races, so that his club of one comes out on top of
    // the season.
    for (int race = 1; race <= 60; ++race) noteRace(world, boris, boris.stable[0], {season, race}, 1);

    // The loop runs over a copy of the list, because each removal changes the real one. The leader
    // cannot remove herself and gets 3.
    for (const std::vector<Member> members = clubOf(world, leader.id)->members; const Member& one : members)
        EXPECT_EQ(reason(asks(leader, "N10", {{"member", CStr(one.owner)}})), one.owner == leader.id ? "E3" : "done");
    EXPECT_EQ(reason(asks(boris, "N11", {{"club", birds}})), "done");
    EXPECT_EQ(titles(), before);
    found("Night Owls");
    constexpr std::size_t seasonsPoints = 19;
    // The new club starts the season at 0 points: the 60 wins belong to the closed club and do not
    // follow their owner.
    EXPECT_EQ(asks(boris, "N01").at(seasonsPoints), "0");

    world.setClock(startOf({season + 1, 3}));
    const Fields last = asks(boris, "D18P");
    // Once the season is over, the closed club is still named as the winner, together with its
    // leader.
    EXPECT_EQ(last.at(3) + " of " + last.at(6), "Early Birds of Boris");
    EXPECT_EQ(boris.topCups[competition::bestClub - 1], 1) << "the prize reaches who has raced for it";
}

TEST_F(Clubs, AChallengeIsAcceptedAndItsStakesArePaidOnce) {
    // The sum over all clubs shows whether coins appear or vanish, whichever clubs they move
    // between.
    const auto allFunds = [&] {
        std::int64_t coins = 0;
        for (const Club& club : clubs(world)) coins += club.kept<Affairs>().coins;
        return coins;
    };
    const std::int64_t before = allFunds();
    Example challenge{world, leader};
    rowOf("N19")->example(challenge);
    ASSERT_EQ(reason(ask(*rowOf("N19"), challenge)), "done");
    EXPECT_EQ(reason(ask(*rowOf("N19"), challenge)), "E5");
    // The stake leaves the funds as soon as the challenge is made, and the refused repeat takes no
    // second one.
    EXPECT_EQ(allFunds(), before - 1000);
    world.setClock(world.now() + 48h);
    // The funds are read before N22, which makes the world catch up, so the difference below is
    // what the finished challenge pays.
    const std::int64_t staked = affairs().coins;
    const Fields detail = ask(*rowOf("N22"), challenge);
    ASSERT_EQ(detail.at(8), "12");
    int points[2] = {};
    // Each rider has 14 fields, with the points of the first one in field 13. Riders 0 to 5 form
    // one team and 6 to 11 the other, hence the division by 6.
    for (int rider = 0; rider < 12; ++rider) points[rider / 6] += PubF::ArrayInt(detail, 13 + 14 * rider);
    EXPECT_GT(points[0], 6) << "the rivals race whether a player does or not";
    // The winner gets both stakes of 1,000, a tie returns each side its own, and a defeat pays
    // nothing. Whatever the result, the total of all funds must be back where it was.
    EXPECT_EQ(affairs().coins - staked, points[0] > points[1] ? 2000 : points[0] == points[1] ? 1000 : 0);
    EXPECT_EQ(allFunds(), before);
}

TEST_F(Clubs, AStakeThatNobodyCanMatchIsReturned) {
    // The club stakes all it has, so the funds must drop to 0 and later return to exactly this
    // sum.
    const std::int64_t coins = affairs().coins = 39'000;
    Example challenge{world, leader};
    rowOf("N19")->example(challenge);
    challenge.set("coins", coins);
    ASSERT_EQ(reason(ask(*rowOf("N19"), challenge)), "done");
    EXPECT_EQ(affairs().coins, 0);
    world.setClock(world.now() + 48h);
    catchUp(world);
    EXPECT_EQ(summary(world, leader).championshipChallenge, 0);
    EXPECT_EQ(affairs().coins, coins);
    // The notice is counted rather than searched for, so that a second copy would fail the test
    // too.
    EXPECT_EQ(std::ranges::count(asks(leader, "M01A"), notice("Group_ChampFightUnanswered")), 1);
}

// Boris leads a club with five friends and challenges Annika's club. Then his friends leave, and he closes the club.
TEST_F(Clubs, WinAChallengeWhenTheOpponentsCloseTheirClub) {
    boris.winsG1 = 3;
    const std::int64_t birds = PubF::ValInt64(asks(boris, "N02A", {{"name", "Early Birds"}}).at(1));
    // The first six members are taken as the team, each number followed by a comma. The club must
    // have at least six members.
    const auto team = [&](std::int64_t club) {
        std::string ids;
        for (std::size_t i = 0; i < 6; ++i) ids += CStr(clubNumbered(world, club)->members[i].owner) + ',';
        return ids;
    };
    // Cutting the list to one leaves only Boris, who founded the club, and lets him close it. A
    // failed ASSERT in here ends this lambda but not the test.
    const auto leaves = [&] {
        clubNumbered(world, birds)->members.resize(1);
        ASSERT_EQ(reason(asks(boris, "N11", {{"club", CStr(birds)}})), "done");
        catchUp(world);
    };
    for (const char* name : {"Clara", "David", "Emily", "Felix", "Greta"})
        clubNumbered(world, birds)->members.push_back({settledPlayer(world, name).id, Member::member, 0});
    clubNumbered(world, birds)->kept<Affairs>().coins = 1000;
    const std::string season = CStr(currentRace(world).meeting + 3);
    const auto offers = [&] { return std::ranges::count(asks(leader, "N18"), PubF::gStrToUTF8("Early Birds")); };

    ASSERT_EQ(
        reason(asks(
            boris, "N19",
            {{"club", CStr(birds)}, {"meeting", season}, {"coins", "1000"}, {"diamonds", "0"}, {"team", team(birds)}})),
        "done");
    EXPECT_EQ(offers(), 1);
    // The funds are read before Annika accepts and puts up her own 1,000 coins. Getting both
    // stakes back therefore leaves her club 1,000 above this value, not 2,000.
    const std::int64_t funds = affairs().coins;
    ASSERT_EQ(reason(asks(leader, "N21", {{"meeting", season}, {"host", CStr(birds)}, {"team", team(yard)}})), "done");
    leaves();
    EXPECT_EQ(summary(world, leader).championshipChallenge, 0) << "an ordinary season";
    EXPECT_EQ(affairs().coins, funds + 1000);
    EXPECT_EQ(std::ranges::count(asks(leader, "M01A"), notice("Group_ChampFightForfeit")), 1);
    // Two more days pass to show that catching up again does not settle the same challenge twice.
    world.setClock(world.now() + 48h);
    catchUp(world);
    EXPECT_EQ(affairs().coins, funds + 1000) << "paid once";
}

// A clash is a season in which two clubs race against each other. It must have the same runners and points whether or
// not somebody bets on its races.
TEST_F(Clubs, BetsChangeNeitherTheRunnersNorTheResultOfAClash) {
    const auto outcome = [](bool bets) {
        // Each call builds a world of its own from the same time and the same players, so the bets
        // are the only difference between the two outcomes.
        World evening({}, exampleTime);
        Player &annika = veteranPlayer(evening, "Annika"), &punter = settledPlayer(evening, "Boris");
        punter.coins = 9999;
        Example clash{evening, annika};
        rowOf("N21")->example(clash);
        EXPECT_EQ(reason(ask(*rowOf("N21"), clash)), "done");
        const std::int64_t season = clubOf(evening, annika.id)->kept<Affairs>().challenge;
        const auto owners = [&](RaceKey race) {
            std::vector<std::int64_t> ids;
            for (const Runner& runner : raceStart(evening, race).runners) ids.push_back(runner.owner);
            return ids;
        };
        // Only the number is increased, so that the loop stays within the season of the clash and
        // covers its 60 races.
        for (RaceKey race{season, 1}; race.number <= 60; ++race.number) {
            evening.setClock(startOf(race) - 10s);
            // The runners are also looked up when no bets are placed. Both runs thus ask the same
            // questions, and only the bet can make them differ.
            const auto seen = owners(race);
            if (!bets) continue;
            Example bet{evening, punter, {{"win", "01"}, {"place", ""}, {"quinella", ""}, {"quinella_place", ""}}};
            bet.set("tierce", "");
            bet.set("meeting", race.meeting);
            bet.set("race", race.number);
            EXPECT_EQ(reason(ask(*rowOf("E01B"), bet)), "done");
            EXPECT_EQ(owners(race), seen) << race.number;
        }
        // The clock goes past the end of the season, so the whole answer compared below contains
        // the final points.
        evening.setClock(startOf({season + 1, 3}));
        clash.set("meeting", season);
        return ask(*rowOf("N22"), clash);
    };
    EXPECT_EQ(outcome(true), outcome(false));
}

TEST_F(Clubs, AClashCountsForTheCareerAndPaysNoPrizes) {
    Example challenge{world, leader};
    rowOf("N21")->example(challenge);
    ASSERT_EQ(reason(ask(*rowOf("N21"), challenge)), "done");
    RaceKey race{affairs().challenge, 1};
    while (conditions(race).international || conditions(race).series == 0) race = race + 1;
    Horse& horse = leader.stable.front();
    horse.maxSpeed = horse.minSpeed = 1500;
    horse.entryMeeting = horse.seriesMeeting = race.meeting;
    horse.entryRace = race.number;
    horse.seriesRecord = std::string(60, '1');
    horse.kingEntry = "R";
    const int won = leader.firsts;
    // The pair holds copies of the two balances, so later changes to the player do not reach it.
    const std::pair purse(leader.coins, leader.diamonds);
    world.setClock(startOf(race) + 5min);
    EXPECT_EQ(reason(asks(leader, "R04", {{"meeting", CStr(race.meeting)}, {"race", CStr(race.number)}})), "done");
    EXPECT_EQ(leader.firsts, won + 1);
    EXPECT_EQ(std::pair(leader.coins, leader.diamonds), purse);
    EXPECT_EQ(horse.kingEntry, "R") << "its twenty races are for prize money";
}

TEST_F(Clubs, ACupIsRunAmongMembersAndCountsForNothingElse) {
    const std::int64_t season = currentRace(world).meeting + 1;
    ASSERT_EQ(reason(asks(leader, "N15", {{"meeting", CStr(season)}})), "done");
    Horse& horse = leader.stable.front();
    horse.maxSpeed += 80;
    horse.minSpeed += 80;
    RaceKey race{season, 5};
    // The cup race must suit the horse's distance for it to win, and international races are
    // passed over.
    while (conditions(race).international || bestDistanceFor(conditions(race).distance) != horse.distance)
        race = race + 1;
    horse.entryMeeting = race.meeting;
    horse.entryRace = race.number;
    const Tally career = careerOf(leader);
    const std::int64_t coins = leader.coins;
    world.setClock(startOf(race) + 5min);

    std::size_t members = 0;
    for (const Runner& runner : raceStart(world, race).runners)
        members += clubOf(world, runner.owner) == clubNumbered(world, yard);
    // Every member of the club must be among the runners, not just the player who entered a horse.
    EXPECT_EQ(members, clubOf(world, leader.id)->members.size());

    const Fields home = asks(leader, "R04", {{"meeting", CStr(race.meeting)}, {"race", CStr(race.number)}});
    EXPECT_EQ(home.at(38), "1");
    EXPECT_EQ(leader.coins, coins);
    // Although the horse has won, neither the coins, the career nor the season's ranking may show
    // it; only the cup's own standings do.
    EXPECT_EQ(careerOf(leader).races, career.races);
    EXPECT_EQ(tallyOf(ranking(world, competition::season, {season, season}), leader.id).races, 0);

    const Fields standings = asks(leader, "N16");
    // The standings start at field 2 with 13 fields for each member, the first of them the
    // member's number. The search steps from row to row, and at() throws if Annika is missing, so
    // it cannot run past the end.
    constexpr int pointsField = 3, firstsField = 8, width = 13;
    int winner = 2;
    while (standings.at(std::size_t(winner)) != CStr(leader.id)) winner += width;
    EXPECT_EQ(standings.at(std::size_t(winner + firstsField)), "1");
    // The first row must have at least as many points as the second, as the list is sorted by
    // points.
    EXPECT_GE(PubF::ArrayInt(standings, 2 + pointsField), PubF::ArrayInt(standings, 2 + width + pointsField));
    const std::string other = CStr(clubOf(world, leader.id)->members.back().owner);
    EXPECT_EQ(reason(asks(leader, "N10", {{"member", other}})), "done");
    EXPECT_EQ(asks(leader, "N16"), standings) << "who has left since still stands there";
}

}  // namespace
