#include "zuva/levels/level_update.h"

#include <algorithm>

#include "frame/constants.h"
#include "world/runners.h"
#include "zuva/levels/fields.h"

namespace ZuvaMainF {
namespace {

using namespace PubF;
using namespace RaceF;
using namespace ZuvaRaceF;

// Hands out the fields of an update one after the other.
struct Update {
    Fields fields;
    int next = 0;

    int number() { return ArrayInt(fields, next++); }
    int speed() { return heldSpeed(number()); }
    std::string text() { return ArrayStr(fields, next++); }
};

void updateLevel(Update& update, int level) {
    gZRA_EasyMode[level] = update.number();
    gZRA_EasyModeResultNo[level] = update.number();
    gZRA_RaceHint[level] = update.number();
    gZRA_Condition[level] = update.text();
    gZRA_Youtube[level] = update.text();
    gZRA_UpdateDateTime[level] = update.text();
}

void updateRunner(Update& update, int horse) {
    gRAC_HOR_ComStarting[horse] = update.number();
    gRAC_HOR_Starting[horse] = update.number();
    gRAC_HOR_Control[horse] = update.number();
    gRAC_HOR_TurnRound[horse] = update.number();
    gRAC_HOR_MinSpeed[horse] = update.speed();
    gRAC_HOR_MaxSpeed[horse] = update.speed();
    gRAC_HOR_TopSpeed[horse] = update.text();
    gRAC_HOR_RunningMethod[horse] = update.text();
    gZRD_RunningMethodPos[horse] = update.text();
    gZRD_GoodRM[horse] = update.text();
    gRAC_HOR_Green[horse] = update.number();
    gRAC_HOR_Dirt[horse] = update.number();
    gRAC_HOR_Rain[horse] = update.number();
    for (int section = 1; section <= 5; ++section) gZRD_Adj[section][horse] = update.number();
    gZRD_Track[horse] = update.number();
    keepAsDefault(horse);
}

}  // namespace

void ZuvaRaceDetail_Update() {
    Update update{getData2(gZRA_UpdateStr[gSelectZuvaLevel], gSep)};
    if (update.text() == "Y") updateLevel(update, gSelectZuvaLevel);
    if (update.text() == "Y") {
        for (int left = update.number(); left > 0; --left) {
            const int horse = update.number();
            if (horse < 1 || horse > gNoofRacingHorse) break;
            updateRunner(update, horse);
        }
    }
    measureSpeedSpread();
}

int heldSpeed(int speed) {
    return std::clamp(speed, -10000, 10000);
}

void measureSpeedSpread() {
    gRacMinMinSpeed = gRacMinMaxSpeed = gRacMaxMinSpeed = gRacMaxMaxSpeed = 0;
    for (int horse = 1; horse <= gNoofRacingHorse; ++horse) {
        const int least = heldSpeed(gRAC_HOR_MinSpeed[horse]), most = heldSpeed(gRAC_HOR_MaxSpeed[horse]);
        if (const int slowest = gRacMinMinSpeed + gRacMinMaxSpeed; slowest == 0 || least + most < slowest) {
            gRacMinMinSpeed = least;
            gRacMinMaxSpeed = most;
        }
        if (const int fastest = gRacMaxMinSpeed + gRacMaxMaxSpeed; fastest == 0 || least + most > fastest) {
            gRacMaxMinSpeed = least;
            gRacMaxMaxSpeed = most;
        }
    }
    gRacAddSpeedFlag = std::max((gRacMaxMaxSpeed + gRacMaxMinSpeed - gRacMinMinSpeed - gRacMinMaxSpeed) / 10, 1);
}

}  // namespace ZuvaMainF
