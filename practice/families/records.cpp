// The record server's lists: D01 to D32.
#include <algorithm>

#include "frame/utf8_hex.h"
#include "rivals.h"
#include "standings.h"
#include "tournaments.h"
#include "zuva.h"
#include "zuva/levels/levels.h"

namespace practice {
namespace {

using namespace competition;
using PubF::fieldList;
using PubF::gStrToUTF8;

// `mostRows` also limits a list for one race list; `nominees` limits the running and last lists of
// the best of the period.
constexpr int pageRows = 25, mostRows = 50, nominees = 20;

// The fields of a row, in groups.
enum Part {
    // Each row of the table at the end names its parts in the order in which they are sent.
    // `international`, `fromG1` and `fromG2` also bring the groups after them, down to `places`.
    rank,
    who,
    horse,
    club,
    members,
    points,
    pointsNow,
    purse,
    international,
    fromG1,
    fromG2,
    places,
    titlesOfOwner,
    titlesOfHorses,
    raceList,
    bet,
    betsWon,
    betScore,
    stars
};
using Parts = std::initializer_list<Part>;

std::string ownerFields(World& world, const Owner& owner) {
    return fieldList(owner.id, portraitIdOf(world, owner.id), gStrToUTF8(owner.name));
}

// Writes one group of a row. `number` is used only by `rank`, but is handed on through the nested
// calls. The club parts need a row with a club, and the parts about the owner need a row with an
// owner.
std::string fields(World& world, Part part, int number, const Ranked& row) {
    const Tally& tally = row.tally;
    const auto& best = tally.bestBet;
    // clang-format off
    switch (part) {
        case rank:           return fieldList(number);
        case who:            return ownerFields(world, *row.owner);
        case horse:          return fieldList(gStrToUTF8(row.horse));
        case club:           return fieldList(row.club->id, gStrToUTF8(row.club->name)) + ownerFields(world, *row.owner);
        case members:        return fieldList(row.club->members.size());
        case points:         return fieldList(tally.points);
        case pointsNow:      return fieldList(row.pointsNow);
        case purse:          return fieldList(tally.races, tally.coins);
        // From here each case adds its own figures and calls the next, so `international` sends
        // international, grade one, grade two and three, and then the places.
        case international:  return fieldList(tally.international) + fields(world, fromG1, number, row);
        case fromG1:         return fieldList(tally.g1) + fields(world, fromG2, number, row);
        case fromG2:         return fieldList(tally.g2, tally.g3) + fields(world, places, number, row);
        // Spreads the places into separate fields, however many the tally has.
        case places:         return std::apply([](auto... each) { return fieldList(each...); }, tally.places);
        case titlesOfOwner:  return fieldList(row.owner->topTrainer);
        case titlesOfHorses: return fieldList(row.owner->topHorse);
        case raceList:       return fieldList(World::raceList(row.lastMeeting));
        // The same two figures as in `purse`, but with the coins first.
        case betsWon:        return fieldList(tally.coins, tally.races);
        case betScore:       return fieldList(tally.coins);
        // Ends with the balance: 100 staked and 350 won gives 250, and a lost bet gives a negative
        // number.
        case bet:            return fieldList(PubF::DateToStr(startOf(best.race))) + ownerFields(world, *row.owner) +
                                    fieldList(best.staked, best.won, best.won - best.staked);
        // The only case that leaves the switch. The standing below is thus worked out just for
        // lists that show stars, not for each field of each row.
        case stars:          break;
    }
    // clang-format on
    const ZuvaStanding standing = zuvaStanding(world, row.owner->id);
    return fieldList(standing.allStars(), standing.level);
}

std::string rowFields(World& world, Parts parts, int number, const Ranked& row) {
    std::string all;
    for (const Part part : parts) all += fields(world, part, number, row);
    return all;
}

// `first` and `last` are ranks, counted from 1 and both included, hence the - 1 for the index. If
// `last` is below `first`, as in an empty ranking, the result is empty. The caller keeps `last`
// within the ranking.
std::string rowsFrom(World& world, const Ranking& rows, Parts parts, int first, int last) {
    std::string all;
    for (int number = first; number <= last; ++number)
        all += rowFields(world, parts, number, rows[std::size_t(number - 1)]);
    return all;
}

// The count goes ahead of the rows and is that of the rows sent, not of the whole ranking: 70 rows
// with the usual limit give 50.
std::string countedRows(World& world, const Ranking& rows, Parts parts, int most = mostRows) {
    const int count = std::min(int(rows.size()), most);
    return fieldList(count) + rowsFrom(world, rows, parts, 1, count);
}

std::string counted(Request& request, const Ranking& rows, Parts parts, int most = mostRows) {
    return success() + countedRows(request.world, rows, parts, most);
}

// The rank and the row of the player who asks. If he has no rank, that is 0 and an empty row without a name.
std::pair<int, Ranked> standingOf(const Request& request, const Ranking& rows, const Owner& unplaced) {
    // `rankOf` gives 0 for a player who is not in the ranking. The substitute row only points to
    // `unplaced`, so the caller must keep that owner alive as long as it uses the row.
    const int number = rankOf(rows, request.number("user"));
    return {number, number ? rows[std::size_t(number - 1)] : Ranked{&unplaced}};
}

// Carries the asking player's id but no name. Callers store it in a variable, because `standingOf`
// may return a pointer to it.
Owner nameless(const Request& request) {
    Owner one;
    one.id = request.number("user");
    return one;
}

// A list for one race list is sent as a whole, all others page by page. A player who names himself in the request gets
// his own row before the first page.
std::string paged(Request& request, const Ranking& rows, Parts parts) {
    // The cursor is the rank of the first row wanted. Anything below 1 starts at the top; anything
    // past the end becomes size + 1, which gives an empty page.
    const int size = int(rows.size()), first = int(std::clamp<std::int64_t>(request.number("cursor"), 1, size + 1));
    const int last = std::min(size, first - 1 + (request.has("list") ? mostRows : pageRows));
    // The answer starts with the cursor of the next page, or 0 at the end. With 60 rows, cursor 26
    // sends ranks 26 to 50 and says 51; cursor 51 sends 51 to 60 and says 0. A list for one race
    // list gets up to 50 rows and always says 0.
    std::string answer = success(last < size && !request.has("list") ? last + 1 : 0);
    if (request.has("user") && first == 1) {
        const Owner unplaced = nameless(request);
        // The own row has the same parts as the others, so it can be read in the same way. It
        // comes in addition to the player's place in the page itself.
        const auto [number, own] = standingOf(request, rows, unplaced);
        answer += rowFields(request.world, parts, number, own);
    }
    return answer + rowsFrom(request.world, rows, parts, first, last);
}

// 0 stands for no particular race list; a list in the request is forced into 1 to 4.
int raceListOf(const Request& request) {
    return request.has("list") ? int(std::clamp<std::int64_t>(request.number("list"), 1, 4)) : 0;
}

Ranking standings(Request& request, int number, int periodsAgo = 0) {
    // `periodsAgo` 0 is the running period, 1 the one before. The race list has to be set before
    // the ranking is made from these meetings.
    Meetings meetings = meetingsOf(request.world, number, periodsAgo);
    meetings.raceList = raceListOf(request);
    return ranking(request.world, number, meetings);
}

// The ranking and the parts are template arguments, so that each combination is a plain function
// whose address fits into a row of the table. The same holds for the three templates below.
template <int number, Part... parts>
std::string pages(Request& request) {
    return paged(request, standings(request, number), {parts...});
}
template <int number, Part... parts>
std::string running(Request& request) {
    // Relies on the order of the competition numbers: those from `bestOwner` on are cut to 20
    // rows, the earlier ones to 50.
    return counted(request, standings(request, number), {parts...}, number >= bestOwner ? nominees : mostRows);
}
template <int number, Part... parts>
std::string lastTime(Request& request) {
    return counted(request, standings(request, number, 1), {parts...}, nominees);
}
template <int number, Part... parts>
std::string winners(Request& request) {
    // Takes the winners of past periods instead of a ranking of one period; without a "list"
    // field, the race list is 0.
    return counted(request, pastWinners(request.world, number, raceListOf(request)), {parts...});
}

// Orders all owners by a figure taken from each, highest first, and leaves out those with none.
Ranking everybodyBy(World& world, auto measure) {
    std::vector<std::pair<int, Ranked>> measured;
    for (const Ranked& row : careerRanking(world)) measured.emplace_back(measure(*row.owner), row);
    // Compares the figures only. The sort is stable, so owners with equal figures stay in the
    // order of the career ranking.
    std::ranges::stable_sort(measured, std::greater(), &std::pair<int, Ranked>::first);
    Ranking rows;
    for (const auto& [figure, row] : measured)
        if (figure > 0) rows.push_back(row);
    return rows;
}

std::string careers(Request& request) {
    return paged(request, careerRanking(request.world), {rank, who, international});
}
std::string clubCareers(Request& request) {
    return paged(request, clubCareerRanking(request.world), {rank, club, members, international});
}
// The member pointer picks the figure to sort by, and `part` the field to show; the two must
// belong together, as they do in D20 and D21.
template <int Owner::*titles, Part part>
std::string mostTitles(Request& request) {
    return counted(request, everybodyBy(request.world, [](const Owner& one) { return one.*titles; }), {who, part});
}
std::string jockeys(Request& request) {
    // The same star count that the `stars` part sends, so the order agrees with what is shown.
    const auto starsOf = [&](const Owner& one) { return zuvaStanding(request.world, one.id).allStars(); };
    return paged(request, everybodyBy(request.world, starsOf), {rank, who, stars});
}

// The full wins, or the winners of one series; the latest first.
std::string feats(Request& request) {
    const std::int64_t series = request.has("series") ? request.number("series") : 0;
    // The race is kept beside the finished text, because the rows are gathered owner by owner and
    // can be put in order of time only afterwards.
    std::vector<std::pair<RaceKey, std::string>> rows;
    for (const Ranked& row : careerRanking(request.world))
        for (const Feat& feat : featsOf(request.world, *row.owner))
            if (feat.series == series)
                rows.emplace_back(
                    feat.race,
                    fieldList(PubF::DateToStr(startOf(feat.race))) + ownerFields(request.world, *row.owner) +
                        (series ? fieldList(gStrToUTF8(feat.horse)) : fieldList(World::raceList(feat.race.meeting))));
    // Latest race first; for the same race the text decides, which keeps the order fixed.
    std::ranges::sort(rows, std::greater());
    // The minimum matters, because a plain resize to 50 would add empty rows to a shorter list.
    rows.resize(std::min<std::size_t>(rows.size(), mostRows));
    std::string answer = success(rows.size());
    for (const auto& row : rows) answer += row.second;
    return answer;
}

std::string accumulated(Request& request) {
    const Ranking rows = standings(request, winnings);
    const Owner unplaced = nameless(request);
    // The tally is copied, since the pair that holds it is gone at the end of this line. The
    // player's own sums go ahead of the list, even if he is not among its rows.
    const Tally own = standingOf(request, rows, unplaced).second.tally;
    return success(own.coins, own.races) + countedRows(request.world, rows, {who, betsWon});
}

std::string jackpotChampionship(Request& request) {
    // Ranks by winnings, but over the meetings that count for the best owner, not over those of
    // the usual winnings list.
    const Ranking rows = ranking(request.world, winnings, meetingsOf(request.world, bestOwner));
    FieldList shares;
    shares.addAll(jackpotShares);
    // The number of shares comes first, then the shares, then the counted rows, so that both lists
    // can be told apart.
    return success(std::size(jackpotShares)) + shares.list + countedRows(request.world, rows, {who, betScore});
}

// If a stage has not begun this week, its result of last week is shown.
std::string coinStage(Request& request) {
    World& world = request.world;
    const int stage = int(std::clamp<std::int64_t>(request.number("stage"), 1, 3));
    // The comparison gives 1 if the stage's meeting is still to come, otherwise 0. The ranking and
    // the pool both use it, so that they belong to the same week.
    const int weeksAgo = coinMeeting(world, stage) > currentRace(world).meeting;
    const Ranking rows = coinRanking(world, stage, weeksAgo);
    const Purse pool = coinPool(world, weeksAgo);
    const Owner unplaced = nameless(request);
    const auto [number, own] = standingOf(request, rows, unplaced);
    constexpr int shown = 30;
    // After the rows come the runners of the next stage (0 for the final), the pool, and a mark
    // that is 1 only if the player has a rank below the 30 shown: rank 31 gives 1, while rank 30
    // and no rank give 0. His own points and wins close the answer.
    return counted(request, rows, {rank, who, points, fromG1}, shown) +
           fieldList(stage < 3 ? coinStageRunners[stage + 1] : 0, pool.coins, pool.diamonds, int{number > shown}) +
           rowFields(world, {points, fromG1}, 0, own);
}

std::string lastCoinFinals(Request& request) {
    // Stage 3 is the final, and 1 asks for last week, whatever the state of this week's final.
    return counted(request, coinRanking(request.world, 3, 1), {who, points, fromG1});
}

std::string levelRecords(Request& request) {
    std::string rows;
    int count = 0;
    for (int level = 1; level <= ZuvaRaceF::kLevels; ++level) {
        const auto [holder, ride] = levelRecord(request.world, level);
        // A level without a record is left out, not sent empty. Each row therefore carries its
        // level, and the count is that of the rows, not of the levels.
        if (!holder) continue;
        rows += fieldList(level, ride.time) + ownerFields(request.world, *holder) +
                fieldList(ride.runner, ride.historicPlace);
        ++count;
    }
    return success(count) + rows;
}

// Saves the table from repeating the service. The default layout has no user, cursor or list, so
// it suits only answers that do without them or test for them.
Row list(std::string_view code, std::string (*answer)(Request&), std::string_view layout = "version language device") {
    return {code, Service::record, layout, answer};
}

// The "user" field in `ownByPage` is what makes `paged` put the player's own row first; `byPage`
// lists go without it.
constexpr std::string_view byPage = "version language device cursor", ownByPage = "version language device user cursor";
constexpr std::string_view listFirst = "version language list device";

// A layout must hold each field that its answer reads untested: all lists made by `paged` need
// "cursor", `coinStage` needs "user" and "stage", and `accumulated` needs "user". `feats` serves
// two rows: D07 has no "series" and gets the full wins, while D08 names one.
const Enrolled family(
    {
        .name = "records",
        .rows =
            {
                list("D01", careers, byPage),
                list("D02A", pages<g1, rank, who, fromG1>, ownByPage),
                list("D02H", winners<g1, rank, who, fromG1>),
                list("D32A", pages<apprentices, rank, who, fromG2>, ownByPage),
                list("D32H", winners<apprentices, rank, who, fromG2>),
                list("D03B", pages<season, rank, who, points, pointsNow, international>,
                     "version language device user cursor list"),
                list("D03H", winners<season, rank, who, points, international>, "version language device list"),
                list("D05", winners<bestOwner, who, international, raceList>),
                list("D06", running<bestOwner, who, international>),
                list("D06P", lastTime<bestOwner, who, international>),
                list("D20", mostTitles<&Owner::topTrainer, titlesOfOwner>),
                list("D22", running<worldTour, rank, who, fromG1>),
                list("D23", winners<worldTour, rank, who, fromG1>),
                list("D07", feats),
                list("D26", coinStage, "version language device user stage"),
                list("D27", lastCoinFinals),

                list("D09A", pages<horses, rank, horse, who, points, pointsNow, international>,
                     "version language device cursor list"),
                list("D09H", winners<horses, rank, horse, who, points, international>, listFirst),
                list("D10", winners<bestHorse, who, horse, international, raceList>),
                list("D11", running<bestHorse, who, horse, international>),
                list("D11P", lastTime<bestHorse, who, horse, international>),
                list("D21", mostTitles<&Owner::topHorse, titlesOfHorses>),
                list("D24", running<horseKing, horse, who, purse, international>),
                list("D24H", winners<horseKing, rank, horse, who, purse, international>),
                list("D08", feats, "version language series device"),

                list("D12", pages<clubG1, rank, club, fromG1>, "version language device club cursor"),
                list("D12H", winners<clubG1, rank, club, fromG1>),
                list("D13A", pages<clubSeason, rank, club, points, pointsNow, international>,
                     "version language device club cursor list"),
                list("D13H", winners<clubSeason, rank, club, points, international>, listFirst),
                list("D17", winners<bestClub, club, international, raceList>),
                list("D18", running<bestClub, club, international>),
                list("D18P", lastTime<bestClub, club, international>),
                list("D19", clubCareers, byPage),

                list("D15", running<bestBet, bet>),
                list("D15H", winners<bestBet, bet>),
                list("D16A", accumulated, "version language device user"),
                list("D16H", winners<winnings, who, betsWon>),
                list("D25", jackpotChampionship),

                list("D28", jockeys, byPage),
                list("D29", pages<zuva, rank, who, points, places>, byPage),
                list("D29H", lastTime<zuva, who, points, places>),
                list("D30", pages<zuvaOnline, rank, who, points, places>, byPage),
                list("D30H", lastTime<zuvaOnline, who, points, places>),
                list("D31", levelRecords),
            },
    });

}  // namespace
}  // namespace practice
