// Where the GUI draws: transform, groups and skin, for its parts.
#pragma once

#include "platform/batch.h"
#include "platform/gui.h"
#include "platform/text_layout.h"

namespace platform::gui {

// x' = a x + c y + e, y' = b x + d y + f, counted from the group's corner.
struct Transform {
    float a = 1, b = 0, c = 0, d = 1, e = 0, f = 0;
    bool upright() const { return b == 0 && c == 0; }
    float scaleX() const;
    float scaleY() const;
};
const Transform& transform();
Point toScreen(Point at);
Rect toScreen(Rect area);  // without rotation
Rect common(Rect a, Rect b);
void pushClip(Rect screenArea);
void popClip();
Rect visibleArea();  // screen pixels
void fillScreen(Rect screenArea, Color color);

// How a style looks under the transform.
struct Face {
    GlyphSet& font;
    float lineHeight;  // pixels
    float ascent;      // from a line's top to its baseline
};
Face faceOf(const Style& style);

// Draws the laid-out text. `offset` is in pixels: down from the rectangle's top, and across from where the alignment
// puts each line.
void drawText(const TextBlock& block, const Face& face, const Style& style, Rect target, Point offset);
// Where the alignment puts a text of this height, counted from the rectangle's top, and a line of this width, counted
// from its left edge.
float textTop(int alignment, float height, float textHeight);
float lineLeft(int alignment, float width, float lineWidth);

void beginFields();
void endFields();
void forgetFields();
void coverFields();  // those drawn so far take neither taps nor keys

}  // namespace platform::gui
