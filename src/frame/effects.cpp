/*
 * Advances effects by the time of each frame. Flip-books and jumping buttons keep their state
 * here, in one array each, found by channel. Sliding boxes keep none here: the caller holds a
 * Moving and passes the last result back in for the next frame. DrawTextureMoveIn and VectorMove
 * share approach() for the way and opacity() for the fading.
 */
#include "frame/effects.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <glm/geometric.hpp>

#include "frame/session.h"
#include "platform/scene.h"

namespace DrawF {
namespace {

constexpr int channelCount = 11;

struct FlipBook {
    int top = 0;
    int left = 0;
    int picture = 0;
    float shown = 0;  // milliseconds
    bool backwards = false;
};
std::array<FlipBook, channelCount> flipBooks;
std::array<float, channelCount> jumps;  // phase in milliseconds

std::size_t slot(int channel) {
    return static_cast<std::size_t>(std::clamp(channel, 0, channelCount - 1));
}

// Half opaque on the way; after the arrival, 0.5 more in 300 ms, up to 1.
float opacity(bool arrived, float alpha, float time) {
    return arrived ? std::min(alpha + time * 0.5f / 300, 1.0f) : 0.5f;
}

// Moves `at` one step on its way from `from` to `rest`. `share` is the part of the whole way that this frame covers.
float approach(float at, float from, float rest, float share) {
    // The step is a share of the whole way, not of the rest, so the speed is even: from 960 to 360
    // in 300 ms, a frame of 30 ms moves 60. The bound at `rest` prevents overshooting.
    if (from > rest) return at > rest ? std::max(at - (from - rest) * share, rest) : at;
    return at < rest ? std::min(at + (rest - from) * share, rest) : at;
}

// Direction 1 starts just outside of the left or upper edge, 2 outside of the opposite one, and 0
// at the place of rest.
float edge(int direction, float rest, float size, float screen) {
    return direction == 1 ? -size : direction == 2 ? screen : rest;
}

}  // namespace

Moving DrawTextureMoveIn(const Texture& texture, int left, int top, From from, Moving state, float lMSec) {
    // A missing picture counts as arrived and opaque, so a caller that waits for the end is not
    // held up.
    if (!texture) return {float(left), float(top), 1};
    const float fromX = edge(from.lLeftToRight, float(left), float(texture->width()), 960);
    const float fromY = edge(from.lTopToBottom, float(top), float(texture->height()), 640);
    // Sliding sets alpha to 0.5 or more, so a box starts again only when the caller resets its
    // state. With From::nowhere it has arrived at once and fades in from 0, which takes 600 ms.
    if (state.alpha == 0) state = {fromX, fromY, 0};
    const float share = PubF::gTimeElapsed / lMSec;
    if (from.lLeftToRight != 0) state.x = approach(state.x, fromX, float(left), share);
    if (from.lTopToBottom != 0) state.y = approach(state.y, fromY, float(top), share);
    state.alpha = opacity(state.x == float(left) && state.y == float(top), state.alpha, PubF::gTimeElapsed);
    const Color tint = platform::gui::tint();
    platform::gui::setTint({tint.r, tint.g, tint.b, state.alpha});
    DrawSimpleTexture(texture, int(state.x), int(state.y));
    return state;
}

void DrawAnimationTex(std::span<const Texture> pictures, std::span<const float> times, bool lOneWay, int left, int top,
                      int lChannel) {
    // The shorter list decides, so that neither is read past its end.
    const int count = static_cast<int>(std::min(pictures.size(), times.size()));
    if (count == 0) return;
    FlipBook& book = flipBooks[slot(lChannel)];
    if (book.top != top || book.left != left) {
        book.top = top;
        book.left = left;
        book.picture = 0;
    }
    // The channel may last have shown a longer list at the same place.
    if (book.picture >= count) book.picture = 0;
    if (book.shown <= times[static_cast<std::size_t>(book.picture)]) {
        book.shown += PubF::gTimeElapsed;
    } else {
        book.shown = 0;
        // A single picture must take this branch: going back and forth, it would end up at index
        // count - 2, which is -1.
        if (lOneWay || count == 1) {
            book.picture = (book.picture + 1) % count;
        } else {
            // The pictures at the ends are not shown twice in a row: three of them run 0, 1, 2, 1,
            // 0, 1.
            book.picture += book.backwards ? -1 : 1;
            if (book.picture < 0) {
                book.backwards = false;
                book.picture = 1;
            } else if (book.picture >= count) {
                book.backwards = true;
                book.picture = count - 2;
            }
        }
    }
    DrawSimpleTexture(pictures[static_cast<std::size_t>(book.picture)], left, top);
}

void DrawButtonJump(const Texture& texture, int left, int top, int lChannel) {
    float& phase = jumps[slot(lChannel)];
    phase += PubF::gTimeElapsed;
    // Subtracting, instead of setting 0, keeps the surplus of the frame, so the rhythm does not
    // drift.
    if (phase > 1500) phase -= 1500;
    if (!texture) return;
    // The button gets up to 10 units taller and narrower, and goes back. Then it gets as much flatter and wider, goes
    // back, and rests.
    const float step = std::fmod(phase, 400.0f) / 200 * 5;
    // `step` runs from 0 to 10 in each 400 ms and is folded at 5: phase 100 gives 2.5, 200 gives
    // 5, 300 again 2.5, and 500 gives -2.5. Each side moves by this much, so the size changes by
    // twice as much.
    const float stretch = phase > 800 ? 0 : (step <= 5 ? step : 10 - step) * (phase <= 400 ? 1.0f : -1.0f);
    const auto width = float(texture->width());
    const auto height = float(texture->height());
    platform::gui::draw(texture, PubF::ARect(int(float(left) + stretch), int(float(top) - stretch),
                                             int(width - 2 * stretch), int(height + 2 * stretch)));
}

}  // namespace DrawF

namespace PubF {

// Does not place `current` at the start by itself, as DrawTextureMoveIn does at alpha 0; the
// caller has to begin with `start`.
DrawF::Moving VectorMove(Point start, Point end, DrawF::Moving current, float lMSec, float lTimeElapsed) {
    const float share = lTimeElapsed / lMSec;
    current.x = start.x == end.x ? start.x : DrawF::approach(current.x, start.x, end.x, share);
    current.y = start.y == end.y ? start.y : DrawF::approach(current.y, start.y, end.y, share);
    current.alpha = DrawF::opacity(current.x == end.x && current.y == end.y, current.alpha, lTimeElapsed);
    return current;
}

glm::vec3 MovePointBetweenVector(glm::vec3 first, glm::vec3 second, std::int64_t distance) {
    const float between = glm::distance(first, second);
    // Equal points would lead to a division by zero.
    if (between == 0) return first;
    // With 100 between the points, a distance of 30 gives the point at 70 % of the way. A distance
    // above 100 gives one behind `first`.
    return first + (second - first) * ((between - static_cast<float>(distance)) / between);
}

bool CheckAnimationisPlay(const platform::Object& figure, std::string_view state) {
    return figure.state() == state;
}

}  // namespace PubF
