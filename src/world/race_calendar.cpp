/*
 * Copies the built-in races into the grids that the screens read, and names a race's grade. The
 * texts are taken in the language that is set during getRaceList(), so another language shows only
 * after another call.
 */
#include "world/race_calendar.h"

#include "frame/session.h"
#include "world/race_table.h"

namespace RaceF {

void getRaceList() {
    for (int group = 1; group < gRL_Count; ++group) {
        for (int number = 1; number <= gNoofRaceList; ++number) {
            const Race race = builtInRace(group, number);
            gRaceGroup[number] = group;
            gRaceNo[number] = number;
            gRaceNoofSec[group][number] = race.seconds;
            gRaceDesc[group][number] = race.name.in(PubF::gLang);
            gRaceDistance[group][number] = race.distance;
            gRaceLand[group][number] = race.course;
            gRaceRacecourse[group][number] = race.racecourse.in(PubF::gLang);
            gRaceLocation[group][number] = race.country;
            gRaceClass[group][number] = race.grade;
            gRaceInt[group][number] = race.international;
            gRaceActionPoint[group][number] = race.actionPoints;
            gRaceRegisterCredits[group][number] = race.fee;
            // The prizes follow from the fee: a fee of 500 pays 5000, 1000 and 500 to the first
            // three.
            gRaceFirstCredits[group][number] = 10 * race.fee;
            gRaceSecondCredits[group][number] = 2 * race.fee;
            gRaceThirdCredits[group][number] = race.fee;
            gRaceSeries[group][number] = race.series;
            gRaceCondition[group][number] = race.condition;
            gRaceWT[group][number] = race.weight;
        }
    }
}

// An international race is "INT" whatever its class. Classes other than 6 to 8 give an empty text.
std::string getClassStr(int lClass, int lInt) {
    if (lInt == 1) return "INT";
    return lClass == 6 ? "GIII" : lClass == 7 ? "GII" : lClass == 8 ? "GI" : "";
}

}  // namespace RaceF
