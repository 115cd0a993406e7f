/*
 * Turns a message into pieces of text, each with one colour, one font and one position, and draws
 * them. layOutText takes a line character by character: it strips the colour markers, decides
 * whether a new line must start, and adds the character to the last piece or to a new one.
 * Measuring switches the current skin of the gui, so both layOutText and drawText put the caller's
 * skin back at the end.
 */
#include "frame/message_text.h"

#include <array>

#include "frame/constants.h"
#include "frame/draw.h"
#include "frame/name_rules.h"
#include "frame/session.h"
#include "platform/gui_reading.h"
#include "platform/line_breaks.h"

namespace MsgBoxF {
namespace {

using namespace PubF;
using platform::Color;
namespace gui = platform::gui;

constexpr char lineBreak[] = "\r";
constexpr int mostCharacters = 5000;  // servers and other players can send longer texts: the rest is cut off
constexpr float lineEnd = 630;        // a line this long ends as soon as it may

// The letters of the player's language, or the Latin letters within a Chinese or Japanese text.
gui::Skin& skinOf(bool latin) {
    // Static because the gui is given pointers to them. They are filled in on each call, so they
    // follow the present language.
    static std::array<gui::Skin, 2> skins;
    gui::Skin& skin = skins[latin];
    skin.font = MainSkin[latin ? 1 : gLang].font;
    skin.label.alignment = asianText() ? 1 : 4;
    skin.label.fontSize = latin || !asianText() ? 23 : gLang == kJapanese ? 24 : 29;
    return skin;
}

char32_t firstOf(std::string_view text) {
    std::size_t end = 0;
    return nextCharacter(text, end);
}

bool isLatinAmongAsian(std::string_view character) {
    return asianText() && CheckisEnglish(character);
}

// The rough width of a character. A line is full when the sum of these reaches lineEnd.
float stepOf(std::string_view character) {
    if (asianText()) return CheckisEnglish(character) ? 16 : gLang == kJapanese ? 27 : 29;
    struct Class {
        std::string_view characters;
        float step;
    };
    // A character is looked up with all its UTF-8 bytes, and the first class that has it wins.
    // "Will" counts 19 + 9 + 9 + 9 = 46.
    constexpr std::array<Class, 7> classes{{{"WM", 19},
                                            {"mw", 16},
                                            {"ABCDEGHKLNOQUVXZÁÉÑÓÚ", 16},
                                            {"PRSTYÝ", 14},
                                            {"IJ1efkyvÍéý", 11},
                                            {" rs", 10},
                                            {",.'ijltí", 9}}};
    for (const Class& letters : classes)
        if (letters.characters.find(character) != std::string_view::npos) return letters.step;
    return firstOf(character) >= 0x2E80 ? 24 : 12;
}

float widthOf(std::string_view character) {
    gui::setSkin(&skinOf(isLatinAmongAsian(character)));
    return gui::labelSize(character).x;
}

std::string_view takeCharacter(std::string_view& text) {
    std::size_t end = 0;
    nextCharacter(text, end);
    const std::string_view character = text.substr(0, end);
    text.remove_prefix(end);
    return character;
}

// Reads the colour markers at the start of the text. There can be several, because a coloured field can be empty.
void takeMarkers(std::string_view& text, Color& color) {
    while (text.starts_with(gSep)) {
        takeCharacter(text);
        // The one character after the separator is the colour: 2 is blue, 3 is red, and anything
        // else, or the end of the text, is black.
        const std::string_view code = text.empty() ? text : takeCharacter(text);
        color = code == "2" ? Color{0, 0, 1, 1} : code == "3" ? DrawF::red : DrawF::black;
    }
}

float widthOfNext(std::string_view text) {
    return widthOf(takeCharacter(text));
}

// The width of the text up to the next place where the line may end.
float widthOfWord(std::string_view text) {
    float width = 0;
    Color ignored;
    // Markers are skipped without being measured. The loop ends once the word is wider than a
    // whole line, since it cannot fit then anyway. As before starts at 0, the word is not ended by
    // a break in front of its first character.
    for (char32_t before = 0; takeMarkers(text, ignored), !text.empty() && width <= textWidth;) {
        const char32_t code = firstOf(text);
        if (platform::isBlank(code) || (before != 0 && platform::mayBreakBetween(before, code))) break;
        width += widthOf(takeCharacter(text));
        before = code;
    }
    return width;
}

}  // namespace

Fields StrToArr(std::string_view text) {
    return getData2(text, lineBreak);
}

std::string StrAddEnter(std::string_view text) {
    return std::string(text) + (text.ends_with(lineBreak) ? "" : lineBreak);
}

TextLayout layOutText(const Fields& lines) {
    gui::Skin* const skin = gui::skin();
    TextLayout text;
    int characters = 0;
    // Declared outside the loop, so a colour lasts beyond the end of a line until the next marker.
    Color color = DrawF::black;
    for (std::string_view line : lines) {
        float count = 0;
        float left = 0;
        char32_t before = 0;
        while (takeMarkers(line, color), !line.empty() && characters < mostCharacters) {
            const char32_t code = firstOf(line);
            // Where a break is allowed, the line ends if it is long enough or the next word does
            // not fit: at 650, a word 50 wide would reach 700, past 686. Elsewhere it ends only if
            // the next character does not fit, which splits words wider than a line. A blank may
            // stick out there.
            const bool full = platform::mayBreakBetween(before, code)
                                  ? count >= lineEnd || left + widthOfWord(line) > textWidth
                                  : !platform::isBlank(code) && left + widthOfNext(line) > textWidth;
            // The test of left gives each line at least one character. Without it, a word that is
            // too wide would leave an empty line in front of it.
            if (full && left > 0) {
                ++text.lines;
                count = left = 0;
            }
            before = code;
            const std::string_view character = takeCharacter(line);
            const bool latin = isLatinAmongAsian(character);
            // Chinese and Japanese characters start at the top of the line, all others 2 units
            // lower: in the third line at 68 and 70.
            const auto top = float(text.lines * lineHeight + (asianText() && !latin ? 0 : 2));
            // The first character has left at 0, so back() is not called while there are no
            // pieces.
            if (left == 0 || text.pieces.back().color != color || text.pieces.back().latin != latin)
                text.pieces.push_back({{}, {left, top, 0, lineHeight}, color, latin});
            const float width = widthOf(character);
            text.pieces.back().words += character;
            text.pieces.back().area.width += width;
            count += stepOf(character);
            left += width;
            ++characters;
        }
        // Also counts an empty line, which keeps its height as a gap.
        ++text.lines;
    }
    gui::setSkin(skin);
    return text;
}

void drawText(const TextLayout& text, int top) {
    gui::Skin* const skin = gui::skin();
    const Color tint = gui::tint();
    const gui::Passage message;
    for (const TextPiece& piece : text.pieces) {
        gui::setSkin(&skinOf(piece.latin));
        // The tint is shared by everything that is drawn, so it is put back below, like the skin.
        gui::setTint(piece.color);
        gui::label({piece.area.x, piece.area.y + float(top), piece.area.width, piece.area.height}, piece.words);
    }
    gui::setSkin(skin);
    gui::setTint(tint);
}

}  // namespace MsgBoxF
