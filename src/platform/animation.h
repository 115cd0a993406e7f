// How a figure moves: which state of its animator plays, and the pose that comes of it.
#pragma once

#include <glm/mat4x4.hpp>
#include <string>
#include <string_view>
#include <vector>

#include "platform/model.h"

namespace platform {

struct Pose {
    glm::vec3 position{0};
    glm::quat rotation{1, 0, 0, 0};
    glm::vec3 scale{1};
};

glm::mat4 matrixOf(const Pose& pose);
glm::mat4 matrixOf(glm::vec3 position, glm::quat rotation, glm::vec3 scale);

// What is worked out once for all figures of a model.
class Moves {
  public:
    explicit Moves(const Model& model);

    const Model& model;
    std::vector<std::string> targets;                  // the bones, then paths of objects that clips move
    std::vector<std::vector<int>> targetsOfTracks;     // for each clip: places in `targets`
    std::vector<glm::mat4> restInverse;                // for each bone: from the figure's space into the bone's
    std::vector<std::vector<std::string>> parameters;  // for each animator

    int clip(std::string_view name) const;
};

class Animation {
  public:
    // Clips can move whole objects as well as bones. `objects` holds the rest pose of each such object.
    Animation(const Moves& moves, int animator, const std::vector<Pose>& objects);

    void setParameter(std::string_view name, int value);
    int parameter(std::string_view name) const;
    std::string_view state() const;
    void crossFade(std::string_view state, float seconds);
    void setSpeed(float factor) { speed = factor; }
    void setIdleStart(float share);

    void playClip(int clip, bool loops);
    bool playing() const;

    void advance(float seconds);

    // Which channels of each target the present clips move. All others keep their rest pose.
    struct Channels {
        bool position = false;
        bool rotation = false;
        bool scale = false;
    };
    const std::vector<Pose>& pose();
    const std::vector<Channels>& moved() const { return channels; }

  private:
    struct Play {
        int state = -1;
        int clip = -1;
        bool loops = false;
        bool stride = false;
        float speed = 1;
        float at = 0;      // seconds from the clip's start
        float played = 0;  // seconds of the clip that have passed, repetitions included
    };

    const Moves& moves;
    int animator;
    std::vector<int> values;
    std::vector<Pose> rest;
    float speed = 1;
    float idleStart = 0;

    Play now;
    Play before;          // fades out while fadeAt is below fadeSeconds
    bool frozen = false;  // this cross-fade began during another one, and starts from the pose of that moment
    float fadeAt = 0;
    float fadeSeconds = 0;

    bool posed = false;
    std::vector<Pose> current;
    std::vector<Pose> old;
    std::vector<Channels> channels;

    bool fading() const { return fadeAt < fadeSeconds; }
    float lengthOf(const Play& play) const;
    bool ended(const Play& play) const { return play.played >= lengthOf(play) - 1e-4f; }
    void move(Play& play, float seconds) const;
    void enter(int state, float seconds);
    void takeTransitions();
    void sample(const Play& play, std::vector<Pose>& into);
};

}  // namespace platform
