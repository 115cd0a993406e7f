/*
 * Turns the clips of a model into the pose of one figure. Moves resolves the names of bones,
 * tracks and parameters once, so that the figures of a model can share the result. In an
 * Animation, advance() moves the clips on and takes the transitions that apply, and pose() samples
 * the clips only when something has changed since the last call. Bones come first and moved
 * objects after them, and `targets`, `rest`, `channels` and the poses all use this same index.
 */
#include "platform/animation.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

namespace platform {
namespace {

// Gives the place of the first entry with that name, or -1, which the callers take as "no such
// clip, state or parameter".
template <class List>
int indexOf(const List& list, std::string_view name) {
    for (std::size_t i = 0; i < list.size(); ++i) {
        if (list[i].name == name) return int(i);
    }
    return -1;
}

int indexOf(const std::vector<std::string>& list, std::string_view name) {
    auto found = std::find(list.begin(), list.end(), name);
    return found == list.end() ? -1 : int(found - list.begin());
}

// Turns the shorter way round. A spherical blend would be exact and cost more, but neighbouring keys are so close that
// nobody sees the difference.
glm::quat blend(glm::quat a, glm::quat b, float share) {
    // A quaternion and its negative are the same rotation. With a negative dot product, b
    // therefore goes in with its sign turned, and normalize brings the sum back to length 1.
    float direction = glm::dot(a, b) < 0 ? -share : share;
    return glm::normalize(a * (1 - share) + b * direction);
}

glm::vec3 blend(glm::vec3 a, glm::vec3 b, float share) {
    return a + (b - a) * share;
}

// The keys are spread evenly over the clip. With 5 keys, phase 0.6 gives 2.4, so keys 2 and 3 are
// mixed with a share of 0.4 for the latter. At phase 1 both are the last key. The list must not be
// empty, because size() - 1 would wrap round.
template <class T>
T valueAt(const std::vector<T>& keys, float phase) {
    float at = phase * float(keys.size() - 1);
    std::size_t first = std::min(std::size_t(at), keys.size() - 1);
    std::size_t second = std::min(first + 1, keys.size() - 1);
    return blend(keys[first], keys[second], at - float(first));
}

}  // namespace

// Scaling the columns of the rotation means that a point is scaled first, then turned, then moved.
glm::mat4 matrixOf(glm::vec3 position, glm::quat rotation, glm::vec3 scale) {
    glm::mat4 matrix = glm::mat4_cast(rotation);
    matrix[0] *= scale.x;
    matrix[1] *= scale.y;
    matrix[2] *= scale.z;
    matrix[3] = {position, 1};
    return matrix;
}

glm::mat4 matrixOf(const Pose& pose) {
    return matrixOf(pose.position, pose.rotation, pose.scale);
}

Moves::Moves(const Model& data) : model(data) {
    std::vector<glm::mat4> rest;
    for (const Bone& bone : model.skeleton) {
        targets.push_back(bone.name);
        glm::mat4 local = matrixOf(bone.position, bone.rotation, glm::vec3(1));
        // A parent has to stand before its children in the skeleton, because its matrix must be in
        // `rest` by now. A bone whose parent does not is treated as a root.
        bool child = bone.parent >= 0 && std::size_t(bone.parent) < rest.size();
        rest.push_back(child ? rest[std::size_t(bone.parent)] * local : local);
        restInverse.push_back(glm::inverse(rest.back()));
    }
    for (const Clip& clip : model.clips) {
        std::vector<int>& indices = targetsOfTracks.emplace_back();
        for (const Track& track : clip.tracks) {
            int target = indexOf(targets, track.target);
            // A target that is no bone gets the next place behind the bones, in the order in which
            // the tracks first name it. The `objects` given to an Animation must follow that order
            // and be as many, since sample() writes to these places.
            if (target < 0) {
                target = int(targets.size());
                targets.push_back(track.target);
            }
            indices.push_back(target);
        }
    }
    for (const Animator& each : model.animators) {
        std::vector<std::string>& names = parameters.emplace_back();
        for (const AnimatorTransition& transition : each.transitions) {
            // Each name is listed once. Its place here is also its place in Animation::values.
            if (!transition.parameter.empty() && indexOf(names, transition.parameter) < 0) {
                names.push_back(transition.parameter);
            }
        }
    }
}

int Moves::clip(std::string_view name) const {
    return indexOf(model.clips, name);
}

// With a negative animator, the figure has no states or parameters and moves only through
// playClip. Otherwise all parameters start at 0, and the first state begins without a cross-fade.
Animation::Animation(const Moves& source, int which, const std::vector<Pose>& objects)
    : moves(source), animator(which) {
    for (const Bone& bone : moves.model.skeleton) rest.push_back({bone.position, bone.rotation, glm::vec3(1)});
    rest.insert(rest.end(), objects.begin(), objects.end());
    if (animator < 0) return;
    values.resize(moves.parameters[std::size_t(animator)].size());
    if (!moves.model.animators[std::size_t(animator)].states.empty()) enter(0, 0);
}

void Animation::setParameter(std::string_view name, int value) {
    if (animator < 0) return;
    int index = indexOf(moves.parameters[std::size_t(animator)], name);
    if (index >= 0) values[std::size_t(index)] = value;
}

int Animation::parameter(std::string_view name) const {
    if (animator < 0) return 0;
    int index = indexOf(moves.parameters[std::size_t(animator)], name);
    return index < 0 ? 0 : values[std::size_t(index)];
}

std::string_view Animation::state() const {
    if (animator < 0) return {};
    // In a cross-fade, the old state is named for the first half: with 0.3 seconds, until 0.15
    // have passed. A frozen cross-fade names the new state from its start.
    int state = fading() && !frozen && fadeAt * 2 < fadeSeconds ? before.state : now.state;
    if (state < 0) return {};
    return moves.model.animators[std::size_t(animator)].states[std::size_t(state)].name;
}

void Animation::crossFade(std::string_view name, float seconds) {
    if (animator < 0) return;
    int state = indexOf(moves.model.animators[std::size_t(animator)].states, name);
    if (state >= 0) enter(state, seconds);
}

void Animation::playClip(int clip, bool loops) {
    if (clip < 0) return;
    // This clears the state to -1, so advance() takes no more transitions until crossFade enters a
    // state again.
    now = {};
    now.clip = clip;
    now.loops = loops;
    fadeAt = fadeSeconds = 0;
    posed = false;
}

bool Animation::playing() const {
    return now.clip >= 0 && (now.loops || !ended(now));
}

void Animation::enter(int state, float seconds) {
    if (seconds > 0 && now.clip >= 0) {
        if (fading()) old = pose();  // before `frozen` changes, because pose() reads it
        // Both questions to fading() are about the earlier cross-fade, so they must come before
        // fadeSeconds and fadeAt change.
        frozen = fading();
        before = now;
        fadeSeconds = seconds;
    } else {
        fadeSeconds = 0;
    }
    fadeAt = 0;
    const AnimatorState& entered = moves.model.animators[std::size_t(animator)].states[std::size_t(state)];
    Play next;
    next.state = state;
    next.clip = moves.clip(entered.clip);
    next.speed = entered.speed;
    next.loops = next.clip >= 0 && moves.model.clips[std::size_t(next.clip)].loops;
    next.stride = entered.stride;
    // From one stride to another, the clip goes on at the same share of its length: 0.3 seconds
    // into a clip of 0.6 leads to 0.4 in a clip of 0.8.
    if (next.stride && now.stride && next.clip >= 0 && now.clip >= 0) {
        next.at = now.at / lengthOf(now) * lengthOf(next);
    }
    now = next;
    setIdleStart(idleStart);
}

// The share is a part of the clip's length, so 0.25 puts a loop of 4 seconds at its first second.
// Strides and clips that do not loop keep their place.
void Animation::setIdleStart(float share) {
    idleStart = share;
    if (now.loops && !now.stride) now.at = share * lengthOf(now);
    posed = false;
}

float Animation::lengthOf(const Play& play) const {
    // The lower limit keeps the divisions and fmod away from a length of zero.
    return play.clip < 0 ? 0 : std::max(moves.model.clips[std::size_t(play.clip)].seconds, 0.001f);
}

void Animation::move(Play& play, float seconds) const {
    float length = lengthOf(play);
    // `played` runs on while `at` wraps: 2.5 seconds into a loop of 1 second they are 2.5 and 0.5.
    // ended() reads `played`, so a loop counts as ended after its first pass.
    play.played += seconds * play.speed;
    play.at += seconds * play.speed;
    if (play.loops) {
        play.at = std::fmod(play.at, length);
        // fmod keeps the sign, so a clip that runs backwards needs the length added.
        if (play.at < 0) play.at += length;
    } else {
        play.at = std::clamp(play.at, 0.0f, length);
    }
}

void Animation::advance(float seconds) {
    seconds *= speed;
    if (seconds <= 0) return;
    move(now, seconds);
    if (fading()) {
        if (!frozen) move(before, seconds);
        fadeAt += seconds;
    }
    posed = false;
    if (animator >= 0) takeTransitions();
}

void Animation::takeTransitions() {
    const Animator& all = moves.model.animators[std::size_t(animator)];
    // Transitions without a cross-fade may follow one another in the same frame.
    for (int step = 0; step < 4 && !fading() && now.state >= 0; ++step) {
        const std::string& here = all.states[std::size_t(now.state)].name;
        auto applies = [&](const AnimatorTransition& transition) {
            // A transition with an empty `from` applies in every state but the one it leads to,
            // which it would otherwise enter again and again.
            if (transition.from.empty() ? transition.to == here : transition.from != here) return false;
            if (!transition.parameter.empty() && parameter(transition.parameter) != transition.value) return false;
            // A transition that names a parameter and is not marked atEnd is taken at once. The
            // others wait until the clip has ended.
            return ended(now) || !(transition.atEnd || transition.parameter.empty());
        };
        auto taken = std::find_if(all.transitions.begin(), all.transitions.end(), applies);
        if (taken == all.transitions.end()) return;
        int next = indexOf(all.states, taken->to);
        if (next < 0) return;
        enter(next, taken->seconds);
    }
}

void Animation::sample(const Play& play, std::vector<Pose>& into) {
    into = rest;
    if (play.clip < 0) return;
    const Clip& clip = moves.model.clips[std::size_t(play.clip)];
    const std::vector<int>& targets = moves.targetsOfTracks[std::size_t(play.clip)];
    float phase = std::clamp(play.at / lengthOf(play), 0.0f, 1.0f);
    for (std::size_t i = 0; i < targets.size(); ++i) {
        const Track& track = clip.tracks[i];
        std::size_t target = std::size_t(targets[i]);
        Pose& pose = into[target];
        // The marks are only added here, never cleared, so that they cover both clips of a
        // cross-fade. pose() clears them before it samples.
        Channels& moved = channels[target];
        if (!track.positions.empty()) pose.position = valueAt(track.positions, phase), moved.position = true;
        if (!track.rotations.empty()) pose.rotation = valueAt(track.rotations, phase), moved.rotation = true;
        if (!track.scales.empty()) pose.scale = valueAt(track.scales, phase), moved.scale = true;
    }
}

// The result stays valid until the figure next changes and pose() is called again, which
// overwrites the same list.
const std::vector<Pose>& Animation::pose() {
    if (posed) return current;
    posed = true;
    channels.assign(rest.size(), {});
    sample(now, current);
    if (!fading()) return current;
    if (!frozen) sample(before, old);
    float share = fadeAt / fadeSeconds;
    // Eases the cross-fade in and out: 0.25 becomes about 0.16, 0.5 stays 0.5, and 0.75 becomes
    // about 0.84.
    share = share * share * (3 - 2 * share);
    for (std::size_t i = 0; i < current.size(); ++i) {
        current[i].position = blend(old[i].position, current[i].position, share);
        current[i].rotation = blend(old[i].rotation, current[i].rotation, share);
        current[i].scale = blend(old[i].scale, current[i].scale, share);
    }
    return current;
}

}  // namespace platform
