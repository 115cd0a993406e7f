#include "frame/table_widgets.h"

#include <vector>

#include "frame/number_fonts.h"
#include "frame/session.h"
#include "frame/text_helpers.h"
#include "frame/textures.h"

namespace PubF {
namespace {

using platform::Color;
using platform::Texture;

constexpr Color gray{0.5f, 0.5f, 0.5f, 1};
constexpr Color lightRed{1, 0.4f, 0.4f, 1};
constexpr Color lightBlue{0.7f, 0.7f, 1, 1};

// How a kind of cell looks: set as text or in the number font, and whether "0" is shown.
struct Look {
    enum As { nothing, text, number, leftNumber } as = nothing;
    Color color = DrawF::white;
    bool shows0 = true;
};

Look lookOf(int kind) {
    switch (kind) {
        case cell::text:
        case cell::insetText:
            return {Look::text};
        case cell::yellowText:
        case cell::yellowTextToo:
            return {Look::text, DrawF::yellow};
        case cell::blackText:
            return {Look::text, DrawF::black};
        case cell::blueText:
            return {Look::text, lightBlue};
        case cell::number:
            return {Look::number, DrawF::white, false};
        case cell::yellowNumber:
            return {Look::number, DrawF::yellow, false};
        case cell::redNumber:
            return {Look::number, lightRed, false};
        case cell::grayNumber:
            return {Look::number, gray, false};
        case cell::grayNumberShowing0:
            return {Look::number, gray};
        case cell::numberShowing0:
            return {Look::number};
        case cell::yellowNumberShowing0:
            return {Look::number, DrawF::yellow};
        case cell::leftNumber:
            return {Look::leftNumber};
        case cell::leftYellowNumber:
            return {Look::leftNumber, DrawF::yellow};
        default:
            return {};
    }
}

// The cells of a row by their width, with the heading and the two colours of the left part.
struct RowCell {
    const Texture* heading;
    const Texture* row;
    const Texture* marked;
};

std::vector<RowCell> cellsOf(std::string_view style) {
    static const RowCell w61{&TexBR_heading_w61, &TexBR_bar_w61_green, &TexBR_bar_w61_red};
    static const RowCell w253{&TexBR_heading_w253, &TexBR_bar_w253_green, &TexBR_bar_w253_red};
    const auto black = [](const Texture& heading, const Texture& row) { return RowCell{&heading, &row, &row}; };
    const char right = style.empty() ? ' ' : style[0];
    const char left = style.size() < 2 ? ' ' : style[1];
    std::vector<RowCell> cells;
    if (left == 'a') cells = {w61, w253};
    if (left == 'b') cells = {w61, w253, w253};
    if (left == 'c') cells = {w253, w253};
    const RowCell w248 = black(TexBR_heading_w248, TexBR_bar_w248_black);
    const RowCell w121 = black(TexBR_heading_w121, TexBR_bar_w121_black);
    if (right == '1') cells.push_back(left == 'a' ? black(TexBR_heading_w496, TexBR_bar_w496_black) : w248);
    if (right == '2') cells.insert(cells.end(), 2, left == 'a' ? w248 : w121);
    if (right == '2' && left == 'c') cells.push_back(black(TexBR_heading_w61, TexBR_bar_w61_black));
    if (right == '3') cells.insert(cells.end(), 3, black(TexBR_heading_w165, TexBR_bar_w165_black));
    if (right == '4') cells.insert(cells.end(), 4, black(TexBR_heading_w124, TexBR_bar_w124_black));
    if (right == '5') cells.insert(cells.end(), 5, black(TexBR_heading_w99, TexBR_bar_w99_black));
    return cells;
}

void drawCentred(const Texture& icon, int left, int top, int width, int height, bool lScroll) {
    if (icon)
        DrawF::DrawSimpleTexture(icon, left + (width - icon->width()) / 2, top + (height - icon->height()) / 2,
                                 lScroll);
}

}  // namespace

void DrawHeader(std::string_view lTitle, Color defaultColor, int lCurPage, int lMaxPage, int lAlignment) {
    const int x = lAlignment == 3 ? 0 : 31;
    DrawF::DrawSimpleTexture(TexPT_Header, x, 44);
    DrawF::DrawText(lTitle, x, 44, 812, 40, {}, DrawF::white, defaultColor, 4);
    if (lMaxPage >= 2) DrawNumber(CStr(lCurPage) + '/' + CStr(lMaxPage), x + 759, 44, 46, 40, 4, DrawF::white);
}

int DrawSimpleHeader(const Texture& lHeadingTex, int left, int top, std::string_view lTitle, const Texture& lTex) {
    const int width = widthOf(lHeadingTex);
    const int height = heightOf(lHeadingTex);
    DrawF::DrawSimpleTexture(lHeadingTex, left, top);
    if (!lTitle.empty()) {
        DrawF::DrawText(lTitle, left, top, width, height, {0.9f, 0.9f, 0}, DrawF::white, gDefaultColor, 4);
    } else {
        drawCentred(lTex, left, top, width, height, false);
    }
    return left + width;
}

int DrawSimpleDetail(const Texture& lDetailTex, int left, int top, std::string_view lTitle, int lType,
                     const Texture& lTex, bool lCondition, int lAlignment, int lTexHeight) {
    const int width = widthOf(lDetailTex);
    const int height = lTexHeight != 0 ? lTexHeight : heightOf(lDetailTex);
    DrawF::DrawSimpleTexture(lDetailTex, left, top, width, height, true);
    const int next = left + width;
    if (!lCondition) return next;
    if (lTitle.empty()) {
        drawCentred(lTex, left, top, width, height, true);
        return next;
    }
    const Look look = lookOf(lType);
    if (look.as == Look::text) {
        const bool full = lAlignment == 4 && lType != cell::insetText;
        DrawF::DrawTextScroll(lTitle, full ? left : left + 8, top, full ? width : width - 10, height, 1,
                              lType == cell::blackText ? 20 : gFontSize, look.color, gDefaultColor, lAlignment);
    } else if (look.as == Look::number && (look.shows0 || lTitle != "0")) {
        DrawNumber(lTitle, left, top, width, height, 4, look.color, true);
    } else if (look.as == Look::leftNumber) {
        DrawNumber(lTitle, left + 8, top, width - 10, height, 3, look.color, true);
    }
    return next;
}

Rect DrawSimpleSortArrow(const Texture& lHeadingTex, int left, int top, bool lUpCondition, bool lDownCondition) {
    DrawF::DrawSimpleTexture(TexBR_arrow_bg, left - 37, top + 32);
    if (lUpCondition) DrawF::DrawSimpleTexture(TexBR_arrow_up, left - 36, top + 33);
    if (lDownCondition) DrawF::DrawSimpleTexture(TexBR_arrow_down, left - 20, top + 33);
    return ARect(left - widthOf(lHeadingTex), top, widthOf(lHeadingTex), heightOf(lHeadingTex));
}

void Draw_Bar_Heading(std::string_view lStyle, int left, int top, std::initializer_list<Heading> cells) {
    const Heading* heading = cells.begin();
    for (const RowCell& cell : cellsOf(lStyle)) {
        const Heading shown = heading == cells.end() ? Heading{} : *heading++;
        left = DrawSimpleHeader(*cell.heading, left, top, shown.title, shown.icon ? *shown.icon : Texture());
    }
}

void Draw_Bar_Detail(std::string_view lStyle, int left, int top, bool lRedColor, std::initializer_list<Detail> cells) {
    const Detail* detail = cells.begin();
    for (const RowCell& cell : cellsOf(lStyle)) {
        const Detail shown = detail == cells.end() ? Detail{} : *detail++;
        const Texture& texture = lRedColor ? *cell.marked : *cell.row;
        Draw_Bar_Detail_Title(texture, left, top, shown.title, shown.kind);
        left += widthOf(texture);
    }
}

void Draw_Bar_Detail_Title(const Texture& lTex, int left, int top, std::string_view lTitle, int lType) {
    DrawF::DrawSimpleTexture(lTex, left, top, true);
    const int width = widthOf(lTex);
    const int height = heightOf(lTex);
    if (lType == cell::text && !lTitle.empty()) {
        DrawF::DrawTextScroll(lTitle, left + 8, top, width - 10, height, 1, 25, DrawF::white, gDefaultColor, 3);
    } else if ((lType == cell::number || lType == cell::yellowNumber) && lTitle != "0" && !lTitle.empty()) {
        DrawNumber(lTitle, left, top, width, height, 4, lookOf(lType).color, true);
    }
}

void DrawHorseStar(int lBorn, int lGrade, int lGradePer, int left, int top, bool lScroll) {
    DrawHorseStar(lBorn, lGrade, lGradePer, left, top, 1, 1, lScroll);
}

void DrawHorseStar(int lBorn, int lGrade, int lGradePer, int left, int top, int lHeightType, int lWidthType,
                   bool lScroll) {
    const bool breeds = lBorn == 1 || lBorn == 2;
    const int highest = breeds ? 7 : 6;
    if (lGrade < 1 || lGrade > highest) return;
    const Texture& star = lBorn == 1   ? TexBN_horse_star_mating_2
                          : lBorn == 2 ? TexBN_horse_star_mating_2_blue
                                       : TexPT_star;
    const Texture& part = lBorn == 1   ? TexBN_horse_star_mating_half_2
                          : lBorn == 2 ? TexBN_horse_star_mating_half_2_blue
                                       : TexPT_orangeStar;
    const int pitch = lWidthType == 1 ? 26 : 23;
    const int y = top + (lHeightType == 1 ? 17 : 7);
    for (int i = 0; i < lGrade; ++i) DrawF::DrawSimpleTexture(star, left + i * pitch, y, lScroll);
    const int end = left + lGrade * pitch;
    if (lGrade < highest) DrawF::DrawSimpleTexturePartial(part, end, y, float(lGradePer) / 100, 1, lScroll);
    if (lScroll && lGrade <= 5 && lGradePer != 0 && lGradePer != 100)
        DrawF::DrawTextScroll(CStr(lGradePer) + '%', end + 21, top, 50, 60, 1, 22, {1, 0.7f, 0, 1}, gDefaultColor, 4);
}

}  // namespace PubF
