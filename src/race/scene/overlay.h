// All that lies over the race, and who gets a tap: the rider's instruments or the viewer's strips, and the buttons in
// the top corners.
#pragma once

#include "frame/button.h"
#include "frame/message_box.h"
#include "frame/session.h"
#include "race/scene/controls.h"
#include "race/scene/gate_game.h"
#include "race/scene/gauges.h"
#include "race/scene/lessons.h"
#include "race/scene/mini_map.h"
#include "race/scene/viewer_strips.h"

namespace MainF {

class Overlay {
  public:
    Overlay(RaceClock& clock, const TrackMapping& track, RaceSounds& sounds)
        : controls(clock, whipRhythm, sounds), clock(clock), track(track) {}

    void draw();
    void touch(const ControlF::Press& press);
    void pause();  // a race that is ridden alone waits while the game is away

    WhipRhythm whipRhythm;
    Controls controls;
    MsgBoxF::Question question;  // quit or pause; the clock's lConfirmQuit is set while it is open
    int lReplayView = 0;         // 1: a replay is seen from the side

  private:
    enum class Skip { none, replay, toStraight, toFinish, quit };
    Skip whatSkips() const;
    void skip();
    void switchView();
    void drawForRider();
    void drawCornerButtons();

    RaceClock& clock;
    const TrackMapping& track;

    MiniMap miniMap;
    GateGame gateGame;
    Gauges gauges;
    Lessons lessons;
    PositionStrip positionStrip;
    BetStrip betStrip;

    platform::Texture TexLC_btn_last_400m = platform::Picture::load("LC_btn_last_400m" + PubF::gLangStr);
    platform::Texture TexSP_time_shade = platform::Picture::load("SP_time_shade");
    platform::Texture TexSP_btn_skip = platform::Picture::load("SP_btn_skip");
    platform::Texture TexSP_btn_view_back = platform::Picture::load("SP_btn_view_back");
    platform::Texture TexSP_btn_view_side = platform::Picture::load("SP_btn_view_side");

    Button ButLast400{{798, 0, 162, 80}, nullptr, [this] { skip(); }, &SoundF::AudClick};
    Button ButReplayView{{21, 5, 104, 83}, nullptr, [this] { switchView(); }, nullptr};
    Button ButDisplayJockey{{0, 460, 960, 160}, nullptr, [this] { positionStrip.lDisplayJockey ^= true; }, nullptr};
};

}  // namespace MainF
