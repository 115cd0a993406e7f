// The shots of Sha Tin, turf and dirt. A row reads: number, {distance, offset, view}, seconds.
#include "race/engine/course.h"
#include "race/scene/camera_director.h"
#include "race/scene/course_plan.h"

namespace {

constexpr glm::vec3 overStands{-30000, 8000, 100000};
constexpr glm::vec3 overBackStraight{40000, 12000, 60000};
constexpr float cut = 0;

// The point on the course, in cm from the start, where this many metres are left. With the post at
// 120000, toGo(400) is 80000 and toGo(1500) is -30000: in a short race a limit may lie before the
// start, and rows that end there are out of reach.
float toGo(int metres) {
    return RunF::post() - float(metres) * 100;
}

// The gate from in front, on the side where the next shot is taken: the camera swings round to it.
constexpr Framing backStraightGate = standingAt({-100, 480, -2800}, {730, 140, 150}, 39);
constexpr Framing homeStraightGate = standingAt({-1650, 480, 2800}, {-740, 140, 20}, 43);

bool international() {
    return RunV.gRacType >= 1;
}

}  // namespace

void CameraDirector::getViewerCam(const RaceClock& clock) {
    const float hor = followLeader(toGo(400));
    const bool turf = RunV.gRacLand == kShaTinTurf;
    // An opening shot keeps the tables out for this frame. Otherwise the far side goes first and
    // filmRunHome second, so from 1100 m out the run home has the last word. At 1000 m on turf the
    // opening lasts until toGo(400), and filmRunHome sees only what is left after it.
    if (!(turf ? openTurf(hor) : openDirt(hor))) {
        turf ? filmTurfFarSide(hor) : filmDirtFarSide(hor);
        if (hor >= toGo(1100)) filmRunHome(hor, clock.lLast400 || clock.lFinishRace);
    }
    placeCamera();
}

// An international race is seen leaving the gate from a camera on the ground.
void CameraDirector::holdAtGate(glm::vec3 place, glm::vec3 lookAt, float view) {
    // The target gets the same view as the held camera, and lCCStatus becomes 0, a number that no
    // shot of this course has, so tests for a certain shot fail while the camera is held.
    hold(place, lookAt, view);
    lCCTarget.view = view;
    lCCStatus = 0;
}

bool CameraDirector::openTurf(float hor) {
    // The gate shots last 5 m and the ground camera 30 m. Within one distance the branches below
    // go from the shortest stretch to the longest, as the first match wins: an international 1800
    // m race has the ground camera to 3000, shot 7 to 10000, then shot 8.
    const bool atGate = hor < 500, fromGround = international() && hor < 3000;
    const float distance = RunV.gRacDistance;
    if (distance == 1000 && hor < 15000) {
        take({1, {4000, {-2000, 110, 0}, 30}, cut}, {10000, 5000, 40000});
        // Set outright, not limited: 0 for the first 150 m, then 1800 until 400 m from the post.
        lCCTargetVer = 0;
    } else if (distance == 1000 && hor <= toGo(400)) {
        take({2, {2400, {-600, 200, 0}, 44}, cut}, overStands);
        lCCTargetVer = 1800;
    } else if (distance == 1200 && atGate) {
        take({4, backStraightGate, cut}, overStands);
    } else if (distance == 1400 && atGate) {
        take({5, backStraightGate, cut}, overStands);
    } else if (distance == 1600 && fromGround) {
        holdAtGate({31729.89f, 94.54091f, 121195.9f}, {31730.17f, 94.5468f, 121196.9f}, 35);
    } else if (distance == 1600 && hor <= toGo(1500)) {
        take({6, {4000, {800, 0, 0}, 30}, cut}, overBackStraight);
    } else if (distance == 1800 && fromGround) {
        holdAtGate({31753.15f, 96.89787f, 141636.4f}, {31753.42f, 96.88253f, 141637.4f}, 40);
    } else if (distance == 1800 && hor < 10000) {
        take({7, {4000, {900, 0, -200}, 30}, cut}, overBackStraight);
    } else if (distance == 1800 && hor <= toGo(1500)) {
        take({8, {3000, {100, 0, 500}, 34}, 3}, overBackStraight);
    } else if (distance == 2000 && atGate && RunV.gRacType == 0) {
        // An international race over 2000 m is left out here, because filmTurfFarSide holds its
        // camera at the gate.
        take({9, homeStraightGate, cut}, overStands);
    } else if (distance == 2200 && atGate) {
        take({10, {2000, {-1200, 200, 0}, 40}, cut}, overStands);
    } else if (distance == 2400 && atGate) {
        take({11, {4000, {-1000, 200, 0}, 30}, cut}, overStands);
    } else {
        return false;
    }
    return true;
}

bool CameraDirector::openDirt(float hor) {
    static constexpr std::pair<float, Shot> openings[] = {{1200, {32, backStraightGate, cut}},
                                                          {1650, {33, homeStraightGate, cut}},
                                                          {1800, {34, homeStraightGate, cut}},
                                                          {2000, {35, {2800, {-1100, 200, 400}, 40}, cut}}};
    for (const auto& [distance, shot] : openings) {
        // A row counts only for its own distance and the first 5 m: 1650 m at hor 300 takes shot
        // 33, while at 500 no row is left and filmDirtFarSide takes over.
        if (distance != RunV.gRacDistance || hor >= 500) continue;
        take(shot, overStands);
        return true;
    }
    return false;
}

void CameraDirector::filmTurfFarSide(float hor) {
    // The same mark at which shaTinBeforePost enters the far bend, so the rows from bend - 5000 on
    // follow the field round it whatever the distance.
    const float distance = RunV.gRacDistance, bend = RunV.gRacRoundDistance[1];
    if (distance >= 2000) {
        const bool fromGround = international() && distance == 2000;
        auto firstStraight = [&](glm::vec3 offset) {  // from nearer once the field has come in to the rail
            // The offset matters only in the first 200 m. After that both rows that call this get
            // one and the same framing.
            return hor <= 19999 ? Framing{2000, offset, 40} : beside(0, {-350, 330, 2300}, {-600, 70, 0}, 50);
        };
        takeFirst(hor, toGo(2400), overStands,
                  {{toGo(2200) - 1, {12, {2000, {-1300, 200, 300}, 40}, 5}},
                   {toGo(2000) - 1, {13, firstStraight({-1500, 200, 0}), distance == 2200 ? 4.0f : 5}},
                   {bend - 5000, {14, firstStraight({-1800, 200, -200}), fromGround ? cut : 5}},
                   {bend + 13000, {15, {2000, {-1800, 200, -1000}, 40}, 4}},
                   {bend + 16000, {16, {2000, {-2500, 200, -1000}, 40}, 3}},
                   {bend + 20000, {17, {2000, {-2800, 200, -800}, 40}, 5}},
                   {bend + 28000, {18, {2000, {-2100, 200, 200}, 40}, 5}},
                   {toGo(1500) - 1, {19, {2000, {-1700, 200, 0}, 40}, 3}}});
        // Comes after takeFirst to replace the shot just taken. Row 14 has a cut for this race, so
        // the camera jumps from the ground to it instead of swinging.
        if (fromGround && hor < 3000)
            holdAtGate({2973.777f, 76.81837f, 93586.47f}, {2973.516f, 76.81143f, 93585.5f}, 40);
    }
    // Shared by the turf distances. 1600 and 1800 m cut to shot 20 because their openings look
    // from over the back straight, while 1200 and 1400 m get 5 seconds to come round from the
    // gate.
    takeFirst(hor, toGo(1500) - 1, overStands,
              {{toGo(1400), {20, {2800, {-300, 200, 750}, 45}, distance == 1600 || distance == 1800 ? cut : 5}},
               {toGo(1100), {21, {2800, {-300, 200, 750}, 40}, distance == 1200 || distance == 1400 ? 5.0f : 3}}});
}

void CameraDirector::filmDirtFarSide(float hor) {
    const float bend = RunV.gRacRoundDistance[1];
    if (RunV.gRacDistance >= 1650) {
        takeFirst(hor, toGo(2000), overStands,
                  {{toGo(1900), {38, {2000, {-1500, 200, 200}, 40}, 3}},
                   {bend, {38, {2000, {-1500, 200, -650}, 50}, RunV.gRacDistance == 1800 ? 6.0f : 4}},
                   {bend + 10000, {39, {2000, {-1800, 200, -800}, 40}, 4}},
                   {bend + 15000, {40, {2000, {-1200, 200, -300}, 40}, 5}},
                   {bend + 20000, {41, {2000, {-1500, 200, 200}, 40}, 5}},
                   {bend + 30000, {42, {2000, {-1500, 200, 600}, 40}, 5}},
                   {toGo(1100), {43, {2800, {-500, 200, 700}, 40}, 4}}});
    }
    // Outside the test on distance, as 1200 m skips the table above and has only this row between
    // its gate shot and the run home.
    takeFirst(hor, toGo(1200), overStands, {{toGo(1100), {43, {2800, {0, 200, 700}, 40}, 4}}});
}

void CameraDirector::filmRunHome(float hor, bool skipped) {
    if (hor > RunF::post()) return standStill(31);
    const bool turf = RunV.gRacLand == kShaTinTurf, straight = RunF::CheckShatin1000();
    const bool longGala = turf && international() && RunV.gRacDistance > 1200;
    const bool playback = RunV.gRacMode == kReplayText, replay = playback || RunV.gRacReplayMode;
    // Returns before the table, so a long international turf race has this high view until 950 m
    // out. Row 22 then starts with a cut for the same races.
    if (longGala && hor < toGo(950)) return take({21, {1200, {-300, 180, 0}, 30}, cut}, {10000, 4000, 50000});
    const float midfield = straight ? 1800 : 400;
    // This stretch returns early and misses the limits at the end, hence the value set here. In a
    // playback it also hides row 29 and the later part of row 28, and row 30 follows with a cut.
    if (playback && hor > toGo(200) && hor <= toGo(50)) {  // from the infield, with the stands behind the runners
        lCCTargetVer = midfield;
        return take({29, standingAt({670, 210, 1050}, {-440, 150, -1150}, 60), cut}, overStands);
    }
    const Framing nearer = nearTheLeader(0), runHome = playback ? nearer : aheadOfTheField(0);
    Framing finish = besideThePost(0);
    if (straight) finish.view += 8;  // the post is further away

    using Offset = glm::vec3;
    takeFirst(hor, toGo(1100), overStands,
              {{toGo(800), {22, {2800, turf ? Offset(-100, 200, 1000) : Offset(0, 200, 800), 40}, longGala ? cut : 3}},
               {toGo(700), {23, {2600, turf ? Offset(-100, 200, 1700) : Offset(-200, 200, 1400), 40}, 7}},
               {toGo(600), {24, {2300, turf ? Offset(-100, 200, 600) : Offset(0, 200, 700), 30}, 4}},
               {toGo(500), {25, {2000, {-400, 200, 0}, 30}, 4}},
               {RunV.gRacRunDistance[4], {26, {2200, {-800, 200, 0}, 30}, turf ? 3.0f : 5}},
               {toGo(300), {27, runHome, replay || skipped ? cut : 3}},
               {toGo(100), {28, runHome, replay ? cut : 3}},
               {toGo(50), {29, nearer, 2}},
               {RunF::post(), {30, finish, playback ? cut : 2}}});
    // The view angle takes its final value at once, whatever time the rest of the swing needs.
    if (lCCStatus == 22) lCCCur.view = lCCTarget.view;
    if (lCCStatus >= 26) {
        // One entry for each shot from 26 to 30: shot 28 is index 2, so 1600. A further number in
        // this table needs an entry too.
        constexpr float widestAim[] = {1200, 1100, 1600, 1600, 1300};
        lCCTargetVer = std::min(lCCTargetVer, straight ? 2050 : widestAim[lCCStatus - 26]);
    }
    // After the upper limit, so the last shot ends up between 400 and 1300, or between 1800 and
    // 2050 on the straight course.
    if (lCCStatus == 30) lCCTargetVer = std::max(lCCTargetVer, midfield);
}
