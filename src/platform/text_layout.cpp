/*
 * Places the characters of a text in lines, in one pass from start to end. layOut() fills a
 * TextBlock whose lines refer to ranges of its letters, and each letter keeps its byte in the
 * text, so callers can go from pixels to bytes and back. keepLines() and shortenLines() then trim
 * a finished block without laying it out again.
 */
#include "platform/text_layout.h"

#include <algorithm>

#include "platform/line_breaks.h"

namespace platform {

void layOut(TextBlock& block, std::string_view text, GlyphSet& font, float wrapWidth) {
    block.letters.clear();
    block.lines.clear();
    block.width = 0;
    TextLine line;
    float x = 0;
    float inked = 0;          // width up to the last character that is no space
    std::size_t breakAt = 0;  // letter that may begin a new line; 0: none yet
    float breakWidth = 0;
    char32_t before = 0;
    auto end = [&](std::size_t last, std::uint32_t at, float width) {
        line.last = last;
        line.end = at;
        line.width = width;
        block.width = std::max(block.width, width);
        block.lines.push_back(line);
        // The next line starts where this one ended; after a hard break, the caller moves begin
        // behind the break.
        line = {last, last, 0, at, at};
    };
    for (std::size_t at = 0; at < text.size();) {
        std::uint32_t start = std::uint32_t(at);
        char32_t code = nextCharacter(text, at);
        if (code == 13 || code == 10) {
            if (code == 13 && at < text.size() && text[at] == 10) ++at;
            end(block.letters.size(), start, inked);
            line.begin = std::uint32_t(at);
            x = inked = 0;
            breakAt = 0;
            before = 0;
            continue;
        }
        Letter letter{nullptr, x, start, code >= 0x2e80};
        // Control characters keep a letter, so their bytes have a place, but they take no width.
        if (code < 32 && code != 9) {
            block.letters.push_back(letter);
            continue;
        }
        bool space = isBlank(code);
        letter.glyph = &font.glyph(code == 9 ? U' ' : code);
        float advance = letter.glyph->advance;
        std::size_t index = block.letters.size();
        if (wrapWidth > 0) {
            if (mayBreakBetween(before, code) && index > line.first) {
                breakAt = index;
                breakWidth = inked;
            }
            // Blanks may hang over the edge and do not start a new line.
            if (!space && x + advance > wrapWidth && index > line.first) {
                std::size_t next = breakAt > line.first ? breakAt : index;  // a word longer than the line is cut
                float width = next == breakAt ? breakWidth : inked;
                std::uint32_t nextByte = next < index ? block.letters[next].at : start;
                float moved = next < index ? block.letters[next].x : x;
                end(next, nextByte, width);
                // What follows the break moves to the new line's start. With a wrap width of 100,
                // a word begun at 60 and a letter 10 wide due at 95, the word moves to 0 and the
                // letter to 35.
                for (std::size_t i = next; i < index; ++i) block.letters[i].x -= moved;
                x -= moved;
                inked = std::max(inked - moved, 0.f);
                letter.x = x;
                breakAt = 0;
            }
        }
        block.letters.push_back(letter);
        x += advance;
        if (!space) inked = x;
        before = code;
    }
    // Runs for an empty text too, so there is at least one line.
    end(block.letters.size(), std::uint32_t(text.size()), wrapWidth > 0 ? inked : x);
}

bool keepLines(TextBlock& block, std::size_t most) {
    if (block.lines.size() <= most) return true;
    block.lines.resize(most);
    // Needs a line to be left, so most must be at least 1.
    block.width = std::ranges::max(block.lines, {}, &TextLine::width).width;
    return block.lines.back().last == block.letters.size();
}

void shortenLines(TextBlock& block, GlyphSet& font, float width) {
    if (block.width <= width) return;
    constexpr std::size_t dots = 3;
    Glyph& dot = font.glyph('.');
    for (TextLine& line : block.lines) {
        if (line.width <= width) continue;
        std::size_t end = line.first;
        while (end + 1 < line.last && block.letters[end + 1].x + dots * dot.advance <= width) ++end;
        line.width = block.letters[end].x;
        line.last = std::min(end + dots, line.last);
        for (; end < line.last; ++end) {
            // Dots replace letters in place, so the ranges of the other lines stay right.
            block.letters[end] = {&dot, line.width, block.letters[end].at};
            line.width += dot.advance;
        }
    }
}

}  // namespace platform
