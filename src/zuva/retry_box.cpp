/*
 * Offers another ride in one of four running styles and shows what the horse would be like in it.
 * A tap on a style changes the live values of the runner at once, and the drawing reads those same
 * values, so the bars and the lit button follow the choice. The constructor therefore copies the
 * values before a choice can be made, and closing the box writes them back. Starting the retry
 * does not write them back.
 */
#include "zuva/retry_box.h"

#include <tuple>

#include "frame/constants.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "text/catalogue.h"
#include "world/runners.h"
#include "zuva/ability_bars.h"
#include "zuva/hub.h"
#include "zuva/level_detail.h"
#include "zuva/level_records.h"
#include "zuva/levels/fields.h"
#include "zuva/levels/running_styles.h"
#include "zuva/mission_panel.h"
#include "zuva/race_result.h"

namespace ZuvaRaceResultF {
namespace {

using namespace DrawF;
using namespace PubF;
using namespace RaceF;
using namespace ZuvaRaceCardF;

constexpr int styles = 4, stylePitch = 84;

// ChangeRunningMethod is given only the horse, so the style is stored before the call. The retry
// on offer is one more than those already ridden: after none, RetryAddFlag gets 1.
void chooseStyle(int style) {
    RunV.gRacRetryRunningMethod = style;
    ChangeRunningMethod(RunV.gRacUserControlHorse);
    RetryAddFlag(RunV.gRacUserControlHorse, RunV.gRacRetryTime + 1);
}

// Gives references, not copies, so the same list serves for saving and for restoring. A value that
// chooseStyle comes to change must be added here, or it would outlast the closing of the box.
auto changedByStyle() {
    const int h = RunV.gRacUserControlHorse;
    return std::tie(RunV.gRacRetryRunningMethod, gRAC_HOR_RunningMethod[h], gRAC_HOR_TopSpeed[h],
                    gRAC_HOR_Default_TopSpeed[h], ZuvaRaceF::gZRD_RunningMethodPos[h],
                    ZuvaRaceF::gZRD_Default_RunningMethodPos[h], gRAC_HOR_MinSpeed[h], gRAC_HOR_MaxSpeed[h],
                    gRAC_HOR_Starting[h], gRAC_HOR_TurnRound[h], gRAC_HOR_Control[h]);
}

}  // namespace

RetryBox::RetryBox()
    : ButRetry{{419, 454, 122, 53}, nullptr, [] { NetProcessF::startRequest("Y05"); }, &SoundF::AudClose},
      ButRetryClose{kClose, nullptr, [this] { close(); }, &SoundF::AudClose, true} {
    // Slot 0 stays unused, so that the index is the style. The areas start at x 121, 205, 289 and
    // 373.
    for (int style = 1; style <= styles; ++style)
        ButNextRetryRM[style] = {
            {37 + stylePitch * style, 347, 87, 87}, nullptr, [style] { chooseStyle(style); }, &SoundF::AudClick};
    // Copying the tuple of references would only copy the references. This builds a tuple of plain
    // values instead.
    const auto copy = [](const auto&... values) { return std::tuple(values...); };
    // The copy is taken now, in the constructor. The call later makes new references and assigns
    // through them, so the controlled horse must still be the same one.
    putRunnerBack = [asItRan = std::apply(copy, changedByStyle())] { changedByStyle() = asItRan; };
}

void RetryBox::Draw_RaceRetry() {
    const int runner = RunV.gRacUserControlHorse;
    Draw_Dark_BG();
    const Tint fadingIn(gDefaultColor);
    // The position is kept from frame to frame, and everything placed by x slides in with the
    // panel.
    lRaceInfoVec = DrawTextureMoveIn(album["RR_result_continue_box_big"], 38, 61, From::right, lRaceInfoVec, 200);
    const int x = int(lRaceInfoVec.x);
    DrawZuvaRaceNo(x + 468, 36, ZuvaMainF::gSelectZuvaLevel, false);
    ZuvaMainF::drawLevelStars(x + 184);

    int top = 190;
    for (const std::string& line : {TxtF::ZuvaRace_Retry_Title, TxtF::ZuvaRace_Retry_Detail1,
                                    TxtF::ZuvaRace_Retry_Detail2, TxtF::ZuvaRace_Retry_Detail3}) {
        DrawText(line, {x + 487, top, 376, 42}, Align::left, {0, 0, 0, 0.7f});
        top += 50;
    }
    // The places for the final dash depend on the style and on the number of retries. They are shown here, because a
    // retry starts at once, without the race card.
    if (ZuvaMainF::missionsDecide() && !gMission[kFinalDash].empty()) {
        DrawSimpleTexture(album["MIS_mission_bar_half"], x + 487, 388);
        drawFinalDash(album, placesOnRetry(runner, RunV.gRacRetryTime + 1), {x + 507, 384, 250, 69});
    }

    DrawSimpleTexture(album["RR_result_continue_box"], x + 59, 168);
    drawBars(runner, x + 71, 182, RunV.gRacRetryTime + 1);
    for (int style = 1; style <= styles; ++style) {
        // With the panel at x 38, style 1 is drawn at 135. Its light, 14 further left, then begins
        // at 121, just where the touch area does.
        const int left = x + 13 + stylePitch * style;
        DrawButtonDown(album["RR_result_continue_style_btn"], left, 363, ButNextRetryRM[style].pressed);
        DrawButtonDown(album["RR_style_place_" + CStr(style)], left, 363, ButNextRetryRM[style].pressed);
        if (style == styleDigit(gRAC_HOR_RunningMethod[runner]))
            DrawTextureShrink(album["RR_result_continue_style_btn_light"], left - 14, 347, {1, 1});
    }
    DrawText(TxtF::Horse_StyleFront, {x + 72, 421, 110, 22}, Align::centre, white, 0.65f);
    DrawText(TxtF::Horse_StyleRear, {x + 324, 421, 110, 22}, Align::centre, white, 0.65f);
    DrawButtonDown(album["MA_btn_diamond_icon_w122"], x + 380, 454, ButRetry.pressed);
    DrawZuvaNumber(CStr(gCoinToRetry), {x + 438, 454, 48, 53});
}

void RetryBox::Touch(const ControlF::Press& press) {
    touchButtons(press, {&ButRetry, &ButRetryClose, &ButNextRetryRM[1], &ButNextRetryRM[2], &ButNextRetryRM[3],
                         &ButNextRetryRM[4]});
}

// The runner is put back before the list is shown again, since a replay can be started from there.
void RetryBox::close() {
    putRunnerBack();
    ZuvaMainF::gZuvaMainScreen = ZuvaMainF::levelScreen;
    gRaceResultScreen = listScreen;
}

}  // namespace ZuvaRaceResultF
