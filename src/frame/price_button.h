// The wide button that pays: a diamond or a coin, and the price beside it.
#pragma once

#include <string_view>

#include "frame/button.h"
#include "frame/number_fonts.h"

using NumberFont = decltype(PubF::DrawNumber);  // or DrawZuvaNumber

// Its picture is TexMD_btn_diamond_icon or TexMD_btn_credit_icon. While it is not open it is dark.
void drawPriceButton(const Button& button, std::string_view price, bool open = true,
                     NumberFont* font = PubF::DrawNumber);

// The same look at another place than the button's own, in a box that is still sliding in.
void drawPriceButtonAt(int left, int top, bool pressed, std::string_view diamonds);
