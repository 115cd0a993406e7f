// Pictures, buttons, text and boxes on the design grid. Everything is drawn in the GUI pass in which it is called.
//
// With `lScroll` a rectangle is drawn as given, inside a scroll view whose transform is the design scale. What a call
// leaves behind (tint, skin, transform) is part of what it does: after a text the tint is its default colour.
#pragma once

#include <string>
#include <string_view>

#include "frame/grid.h"
#include "frame/table.h"
#include "platform/gui.h"

namespace PubF {

inline Slots<platform::gui::Skin, 6> MainSkin;               // by language
inline constexpr platform::Color gDefaultColor{1, 1, 1, 1};  // the tint that drawing returns to

}  // namespace PubF

namespace DrawF {

using platform::Color;
using platform::Point;
using platform::Rect;
using platform::Texture;

inline constexpr Color white{1, 1, 1, 1};
inline constexpr Color black{0, 0, 0, 1};
inline constexpr Color yellow{1, 1, 0, 1};
inline constexpr Color red{1, 0, 0, 1};

// How text is set: its width and height (1 is 26 units high), and the language of its skin, 0 for the player's.
struct Font {
    float x = 1;
    float y = 1;
    int z = 0;
};

// Channels 0 to 15 keep the phase of what pulses or blinks: each such place on a screen has a number of its own.
// Speeds go from 1 to 5; 0 does not pulse.
void DrawSimpleTexture(const Texture& texture, int left, int top, bool lScroll = false, float lTimeElapsed = 0,
                       int lShrinkSpeed = 0, int lChannel = 0);
void DrawSimpleTexture(const Texture& texture, int left, int top, int width, int height, bool lScroll = false,
                       float lTimeElapsed = 0, int lShrinkSpeed = 0, int lChannel = 0);
void DrawButtonDown(const Texture& texture, int left, int top, bool lMouseDown, bool lScroll = false,
                    float lTimeElapsed = 0, int lShrinkSpeed = 0, int lChannel = 0);
void DrawButtonDown(const Texture& texture, int left, int top, int width, int height, bool lMouseDown,
                    bool lScroll = false, float lTimeElapsed = 0, int lShrinkSpeed = 0, int lChannel = 0);
void DrawTextureShrink(const Texture& texture, float lTimeElapsed, int left, int top, int speed, int lChannel,
                       bool lScroll = false);
void DrawTextureShrink(const Texture& texture, float lTimeElapsed, int left, int top, int width, int height, int speed,
                       int lChannel, bool lScroll = false);

void DrawSimpleTexturePartial(const Texture& texture, int left, int top, float lWRatio, float lHRatio,
                              bool lScroll = false);
void DrawRenderTexture(const Texture& texture, int left, int top, int width, int height, int lTexStartLeft,
                       int lTexStartTop);
void DrawTextureResize(const Texture& texture, int left, int top, float percent);
float DrawTextureRotate(const Texture& texture, int left, int top, float angle);  // returns the angle used

// Alignment: 0 to 2 the top row, 3 to 5 the middle, 6 to 8 the bottom. A text under a tint other than white takes it.
void DrawText(std::string_view text, int left, int top, int width, int height, Font font, Color color,
              Color defaultColor, int alignment, bool wrap = false);
void DrawTextWrap(std::string_view text, int left, int top, int width, int height, Font font, Color color,
                  Color defaultColor, int alignment);
void DrawTextScroll(std::string_view text, int left, int top, int width, int height, int lLang, int fontSize,
                    Color color, Color defaultColor, int alignment, bool wrap = false);
std::string InputText(const std::string& text, int left, int top, int width, int height, Font font, int maxLength,
                      Color color, Color defaultColor, int alignment, bool wordWrap,
                      platform::gui::Field kind = platform::gui::Field::text);

void Draw_Dark_BG();

// Boxes 1 to 3 with a title and a person beside them: 0 nobody, 1 the hostess, 2 the jockey, 3 the trainer.
void Draw_Box(int lBoxNo, std::string_view title, int lPeople = 0, bool lBlackBG = true);
void Draw_Box(int lBoxNo, std::string_view title, int left, int top, int lPeople, bool lBlackBG = true);

// Scroll views in design units: between the two calls the transform is the design scale and positions count from the
// content's corner. BeginScroll returns the position, held inside the content.
Point BeginScroll(Rect display, Point position, Rect content, bool horizontalBar = false, bool verticalBar = false);
void EndScroll();

}  // namespace DrawF
