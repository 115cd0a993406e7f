/*
 * Lets the player tick rows of a pasture's list up to a limit. begin() picks the rows on offer and
 * forgets earlier ticks, draw() and touch() work on the sorted view, and idsIn() turns ticks into
 * ids. Ticks are row numbers, so sorting again does not disturb them.
 */
#include "world/tick_list.h"

#include "frame/number_fonts.h"
#include "frame/tell.h"

using namespace PubF;

TickList::TickList(const Pasture& pasture, ColumnTable columns, std::string_view tooMany)
    : pasture(pasture), table(std::move(columns)), tooMany(tooMany) {
    // The table is handed the addresses of this object and its order, so the object must stay
    // where it is.
    table.sorting = {&order, &pasture.key,
                     [this, &pasture](int key) { order = pasture.sorted(candidates, pasture.key = key); }};
    table.overRow = [this](const Cell& line) {
        if (rows.contains(line.row)) DrawF::DrawTextureWidened(TexRH_bar_selected_light, line.area);
    };
}

bool TickList::begin(const std::function<bool(int row)>& offered) {
    rows.clear();
    // Entry 0 is a placeholder: a size of 1 means that no row was offered.
    candidates.assign(1, 0);
    for (const int row : pasture.order)
        if (row != 0 && offered(row)) candidates.push_back(row);
    order = pasture.sorted(candidates, pasture.key);
    table.list.position = {};
    return candidates.size() > 1;
}

void TickList::draw(int page) {
    table.page = page;
    table.draw(int(order.size()) - 1);
}

void TickList::drawCount(Area area) const {
    DrawNumber(CStr(rows.size()) + '/' + CStr(most), area, Align::centre, rows.empty() ? DrawF::white : DrawF::yellow);
}

void TickList::touch(const ControlF::Press& press) {
    const ColumnTable::Tap tap = table.touch(press);
    if (!tap) return;
    SoundF::effect(SoundF::AudClick);
    // Unticking comes before the limit check, so a full list can still be changed.
    if (rows.erase(tap.row)) return;
    if (rows.size() == most) return MsgBoxF::tell(tooMany);
    rows.insert(tap.row);
}

Slots<std::int64_t, TickList::most + 1> TickList::idsIn(const Column<std::int64_t>& ids) const {
    Slots<std::int64_t, most + 1> slots;
    int slot = 0;
    for (const int row : candidates)
        if (rows.contains(row)) slots[++slot] = ids[row];
    return slots;
}
