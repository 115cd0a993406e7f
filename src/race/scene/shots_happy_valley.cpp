// The shots of Happy Valley. A row reads: number, {distance, offset, view, look-at offset}, seconds.
#include "race/engine/course.h"
#include "race/scene/camera_director.h"

namespace {

constexpr glm::vec3 overStands{22314.91f, 5000, -4684.104f};
constexpr float cut = 0;

}  // namespace

void CameraDirector::getHVViewerCam(const RaceClock& clock) {
    const float hor = followLeader(RunV.gRunHVPartDistance[14]);
    lCCHorVer = std::min(lCCHorVer, 1000.0f);
    if (!openHappyValley(hor)) filmHappyValley(hor, clock.lLast400 || clock.lFinishRace);
    placeCamera();
}

bool CameraDirector::openHappyValley(float hor) {
    const auto& part = RunV.gRunHVPartDistance;
    const float distance = RunV.gRacDistance;
    const float chuteEnd = distance == 1000 ? part[12] : distance == 2400 ? part[2] : -1;  // both start in the same one
    if (hor <= chuteEnd && hor < 500) {
        take({1, {3500, {-990, 440, 0}, 30}, cut}, overStands);
    } else if (hor <= chuteEnd) {
        take({121, {3000, {250, 340, -400}, 35, lCCTarget.lookOffset}, 2}, overStands);
    } else if (distance == 1200 && hor < 500) {
        take({1, {2000, {-200, 540, 200}, 30}, cut}, overStands);
    } else if (distance == 1200 && hor <= part[9]) {
        take({12, {2500, {700, 500, 0}, 30}, 3}, overStands);
    } else if (distance == 1650 && hor < 10000) {
        take({1, {4000, {1000, -270, 0}, 35, {0, 250, 0}}, cut}, overStands);
    } else if (distance == 1800 && hor < 10000) {
        take({1, {3500, {1000, -170, 0}, 35, {0, 250, 0}}, cut}, overStands);
    } else if (distance == 2200 && hor < 8000) {
        take({1, {4000, {-700, 0, 0}, 30}, cut}, {-9446.789f, 3331.364f, 27418.98f});
    } else {
        return false;
    }
    return true;
}

void CameraDirector::filmHappyValley(float hor, bool skipped) {
    if (hor > RunF::post()) {  // the picture stays as it was when the leader reached the line
        if (!lTerminationPos) {
            lCCOldPos = gMainCamPos * 100.0f;
            lCCOldLookAt = gMainCamLookAt * 100.0f;
        }
        lTerminationPos = true;
        hold(lCCOldPos, lCCOldLookAt, 40);
        lCCStatus = 15;
        return;
    }
    const auto& part = RunV.gRunHVPartDistance;
    const glm::vec3 kept = lCCTarget.lookOffset;
    const bool cutHome = RunV.gRacMode == kReplayText || skipped;
    takeFirst(hor, part[2], overStands,
              {{part[2] + 10000, {21, {3000, {250, 300, -800}, 40, kept}, 3}},
               {part[2] + 20000, {22, {3000, {250, 100, -900}, 40, kept}, 3}},
               {part[3], {23, {3000, {250, 280, -1200}, 40, kept}, 3}},
               {part[3] + 15000, {31, {2700, {250, 280, -1700}, 40, kept}, 5}},
               {part[4], {32, {1000, {700, 200, -700}, 40, {0, 100, 0}}, 5}},
               {part[4] + 8000, {41, {1500, {500, 100, -200}, 30, {0, 100, 0}}, 2}},
               {part[4] + 17000, {42, {2000, {400, -200, 100}, 30, {0, 400, 0}}, 5}},
               {part[4] + 26000, {43, {3000, {500, -1000, 550}, 40, {0, 1200, 0}}, 5}},
               {part[5], {44, {5000, {0, -1900, 1200}, 50, {0, 1900, 0}}, 3}},
               {part[6], {5, {5000, {0, -1900, 1200}, 50, {0, 1900, 0}}, 2}},
               {part[7], {6, {4000, {0, -600, 1200}, 40, {0, 400, 0}}, 3}},
               {part[7] + 6000, {71, {3500, {600, -200, 1200}, 40, {0, 100, 0}}, 3}},
               {part[8], {72, {4000, {2000, 100, 1200}, 40}, 5}},
               {part[9], {8, {2500, {2600, 600, 1200}, 40}, 5}},
               {part[10], {9, {2500, {1800, 500, 0}, 40}, 5}},
               {part[11], {10, {3000, {1200, 400, -600}, 40}, 5}},
               {part[12], {11, {3000, {800, 300, -650}, 40}, 5}},
               {part[12] + 10000, {121, {3000, {250, 300, -750}, 40, kept}, RunV.gRacDistance == 1000 ? 2.0f : 3}},
               {part[12] + 20000, {122, {3000, {250, 100, -900}, 40, kept}, 3}},
               {part[13], {123, {3000, {250, 280, -1100}, 40, kept}, 3}},
               {part[13] + 15000, {131, {2700, {250, 280, -1700}, 40, kept}, 5}},
               {part[14], {132, {1000, {700, 150, -700}, 40, {0, 100, 0}}, 5}},
               {part[14] + 8000, {141, {1500, {700, 50, -200}, 40, {0, 50, 0}}, cutHome ? cut : 4}},
               {part[14] + 17000, {142, {2000, {700, -200, 0}, 40, {0, 250, 0}}, 5}},
               {part[14] + 24000, {143, {3500, {400, -1200, 400}, 40, {0, 1200, 0}}, 6}},
               {RunF::post(), {144, {5000, {0, -2500, 0}, 40, {0, 2500, 0}}, 3}}});
    if (lCCStatus == 144) lTerminationPos = false;
}
