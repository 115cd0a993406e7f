/*
 * Reads the kept races from the device's store, shows them as a scrolling table and replays or
 * deletes the one the player taps. The store is searched once, when a SavedRaces is built; drawing
 * and touching then work on that list in memory, whose rows count from 1. A tap leads to a
 * deletion or a replay, with a question first where one is needed. A replay passes its data on
 * through globals and leaves the scroll position in gScrolly, from which a later list can be
 * opened at the same place.
 */
#include "social/profile/saved_races.h"

#include "frame/constants.h"
#include "frame/number_fonts.h"
#include "frame/table_widgets.h"
#include "frame/textures.h"
#include "social/profile/profile.h"
#include "text/catalogue.h"
#include "world/race_kind.h"
#include "zuva/level_facts.h"
#include "zuva/level_records.h"
#include "zuva/level_start.h"
#include "zuva/levels/level_race.h"
#include "zuva/levels/levels.h"

namespace UserInfoF {

using namespace DrawF;
using namespace PubF;
using namespace ZuvaRaceF;

// "OR" holds the newest number and each race lies under "GR" plus its number. Deleting leaves a
// gap and does not lower "OR", so empty records are skipped: with OR = 5 and GR3 deleted, the
// result is GR5, GR4, GR2, GR1.
std::vector<SavedRace> getSaveRecordData() {
    constexpr int mostEverSaved = 100'000;  // a damaged counter could be huge, and the search would take too long
    const int newest = ValInt(SaveDataF::getKey("OR"));
    std::vector<SavedRace> races;
    // With OR = 250000 the search stops after number 150001. A counter of zero or less gives an
    // empty list.
    for (int number = newest; number >= 1 && newest - number < mostEverSaved; --number) {
        const std::string key = "GR" + CStr(number);
        const std::string record = SaveDataF::getKey(key);
        if (record.empty()) continue;
        const Fields fields = getData2(record, gSep);
        races.push_back({{.level = ArrayInt(fields, 0),
                          .runner = ArrayInt(fields, 1),
                          .race = std::string(fields[2]),
                          .userTime = ArrayInt(fields, 3),
                          .worldRecord = ArrayInt(fields, 4),
                          .updated = std::string(fields[5])},
                         key});
    }
    return races;
}

SavedRaces::SavedRaces(int scrolledTo)
    : ButSaveRecordClose{{775, 18, 80, 80}, nullptr, [] { gUserInfoScreen = mainView; }, &SoundF::AudClose, true} {
    list.position.y = static_cast<float>(scrolledTo);
}

void SavedRaces::Draw_SaveData() {
    Draw_Box(BoxSize::large, TxtF::SaveData_Title);
    constexpr int rowsInSight = 6;
    int left = 60;
    // Each heading starts where the one before it ended. The widths must equal those in drawRow,
    // or titles and columns drift apart.
    const auto heading = [&](int width, std::string_view title) {
        left = DrawSimpleHeader(album["BR_heading_w" + CStr(width)], left, 110, title);
    };
    heading(86, "Level");
    heading(297, TxtF::Race_RaceName);
    heading(197, TxtF::SaveData_ClassAndDistance);
    heading(86, "");
    heading(86, "");
    // With two races, rows 2 to 5 are filled, counted from 0; with six or more, none.
    for (auto free = std::ssize(races); free < rowsInSight; ++free)
        DrawSimpleTexture(album["UR_free_row"], list.area.left(), list.area.top() + 60 * static_cast<int>(free));
    list.draw(static_cast<int>(races.size()), [this](const List::Row& row) { drawRow(row); });
}

// The cells start at 0, 86, 383, 580 and 666. The two buttons are drawn 4 further in, at 584 and
// 670, which are also the touch areas given to `list` in the header. Change them together.
void SavedRaces::drawRow(const List::Row& row) {
    const int level = race(row.number).level;
    Area cell{0, row.top, 0, row.height};
    const auto nextCell = [&](int width) {
        cell = {cell.right(), row.top, width, row.height};
        DrawSimpleTexture(album["BR_bar_w" + CStr(width) + "_black"], cell);
    };
    nextCell(86);
    DrawZuvaNumber(CStr(level), cell);
    nextCell(297);
    DrawTextScroll(gZRA_Desc[level], {cell.x + 8, cell.y, 289, 60}, 23, Align::left, yellow, Fit::wrapAndCut);
    nextCell(197);
    if (const std::string grade = ZuvaMainF::gradeOf(gZRA_Class[level], gZRA_INT[level] == 1); !grade.empty())
        DrawSimpleTexture(album["CLA_race_spot_" + grade], cell.left() + 10, row.top + 10);
    DrawZuvaNumber(CStr(gZRA_Distance[level]) + "m", {cell.x + 60, row.top + 10, 130, 42}, Align::left);
    nextCell(86);
    DrawButtonDown(TexPT_btn_replay, cell.left() + 4, row.top + 3, row.pressed(replayButton));
    nextCell(86);
    DrawButtonDown(TexPT_btn_no, cell.left() + 4, row.top + 3, row.pressed(deleteButton));
}

// The list gets the press first, even when the close button then takes it.
void SavedRaces::touch(const ControlF::Press& press, MsgBoxF::Question& question) {
    const List::Tap tap = list.touch(press);
    if (touchButtons(press, {&ButSaveRecordClose}) || !tap) return;
    SoundF::effect(SoundF::AudSelect);
    // The answers copy the row number, since they may run after this call has returned. They also
    // hold `this`, so the box must still exist by then.
    const int row = tap.row;
    if (tap.place == deleteButton) {
        question.ask(TxtF::getMsg("SaveData_ConfirmDelete"), [this, row](bool yes) {
            if (yes) DeleteSaveData(row);
        });
    } else if (race(row).updated == gZRA_UpdateDateTime[race(row).level]) {
        Prepare_SaveRecordStartRace(row);
    } else {  // the level's runners have changed, so the replay may end differently
        question.ask(TxtF::getMsg("SaveData_UpdateTimeNotMatch"), [this, row](bool yes) {
            if (yes) Prepare_SaveRecordStartRace(row);
        });
    }
}

// The globals are filled before PrepareStartRace, which comes last.
void SavedRaces::Prepare_SaveRecordStartRace(int lCount) {
    using namespace ZuvaMainF;
    const SavedRace& saved = race(lCount);
    gSelectZuvaLevel = saved.level;
    gSaveRecord_HOR_No = saved.runner;
    gSaveRecord_UserRaceTime = saved.userTime;
    gSaveRecord_WorldRecord = saved.worldRecord;
    gScrolly = static_cast<int>(list.position.y);
    chooseRace(RaceKind::savedRide);
    GetZuvaResult_RaceStr(saved.race);
    PrepareStartRace(false);
}

// The key is read from the entry, so the entry is erased only after the store has been changed and
// saved.
void SavedRaces::DeleteSaveData(int lCount) {
    SaveDataF::DeleteKey(race(lCount).key);
    SaveDataF::DataSave();
    races.erase(races.begin() + (lCount - 1));
}

}  // namespace UserInfoF
