// What every picture is drawn with: one canvas in design units, shapes that are filled, lit and outlined, and text in
// the game's fonts. Light falls from the top left.
#pragma once

#include <cairo.h>

#include <initializer_list>
#include <string_view>

#include "art.h"

namespace art {

struct Colour {
    double red = 0, green = 0, blue = 0, alpha = 1;

    constexpr Colour with(double newAlpha) const { return {red, green, blue, newAlpha}; }
};

constexpr Colour rgb(unsigned hex, double alpha = 1) {
    return {double(hex >> 16 & 255) / 255, double(hex >> 8 & 255) / 255, double(hex & 255) / 255, alpha};
}
constexpr Colour mix(Colour a, Colour b, double share) {
    auto between = [share](double from, double to) { return from + (to - from) * share; };
    return {between(a.red, b.red), between(a.green, b.green), between(a.blue, b.blue), between(a.alpha, b.alpha)};
}
constexpr Colour lighter(Colour colour, double share) {
    return mix(colour, {1, 1, 1, colour.alpha}, share);
}
constexpr Colour darker(Colour colour, double share) {
    return mix(colour, {0, 0, 0, colour.alpha}, share);
}

// The game's palette.
namespace paint {
inline constexpr Colour ink = rgb(0x0c1a1c);
inline constexpr Colour night = rgb(0x10233a);
inline constexpr Colour turf = rgb(0x1f8a4c);
inline constexpr Colour pine = rgb(0x0f4a34);
inline constexpr Colour gold = rgb(0xf2b632);
inline constexpr Colour bronze = rgb(0xc47a35);
inline constexpr Colour silver = rgb(0xc9d3dc);
inline constexpr Colour cream = rgb(0xf7eedb);
inline constexpr Colour white = rgb(0xffffff);
inline constexpr Colour red = rgb(0xcf2a36);
inline constexpr Colour rose = rgb(0xe0608c);
inline constexpr Colour orange = rgb(0xec7a25);
inline constexpr Colour blue = rgb(0x2a6fc9);
inline constexpr Colour sky = rgb(0x69bdf0);
inline constexpr Colour plum = rgb(0x7b4bb0);
inline constexpr Colour leather = rgb(0x8a5530);
inline constexpr Colour dirt = rgb(0xa8713f);
inline constexpr Colour slate = rgb(0x4b5a66);
inline constexpr Colour skin = rgb(0xf6cfae);
inline constexpr Colour label = rgb(0x14593c);  // in a table, the ground behind a field's name
inline constexpr Colour value = rgb(0x10222c);  // and behind the field's value
}  // namespace paint

enum class Font { sans, serif };
enum class Language { japanese = 0, simplified = 2, traditional = 3, english = 0 };

class Canvas {
  public:
    Canvas(double width, double height, double scale = 2);
    ~Canvas();
    Canvas(const Canvas&) = delete;
    Canvas& operator=(const Canvas&) = delete;

    const double width, height;
    cairo_t* const pen;
    Image image() const;

    // Each shape replaces the one before. fill(), line() and the others below work on the latest shape.
    Canvas& box(double x, double y, double wide, double high, double radius = 0);
    Canvas& circle(double x, double y, double radius);
    Canvas& ellipse(double x, double y, double radiusX, double radiusY);
    Canvas& star(double x, double y, double radius, int points = 5, double inner = 0.48);
    // "M L H V C S Q Z" with absolute coordinates as in SVG, and "O x y r" a circle, "R x y w h r" a rounded box,
    // "G x y r n" a cog with n teeth, "K x y x y ..." a closed smooth curve through these points (a doubled point is a
    // corner).
    Canvas& path(std::string_view text);
    // An arm, a leg, a lock of hair: a smooth shape round a line of joints, each with its own thickness.
    struct Joint {
        double x, y, radius;
    };
    Canvas& limb(std::initializer_list<Joint> joints);
    Canvas& text(std::string_view text, double x, double y, double size, Font font = Font::sans,
                 Language language = Language::english);
    // Centred in a box and squeezed into it where it is too wide; the capitals stand in the middle of the height.
    Canvas& textIn(std::string_view text, double x, double y, double wide, double high, double size,
                   Font font = Font::sans, Language language = Language::english);

    Canvas& fill(Colour colour);
    Canvas& fill(Colour top, Colour bottom);        // from the top to the bottom of the shape
    Canvas& fillAcross(Colour left, Colour right);  // from its left to its right
    Canvas& glow(double x, double y, double radius, Colour inner, Colour outer);  // a round light on the shape
    Canvas& line(Colour colour, double thickness);
    Canvas& rim(double strength = 0.5, double thickness = 1.5);  // lit edge at the top left, dark at the bottom right
    Canvas& gloss(double strength = 0.3);                        // a shine on the upper half
    Canvas& shadow(double x, double y, double blur, double strength = 0.5);  // call it before the fill
    Canvas& halo(Colour colour, double reach);                               // a soft light round the shape
    Canvas& cut();                                                           // takes the shape out of the picture

    // inside() draws only within the current shape and keeps it. at() draws moved, scaled and turned (in degrees).
    template <class Draw>
    Canvas& inside(Draw draw) {
        cairo_path_t* shape = cairo_copy_path(pen);
        cairo_save(pen);
        cairo_clip(pen);
        draw();
        cairo_restore(pen);
        cairo_new_path(pen);
        cairo_append_path(pen, shape);
        cairo_path_destroy(shape);
        return *this;
    }
    template <class Draw>
    Canvas& at(double x, double y, double scaleX, double scaleY, double turn, Draw draw) {
        cairo_save(pen);
        cairo_translate(pen, x, y);
        cairo_rotate(pen, turn * 0.017453292519943295);
        cairo_scale(pen, scaleX, scaleY);
        draw();
        cairo_restore(pen);
        return *this;
    }
    // Draws `draw` into a layer of its own and lays it down with one opacity.
    template <class Draw>
    Canvas& layer(double opacity, Draw draw) {
        cairo_push_group(pen);
        draw();
        cairo_pop_group_to_source(pen);
        cairo_paint_with_alpha(pen, opacity);
        return *this;
    }
    void stamp(const Canvas& other);  // draws another canvas on this one
    void blur(double radius);         // all that is drawn so far

  private:
    struct Bounds {
        double left, top, right, bottom;
    };
    Bounds bounds() const;
    void paintWith(cairo_pattern_t* pattern);
    cairo_surface_t* const surface;
};

double textWidth(std::string_view text, double size, Font font = Font::sans, Language language = Language::english);

}  // namespace art
