/*
 * Builds the columns of a horse list: heading, width, how a cell is drawn, and the keys that sort
 * it. The cell functions run later, when the table is drawn. They hold a copy of PastureColumns,
 * but its members are references, so the data columns themselves must outlive the table.
 */
#include "world/pasture_columns.h"

#include <numeric>

#include "frame/compositing.h"
#include "frame/number_fonts.h"
#include "frame/session.h"
#include "text/catalogue.h"
#include "world/horse_rules.h"

using namespace PubF;
using platform::Picture;

namespace {

// `values` is held by reference, so it must be a lasting column and not a temporary one. The
// letter is worked out at drawing time and follows changes in the data.
TableColumn going(const std::string& heading, const Column<int>& values, std::string (*letter)(int), int key) {
    const auto grade = [&values, letter](int row) { return letter(values[row]); };
    return {heading, 52, {grade, cell::text, Align::centre}, {key, key + 1}};
}

}  // namespace

// Joining the digits sorts rightly only while all longest distances have the same number of
// digits: 1200 with 900 gives 1200900, which would come before 1000 with 1600. A double holds such
// eight-digit numbers exactly; a float does so for every whole number only up to 16777216.
double distanceKey(int shortest, int longest) {
    return Val(CStr(shortest) + CStr(longest));
}

// Position and row are the same here: three horses give 0, 1, 2, 3. Entry 0 is there even for an
// empty table, because positions start at 1.
Order asTheyArrived(const Table& horses) {
    Order rows(std::size_t(horses.rows()) + 1);
    std::iota(rows.begin(), rows.end(), 0);
    return rows;
}

TableColumn PastureColumns::number() {
    return {"", 61, showPosition, {}, Tone::green};
}

// The name makes room for the button or the diamond.
TableColumn PastureColumns::name(int key, NameCell look) const {
    // The pictures are loaded once, when the column is made, and kept by the drawing function.
    const auto draw = [horses = *this, look = std::move(look), ofMare = Picture::load("BN_btn_blood_relationship"),
                       ofStallion = Picture::load("BN_btn_blood_relationship_2")](const Cell& cell) {
        const Area area = cell.area;
        const int type = horses.types[cell.row];
        // Racehorses get no button, even on a screen that sets openPedigree.
        const bool button = look.openPedigree && (type == mare || type == stallion);
        const bool diamond = look.hasDiamond && look.hasDiamond(cell.row);
        DrawF::DrawTextScroll(horses.names[cell.row],
                              {area.x + 8, area.y, area.width - (button || diamond ? 55 : 10), area.height},
                              {gFontSize, 1}, Align::left, look.color ? look.color(cell.row) : DrawF::white, Fit::cut);
        if (button)
            cell.button(
                type == mare ? ofMare : ofStallion, 208, 10,
                [open = look.openPedigree, position = cell.position](int row) { open(row, position); },
                &SoundF::AudClick);
        if (diamond) DrawF::DrawSimpleTexture(TexPT_Coin_icon, area.left() + 213, area.top() + 15);
    };
    return {TexPT_Horse_icon, 253, draw, {key, key + 1}, Tone::green};
}

TableColumn PastureColumns::stars(int key) const {
    const auto draw = [horses = *this](const Cell& cell) {
        DrawHorseStar(horses.types[cell.row], horses.grades[cell.row], horses.gradePercents[cell.row],
                      cell.area.left() + 15, cell.area.top());
    };
    return {TxtF::Horse_Grade, 227, draw, {key, key + 1}};
}

TableColumn PastureColumns::distance(int key) const {
    const auto draw = [horses = *this](const Cell& cell) {
        const Area area = cell.area;
        DrawNumber(CStr(horses.shortest[cell.row]) + '-' + CStr(horses.longest[cell.row]),
                   {area.x + 4, area.y, 124, area.height}, Align::right);
        DrawF::DrawTextScroll(TxtF::Horse_Meter, {area.x + 130, area.y - 1, 34, area.height}, 22);
    };
    return {TxtF::Horse_ShortDistance, 165, draw, {key, key + 1}};
}

TableColumn PastureColumns::sex(int key) const {
    const auto icon = [horses = *this](int row) { return getSpecialHorseTex(horses.sexes[row], horses.coats[row]); };
    return {TxtF::Horse_Sex, 52, icon, {key, key + 1}};
}

TableColumn PastureColumns::style(int key, Styles marked) const {
    // Each of the digits 1 to 4 in the text lights an arrow at its own place, 26 apart: "13" draws
    // them at 2 and 54. With Styles::first, "31" draws only the one at 54. An empty text draws
    // none.
    const auto draw = [horses = *this, marked, arrow = Picture::load("MA_style_arrow1")](const Cell& cell) {
        const std::string_view all = horses.styles[cell.row];
        const std::string_view digits = marked == Styles::first ? all.substr(0, 1) : all;
        for (int style = 0; style < 4; ++style)
            if (digits.find(char('1' + style)) != digits.npos)
                DrawF::DrawSimpleTexture(arrow, cell.area.left() + 2 + 26 * style, cell.area.top() + 17);
    };
    return {TxtF::Race_RunningMethod, 107, draw, {key, key + 1}, Picture::load("BR_bar_w107_blue")};
}

TableColumn PastureColumns::turf(int key) const {
    return going(TxtF::Horse_Green, turfs, getGreenGrade, key);
}

TableColumn PastureColumns::dirt(int key) const {
    return going(TxtF::Horse_Dirt, dirts, getDirtGrade, key);
}

TableColumn PastureColumns::rain(int key) const {
    return going(TxtF::Horse_Rain, rains, getRainGrade, key);
}
