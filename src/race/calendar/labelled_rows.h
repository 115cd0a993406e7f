// The rows of the calendar's boxes: a blue label, and a dark bar for what it names.
#pragma once

#include <string>

#include "frame/column_table.h"

namespace labelled {

inline constexpr int leftLabel = 140, rightLabel = 437, labelWidth = 99;
inline constexpr float smaller = 0.9f;

inline void drawLabel(const std::string& label, int left, int top, int height = 60) {
    const Area area{left, top, labelWidth, height};
    drawGround(Tone::blue, area);
    DrawF::DrawText(label, area.inset(4, 0), Align::centre, DrawF::white, smaller);
}

// The bar starts where the label ends, at 239, and is 496 wide, so it reaches 735.
inline void drawRow(const std::string& label, int top, int height = 60) {
    drawLabel(label, leftLabel, top, height);
    drawGround(Tone::black, {leftLabel + labelWidth, top, 496, height});
}

inline void drawPair(const std::string& label, const std::string& value, const std::string& secondLabel,
                     const std::string& secondValue, int top) {
    // The first row's bar runs under the whole pair, so it must be drawn before the second label,
    // which it would otherwise cover. The values fit between the labels: 246 to 430, then 543 to
    // 727.
    drawRow(label, top);
    drawLabel(secondLabel, rightLabel, top);
    DrawF::DrawText(value, {246, top, 184, 60}, Align::centre, DrawF::yellow, smaller);
    DrawF::DrawText(secondValue, {543, top, 184, 60}, Align::centre, DrawF::yellow, smaller);
}

}  // namespace labelled
