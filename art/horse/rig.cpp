/*
 * Builds the horse's skeleton once and turns its bones into poses. `bend` adds a turn to one
 * joint. `stand` works the other way round: it takes the place of a hoof and finds the turns of
 * the whole leg, by placing the joints in a flat side view and reading the angles off them. It
 * sees the ground from the trunk as posed at that moment, so a later change to the trunk moves the
 * hoof away again. It also replaces the turns that the leg's bones had before.
 */
#include "rig.h"

#include <algorithm>
#include <cmath>
#include <glm/trigonometric.hpp>

namespace art::horse {
namespace {

using glm::vec2;
using glm::vec3;

// The order must be that of `enum Bone`, since parents and lookups go by index. The list holds 22
// bones up to `hands`, so the legs begin at `foreLeft` = 22. Parents stand before their children.
Rig makeRig() {
    Rig rig = {
        {"ground", -1, {0, 0, 0}, {}, {}, 0},
        {"body", ground, {0, 1.30f, 0}, {0, 1.24f, -0.16f}, {0, 1.24f, 0.10f}, 0.30f},
        {"croup", body, {0, 1.42f, -0.32f}, {0, 1.34f, -0.36f}, {0, 1.32f, -0.78f}, 0.28f},
        {"chest", body, {0, 1.40f, 0.14f}, {0, 1.30f, 0.20f}, {0, 1.20f, 0.60f}, 0.28f},
        {"neck", chest, {0, 1.36f, 0.50f}, {0, 1.42f, 0.58f}, {0, 1.56f, 0.74f}, 0.19f},
        {"crest", neck, {0, 1.60f, 0.77f}, {0, 1.64f, 0.81f}, {0, 1.87f, 1.01f}, 0.14f},
        {"head", crest, {0, 1.92f, 1.06f}, {0, 1.89f, 1.13f}, {0, 1.53f, 1.44f}, 0.11f},
        {"jaw", head, {0, 1.80f, 1.14f}, {0, 1.70f, 1.19f}, {0, 1.47f, 1.39f}, 0.030f},
        {"earLeft", head, {-0.046f, 1.975f, 1.092f}, {-0.052f, 2.02f, 1.105f}, {-0.049f, 2.13f, 1.146f}, 0.03f},
        {"earRight", head, {0.046f, 1.975f, 1.092f}, {0.052f, 2.02f, 1.105f}, {0.049f, 2.13f, 1.146f}, 0.03f},
        {"dock", croup, {0, 1.47f, -0.79f}, {0, 1.46f, -0.84f}, {0, 1.36f, -0.90f}, 0.03f},
        {"tail1", dock, {0, 1.39f, -0.96f}, {}, {}, 0},
        {"tail2", tail1, {0, 1.16f, -1.02f}, {}, {}, 0},
        {"tail3", tail2, {0, 0.92f, -1.02f}, {}, {}, 0},
        {"tail4", tail3, {0, 0.67f, -1.00f}, {}, {}, 0},
        {"mane1", neck, {0, 1.66f, 0.48f}, {}, {}, 0},
        {"mane2", crest, {0, 1.80f, 0.70f}, {}, {}, 0},
        {"mane3", crest, {0, 1.94f, 0.92f}, {}, {}, 0},
        {"wisp1", tail3, {0, 0.67f, -1.00f}, {}, {}, 0},
        {"wisp2", tail3, {0, 0.67f, -1.00f}, {}, {}, 0},
        {"wisp3", tail3, {0, 0.67f, -1.00f}, {}, {}, 0},
        {"hands", chest, {0, 1.68f, 0.52f}, {}, {}, 0},
    };
    // Left comes first and is finished before right begins, because `foreRight` is `foreLeft + 6`.
    // Negative x is the left side, and `at` mirrors one set of numbers.
    for (float x : {-1.0f, 1.0f}) {
        std::string side = x < 0 ? "Left" : "Right";
        int first = x < 0 ? foreLeft : foreRight;
        auto at = [x](float out, float y, float z) { return vec3(x * out, y, z); };
        rig.push_back({"shoulder" + side, chest, at(0.13f, 1.48f, 0.36f), at(0.18f, 1.42f, 0.4f),
                       at(0.17f, 1.18f, 0.56f), 0.11f});
        rig.push_back(
            {"arm" + side, first, at(0.15f, 1.12f, 0.63f), at(0.16f, 1.11f, 0.6f), at(0.16f, 1.01f, 0.48f), 0.12f});
        rig.push_back({"forearm" + side, first + 1, at(0.138f, 0.95f, 0.45f), at(0.138f, 0.90f, 0.47f),
                       at(0.13f, 0.57f, 0.5f), 0.075f});
        rig.push_back({"cannon" + side, first + 2, at(0.129f, 0.505f, 0.502f), at(0.128f, 0.45f, 0.498f),
                       at(0.126f, 0.26f, 0.492f), 0.04f});
        rig.push_back({"pastern" + side, first + 3, at(0.125f, 0.205f, 0.494f), at(0.125f, 0.18f, 0.502f),
                       at(0.125f, 0.12f, 0.53f), 0.04f});
        rig.push_back({"hoof" + side, first + 4, at(0.125f, 0.095f, 0.538f), at(0.125f, 0.06f, 0.55f),
                       at(0.125f, 0, 0.56f), 0.055f});
    }
    for (float x : {-1.0f, 1.0f}) {
        std::string side = x < 0 ? "Left" : "Right";
        int first = x < 0 ? hindLeft : hindRight;
        auto at = [x](float out, float y, float z) { return vec3(x * out, y, z); };
        rig.push_back({"thigh" + side, croup, at(0.13f, 1.26f, -0.55f), at(0.16f, 1.18f, -0.55f),
                       at(0.15f, 1.00f, -0.5f), 0.16f});
        rig.push_back({"gaskin" + side, first, at(0.14f, 1.00f, -0.43f), at(0.142f, 0.92f, -0.56f),
                       at(0.136f, 0.66f, -0.75f), 0.085f});
        rig.push_back({"hock" + side, first + 1, at(0.133f, 0.59f, -0.78f), at(0.131f, 0.55f, -0.78f),
                       at(0.129f, 0.27f, -0.767f), 0.042f});
        rig.push_back({"hindPastern" + side, first + 2, at(0.128f, 0.215f, -0.762f), at(0.128f, 0.19f, -0.752f),
                       at(0.128f, 0.12f, -0.725f), 0.04f});
        rig.push_back({"hindHoof" + side, first + 3, at(0.128f, 0.095f, -0.715f), at(0.128f, 0.06f, -0.705f),
                       at(0.128f, 0, -0.69f), 0.055f});
    }
    return rig;
}

// Legs are bent in a plane: x is the height, y the place along the horse. A turn by `angle` swings a hanging leg back.
vec2 turned(vec2 v, float angle) {
    return {v.x * std::cos(angle) - v.y * std::sin(angle), v.x * std::sin(angle) + v.y * std::cos(angle)};
}
// The signed angle by which `turned` would bring `rest` into the direction of `now`; lengths don't
// matter. From (-1, 0), hanging down, to (0, -1), pointing back, it is +90 degrees.
float angleFrom(vec2 rest, vec2 now) {
    return std::atan2(rest.x * now.y - rest.y * now.x, glm::dot(rest, now));
}
vec2 flat(vec3 v) {
    return {v.y, v.z};
}
vec2 restOf(int bone) {
    return flat(rig()[std::size_t(bone)].at);
}

// Halves the range 24 times towards the place where `miss` changes sign, whether it rises or
// falls. It expects one such change between `low` and `high`; without one it ends up at `high`.
template <class Miss>
float solve(float low, float high, Miss miss) {
    bool rising = miss(low) < 0;
    for (int i = 0; i < 24; ++i) {
        float middle = (low + high) / 2;
        ((miss(middle) < 0) == rising ? low : high) = middle;
    }
    return (low + high) / 2;
}

// The middle joint of two bones from `from` to `to`; `forward` bends it to the front.
vec2 middleJoint(vec2 from, vec2 to, float upper, float lower, bool forward) {
    vec2 way = to - from;
    // Keeps the distance within what two bones can span, so that the triangle below exists. When
    // `to` is too far away, the joint is placed as for an almost straight leg. `from` and `to`
    // must differ, or there is no direction to normalize.
    float length = std::clamp(glm::length(way), std::abs(upper - lower) + 1e-4f, upper + lower - 1e-5f);
    way = glm::normalize(way);
    // The law of cosines: how far along the line the joint's foot lies, then how far off it. Bones
    // of 3 and 4 over a distance of 5 give 1.8 along and 2.4 off.
    float along = (upper * upper - lower * lower + length * length) / (2 * length);
    float off = std::sqrt(std::max(upper * upper - along * along, 0.0f));
    vec2 across{-way.y, way.x};  // for a leg that hangs down this points backwards
    return from + way * along + across * (forward ? -off : off);
}

}  // namespace

const Rig& rig() {
    static const Rig made = makeRig();
    return made;
}

void bend(Pose& pose, int bone, float nod, float turn, float lean) {
    // The rightmost turn acts first: lean, then nod, then turn.
    glm::quat q = glm::angleAxis(glm::radians(turn), vec3(0, 1, 0)) * glm::angleAxis(glm::radians(nod), vec3(1, 0, 0)) *
                  glm::angleAxis(glm::radians(-lean), vec3(0, 0, 1));
    // Multiplied from the left, so calls add up, and a new bend works in the parent's axes after
    // the earlier ones.
    pose.turned[std::size_t(bone)] = q * pose.turned[std::size_t(bone)];
}

void stand(Pose& pose, int leg, const Step& step) {
    bool fore = leg < 2;
    int first = leg == 0 ? foreLeft : leg == 1 ? foreRight : leg == 2 ? hindLeft : hindRight;
    int last = first + (fore ? 5 : 4);
    int holder = fore ? chest : croup;
    auto placed = place(rig(), pose);
    // Brings points from the horse's space into that of the bone that carries the leg. `seen` then
    // adds that bone's joint at rest, so its results can be compared with the rest positions.
    glm::mat4 back = glm::inverse(placed[std::size_t(holder)]);
    vec3 holderAt = rig()[std::size_t(holder)].at;

    // The hoof's joint and the fetlock, first in the horse's space, then as the trunk sees them.
    float tip = glm::radians(step.tip);
    vec3 hoofRest = rig()[std::size_t(last)].at, fetlockRest = rig()[std::size_t(last - 1)].at;
    vec2 toe = flat(hoofRest) - flat(vec3(hoofRest.x, 0, hoofRest.z + 0.05f));  // the joint over the tip of the toe
    // The hoof tips about its toe, which stays at the asked place while the heel rises. For a
    // forefoot tipped by 30 degrees, the joint goes from 0.095 to 0.107 high, and from 0.05 behind
    // the toe to just over it.
    vec2 hoof = turned(toe, tip) + vec2(step.height, hoofRest.z + 0.05f + step.ahead);
    // The pastern follows the tipping hoof, less `give`, which lets the fetlock sink backwards.
    vec2 up = turned(flat(fetlockRest - hoofRest), tip - glm::radians(step.give));
    vec2 fetlock = hoof + up;
    auto seen = [&](vec2 p) { return flat(vec3(back * glm::vec4(hoofRest.x, p.x, p.y, 1)) + holderAt); };
    vec2 target = seen(fetlock);
    vec2 hoofSeen = seen(hoof), toeSeen = seen(hoof - turned(toe, tip));

    // Joints from the trunk down to the toe, at rest and now.
    std::vector<vec2> rest, now;
    // `rest` and `now` must list the same joints in the same order, ending with the toe, because
    // the last loop compares them pair by pair.
    for (int bone = first; bone <= last; ++bone) rest.push_back(restOf(bone));
    rest.push_back(flat(vec3(0, 0, hoofRest.z + 0.05f)));
    if (fore) {
        // The swing of the line from shoulder blade to fetlock is shared out: the blade takes 0.32
        // of it, so 20 degrees of swing turn it by 6.4.
        float swing = angleFrom(rest[4] - rest[0], target - rest[0]);
        float blade = swing * 0.32f;
        vec2 point = rest[0] + turned(rest[1] - rest[0], blade);
        float forearm = glm::length(rest[3] - rest[2]), cannon = glm::length(rest[4] - rest[3]);
        auto elbowAt = [&](float arm) { return point + turned(rest[2] - rest[1], arm); };
        float loose = swing * 0.75f - glm::radians(6.0f);
        // Finds the turn of the arm that leaves the fetlock 99.85% of the lower leg's length from
        // the elbow, so the knee is almost straight. With `straight` at 0 the loose arm is used
        // instead, and the knee bends to make up the difference.
        float loaded = solve(loose - 0.7f, loose + 0.9f, [&](float arm) {
            return glm::length(elbowAt(arm) - target) - (forearm + cannon) * 0.9985f;
        });
        vec2 elbow = elbowAt(glm::mix(loose, loaded, step.straight));
        now = {rest[0], point, elbow, middleJoint(elbow, target, forearm, cannon, true), target, hoofSeen, toeSeen};
    } else {
        // Stifle and hock fold together.
        vec2 thigh = rest[1] - rest[0], gaskin = rest[2] - rest[1], cannon = rest[3] - rest[2];
        // The leg's shape for a given fold, with the thigh held still: the gaskin turns by the
        // fold and the cannon slightly the other way.
        auto folded = [&](float fold) {
            return std::vector<vec2>{thigh, turned(gaskin, fold), turned(cannon, fold * -0.15f)};
        };
        auto reach = [&](float fold) {
            auto bones = folded(fold);
            return glm::length(bones[0] + bones[1] + bones[2]);
        };
        constexpr float straight = -0.62f;  // beyond it the leg would only get shorter again
        // A target out of reach is treated as the longest distance that the leg can span, so that
        // the search below has a solution.
        float length = std::min(glm::length(target - rest[0]), reach(straight));
        float fold = solve(straight, 1.7f, [&](float f) { return reach(f) - length; });
        auto bones = folded(fold);
        // The fold sets only the length. The whole shape is then swung about the hip joint until
        // its end points at the target.
        float swing = angleFrom(bones[0] + bones[1] + bones[2], target - rest[0]);
        vec2 stifle = rest[0] + turned(bones[0], swing), hock = stifle + turned(bones[1], swing);
        now = {rest[0], stifle, hock, target, hoofSeen, toeSeen};
    }
    float above = 0;
    for (std::size_t i = 0; i + 1 < now.size(); ++i) {
        float angle = angleFrom(rest[i + 1] - rest[i], now[i + 1] - now[i]);
        auto bone = std::size_t(first) + i;
        // `angle` is measured against the trunk, but a bone's turn counts from its parent, so the
        // parent's angle comes off: with the blade at 10 degrees and the arm at 25, the arm turns
        // by 15.
        pose.turned[bone] = glm::angleAxis(angle - above, vec3(1, 0, 0));
        above = angle;
    }
}

}  // namespace art::horse
