/*
 * Draws the box in which the player confirms an entry, and sends R01 on agreement. The stored
 * advice doubles as the open state: open() sets it and close() puts noReason back. Race, group and
 * meeting come from the shared gSelect values, which must stay unchanged while the box is open.
 * confirm() relies on CheckRegisterValid to explain a failure, and closeWhenTooLate() shuts the
 * box when entries end.
 */
#include "race/calendar/entry_dialog.h"

#include "boxes/buy_item.h"
#include "frame/column_table.h"
#include "frame/message_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/textures.h"
#include "race/calendar/labelled_rows.h"
#include "text/catalogue.h"
#include "world/horses.h"
#include "world/race_calendar.h"
#include "world/race_entry.h"
#include "world/top_bar.h"

namespace RaceListF {
namespace {

using namespace labelled;
using namespace PubF;
using namespace RaceF;
using namespace TxtF;
using DrawF::DrawText;
using DrawF::white;
using DrawF::yellow;

// Carriage returns in the message texts would start new lines and overrun the area, so they are
// taken out.
void drawLine(const std::string& text, int top, int height, platform::Color color) {
    DrawText(replaceAll(text, "\r", ""), {247, top, 482, height}, Align::left, color, smaller);
}

// `label` is the left edge of the label column, so the same offsets serve the left and the right
// half of a row.
void drawAmount(const platform::Texture& icon, int amount, int label, int top) {
    DrawF::DrawSimpleTexture(icon, label + 107, top + 13);
    DrawText(CStr(amount), {label + 147, top, 100, 60}, Align::left, yellow, smaller);
}

// For a weight-for-age race the set figure is shown as it is. For the others the weight is worked
// out for the selected horse, which needs at least one horse in the stable.
std::string weightText() {
    const int set = gRaceWT[gSelectGroup][gSelectRacNo];
    if (set == weightForAge) return RaceList_WT126 + ' ' + CStr(set) + Pub_lbs;
    if (gStable.rows() == 0) return {};
    const int carried = CalHorseWT(MainScrF::gSelectHorseNo, set, gRaceClass[gSelectGroup][gSelectRacNo]);
    return RaceList_NormalWT + " - " + RaceList_HorseWT1 + ' ' + CStr(carried) + ' ' + RaceList_HorseWT2;
}

// Draws two lines of advice, and the two trainings or foods that help.
void drawRemedies(const std::string& trouble, const std::string& more, int first, int second) {
    // Four lines of 28 from 389 end at 501, inside the advice row, which runs from 386 to 506.
    drawLine(trouble, 389, 28, yellow);
    drawLine(more, 417, 28, yellow);
    drawLine(Training_Food[first] + '-' + Training_Desc[first], 445, 28, white);
    drawLine(Training_Food[second] + '-' + Training_Desc[second], 473, 28, white);
}

}  // namespace

// The lambdas hold `this`, which is why the class forbids copying. The confirm button starts
// without a picture, because drawRace() picks one on every draw.
EntryDialog::EntryDialog()
    : ButRegisterRaceConfirm{{602, 149, 122, 53}, nullptr, [this] { confirm(); }, &SoundF::AudClick},
      ButRegisterRaceClose{{714, 47, 80, 80}, nullptr, [this] { close(); }, &SoundF::AudClick, true} {}

// If a check fails, the box stays open, so the player can buy what is missing and confirm again.
void EntryDialog::confirm() {
    if (!CheckRegisterValid()) return;
    close();
    NetProcessF::startRequest("R01");
}

// Also removes the action point question and the purchase box, which could otherwise outlast the
// entry they were for. close() makes isOpen() false, so the next call returns early and the reason
// is told once.
void EntryDialog::closeWhenTooLate() {
    if (!isOpen() || !CheckRegisterStop(gSelectRacCount, gSelectRacNo)) return;
    withdrawOffer();
    if (BuyItemF::gShowBuyItem) BuyItemF::gCloseBuyItem = true;
    close();
    tellReason(entryClosed, 0);
}

void EntryDialog::Draw_RegisterRace() {
    const int fee = getRegisterCredits(gSelectRacCount, gSelectGroup, gSelectRacNo);
    // The title is the label for `recommended` whatever the advice is; the advice itself stands in
    // the bottom row.
    DrawF::Draw_Box(BoxSize::medium, Race_RegisterMessage[recommended]);
    drawRace(fee);

    drawRow(Race_WT, 206);
    drawLine(weightText(), 206, 60, white);

    drawRow(Race_RegisterFee, 266);
    drawAmount(TexPT_Credits_icon, fee, leftLabel, 266);
    drawLabel(RaceList_ActionPoint, rightLabel, 266);
    drawAmount(TexPT_ActionPoint_icon, gRaceActionPoint[gSelectGroup][gSelectRacNo], rightLabel, 266);

    drawRow(Pub_Win + Pub_Prize, 326);
    drawAmount(TexPT_Credits_icon, getRaceFirstPrize(gSelectRacCount, gSelectGroup, gSelectRacNo), leftLabel, 326);
    drawLabel(Pub_Second + Pub_Prize, rightLabel, 326);
    drawAmount(TexPT_Credits_icon, getRaceSecondPrize(gSelectRacCount, gSelectGroup, gSelectRacNo), rightLabel, 326);

    // Twice the usual height, for two lines of 60 or four of 28.
    drawRow(RaceList_TrainerAdvice2, 386, 120);
    drawAdvice();
}

void EntryDialog::drawRace(int fee) {
    constexpr int top = 146;
    // The cells touch: 140 + 43 = 183, 183 + 253 = 436, and 436 + 61 = 497, where the distance
    // cell begins. A change to one width moves all that follow.
    const Area number{140, top, 43, 60}, name{183, top, 253, 60}, grade{436, top, 61, 60};
    for (const Area& area : {number, name, grade}) drawGround(Tone::green, area);
    DrawNumber(CStr(gSelectRacNo), number);
    Draw_RaceName(gSelectGroup, gSelectRacNo, 191, 163);
    DrawF::DrawTextureCentred(gradeIcon(gSelectGroup, gSelectRacNo), grade);
    drawGround(Tone::black, {589, top, 146, 60});
    distance.draw(gSelectGroup, gSelectRacNo, 497, top);

    // Chosen on each draw, since the fee depends on the race. An entry without a fee gets a plain
    // button with a label instead of an amount.
    ButRegisterRaceConfirm.picture = fee != 0 ? &TexMD_btn_credit_icon_w122 : &TexMA_btn_register3;
    ButRegisterRaceConfirm.draw();
    if (fee != 0) {
        DrawText(CStr(fee), {662, 149, 48, 53}, Align::centre, yellow);
    } else {
        DrawText(Race_ShortRegisterFee, ButRegisterRaceConfirm.area);
    }
}

// Handles the three troubles that advice() can report; whatever else is stored falls to the last
// branch and reads as a recommendation.
void EntryDialog::drawAdvice() const {
    // Indexes into Training_Food and Training_Desc, which must keep their order.
    constexpr int grazing = 6, shortGallop = 8, longGallop = 9, oats = 15;
    const int horse = MainScrF::gSelectHorseNo, metres = gRaceDistance[gSelectGroup][gSelectRacNo];
    if (lRegisterMessageNo == wrongDistance) {
        const std::string trouble = getMsg("Register_Message12_1", CStr(metres));
        // Beyond the horse's own limits no training is suggested. With limits of 1200 and 1800, a
        // race over 2000 gets the bare message, and one over 1600 gets the two gallops as well.
        if (metres < gHORMinDistance[horse] || metres > gHORMaxDistance[horse])
            return drawLine(trouble, 386, 60, yellow);
        drawRemedies(trouble, getMsg("Register_Message12_2"), shortGallop, longGallop);
    } else if (lRegisterMessageNo == veryTired) {
        drawRemedies(getMsg("Register_Message13_1"), getMsg("Register_Message13_2"), grazing, oats);
    } else if (lRegisterMessageNo == carriesTopWeight) {
        drawLine(getMsg("Register_Message14_1"), 386, 60, yellow);
        drawLine(getMsg("Register_Message14_2"), 446, 60, yellow);
    } else {
        drawLine(getMsg("Register_Message15"), 386, 60, yellow);
    }
}

}  // namespace RaceListF
