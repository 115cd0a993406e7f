// Films a race that nobody rides, as television would: the shot follows from the course, the distance and how far the
// leader has got. Points and lengths are those of the course's plan, in cm.
#pragma once

#include <initializer_list>

#include "race/engine/race_clock.h"
#include "race/scene/track_mapping.h"

// What a shot asks of the camera. It stands on the line from the leader towards a fixed point.
struct Framing {
    float distance = 0;
    glm::vec3 offset{0};      // of the camera and of what it looks at
    float view = 0;           // twice the field of view
    glm::vec3 lookOffset{0};  // of what it looks at alone
};

// A camera that keeps its place by the leader, wherever the fixed point is. Both places count from the leader.
constexpr Framing standingAt(glm::vec3 camera, glm::vec3 aim, float view) {
    return {0, camera, view, {aim.x - camera.x, aim.y - camera.y, aim.z - camera.z}};
}

// The same beside a straight with this heading. In both places x counts ahead, y up and z outwards.
Framing beside(float heading, glm::vec3 camera, glm::vec3 aim, float view);
// The run home, low and from in front: the leader large, the others behind. It is filmed from nearer where no strip of
// silks lies over the lower part of the picture. Then the finish, with the post behind them.
Framing aheadOfTheField(float heading);
Framing nearTheLeader(float heading);
Framing besideThePost(float heading);

struct Shot {
    int number = 0;
    Framing framing;
    float seconds = 0;  // to get there; 0 is a cut
};

// The race scene inherits it.
struct CameraDirector : TrackMapping {
    // One frame, RunV.gTimeElapsed ms long, after the runners have moved. They place the main camera.
    void getViewerCam(const RaceClock& clock);
    void getHVViewerCam(const RaceClock& clock);

    glm::vec3 gMainCamPos{0}, gMainCamLookAt{0};  // in the scene, metres

    int lCCHorSortNo = 0;                   // the runner in the picture
    float lCCHorVer = 0, lCCTargetVer = 0;  // distance from the rail at which the camera aims, and should aim
    float lCCEasedVer = 0;                  // on the way from one to the other
    float lCCFight = 0;                     // the view that holds all who fight for the lead
    int lCCStatus = 0, lCCOldStatus = 0;    // the shot, and the one for which the rates were worked out
    float lCCSecond = 0;
    glm::vec3 lCCCamPosVector{0};
    Framing lCCTarget, lCCCur, lCCFlag;       // wanted, reached, and the change in a second
    bool lCCCut = false;                      // this frame begins a shot without a transition
    bool lCCCamStop = false;                  // a fixed camera
    glm::vec3 lCCOldPos{0}, lCCOldLookAt{0};  // where it stands, and what it looks at

  private:
    struct Cue {
        float until;  // the leader has got this far
        Shot shot;
    };

    float followLeader(float aimFrom);
    void take(const Shot& shot, glm::vec3 towards);
    void takeFirst(float hor, float from, glm::vec3 towards, std::initializer_list<Cue> cues);
    void hold(glm::vec3 place, glm::vec3 lookAt, float view);
    void standStill(int shot);
    void ease();
    float viewOfFight() const;
    void placeCamera();

    void holdAtGate(glm::vec3 place, glm::vec3 lookAt, float view);
    bool openTurf(float hor);
    bool openDirt(float hor);
    void filmTurfFarSide(float hor);
    void filmDirtFarSide(float hor);
    void filmRunHome(float hor, bool skipped);
    bool openHappyValley(float hor);
    void filmHappyValley(float hor, bool skipped);
};
