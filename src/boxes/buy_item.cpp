/*
 * Sells one of the goods in a choice of three quantities. Start_BuyItem remembers which goods and
 * builds the box; Draw_BuyItem draws it, passes touches on and takes it down again. A touched
 * price runs buy, and PrepareBuyItem then either tells of too few diamonds or notes the purchase
 * and starts the request "U06". Start_BuyItem has to come first, since drawing does nothing
 * without a box.
 */
#include "boxes/buy_item.h"

#include <optional>

#include "boxes/goods.h"
#include "boxes/offers.h"
#include "frame/button.h"
#include "frame/column_table.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "text/catalogue.h"
#include "world/account.h"

namespace BuyItemF {
namespace {

using namespace PubF;
using platform::Picture;

int gBuyItemNo = 0;

int quantityOf(int plan) {
    return goods(gBuyItemNo).quantities[std::size_t(plan - 1)];
}
int priceOf(int plan) {
    return goods(gBuyItemNo).prices[std::size_t(plan - 1)];
}
void buy(int plan) {
    // The plan number joins goods and row: goods 3 in row 2 give 10 * 3 + 2 = 32.
    PrepareBuyItem(10 * gBuyItemNo + plan, priceOf(plan), quantityOf(plan));
}

// Two columns capture `this`, so a Box must stay where it was built. emplace builds it in its
// final place.
struct Box {
    Box() {
        const auto quantity = [this](const Cell& cell) {
            DrawNumber(CStr(quantityOf(cell.row)), cell.area);
            if (gBuyItemX2 == 2) DrawF::DrawSimpleTexture(TexNSP_x2, cell.area.left() + 83, cell.area.top() + 4);
        };
        const auto price = [this](const Cell& cell) {
            cell.button(TexMA_btn_diamond_icon_w122, 4, 4, buy, &SoundF::AudCoin);
            DrawNumber(CStr(priceOf(cell.row)), {cell.area.x + 65, cell.area.y, 48, 60}, Align::centre, DrawF::yellow);
        };
        table.columns = {
            {"", 52, [](int) { return goods(gBuyItemNo).icon(); }},
            {TxtF::ItemList_Desc, 227, {[](int) { return goods(gBuyItemNo).name(); }, cell::text, Align::centre}},
            {TxtF::Shop_BuyQty, 130, quantity},
            {"", 130, price},
        };
    }

    platform::Texture TexMA_btn_diamond_icon_w122 = Picture::load("MA_btn_diamond_icon_w122", platform::Shelf::game);
    platform::Texture TexNSP_x2 = Picture::load("NSP_x2", platform::Shelf::game);
    ColumnTable table{{168, 256, 539, 180}};
    Button ButBuyItemClose{{714, 57, 80, 80}, nullptr, [] { gCloseBuyItem = true; }, &SoundF::AudClose, true};
};
std::optional<Box> box;

}  // namespace

void Start_BuyItem(int lItemNo) {
    gBuyItemNo = lItemNo;
    box.emplace();
    openBox("BuyItem", gShowBuyItem, gCloseBuyItem);
}

void Draw_BuyItem(float) {
    if (!gShowBuyItem || !box) return;
    // Worked out afresh in each drawing, before the touch is handled: an event may begin or end
    // while the box is open, and PrepareBuyItem multiplies the quantity by this value.
    gBuyItemX2 = ItemListF::CheckItemX2(goods(gBuyItemNo).kind, goods(gBuyItemNo).number) ? 2 : 1;
    DrawF::Draw_Box(BoxSize::medium, TxtF::Shop_BuyItem);
    box->table.draw(3);
    if (nothingAbovePopUps()) {
        const ControlF::Press press = ControlF::readPress();
        box->table.touch(press);
        touchButtons(press, {&box->ButBuyItemClose});
    }
    if (!gCloseBuyItem) return;
    closeBox("BuyItem", gShowBuyItem, gCloseBuyItem);
    // The close button merely sets a flag. Destroying the box there would destroy the button while
    // its own action is running.
    box.reset();
}

void PrepareBuyItem(int lPlan, int lBuyCoin, int lQty) {
    if (gCoin < lBuyCoin) return NewShopF::tellNoDiamonds();
    gBuyItemPlanNo = lPlan;
    gBuyItemQty = lQty * gBuyItemX2;
    NetProcessF::startRequest("U06");
}

}  // namespace BuyItemF
