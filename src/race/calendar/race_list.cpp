/*
 * Runs the race list scene, which shows either the timetable with its three tabs or the table of
 * horses, as gHorseListMode says. Choosing a race in the timetable or a horse's reason leads to
 * the entry dialog or a message, and an open dialog is drawn on top and takes every touch. While
 * no dialog is open, the idle step asks for new events when they are due.
 */
#include "race/calendar/race_list.h"

#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/scenes.h"
#include "frame/textures.h"
#include "race/calendar/entry_dialog.h"
#include "race/calendar/events_requests.h"
#include "race/calendar/king_contest.h"
#include "race/calendar/timetable.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horse_columns.h"
#include "world/horse_table.h"
#include "world/horses.h"
#include "world/race_reminder.h"
#include "world/top_bar.h"

namespace RaceListF {
namespace {

using namespace PubF;
using MainScrF::gSelectHorseListDetail;
using MainScrF::gSelectHorseNo;
using platform::Picture;
using platform::Texture;

// Counted from 1, like gSelectHorseListDetail; the vector of pages counts from 0, hence the - 1 in
// Scene().
constexpr int timesPage = 3;

struct Scene : SceneScript {
    Scene();

    void Update() override { RunReadyF::Check_RunReady(); }
    void Draw() override;
    void Idle() override;
    void Touch(const ControlF::Press& press) override;

    void drawTabs();
    void Draw_Main();
    void drawWhyItCannotRace(const Cell& row);

    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexMA_top_bar_btn_bg = Picture::load("MA_top_bar_btn_bg");
    Textures<4> TexMA_top_bar_btn{nullptr, Picture::load("MA_top_bar_btn_1"), Picture::load("MA_top_bar_btn_2"),
                                  Picture::load("MA_top_bar_btn_3")};
    Texture TexRC_btn_horse_king = Picture::load("RC_btn_horse_king");
    Texture TexRC_timetable_bg2_btn = Picture::load("RC_timetable_bg2_btn");
    Texture TexMA_memu_table_btn_P1_blank = Picture::load("MA_memu_table_btn_P1_blank");

    EntryDialog dialog;
    // The timetable does not know the dialog; it passes its advice on through this function.
    Timetable timetable{[this](Reason advice) { dialog.open(advice); }};
    MainScrF::HorseTable horses;
    bool gHorseListMode = false;  // the horses are shown instead of the timetable

    // The tabs are 270 apart, so they start at 34, 304 and 574. The formula relies on TimeTable
    // starting at 1.
    Button tab(TimeTable which) {
        return {
            {34 + 270 * (which - 1), 48, 262, 53}, nullptr, [=, this] { timetable.show(which); }, &SoundF::AudClick};
    }
    Button ButBack{gLButton1, &TexPT_backButton2, [] { LoadingBoxF::BackScene(1); }, &SoundF::AudClose, true};
    Button ButDetail{gLButton2, &TexPT_btn_Detail, [this] { timetable.table.nextPage(); }};
    Button ButHorseKing{gLButton6, &TexRC_btn_horse_king, HorseKingF::openForSelected};
    Button ButHorseListMode{gLButton7, &TexPT_btn_horse_data, [this] { gHorseListMode = !gHorseListMode; }};
    Button ButHelp{gLButton8, &TexPT_btn_help, MsgBoxF::openSocialPage};
    Button ButTimeTable = tab(comingRaces), ButCurrentRace = tab(thisMeeting), ButLastRace = tab(lastMeeting);
    // Steps through the pages in a circle: 1, 2, 3 and back to 1.
    Button ButHorseDetail{{814, 140, 57, 71}, &TexMA_memu_table_btn_P1_blank, [] {
                              gSelectHorseListDetail = gSelectHorseListDetail % 3 + 1;
                          }};
};

Scene::Scene() {
    SoundF::Prepare_AudioChannel();
    horses.table.columns.front() = MainScrF::column::number(true);
    // A horse that cannot race shows the reason instead of its training times.
    for (TableColumn& column : horses.table.pages[timesPage - 1])
        column.content = [times = column.content.draw](const Cell& cell) {
            if (getHorseRegisterMsg(cell.row) == noReason) times(cell);
        };
    // Runs for the rows on all pages, so drawWhyItCannotRace() checks the page itself.
    horses.table.overRow = [this](const Cell& row) { drawWhyItCannotRace(row); };
}

void Scene::Draw() {
    DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar(raceBar);
    if (!gHorseListMode) drawTabs();
    DrawF::DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    Draw_Main();
    if (gHorseListMode) {
        horses.draw(gSelectHorseListDetail);
    } else {
        timetable.Draw_RaceList();
    }
    // The dialog may close itself here, so isOpen() is asked afterwards. It is drawn last to lie
    // above everything else.
    dialog.closeWhenTooLate();
    if (dialog.isOpen()) dialog.Draw_RegisterRace();
}

// Only the chosen tab gets a texture of its own; the others show the common background and grey
// words.
void Scene::drawTabs() {
    DrawF::DrawSimpleTexture(TexMA_top_bar_btn_bg, 30, 44);
    const auto drawTab = [this](const Button& button, TimeTable which, const std::string& caption) {
        const bool chosen = gSelectTimeTable == which;
        if (chosen) DrawF::DrawSimpleTexture(TexMA_top_bar_btn[which], button.area.left(), button.area.top());
        DrawF::DrawText(caption, button.area, Align::centre, chosen ? DrawF::white : DrawF::gray);
    };
    drawTab(ButTimeTable, comingRaces, TxtF::RaceList_CurRegister);
    drawTab(ButCurrentRace, thisMeeting, TxtF::RaceList_CurRecord);
    drawTab(ButLastRace, lastMeeting, TxtF::RaceList_LastRecord);
}

void Scene::Draw_Main() {
    // The contest button opens a box for the selected horse, so it needs the list of horses and at
    // least one of them.
    ButHorseKing.shown = gHorseListMode && gStable.rows() > 0;
    ButHelp.shown = gOpenAllFunc;
    ButHorseDetail.shown = gHorseListMode;
    drawButtons({&ButBack, &ButDetail, &ButHorseKing, &ButHorseListMode, &ButHelp, &ButHorseDetail});
    DrawNumber(CStr(timetable.table.page) + "/3", ButDetail.area.moved(0, 9));
    if (gHorseListMode) MainScrF::drawListPage(gSelectHorseListDetail, 821, 177);
}

void Scene::drawWhyItCannotRace(const Cell& row) {
    const Reason reason = getHorseRegisterMsg(row.row);
    // Leaves the row alone unless the page of training times is shown and the horse has a reason,
    // the very case in which the wrapped columns draw nothing.
    if (gSelectHorseListDetail != timesPage || reason == noReason) return;
    drawGround(Tone::green, {396, row.area.y, 414, row.area.height});
    // The horse becomes the selected one before the reason is told, so whatever follows from the
    // message concerns that horse.
    row.button(TexRC_timetable_bg2_btn, 478, 3, [reason](int horse) {
        gSelectHorseNo = horse;
        tellReason(reason, horse);
    });
    const Area label{490, row.area.top() + 3, 226, 53};
    const std::string& words = TxtF::Race_RegisterMessage[reason];
    // More than 20 characters are wrapped onto several lines; 20 or fewer are made smaller to fit.
    const Fit fit = PubF::Len(words) > 20 ? Fit::wrap : Fit::shrink;  // in Japanese, it is a whole sentence
    DrawF::DrawTextScroll(words, label, 22, Align::centre, DrawF::yellow, fit);
}

// The server sends the race lists of a few days only, and the game may have been open for longer.
void Scene::Idle() {
    // A reply rebuilds the table of race lists, so none is asked for while the player is entering
    // a horse.
    if (!dialog.isOpen() && eventsAreDue()) NetProcessF::startRequest("U09");
}

void Scene::Touch(const ControlF::Press& press) {
    // Nothing behind an open dialog can be touched.
    if (dialog.isOpen()) return dialog.touch(press);
    if (touchButtons(press, {&ButBack, &ButHorseListMode, &ButHelp})) return;
    // Only the buttons of the current view are offered. The table below them gets the touch if no
    // button took it.
    if (gHorseListMode) {
        if (!touchButtons(press, {&ButHorseDetail, &ButHorseKing})) horses.touch(press);
    } else if (!touchButtons(press, {&ButDetail, &ButTimeTable, &ButCurrentRace, &ButLastRace})) {
        timetable.table.touch(press);
    }
}

}  // namespace

void openRaceList() {
    // Set before the scene changes, so the new scene does not start on the tab that was chosen
    // last time.
    gSelectTimeTable = comingRaces;
    LoadingBoxF::GoScene("RaceList");
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace RaceListF
