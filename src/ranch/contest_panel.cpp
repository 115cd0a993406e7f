/*
 * Draws the ranking of the buying contest as a table and, on top of it, a box with the points that
 * can be earned. The column functions read the shared gBuyHorseRecord data row by row and keep
 * nothing themselves; SortBuyHorseRecord prepares that data when a reply has come. The refresh
 * button goes through Load_BuyHorseRecord, while the back button just switches gBuyHorseScreen.
 */
#include "ranch/contest_panel.h"

#include "boxes/profile_pictures.h"
#include "frame/compositing.h"
#include "frame/constants.h"
#include "ranch/buying_requests.h"
#include "ranch/contest.h"
#include "text/catalogue.h"
#include "world/account.h"

namespace BuyHorseF {
namespace {

using namespace PubF;
using namespace TxtF;

const auto isPlayer = isPlayerIn(gBuyHorseRecord_UserID);

// Rows past 100 stay without a number. The player's own row can be one of them, because rankPlayer
// may add it below a list of 100, and it still gets the portrait.
void drawRank(const Cell& cell) {
    if (cell.row <= 100) cell.number(cell.row);
    if (!isPlayer(cell.row)) return;
    FacebookF::drawPortrait(FacebookF::gFBMeID, 2, cell.area.top());
}

// A rank without a rebate stays blank. With a coin total of 0 there is no amount to show, so "20%"
// stands alone in the middle; otherwise the icon and a text such as "301  (20%)" appear.
void drawRebate(const Cell& cell) {
    if (gBuyHorseRecord_ReturnPer[cell.row] == 0) return;
    const int top = cell.area.top();
    const std::string percent = CStr(gBuyHorseRecord_ReturnPer[cell.row]) + '%';
    if (gBuyHorse_TotalCoin == 0)
        return DrawF::DrawTextScroll(percent, {300, top, 278, 60}, 23, Align::centre, DrawF::yellow);
    DrawF::DrawSimpleTexture(TexPT_Coin_icon, 355, top + 12);
    DrawF::DrawTextScroll(CStr(gBuyHorseRecord_ReturnCoin[cell.row]) + "  (" + percent + ')', {390, top, 150, 60}, 23,
                          Align::left, DrawF::yellow);
}

// The prize horse is the same for each rank that has a rebate, so its data are single values and
// not columns. A grade of 0 leaves just the picture, without stars and name.
void drawPrize(const Cell& cell) {
    if (gBuyHorseRecord_ReturnPer[cell.row] == 0 || gBuyHorseRecord_HR == 0) return;
    const int top = cell.area.top();
    DrawF::DrawSimpleTexture(getSpecialHorseTex(gBuyHorseRecord_Sex, gBuyHorseRecord_HR), 580, top + 1);
    if (gBuyHorseRecord_Grade == 0) return;
    DrawHorseStar(gBuyHorseRecord_Born, gBuyHorseRecord_Grade, 0, 620, top - 12);
    DrawF::DrawTextScroll(gBuyHorseRecord_Name, {560, top + 30, 247, 30}, 21, Align::centre, DrawF::white, Fit::cut);
}

void Draw_BuyHorseAddPoint() {
    constexpr ByVIP<int> forOne{8, 10, 12, 14, 18, 20, 22}, forAdvert{10, 14, 18, 22, 26, 30, 35};
    // Levels outside 0 to 5, negative ones included, use the last entry of both tables. Level 3
    // gets 14 points for one horse, 140 for ten and 22 for an advert.
    const int level = gUserVIP >= 0 && gUserVIP <= 5 ? gUserVIP : 6;
    const std::pair<std::string, int> rows[] = {{BuyHorse_BuyHorse, forOne[level]},
                                                {BuyHorse_BuyTenHorse, 10 * forOne[level]},
                                                {BuyHorse_AdvBuyHorse1, forAdvert[level]},
                                                {Shop_VIPUSD + " USD0.99", 1}};
    DrawF::Draw_Box(BoxSize::medium, BuyHorse_AddPointTitle);
    int top = 170;
    for (const auto& [deed, points] : rows) {
        drawGround(Tone::black, {225, top, 297, 60});
        drawGround(Tone::black, {522, top, 121, 60});
        DrawF::DrawText(deed, {240, top, 280, 60}, Align::left);
        DrawF::DrawText('+' + CStr(points), {522, top, 121, 60}, Align::centre, DrawF::yellow);
        top += 80;
    }
}

}  // namespace

// Two of the button actions capture this, so a copied panel would carry actions that still change
// the first one.
ContestPanel::ContestPanel()
    : ButBack{gLButton1, &TexPT_backButton2, [] { gBuyHorseScreen = mainScreen; }, &SoundF::AudClose},
      ButRefresh{gLButton2, &TexUG_btn_refresh, Load_BuyHorseRecord, &SoundF::AudClose},
      ButHelp{gLButton8, &TexPT_btn_help, [this] { explain(); }, &SoundF::AudClose},
      ButAddPointClose{{676, 48, 120, 100}, nullptr, [this] { lShowBuyHorseAddPoint = false; }, &SoundF::AudClose} {
    table.columns = {{"", 61, drawRank, {}, Tone::green},
                     {BuyHorse_Point, 253, gBuyHorseRecord_Point, {}, Tone::green},
                     {BuyHorse_RetrunCoin, 248, drawRebate},
                     {TexPT_Horse_icon, 248, drawPrize}};
    table.marked = isPlayer;
    table.whenEmpty = nothingYet;
    table.spareRows = 1;
}

// The box with the points follows the help text: the flag is set in the callback, not at once.
void ContestPanel::explain() {
    help.tell(getMsg("Ranch_BuyHorseRecordEvents"), [this] { lShowBuyHorseAddPoint = true; });
}

void ContestPanel::Draw_BuyHorseRecord() {
    FacebookF::PrepareFacebookPhoto();
    drawButtons({&ButBack, &ButRefresh, &ButHelp});
    DrawHeader(BuyHorse_BuyHorseRecordTitle);
    table.draw(gContest.rows());
    if (lShowBuyHorseAddPoint) Draw_BuyHorseAddPoint();
}

void ContestPanel::Touch(const ControlF::Press& press) {
    table.touch(press);
    // The close button has no picture and is not among the drawn buttons, so its state is brought
    // in line with the box here, before the press is handed out.
    ButAddPointClose.shown = lShowBuyHorseAddPoint;
    touchButtons(press, {&ButBack, &ButRefresh, &ButHelp, &ButAddPointClose});
}

}  // namespace BuyHorseF
