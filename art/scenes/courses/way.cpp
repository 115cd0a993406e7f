/*
 * Samples a curve about once a metre and answers questions from those samples. The constructor
 * fills the stations once, and station() blends two neighbours for at(), outside() and inside().
 * locate() goes the other way, from a point to its distance along and out, which covers() compares
 * with its limits.
 */
#include "scenes/courses/way.h"

#include <algorithm>
#include <cmath>

#include "scenes/shapes.h"

namespace art::scenes {

using glm::vec3;

Way::Way(float metres, bool closed, const std::function<vec3(float, float)>& point) : length(metres), lap(closed) {
    // The length must be at least 1, as it is cut to whole steps: 100.5 gives 100 steps of 1.005
    // metres.
    const int steps = int(length);
    for (int i = 0; i <= steps; ++i) {
        const float along = length * float(i) / float(steps);
        stations.push_back({point(along, 0), glm::normalize(point(along, 10) - point(along, 0))});
    }
    if (lap) stations.back() = stations.front();
}

Way::Station Way::station(float along) const {
    // A lap wraps, so -5 on a lap of 400 reads 395. A straight runs on past its ends: with a
    // length of 100, 105 gives station 99 and a rest of 6, which carries the place 5 metres beyond
    // the end while the direction stays that of the last station.
    const float share = lap ? glm::fract(along / length) : along / length;
    const float index = share * float(stations.size() - 1);
    const auto before = std::size_t(std::clamp(index, 0.0f, float(stations.size() - 2)));
    const Station &a = stations[before], &b = stations[before + 1];
    const float rest = index - float(before);
    return {glm::mix(a.place, b.place, rest),
            glm::normalize(glm::mix(a.outwards, b.outwards, glm::clamp(rest, 0.0f, 1.0f)))};
}

vec3 Way::at(float along, float out, float up) const {
    const Station here = station(along);
    return here.place + here.outwards * out + vec3(0, up, 0);
}

glm::mat4 Way::outside(float along, float out) const {
    const vec3 away = station(along).outwards;
    return placed(at(along, out), glm::degrees(std::atan2(away.x, away.z)));
}

glm::mat4 Way::inside(float along, float out) const {
    return outside(along, out) * turnedBy({0, 180, 0});
}

Way::Spot Way::locate(vec3 point) const {
    std::size_t nearest = 0;
    // Looking at one station in eight is enough for a start; the rounds below close the gap.
    for (std::size_t i = 0; i < stations.size(); i += 8) {
        if (glm::distance(point, stations[i].place) < glm::distance(point, stations[nearest].place)) nearest = i;
    }
    Spot spot{length * float(nearest) / float(stations.size() - 1), 0};
    for (int round = 0; round < 3; ++round) {
        const Station here = station(spot.along);
        // The cross product points along the race. On the outer side of a bend this step comes out
        // too long, by 125/100 for a point 25 metres out on a radius of 100, and 0.8 makes up for
        // it.
        spot.along += glm::dot(point - here.place, glm::cross(vec3(0, 1, 0), here.outwards)) * (lap ? 0.8f : 1);
        spot.out = glm::dot(point - here.place, here.outwards);
    }
    return spot;
}

bool Way::covers(vec3 point, float innermost, float outermost) const {
    const Spot spot = locate(point);
    // An innermost of -6 lets the zone reach 5 metres past each end of a straight; from -1 upwards
    // it stops at the ends.
    const float beyondEnds = std::max(-innermost - 1, 0.0f);
    return spot.out >= innermost && spot.out <= outermost &&
           (lap || (spot.along >= -beyondEnds && spot.along <= length + beyondEnds));
}

}  // namespace art::scenes
