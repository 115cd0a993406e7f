// From a runner's two numbers, along the course and across it, to its place and pose on the plan of the racecourse.
#pragma once

#include <glm/vec3.hpp>

#include "race/engine/race_state.h"

// The race scene inherits it, through its camera director.
struct TrackMapping {
    // gRacRunHor and gRacRunVer as this frame shows them, between two ticks. The scene sets them before it maps.
    Runners<float> lShownHor, lShownVer;

    Runners<glm::vec3> lHorsePos;                      // on the plan, in cm; the height at Happy Valley in metres
    Runners<glm::vec3> lHorseRot;                      // y: the yaw in the scene
    Runners<float> lHorseRoundRotZ, lHorseLRBoomRotZ;  // degrees of lean in a bend, and of tilt after a bump
    Runners<int> lHorseLRBoomMoveZ;                    // the tilt swings: 1 up, 2 down
    glm::vec3 lCCNewLookAt{0};
    bool lGateHide = false;  // the gate has been removed, or the field has passed it for the last time

    // Sha Tin and Happy Valley: one frame of a runner, into lHorsePos and lHorseRot.
    void CalActualHorPosition(int horse);
    void CalHVActualHorPosition(int horse);
    // The point that a camera on this runner looks at, into lCCNewLookAt.
    void CalActualHorPosition(int horse, float hor, float ver);
    void CalHVActualHorPosition(int horse, float hor, float ver);

    glm::vec3 scenePosition(int horse) const;  // lHorsePos in the scene's metres, on either course
    glm::vec3 sceneAngles(int horse) const;    // yaw, lean and tilt

    void HorseTurnRoundChangeRotZ(int horse);
    void HorseBoomRotZ(int horse);
};
