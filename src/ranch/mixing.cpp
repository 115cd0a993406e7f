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
      ButCombineNo{{726, 515, 78, 53}, &TexPT_btn_no, [] { gRanchCombineMode = false; }, &SoundF::AudClose} {
    table.sorting = {&lCombineSortNo, &gRanchSortBy, [this](int key) { SortCombineList(gRanchSortBy = key); }};
    table.overRow = [this](const Cell& line) {
        if (lCombineSelect.contains(line.row)) DrawF::DrawTextureWidened(TexRH_bar_selected_light, line.area);
    };
}

void Mixing::PrepareCombineHorseList() {
    const int target = selectedRow();
    lRanchCombineToName = gRanchName[target];
    lCombineSelect.clear();
    candidates = {0};
    for (const int row : gRanchSortNo) {
        const bool untouched = gRanchGrade[row] != 6 && gRanchGradePer[row] == 0 && gRanchCoinChamp_Count[row] == 0;
        if (row != 0 && untouched && gRanchID[row] != gRanchID[target]) candidates.push_back(row);
    }
    if (candidates.size() == 1) return MsgBoxF::tell("RanchMix_NotHorse");
    SortCombineList(gRanchSortBy);
    table.list.position = {};
    gRanchCombineMode = true;
}

void Mixing::SortCombineList(int lSortBy) {
    lCombineSortNo = sorted(candidates, lSortBy);
}

void Mixing::CombineHorseSelect(int row) {
    if (lCombineSelect.erase(row)) return;
    if (lCombineSelect.size() == mostMixed) return MsgBoxF::tell("RanchMix_5Horse");
    lCombineSelect.insert(row);
}

int Mixing::lCombineTempCoin() const {
    return lCombineSelect.empty() ? 0 : gCombineHorseCoin;
}

void Mixing::PrepareCombineHorse() {
    if (lCombineSelect.empty()) return MsgBoxF::tell("RanchMix_SelectHorse");
    if (gCoin < lCombineTempCoin()) return NewShopF::tellNoDiamonds();
    gRanchCombineURRNo = {};
    int slot = 0;
    for (const int row : candidates)
        if (lCombineSelect.contains(row)) gRanchCombineURRNo[++slot] = gRanchID[row];
    NetProcessF::startRequest("B09");
}

void Mixing::Draw_CombineHorse(int page) {
    table.page = page;
    table.draw(int(lCombineSortNo.size()) - 1);
    Draw_CombineToHorse();
}

void Mixing::Draw_CombineToHorse() const {
    constexpr int top = 511;
    int left = DrawSimpleDetail(TexBR_bar_w61_red, 0, top, "1", cell::number);
    left = DrawSimpleDetail(TexBR_bar_w253_red, left, top, lRanchCombineToName, cell::text);
    DrawF::DrawSimpleTexture(TexBR_bar_w496_black, left, top);
    DrawF::DrawText(TxtF::RanchMix_Confirm, {330, top, 206, 60}, Align::left);
    const int fee = lCombineTempCoin();
    drawPriceButton(ButCombineYes, fee != 0 ? CStr(fee) : "", fee != 0, DrawZuvaNumber);
    ButCombineNo.draw();
}

void Mixing::Touch(const ControlF::Press& press) {
    if (const ColumnTable::Tap tap = table.touch(press)) {
        SoundF::effect(SoundF::AudClick);
        CombineHorseSelect(tap.row);
    }
    touchButtons(press, {&ButCombineYes, &ButCombineNo});
}

}  // namespace RanchF
