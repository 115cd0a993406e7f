// The rider's view: from behind and above the jockey, nodding with the gallop, a little farther back at the gate and in
// the home straight.
#pragma once

#include <glm/vec3.hpp>

namespace MainF {

class RiderCamera {
  public:
    RiderCamera();  // puts the main camera where it stands before the first frame, whoever films
    void follow(glm::vec3 jockey, float heading, bool raceWaits);

  private:
    void nod();
    void turnTo(float heading);

    float lScreenUpDown = 8;  // degrees of pitch
    bool rising = false;
    float lCamMoveInterval = -1.8f;  // metres forward
    float yaw = 0;
};

}  // namespace MainF
