// The calendar of the competitions: R06.
#include "families/competitions.h"

#include "events.h"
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

std::string prizeList() {
    std::string list;
    for (const RankPrize& prize : rankPrizes()) {
        for (const int number : {prize.from, prize.to, prize.coins, prize.diamonds}) list += PubF::CStr(number) + '~';
        list += "Y~0~0~";
        for (int kind = 0; kind < 3; ++kind) list += PubF::CStr(prize.food) + '~';
        list += "N~0~0~";  // no items, coupons or horses
    }
    return list;
}

// Player, horse and club. Of the championships that each race list has for itself, the first list's.
std::array<std::string, 3> lastWinner(World& world, int number) {
    const bool byList =
        number == competition::season || number == horseChampionship || number == competition::clubSeason;
    const Ranking winners = pastWinners(world, number, byList ? 1 : 0, 1);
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
        const bool doubleFinish = competition == 2 || competition == 5;
        fields.add(competition, secondsUntil(period.start, now), secondsUntil(period.end, now),
                   doubleFinish ? secondsUntil(period.end - days(1), now) : noDate, secondsUntil(period.end, now),
                   competition == horseChampionship ? horseChampionshipKind(now) : 0);
        for (int horse = 1; horse <= 6; ++horse) fields.add(0, "", 0);  // none counts double

        fields.add(prizeList());
        fields.addAll(lastWinner(request.world, competition));
    }
    fields.add(3000, 1500, 800, 30, 15, 8);  // coins and diamonds for a meeting's best owners,
    fields.add(2000, 1000, 500, 20, 10, 5);  // horses
    fields.add(5000, 2500, 50, 25);          // and clubs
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

// The titles 10 to 12 take a season, a horse championship four weeks, the rest one.
Period periodOf(int competition, PubF::DateTime now) {
    if (competition >= 10 && competition <= 12) {
        const Season season = seasonAt(now);
        return {round<months>(season.begins.time_since_epoch()).count(), season.begins, season.ends};
    }
    const weeks length(competition == horseChampionship ? 4 : 1);
    const PubF::DateTime firstMonday = local_days(year(2008) / 3 / 3);
    const std::int64_t number = (now - firstMonday) / length;
    return {number, firstMonday + number * length, firstMonday + (number + 1) * length};
}

int horseChampionshipKind(PubF::DateTime now) {
    return 1 + Dice("horse championship", periodOf(horseChampionship, now).number).below(8);
}

std::span<const RankPrize> rankPrizes() {
    static constexpr RankPrize prizes[] = {{1, 1, 20'000, 200, 20},
                                           {2, 2, 10'000, 100, 10},
                                           {3, 3, 5000, 50, 5},
                                           {4, 10, 2000, 20, 3},
                                           {11, 30, 500, 5, 1}};
    return prizes;
}

}  // namespace practice
