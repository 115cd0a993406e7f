#include "forecast.h"

#include <algorithm>
#include <deque>

#include "dice.h"

namespace practice {
namespace {

using Times = std::array<int, 13>;  // [runner]

// Nobody makes up three seconds, so it does not matter by how much more a runner was beaten, or whether it came home.
Times timesOf(const Result& result) {
    Times times = result.times;
    const int beaten = times[static_cast<std::size_t>(result.order[1])] + 3000;
    for (int& time : times)
        if (time <= 0 || time > beaten) time = beaten;
    return times;
}

bool isRiddenByOwner(const Runner& runner) {
    return runner.jockey == 0;
}

// The mean of those whom jockeys ride.
int jockeysTime(const Times& times, const std::vector<Runner>& runners) {
    int sum = 0, jockeys = 0;
    for (const Runner& runner : runners) {
        if (isRiddenByOwner(runner)) continue;
        sum += times[static_cast<std::size_t>(runner.number)];
        ++jockeys;
    }
    return sum / std::max(jockeys, 1);
}

}  // namespace

Forecast::Forecast(const Start& start, const Result& run) {
    constexpr int metres = 48'000;  // the shorter the race, the more depends on the start, and the more trials it gets
    constexpr int days = 10'000;
    constexpr double surprises = 0.03, orders = 12 * 11 * 10;

    Dice dice(start.seed);
    Start trial = start;
    std::vector<Times> trials;
    for (int run = 0; run < metres; run += start.distance) {
        trial.seed = dice.seedText();
        trials.push_back(timesOf(Running(trial).finish()));
    }

    // Whoever rides himself runs on each of the days as far before or behind the field as he came in.
    if (run.ticks > 0) {
        const Times rode = timesOf(run);
        for (Times& times : trials) {
            const int slower = jockeysTime(times, start.runners) - jockeysTime(rode, start.runners);
            for (const Runner& runner : start.runners)
                if (const auto at = static_cast<std::size_t>(runner.number); isRiddenByOwner(runner))
                    times[at] = rode[at] + slower;
        }
    }

    // On another day each runs about as in one of the trials, give or take a quarter of what two of them differ by. On
    // every second day it is the same one for all, since a front runner that gets away spoils the race of the others.
    chances.fill(surprises / orders);
    for (int day = 0; day < days; ++day) {
        const Times& sameForAll = dice.one(trials);
        const bool alike = day % 2 == 0;
        std::array<std::pair<int, int>, 12> finish;
        for (int runner = 1; runner <= 12; ++runner) {
            const auto at = static_cast<std::size_t>(runner);
            const int usual = (alike ? sameForAll : dice.one(trials))[at];
            const int once = dice.one(trials)[at], again = dice.one(trials)[at];
            finish[at - 1] = {usual + (once - again) / 4, runner};
        }
        std::partial_sort(finish.begin(), finish.begin() + 3, finish.end());
        chances[orderOf(finish[0].second, finish[1].second, finish[2].second)] += (1 - surprises) / days;
    }
}

std::shared_ptr<const Forecast> forecastOf(const Start& start, const Result& run) {
    struct Known {
        Start start;
        Result rides;
        std::shared_ptr<const Forecast> forecast;
    };
    static std::deque<Known> latest;
    const Result rides = std::ranges::any_of(start.runners, isRiddenByOwner) ? run : Result{};
    for (const Known& known : latest)
        if (known.start == start && known.rides == rides) return known.forecast;
    if (latest.size() == 16) latest.pop_front();
    return latest.emplace_back(start, rides, std::make_shared<Forecast>(start, rides)).forecast;
}

}  // namespace practice
