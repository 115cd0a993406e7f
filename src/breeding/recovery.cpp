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

Recovery::Recovery(MsgBoxF::Question& question)
    : ButRecoverYes{{580, 455, 78, 53}, &TexPT_btn_yes, [this] { PrepareRecoverHorse(); }, &SoundF::AudCoin},
      ButRecoverNo{{700, 455, 78, 53}, &TexPT_btn_no, [] { gRecoverMode = false; }, &SoundF::AudClose},
      ButCoinToRecover{{650, 515, 144, 53},
                       &TexMD_btn_diamond_icon,
                       [&question] { question.ask(TxtF::getMsg("Breed_ConfirmCoinToRecover"), PrepareCoinToRecover); },
                       &SoundF::AudCoin} {
    table.sorting = {&lRecover_SortNo, &gBHO_SortBy, [this](int key) { SortRecoverList(gBHO_SortBy = key); }};
    table.overRow = [this](const Cell& line) {
        if (lRecover_Select.contains(line.row)) DrawF::DrawTextureWidened(TexRH_bar_selected_light, line.area);
    };
}

void Recovery::PrepareRecoverList() {
    gRecoverToBHO_Name = gBHO_Name[selectedRow()];
    gRecoverToBHO_BornFlag = gBHO_BornFlag[selectedRow()];
    lRecover_Select.clear();
    candidates = {0};
    for (const int row : gBHO_SortNo)
        if (row != 0 && !breeds(row)) candidates.push_back(row);
    SortRecoverList(gBHO_SortBy);
    table.list.position = {};
    gRecoverMode = true;
}

void Recovery::SortRecoverList(int lSortBy) {
    lRecover_SortNo = sorted(candidates, lSortBy);
}

void Recovery::RecoverSelect(int row) {
    if (lRecover_Select.erase(row)) return;
    if (lRecover_Select.size() == mostFused) return MsgBoxF::tell("Breed_5Horse");
    lRecover_Select.insert(row);
}

std::int64_t Recovery::lRecover_TempBornFlag() const {
    std::int64_t readiness = gRecoverToBHO_BornFlag;
    for (const int row : lRecover_Select) readiness += getAddBornFlag(row);
    return std::min<std::int64_t>(readiness, ready);
}

void Recovery::PrepareRecoverHorse() {
    gRecoverFromBHO_ID = {};
    int slot = 0;
    for (const int row : candidates)
        if (lRecover_Select.contains(row)) gRecoverFromBHO_ID[++slot] = gBHO_ID[row];
    if (slot == 0) return MsgBoxF::tell("Breed_AtLeastoneRecoverHorse");
    NetProcessF::startRequest("B15");
}

void Recovery::Draw_HorseRecover(int page) {
    table.page = page;
    table.draw(int(lRecover_SortNo.size()) - 1);
    Draw_RecoverToHorse();
}

void Recovery::Draw_RecoverToHorse() const {
    constexpr int upper = 451, lower = 511;
    int left = DrawSimpleDetail(TexBR_bar_w61_red, 0, upper, "1", cell::number);
    left = DrawSimpleDetail(TexBR_bar_w253_red, left, upper, gRecoverToBHO_Name, cell::text);
    DrawF::DrawSimpleTexture(TexBR_bar_w496_black, left, upper);
    DrawF::DrawText(TxtF::Horse_BornFigure, {330, upper, 126, 60}, Align::left);
    const Area reached{460, upper, 86, 60};
    drawGround(Tone::black, reached);
    DrawNumber(CStr(lRecover_TempBornFlag()) + '%', reached, Align::centre,
               lRecover_Select.empty() ? DrawF::white : DrawF::yellow);

    drawGround(Tone::black, {0, lower, left, 60});
    DrawF::DrawSimpleTexture(TexBR_bar_w496_black, left, lower);
    DrawF::DrawText(TxtF::Horse_CoinToRecover, {330, lower, 314, 60}, Align::left);
    drawButtons({&ButRecoverYes, &ButRecoverNo});
    drawPriceButton(ButCoinToRecover, CStr(ready - gRecoverToBHO_BornFlag));
}

void Recovery::Touch(const ControlF::Press& press) {
    if (const ColumnTable::Tap tap = table.touch(press)) {
        SoundF::effect(SoundF::AudClick);
        RecoverSelect(tap.row);
    }
    touchButtons(press, {&ButRecoverYes, &ButRecoverNo, &ButCoinToRecover});
}

}  // namespace BreedF
