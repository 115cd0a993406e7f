/*
 * Runs the panel in which a horse regains its readiness, at the cost of other horses or of
 * diamonds. PrepareRecoverList copies the selected horse's name and readiness, and the drawing
 * works from these copies. The Yes button stores the ids of the ticked horses and starts B15,
 * while the diamond button asks first and starts U10 only after a confirmation.
 */
#include "breeding/recovery.h"

#include "breeding/farm_requests.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/price_button.h"
#include "frame/tell.h"

namespace BreedF {
namespace {

using namespace PubF;

std::string gRecoverToBHO_Name;
std::int64_t gRecoverToBHO_BornFlag = 0;

void PrepareCoinToRecover(bool confirmed) {
    if (confirmed) NetProcessF::startRequest("U10");
}

}  // namespace

// The buttons keep `this` and a reference to the question, so the question must outlive the panel,
// and the panel must stay where it was built.
Recovery::Recovery(MsgBoxF::Question& question)
    : ButRecoverYes{{580, 455, 78, 53}, &TexPT_btn_yes, [this] { PrepareRecoverHorse(); }, &SoundF::AudCoin},
      ButRecoverNo{{700, 455, 78, 53}, &TexPT_btn_no, [] { gRecoverMode = false; }, &SoundF::AudClose},
      ButCoinToRecover{{650, 515, 144, 53},
                       &TexMD_btn_diamond_icon,
                       [&question] { question.ask(TxtF::getMsg("Breed_ConfirmCoinToRecover"), PrepareCoinToRecover); },
                       &SoundF::AudCoin} {}

void Recovery::PrepareRecoverList() {
    gRecoverToBHO_Name = gBHO_Name[selectedRow()];
    gRecoverToBHO_BornFlag = gBHO_BornFlag[selectedRow()];
    lRecover_Select.begin([](int row) { return !breeds(row); });
    gRecoverMode = true;
}

std::int64_t Recovery::lRecover_TempBornFlag() const {
    std::int64_t readiness = gRecoverToBHO_BornFlag;
    for (const int row : lRecover_Select.ticked()) readiness += getAddBornFlag(row);
    // What the ticked horses add beyond `ready` does not show.
    return std::min<std::int64_t>(readiness, ready);
}

void Recovery::PrepareRecoverHorse() {
    // Without a tick, B15 is not started and the stored ids stay as they were.
    if (lRecover_Select.ticked().empty()) return MsgBoxF::tell("Breed_AtLeastoneRecoverHorse");
    gRecoverFromBHO_ID = lRecover_Select.idsIn(gBHO_ID);
    NetProcessF::startRequest("B15");
}

void Recovery::Draw_HorseRecover(int page) {
    Draw_RecoverToHorse();  // first, because the list's sign for more rows hangs over it
    lRecover_Select.draw(page);
}

void Recovery::Draw_RecoverToHorse() const {
    constexpr int upper = 451, lower = 511;
    // Each call returns the edge where the next bar starts. The last value also serves as the
    // width of the ground in the lower line.
    int left = DrawSimpleDetail(TexBR_bar_w61_red, 0, upper, "1", cell::number);
    left = DrawSimpleDetail(TexBR_bar_w253_red, left, upper, gRecoverToBHO_Name, cell::text);
    DrawF::DrawSimpleTexture(TexBR_bar_w496_black, left, upper);
    DrawF::DrawText(TxtF::Horse_BornFigure, {330, upper, 88, 60}, Align::left);
    const Area reached{420, upper, 86, 60};
    drawGround(Tone::black, reached);
    DrawNumber(CStr(lRecover_TempBornFlag()) + '%', reached, Align::centre,
               lRecover_Select.ticked().empty() ? DrawF::white : DrawF::yellow);
    lRecover_Select.drawCount({506, upper, 72, 60});

    drawGround(Tone::black, {0, lower, left, 60});
    DrawF::DrawSimpleTexture(TexBR_bar_w496_black, left, lower);
    DrawF::DrawText(TxtF::Horse_CoinToRecover, {330, lower, 314, 60}, Align::left);
    drawButtons({&ButRecoverYes, &ButRecoverNo});
    // The price depends on the copied readiness alone: at 30 it is `ready` minus 30, whatever is
    // ticked.
    drawPriceButton(ButCoinToRecover, CStr(ready - gRecoverToBHO_BornFlag));
}

void Recovery::Touch(const ControlF::Press& press) {
    lRecover_Select.touch(press);
    touchButtons(press, {&ButRecoverYes, &ButRecoverNo, &ButCoinToRecover});
}

}  // namespace BreedF
