/*
 * Shows the player's goods in a table with a button for buying in each row. Start_ItemList builds
 * the table, Draw_ItemList draws it and reads the presses, and closing destroys it, while the
 * scroll position is kept outside for the next time.
 */
#include "boxes/bag.h"

#include <optional>

#include "boxes/buy_item.h"
#include "boxes/goods.h"
#include "frame/button.h"
#include "frame/column_table.h"
#include "frame/popups.h"
#include "text/catalogue.h"

namespace ItemListF {
namespace {

using namespace PubF;

Point gItemListScrollPos;

// The function for the buy button keeps `this`, so a Box must stay at its address; emplace builds
// it in place.
struct Box {
    Box() {
        const auto buyButton = [this](const Cell& cell) {
            cell.button(TexMA_btn_register3, 4, 4, BuyItemF::Start_BuyItem);
            DrawF::DrawTextScroll(TxtF::Shop_Buy, cell.area.inset(8, 4), 23, Align::centre);
            if (CheckItemX2(goods(cell.row).kind, goods(cell.row).number))
                DrawF::DrawSimpleTexture(TexNSP_x2, {cell.area.left() + 95, cell.area.top(), 35, 36});
        };
        table.columns = {
            {"", 52, [](int row) { return goods(row).icon(); }},
            {TxtF::ItemList_Desc, 227, {[](int row) { return goods(row).name(); }, cell::text, Align::centre}},
            {TxtF::Shop_StockQty, 130, {[](int row) { return goods(row).stock(); }, cell::yellowNumberShowing0}},
            {"", 130, buyButton},
        };
        table.keptScroll = &gItemListScrollPos;
    }

    platform::Texture TexNSP_x2 = platform::Picture::load("NSP_x2", platform::Shelf::game);
    ColumnTable table{{168, 196, 561, 308}};
    Button ButItemListClose{{714, 57, 80, 80}, nullptr, [] { gCloseItemList = true; }, &SoundF::AudClose, true};
};
std::optional<Box> box;

}  // namespace

void Start_ItemList() {
    box.emplace();
    openBox("ItemList", gShowItemList, gCloseItemList);
}

void Draw_ItemList(float) {
    if (!gShowItemList || !box) return;
    DrawF::Draw_Box(BoxSize::medium, TxtF::ItemList_Bag);
    box->table.draw(kindsOfGoods);
    // While the box for buying is open, the table is still drawn but takes no presses.
    if (nothingAbovePopUps() && !BuyItemF::gShowBuyItem) {
        const ControlF::Press press = ControlF::readPress();
        box->table.touch(press);
        touchButtons(press, {&box->ButItemListClose});
    }
    if (!gCloseItemList) return;
    closeBox("ItemList", gShowItemList, gCloseItemList);
    // This waits until touchButtons has returned, because the close button is part of the object
    // destroyed here.
    box.reset();
}

}  // namespace ItemListF
