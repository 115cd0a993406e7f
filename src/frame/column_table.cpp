/*
 * Draws a list in columns and finds out what a tap on it means. eachColumn places the columns for
 * drawing and for touching alike, so a heading is hit where it is seen. While a row is drawn, its
 * cells register their buttons, and the next touch() tests the tap against these. In return,
 * touch() notes where the finger is held, and the next drawing shows a button there as pressed.
 * Cells and their buttons lie in the content of the list, headings on the screen.
 */
#include "frame/column_table.h"

#include <array>

#include "frame/pending_request.h"
#include "frame/textures.h"
#include "text/catalogue.h"

using namespace PubF;

namespace {

constexpr int headingHeight = 46;
constexpr int headingAbove = 44;  // the first row covers its lower edge

}  // namespace

void drawGround(Tone tone, Area area) {
    // Must keep the order of Tone, without `none`: black is 1 and takes picture 0, grand is 7 and
    // takes picture 6.
    constexpr std::array grounds{&TexBR_bar_w248_black, &TexBR_bar_w253_dark, &TexBR_bar_w253_green,
                                 &TexBR_bar_w253_red,   &TexBR_bar_w197_blue, &TexBR_bar_w43_gold,
                                 &TexBR_bar_w197_grand};
    if (tone != Tone::none) DrawF::DrawTextureWidened(*grounds[std::size_t(tone) - 1], area);
}

void drawEmptyList(std::string_view words, Area list) {
    if (words.empty()) return;
    constexpr int width = 360, height = 46;
    // A list of 800 by 446 at 0, 100 gets its plate at 220, 300.
    const Area plate{list.x + (list.width - width) / 2, list.y + (list.height - height) / 2, width, height};
    DrawF::DrawTextureWidened(TexBR_heading_w253, plate);
    DrawF::DrawText(words, plate, Align::centre, DrawF::white, 1.1f);
}

std::string noHorsesYet() {
    return TxtF::getMsg("Horse_None_Short");
}

std::string nothingYet() {
    return NetProcessF::gNetProcessStart ? "" : TxtF::Pub_NothingYet;
}

void Cell::button(const platform::Texture& picture, Area inCell, std::function<void(int row)> action,
                  const platform::SoundClip* sound) const {
    constexpr int fingerWidth = 40;
    const Area drawn = inCell.moved(area.left(), area.top());
    // A picture 20 wide gets 10 more on each side, which makes 40. One that is 40 or wider gets
    // nothing.
    const int margin = std::max(fingerWidth - int(drawn.width), 0) / 2;
    const Area touched{drawn.left() - margin, area.y, int(drawn.width) + 2 * margin, area.height};
    DrawF::DrawButtonDown(picture, drawn, ControlF::isMouseDown(touched, table.held));
    table.buttons.push_back({touched, row, std::move(action), sound});
}

void Cell::button(const platform::Texture& picture, int left, int top, Area reach, std::function<void(int row)> action,
                  const platform::SoundClip* sound) const {
    const Area touched = reach.moved(area.left(), area.top());
    DrawF::DrawButtonDown(picture, area.left() + left, area.top() + top, ControlF::isMouseDown(touched, table.held));
    table.buttons.push_back({touched, row, std::move(action), sound});
}

ColumnTable::ColumnTable(Area area, int rowHeight) : list(area, rowHeight), rowHeight(rowHeight) {}

template <class Visit>
void ColumnTable::eachColumn(int left, Visit visit) const {
    const auto visitAll = [&](const std::vector<TableColumn>& some) {
        // The visitor gets the old `left`, which then moves on: from 0, common columns of 61 and
        // 253 stand at 0 and 61, and those of the page begin at 314.
        for (const TableColumn& column : some) visit(column, std::exchange(left, left + column.width));
    };
    visitAll(columns);
    if (page >= 1 && page <= int(pages.size())) visitAll(pages[std::size_t(page - 1)]);
}

Area ColumnTable::headingAt(int left, int width) const {
    return {left, list.area.top() - headingAbove, width, headingHeight};
}

int ColumnTable::rowAt(int position) const {
    if (position < 1 || position > rows) return 0;
    if (!sorting.order) return position;
    // Entry 0 of the order is not used: {0, 3, 1, 2} gives row 3 for position 1. A position that
    // the order does not reach gives 0.
    return position < int(sorting.order->size()) ? (*sorting.order)[std::size_t(position)] : 0;
}

void ColumnTable::draw(int count, int chosenPosition) {
    drawHeadings();
    drawRows(count, chosenPosition);
}

void ColumnTable::drawHeadings() {
    eachColumn(list.area.left(), [&](const TableColumn& column, int left) {
        const Area area = headingAt(left, column.width);
        DrawF::DrawTextureWidened(TexBR_heading_w253, area);
        const bool sorts = column.sort.up != 0 && sorting.key;
        // If the table can be sorted, all titles leave room for arrows, so that they stand at the same height.
        drawInHeading(column.heading.words, column.heading.icon, area, sorting.key != nullptr);
        if (sorts) DrawSimpleSortArrow(area, *sorting.key == column.sort.up, *sorting.key == column.sort.down);
    });
}

void ColumnTable::drawRows(int count, int chosenPosition) {
    rows = count;
    // The cells add their buttons anew in each drawing. Without this, buttons of earlier drawings
    // would still take taps.
    buttons.clear();
    if (keptScroll) list.position = *keptScroll;
    const int footRows = foot ? 1 : 0;
    // The foot uses up one of the spare rows: with 2 of them, each 60 high, and a foot, 60 units
    // stay empty.
    list.draw(
        rows + footRows, [&](const List::Row& line) { drawRow(line, line.number == chosenPosition); },
        std::max(spareRows - footRows, 0) * rowHeight);
    if (keptScroll) *keptScroll = list.position;
    if (rows + footRows == 0 && whenEmpty) drawEmptyList(whenEmpty(), list.area);
}

void ColumnTable::drawRow(const List::Row& line, bool chosen) {
    const int row = rowAt(line.number);
    const bool isFoot = line.number > rows;
    // The foot has no row of the data, so `marked` is not asked about it.
    const bool red = !isFoot && marked && marked(row);
    int width = 0;
    // This runs for the foot, too: it has no cells, but needs the width of all columns.
    eachColumn(0, [&](const TableColumn& column, int left) {
        width = left + column.width;
        if (isFoot) return;
        const Cell cell{row, line.number, {left, line.top, column.width, line.height}, *this};
        drawGround(red && column.ground.tone == Tone::green ? Tone::red : column.ground.tone, cell.area);
        DrawF::DrawSimpleTexture(column.ground.picture, cell.area);
        if (column.content.draw) column.content.draw(cell);
    });
    const Cell whole{row, line.number, {0, line.top, width, line.height}, *this};
    list.places.assign(1, {0, -1, width, line.height + 1});
    if (isFoot) return foot(whole);
    if (overRow) overRow(whole);
    if (chosen) DrawF::DrawTextureWidened(TexRH_bar_selected_light, whole.area);
}

bool ColumnTable::touchHeadings(platform::Point tapped) {
    if (!sorting.key || !sorting.sortBy) return false;
    const TableColumn::Sort* hit = nullptr;
    eachColumn(list.area.left(), [&](const TableColumn& column, int left) {
        if (column.sort.up != 0 && ControlF::isMouseUp(ARect(headingAt(left, column.width)), tapped))
            hit = &column.sort;
    });
    if (!hit) return false;
    // With `up` 4 and `down` 5, key 4 changes to 5, while 5 or a key of another column changes to
    // 4. `downFirst` swaps the two.
    const int first = hit->downFirst ? hit->down : hit->up;
    const int second = hit->downFirst ? hit->up : hit->down;
    if (sorting.sound) SoundF::effect(*sorting.sound);
    sorting.sortBy(*sorting.key == first ? second : first);
    return true;
}

ColumnTable::Tap ColumnTable::touch(const ControlF::Press& any) {
    const ControlF::Press press = list.target.meant(any);
    // Converted before list.touch() can scroll, because the buttons lie where the last drawing put
    // them. `held` is converted afterwards, for the next drawing.
    const platform::Point tapped = list.inContent(press.tapped);
    const List::Tap line = list.touch(press);
    if (keptScroll) *keptScroll = list.position;
    held = list.inContent(press.held);
    if (touchHeadings(press.tapped)) return {};
    for (const CellButton& button : buttons) {
        if (!ControlF::isMouseUp(button.area, tapped)) continue;
        if (button.sound) SoundF::effect(*button.sound);
        if (button.action) button.action(button.row);
        return {};
    }
    // With 5 rows, a tap on the foot gives position 6 and row 0.
    return {line.row, rowAt(line.row)};
}

void ColumnTable::show(int position) {
    if (keptScroll) list.position = *keptScroll;
    list.show(position);
    // drawRows starts from the kept position, so without this copy the next drawing would undo the
    // scrolling.
    if (keptScroll) *keptScroll = list.position;
}
