// The text of the message box: its lines, its colours, and where they stand.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "frame/text_helpers.h"
#include "platform/types.h"

namespace MsgBoxF {

inline constexpr int textWidth = 686;
inline constexpr int lineHeight = 34;

PubF::Fields StrToArr(std::string_view text);    // the lines that end with character 13
std::string StrAddEnter(std::string_view text);  // ends the last line, which StrToArr would drop otherwise

struct TextPiece {  // within a line, in one colour
    std::string words;
    platform::Rect area;
    platform::Color color;
    bool latin = false;  // within a Chinese or Japanese text
};
struct TextLayout {
    std::vector<TextPiece> pieces;
    int lines = 0;
};
TextLayout layOutText(const PubF::Fields& lines);

void drawText(const TextLayout& text, int top);

}  // namespace MsgBoxF
