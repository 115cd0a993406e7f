/*
 * Lets the player tick horses that are given up to improve the selected one.
 * PrepareCombineHorseList picks the candidates and switches gRanchCombineMode on; from then on the
 * ranch scene hands drawing and touches to this class. The yes button checks the ticks and the
 * diamonds, stores the chosen ids and starts B09, whose reply ends the mode.
 */
#include "ranch/mixing.h"

#include "boxes/offers.h"
#include "frame/constants.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/price_button.h"
#include "frame/tell.h"
#include "ranch/ranch_requests.h"
#include "world/account.h"

namespace RanchF {

using namespace PubF;

Mixing::Mixing()
    : ButCombineYes{{540, 515, 144, 53}, &TexMD_btn_diamond_icon, [this] { PrepareCombineHorse(); }, &SoundF::AudCoin},
      ButCombineNo{{726, 515, 78, 53}, &TexPT_btn_no, [] { gRanchCombineMode = false; }, &SoundF::AudClose} {}

void Mixing::PrepareCombineHorseList() {
    const int target = selectedRow();
    lRanchCombineToName = gRanchName[target];
    gRanchCombineMode = lCombineSelect.begin([target](int row) {
        // A horse with 3 stars and 40 per cent is no candidate, because it has been mixed before.
        // The target itself is left out by its id.
        const bool untouched = gRanchGrade[row] != 6 && gRanchGradePer[row] == 0 && gRanchCoinChamp_Count[row] == 0;
        return untouched && gRanchID[row] != gRanchID[target];
    });
    if (!gRanchCombineMode) MsgBoxF::tell("RanchMix_NotHorse");
}

int Mixing::lCombineTempCoin() const {
    // The fee is flat: one ticked horse costs as much as five. Without a tick it is 0, and the
    // button shows no price.
    return lCombineSelect.ticked().empty() ? 0 : gCombineHorseCoin;
}

void Mixing::PrepareCombineHorse() {
    if (lCombineSelect.ticked().empty()) return MsgBoxF::tell("RanchMix_SelectHorse");
    if (gCoin < lCombineTempCoin()) return NewShopF::tellNoDiamonds();
    // Ids are kept rather than rows, because rows shift when the reply removes horses one after
    // another.
    gRanchCombineURRNo = lCombineSelect.idsIn(gRanchID);
    NetProcessF::startRequest("B09");
}

void Mixing::Draw_CombineHorse(int page) {
    Draw_CombineToHorse();  // first, because the list's sign that more lies below covers its edge
    lCombineSelect.draw(page);
}

void Mixing::Draw_CombineToHorse() const {
    constexpr int top = 511;
    int left = DrawSimpleDetail(TexBR_bar_w61_red, 0, top, "1", cell::number);
    left = DrawSimpleDetail(TexBR_bar_w253_red, left, top, lRanchCombineToName, cell::text);
    DrawF::DrawSimpleTexture(TexBR_bar_w496_black, left, top);
    DrawF::DrawText(TxtF::RanchMix_Confirm, {330, top, 126, 60}, Align::left);
    lCombineSelect.drawCount({460, top, 72, 60});
    const int fee = lCombineTempCoin();
    drawPriceButton(ButCombineYes, fee != 0 ? CStr(fee) : "", fee != 0, DrawZuvaNumber);
    ButCombineNo.draw();
}

void Mixing::Touch(const ControlF::Press& press) {
    lCombineSelect.touch(press);
    touchButtons(press, {&ButCombineYes, &ButCombineNo});
}

}  // namespace RanchF
