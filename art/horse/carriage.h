// A carriage is how a horse holds itself: the bend of its trunk, neck, ears and tail, and where its hooves are. The
// legs are bent to reach these hooves afterwards, so two carriages can be mixed and the hooves still meet the ground.
#pragma once

#include <array>

#include "horse/rig.h"

namespace art::horse {

struct Carriage {
    glm::vec3 moved{0};                             // the trunk, metres
    std::array<glm::vec3, boneCount> bent{};        // nod, turn and lean of each bone above the legs, degrees
    std::array<Step, 4> steps{};                    // fore left, fore right, hind left, hind right
    glm::vec3 hands{0};                             // the rider's, measured from where they rest
    std::array<glm::vec3, 2 * looseBones> blown{};  // the ends of mane and tail, metres

    Carriage& bend(int bone, float nod, float turn = 0, float lean = 0) {
        bent[std::size_t(bone)] += glm::vec3(nod, turn, lean);
        return *this;
    }
};

Carriage mix(const Carriage& a, const Carriage& b, float share);
Pose poseOf(const Carriage& carriage);

struct Gallop {
    static constexpr float seconds = 0.42f;  // one stride, at animation speed 1
    static constexpr float speed = 19.8f;    // metres a second over the ground, at animation speed 1
    float effort = 0;                        // 0 easy, 1 flat out with a long neck
    float turn = 0;                          // degrees that neck and trunk bend to the right
    float hold = 0;                          // 1: head up against the hands
    bool rightLead = true;
};
Carriage gallop(const Gallop& gait, float moment);

struct Walk {
    static constexpr float seconds = 1.12f;
    static constexpr float speed = 1.55f;
};
Carriage walk(float moment);

// Standing at ease, breathing.
Carriage atEase(float breath = 0);

// A smooth way through several carriages; the first one is at 0, the last one at 1.
struct Moment {
    float at;
    Carriage carriage;
};
Carriage through(const std::vector<Moment>& moments, float at);

}  // namespace art::horse
