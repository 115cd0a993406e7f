// Pictures, buttons, text and boxes on the design grid. Everything is drawn in the GUI pass in which it is called.
//
//     DrawText(name, {0, 42, 324, 44});                               // centred and white
//     DrawText(prize, {600, 5, 200, 44}, Align::right, yellow, 0.8f);
//     DrawButtonDown(TexPT_btn_yes, 500, 485, pressed, Pulse{1, 2});
//
// Between BeginScroll and EndScroll, and so inside every list, the same calls count from the corner of the content.
// Every call leaves the tint as it found it; only a box that slides in keeps its opacity for what is drawn upon it.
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

// What becomes of a text that is too large for its area. The game's own words are set smaller, and where even that
// does not do it is a flaw. What players and servers write may be of any length and is cut.
enum class Fit { shrink, wrap, cut, wrapAndCut };

// Speeds go from 1 to 5; 0 does not pulse. Channels 0 to 15 keep the phase: each place that pulses or blinks on a
// screen has a number of its own.
struct Pulse {
    int speed = 0;
    int channel = 0;
};

enum class BoxSize { large = 1, small = 2, medium = 3 };
enum class Person { nobody, hostess, jockey, trainer };  // who stands beside a box
enum class Behind { dark, clear };                       // what becomes of the screen behind a box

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

// Tints what is drawn while it lives. Texts take a tint other than white in place of their own colour.
class Tint {
  public:
    explicit Tint(Color color) { platform::gui::setTint(color); }
    ~Tint() { platform::gui::setTint(found); }
    Tint(const Tint&) = delete;
    Tint& operator=(const Tint&) = delete;

  private:
    Color found = platform::gui::tint();
};

// Width and height of the letters; 1 is 26 units high. Latin and Japanese texts are set a little narrower than Chinese
// ones, unless a skin is named: 1 or 2 the player's, 3 simplified Chinese, 5 Japanese.
struct Font {
    constexpr Font(float size = 1) : x(size), y(size) {}
    constexpr Font(float x, float y, int skin = 0) : x(x), y(y), skin(skin) {}
    float x;
    float y;
    int skin = 0;
};
// The height of the letters in units; a little less for Latin and Japanese texts, unless a skin is named.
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
                  Fit fit = Fit::wrap);  // never narrower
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

// BeginScroll returns the position, held inside the content.
Point BeginScroll(Area display, Point position, Area content, bool horizontalBar = false, bool verticalBar = false);
// Puts a sign where more lies below; the last `foot` units of the content are empty. The sign hangs `signAt` units from
// the left, or else where few buttons are.
void EndScroll(int foot = 0, int signAt = 0);
bool inScroll();

}  // namespace DrawF
