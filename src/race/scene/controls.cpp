/*
 * Turns presses, arrow keys and tilt into one-character actions for the ridden horse. Both large
 * buttons and their keys go through work(), which picks pace or whip by the horse's distance, and
 * all steering goes through steer(). From there give() sends the digit to the race server, or
 * stores it in RunV when the race runs on this device. Draw_Button must run in every frame even
 * while no buttons are visible, because it also follows the keys whose release KeyboardUp acts on.
 */
#include "race/scene/controls.h"

#include "frame/popups.h"
#include "frame/session.h"
#include "platform/input.h"
#include "race/engine/course.h"
#include "race/engine/pace_help.h"
#include "race/engine/rider_action.h"
#include "text/catalogue.h"

namespace MainF {
namespace {

using namespace DrawF;
namespace input = platform::input;

// These characters are what the server and the stored actions receive. showAction relies on push
// to hold being consecutive.
enum Digit : char { push = '1', moveLeft = '2', moveRight = '3', hold = '4', rightWhip = '5', leftWhip = '6' };

// A reference, so it follows any later change of the ridden horse.
const int& ridden = RunV.gRacUserControlHorse;
constexpr int steerEarly = 3000;  // cm for which buttons and keys steer before the tilt does

bool running() {
    return RunV.gRacStatus == kRaceRunning;
}

bool inStraight() {
    return riddenHor() >= RunV.gRacRunDistance[4];
}

// `early` moves only the beginning of the stretch: if it starts at 50000, a value of 3000 opens it
// at 47000, and the end stays.
bool maySteer(int early) {
    return !RunF::CheckShatin1000() && RunV.gRacControlLFStart - early <= riddenHor() &&
           riddenHor() <= RunV.gRacControlLFEnd;
}

// When this device runs the race, a tick takes one digit, and any further ones are dropped.
void give(Digit digit) {
    if (ridesOnline()) return UDPSendActionToServer(std::string(1, digit));
    // The store also holds the pace changes of easy mode, so one of those uses up the tick as
    // well.
    if (!RunV.gRacUserActionStore[ridden].empty()) return;
    RunV.gRacUserAction[ridden] += digit;
    RunV.gRacUserActionStore[ridden] += digit;
}

// Online the digit goes out unchecked by the help settings. Otherwise normal and expert mode ask
// CheckUpDownHint whether it may pass, and easy mode moves a pace number instead of giving the
// digit to the horse.
void changePace(Digit digit) {
    if (ridesOnline()) return give(digit);
    if (RunV.gRacEasyControlMode != 1) {
        if (RunF::CheckUpDownHint(RunV, ridden, RunV.gRacRaceHint, digit)) give(digit);
        return;
    }
    int& pace = RunV.gRacControlPace;
    // From the starting pace of 4, six pushes reach 10 and three holds reach 1; further ones are
    // not even stored.
    if (digit == push ? pace >= 10 : pace <= 1) return;
    pace += digit == push ? 1 : -1;
    RunV.gRacUserActionStore[ridden] += digit;  // for the replay only
}

}  // namespace

bool fingerOn(Area area) {
    if (PubF::gSystemProcessing || RunV.gRacReplayMode) return false;
    // The frame of the release counts too, so a button still looks pressed when its touch ends.
    return (input::held() || input::released()) && ControlF::isMouseDown(PubF::ARect(area), input::pointer());
}

// Push and right whip light the upper side, hold and left whip the lower one. Characters other
// than '1' to '6' do nothing.
void Controls::showAction(char digit) {
    const bool whip = digit == rightWhip || digit == leftWhip;
    if (!whip && (digit < push || digit > hold)) return;
    const Side side = digit == moveLeft                     ? left
                      : digit == moveRight                  ? right
                      : digit == push || digit == rightWhip ? up
                                                            : down;
    lControlInterval[side] = 120;
    if (whip) sounds.PlayWhip();
}

void Controls::work(Side side) {
    const Digit digit = side == up ? (inStraight() ? rightWhip : push) : (inStraight() ? leftWhip : hold);
    // Comes before the test for a running race, so the button answers a press even when no action
    // follows.
    showAction(digit);
    if (!running()) return;
    if (!inStraight()) return changePace(digit);
    // The stroke counts for the rhythm even if give() then drops the digit because the tick
    // already has one.
    rhythm.strike(digit == rightWhip);
    give(digit);
}

// Tests neither the race nor the place on the course: each caller must do so first.
void Controls::steer(Side side) {
    const Digit digit = side == left ? moveLeft : moveRight;
    showAction(digit);
    give(digit);
}

void Controls::MouseUp(const ControlF::Press& press) {
    // Settled before the press is handed on, because the horse may have entered or left the
    // steering stretch since the last press.
    ButControl[left].shown = ButControl[right].shown = running() && maySteer(steerEarly);
    touchButtons(press, {&ButControl[up], &ButControl[down], &ButControl[left], &ButControl[right]});
}

// Called in every frame, so that a key that is let go under a message box is forgotten.
void Controls::watchKeys() {
    for (const Side side : {left, right, up, down}) {
        // A key pressed and let go within one frame is struck but not held, so it still counts as
        // released. keyReleased lasts for one frame. The cast needs Side to keep the order of
        // input::Arrow.
        const bool struck = keyHeld[side] || input::arrowPressed(input::Arrow(side));
        keyHeld[side] = struck && input::arrowHeld(input::Arrow(side));
        keyReleased[side] = struck && !keyHeld[side];
    }
}

// In the home straight the whip lies on the left and right keys, where its buttons are.
void Controls::KeyboardUp() {
    if (inStraight()) {
        if (keyReleased[left] && running()) work(down);
        if (keyReleased[right] && running()) work(up);
        return;
    }
    // No test for a running race here: work() lights the button first and tests for itself.
    for (const Side side : {up, down})
        if (keyReleased[side]) work(side);
    // The keys steer from 30 m before the stretch until the home straight, where the branch above
    // takes them over.
    if (!running() || RunF::CheckShatin1000() || riddenHor() < RunV.gRacControlLFStart - steerEarly) return;
    for (const Side side : {left, right})
        if (keyReleased[side]) steer(side);
}

void Controls::takeTiltCentre() {
    lGryoCenter = input::tilt();
}

void Controls::DeviceGryo() {
    // Tilt has no early start, unlike buttons and keys, and never acts in a replay.
    if (!input::hasTilt() || !input::landscape() || !running() || RunV.gRacMode != kRaceItself || !maySteer(0)) return;
    constexpr float deadZone = 0.15f;
    const float tilt = input::tilt();
    // With a centre of 0.1 the horse goes right from 0.25 and left from -0.05. Each call steers
    // again while the phone stays tilted.
    if (tilt >= lGryoCenter + deadZone) steer(right);
    if (tilt <= lGryoCenter - deadZone) steer(left);
    liphone_iconAngle = DrawTextureRotate(TexRA_iphone_icon, 480, 242, tilt * 45);
}

void Controls::Draw_Button() {
    // Before the return below, or a key let go while the buttons are hidden would stay held.
    watchKeys();
    if (!RunV.gRacControlView || !clock.lGateDelateOK || RunV.gRacCountDown > 4 || RunV.gRacMode != kRaceItself) return;
    const bool whips = riddenHor() > RunV.gRacControlLFEnd;
    drawButton(up, whips ? TexRA_btn_whip_R : TexRA_btn_fast);
    drawButton(down, whips ? TexRA_btn_whip_L : TexRA_btn_slow);
    if (!whips) explainButtons();
    if (maySteer(steerEarly)) {
        drawButton(left, TexRA_btn_left);
        drawButton(right, TexRA_btn_right);
        if (!RunV.gRacReplayMode && input::hasTilt() && riddenHor() < RunV.gRacControlLFStart) drawTiltHint();
    }
    for (const Side side : {left, right, up, down}) {
        // Side lists the small buttons first, so `side >= up` picks the light for the large ones.
        if (stillShown(lControlInterval[side]))
            DrawSimpleTexture(side >= up ? TexRA_btn_light_1 : TexRA_btn_light_2, ButControl[side].area);
    }
}

void Controls::drawButton(Side side, const platform::Texture& picture) const {
    // Mirrors KeyboardUp: in the home straight the right key presses the upper side and the left
    // key the lower one.
    const Side key = !inStraight() ? side : side == up ? right : left;
    const bool keyDown = (keyHeld[key] || keyReleased[key]) && !RunV.gRacReplayMode && !PubF::gSystemProcessing;
    DrawButtonDown(picture, ButControl[side].area, keyDown || fingerOn(ButControl[side].area));
}

void Controls::explainButtons() const {
    if (RunV.gRacCountDown > 0) {
        DrawTextureShrink(TexRA_btn_light_1, ButControl[up].area, {2, 2});
        DrawTextureShrink(TexRA_btn_light_1, ButControl[down].area, {2, 3});
    }
    // The explanations go after the first 10 m.
    if (riddenHor() >= 1000 || RunV.gRacReplayMode) return;
    for (const Side side : {up, down}) {
        const int x = ButControl[side].area.left();
        DrawSimpleTexture(TexSP_tag_speed_explain, x - 13, 255);
        DrawText(side == up ? TxtF::Control_SpeedUp : TxtF::Control_SpeedDown, Area{x, 270, 191, 100}.inset(12, 0),
                 Align::centre, white, 1.1f);
    }
}

// The picture of a phone rocks for 30 m before the player's own phone begins to steer by its tilt.
void Controls::drawTiltHint() {
    liphone_iconAngle += (iconTurnsBack ? -0.12f : 0.12f) * PubF::gTimeElapsed;
    // The sign sets the direction, not a toggle. If a long frame overshoots to 35 and the next
    // step reaches only 33, a toggle would turn the picture outwards again.
    if (std::abs(liphone_iconAngle) > 30) iconTurnsBack = liphone_iconAngle > 0;
    DrawTextureRotate(TexRA_iphone_icon, 480, 242, liphone_iconAngle);
}

}  // namespace MainF
