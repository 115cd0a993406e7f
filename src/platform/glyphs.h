// Characters as pictures, drawn once for each size at which the device shows them.
#pragma once

#include <cstdint>
#include <memory>
#include <string_view>
#include <unordered_map>

#include "platform/batch.h"

namespace platform {

enum class Script : std::uint8_t { traditional, simplified, japanese, english };
Script scriptOf(std::string_view skinFont);  // "TC", "SC", "JP" or "EN"

struct GlyphImage {
    batch::Stamp stamp;
    float left = 0;  // from the pen
    float top = 0;   // from the baseline, up
    bool drawn = false;
    bool empty = true;
};

struct Glyph {
    std::uint32_t index = 0;  // in the font; the top bit is set once the glyph is measured
    Script script{};          // whose font it is
    float advance = 0;
    GlyphImage images[4];  // drawn 0, 1/4, 1/2 and 3/4 of a pixel further to the right
};

// One script at one size; stays until dropGlyphs().
class GlyphSet {
  public:
    GlyphSet(Script script, int width, int height);
    Glyph& glyph(char32_t code);
    const GlyphImage& image(Glyph& glyph, int quarter);

  private:
    Script script;
    int width;  // of an em, in 64ths of a pixel
    int height;
    std::unique_ptr<Glyph[]> latin;
    std::unordered_map<char32_t, Glyph> others;

    void measure(Glyph& glyph, char32_t code);
};

bool fontReadable();                                         // false is logged
GlyphSet& glyphs(Script script, float width, float height);  // pixels an em
void limitGlyphs();  // drops all when there are too many, or the window has a new size; called between two GUI passes
void dropGlyphs();

}  // namespace platform
