/*
 * Lets the player choose one of four running methods for the horse they ride and asks for the paid
 * change. open() preselects the method the horse has now, the four buttons change
 * gChangeRunningMethod, and the confirm button calls PrepareChangeRM, which checks price and
 * credits before it starts the request. The choice is kept in a global, not in the box.
 */
#include "race/card/running_method.h"

#include "frame/draw.h"
#include "frame/pending_request.h"
#include "frame/price_button.h"
#include "frame/tell.h"
#include "frame/textures.h"
#include "race/card/card.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/runners.h"

namespace RaceCardF {
namespace {

using MsgBoxF::tell;
using namespace DrawF;
using namespace PubF;

int currentMethod() {
    // The method is a string of digits and the first is the style, so "270406299" gives 2.
    return ValInt(Left(RaceF::gRAC_HOR_RunningMethod[RunV.gRacUserControlHorse], 1));
}

}  // namespace

RunningMethodBox::RunningMethodBox() {
    for (int i = 0; i < 4; ++i)
        ButChangeRM[i] = {{300 + 100 * i, 150, 59, 60},
                          &TexRR_result_continue_style_btn_dark,
                          [i] { gChangeRunningMethod = i + 1; },
                          &SoundF::AudClose};
    ButChangeRMConfirm = {{410, 240, 144, 53}, &TexMD_btn_credit_icon, PrepareChangeRM, &SoundF::AudClose};
    ButChangeRMClose = {{676, 48, 80, 80}, nullptr, [] { gRaceCardScreen = noBox; }, &SoundF::AudClose, true};
}

void RunningMethodBox::open() {
    gChangeRunningMethod = currentMethod();
    gRaceCardScreen = runningMethodBox;
}

void RunningMethodBox::Draw_ChangeRM() {
    Draw_Box(BoxSize::small, TxtF::Shop_VIPRaceChangeRM);
    for (int method = 1; const Button& button : ButChangeRM) {
        button.draw();
        if (method == gChangeRunningMethod) DrawSimpleTexture(TexRR_result_continue_style_btn, button.area);
        DrawButtonDown(album["RR_style_place_" + CStr(method++)], button.area, button.pressed);
    }
    DrawText(TxtF::Horse_StyleFront, {255, 209, 150, 28}, Align::centre, black, 0.8f);
    DrawText(TxtF::Horse_StyleRear, {555, 209, 150, 28}, Align::centre, black, 0.8f);
    // Set again at each drawing: the confirm button is shown only while the choice differs from
    // the method the horse already has.
    const bool differs = ButChangeRMConfirm.shown = gChangeRunningMethod != currentMethod();
    const int price = gVIPRaceChangeRM[gUserVIP];
    drawPriceButton(ButChangeRMConfirm, price < 1 ? "-" : CStr(price), differs);
}

void RunningMethodBox::touch(const ControlF::Press& press) {
    touchButtons(press, {&ButChangeRMClose, &ButChangeRM[0], &ButChangeRM[1], &ButChangeRM[2], &ButChangeRM[3],
                         &ButChangeRMConfirm});
}

void PrepareChangeRM() {
    const int price = gVIPRaceChangeRM[gUserVIP];
    if (price < 1) {
        // A price below 1 means that this VIP level can't buy. The search finds the lowest level
        // that can; it stops at 6 untested, hence the check after it.
        int level = 1;
        while (level < 6 && gVIPRaceChangeRM[level] < 1) ++level;
        if (gVIPRaceChangeRM[level] < 1) return tell("Shop_FunctionNotAvailable");
        tell("RaceCard_ChangeRMVIP", CStr(level));
    } else if (gCredits < price) {
        tell("User_NoCredits", CStr(gCredits));
    } else {
        NetProcessF::startRequest("R11");
    }
}

}  // namespace RaceCardF
