/*
 * Shows the card of one race and takes the player from there to the start. Update watches the
 * meeting clock and decides when to call the race server, start the race or ask for new odds; Draw
 * and Touch follow the view in gRaceCardInfo and the box in gRaceCardScreen. Much of this state is
 * global because network replies change it too, so the constructor must reset what an earlier card
 * left behind. The way to the start runs through raceCalls, joinRace and callRaceServer to the
 * countdown and then RaceStart.
 */
#include "race/card/card.h"

#include <algorithm>

#include "boxes/profile_pictures.h"
#include "frame/compositing.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/tell.h"
#include "race/card/bet_pages.h"
#include "race/card/result.h"
#include "race/card/runner_columns.h"
#include "race/card/running_method.h"
#include "race/engine/course.h"
#include "race/engine/race_times.h"
#include "race/online/messages.h"
#include "race/scene/control_mode.h"
#include "race/scene/race_scene.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/meeting_clock.h"
#include "world/parade.h"
#include "world/race_entry.h"
#include "world/race_kind.h"
#include "world/race_reminder.h"
#include "world/runner_pictures.h"
#include "world/runners.h"
#include "world/top_bar.h"

namespace RaceCardF {
namespace {

using MsgBoxF::tell;
using namespace DrawF;
using namespace PubF;
using namespace RaceF;
using platform::Picture;

constexpr int informationPages = 6;
constexpr Area lRaceScrollDispArea{0, 90, 826, 484};

// Compares the card's race with the one the meeting clock points to. It turns false under an open
// card when the clock moves on, and Idle then closes the bets.
bool isCurrentRace() {
    return gRaceCardCount == gRAICount && gRaceCardRacNo == gRAIRacNo;
}
// The number is that of the player's own runner, and 0 stands for a viewer. Result_RaceCardDetail
// sets it while it reads the card.
bool rides() {
    return RunV.gRacUserControlHorse != 0;
}

// This outlives the scene, so the constructor has to clear it. It lies outside Scene because
// RaceStart is a plain function and the answer in Back_Process captures no scene.
bool raceStarted = false;

// A rider's race starts when the race server says so, a viewer's when the countdown ends.
void RaceStart() {
    // Both the race server and Update can get here, and Update may do so again before the scene
    // changes. The exchange lets the first call through and turns the later ones away.
    if (std::exchange(raceStarted, true)) return;
    betsAreOff();
    StartOnlineRacingRun(gCur_RaceInt, gCur_RaceClass, gCur_RaceDistance, gCur_RaceLand, gCur_RaceSeries);
    MainF::goToRace();
}

void leave() {
    ONetProcessF::leaveRace();  // the race server may have been called already
    LoadingBoxF::BackScene(1);
}

// The result scene is entered without going through RaceStart, so the engine is told the facts of
// the race here.
void PrepareRaceCardResult() {
    StartOnlineRacingRun(gCur_RaceInt, gCur_RaceClass, gCur_RaceDistance, gCur_RaceLand, gCur_RaceSeries);
    RaceResultF::gResultReplayMode = true;
    LoadingBoxF::GoScene("RaceResult");
}

// With the bets on screen, the odds are renewed in passing. From another view the ordinary request
// is started, and nextBetPage relies on its reply to turn to the bets.
void PrepareBetPayInfo() {
    gRaceCardInfo == betView ? NetProcessF::askInPassing("E03") : NetProcessF::startRequest("E03");
}

// While a bet request has no answer yet, the player gets a message instead of the box.
void changeRunningMethod() {
    gBetRequest.unanswered() ? tell("Bet_InDoubt") : RunningMethodBox::open();
}

struct Scene : SceneScript {
    Scene();
    // The constructor hands out a plain function pointer. Clearing it keeps a late word from the
    // race server from starting a race after the card is gone.
    ~Scene() override { ONetProcessF::RaceStart = nullptr; }

    void Update() override;
    void Draw() override;
    void CheckMsgBoxResult() override;
    void Idle() override;
    void Touch(const ControlF::Press& press) override;

    void layOutTable();
    int tablePage() const;
    void showButtons();
    void Draw_Main();
    void drawCountdown();
    void drawRaceFacts();
    void drawPageTabs();

    bool raceCalls() const;
    void joinRace();
    static void callRaceServer();
    void askToLeave();
    void Back_Process();
    void ChangeDispHorse(int runner);
    void nextRunner();
    void nextInformationPage();
    void nextBetPage();
    void zoom();

    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexRA_btn_tv = Picture::load("RA_btn_tv");
    Texture TexRA_btn_bet = Picture::load("RA_btn_bet");
    Texture TexRA_btn_zoom_in = Picture::load("RA_btn_zoom_in");
    Texture TexRA_btn_zoom_out = Picture::load("RA_btn_zoom_out");
    Texture TexRA_btn_result = Picture::load("RA_btn_result");
    Texture TexRC_btn_style = Picture::load("RC_btn_style");
    Texture TexRC_btn_style_dark = Picture::load("RC_btn_style_dark");
    Texture TexZRC_btn_countdown_box = Picture::load("ZRC_btn_countdown_box");
    Texture TexBH_buy_horse_bg_cover = Picture::load("BH_buy_horse_bg_cover");
    Texture TexUR_use_data_bar = Picture::load("UR_use_data_bar");
    Texture TexRA_race_card_bar_select_light = Picture::load("RA_race_card_bar_select_light");
    Texture TexMA_memu_table_btn_light = Picture::load("MA_memu_table_btn_light");
    Texture TexRC_race_card_btn_2 = Picture::load("RC_race_card_btn_2");  // the first tab, while it shows clubs
    std::array<Texture, informationPages> tabs;
    platform::SoundClip AudBGMusic = platform::loadSound("menu02_22050_stereo");

    // The buttons hold the addresses of the textures above, and their actions capture this. The
    // scene must therefore stay where it was built and not be copied or moved.
    Button ButBack{gLButton1, &TexPT_backButton2, [this] { askToLeave(); }, &SoundF::AudClose, true};
    Button ButScreen{gLButton2, &TexRA_btn_tv, [this] { nextRunner(); }};
    Button ButRaceCard{gLButton3, &TexPT_btn_Detail, [this] { nextInformationPage(); }};
    // Has no picture of its own at first. showButtons sets one by the row height before the button
    // is drawn.
    Button ButZoom{gLButton4, nullptr, [this] { zoom(); }};
    Button ButBet{gLButton5, &TexRA_btn_bet, [this] { nextBetPage(); }};
    // Shares its place with ButChangeRM. showButtons keeps them apart: one needs gRacingHaveResult
    // to be true, the other needs it to be false.
    Button ButResult{gLButton6, &TexRA_btn_result, PrepareRaceCardResult};
    Button ButChangeRM{gLButton6, &TexRC_btn_style, changeRunningMethod};
    std::array<Button, informationPages> ButRaceCardPage;

    ColumnTable table{lRaceScrollDispArea};
    Parade parade;
    BetPages bets;
    RunningMethodBox runningMethod;
    MsgBoxF::Question question;

    int lRaceCardPage = 1;
    // Splits page 1 in two: false shows the runners' own page, true the clubs. It keeps its value
    // while another page is open, so it counts only together with lRaceCardPage == 1.
    bool lDisplayGroupInfo = false;
    int lSelectDispHorseNo = 1;  // in the parade
    bool lLast30SecRemind = false;
    // Taking the flag also clears it, so that it holds for this card and not for the next one
    // opened.
    const bool cameInTime = std::exchange(gAskedBeforeStart, false);
    bool lPrepareConnectOnlineSever = false;  // the race server has been called
    int lOnlineCount = 25;                    // seconds to the start, once the race server has answered
    float lCountDownDiscount = 0;             // milliseconds since the race should have started
};

// Needs gRaceCardGroup and gRaceCardRacNo to be set already. The copies serve the engine, the
// cloth colours and the drawn facts for as long as the card is open.
void takeRaceFromCalendar() {
    const int group = gRaceCardGroup, race = gRaceCardRacNo;
    gCur_RaceInt = gRaceInt[group][race];
    gCur_RaceClass = gRaceClass[group][race];
    gCur_RaceSeries = gRaceSeries[group][race];
    gCur_RaceDistance = gRaceDistance[group][race];
    gCur_RaceLand = gRaceLand[group][race];
    gCur_RaceRacecourse = gRaceRacecourse[group][race];
    gCur_RaceFirstCredits = getRaceFirstPrize(gRaceCardCount, group, race);
}

// The shirt textures outlast the scene. Opening the same card again finds its count and race
// number in gTexCount and gTexRacNo and skips the work.
void prepareSilks() {
    if (gTexRaceType == 1 && gTexCount == gRaceCardCount && gTexRacNo == gRaceCardRacNo) return;
    PrepareShirtTexture();
    gTexRaceType = 1;
    gTexCount = gRaceCardCount;
    gTexGroup = CheckGroupFromRacCount(gTexCount);
    gTexRacNo = gRaceCardRacNo;
}

Scene::Scene() {
    SoundF::Prepare_AudioChannel();
    // The player has reached the card, so the call to come to it is taken back. CheckMsgBoxResult
    // sets it going again for a rider who loses the connection and leaves.
    RunReadyF::withdraw();
    leaveZuvaModes();
    RunV.gRacReplayMode = false;
    MainF::gRacingMode = MainF::kTimetableRace;
    gConnectOnlineServer = raceStarted = false;
    ONetProcessF::RaceStart = RaceStart;

    takeRaceFromCalendar();
    // Slot 0 is skipped because runners count from 1. A single runner without a place is enough
    // for the race to count as not yet run.
    gRacingHaveResult = std::none_of(gRAC_Result.begin() + 1, gRAC_Result.end(), [](int place) { return place == 0; });
    gRaceCardInfo = gRaceCardDefaultBet ? betView : runnerView;
    gRaceCardScreen = noBox;
    // Makes the first press of the bet button send a request for odds instead of turning a page,
    // see nextBetPage.
    gFirstLoadBetInfo = true;
    gGetBetPayInfo = false;
    getMaxBet();
    bets.lBetOpen = isCurrentRace();
    restoreBets(bets.lBetOpen);

    for (int page = 1; page <= informationPages; ++page) {
        Texture& tab = tabs[page - 1];
        // Page 2 has a differently named picture because RC_race_card_btn_2 is the other face of
        // the first tab.
        tab = Picture::load(page == 2 ? "MA_memu_table_btn_P2" : "RC_race_card_btn_" + CStr(page));
        const auto turnTo = [this, page] {
            // Must come before lRaceCardPage changes: the first tab flips between runners and
            // clubs only if it was open already. Coming back to it from page 4, say, shows the
            // face it had before.
            if (page == 1 && lRaceCardPage == 1) lDisplayGroupInfo = !lDisplayGroupInfo;
            lRaceCardPage = page;
        };
        ButRaceCardPage[page - 1] = {{814, 90 * page - 50, 57, 71}, &tab, turnTo, &SoundF::AudClick};
    }
    layOutTable();
    prepareSilks();
    // The card opens on the favourite, which CalBetHot found when the card was read. The cloth
    // colour depends on the gCur_ values, so takeRaceFromCalendar has to run earlier.
    ChangeDispHorse(gHotWinHorseNo);
    // Has to follow layOutTable, which replaces the table and its scroll position. Runner 8 in
    // rows of 40 gives 7 * 40 = 280.
    table.list.position.y = float((lSelectDispHorseNo - 1) * gHeight);
}

// One table shows every view. Its pages: the runners, clubs, the six of information, the four of bets.
void Scene::layOutTable() {
    // A new table is built instead of changing the old one, so that rows and columns all take the
    // present gHeight.
    table = ColumnTable(lRaceScrollDispArea, gHeight);
    table.columns = runnerColumns();
    // Pages count from 1 here: 1 and 2 are set in this line, 3 to 8 follow for the information and
    // 9 to 12 for the bets. tablePage does its sums by this order, so change both together.
    table.pages = {{silksColumn()}, informationColumns(1, true)};
    for (int page = 1; page <= informationPages; ++page) table.pages.push_back(informationColumns(page, false));
    for (int page = 1; page <= BetSlip::tiercePage; ++page) table.pages.push_back(bets.columns(page));
    table.overRow = [this](const Cell& row) {
        if (gRaceCardInfo == runnerView && row.row == lSelectDispHorseNo)
            DrawSimpleTexture(TexRA_race_card_bar_select_light, row.area);
    };
}

// Turns the view and its own page number into a page of the table. Information page 3 gives 2 + 3
// = 5, and the first bet page gives 2 + 6 + 1 = 9.
int Scene::tablePage() const {
    if (gRaceCardInfo == runnerView) return 1;
    if (gRaceCardInfo == betView) return 2 + informationPages + bets.lRaceCardBetPage;
    return lRaceCardPage == 1 && lDisplayGroupInfo ? 2 : 2 + lRaceCardPage;
}

// ---- The way to the race

void Scene::Update() {
    SoundF::SoundPlay(1, AudBGMusic, SoundF::gBGMusicVolume, true);
    FacebookF::PrepareFacebookPhoto();
    parade.update(gRaceCardInfo == runnerView);
    // Music and parade go on behind the loading box, but no call, start or request for odds is
    // begun from here while it shows.
    if (LoadingBoxF::gShowLoadingBox) return;

    // gRaceRemindSec counts down. If the odds are due again at 120, nothing is asked at 121 and
    // the request becomes possible at 120. After a failed connection gGetBetPayInfo stops the
    // asking.
    const bool oddsAreDue = gRaceCardInfo == betView && !gGetBetPayInfo && gRaceRemindSec > 0 &&
                            gRaceRemindSec <= gRefreshBetPayInfoRemindTime;
    if (!lPrepareConnectOnlineSever && raceCalls()) {
        joinRace();
    } else if (!rides() && gConnectOnlineServer && lOnlineCount < 1 && !MainF::gConfirmOnlineDisconnect) {
        // drawCountdown sets lOnlineCount, and its first value of 25 keeps a viewer from starting
        // before a countdown has been drawn. A pending gConfirmOnlineDisconnect also holds the
        // start back, so that the lost connection is dealt with first.
        RaceStart();
        MainF::gOnlineRecDataCount = 0;
    } else if (isCurrentRace() && oddsAreDue && !gSystemProcessing && !NetProcessF::gNetProcessStart) {
        PrepareBetPayInfo();
    }
    // The exchange stands last so that the offer is used up only when it can be shown. If the race
    // server is called first, joinRace takes the offer instead.
    if (rides() && isCurrentRace() && !lPrepareConnectOnlineSever && std::exchange(gEasyControlBox_Select, false))
        ControlModeF::Start_ControlMode(gEasyControlBox);
}

// Whether it is time to call the race server. If the race has begun since the player opened its card, the call is still
// made, and the server lets him in or says that it is too late. But the call does not name the race. So it must come
// before the server gathers the players of the next race, or it would let him into that one.
bool Scene::raceCalls() const {
    constexpr int nextRaceGathers = 30, ridersJoin = 15, viewersJoin = 5;  // seconds before the start
    // There is no lower limit, so this stays true after the start for as long as the clock points
    // to this race. A rider's card calls from 15 seconds on, a viewer's from 5.
    if (isCurrentRace()) return gRaceRemindSec <= (rides() ? ridersJoin : viewersJoin);
    // Once the clock has moved on, gRaceRemindSec counts to the next race. With 45 seconds left a
    // latecomer may still call for this one; with 30 it is too late.
    const bool hasBegun = gRaceCardCount == gRAILastCount && gRaceCardRacNo == gRAILastRacNo;
    return cameInTime && hasBegun && !gRacingHaveResult && gRaceRemindSec > nextRaceGathers;
}

void Scene::joinRace() {
    // Stays false until the server has answered, while lPrepareConnectOnlineSever is set at once
    // so that the next Update does not call again.
    gConnectOnlineServer = false;
    lPrepareConnectOnlineSever = true;
    // Adds the time left by the server's clock to the device's own time, so a wrong device clock
    // does not spoil the countdown. If the server has 15 seconds to go and the device reads
    // 12:03:10, the start is set to 12:03:25.
    gOnlineStartTime = platform::now() + ((isCurrentRace() ? gRaceStartTimeCur : startOfLastRace()) - serverNow());
    if (rides()) {
        // The race server must know the control mode now. A player who comes too late to choose gets an allowed one.
        if (std::exchange(gEasyControlBox_Select, false)) ControlModeF::Start_ControlMode(gEasyControlBox);
        ControlModeF::CloseControlMode();
        // Closes a running method box that is still open. Its button goes away at the same 15
        // seconds, see showButtons.
        gRaceCardScreen = noBox;
    }
    callRaceServer();
}

// Kept apart from joinRace so that a failed call can be repeated without working out the start
// time or the control mode again. Riders and viewers use different ports, and the last argument is
// true for viewers.
void Scene::callRaceServer() {
    ONetProcessF::ONetConnect(gRaceIP, rides() ? gRaceTCPPort : gRaceViewerTCPPort, !rides());
}

// Betting ends when the meeting clock moves on to the next race.
void Scene::Idle() {
    // While the running method box is open, the closing of the bets waits. lBetOpen stays true, so
    // it is made up for at the first Idle after the box has gone.
    if (!bets.lBetOpen || gRaceCardScreen == runningMethodBox) return;
    if (!isCurrentRace()) {
        // Clearing this makes the step happen once, since the test at the top then ends each later
        // call.
        bets.lBetOpen = false;
        gRaceCardScreen = noBox;
        betsAreOff();
    } else if (gRaceRemindSec == 30 && !gBetHistory.empty() && !std::exchange(lLast30SecRemind, true)) {
        // The flag is taken last in the condition, so it is used up only if there are bets to
        // speak of. It keeps the message to one, although Idle may run many times within that
        // second.
        tell("Bet_Last30Sec");
    }
}

void Scene::CheckMsgBoxResult() {
    if (LoadingBoxF::gShowLoadingBox) return;
    // The exchange comes first, so the error is cleared even when it is too late to call again.
    if (std::exchange(MainF::gConfirmOnlineConnectError, false) && raceCalls()) callRaceServer();
    // Waits until no message is on screen before it takes the flag. Until then the flag keeps
    // Update from starting a viewer's race.
    if (MsgBoxF::gMessageMode != 0 || !std::exchange(MainF::gConfirmOnlineDisconnect, false)) return;
    gConnectOnlineServer = lPrepareConnectOnlineSever = false;  // a player who stays for his bets joins again
    // Around the start, a rider who leaves is not called back in time. So he stays, and joins again while he is let in.
    constexpr std::chrono::seconds callTakes{5}, lateRidersJoin{10};
    // Negative before the start. At 3 seconds before, -3 lies between -5 and 10 and the rider
    // stays; at 12 seconds after, he goes back. For one who stays, the flags cleared above let
    // Update call the server again.
    const auto sinceStart = platform::now() - gOnlineStartTime;
    if (rides() && sinceStart > -callTakes && sinceStart < lateRidersJoin) return;
    RunReadyF::remindAgain();  // a rider who leaves is called back while there is time
    Back_Process();
}

// Asks only a player with a runner registered in the current race before its start. A yes leads on
// to Back_Process, which may put a second question about the bets.
void Scene::askToLeave() {
    if (!isCurrentRace() || gRaceCurRegisterHORNo < 1 || gRaceRemindSec < 1) return Back_Process();
    question.ask(TxtF::getMsg("RaceCard_BackMessage"), [this](bool yes) {
        if (yes) Back_Process();
    });
}

// Leaves at once if there is nothing to lose. An unanswered bet request decides the wording even
// if there are other bets too.
void Scene::Back_Process() {
    if (gBetHistory.empty() && !gBetRequest.unanswered()) return leave();
    question.ask(TxtF::getMsg(gBetRequest.unanswered() ? "Bet_LeaveInDoubt" : "Bet_CancelBet"), [](bool yes) {
        // The race can start while the question is on screen. A late yes must then neither cancel
        // the bets nor leave.
        if (!yes || raceStarted) return;
        cancelPendingBets();
        leave();
    });
}

// ---- Drawing

void Scene::showButtons() {
    // Once the race server has let the player in, the countdown is drawn in this button's place.
    ButBack.shown = !gConnectOnlineServer;
    ButZoom.picture = gHeight == 60 ? &TexRA_btn_zoom_out : &TexRA_btn_zoom_in;
    ButBet.shown = gAllowBet;
    ButResult.shown = gRacingHaveResult;
    // 16 is one second more than the 15 at which a rider's card calls the race server, so the
    // method can no longer be changed from the card once the call is due.
    ButChangeRM.shown = !gRacingHaveResult && isCurrentRace() && rides() && gRaceRemindSec >= 16;
    ButRaceCardPage[0].picture = lDisplayGroupInfo ? &TexRC_race_card_btn_2 : &tabs[0];
}

void Scene::Draw() {
    DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar(raceBar, {gRaceCardCount, gRaceCardRacNo});
    DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    Draw_Main();
    // Worked out anew for each drawing, because touches and network replies change the view
    // without telling the table.
    table.page = tablePage();
    table.draw(gNoofRacingHorse);
    if (gRaceCardInfo == runnerView) drawRaceFacts();
    if (gRaceCardInfo == informationView) drawPageTabs();
    if (gRaceCardInfo == betView) bets.draw();
    // The boxes come last so that they lie on top of the view.
    if (gRaceCardScreen == customBox) bets.Draw_MultiBet();
    if (gRaceCardScreen == runningMethodBox) runningMethod.Draw_ChangeRM();
}

void Scene::Draw_Main() {
    showButtons();
    if (gConnectOnlineServer) drawCountdown();
    // Puts a dark picture where the running method button was, so a rider sees in the last 15
    // seconds that changes are closed.
    if (!gRacingHaveResult && isCurrentRace() && rides() && !ButChangeRM.shown)
        DrawSimpleTexture(TexRC_btn_style_dark, gLButton6);
    drawButtons({&ButBack, &ButScreen, &ButRaceCard, &ButZoom, &ButBet, &ButResult, &ButChangeRM});
    // The two faces of page 1 count as 1 and 2, so the later pages move up by one: page 2 shows
    // 3/7 and page 6 shows 7/7.
    const int page = lRaceCardPage == 1 && !lDisplayGroupInfo ? 1 : lRaceCardPage + 1;
    DrawNumber(CStr(page) + "/7", ButRaceCard.area.moved(0, 9));
}

void Scene::drawCountdown() {
    // The limits keep the number to two digits and hold it at 0 after the start. Update reads this
    // value to start a viewer's race, so the countdown has to be drawn for that to happen.
    lOnlineCount = std::clamp(DateBetweenToSecond(platform::now(), gOnlineStartTime), 0, 99);
    DrawSimpleTexture(TexZRC_btn_countdown_box, gLButton1);
    DrawZuvaNumber(CStr(lOnlineCount), gLButton1, Align::centre, yellow);
    if (lOnlineCount < 1 && !raceStarted) ONetProcessF::awaitOverdueStart(lCountDownDiscount);
}

void Scene::drawRaceFacts() {
    parade.draw(406, 46);
    DrawSimpleTexture(TexBH_buy_horse_bg_cover, 392, 39);
    // Draws the bar and the caption, and returns the area to the right of them where the caller
    // puts the value.
    const auto fact = [&](const std::string& caption, int top) {
        DrawSimpleTexture(TexUR_use_data_bar, 434, top);
        DrawText(caption, {434, top, 145, 50}, Align::centre, white, 0.9f);
        return Area{582, top, 250, 50};
    };
    DrawNumber(CStr(gCur_RaceDistance), fact(TxtF::Race_Distance, 360).moved(-6, 0));
    DrawText(TxtF::Horse_Meter, {734, 360, 96, 50}, Align::left, white, {0.9f, 0.9f, 1});
    // Any ground other than Sha Tin's dirt is shown as turf.
    const std::string& ground = gCur_RaceLand == kShaTinDirt ? TxtF::Pub_DirtLand : TxtF::Pub_GreenLand;
    DrawText(ground + " (" + gCur_RaceRacecourse + ')', fact(TxtF::Race_Land, 410), Align::centre, white, 0.9f);
    DrawNumber(CStr(gCur_RaceFirstCredits), fact(TxtF::Race_ShortPrize, 460), Align::centre, yellow);
    DrawSimpleTexture(TexPT_Credits_icon, 585, 469);
    const Area series = fact(TxtF::RaceList_Series, 510);
    // Series 0 means that the race belongs to none. The caption stays and its value is left blank.
    if (gCur_RaceSeries != 0)
        DrawText(TxtF::Series_Group[gCur_RaceSeries], series, Align::centre, white, {0.85f, 0.9f});
}

void Scene::drawPageTabs() {
    for (const Button& tab : ButRaceCardPage) tab.draw();
    DrawSimpleTexture(TexMA_memu_table_btn_light, ButRaceCardPage[lRaceCardPage - 1].area);
}

// ---- Touches

void Scene::Touch(const ControlF::Press& press) {
    // An open box takes the press whole, so that nothing beneath it reacts.
    if (gRaceCardScreen == customBox) return bets.touchMultiBet(press);
    if (gRaceCardScreen == runningMethodBox) return runningMethod.touch(press);
    if (touchButtons(press, {&ButBack, &ButScreen, &ButRaceCard, &ButBet, &ButZoom, &ButResult, &ButChangeRM})) return;
    if (gRaceCardInfo == informationView) {
        for (Button& tab : ButRaceCardPage)
            if (touchButtons(press, {&tab})) return;
    }
    if (gRaceCardInfo == betView && bets.touch(press)) return;

    table.list.places = {{0, -1, 800, gHeight + 1}};  // a tap beside a row also chooses its runner
    const int runner = table.touch(press).row;
    // The table gets the press in the other views too, but the row counts only in the runner view.
    // Row 0 means that no row was hit, and a tap on the runner already chosen changes nothing.
    if (gRaceCardInfo != runnerView || runner == 0 || runner == lSelectDispHorseNo) return;
    SoundF::effect(SoundF::AudClick);
    ChangeDispHorse(runner);
}

void Scene::ChangeDispHorse(int runner) {
    lSelectDispHorseNo = runner;
    parade.ChangeDispHorse(runner, getClothColor(gCur_RaceInt, gCur_RaceClass, gCur_RaceSeries));
}

void Scene::nextRunner() {
    // From another view the first press only returns to the runners, with the same one chosen. The
    // next press moves on.
    if (std::exchange(gRaceCardInfo, runnerView) != runnerView) return;
    // Wraps round at the end: with twelve runners, 4 gives 5 and 12 gives 12 % 12 + 1 = 1.
    ChangeDispHorse(lSelectDispHorseNo % gNoofRacingHorse + 1);
    table.list.position.y = float((lSelectDispHorseNo - 1) * gHeight);
}

// Goes through seven steps: page 1 with the runners, page 1 with the clubs, then 2 to 6. After 6
// the count reaches 7, and both values go back to the beginning.
void Scene::nextInformationPage() {
    if (std::exchange(gRaceCardInfo, informationView) != informationView) return;
    if (lRaceCardPage == 1 && !lDisplayGroupInfo) {
        lDisplayGroupInfo = true;
    } else if (++lRaceCardPage > informationPages) {
        lRaceCardPage = 1;
        lDisplayGroupInfo = false;
    }
}

void Scene::nextBetPage() {
    if (gFirstLoadBetInfo) return PrepareBetPayInfo();  // its reply opens the bets
    // Coming from another view opens the bet page shown last. A further press turns the page, and
    // after the fourth 4 % 4 + 1 leads back to the first.
    if (std::exchange(gRaceCardInfo, betView) == betView)
        bets.lRaceCardBetPage = bets.lRaceCardBetPage % BetSlip::tiercePage + 1;
}

// The columns are built for one row height, so the table is laid out again. This gives up the
// scroll position.
void Scene::zoom() {
    gHeight = gHeight == 60 ? 40 : 60;
    layOutTable();
}

}  // namespace

void StartOnlineRacingRun(int lInt, int lClass, int lDistance, int lLand, int lSeries) {
    RunV.gRacINT = lInt;
    RunV.gRacClass = lClass;
    // Set before the times below, which read the distance back from RunV.
    RunV.gRacDistance = static_cast<float>(lDistance);
    RunV.gRacLand = lLand;
    RunV.gRacSeries = lSeries;
    RunV.gRacFastRecord = RunV.gRacGroup = 0;
    // The weather comes with the first page of the card's reply, so the card has to be read before
    // this runs.
    RunV.gRacWeather = gRaceWeather;
    RunV.gRacStandTime = MainF::getRacStandTime(lClass, RunV.gRacDistance, lLand);
    RunV.gRacLastTime = RunF::getRacLastTime(RunV.gRacDistance, gRaceWeather);
    RunV.gRacType = lInt == 1 ? 1 : 0;
    RunV.gRacEasyMode = RunV.gRacEasyModeResultNo = 0;
    RunF::PrepareDistance();
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace RaceCardF
