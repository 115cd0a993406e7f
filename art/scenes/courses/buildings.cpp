/*
 * Builds what stands beside a track out of boxes, rods, sloping faces and flat pictures. Most
 * functions add to a shape that the caller owns, in coordinates of their own, and the caller's
 * placement moves the result; winningPost instead makes its shapes and hands them to the site. The
 * people of the stands and of the fences all come from one strip of figures, laid in whole
 * persons. A tint stays on a shape until the next one is set, so the order of the calls matters.
 * Where a part needs another material, the function changes to it and then back to the fittings.
 */
#include "scenes/courses/buildings.h"

#include <cmath>

#include "scenes/noise.h"

namespace art::scenes {
namespace {

using glm::vec3;

constexpr vec3 up(0, 1, 0);
constexpr vec3 white(0.95f), steel(0.55f, 0.58f, 0.62f), dark(0.13f, 0.15f, 0.18f);
// The width of one picture of boxes, and the height from one tier to the next. The roof, the ribs,
// the columns and the stair windows all take their spacing from these two.
constexpr float bay = 12, storey = 5.6f;

// Four slopes from a rectangle up to a smaller one.
void roof(Shape& shape, vec3 middle, glm::vec2 eaves, glm::vec2 ridge, float rise) {
    // The corners in order round the rectangle, so that neighbours in the list share a side. The
    // second number of each pair goes along z.
    const glm::vec2 signs[] = {{-1, -1}, {1, -1}, {1, 1}, {-1, 1}};
    auto corner = [&](int i, glm::vec2 half, float height) {
        // The remainder lets the last slope ask for corner 4 and get corner 0, which closes the
        // ring.
        const glm::vec2 flat = signs[i % 4] * half;
        return Shape::Corner{middle + vec3(flat.x, height, flat.y)};
    };
    // Nothing closes the top. A caller therefore ends almost in a point, or sets the next roof or
    // a box on the opening.
    for (int i = 0; i < 4; ++i)
        shape.face({corner(i, eaves, 0), corner(i + 1, eaves, 0), corner(i + 1, ridge, rise), corner(i, ridge, rise)});
}

// People side by side, none of them cut in two. `share`: how much of them is seen, from the head down.
void row(Shape& people, vec3 left, vec3 right, float share) {
    constexpr float high = 2.1f, place = 0.62f;
    // The first person is picked from the place, so the same spot shows the same people whenever
    // it is built. Rounding down starts the strip at a whole figure.
    const float first = std::floor(chance(int(left.x * 9 + left.y * 31), int(left.z * 9), 1) * fittings::people);
    // The picture is stretched a little to fit whole people: a distance of 4 is 6.45 places, so 6
    // people share it at 0.67 each. Even a very short row has one person.
    const float count = std::max(1.0f, std::round(glm::distance(left, right) / place));
    // The right end can go beyond 1, so the picture must repeat sideways.
    const float from = first / fittings::people, to = (first + count) / fittings::people;
    // Height and picture are cut by the same share, which keeps the figures in proportion: at 0.62
    // the strip is 1.3 high and shows the picture from the head down to 0.61.
    const vec3 top = up * (high * share);
    people.face({{{left, {from, share * 0.98f}, vec3(0.6f)},
                  {right, {to, share * 0.98f}, vec3(0.6f)},
                  {right + top, {to, 0.02f}},
                  {left + top, {from, 0.02f}}}},
                up);
}

// A slope of seats with its rows of people. The rows run in zigzags, so that they are seen from along the track too.
void seating(StandShapes& shapes, float length, vec3 foot, vec3 climb, float shade) {
    // The picture is laid by height, not by depth: it is seen from the front.
    const vec3 along(length, 0, 0);
    // The picture's second coordinate falls as the seats climb, by 1.5 for each unit of height.
    const float low = foot.y, high = low - climb.y * 1.5f;
    shapes.seats.tinted(vec3(shade * 1.1f))
        .face({{{foot, {0, low}},
                {foot + along, {length, low}},
                {foot + along + climb, {length, high}},
                {foot + climb, {0, high}}}});
    shapes.people.tinted(vec3(shade));
    // A slope that starts near the ground is the terrace and gets a row for each 0.5 of height,
    // the tiers one for each 0.9: a rise of 3.8 gives 4 rows. A stand shorter than 4 has no bends,
    // so the loop below draws nobody and the division by bends is never reached.
    const int rows = int(climb.y / (foot.y < 1 ? 0.5f : 0.9f)), bends = int(length / 4);
    for (int number = 0; number < rows; ++number) {
        auto corner = [&](int bend) {
            // The half puts a row in the middle of its band: 4 rows stand at 0.125, 0.375, 0.625
            // and 0.875 of the climb.
            const float level = (float(number) + 0.5f) / float(rows);
            // Odd and even corners lie 0.7 to either side. Adding the row's number makes
            // neighbouring rows bend opposite ways.
            return foot + climb * level + along * (float(bend) / float(bends)) +
                   vec3(0, 0.1f, (bend + number) % 2 ? -0.7f : 0.7f);
        };
        for (int bend = 0; bend < bends; ++bend) row(shapes.people, corner(bend), corner(bend + 1), 0.62f);
    }
}

}  // namespace

void crowd(Shape& people, vec3 left, vec3 right) {
    // A share of 1 shows the people down to their feet, as nothing stands in front to hide them.
    row(people, left, right, 1);
}

void throng(Shape& people, const Stretch& stretch, float out, int rows) {
    for (int number = 0; number < rows; ++number) {
        // Rows further back take longer steps, 3.1, 3.5, 3.9 and so on, so that their bends do not
        // line up.
        stretch.inSteps(3.1f + 0.4f * float(number), [&](float from, float to, int bend) {
            // A piece goes from one side of its row to the other and the next comes back, so their
            // ends meet. The swing is 0.4, 0.8 and then 1.2 for all rows behind. The front row
            // touches `out` at its bends and no row passes it.
            const float sway = (bend % 2 ? 0.4f : -0.4f) * float(std::min(number + 1, 3));
            const float depth = out + 0.4f + 1.3f * float(number);
            crowd(people, stretch.way.at(from, depth - sway, -0.08f), stretch.way.at(to, depth + sway, -0.08f));
        });
    }
}

void grandstand(StandShapes& shapes, const glm::mat4& place, const StandPlan& plan) {
    // Slopes are fixed shares of the depth. With a terrace of 10, two tiers 10 deep and a setback
    // of 6, steps is 3, rise 3.8, back 40 and top 19.6.
    const float length = plan.length, steps = plan.terrace * 0.3f, rise = plan.tierDepth * 0.38f;
    const float back = plan.terrace + float(plan.tiers) * plan.setBack + plan.tierDepth + 8;
    const float top = steps + 3.4f + float(plan.tiers) * storey + 2;
    Shape& frame = shapes.frame;
    auto boxes = [&](float y, float z, float high) {
        // Whole bays are laid from x = 0. The length should be a multiple of 12, or the last
        // picture runs past the end of the stand.
        for (float x = 0; x < length - 1; x += bay) sign(frame, fittings::boxes, {x, y, z}, {bay, 0, 0}, up * high);
    };
    // Everything in here is in the stand's own coordinates. It runs once, from the last line of
    // the function, when all three shapes have been placed.
    auto build = [&] {
        seating(shapes, length, {0, 0.2f, 0}, {0, steps, plan.terrace}, 1);
        boxes(steps, plan.terrace, 3.4f);
        for (int tier = 0; tier < plan.tiers; ++tier) {
            // The floor and the front edge of a tier. The lowest one juts out 4 over the back of
            // the terrace; with the numbers above it starts at y = 6.4 and z = 6.
            const float y = steps + 3.4f + float(tier) * storey, z = plan.terrace - 4 + float(tier) * plan.setBack;
            frame.tinted(plan.concrete).box({0, y - 0.3f, z}, {length, y + 0.75f, z + 0.3f});
            // The trim stands 0.06 before the concrete. In the same plane the two would flicker.
            frame.tinted(plan.trim).quad({0, y - 0.05f, z - 0.06f}, {length, 0, 0}, up * 0.32f);
            frame.tinted(plan.concrete * 0.75f).quad({0, y - 0.3f, back}, {length, 0, 0}, {0, 0, z - back});
            seating(shapes, length, {0, y + 0.3f, z + 0.3f}, {0, rise, plan.tierDepth}, 0.92f);
            // Above the seats the wall fills the rest of the storey. The last tier gets 2 more,
            // which brings it exactly to `top`, where the roof begins.
            boxes(y + rise, z + plan.tierDepth + 0.3f, storey - rise + (tier == plan.tiers - 1 ? 2 : 0));
        }
        // The roof lies on ribs, which the columns carry.
        const float eaves = plan.terrace - 9 + float(plan.tiers - 1) * plan.setBack;
        // The roof tilts about the top of the back wall. Inside, z counts from that wall, which is
        // why eaves - back is negative.
        frame.at(moved({0, top, back}) * turnedBy({4, 0, 0}), [&] {
            frame.tinted(white).box({-2, 0, eaves - back}, {length + 2, 0.7f, 1});
            frame.tinted(plan.trim).box({-2.1f, -0.3f, eaves - back - 0.3f}, {length + 2.1f, 0.9f, eaves - back});
            for (float x = 0; x < length + 1; x += bay)
                frame.tinted(plan.concrete * 1.15f).box({x - 0.25f, -1.1f, eaves - back + 1}, {x + 0.25f, 0, 0});
        });
        // A column and a flagpole at every second bay, 24 apart.
        for (float x = 0; x < length + 1; x += bay * 2) {
            const float z = plan.terrace + float(plan.tiers - 1) * plan.setBack;
            frame.tinted(plan.concrete).box({x - 0.4f, 0, z}, {x + 0.4f, top + 1, z + 1.1f});
            frame.tinted(white).rod({x, top + 2, eaves + 1}, {x, top + 8, eaves + 1}, 0.09f, 3);
            // The colours alternate: x = 0, 48 and 96 give a red flag, 24 and 72 one in the
            // stand's trim.
            frame.tinted(int(x) % 48 ? plan.trim * 1.6f : vec3(1.3f, 0.3f, 0.25f))
                .box({x, top + 6.2f, eaves + 1}, {x + 0.04f, top + 8, eaves + 3.8f});
        }
        // The ends of the terrace are closed.
        for (float x : {0.0f, length}) {
            const vec3 foot(x, 0, 0), head(x, steps + 0.2f, plan.terrace), floor(x, 0, plan.terrace);
            // A triangle, written as a face of four corners with the last one doubled. It is laid
            // twice, in opposite orders, so that it can be seen from either side.
            frame.tinted(plan.trim * 1.3f).face({{{foot}, {floor}, {head}, {head}}}, up);
            frame.face({{{floor}, {foot}, {head}, {head}}}, up);
        }
        // A stair tower at each end, with a window to each storey.
        for (float x : {-5.0f, length}) {
            const float z = plan.terrace + plan.tierDepth * 0.6f;
            frame.tinted(plan.concrete).box({x, 0, z}, {x + 5, top, back});
            // A thin wall beside the terrace, just outside the stand at either end: from -0.4 to 0
            // on one side, from `length` on at the other.
            const float wall = x < 0 ? -0.4f : length, front = plan.terrace - 0.5f;
            frame.tinted(plan.trim * 1.3f).box({wall, 0, front}, {wall + 0.4f, steps + 3.2f, z});
            // The two pictures hang 0.05 off the two faces of the wall and run in opposite
            // directions, so that one looks in and the other out.
            sign(frame, fittings::boxes, {wall + 0.45f, steps - 0.4f, front + 0.4f}, {0, 0, z - front - 0.8f},
                 up * 3.0f);
            sign(frame, fittings::boxes, {wall - 0.05f, steps - 0.4f, z - 0.4f}, {0, 0, front - z + 0.8f}, up * 3.0f);
            // The remainder finds the lowest window that keeps step with the storeys. With steps
            // of 3 it is at 1.6, then 7.2 and 12.8; the next would come too close to the top of
            // 19.6.
            for (float y = std::fmod(steps + 4, storey) + 0.2f; y < top - 3; y += storey) {
                sign(frame, fittings::boxes, {x + 0.4f, y, z - 0.1f}, {4.2f, 0, 0}, up * 3.0f);
                frame.tinted(plan.trim).box({x - 0.12f, y + 3.3f, z - 0.12f}, {x + 5.12f, y + 3.9f, back});
                const float wide = back - z - 3;
                // Just the outer side of each tower gets these windows, since the inner one is
                // against the stand. They keep 1.5 free at both ends.
                if (x < 0) sign(frame, fittings::boxes, {x - 0.1f, y, back - 1.5f}, {0, 0, -wide}, up * 3.0f);
                if (x > 0) sign(frame, fittings::boxes, {x + 5.1f, y, z + 1.5f}, {0, 0, wide}, up * 3.0f);
            }
        }
        frame.tinted(plan.concrete * 0.8f).box({0, 0, back - 7.5f}, {length, top, back});
    };
    // The three shapes are placed one inside the other because build adds to all of them in turn.
    // Leaving one out would put its part at the origin.
    frame.at(place, [&] { shapes.seats.at(place, [&] { shapes.people.at(place, build); }); });
}

void block(Shape& shape, vec3 size, vec3 tint, float shift) {
    const float x = size.x / 2, z = size.z / 2;
    // The feet are sunk 3 below the ground, so that a building on uneven land shows no gap. The
    // roof still ends at size.y, as the walls are 3 higher.
    const vec3 feet[] = {{-x, -3, -z}, {x, -3, -z}, {x, -3, z}, {-x, -3, z}};
    const vec3 high = up * (size.y + 3);
    constexpr float window = 25.0f / 8;
    shape.tinted(tint);
    for (int i = 0; i < 4; ++i) {
        // The remainder joins the fourth wall to the first corner. A wall 20 wide takes 6 windows
        // of 3.125, stretched slightly to fit.
        const vec3 left = feet[i], right = feet[(i + 1) % 4];
        // Each wall shows only whole windows, and another part of the picture than the wall beside it.
        const float from = std::floor(shift + float(i) * 3) * window,
                    to = from + std::round(glm::distance(left, right) / window) * window;
        // The picture starts with a whole window at the roof, and any window that is cut is cut at
        // the sunken foot.
        const float top = std::floor(shift * 3) * window, bottom = top + high.y;
        shape.face({{{left, {from, bottom}, vec3(0.85f)},
                     {right, {to, bottom}, vec3(0.85f)},
                     {right + high, {to, top}},
                     {left + high, {from, top}}}});
    }
    shape.tinted(tint * 0.7f).face({{{feet[0] + high}, {feet[1] + high}, {feet[2] + high}, {feet[3] + high}}});
}

void tower(Shape& shape, float wide, float high, vec3 tint, float shift) {
    block(shape, {wide, high, wide * 0.45f}, tint, shift);
    // The crossing wing is 3 higher, so the two roofs do not lie in one plane, and it begins at
    // another part of the picture.
    block(shape, {wide * 0.45f, high + 3, wide}, tint, shift + 2);
    // The block's own foot goes 3 down, to high + 2, which is 1 below the roof of the higher wing.
    // So the cap never floats.
    shape.at(moved(up * (high + 5)), [&] { block(shape, {wide * 0.2f, 3, wide * 0.2f}, tint * 0.8f); });
}

void giantScreen(Shape& shape, float wide) {
    // The height follows from the picture's proportions, so the screen is not distorted at any
    // width.
    const float half = wide / 2, high = wide * fittings::screen.high / fittings::screen.wide, foot = 1.1f;
    shape.tinted(dark).box({-half - 0.5f, foot - 0.4f, 0.1f}, {half + 0.5f, foot + high + 0.5f, 2.4f});
    shape.tinted(white).box({-half - 1, foot + high + 0.5f, -0.6f}, {half + 1, foot + high + 1, 2.8f});
    shape.tinted(dark * 2.0f).box({-half + 1, -0.3f, 0.4f}, {half - 1, foot, 2});
    sign(shape.in("lights"), fittings::screen, {-half, foot, 0}, {wide, 0, 0}, up * high);
    // Back to the fittings, so that what the caller adds next does not land among the lights.
    shape.in("fittings", Grain::none);
}

void floodlight(Shape& shape, float high) {
    shape.tinted(steel * 1.3f).rod({0, -0.5f, 0}, up * high, 0.42f, 5, 0.2f);
    shape.tinted(dark).box({-2.7f, high - 0.2f, -0.4f}, {2.7f, high + 3.6f, 0.2f});
    sign(shape, fittings::lamps, {-2.6f, high - 0.1f, -0.5f}, {5.2f, 0, 0}, up * 3.6f);
}

void lampPost(Shape& shape, float high) {
    shape.tinted(steel * 0.8f).rod({0, -0.5f, 0}, up * high, 0.08f, 4, 0.05f);
    shape.tinted(dark).box({-0.62f, high - 0.25f, -0.12f}, {0.62f, high + 0.25f, 0.1f});
    const fittings::Patch lamps = fittings::lamps;
    // Takes a piece of 78 by 34 from the corner of the floodlight's picture, so a small lamp needs
    // no picture of its own.
    sign(shape.in("lights"), {lamps.left, lamps.top, 78, 34}, {-0.58f, high - 0.22f, -0.14f}, {1.16f, 0, 0}, up * 0.44f,
         1.3f);
    shape.in("fittings", Grain::none);
}

void distancePole(Shape& shape, int metres) {
    // Six rings, red and white in turn. Each ends where the next begins, and the last ends at 2.6,
    // where the sign is set.
    for (int ring = 0; ring < 6; ++ring)
        shape.tinted(ring % 2 ? vec3(0.85f, 0.12f, 0.12f) : white)
            .rod(up * (0.45f * float(ring) - 0.1f), up * (0.45f * float(ring) + 0.35f), 0.075f, 5);
    // Turned half towards the riders who come up to it.
    shape.at(placed(up * 2.6f, -35), [&] {
        sign(shape, fittings::metresToGo(metres), {-0.7f, 0, -0.01f}, {1.4f, 0, 0}, up * 0.8f);
        // The same number for the other side, begun at the opposite edge and run backwards so that
        // it faces away from the first.
        sign(shape, fittings::metresToGo(metres), {0.7f, 0, 0.01f}, {-1.4f, 0, 0}, up * 0.8f);
    });
}

void cameraTower(Shape& shape) {
    shape.tinted(white);
    for (float x : {-1.0f, 1.0f}) {
        for (float z : {-1.0f, 1.0f}) shape.rod({x * 1.5f, -0.3f, z * 1.5f}, {x, 9, z}, 0.11f, 3);
        // The braces climb in three steps of 3 and end at 9, where the platform lies.
        for (float y = 0; y < 8; y += 3) {
            shape.rod({x * 1.3f, y, -1.3f}, {x * 1.2f, y + 3, 1.2f}, 0.06f, 3);
            shape.rod({-1.3f, y, x * 1.3f}, {1.2f, y + 3, x * 1.2f}, 0.06f, 3);
        }
    }
    shape.box({-1.7f, 9, -1.7f}, {1.7f, 10.1f, 1.7f});
    shape.tinted({0.16f, 0.27f, 0.36f}).box({-1.55f, 10.1f, -1.55f}, {1.55f, 11.3f, 1.55f});
    roof(shape.tinted({0.1f, 0.42f, 0.28f}), up * 11.3f, {2.1f, 2.1f}, {0.1f, 0.1f}, 0.9f);
}

void marquee(Shape& shape, float wide, vec3 trim) {
    const float half = wide / 2;
    shape.tinted(white);
    for (float x : {-half, half})
        for (float z : {-half, half}) shape.rod({x, -0.2f, z}, {x, 2.4f, z}, 0.05f, 3);
    roof(shape, up * 2.6f, {half, half}, {half * 0.3f, half * 0.3f}, wide * 0.17f);
    // The steep peak starts at the height and width where the lower slope ends. For a width of 6
    // that is 3.62 high and 0.9 to each side; the two lines must be changed together.
    roof(shape, up * (2.6f + wide * 0.17f), {half * 0.3f, half * 0.3f}, {0.02f, 0.02f}, wide * 0.2f);
    shape.tinted(trim).box({-half, 2.3f, -half}, {half, 2.6f, half});
}

void pavilion(Shape& shape) {
    const vec3 tiles(0.12f, 0.46f, 0.36f), lacquer(0.78f, 0.14f, 0.1f);
    shape.tinted(vec3(0.8f)).box({-3.6f, -0.3f, -3.6f}, {3.6f, 0.5f, 3.6f});
    shape.tinted(lacquer);
    for (float x : {-2.6f, 2.6f})
        for (float z : {-2.6f, 2.6f}) shape.rod({x, 0.5f, z}, {x, 3.6f, z}, 0.2f, 5);
    shape.box({-2.8f, 3.1f, -2.8f}, {2.8f, 3.6f, 2.8f}).box({-1.5f, 4.4f, -1.5f}, {1.5f, 5.5f, 1.5f});
    // The lower roof ends at 4.7 with the same half width of 1.5 as the box above it, which closes
    // its opening. The two roofs that follow overlap that box and then meet at 6.1.
    roof(shape.tinted(tiles), up * 3.5f, {4.2f, 4.2f}, {1.5f, 1.5f}, 1.2f);
    roof(shape, up * 5.4f, {2.7f, 2.7f}, {1, 1}, 0.7f);
    roof(shape, up * 6.1f, {1, 1}, {0.05f, 0.05f}, 1.2f);
}

void shed(Shape& shape, float length, vec3 tiles) {
    const float half = length / 2;
    shape.tinted({0.9f, 0.87f, 0.78f}).box({-half, -0.3f, 0.1f}, {half, 4, 10});
    // The front picture is 0.1 before the wall. It comes in lengths of 12, so the shed's length
    // should be a multiple of that.
    for (float x = -half; x < half - 1; x += 12) sign(shape, fittings::stables, {x, 0, 0}, {12, 0, 0}, up * 4.0f);
    // The ridge is 4 shorter than the wall at each end, so the shed has to be longer than 8.
    roof(shape.tinted(tiles), {0, 3.9f, 5}, {half + 1, 6.2f}, {half - 4, 0.05f}, 2.6f);
}

void dragonBoat(Shape& shape, vec3 crew) {
    shape.tinted(white).box({-6, -0.1f, -0.5f}, {6, 0.35f, 0.5f});
    shape.tinted({0.95f, 0.65f, 0.1f})
        .path({{5.8f, 0.2f, 0}, {6.8f, 0.7f, 0}, {6.8f, 1.3f, 0}, {7.5f, 1.3f, 0}}, 0.2f, 4);
    shape.rod({-5.8f, 0.2f, 0}, {-7.2f, 1.1f, 0}, 0.2f, 4, 0.01f);
    // Nine paddlers, from -4.6 to 4.6. Each leans 0.2 towards the prow, and the head is moved
    // along with the upper end of the body.
    for (float x = -4.6f; x < 5; x += 1.15f) {
        shape.tinted(crew).rod({x, 0.3f, 0}, {x + 0.2f, 0.95f, 0}, 0.22f, 4);
        shape.tinted({0.45f, 0.3f, 0.22f}).box({x + 0.14f, 0.97f, -0.1f}, {x + 0.36f, 1.2f, 0.1f});
    }
}

void vehicle(Shape& shape, fittings::Patch side, vec3 size, vec3 paint) {
    const float x = size.x / 2, z = size.z / 2;
    shape.tinted(paint).box({-x, 0.2f, -z}, {x, size.y, z});
    // The dark band is a little longer than the body but narrower, so it shows as glass at the two
    // ends. The sides get theirs from the pictures.
    shape.tinted(dark).box({-x - 0.02f, size.y * 0.58f, -z * 0.85f}, {x + 0.02f, size.y * 0.85f, z * 0.85f});
    sign(shape, side, {-x, -0.05f, -z - 0.03f}, {size.x, 0, 0}, up * size.y);
    sign(shape, side, {x, -0.05f, z + 0.03f}, {-size.x, 0, 0}, up * size.y);
}

// Its picture has the arch in the upper four fifths and the flowers below.
void winningPost(Site& site, int group, const Way& way, float along) {
    const glm::mat4 place = way.inside(along, -1.9f);
    // Stands one part of the post's picture upright, between the heights `top` and `bottom` of
    // that picture, and puts it on the site under its own name.
    auto flat = [&](const char* name, float wide, float high, float z, float top, float bottom) {
        Shape shape = made("post");
        shape.at(place, [&] {
            const float x = wide / 2;
            shape.face({{{{-x, -0.05f, z}, {0, bottom}},
                         {{x, -0.05f, z}, {1, bottom}},
                         {{x, high, z}, {1, top}},
                         {{-x, high, z}, {0, top}}}},
                       up);
        });
        site.put(group, name, shape);
    };
    // The arch and the flowers are separate objects, half a unit apart in depth. The narrow strip
    // from 0.8 to 0.81 belongs to neither.
    flat("WinPointObj_A", 4.6f, 4.6f, 0.5f, 0, 0.8f);
    flat("WinPointOBJ_BFlower", 5.6f, 1.1f, 0, 0.81f, 1);

    Shape signs = made("finish"), line = made();
    // Each sheet runs from `out` towards smaller values by its width and is twice as high as wide.
    // The outer one therefore stops 0.2 short of the outer rail.
    for (auto [out, wide] : {std::pair{-2.6f, 3.6f}, {outerRail + 3.2f, 3.0f}})
        signs.sheet(way.at(along, out, -0.1f), way.at(along, out - wide) - way.at(along, out), up * (wide * 2));
    site.put(group, "Range_Finish", signs);
    // The line lies 0.006 above the level of the way, so that it does not flicker against the
    // ground, and reaches from rail to rail.
    line.tinted(vec3(0.9f))
        .face({{{way.at(along, outerRail, 0.006f)},
                {way.at(along, innerRail, 0.006f)},
                {way.at(along + 0.32f, innerRail, 0.006f)},
                {way.at(along + 0.32f, outerRail, 0.006f)}}},
              up);
    site.put(group, "FinishLine", line);
}

}  // namespace art::scenes
