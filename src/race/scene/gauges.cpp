/*
 * Draws the ridden horse's instruments from the race state, frame by frame. Levels are shares of a
 * bar, and the shown values glide towards them. The order within Draw_SpeedPowerbar() matters:
 * drawSpeed() sets the speed level and drawPaceBand() the edges of the right pace, and
 * warnOfPace() then compares them. The pace band and its warning end at the home straight, while
 * the top power appears 100 m before it.
 */
#include "race/scene/gauges.h"

#include "frame/number_fonts.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "race/engine/course.h"
#include "race/engine/easing.h"
#include "race/engine/hooks.h"
#include "race/engine/pace_help.h"
#include "race/engine/race_clock.h"
#include "race/engine/whole.h"
#include "race/scene/whip_rhythm.h"
#include "text/catalogue.h"
#include "zuva/levels/missions.h"

namespace MainF {
namespace {

using namespace DrawF;

// A reference, so that it follows the race state when another horse is ridden.
const int& ridden = RunV.gRacUserControlHorse;
constexpr int barLeft = 67, barTop = 100;
constexpr Color green{0, 1, 0, 1};

float shareOfSpeedBar(float speed) {
    constexpr int slowest = 490;
    // The bar runs from 490 to the horse's top speed. With a top speed of 690, a speed of 590
    // gives 0.5. Slower than 490 gives a negative share, which follow() clamps for display.
    const int range = RunV.gRacHORMaxSpeed[ridden] - slowest;
    return range > 0 ? (speed - slowest) / range : 0;
}

void follow(float& shown, float level, float perSecond) {
    shown = std::clamp(RunF::approach(shown, level, perSecond, PubF::gTimeElapsed), 0.0f, 1.0f);
}

// True for 200 ms, then false for as long.
bool blink(float& time) {
    time += PubF::gTimeElapsed;
    return int(time / 200) % 2 == 0;
}

// The average place stays on the screen in the home straight, where it can no longer change: it tells the rider why the
// final dash came or did not come.
void drawAveragePlace() {
    const auto average = ZuvaRaceCardF::averagePlaceOnShow();
    if (!ZuvaMainF::gZuvaSinglePlayMode || !average) return;
    // Rounds to tenths: 2.46 becomes 25, which is shown as 2.5.
    const int tenths = whole(*average * 10 + 0.5f);
    const Area strip{2, 226, 214, 34};
    platform::gui::fill(PubF::ARect(strip), {0, 0, 0, 0.7f});
    DrawText(TxtF::ZuvaRace_Mission5_Place + " " + PubF::CStr(tenths / 10) + "." + PubF::CStr(tenths % 10), strip,
             Align::centre, yellow);
}

}  // namespace

Gauges::Gauges() {
    aimAtPace(RunV.gRacHORRunningMethodPer[1][ridden]);
    // The shown edges start on their goals, or the band would grow from zero in the first frames.
    lSpCurPerLevel1 = lSpPerLevel1;
    lSpCurPerLevel2 = lSpPerLevel2;
}

void Gauges::aimAtPace(float pace) {
    // The band reaches further down than up. On a bar from 490 to 690, a pace of 600 gives edges
    // at 0.625 and 0.4.
    lSpPerLevel1 = shareOfSpeedBar(pace + 15);
    lSpPerLevel2 = shareOfSpeedBar(pace - 30);
}

void Gauges::Draw_SpeedPowerbar() {
    const float hor = riddenHor(), straight = RunV.gRacRunDistance[4];
    drawSpeed();
    if (hor >= straight - 10000) drawTopPower();
    drawStamina();

    DrawSimpleTexture(TexSP_style_place_bg, 83, 142);
    const int style = RunV.gRacHORRunningMethodType[ridden];
    if (style >= 1 && style <= 4) DrawSimpleTexture(TexSP_style_arrow, 68 + 30 * style, 145);

    if (hor <= straight) {
        PubF::DrawZuvaNumber(PubF::CStr(RunF::SortHorseHOR(ridden)), {2, 143, 78, 80}, Align::centre, green);
        drawPaceBand();
        if (hor > RunV.gRacRunDistance[1] && !whipRhythmShown()) warnOfPace();
        if (RunV.gRacEasyControlMode == 1) {
            platform::gui::fill(PubF::ARect(411, 149, 190, 25), {0, 0, 0, 0.7f});
            DrawSimpleTexturePartial(TexSP_guideline_zoom_in_SP_bar_2, 411, 147, RunV.gRacControlPace / 10.0f);
            DrawSimpleTexture(TexSP_guideline_zoom_in_2, 347, 145);
        }
    }
    if (ridden >= 1) drawRemainingDistance();
    drawAveragePlace();
}

void Gauges::drawSpeed() {
    DrawSimpleTexture(TexSP_PWR_bg, 0, 94);
    lSPLevel = shareOfSpeedBar(RunV.gRacRunCurSpeed[ridden]);
    follow(lSPCurLevel, lSPLevel, 0.3f);
    if (lSPCurLevel > 0) DrawSimpleTexturePartial(TexSP_SP_bar, barLeft, barTop, lSPCurLevel);
}

void Gauges::drawTopPower() {
    const float left = RunV.gRacRunCurTopPower[ridden];
    // The first value above zero becomes the full bar. Until there is one, the level is 0 and
    // nothing is divided.
    if (lAPMaxLevel == 0) lAPMaxLevel = left;
    follow(lAPCurLevel, lAPMaxLevel > 0 ? left / lAPMaxLevel : 0, 0.3f);
    if (lAPCurLevel > 0) DrawSimpleTexturePartial(TexSP_PWR_bar, barLeft, 125, lAPCurLevel);
}

void Gauges::drawStamina() {
    DrawSimpleTexture(TexSP_ST_bg, 0, 143);
    if (RunV.gRacHORMaxPower[ridden] <= 0) return;
    // Current power counts in hundredths of the maximum's unit: 2500 of a maximum of 50 is half a
    // bar.
    const float lPowerLevel = RunV.gRacRunCurPower[ridden] / (RunV.gRacHORMaxPower[ridden] * 100);
    if (lPowerLevel > 0) DrawSimpleTexturePartial(TexSP_ST_bar, 7, 148, 1, lPowerLevel);
}

// The band blinks for 50 m before it moves to the pace of the next phase.
void Gauges::drawPaceBand() {
    const float hor = riddenHor();
    // Before the start line the band keeps the aim that the constructor gave it.
    if (hor >= 0) aimAtPace(RunF::targetPace(RunV, ridden));
    follow(lSpCurPerLevel1, lSpPerLevel1, 0.4f);
    follow(lSpCurPerLevel2, lSpPerLevel2, 0.4f);

    const auto nearing = [hor](float mark) { return mark - 5000 <= hor && hor <= mark; };
    const bool lSpLevelShrinkOn = nearing(RunV.gRacRunDistance[1]) || nearing(RunV.gRacRunDistance[3]);
    // The return comes after both follow() calls, so the edges go on gliding while the band is
    // dark.
    if (lSpLevelShrinkOn && !blink(lSpLevelShrinkInterval)) return;

    const float wide = PubF::widthOf(TexSP_GREEN_bar);
    // Cuts the piece between the edges out of the full green picture. At 200 wide, edges of 0.4
    // and 0.625 give a piece from 80 with a width of 45.
    const Area band{lSpCurPerLevel2 * wide, 0, (lSpCurPerLevel1 - lSpCurPerLevel2) * wide,
                    PubF::heightOf(TexSP_GREEN_bar)};
    if (band.width > 0) platform::gui::drawPart(TexSP_GREEN_bar, PubF::ARect(band.moved(barLeft, barTop)), band);
}

void Gauges::warnOfPace() {
    // Compares with the true edges, not the gliding ones. A moment inside the band sets the time
    // back to zero, so the warning needs more than 4 s outside without a break.
    if (lSpPerLevel2 <= lSPLevel && lSPLevel <= lSpPerLevel1) {
        lDisplaySpeedSlowFastInterval = 0;
    } else if (lDisplaySpeedSlowFastInterval <= 4000) {
        lDisplaySpeedSlowFastInterval += PubF::gTimeElapsed;
    } else {
        DrawSimpleTexture(TexSP_tag_warning, 365, 180);
        DrawText(lSPLevel > lSpPerLevel1 ? TxtF::Control_TooFast : TxtF::Control_TooSlow, {365, 180, 229, 118},
                 Align::centre, black, 1.1f);
    }
}

void Gauges::drawRemainingDistance() {
    // In a race of 1200 m, a position of 105050 gives 1200 - 1050 = 150 m, where the alarm begins.
    const int metres = whole(RunV.gRacDistance - std::floor(riddenHor() / 100));
    if (metres <= 0) return;
    const bool alarm = metres <= 150 && blink(lLast100_Shrink_Internal);
    PubF::DrawZuvaNumber(PubF::CStr(metres) + 'm', {80, 177, 126, 38}, Align::right, alarm ? red : white);
}

}  // namespace MainF
