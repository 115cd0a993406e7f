/*
 * Draws the instruments and buttons that lie over the race and passes each press down a fixed
 * order of takers. The scene calls draw and touch; both read the race state in RunV and the flags
 * of the clock they share with the scene. whatSkips works out what the top right button would do
 * at this moment, and drawing, touching, skipping and pausing all ask it, so picture and effect
 * agree. Choices leave here as clock flags, and while lConfirmQuit is set no press gets through.
 */
#include "race/scene/overlay.h"

#include "frame/number_fonts.h"
#include "race/engine/course.h"
#include "race/engine/hooks.h"
#include "race/engine/race_times.h"
#include "text/catalogue.h"

namespace MainF {
namespace {

// The race clock, and under it the time of each 400 m: the rider's own, or else the leader's.
void Display_RacTime(const platform::Texture& shade) {
    if (RunV.gRacStatus != kRaceRunning) return;
    const auto line = [&](const std::string& text, int top, platform::Color color) {
        if (!text.empty()) DrawF::DrawSimpleTexture(shade, 760, top + 37);
        PubF::DrawZuvaNumber(text, {745, top, 200, 100}, Align::right, color);
    };
    // A viewer's game is told the result while the leader still runs.
    const bool decided = RunV.gRacMode == kReplayText || leaderHor() >= RunF::post();
    // The winner stays 0 until the result is decided, and the running total is shown till then. In
    // the rider's view the rider's own time goes before both.
    const int ridden = RunV.gRacUserControlHorse, winner = decided ? RunV.gRacRunResult[1] : 0;
    const bool own = RunV.gRacControlView && ridden > 0;
    const std::int64_t time = own ? RunV.gRacRunUserTime : winner >= 1 ? RunV.gRacRunTime[winner] : RunV.gRacTotalTime;
    line(RunF::DispRacTime(time, 2), 70, DrawF::yellow);
    if (winner >= 1 || (own ? riddenHor() : leaderHor()) >= RunF::post()) return;

    for (int section = 1; section <= 6; ++section) {
        // Three sections are the least; a further one needs a distance beyond its start. At 1200 m
        // the fourth ends the loop, since 1200 <= 3 * 400, while 1400 m gets four.
        if (section > 3 && RunV.gRacDistance <= (section - 1) * 400) break;
        if ((own ? RunV.gRacRunSectionTime[section][ridden] : RunV.gRacTime[section]) <= 0) continue;
        line((own ? RunV.gRacRunTimeStr : RunV.gRacTimeStr)[section], 78 + 27 * section, DrawF::white);
    }
}

bool rides() {
    return RunV.gRacControlView && !RunV.gRacReplayMode;
}

}  // namespace

void Overlay::draw() {
    miniMap.Draw_MiniMap(track);
    if (RunV.gRacControlView) {
        drawForRider();
    } else {
        positionStrip.Draw_BottomNo();
        betStrip.Draw_BetInfo();
    }
    controls.Draw_Button();
    drawCornerButtons();
    lessons.draw();
    Display_RacTime(TexSP_time_shade);
}

void Overlay::drawForRider() {
    if (RunV.gRacStatus >= kRaceGateOpens && clock.lGateDelateOK) gauges.Draw_SpeedPowerbar();
    if (RunV.gRacReplayMode) {
        if (RunV.gRacStatus == kRaceAtGate) gateGame.Draw_GatePer();
        return;
    }
    if (RunV.gRacStatus == kRaceAtGate) {
        gateGame.Draw_GateControl(clock.lGateDelateOK);
        gateGame.Draw_CountDown();
    }
    whipRhythm.Draw_WhipHint();
}

void Overlay::drawCornerButtons() {
    if (RunV.gRacReplayMode) {
        // The picture is that of the view a press leads to, not of the present one.
        ButReplayView.picture = lReplayView == 1 ? &TexSP_btn_view_back : &TexSP_btn_view_side;
        ButReplayView.draw();
    }
    const Skip skips = whatSkips();
    if (skips == Skip::toStraight) {
        DrawF::DrawButtonDown(TexLC_btn_last_400m, 798, 16, ButLast400.pressed);
    } else if (skips != Skip::none) {
        DrawF::DrawButtonDown(TexSP_btn_skip, 900, 5, ButLast400.pressed);
    }
}

// A race that others take part in cannot be cut short.
Overlay::Skip Overlay::whatSkips() const {
    if (clock.lConfirmQuit) return Skip::none;
    if (RunV.gRacMode == kReplayText) return Skip::replay;
    // Until the leader has moved off there is nothing to skip, so pause does nothing at the gate
    // either.
    if (clock.lFinishRace || leaderHor() <= 0 || isOnlineRace()) return Skip::none;
    if (!RunV.gRacReplayMode) return Skip::quit;
    return leaderHor() < RunV.gRacRunDistance[4] ? Skip::toStraight : Skip::toFinish;
}

void Overlay::skip() {
    const Skip skips = whatSkips();
    if (skips == Skip::replay) clock.lRacingFinish = true;
    if (skips == Skip::toStraight) clock.lLast400 = true;
    if (skips == Skip::toFinish) clock.lFinishRace = true;
    if (skips != Skip::quit) return;
    // Set before the question opens, because it holds a running race still and makes whatSkips
    // answer none. Either answer clears it, but only yes ends the race.
    clock.lConfirmQuit = true;
    question.ask(TxtF::getMsg("ZuvaRace_ConfirmRaceQuit"), [this](bool yes) {
        clock.lFinishRace = yes;
        clock.lConfirmQuit = false;
    });
}

// Waits just where quitting is possible: on a ride of one's own, under way, with no others taking
// part.
void Overlay::pause() {
    if (!rides() || whatSkips() != Skip::quit) return;
    clock.lConfirmQuit = true;
    question.tell(TxtF::getMsg("ZuvaRace_Pause"), [this] { clock.lConfirmQuit = false; });
}

void Overlay::switchView() {
    lReplayView = lReplayView == 1 ? 0 : 1;
    RunV.gRacControlView = lReplayView == 0;
}

void Overlay::touch(const ControlF::Press& press) {
    if (clock.lConfirmQuit) return;
    if (lessons.touch(press)) return;  // first, so that the back key closes a lesson and asks no question

    ButLast400.shown = whatSkips() != Skip::none;
    // The back key works this button too, except for the jump to the straight.
    ButLast400.back = whatSkips() != Skip::toStraight;
    ButReplayView.shown = RunV.gRacReplayMode;
    ButDisplayJockey.shown = !RunV.gRacControlView;
    if (touchButtons(press, {&ButLast400, &ButReplayView, &ButDisplayJockey}) || !rides()) return;

    if (clock.lGateDelateOK) {
        controls.MouseUp(press);
        controls.KeyboardUp();
        controls.DeviceGryo();
    } else if (RunV.gRacStatus == kRaceAtGate && openLesson() == Lesson::none) {
        // The press that settles the gate game goes no further; the controls get theirs from the
        // next call on.
        clock.lGateDelateOK = gateGame.touch(press);
        controls.spendUpKey();
    }
}

}  // namespace MainF
