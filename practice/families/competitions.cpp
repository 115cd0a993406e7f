// The calendar of the competitions: R06.
#include "families/competitions.h"

#include <algorithm>

#include "family.h"
#include "frame/utf8_hex.h"
#include "standings.h"

namespace practice {

using namespace std::chrono;

namespace {

constexpr int competitions = 15;
constexpr int horseChampionship = 4, horseKing = 9, zuva = 13, zuvaOnline = 14;
constexpr int noDate = -9999;

std::int64_t secondsUntil(PubF::DateTime time, PubF::DateTime now) {
    const std::int64_t count = ceil<seconds>(time - now).count();
    return count == noDate ? count - 1 : count;
}

std::string prizeList(int number) {
    std::string list;
    for (const RankPrize& prize : rankPrizes(number)) {
        for (const int figure : {prize.from, prize.to, prize.coins, prize.diamonds}) list += PubF::CStr(figure) + '~';
        list += "Y~0~0~";
        for (int kind = 0; kind < 3; ++kind) list += PubF::CStr(prize.food) + '~';
        list += "N~0~0~";  // no items, coupons or horses
    }
    return list;
}

// The names of the last winning player, horse and club. If each race list has its own championship, they are those of
// list 1.
std::array<std::string, 3> lastWinner(World& world, int number) {
    const Ranking winners = pastWinners(world, number, isByRaceList(number) ? 1 : 0, 1);
    if (winners.empty()) return {};
    const Ranked& winner = winners.front();
    return {PubF::gStrToUTF8(winner.owner->name), PubF::gStrToUTF8(winner.horse),
            PubF::gStrToUTF8(winner.club ? winner.club->name : "")};
}

std::string calendar(Request& request) {
    const PubF::DateTime now = request.world.now();
    FieldList fields;
    fields.add(competitions);
    for (int competition = 1; competition <= competitions; ++competition) {
        const Period period = periodOf(competition, now);
        fields.add(competition, secondsUntil(period.start, now), secondsUntil(period.end, now),
                   endsWithDoubleDay(competition) ? secondsUntil(period.end - days(1), now) : noDate,
                   secondsUntil(period.end, now), competition == horseChampionship ? horseChampionshipKind(now) : 0);
        for (int horse = 1; horse <= 6; ++horse) fields.add(0, "", 0);  // no horse counts double

        fields.add(prizeList(competition));
        fields.addAll(lastWinner(request.world, competition));
    }
    // The prizes that the game's lists of title winners show between two meetings.
    for (const int title : {competition::bestOwner, competition::bestHorse, competition::bestClub}) {
        const auto prizes = rankPrizes(title).first(title == competition::bestClub ? 2 : 3);
        for (const RankPrize& prize : prizes) fields.add(prize.coins);
        for (const RankPrize& prize : prizes) fields.add(prize.diamonds);
    }
    return success() + fields.list;
}

void atLogin(World& world, Player&, Session& session) {
    const PubF::DateTime now = world.now();
    const auto start = [&](int competition) { return secondsUntil(periodOf(competition, now).start, now); };
    const auto end = [&](int competition) { return secondsUntil(periodOf(competition, now).end, now); };
    session.set(193, start(horseChampionship), end(horseChampionship), horseChampionshipKind(now));
    session.set(196, start(horseKing), end(horseKing), start(zuva), end(zuva), end(zuva));
    session.set(207, start(zuvaOnline), end(zuvaOnline), end(zuvaOnline));
}

const Enrolled family({
    .name = "competitions",
    .rows = {{"R06B", Service::race, "version noise language device login", calendar}},
    .atLogin = atLogin,
});

}  // namespace

// A period is one meeting for the titles 10 to 12, four weeks for the horse championship, and one week for all others.
Period periodOf(int competition, PubF::DateTime now) {
    const bool isTitle = competition >= 10 && competition <= 12;
    const hours length = isTitle ? hours(4) : weeks(competition == horseChampionship ? 4 : 1);
    // Weekly periods begin on Mondays.
    const PubF::DateTime first = local_days(isTitle ? year(2008) / 2 / 27 : year(2008) / 3 / 3);
    const std::int64_t number = (now - first) / length;
    return {number, first + number * length, first + (number + 1) * length};
}

bool isByRaceList(int number) {
    return number == competition::season || number == competition::horses || number == competition::clubSeason;
}

int horseChampionshipKind(PubF::DateTime now) {
    const int kind = 1 + Dice("horse championship", periodOf(horseChampionship, now).number).below(8);
    return kind == 7 ? 1 : kind;  // kind 7 is for horses without a pedigree, but here all have one
}

// The game also works out these amounts, so they must be the same here.
Purse coinPrize(int stage, int rank, const Purse& pool) {
    constexpr float shares[] = {0.5f, 0.25f, 0.1f, 0.05f, 0.03f, 0.03f, 0.01f, 0.01f, 0.01f, 0.01f};
    constexpr int halves[] = {4, 2, 2, 2, 2, 2, 1, 1, 1, 1};
    if (rank < 1 || rank > 10) return {};
    if (stage == 3) return {int(float(pool.coins) * shares[rank - 1]), int(float(pool.diamonds) * shares[rank - 1])};
    const RankPrize& like = rankPrizes(competition::bestOwner)[std::size_t(std::clamp(rank - 2, 0, 2))];
    return {like.coins * halves[rank - 1] / 2, like.diamonds * halves[rank - 1] / 2};
}

// A title can be won in every meeting, and pays half as much as a grade-one race. The championship of a week pays twice
// as much as one. The two Zuva championships also have diamonds for ranks 31 to 100.
std::span<const RankPrize> rankPrizes(int number) {
    static constexpr RankPrize titles[] = {{1, 1, 300, 3, 0}, {2, 2, 150, 2, 0}, {3, 3, 80, 1, 0}};
    static constexpr RankPrize championships[] = {{1, 1, 1200, 30, 10}, {2, 2, 700, 20, 5}, {3, 3, 400, 10, 3},
                                                  {4, 10, 150, 5, 1},   {11, 30, 50, 2, 0}, {31, 100, 0, 1, 0}};
    if (number >= competition::bestOwner && number <= competition::bestClub) return titles;
    return {championships, std::size(championships) - (number != zuva && number != zuvaOnline)};
}

}  // namespace practice
