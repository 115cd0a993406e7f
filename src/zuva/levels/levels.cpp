#include "zuva/levels/levels.h"

#include <random>
#include <string_view>

#include "frame/session.h"

namespace ZuvaRaceF {
namespace {

// The rider gets less help in later levels. First the markers at the gate become faster. Then the horse no longer keeps
// the pace that he has chosen, so he has to push and hold it all the time. In the end, he no longer sees the rhythm for
// the whip. Level 17 already lets him try to ride without a kept pace.
int hintOf(int level) {
    if (level <= 3) return 4;
    if (level <= 19 && level != 17) return 3;
    return level <= 28 ? 1 : 0;
}

std::string videoOf(const Level& race) {
    constexpr std::string_view signs = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_";
    std::minstd_rand dice(race.field * 7919);
    std::string id;
    while (id.size() < 11) id += signs[dice() % signs.size()];
    return id;
}

}  // namespace

void getZuva_RaceList() {
    for (int level = 1; level <= kLevels; ++level) {
        const Level& race = builtInLevel(level);
        gZRA_ZRD_No[level] = race.field;
        gZRA_Year[level] = race.year;
        gZRA_Desc[level] = race.name.in(PubF::gLang);
        gZRA_Distance[level] = race.distance;
        gZRA_Land[level] = race.land;
        gZRA_Class[level] = race.grade;
        gZRA_INT[level] = race.international;
        gZRA_Weather[level] = race.weather;
        gZRA_Racecourse[level] = race.racecourse.name.in(PubF::gLang);
        gZRA_Region[level] = race.racecourse.country;
        gZRA_EasyMode[level] = race.easing;
        gZRA_EasyModeResultNo[level] = race.easing > 0 ? 12 : 0;
        gZRA_RaceHint[level] = hintOf(level);
        gZRA_Condition[level] = race.missions;
        gZRA_Youtube[level] = videoOf(race);
        gZRA_UpdateDateTime[level] = race.tuned;
    }
}

}  // namespace ZuvaRaceF
