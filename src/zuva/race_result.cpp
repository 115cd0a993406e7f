/*
 * Shows the order of finish and settles what follows from it: a report to the server, a retry, a
 * replay or the way back. When the scene is built, the kind of race and its outcome decide what is
 * reported and which screen comes first. From then on gRaceResultScreen decides what is drawn over
 * the table and which buttons take a press. A retry and a replay both set the race up again and
 * enter it through the start function of the race card. On the way back, a race run on the
 * player's own horse is added to that horse's record.
 */
#include "zuva/race_result.h"

#include <optional>

#include "boxes/adverts.h"
#include "frame/column_table.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/saved_data.h"
#include "frame/tell.h"
#include "net/requests.h"
#include "platform/input.h"
#include "race/card/runner_columns.h"
#include "race/engine/race_times.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horses.h"
#include "world/race_cells.h"
#include "world/race_kind.h"
#include "world/runner_pictures.h"
#include "world/runners.h"
#include "world/top_bar.h"
#include "world/tutorial.h"
#include "zuva/championship.h"
#include "zuva/horse_picker.h"
#include "zuva/hub.h"
#include "zuva/level_records.h"
#include "zuva/levels/fields.h"
#include "zuva/levels/level_race.h"
#include "zuva/levels/running_styles.h"
#include "zuva/mission_panel.h"
#include "zuva/race_card.h"
#include "zuva/retry_box.h"

namespace ZuvaRaceResultF {
namespace {

using namespace PubF;
using namespace RaceF;
using namespace TxtF;
using namespace ZuvaMainF;
using namespace ZuvaRaceCardF;

bool won() {
    return RunV.gRacRunResult[1] == RunV.gRacUserControlHorse;
}

// The rows of the table are the places.
int runnerAt(int place) {
    return RunV.gRacRunResult[place];
}

void place(const Cell& cell) {
    if (cell.row > 3) return cell.text(CStr(cell.row), cell::text, Align::centre);
    cell.icon(placeIcon(cell.row));
}

// Paints the row in the owner's colour and has to run before the cell's content is drawn, or it
// would cover it. The three columns that use it are set up with Tone::none, as they bring this
// ground themselves.
int ridersGround(const Cell& cell) {  // returns the runner
    drawGround(RaceCardF::ownerTone(runnerAt(cell.row)), cell.area);
    return runnerAt(cell.row);
}

void number(const Cell& cell) {
    RaceCardF::Draw_HorseNo(cell.area.right() - 37, cell.area.top() + 14, ridersGround(cell));
}

void horse(const Cell& cell) {
    cell.text(gRAC_HOR_Name[ridersGround(cell)]);
}

void rider(const Cell& cell) {
    cell.text(RunV.gRacUserName[ridersGround(cell)]);
}

// The distance is stored with the runner in front: row 3 shows the one stored for the runner in
// place 2. The winner has nobody ahead, so his cell is free for a record label, where a world
// record goes before a personal one. Without either it stays empty.
void margin(const Cell& cell, const platform::Texture& recordGround) {
    if (cell.row > 1) {
        cell.text(RunF::getWinDistance(float(RunV.gRacRunWinDistance[runnerAt(cell.row - 1)])), cell::text,
                  Align::centre);
    } else if (gZuvaResult_WorldRecord != 0 || gZuvaResult_UserRaceTime != 0) {
        DrawF::DrawSimpleTexture(recordGround, cell.area);
        drawInCell(gZuvaResult_WorldRecord != 0 ? Race_WorldRecordTime : Race_UserRecordTime, cell.area.inset(9, 0),
                   cell::text, Align::centre);
    }
}

std::string finishTime(int place) {
    return RunF::DispRacTime(RunV.gRacRunTime[runnerAt(place)], 2);
}

int draw(int place) {
    return gRAC_DrawNo[runnerAt(place)];
}

void Prepare_ZuvaChampFinish() {
    // The engine lists runners by place, so the player's place is found by searching for his
    // number. It has to be known before the request, and bookRace uses it again on the way back.
    for (int place = 1; place <= gNoofRacingHorse; ++place)
        if (runnerAt(place) == RunV.gRacUserControlHorse) gZuvaResult_RunningResult = place;
    NetProcessF::startRequest("Y12");
}

// Runs the same race again, from the same seed. The set-up gives every runner its historic jockey, so the player's name
// is put back after it.
void runAgain() {
    const int runner = RunV.gRacUserControlHorse;
    // A copy and not a reference, because the set-up below overwrites the entry.
    const std::string name = RunV.gRacUserName[runner];
    if (gZuvaChampMode) {
        StartZuvaChampRaceRun();
        if (gZuvaRaceSelectHorseMode) ZuvaChampRace_ChangeHorse();
    } else {
        StartZuvaRaceRun();
    }
    RunV.gRacUserName[runner] = name;
    RunV.gRacComputerControl[runner] = false;
    RaceStart();
}

void PrepareRaceReplay() {
    // Set before the race is entered, so that followRace finds it at the next finish and does not
    // report the same ride twice.
    RunV.gRacReplayMode = true;
    runAgain();
}

// Adds the race to the horse's record. The server has done the same, so the record need not be fetched again.
void bookRace(int row) {
    const int place = gZuvaResult_RunningResult;
    // Picks the one counter that goes up: places 1 to 4 have their own, and place 5 or worse
    // counts as lost.
    Column<int>& places = place == 1   ? gHORZuvaFirst
                          : place == 2 ? gHORZuvaSecond
                          : place == 3 ? gHORZuvaThird
                          : place == 4 ? gHORZuvaFourth
                                       : gHORZuvaLost;
    ++places[row];
    ++gHORZuvaNoofRace[row];
    if (gZuvaOnlineMode && place == 1) gHORPoint[row] += gZuvaOnlineAddPoint_First;
    if (gZuvaOnlineMode && place == 2) gHORPoint[row] += gZuvaOnlineAddPoint_Second;
    // The flag holds one digit for each of five abilities. Each finished race takes one off, but
    // not below 0: "20310" becomes "10200".
    std::string missingBars;
    for (int ability = 1; ability <= 5; ++ability)
        missingBars += CStr(std::max(ValInt(Mid(gHORZuvaReduceFlag[row], ability, 1)) - 1, 0));
    gHORZuvaReduceFlag[row] = missingBars;
}

void Back_Process() {
    if (gZuvaChampMode) {
        gZuvaMainScreen = mapScreen;
    } else if (gRaceReplayMode && !gRecordReplayMode) {
        gZuvaMainScreen = levelScreen;
    }
    forgetRide();
    // An online race knows its horse by id, so the row is looked up. In a championship it is the
    // selected horse, and only if the player entered one of his own; a ride on a historic horse is
    // booked nowhere.
    if (gZuvaOnlineMode) {
        bookRace(gHORID.rowOf(gZuvaOnlineHORID));
    } else if (gZuvaChampMode && gZuvaRaceSelectHorseMode) {
        bookRace(MainScrF::gSelectHorseNo);
    }
    if (gZuvaChampMode || gZuvaOnlineMode) gSelectZuvaLevel = gStoreSelectZuvaLevel;
    LoadingBoxF::BackScene(3);  // past the course and the race card
}

// A retry is run on the same horse. So it is not offered if the level cannot be passed with that horse.
void closeMissions() {
    // A win goes on to saving, unless gDisplayRetryBox asks for a retry all the same. Where a
    // retry is pointless the list is shown, and leaving it leads to the level screen.
    if (gDisplayRetryBox == 0 && won()) return SaveRecord();
    const bool mayPass = maySucceedOn(RunV.gRacUserControlHorse);
    gRaceResultScreen = mayPass ? retryScreen : listScreen;
    if (!mayPass) gZuvaMainScreen = levelScreen;
}

struct Scene : SceneScript {
    Scene();

    void Update() override { SoundF::SoundPlay(1, AudBGMusic, SoundF::gBGMusicVolume, true); }
    void Draw() override;
    void Idle() override;
    void Touch(const ControlF::Press& press) override;

    static void followRace();
    void leave();
    bool CheckNewUserButton() const;

    platform::SoundClip AudBGMusic = platform::loadSound("result01_22050_stereo");
    platform::Texture TexPT_BG = platform::Picture::load("PT_bg" + CStr(gBGNo));
    platform::Texture TexBR_bar_w146_boom = platform::Picture::load("BR_bar_w146_boom");

    Button ButBack{gLButton1, &TexPT_backButton2, [this] { leave(); }, &SoundF::AudClose, true};
    Button ButReplay{gLButton2, &TexPT_btn_replay, PrepareRaceReplay, &SoundF::AudClose};
    Button ButMissionBack{MissionPanel::back, nullptr, closeMissions, &SoundF::AudClose, true};

    ColumnTable table{{0, 90, 867, 484}};
    MissionPanel missions;
    // Built when the retry screen is first drawn and kept from then on. Until that frame it is
    // empty, which is why Touch tests it first.
    std::optional<RetryBox> retryBox;
    bool leaves = false;  // the player has chosen to leave, and the result is being sent once more
};

Scene::Scene() {
    AdmobF::Admob_showBanner();
    SoundF::Prepare_AudioChannel();
    ButReplay.shown = !gZuvaOnlineMode;
    table.columns = {
        {Race_ResultNo, 86, place},
        {Race_HorseNo, 43, number, {}, Tone::none},
        {TexPT_Horse_icon, 197, horse, {}, Tone::none},
        {TexPT_Jockey_icon, 197, rider, {}, Tone::none},
        {Race_LBW, 146, [this](const Cell& cell) { margin(cell, TexBR_bar_w146_boom); }},
        {Race_FinishTime, 146, {finishTime, cell::number}},
        {Race_DrawNo, 52, draw},
    };
    // Both are reset before followRace, which may choose another screen. The other order would
    // undo its choice.
    gDisplayRetryBox = 0;
    gRaceResultScreen = listScreen;
    followRace();
}

void Scene::followRace() {
    if (gZuvaOnlineMode) {
        if (const int entered = gHORID.rowOf(gZuvaOnlineHORID)) MainScrF::gSelectHorseNo = entered;
        return HorseListF::Start_HorseList(HorseListF::justRaced);
    }
    // A replay stops here: its result is not reported and no retry is offered.
    if (RunV.gRacReplayMode) return;
    if (gZuvaChampMode) return Prepare_ZuvaChampFinish();
    // A win is reported before the lesson is looked at, so a win in the lesson counts too. A
    // defeat in the lesson stays on the list, while another defeat opens the missions, if they
    // decide the level, or else the retry box.
    if (won()) Prepare_ZuvaRaceFinish();
    if (gNewUser == lesson::ride) {
        gNewUser = won() ? lesson::won : lesson::lost;
    } else if (!won()) {
        gRaceResultScreen = missionsDecide() ? missionScreen : retryScreen;
    }
}

bool lessonIsOver() {
    return gNewUser == lesson::won || gNewUser == lesson::lost;
}

void Scene::Draw() {
    DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar({gSelectZuvaLevel, RunV.gRacClass, RunV.gRacINT == 1, RunV.gRacDesc});
    DrawF::DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    ButBack.draw(lessonIsOver() ? Pulse{1, 6} : Pulse{});
    ButReplay.draw();
    table.draw(gNoofRacingHorse);
    if (gRaceResultScreen == missionScreen) missions.Draw_Mission(true, RunV.gRacUserControlHorse);
    if (gRaceResultScreen == retryScreen) (retryBox ? *retryBox : retryBox.emplace()).Draw_RaceRetry();
}

// If the server has not confirmed the result yet, it is sent once more before the player leaves.
void Scene::leave() {
    // If something is sent, the player stays here for now and Idle completes the departure.
    leaves = NetProcessF::sendOnceMore();
    if (!leaves) Back_Process();
}

void Scene::Idle() {
    // Waits for the list, so a screen opened in the meantime can still be used. As `leaves` stays
    // set, closing that screen back to the list then leads out at once.
    if (leaves && gRaceResultScreen == listScreen) Back_Process();
}

// Outside the lessons each press counts. During the lesson itself none does, and once it is over
// only those on a way out. The places are not tied to a screen here, because Touch hands over just
// the buttons of the open one.
bool Scene::CheckNewUserButton() const {
    const auto under = [](Area area) { return ControlF::isMouseDown(ARect(area), platform::input::pointer()); };
    if (gNewUser < 1) return true;
    if (!lessonIsOver()) return false;
    return under(ButBack.area) || under(MissionPanel::back) ||
           (gRaceResultScreen == retryScreen && under(RetryBox::kClose));
}

void Scene::Touch(const ControlF::Press& press) {
    // Scrolling gets the unfiltered press, so the lists also move during a lesson.
    if (gRaceResultScreen == listScreen) table.touch(press);
    if (gRaceResultScreen == missionScreen) missions.scroll(press);
    const ControlF::Press allowed = CheckNewUserButton() ? press : ControlF::Press{};  // the back key always works
    // One chain, so a press serves a single screen. The one that closes the missions and opens the
    // retry screen does not reach the retry box too.
    if (gRaceResultScreen == listScreen) {
        touchButtons(allowed, {&ButBack, &ButReplay});
    } else if (gRaceResultScreen == missionScreen) {
        touchButtons(allowed, {&ButMissionBack});
    } else if (retryBox) {
        retryBox->Touch(allowed);
    }
}

}  // namespace

// Of two rides in the same time, the better one is that on the runner with the worse historic place.
void Prepare_ZuvaRaceFinish() {
    const int level = gSelectZuvaLevel, historicPlace = ZuvaRaceF::gZRD_ResultNo[RunV.gRacUserControlHorse];
    const std::int64_t time = gZuvaResult_RecordTime = RunV.gRacRunTime[RunV.gRacUserControlHorse];
    // A stored time of 0 means that there is none yet, so it is beaten by whatever comes. With
    // equal times, a ride on the horse that historically came 8th beats one on the 3rd.
    const auto beats = [&](std::int64_t best, int itsPlace) {
        return best == 0 || time < best || (time == best && historicPlace > itsPlace);
    };
    // Beating one of the two stored bests is enough. The place is written before the request goes
    // out, and 0 marks a ride that was no new best.
    const bool newBest =
        beats(gZRT_RaceTime[level], gZRT_ResultNo[level]) || beats(gZRA_UserRaceTime[level], gZRA_UserResultNo[level]);
    gZuvaResult_ResultNo = newBest ? historicPlace : 0;
    NetProcessF::startRequest("Y03");
}

void SaveRecord() {
    gRaceResultScreen = listScreen;
    // The values are read when the callback runs, not when it is handed over. The control horse,
    // the times and the race state must therefore still belong to this ride by then.
    AdvViewF::Start_AdvView(AdvViewF::forSavedRace, [] {
        SaveDataF::SaveZuvaRaceRecord({.level = gSelectZuvaLevel,
                                       .runner = RunV.gRacUserControlHorse,
                                       .race = PutZuvaResult_RaceStr(),
                                       .userTime = gZuvaResult_UserRaceTime,
                                       .worldRecord = gZuvaResult_WorldRecord,
                                       .updated = RunV.gRacUpdateDateTime});
        MsgBoxF::tell("SaveRecord_Success");
        return false;
    });
}

void startRetry() {
    ChangeRunningMethod(RunV.gRacUserControlHorse);
    // The count goes up first, so a first retry, coming from 0, is passed on as number 1. All of
    // these changes are made before runAgain enters the race.
    RetryAddFlag(RunV.gRacUserControlHorse, ++RunV.gRacRetryTime);
    Reset_ZuvaRace();
    gZuvaResult_UserRaceTime = gZuvaResult_WorldRecord = 0;  // these belong to the last ride
    runAgain();
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace ZuvaRaceResultF
