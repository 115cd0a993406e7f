// Points, rectangles and colours that every floor shares.
#pragma once

namespace platform {

struct Point {
    float x = 0;
    float y = 0;
    bool operator==(const Point&) const = default;
};

struct Rect {
    float x = 0;
    float y = 0;
    float width = 0;
    float height = 0;
    bool operator==(const Rect&) const = default;
};

struct Color {
    float r = 1;
    float g = 1;
    float b = 1;
    float a = 1;
    bool operator==(const Color&) const = default;
};

}  // namespace platform
