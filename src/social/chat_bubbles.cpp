/*
 * Measures chat lines, breaks them into rows and draws them as bubbles. placeBubble stores top,
 * width and height of a line, and the top depends on the line before, so lines must be placed in
 * order, starting from 1. The drawing relies on these stored sizes but breaks the text again with
 * rowsOfText, so both use the same character widths. drawBubbles searches the stored tops for the
 * first line in sight and stops below the last one.
 */
#include "social/chat_bubbles.h"

#include <algorithm>
#include <array>

#include "frame/dates.h"
#include "frame/draw.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "platform/gui_reading.h"
#include "platform/line_breaks.h"

namespace ChatF {
namespace {

using namespace PubF;
using platform::Color;

constexpr int widest = 600;
constexpr int rowEnd = 580;  // a row ends with the character that passes this point, or with the word before
constexpr int headHeight = 30, rowHeight = 27, badgesHeight = 35;
constexpr int rimsAndFirstRow = 36, gap = 9;

// Lines that a player sends within the same minute share one head, with his name and the time.
bool continues(int line) {
    // The first 12 characters reach from the year to the minute, as drawHead cuts them. Just the
    // line directly before counts, so a line of another player in between brings a new head.
    return line > 1 && gMsgUSR_ID[line] == gMsgUSR_ID[line - 1] &&
           Left(gMsgDateTime[line], 12) == Left(gMsgDateTime[line - 1], 12);
}

// Counts the kinds of badge, 0 to 3, not their amounts: 5 top trainers and 2 G1 make 2.
int badgesOf(int line) {
    return (gMsgNoofTopTrainer[line] != 0) + (gMsgNoofTopHorse[line] != 0) + (gMsgNoofG1[line] != 0);
}

int topAfter(int line) {
    return line < 1 ? 15 : gMsgTop[line] + gMsgHeight[line] + gap;
}

// Stretches the edges and the middle of the picture, but not its corners.
void drawStretched(const platform::Texture& picture, Area area) {
    constexpr float corner = 16;
    // Gives start and length of part 0, 1 or 2 along one side. A side of 100 from 0 is cut at 16
    // and 84, into 16, 68 and 16. Sides must be longer than 32 for a middle to remain; the
    // smallest bubble is 267 by 36.
    const auto third = [](int part, float start, float length) {
        const std::array edges{start, start + corner, start + length - corner, start + length};
        return std::pair{edges[std::size_t(part)], edges[std::size_t(part) + 1] - edges[std::size_t(part)]};
    };
    // Parts are numbered row by row: part 5 is column 2 of row 1, the middle of the right edge.
    const auto ninth = [&](int part, Area whole) {
        const auto [x, width] = third(part % 3, whole.x, whole.width);
        const auto [y, height] = third(part / 3, whole.y, whole.height);
        return Area{x, y, width, height};
    };
    for (int part = 0; part < 9; ++part)
        platform::gui::drawPart(picture, ninth(part, area), ninth(part, {0, 0, widthOf(picture), heightOf(picture)}));
}

void drawHead(int line, int left, int top, Color nameColour) {
    const std::string& sent = gMsgDateTime[line];
    const std::string date = Left(sent, 4) + '/' + Mid(sent, 5, 2) + '/' + Mid(sent, 7, 2) + ' ' + Mid(sent, 9, 2) +
                             ':' + Mid(sent, 11, 2) + ":00";
    // The name gets the room that the time leaves. In a width of 300 the time starts at 192 and
    // ends at 292.
    const int timeLeft = left + gMsgWidth[line] - 108;
    DrawF::DrawTextScroll(gMsgUSR_Name[line], {left, top, timeLeft - left, 28}, 19, Align::topLeft, nameColour,
                          Fit::cut);
    DrawF::DrawTextScroll(Mid(ServerToClientDate(date), 6, 11), {timeLeft, top, 100, 28}, {18, 1}, Align::topRight,
                          DrawF::gray, Fit::cut);
}

// Returns the top of the last row of text.
int drawWords(int line, int left, int top, Color colour) {
    const platform::gui::Passage words(gMsgText[line]);
    // Starts one row too high, because the loop moves down before it draws. From 50, three rows
    // are drawn at 50, 77 and 104, and 104 is returned. rowsOfText gives at least one row, so the
    // result is never above the start.
    top -= rowHeight;
    for (const std::string_view row : rowsOfText(gMsgText[line])) {
        top += rowHeight;
        DrawF::DrawTextScroll(row, {left, top, gMsgWidth[line], 34}, {22, 1}, Align::topLeft, colour, Fit::cut);
    }
    return top;
}

void drawBadges(int line, int left, int top) {
    for (const auto& [icon, count] : {std::pair{&TexPT_friend_bar_icon_trainer, gMsgNoofTopTrainer[line]},
                                      std::pair{&TexPT_friend_bar_icon_horse_king, gMsgNoofTopHorse[line]},
                                      std::pair{&TexPT_icon_GI, gMsgNoofG1[line]}}) {
        if (count == 0) continue;
        // Scaled to a height of 25, but at most 32 wide, so that the icon ends before the count at
        // 35. A picture of 60 by 40 would be 37 wide and is drawn with 32.
        DrawF::DrawSimpleTexture(*icon, {left, top, std::min(25 * widthOf(*icon) / heightOf(*icon), 32), 25});
        DrawF::DrawTextScroll("x" + CStr(count), {left + 35, top, 70, 28}, 19, Align::topLeft, {0.7f, 0.5f, 0, 1},
                              Fit::cut);
        left += 90;
    }
}

void DrawMsgBox(const platform::Texture& bubble, int line) {
    // Tested before own, so that a line with sender 0 is a notice whatever gUserID holds.
    const bool notice = gMsgUSR_ID[line] == 0;
    const bool own = !notice && gMsgUSR_ID[line] == gUserID;
    const int left = own ? 790 - gMsgWidth[line] : 20;
    int top = gMsgTop[line];
    {
        // The block ends the tint before the words are drawn, so they keep their own colours.
        const DrawF::Tint tint(notice ? Color{1, 0.9f, 0.9f, 1} : own ? Color{0.8f, 1, 0.8f, 1} : gDefaultColor);
        drawStretched(bubble, {left - 8, top - 3, gMsgWidth[line] + 12, gMsgHeight[line]});
    }
    const bool hasHead = !continues(line);
    if (hasHead) {
        drawHead(line, left, top, notice || own ? DrawF::gray : Color{0.5f, 0, 0.5f, 1});
        top += headHeight;
    }
    top = drawWords(line, left, top - 3, notice ? Color{0, 0, 0.3f, 1} : DrawF::black);
    if (hasHead) drawBadges(line, left, top + 39);
}

}  // namespace

int CharWidth(char32_t character) {
    if (character > 0xFFFF) return 44;  // an emoji counts twice
    if (character < ' ' || character > '~') return 22;
    // Capitals start with 16, small letters and digits with 13 and the rest with 11; then the
    // exceptions replace these, such as 20 for W. The checks above keep the index between ' ' and
    // '~', inside the table.
    static constexpr auto widths = [] {
        constexpr std::pair<std::string_view, std::uint8_t> unusual[] = {
            {"ijl'", 7},       {"Ift`,!|:;", 9}, {"r ", 10},     {"1", 11},  {"Jxyz", 12}, {"^", 13},
            {"FL#$+<>?=", 14}, {"ESTPY&~", 15},  {"GHOUQw", 16}, {"Mm", 17}, {"W%", 20},   {"@", 24}};
        std::array<std::uint8_t, 128> all{};
        for (std::size_t c = ' '; c <= '~'; ++c)
            all[c] = c >= 'A' && c <= 'Z' ? 16 : (c >= 'a' && c <= 'z') || (c >= '0' && c <= '9') ? 13 : 11;
        for (const auto& [letters, width] : unusual)
            for (const char letter : letters) all[std::size_t(letter)] = width;
        return all;
    }();
    return widths[character];
}

// The rows are views into the text, so the text must outlive them. An empty text gives one empty
// row. Without a place to break, 45 letters of width 13 fill a row: after 44 the width is 572, the
// next one brings it to 585, and the one after that is refused.
std::vector<std::string_view> rowsOfText(std::string_view text) {
    std::vector<std::string_view> rows;
    do {
        std::size_t end = 0, lastBreak = 0;
        char32_t before = 0;
        for (int x = 0; end < text.size();) {
            std::size_t next = end;
            const char32_t code = nextCharacter(text, next);
            if (platform::mayBreakBetween(before, code)) lastBreak = end;
            // Blanks are still taken in after the end of the row, so the next row does not begin
            // with them. They are cut off below.
            if (x > rowEnd && !platform::isBlank(code)) break;
            x += CharWidth(before = code);
            end = next;
        }
        // Goes back to the last place where a break is allowed. If there is none, the word itself
        // is cut here.
        if (end < text.size() && lastBreak > 0) end = lastBreak;
        const std::string_view row = text.substr(0, end);
        rows.push_back(row.substr(0, row.find_last_not_of(' ') + 1));
        text.remove_prefix(end);
    } while (!text.empty());
    return rows;
}

void placeBubble(int line) {
    const std::string& text = gMsgText[line];
    int width = 0;
    for (std::size_t at = 0; at < text.size();) width += CharWidth(nextCharacter(text, at));
    // Three badges need 285: the third starts at 180, and its count ends 105 further on. Two end
    // at 195, which fits into the usual 255.
    gMsgWidth[line] = std::clamp(width, badgesOf(line) == 3 ? 285 : 255, widest);
    gMsgTop[line] = topAfter(line - 1);
    // Three rows take 36 + 2 * 27 = 90; a head and badges make it 155.
    gMsgHeight[line] = rimsAndFirstRow + (int(rowsOfText(text).size()) - 1) * rowHeight;
    if (continues(line)) {
        // Moves the line closer to the one it continues. If that one has its top at 15 and a
        // height of 66, this line starts at 84 instead of 90.
        gMsgTop[line] -= 6;
    } else {
        gMsgHeight[line] += headHeight + (badgesOf(line) > 0 ? badgesHeight : 0);
    }
}

int heightOfBubbles() {
    return topAfter(gLines.rows());
}

void drawBubbles(const platform::Texture& bubble, int from, int to) {
    int first = 1;
    for (int last = gLines.rows(); first < last;) {
        const int middle = (first + last) / 2;
        topAfter(middle) <= from ? first = middle + 1 : last = middle;
    }
    // The gap is taken off because a bubble is drawn from 3 above its stored top, so its rim can
    // be in sight before its text.
    for (int line = first; line <= gLines.rows() && gMsgTop[line] - gap < to; ++line) DrawMsgBox(bubble, line);
}

}  // namespace ChatF
