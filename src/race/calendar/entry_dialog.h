// The box that asks the player to confirm an entry. It shows the race, the weight, what the entry costs, what the race
// pays, and the trainer's advice.
#pragma once

#include "frame/button.h"
#include "race/calendar/entry_rules.h"
#include "world/race_cells.h"

namespace RaceListF {

class EntryDialog {
  public:
    EntryDialog();
    EntryDialog(const EntryDialog&) = delete;
    EntryDialog& operator=(const EntryDialog&) = delete;

    void open(Reason advice) { lRegisterMessageNo = advice; }  // for the chosen race
    bool isOpen() const { return lRegisterMessageNo != noReason; }
    void closeWhenTooLate();

    void Draw_RegisterRace();
    void touch(const ControlF::Press& press) { touchButtons(press, {&ButRegisterRaceConfirm, &ButRegisterRaceClose}); }

  private:
    void close() { lRegisterMessageNo = noReason; }
    void confirm();
    void drawRace(int fee);
    void drawAdvice() const;

    Reason lRegisterMessageNo = noReason;
    RaceF::DistanceCell distance;
    platform::Texture TexMD_btn_credit_icon_w122 = platform::Picture::load("MD_btn_credit_icon_w122");
    Button ButRegisterRaceConfirm, ButRegisterRaceClose;
};

}  // namespace RaceListF
