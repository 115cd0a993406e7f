/*
 * Compares the selected horse's present values with the copies that rememberHorse() took before
 * the request, and draws a row for each difference. Draw_TrainingResult() expects one call a
 * frame: it moves the blink clock on, empties the table and has the plain values drawn first, then
 * the bars. Both go through beginRow(), which hands out the next free place, so the rows close up
 * where a value has not changed.
 */
#include "training/result.h"

#include <cmath>

#include "frame/number_fonts.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "text/catalogue.h"
#include "training/trainings.h"
#include "world/horse_rules.h"
#include "world/horses.h"

namespace MainScrF {
namespace {

using namespace PubF;
using namespace TxtF;

constexpr int panelTop = 86, rowHeight = 44;

void drawBecomes(int top) {
    DrawF::DrawTextScroll(">", {144, top, 176, rowHeight}, 24, Align::centre, DrawF::yellow);
}

void drawWeight(int horse, int weight, int left, int top) {
    constexpr platform::Color tooLight{0.6f, 0.6f, 1, 1}, tooHeavy{1, 0.6f, 0.6f, 1};
    // Both limits belong to the white range: a horse exactly at either of them is drawn in white.
    const platform::Color color = weight < gHORBWeight1[horse]   ? tooLight
                                  : weight > gHORBWeight2[horse] ? tooHeavy
                                                                 : DrawF::white;
    DrawNumber(CStr(weight), {left, top, 82, rowHeight}, Align::centre, color);
}

void drawDistance(int metres, int left, int top) {
    DrawNumber(CStr(metres), {left + 2, top, 54, rowHeight});
    DrawF::DrawTextScroll(Horse_Meter, {left + 56, top, 26, rowHeight}, 20);
}

// Turns a position number into the filled part of a bar: 1 gives 12/12 = 1, 7 gives 0.5 and 13
// gives 0. The cast comes before the division, which would otherwise drop the fraction.
float alignment(const std::string& method, const std::string& places) {
    return float(13 - getRunningMethodPosNo(ValInt(Left(method, 1)), places)) / 12;
}

}  // namespace

void UpDownArrows::DrawUpDownArrow(float lNewValue, float lOldValue, int lLeft, int lTop) const {
    if (lNewValue == lOldValue) return;
    DrawF::DrawSimpleTexture(lNewValue > lOldValue ? TexMA_arrow_power_up : TexMA_arrow_power_down, lLeft, lTop + 6);
}

void TrainingResult::Draw_TrainingResult() {
    // fmod() keeps the remainder, so 990 ms plus a frame of 20 ms goes on at 10 and the blink
    // keeps its rhythm.
    lResultInterval = std::fmod(lResultInterval + gTimeElapsed, 1000.0f);
    height = 0;
    drawValues(gSelectHorseNo);
    drawBars(gSelectHorseNo);
}

int TrainingResult::beginRow(const Texture& ground, std::string_view label, float now, float before) {
    // exchange() returns the height before this row is added, so the tops are 86, 130, 174 and so
    // on.
    const int top = panelTop + std::exchange(height, height + rowHeight);
    DrawF::DrawSimpleTexture(ground, 0, top);
    // The label is narrower when an arrow is drawn beside it. Callers that leave out both values
    // get 0 and 0, thus no arrow.
    DrawF::DrawTextScroll(label, {3, top, now == before ? 138 : 120, rowHeight}, 24, Align::centre);
    arrows.DrawUpDownArrow(now, before, 123, top + 3);
    return top;
}

void TrainingResult::drawValues(int horse) {
    if (const int now = gHORAllowTrain[horse]; now != gTrain_HORAllowTrain) {
        const int top = beginRow(TexMA_table_bar5, Horse_AllowTrain, float(now), float(gTrain_HORAllowTrain));
        DrawF::DrawTextScroll(now > gTrain_HORAllowTrain ? Horse_AllowTrainUp : Horse_AllowTrainDown,
                              {144, top, 176, rowHeight}, 24, Align::centre);
    }
    if (gHORAge[horse] != gTrain_HORAge) {
        const int top = beginRow(TexMA_table_bar5, Horse_Age);
        DrawNumber(CStr(gTrain_HORAge), {144, top, 82, rowHeight});
        drawBecomes(top);
        DrawNumber(CStr(gHORAge[horse]), {238, top, 82, rowHeight});
    }
    if (const int now = gHORWeight[horse]; now != gTrain_HORWeight) {
        const int top = beginRow(TexMA_table_bar5, Horse_Weight, float(now), float(gTrain_HORWeight));
        drawWeight(horse, gTrain_HORWeight, 144, top);
        drawBecomes(top);
        drawWeight(horse, now, 238, top);
    }
    if (gHORDistance[horse] != gTrain_HORDistance) {
        const int top = beginRow(TexMA_table_bar5, Horse_CurDistance);
        drawDistance(gTrain_HORDistance, 144, top);
        drawBecomes(top);
        drawDistance(gHORDistance[horse], 238, top);
    }
    if (const std::string style = Left(gHORRunningMethod[horse], 1); style != Left(gTrain_HORRunningMethod, 1)) {
        const int top = beginRow(TexMA_table_bar5, Horse_GoodRM);
        DrawF::DrawSimpleTexture(TexMA_style_sign_bg, 180, top + 10);
        // Places 1 to 4 put the arrow at 178, 208, 238 or 268. Any other number leaves the sign
        // without an arrow.
        if (const int place = ValInt(style); place >= 1 && place <= 4)
            DrawF::DrawSimpleTexture(TexMA_style_arrow1, 148 + 30 * place, top + 8);
    }
}

void TrainingResult::drawBars(int horse) {
    const float aligned = alignment(gHORRunningMethod[horse], gHORRunningMethodPos[horse]);
    const float wasAligned = alignment(gTrain_HORRunningMethod, gTrain_HORRunningMethodPos);
    if (showsAlignment(horse) && aligned != wasAligned)
        drawGain(TexMA_power_bar5, beginRow(TexMA_table_bar8, Horse_RunningMethodPos, aligned, wasAligned), aligned,
                 wasAligned);

    // The arrow and the test for a change use `now` and `before`, while the bar's length comes
    // from the ratios. Speed and power list no ratios, so theirs default to the two values. This
    // works because members are initialized in the order of their declaration.
    struct Ability {
        std::string_view label;
        const Texture& bar;
        float now, before;
        float ratio = now, oldRatio = before;
    };
    const Ability abilities[] = {
        {Horse_Speed, TexMA_power_bar1, gHORSpeedRatio[horse], gTrain_HORSpeedRatio},
        {Horse_Power, TexMA_power_bar2, gHORPowerRatio[horse], gTrain_HORPowerRatio},
        {Horse_Starting, TexMA_power_bar3, gHORStarting[horse], gTrain_HORStarting, gHORStartingRatio[horse],
         gTrain_HORStartingRatio},
        {Horse_TurnRound, TexMA_power_bar3, gHORTurnRound[horse], gTrain_HORTurnRound, gHORTurnRoundRatio[horse],
         gTrain_HORTurnRoundRatio},
        {Horse_Control, TexMA_power_bar3, gHORControl[horse], gTrain_HORControl, gHORControlRatio[horse],
         gTrain_HORControlRatio},
    };
    for (const auto& [label, bar, now, before, ratio, oldRatio] : abilities)
        if (now != before) drawBar(bar, beginRow(TexMA_table_bar8, label, now, before), ratio, oldRatio);
}

// The part of the bar that the horse has lost blinks on and off.
void TrainingResult::drawBar(const Texture& bar, int top, float now, float before) const {
    // A bar that fell from 0.8 to 0.6 is drawn up to 0.8 for half a second and up to 0.6 for the
    // next, so the stretch between them blinks.
    if (now >= before) return drawGain(bar, top, now, before);
    DrawF::DrawSimpleTexturePartial(bar, 143, top + 2, blinkOn() ? before : now);
}

// The part of the bar that the horse has gained changes between bright and grey.
void TrainingResult::drawGain(const Texture& bar, int top, float now, float before) const {
    {
        // The inner block limits the tint to the new length. The old length is then drawn over it
        // untinted, so that just the gained stretch appears to change.
        const DrawF::Tint blink(blinkOn() ? gDefaultColor : platform::Color{0.6f, 0.6f, 0.6f, 1});
        DrawF::DrawSimpleTexturePartial(bar, 143, top + 2, now);
    }
    DrawF::DrawSimpleTexturePartial(bar, 143, top + 2, before);
}

}  // namespace MainScrF
