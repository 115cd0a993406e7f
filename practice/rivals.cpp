/*
 * Makes a fixed list of computer owners with their horses and careers from seeded dice, finds them
 * by id, and picks portraits for them and for players. The list is built once, at the first call
 * that needs it, and is only read afterwards, so pointers and references into it stay valid.
 * Position ties the data together: an owner's id gives his index in the list, and distance and
 * class give a horse's index in his stable.
 */
#include "rivals.h"

#include <algorithm>

#include "world/race_table.h"

namespace practice {
namespace {

constexpr std::int64_t firstRival = 250'000'001;
constexpr std::int64_t firstRivalHorse = 800'000'001;

constexpr const char* names[] = {
    "M Averdale",         "Tilly Croft",    "H Okonjo-Reed",   "The Lodge",       "P Vasterling",
    "Oakhurst & Co",      "S Minamori",     "Bella Corvo",     "J Threlkirk",     "Uncle Ferdy",
    "K Lamontre",         "Dr Penhallow",   "R Sandoz-Wee",    "Mrs Quillon",     "Ansel Brightwater",
    "Lowmead Stud",       "Wen Siu-Fallow", "Captain Orrery",  "Ines Valdemora",  "Two Oats Farm",
    "G Harrowgill",       "Noor Zafrani",   "Old Barnaby",     "Yuki Hoshigawa",  "Dottie Marlpit",
    "F Castellune",       "Tam Kwok-Alder", "Hedgerow Racing", "Lars Ekkervik",   "Priya Tamarind",
    "Colonel Fenwhistle", "Mina Solvay-Lo", "B Drummock",      "Saltmarsh Yard",  "Odile Ferrancy",
    "Ren Takamizu",       "Aunt Philippa",  "C Mbeki-Thorn",   "Gus Pellinger",   "Little Acre",
    "Vera Lindenau",      "Teo Marzapan",   "W Ashgrove-Yip",  "Night Mail Stud", "Hattie Rookwell",
    "Emeric Dovany",      "Suki Larkfield", "The Twins",       "A Nakhoda",       "Bram Oosterlee",
    "Mei Cloudesley",     "Rafa Quintalba", "Windlass Farm",   "Ida Summerhay",   "D Kilbrannock",
    "Jun Shirasawa",      "Parson Tuckett", "Lola Brisante",   "Ferry Lane Yard", "Otto Wexmuller"};

// One dice, seeded with the rival's number, supplies the values, so a draw added or moved changes
// what is drawn after it. This runs while rivals() fills its list, so it must call neither
// rivals() nor rival().
Owner madeRival(int number) {
    Dice dice("rival", number);
    Owner rival;
    rival.id = firstRival + number;
    rival.name = names[number];
    rival.vip = dice.between(3, 6);

    // Two colours that differ, on body, sleeves and cap alike.
    const int main = 1 + number % 23, second = 1 + (main + dice.between(3, 18)) % 23;
    // The second colour lies 4 to 19 steps past the main one in a circle of 23, so they cannot be
    // equal. Number 0 with a draw of 3 gives 1 and 5.
    rival.shirt = {0,    dice.below(66), main, second,         second, 0,      dice.below(29), second,
                   main, main,           0,    dice.below(20), main,   second, second};

    for (const int distance : bestDistances) {
        for (int raceClass = 6; raceClass <= 8; ++raceClass) {
            Horse& horse = rival.stable.emplace_back(horseOfClass(dice, distance, raceClass));
            // The new horse is already in the stable, hence the minus one. Each rival has 18
            // serials; more horses would take ids of the next rival. The first horse of number 2
            // gets 36.
            const int serial = number * 18 + static_cast<int>(rival.stable.size()) - 1;
            horse.id = horse.pedigree = firstRivalHorse + serial;
            horse.name = horseName(serial);
            horse.changeStyle(1 + (number + static_cast<int>(rival.stable.size())) % 4);  // all styles equally often
            horse.born = "2024/01/01 00:00:00";
            giveCareer(dice, horse);
        }
    }
    // This sets the number of races, on which the honours below depend, so it must come first.
    giveCareer(dice, rival, dice.between(400, 3000));
    rival.topTrainer = rival.races > 2400 ? dice.below(4) : 0;
    rival.topHorse = rival.races > 2000 ? dice.below(3) : 0;
    for (int& cups : rival.topCups) cups = dice.below(rival.races) > 1900;
    for (char series = '1'; series <= '9'; ++series)
        if (dice.below(12'000) < rival.races) rival.seriesWon += series;
    for (int& times : rival.fullWins) times = rival.races > 2000 && dice.chance(15);
    return rival;
}

}  // namespace

// For a player, this is the name of a picture that many players share. So nobody can find out his social id from it.
std::string portraitIdOf(World& world, std::int64_t ownerId) {
    if (const Player* player = world.player(ownerId))
        return player->socialId.empty() ? "" : portraitFor(player->socialId);
    return rival(ownerId) ? PubF::CStr(ownerId) : "";
}

// The rivals have the first portraits, and players share the rest.
std::string portraitFor(const std::string& id) {
    constexpr int forPlayers = 12;
    const auto name = [](std::int64_t number) { return "portrait_" + PubF::CStr(number); };
    // A rival's id gives his place in the list: 250000006 becomes portrait_5.
    if (const Owner* sitter = rival(PubF::ValInt64(id))) return name(sitter - rivals().data());
    // A name from the players' share comes back unchanged. Without this it would be drawn for like
    // a social id and could turn into another picture.
    for (int number = 0; number < forPlayers; ++number)
        if (id == name(std::ssize(rivals()) + number)) return id;
    return name(std::ssize(rivals()) + Dice(id).below(forPlayers));
}

void giveCareer(Dice& dice, Owner& owner, int races) {
    owner.races = races;
    owner.unplaced = races;
    // Each place takes 7 to 14 percent of the races, together 56 at most, so unplaced cannot fall
    // below zero. With 1,000 races, four draws of 100 leave 600.
    for (int* place : {&owner.firsts, &owner.seconds, &owner.thirds, &owner.fourths})
        owner.unplaced -= * place = races * dice.between(70, 140) / 1000;
    owner.winsG1 = owner.firsts * dice.between(25, 45) / 100;
    owner.winsG2 = owner.firsts * dice.between(25, 40) / 100;
    // The rest goes here, so the three grades add up to the firsts despite rounding.
    owner.winsG3 = owner.firsts - owner.winsG1 - owner.winsG2;
    owner.winsInternational = owner.winsG1 / 8;
    for (int number = 1; number <= 60; ++number) {
        // The chance of having won a race is races in 3,600, so 900 races give about a quarter of
        // the sixty.
        if (dice.below(3600) >= races) continue;
        const RaceF::Race race = RaceF::builtInRace(1, number);
        owner.racesWon[0] += PubF::twoDigits(number);
        ++(race.international ? owner.cupsInternational
           : race.grade == 8  ? owner.cupsG1
           : race.grade == 7  ? owner.cupsG2
                              : owner.cupsG3);
    }
}

const std::vector<Owner>& rivals() {
    static const std::vector<Owner> all = [] {
        std::vector<Owner> made;
        for (int number = 0; number < std::ssize(names); ++number) made.push_back(madeRival(number));
        return made;
    }();
    return all;
}

const Owner* rival(std::int64_t id) {
    const bool known = id >= firstRival && id < firstRival + std::ssize(names);
    return known ? &rivals()[static_cast<std::size_t>(id - firstRival)] : nullptr;
}

const Horse& horseFor(const Owner& rival, int bestDistance, int raceClass) {
    const auto distance = std::ranges::find(bestDistances, bestDistance) - bestDistances;
    // This relies on the order in which madeRival fills the stable: the third distance and class 7
    // give 2 * 3 + 7 - 6 = 7. The class must be 6 to 8. With an unknown distance the index lies
    // past the end, and at() throws.
    return rival.stable.at(static_cast<std::size_t>(distance * 3 + raceClass - 6));
}

const Owner* owner(World& world, std::int64_t id) {
    const Owner* found = rival(id);
    return found ? found : world.player(id);
}

}  // namespace practice
