// The 960 x 640 grid on which every screen is laid out. It fills the whole screen: x and y stretch separately.
#pragma once

#include "platform/types.h"

// A rectangle in design units, written with numbers of any kind.
struct Area : platform::Rect {
    constexpr Area() = default;
    constexpr Area(platform::Rect rect) : Rect(rect) {}
    constexpr Area(auto left, auto top, auto wide, auto high)
        : Rect{float(left), float(top), float(wide), float(high)} {}

    constexpr int left() const { return int(x); }
    constexpr int top() const { return int(y); }
    constexpr int right() const { return int(x + width); }
    constexpr int bottom() const { return int(y + height); }
    constexpr Area moved(int right, int down) const { return {x + float(right), y + float(down), width, height}; }
    constexpr Area inset(int sides, int ends) const {
        return {x + float(sides), y + float(ends), width - float(2 * sides), height - float(2 * ends)};
    }
};

namespace PubF {

using platform::Point;
using platform::Rect;

inline Rect gScreenRect;  // in pixels; all zero until the first frame

inline void fitScreen(Point size) {
    gScreenRect = {0, 0, size.x, size.y};
}

inline float AWidth(float value) {
    return gScreenRect.width == 960 ? value : value / 960 * gScreenRect.width;
}
inline float AHeight(float value) {
    return gScreenRect.height == 640 ? value : value / 640 * gScreenRect.height;
}
inline float ALeft(float value) {
    return gScreenRect.x + AWidth(value);
}
inline float ATop(float value) {
    return AHeight(value);
}
inline float AWidth_Rev(float value) {
    return gScreenRect.width == 960 ? value : value * 960 / gScreenRect.width;
}

inline Rect ARect(Rect design) {
    return {ALeft(design.x), ATop(design.y), AWidth(design.width), AHeight(design.height)};
}
inline Rect ARect(int left, int top, int width, int height) {
    return ARect(
        {static_cast<float>(left), static_cast<float>(top), static_cast<float>(width), static_cast<float>(height)});
}

inline bool isMouseOver(Rect area, float x, float y) {
    return x > area.x && x < area.x + area.width && y > area.y && y < area.y + area.height;
}

// Whether a point of the screen is at the height of an area in design units. How far left or right it is, is ignored.
inline bool CheckInArea(Point press, Rect area) {
    return ATop(area.y) <= press.y && press.y <= ATop(area.y + area.height);
}

}  // namespace PubF
