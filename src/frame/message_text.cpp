#include "frame/message_text.h"

#include <algorithm>
#include <array>
#include <span>

#include "frame/constants.h"
#include "frame/draw.h"
#include "frame/name_rules.h"
#include "frame/session.h"

namespace MsgBoxF {
namespace {

using namespace PubF;
using platform::Color;
namespace gui = platform::gui;

constexpr char lineBreak[] = "\r";
constexpr std::size_t mostLetters = 5000;  // others write messages, too
constexpr float lineEnd = 630;             // from here on a line breaks as soon as it may

bool asianText() {
    return chineseText() || gLang == 5;
}

// The player's letters, and the Latin ones within a Chinese or Japanese text.
gui::Skin& skinOf(bool latin) {
    static std::array<gui::Skin, 2> skins;
    gui::Skin& skin = skins[latin];
    skin.font = MainSkin[latin ? 1 : static_cast<std::size_t>(std::clamp(gLang, 0, 5))].font;
    skin.label.alignment = asianText() ? 1 : 4;
    skin.label.fontSize = latin || !asianText() ? 23 : gLang == 5 ? 24 : 29;
    return skin;
}

// Chinese and Japanese characters are as wide as they are high, and a line may end at each of them.
bool isWide(std::string_view character) {
    std::size_t end = 0;
    return nextCharacter(character, end) >= 0x2E80;
}

// How much room a character takes: its cell, and how far the next one stands.
struct Room {
    float cell;
    float step;
    float top;
};

Room roomOf(std::string_view character) {
    if (asianText()) {
        if (CheckisEnglish(character)) return {18, 16, 2};
        return gLang == 5 ? Room{29, 27, 0} : Room{29, 29, 0};
    }
    struct Class {
        std::string_view characters;
        float cell;
        float step;
    };
    constexpr std::array<Class, 7> classes{{{"WM", 25, 19},
                                            {"mw", 23, 16},
                                            {"ABCDEGHKLNOQUVXZÁÉÑÓÚ", 22, 16},
                                            {"PRSTYÝ", 20, 14},
                                            {"IJ1efkyvÍéý", 17, 11},
                                            {" rs", 16, 10},
                                            {",.'ijltí", 15, 9}}};
    for (const Class& letters : classes)
        if (letters.characters.find(character) != std::string_view::npos) return {letters.cell, letters.step, 2};
    return isWide(character) ? Room{26, 24, 2} : Room{18, 12, 2};
}

std::string_view takeCharacter(std::string_view& text) {
    std::size_t end = 0;
    nextCharacter(text, end);
    const std::string_view character = text.substr(0, end);
    text.remove_prefix(end);
    return character;
}

// Several markers may follow one another: a coloured field can be empty.
void takeMarkers(std::string_view& text, Color& color) {
    while (text.starts_with(gSep)) {
        takeCharacter(text);
        const std::string_view code = text.empty() ? text : takeCharacter(text);
        color = code == "2" ? Color{0, 0, 1, 1} : code == "3" ? DrawF::red : DrawF::black;
    }
}

// Up to the next place where the line may end.
float widthOfWord(std::string_view text) {
    float width = 0;
    for (Color ignored; takeMarkers(text, ignored), !text.empty() && text.front() != ' ';) {
        const bool wide = isWide(text);
        if (wide && width > 0) break;
        width += roomOf(takeCharacter(text)).step;
        if (wide) break;
    }
    return width;
}

// The letters of a word share its room by their natural widths, so that they stand evenly.
void spread(std::span<Letter> word) {
    std::vector<float> natural;
    float room = 0;
    float sum = 0;
    for (const Letter& letter : word) {
        gui::setSkin(&skinOf(letter.latin));
        natural.push_back(gui::labelSize(letter.character).x);
        sum += natural.back();
        room += letter.step;
    }
    if (sum <= 0) return;
    float left = word.front().cell.x;
    for (std::size_t i = 0; i < word.size(); ++i) {
        const float share = natural[i] * room / sum;
        word[i].cell.x = left + (share - word[i].step) / 2;
        left += share;
    }
}

}  // namespace

Fields StrToArr(std::string_view text) {
    return getData2(text, lineBreak);
}

std::string StrAddEnter(std::string_view text) {
    if (text.starts_with(lineBreak)) return std::string(text);
    std::string result;
    int width = 0;
    std::size_t word = 0;  // where the last word of this line begins; 0: it is the first
    int wordWidth = 0;
    while (!text.empty()) {
        const std::string_view character = takeCharacter(text);
        if (character == gSep) {  // a colour marker has no width
            result += character;
            if (!text.empty()) result += takeCharacter(text);
            continue;
        }
        const bool latin = CheckisEnglish(character);
        const int room = character == lineBreak ? 0 : latin ? 16 : 29;
        width += room;
        wordWidth += room;
        if (width > 780) {
            const bool wholeWord = word > 0 && latin && character != " ";
            result.insert(wholeWord ? word : result.size(), 1, '\r');
            width = wholeWord ? wordWidth : 0;
            word = 0;
        }
        result += character;
        if (character == lineBreak) width = 0;
        if (character == lineBreak || !latin) word = 0;
        if (character == " ") {
            word = result.size();
            wordWidth = 0;
        }
    }
    return result + lineBreak;
}

TextLayout layOutText(const Fields& lines) {
    gui::Skin* const skin = gui::skin();
    TextLayout text;
    Color color = DrawF::black;
    for (std::string_view line : lines) {
        float left = 0;
        std::size_t word = text.letters.size();  // where the last word begins
        const auto endWord = [&] {
            spread(std::span(text.letters).subspan(word));
            word = text.letters.size();
        };
        while (takeMarkers(line, color), !line.empty() && text.letters.size() < mostLetters) {
            const bool space = line.front() == ' ';
            const bool alone = space || isWide(line);
            if (alone) endWord();
            const bool mayBreak = !space && left > 0 && word == text.letters.size();
            if (mayBreak && (left >= lineEnd || left + widthOfWord(line) > textWidth)) {
                ++text.lines;
                left = 0;
            }
            const std::string_view character = takeCharacter(line);
            const Room room = roomOf(character);
            text.letters.push_back({std::string(character),
                                    {left, float(text.lines * lineHeight) + room.top, room.cell, lineHeight},
                                    room.step,
                                    color,
                                    asianText() && CheckisEnglish(character)});
            left += room.step;
            if (alone) word = text.letters.size();
        }
        endWord();
        ++text.lines;
    }
    gui::setSkin(skin);
    return text;
}

void drawText(const TextLayout& text, int top) {
    gui::Skin* const skin = gui::skin();
    const Color tint = gui::tint();
    for (const Letter& letter : text.letters) {
        gui::setSkin(&skinOf(letter.latin));
        gui::setTint(letter.color);
        gui::label({letter.cell.x, letter.cell.y + float(top), letter.cell.width, letter.cell.height},
                   letter.character);
    }
    gui::setSkin(skin);
    gui::setTint(tint);
}

}  // namespace MsgBoxF
