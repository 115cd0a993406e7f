/*
 * Turns a runner's abilities into lit segments. On the card, a value goes from abilityOf through
 * segmentsOf, which scales it to 0 to 10, to drawSegments, which paints label and bar. The
 * stable's horse skips the scaling, because its missing bars are already given as digits. All bars
 * share one blink timer, which moves on with each DrawBar call.
 */
#include "zuva/ability_bars.h"

#include <algorithm>

#include "frame/draw.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "race/engine/whole.h"
#include "text/catalogue.h"
#include "world/runners.h"
#include "zuva/championship.h"
#include "zuva/levels/level_update.h"
#include "zuva/levels/running_styles.h"

namespace ZuvaRaceCardF {
namespace {

using namespace PubF;
using namespace RaceF;

constexpr std::array kAbilities{kSpeed, kPower, kStarting, kTurnRound, kControl};

}  // namespace

// The enum's value is the position of the digit, counted from 1: in "02000", power lacks two bars.
int missingBars(std::string_view reduced, Ability ability) {
    return ValInt(Mid(reduced, ability, 1));
}

void drawSegments(Ability ability, int left, int top, int segments) {
    const std::array labels{&TxtF::Horse_Speed, &TxtF::Horse_Power, &TxtF::Horse_Starting, &TxtF::Horse_TurnRound,
                            &TxtF::Horse_Control};
    const platform::Texture& segment = ability == kSpeed   ? TexZRC_tv_box_bar_power_blue
                                       : ability == kPower ? TexZRC_tv_box_bar_power_red
                                                           : TexZRC_tv_box_bar_power_green;
    DrawF::DrawSimpleTexture(TexZRC_tv_box_bar, left, top);
    DrawF::DrawText(*labels[ability - 1], {left + 4, top, 120, 33}, Align::centre, DrawF::white, 0.9f);
    for (int i = 0; i < std::min(segments, kSegments); ++i) DrawF::DrawSimpleTexture(segment, left + 130 + 23 * i, top);
}

// Speed is the sum of both speeds, so segmentsOf has to compare it with the sum of both maxima.
float abilityOf(Ability lType, int horse) {
    switch (lType) {
        case kSpeed:
            return float(gRAC_HOR_Default_MinSpeed[horse]) + float(gRAC_HOR_Default_MaxSpeed[horse]);
        case kPower:
            return topPowerOf(gRAC_HOR_Default_TopSpeed[horse]);
        case kStarting:
            return gRAC_HOR_Default_Starting[horse];
        case kTurnRound:
            return gRAC_HOR_Default_TurnRound[horse];
        default:
            return gRAC_HOR_Default_Control[horse];
    }
}

int segmentsOf(Ability lType, float lValue, std::string_view lRunningMethod) {
    using namespace ZuvaMainF;
    // A value of 50 or less gives no segment and 100 gives ten; 90 gives (90 - 50) / 5 = 8.
    float segments = (lValue - 50) / 5;
    // A sum equal to both maxima fills the bar. With a gRacAddSpeedFlag of 2, a sum 6 lower gives
    // 10 - 6 / 2 = 7. The lower limit of 1 prevents a division by zero.
    if (lType == kSpeed)
        segments = kSegments - (gRacMaxMinSpeed + gRacMaxMaxSpeed - lValue) / std::max(gRacAddSpeedFlag, 1);
    if (lType == kPower) segments = kSegments + (lValue - kRunningStyles[styleDigit(lRunningMethod)].topPower) / 3;
    return std::clamp(whole(segments), 0, kSegments);
}

void DrawBar(Ability lType, int lLeft, int lTop, float lValue, std::string_view lRunningMethod, int lZuvaRaceRetry) {
    gDrawBarInterval += gTimeElapsed;
    if (gDrawBarInterval >= 2000) {
        gDrawBarInterval -= 2000;
        gDrawBarShrinkOn = !gDrawBarShrinkOn;
    }
    // The boost comes on top of the clamped value, so drawSegments cuts the total again: 8
    // segments and 3 retries blink between 8 and 10.
    const int boost = gDrawBarShrinkOn ? std::clamp(lZuvaRaceRetry, 0, kSegments) : 0;
    drawSegments(lType, lLeft, lTop, segmentsOf(lType, lValue, lRunningMethod) + boost);
}

void drawBars(int horse, int left, int top, int retries) {
    for (const Ability ability : kAbilities)
        DrawBar(ability, left, top + 34 * (ability - 1), abilityOf(ability, horse), gRAC_HOR_RunningMethod[horse],
                retries);
}

void DrawBar_MyHorse() {
    const std::string& missing = RunV.gRacHORZuvaReduceFlag[gSelectZuvaChampHorse];
    for (const Ability ability : kAbilities)
        drawSegments(ability, 415, 382 + 34 * (ability - 1), kSegments - missingBars(missing, ability));
}

}  // namespace ZuvaRaceCardF
