/*
 * Converts between a style's places and their entry in kRunningStyles, and works out a horse's
 * values for a retry. ChangeRunningMethod writes the new style's power and places into the
 * defaults too, and RetryAddFlag then derives the current values from those defaults. In the other
 * order, the gains in power and places would be based on the old style. RetryAddFlag also needs
 * the speeds of the fastest runner, which measureSpeedSpread must have set before.
 */
#include "zuva/levels/running_styles.h"

#include <algorithm>

#include "world/runners.h"
#include "zuva/levels/fields.h"
#include "zuva/levels/level_update.h"

namespace ZuvaRaceCardF {

using namespace PubF;
using namespace RaceF;
using ZuvaRaceF::gZRD_Default_RunningMethodPos;
using ZuvaRaceF::gZRD_RunningMethodPos;

int styleDigit(std::string_view lRunningMethod) {
    const int digit = lRunningMethod.empty() ? 0 : lRunningMethod[0] - '0';
    return digit >= 1 && digit <= 4 ? digit : 0;
}

int topPowerOf(std::string_view topSpeed) {
    return std::clamp(ValInt(Right(topSpeed, 4)), -9999, 9999);  // a text such as "9e99" would be a huge number
}

int getRunningMethodPosToNo(std::string_view lRunningMethod, std::string_view lRunningMethodPos) {
    const int style = styleDigit(lRunningMethod);
    const int entry = style == 0 ? -1 : InArray(kRunningStyles[style].places, lRunningMethodPos);
    return entry < 0 ? 5 : entry + 1;
}

std::string getNoToRunningMethodPos(std::string_view lRunningMethod, int lNo) {
    return kRunningStyles[styleDigit(lRunningMethod)].places[lNo >= 1 && lNo <= 4 ? lNo - 1 : 4];
}

std::string placesOnRetry(int horse, int retries) {
    const std::string& method = gRAC_HOR_RunningMethod[horse];
    const int entry = getRunningMethodPosToNo(method, gZRD_Default_RunningMethodPos[horse]);
    // For style 2 with the default "~3~4~", the entry is 3. Two retries lead to entry 1,
    // "~3~4~5~6~", and further ones stay there.
    return getNoToRunningMethodPos(method, std::max(entry - retries, 1));
}

void ChangeRunningMethod(int lHorseNo) {
    const int h = lHorseNo, style = RunV.gRacRetryRunningMethod;
    if (h < 1 || style < 1 || style > 4) return;
    const std::string old = std::exchange(gRAC_HOR_RunningMethod[h], kRunningStyles[style].text);
    if (const int before = styleDigit(old); before != 0 && before != style) {
        // One step of style is worth 100 points of power, like the steps between the limits in the
        // table. From style 1 to 3, "303400" becomes "303600".
        for (auto* texts : {&gRAC_HOR_TopSpeed, &gRAC_HOR_Default_TopSpeed})
            (*texts)[h] = "30" + CStr(topPowerOf((*texts)[h]) + 100 * (style - before));
    }
    // The entry is looked up under the old style, because the new style's table holds other
    // places. "~1~2~" is entry 3 of style 1 and becomes "~6~7~8~" in style 3.
    const int entry = getRunningMethodPosToNo(old, gZRD_Default_RunningMethodPos[h]);
    gZRD_RunningMethodPos[h] = gZRD_Default_RunningMethodPos[h] =
        getNoToRunningMethodPos(kRunningStyles[style].text, entry);
}

void RetryAddFlag(int lHorseNo, int lRetryTime) {
    const int h = lHorseNo;
    const int retries = std::clamp(lRetryTime, 0, 10000);  // in a replay, the number comes from another player

    int& least = gRAC_HOR_MinSpeed[h] = gRAC_HOR_Default_MinSpeed[h];
    int& most = gRAC_HOR_MaxSpeed[h] = gRAC_HOR_Default_MaxSpeed[h];
    // The minimum rises first, then the maximum, up to those of the fastest runner. From 60 and 70
    // towards 62 and 71, three retries reach both, and a fourth adds nothing.
    for (int retry = 0; retry < retries; ++retry) {
        if (least < ZuvaMainF::gRacMaxMinSpeed)
            ++least;
        else if (most < ZuvaMainF::gRacMaxMaxSpeed)
            ++most;
    }

    const std::string method = gRAC_HOR_RunningMethod[h];
    const int power =
        std::min(kRunningStyles[styleDigit(method)].topPower, topPowerOf(gRAC_HOR_Default_TopSpeed[h]) + 3 * retries);
    // The padding keeps the power four digits long, because topPowerOf reads the last four
    // characters.
    gRAC_HOR_TopSpeed[h] = "30" + Right("0000" + CStr(power), 4);

    gZRD_RunningMethodPos[h] = placesOnRetry(h, retries);

    // The ability is limited before the addition too, so a huge default cannot overflow the sum.
    // From 88, two retries give 98 and three give 100.
    const auto boosted = [retries](int ability) { return std::min(std::min(ability, 100) + 5 * retries, 100); };
    gRAC_HOR_Starting[h] = boosted(gRAC_HOR_Default_Starting[h]);
    gRAC_HOR_TurnRound[h] = boosted(gRAC_HOR_Default_TurnRound[h]);
    gRAC_HOR_Control[h] = boosted(gRAC_HOR_Default_Control[h]);
}

}  // namespace ZuvaRaceCardF
