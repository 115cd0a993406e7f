// The wide button with which the player pays. It shows a diamond or a coin, and the price.
#pragma once

#include <string_view>

#include "frame/button.h"
#include "frame/number_fonts.h"

using NumberFont = decltype(PubF::DrawNumber);  // or DrawZuvaNumber

// The button's picture must be TexMD_btn_diamond_icon or TexMD_btn_credit_icon. If `open` is false, it is drawn dark.
void drawPriceButton(const Button& button, std::string_view price, bool open = true,
                     NumberFont* font = PubF::DrawNumber);

// Draws such a button at any place, for a box that is still sliding in.
void drawPriceButtonAt(int left, int top, bool pressed, std::string_view diamonds);
