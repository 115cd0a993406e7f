/*
 * Draws the box that tells what a settled race has paid on the player's bets, block by block, from
 * the globals in settlement.h. Draw_BetResult sets top and total afresh, and then the pools are
 * drawn downwards. Each pool takes top as its upper edge, moves it on by the height of its picture
 * and adds its winnings to total, so the foot has to come last. The two buttons open the card of
 * that race or close the box.
 */
#include "stable/payout.h"

#include <algorithm>
#include <cmath>

#include "frame/button.h"
#include "frame/number_fonts.h"
#include "frame/textures.h"
#include "race/card/open_card.h"
#include "stable/stable.h"
#include "text/catalogue.h"
#include "world/race_cells.h"
#include "world/top_bar.h"

namespace MainScrF {
namespace {

using namespace DrawF;
using namespace PubF;
using platform::Picture;

// The columns start at y 0, because moved(0, top) brings them down to the line that is being
// drawn.
constexpr int left = 93, lineHeight = 37;
constexpr Area poolColumn{102, 0, 119, 33}, runnerColumn{228, 0, 150, 33}, dividendColumn{379, 0, 130, 33};
constexpr Area stakeColumn{512, 0, 130, 33}, returnColumn{648, 0, 130, 33};

struct Line {
    std::string runners;
    float dividend;
    int stake;
};

// The return in whole coins, rounded down. A dividend of 2.1 with a stake of 15 gives 210 * 15 /
// 100 = 31.5, so 31. With a stake of 10 it gives 21, where the unrounded float would give
// 20.999999 and floor would make 20 of it.
std::int64_t returnOf(float dividend, int stake) {
    const double hundredths = std::round(100.0 * dividend);       // rounded, because 2.1 as a float is a little less
    return ValInt64(CStr(std::floor(hundredths * stake / 100)));  // ValInt64 limits it to what a balance can be
}

// The smaller number comes first, because the order of the two horses does not count in these
// pools: 7 and 3 become "3,7". The tierce keeps the order of the finish and so does not use this.
std::string pair(int one, int other) {
    return CStr(std::min(one, other)) + ',' + CStr(std::max(one, other));
}

void money(const std::string& amount, Area column, int top) {
    DrawNumber(amount, column.moved(0, top), Align::centre, yellow);
}

struct Payout : Panel {
    void Draw() override { Draw_BetResult(); }
    bool Touch(const ControlF::Press& press) override {
        return touchButtons(press, {&ButBetResultRaceStart, &ButBetResultClose});
    }

    void Draw_BetResult();
    void drawHead() const;
    void drawPool(const std::string& name, std::initializer_list<Line> lines);
    void drawTierce();
    void drawFoot() const;

    Texture TexBE_payout_box_1 = Picture::load("BE_payout_box_1");
    Texture TexBE_payout_box_2 = Picture::load("BE_payout_box_2");
    Texture TexBE_payout_box_3 = Picture::load("BE_payout_box_3");
    Texture TexBE_payout_box_4 = Picture::load("BE_payout_box_4");
    Texture TexBE_payout_btn = Picture::load("BE_payout_btn");

    // The race is read from the globals at the tap. The panel is made with the scene, before a
    // race has been settled.
    Button ButBetResultRaceStart{
        {649, 89, 124, 44}, &TexBE_payout_btn, [] { RaceCardF::openRaceCard(gBetRaceCount, gBetRaceNo); }};
    Button ButBetResultClose{{732, 40, 60, 50}, nullptr, [] { gMainScreen = noScreen; }, &SoundF::AudClose, true};

    // The height and the winnings of the pools that have been drawn so far.
    int top = 0;
    double total = 0;
};

// Runs in every frame that shows the box. Without the reset of total, the sum would grow from
// frame to frame.
void Payout::Draw_BetResult() {
    const int first = gBetResultNo1, second = gBetResultNo2, third = gBetResultNo3;
    drawHead();
    top = 44 + heightOf(TexBE_payout_box_1);
    total = 0;
    drawPool(TxtF::Bet_Win, {{CStr(first), gBetWinPay, gBetWinBet}});
    drawPool(TxtF::Bet_Place, {{CStr(first), gBetPlacePay1, gBetPlaceBet1},
                               {CStr(second), gBetPlacePay2, gBetPlaceBet2},
                               {CStr(third), gBetPlacePay3, gBetPlaceBet3}});
    drawPool(TxtF::Bet_Q, {{pair(first, second), gBetQPay, gBetQBet}});
    drawPool(TxtF::Bet_PQ, {{pair(first, second), gBetPQPay1, gBetPQBet1},
                            {pair(first, third), gBetPQPay2, gBetPQBet2},
                            {pair(second, third), gBetPQPay3, gBetPQBet3}});
    drawTierce();
    drawFoot();
}

void Payout::drawHead() const {
    DrawSimpleTexture(TexBE_payout_box_1, left, 44);
    DrawText(TxtF::Bet_Pay, {0, 48, 876, 37});
    DrawNumber(CStr(gBetRaceNo), {101, 91, 42, 44}, Align::centre, yellow);
    Draw_RaceName(gBetGroup, gBetRaceNo, 155, 99);
    DrawSimpleTexture(RaceF::gradeIcon(gBetGroup, gBetRaceNo), 579, 95);
    ButBetResultRaceStart.draw();
    // The icon lies on the button and gets the same pressed state, so that the two react together.
    DrawButtonDown(TexPT_btn_race_img, {692, 92, 38, 36}, ButBetResultRaceStart.pressed);

    const auto heading = [](const std::string& words, Area column) {
        DrawText(words, column.moved(0, 137), Align::centre, white, 0.9f);
    };
    heading(TxtF::Bet_Type, poolColumn);
    heading(TxtF::Bet_ResultNo, runnerColumn);
    // std:: is needed here, because plain pair is the function above.
    for (const auto& [words, column] : {std::pair{&TxtF::Bet_Pay, dividendColumn},
                                        {&TxtF::Bet_Bet, stakeColumn},
                                        {&TxtF::Bet_UserGetPay, returnColumn}}) {
        DrawSimpleTexture(TexPT_Credits_icon, column.left() + 2, 137);
        heading(*words, {column.x + 32, 0, 96, 33});
    }
}

void Payout::drawPool(const std::string& name, std::initializer_list<Line> lines) {
    // A pool with one result has the low block, and one with three results the high block.
    const Texture& block = lines.size() == 1 ? TexBE_payout_box_2 : TexBE_payout_box_3;
    DrawSimpleTexture(block, left, top);
    DrawText(name, {poolColumn.x, top, poolColumn.width, heightOf(block)});
    int lineTop = top + 2;
    for (const Line& line : lines) {
        const std::int64_t won = returnOf(line.dividend, line.stake);
        DrawNumber(line.runners, runnerColumn.moved(0, lineTop));
        money(CStr(line.dividend), dividendColumn, lineTop);
        money(CStr(line.stake), stakeColumn, lineTop);
        // The column stays empty if the player had no winning stake. The return is 0 then, so
        // adding it to total does no harm.
        if (line.stake > 0) money(CStr(won), returnColumn, lineTop);
        total += static_cast<double>(won);
        lineTop += lineHeight;
    }
    top += heightOf(block);
}

// The tierce's dividend is for a whole ticket and not for each coin, so no stake is shown.
void Payout::drawTierce() {
    // The block is drawn and top moves on even if the race had no tierce, so that the foot keeps
    // its place. line is the old top plus 2.
    DrawSimpleTexture(TexBE_payout_box_2, left, top);
    const int line = std::exchange(top, top + heightOf(TexBE_payout_box_2)) + 2;
    // The stake is 1 for a winning ticket and 0 otherwise, so this adds the whole dividend or
    // nothing.
    total += static_cast<double>(returnOf(gBetTPay, gBetTBet));
    if (gBetTierceOpen != 1) return;
    DrawText(TxtF::Bet_T, poolColumn.moved(0, line));
    DrawNumber(CStr(gBetResultNo1) + ',' + CStr(gBetResultNo2) + ',' + CStr(gBetResultNo3),
               runnerColumn.moved(0, line));
    if (gBetTPay == 0)
        return DrawText(TxtF::Bet_NoBodyWinT, dividendColumn.moved(0, line), Align::centre, red, {0.9f, 0.9f, 1});
    money(CStr(gBetTPay), dividendColumn, line);
    if (gBetTBet > 0) money(CStr(gBetTPay), returnColumn, line);
}

void Payout::drawFoot() const {
    // The text has a fixed height, while the picture below it follows top. If a block picture
    // changes its height, this number has to change with it.
    constexpr int line = 509;
    DrawSimpleTexture(TexBE_payout_box_4, left, top);
    DrawText(TxtF::Bet_TotalPay, stakeColumn.moved(0, line), Align::centre, white, 0.9f);
    DrawSimpleTexture(TexPT_Credits_icon, returnColumn.left(), line);
    money(CStr(total), {returnColumn.x + 30, 0, 100, 33}, line);
    if (gBetSpecialPoint > 0)
        DrawText(TxtF::User_SpecialPoint + " +" + CStr(gBetSpecialPoint), {115, line, 300, 33}, Align::left,
                 {0, 0, 1, 1}, 0.9f);
}

}  // namespace

std::unique_ptr<Panel> makePayout() {
    return std::make_unique<Payout>();
}

}  // namespace MainScrF
