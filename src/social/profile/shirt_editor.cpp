/*
 * Lets the player step through numbered presets for cap, body and sleeves, shows the result on a
 * turning shirt and sends the purchase. `shown` holds the design on display: a step replaces one
 * part of it and has the texture made again, while drawing only turns and paints the finished
 * model. gDiamondButton links the steps to the buy button and is cleared again when the server
 * confirms. Buying copies the choice into the gSend globals, from which request U05 is written.
 */
#include "social/profile/shirt_editor.h"

#include <algorithm>
#include <tuple>

#include "boxes/offers.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/price_button.h"
#include "frame/tell.h"
#include "social/profile/profile.h"
#include "social/profile/shirt_presets.h"
#include "world/account.h"

namespace UserInfoF {

using namespace DrawF;
using namespace PubF;

namespace {

constexpr Area preview{170, 160, 256, 256};
// A full turn takes 360 / 50 = 7.2 seconds.
constexpr float degreesASecond = 50;
constexpr float repeatsAfter = 1500, repeatsEvery = 200;  // milliseconds
// Stands in gVIPChangeShirt for a VIP level that may not change the shirt. The button then shows
// "-", and a tap explains it instead of asking.
constexpr int closed = -1;

// These index both stepOf and Choice::held, so the three must keep the same order.
constexpr std::size_t left = 0, right = 1;
constexpr std::array stepOf{-1, 1};
Rect arrow(int top, std::size_t side) {
    return ARect(side == left ? 490 : 659, top, 48, 48);
}

// The middle part of `area` that is square on the player's screen. Without it, most screens would stretch the shirt.
Area squareOnScreen(Area area) {
    // The shorter side is measured in screen pixels and turned back into layout units. With scales
    // of 2 across and 1.5 down, 256 x 256 covers 512 x 384; the width shrinks to 384 / 2 = 192, an
    // inset of 32 on each side.
    const float side = std::min(AWidth(area.width), AHeight(area.height));
    // A scale of zero would otherwise be divided by below.
    if (side <= 0) return area;
    return area.inset(int(area.width - side / AWidth(1)) / 2, int(area.height - side / AHeight(1)) / 2);
}

int price() {
    return gVIPChangeShirt[gUserVIP];
}

}  // namespace

// The studio's resolution follows the screen's vertical scale within limits, from 256 to 512: a
// scale of 1.5 gives 384.
ShirtEditor::ShirtEditor()
    : cap{&ShirtDesign::cap, gCapNo, 168, "UR_clothes_bar_icon_1"},
      body{&ShirtDesign::body, gBodyNo, 267, "UR_clothes_bar_icon_2"},
      sleeves{&ShirtDesign::sleeves, gSleeveNo, 366, "UR_clothes_bar_icon_3"},
      studio(static_cast<int>(preview.height * std::clamp(AHeight(1), 1.0f, 2.0f))),
      ButClothConfirm{{369, 449, 144, 53}, &TexMD_btn_diamond_icon, {}, &SoundF::AudCoin},
      ButClothBack{{714, 47, 80, 80}, nullptr, [] { gUserInfoScreen = mainView; }, &SoundF::AudClose, true} {
    gDiamondButton = false;
    for (Choice* choice : {&cap, &body, &sleeves}) {
        // A number outside the presets would leave the arrows without a valid start. Only that
        // part falls back to preset 1; the others keep their worn look.
        if (choice->number >= 1 && choice->number <= kShirtPresets) continue;
        choice->number = 1;
        shown.*choice->part = shirtPreset(1).*choice->part;
    }
    UpdateUserShirtTexture();
}

void ShirtEditor::UpdateUserShirtTexture() {
    studio.wear(Prepare_UserShirtTexture(shown));
}

void ShirtEditor::Draw_Cloth() {
    // gTimeElapsed is in milliseconds, so the speed does not depend on the frame rate: 16 ms turn
    // the shirt by 0.8 degrees.
    studio.turn(degreesASecond * gTimeElapsed / 1000);
    Draw_Box(BoxSize::medium, TxtF::User_ChangeShirtTitle);
    DrawSimpleTexture(album["UR_clothes_backdrop"], preview);
    DrawSimpleTexture(studio.view(), squareOnScreen(preview));
    DrawSimpleTexture(album["UR_clothes_bg_cover"], 150, 156);

    for (const Choice* choice : {&cap, &body, &sleeves}) {
        const int top = choice->top;
        DrawSimpleTexture(album["UR_clothes_bar"], 490, top);
        DrawSimpleTexture(album[choice->icon], 537, top);
        DrawText(CStr(choice->number), {592, top + 2, 66, 46}, Align::centre, yellow);
        DrawButtonDown(album["UR_btn_clothes_left"], 503, top + 11, choice->held[left]);
        DrawButtonDown(album["UR_btn_clothes_right"], 671, top + 11, choice->held[right]);
    }

    ButClothConfirm.shown = gDiamondButton;
    drawPriceButton(ButClothConfirm, price() == closed ? "-" : CStr(price()), gDiamondButton, DrawZuvaNumber);
}

// At either end nothing changes, and the false also keeps touch from playing the click. Otherwise
// the whole part, style and colours, is taken from the preset.
bool ShirtEditor::step(Choice& choice, int by) {
    if (choice.number + by < 1 || choice.number + by > kShirtPresets) return false;
    choice.number += by;
    shown.*choice.part = shirtPreset(choice.number).*choice.part;
    gDiamondButton = true;
    UpdateUserShirtTexture();
    return true;
}

// Time is added up on each call, so this has to run once a frame, pressed or not. With frames of
// 100 ms and both timers at zero, the first repeat comes at 1800 ms and the next ones every 300
// ms, as both limits must be exceeded.
void ShirtEditor::repeatHeldArrow(const ControlF::Press& press) {
    Choice* held = nullptr;
    for (Choice* choice : {&cap, &sleeves, &body}) {
        for (const std::size_t side : {left, right}) {
            choice->held[side] = ControlF::isMouseDown(arrow(choice->top, side), press.held);
            if (choice->held[side]) held = choice;
        }
    }
    lHoldButtonInterval = held ? lHoldButtonInterval + gTimeElapsed : 0;
    // Past this line `held` is not null, because without a held arrow the interval has just been
    // set to 0.
    if (lHoldButtonInterval <= repeatsAfter) return;
    lHoldButtonSec += gTimeElapsed;
    if (lHoldButtonSec <= repeatsEvery) return;
    lHoldButtonSec = 0;
    step(*held, stepOf[held->held[left] ? left : right]);
    gDiamondButton = true;
}

void ShirtEditor::touch(const ControlF::Press& press, MsgBoxF::Question& question) {
    repeatHeldArrow(press);
    for (Choice* choice : {&cap, &sleeves, &body})
        for (const std::size_t side : {left, right})
            if (ControlF::isMouseUp(arrow(choice->top, side), press.tapped) && step(*choice, stepOf[side]))
                return SoundF::effect(SoundF::AudClick);

    if (!touchButtons(press, {&ButClothConfirm})) {
        touchButtons(press, {&ButClothBack});
    } else if (price() == closed) {
        NewShopF::tellClosedAtThisLevel("User_ChangeShirtNotOpen", gVIPChangeShirt);
    } else {
        question.ask(TxtF::getMsg("User_ChangeShirt"), [this](bool yes) {
            if (yes) PrepareSendShirt();
        });
    }
}

// The server checks whether the player has enough diamonds. Here only a player without any is stopped.
void ShirtEditor::PrepareSendShirt() const {
    if (gCoin <= 0) return NewShopF::tellNoDiamonds();
    // The order here must match the std::tie calls below. The style and colours come from `shown`,
    // so an untouched part is sent as it is worn.
    const auto values = [this](const Choice& choice) {
        const auto& [style, colors] = shown.*choice.part;
        return std::tuple(choice.number, style, colors[0], colors[1], colors[2]);
    };
    std::tie(gSendCapNo, gSendCapStyle, gSendCapColour0, gSendCapColour1, gSendCapColour2) = values(cap);
    std::tie(gSendBodyNo, gSendBodyStyle, gSendBodyColour0, gSendBodyColour1, gSendBodyColour2) = values(body);
    std::tie(gSendSleeveNo, gSendSleeveStyle, gSendSleeveColour0, gSendSleeveColour1, gSendSleeveColour2) =
        values(sleeves);
    // Started last, because the request is written from the globals filled above.
    NetProcessF::startRequest("U05");
}

}  // namespace UserInfoF
