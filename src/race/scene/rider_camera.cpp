#include "race/scene/rider_camera.h"

#include <cmath>

#include "platform/scene.h"
#include "race/engine/easing.h"
#include "race/engine/race_clock.h"
#include "race/engine/race_state.h"

namespace MainF {

RiderCamera::RiderCamera() {
    platform::Object camera = platform::mainCamera();
    if (RunV.gRacLand == kHappyValley) {
        camera.setPosition({180.3656f, 4.086757f, -72.03503f});
        camera.setAngles({19.241f, 300.1545f, 360.7122f});
    } else {
        camera.setPosition({1019.725f, 5.005312f, -19.28081f});
        camera.setAngles({7.952269f, 250.5684f, 359.8602f});
    }
}

void RiderCamera::follow(glm::vec3 jockey, float heading, bool raceWaits) {
    if (riddenHor() > 0 && !raceWaits) {
        nod();
        const float wanted = riddenHor() < RunV.gRacRunDistance[4] ? 0 : -1.8f;
        lCamMoveInterval = RunF::approach(lCamMoveInterval, wanted, 1.8f, RunV.gTimeElapsed);
    }
    turnTo(heading);

    platform::Object camera = platform::mainCamera();
    camera.setPosition(jockey + glm::vec3(0, 3, 0));
    camera.setAngles({0, yaw, 0});
    camera.moveForward(lCamMoveInterval - 5);
    camera.setAngles({lScreenUpDown, yaw, 0});
    camera.setFieldOfView(30);
}

void RiderCamera::nod() {
    const float end = rising ? 8 : 7.7f;
    lScreenUpDown = RunF::approach(lScreenUpDown, end, 1.5f, RunV.gTimeElapsed);
    if (lScreenUpDown == end) rising = !rising;
}

// The course of Happy Valley has kinks of up to two degrees, where its sections meet. The camera smooths them by
// turning no faster than this, which is still faster than any bend turns.
void RiderCamera::turnTo(float heading) {
    constexpr float degreesASecond = 25, cutFrom = 5;
    const float behind = std::remainder(heading - yaw, 360.0f);
    yaw = heading - (std::abs(behind) > cutFrom ? 0 : RunF::approach(behind, 0, degreesASecond, RunV.gTimeElapsed));
}

}  // namespace MainF
