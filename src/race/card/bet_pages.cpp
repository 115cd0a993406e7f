/*
 * Supplies the betting side of the race card: the columns for each page of bets, the buttons, tabs
 * and panel around the table, and the custom box for bets on several pairs. The page in
 * lRaceCardBetPage decides what is drawn, lRaceCardBetQ1 holds the banker that each pair is built
 * on, and lBetOpen turns stakes on and off. draw and touch both call showButtons first, so that
 * what can be touched matches what is seen. The buttons keep pointers to pictures and to this
 * object, which must therefore stay in place.
 */
#include "race/card/bet_pages.h"

#include "frame/number_fonts.h"
#include "frame/session.h"
#include "race/card/card.h"
#include "race/card/odds.h"
#include "race/card/runner_columns.h"
#include "text/catalogue.h"
#include "world/runner_pictures.h"
#include "world/runners.h"

namespace RaceCardF {
namespace {

using namespace DrawF;
using namespace PubF;
using namespace SoundF;

// The area of a button in a cell, measured from the cell's corner.
Area inRow(int left, int width) {
    // Rows have two heights. In one of 60 the button is 53 high and starts 3 down, which leaves 4
    // below it.
    return {left, 3, width, gHeight == 60 ? 53 : 35};
}
// A cell's button takes an area measured from the cell, but the plain drawing functions need one
// on the screen. This converts the first into the second.
Area placed(const Cell& at, Area inCell) {
    return inCell.moved(at.area.left(), at.area.top());
}
void drawBall(const Cell& at, int left, int runner) {
    Draw_HorseNo(at.area.left() + left, at.area.top() + (gHeight == 60 ? 13 : 5), runner, false);
}

// A plate of the panel: a caption, and a number in the field below it.
void drawPlate(int top, std::string_view caption, std::int64_t number, Font font = {}) {
    DrawText(caption, {700, top + 11, 86, 30}, Align::centre, white, font);
    DrawNumber(CStr(number), {701, top + 46, 84, 31}, Align::centre, yellow);
}

}  // namespace

BetPages::BetPages() {
    // The pictures are matched to their members by position. Win and place stop after two, because
    // bankers and the custom box exist only for the pair pools.
    pictures[win] = {load("BE_bet_1_btn_1"), load("BE_bet_1_btn_1_f")};
    pictures[place] = {load("BE_bet_1_btn_2"), load("BE_bet_1_btn_2_f")};
    pictures[quinella] = {load("BE_bet_2a_btn_2"), load("BE_bet_2a_btn_f"), load("BE_bet_2a_btn_1"),
                          load("BE_bet_1_q_btn"),  load("BE_btn_multiple"), load("BE_btn_multiple_bet")};
    pictures[quinellaPlace] = {load("BE_bet_2b_btn_2"),      load("BE_bet_2b_btn_f"),   load("BE_bet_2b_btn_1"),
                               load("BE_bet_1_box_set_btn"), load("BE_btn_multiple_2"), load("BE_btn_multiple_bet_2")};

    // Tab i opens page i + 1, and the tabs stand 90 apart, at 80, 170, 260 and 350.
    for (int i = 0; i < 4; ++i)
        ButBetPage[i] = {{814, 80 + 90 * i, 57, 71}, &tabs[i], [this, i] { lRaceCardBetPage = i + 1; }, &AudClick};
    ButConfirmBet = {{693, 80, 100, 84}, &TexBE_bet_1_confirm_btn, [this] { Prepare_Bet(); }};
    ButCancelBet = {{693, 163, 100, 84}, &TexBE_bet_1_btn, [this] { ReduceBetHistory(); }};
    // Opening the box resets the stake shown but keeps the ticks of the runners. The picture is
    // empty here because it depends on the pair pool; showButtons sets it.
    ButBetMix = {{693, 320, 100, 84}, nullptr, [this] {
                     lSelectMultiCredits = 0;
                     gRaceCardScreen = customBox;
                 }};
    ButBetUnit = {{693, 403, 100, 84}, &TexBE_bet_1_change_bet_btn, nextStakeUnit, &AudCredits};
    ButWinFull = {{488, 52, 52, 32}, &pictures[win].all, [this] { BetFullCredits(win); }, &AudCredits};
    ButPlaceFull = {{634, 52, 52, 32}, &pictures[place].all, [this] { BetFullCredits(place); }, &AudCredits};
    // The pool is asked for at the touch, not now, so one button serves both pair pages.
    ButQFull = {{629, 52, 52, 32}, nullptr, [this] { BetFullCredits(pairPool()); }, &AudCredits};

    // Four to a line: i = 5 is runner 6, in the second column of the second line, at 619 + 85 =
    // 704 and 200 + 71 = 271.
    for (int i = 0; i < RaceF::gNoofRacingHorse; ++i)
        ButMultiBetNo[i] = {{619 + 85 * (i % 4), 200 + 71 * (i / 4), 58, 58}, nullptr, [this, i] {
                                lSelectMultiBet[i + 1] = !lSelectMultiBet[i + 1];
                            }};
    ButMultiBet = {{704, 415, 146, 53}, nullptr, [this] { BetMultiCredits(pairPool()); }, &AudCredits};
    ButMultiBetClose = {{900, 109, 80, 80}, nullptr, [] { gRaceCardScreen = noBox; }, &AudClose, true};
}

bool BetPages::tierceOpen() const {
    return lBetOpen && RaceF::gRaceTierceOpen == 1;
}

// ---- In the table

std::vector<TableColumn> BetPages::columns(int page) {
    // The cells are drawn long after this method has returned, so the pool is captured by value.
    // The row of the table is the runner's number.
    const auto single = [this](Pool pool) {
        return TableColumn{"", 146, [this, pool](const Cell& at) { drawStake(at, {pool, at.row}, 5); }};
    };
    const auto finish = [this](const std::string& heading, int number) {
        return TableColumn{heading, 97, [this, number](const Cell& at) { drawTiercePlace(at, number); }};
    };
    const TableColumn winOdds{TxtF::Bet_Win, 52, [](const Cell& at) {
                                  const bool hot = RaceF::isFavourite({win, at.row});
                                  at.text(CStr(RaceF::gRAC_BetWin[at.row]), hot ? cell::redNumber : cell::number);
                              }};
    if (page == winAndPlacePage) return {silksColumn(), single(win), single(place)};
    if (page == tiercePage) return {winOdds, finish(TxtF::BetT1, 1), finish(TxtF::BetT2, 2), finish(TxtF::BetT3, 3)};
    // Any other page is a pair page: the left column picks the banker, the right one bets on it
    // with the runner of the row.
    return {winOdds,
            {TxtF::Bet_Q1, 61, [this](const Cell& at) { drawBanker(at); }, {}, Tone::green},
            {"", 227, [this](const Cell& at) { drawPair(at); }}};
}

// The button of a selection, with its odds and what the player has on it.
void BetPages::drawStake(const Cell& at, Selection on, int left) {
    const Texture& picture = pictures[on.pool].stake;
    const Area button = inRow(left, widthOf(picture));
    // While bets are closed a dark picture takes the button's place, so there is nothing to touch,
    // but odds and stakes are still drawn over it.
    if (lBetOpen) {
        at.button(
            picture, button, [this, on](int) { BetCredits(on); }, &AudCredits);
    } else {
        DrawSimpleTexture(on.second == 0 ? TexBE_bet_1_btn_1_dark : TexBE_bet_2_btn_2_dark, placed(at, button));
    }
    // A favourite's odds are white for the first 300 ms of each second and red for the rest. The
    // others stay black.
    const bool flashes = lHotBetShrinkInterval <= 300;
    const Color lHotBetColor = flashes ? white : red;
    const auto drawOdds = [&](int right, int down, Color color) {
        DrawTextScroll(CStr(RaceF::oddsOf(on)), {at.area.right() - 137 + right, at.area.y + down, 73, at.area.height},
                       {25, 1}, Align::centre, color, Fit::cut);
    };
    const bool hot = RaceF::isFavourite(on);
    if (hot && flashes) {  // white without a rim is lost on the pale button
        for (const int right : {-1, 1})
            for (const int down : {-1, 1}) drawOdds(right, down, black);
    }
    // Drawn after the black copies, which are shifted by one to each corner and would otherwise
    // cover it.
    drawOdds(0, 0, hot ? lHotBetColor : black);
    if (stakeOn(on) > 0)
        DrawNumber(CStr(stakeOn(on)), {at.area.right() - 48, at.area.y, 37, at.area.height}, Align::centre, yellow);
}

void BetPages::drawBanker(const Cell& at) {
    const Area button = inRow(5, 53);
    // Does not depend on lBetOpen: the banker can be changed after betting has closed, to see the
    // odds of other pairs. The light or dark picture is drawn over the button to show the choice.
    at.button(pictures[pairPool()].banker, button, [this](int runner) { lRaceCardBetQ1 = runner; });
    if (at.row == lRaceCardBetQ1) {
        DrawTextureShrink(TexBE_bet_2_btn_1_light, placed(at, button), {1, 2});
    } else {
        DrawSimpleTexture(TexBE_bet_2_btn_1_dark, placed(at, button));
    }
    drawBall(at, 16, at.row);
}

void BetPages::drawPair(const Cell& at) {
    // A runner makes no pair with itself, so the banker's own row stays empty.
    if (at.row == lRaceCardBetQ1) return;
    drawStake(at, pairOf(pairPool(), lRaceCardBetQ1, at.row), 3);
    drawBall(at, 13, lRaceCardBetQ1);
    drawBall(at, 48, at.row);
}

// A confirmed choice has a tick and can no longer be touched; a pending one has a tick but keeps
// its button. Mind the order of arguments: BetT takes the runner first, the two lookups take the
// finish first.
void BetPages::drawTiercePlace(const Cell& at, int finish) {
    const Area button = inRow(5, widthOf(TexBE_bet_bar_4));
    const bool confirmed = confirmedTierce(finish, at.row) != 0;
    if (tierceOpen() && !confirmed) {
        at.button(TexBE_bet_bar_4, button, [this, finish](int runner) { BetT(runner, finish); });
    } else {
        DrawSimpleTexture(tierceOpen() ? TexBE_bet_bar_4 : TexBE_bet_bar_4_dark, placed(at, button));
    }
    if (confirmed || pendingTierce(finish, at.row) != 0)
        DrawSimpleTexture(TexBE_bet_bar_4_tick, placed(at, inRow(34, widthOf(TexBE_bet_bar_4_tick))));
}

// ---- Around it

void BetPages::showButtons() {
    const PoolPictures& pairs = pictures[pairPool()];
    // A closed tierce darkens its tab, but the page can still be opened.
    ButBetPage[3].picture = tierceOpen() ? &tabs[3] : &TexBE_bet_btn_dark;
    ButCancelBet.shown = !gBetHistory.empty();
    // The confirm button stays while requests are unanswered, even with nothing left to cancel. It
    // reads the flag set on the line above, so the order matters.
    ButConfirmBet.shown = ButCancelBet.shown || gBetRequest.unanswered();
    ButBetUnit.shown = lBetOpen && lRaceCardBetPage != tiercePage;
    ButWinFull.shown = ButPlaceFull.shown = lBetOpen && lRaceCardBetPage == winAndPlacePage;
    ButQFull.shown = ButBetMix.shown = lBetOpen && pairPage();
    // One set of buttons serves both pair pools, so their pictures are set anew here each time.
    ButQFull.picture = &pairs.all;
    ButBetMix.picture = &pairs.custom;
    ButMultiBet.picture = &pairs.customStake;
    for (Button& number : ButMultiBetNo) number.picture = &pairs.number;
}

void BetPages::draw() {
    lHotBetShrinkInterval += gTimeElapsed;
    // Starts the second again; drawStake reads this counter for the flashing odds.
    if (lHotBetShrinkInterval >= 1000) lHotBetShrinkInterval = 0;
    showButtons();
    DrawSimpleTexture(TexRA_bar_top_bet_bar, 526, 0);
    DrawText("BET", {528, 5, 54, 30}, Align::centre, yellow, 0.9f);
    DrawNumber(CStr(gBetTotalCredits), {583, 6, 165, 30}, Align::centre, yellow);
    drawHeadings();
    drawTabs();
    drawPanel();
}

// Draws the headings that have a button for a bet on the whole column.
void BetPages::drawHeadings() {
    const auto heading = [&](const std::string& pool, int left, const Button& all) {
        // The caption fills the space up to 2 before the button: for win it starts at 396 + 8 =
        // 404 and is 488 - 396 - 10 = 82 wide, so it ends at 486.
        DrawText(pool, {left + 8, 45, all.area.left() - left - 10, 46}, Align::left, white, 0.9f);
        lBetOpen ? all.draw() : DrawSimpleTexture(TexBE_bet_1_btn_1_f_dark, all.area);
    };
    if (pairPage()) heading(pairPool() == quinella ? TxtF::Bet_Q2 : TxtF::Bet_PQ2, 457, ButQFull);
    if (lRaceCardBetPage != winAndPlacePage) return;
    heading(TxtF::Bet_Win, 396, ButWinFull);
    heading(TxtF::Bet_Place, 542, ButPlaceFull);
}

void BetPages::drawTabs() {
    for (const Button& tab : ButBetPage) tab.draw();
    // Pages count from 1 and tabs from 0. The light is drawn after the tabs, so that it lies on
    // top of the chosen one.
    DrawSimpleTexture(TexMA_memu_table_btn_light, ButBetPage[lRaceCardBetPage - 1].area);
    if (tierceOpen()) DrawTextureShrink(TexBE_bet_btn_light, 814, 350, {1, 3});
    const auto label = [](std::string_view words, int top, int height, float size = 0.8f) {
        DrawText(words, {818, top, 49, height}, Align::centre, white, size);
    };
    label(TxtF::Bet_Win, 85, 35);
    label(TxtF::Bet_Place, 111, 35);
    label(TxtF::Bet_Q, 170, 71);
    // In Chinese the name of this pool is put together from two labels, one above the other.
    if (chineseText()) {
        label(TxtF::Bet_Place, 267, 35);
        label("Q", 289, 35);
    } else {
        label(TxtF::Bet_PQ, 260, 71);
    }
    label(TxtF::Bet_TRIO, 350, 71, chineseText() ? 0.7f : 0.8f);
}

void BetPages::drawPanel() {
    drawButtons({&ButConfirmBet, &ButCancelBet, &ButBetMix, &ButBetUnit});
    if (ButConfirmBet.shown) {
        DrawText(TxtF::Bet_ConfirmBet1, {701, 91, 84, 30});
        DrawText(TxtF::Bet_ConfirmBet2, {699, 122, 88, 30});
        // Counts the bets in the history together with the requests still unanswered: 2 and 1 show
        // 3.
        DrawQty(static_cast<int>(gBetHistory.size()) + gBetRequest.unanswered(), 683, 70);
    }
    if (ButCancelBet.shown) {
        DrawText(TxtF::Bet_CancelBet1, {701, 174, 84, 30});
        DrawText(TxtF::Bet_CancelBet2, {699, 205, 88, 30});
    }
    if (ButBetMix.shown) DrawText(TxtF::Bet_QMix, {701, 330, 84, 62});
    if (ButBetUnit.shown) {
        drawPlate(403, TxtF::Bet_ChangeUnit, gBetCreditUnit);
        DrawSimpleTexture(TexBE_bet_btn_dark1, 693, 489);
        drawPlate(489, TxtF::Bet_MaxBet, gMaxBet, 0.9f);
    }
    // The tierce page has no button for the stake unit, so its own plates can use the same places,
    // at 403 and 489.
    if (lRaceCardBetPage != tiercePage) return;
    if (tierceOpen()) {
        DrawSimpleTexture(TexBE_bet_jackpot, 693, 320);
        drawPlate(320, "", RaceF::gRaceTierceJackpot);
    }
    DrawSimpleTexture(TexBE_bet_tierce, 693, 403);
    drawPlate(403, "", gTotalBetT);
    // The Japanese caption is wrapped in a smaller font, while the others are shrunk to fit.
    const bool twoLines = gLang == kJapanese;
    DrawText(TxtF::BetTotalTBet, {700, 408, 86, 40}, Align::centre, white, twoLines ? Font{0.76f, 0.62f} : Font{},
             twoLines ? Fit::wrap : Fit::shrink);
    DrawSimpleTexture(TexBE_bet_btn_dark1, 693, 489);
    drawPlate(489, TxtF::Bet_EachBet, tierceStake, 0.9f);
}

bool BetPages::touch(const ControlF::Press& press) {
    // The state may have changed since the last frame, so the buttons are settled again before the
    // touch is tested.
    showButtons();
    return touchButtons(press, {&ButBetPage[0], &ButBetPage[1], &ButBetPage[2], &ButBetPage[3], &ButConfirmBet,
                                &ButCancelBet, &ButBetMix, &ButBetUnit, &ButWinFull, &ButPlaceFull, &ButQFull});
}

// ---- The custom box: a bet on every pair of the ticked runners

void BetPages::Draw_MultiBet() {
    DrawSimpleTexture(TexBX_Box4, 600, 146);
    DrawText(TxtF::Bet_QMix, {608, 154, 340, 38});
    // The runner's number is counted along with the buttons and raised only in the last call of
    // the loop, after the tick has been looked up with it.
    for (int runner = 1; const Button& number : ButMultiBetNo) {
        number.draw();
        if (lSelectMultiBet[runner]) DrawSimpleTexture(TexBE_btn_multiple_light, number.area);
        Draw_HorseNo(number.area.left() + 13, number.area.top() + 12, runner++, false);
    }
    ButMultiBet.draw();
    DrawNumber(CStr(lSelectMultiCredits), {789, 415, 53, 53}, Align::centre, yellow);
}

void BetPages::touchMultiBet(const ControlF::Press& press) {
    // The close button is only touched, never drawn by Draw_MultiBet, and has no picture. The list
    // holds pointers to the members, so a touch acts on the buttons themselves.
    std::vector<Button*> buttons{&ButMultiBet, &ButMultiBetClose};
    for (Button& number : ButMultiBetNo) buttons.push_back(&number);
    touchButtons(press, buttons);
}

}  // namespace RaceCardF
