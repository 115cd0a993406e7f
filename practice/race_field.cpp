/*
 * Builds a race's field, weather and random digits from the meeting and race numbers, and puts the
 * horses that players have entered into the field. raceField() shuffles the stalls, fills the
 * places with drawn rivals, then lets entered horses take over places from the end. The draws come
 * from one seeded sequence, so their number and order matter: one more draw in rival() changes the
 * rest of the field.
 */
#include "race_field.h"

#include <algorithm>
#include <numeric>
#include <random>

#include "frame/text_helpers.h"
#include "race/engine/runner_setup.h"
#include "world/race_table.h"

namespace practice {
namespace {

constexpr const char* firstWords[] = {"Copper",  "Silent",  "Golden",   "Misty",  "Brave",   "Northern",
                                      "Velvet",  "Rapid",   "Lucky",    "Marble", "Sunday",  "Jolly",
                                      "Crimson", "Harbour", "Winter",   "Noble",  "Distant", "Salty",
                                      "Paper",   "Gentle",  "Midnight", "Amber",  "Royal",   "Dusty"};
constexpr const char* secondWords[] = {"Lantern", "Ferry",   "Compass", "Orchard", "Whistle", "Parade",  "Anchor",
                                       "Bishop",  "Kettle",  "Thunder", "Postman", "Meadow",  "Captain", "Ribbon",
                                       "Sparrow", "Almanac", "Bridge",  "Fiddler", "Comet",   "Bargain", "Sextant"};
constexpr const char* owners[] = {"M Averdale",    "Tilly Croft",  "H Okonjo-Reed", "The Lodge",   "P Vasterling",
                                  "Oakhurst & Co", "S Minamori",   "Bella Corvo",   "J Threlkirk", "Uncle Ferdy",
                                  "K Lamontre",    "Dr Penhallow", "R Sandoz-Wee",  "Mrs Quillon"};

class Dice {
  public:
    // Meeting 10, race 3 gives the seed 643. Race numbers must stay below 64, or a race would
    // share its seed with one of the next meeting: 10 * 64 + 64 is also meeting 11, race 0.
    Dice(std::int64_t meeting, int race) : source(static_cast<std::uint32_t>(meeting * 64 + race)) {}
    int below(int limit) { return static_cast<int>(source() % static_cast<std::uint32_t>(limit)); }
    template <class Value, std::size_t size>
    const Value& one(const Value (&values)[size]) {
        return values[below(static_cast<int>(size))];
    }

  private:
    std::mt19937 source;
};

Runner rival(Dice& dice, const RaceF::Race& race) {
    Runner runner;
    runner.ownerName = dice.one(owners);
    // Entries 0, 4 and 8 are the styles of body, sleeves and cap, each with its own limit. The
    // others are colours from 1 to 23.
    for (int i = 0; i < 12; ++i)
        runner.silks[static_cast<std::size_t>(i)] = i % 4 == 0 ? dice.below(i == 0   ? 66
                                                                            : i == 4 ? 29
                                                                                     : 20)
                                                               : 1 + dice.below(23);

    Horse& horse = runner.horse;
    horse.name = std::string(dice.one(firstWords)) + ' ' + dice.one(secondWords);
    horse.mother = std::string(dice.one(firstWords)) + " Lady";
    horse.sex = dice.below(5) == 0 ? "F" : "M";
    horse.age = 3 + dice.below(4);
    horse.rating = (race.grade == 8 ? 120 : race.grade == 7 ? 100 : 80) + dice.below(20);
    horse.races = 3 + dice.below(20);
    horse.firsts = dice.below(4) + (race.grade == 8 ? 2 : 0);
    horse.seconds = dice.below(4);
    horse.period = '2' + PubF::CStr(40 + dice.below(20));
    horse.weight = 1050 + dice.below(100);
    horse.bestWeightFrom = horse.weight - 20;
    horse.bestWeightTo = horse.weight + 60;
    horse.starting = 65 + dice.below(30);
    horse.control = 65 + dice.below(30);
    horse.cornering = 70 + dice.below(30);

    const SpeedPower best = RunF::getMinMaxSpeedPower(race.distance);
    // Rivals stay below the best speeds for the distance: by 0 to 5 in grade 8, by 10 to 15 in
    // grade 7, and by 15 to 20 otherwise.
    const int behind = race.grade == 8 ? 0 : race.grade == 7 ? 10 : 15;
    horse.baseMaxSpeed = horse.maxSpeed = best.MaxSpeed - behind - dice.below(6);
    horse.baseMinSpeed = horse.minSpeed = best.MinSpeed - behind - dice.below(6);
    horse.distance = race.distance;
    horse.minDistance = std::max(1000, race.distance - 200);
    horse.maxDistance = std::min(2400, race.distance + 200);

    constexpr int firstPace[] = {70, 50, 30, 10}, thirdPace[] = {55, 62, 66, 74};
    constexpr const char* places[] = {"~1~2~3~", "~4~5~6~", "~7~8~9~", "~10~11~12~"};
    const int style = dice.below(4);
    // For style 0 with both draws 0 this is "704055", and horse.style becomes "170405599". Style 3
    // has a first pace of 6 to 10, hence the two-digit form.
    horse.baseStyle =
        PubF::twoDigits(firstPace[style] - dice.below(5)) + "40" + PubF::CStr(thirdPace[style] - dice.below(5));
    horse.style = PubF::CStr(style + 1) + horse.baseStyle + "99";
    horse.places = places[style];
    const int power = 3500 + 100 * style - dice.below(race.grade == 8 ? 30 : 60);
    horse.topSpeed = PubF::CStr(24 + dice.below(7)) + PubF::CStr(power);
    horse.turf = 2 + dice.below(2);
    horse.dirt = race.course == 3 ? 3 : 1 + dice.below(3);
    horse.rain = 1 + dice.below(3);
    horse.coat = 1 + dice.below(12);
    horse.mane = 1 + dice.below(3);
    horse.grade = race.grade - 4 + dice.below(2);
    return runner;
}

}  // namespace

RaceField raceField(World& world, std::int64_t meeting, int number) {
    Dice dice(meeting, number);
    const RaceF::Race race = RaceF::builtInRace(World::raceList(meeting), number);
    RaceField field;
    Runners<int> stalls;
    std::iota(stalls.begin(), stalls.end(), 0);
    for (int i = RaceF::gNoofRacingHorse; i > 1; --i) std::swap(stalls[i], stalls[1 + dice.below(i)]);
    for (int i = 1; i <= RaceF::gNoofRacingHorse; ++i) {
        // A rival whose name is already in the field is drawn again as a whole, which also moves
        // on the draws for those after him.
        do {
            field[i] = rival(dice, race);
        } while (std::any_of(field.begin(), field.begin() + i,
                             [&](const Runner& other) { return other.horse.name == field[i].horse.name; }));
        field[i].stall = stalls[i];
    }

    int place = field.count();
    for (const Player& player : world.players()) {
        for (const Horse& horse : player.stable) {
            if (horse.entryMeeting != meeting || horse.entryRace != number || place == 1) continue;
            // The entered horse keeps the stall of the rival it replaces, so the shuffled stalls
            // stay distinct. Once place is 1, further entries are passed over.
            Runner& runner = field[--place];
            runner.owner = player.id;
            runner.ownerName = player.name;
            runner.horse = horse;
            // The shirt has five numbers for each garment, the preset first, which is skipped
            // here: i = 4 reads shirt[6], the style of the sleeves.
            for (std::size_t i = 0; i < 12; ++i) runner.silks[i] = player.shirt[i / 4 * 5 + 1 + i % 4];
        }
    }
    return field;
}

int weather(std::int64_t meeting) {
    // Repeated values make a kind more likely: 2 fills five of the twelve places. Race number 0
    // gives the meeting a seed apart from those of its races, which count from 1.
    constexpr int kinds[] = {2, 2, 1, 3, 2, 4, 1, 2, 5, 2, 3, 6};
    return Dice(meeting, 0).one(kinds);
}

std::string raceSeed(std::int64_t meeting, int race) {
    // Fresh dice, so that asking for the digits does not disturb the draws of raceField(), though
    // both start from the same seed.
    Dice dice(meeting, race);
    std::string seed(100, '0');
    for (char& digit : seed) digit = static_cast<char>('0' + dice.below(10));
    return seed;
}

}  // namespace practice
