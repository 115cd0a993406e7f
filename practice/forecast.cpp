#include "forecast.h"

#include <algorithm>
#include <deque>

#include "dice.h"
#include "rivals.h"

namespace practice {
namespace {

using Times = std::array<int, 13>;  // [runner]

// A runner three seconds behind the winner has no chance on another day either. So longer times, and those of runners
// that did not finish, count as three seconds behind.
Times timesOf(const Result& result) {
    Times times = result.times;
    const int beaten = times[static_cast<std::size_t>(result.order[1])] + 3000;
    for (int& time : times)
        if (time <= 0 || time > beaten) time = beaten;
    return times;
}

}  // namespace

Forecast::Forecast(const Start& start) {
    // All trials together are this long. So a short race gets more of them, because more depends on its start.
    constexpr int metres = 48'000;
    constexpr int days = 10'000;
    constexpr double surprises = 0.03, orders = 12 * 11 * 10;
    constexpr int gains[] = {0, 700, -10'000};  // by Riders: how many ms earlier players' horses finish

    Dice dice(start.seed);
    Start trial = start;
    std::vector<Times> trials;
    for (int run = 0; run < metres; run += start.distance) {
        trial.seed = dice.seedText();
        trials.push_back(timesOf(Running(trial).finish()));
    }

    // Makes many days out of the few trials. On each day a runner has its time of one trial, plus or minus a quarter of
    // the difference between two others. On every second day all runners take their times from the same trial, because
    // runners influence each other: a front runner that gets away spoils the race of the others.
    for (auto& all : chances) all.fill(surprises / orders);
    for (int day = 0; day < days; ++day) {
        const Times& sameForAll = dice.one(trials);
        const bool alike = day % 2 == 0;
        std::array<int, 12> times;
        for (std::size_t at = 0; at < times.size(); ++at) {
            const int usual = (alike ? sameForAll : dice.one(trials))[at + 1];
            const int once = dice.one(trials)[at + 1], again = dice.one(trials)[at + 1];
            times[at] = usual + (once - again) / 4;
        }
        for (const Riders riders : {jockeys, eagerOwners, idleOwners}) {
            std::array<std::pair<int, int>, 12> finish;
            for (std::size_t at = 0; at < times.size(); ++at) {
                const Runner& runner = start.runners[at];
                finish[at] = {times[at] - (rival(runner.owner) ? 0 : gains[riders]), runner.number};
            }
            std::partial_sort(finish.begin(), finish.begin() + 3, finish.end());
            chances[riders][orderOf(finish[0].second, finish[1].second, finish[2].second)] += (1 - surprises) / days;
        }
    }
}

std::shared_ptr<const Forecast> forecastOf(const Start& start) {
    using Known = std::pair<Start, std::shared_ptr<const Forecast>>;
    static std::deque<Known> latest;
    const auto known = std::ranges::find(latest, start, &Known::first);
    if (known != latest.end()) return known->second;
    if (latest.size() == 16) latest.pop_front();
    return latest.emplace_back(start, std::make_shared<Forecast>(start)).second;
}

}  // namespace practice
