/*
 * Draws shapes with cairo and hands them back as an image. A shape call replaces the pen's current
 * path, and the painting calls keep that path, so one shape can be filled, outlined and shaded by
 * a chain of calls. Coordinates and thicknesses are in the canvas's units, which the pen scales to
 * pixels. Reading, stamping and blurring work on the pixels of the surface instead and must flush
 * it first. Path text and limbs share one routine for smooth closed curves.
 */
#include "canvas.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <cstdlib>
#include <string>

namespace art {
namespace {

constexpr double pi = 3.14159265358979323846;

void source(cairo_t* pen, Colour colour) {
    cairo_set_source_rgba(pen, colour.red, colour.green, colour.blue, colour.alpha);
}

void stop(cairo_pattern_t* pattern, double offset, Colour colour) {
    cairo_pattern_add_color_stop_rgba(pattern, offset, colour.red, colour.green, colour.blue, colour.alpha);
}

// The radius is cut to half the shorter side, so that the arcs cannot overlap: a box of 62 x 8
// with radius 6 gets 4. Without a radius it is a plain rectangle.
void roundBox(cairo_t* pen, double x, double y, double wide, double high, double radius) {
    radius = std::min({radius, wide / 2, high / 2});
    if (radius <= 0) return cairo_rectangle(pen, x, y, wide, high);
    // Without this, cairo would draw a line from the end of an earlier part of the path to the
    // first arc.
    cairo_new_sub_path(pen);
    cairo_arc(pen, x + wide - radius, y + radius, radius, -pi / 2, 0);
    cairo_arc(pen, x + wide - radius, y + high - radius, radius, 0, pi / 2);
    cairo_arc(pen, x + radius, y + high - radius, radius, pi / 2, pi);
    cairo_arc(pen, x + radius, y + radius, radius, pi, pi * 1.5);
    cairo_close_path(pen);
}

struct Point {
    double x, y;
};

// Adds a closed curve through all points, one cubic piece from each to the next. A point given
// twice in a row becomes a sharp corner. Fewer than three points add nothing.
void smoothCurve(cairo_t* pen, const std::vector<Point>& points) {
    std::size_t count = points.size();
    if (count < 3) return;
    // Indices wrap round. Callers add `count` - 1 rather than take 1 away, since the index is
    // unsigned.
    auto point = [&](std::size_t i) { return points[i % count]; };
    cairo_move_to(pen, points[0].x, points[0].y);
    for (std::size_t i = 0; i < count; ++i) {
        Point before = point(i + count - 1), from = point(i), to = point(i + 1), after = point(i + 2);
        // Next to a doubled point the handle lies on the point itself, so the curve gets no
        // direction from the far side of the corner.
        bool cornerFrom = from.x == before.x && from.y == before.y, cornerTo = to.x == after.x && to.y == after.y;
        // The handles follow the neighbours, but never reach farther than a third of the way.
        double length = std::hypot(to.x - from.x, to.y - from.y) / 3;
        auto handle = [&](Point at, Point back, Point ahead, double side) {
            // If both neighbours lie on the same place there is no direction. The least size
            // avoids a division by 0, and the handle stays on the point.
            double x = ahead.x - back.x, y = ahead.y - back.y, size = std::max(1e-9, std::hypot(x, y));
            return Point{at.x + side * x / size * length, at.y + side * y / size * length};
        };
        Point first = cornerFrom ? from : handle(from, before, to, 1),
              second = cornerTo ? to : handle(to, from, after, -1);
        cairo_curve_to(pen, first.x, first.y, second.x, second.y, to.x, to.y);
    }
    cairo_close_path(pen);
}

}  // namespace

// The surface has `scale` pixels to a unit: 256 x 256 at scale 2 makes 512 x 512 pixels. `surface`
// is taken from the pen, so `pen` must be initialised first, which depends on the order of the
// members in the class.
Canvas::Canvas(double wide, double high, double scale)
    : width(wide),
      height(high),
      pen(cairo_create(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, int(std::lround(wide * scale)),
                                                  int(std::lround(high * scale))))),
      surface(cairo_get_target(pen)) {
    cairo_surface_destroy(surface);  // the pen holds it now
    cairo_scale(pen, scale, scale);
    cairo_set_line_join(pen, CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_cap(pen, CAIRO_LINE_CAP_ROUND);
}

// Drops the pen's hold on the surface too, so `surface` must not be used after this.
Canvas::~Canvas() {
    cairo_destroy(pen);
}

// Cairo keeps colours multiplied by alpha, in the order blue, green, red, alpha on little-endian
// machines. This turns the order round and divides the alpha out again.
Image Canvas::image() const {
    cairo_surface_flush(surface);
    Image result(cairo_image_surface_get_width(surface), cairo_image_surface_get_height(surface));
    const std::uint8_t* rows = cairo_image_surface_get_data(surface);
    int stride = cairo_image_surface_get_stride(surface);
    for (int y = 0; y < result.height; ++y) {
        for (int x = 0; x < result.width; ++x) {
            const std::uint8_t* from = rows + y * stride + x * 4;
            std::uint8_t* to = result.at(x, y);
            unsigned alpha = from[3];
            // No colour can be got back from alpha 0, and the division below would fail.
            if (alpha == 0) continue;
            for (int channel = 0; channel < 3; ++channel) {
                // Half of alpha is added to round to the nearest: 64 at alpha 128 gives (16320 +
                // 64) / 128 = 128.
                to[channel] = std::uint8_t(std::min(255u, (from[2 - channel] * 255u + alpha / 2) / alpha));
            }
            to[3] = std::uint8_t(alpha);
        }
    }
    return result;
}

Canvas& Canvas::box(double x, double y, double wide, double high, double radius) {
    cairo_new_path(pen);
    roundBox(pen, x, y, wide, high, radius);
    return *this;
}

Canvas& Canvas::circle(double x, double y, double radius) {
    return ellipse(x, y, radius, radius);
}

// A unit circle drawn under a stretched scale. The scale is put back before any painting, so that
// a later outline is equally thick all round. Neither radius may be 0, since cairo refuses such a
// scale and the pen stays in error.
Canvas& Canvas::ellipse(double x, double y, double radiusX, double radiusY) {
    cairo_new_path(pen);
    cairo_save(pen);
    cairo_translate(pen, x, y);
    cairo_scale(pen, radiusX, radiusY);
    cairo_arc(pen, 0, 0, 1, 0, 2 * pi);
    cairo_close_path(pen);
    cairo_restore(pen);
    return *this;
}

// Goes round `points` * 2 corners, the odd ones drawn in to `radius` * `inner`. The first tip
// points up, as y grows downwards: five points give ten corners, 36 degrees apart.
Canvas& Canvas::star(double x, double y, double radius, int points, double inner) {
    cairo_new_path(pen);
    for (int i = 0; i < points * 2; ++i) {
        double reach = i % 2 ? radius * inner : radius;
        double angle = pi * i / points - pi / 2;
        cairo_line_to(pen, x + std::cos(angle) * reach, y + std::sin(angle) * reach);
    }
    cairo_close_path(pen);
    return *this;
}

// Reads capital letters, each followed by all its numbers, which are absolute places or sizes. A
// command holds until the next letter, so more numbers repeat it. x and y are the last point
// reached, and handleX and handleY the last handle, which S needs. O, R, K, G and Z leave all four
// as they were.
Canvas& Canvas::path(std::string_view text) {
    cairo_new_path(pen);
    std::string copy(text);
    const char* at = copy.c_str();
    double x = 0, y = 0, handleX = 0, handleY = 0;
    char command = 0;
    auto more = [&] {
        while (*at == ' ' || *at == ',' || *at == '\n') ++at;
        return *at != 0;
    };
    auto number = [&] {
        more();
        char* end = nullptr;
        double value = std::strtod(at, &end);
        // Where no number can be read, the value is 0 and one character is skipped, so that
        // reading moves on.
        at = end > at ? end : at + 1;
        return value;
    };
    while (more()) {
        if (std::isalpha(static_cast<unsigned char>(*at))) command = *at++;
        double ax, ay, bx, by;
        switch (command) {
            case 'M':
                x = number(), y = number();
                cairo_move_to(pen, x, y);
                handleX = x, handleY = y;
                // Further pairs after a move are lines.
                command = 'L';
                continue;
            case 'L':
                x = number(), y = number();
                break;
            case 'H':
                x = number();
                break;
            case 'V':
                y = number();
                break;
            case 'C':
            case 'S':
                if (command == 'C') {
                    ax = number(), ay = number();
                } else {
                    // The last handle mirrored at the current point, so that the curve goes on
                    // without a kink: from x = 10 with the handle at 7, the new one is at 13.
                    // After a line the handle is the point itself.
                    ax = 2 * x - handleX, ay = 2 * y - handleY;
                }
                bx = number(), by = number(), x = number(), y = number();
                cairo_curve_to(pen, ax, ay, bx, by, x, y);
                handleX = bx, handleY = by;
                continue;
            case 'Q':
                ax = number(), ay = number(), bx = number(), by = number();
                // Cairo has only cubic curves. The same curve comes from handles two thirds of the
                // way from each end to the single quadratic one.
                cairo_curve_to(pen, x + (ax - x) * 2 / 3, y + (ay - y) * 2 / 3, bx + (ax - bx) * 2 / 3,
                               by + (ay - by) * 2 / 3, bx, by);
                handleX = ax, handleY = ay;
                x = bx, y = by;
                continue;
            case 'O':
                ax = number(), ay = number(), bx = number();
                // Keeps the circle from being joined to the point before it.
                cairo_new_sub_path(pen);
                cairo_arc(pen, ax, ay, bx, 0, 2 * pi);
                cairo_close_path(pen);
                continue;
            case 'R':
                ax = number(), ay = number(), bx = number(), by = number();
                // The first four numbers are read before the call, because the order in which
                // arguments are evaluated is not fixed.
                roundBox(pen, ax, ay, bx, by, number());
                continue;
            case 'K': {
                std::vector<Point> points;
                while (more() && !std::isalpha(static_cast<unsigned char>(*at))) {
                    // Pairs are read up to the next letter; x must be read before y.
                    ax = number();
                    points.push_back({ax, number()});
                }
                smoothCurve(pen, points);
                continue;
            }
            case 'G': {
                // A toothed wheel: centre, outer radius and number of teeth, which should be
                // whole. Each tooth takes four corners, two outside and two at 0.74 of the radius.
                // In quarters of a tooth they stand at 0.62, 1.38, 2.38 and 3.62, so the tooth is
                // narrower at its tip than the gap at its foot.
                ax = number(), ay = number(), bx = number(), by = number();
                for (int i = 0; i < int(by) * 4; ++i) {
                    double angle = pi * (i + 0.5 + (i % 2 ? -0.12 : 0.12) * (i % 4 < 2 ? 1 : -1)) / (by * 2);
                    double reach = i % 4 < 2 ? bx : bx * 0.74;
                    cairo_line_to(pen, ax + std::sin(angle) * reach, ay - std::cos(angle) * reach);
                }
                cairo_close_path(pen);
                continue;
            }
            case 'Z':
                cairo_close_path(pen);
                // Numbers right after a Z belong to no command and are skipped.
                command = 0;
                continue;
            default:
                ++at;
                continue;
        }
        // Only L, H and V come here; the other commands have gone on with the loop already.
        cairo_line_to(pen, x, y);
        handleX = x, handleY = y;
    }
    return *this;
}

// Makes an outline round a chain of joints: along one side, over the end, back along the other
// side and over the start. Three joints give 3 + 1 + 3 + 1 = 8 points for the smooth curve. The
// list must not be empty, and a single joint has no direction, so its outline shrinks to a point.
Canvas& Canvas::limb(std::initializer_list<Joint> list) {
    const std::vector<Joint> joints(list);
    std::vector<Point> outline;
    std::size_t last = joints.size() - 1;
    auto direction = [&](std::size_t i) {
        // Inside the chain, the direction runs from the joint before to the one after, so the
        // sides turn evenly at a bend. At the ends the joint itself stands in for the missing
        // neighbour.
        Joint back = joints[i == 0 ? 0 : i - 1], ahead = joints[std::min(i + 1, last)];
        double x = ahead.x - back.x, y = ahead.y - back.y, length = std::max(1e-9, std::hypot(x, y));
        return Point{x / length, y / length};
    };
    auto side = [&](std::size_t i, double turn) {
        Point way = direction(i);
        outline.push_back(
            {joints[i].x - way.y * joints[i].radius * turn, joints[i].y + way.x * joints[i].radius * turn});
    };
    for (std::size_t i = 0; i <= last; ++i) side(i, 1);
    Point way = direction(last);
    outline.push_back({joints[last].x + way.x * joints[last].radius, joints[last].y + way.y * joints[last].radius});
    // Counts down to 0 with an unsigned index, so the test comes before the decrement.
    for (std::size_t i = last + 1; i-- > 0;) side(i, -1);
    way = direction(0);
    outline.push_back({joints[0].x - way.x * joints[0].radius, joints[0].y - way.y * joints[0].radius});
    cairo_new_path(pen);
    smoothCurve(pen, outline);
    return *this;
}

// The box round the path in units, without regard to line thickness or clip. An empty path gives
// zeros.
Canvas::Bounds Canvas::bounds() const {
    Bounds area;
    cairo_path_extents(pen, &area.left, &area.top, &area.right, &area.bottom);
    return area;
}

// Takes over the pattern: the pen holds it from here on, and the caller must not use or destroy it
// again.
void Canvas::paintWith(cairo_pattern_t* pattern) {
    cairo_set_source(pen, pattern);
    cairo_pattern_destroy(pattern);
    cairo_fill_preserve(pen);
}

Canvas& Canvas::fill(Colour colour) {
    source(pen, colour);
    cairo_fill_preserve(pen);
    return *this;
}

// The colours run from the top to the bottom of the path itself, wherever it lies and however it
// is clipped.
Canvas& Canvas::fill(Colour top, Colour bottom) {
    Bounds area = bounds();
    cairo_pattern_t* pattern = cairo_pattern_create_linear(0, area.top, 0, area.bottom);
    stop(pattern, 0, top);
    stop(pattern, 1, bottom);
    paintWith(pattern);
    return *this;
}

Canvas& Canvas::fillAcross(Colour left, Colour right) {
    Bounds area = bounds();
    cairo_pattern_t* pattern = cairo_pattern_create_linear(area.left, 0, area.right, 0);
    stop(pattern, 0, left);
    stop(pattern, 1, right);
    paintWith(pattern);
    return *this;
}

// Fills the path, not a circle. Beyond `radius` cairo carries the outer colour on, so give it no
// alpha if the light should fade out.
Canvas& Canvas::glow(double x, double y, double radius, Colour inner, Colour outer) {
    cairo_pattern_t* pattern = cairo_pattern_create_radial(x, y, 0, x, y, radius);
    stop(pattern, 0, inner);
    stop(pattern, 1, outer);
    paintWith(pattern);
    return *this;
}

Canvas& Canvas::line(Colour colour, double thickness) {
    source(pen, colour);
    cairo_set_line_width(pen, thickness);
    cairo_stroke_preserve(pen);
    return *this;
}

// The clip leaves only the inner half of the outline, hence twice the thickness. With strength
// 0.4, the rim goes from white at 0.4 over a faint middle to black at 0.32. Restoring the pen
// removes the clip but not the path, which cairo does not save.
Canvas& Canvas::rim(double strength, double thickness) {
    Bounds area = bounds();
    cairo_save(pen);
    cairo_clip_preserve(pen);
    cairo_pattern_t* pattern =
        cairo_pattern_create_linear(area.left, area.top, area.left + (area.right - area.left) / 4, area.bottom);
    stop(pattern, 0, paint::white.with(strength));
    stop(pattern, 0.45, paint::white.with(strength * 0.15));
    stop(pattern, 0.55, rgb(0, strength * 0.15));
    stop(pattern, 1, rgb(0, strength * 0.8));
    cairo_set_source(pen, pattern);
    cairo_pattern_destroy(pattern);
    cairo_set_line_width(pen, thickness * 2);
    cairo_stroke_preserve(pen);
    cairo_restore(pen);
    return *this;
}

Canvas& Canvas::gloss(double strength) {
    // Must be read first, since box() replaces the path.
    Bounds area = bounds();
    return inside([&] {
        box(area.left, area.top, area.right - area.left, (area.bottom - area.top) * 0.48)
            .fill(paint::white.with(strength), paint::white.with(strength * 0.25));
    });
}

Canvas& Canvas::shadow(double x, double y, double blur, double strength) {
    // A path already made does not move with the pen. It is copied and added again under the
    // shifted origin, and added once more at the end, so that the caller still has the original
    // shape.
    cairo_path_t* shape = cairo_copy_path(pen);
    cairo_save(pen);
    cairo_translate(pen, x, y);
    cairo_new_path(pen);
    cairo_append_path(pen, shape);
    int steps = std::max(1, int(std::ceil(blur * 1.5)));
    // Nested outlines, each faint, add up to a soft edge.
    double share = 1 - std::pow(1 - strength, 1.0 / (steps + 1));
    constexpr Colour dark = rgb(0x02080a);
    for (int i = steps; i > 0; --i) layer(share, [&] { line(dark, blur * 2 * i / steps).fill(dark); });
    fill(dark.with(share));
    cairo_restore(pen);
    cairo_new_path(pen);
    cairo_append_path(pen, shape);
    cairo_path_destroy(shape);
    return *this;
}

// Strokes the path from the widest line to the narrowest. All of them overlap next to the path and
// only one reaches the outer edge, so the light fades outwards. Alpha stops at 0.98, because at 1
// each stroke would be solid and the edge hard.
Canvas& Canvas::halo(Colour colour, double reach) {
    int steps = std::max(2, int(reach * 1.5));
    double share = 1 - std::pow(1 - std::min(colour.alpha, 0.98), 1.0 / steps);
    for (int i = steps; i > 0; --i) line(colour.with(share), reach * 2 * i / steps);
    return *this;
}

// Clears to transparent inside the path. The operator is put back afterwards, or all later
// painting would erase too.
Canvas& Canvas::cut() {
    cairo_save(pen);
    cairo_set_operator(pen, CAIRO_OPERATOR_CLEAR);
    cairo_fill_preserve(pen);
    cairo_restore(pen);
    return *this;
}

void Canvas::stamp(const Canvas& other) {
    cairo_surface_flush(other.surface);
    // Undoes the other canvas's own scale, so that a unit there is a unit here even if the two
    // differ in pixels to a unit.
    double scale = cairo_image_surface_get_width(other.surface) / other.width;
    cairo_save(pen);
    cairo_scale(pen, 1 / scale, 1 / scale);
    cairo_set_source_surface(pen, other.surface, 0, 0);
    cairo_paint(pen);
    cairo_restore(pen);
}

// Blurs the whole surface, whatever the path or clip. The radius is turned from units into pixels:
// 4 at scale 2 gives a reach of 4 and a span of 9. The reach is at least one pixel, even for
// radius 0. Averaging all four channels alike is right because the colours are multiplied by
// alpha.
void Canvas::blur(double radius) {
    cairo_surface_flush(surface);
    double scale = 1, other = 1;
    cairo_user_to_device_distance(pen, &scale, &other);
    int reach = std::max(1, int(radius * scale / 2));
    int wide = cairo_image_surface_get_width(surface), high = cairo_image_surface_get_height(surface);
    int stride = cairo_image_surface_get_stride(surface);
    std::uint8_t* pixels = cairo_image_surface_get_data(surface);
    // Long enough for a row or a column, as both go through the same pass.
    std::vector<std::uint8_t> row(std::size_t(std::max(wide, high)) * 4);
    // Three box blurs, each a running sum, come close to a round one.
    auto pass = [&](std::uint8_t* start, int count, int step) {
        // The pass writes over its own input, so it reads from a copy.
        for (int i = 0; i < count; ++i) std::copy_n(start + i * step, 4, &row[std::size_t(i) * 4]);
        unsigned span = unsigned(reach) * 2 + 1;
        unsigned sum[4] = {};
        // Beyond the ends, the pixel at the edge is repeated.
        auto sample = [&](int i) { return &row[std::size_t(std::clamp(i, 0, count - 1)) * 4]; };
        for (int i = -reach; i <= reach; ++i) {
            for (int channel = 0; channel < 4; ++channel) sum[channel] += sample(i)[channel];
        }
        for (int i = 0; i < count; ++i) {
            for (int channel = 0; channel < 4; ++channel) {
                start[i * step + channel] = std::uint8_t(sum[channel] / span);
                // Moves the window on by one pixel. The new sample is added before the old one is
                // taken away, so the unsigned sum cannot fall below 0.
                sum[channel] += sample(i + reach + 1)[channel];
                sum[channel] -= sample(i - reach)[channel];
            }
        }
    };
    for (int round = 0; round < 3; ++round) {
        for (int y = 0; y < high; ++y) pass(pixels + y * stride, wide, 4);
        for (int x = 0; x < wide; ++x) pass(pixels + x * 4, high, stride);
    }
    // Tells cairo that its pixels were changed without it, so that later drawing does not build on
    // an old copy.
    cairo_surface_mark_dirty(surface);
}

}  // namespace art
