// The shots of Happy Valley. A row reads: number, {distance, offset, view, look-at offset}, seconds.
#include "race/engine/course.h"
#include "race/scene/camera_director.h"

namespace {

constexpr glm::vec3 overStands{22314.91f, 5000, -4684.104f};
constexpr float cut = 0;

// From in front and from the inside, where the next shot is taken: the camera swings round to it.
Framing gateOf(float heading) {
    return beside(heading, {2800, 480, -100}, {-150, 140, 760}, 40);
}

Framing homeStraight(glm::vec3 camera, glm::vec3 aim) {
    return beside(RaceState::gRunHVStraightA_Angle, camera, aim, 40);
}

}  // namespace

void CameraDirector::getHVViewerCam(const RaceClock& clock) {
    const float hor = followLeader(RunV.gRunHVPartDistance[14]);
    lCCTargetVer = std::min(lCCTargetVer, 1000.0f);
    // The table of filmHappyValley is used only when openHappyValley has taken no shot for this
    // frame. placeCamera follows in either case.
    if (!openHappyValley(hor)) filmHappyValley(hor, clock.lLast400 || clock.lFinishRace);
    placeCamera();
}

bool CameraDirector::openHappyValley(float hor) {
    const auto& part = RunV.gRunHVPartDistance;
    const float distance = RunV.gRacDistance;
    // Each chute ends where happyValleyRail goes over to the lap: part[12] for 1000 m, part[2] for
    // 2400 m. At other distances -1 shuts the first two branches for any hor from 0 up.
    const float chuteEnd = distance == 1000 ? part[12] : distance == 2400 ? part[2] : -1;  // both start in one chute
    // hor is in cm, so the gate shot covers the first 5 m. This test has to stand before the next
    // one, which would accept those metres too.
    if (hor <= chuteEnd && hor < 500) {
        take({1, gateOf(RaceState::gRunHVStraightD_Angle), cut}, overStands);
    } else if (hor <= chuteEnd) {
        // Number 121 comes back in filmHappyValley just after part[12], and for 1000 m with the
        // same 2 seconds.
        take({121, {3000, {250, 340, -400}, 35}, 2}, overStands);
    } else if (distance == 1200 && hor < 500) {
        take({1, gateOf(RaceState::gRunHVStraightC_Angle), cut}, overStands);
    } else if (distance == 1200 && hor <= part[9]) {
        // Lasts until part[9], where happyValleyRail brings the 1200 m field out of its chute.
        take({12, {2500, {700, 500, 0}, 36, {0, -150, 0}}, 3}, overStands);
    } else if (distance == 1650 && hor < 10000) {
        take({1, homeStraight({2800, 480, 1500}, {-150, 140, 700}), cut}, overStands);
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
    if (hor > RunF::post()) return standStill(15);
    const auto& part = RunV.gRunHVPartDistance;
    // Copied before a new shot can replace lCCTarget: the rows with kept move the camera but hold
    // the look-at offset that is already in use.
    const glm::vec3 kept = lCCTarget.lookOffset;
    const bool playback = RunV.gRacMode == kReplayText;
    const Framing nearer = nearTheLeader(RaceState::gRunHVStraightA_Angle);
    const Framing runHome = playback ? nearer : aheadOfTheField(RaceState::gRunHVStraightA_Angle);
    const Framing pastThePost = homeStraight({500, 520, 2900}, {-500, 160, 300});
    // Parts 2 to 4 and 12 to 14 are the same ground, one lap apart, so the numbers of the last lap
    // are the earlier ones plus 100: part[2] + 10000 has shot 21, part[12] + 10000 has 121. A
    // change of framing on this ground usually concerns both laps.
    takeFirst(hor, part[2], overStands,
              {{part[2] + 10000, {21, {3000, {250, 300, -800}, 40, kept}, 3}},
               {part[2] + 20000, {22, {3000, {250, 100, -900}, 40, kept}, 3}},
               {part[3], {23, {3000, {250, 280, -1200}, 40, kept}, 3}},
               {part[3] + 15000, {31, {2700, {250, 280, -1700}, 40, kept}, 5}},
               {part[4], {32, {1000, {700, 200, -700}, 40, {0, 100, 0}}, 5}},
               {part[4] + 8000, {41, {1500, {500, 100, -200}, 30, {0, 100, 0}}, 2}},
               {part[4] + 17000, {42, homeStraight({2300, 380, 1700}, {-400, 150, 450}), 5}},
               {part[4] + 26000, {43, homeStraight({1300, 420, 2700}, {-550, 160, 350}), 5}},
               {part[5], {44, pastThePost, 3}},
               {part[6], {5, pastThePost, 2}},
               {part[7], {6, {4000, {0, -600, 1200}, 40, {0, 750, 0}}, 3}},
               {part[7] + 6000, {71, {3500, {600, -200, 1200}, 40, {0, 330, 0}}, 3}},
               {part[8], {72, {4000, {2000, 100, 1200}, 40}, 5}},
               {part[9], {8, {2500, {2600, 600, 1200}, 40}, 5}},
               {part[10], {9, {2500, {1800, 500, 0}, 40, {0, -100, 0}}, 5}},
               {part[11], {10, {3000, {1200, 400, -600}, 40}, 5}},
               {part[12], {11, {3000, {800, 300, -650}, 40}, 5}},
               {part[12] + 10000, {121, {3000, {250, 300, -750}, 40, kept}, RunV.gRacDistance == 1000 ? 2.0f : 3}},
               {part[12] + 20000, {122, {3000, {250, 100, -900}, 40, kept}, 3}},
               {part[13], {123, {3000, {250, 280, -1100}, 40, kept}, 3}},
               {part[13] + 15000, {131, {2700, {250, 280, -1700}, 40, kept}, 5}},
               {part[14], {132, {1000, {700, 150, -700}, 40, {0, 100, 0}}, 5}},
               {part[14] + 8000, {141, runHome, playback || skipped ? cut : 4}},
               {RunF::post() - 10000, {142, runHome, 5}},
               {RunF::post() - 5000, {143, nearer, 2}},
               {RunF::post(), {144, besideThePost(RaceState::gRunHVStraightA_Angle), 2}}});
    // Tested after takeFirst, so that a shot 144 chosen in this frame counts. It raises a low
    // value only: 250 becomes 400, while 700 stays.
    if (lCCStatus == 144) lCCTargetVer = std::max(lCCTargetVer, 400.0f);
}
