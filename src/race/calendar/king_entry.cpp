/*
 * Shows the contest's rules, period and fee for the selected horse and sends the entry as request
 * R07. Start_KingRegister() builds the box and fixes the fee, and Draw_KingRegister() then draws
 * it, handles its buttons and closes it in each frame.
 */
#include "race/calendar/king_entry.h"

#include <optional>

#include "boxes/offers.h"
#include "frame/button.h"
#include "frame/draw.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/price_button.h"
#include "race/calendar/king_contest.h"
#include "race/calendar/labelled_rows.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horses.h"

namespace KingRegisterF {
namespace {

using namespace PubF;
using namespace TxtF;
using DrawF::DrawText;
using DrawF::white;

// The first horse of a player takes part for free.
void getHorseKingCoin() {
    constexpr int fee = 5;
    // Starts from free, and becomes 5 as soon as one horse in the stable has an entry. How many
    // are entered makes no difference.
    gHorseKingRegisterCoin = 0;
    for (int horse = 1; horse <= gStable.rows(); ++horse)
        if (!gHORKingHorseList[horse].empty()) gHorseKingRegisterCoin = fee;
}

// With too few diamonds, the player is told so and no request is sent.
void PrepareHorseKingRegister() {
    if (gCoin < gHorseKingRegisterCoin) return NewShopF::tellNoDiamonds();
    NetProcessF::startRequest("R07");
}

struct Box {
    void draw();

    Button ButHorseKingRegister{
        {366, 450, 144, 53}, &TexMD_btn_diamond_icon, PrepareHorseKingRegister, &SoundF::AudClick};
    Button ButKingRegisterClose{{714, 57, 80, 80}, nullptr, [] { gCloseKingRegister = true; }, &SoundF::AudClose, true};
};
std::optional<Box> box;

void Box::draw() {
    using labelled::smaller;
    DrawF::Draw_Box(BoxSize::medium, Record_Horse_King);
    labelled::drawRow(Race_SeriesHorse, 145);
    DrawText(gHORName[MainScrF::gSelectHorseNo], {247, 145, 482, 60}, Align::left, white, smaller, Fit::cut);
    HorseKingF::drawPeriod(205);

    labelled::drawRow(HorseKing_Rule1, 265, 180);
    int top = 250;
    // top grows before each use, so the five lines stand at 280, 310, 340, 370 and 400.
    for (const std::string* rule :
         {&HorseKing_Rule2, &HorseKing_Rule3, &HorseKing_Rule4, &HorseKing_Rule5, &HorseKing_Rule6})
        DrawText(*rule, {247, top += 30, 482, 30}, Align::left, white, smaller);

    // The period is checked in every frame, so the button goes away when the contest closes while
    // the pop-up is open.
    const bool open = ButHorseKingRegister.shown = HorseKingF::isOpen();
    drawPriceButton(ButHorseKingRegister, CStr(open ? gHorseKingRegisterCoin : 0), open);
}

}  // namespace

void Start_KingRegister() {
    box.emplace();
    getHorseKingCoin();
    openBox("KingRegister", gShowKingRegister, gCloseKingRegister);
}

void Draw_KingRegister(float) {
    if (!gShowKingRegister || !box) return;
    box->draw();
    if (nothingAbovePopUps() && !gCloseKingRegister)
        touchButtons(ControlF::readPress(), {&box->ButHorseKingRegister, &box->ButKingRegisterClose});
    // The close button just sets a flag; the closing itself waits until the touch has been dealt
    // with.
    if (gCloseKingRegister) closeBox("KingRegister", gShowKingRegister, gCloseKingRegister);
}

}  // namespace KingRegisterF
