/*
 * Holds the table of what can be bought and links each entry to its picture, its name and the
 * player's stock. Other code refers to goods by their position from 1 to 9; goods() and
 * goodsNumber() translate between that position and the pair of kind and number. CheckItemX2 works
 * from the pair and tells whether an event doubles those goods at the server's present time.
 */
#include "boxes/goods.h"

#include "frame/constants.h"
#include "frame/dates.h"
#include "frame/text_helpers.h"
#include "frame/textures.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/events.h"

namespace PubF {
namespace {

// The order fixes the numbers that goods() takes: 1 to 5 are foods, 6 to 9 parts. Prices stand in
// the same order as quantities, since one index reads both.
constexpr std::array<Goods, kindsOfGoods> allGoods{{
    {Goods::food, 1, {1, 3, 10}, {gBuyFoodCoin1_x1, gBuyFoodCoin1_x3, gBuyFoodCoin1_x10}},
    {Goods::food, 15, {1, 3, 10}, {gBuyFoodCoin15_x1, gBuyFoodCoin15_x3, gBuyFoodCoin15_x10}},
    {Goods::food, 16, {1, 3, 10}, {gBuyFoodCoin16_x1, gBuyFoodCoin16_x3, gBuyFoodCoin16_x10}},
    {Goods::food, 17, {1, 3, 10}, {gBuyFoodCoin17_x1, gBuyFoodCoin17_x3, gBuyFoodCoin17_x10}},
    {Goods::food, 18, {1, 3, 10}, {gBuyFoodCoin18_x1, gBuyFoodCoin18_x3, gBuyFoodCoin18_x10}},
    {Goods::parts, 1, {5, 20, 50}, {gBuyItemCoin1_x5, gBuyItemCoin1_x20, gBuyItemCoin1_x50}},
    {Goods::parts, 2, {5, 20, 50}, {gBuyItemCoin2_x5, gBuyItemCoin2_x20, gBuyItemCoin2_x50}},
    {Goods::parts, 3, {5, 20, 50}, {gBuyItemCoin3_x5, gBuyItemCoin3_x20, gBuyItemCoin3_x50}},
    {Goods::parts, 4, {5, 20, 50}, {gBuyItemCoin4_x5, gBuyItemCoin4_x20, gBuyItemCoin4_x50}},
}};

}  // namespace

int* foodStock(int training) {
    switch (training) {
        case 1:
            return &gUserFood1;
        case 15:
            return &gUserFood15;
        case 16:
            return &gUserFood16;
        case 17:
            return &gUserFood17;
        case 18:
            return &gUserFood18;
        default:
            return nullptr;
    }
}

const platform::Texture& Goods::icon() const {
    return kind == food ? TexMA_TrainingIcon[number] : TexIT_icon_equipment[number];
}

std::string Goods::name() const {
    return kind == food ? TxtF::Training_Food[number] : TxtF::Horse_Item[number];
}

// Foods in the table need a case in foodStock, which otherwise returns null and must not be
// dereferenced here. The result is a reference, so changing it changes the player's stock.
int& Goods::stock() const {
    return kind == food ? *foodStock(number) : gUserItem[number];
}

// A number outside 1 to 9 gives an entry whose kind is neither food nor parts, so CheckItemX2
// answers false for it.
const Goods& goods(int lItemNo) {
    static constexpr Goods nothing;
    return lItemNo >= 1 && lItemNo <= kindsOfGoods ? allGoods[std::size_t(lItemNo - 1)] : nothing;
}

int goodsNumber(Goods::Kind kind, int number) {
    for (int lItemNo = 1; lItemNo <= kindsOfGoods; ++lItemNo)
        if (goods(lItemNo).kind == kind && goods(lItemNo).number == number) return lItemNo;
    return 0;
}

}  // namespace PubF

namespace ItemListF {

using namespace PubF;

bool CheckItemX2(int lType, int lItemNo) {
    if (gEVE_DoubleItem != 1 || (lType != Goods::food && lType != Goods::parts)) return false;
    const std::string now = DateToStr(serverNow());
    // The dates are compared as text, which works as long as their written form sorts in order of
    // time. Both ends are exclusive: at the very start or end, nothing is doubled.
    if (gEVE_DoubleItem_StartDate >= now || gEVE_DoubleItem_EndDate <= now) return false;
    // The leading 2 keeps parts apart from foods: food 1 has the key 1, while the parts for item 1
    // do not.
    const std::string key = lType == Goods::food ? CStr(lItemNo) : '2' + twoDigits(lItemNo);
    // The tildes on both sides make the whole key match, so that food 1 is not found inside ~15~.
    return inStr(gEVE_DoubleItem_Gift, '~' + key + '~') > 0;
}

}  // namespace ItemListF
