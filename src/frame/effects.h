// Effects that keep going from frame to frame: flip-books, boxes that slide in, buttons that jump.
#pragma once

#include <cstdint>
#include <glm/vec3.hpp>
#include <span>
#include <string_view>

#include "frame/draw.h"

namespace platform {
class Object;
}

// The edge of the screen from which a box slides in.
struct From {
    int lLeftToRight = 0;
    int lTopToBottom = 0;
    static const From nowhere, left, right, top, bottom;
};
inline constexpr From From::nowhere{}, From::left{1, 0}, From::right{2, 0}, From::top{0, 1}, From::bottom{0, 2};

namespace DrawF {

// Where something is on its way to its place; alpha 0 begins anew.
struct Moving {
    float x = 0;
    float y = 0;
    float alpha = 0;
    bool operator==(const Moving&) const = default;
};

// Slides to (left, top) within lMSec and then turns opaque. The tint keeps the opacity after the call, for what is
// drawn upon the box.
Moving DrawTextureMoveIn(const Texture& texture, int left, int top, From from, Moving state, float lMSec = 300);

// Each picture for its time in milliseconds, in a loop or back and forth. Channels 0 to 10, as for the jump.
void DrawAnimationTex(std::span<const Texture> pictures, std::span<const float> times, bool lOneWay, int left, int top,
                      int lChannel);
void DrawButtonJump(const Texture& texture, int left, int top, int lChannel);

}  // namespace DrawF

namespace PubF {

DrawF::Moving VectorMove(Point start, Point end, DrawF::Moving current, float lMSec, float lTimeElapsed);

// The point on the line that lies this far before the second point; the point itself when both are one.
glm::vec3 MovePointBetweenVector(glm::vec3 first, glm::vec3 second, std::int64_t distance);

bool CheckAnimationisPlay(const platform::Object& figure, std::string_view state);

}  // namespace PubF
