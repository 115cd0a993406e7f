/*
 * Poses a rider on a moving horse by working backwards from where the hips, hands and ankles must
 * be. The horse's pose is first turned into placed bones; trunk, arms and legs are then placed in
 * one common space, with elbows and knees solved from the two ends of their limb. Only at the end
 * are these placements turned into offsets from the parent bone and the rest skeleton, which is
 * what the returned pose holds. The skeleton is built once and shared, and the posing code finds
 * limb bones by counting on from an arm's index, so it relies on their order.
 */
#include <algorithm>
#include <cmath>
#include <glm/gtc/quaternion.hpp>
#include <glm/mat3x3.hpp>
#include <glm/trigonometric.hpp>

#include "horse/jockey.h"
#include "horse/rig.h"

namespace art::jockey {
namespace {

using glm::quat;
using glm::vec3;

// The rows must keep the order of the bone indices. Four trunk bones are followed by seven for the
// left side and seven for the right, so the left forearm is 5, the left thigh 8 and the right
// upper arm 11.
Rig makeRig() {
    Rig rig = {
        {"saddle", -1, {0, 1.0f, 0}, {}, {}, 0},
        {"pelvis", -1, {0, 1.00f, 0}, {0, 0.98f, -0.01f}, {0, 1.10f, 0.07f}, 0.14f},
        {"chest", pelvis, {0, 1.16f, 0.11f}, {0, 1.21f, 0.15f}, {0, 1.36f, 0.25f}, 0.15f},
        {"head", chest, {0, 1.395f, 0.275f}, {0, 1.46f, 0.31f}, {0, 1.56f, 0.34f}, 0.09f},
    };
    for (float x : {-1.0f, 1.0f}) {
        std::string side = x < 0 ? "Left" : "Right";
        int first = int(rig.size());
        auto at = [x](float out, float y, float z) { return vec3(x * out, y, z); };
        rig.push_back({"upperArm" + side, chest, at(0.160f, 1.350f, 0.235f), at(0.185f, 1.31f, 0.26f),
                       at(0.245f, 1.18f, 0.36f), 0.055f});
        rig.push_back({"forearm" + side, first, at(0.255f, 1.150f, 0.380f), at(0.252f, 1.14f, 0.41f),
                       at(0.232f, 1.075f, 0.59f), 0.045f});
        rig.push_back({"hand" + side, first + 1, at(0.230f, 1.065f, 0.615f), at(0.228f, 1.06f, 0.635f),
                       at(0.222f, 1.04f, 0.69f), 0.040f});
        rig.push_back({"whip" + side, first + 2, at(0.225f, 1.050f, 0.660f), {}, {}, 0});
        rig.push_back({"thigh" + side, pelvis, at(0.085f, 0.970f, 0), at(0.105f, 0.92f, 0.05f),
                       at(0.175f, 0.72f, 0.25f), 0.080f});
        rig.push_back({"shin" + side, first + 4, at(0.185f, 0.690f, 0.280f), at(0.188f, 0.66f, 0.26f),
                       at(0.203f, 0.37f, 0.155f), 0.055f});
        rig.push_back({"foot" + side, first + 5, at(0.205f, 0.332f, 0.140f), at(0.207f, 0.30f, 0.12f),
                       at(0.214f, 0.28f, 0.29f), 0.050f});
    }
    return rig;
}

vec3 at(int bone) {
    return rig()[std::size_t(bone)].at;
}

// The turn that brings one pair of directions onto another.
quat turnOnto(vec3 restAlong, vec3 restSide, vec3 along, vec3 side) {
    // The first direction becomes an axis exactly, while the second only fixes the plane around
    // it. The two must not be zero or parallel, or the cross product has no direction.
    auto frame = [](vec3 a, vec3 b) {
        a = glm::normalize(a);
        vec3 c = glm::normalize(glm::cross(a, b));
        return glm::mat3(a, glm::cross(c, a), c);
    };
    return glm::normalize(glm::quat_cast(frame(along, side) * glm::transpose(frame(restAlong, restSide))));
}

// The joint between two bones that reach from one point to another, bent towards `towards`.
vec3 jointBetween(vec3 from, vec3& to, float upper, float lower, vec3 towards) {
    vec3 way = to - from;
    float length = glm::length(way), most = (upper + lower) * 0.995f;
    vec3 along = way / length;
    // A target out of reach is pulled in. Since `to` is a reference, the caller goes on with the
    // wrist or ankle that the limb can really reach.
    if (length > most) to = from + along * most, length = most;
    // A target that is too near stays where it is; only the length used for the triangle grows.
    length = std::max(length, std::abs(upper - lower) + 0.01f);
    // Law of cosines. With both bones 0.25 long and ends 0.4 apart, the joint lies 0.2 along the
    // way and 0.15 off the line.
    float near = (upper * upper - lower * lower + length * length) / (2 * length);
    vec3 across = glm::normalize(towards - along * glm::dot(towards, along));
    return from + along * near + across * std::sqrt(std::max(upper * upper - near * near, 0.0f));
}

// A bone in the common space. The defaults, no turn at the origin, also stand in for the parent of
// a root bone.
struct Placed {
    quat turned{1, 0, 0, 0};
    vec3 at{0};
};

}  // namespace

const Rig& rig() {
    static const Rig made = makeRig();
    return made;
}

Pose ride(const Seat& seat, const Pose& horse) {
    namespace h = art::horse;
    auto horsePlaced = place(h::rig(), horse);
    auto onHorse = [&](vec3 point, int bone = h::body) { return carried(h::rig(), horsePlaced, bone, point); };
    glm::mat3 back(horsePlaced[h::body]);
    quat horseTurned = glm::normalize(glm::quat_cast(back));

    std::vector<Placed> now(boneCount);
    now[saddle] = {horseTurned, onHorse({0, 1.50f, 0.02f})};

    // Hips: partly with the horse, partly level above the ground.
    vec3 hips(0, seat.height, seat.ahead);
    // The level share of the hips ignores the horse's height, so a body that has sunk by more than
    // 0.05 takes them down by a fixed step.
    vec3 level = hips + vec3(0, horse.moved[h::body].y < -0.05f ? -0.095f : 0, 0);
    quat leaning = glm::angleAxis(glm::radians(-seat.lean), vec3(0, 0, 1));
    quat steadied = glm::slerp(horseTurned, quat(1, 0, 0, 0), seat.steady) * leaning;
    auto upright = [&](float degrees) {  // the sculpted back stands 55 degrees steep
        return steadied * glm::angleAxis(glm::radians(55 - degrees), vec3(1, 0, 0));
    };
    // With back 40 and round 20 the pelvis gets 50 degrees and the chest 30, which tips them 5 and
    // 25 degrees forward from the rest shape.
    now[pelvis] = {upright(seat.back + seat.round * 0.5f), glm::mix(onHorse(hips), level, seat.steady)};
    now[chest].turned =
        upright(seat.back - seat.round * 0.5f) * glm::angleAxis(glm::radians(seat.look * 0.15f), vec3(0, 1, 0));
    now[chest].at = now[pelvis].at + now[pelvis].turned * (at(chest) - at(pelvis));
    now[head].at = now[chest].at + now[chest].turned * (at(head) - at(chest));
    // Starts from the steadied turn and not from the chest's, so bending the back does not tip the
    // face down.
    now[head].turned = steadied * glm::angleAxis(glm::radians(seat.look), vec3(0, 1, 0)) *
                       glm::angleAxis(glm::radians(3 + seat.chin), vec3(1, 0, 0));

    Pose pose{boneCount};
    for (bool left : {true, false}) {
        int arm = left ? armLeft : armRight, leg = arm + 4;
        float x = left ? -1.0f : 1.0f;
        const Seat::Free& free = left ? seat.left : seat.right;

        vec3 shoulder = now[chest].at + now[chest].turned * (at(arm) - at(chest));
        vec3 rein = carried(h::rig(), horsePlaced, h::hands, h::rig()[h::hands].at + vec3(x * 0.062f, 0.015f, -0.02f)) +
                    seat.push;
        vec3 hand = glm::mix(rein, onHorse(free.at), free.share);
        vec3 handTurn = glm::normalize(hand - shoulder);
        vec3 wrist = hand - glm::normalize(glm::mix(vec3(-x * 0.25f, -0.25f, 0.95f), handTurn, free.share)) * 0.05f;
        // The elbow points down and back on the rein and swings outwards as the hand is freed. The
        // call may shift the wrist, so the turns below must come after it.
        vec3 elbow =
            jointBetween(shoulder, wrist, glm::length(at(arm + 1) - at(arm)), glm::length(at(arm + 2) - at(arm + 1)),
                         vec3(x * (0.55f + 0.6f * free.share), -0.8f + 0.7f * free.share, -0.45f));
        vec3 out(x, 0, 0);
        now[std::size_t(arm)] = {
            turnOnto(at(arm + 1) - at(arm), at(arm + 2) - at(arm), elbow - shoulder, wrist - shoulder), shoulder};
        now[std::size_t(arm + 1)] = {
            turnOnto(at(arm + 2) - at(arm + 1), at(arm) - at(arm + 1), wrist - elbow, shoulder - elbow), elbow};
        vec3 palm = glm::mix(vec3(-x * 0.25f, -0.25f, 0.95f), glm::normalize(wrist - elbow), 0.4f + 0.6f * free.share);
        now[std::size_t(arm + 2)] = {turnOnto({0, -0.3f, 1}, out, palm, out), wrist};
        vec3 grip = now[std::size_t(arm + 2)].at + now[std::size_t(arm + 2)].turned * (at(arm + 3) - at(arm + 2));
        vec3 stick = glm::mix(vec3(x * 0.30f, -0.42f, 0.85f), free.whip, free.share);
        now[std::size_t(arm + 3)] = {turnOnto({0, 0, 1}, out, horseTurned * stick, out), grip};
        // Both hands have a whip bone; the one not in use is shrunk to almost nothing.
        pose.scaled[std::size_t(arm + 3)] = left == seat.whipLeft ? 1.0f : 0.001f;

        vec3 hip = now[pelvis].at + now[pelvis].turned * (at(leg) - at(pelvis));
        vec3 ankle = onHorse({x * 0.322f, 1.335f, 0.015f});
        vec3 knee = jointBetween(hip, ankle, glm::length(at(leg + 1) - at(leg)), glm::length(at(leg + 2) - at(leg + 1)),
                                 {x * 0.10f, 0.15f, 1});
        now[std::size_t(leg)] = {turnOnto(at(leg + 1) - at(leg), at(leg + 2) - at(leg), knee - hip, ankle - hip), hip};
        now[std::size_t(leg + 1)] = {
            turnOnto(at(leg + 2) - at(leg + 1), at(leg) - at(leg + 1), ankle - knee, hip - knee), knee};
        // The foot follows the horse instead of the shin, with its toes 8 degrees out and 6 up.
        now[std::size_t(leg + 2)] = {horseTurned * glm::angleAxis(glm::radians(x * 8), vec3(0, 1, 0)) *
                                         glm::angleAxis(glm::radians(-6.0f), vec3(1, 0, 0)),
                                     ankle};
    }
    for (std::size_t i = 0; i < now.size(); ++i) {
        int parent = rig()[i].parent;
        Placed above = parent < 0 ? Placed{} : now[std::size_t(parent)];
        pose.turned[i] = glm::inverse(above.turned) * now[i].turned;
        // The rest offset is taken away, so a joint that has not shifted against its parent gives
        // zero.
        pose.moved[i] = glm::inverse(above.turned) * (now[i].at - above.at) - fromParent(rig(), i);
    }
    return pose;
}

}  // namespace art::jockey
