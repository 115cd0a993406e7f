/*
 * Builds the table of all horses and adds the pages for advice, items and the king contest to
 * those that HorseTable already has. Draw picks the page from the chosen tab, and a press goes
 * through the table to the cell's handler. The handlers store the pressed row in gSelectHorseNo
 * before they open anything, because most of what they open is not told which horse is meant.
 */
#include "stable/horse_list.h"

#include "frame/message_box.h"
#include "frame/tell.h"
#include "frame/textures.h"
#include "race/calendar/king_contest.h"
#include "race/calendar/race_list.h"
#include "race/card/open_card.h"
#include "stable/stable.h"
#include "text/catalogue.h"
#include "training/advice.h"
#include "training/items.h"
#include "training/run.h"
#include "training/trainings.h"
#include "world/horse_columns.h"
#include "world/horse_rules.h"
#include "world/horse_table.h"
#include "world/horses.h"

namespace MainScrF {
namespace {

using namespace PubF;

// The message key that TrainerTips returns decides what opens, so these branches depend on the
// exact key names.
void followAdvice(int horse) {
    gSelectHorseNo = horse;
    const std::string advice = TrainerTips(horse, true);
    if (advice == "TrainTips21") {  // fit to race
        RaceListF::openRaceList();
    } else if (advice == "TrainTips1") {  // racing
        RaceCardF::openRaceCard(gHORRegisterRaceCount[horse], gHORRegisterRaceNo[horse]);
    } else if (CheckisTraining(horse)) {
        MsgBoxF::tell("Horse_AlreadyTraining", gHORName[horse]);
    } else {
        openAdviceBox();
    }
}

// The trainer's advice in words. It is empty if the cell already shows the race that the horse is entered in. If the
// horse has just galloped, it is the times of that gallop.
std::string adviceWords(int horse) {
    const std::string advice = TrainerTips(horse, false);
    if (advice.empty() || advice == "TrainTips1_Short" || advice == "TrainTips22_Short" ||
        advice == "TrainTips23_Short")
        return {};
    // Only a horse whose last training was a gallop with a recorded time gets past this line. A
    // time of 0 means there is none to show, and the advice text is used instead.
    if (advice != "TrainTips3_Short" || gHORTrain1[horse] != Training::gallop || gHORTrainNewTime2[horse] == 0)
        return TxtF::getMsg(advice);
    return trainingTimes(horse, Training::gallop, {});
}

TableColumn adviceColumn() {
    // The AdviceCell is made once and kept in the lambda, so drawing a row doesn't build it again.
    const auto draw = [advice = AdviceCell()](const Cell& cell) {
        advice.draw(cell, followAdvice);
        const Area beforeTheButton{cell.area.x + 8, cell.area.y + 1, 280, 58};
        DrawF::DrawTextScroll(adviceWords(cell.row), beforeTheButton, 22, Align::left, DrawF::white, Fit::wrap);
    };
    return {TxtF::Horse_TrainAdvice, 414, draw, {}, Tone::none};
}

void openHorseKing(int horse) {
    gSelectHorseNo = horse;
    HorseKingF::openForSelected();
}

// A horse with a coin championship gets an empty cell. For the others, a filled king horse list
// means entered, which changes the button and its label, but both buttons open the same page.
void drawHorseKing(const Cell& cell) {
    if (gHORCoinChamp_Count[cell.row] != 0) return;
    const bool entered = !gHORKingHorseList[cell.row].empty();
    cell.button(entered ? TexMA_btn_register4 : TexMA_btn_register2, 21, 4, openHorseKing);
    DrawF::DrawTextScroll(entered ? TxtF::Horse_WinAmount : TxtF::Race_ShortRegisterFee,
                          {cell.area.x + 27, cell.area.y - 1, 110, 60}, 22, Align::centre);
}

struct HorseList : Panel {
    HorseList() {
        auto& pages = horses.table.pages;  // already has the three pages of the first tab
        pages.push_back({adviceColumn()});
        pages.push_back({itemColumn(1), itemColumn(2), itemColumn(3), itemColumn(4)});
        pages.push_back({{TxtF::HorseKing_Short, 165, drawHorseKing}, column::meetingRecord()});
    }

    // The detail tab has pages of its own. Each other tab's number plus 2 must be the number of
    // its page, so a tab numbered 2 shows page 4, the advice. New pages must keep the order in
    // which the constructor adds them.
    void Draw() override { horses.draw(gSelectHorseList == detailTab ? gSelectHorseListDetail : gSelectHorseList + 2); }
    bool Touch(const ControlF::Press& press) override { return horses.touch(press); }

    HorseTable horses;
};

}  // namespace

std::unique_ptr<Panel> makeHorseList() {
    return std::make_unique<HorseList>();
}

}  // namespace MainScrF
