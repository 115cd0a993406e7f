// Measures the real screens: build/robot plays with the practice server's "veteran" account. A GUI pass may take 0.15
// ms and 20 draw calls. A change of scene may take 0.1 s of work, or 0.5 s if it leads into a race.
#include <benchmark/benchmark.h>

#include <cstdio>
#include <string>
#include <string_view>

namespace {

// What the script's "cost" and "work" lines measure becomes the benchmark's counters.
void play(benchmark::State& state, const std::string& script) {
    for (auto step : state) {
        std::FILE* robot = popen(("build/robot --practice veteran 2>&1 <<'END'\n" + script + "\nEND").c_str(), "r");
        if (!robot) return state.SkipWithError("build/robot does not run");
        std::string trouble = "build/robot does not run";
        for (char line[300], name[100]; std::fgets(line, sizeof line, robot);) {
            double figure = 0;
            if (std::sscanf(line, "measured %99s %lf", name, &figure) == 2) state.counters[name] = figure;
            if (std::string_view(line).starts_with("FAILED")) trouble = line;
        }
        if (pclose(robot) != 0) return state.SkipWithError(trouble.c_str());
    }
}

struct Walk {
    const char* name;
    const char* script;
};

constexpr Walk walks[] = {
    {"screen/card", R"(
        tap @MA_btn_race
        tap "Spectate"
        cost parade
        tap @PT_btn_Detail
        tap @PT_btn_Detail
        tap @PT_btn_Detail
        cost tips
        tap @RC_race_card_btn_3
        cost form
        tap @RA_btn_bet
        cost betting
    )"},
    {"screen/timetable", R"(
        tap @MA_btn_race
        cost fixture
        tap @PT_btn_Detail
        cost money
    )"},
    {"screen/ranch", R"(
        tap @MA_btn_room
        cost horses
    )"},
    {"screen/members", R"(
        tap @MA_btn_notice
        tap @NE_notice_btn_3
        tap @UR_btn_detail near "9/12"
        cost members
        tap @PT_btn_Detail
        cost season
    )"},
    {"screen/ranking", R"(
        tap @MA_btn_cup
        tap @MA_btn_palyer_data
        tap 780 396
        see @BR_heading_w253
        cost owners
    )"},
    // The chat is measured over the stable and over the map. The stable is drawn in software, which empties the
    // processor's caches and makes the next GUI pass slower.
    {"screen/chat", R"(
        cost stable_alone
        tap @CH_btn_chat_room
        tap $Chat_Enter near "The Grandstand"
        run 500
        cost over_stable
        back
        tap @PT_backButton2
        tap @PT_btn_no
        tap @CH_btn_chat_room
        run 500
        cost over_map
    )"},
    {"sceneChange/fromTheStable", R"(
        work
        tap @MA_btn_room
        work ranch
        tap @RH_btn_mating
        work farm
        back
        work
        back
        wait MainScr
        work stable
        tap @RH_btn_buy_horse
        work buying
    )"},
    {"sceneChange/toPeople", R"(
        work
        tap @MA_btn_cup
        work records
        back
        work
        tap @MA_btn_palyer_data
        work profile
        back
        tap @MA_btn_notice
        work
        tap @NE_notice_btn_3
        work club
        back
        work
        tap @NE_notice_btn_2
        work friends
    )"},
    {"sceneChange/toThePost", R"(
        tap @MA_btn_notice
        work
        tap 520 400
        wait Mail
        work mail
        back
        work
        tap 340 400
        wait Gift
        work gifts
        back
        work
        tap 170 400
        wait Setting
        work settings
        back
        back
        tap @MA_btn_palyer_data
        work
        tap @PT_CoinChamp
        work coin_championship
    )"},
    {"sceneChange/toALiveRace", R"(
        work
        tap @MA_btn_race
        work timetable
        tap "Spectate"
        work card
        back
        work
        tap "Spectate"
        work card_again
        skip to 19:00:58
        work
        wait PlayGround_HK_SaiTin
        work race
        wait @SP_btn_skip
        work
        tap @SP_btn_skip
        wait RaceResult
        work result
    )"},
    // The end of a ride cannot be skipped, so the work of its last seconds is counted with that of the result.
    {"sceneChange/toALevel", R"(
        work
        tap @PT_backButton2
        work map
        tap @PT_btn_no
        tap "41"
        run 900
        work
        tap @ZVM_race_info_start_btn
        work card
        work
        tap @RA_btn_race_start
        work race
        wait @RA_btn_whip_R
        run 30000
        work
        wait ZuvaRaceResult
        work result
    )"},
};

[[maybe_unused]] const bool enrolled = [] {
    for (const Walk& walk : walks)
        benchmark::RegisterBenchmark(walk.name, play, walk.script)->Unit(benchmark::kSecond)->Iterations(1);
    return true;
}();

}  // namespace
