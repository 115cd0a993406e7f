// The runners of a field are drawn at random, with the field's number as the seed, and only in whole numbers. So they
// are the same on every machine. Stored rides are replayed against these runners: changing any draw here would change
// the outcome of every record.
#include "zuva/levels/fields.h"

#include <algorithm>
#include <array>
#include <random>
#include <string_view>
#include <vector>

#include "frame/session.h"
#include "race/engine/runner_setup.h"
#include "world/jockeys.h"
#include "world/manes.h"
#include "world/runners.h"
#include "zuva/levels/horse_names.h"
#include "zuva/levels/levels.h"
#include "zuva/levels/running_styles.h"

namespace ZuvaRaceF {
namespace {

using namespace RaceF;
using Twelve = std::array<int, gNoofRacingHorse>;

// The fields 1 to 150 all exist. After them, there are only these.
constexpr int kUnbroken = 150;
constexpr std::array kLaterFields{151, 152, 158, 159, 164, 165, 168, 169, 170, 171, 172, 211, 246, 247, 248,
                                  249, 250, 252, 253, 254, 257, 259, 260, 261, 262, 264, 265, 266, 267, 271,
                                  272, 277, 280, 284, 285, 293, 294, 295, 298, 299, 301, 302, 303, 304, 305,
                                  307, 308, 310, 311, 333, 338, 355, 356, 357, 390, 415, 416, 417, 418, 419};

int fieldsBefore(int number) {  // -1: there is no such field
    if (number >= 1 && number <= kUnbroken) return number - 1;
    const int later = PubF::InArray(kLaterFields, number);
    return later < 0 ? -1 : kUnbroken + later;
}

const Level& raceOf(int number) {
    int level = kLevels;
    while (level > 0 && builtInLevel(level).field != number) --level;
    return builtInLevel(level);
}

// The C++ standard says exactly which numbers std::mt19937 gives. But the standard distributions and std::shuffle may
// differ between compilers, so they are not used here.
class Dice {
  public:
    explicit Dice(int seed) : source(seed) {}

    int between(int least, int most) { return least + static_cast<int>(source() % (most - least + 1)); }
    bool oneIn(int count) { return between(1, count) == 1; }
    template <class List>
    auto among(const List& list) {
        return list[between(0, std::ssize(list) - 1)];
    }
    Twelve shuffled(Twelve values = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12}) {
        for (int last = gNoofRacingHorse - 1; last > 0; --last) std::swap(values[last], values[between(0, last)]);
        return values;
    }

  private:
    std::mt19937 source;
};

// Two runners in three have a jockey from the country of the race, as long as there are any left.
void bookJockeys(std::string_view country, Dice& dice) {
    std::vector<int> home, visitors;
    for (int id = 1; id <= JockeyF::gNoofJockey; ++id)
        (JockeyF::builtInJockey(id).country == country ? home : visitors).push_back(id);
    for (int horse = 1; horse <= gNoofRacingHorse; ++horse) {
        std::vector<int>& free = dice.oneIn(3) || home.empty() ? visitors : home;
        const int id = dice.among(free);
        std::erase(free, id);
        gZRD_JockeyName[horse] = JockeyF::builtInJockey(id).name.in(PubF::gLang);
    }
}

// Silks are a light colour and a dark one, so that their pattern shows from afar, and now and then a third.
void dress(int horse, Dice& dice) {
    constexpr std::array kLight{1, 1, 1, 4, 8, 11, 13, 15, 15, 16, 17}, kDark{5, 6, 7, 9, 10, 12, 14, 18, 19, 20, 21};
    int ground = dice.among(kLight), pattern = dice.among(kDark);
    const int trim = dice.between(1, 23);
    if (!dice.oneIn(3)) std::swap(ground, pattern);
    const auto colour = [&](Runners<int>& first, Runners<int>& second, Runners<int>& third, bool reversed) {
        first[horse] = reversed ? pattern : ground;
        second[horse] = reversed ? ground : pattern;
        third[horse] = trim;
    };
    gRAC_USR_BodyStyle[horse] = dice.between(0, 65);
    colour(gRAC_USR_BodyColour0, gRAC_USR_BodyColour1, gRAC_USR_BodyColour2, false);
    gRAC_USR_SleeveStyle[horse] = dice.between(0, 25);
    colour(gRAC_USR_SleeveColour0, gRAC_USR_SleeveColour1, gRAC_USR_SleeveColour2, dice.oneIn(3));
    gRAC_USR_CapStyle[horse] = dice.between(0, 19);
    colour(gRAC_USR_CapColour0, gRAC_USR_CapColour1, gRAC_USR_CapColour2, dice.oneIn(2));
}

// Draws what the race card shows of the runners. Only racecourses of the Far East publish body weights.
void enterRunners(int firstName, const Level& race, Dice& dice) {
    const std::string_view country = race.racecourse.country;
    const bool weighed =
        country.empty() || country == "HKG" || country == "JPN" || country == "MAC" || country == "SGP";
    const Twelve places = dice.shuffled(), stalls = dice.shuffled();
    const int deadHeat = dice.oneIn(12) ? dice.between(8, 12) : 0;  // the horse placed here shares the place before it
    int carried = race.grade == 8 ? 126 : 133;
    for (int horse = 1; horse <= gNoofRacingHorse; ++horse) {
        gRAC_No[horse] = horse;
        gZRD_ResultNo[horse] = places[horse - 1] - (places[horse - 1] == deadHeat);
        gRAC_HOR_Name[horse] = historicHorseName(firstName + horse - 1, PubF::gLang);
        gRAC_DrawNo[horse] = stalls[horse - 1];
        gRAC_HOR_WT[horse] = carried;
        carried -= race.grade == 8 ? 4 * (horse == 9) : dice.between(0, 2);
        const int weight = dice.between(480, 640) + dice.between(480, 640);
        gRAC_HOR_Weight[horse] = weighed ? weight : 0;
        const int coat = gRAC_HOR_HR[horse] = dice.between(1, dice.oneIn(4) ? 12 : 10);
        gRAC_HOR_Hair[horse] = PubF::maneFor(coat, coat > 10 || dice.oneIn(3));
        dress(horse, dice);
    }
    bookJockeys(country, dice);
}

// Draws the runners' abilities. The further back a horse finished in the historic race, the weaker it is, though any
// horse may have a strong point.
void rateRunners(const Level& race, Dice& dice) {
    const SpeedPower best = RunF::getMinMaxSpeedPower(race.distance);
    const Twelve styles = dice.shuffled({1, 1, 1, 2, 2, 2, 3, 3, 3, 4, 4, 4});
    const bool asksForDash = std::string_view(race.missions).find('E') != std::string_view::npos;
    for (int horse = 1; horse <= gNoofRacingHorse; ++horse) {
        const int behind = gZRD_ResultNo[horse] - 1, style = styles[horse - 1];
        const ZuvaRaceCardF::RunningStyle& running = ZuvaRaceCardF::kRunningStyles[style];
        const auto ability = [&](int least) { return 100 - dice.between(0, (100 - least) * (behind + 4) / 15); };
        const int slower = behind == 0 ? 0 : std::min(race.lead + (2 * behind + dice.between(0, 3)) / 4, 18);
        gRAC_HOR_MinSpeed[horse] = best.MinSpeed - 1 - slower / 2;
        gRAC_HOR_MaxSpeed[horse] = best.MaxSpeed - 1 - (slower + 1) / 2;
        gRAC_HOR_TopSpeed[horse] = "30" + PubF::CStr(running.topPower - behind - dice.between(0, 5 + behind));
        gRAC_HOR_Starting[horse] = ability(69);
        gRAC_HOR_Control[horse] = ability(82);
        gRAC_HOR_TurnRound[horse] = ability(71);
        gRAC_HOR_ComStarting[horse] = dice.between(style == 1 ? 25 : 22, 30) - behind / 3;
        gRAC_HOR_RunningMethod[horse] = running.text;
        gZRD_RunningMethodPos[horse] = dice.among(running.places);
        // Only with the first entry of `places` does a horse have different places for the wind and for the fire of the
        // final dash, however often the player retries.
        if (asksForDash) gZRD_RunningMethodPos[horse] = running.places.front();
        const int first = std::max(style - dice.between(0, 1), 1), last = std::min(style + dice.between(0, 1), 4);
        for (int good = first; good <= last; ++good) gZRD_GoodRM[horse] += PubF::CStr(good);
        gRAC_HOR_Green[horse] = gRAC_HOR_Dirt[horse] = gRAC_HOR_Rain[horse] = 2;
        if (dice.oneIn(4)) gZRD_Adj[dice.between(1, 5)][horse] = -10;  // slower in one section of the race
        gZRD_Track[horse] = dice.oneIn(2) ? 0 : style <= 2 ? 1 : 2;
        keepAsDefault(horse);
    }
}

}  // namespace

void keepAsDefault(int horse) {
    gRAC_HOR_Default_Starting[horse] = gRAC_HOR_Starting[horse];
    gRAC_HOR_Default_Control[horse] = gRAC_HOR_Control[horse];
    gRAC_HOR_Default_TurnRound[horse] = gRAC_HOR_TurnRound[horse];
    gRAC_HOR_Default_MinSpeed[horse] = gRAC_HOR_MinSpeed[horse];
    gRAC_HOR_Default_MaxSpeed[horse] = gRAC_HOR_MaxSpeed[horse];
    gRAC_HOR_Default_TopSpeed[horse] = gRAC_HOR_TopSpeed[horse];
    gZRD_Default_RunningMethodPos[horse] = gZRD_RunningMethodPos[horse];
}

void getZuva_RaceDetail(int lZRD_No) {
    ClearRacingData();
    gZRD_ResultNo = gZRD_Track = {};
    gZRD_JockeyName = gZRD_RunningMethodPos = gZRD_Default_RunningMethodPos = gZRD_GoodRM = {};
    gZRD_Adj = {};
    const int before = fieldsBefore(lZRD_No);
    if (before < 0) return;

    const Level& race = raceOf(lZRD_No);
    Dice dice(lZRD_No);
    enterRunners(before * gNoofRacingHorse, race, dice);
    if (race.field != 0) rateRunners(race, dice);  // in a field that no level runs, the runners have no abilities
}

}  // namespace ZuvaRaceF
