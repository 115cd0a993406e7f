// The body of a thoroughbred of 16 hands, standing square: the hooves at height 0, the girth over the origin.
#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>

#include "horse/horse.h"

namespace art::horse {
namespace {

using glm::vec3;

// A level cut through a leg.
struct Cut {
    float height, front, back, side, half;  // side: the middle of its width, half: half its width
};
// Turns each cut into a section round its centre, with equal reach to front and back. The first
// cut of the foreleg, 0.600 to 0.325, gives a half depth of 0.1375 around z 0.4625. `front` must
// be the greater z, also behind the origin where both are negative, or the half depth turns
// negative.
std::vector<Section> leg(std::initializer_list<Cut> cuts) {
    std::vector<Section> sections;
    for (const Cut& cut : cuts) {
        float half = (cut.front - cut.back) / 2;
        sections.push_back({{cut.side, cut.height, cut.back + half}, half, half, cut.half});
    }
    return sections;
}

void addTrunk(Clay& clay) {
    // From the buttocks to the breast: where, how high the back, how low the belly, how wide.
    struct Rib {
        float z, top, bottom, side;
    };
    std::vector<Section> barrel;
    // The first entry names its type so that the others can be bare braces; without it the loop
    // has no element type to deduce.
    for (Rib rib : {Rib{-0.83f, 1.400f, 1.240f, 0.060f},
                    {-0.80f, 1.452f, 1.190f, 0.125f},
                    {-0.74f, 1.512f, 1.140f, 0.190f},
                    {-0.66f, 1.557f, 1.110f, 0.232f},
                    {-0.56f, 1.581f, 1.090f, 0.254f},
                    {-0.43f, 1.588f, 1.065f, 0.262f},
                    {-0.29f, 1.573f, 1.020f, 0.264f},
                    {-0.13f, 1.554f, 0.955f, 0.276f},
                    {0.04f, 1.544f, 0.900f, 0.280f},
                    {0.20f, 1.550f, 0.870f, 0.258f},
                    {0.36f, 1.550f, 0.880f, 0.218f},
                    {0.50f, 1.490f, 0.935f, 0.178f},
                    {0.62f, 1.400f, 1.020f, 0.135f}}) {
        // The centre lies a little below half height, so the reach up is greater than the reach
        // down. For the rib at z 0.04 the height is 0.644, the centre 1.209, and the reaches are
        // 0.335 up and 0.309 down.
        float middle = rib.bottom + (rib.top - rib.bottom) * 0.48f;
        barrel.push_back({{0, middle, rib.z}, rib.top - middle, middle - rib.bottom, rib.side});
    }
    clay.loft(barrel, 0.05f);
    clay.ball({0, 1.41f, -0.80f}, {0.036f, 0.07f, 0.05f}, 0.06f, {35, 0, 0});  // dock
    // Withers, long into the back.
    clay.loft({{{0, 1.470f, -0.12f}, 0.065f, 0.08f, 0.050f},
               {{0, 1.520f, 0.10f}, 0.072f, 0.10f, 0.046f},
               {{0, 1.550f, 0.26f}, 0.072f, 0.10f, 0.042f},
               {{0, 1.545f, 0.42f}, 0.075f, 0.10f, 0.045f}},
              0.12f);
    // Neck, from its root in the shoulder to the poll.
    clay.loft({{{0, 1.290f, 0.40f}, 0.30f, 0.31f, 0.150f},
               {{0, 1.400f, 0.555f}, 0.275f, 0.270f, 0.128f},
               {{0, 1.545f, 0.710f}, 0.240f, 0.218f, 0.104f},
               {{0, 1.705f, 0.855f}, 0.196f, 0.166f, 0.085f},
               {{0, 1.845f, 0.980f}, 0.148f, 0.128f, 0.072f},
               {{0, 1.935f, 1.065f}, 0.095f, 0.100f, 0.062f}},
              0.10f);
    clay.ball({0.064f, 1.16f, 0.62f}, {0.078f, 0.15f, 0.095f}, 0.09f, {18, 0, 0});  // breast muscles
}

// Places on the head are measured along it, from the poll (0) to the lips (0.6), and up from its axis to brow and nose.
void addHead(Clay& clay) {
    // The factors are the sine and cosine of the head's slope, about 51 degrees: `along` runs
    // forward and down, `up` forward and up, at right angles to it. The lips at 0.6 come out at
    // height 1.489 and z 1.474.
    auto onHead = [](float side, float along, float up) {
        return vec3(side, 1.955f - 0.777f * along + 0.631f * up, 1.095f + 0.631f * along + 0.777f * up);
    };
    // Sizes are given in the same order as places (side, along, up), but the clay wants them by
    // axis before the turn, where `along` is still z and `up` is y.
    auto radius = [](float side, float along, float up) { return vec3(side, up, along); };
    // Has to agree with the slope in `onHead`: this turn brings the z axis onto the line of the
    // head. If only one of them changes, the parts sit in the right places but lie askew to the
    // skull.
    constexpr vec3 tilt{51, 0, 0};
    auto ball = [&](vec3 at, vec3 size, float melt) {
        clay.ball(onHead(at.x, at.y, at.z), radius(size.x, size.y, size.z), melt, tilt);
    };
    auto carve = [&](vec3 at, vec3 size, float melt) {
        clay.carve(onHead(at.x, at.y, at.z), radius(size.x, size.y, size.z), melt, tilt);
    };
    // Given in the body's own coordinates and without the tilt, unlike the parts further down. It
    // lies round the root point in `addEars`, so move the two together.
    clay.ball({0.042f, 1.962f, 1.108f}, {0.026f, 0.040f, 0.030f}, 0.025f);  // root of the ear
    // Skull and nose; below them the jaw.
    clay.loft({{onHead(0, -0.01f, 0), 0.055f, 0.060f, 0.050f},
               {onHead(0, 0.05f, 0), 0.078f, 0.070f, 0.068f},
               {onHead(0, 0.11f, 0), 0.092f, 0.080f, 0.080f},
               {onHead(0, 0.17f, 0), 0.094f, 0.080f, 0.082f},
               {onHead(0, 0.23f, 0), 0.087f, 0.070f, 0.070f},
               {onHead(0, 0.30f, 0), 0.076f, 0.060f, 0.055f},
               {onHead(0, 0.38f, 0), 0.066f, 0.055f, 0.045f},
               {onHead(0, 0.46f, 0), 0.058f, 0.050f, 0.043f},
               {onHead(0, 0.53f, 0), 0.050f, 0.042f, 0.040f},
               {onHead(0, 0.570f, 0), 0.038f, 0.036f, 0.037f}},
              0.030f);
    // The same line of the head, but with centres 0.03 to 0.08 below its axis, deepest at the
    // cheek and rising towards the chin.
    clay.loft({{onHead(0, 0.060f, -0.060f), 0.05f, 0.050f, 0.046f},
               {onHead(0, 0.120f, -0.080f), 0.06f, 0.068f, 0.052f},
               {onHead(0, 0.190f, -0.075f), 0.06f, 0.064f, 0.047f},
               {onHead(0, 0.270f, -0.055f), 0.05f, 0.066f, 0.042f},
               {onHead(0, 0.360f, -0.038f), 0.04f, 0.054f, 0.036f},
               {onHead(0, 0.450f, -0.030f), 0.03f, 0.045f, 0.033f},
               {onHead(0, 0.520f, -0.036f), 0.02f, 0.028f, 0.027f}},
              0.030f);
    ball({0.042f, 0.145f, -0.072f}, {0.037f, 0.098f, 0.088f}, 0.018f);  // cheek
    ball({0.038f, 0.260f, 0.004f}, {0.026f, 0.085f, 0.024f}, 0.020f);   // crest below the eye
    ball({0.046f, 0.165f, 0.066f}, {0.030f, 0.044f, 0.018f}, 0.030f);   // brow
    ball({0.058f, 0.192f, 0.042f}, {0.029f, 0.030f, 0.026f}, 0.010f);   // eye
    ball({0.030f, 0.530f, 0.012f}, {0.024f, 0.044f, 0.030f}, 0.030f);   // nostril
    // The opening of the nostril, cut into the ball just added and set further out, so that it
    // opens to the side.
    carve({0.060f, 0.540f, 0.016f}, {0.014f, 0.026f, 0.016f}, 0.014f);
    ball({0, 0.580f, -0.010f}, {0.037f, 0.030f, 0.030f}, 0.025f);  // upper lip
    ball({0, 0.545f, -0.050f}, {0.030f, 0.038f, 0.019f}, 0.006f);  // lower lip
    ball({0, 0.515f, -0.060f}, {0.022f, 0.026f, 0.016f}, 0.020f);  // chin
}

// Only the leg at positive x is modelled, like the hind leg and the grooves, since the clay stands
// for half the body.
void addForeleg(Clay& clay) {
    clay.ball({0.135f, 1.28f, 0.44f}, {0.068f, 0.30f, 0.13f}, 0.10f, {28, 0, 0});   // shoulder blade
    clay.ball({0.145f, 1.08f, 0.45f}, {0.072f, 0.15f, 0.14f}, 0.09f, {-35, 0, 0});  // upper arm
    clay.loft(leg({{1.12f, 0.600f, 0.325f, 0.140f, 0.080f},
                   {1.02f, 0.590f, 0.345f, 0.140f, 0.078f},
                   {0.93f, 0.574f, 0.368f, 0.138f, 0.072f},
                   {0.85f, 0.566f, 0.392f, 0.137f, 0.066f},
                   {0.76f, 0.557f, 0.418f, 0.136f, 0.057f},
                   {0.68f, 0.550f, 0.436f, 0.134f, 0.049f},
                   {0.60f, 0.544f, 0.450f, 0.132f, 0.043f},
                   {0.555f, 0.546f, 0.449f, 0.131f, 0.045f},
                   {0.515f, 0.551f, 0.446f, 0.130f, 0.049f},
                   {0.47f, 0.547f, 0.452f, 0.129f, 0.045f},
                   {0.43f, 0.533f, 0.454f, 0.128f, 0.035f},
                   {0.37f, 0.526f, 0.452f, 0.127f, 0.030f},
                   {0.30f, 0.524f, 0.450f, 0.126f, 0.029f},
                   {0.25f, 0.526f, 0.447f, 0.126f, 0.032f},
                   {0.212f, 0.534f, 0.442f, 0.125f, 0.041f},
                   {0.180f, 0.543f, 0.452f, 0.125f, 0.038f},
                   {0.145f, 0.552f, 0.470f, 0.125f, 0.034f},
                   {0.115f, 0.561f, 0.480f, 0.125f, 0.037f},
                   {0.092f, 0.572f, 0.487f, 0.125f, 0.045f}}),
              0.06f);
    // The hoof starts at the height where the leg above ends, but is a loft of its own with a much
    // smaller blend, which keeps the edge at the coronet crisp. Its last cut lies below the
    // ground, so that `cutBelow` in `sculptBody` leaves a flat sole instead of a rounded end.
    clay.loft(leg({{0.092f, 0.575f, 0.488f, 0.125f, 0.047f},
                   {0.050f, 0.602f, 0.486f, 0.125f, 0.056f},
                   {-0.01f, 0.636f, 0.488f, 0.125f, 0.064f}}),
              0.010f);
}

void addHindLeg(Clay& clay) {
    // The middle of the leg wanders to shape the hock: from z -0.63 at height 1.30 back to -0.79
    // at 0.62, then forward again to -0.72 above the hoof. Front and back have to be moved
    // together to keep the thickness.
    clay.loft(leg({{1.46f, -0.540f, -0.720f, 0.085f, 0.050f},  {1.38f, -0.430f, -0.840f, 0.100f, 0.095f},
                   {1.30f, -0.365f, -0.890f, 0.114f, 0.122f},  {1.22f, -0.335f, -0.900f, 0.124f, 0.134f},
                   {1.12f, -0.325f, -0.885f, 0.134f, 0.128f},  {1.02f, -0.335f, -0.845f, 0.138f, 0.114f},
                   {0.94f, -0.385f, -0.808f, 0.141f, 0.098f},  {0.86f, -0.480f, -0.796f, 0.142f, 0.080f},
                   {0.78f, -0.590f, -0.806f, 0.141f, 0.065f},  {0.71f, -0.665f, -0.836f, 0.138f, 0.052f},
                   {0.66f, -0.702f, -0.864f, 0.135f, 0.047f},  {0.62f, -0.718f, -0.864f, 0.133f, 0.050f},
                   {0.575f, -0.728f, -0.850f, 0.132f, 0.050f}, {0.53f, -0.736f, -0.838f, 0.131f, 0.044f},
                   {0.47f, -0.742f, -0.826f, 0.130f, 0.035f},  {0.38f, -0.741f, -0.820f, 0.129f, 0.031f},
                   {0.30f, -0.736f, -0.815f, 0.129f, 0.031f},  {0.255f, -0.731f, -0.815f, 0.128f, 0.034f},
                   {0.217f, -0.722f, -0.814f, 0.128f, 0.042f}, {0.180f, -0.708f, -0.800f, 0.128f, 0.038f},
                   {0.145f, -0.696f, -0.778f, 0.128f, 0.034f}, {0.115f, -0.688f, -0.768f, 0.128f, 0.037f},
                   {0.092f, -0.678f, -0.762f, 0.128f, 0.045f}}),
              0.10f);
    clay.loft(leg({{0.092f, -0.675f, -0.760f, 0.128f, 0.046f},
                   {0.050f, -0.650f, -0.762f, 0.128f, 0.054f},
                   {-0.01f, -0.618f, -0.762f, 0.128f, 0.062f}}),
              0.010f);
}

// What shows under a fine coat: grooves of neck, shoulder and quarters, the hollow of the flank.
void addGrooves(Clay& clay) {
    // `near` need only be roughly right, because the groove is moved onto the surface as it is at
    // that moment. The shape it lies on must therefore be there already.
    auto groove = [&](vec3 near, float length, float wide, float depth, float slant) {
        vec3 on = clay.onSurface(near), out = clay.normal(on, 0.03f);
        // The carving ball reaches 0.05 sideways and its centre stays outside the skin, so only
        // `depth` of it bites in: for 0.005 the centre is 0.045 out. The blend grows with the
        // width, 0.014 for a groove of 0.007, and stops at 0.06 so that wide grooves don't wash
        // out their surroundings.
        clay.carve(on + out * (0.05f - depth), {0.05f, length, wide}, std::min(0.06f, wide * 2), {slant, 0, 0});
    };
    groove({0.09f, 1.50f, 0.85f}, 0.20f, 0.030f, 0.005f, 42);    // jugular
    groove({0.24f, 1.30f, 0.25f}, 0.24f, 0.045f, 0.006f, 20);    // behind the shoulder
    groove({0.24f, 1.06f, 0.24f}, 0.12f, 0.050f, 0.006f, -10);   // behind the elbow
    groove({0.29f, 1.17f, -0.33f}, 0.13f, 0.080f, 0.009f, -15);  // flank
    groove({0.22f, 1.12f, -0.76f}, 0.26f, 0.022f, 0.006f, 8);    // between the muscles of the quarter
    groove({0.13f, 0.84f, 0.47f}, 0.12f, 0.018f, 0.005f, 2);     // forearm
    groove({0.16f, 0.33f, 0.478f}, 0.10f, 0.007f, 0.004f, 0);    // between cannon and tendon
    groove({0.16f, 0.39f, -0.795f}, 0.12f, 0.007f, 0.004f, 3);
    groove({0.13f, 0.73f, -0.785f}, 0.07f, 0.012f, 0.010f, 20);  // before the tendon of the hock
}

}  // namespace

// The order matters at the end: grooves look for the surface of trunk, neck and legs, and the cut
// at the ground comes after the hooves have been sunk below it.
Clay sculptBody() {
    Clay clay;
    addTrunk(clay);
    addHead(clay);
    addForeleg(clay);
    addHindLeg(clay);
    addGrooves(clay);
    clay.cutBelow(0);
    return clay;
}

// Adds four sheets of (rows + 1) * 5 points: the backs at positive and negative x, then the
// insides in the same order. With 4 rows that is 25 points a sheet, and each inside point comes 50
// after its partner on the back. `rows` must be at least 1, as it is a divisor.
void addEars(Surface& body, int rows) {
    // A leaf, rolled up at its root and open to the front.
    const vec3 root(0.043f, 1.935f, 1.100f), along = glm::normalize(vec3(0.12f, 1, 0.20f));
    // `open` is the way the ear faces, chosen almost at right angles to `along`; keep it so when
    // turning the ear, or the cross-section becomes skewed.
    const vec3 open = glm::normalize(vec3(0.45f, -0.25f, 1)), across = glm::normalize(glm::cross(open, along));
    constexpr int columns = 4;
    for (int layer = 0; layer < 4; ++layer) {
        bool inside = layer >= 2, left = layer % 2 == 1;
        // The body may already have points, so the triangles count from here.
        int first = int(body.points.size());
        for (int row = 0; row <= rows; ++row) {
            float s = float(row) / float(rows);
            // The half width starts at 0.0136 at the root, reaches 0.037 about halfway and closes
            // to nearly nothing at the tip. The inside is a little narrower, which keeps the two
            // sheets from coinciding.
            float wide = 0.037f * std::sin(3.14f * (0.12f + 0.88f * s * (0.7f + 0.3f * s))) - (inside ? 0.001f : 0);
            // Half the angle that the leaf wraps round, in radians: 2.4 at the root, almost a
            // tube, and 1.0 from about three quarters of the height, a shallow trough.
            float rolled = glm::mix(2.4f, 1.0f, std::min(1.0f, s * 1.3f));
            vec3 middle = root + along * (0.188f * s) + vec3(-0.030f, 0, 0.012f) * (s * s);
            for (int column = 0; column <= columns; ++column) {
                float angle = rolled * (float(column) / columns * 2 - 1);
                // Angle 0 is the back of the ear, and the edges come round to the front once they
                // pass a right angle. The division makes the widest reach 1 whatever the roll: a
                // trough of 1.0 has it at its edges, a tube at a quarter turn. So `wide` alone
                // sets the width.
                vec3 off = across * (std::sin(angle) / std::sin(std::min(rolled, 1.57f))) - open * std::cos(angle);
                vec3 at = middle + off * wide;
                body.points.push_back({left ? -at.x : at.x, at.y, at.z});
            }
        }
        for (int row = 0; row < rows; ++row) {
            for (int column = 0; column < columns; ++column) {
                int a = first + row * (columns + 1) + column, b = a + 1, c = a + columns + 1, d = c + 1;
                // Mirroring turns the triangles round, and so does facing inwards; both together
                // cancel out. Only the mirrored back and the unmirrored inside need the swap,
                // without which they would face the wrong way.
                if (inside != left) std::swap(b, c);
                body.triangles.push_back({a, b, d});
                body.triangles.push_back({a, d, c});
            }
        }
    }
}

}  // namespace art::horse
