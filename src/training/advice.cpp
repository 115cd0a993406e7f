/*
 * Picks the single most useful piece of trainer's advice for a horse and shows it in two places: a
 * cell of the stable list and a message box offering two remedies. Both views start from
 * adviceFor, which lets racing override everything, then ranks the horse's needs and attaches a
 * remedy from one table. The box doesn't receive the advice itself: openAdviceBox stores its text
 * key in lTrainerTips, and the box looks the remedy up again from that key whenever it draws.
 */
#include "training/advice.h"

#include <algorithm>

#include "boxes/goods.h"
#include "frame/button.h"
#include "stable/stable.h"
#include "text/catalogue.h"
#include "training/trainings.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/race_entry.h"
#include "world/top_bar.h"

namespace MainScrF {
namespace {

using namespace PubF;
using namespace Training;
using platform::Picture;
using platform::Texture;

// Searched by tip in withRemedy and by text key in the box. A tip with no row here, such as aged
// or fit, has nothing to offer.
constexpr Advice remedies[] = {
    {Advice::beerForSpeed, beer, stout},
    {Advice::mintForSkills, mint, cornFlakes},
    {Advice::mintForPace, mint, oats},  // the box offers the oats; the trainer does not recommend them
    {Advice::bigCarrotForStamina, bigCarrot, oats},
    {Advice::wheatForStamina, wheat, oats},
    {Advice::honeyForWeight, honey, vitamin},
    {Advice::tired, carrot, oats},
    {Advice::tiredAndThin, carrot, oats},
    {Advice::thin, carrot, vitamin},
    {Advice::slow, gallop, stout},
    {Advice::unschooled, barrierTrial, cornFlakes},
};

Advice withRemedy(Advice::Tip tip) {
    const Advice* found = std::ranges::find(remedies, tip, &Advice::tip);
    if (found == std::end(remedies)) return {tip};
    return {tip, found->training, tip == Advice::mintForPace ? none : found->food};
}

// The minimum of the three, so one poor skill is enough to call for schooling: 90, 100 and 70 give
// 70.
float weakestSkill(int horse) {
    return std::min({gHORStarting[horse], gHORTurnRound[horse], gHORControl[horse]});
}

// The order of the tests is the priority, and the first match wins. The horse's special training
// comes before the general conditions, so a honey horse that is both thin and tired gets
// honeyForWeight, not tiredAndThin.
Advice::Tip greatestNeed(int horse) {
    constexpr int pastItsPrime = 3;
    if (horseStatus(horse) == pastItsPrime) return Advice::aged;

    const bool slow = gHORSpeedRatio[horse] != 1 || gHORPowerRatio[horse] != 1;
    const bool thin = gHORWeight[horse] < gHORBWeight1[horse];
    const bool fat = !thin && gHORWeight[horse] > gHORBWeight2[horse];
    const bool rested = gHORAllowTrain[horse] == gHORBAllowTrain[horse];
    const bool knowsItsPace = Right(gHORRunningMethod[horse], 6) == gHORBRunningMethod[horse];

    const int special = gHORSpecialTrain1[horse];
    if (special == beer && slow) return Advice::beerForSpeed;
    // A mint horse whose weakest skill is 75 gets this tip; at 76 it moves on to the pace test
    // below.
    if (special == mint && weakestSkill(horse) <= 75) return Advice::mintForSkills;
    if (special == mint && !knowsItsPace) return Advice::mintForPace;
    if (special == bigCarrot && !fat && !rested) return Advice::bigCarrotForStamina;
    if (special == wheat && !rested) return Advice::wheatForStamina;
    if (special == honey && (thin || fat)) return Advice::honeyForWeight;

    if (gHORAllowTrain[horse] <= 2) return thin ? Advice::tiredAndThin : Advice::tired;
    if (thin) return Advice::thin;
    if (slow) return Advice::slow;
    // Reached when nothing needs mending, so a horse that is entered but thin is reported as thin,
    // not entered.
    return RaceF::CheckHorseRegister(horse) ? Advice::entered : Advice::fit;
}

struct AdviceBox : Panel {
    void Draw() override { Draw_TrainingBox(); }
    bool Touch(const ControlF::Press& press) override {
        return touchButtons(press, {&ButTrainingBox[0], &ButTrainingBox[1], &ButTrainingBoxClose});
    }

    void Draw_TrainingBox();
    void Draw_TrainingBoxDetail(Button& pay, int lItemNo, int lTop) const;

    Texture TexBR_bar_w496_h120_black = Picture::load("BR_bar_w496_h120_black");
    Texture TexBR_bar_w154_h120_black = Picture::load("BR_bar_w154_h120_black");
    Texture TexTB_btn_gold_icon_big = Picture::load("TB_btn_gold_icon_big");

    int lTrainingMessageItemNo1 = none, lTrainingMessageItemNo2 = none;
    // The handlers capture this and read the item numbers when pressed, so they follow whatever
    // the last draw stored. The box must therefore stay at one address, which building it in place
    // with make_unique ensures.
    Button ButTrainingBox[2]{
        {{605, 239, 144, 53},
         &TexMD_btn_credit_icon,
         [this] { PrepareTraining(lTrainingMessageItemNo1); },
         &SoundF::AudCredits},
        {{605, 377, 144, 76},
         &TexTB_btn_gold_icon_big,
         [this] { PrepareTraining(lTrainingMessageItemNo2); },
         &SoundF::AudCoin},
    };
    Button ButTrainingBoxClose{{714, 87, 61, 50}, nullptr, [] { gMainScreen = noScreen; }, &SoundF::AudClose, true};
};

void AdviceBox::Draw_TrainingBox() {
    // Matches the full key. A key ending in "_Short" would find no row and leave both offers
    // empty.
    const Advice* found = std::ranges::find(remedies, lTrainerTips, &Advice::key);
    const Advice offer = found == std::end(remedies) ? Advice{} : *found;
    lTrainingMessageItemNo1 = offer.training;
    lTrainingMessageItemNo2 = offer.food;

    DrawF::Draw_Box(BoxSize::medium, TxtF::Training_Help);
    DrawF::DrawText(TxtF::getMsg(lTrainerTips), {116, 148, 642, 52}, Align::centre, DrawF::black);
    Draw_TrainingBoxDetail(ButTrainingBox[0], lTrainingMessageItemNo1, 206);
    Draw_TrainingBoxDetail(ButTrainingBox[1], lTrainingMessageItemNo2, 355);
}

void AdviceBox::Draw_TrainingBoxDetail(Button& pay, int lItemNo, int lTop) const {
    using DrawF::DrawText, DrawF::white, DrawF::yellow;
    DrawF::DrawSimpleTexture(TexBR_bar_w496_h120_black, {120, lTop, 480, 120});
    DrawF::DrawSimpleTexture(TexBR_bar_w154_h120_black, 600, lTop);
    pay.shown = lItemNo != none;
    // The bars are already drawn by now, so an empty offer still shows its background, without
    // icon, text or button.
    if (!pay.shown) return;
    DrawF::DrawSimpleTexture(TexMA_TrainingIcon[lItemNo], 135, lTop + 40);
    DrawText(TxtF::Training_Food[lItemNo], {190, lTop + 8, 400, 44}, Align::left, yellow);
    DrawText(TxtF::Training_Desc[lItemNo], {190, lTop + 48, 400, 64}, Align::left, white, 0.9f, Fit::wrap);
    pay.draw();

    const int* stock = foodStock(lItemNo);
    // A null stock pointer marks an item that isn't kept in stock, so its price in credits is
    // shown instead of a quantity.
    if (!stock) return DrawText(CStr(lTrainingCredits[lItemNo]), {668, lTop + 33, 67, 53}, Align::centre, yellow);
    const bool left = *stock > 0;
    const float size = left ? 1 : 0.8f;
    DrawText(left ? TxtF::Shop_StockQty : TxtF::Shop_OutofStock, {609, lTop + 24, 136, 38}, Align::centre, white, size);
    DrawText(left ? CStr(*stock) : CStr(TxtF::Shop_Buy), {609, lTop + 56, 136, 38}, Align::centre, yellow, size);
}

}  // namespace

// A fit horse whose weakest skill is 80 stays fit when asked byTheList, but otherwise is sent to a
// barrier trial. An entered or aged horse with that skill gets the trial either way, since the
// exception covers fit alone.
Advice adviceFor(int horse, Asked asked) {
    if (const int racing = RaceF::CheckisRacing(horse))
        return {racing == RaceF::racing ? Advice::racing : Advice::aboutToRace};

    const Advice advice = withRemedy(greatestNeed(horse));
    if (CheckisTraining(horse)) {
        // A horse in training keeps these two tips; any other need is replaced by what it is doing
        // now.
        if (advice.tip == Advice::fit || advice.tip == Advice::entered) return advice;
        return {onTheTrack(gHORTrain1[horse]) ? Advice::working : Advice::feeding};
    }
    const bool sentRacing = advice.tip == Advice::fit && asked == Asked::byTheList;
    if (advice.training != none || sentRacing || weakestSkill(horse) >= 100) return advice;
    return withRemedy(Advice::unschooled);
}

std::string TrainerTips(int lHorseNo, bool lMessageBox) {
    return adviceFor(lHorseNo).key() + (lMessageBox ? "" : "_Short");
}

void AdviceCell::draw(const Cell& cell, std::function<void(int row)> follow) const {
    const Advice advice = adviceFor(cell.row);
    const bool racing = advice.tip == Advice::racing;
    const bool waiting = advice.tip == Advice::entered || advice.tip == Advice::aboutToRace;
    const bool fit = advice.tip == Advice::fit;
    drawGround(racing || waiting || fit ? Tone::green : Tone::blue, cell.area);
    if (racing || waiting) drawEntry(cell, waiting);

    constexpr int buttonLeft = 290;
    const int left = cell.area.left() + buttonLeft, top = cell.area.top();
    if (racing || fit) {
        // Moving follow is fine because the two button branches exclude each other.
        cell.button(TexMA_btn_register2, buttonLeft, 4, std::move(follow));
        DrawF::DrawTextScroll(racing ? CStr(TxtF::Race_GoToRaceCard) : CStr(TxtF::Race_RegisterMessage[15]),
                              {left + 4, top, 114, 60}, 23, Align::centre, racing ? DrawF::yellow : DrawF::white);
    } else if (advice.training != none) {
        cell.button(TexMA_btn_register3, buttonLeft, 4, std::move(follow));
        // A lone training icon sits at 41, midway between the 14 and 68 used for a pair.
        DrawF::DrawSimpleTexture(TexMA_TrainingIcon[advice.training], left + (advice.food ? 14 : 41), top + 10);
        DrawF::DrawSimpleTexture(TexMA_TrainingIcon[advice.food], left + 68, top + 10);
    }
}

void AdviceCell::drawEntry(const Cell& cell, bool withDistance) const {
    const int group = gHORRegisterGroup[cell.row], race = gHORRegisterRaceNo[cell.row];
    const int left = cell.area.left() + 3, top = cell.area.top();
    drawGround(Tone::green, {left, top, 43, 60});
    drawInCell(CStr(race), {left, top, 43, 60}, cell::number);
    drawGround(Tone::green, {left + 43, top, 253, 60});
    Draw_RaceName(group, race, left + 51, top + 17);
    // The distance starts where the name bar ends, 43 + 253 = 296 from the left edge.
    if (withDistance) distance.draw(group, race, left + 296, top);
}

void openAdviceBox() {
    // Asks for the message box form, without the suffix, because the box searches by it. The tip
    // is fixed at this moment and isn't worked out again on redraw.
    lTrainerTips = TrainerTips(gSelectHorseNo, true);
    gMainScreen = adviceScreen;
}

std::unique_ptr<Panel> makeAdviceBox() {
    return std::make_unique<AdviceBox>();
}

}  // namespace MainScrF
