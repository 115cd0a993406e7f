#include "horse.h"

#include <algorithm>

#include "frame/constants.h"
#include "frame/text_helpers.h"
#include "frame/utf8_hex.h"
#include "race/engine/runner_setup.h"

namespace practice {
namespace {

constexpr const char* firstWords[] = {
    "Copper",   "Silent",  "Golden",  "Misty",   "Brave",  "Northern", "Velvet",  "Rapid",  "Lucky", "Marble",
    "Sunday",   "Jolly",   "Crimson", "Harbour", "Winter", "Noble",    "Distant", "Salty",  "Paper", "Gentle",
    "Midnight", "Amber",   "Royal",   "Dusty",   "Autumn", "Bright",   "Cobalt",  "Daring", "Early", "Frosty",
    "Gallant",  "Hidden",  "Ivory",   "Jade",    "Kindly", "Lunar",    "Merry",   "Nimble", "Olive", "Proud",
    "Restless", "Saffron", "Tidal",   "Upland",  "Violet", "Wily",     "Yonder"};
constexpr const char* secondWords[] = {
    "Lantern", "Ferry",   "Compass", "Orchard", "Whistle", "Parade",  "Anchor",  "Bishop", "Kettle",
    "Thunder", "Postman", "Meadow",  "Captain", "Ribbon",  "Sparrow", "Almanac", "Bridge", "Fiddler",
    "Comet",   "Bargain", "Sextant", "Acorn",   "Ballad",  "Cricket", "Drummer", "Ember",  "Fable",
    "Garland", "Heron",   "Inkwell", "Juggler", "Kite",    "Lodger",  "Mariner", "Nutmeg", "Otter",
    "Pepper",  "Quarrel", "Riddle",  "Sonnet",  "Thimble", "Voyage",  "Walnut"};
constexpr const char* sires[] = {"Wendlecombe", "Pellbrook",     "Corvane",        "Tarn Hollow",
                                 "Marchgale",   "Stormvane",     "Windward Oath",  "Quarterdeck",
                                 "Brindlemoor", "Azure Cadence", "Inkwell Prince", "Royal Cursive"};

struct RecordWriter {
    std::string record;

    void operator()(const char*, const std::string& text) { record += PubF::gStrToUTF8(text) + PubF::gSep; }
    void operator()(const char*, std::int64_t number) { record += PubF::CStr(number) + PubF::gSep; }
};

}  // namespace

std::string Horse::record() const {
    RecordWriter writer;
    const_cast<Horse*>(this)->keep(writer);  // which only reads
    return writer.record;
}

// By how well it is trained and how strongly it finishes.
int Horse::condition() const {
    const auto share = [](int part, int whole) { return std::clamp(float(part) / float(whole), 0.0f, 1.0f); };
    const int finish = PubF::ValInt(topSpeed.substr(0, 2)), power = PubF::ValInt(PubF::Right(topSpeed, 4));
    const int mostPower = 3400 + 100 * PubF::ValInt(style.substr(0, 1));
    const float speed =
        0.7f * share(50 + maxSpeed + minSpeed - baseMaxSpeed - baseMinSpeed, 50) + 0.3f * share(finish - 10, 20);
    const float sum = speed + share(300 + power - mostPower, 300);
    return sum >= 2 ? 1 : sum >= 1.6f ? 2 : sum >= 1.2f ? 3 : sum >= 0.8f ? 4 : 5;
}

std::string horseName(int number) {
    // The lengths of the two lists share no factor, so a pair comes back only after all the others.
    const auto n = static_cast<std::size_t>(number);
    return std::string(firstWords[n % std::size(firstWords)]) + ' ' + secondWords[n % std::size(secondWords)];
}

int bestDistanceFor(int raceDistance) {
    return raceDistance == 1650 ? 1600 : raceDistance == 2200 ? 2400 : std::max(raceDistance, 1200);
}

int maneFor(int coat, bool pale) {
    enum { black = 1, brown, chestnut, grey, flaxen };
    switch (coat) {
        case 4:
        case 10:
        case 24:
            return pale ? flaxen : chestnut;
        case 5:
        case 17:
            return brown;
        case 8:
        case 12:
            return pale ? grey : black;
        case 9:
        case 23:
            return grey;
        case 13:
        case 18:
        case 22:
            return flaxen;
        default:
            return black;
    }
}

Horse horseOfClass(Dice& dice, int bestDistance, int raceClass) {
    Horse horse;
    horse.father = dice.one(sires);
    horse.mother = std::string(dice.one(firstWords)) + " Lady";
    horse.sex = dice.chance(25) ? "F" : "M";
    horse.age = dice.between(3, 6);
    horse.ageCount = dice.below(120);
    horse.rating = (raceClass == 8 ? 115 : raceClass == 7 ? 90 : 60) + dice.below(20);
    horse.period = PubF::CStr(dice.between(1, 3) * 100 + dice.between(40, 59));
    horse.weight = dice.between(1050, 1149);
    horse.bestWeightFrom = horse.weight - 20;
    horse.bestWeightTo = horse.weight + 60;
    for (int* ability : {&horse.starting, &horse.control, &horse.cornering})
        *ability = 50 + 12 * (raceClass - 6) + dice.below(26);
    horse.breeding = dice.between(30, 90);
    horse.stamina = horse.baseStamina = 10;

    const SpeedPower best = RunF::getMinMaxSpeedPower(bestDistance);
    const int behind = raceClass == 8 ? 0 : raceClass == 7 ? 15 : 20;
    horse.baseMaxSpeed = horse.maxSpeed = best.MaxSpeed - behind - dice.below(6);
    horse.baseMinSpeed = horse.minSpeed = best.MinSpeed - behind - dice.below(6);
    horse.distance = bestDistance;
    horse.minDistance = std::max(1000, bestDistance - 200);
    horse.maxDistance = std::min(2400, bestDistance + 200);

    constexpr int firstPace[] = {70, 50, 30, 10}, thirdPace[] = {55, 62, 66, 74};
    constexpr const char* places[] = {"~1~2~3~", "~4~5~6~", "~7~8~9~", "~10~11~12~"};
    const int style = dice.below(4);
    horse.baseStyle = PubF::twoDigits(firstPace[style] - dice.below(5)) + "40";
    horse.baseStyle += PubF::CStr(thirdPace[style] - dice.below(5));
    horse.style = PubF::CStr(style + 1) + horse.baseStyle;
    horse.places = places[style];
    horse.topSpeed = PubF::CStr(30 - 2 * (8 - raceClass) - dice.below(3));
    horse.topSpeed += PubF::CStr(3500 + 100 * style - 5 * behind / 2 - dice.below(36));

    horse.turf = dice.between(2, 3);
    horse.dirt = dice.between(1, 3);
    horse.rain = dice.between(1, 3);
    horse.coat = dice.between(1, 12);
    horse.mane = maneFor(horse.coat, dice.below(2) == 0);
    horse.grade = raceClass - 4 + dice.below(3);
    horse.gradePercent = horse.grade == 6 ? 0 : dice.below(100);
    return horse;
}

std::array<int, 2> timeGallop(Horse& horse, Dice& dice) {
    const int last = 215'000 / std::max(horse.maxSpeed, 500) + dice.below(6);
    const int whole = last + 345'000 / std::max(horse.minSpeed, 500) + dice.below(10);
    if (horse.trainingTime2 == 0 || whole < horse.trainingTime2) {
        horse.trainingTime1 = last;
        horse.trainingTime2 = whole;
    }
    return {last, whole};
}

void giveCareer(Dice& dice, Horse& horse) {
    const int raceClass = horse.rating >= 105 ? 8 : horse.rating >= 85 ? 7 : 6;
    horse.trainings1 = 1 + horse.ageCount % 5;
    horse.trainings2 = horse.ageCount % 7;
    Dice stopwatch("gallop", horse.ageCount, horse.rating);
    timeGallop(horse, stopwatch);
    int* const places[] = {&horse.firsts, &horse.seconds, &horse.thirds, &horse.fourths, &horse.unplaced};
    const int races = 3 * (horse.age - 2) + 3 * (raceClass - 6) + dice.below(8);
    for (horse.races = 0; horse.races < races; ++horse.races) {
        // It won its way up through the classes.
        const bool step = horse.races < raceClass - 6 || (raceClass == 8 && horse.races == races / 2);
        const int place = step ? 1 : 1 + dice.below(dice.between(5, 12));
        ++*places[std::min(place, 5) - 1];
        horse.lastResults = (place > 9 ? "X" : PubF::CStr(place)) + horse.lastResults.substr(0, 9);
        const int runIn = std::min(6 + horse.races, raceClass);
        if (place == 1) ++(runIn == 8 ? horse.winsG1 : runIn == 7 ? horse.winsG2 : horse.winsG3);
        horse.prizeMoney += (runIn == 8 ? 50 : runIn == 7 ? 10 : 6) * (place == 1 ? 10 : std::max(0, 4 - place));
    }
}

Horse newcomer(int which, std::int64_t id, PubF::DateTime now) {
    Horse horse;
    horse.id = id;
    horse.pedigree = id;
    horse.born = PubF::DateToStr(now - std::chrono::days(365 * 3));
    horse.weight = 1080;
    horse.bestWeightFrom = 1050;
    horse.bestWeightTo = 1150;
    horse.stamina = horse.baseStamina = 10;
    horse.turf = 3;
    horse.rain = 2;
    switch (which) {
        case 0:
            horse.name = "Morning Post";
            horse.father = "Stormvane";
            horse.mother = "Letterbox Lady";
            horse.period = "130";
            horse.rating = 62;
            horse.starting = 74;
            horse.control = 55;
            horse.cornering = 60;
            horse.breeding = 40;
            horse.baseMaxSpeed = 952;
            horse.baseMinSpeed = 702;
            horse.topSpeed = "273460";
            horse.distance = 1200;
            horse.minDistance = 1000;
            horse.maxDistance = 1400;
            horse.style = "1684053";
            horse.baseStyle = "684053";
            horse.places = "~1~2~3~";
            horse.goodTurf = "112";
            horse.goodStyles = "1";
            horse.dirt = 2;
            horse.coat = 3;
            horse.mane = 1;
            horse.grade = 2;
            horse.gradePercent = 40;
            break;
        case 1:
            horse.name = "Quiet Harbour";
            horse.father = "Tidemark Boy";
            horse.mother = "Still Water";
            horse.sex = "F";
            horse.period = "240";
            horse.rating = 58;
            horse.starting = 60;
            horse.control = 72;
            horse.cornering = 66;
            horse.breeding = 70;
            horse.baseMaxSpeed = 940;
            horse.baseMinSpeed = 690;
            horse.topSpeed = "273560";
            horse.distance = 1600;
            horse.minDistance = 1400;
            horse.maxDistance = 1800;
            horse.style = "2484060";
            horse.baseStyle = "484060";
            horse.places = "~4~5~6~";
            horse.goodTurf = "116";
            horse.goodStyles = "2";
            horse.dirt = 1;
            horse.coat = 7;
            horse.mane = 1;
            horse.grade = 3;
            horse.gradePercent = 10;
            break;
        default:
            horse.name = "Late Extra";
            horse.father = "Dune Scholar";
            horse.mother = "Evening Edition";
            horse.period = "350";
            horse.rating = 55;
            horse.starting = 48;
            horse.control = 64;
            horse.cornering = 70;
            horse.breeding = 45;
            horse.baseMaxSpeed = 936;
            horse.baseMinSpeed = 686;
            horse.topSpeed = "273610";
            horse.distance = 2000;
            horse.minDistance = 1800;
            horse.maxDistance = 2400;
            horse.style = "4084072";
            horse.baseStyle = "084072";
            horse.places = "~10~11~12~";
            horse.goodDirt = "318";
            horse.goodStyles = "4";
            horse.dirt = 3;
            horse.coat = 1;
            horse.mane = 1;
            horse.grade = 2;
            horse.gradePercent = 80;
            break;
    }
    // Young horses have something to learn: training leads up to the base values. The third is not fit to race yet.
    horse.maxSpeed = horse.baseMaxSpeed - (which < 2 ? 4 : 9);
    horse.minSpeed = horse.baseMinSpeed - (which < 2 ? 4 : 8);
    return horse;
}

}  // namespace practice
