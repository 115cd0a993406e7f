/*
 * Moves two arrows between 1 and 300 and turns the gap between them into the ridden horse's delay
 * at the start. Draw_GateControl() moves and draws them frame by frame until its caller says that
 * they are stopped. A tap on the button or the up arrow key leads through touch() to
 * ControlGateStop(), which writes the delay to the shared race state. Draw_GatePer() reads it back
 * from there as a percentage.
 */
#include "race/scene/gate_game.h"

#include <cmath>

#include "frame/number_fonts.h"
#include "frame/random.h"
#include "frame/session.h"
#include "platform/input.h"
#include "race/engine/race_clock.h"
#include "race/engine/race_state.h"
#include "race/online/messages.h"
#include "race/scene/controls.h"
#include "text/catalogue.h"

namespace MainF {
namespace {

using namespace DrawF;

// The better the horse, the slower its arrow.
int CalGateFlag(int lValue) {
    // The two parts meet at 50, where both give 400. A value of 80 gives 250.
    return lValue < 50 ? 400 : 650 - 5 * lValue;
}

float startRate(int delay) {
    // No gap gives 100, a gap of 30 gives 90, and the widest gap of 299 gives 0.3.
    return PubF::Round((300 - delay) / 300.0f * 100, 1);
}

}  // namespace

GateGame::GateGame() {
    // Slow arrows keep their places from the header, 1 and 300, and use up no seeded number.
    if (slowGateMarkers()) return;
    lGateStarting.flag = std::floor(PubF::Rnd() * 300) + 1;
    lGateControl.flag = std::floor(PubF::Rnd() * 300) + 1;
}

void GateGame::Marker::move(int upwards, int downwards) {
    // A rate is for 500 ms, hence the factor 0.002: a rate of 150 moves 4.8 in a frame of 16 ms.
    // The clamp yields the exact bounds, so the comparisons below can use equality.
    flag = std::clamp(flag + (up ? upwards : -downwards) * PubF::gTimeElapsed * 0.002f, 1.0f, 300.0f);
    if (flag == 300) up = false;
    if (flag == 1) up = true;
}

void GateGame::moveMarkers() {
    if (slowGateMarkers()) {
        lGateStarting.move(150, 150);
        lGateControl.move(150, 150);
    } else {
        const int starting = CalGateFlag(RunV.gRacHORStarting[RunV.gRacUserControlHorse]);
        const int control = CalGateFlag(RunV.gRacHORControl[RunV.gRacUserControlHorse]);
        // The starting arrow is quicker by 100 on its way down, the control arrow on its way up.
        lGateStarting.move(starting, starting + 100);
        lGateControl.move(control + 100, control);
    }
    lGateColor = std::min(lGateColor + PubF::gTimeElapsed * 0.001f, 1.0f);
}

void GateGame::Draw_GateControl(bool stopped) {
    // The arrows stop where the rider has seen them, and not a frame later: on a slow device they move far in a frame.
    const bool acts = platform::input::released() || platform::input::arrowPressed(platform::input::Arrow::up);
    if (!stopped && !acts) moveMarkers();
    DrawSimpleTexture(TexGS_inGameMenu_ReadyStartBG, 268, 70);
    // min() in moveMarkers() ends on exactly 1. The arrows already run before they can be seen.
    if (stopped || lGateColor == 1) {
        DrawSimpleTexture(TexGS_ReadyStart_upMark, int(lGateStarting.flag) + 316, 223);
        DrawSimpleTexture(TexGS_ReadyStart_downMark, int(lGateControl.flag) + 316, 256);
    }
    if (stopped) return Draw_GatePer();
    const bool usable = openLesson() == Lesson::none;
    DrawButtonDown(TexZV_btn_stop, ButGateStop.area, usable && fingerOn(ButGateStop.area));
    if (usable) DrawTextureShrink(TexRA_btn_light_1, ButGateStop.area, {1, 1});
}

void GateGame::Draw_GatePer() const {
    DrawSimpleTexture(TexGS_tag_gate, 395, 120);
    DrawText(TxtF::Control_GateResult, {395, 135, 169, 40}, Align::centre, white, 1.1f);
    const float rate = startRate(RunV.gRacRunGateDelate[RunV.gRacUserControlHorse]);
    PubF::DrawZuvaNumber(PubF::CStr(rate) + '%', {395, 170, 169, 40}, Align::centre, yellow);
}

void GateGame::Draw_CountDown() const {
    DrawSimpleTexture(Texcountdown[RunV.gRacCountDown], 407, 310);
}

bool GateGame::touch(const ControlF::Press& press) {
    if (!platform::input::arrowPressed(platform::input::Arrow::up)) return touchButtons(press, {&ButGateStop});
    // The key goes round touchButtons(), so the sound and the action of the button are started
    // here.
    SoundF::effect(*ButGateStop.sound);
    ControlGateStop();
    return true;
}

void GateGame::ControlGateStop() const {
    const int delay = int(std::abs(lGateStarting.flag - lGateControl.flag));
    RunV.gRacRunGateDelate[RunV.gRacUserControlHorse] = RunV.gRacRunGateDelate_Store = delay;
    RunV.gRacRunGateDelate_ToServer = startRate(delay);
    if (ridesOnline()) ONetProcessF::OnlineGateControl();
}

}  // namespace MainF
