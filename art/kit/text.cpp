// Text as outlines, so that it can be filled, lit and outlined like any other shape.
#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <array>
#include <stdexcept>

#include "canvas.h"
#include "platform/utf8.h"

namespace art {
namespace {

// Turns UTF-8 text into cairo paths by reading glyph outlines with FreeType at one fixed size and
// scaling them. `faceOf` hands out a face that the thread keeps open, `textWidth` adds up
// advances, and `Canvas::text` feeds each outline through the callbacks in `tracing`. `textIn`
// measures first, then squeezes and centres what `text` traces. Both leave a path on the canvas,
// and the caller fills or strokes it.
constexpr double em = 1000;  // all outlines are read at this size

// FreeType's objects belong to one thread at a time, and the families are drawn by several.
struct Fonts {
    FT_Library library = nullptr;
    // Null until a pairing is first asked for. `FT_Done_FreeType` closes the opened faces together
    // with the library.
    std::array<std::array<FT_Face, 5>, 2> faces{};

    Fonts() { FT_Init_FreeType(&library); }
    ~Fonts() { FT_Done_FreeType(library); }

    FT_Face face(Font font, Language language) {
        // A reference, so that `FT_New_Face` writes straight into the table. The language's number
        // doubles as the index of the face within the font file.
        FT_Face& found = faces[std::size_t(font)][std::size_t(language)];
        if (found) return found;
        const char* file = font == Font::sans ? SansCJK_Bold : SerifCJK_Bold;
        if (FT_New_Face(library, file, FT_Long(language), &found) != 0) {
            throw std::runtime_error(std::string("cannot read the font ") + file);
        }
        // Sizes are in 64ths of a point, and at 72 dpi a point is a pixel, so one em becomes 1000
        // units.
        FT_Set_Char_Size(found, 0, FT_F26Dot6(em * 64), 72, 72);
        return found;
    }
};

FT_Face faceOf(Font font, Language language) {
    thread_local Fonts fonts;
    return fonts.face(font, language);
}

struct Tracer {
    cairo_t* pen;
    double x, y, scale;  // x and y: where the glyph begins

    // Outline points are in 64ths too: at size 50 the scale is 0.05, so 32000 becomes 500 and then
    // 25. `down` subtracts because FreeType's y axis points up and cairo's down.
    double across(const FT_Vector* point) const { return x + double(point->x) / 64 * scale; }
    double down(const FT_Vector* point) const { return y - double(point->y) / 64 * scale; }
};

const FT_Outline_Funcs tracing = {
    [](const FT_Vector* to, void* user) {
        auto* trace = static_cast<Tracer*>(user);
        // FreeType does not announce the end of a contour, so the start of the next one closes it.
        cairo_close_path(trace->pen);
        cairo_move_to(trace->pen, trace->across(to), trace->down(to));
        return 0;
    },
    [](const FT_Vector* to, void* user) {
        auto* trace = static_cast<Tracer*>(user);
        cairo_line_to(trace->pen, trace->across(to), trace->down(to));
        return 0;
    },
    [](const FT_Vector* by, const FT_Vector* to, void* user) {
        auto* trace = static_cast<Tracer*>(user);
        double x, y, handleX = trace->across(by), handleY = trace->down(by);
        // Cairo has only cubic curves. Each of the two handles lies two thirds of the way from an
        // end to the single one: 0, 30, 60 gives handles at 20 and 40.
        cairo_get_current_point(trace->pen, &x, &y);
        double endX = trace->across(to), endY = trace->down(to);
        cairo_curve_to(trace->pen, x + (handleX - x) * 2 / 3, y + (handleY - y) * 2 / 3,
                       endX + (handleX - endX) * 2 / 3, endY + (handleY - endY) * 2 / 3, endX, endY);
        return 0;
    },
    [](const FT_Vector* first, const FT_Vector* second, const FT_Vector* to, void* user) {
        auto* trace = static_cast<Tracer*>(user);
        cairo_curve_to(trace->pen, trace->across(first), trace->down(first), trace->across(second), trace->down(second),
                       trace->across(to), trace->down(to));
        return 0;
    },
    0,
    0};

}  // namespace

double textWidth(std::string_view text, double size, Font font, Language language) {
    FT_Face face = faceOf(font, language);
    double sum = 0;
    for (std::size_t at = 0; at < text.size();) {
        FT_Load_Char(face, platform::nextCharacter(text, at), FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP);
        sum += double(face->glyph->advance.x) / 64;
    }
    return sum * size / em;
}

Canvas& Canvas::text(std::string_view text, double x, double y, double size, Font font, Language language) {
    FT_Face face = faceOf(font, language);
    cairo_new_path(pen);
    Tracer trace{pen, x, y, size / em};
    for (std::size_t at = 0; at < text.size();) {
        FT_Load_Char(face, platform::nextCharacter(text, at), FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP);
        FT_Outline_Decompose(&face->glyph->outline, &tracing, &trace);
        // Closes the glyph's last contour, which no further move would close.
        cairo_close_path(pen);
        trace.x += double(face->glyph->advance.x) / 64 * trace.scale;
    }
    return *this;
}

Canvas& Canvas::textIn(std::string_view words, double x, double y, double wide, double high, double size, Font font,
                       Language language) {
    double needed = textWidth(words, size, font, language);
    double squeeze = needed > wide ? wide / needed : 1;
    // Needs at least one byte in `words`. A first byte below 0x80 is ASCII, and the whole text
    // then gets the Latin baseline.
    bool latin = static_cast<unsigned char>(words[0]) < 0x80;
    double baseline = y + high / 2 + size * (latin ? 0.365 : 0.38);
    cairo_save(pen);
    // Moves before it scales, so that the squeeze does not shrink the offset. Text 100 wide in a
    // space of 150 starts 25 in; text 200 wide is squeezed to 0.75 and starts at `x`.
    cairo_translate(pen, x + (wide - needed * squeeze) / 2, baseline);
    cairo_scale(pen, squeeze, 1);
    text(words, 0, 0, size, font, language);
    cairo_restore(pen);
    return *this;
}

}  // namespace art
