// The immediate-mode GUI: what is called during a GUI pass is on the screen in that frame and nothing is kept. Tint,
// transform and skin last until they are set again; each pass begins with a white tint and no transform. All positions
// are screen pixels under the transform, y down.
#pragma once

#include <string>
#include <string_view>

#include "platform/picture.h"
#include "platform/types.h"

namespace platform::gui {

// 0 top left, 1 top centre, 2 top right, 3 to 5 the middle row, 6 to 8 the bottom row.
using Alignment = int;

struct Style {
    Alignment alignment = 0;
    int fontSize = 26;  // pixels under the transform
    bool wrap = false;
    Color color;  // of normal text, multiplied by the tint
};

struct Skin {
    std::string font;  // which shapes a Chinese or Japanese character has: "TC", "SC", "JP" or "EN"
    Style label;
    Style textField;
};

void setSkin(Skin* skin);
Skin* skin();

void setTint(Color tint);
Color tint();

void setScale(float x, float y);          // (1, 1) is the identity; ends a rotation
void rotate(float degrees, Point pivot);  // clockwise, on top of the transform so far

void draw(const Texture& picture, Rect target, bool blend = true);
void drawPart(const Texture& picture, Rect target, Rect source);  // source: design units of the picture
void fill(Rect target, Color color);

// Lines end at character 13 or 10. A label is rasterised at the size that it has on the device. It shows the lines that
// fit, at least one, and a line that is too long ends in dots.
void label(Rect target, std::string_view text);
struct LabelFit {
    float width = 0;  // of the longest line that is shown
    bool allLines = true;
};
LabelFit labelFit(Rect target, std::string_view text);
Point labelSize(std::string_view text, float wrapWidth = 0);  // under the skin's label style

enum class Field { text, password };
// Shows and edits a text; returns it as it stands after this frame. The limit counts 16-bit units. Takes no control
// characters; with word wrap a line break is character 13.
std::string textField(Rect target, const std::string& text, int maxLength, Field kind = Field::text);

// What is drawn until endGroup() is clipped to the rectangle and counted from its top-left corner.
void beginGroup(Rect target);
void endGroup();

// Clips to `display` and shows `content` from `position` on; returns the position, held inside the content.
Point beginScroll(Rect display, Point position, Rect content, bool horizontalBar = false, bool verticalBar = false);
void endScroll();

struct FrameCost {
    int drawCalls = 0;
    double layoutMs = 0;  // of the GUI pass, without the drawing calls
    double drawMs = 0;    // of the drawing calls
};
FrameCost lastFrame();

}  // namespace platform::gui
