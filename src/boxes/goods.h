// What a player keeps in the bag and buys for diamonds: five foods, and parts for the four items of a horse.
#pragma once

#include <array>
#include <string>

#include "platform/picture.h"

namespace PubF {

// How much the player has of the food that a training costs; null for a training that costs coins.
int* foodStock(int training);

struct Goods {
    enum Kind { food = 1, parts = 2 };
    Kind kind{};
    int number = 0;  // of the training that the food is for, or of the item that the parts are for
    std::array<int, 3> quantities{};
    std::array<int, 3> prices{};

    const platform::Texture& icon() const;
    std::string name() const;
    int& stock() const;
};

inline constexpr int kindsOfGoods = 9;
const Goods& goods(int lItemNo);  // 1 to 9
int goodsNumber(Goods::Kind kind, int number);

}  // namespace PubF

namespace ItemListF {

bool CheckItemX2(int lType, int lItemNo);  // whether an event gives two for the price of one

}  // namespace ItemListF
