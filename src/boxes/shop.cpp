/*
 * Runs the shop window with its three pages: a front page, the daily gifts and a comparison of VIP
 * levels. gNewShopScreen chooses the page for both draw and touch, and gNewShop_SelectVIP the
 * level whose gifts or limits are on show. Start_NewShop loads the pictures, sets that state and
 * lays out both tables; Draw_NewShop then draws, handles touches and closes in each frame. The
 * columns read the selected level while they draw, so another level shows without a new layout.
 */
#include "boxes/shop.h"

#include "boxes/offers.h"
#include "frame/column_table.h"
#include "frame/number_fonts.h"
#include "frame/popups.h"
#include "frame/tell.h"
#include "world/account.h"

namespace NewShopF {
namespace {

using namespace PubF;
using namespace DrawF;

constexpr int topLevel = 6;
constexpr Color levelColor{1, 0.7f, 0.5f, 1}, notReached{0.72f, 0.75f, 0.78f, 1}, otherDays = notReached;

int gNewShopScreen = frontPage;
int gNewShop_SelectVIP = 0;
int gNewShop_BuyMode = 0;
// Kept outside the tables, which hold pointers to them, so that Start_NewShop can set the position
// for the gifts.
Point gDailyGiftScrollPos, gVIPScrollPos;

Texture TexNSP_shop_top_bar, TexNSP_shop_icon_vip, TexNSP_shop_front;
Texture TexNSP_btn_race, TexNSP_btn_race_light, TexNSP_btn_vip;
Texture TexBE_bet_bar_4_tick, TexBE_bet_bar_4_cross;

void LoadPublicTexture() {
    const auto load = [](Texture& slot, std::string_view name) {
        slot = LoadTextureFromRes(slot, name, platform::Shelf::game);
    };
    load(TexNSP_shop_top_bar, "NSP_shop_top_bar");
    load(TexNSP_shop_icon_vip, "NSP_shop_icon_vip");
    load(TexNSP_shop_front, "NSP_shop_front");
    load(TexNSP_btn_race, "NSP_btn_race");
    load(TexNSP_btn_race_light, "NSP_btn_race_light");
    load(TexNSP_btn_vip, "NSP_btn_vip");
    load(TexBE_bet_bar_4_tick, "BE_bet_bar_4_tick");
    load(TexBE_bet_bar_4_cross, "BE_bet_bar_4_cross");
}

// ---- Daily gifts

ColumnTable dailyGifts{{51, 194, 790, 344}};

// `gift` is the position in an entry of gVIPGift: 0 coins, 1 diamonds, then foods and items.
TableColumn giftColumn(int gift, const Texture& icon) {
    // The widths have to fit the table: 151 for the day, 2 * 97 for money and 7 * 61 for goods
    // make 772 of 790.
    const bool money = gift < 2;
    return {icon, money ? 97 : 61, [=](const Cell& cell) {
                // The gifts of a level and day are one text with "~" between the amounts. The row
                // number is the day.
                const std::int64_t amount = ArrayInt64(getData2(gVIPGift[gNewShop_SelectVIP][cell.row], "~"), gift);
                // Just the row of the player's current day is in full colour; the other days are
                // greyed.
                const Color color = cell.row != gUserLoginGift ? otherDays : money ? yellow : white;
                // An amount of 0 leaves the cell empty.
                if (amount >= 1) DrawZuvaNumber(CStr(amount), cell.area, Align::centre, color);
            }};
}

void layOutDailyGifts() {
    dailyGifts.keptScroll = &gDailyGiftScrollPos;
    dailyGifts.columns = {
        {"", 151, {[](int day) { return TxtF::DailyBonus_Day[day]; }, cell::text, Align::centre}},
        giftColumn(0, TexPT_Credits_icon),
        giftColumn(1, TexPT_Coin_icon),
    };
    // Positions 0 and 1 are money, so the foods 16, 17 and 18 take 2 to 4 and the parts for items
    // 1 to 4 take 5 to 8. The order of the two loops must match the order in gVIPGift.
    int gift = 2;
    for (const int food : {16, 17, 18}) dailyGifts.columns.push_back(giftColumn(gift++, TexMA_TrainingIcon[food]));
    for (const int item : {1, 2, 3, 4}) dailyGifts.columns.push_back(giftColumn(gift++, TexIT_icon_equipment[item]));
}

void Draw_DailyGift() {
    dailyGifts.draw(7, gUserLoginGift);
}

void greet() {
    // An empty name means that no horse came with the gift. With a horse, tellOfNewHorses takes
    // over, since it also warns of a full ranch.
    if (gFirstPay_HHCName.empty()) return MsgBoxF::tell("DailyBonus_getGift", CStr(gUserLoginGift));
    tellOfNewHorses(TxtF::getMsg("DailyBonus_getGift_Horse", CStr(gUserLoginGift), gFirstPay_HHCName));
}

// ---- VIP table

enum class Shown { count, money, price, bonus, mark };  // -1 is shown as a cross, if it is a price or a mark

// One row of the VIP table. The constructor hides the number type of the table behind `at`, which
// gives 64-bit values, so that rows of different types fit in one vector. `at` refers to the table
// and does not copy it, so the table must outlive the row.
struct Limit {
    template <class Number>
    Limit(std::string label, const ByVIP<Number>& table, Shown shown, std::string unit = {})
        : label(std::move(label)),
          at([&table](int level) { return table[level]; }),
          shown(shown),
          unit(std::move(unit)) {}

    std::string label;
    std::function<std::int64_t(int level)> at;
    Shown shown;
    std::string unit;
};

std::vector<Limit> limits;
ColumnTable vipTable{{110, 194, 731, 344}};

void Draw_VIPLimitDetail(const Cell& cell, int level) {
    // With level 6 selected, the right column would ask for level 7, which does not exist; it
    // stays empty.
    if (level > topLevel) return;
    const Limit& limit = limits[std::size_t(cell.row - 1)];
    const std::int64_t value = limit.at(level);
    const bool inYellow = limit.shown == Shown::money || limit.shown == Shown::price;
    // In rows of the other kinds, -1 has no special meaning and is written out as a number.
    if (value == -1 && (limit.shown == Shown::price || limit.shown == Shown::mark)) {
        cell.icon(TexBE_bet_bar_4_cross);
    } else if (limit.shown == Shown::mark) {
        cell.icon(TexBE_bet_bar_4_tick);
    } else if (limit.shown == Shown::bonus) {
        // A bonus of 20 reads "+20%", and one of 0 a plain dash.
        cell.text(value == 0 ? "-" : '+' + CStr(value) + '%', cell::text, Align::centre);
    } else {
        cell.text(CStr(value) + ' ' + limit.unit, inYellow ? cell::yellowText : cell::text, Align::centre);
    }
}

void layOutVipTable() {
    using namespace TxtF;
    // Assigned anew at each opening, so reopening the shop does not add the rows twice. The order
    // here is the order on the screen, and draw takes the number of rows from the size.
    limits = {
        {Shop_VIPMaxCoin, gVIPMaxCoin, Shown::money, Pub_CoinQty},
        {Shop_VIPMaxCredits, gVIPMaxCredits, Shown::money, Pub_CreditsQty},
        {Shop_VIPBuy6Horse, gVIPBuy6Horse, Shown::bonus},
        {Shop_VIPMaxRanchHorse, gVIPMaxRanchHorse, Shown::count, Pub_HorseQty},
        {Shop_VIPMaxHorse, gVIPMaxHorse, Shown::count, Pub_HorseQty},
        {Shop_VIPMaxBornHorse, gVIPMaxBornHorse, Shown::count, Pub_HorseQty},
        {Shop_VIPBetting, gVIPBetting, Shown::money, Pub_CreditsQty},
        {Shop_VIPTransferHorse, gVIPTransferHorse, Shown::price, ' ' + Pub_CoinQty},
        {Shop_VIPRaceChangeRM, gVIPRaceChangeRM, Shown::price, Pub_CreditsQty},
        {Shop_VIPReceiveHorse, gVIPReceiveHorse, Shown::mark},
        {Shop_VIPCombineHorse, gVIPCombineHorse, Shown::mark},
        {Shop_VIPCreateGroup, gVIPCreateGroup, Shown::mark},
        {Shop_VIPLeaderGet, gVIPLeaderGet, Shown::mark},
        {Shop_VIPChangePassword, gVIPChangePassword, Shown::mark},
        {Shop_VIPChangeShirt, gVIPChangeShirt, Shown::mark},
    };
    vipTable.keptScroll = &gVIPScrollPos;
    // The left column shows the selected level and the right one the next level, so the player
    // sees what one step up would bring.
    vipTable.columns = {
        {"", 253, [](int row) { return limits[std::size_t(row - 1)].label; }},
        {"", 197, [](const Cell& cell) { Draw_VIPLimitDetail(cell, gNewShop_SelectVIP); }, {}, Tone::green},
        {"", 197, [](const Cell& cell) { Draw_VIPLimitDetail(cell, gNewShop_SelectVIP + 1); }, {}, Tone::red},
    };
}

void Draw_VIPLimit() {
    vipTable.draw(int(limits.size()));
    for (int column = 0; column < 2 && gNewShop_SelectVIP + column <= topLevel; ++column) {
        // The headings are drawn by hand above the columns and depend on their widths: the table
        // begins at 110 and the labels take 253, so the first is at 363 and the second at 560.
        // With level 6 selected, the second is left out, as its column is empty.
        const Area heading{363 + 197 * column, 150, 197, 46};
        DrawTextureCentred(TexNSP_shop_icon_vip, heading);
        DrawZuvaNumber(CStr(gNewShop_SelectVIP + column), {heading.right() - 66, 157, 46, 36}, Align::left, levelColor);
    }
}

// ---- The box

Button ButNewShopClose{{775, 18, 80, 80}, nullptr, [] { gCloseNewShop = true; }, &SoundF::AudClose, true};
// One button does both ways: from the front page it opens the daily gifts, and from either of the
// other pages it leads back.
Button ButDailyBonus{{281, 97, 113, 53}, &TexNSP_btn_race, [] {
                         gNewShopScreen = gNewShopScreen == frontPage ? dailyGiftPage : frontPage;
                     }};
Button ButUpgradeVIP{{391, 97, 431, 53}, &TexNSP_btn_vip, [] { gNewShopScreen = vipPage; }};
Slots<Button, topLevel + 1> ButVIP;

void drawCaption(const Button& button, const std::string& words) {
    button.draw();
    DrawText(words, button.area.inset(5, 0), Align::centre, white, 0.9f);
}

void drawLevels() {
    DrawSimpleTexture(TexNSP_shop_icon_vip, 400, 109);
    for (int level = 0; level <= topLevel; ++level) {
        const Button& button = ButVIP[level];
        button.draw();
        // Levels above the player's own are grey, whichever level is selected.
        DrawZuvaNumber(CStr(level), button.area, Align::centre, level > gUserVIP ? notReached : levelColor);
        if (level == gNewShop_SelectVIP)
            DrawSimpleTexture(TexGF_login_bonus_lv_btn_selecting_light, button.area.left(), 106);
    }
}

void draw() {
    Draw_Box(BoxSize::large, gNewShopScreen == dailyGiftPage ? TxtF::Shop_DailyJetso : TxtF::Shop_Title);
    DrawSimpleTexture(TexNSP_shop_top_bar, 51, 97);
    DrawSimpleTexture(TexNSP_shop_icon_vip, 67, 109);
    DrawZuvaNumber(CStr(gUserVIP), {122, 100, 40, 53}, Align::centre, levelColor);
    // The front page ends here; the row of levels and the tables belong to the other two pages.
    if (gNewShopScreen == frontPage) {
        drawCaption(ButDailyBonus, TxtF::Shop_DailyJetso);
        drawCaption(ButUpgradeVIP, TxtF::Shop_UpgradeVIP);
        DrawSimpleTexture(TexNSP_shop_front, 51, 150);
        return;
    }
    drawCaption(ButDailyBonus, TxtF::Shop_BackTitle);
    DrawTextureShrink(TexNSP_btn_race_light, 281, 97, Pulse{1, 11});
    drawLevels();
    gNewShopScreen == dailyGiftPage ? Draw_DailyGift() : Draw_VIPLimit();
}

// Follows the same choice of page as draw, so that a button or table that is not on show does not
// react.
void touch() {
    const ControlF::Press press = ControlF::readPress();
    if (gNewShopScreen == frontPage) {
        touchButtons(press, {&ButNewShopClose, &ButDailyBonus, &ButUpgradeVIP});
        return;
    }
    (gNewShopScreen == dailyGiftPage ? dailyGifts : vipTable).touch(press);
    std::vector<Button*> buttons{&ButNewShopClose, &ButDailyBonus};
    // Taken by reference, because touchButtons needs the addresses of the buttons themselves, not
    // of copies.
    for (Button& level : ButVIP) buttons.push_back(&level);
    touchButtons(press, buttons);

    // On these pages, the button that leads back glows and does not look pressed. Above the VIP table, the levels do
    // not look pressed either: a frame marks the selected one.
    ButDailyBonus.pressed = false;
    for (Button& level : ButVIP) level.pressed &= gNewShopScreen == dailyGiftPage;
}

}  // namespace

void Start_NewShop(int lDefaultScreen, int lBuyType) {
    LoadPublicTexture();
    gNewShopScreen = lDefaultScreen;
    gNewShop_BuyMode = lBuyType;
    // The shop opens at the player's own level, whatever was selected last time.
    gNewShop_SelectVIP = gUserVIP;
    // From day 6 on, the list starts scrolled down towards the current day. For earlier days, the
    // position stays as it was.
    if (gUserLoginGift > 5) gDailyGiftScrollPos.y = 360;
    openBox("NewShop", gShowNewShop, gCloseNewShop);
    // The buttons stand 50 apart: level 0 at 461, level 6 at 761. Each action copies `level`,
    // since the loop variable is gone by the time of a touch.
    for (int level = 0; level <= topLevel; ++level)
        ButVIP[level] = {
            {461 + 50 * level, 107, 46, 36}, &TexGF_login_bonus_lv_btn_dark, [level] { gNewShop_SelectVIP = level; }};
    // Comes after the loading of the pictures and the choice of level, which the columns use.
    layOutDailyGifts();
    layOutVipTable();
    // The greeting comes last, when the shop is already open.
    if (lDefaultScreen == dailyGiftPage) greet();
}

void Draw_NewShop(float) {
    if (!gShowNewShop) return;
    draw();
    if (nothingAbovePopUps()) touch();
    // The close button sets a flag that is looked at here, after drawing and touch, so the frame
    // in which it is touched is still finished.
    if (gCloseNewShop) closeBox("NewShop", gShowNewShop, gCloseNewShop);
}

}  // namespace NewShopF
