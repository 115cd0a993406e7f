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

using DrawF::gray;
using DrawF::lightBlue;
using DrawF::lightRed;

// How a kind of cell looks: set as text or in the number font, and whether "0" is shown.
struct Look {
    enum As { nothing, text, number, leftNumber } as = nothing;
    Color color = DrawF::white;
    bool shows0 = true;
};

Look lookOf(cell::Kind kind) {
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

// The pictures of one cell: in the heading, in an ordinary row and in a marked row. Their names tell the width.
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

}  // namespace

void DrawHeader(std::string_view lTitle, int lCurPage, int lMaxPage, Align place) {
    const int x = place == Align::left ? 0 : 31;
    DrawF::DrawSimpleTexture(TexPT_Header, x, 44);
    DrawF::DrawText(lTitle, {x, 44, 812, 40}, Align::centre, DrawF::white, {}, Fit::cut);
    if (lMaxPage >= 2) DrawNumber(CStr(lCurPage) + '/' + CStr(lMaxPage), {x + 759, 44, 46, 40});
}

void drawInHeading(std::string_view title, const Texture& icon, Area area, bool withArrows) {
    constexpr float aboveArrows = 38;
    if (title.empty()) return DrawF::DrawTextureCentred(icon, area);
    const Area face{area.x, area.y, area.width, withArrows ? aboveArrows : area.height};
    DrawF::DrawText(title, face.inset(area.width < 48 ? 2 : 0, 0), Align::centre, DrawF::white, 0.9f);
}

int DrawSimpleHeader(const Texture& lHeadingTex, int left, int top, std::string_view lTitle, const Texture& lTex) {
    const Area area{left, top, widthOf(lHeadingTex), heightOf(lHeadingTex)};
    DrawF::DrawSimpleTexture(lHeadingTex, area);
    drawInHeading(lTitle, lTex, area);
    return area.right();
}

void drawInCell(std::string_view content, Area area, cell::Kind kind, Align align) {
    const Look look = lookOf(kind);
    const Area inset{area.x + 8, area.y, area.width - 10, area.height};
    if (look.as == Look::text) {
        const bool full = align == Align::centre && kind != cell::insetText;
        DrawF::DrawTextScroll(content, full ? area : inset, {kind == cell::blackText ? 20 : gFontSize, 1}, align,
                              look.color, Fit::cut);
    } else if (look.as == Look::number && (look.shows0 || content != "0")) {
        DrawNumber(content, area, Align::centre, look.color);
    } else if (look.as == Look::leftNumber) {
        DrawNumber(content, inset, Align::left, look.color);
    }
}

int DrawSimpleDetail(const Texture& lDetailTex, int left, int top, std::string_view lTitle, cell::Kind lType,
                     const Texture& lTex, bool lCondition, Align align, int lTexHeight) {
    const Area area{left, top, widthOf(lDetailTex), lTexHeight != 0 ? lTexHeight : heightOf(lDetailTex)};
    DrawF::DrawSimpleTexture(lDetailTex, area);
    if (lCondition) lTitle.empty() ? DrawF::DrawTextureCentred(lTex, area) : drawInCell(lTitle, area, lType, align);
    return area.right();
}

void DrawSimpleSortArrow(Area heading, bool up, bool down) {
    DrawF::DrawSimpleTexture(TexBR_arrow_bg, heading.right() - 37, heading.top() + 32);
    if (up) DrawF::DrawSimpleTexture(TexBR_arrow_up, heading.right() - 36, heading.top() + 33);
    if (down) DrawF::DrawSimpleTexture(TexBR_arrow_down, heading.right() - 20, heading.top() + 33);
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

void Draw_Bar_Detail_Title(const Texture& lTex, int left, int top, std::string_view lTitle, cell::Kind lType) {
    DrawSimpleDetail(lTex, left, top, lTitle, lType, {}, lType <= cell::yellowNumber);
}

void drawPartOfStar(const Texture& star, int left, int top, int percent) {
    if (percent > 0) {  // the whole star as a shadow, because a few per cent alone would look like a speck
        const DrawF::Tint shadow({0.4f, 0.4f, 0.4f, 1});
        DrawF::DrawSimpleTexture(star, left, top);
    }
    DrawF::DrawSimpleTexturePartial(star, left, top, float(percent) / 100);
}

void DrawHorseStar(int lBorn, int lGrade, int lGradePer, int left, int top, StarRow row) {
    const bool breeds = lBorn == 1 || lBorn == 2;
    const int highest = breeds ? 7 : 6;
    if (lGrade < 1 || lGrade > highest) return;
    const Texture& star = lBorn == 1   ? TexBN_horse_star_mating_2
                          : lBorn == 2 ? TexBN_horse_star_mating_2_blue
                                       : TexPT_star;
    const Texture& part = lBorn == 1   ? TexBN_horse_star_mating_half_2
                          : lBorn == 2 ? TexBN_horse_star_mating_half_2_blue
                                       : TexPT_orangeStar;
    const int y = top + row.below;
    for (int i = 0; i < lGrade; ++i) DrawF::DrawSimpleTexture(star, left + i * row.pitch, y);
    const int end = left + lGrade * row.pitch;
    if (lGrade < highest) drawPartOfStar(part, end, y, lGradePer);
    if (DrawF::inScroll() && lGrade <= 5 && lGradePer != 0 && lGradePer != 100)
        DrawF::DrawTextScroll(CStr(lGradePer) + '%', {end + 30, top, 50, 60}, {22, 1}, Align::left, {1, 0.7f, 0, 1});
}

}  // namespace PubF
