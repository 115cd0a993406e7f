/*
 * Draws a pay button and sets the price on it; priceOn gives both functions the same place for the
 * figure. A button that is not open gets the dark picture of its kind and a gray price.
 */
#include "frame/price_button.h"

#include "frame/textures.h"

using namespace PubF;

namespace {

Area priceOn(int left, int top) {
    return {left + 63, top, 68, 53};
}

}  // namespace

void drawPriceButton(const Button& button, std::string_view price, bool open, NumberFont* font) {
    const int left = button.area.left(), top = button.area.top();
    // Any picture other than the credit icon is treated as the diamond.
    const bool coins = button.picture == &TexMD_btn_credit_icon;
    if (open) {
        button.draw();
    } else {
        DrawF::DrawSimpleTexture(coins ? TexMD_btn_credit_icon_dark : TexMD_btn_diamond_icon_dark, left, top);
    }
    font(price, priceOn(left, top), Align::centre, open ? DrawF::yellow : DrawF::gray);
}

void drawPriceButtonAt(int left, int top, bool pressed, std::string_view diamonds) {
    DrawF::DrawButtonDown(TexMD_btn_diamond_icon, left, top, pressed);
    DrawZuvaNumber(diamonds, priceOn(left, top), Align::centre, DrawF::yellow);
}
