/*
 * Applies the server's correction text to the selected level and its runners, then measures the
 * spread of speeds. One FieldReader passes through the helpers, so the order of their reads is the
 * format of the text, and a field added or moved shifts what follows. The spread is measured even
 * when nothing was corrected, because RetryAddFlag takes its ceilings from it.
 */
#include "zuva/levels/level_update.h"

#include <algorithm>

#include "frame/constants.h"
#include "net/field_reader.h"
#include "world/runners.h"
#include "zuva/levels/fields.h"

namespace ZuvaMainF {
namespace {

using namespace PubF;
using namespace RaceF;
using namespace ZuvaRaceF;
using NetProcessF::FieldReader;

void updateLevel(FieldReader& read, int level) {
    read(gZRA_EasyMode[level], gZRA_EasyModeResultNo[level], gZRA_RaceHint[level], gZRA_Condition[level],
         gZRA_Youtube[level], gZRA_UpdateDateTime[level]);
}

void updateRunner(FieldReader& read, int horse) {
    read(gRAC_HOR_ComStarting[horse], gRAC_HOR_Starting[horse], gRAC_HOR_Control[horse], gRAC_HOR_TurnRound[horse]);
    gRAC_HOR_MinSpeed[horse] = heldSpeed(read.whole());
    gRAC_HOR_MaxSpeed[horse] = heldSpeed(read.whole());
    read(gRAC_HOR_TopSpeed[horse], gRAC_HOR_RunningMethod[horse], gZRD_RunningMethodPos[horse], gZRD_GoodRM[horse],
         gRAC_HOR_Green[horse], gRAC_HOR_Dirt[horse], gRAC_HOR_Rain[horse]);
    for (int section = 1; section <= 5; ++section) read(gZRD_Adj[section][horse]);
    read(gZRD_Track[horse]);
    keepAsDefault(horse);
}

}  // namespace

void ZuvaRaceDetail_Update() {
    const Fields update = getData2(gZRA_UpdateStr[gSelectZuvaLevel], gSep);
    FieldReader read{update};
    if (read.yes()) updateLevel(read, gSelectZuvaLevel);
    if (read.yes()) {
        for (int left = read.whole(); left > 0; --left) {
            const int horse = read.whole();
            // The number becomes an index into the runner tables, so one without a runner ends the
            // list. Corrections read before it stay in force.
            if (horse < 1 || horse > gNoofRacingHorse) break;
            updateRunner(read, horse);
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
        // A sum of 0 stands for "none taken yet", so the first runner sets both ends. On a tie the
        // earlier runner stays.
        if (const int slowest = gRacMinMinSpeed + gRacMinMaxSpeed; slowest == 0 || least + most < slowest) {
            gRacMinMinSpeed = least;
            gRacMinMaxSpeed = most;
        }
        if (const int fastest = gRacMaxMinSpeed + gRacMaxMaxSpeed; fastest == 0 || least + most > fastest) {
            gRacMaxMinSpeed = least;
            gRacMaxMaxSpeed = most;
        }
    }
    // With 50 and 60 for the slowest and 70 and 90 for the fastest, this is (160 - 110) / 10 = 5.
    gRacAddSpeedFlag = std::max((gRacMaxMaxSpeed + gRacMaxMinSpeed - gRacMinMinSpeed - gRacMinMaxSpeed) / 10, 1);
}

}  // namespace ZuvaMainF
