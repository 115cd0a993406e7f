#include "platform/glyphs.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <algorithm>
#include <array>
#include <string>
#include <vector>

#include "platform/app.h"
#include "platform/log.h"

namespace platform {
namespace {

constexpr std::array<FT_Long, 3> faceIndex{4, 2, 0};  // by script: the faces for Hong Kong, the mainland and Japan
constexpr char32_t latinEnd = 0x250;
constexpr int step = 8;  // sizes are rounded to eighths of a pixel
// A little heavier than the regular weight, which looks thin on a phone.
constexpr float heavier = 0.018f;  // of an em

std::vector<Place> drawnGlyphs;
int drawnPixels = 0;
constexpr int mostPixels = 6'000'000;  // when there are more, all glyphs are dropped and drawn again

FT_Face faceOf(Script script) {
    static std::array<FT_Face, 3> faces{};
    static FT_Library library = nullptr;
    FT_Face& face = faces[std::size_t(script)];
    if (face) return face;
    if (!library && FT_Init_FreeType(&library) != 0) return nullptr;
    if (FT_New_Face(library, SansCJK_Regular, faceIndex[std::size_t(script)], &face) != 0) face = nullptr;
    return face;
}

std::unordered_map<std::uint64_t, GlyphSet>& sets() {
    static std::unordered_map<std::uint64_t, GlyphSet> all;
    return all;
}

}  // namespace

bool fontReadable() {
    if (faceOf(Script::traditional)) return true;
    warn("Cannot start without the font it was built with", SansCJK_Regular);
    return false;
}

Script scriptOf(std::string_view skinFont) {
    if (skinFont == "EN") return Script::english;
    if (skinFont == "JP") return Script::japanese;
    return skinFont == "SC" ? Script::simplified : Script::traditional;
}

GlyphSet::GlyphSet(Script itsScript, int itsWidth, int itsHeight)
    : script(itsScript), width(itsWidth), height(itsHeight), latin(new Glyph[latinEnd]) {}

Glyph& GlyphSet::glyph(char32_t code) {
    Glyph& found = code < latinEnd ? latin[code] : others[code];
    if (found.index == 0) measure(found, code);
    return found;
}

void GlyphSet::measure(Glyph& glyph, char32_t code) {
    // The Chinese fonts set quotation marks as wide as a character, the Japanese one as narrow as English needs them.
    const bool quote = code >= U'‘' && code <= U'„';
    glyph.script = script != Script::english ? script : quote ? Script::japanese : Script::traditional;
    if (code == U'•') glyph.script = Script::japanese;  // the dots of a password, too, must fit their field
    FT_Face face = faceOf(glyph.script);
    if (!face) {
        glyph.index = 1;
        glyph.advance = float(width) / 128;
        return;
    }
    FT_Set_Char_Size(face, width, height, 72, 72);
    // An unknown character shows the font's empty box.
    glyph.index = FT_Get_Char_Index(face, code);
    if (glyph.index == 0) flaw("no glyph for character " + std::to_string(code));
    if (FT_Load_Glyph(face, glyph.index, FT_LOAD_NO_HINTING) == 0) {
        glyph.advance = float(face->glyph->linearHoriAdvance) / 65536;
    }
    glyph.index |= 0x80000000u;  // measured
}

const GlyphImage& GlyphSet::image(Glyph& glyph, int quarter) {
    GlyphImage& image = glyph.images[quarter];
    if (image.drawn) return image;
    image.drawn = true;
    FT_Face face = faceOf(glyph.script);
    if (!face) return image;
    FT_Set_Char_Size(face, width, height, 72, 72);
    if (FT_Load_Glyph(face, glyph.index & 0x7fffffffu, FT_LOAD_TARGET_LIGHT) != 0) return image;
    FT_Outline& outline = face->glyph->outline;
    FT_Pos widerX = FT_Pos(float(width) * heavier);
    FT_Pos widerY = FT_Pos(float(height) * heavier);
    FT_Outline_EmboldenXY(&outline, widerX, widerY);
    FT_Outline_Translate(&outline, quarter * 16 - widerX / 2, -widerY / 2);
    if (FT_Render_Glyph(face->glyph, FT_RENDER_MODE_NORMAL) != 0) return image;
    const FT_Bitmap& bitmap = face->glyph->bitmap;
    if (bitmap.width == 0 || bitmap.rows == 0) return image;
    int wide = int(bitmap.width);
    int high = int(bitmap.rows);
    image.left = float(face->glyph->bitmap_left);
    image.top = float(face->glyph->bitmap_top);
    static std::vector<std::uint32_t> white;  // with the coverage as alpha
    white.clear();
    for (int y = 0; y < high; ++y) {
        const unsigned char* row = bitmap.buffer + y * bitmap.pitch;
        for (int x = 0; x < wide; ++x) white.push_back(row[x] * 0x01010101u);
    }
    Place place = takePlace(Shelf::game, wide, high);
    copyTo(place, white.data());
    drawnGlyphs.push_back(place);
    drawnPixels += wide * high;
    image.stamp = batch::stampOf(place);
    image.empty = false;
    return image;
}

GlyphSet& glyphs(Script script, float width, float height) {
    auto rounded = [](float pixels) { return int(std::clamp(pixels, 1.f, 500.f) * (64 / step) + 0.5f) * step; };
    int wide = rounded(width);
    int high = rounded(height);
    std::uint64_t key = std::uint64_t(script) << 40 | std::uint64_t(wide) << 20 | std::uint64_t(high);
    auto found = sets().find(key);
    if (found == sets().end()) found = sets().try_emplace(key, script, wide, high).first;
    return found->second;
}

void limitGlyphs() {
    static Point drawnFor;
    const Point window = screenSize();
    if (drawnPixels > mostPixels || window != drawnFor) dropGlyphs();  // a new window size needs letters of new sizes
    drawnFor = window;
}

void dropGlyphs() {
    sets().clear();
    for (const Place& place : drawnGlyphs) leave(place);
    drawnGlyphs.clear();
    drawnPixels = 0;
}

}  // namespace platform
