/*
 * Lets the rider pick one of three modes and writes the pick into RunV for the race.
 * Start_ControlMode sets which modes are allowed and which is marked. Draw_ControlMode then draws
 * the open box in each call and hands presses to its buttons, which change the marked mode but not
 * RunV. RunV learns of the choice in ConfirmControlMode, which closing the box also calls.
 */
#include "race/scene/control_mode.h"

#include "frame/button.h"
#include "frame/popups.h"
#include "frame/textures.h"
#include "race/engine/race_state.h"
#include "text/catalogue.h"

namespace ControlModeF {
namespace {

constexpr char name[] = "ControlMode";

// Indexed by mode, 1 to 3, hence four places.
PubF::Textures<4> TexCM_stars;

bool freeChoice() {
    return gAllowControlMode == "123";
}

// A pick among restricted modes is not remembered, so it cannot replace what the rider chose when
// all three were open.
void choose(Mode mode) {
    gSelectControlMode = mode;
    if (freeChoice()) gLastControlMode = mode;
}

Button ButControlModeEasy{{227, 370, 122, 53}, &PubF::TexMA_btn_register3, [] { choose(easy); }, &SoundF::AudCoin};
Button ButControlModeNormal{{379, 370, 122, 53}, &PubF::TexMA_btn_register3, [] { choose(normal); }, &SoundF::AudCoin};
Button ButControlModeExpert{{531, 370, 122, 53}, &PubF::TexMA_btn_register3, [] { choose(expert); }, &SoundF::AudCoin};
Button ButControlModeClose{{633, 248, 80, 80}, nullptr, CloseControlMode, &SoundF::AudClose, true};

void drawMode(Mode mode, Button& button, const std::string& label) {
    // Mode 2 looks for the character '2': in "13" it finds none, and the grey picture is drawn in
    // the button's area.
    button.shown = gAllowControlMode.find(char('0' + mode)) != std::string::npos;
    button.draw();
    if (!button.shown) DrawF::DrawSimpleTexture(PubF::TexMA_btn_register4, button.area);
    DrawF::DrawText(label, button.area.inset(6, 0), Align::centre, button.shown ? DrawF::yellow : DrawF::gray);
    if (mode == gSelectControlMode) DrawF::DrawSimpleTexture(PubF::TexPT_btn_light, button.area);

    TexCM_stars[mode] =
        PubF::LoadTextureFromRes(TexCM_stars[mode], "CM_stars" + PubF::CStr(int{mode}), platform::Shelf::game);
    const DrawF::Tint faint({1, 1, 1, button.shown ? 1 : 0.35f});
    DrawF::DrawSimpleTexture(TexCM_stars[mode], button.area.left(), button.area.bottom() + 12);
}

}  // namespace

void Start_ControlMode(std::string_view lSelectControl) {
    // Set first, because freeChoice() reads it. "123" then marks the last free choice, while "23"
    // marks normal by its first digit.
    gAllowControlMode = lSelectControl;
    gSelectControlMode = freeChoice()             ? gLastControlMode
                         : lSelectControl.empty() ? easy
                                                  : PubF::ValInt(PubF::Left(gAllowControlMode, 1));
    PubF::openBox(name, gShowControlMode, gCloseControlMode);
}

// A choice outside 1 to 3 leaves RunV as it was.
void ConfirmControlMode() {
    if (gSelectControlMode < easy || gSelectControlMode > expert) return;
    RunV.gRacRaceHint = gSelectControlMode == expert ? 0 : 3;
    RunV.gRacEasyControlMode = gSelectControlMode == easy ? 1 : 0;
    // Where easy mode begins; Controls then moves this number between 1 and 10.
    RunV.gRacControlPace = 4;
}

// Writes the choice at once but only asks for the closing, which Draw_ControlMode carries out.
void CloseControlMode() {
    if (!gShowControlMode) return;
    ConfirmControlMode();
    gCloseControlMode = true;
}

void Draw_ControlMode(float) {
    if (!gShowControlMode) return;
    DrawF::Draw_Box(BoxSize::small, TxtF::ControlMode_Title, 192, 282, Person::hostess);
    drawMode(easy, ButControlModeEasy, TxtF::ControlMode_Easy);
    drawMode(normal, ButControlModeNormal, TxtF::ControlMode_Normal);
    drawMode(expert, ButControlModeExpert, TxtF::ControlMode_Expert);
    if (PubF::nothingAbovePopUps()) {
        touchButtons(ControlF::readPress(),
                     {&ButControlModeEasy, &ButControlModeNormal, &ButControlModeExpert, &ButControlModeClose});
    }
    // Comes after the buttons, so that a press on the close button is acted on in the same call.
    if (gCloseControlMode) PubF::closeBox(name, gShowControlMode, gCloseControlMode);
}

}  // namespace ControlModeF
