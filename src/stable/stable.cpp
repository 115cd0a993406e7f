/*
 * Runs the scene of the stable. It owns the panels and lets all of them work in every frame, but
 * draws and touches only those that horsePanel and overTheStable choose, next to the main panel
 * and the button bar. gMainScreen names the box on top. While one is open, that box gets all
 * touches and Idle starts nothing new. Otherwise Idle does what is due, such as a tutorial step, a
 * request for events, or a look for finished races and bets.
 */
#include "stable/stable.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "boxes/adverts.h"
#include "frame/button.h"
#include "frame/compositing.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/tell.h"
#include "race/calendar/all_rankings.h"
#include "race/calendar/events_requests.h"
#include "stable/button_bar.h"
#include "stable/events.h"
#include "stable/horse_detail.h"
#include "stable/horse_list.h"
#include "stable/horse_view.h"
#include "stable/main_panel.h"
#include "stable/news.h"
#include "stable/payout.h"
#include "stable/promo.h"
#include "stable/race_result.h"
#include "stable/watch.h"
#include "training/advice.h"
#include "training/help.h"
#include "training/items.h"
#include "training/menu.h"
#include "training/run.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/race_reminder.h"
#include "world/tutorial.h"

namespace MainScrF {
namespace {

using namespace PubF;

struct Scene : SceneScript {
    Scene();

    void Update() override;
    void Draw() override;
    void CheckMsgBoxResult() override;
    void Idle() override;
    void Touch(const ControlF::Press& press) override;
    // Whichever way the game goes, the next look for finished races is 3 seconds away. This
    // replaces a longer pause that may still be running.
    void Background(bool) override { gCheckRaceandBetting = 3000; }

    // The vector owns the panel. The returned pointer stays valid when the vector grows, because
    // only the unique_ptr moves and not the panel.
    Panel* add(std::unique_ptr<Panel> panel) { return panels.emplace_back(std::move(panel)).get(); }
    Panel* horsePanel() const;
    Panel* overTheStable() const;
    void doWhatIsDue();
    void showRankings();

    platform::SoundClip music = platform::loadSound("menu01_22050_stereo");

    // The view, the question and the vector have to be declared before the panels, whose
    // initialisers use them.
    HorseView view;
    MsgBoxF::Question question;

    std::vector<std::unique_ptr<Panel>> panels;
    Panel* mainPanel = add(makeMainPanel(view, question));
    Panel* buttonBar = add(makeButtonBar());
    Panel* horseList = add(makeHorseList());
    Panel* horseDetail = add(makeHorseDetail(view));
    Panel* trainingMenu = add(makeTrainingMenu(view));
    Panel* trainingRun = add(makeTrainingRun(view));
    Panel* items = add(makeItemPanel(view));
    Panel* raceResult = add(makeRaceResult());
    Panel* payout = add(makePayout());
    Panel* advice = add(makeAdviceBox());
    Panel* trainingHelp = add(makeTrainingHelp());
    Panel* news = add(makeNews());
    Panel* events = add(makeEvents());
    Panel* promo = add(makePromo());

    Button ButQuit{{}, nullptr, [this] { question.askToQuit(); }, &SoundF::AudClose, true};
};

Scene::Scene() {
    // The table of horses would take the place of the training panel, which the tutorial needs.
    if (gNewUser >= 1) gLongHorseList = false;
    AdmobF::Admob_showBanner();
    SoundF::Prepare_AudioChannel();
    gFirstLoad = false;
    // If one of these were still set from an earlier visit, showRankings would hold the rankings
    // back.
    gResult_Process = gCheckBetting = false;
    getSaveBetRace();
    DeleteOldRaceRecord();
    DeleteOldServerNo();
    Prepare_Item();
    // Scrolls the table so that the row before the selected horse is at the top, with 60 for each
    // row: row 5 gives 240, and rows 0 and 1 give 0.
    if (gSelectHorseNo >= 1) gHorseScrollPos = float(60 * std::max(gHORSortID.rowOf(gSelectHorseNo) - 1, 0));
    if (gNewUser == lesson::won) {
        gNewUser = 0;
        if (gOpenAllFunc) MsgBoxF::tell("NewUser_LastTips");
    }
}

void Scene::Update() {
    view.ChangeFocusHorse(gSelectHorseNo);
    for (const auto& panel : panels) panel->Update();
    view.RandomHorseAnimation();
    SoundF::SoundPlay(1, music, SoundF::gBGMusicVolume, true);
    RunReadyF::Check_RunReady();
    // The flag is cleared only if no box is open, so the news of events waits until the stable is
    // free. The advertisement comes after it and waits in turn, because gMainScreen is then taken.
    if (gMainScreen == noScreen && std::exchange(gEventsAreNew, false)) gMainScreen = eventsScreen;
    PrepareAdvGraph();
}

// The panel for the selected horse, or null if there is none. The order matters: the table goes
// before a running training, and that before the panel the player has chosen. Draw and Touch both
// ask here, so the player touches what he sees.
Panel* Scene::horsePanel() const {
    if (gStable.rows() == 0 || gMainScreen == raceResultScreen) return nullptr;
    if (gLongHorseList) return horseList;
    if (view.lTrainingProcess) return trainingRun;
    switch (view.gSelectHorseInfo) {
        case detailPanel:
            return horseDetail;
        case trainingPanel:
            return trainingMenu;
        case itemPanel:
            return items;
        default:
            return nullptr;
    }
}

// A new screen needs an entry here. Without one, nothing would be drawn for it, while Idle would
// still wait for it to close.
Panel* Scene::overTheStable() const {
    const std::pair<Screen, Panel*> screens[] = {
        {raceResultScreen, raceResult},
        {payoutScreen, payout},
        {adviceScreen, advice},
        {trainingHelpScreen, trainingHelp},
        {newsScreen, news},
        {eventsScreen, events},
        {promoScreen, promo},
    };
    for (const auto& [screen, panel] : screens)
        if (screen == gMainScreen) return panel;
    return nullptr;
}

// Draws from back to front. A sliding panel is moved on first, and the box over the stable comes
// last.
void Scene::Draw() {
    mainPanel->Draw();
    buttonBar->Draw();
    const bool slides = view.lHorseDetailMove != HorseView::still;
    if (slides && !gLongHorseList && !view.lTrainingProcess) view.HorseDetailMove();
    if (Panel* panel = horsePanel()) panel->Draw();
    if (Panel* panel = overTheStable()) panel->Draw();
}

void Scene::CheckMsgBoxResult() {
    for (const auto& panel : panels) panel->CheckMsgBoxResult();
}

void Scene::Idle() {
    CheckSystemProcess();  // an answer in this frame may have opened a box or started a request
    if (gMainScreen != noScreen || gSystemProcessing) return;
    doWhatIsDue();
    // The step above may have started a request, and the rankings must not open while it runs.
    CheckSystemProcess();
    if (!gSystemProcessing) showRankings();
}

// Does one thing at a time, the most urgent first; the rest waits for a later frame.
void Scene::doWhatIsDue() {
    if (gNewUser == lesson::inStable) {
        view.choosePanel(trainingPanel);
        gHorseTrainingScrollPos = {};  // another player on this device may have scrolled the gallop out of sight
        // The lesson moves on at once, so this step runs a single time, and CheckNewUserButton
        // then lets the gallop button through.
        gNewUser = lesson::firstGallop;
        MsgBoxF::tell("NewUser_StableIntro");
    } else if (gNewUser == 0 && platform::now() > gRestartTime) {
        question.askToLogInAgain();
    } else if (RaceListF::eventsAreDue()) {
        NetProcessF::startRequest("U09");
    } else if (gCheckRaceandBetting > 0 || view.lTrainingProcess) {
        // The pause runs down only when Idle gets this far, so an open box stops it. It ends at 0,
        // and the look for races follows in a later frame. During a training there is no look,
        // even at 0.
        gCheckRaceandBetting = std::max(gCheckRaceandBetting - gTimeElapsed, 0.0f);
    } else {
        CheckRacingWaitResult(question);
        CheckBetting(question);
    }
}

void Scene::showRankings() {
    using namespace AllRankingF;
    // Not in the tutorial, nor while a race result or the bets are being settled.
    if (gNewUser != 0 || gResult_Process || gCheckBetting) return;
    if (gReadyShowAllRanking || gKeepShowAllRanking) Start_AllRanking(gUserID, 0, gGRPID, gReadyShowAllRanking);
}

// The tutorial lets the player scroll, and tap nothing but the training that it asks for.
bool CheckNewUserButton(Point finger) {
    return gNewUser <= 0 || (gNewUser == lesson::firstGallop && ControlF::isMouseDown(ARect(gallopButton()), finger));
}

void Scene::Touch(const ControlF::Press& press) {
    // The box takes the touch even if it has no use for it, so nothing below it reacts.
    if (Panel* panel = overTheStable()) {
        panel->Touch(press);
        return;
    }
    // The two points are checked one by one and replaced in a copy. The rest of the press stays,
    // which keeps scrolling possible.
    ControlF::Press allowed = press;
    if (!CheckNewUserButton(press.held)) allowed.held = ControlF::nowhere;
    if (!CheckNewUserButton(press.tapped)) allowed.tapped = ControlF::nowhere;
    // The first panel that claims the touch ends the search, and the quit button is asked last.
    for (Panel* panel : {mainPanel, horsePanel(), buttonBar})
        if (panel && panel->Touch(allowed)) return;
    touchButtons(allowed, {&ButQuit});
}

}  // namespace

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

// These globals outlive the scene, so they have to be reset here and not in its destructor.
void forgetStable() {
    gMainScreen = noScreen;
    gDirectConnectResult = false;
    forgetPromo();
}

}  // namespace MainScrF
