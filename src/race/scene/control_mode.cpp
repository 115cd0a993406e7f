#include "race/scene/control_mode.h"

#include "frame/popups.h"
#include "race/engine/race_state.h"

namespace ControlModeF {
namespace {

constexpr char name[] = "ControlMode";

bool freeChoice() {
    return gAllowControlMode == "123";
}

}  // namespace

void Start_ControlMode(std::string_view lSelectControl) {
    gAllowControlMode = lSelectControl;
    gSelectControlMode = freeChoice()             ? gLastControlMode
                         : lSelectControl.empty() ? easy
                                                  : PubF::ValInt(PubF::Left(gAllowControlMode, 1));
    PubF::openBox(name, gShowControlMode, gCloseControlMode);
}

void ConfirmControlMode() {
    if (gSelectControlMode < easy || gSelectControlMode > expert) return;
    RunV.gRacRaceHint = gSelectControlMode == expert ? 0 : 3;
    RunV.gRacEasyControlMode = gSelectControlMode == easy ? 1 : 0;
    RunV.gRacControlPace = 4;
}

void CloseControlMode() {
    if (!gShowControlMode) return;
    ConfirmControlMode();
    gCloseControlMode = true;
}

void Draw_ControlMode(float) {
    if (gCloseControlMode) PubF::closeBox(name, gShowControlMode, gCloseControlMode);
}

}  // namespace ControlModeF
