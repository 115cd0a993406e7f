/*
 * Lets the player raise the levels of a horse's four items and try on colours before paying for
 * them. A HorseItem refers straight into the horse and bag columns, so drawing and the checks
 * before a request read the same live numbers. Colours being tried live in the shared gTemp
 * variables and on the rendered horse, apart from the columns of colours that it wears. Upgrades
 * and colour changes are only requested here, with I01 and I02. Both requests work on
 * gSelectHorseNo, which must be set first.
 */
#include "training/items.h"

#include "boxes/buy_item.h"
#include "boxes/goods.h"
#include "boxes/offers.h"
#include "frame/button.h"
#include "frame/compositing.h"
#include "frame/constants.h"
#include "frame/pending_request.h"
#include "frame/tell.h"
#include "stable/horse_view.h"
#include "world/account.h"
#include "world/horses.h"
#include "world/race_entry.h"

namespace MainScrF {
namespace {

using namespace PubF;
using namespace TxtF;
using DrawF::DrawText, DrawF::white, DrawF::yellow;
using platform::Picture;
using platform::Texture;

// The values are also the numbers used for names, icons, bag slots and HorseItem, and less 1 they
// pick the column in cellOf.
enum { saddle = 1, rein, blinkers, horseshoe };

// Takes the columns in the order of the enum above. A reference must refer to something, so a
// number outside 1 to 4 gives entry 0 of the first column instead of indexing past the four
// pointers.
int& cellOf(int horse, int item, std::array<Column<int>*, 4> columns) {
    const bool known = item >= saddle && item <= horseshoe;
    return known ? (*columns[std::size_t(item - 1)])[horse] : (*columns[0])[0];
}

// If the horse is away, tells the player.
bool horseIsAtHome() {
    const bool atHome = RaceF::CheckisRacing(gSelectHorseNo) == RaceF::notRacing;
    if (!atHome) MsgBoxF::tell("Item_Racing");
    return atHome;
}

// The check belongs here because PrepareItemUpgrade does not look at whether the horse is away.
void upgrade(int item) {
    if (horseIsAtHome()) PrepareItemUpgrade(item);
}

// True if at least one of the three tried colours differs from what the horse wears. Drawing and
// touch both ask this, so the pay button works just when it is lit.
bool coloursAreNew() {
    return gTempMaskColorNo1 != gHORMarkColor1[gSelectHorseNo] || gTempMaskColorNo2 != gHORMarkColor2[gSelectHorseNo] ||
           gTempLineColorNo != gHORLineColor[gSelectHorseNo];
}

int ColorToArrNo(int lColorNo) {
    return itemColorPosition(lColorNo);
}

// A column of the colour view.
struct Palette {
    // Counted from the left edge of the panel, which drawPalette adds.
    int left;
    int item;  // the item whose level decides how many colours there are
    Textures<17>& swatches;
    // One of the gTemp variables, so a tap changes the shared choice directly.
    int& chosen;
    // Uses left, which must therefore stay declared above it. The x is set again at each draw.
    List list{{left, 105, 96, 335}, 60};
};

// Keeps a reference to the view, which must outlive the panel.
struct ItemPanel : Panel {
    explicit ItemPanel(HorseView& view) : view(view) {}

    void CheckMsgBoxResult() override;
    void Draw() override { Draw_HorseItem(); }
    bool Touch(const ControlF::Press& press) override;

    void Draw_HorseItem();
    void Draw_HorseItemDetail(int lLeft, int lTop, int lItemNo) const;
    void drawPalette(Palette& palette, int left) const;
    void drawPayButton(int left) const;
    bool touchPalette(Palette& palette, const ControlF::Press& press);
    void PrepareTempHorseItemTexture();

    HorseView& view;

    enum { upgradeView, colourView } lHorseItemScreen = upgradeView;
    // The level of the rein decides the colours for the lines; the level of the blinkers decides
    // those for both marks.
    Palette palettes[3]{
        {0, rein, TexLineItem, gTempLineColorNo},
        {108, blinkers, TexMask1Item, gTempMaskColorNo1},
        {216, blinkers, TexMask2Item, gTempMaskColorNo2},
    };
    Texture TexTempHorseItem;

    Texture TexIT_table_bar = Picture::load("IT_table_bar");
    Texture TexIT_table_bottom_bar = Picture::load("IT_table_bottom_bar");
    Texture TexIT_table_btn_1 = Picture::load("IT_table_btn_1");
    Texture TexIT_table_btn_2 = Picture::load("IT_table_btn_2");
    Texture TexIT_table_color_bg = Picture::load("IT_table_color_bg");
    Texture TexIT_table_color_selected = Picture::load("IT_table_color_selected");
    Texture TexIT_btn_upgrade = Picture::load("IT_btn_upgrade");
    Texture TexIT_btn_upgrade_dark = Picture::load("IT_btn_upgrade_dark");

    // Only touch areas, fixed for a panel whose left edge is at 0. Draw_HorseItemDetail draws the
    // pictures, so a change of layout must be made in both places.
    Button ButHorseItemNo[4]{
        {{202, 92, 117, 66}, nullptr, [] { upgrade(saddle); }},
        {{202, 169, 117, 66}, nullptr, [] { upgrade(rein); }},
        {{202, 245, 117, 66}, nullptr, [] { upgrade(blinkers); }},
        {{202, 321, 117, 66}, nullptr, [] { upgrade(horseshoe); }},
    };
    Button ButHorseItemUpgrade{
        {4, 514, 153, 53}, nullptr, [this] { lHorseItemScreen = upgradeView; }, &SoundF::AudClick};
    Button ButHorseItemChangeColor{
        {167, 514, 153, 53}, nullptr, [this] { lHorseItemScreen = colourView; }, &SoundF::AudClick};
    Button ButHorseItemChangeConfirm{{90, 450, 144, 53},
                                     nullptr,
                                     [] {
                                         // Asked again when paying, since the horse may have left
                                         // after the colour was chosen.
                                         if (horseIsAtHome()) PrepareChangeColor();
                                     },
                                     &SoundF::AudCredits};
};

void ItemPanel::CheckMsgBoxResult() {
    // The flag is read and cleared only once no message is open, as the left side of the condition
    // is tested first. Until then it stays set, and afterwards the picture is rebuilt just once.
    if (MsgBoxF::gMessageMode == 0 && std::exchange(gChangeColorConfirm, false))
        view.PrepareHorseTexture(gSelectHorseNo, gHORHair[gSelectHorseNo]);
}

void ItemPanel::Draw_HorseItem() {
    const int left = view.lHorseDetailLeft();
    DrawF::DrawSimpleTexture(TexIT_table_bottom_bar, left, 510);
    if (lHorseItemScreen == upgradeView) {
        DrawF::DrawSimpleTexture(TexIT_table_btn_1, left + 4, 514);
        // The tops of the rows are 86, 162, 238 and 314.
        for (int item = saddle; item <= horseshoe; ++item) Draw_HorseItemDetail(left, 10 + 76 * item, item);
    } else {
        DrawF::DrawSimpleTexture(TexIT_table_btn_2, left + 167, 514);
        DrawF::DrawSimpleTexture(TexIT_table_color_bg, left, 86);
        for (Palette& palette : palettes) drawPalette(palette, left);
        drawPayButton(left);
    }
}

// Draws one item with its level, and a button that offers an upgrade, offers to buy parts, or is
// dark.
void ItemPanel::Draw_HorseItemDetail(int lLeft, int lTop, int lItemNo) const {
    const HorseItem item(gSelectHorseNo, lItemNo);
    const Area note{lLeft + 55, lTop + 36, 144, 34}, button{lLeft + 202, lTop + 5, 117, 66};
    DrawF::DrawSimpleTexture(TexIT_table_bar, lLeft, lTop);
    DrawF::DrawTextureCentred(TexIT_icon_equipment[lItemNo], {lLeft, lTop, 50, 76});
    DrawText(Horse_ItemName[lItemNo], {lLeft + 55, lTop + 3, 98, 38}, Align::left, yellow, 0.9f);
    DrawText("Lv" + CStr(item.level), {lLeft + 160, lTop + 3, 41, 38}, Align::left, white, 0.9f);
    DrawF::DrawButtonDown(item.canRise() ? TexIT_btn_upgrade : TexIT_btn_upgrade_dark, button,
                          ButHorseItemNo[lItemNo - 1].pressed && item.level < item.cap);
    if (!item.canRise()) {
        // There are two reasons why a level cannot rise: it is 5, the top, or it has reached the
        // cap of this horse, as with level 3 and cap 3. Each has its own words.
        const bool top = item.level == HorseItem::topLevel;
        DrawText(top ? Item_UpgradeEnd : Item_NoUpgrade, note, Align::left, white, 0.7f);
        DrawText(top ? Item_UpgradeEndShort : Item_NoUpgradeShort, button.inset(6, 0), Align::centre, white, 0.8f);
        return;
    }
    DrawText("Lv" + CStr(item.level + 1LL) + Item_StockRequest + CStr(item.partsNeeded()) + Pub_ItemQty, note,
             Align::left, white, 0.7f);
    const Area line{button.x + 6, button.y + 2, 105, 34};
    DrawText(item.parts == 0 ? CStr(Shop_OutofStock) : Shop_Stock + CStr(item.parts) + Pub_ItemQty, line, Align::centre,
             white, 0.8f);
    // Follows the same test as PrepareItemUpgrade, so the word on the button tells what a tap will
    // do.
    DrawText(item.hasParts() ? Item_Upgrade : Shop_Buy, line.moved(0, 25), Align::centre, yellow, 0.9f);
}

void ItemPanel::drawPalette(Palette& palette, int left) const {
    // Moves the list along with the panel.
    palette.list.area.x = float(left + palette.left);
    // The level gives the number of colours: a rein at level 3 offers gItemLevelCount[3] of them.
    palette.list.draw(gItemLevelCount[HorseItem(gSelectHorseNo, palette.item).level], [&](const List::Row& row) {
        const Area swatch{26, row.top + 5, 55, 50};
        DrawF::DrawButtonDown(palette.swatches[row.number], swatch, row.pressed());
        if (row.number == ColorToArrNo(palette.chosen)) DrawF::DrawSimpleTexture(TexIT_table_color_selected, swatch);
    });
}

void ItemPanel::drawPayButton(int left) const {
    const bool open = coloursAreNew();
    DrawF::DrawButtonDown(open ? TexMD_btn_credit_icon : TexMD_btn_credit_icon_dark, left + 90, 450,
                          open && ButHorseItemChangeConfirm.pressed);
    DrawText(CStr(gItemChangeColorCredits), {left + 122, 450, 127, 53}, Align::centre, open ? yellow : DrawF::gray);
}

// The view that is not shown gets no presses. The first palette to take a tap ends the loop.
bool ItemPanel::Touch(const ControlF::Press& press) {
    if (touchButtons(press, {&ButHorseItemUpgrade, &ButHorseItemChangeColor})) return true;
    if (lHorseItemScreen == upgradeView)
        return touchButtons(press, {&ButHorseItemNo[0], &ButHorseItemNo[1], &ButHorseItemNo[2], &ButHorseItemNo[3]});
    if (coloursAreNew() && touchButtons(press, {&ButHorseItemChangeConfirm})) return true;
    for (Palette& palette : palettes)
        if (touchPalette(palette, press)) return true;
    return false;
}

// A second tap on the colour of a mark removes that colour. The lines always have a colour.
bool ItemPanel::touchPalette(Palette& palette, const ControlF::Press& press) {
    const List::Tap tap = palette.list.touch(press);
    if (!tap) return false;
    SoundF::effect(SoundF::AudClick);
    // The tap counts as handled even if the horse is away, but the choice stays as it was.
    if (!horseIsAtHome()) return true;
    // The row is a position in the palette; gItemColor turns it into the colour number that is
    // stored. ColorToArrNo goes the other way.
    const int colour = gItemColor[tap.row];
    palette.chosen = palette.item == blinkers && palette.chosen == colour ? 0 : colour;
    PrepareTempHorseItemTexture();
    return true;
}

// Puts the tried colours into a local copy of the horse's look, so the colours it wears stay
// unchanged until they are paid for.
void ItemPanel::PrepareTempHorseItemTexture() {
    HorseLook look = tackOf(gSelectHorseNo);
    look.markColor1 = gTempMaskColorNo1;
    look.markColor2 = gTempMaskColorNo2;
    look.lineColor = gTempLineColorNo;
    TexTempHorseItem = Prepare_HorseTexture(look, gHORTexture[gSelectHorseNo]);
    view.ObjHorseRenderer.setPicture(0, TexTempHorseItem);
}

}  // namespace

// Binds references and copies nothing: a later change in a column shows through this object, and a
// write through it changes the column.
HorseItem::HorseItem(int horse, int number)
    : level(cellOf(horse, number, {&gHORHA, &gHORHB, &gHORHC, &gHORHD})),
      cap(cellOf(horse, number, {&gHORItemALevel, &gHORItemBLevel, &gHORItemCLevel, &gHORItemDLevel})),
      parts(gUserItem[number]) {}

// Indexed by the present level: level 1 needs gItemLevelUp2 parts, and level 4 needs
// gItemLevelUp5. The callers here test canRise first, so they do not ask at the top level.
int HorseItem::partsNeeded() const {
    constexpr Slots<int, 5> fromLevel{0, gItemLevelUp2, gItemLevelUp3, gItemLevelUp4, gItemLevelUp5};
    return fromLevel[level];
}

// Does nothing if the level cannot rise, and opens the purchase of this item's parts if there are
// too few. The level itself is not changed here.
void PrepareItemUpgrade(int lItemNo) {
    const HorseItem item(gSelectHorseNo, lItemNo);
    if (!item.canRise()) return;
    if (!item.hasParts()) return BuyItemF::Start_BuyItem(goodsNumber(Goods::parts, lItemNo));
    // Set before the request starts, because the call passes only the code of the request.
    gHorseUpgradeItemNo = lItemNo;
    NetProcessF::startRequest("I01");
}

void PrepareChangeColor() {
    if (gCredits < gItemChangeColorCredits) return NewShopF::tellNoCoins();
    // Cleared so that a confirmation left from an earlier payment cannot count for this one.
    gChangeColorConfirm = false;
    NetProcessF::startRequest("I02");
}

std::unique_ptr<Panel> makeItemPanel(HorseView& view) {
    return std::make_unique<ItemPanel>(view);
}

TableColumn itemColumn(int number) {
    const auto upgradeRow = [number](int horse) {
        // The tapped row becomes the selected horse first, because upgrade works on the selection.
        gSelectHorseNo = horse;
        upgrade(number);
    };
    // Captures by value, since the column is used after this function has returned. The picture is
    // loaded once for the column, not at each draw.
    const auto draw = [=, button = Picture::load("IT_btn_upgrade_small")](const Cell& cell) {
        const HorseItem item(cell.row, number);
        if (item.canRise() && item.level < HorseItem::topLevel) {
            cell.button(button, 6, 4, upgradeRow, &SoundF::AudClick);
            const Area face = cell.area.inset(12, 6);
            item.hasParts() ? DrawF::DrawTextScroll(Item_Upgrade, face, 20, Align::centre)
                            : DrawF::DrawTextScroll(Item_NoStock, face, 16, Align::centre, white, Fit::wrap);
        } else {
            // With no upgrade possible, only the level is shown: yellow at the top, white if the
            // cap stops it.
            DrawF::DrawTextScroll("Lv " + CStr(item.level), cell.area, 22, Align::centre,
                                  item.level == HorseItem::topLevel ? yellow : white);
        }
    };
    return {TexIT_icon_equipment[number], 102, draw};
}

}  // namespace MainScrF
