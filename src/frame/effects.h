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

namespace DrawF {

// Where something is on its way to its place; alpha 0 begins anew.
struct Moving {
    float x = 0;
    float y = 0;
    float alpha = 0;
    bool operator==(const Moving&) const = default;
};

// Slides to (left, top) within lMSec and then turns opaque. From the left 1 or right 2 edge, the top 1 or bottom 2
// edge, 0 not at all. The tint keeps the opacity after the call, for what is drawn upon the box.
Moving DrawTextureMoveIn(const Texture& texture, int left, int top, int lLeftToRight, int lTopToBottom, Moving state,
                         float lMSec, float lTimeElapsed);

// Each picture for its time in milliseconds, in a loop or back and forth. Channels 0 to 10, as for the jump.
void DrawAnimationTex(std::span<const Texture> pictures, std::span<const float> times, float lTimeElapsed, bool lOneWay,
                      int left, int top, int lChannel);
void DrawButtonJump(const Texture& texture, int left, int top, float lTimeElapsed, int lChannel);

}  // namespace DrawF

namespace PubF {

DrawF::Moving VectorMove(Point start, Point end, DrawF::Moving current, float lMSec, float lTimeElapsed);

// The point on the line that lies this far before the second point; the point itself when both are one.
glm::vec3 MovePointBetweenVector(glm::vec3 first, glm::vec3 second, std::int64_t distance);

bool CheckAnimationisPlay(const platform::Object& figure, std::string_view state);

}  // namespace PubF
