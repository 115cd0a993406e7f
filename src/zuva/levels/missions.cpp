/*
 * Splits a level's condition text into one value per mission and judges a ride by them.
 * Init_Mission has to run first, because the other functions read the gMission values and the list
 * of named runners that it fills. After a race, measureRide gathers the figures, passes judges a
 * single mission, and passesAll combines the verdicts with the win. The remaining functions
 * prepare what is shown before and during the race.
 */
#include "zuva/levels/missions.h"

#include <algorithm>
#include <cmath>

#include "zuva/levels/fields.h"

namespace ZuvaRaceCardF {

using namespace PubF;
using RaceF::gNoofRacingHorse;

void Init_Mission() {
    gMission = {};
    // "A3,7" puts "3,7" in slot 1. In an empty item, item[0] is the terminating null character, so
    // the item is passed over. If a letter comes twice, the later value wins.
    for (const std::string& item : getData2(RunV.gRacCondition, "~"))
        if (item[0] >= 'A' && item[0] <= 'G') gMission[item[0] - 'A' + 1] = item.substr(1);

    gMission_NoofHorse = 0;
    gMission_Horse = {};
    if (gMission[kWinWith].empty() || gMission[kWinWith] == "0") return;
    for (const std::string& piece : getData2(gMission[kWinWith] + ",", ",")) {
        const int horse = ValInt(piece);
        // A number without a runner is stored as 0 but still counted. If it were dropped, a list
        // of nothing but such numbers would leave the count at 0, which means that any runner will
        // do.
        gMission_Horse[++gMission_NoofHorse] = horse >= 1 && horse <= gNoofRacingHorse ? horse : 0;
    }
}

bool maySucceedOn(int runner) {
    return gMission_NoofHorse == 0 || std::ranges::count(gMission_Horse, runner) > 0;
}

int nextRunnerToRide(std::string_view wonWith) {
    const auto hasWon = [wonWith](int horse) { return Mid(wonWith, horse, 1) == "1"; };
    for (const int horse : gMission_Horse)
        if (horse != 0 && !hasWon(horse)) return horse;
    // Pairs compare their first part first, and false sorts before true. A runner in historic
    // place 4 without a win therefore beats the historic winner that has already won. On a tie,
    // the lower number stays.
    const auto rank = [&](int horse) { return std::pair(hasWon(horse), ZuvaRaceF::gZRD_ResultNo[horse]); };
    int best = 1;
    for (int horse = 2; horse <= gNoofRacingHorse; ++horse)
        if (rank(horse) < rank(best)) best = horse;
    return best;
}

Limit limitOf(Mission mission) {
    const std::string& value = gMission[mission];
    // "1.5+" gives "1.5" and '+'. An empty value gets a space as its sign, because back() must not
    // be called on an empty string.
    return {Left(value, Len(value) - 1), value.empty() ? ' ' : value.back()};
}

int marginOfLengths(std::string_view lengths) {
    constexpr std::array codes{"0.5", "1", "1.5", "2", "2.5", "3"};
    constexpr Slots<int, 6> margins{140, 320, 570, 859, 1000, 1290};
    return margins[InArray(codes, lengths)];
}

Places pacingPlaces() {
    const std::string_view value = gMission[kPacing];
    const std::size_t dash = value.find('-');
    // "2-4" gives 2 to 4, while a lone "3" gives 0 to 3, so it only sets an upper limit.
    if (dash == value.npos) return {0, ValInt(value)};
    return {ValInt(value.substr(0, dash)), ValInt(value.substr(dash + 1))};
}

// A horse aims for four places in the field. Its final dash is "wind" if it runs in the third of them, and "fire" if it
// runs in the fourth, unless both are the same place. Fire also counts as wind. A place that is missing in the list is
// the same as the one before it.
std::optional<Places> dashPlaces(std::string_view lRunningMethodPos) {
    const Fields aims = getData2(lRunningMethodPos, "~");
    int wind = 0, fire = 0;
    for (int aim = 1; aim <= 4; ++aim) {
        wind = fire;
        if (const int place = ArrayInt(aims, aim); place > 0) fire = place;
    }
    const auto exists = [](int place) { return place >= 1 && place <= gNoofRacingHorse; };
    const bool burns = exists(fire) && fire != wind;
    // With "~3~4~5~6~", wind is 5 and fire is 6. A wind mission then gives 5 to 6, and a fire
    // mission 6 to 6. In a field of five, place 6 does not exist, so wind gives 5 to 5 and fire
    // gives nothing. Places is one unbroken range, so fire joins wind only if it is the next
    // place.
    if (ValInt(gMission[kFinalDash]) == 1 && exists(wind)) return Places{wind, burns && fire == wind + 1 ? fire : wind};
    return burns ? std::optional(Places{fire, fire}) : std::nullopt;
}

// Rounded to one decimal, as for the pacing mission, but never up to the next place: 5.96 is shown as 5.9, because the
// final dash counts it as place 5.
std::optional<float> averagePlaceOnShow() {
    const int horse = RunV.gRacUserControlHorse;
    const float samples = RunV.gRacRunAccPosFlag[horse];
    if (samples < 1 || (gMission[kPacing].empty() && gMission[kFinalDash].empty())) return {};
    const float average = RunV.gRacRunAccPos[horse] / samples;
    return std::min<float>(Round(average, 1), std::floor(average) + 0.9f);
}

RideMeasures measureRide() {
    const int horse = RunV.gRacUserControlHorse, wind = RunV.gRacRunWind[horse];
    const float samples = RunV.gRacRunAccPosFlag[horse];
    return {.runner = horse,
            .won = RunV.gRacRunResult[1] == horse,
            .gate = RunV.gRacRunGateDelate_ToServer,
            .place = samples < 1 ? 0 : Round(RunV.gRacRunAccPos[horse] / samples, 1),
            .track = RunV.gRacRunInOutSide,
            .dash = wind == 2  ? 1
                    : wind > 2 ? 2
                               : 0,
            .time = RunV.gRacRunTime[horse],
            .margin = RunV.gRacRunWinDistance[horse]};
}

std::optional<bool> passes(Mission mission, const RideMeasures& ride) {
    if (gMission[mission].empty()) return {};
    const double value = Val(gMission[mission]);
    const auto [amount, sign] = limitOf(mission);
    switch (mission) {
        case kWinWith:
            if (gMission_NoofHorse > gNoofRacingHorse) return {};
            return ride.won && maySucceedOn(ride.runner);
        case kGateStart: {
            const float percent = Val(amount);
            // "80+" needs a gate of 80 or more and "80-" one of 80 or less. With any other sign
            // the mission passes.
            return sign == '+' ? ride.gate >= percent : sign != '-' || ride.gate <= percent;
        }
        case kPacing:
            // The place is already rounded to one decimal, so for "2-4" an average of 4.04 passes
            // as 4.0, but 4.1 fails.
            return pacingPlaces().low <= ride.place && ride.place <= pacingPlaces().high;
        case kTrack:
            return ride.track == value;
        case kFinalDash:
            // Fire is 2 and wind is 1, so fire also fulfils a wind mission.
            return ride.dash >= value;
        case kWithinTime:
            return ride.time > 0 && ride.time <= value;  // a horse that has not finished has no time
        case kMargin:
            // This comes before the check of the sign, so a lost ride fails even if the limit
            // itself cannot be judged.
            if (!ride.won) return false;
            if (sign != '+' && sign != '-') return {};
            return sign == '+' ? ride.margin >= marginOfLengths(amount) : ride.margin <= marginOfLengths(amount);
    }
    return {};
}

bool passesAll(const RideMeasures& ride) {
    // An empty optional is not equal to false, so a missing mission, or one that cannot be judged,
    // does not fail the ride.
    for (int mission = 1; mission <= kMissions; ++mission)
        if (passes(Mission(mission), ride) == false) return false;
    return ride.won;
}

}  // namespace ZuvaRaceCardF
