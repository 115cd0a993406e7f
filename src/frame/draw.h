// Pictures, buttons, text and boxes on the design grid. Everything is drawn in the GUI pass in which it is called.
//
//     DrawText(name, {0, 42, 324, 44});                               // centred and white
//     DrawText(prize, {600, 5, 200, 44}, Align::right, yellow, 0.8f);
//     DrawButtonDown(TexPT_btn_yes, 500, 485, pressed, Pulse{1, 2});
//
// Between BeginScroll and EndScroll, and so inside every list, the same calls count from the corner of the content.
// Every call leaves the tint as it found it, except DrawTextureMoveIn in effects.h.
#pragma once

#include <string>
#include <string_view>

#include "frame/grid.h"
#include "frame/table.h"
#include "platform/gui.h"

namespace PubF {

inline Slots<platform::gui::Skin, 6> MainSkin;               // by language
inline constexpr platform::Color gDefaultColor{1, 1, 1, 1};  // the tint that changes nothing

}  // namespace PubF

// Where a text or a number stands in its area.
enum class Align { topLeft, top, topRight, left, centre, right, bottomLeft, bottom, bottomRight };

// What happens to a text that is too large for its area. `shrink` and `wrap` make the letters smaller. If that is not
// enough, they log a flaw: they are for the game's own words, which must fit. `cut` and `wrapAndCut` are for the words
// of players and servers, which can have any length: what does not fit is cut off. `cut` makes the letters smaller
// first, `wrapAndCut` does not.
enum class Fit { shrink, wrap, cut, wrapAndCut };

// How a picture pulses or blinks. The speed is 1 to 5, or 0 for a picture that does not pulse. The channel, 0 to 15,
// keeps the state between frames, so each pulsing or blinking picture on a screen needs a channel of its own.
struct Pulse {
    int speed = 0;
    int channel = 0;
};

enum class BoxSize { large = 1, small = 2, medium = 3 };
enum class Person { nobody, hostess, jockey, trainer };  // who stands beside a box
enum class Behind { dark, clear };                       // whether the screen behind a box is darkened

namespace DrawF {

using platform::Color;
using platform::Point;
using platform::Rect;
using platform::Texture;

inline constexpr Color white{1, 1, 1, 1};
inline constexpr Color black{0, 0, 0, 1};
inline constexpr Color gray{0.5f, 0.5f, 0.5f, 1};
inline constexpr Color yellow{1, 1, 0, 1};
inline constexpr Color red{1, 0, 0, 1};
inline constexpr Color lightRed{1, 0.4f, 0.4f, 1};
inline constexpr Color lightBlue{0.7f, 0.7f, 1, 1};

// While a Tint exists, everything is drawn in its colour. A text keeps its own colour if the tint is white.
class Tint {
  public:
    explicit Tint(Color color) { platform::gui::setTint(color); }
    ~Tint() { platform::gui::setTint(found); }
    Tint(const Tint&) = delete;
    Tint& operator=(const Tint&) = delete;

  private:
    Color found = platform::gui::tint();
};

// Width and height of the letters; 1 is 26 units high. Latin and Japanese texts are a little narrower than Chinese
// ones, unless `skin` is given: 1 or 2 for the player's language, 3 for simplified Chinese, 5 for Japanese.
struct Font {
    constexpr Font(float size = 1) : x(size), y(size) {}
    constexpr Font(float x, float y, int skin = 0) : x(x), y(y), skin(skin) {}
    float x;
    float y;
    int skin = 0;
};
// The height of the letters in units. Latin and Japanese texts get a little less, unless `skin` is given.
struct FontSize {
    constexpr FontSize(int units, int skin = 0) : units(units), skin(skin) {}
    int units;
    int skin;
};

void DrawSimpleTexture(const Texture& texture, int left, int top, Pulse pulse = {});
void DrawSimpleTexture(const Texture& texture, Area area, Pulse pulse = {});
void DrawTextureCentred(const Texture& texture, Area area);  // in its own size
void DrawButtonDown(const Texture& texture, int left, int top, bool pressed, Pulse highlight = {});
void DrawButtonDown(const Texture& texture, Area area, bool pressed, Pulse highlight = {});
void DrawTextureShrink(const Texture& texture, int left, int top, Pulse blink);  // at speed 0 it blinks slowest
void DrawTextureShrink(const Texture& texture, Area area, Pulse blink);

void DrawSimpleTexturePartial(const Texture& texture, int left, int top, float lWRatio, float lHRatio = 1);
void DrawTextureWidened(const Texture& texture, Area area);  // its left and right edges keep their width
void DrawRenderTexture(const Texture& texture, Area window, int lTexStartLeft = 0, int lTexStartTop = 0);
void DrawTextureResize(const Texture& texture, int left, int top, float percent);
float DrawTextureRotate(const Texture& texture, int left, int top, float angle);  // returns the angle used

void DrawText(std::string_view text, Area area, Align align = Align::centre, Color color = white, Font font = {},
              Fit fit = Fit::shrink);
void DrawTextWrap(std::string_view text, Area area, Align align = Align::topLeft, Color color = white, Font font = {},
                  Fit fit = Fit::wrap);  // unlike DrawText, it does not narrow Latin and Japanese texts
void DrawTextScroll(std::string_view text, Area area, FontSize size, Align align = Align::left, Color color = white,
                    Fit fit = Fit::shrink);

struct Input {
    int maxLength = 0;
    Font font{};
    Color color = white;
    Align align = Align::left;
    bool wrap = false;
    platform::gui::Field kind = platform::gui::Field::text;
};
std::string InputText(const std::string& text, Area area, const Input& input);  // the text after this frame's typing

void Draw_Dark_BG();
void Draw_Box(BoxSize size, std::string_view title, Person person = Person::nobody, Behind behind = Behind::dark);
void Draw_Box(BoxSize size, std::string_view title, int left, int top, Person person = Person::nobody,
              Behind behind = Behind::dark);

// Returns the scroll position, corrected if it lay outside of the content.
Point BeginScroll(Area display, Point position, Area content, bool horizontalBar = false, bool verticalBar = false);
// Draws a sign at the lower edge if more content lies below. `foot` is the height of the empty space at the end of the
// content, for which no sign is needed. `signAt` is the distance of the sign from the left edge; 0 puts it where few
// screens have buttons.
void EndScroll(int foot = 0, int signAt = 0);
bool inScroll();

}  // namespace DrawF
