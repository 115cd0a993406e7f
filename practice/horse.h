// A racehorse of the practice world.
#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "dice.h"
#include "frame/dates.h"

namespace practice {

struct Horse {
    std::int64_t id = 0;
    std::string name;
    std::int64_t entryMeeting = 0;  // the race that it is entered in, 0: none
    int entryRace = 0;
    int entryJockey = 0;
    std::int64_t lastMeeting = 0;
    int lastRace = 0;
    int rating = 0;
    int age = 3;
    int ageCount = 0;  // 120 make a year
    int races = 0;
    std::string sex = "M";
    std::string period;  // "130": matures early (1), normally (2) or late (3); declines after 30 races at the latest
    int weight = 0, bestWeightFrom = 0, bestWeightTo = 0;
    int starting = 0, control = 0, cornering = 0, breeding = 0;          // 0 to 100
    int maxSpeed = 0, baseMaxSpeed = 0, minSpeed = 0, baseMinSpeed = 0;  // cm in 8 ticks
    std::string topSpeed;                                                // finishing speed and top power: "273480"
    int stamina = 0, baseStamina = 0;
    int distance = 0, minDistance = 0, maxDistance = 0;  // metres
    std::string style;      // 1 front runner to 4 closer, and the pace of its first three phases in per cent: "1704055"
    std::string baseStyle;  // the paces alone
    std::string places;     // its favourite places in the field: "~3~4~5~"
    std::string goodTurf, goodDirt, goodRaces, goodStyles;
    int turf = 0, dirt = 0, rain = 0;  // 0 to 3
    int coat = 1, mane = 1;
    int saddle = 1, rein = 1, blinkers = 1, horseshoe = 1;
    int saddleCap = 3, reinCap = 3, blinkersCap = 3, horseshoeCap = 3;
    std::string bodyMark;
    int markColor1 = 0, markColor2 = 0, pattern = 0, patternColor = 0, lineColor = 0;
    std::string father, mother;
    int training = 0, trainings1 = 0, trainings2 = 0, specialTraining = 0;
    std::int64_t trainingMeeting = 0;
    int trainingRace = 0;
    int trainingTime1 = 0, trainingTime2 = 0;
    std::string comment;
    int grade = 0, gradePercent = 0;  // stars, and how many per cent of the next one
    std::int64_t seriesMeeting = 0;
    std::string seriesRecord;
    int seriesPoints = 0;
    int winsInternational = 0, winsG1 = 0, winsG2 = 0, winsG3 = 0;
    int firsts = 0, seconds = 0, thirds = 0, fourths = 0, unplaced = 0;
    std::int64_t prizeMoney = 0;
    int cupsInternational = 0, cupsG1 = 0, cupsG2 = 0, cupsG3 = 0;
    std::string lastResults;
    std::string cups1, cups2, cups3, cups4, specialCups1, specialCups2, specialCups3, specialCups4;
    std::string kingEntry;
    int ranDerby = 0;  // the meeting in which it ran the Derby, 0: never
    int periodFood = 0;
    std::string jockeyTime;
    int zuvaFirsts = 0, zuvaSeconds = 0, zuvaThirds = 0, zuvaFourths = 0, zuvaUnplaced = 0, zuvaRaces = 0;
    std::string zuvaReduced = "32434";  // missing bars of speed, power, start, cornering and temper
    std::string born;
    int mayBreed = 0;
    std::int64_t pedigree = 0;
    std::int64_t coinChampionship = 0;
    std::string skill;
    int transferred = 0;
    int status = 0;

    // The order is that of the horse record: 113 fields.
    template <class Notes>
    void keep(Notes& notes);

    int condition() const;    // 1 the best to 5; it races at 1 and 2
    int styleNumber() const;  // 1 front runner to 4 closer
    void changeStyle(int number);
    void align();                       // lets it like four places in the field instead of three
    void changeDistance(int metres);    // it gets as good over the new distance as over the old
    void moveSpeeds(int from, int to);  // changes the speeds as a change of the best distance would
    // Adapts a horse from an old file to the present rules. A second call changes nothing.
    void followTheRules();
    std::string record() const;  // as the servers send it

    bool operator==(const Horse&) const = default;
};

// Lets the horse gallop 1200 m and returns its times for the last 400 m and for the whole, in tenths of a second. The
// horse's record keeps its best times.
std::array<int, 2> timeGallop(Horse& horse, Dice& dice);

// A sound young horse for a new stable; `which` 0 to 2 gives three that differ in style and distance.
Horse newcomer(int which, std::int64_t id, PubF::DateTime now);

inline constexpr int bestDistances[] = {1200, 1400, 1600, 1800, 2000, 2400};
int bestDistanceFor(int raceDistance);

// A trained horse without name, number and record, good enough for races of that class: 6 is grade three, 8 is grade
// one.
Horse horseOfClass(Dice& dice, int bestDistance, int raceClass);
void giveCareer(Dice& dice, Horse& horse);  // makes up past races and wins that fit its rating

// The first names are for the horses of rivals and champions, the next for those that players draw, and the last for
// forebears. No name is in two of these groups, so a drawn horse never meets a rival's horse of the same name.
inline constexpr int firstOwnName = 47 * 43, ownNames = 47 * 41, firstOldName = firstOwnName + ownNames;
std::string horseName(int number);
std::string nameIn(std::int64_t language, const std::string& name);  // for these, and for a new stable's three horses

template <class Notes>
void Horse::keep(Notes& notes) {
    notes("id", id);
    notes("name", name);
    notes("entry_meeting", entryMeeting);
    notes("entry_race", entryRace);
    notes("entry_jockey", entryJockey);
    notes("last_meeting", lastMeeting);
    notes("last_race", lastRace);
    notes("rating", rating);
    notes("age", age);
    notes("age_count", ageCount);
    notes("races", races);
    notes("sex", sex);
    notes("period", period);
    notes("weight", weight);
    notes("best_weight_from", bestWeightFrom);
    notes("best_weight_to", bestWeightTo);
    notes("starting", starting);
    notes("control", control);
    notes("cornering", cornering);
    notes("breeding", breeding);
    notes("max_speed", maxSpeed);
    notes("base_max_speed", baseMaxSpeed);
    notes("min_speed", minSpeed);
    notes("base_min_speed", baseMinSpeed);
    notes("top_speed", topSpeed);
    notes("stamina", stamina);
    notes("base_stamina", baseStamina);
    notes("distance", distance);
    notes("min_distance", minDistance);
    notes("max_distance", maxDistance);
    notes("style", style);
    notes("base_style", baseStyle);
    notes("places", places);
    notes("good_turf", goodTurf);
    notes("good_dirt", goodDirt);
    notes("good_races", goodRaces);
    notes("good_styles", goodStyles);
    notes("turf", turf);
    notes("dirt", dirt);
    notes("rain", rain);
    notes("coat", coat);
    notes("mane", mane);
    notes("saddle", saddle);
    notes("rein", rein);
    notes("blinkers", blinkers);
    notes("horseshoe", horseshoe);
    notes("saddle_cap", saddleCap);
    notes("rein_cap", reinCap);
    notes("blinkers_cap", blinkersCap);
    notes("horseshoe_cap", horseshoeCap);
    notes("body_mark", bodyMark);
    notes("mark_color_1", markColor1);
    notes("mark_color_2", markColor2);
    notes("pattern", pattern);
    notes("pattern_color", patternColor);
    notes("line_color", lineColor);
    notes("father", father);
    notes("mother", mother);
    notes("training", training);
    notes("trainings_1", trainings1);
    notes("trainings_2", trainings2);
    notes("special_training", specialTraining);
    notes("training_meeting", trainingMeeting);
    notes("training_race", trainingRace);
    notes("training_time_1", trainingTime1);
    notes("training_time_2", trainingTime2);
    notes("comment", comment);
    notes("grade", grade);
    notes("grade_percent", gradePercent);
    notes("series_meeting", seriesMeeting);
    notes("series_record", seriesRecord);
    notes("series_points", seriesPoints);
    notes("wins_international", winsInternational);
    notes("wins_g1", winsG1);
    notes("wins_g2", winsG2);
    notes("wins_g3", winsG3);
    notes("firsts", firsts);
    notes("seconds", seconds);
    notes("thirds", thirds);
    notes("fourths", fourths);
    notes("unplaced", unplaced);
    notes("prize_money", prizeMoney);
    notes("cups_international", cupsInternational);
    notes("cups_g1", cupsG1);
    notes("cups_g2", cupsG2);
    notes("cups_g3", cupsG3);
    notes("last_results", lastResults);
    notes("cups_1", cups1);
    notes("cups_2", cups2);
    notes("cups_3", cups3);
    notes("cups_4", cups4);
    notes("special_cups_1", specialCups1);
    notes("special_cups_2", specialCups2);
    notes("special_cups_3", specialCups3);
    notes("special_cups_4", specialCups4);
    notes("king_entry", kingEntry);
    notes("ran_derby", ranDerby);
    notes("period_food", periodFood);
    notes("jockey_time", jockeyTime);
    notes("zuva_firsts", zuvaFirsts);
    notes("zuva_seconds", zuvaSeconds);
    notes("zuva_thirds", zuvaThirds);
    notes("zuva_fourths", zuvaFourths);
    notes("zuva_unplaced", zuvaUnplaced);
    notes("zuva_races", zuvaRaces);
    notes("zuva_reduced", zuvaReduced);
    notes("born", born);
    notes("may_breed", mayBreed);
    notes("pedigree", pedigree);
    notes("coin_championship", coinChampionship);
    notes("skill", skill);
    notes("transferred", transferred);
    notes("status", status);
}

}  // namespace practice
