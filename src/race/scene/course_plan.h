// The lines of both racecourses on their plans, in cm. The runners follow them, and the art program lays turf and rails
// along them.
#pragma once

#include <algorithm>
#include <cmath>
#include <glm/vec3.hpp>

#include "race/engine/course_constants.h"

namespace plan {

using Course = CourseConstants;

// The heading is counted differently on the two courses. As `into` grows, a runner with heading 0
// moves towards smaller z in a Sha Tin bend, but towards larger z in one at Happy Valley.
struct Place {
    float x = 0, z = 0;
    float heading = 0;  // degrees
};

// The place that lies this far from a centre, opposite to the direction of an angle.
inline Place around(CoursePoint centre, float radius, float degrees, float heading) {
    // Angle 0 gives the point at centre.z - radius, and 90 the one at centre.x - radius. The
    // heading is passed through untouched, since callers count it from another zero.
    const float angle = degrees / 180 * Course::gPI;
    return {centre.x - radius * std::sin(angle), centre.z - radius * std::cos(angle), heading};
}

// ---- Sha Tin: x lies across the straights, z along them. `ver` counts outwards from the inside rail.

struct Oval {
    // The x of the inside rail on either straight. The centres must lie midway for the bends to
    // meet both: on turf (2980 + 31782.4) / 2 = 17381.2.
    float homeX, backX;
    CoursePoint lastCentre, farCentre;
    float halfRound;  // length of a bend at the rail

    static constexpr float postZ = 100000;
    // From the post to the far bend: 5000 on turf and 4500 on dirt.
    constexpr float runOut() const { return farCentre.z - postZ; }

    // Outwards means smaller x here and larger x on the back straight.
    Place homeStraight(float z, float ver) const { return {homeX - ver, z, 180}; }
    Place backStraight(float z, float ver) const { return {backX + ver, z, 0}; }
    // Begins at the back straight with heading 0 and ends, half a turn later, at the home straight
    // with heading 180.
    Place lastBend(float into, float ver) const {
        const float angle = turned(into, ver);
        return around(lastCentre, radius(ver), angle - 90, angle);
    }
    // The other half: from the home straight with heading 180 round to the back straight.
    Place farBend(float into, float ver) const {
        const float angle = turned(into, ver);
        return around(farCentre, radius(ver), angle + 90, angle + 180);
    }

    // On turf 14401.2 at the rail, and 14901.2 for a runner 500 further out.
    float radius(float ver) const { return backX + ver - lastCentre.x; }
    // `into` is measured along the rail and stretched to the runner's own lane. With halfRound
    // equal to pi times the rail's radius, half of it gives 90 degrees at any `ver`, so runners
    // with equal `into` stay level through the bend.
    float turned(float into, float ver) const {
        const float arc = into * (halfRound + ver * Course::gPI) / halfRound;
        return std::fmod(arc / (radius(ver) * 2 * Course::gPI) * 360, 360.0f);
    }
};

inline constexpr CoursePoint lOrigin1{17381.2f, 55000}, lOrigin2{17381.2f, 105000};
inline constexpr CoursePoint lOrigin3{17381.2f, 55500}, lOrigin4{17381.2f, 104500};
inline constexpr Oval turf{2980, 31782.4f, lOrigin1, lOrigin2, Course::gRunGrassHalfRoundLenght};
inline constexpr Oval dirt{7137, 27625, lOrigin3, lOrigin4, Course::gRunDirtHalfRoundLenght};

// Turns the plan a quarter about the upright axis and changes cm to metres: the rail at the post,
// x 2980 and z 100000, comes to x 1000 and z -29.8.
inline glm::vec3 shaTinScene(glm::vec3 point) {
    return glm::vec3(point.z, point.y, -point.x) / 100.0f;
}

// ---- Happy Valley: the inside rail from the post round to the post, and the chutes that lead onto it.

enum Section { straightB, bendA, bendB, bendC, straightC, bendD, bendE, straightD, bendF, straightA, sections };

struct Line {
    CoursePoint from, to;
    float heading;

    Place at(float share) const {
        // Before its start or past its end a line yields its end point, whereas the bends in
        // onRail() run on.
        share = std::clamp(share, 0.0f, 1.0f);
        return {from.x + (to.x - from.x) * share, from.z + (to.z - from.z) * share, heading};
    }
};

inline constexpr auto& kBend = Course::gRunHVRound;
// Each chute ends where a bend ends and has the heading of the straight that follows, so a runner
// joins the rail without a turn.
inline constexpr Line chute1000{Course::gRunHV1000Start, kBend[5].End, Course::gRunHVStraightD_Angle};
inline constexpr Line chute1200{Course::gRunHV1200Start, kBend[3].End, Course::gRunHVStraightC_Angle};
inline constexpr Line chute1800{Course::gRunHV1800Start, kBend[6].End, Course::gRunHVStraightA_Angle};
inline constexpr Line chute2400{Course::gRunHV2400Start, kBend[5].End, Course::gRunHVStraightD_Angle};

// In the order of Section, which indexes it: change both together.
inline constexpr std::array<float, sections> kLength{Course::gRunHVStraightB_Length,
                                                     kBend[1].Length,
                                                     kBend[2].Length,
                                                     kBend[3].Length,
                                                     Course::gRunHVStraightC_Length,
                                                     kBend[4].Length,
                                                     kBend[5].Length,
                                                     Course::gRunHVStraightD_Length,
                                                     kBend[6].Length,
                                                     Course::gRunHVStraightA_Length};

// `section` must be a real one, not `sections`, because it indexes kLength before the switch.
inline Place onRail(Section section, float into) {
    const float share = into / kLength[section];
    // Position and heading have separate first angles but turn by the same amount. Halfway through
    // bendB the turn is 23.5, which gives a heading of 212.352.
    auto arc = [&](int bend, float turn, float firstAngle, float firstHeading) {
        const float turned = share * turn;
        return around(kBend[bend].Origin, kBend[bend].Radius, turned + firstAngle + 90, turned + firstHeading);
    };
    switch (section) {
        case straightB:
            return Line{Course::gRunHVDist, kBend[1].Start, Course::gRunHVStraightB_Angle}.at(share);
        case bendA:
            // The headings join up: 160.852 + 28 is the 188.852 at which bendB begins. Changing
            // one turn means changing the next first heading.
            return arc(1, 28, 161, 160.852f);
        case bendB:
            return arc(2, 47, 187, 188.852f);
        case bendC:
            return arc(3, 56, 236, 235.852f);
        case straightC:
            return Line{kBend[3].End, kBend[4].Start, Course::gRunHVStraightC_Angle}.at(share);
        case bendD:
            return arc(4, 26, 292, 293.834f);
        case bendE:
            return arc(5, 39, 321, 319.834f);
        case straightD:
            return Line{kBend[5].End, kBend[6].Start, Course::gRunHVStraightD_Angle}.at(share);
        case bendF:
            return arc(6, 160, 2, Course::gRunHVStraightD_Angle);
        // This is straightA. It ends at the point where straightB begins, which closes the round.
        default:
            return Line{kBend[6].End, Course::gRunHVDist, Course::gRunHVStraightA_Angle}.at(share);
    }
}

inline Place outwards(Place rail, float ver) {
    // Uses the rail point as a centre and steps at a right angle to the heading: with heading 0
    // and `ver` 300, x falls by 300 and z stays.
    return around({rail.x, rail.z}, ver, rail.heading + 90, rail.heading);
}

}  // namespace plan
