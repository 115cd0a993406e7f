/*
 * Shows the field of a race before it is run and leads the player to its start. The kind of race
 * is read from the global mode flags when the scene is built, and it decides which runner is
 * highlighted, which buttons appear and how the race begins. The frame calls then work on shared
 * globals: updating polls the server and repaints changed coats, drawing refreshes which buttons
 * are shown, and an open panel takes the touches for itself. A level and an entered stable horse
 * start through a server request, while a replay and a historic championship horse go straight to
 * the race.
 */
#include "zuva/race_card.h"

#include <algorithm>

#include "boxes/profile_pictures.h"
#include "frame/button.h"
#include "frame/compositing.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/session.h"
#include "frame/tell.h"
#include "platform/device.h"
#include "race/card/card.h"
#include "race/online/messages.h"
#include "race/scene/control_mode.h"
#include "race/scene/race_scene.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/events.h"
#include "world/parade.h"
#include "world/race_kind.h"
#include "world/race_reminder.h"
#include "world/runner_pictures.h"
#include "world/runners.h"
#include "world/top_bar.h"
#include "world/tutorial.h"
#include "zuva/ability_bars.h"
#include "zuva/championship.h"
#include "zuva/championship_panels.h"
#include "zuva/horse_picker.h"
#include "zuva/hub.h"
#include "zuva/level_facts.h"
#include "zuva/level_records.h"
#include "zuva/levels/level_race.h"
#include "zuva/mission_panel.h"
#include "zuva/runner_table.h"

namespace ZuvaRaceCardF {
namespace {

using namespace PubF;
using namespace RaceF;
using namespace ZuvaMainF;
using platform::Picture;
using platform::Texture;

enum class Kind { championship, online, replay, level };

// The order of the tests matters when several flags are set: championship comes before online, and
// online before replay. A level has no flag of its own and is what remains.
Kind kindOfRace() {
    if (gZuvaChampMode) return Kind::championship;
    if (gZuvaOnlineMode) return Kind::online;
    return gRaceReplayMode ? Kind::replay : Kind::level;
}

int cloth() {
    return getClothColor(RunV.gRacINT, RunV.gRacClass, 0);
}

// The silks of the whole field are looked up again even if one number is to be painted. The call
// below needs its namespace, because the bare name would find this function again and recurse
// without end.
void PrepareShirtTexture(int lHorseNo) {  // 0: all
    for (int n = 1; n <= gNoofRacingHorse; ++n) RunV.gRacUserSilks[n] = silksOfRunner(n);
    RaceCardF::PrepareShirtTexture(lHorseNo);
}

// The id of the film may come from a server. It becomes part of a web address, which it must not lead to another site.
bool hasVideo() {
    const auto harmless = [](char sign) {
        return (sign >= 'a' && sign <= 'z') || (sign >= 'A' && sign <= 'Z') || (sign >= '0' && sign <= '9') ||
               sign == '-' || sign == '_';
    };
    // An empty id has to be tested separately, because all_of is true for an empty string. One
    // foreign sign refuses the whole id: "ab-1" passes, "ab/1" does not, and then the button is
    // not shown.
    return !gVideoPrefix.empty() && !RunV.gRacYoutube.empty() && std::ranges::all_of(RunV.gRacYoutube, harmless);
}

void Back_Process() {
    ControlModeF::CloseControlMode();  // the box may still be open when an online card closes
    forgetRide();
    // These two kinds put the stored level number back before the card closes. A level or a replay
    // keeps its number, so that the scene behind the card still has it selected.
    if (gZuvaChampMode || gZuvaOnlineMode) gSelectZuvaLevel = gStoreSelectZuvaLevel;
    LoadingBoxF::BackScene(1);
}

struct Scene : SceneScript {
    Scene();
    ~Scene() override { ONetProcessF::RaceStart = nullptr; }

    void Update() override;
    void Draw() override;
    void CheckMsgBoxResult() override;
    void Touch(const ControlF::Press& press) override;

    void paintRunners();
    void chooseRunner();
    void layOut();
    void pollOnlineRace();
    void Draw_Main();
    void drawCountDown();
    void Draw_ZuvaRaceCard();
    void showRunner(int horse);
    void leave();
    void start();
    void askForVideo();

    // Declared before the buttons because members are initialised in this order, and ButRaceRun
    // chooses its picture by it. The value stays fixed for the life of the card, even if the mode
    // flags change.
    const Kind kind = kindOfRace();
    const bool ofChampionship = kind == Kind::championship || kind == Kind::online;

    platform::SoundClip AudBGMusic = platform::loadSound("menu02_22050_stereo");
    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexRA_btn_race_start = Picture::load("RA_btn_race_start");
    Texture TexRA_btn_tv = Picture::load("RA_btn_tv");
    Texture TexRA_btn_race_card_detail = Picture::load("RA_btn_race_card_detail");
    Texture TexRA_btn_zoom_in = Picture::load("RA_btn_zoom_in");
    Texture TexRA_btn_zoom_out = Picture::load("RA_btn_zoom_out");
    Texture TexZRC_btn_horse_change = Picture::load("ZRC_btn_horse_change");
    Texture TexZRC_btn_video = Picture::load("ZRC_btn_video");
    Texture TexZRC_btn_countdown_box = Picture::load("ZRC_btn_countdown_box");
    Texture TexZRC_tv_box_bg = Picture::load("ZRC_tv_box_bg");
    Texture TexZRC_tv_box_bg_cover = Picture::load("ZRC_tv_box_bg_cover");
    Texture TexZVM_btn_stable = Picture::load("ZVM_btn_stable");
    Album album;

    // The buttons hold addresses of the textures above and lambdas that captured `this`, so a
    // scene must not be copied or moved once it is built.
    Button ButBack{gLButton1, &TexPT_backButton2, [this] { leave(); }, &SoundF::AudClose, true};
    Button ButRaceRun{gLButton2, kind == Kind::replay ? &TexPT_btn_replay : &TexRA_btn_race_start, [this] { start(); }};
    Button ButRaceCardInfo{gLButton3, nullptr, [this] {
                               gZuvaRaceCardInfo = gZuvaRaceCardInfo == previewView ? tableView : previewView;
                               layOut();
                           }};
    Button ButZoom{gLButton4, nullptr, [this] {
                       RaceCardF::gHeight = RaceCardF::gHeight == 60 ? 40 : 60;
                       layOut();
                   }};
    Button ButChangeSelectHorse{gLButton5, &TexZRC_btn_horse_change, offerAnotherHorse, &SoundF::AudClose};
    // Shares its place with ButChangeSelectHorse. The two cannot appear together, since that one
    // needs a championship race and this one is hidden in championship and online races.
    Button ButVideo{gLButton5, &TexZRC_btn_video, [this] { askForVideo(); }};
    Button ButStable{gLButton6, &TexZVM_btn_stable, [] { HorseListF::Start_HorseList(HorseListF::forChampionship); },
                     &SoundF::AudClose};
    Button ButHelp{gLButton8, &TexPT_btn_help,
                   [this] { gZuvaRaceCardScreen = ofChampionship ? raceDetailPanel : missionPanel; }};
    Button ButMissionBack{MissionPanel::back, nullptr, [] { gZuvaRaceCardScreen = noPanel; }, &SoundF::AudClose, true};
    // Copies the action of ButMissionBack, which therefore has to be declared first.
    Button ButRaceDetailBack{{714, 57, 80, 80}, nullptr, ButMissionBack.action, &SoundF::AudClose, true};

    int lSelectDispHorseNo = 1;  // the horse that is highlighted and on parade; in a level race, the player rides it
    ColumnTable table{{}};
    Parade parade;
    MissionPanel missions;
    float lCountDownDiscount = 0;  // ms that an online race is overdue
    MsgBoxF::Question question;
};

Scene::Scene() {
    MainF::gRacingMode = MainF::kZuvaRace;
    RunReadyF::withdraw();
    ONetProcessF::RaceStart = RaceStart;
    SoundF::Prepare_AudioChannel();
    paintRunners();
    Init_Mission();
    // The times and the open panel are cleared before chooseRunner, which fills the times for a
    // replay and may open a panel. Clearing them later would wipe out its choice.
    ZuvaRaceResultF::gZuvaResult_UserRaceTime = ZuvaRaceResultF::gZuvaResult_WorldRecord = 0;
    gZuvaRaceCardScreen = noPanel;
    chooseRunner();
    layOut();
    // With tall rows the list is scrolled until the highlighted runner is the top row: number 5
    // gives 4 * 60 = 240, number 1 gives 0.
    if (RaceCardF::gHeight == 60) table.list.position.y = (lSelectDispHorseNo - 1) * 60;
    gZuvaRaceSelectHorseMode = gBackScreen = false;
    parade.ChangeDispHorse(lSelectDispHorseNo, cloth());
}

// An online field is painted on each opening, and its reload marks are kept for Update. For the
// other kinds the coats are reused when the level is the one painted last, so opening the same
// card again, for instance after a look at another scene, costs no painting.
void Scene::paintRunners() {
    if (kind == Kind::online) return PrepareShirtTexture(0);
    gReloadTextureHORNo = {};  // these marks are left from an earlier race
    if (gTexZuvaLevel == gSelectZuvaLevel) return;
    PrepareShirtTexture(0);
    gTexZuvaLevel = gSelectZuvaLevel;
}

void Scene::chooseRunner() {
    switch (kind) {
        case Kind::championship:
            // Has to run before the next line reads the horse that was drawn.
            Random_ZuvaChampHorseNo();
            lSelectDispHorseNo = gSelectZuvaChampHorse;
            gViewAdvTime = 2;
            gZuvaRaceCardScreen = raceDetailPanel;
            return ControlModeF::Start_ControlMode("123");
        case Kind::online:
            // Counting down lets the lowest number win if the player's id stands at several
            // runners. If it stands at none, the highlight stays on number 1.
            for (int horse = gNoofRacingHorse; horse >= 1; --horse)
                if (gRAC_USR_ID[horse] == gUserID) lSelectDispHorseNo = horse;
            gZuvaRaceCardInfo = tableView;
            return ControlModeF::Start_ControlMode("123");
        case Kind::replay: {
            const ReplayedRide ride = replayedRide();
            lSelectDispHorseNo = ride.runner;
            ZuvaRaceResultF::gZuvaResult_UserRaceTime = ride.personalBest;
            ZuvaRaceResultF::gZuvaResult_WorldRecord = ride.record;
            return seatRider(ride.runner, ride.rider, ride.name);
        }
        case Kind::level:
            // The player is seated as soon as the card opens, not when the race starts, so the
            // field already has him on the suggested runner. showRunner moves him when he taps
            // another one.
            lSelectDispHorseNo = nextRunnerToRide(gZRA_UserResult[gSelectZuvaLevel]);
            if (missionsDecide()) gZuvaRaceCardScreen = missionPanel;
            return seatRider(lSelectDispHorseNo, gUserID, gUserName);
    }
}

// Builds the table anew after a change of view or zoom. A new table would begin at the top, so the
// scroll position is carried over. Both buttons get the picture of the state that a tap leads to,
// not of the present one.
void Scene::layOut() {
    const Point scrolled = table.list.position;
    table = runnerTable(album, lSelectDispHorseNo);
    table.list.position = scrolled;
    ButRaceCardInfo.picture = gZuvaRaceCardInfo == previewView ? &TexRA_btn_race_card_detail : &TexRA_btn_tv;
    ButZoom.picture = RaceCardF::gHeight == 60 ? &TexRA_btn_zoom_out : &TexRA_btn_zoom_in;
}

void Scene::Update() {
    SoundF::SoundPlay(1, AudBGMusic, SoundF::gBGMusicVolume, true);
    for (int horse = 1; horse <= gNoofRacingHorse; ++horse) {
        // The mark is cleared as it is read, so a changed horse is painted once and not in each
        // frame. The parade is then set again as well, since the changed horse may be the one on
        // it.
        if (!std::exchange(gReloadTextureHORNo[horse], false)) continue;
        PrepareShirtTexture(horse);
        parade.ChangeDispHorse(lSelectDispHorseNo, cloth());
    }
    parade.update(gZuvaRaceCardInfo == previewView);
    if (std::exchange(gBackScreen, false)) Back_Process();
    if (kind == Kind::online) {
        pollOnlineRace();
        FacebookF::PrepareFacebookPhoto();
    }
}

// Asks who has joined: 8 seconds after the last answer, and 2 seconds after a failed connection. A request that has no
// answer after 12 seconds is stopped, because the race could begin meanwhile.
void Scene::pollOnlineRace() {
    if (gZuvaOnlineStatus > 2 || platform::now() < gZuvaOnlineReconnectTime) return;
    // Reached when the 12 seconds set below have run out with the request still open. The time is
    // left in the past, so a later call finds nothing pending and asks again. A request that was
    // not asked in passing is left to finish.
    if (NetProcessF::gNetProcessStart && NetProcessF::gAskedInPassing) {
        NetProcessF::gNetProcessStart = false;
        return;
    }
    if (NetProcessF::gNetProcessStart || NetProcessF::gConnectRetry || LoadingBoxF::gShowLoadingBox) return;
    gZuvaOnlineReconnectTime = platform::now() + std::chrono::seconds(12);
    PrepareZuvaOnlineRaceCard(true);
}

void Scene::Draw() {
    DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar({gSelectZuvaLevel, RunV.gRacClass, RunV.gRacINT == 1, RunV.gRacDesc});
    DrawF::DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    Draw_Main();
    Draw_ZuvaRaceCard();
    if (gZuvaRaceCardScreen == missionPanel) missions.Draw_Mission(false, lSelectDispHorseNo);
    if (gZuvaRaceCardScreen == raceDetailPanel) {
        DrawF::Draw_Box(BoxSize::medium, ZuvaRaceF::gZRA_Desc[gSelectZuvaLevel]);
        Draw_RaceInfo(album, 148, 190, gSelectZuvaLevel, 66);
    }
}

void Scene::Draw_Main() {
    ButBack.shown = ButRaceRun.shown = kind != Kind::online;
    ButStable.shown = kind == Kind::championship;
    // Another horse is offered while views are left, no stable horse has been entered and an
    // advert is ready. These can change while the card is open, so the flags are worked out in
    // each frame.
    ButChangeSelectHorse.shown =
        ButStable.shown && gViewAdvTime > 0 && !gZuvaRaceSelectHorseMode && AdmobF::gHaveAdvProvide;
    ButVideo.shown = !ofChampionship && hasVideo();
    drawButtons({&ButBack, &ButRaceCardInfo, &ButZoom, &ButVideo, &ButStable, &ButHelp});
    ButRaceRun.draw({1, 1});
    ButChangeSelectHorse.draw({1, 2});
    if (kind == Kind::online) drawCountDown();
}

void Scene::drawCountDown() {
    // Kept between 0 and 99 so that it fits two digits: 130 seconds before the start the box shows
    // 99. From 5 seconds on the control box is shut, and at 0 the wait for an overdue start begins
    // unless a loading box is up.
    const int lOnlineCount = std::clamp(DateBetweenToSecond(platform::now(), gZuvaOnlineStartTime), 0, 99);
    DrawF::DrawSimpleTexture(TexZRC_btn_countdown_box, gLButton1);
    DrawZuvaNumber(CStr(lOnlineCount), gLButton1, Align::centre, DrawF::yellow);
    if (lOnlineCount <= 5) ControlModeF::CloseControlMode();
    if (lOnlineCount < 1 && !LoadingBoxF::gShowLoadingBox) ONetProcessF::awaitOverdueStart(lCountDownDiscount);
}

void Scene::Draw_ZuvaRaceCard() {
    if (gZuvaRaceCardInfo == previewView) {
        DrawF::DrawSimpleTexture(TexZRC_tv_box_bg, 396, 44);
        parade.draw(410, 51);
        DrawF::DrawSimpleTexture(TexZRC_tv_box_bg_cover, 396, 44);
        if (kind == Kind::online)
            drawOnlineProfile(album, lSelectDispHorseNo);
        else if (gZuvaRaceSelectHorseMode && lSelectDispHorseNo == gSelectZuvaChampHorse)
            DrawBar_MyHorse();
        else
            drawBars(lSelectDispHorseNo, 415, 382, RunV.gRacRetryTime);
    }
    table.draw(gNoofRacingHorse);
    // Set in each frame because the zoom changes the row height and layOut replaces the table.
    // With rows of 60 the place is 61 high and begins one pixel above the row.
    table.list.places = {{0, -1, 800, RaceCardF::gHeight + 1}};  // a row can also be tapped under the television
}

void Scene::CheckMsgBoxResult() {
    if (gNewUser == lesson::readCard) {
        gNewUser = lesson::ride;
        MsgBoxF::tell("NewUser_ZuvaRaceCardInfo");
    }
    if (std::exchange(MainF::gConfirmOnlineConnectError, false))
        ONetProcessF::ONetConnect(gZuvaOnlineIP, gZuvaOnlineTCPPort, false);
    // The flag is taken only when no message is open, because the first test cuts off the second.
    // While a box is still showing, the flag stays set and a later call acts on it.
    if (MsgBoxF::gMessageMode != 0 || !std::exchange(MainF::gConfirmOnlineDisconnect, false)) return;
    Back_Process();
    if (platform::now() < gZuvaOnlineStartTime) askToReturnToRace();
}

void Scene::Touch(const ControlF::Press& press) {
    if (gZuvaRaceCardScreen != noPanel) {
        if (gZuvaRaceCardScreen == missionPanel) missions.scroll(press);
        touchButtons(press, {gZuvaRaceCardScreen == missionPanel ? &ButMissionBack : &ButRaceDetailBack});
        return;
    }
    // The table sees the press before the buttons do, but the row counts only if no button took
    // it. Row 0 means that none was tapped. During the lessons, when gNewUser is not 0, the back
    // button is left out.
    const int row = table.touch(press).row;
    if (gNewUser == 0 && touchButtons(press, {&ButBack})) return;
    if (touchButtons(press,
                     {&ButRaceCardInfo, &ButRaceRun, &ButZoom, &ButChangeSelectHorse, &ButStable, &ButVideo, &ButHelp}))
        return;
    if (row != 0 && row != lSelectDispHorseNo && kind != Kind::replay) showRunner(row);
}

void Scene::showRunner(int horse) {
    SoundF::effect(SoundF::AudClick);
    if (kind == Kind::level) {
        // The old runner must be freed while lSelectDispHorseNo still names it, or the player
        // would sit on two horses. In championship and online races a tap changes only what is
        // shown, not who rides.
        unseatRider(lSelectDispHorseNo);
        seatRider(horse, gUserID, gUserName);
    }
    lSelectDispHorseNo = horse;
    parade.ChangeDispHorse(horse, cloth());
}

// A championship race has already cost a heart when its card opens, so the player is asked whether he wants to leave.
void Scene::leave() {
    if (kind != Kind::championship) return Back_Process();
    question.ask(TxtF::getMsg("ZuvaRace_ConfirmCardQuit"), [](bool yes) {
        if (yes) Back_Process();
    });
}

// A level costs a heart, and a horse of the stable has to be entered. So the server is asked first, and the parser of
// its reply gives the player control of the runner and starts the race.
void Scene::start() {
    // In a championship the player may be looking at a rival, so the highlighted number is not
    // used there. The number is set before the requests go out, so it is in place when a reply
    // starts the race.
    RunV.gRacUserControlHorse = kind == Kind::championship ? gSelectZuvaChampHorse : lSelectDispHorseNo;
    if (kind == Kind::level) return NetProcessF::startRequest("Y02");
    if (kind == Kind::championship && gZuvaRaceSelectHorseMode) return NetProcessF::startRequest("Y14");
    RunV.gRacComputerControl[RunV.gRacUserControlHorse] = false;
    RaceStart();
}

void Scene::askForVideo() {
    question.ask(TxtF::getMsg("ZuvaRace_ConfirmYoutube"), [](bool yes) {
        if (yes) platform::openLink(gVideoPrefix + RunV.gRacYoutube);
    });
}

}  // namespace

// The id goes to the engine and to the card's own field, but the name goes to the engine alone.
// gRAC_USR_Name thus keeps the historic jockey, and unseatRider takes him from there, with id 0
// for no player.
void seatRider(int horse, std::int64_t id, const std::string& name) {
    RunV.gRacUserID[horse] = gRAC_USR_ID[horse] = id;
    RunV.gRacUserName[horse] = name;
}

void unseatRider(int horse) {
    seatRider(horse, 0, gRAC_USR_Name[horse]);
}

void RaceStart() {
    ControlModeF::CloseControlMode();  // an online race starts even if the player has not closed this box
    // The race scene would paint the missing coats with the cloth of the last timetable race.
    for (int horse = 1; horse <= gNoofRacingHorse; ++horse) RaceCardF::coatOf(horse, cloth());
    MainF::goToRace();
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace ZuvaRaceCardF
