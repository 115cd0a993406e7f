// Text in lines: where each character stands. Shared by labels and text fields.
#pragma once

#include <string_view>
#include <vector>

#include "platform/glyphs.h"
#include "platform/utf8.h"

namespace platform {

struct Letter {
    Glyph* glyph = nullptr;  // none: takes no room
    float x = 0;             // pixels from the start of its line
    std::uint32_t at = 0;    // byte in the text
    bool wide = false;       // Chinese or Japanese: stands on whole pixels
};

struct TextLine {
    std::size_t first = 0;    // letters
    std::size_t last = 0;     // behind the last one
    float width = 0;          // without blanks at its end, but with those at the end of a text that does not wrap
    std::uint32_t begin = 0;  // bytes
    std::uint32_t end = 0;    // without the line break
};

struct TextBlock {
    std::vector<Letter> letters;
    std::vector<TextLine> lines;  // at least one
    float width = 0;              // of the longest line
};

// Lines end at character 13, 10 or both together and, with a wrap width above 0, where they would grow longer.
void layOut(TextBlock& block, std::string_view text, GlyphSet& font, float wrapWidth);

bool keepLines(TextBlock& block, std::size_t most);                // false when that drops a letter
void shortenLines(TextBlock& block, GlyphSet& font, float width);  // longer ones end in dots

}  // namespace platform
