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

// How far a picture has come on its way to its place. With alpha 0, it starts again from the beginning.
struct Moving {
    float x = 0;
    float y = 0;
    float alpha = 0;
    bool operator==(const Moving&) const = default;
};

// Draws a box that slides to (left, top) within lMSec milliseconds and then turns opaque. After the call, the tint
// keeps the opacity of the box, so that whatever is drawn on the box gets it, too.
Moving DrawTextureMoveIn(const Texture& texture, int left, int top, From from, Moving state, float lMSec = 300);

// Shows the pictures one after the other, each for its time in milliseconds: in a loop if lOneWay is true, otherwise
// back and forth. The channel, 0 to 10, keeps the state between frames. DrawButtonJump has 11 channels of its own.
void DrawAnimationTex(std::span<const Texture> pictures, std::span<const float> times, bool lOneWay, int left, int top,
                      int lChannel);
void DrawButtonJump(const Texture& texture, int left, int top, int lChannel);

}  // namespace DrawF

namespace PubF {

DrawF::Moving VectorMove(Point start, Point end, DrawF::Moving current, float lMSec, float lTimeElapsed);

// The point on the line from `first` to `second` that lies this far before `second`. If both are equal, that point.
glm::vec3 MovePointBetweenVector(glm::vec3 first, glm::vec3 second, std::int64_t distance);

bool CheckAnimationisPlay(const platform::Object& figure, std::string_view state);

}  // namespace PubF
