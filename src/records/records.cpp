/*
 * Runs the scene of the records: the menu, or one view opened from it or directly from another
 * scene. gRecordSubType names what is on show, empty for the menu, and gRecordType holds the
 * family. Every change of view goes through Load_Record(), which looks up the view and its list
 * and loads the list at once or, while another request runs, from Idle(). Each draw first works
 * out which buttons apply; a touch goes to the buttons before the content. The globals must be set
 * before the scene is built, as its constructor reads them to choose what to open.
 */
#include "records/records.h"

#include "boxes/profile_pictures.h"
#include "frame/button.h"
#include "frame/constants.h"
#include "frame/links.h"
#include "frame/loading_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "records/menu.h"
#include "records/views/own_records.h"
#include "records/views/record_table.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horse_rules.h"
#include "world/race_events.h"
#include "world/race_kind.h"
#include "world/race_reminder.h"
#include "world/top_bar.h"

namespace RecordF {
namespace {

using namespace PubF;
using namespace DrawF;

// Race groups are numbered from 1 to this.
constexpr int raceGroups = RaceF::gRL_Count - 1;

bool shows(std::string_view name) {
    return gRecordSubType == name;
}

// The buttons and the table hold functions that capture `this`, so a Scene must stay where it was
// built.
struct Scene : SceneScript {
    Scene();

    void Update() override;
    void Draw() override;
    void Idle() override;
    void Touch(const ControlF::Press& press) override;

    void open(std::string_view name);
    void Load_Record();
    void Back_Process();
    void showPart(int part);
    // Goes round from the last part to the first: with three parts 1, 2, 3, then 1 again. The list
    // must have parts.
    void nextPart(int parts) { showPart(*list->shownPart % parts + 1); }
    void nextFullWinGroup();
    void offerButtons();
    void Draw_Main();
    void drawFamilies();
    void drawSeriesTabs();
    // The player's own views have drawing code of their own, so they are not tables.
    bool showsTable() const { return view && view->family == gRecordType && view->subject != View::playersOwn; }

    // Read once when the scene is built. It chooses the top bar and hides the family buttons.
    const bool fromZuvaHub = LoadingBoxF::getLastScene() == "ZuvaMain";
    const View* view = nullptr;  // nullptr in the menu
    RecordList* list = nullptr;  // nullptr if the view needs no list of the server
    bool listWaits = false;      // it is loaded when the running request is over
    // Must stay ahead of the table and the buttons: they take references and addresses from it
    // while the members are initialised in this order.
    Album album;
    Menu menu;
    RecordTable table{album, [this](std::string_view name) { open(name); }};
    FullWinGrid fullWin;
    WonSeries wonSeries;

    // Changing the family is enough, since the menu looks up its section again at each draw and
    // touch.
    Button familyButton(Area slot, const char* picture, Family family) {
        return {slot, &album[picture], [family] { gRecordType = family; }};
    }
    Button ButBack{gLButton1, &TexPT_backButton2, [this] { Back_Process(); }, &SoundF::AudClose, true};
    Button ButZuvaRecord = familyButton(gLButton2, "RD_btn_Zuva_racing", zuva);
    Button ButUserRecord = familyButton(gLButton3, "MA_btn_palyer_data", players);
    Button ButHorseRecord = familyButton(gLButton4, "PT_btn_horse_data", horses);
    Button ButUserGroupRecord = familyButton(gLButton5, "PT_btn_organization", clubs);
    Button ButBet = familyButton(gLButton6, "RA_btn_bet", bets);

    // The buttons from here on reuse slots of the family buttons, which offerButtons() shows only
    // in the menu.
    Button ButPage{gLButton2, &TexPT_btn_Detail, [this] { table.columns.nextPage(); }};
    Button ButRacGroup{gLButton2, &TexPT_btn_Detail, [this] { nextFullWinGroup(); }};
    Button ButJockeyFB{gLButton2, &album["RD_btn_FB_riding_guideline"],
                       [] { EtceteraF::ShowWeb(gFacebookJockeyLink); }};
    Button ButHistory{gLButton3, &album["RD_btn_history"], [this] { open(view->history); }};
    Button ButNoofTop{gLButton4, &album["RD_btn_history_cup"], [this] { open(view->noofTop); }};
    Button ButChampRacGroup{gLButton4, &album["RD_btn_Racgroup"], [this] { nextPart(raceGroups); }};
    Button ButCoinChampNo{gLButton4, &TexPT_CoinChamp, [this] { nextPart(kCoinStages); }};
    std::vector<Button> ButSeriesNo;
};

// There are three ways in: back from a replay to the table of times, straight to the list named in
// gRecordSubType, or to the menu.
Scene::Scene() {
    SoundF::Prepare_AudioChannel();
    for (int series = 1; series <= kRaceSeries; ++series)
        ButSeriesNo.push_back({{367 + 51 * (series - 1), 44, 42, 42},
                               &TexRC_timetable_serial_tag[getSeriesColour(CStr(series))],
                               [this, series] { showPart(series); }});

    // The exchange clears the flag, so the return to the table happens once.
    if (std::exchange(ZuvaMainF::gRecordReplayMode, false)) {
        open("ZuvaRecordTime");
        // Scrolls to the level that was left: level 4 has three rows above it, so the position is
        // three row heights.
        table.columns.list.position.y = float(gColHeight * (gRecordZuvaRecordTime_CurLevelNo - 1));
    } else if (gAutoLoad) {
        Load_Record();
    } else {
        gRecordSubType.clear();
        // The menu takes its winners and dates from the race events.
        Load_RaceEvents();
    }
}

void Scene::open(std::string_view name) {
    gRecordSubType = name;
    Load_Record();
}

// Either lookup may give nullptr: the menu has no view, and some views need no list. The series
// goes back to 1 before loading, because the part on show decides which reply is wanted.
void Scene::Load_Record() {
    view = viewNamed(gRecordSubType);
    list = recordList(gRecordSubType);
    if (view) table.show(*view);
    if (shows("HorseRaceSeries")) gRecordRaceSeries_No = 1;
    if (list && list->prizeEvent != 0) Load_RaceEvents();  // they hold the list's prizes
    // Read after Load_RaceEvents(), so that a request started there makes the list wait, too.
    listWaits = list && NetProcessF::gNetProcessStart;
    if (list && !listWaits) list->load();
}

// listWaits is set only together with a list, so `list` is not null here. Clearing the flag first
// makes this a single load.
void Scene::Idle() {
    if (std::exchange(listWaits, false)) list->load();
}

// Goes back one step: from a history or similar view to the view that leads to it, from other
// views to the menu, and from the menu out of the scene. With gBackFirst the menu is skipped.
void Scene::Back_Process() {
    if (const View* before = viewLeadingTo(gRecordSubType)) return open(before->name);
    // Must be worked out before open(""), after which shows("") is true in any case.
    const bool leaves = gBackFirst || shows("");
    open("");
    if (!leaves) return;
    gBackFirst = false;
    ZuvaMainF::gRaceReplayMode = ZuvaMainF::gRecordReplayMode = false;  // may still be set if the record had no replay
    LoadingBoxF::BackScene(1);
}

// The table keeps its page and scroll position.
void Scene::showPart(int part) {
    *list->shownPart = part;
    // Loads directly, because open() would set the race series back to 1.
    list->load();
}

// The grid keeps its own group number, which must be changed before the grid is told to follow it.
void Scene::nextFullWinGroup() {
    fullWin.lCurRacGroup = fullWin.lCurRacGroup % raceGroups + 1;
    fullWin.ChangeFullWinRacGroup();
}

void Scene::Update() {
    FacebookF::PrepareFacebookPhoto();
    RunReadyF::Check_RunReady();
}

// Runs at each draw and derives the flags afresh, so code that changes the view need not touch the
// buttons.
void Scene::offerButtons() {
    for (Button* family : {&ButZuvaRecord, &ButUserRecord, &ButHorseRecord, &ButUserGroupRecord, &ButBet})
        family->shown = shows("") && !fromZuvaHub;
    // Must follow the loop, which sets this flag for all families alike.
    ButBet.shown &= gAllowBet;
    ButPage.shown = view && view->pages.size() > 1;
    ButRacGroup.shown = shows("FullWin");
    ButJockeyFB.shown = shows("ZuvaRecordTime");
    ButHistory.shown = view && !view->history.empty();
    ButNoofTop.shown = view && !view->noofTop.empty();
    ButCoinChampNo.shown = shows("CoinChamp");
    // Lists in parts are switched with this button, except for the coin championship, which has
    // its own, and the race series, which has tabs. It moves up to the third slot when the history
    // button leaves that free.
    ButChampRacGroup.shown = list && list->shownPart && !shows("CoinChamp") && !shows("HorseRaceSeries");
    ButChampRacGroup.area = ButHistory.shown ? gLButton4 : gLButton3;
}

void Scene::Draw() {
    DrawSimpleTexture(album["PT_bg" + CStr(gBGNo)], 0, 0);
    Draw_TopBar(fromZuvaHub ? zuvaBar : raceBar);
    DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    Draw_Main();
    if (shows("")) menu.Draw_Record(album);
    if (showsTable()) table.draw();
    if (gRecordType == horses && shows("HorseRaceSeries")) drawSeriesTabs();
    if (gRecordType == players && shows("FullWin")) fullWin.draw(album);
    if (gRecordType == players && shows("UserSeries")) wonSeries.draw(album);
}

void Scene::Draw_Main() {
    // Must come first: the drawing and the counters below go by the flags and areas set there.
    offerButtons();
    drawButtons({&ButBack, &ButZuvaRecord, &ButUserRecord, &ButHorseRecord, &ButUserGroupRecord, &ButBet, &ButPage,
                 &ButRacGroup, &ButJockeyFB, &ButHistory, &ButNoofTop, &ButChampRacGroup, &ButCoinChampNo});
    const auto drawCounter = [](const Button& button, int number, int of) {
        if (button.shown) DrawNumber(CStr(number) + '/' + CStr(of), button.area.moved(0, 9));
    };
    drawCounter(ButPage, table.columns.page, table.columns.pageCount());
    drawCounter(ButRacGroup, fullWin.lCurRacGroup, raceGroups);
    if (ButJockeyFB.shown) DrawTextureShrink(TexPT_btn_light, ButJockeyFB.area.left(), ButJockeyFB.area.top(), {1, 1});
    if (ButChampRacGroup.shown)
        DrawSimpleTexture(raceGroupTag(*list->shownPart), ButChampRacGroup.area.left() + 18,
                          ButChampRacGroup.area.top() + 6);
    // The family buttons appear together, so this one stands for them; betting can still be
    // hidden.
    if (ButUserRecord.shown) drawFamilies();
}

void Scene::drawFamilies() {
    constexpr int beforeTitleEvents = 9;  // the best players, horses and clubs have the race events 10 to 12
    const Button* byFamily[] = {&ButUserRecord, &ButHorseRecord, &ButUserGroupRecord, &ButBet, &ButZuvaRecord};
    for (int family = players; family <= zuva; ++family) {
        const Area slot = byFamily[family - 1]->area;
        if (family == gRecordType) DrawSimpleTexture(TexPT_btn_light_selecting, slot.left(), slot.top());
        // Players, horses and clubs are families 1 to 3, so horses give event 9 + 2 = 11. Bets and
        // Zuva have no such event and get no mark.
        if (family <= clubs && raceEventRuns(beforeTitleEvents + family)) DrawQty(1, slot.left(), slot.top());
    }
}

void Scene::drawSeriesTabs() {
    DrawText(TxtF::Series_Group[gRecordRaceSeries_No], {50, 44, 312, 40}, Align::left, yellow);
    for (int series = 1; const Button& tab : ButSeriesNo) {
        tab.draw();
        DrawButtonDown(TexRC_timetable_serial[series], tab.area.left(), tab.area.top(), tab.pressed);
        // The increment belongs to this comparison, which still uses the old number, so `series`
        // must not be used after it in the loop.
        if (series++ == gRecordRaceSeries_No)
            DrawSimpleTexture(TexPT_timetable_serial_tag_selected, tab.area.left() - 2, 42);
    }
}

// The buttons come first, and a touch that one of them takes goes no further. Otherwise it reaches
// the content on show.
void Scene::Touch(const ControlF::Press& press) {
    if (touchButtons(press,
                     {&ButBack, &ButZuvaRecord, &ButUserRecord, &ButHorseRecord, &ButUserGroupRecord, &ButBet, &ButPage,
                      &ButRacGroup, &ButJockeyFB, &ButHistory, &ButNoofTop, &ButChampRacGroup, &ButCoinChampNo}))
        return;
    if (shows("HorseRaceSeries"))
        for (Button& tab : ButSeriesNo)
            if (touchButtons(press, {&tab})) return;

    if (shows("")) {
        // An empty name means that no list is to be opened, for example after a tap that only
        // showed the double horses.
        if (const std::string_view name = menu.touch(press); !name.empty()) open(name);
    } else if (shows("FullWin")) {
        fullWin.list.touch(press);
    } else if (shows("UserSeries")) {
        wonSeries.list.touch(press);
    } else if (showsTable()) {
        table.touch(press);
    }
}

}  // namespace

// With gAutoLoad off, the constructor clears the name of the view and shows the menu.
void openRecordMenu(int family) {
    gRecordType = family;
    gAutoLoad = false;
    LoadingBoxF::GoScene("Record");
}

// The family must match the view, or its table would not be drawn. The two flags make the
// constructor load the list and Back leave the scene without passing through the menu.
void openRecordList(std::string_view name) {
    if (const View* view = viewNamed(name)) gRecordType = view->family;
    gRecordSubType = name;
    gAutoLoad = gBackFirst = true;
    LoadingBoxF::GoScene("Record");
}

// Each call builds a new Scene, so scroll positions and the chosen page start afresh, while the
// family and the parts on show live on in globals.
std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace RecordF
