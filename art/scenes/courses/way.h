// A line to build along, in the scene's metres: the inside rail of a lap, or of a chute.
#pragma once

#include <functional>
#include <glm/mat4x4.hpp>
#include <vector>

namespace art::scenes {

class Way {
  public:
    // `point(along, out)`: `out` metres from the rail, to the runners' left. A lap has no end: after
    // `length` it begins again.
    Way(float length, bool lap, const std::function<glm::vec3(float along, float out)>& point);

    const float length;

    glm::vec3 at(float along, float out, float up = 0) const;
    glm::mat4 outside(float along, float out) const;  // x runs with the race, z away from the track
    glm::mat4 inside(float along, float out) const;   // the other way round: z points into the infield

    struct Spot {
        float along, out;
    };
    Spot locate(glm::vec3 point) const;
    bool covers(glm::vec3 point, float innermost, float outermost) const;

  private:
    struct Station {
        glm::vec3 place, outwards;
    };
    bool lap;
    std::vector<Station> stations;  // about a metre apart
    Station station(float along) const;
};

}  // namespace art::scenes
