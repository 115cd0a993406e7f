/*
 * Builds buttons, fields, dialog boxes, lettering and badges by painting nested shapes over one
 * another, from the widest and darkest to the innermost. Each step lays a path on the canvas, and
 * the chained calls after it stroke, fill or light that path, so their order decides what stays
 * visible. The pieces share no state but the canvas, and larger ones call smaller ones, as the
 * dialog box does with its close mark and the grade badge with its star.
 */
#include "parts.h"

#include <string>

namespace art {

using namespace paint;

// Three boxes, inset by 0.8 units from contour to metal and 1.5 from metal to face. The radius
// shrinks by the same steps, 9 to 8.2 to 6.7, so that the corners stay concentric. The contour
// ends 3 units above the lower edge, where the shadow falls.
void plate(Canvas& canvas, double x, double y, double wide, double high, Colour face, double radius) {
    canvas.box(x + 1.5, y + 1, wide - 3, high - 4, radius).shadow(0, 1.2, 1.4, 0.5).fill(ink);
    canvas.box(x + 2.3, y + 1.8, wide - 4.6, high - 5.6, radius - 0.8).fill(lighter(gold, 0.45), darker(bronze, 0.25));
    canvas.box(x + 3.8, y + 3.3, wide - 7.6, high - 8.6, radius - 2.3)
        .fill(lighter(face, 0.2), darker(face, 0.38))
        .gloss(0.16)
        .rim(0.45, 1.1);
}

void well(Canvas& canvas, double x, double y, double wide, double high, double radius, double depth) {
    canvas.box(x, y + 1, wide, high, radius).fill(white.with(0.14));
    // Half of the inner line is cut off at the edge, so 1.2 of its 2.4 units show. The depth is an
    // opacity: 0.75 above gives about 0.64 below.
    canvas.box(x, y, wide, high, radius).fill(rgb(0x02090c, depth), rgb(0x0a1d24, depth * 0.85)).inside([&] {
        canvas.line(rgb(0, 0.5), 2.4);
    });
}

void glass(Canvas& canvas, double x, double y, double wide, double high, Colour tone, double opacity) {
    canvas.box(x, y, wide, high).fill(lighter(tone, 0.1).with(opacity), darker(tone, 0.42).with(opacity));
    canvas.box(x, y, wide, high * 0.42).fill(white.with(0.1), white.with(0.02));
    canvas.box(x, y, wide, 1).fill(white.with(0.2));
    canvas.box(x, y, 1, high).fill(white.with(0.09));
    canvas.box(x + wide - 1, y, 1, high).fill(rgb(0, 0.42));
    canvas.box(x, y + high - 1.5, wide, 1.5).fill(rgb(0, 0.5));
}

void heading(Canvas& canvas, double x, double y, double wide, double high, Colour tone) {
    canvas.box(x, y, wide, high).fill(lighter(tone, 0.24), darker(tone, 0.25));
    canvas.box(x, y, wide, high * 0.45).fill(white.with(0.13), white.with(0.03));
    canvas.box(x, y, wide, 1.2).fill(lighter(gold, 0.3).with(0.75));
    canvas.box(x, y, 1, high).fill(white.with(0.12));
    canvas.box(x + wide - 1, y, 1, high).fill(rgb(0, 0.45));
    canvas.box(x, y + high - 1.5, wide, 1.5).fill(darker(bronze, 0.2));
}

void closeMark(Canvas& canvas, double x, double y, double radius) {
    canvas.circle(x, y, radius).shadow(0, 1, 1.5, 0.5).fill(ink);
    canvas.circle(x, y, radius - 1).fill(lighter(gold, 0.4), darker(bronze, 0.2));
    canvas.circle(x, y, radius - 3).fill(lighter(red, 0.15), darker(red, 0.4)).gloss(0.2);
    double arm = radius * 0.36;
    // Drops the circle, which would otherwise be stroked together with the cross.
    cairo_new_path(canvas.pen);
    cairo_move_to(canvas.pen, x - arm, y - arm);
    cairo_line_to(canvas.pen, x + arm, y + arm);
    cairo_move_to(canvas.pen, x + arm, y - arm);
    cairo_line_to(canvas.pen, x - arm, y + arm);
    // The white stroke covers the middle of the dark one. At a radius of 17 they are 6.46 and 4.08
    // wide, so about 1.2 units of dark remain on each side.
    canvas.line(rgb(0x40060a), radius * 0.38).line(white, radius * 0.24);
}

void dialog(Canvas& canvas, double band, bool close) {
    double wide = canvas.width, high = canvas.height;
    canvas.box(1, 1, wide - 2, high - 3, 14).shadow(0, 1, 1.5, 0.5).fill(ink);
    canvas.box(2, 2, wide - 4, high - 5, 13).fill(lighter(gold, 0.4), darker(bronze, 0.2)).rim(0.6, 0.8);
    canvas.box(5, 5, wide - 10, high - 11, 10).fill(ink);
    // The clip to the rounded inner shape lets the band and the paper be plain rectangles from the
    // canvas corner.
    canvas.box(6, 6, wide - 12, high - 13, 9).inside([&] {
        canvas.box(0, 0, wide, band).fill(lighter(pine, 0.2), darker(pine, 0.3));
        // Faint slanting stripes in the title band.
        for (double x = -20; x < wide; x += 36) {
            canvas.at(x, 0, 1, 1, 0, [&] { canvas.path("M18 0 L36 0 L16 60 L-2 60 Z").fill(white.with(0.035)); });
        }
        canvas.box(0, 0, wide, band * 0.5).fill(white.with(0.12), white.with(0.02));
        canvas.box(0, band - 3, wide, 3).fill(lighter(gold, 0.2), darker(bronze, 0.3));
        // Must come after the stripes: they are 60 units long, so with a band of 46 their last 14
        // would otherwise show on the paper.
        canvas.box(0, band, wide, high - band).fill(rgb(0xf8f0dd), rgb(0xdccfae));
        canvas.box(0, band, wide, 8).fill(rgb(0x3a2a10, 0.35), rgb(0x3a2a10, 0));
        canvas.glow(wide * 0.3, band + high * 0.2, wide * 0.6, white.with(0.35), white.with(0));
    });
    canvas.box(13, band + 6, wide - 26, high - band - 20, 6).line(rgb(0x8a6a32, 0.35), 1);
    if (close) closeMark(canvas, wide - 23, band / 2 + 1, band * 0.37);
}

void rowLight(Canvas& canvas) {
    canvas.box(2, 2, canvas.width - 4, canvas.height - 4, 5)
        .fill(rgb(0xffe45e, 0.16), rgb(0xffe45e, 0.05))
        .halo(rgb(0xffd23c, 0.6), 2.4)
        .line(rgb(0xfff6c8), 1.6);
}

void words(Canvas& canvas, std::string_view text, double x, double y, double wide, double high, double size,
           Colour colour, Language language) {
    // Contour before fill: at size 20 the stroke is 3.2 wide, and the fill hides its inner half,
    // so the letters keep their full weight.
    canvas.textIn(text, x, y, wide, high, size, Font::sans, language).line(ink.with(0.85), size * 0.16).fill(colour);
}

void metalWords(Canvas& canvas, std::string_view text, double x, double y, double wide, double high, double size,
                Colour metal, Language language, Font font) {
    canvas.textIn(text, x, y + size * 0.05, wide, high, size, font, language).layer(0.5, [&] {
        canvas.line(ink, size * 0.2);
    });
    // The same words at their true place, over the shadow that lies lower. At size 40 the strokes
    // are 6.8 and 3.2 wide, which shows as 1.8 units of ink round 1.6 of dark metal.
    canvas.textIn(text, x, y, wide, high, size, font, language)
        .line(ink, size * 0.17)
        .line(darker(metal, 0.55), size * 0.08)
        .fill(lighter(metal, 0.55), darker(metal, 0.12))
        .rim(0.35, size * 0.02);
}

Colour gradeColour(int grade, bool international) {
    if (international) return plum;
    return grade == 1 ? red : grade == 2 ? blue : turf;
}

void gradeBadge(Canvas& canvas, double x, double y, double wide, double high, int grade, bool international) {
    Colour face = gradeColour(grade, international);
    double radius = high * 0.24;
    canvas.box(x + 1, y + 1, wide - 2, high - 3, radius).shadow(0, 0.8, 1, 0.45).fill(ink);
    canvas.box(x + 1.8, y + 1.8, wide - 3.6, high - 4.6, radius - 0.6).fill(lighter(gold, 0.5), darker(bronze, 0.15));
    canvas.box(x + 3.4, y + 3.4, wide - 6.8, high - 7.8, radius - 2)
        .fill(lighter(face, 0.16), darker(face, 0.4))
        .gloss(0.18);
    // Indexed by the grade itself, which must therefore lie between 0 and 3.
    static const char* const names[] = {"", "GI", "GII", "GIII"};
    double room = wide - high * 0.34;
    if (international) {
        double star = high * 0.2;
        starMark(canvas, x + wide - star * 1.15, y + star * 1.15, star, gold);
        room -= star * 0.6;
    }
    // The shift of 0.06 cancels half of the room given up to the star, so the left edge stays put
    // and the right one draws in. For 60 by 24 the box starts at 4.08 either way, and the room
    // falls from 51.84 to 48.96.
    words(canvas, names[grade], x + (wide - room) / 2 - (international ? high * 0.06 : 0), y - 0.8, room, high,
          high * 0.66);
}

void placeBadge(Canvas& canvas, double x, double y, double size, int place) {
    Colour metal = place == 1 ? gold : place == 2 ? silver : place == 3 ? bronze : place == 4 ? turf : rgb(0x8794a0);
    Colour ribbon = place == 1 ? red : place == 2 ? blue : place == 3 ? turf : slate;
    double unit = size / 44;
    canvas.at(x, y, unit, unit, 0, [&] {
        canvas.path("M13 24 L5 42 L12 39.5 L16 44 L22 30 Z M31 24 L39 42 L32 39.5 L28 44 L22 30 Z")
            .line(ink, 3)
            .fill(lighter(ribbon, 0.15), darker(ribbon, 0.3));
        canvas.star(22, 18, 17.5, 14, 0.86)
            .shadow(0, 1, 1, 0.4)
            .line(ink, 2.6)
            .fill(lighter(metal, 0.45), darker(metal, 0.3))
            .rim(0.7, 1);
        canvas.circle(22, 18, 12).line(darker(metal, 0.5), 1).fill(lighter(metal, 0.2), darker(metal, 0.1)).gloss(0.25);
        // Zero and negative places give the dash, on the grey metal and slate ribbon that places
        // after 4 also get.
        std::string figure = place > 0 ? std::to_string(place) : "-";
        canvas.textIn(figure, 10, 6, 24, 24, 21).line(ink, 3).fill(white);
    });
}

void starMark(Canvas& canvas, double x, double y, double radius, Colour colour) {
    canvas.star(x, y, radius * 0.86, 5, 0.5)
        .line(ink, radius * 0.3)
        .fill(lighter(colour, 0.5), darker(colour, 0.16))
        .rim(0.7, radius * 0.07);
}

}  // namespace art
