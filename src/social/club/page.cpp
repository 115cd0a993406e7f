/*
 * Holds the behaviour that several club pages share: asking before a request, drawing tables of
 * players, and running boxes with input fields. A page supplies its own texts and its own final
 * step, while the base class draws the fields and decides when that step is called. Typed text is
 * written back into the caller's string at each draw, so the page reads it from there on
 * confirmation.
 */
#include "social/club/page.h"

#include "frame/price_button.h"
#include "social/player_columns.h"

namespace UserGroupF {

using namespace PubF;
using namespace DrawF;

// The callback owns the request's code, because the answer can come long after this call has
// ended. Any answer but yes leaves everything as it was.
void Page::askBefore(std::string request, std::string_view message, std::string_view field) {
    visit.question.ask(TxtF::getMsg(message, field), [request = std::move(request)](bool yes) {
        if (yes) NetProcessF::startRequest(request);
    });
}

void TablePage::drawPageButton() const {
    ButPage.draw();
    DrawNumber(CStr(table.page) + '/' + CStr(table.pageCount()), ButPage.area.moved(0, 9));
}

void TablePage::drawRowsOr(const std::string& words, int rows) {
    table.draw(rows);
    if (rows > 0) return;
    const Area row{30, 132, 810, 60};
    drawGround(Tone::dark, row);
    DrawText(words, row.inset(10, 0));
}

std::vector<TableColumn> playerColumns(const Column<std::string>& socialIds, const Column<std::string>& names,
                                       int room) {
    // The column of names is captured by reference, so it must live as long as the table.
    const auto name = [&names, room](const Cell& at) { drawRankAndName(at, names[at.row], room); };
    return {portraitColumn(socialIds), {TexPT_User_icon, 253, name, {}, Tone::green}};
}

TableColumn rankColumn(TableColumn::Sort sort) {
    const auto rank = [](const Cell& at) {
        const int position = gGroupMember_Position[at.row];
        DrawTextScroll(TxtF::Group_Grade[position], at.area.inset(3, 0), 22, Align::centre,
                       position == leader || position == officer ? yellow : white);
    };
    return {TxtF::Group_MemberGrade, 99, rank, sort};
}

void PricedBox::draw(const std::string& title, const std::string& label, std::string& text, int maxLength) {
    Draw_Dark_BG();
    const Tint untilDrawn(gDefaultColor);
    // The position is fed back at each draw to move the box along. Its parts follow x and y, but
    // the touch areas are fixed and fit the final place: 234 + 320 = 554 and 82 + 150 = 232, the
    // corner of ButYes.
    place = DrawTextureMoveIn(TexBX_box2, 234, 82, From::top, place);
    const int x = int(place.x), y = int(place.y);
    DrawText(title, {x + 30, y, 432, 50});
    DrawSimpleTexture(TexBX_input_bar, x + 8, y + 82);
    DrawText(label, {x + 12, y + 82, 169, 52});
    text = InputText(text, {x + 194, y + 82, 290, 52}, {.maxLength = maxLength, .font = 1.1f});
    drawPriceButtonAt(x + 320, y + 150, ButYes.pressed, CStr(price));
}

void PricedBox::pay() {
    // Having exactly the price is enough.
    if (gCoin < price) return MsgBoxF::tell("User_NoCoin", CStr(gCoin));
    confirm();
}

void AmountsBox::draw(const std::string& title, Amount coins, Amount diamonds, Color color) {
    Draw_Box(BoxSize::small, "");
    DrawText(title, {264, 82, 432, 50}, Align::centre, white, {}, Fit::cut);
    const auto drawField = [color](Amount amount, int top, int maxLength) {
        DrawSimpleTexture(TexBX_input_bar, 242, top);
        DrawText(amount.label, {246, top, 169, 52});
        // `amount` is a copy, but its text is a reference, so the input reaches the caller's
        // string.
        amount.text =
            InputText(amount.text, {428, top, 290, 52}, {.maxLength = maxLength, .font = 1.1f, .color = color});
    };
    drawField(coins, 134, 6);
    drawField(diamonds, 191, 4);
    ButConfirm.draw();
}

std::string timeUntil(DateTime serverTime) {
    return TimeStrFromSec(DateToStr(serverTime));
}

}  // namespace UserGroupF
