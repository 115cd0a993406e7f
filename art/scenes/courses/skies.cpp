// Sky and hills of both courses, fair and wet: half a turn, from one degree below the horizon to thirteen above it.
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>
#include <utility>

#include "race/scene/course_air.h"
#include "scenes/noise.h"

namespace art::scenes {
namespace {

using glm::vec3;

// surveyHills finds the land behind each pixel of this grid, draw adds a cloud and a wood value,
// and then the four moods colour the same grid, so skyline and clouds keep their places in all of
// them. Pixels lie row by row from the top, as y * width + x.
constexpr int width = 3072, height = 256;

// Row 0 gives 13 and row 256 gives -1, so the horizon lies at row 237.7.
float degreesUp(float row) {
    return 13 - 14 * row / height;
}

struct Hill {
    float distance = 0;  // 0 to 1; 0 where there is only sky
    float sun = 0;
};

// Walks outwards over the land in each direction, and notes what rises above all before it.
std::vector<Hill> surveyHills() {
    auto land = [](float u, float far) {
        float sum = 0, weight = 1;
        // Each layer is highest where cloud gives 0.5 and falls off to both sides, which makes
        // crests in place of round humps. The square taken below sharpens them.
        for (int layer = 0; layer < 5; ++layer, weight *= 0.45f)
            sum += weight * (1 - std::abs(cloud(u, far, 9 << layer, 3 << layer, 70 + layer) * 2 - 1));
        return sum * sum * 0.3f * glm::smoothstep(-0.05f, 0.6f, far) * (0.8f + 0.5f * cloud(u, far, 4, 2, 80));
    };
    constexpr int steps = 110;
    std::vector<Hill> hills(width * height);
    std::vector<float> before(steps);
    // Column -1 is measured but not drawn: it fills `before`, so that column 0 has a left
    // neighbour to take its slope from.
    for (int x = -1; x < width; ++x) {
        int top = height;
        for (int step = 0; step < steps; ++step) {
            const float far = float(step + 1) / steps, high = land(float(x) / width, far);
            // The rise since the column on the left, at the same distance. Land that climbs to the
            // right is lit: a slope of 0 gives a sun of 0.5, and 0.25 gives 0.65. `before` must be
            // renewed at hidden steps too, so the walk cannot stop early.
            const float slope = (high - std::exchange(before[std::size_t(step)], high)) * width / 14;
            const float row = (13 - high * 10.5f / (0.75f + far)) / 14 * height;
            // `top` is the highest row taken so far. Land with high 0.5 at far 0.5 stands 4.2
            // degrees up, at row 160.9, so the column is filled up to row 161; land behind it that
            // stands no higher adds nothing.
            for (; x >= 0 && float(top - 1) > row && top > 0; --top)
                hills[std::size_t((top - 1) * width + x)] = {far, glm::clamp(0.5f + slope * 0.6f, 0.0f, 1.0f)};
        }
    }
    return hills;
}

struct Mood {
    const char* name;
    vec3 haze, zenith, horizon;
    vec3 cloudLight, cloudDark;
    float cover;  // of clouds, 0 to 1
    vec3 hillLight, hillDark;
    float mist;
};

void draw(Output& out) {
    const std::vector<Hill> hills = surveyHills();
    // Clouds lie on a ceiling: the lower they stand in the picture, the smaller and flatter they are.
    std::vector<float> vapour(width * height), woods(width * height);
    for (int y = 0; y < height; ++y) {
        // The logarithm squeezes the clouds towards the horizon: one degree moves `far` by about
        // 0.2 there, but by less than 0.04 at the top.
        const float far = std::log(std::max(degreesUp(float(y)), 0.0f) + 3) * 0.6f;
        for (int x = 0; x < width; ++x) {
            const float u = float(x) / width;
            const auto at = std::size_t(y * width + x);
            vapour[at] = clouds(u, far, 16, 5, 90, 5);
            if (hills[at].distance > 0)
                woods[at] =
                    cloud(u, float(y) / height, 1100, 130, 95) * 0.6f + cloud(u, float(y) / height, 260, 40, 96) * 0.4f;
        }
    }
    // The values go by position, so a field added to Mood needs its value at the same place in all
    // four.
    const Mood moods[] = {{air::shaTin.sky,
                           air::shaTin.haze,
                           {0.27f, 0.52f, 0.87f},
                           {0.74f, 0.85f, 0.94f},
                           {1, 1, 1},
                           {0.7f, 0.76f, 0.86f},
                           0.5f,
                           {0.36f, 0.52f, 0.24f},
                           {0.1f, 0.24f, 0.2f},
                           0.2f},
                          {air::shaTinWet.sky,
                           air::shaTinWet.haze,
                           {0.42f, 0.46f, 0.51f},
                           {0.6f, 0.64f, 0.67f},
                           {0.68f, 0.71f, 0.74f},
                           {0.36f, 0.4f, 0.45f},
                           0.66f,
                           {0.22f, 0.32f, 0.24f},
                           {0.14f, 0.23f, 0.2f},
                           0.66f},
                          {air::happyValley.sky,
                           air::happyValley.haze,
                           {0.1f, 0.16f, 0.42f},
                           {0.95f, 0.55f, 0.42f},
                           {0.3f, 0.27f, 0.48f},
                           {0.9f, 0.52f, 0.5f},
                           0.44f,
                           {0.1f, 0.14f, 0.24f},
                           {0.06f, 0.09f, 0.18f},
                           0.2f},
                          {air::happyValleyWet.sky,
                           air::happyValleyWet.haze,
                           {0.14f, 0.16f, 0.22f},
                           {0.34f, 0.32f, 0.36f},
                           {0.17f, 0.19f, 0.25f},
                           {0.34f, 0.33f, 0.38f},
                           0.66f,
                           {0.1f, 0.12f, 0.17f},
                           {0.08f, 0.1f, 0.15f},
                           0.5f}};
    for (const Mood& mood : moods) {
        auto colour = [&](int x, int y) {
            const auto at = std::size_t(y * width + x);
            const float angle = degreesUp(float(y));
            if (const Hill& hill = hills[at]; hill.distance > 0) {
                const vec3 slope = glm::mix(mood.hillDark, mood.hillLight, hill.sun * 0.75f + woods[at] * 0.4f - 0.1f);
                // Haze grows with distance and close to the horizon. At distance 1 on the horizon,
                // a mist of 0.2 gives a share of 0.82, but 0.66 gives 1.04; without the limit, mix
                // would run past the haze colour.
                return glm::mix(slope, mood.haze,
                                std::min(1.0f, mood.mist + hill.distance * (1 - mood.mist) * 0.52f +
                                                   0.2f * std::exp(-std::max(angle, 0.0f))));
            }
            const vec3 clear = glm::mix(mood.horizon, mood.zenith, glm::smoothstep(-3.0f, 13.0f, angle));
            const float thick =
                glm::smoothstep(0.0f, 0.13f, vapour[at] - (1 - mood.cover)) * glm::smoothstep(13.0f, 11.0f, angle);
            // Thicker cloud five rows higher means that this is an underside, which turns dark.
            // The top rows compare with row 0, to stay inside the grid.
            const float above = vapour[std::size_t(std::max(y - 5, 0) * width + x)];
            const vec3 lit =
                glm::mix(mood.cloudLight, mood.cloudDark, glm::clamp(0.3f + (above - vapour[at]) * 7, 0.0f, 1.0f));
            return glm::mix(clear, lit, thick * glm::smoothstep(-2.0f, 5.0f, angle));
        };
        paint(out, mood.name, width, height,
              [&](float u, float v) { return solid(colour(int(u * width), int(v * height))); });
    }
}

const Family family{"course_skies", draw};

}  // namespace
}  // namespace art::scenes
