/*
 * Runs the main screen of the jockey mode: the level map, the buttons around it and at most one
 * panel on top. gZuvaMainScreen is the switch that buttons, replies and lessons set; the next Draw
 * makes the matching panel, and until then Touch ignores presses. Idle puts the tutorial and
 * messages before the player in a fixed order of importance. During the tutorial gNewUser decides
 * which message comes and which button may be pressed. Much of the state is global and outlives
 * the scene, so forgetLevels resets it.
 */
#include "zuva/hub.h"

#include "account/social_login.h"
#include "boxes/profile_pictures.h"
#include "boxes/shop.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/session.h"
#include "frame/tell.h"
#include "platform/input.h"
#include "race/calendar/all_rankings.h"
#include "records/records.h"
#include "social/chat.h"
#include "social/gifts.h"
#include "social/mail.h"
#include "social/profile/profile.h"
#include "world/account.h"
#include "world/race_kind.h"
#include "world/race_reminder.h"
#include "world/runner_pictures.h"
#include "world/top_bar.h"
#include "world/tutorial.h"
#include "zuva/championship.h"
#include "zuva/championship_panels.h"
#include "zuva/friends.h"
#include "zuva/hearts.h"
#include "zuva/level_detail.h"
#include "zuva/level_map.h"
#include "zuva/level_records.h"
#include "zuva/level_up.h"
#include "zuva/levels/level_race.h"
#include "zuva/levels/level_update.h"

namespace ZuvaMainF {
namespace {

using namespace PubF;
using LoadingBoxF::GoScene;
using platform::Picture;
using platform::Texture;
using TxtF::getMsg;

constexpr int zuvaRecords = 5;

void openShop() {
    NewShopF::Start_NewShop();
}

void openProfile() {
    UserInfoF::gStoreSelectZuvaLevel = gSelectZuvaLevel;
    GoScene("UserInfo");
}

void openRecordTimes() {
    RecordF::openRecordList("ZuvaRecordTime");
}

void openOnlineChampionship() {
    const bool entered = gZuvaOnlineServerNo != 0;  // the heart for that race is already paid
    // The order matters: hasHeartFor would switch to the hearts box when there is no heart, so it
    // must not be asked once the race is entered.
    if (entered || hasHeartFor(onlineChampionship)) ReadyZuvaOnlineChamp();
}

struct Scene : SceneScript {
    Scene();

    void Update() override;
    void Draw() override;
    void CheckMsgBoxResult() override;
    void Idle() override;
    void Touch(const ControlF::Press& press) override;

    void Draw_Main();
    void drawStableButton();
    std::unique_ptr<Panel> makePanel();
    void remindToLink();
    static void findLessonAgain();
    void teach();
    bool CheckNewUserButton() const;

    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexCH_btn_chat_room = Picture::load("CH_btn_chat_room");
    Texture TexZTP_top_bar_add = Picture::load("ZTP_top_bar_add");
    Texture TexMA_btn_palyer_data = Picture::load("MA_btn_palyer_data");
    Texture TexPT_btn_setting = Picture::load("PT_btn_setting");
    Texture TexPT_btn_mail = Picture::load("PT_btn_mail");
    Texture TexMA_btn_in_app = Picture::load("MA_btn_in_app");
    Texture TexMA_btn_cup = Picture::load("MA_btn_cup");
    Texture TexZVM_btn_arena_s = Picture::load("ZVM_btn_arena_s");
    Texture TexZVM_btn_arena_online_s = Picture::load("ZVM_btn_arena_online_s");
    Textures<4> TexZVM_btn_Stable_Pasture_Season;
    Texture TexZVM_btn_Stable_Pasture_Season_title = Picture::load("ZVM_btn_Stable_Pasture_Season_title");
    Texture TexZVM_btn_riding_guideline = Picture::load("ZVM_btn_riding_guideline");

    // Has no picture of its own. Draw_Main draws the plus sign and uses this button's `pressed`
    // for it.
    Button ButShopAdd{{625, 0, 80, 50}, nullptr, openShop};
    Button ButChat{{760, 0, 54, 54}, &TexCH_btn_chat_room, ChatF::Start_Chat};
    Button ButUserInfo{gLButton1, &TexMA_btn_palyer_data, openProfile};
    Button ButSetting{gLButton2, &TexPT_btn_setting, [] { GoScene("Setting"); }};
    Button ButMail{gLButton3, &TexPT_btn_mail, MailF::openMail, &SoundF::AudClick};
    Button ButGift{gLButton4, &TexPT_btn_gift, GiftF::openGifts};
    Button ButShop{gLButton5, &TexMA_btn_in_app, openShop};
    Button ButCup{gLButton6, &TexMA_btn_cup, [] { RecordF::openRecordMenu(zuvaRecords); }, &SoundF::AudClick};
    Button ButZuvaChamp{gLButton7, &TexZVM_btn_arena_s, [] { gZuvaMainScreen = championshipScreen; }};
    Button ButZuvaOnlineChamp{gLButton8, &TexZVM_btn_arena_online_s, openOnlineChampionship, &SoundF::AudClick};
    Button ButGoRanch{{190, 238, 326, 145}, nullptr, [] { GoScene("MainScr"); }};
    Button ButJockeyHint{{530, 238, 150, 145}, &TexZVM_btn_riding_guideline, [this] {
                             question.tell(getMsg("Record_JockeyHint"), openRecordTimes);
                         }};
    Button ButQuit{{}, nullptr, [this] { question.askToQuit(); }, &SoundF::AudClose, true};

    LevelMap map;
    // Replaced in Draw alone. A panel's button may therefore change gZuvaMainScreen without
    // destroying the panel whose code is still running.
    std::unique_ptr<Panel> panel;
    // Starts as mapScreen to match the empty panel. If the scene begins with another screen
    // already set, the first Draw sees the difference and makes the panel.
    int panelScreen = mapScreen;  // the value of gZuvaMainScreen for which `panel` was made
    // Belongs to the scene and not to the hearts box, so the count survives a change of panel.
    AdvertTimer advertTimer;
    float stableButtonTime = 0;
    MsgBoxF::Question question;
};

Scene::Scene() {
    SoundF::Prepare_AudioChannel();
    // The pictures are numbered from 1 and stored under their own number; entry 0 is left unused.
    for (int i = 1; i <= 3; ++i)
        TexZVM_btn_Stable_Pasture_Season[i] = Picture::load("ZVM_btn_Stable_Pasture_Season_" + CStr(i));

    // Level 0, which forgetLevels sets, and a level beyond the player's own both become his
    // highest one. With 12 reached, 15 turns into 12, while 3 stays.
    if (gSelectZuvaLevel == 0 || gSelectZuvaLevel > gUserZuvaLevel) gSelectZuvaLevel = gUserZuvaLevel;
    map.GetStartLevel();
    // The exchange clears the flag as it reads it, so later visits skip this until forgetLevels
    // sets it again.
    if (std::exchange(gFirstLoad, false)) {
        ZuvaRaceF::getZuva_RaceList();
        NetProcessF::startRequest("U12");
    }
}

void Scene::Update() {
    if (gHaveDailyBonus == 1) {
        // Cleared before the shop opens, or the gift page would open again in the next frame.
        gHaveDailyBonus = 0;
        NewShopF::Start_NewShop(NewShopF::dailyGiftPage);
    }
    if (New_ResultLogger::gFBStatus != 0 && !NetProcessF::gNetProcessStart) FacebookF::FacebookRegister_Process();
    FacebookF::PrepareFacebookPhoto();
    RunReadyF::Check_RunReady();
    // The exchange comes first in the condition, so the flag is used up for a player in the
    // tutorial too. He stays here and is not sent away later.
    if (std::exchange(gFirstMainScr, false) && gNewUser == 0) GoScene("MainScr");
}

std::unique_ptr<Panel> Scene::makePanel() {
    switch (gZuvaMainScreen) {
        case levelScreen:
            return makeLevelDetail();
        case heartsScreen:
            return makeHeartsBox(advertTimer);
        case levelUpScreen:
            return makeLevelUp(map);
        case nextTenScreen:
            return makeNextTenBox();
        case championshipScreen:
            return makeChampionshipBox();
        case onlineOfferScreen:
            return makeOnlineOffer(question);
        case onlineChampionshipScreen:
            return makeOnlineChampionshipBox();
    }
    // The map has no panel, and Draw, Touch and CheckMsgBoxResult expect a null pointer in that
    // case.
    return nullptr;
}

void Scene::Draw() {
    // Compares the screen of the present panel with the wanted one and stores the new value in the
    // same step. Setting the same screen again keeps the panel and its state. The panel is drawn
    // last so that it covers the map and the buttons.
    if (std::exchange(panelScreen, gZuvaMainScreen) != gZuvaMainScreen) panel = makePanel();
    DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
    map.Draw_BG();
    DrawF::DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    Draw_Main();
    map.Draw_RaceList();
    if (panel) panel->Draw();
}

void Scene::Draw_Main() {
    Draw_TopBar(zuvaBar);
    DrawF::DrawButtonDown(TexZTP_top_bar_add, 642, 6, ButShopAdd.pressed);
    drawButtons({&ButChat, &ButUserInfo, &ButSetting, &ButMail, &ButGift, &ButShop, &ButCup, &ButZuvaChamp,
                 &ButZuvaOnlineChamp});
    // One number on the mail button stands for the three kinds of new mail together.
    DrawQty(gNewMail + gNewUserMail + gNewGroupMail, ButMail.area.left(), ButMail.area.top());
    DrawQty(gNewGift, ButGift.area.left(), ButGift.area.top());
    drawStableButton();
    ButJockeyHint.draw();
    DrawF::DrawText(TxtF::Pub_JockeyTutorial, {536, 342, 148, 30}, Align::centre, DrawF::yellow, 0.8f);
}

// The horse looks out of its barn for a moment, then rests for ten seconds.
void Scene::drawStableButton() {
    constexpr float rest = 10'000;
    constexpr float step = 300;
    constexpr std::array pictures{1, 2, 3, 2, 1};
    stableButtonTime += gTimeElapsed;
    // A round lasts 10,000 + 5 * 300 = 11,500 ms. Going back to 0 before the index is computed
    // keeps `moment` at 4 or below, inside the array.
    if (stableButtonTime >= rest + step * float(pictures.size())) stableButtonTime = 0;
    // During the rest the max gives 0 and thus picture 1. At 10,650 ms, 650 / 300 is cut to 2,
    // which shows picture 3, the middle of the movement.
    const auto moment = static_cast<std::size_t>(std::max(stableButtonTime - rest, 0.0f) / step);
    DrawF::DrawButtonDown(TexZVM_btn_Stable_Pasture_Season[pictures[moment]], 155, 214, ButGoRanch.pressed);
    DrawF::DrawButtonDown(TexZVM_btn_Stable_Pasture_Season_title, 194, 334, ButGoRanch.pressed);
    DrawF::DrawText(TxtF::ZuvaMain_Enter, {226, 342, 248, 30}, Align::centre, DrawF::yellow, 0.8f);
}

void Scene::CheckMsgBoxResult() {
    // Stands before the return on purpose: the timer takes a gap of ten seconds between its steps
    // for a watched advert, so skipping it while a message is open could count as one.
    advertTimer.step();
    if (NetProcessF::gConnectRetry || MsgBoxF::gMessageMode != 0) return;
    if (panel) panel->CheckMsgBoxResult();
}

void Scene::Idle() {
    // A request or a change of scene may have begun in this very frame.
    if (NetProcessF::gNetProcessStart || LoadingBoxF::gShowLoadingBox) return;
    if (gFBRegisterRemind && FacebookF::gFBMeID.empty()) return remindToLink();

    // Comes before the test for the map, because it may lead back to the map, and the lesson can
    // then go on in the same frame.
    findLessonAgain();
    if (gZuvaMainScreen != mapScreen) return;
    teach();
    // teach() may just have opened a message, and a running tutorial holds back the notices below.
    if (MsgBoxF::gShowMsgBox || gNewUser != 0) return;

    using namespace AllRankingF;
    // The branches exclude each other, so one notice at most comes up in a frame, and the new
    // login goes first.
    if (platform::now() > gRestartTime) {
        question.askToLogInAgain();
    } else if (platform::now() > gZuvaOnlineResultDue && gZuvaOnlineServerNo != 0) {
        awaitOnlineResult();
        PrepareZuvaOnlineRaceCard(true);  // the race may have started later, and only the server knows
    } else if (platform::now() > gZuvaOnlineResultDue) {
        // Reached with a server number of 0, since the branch above takes the other case. Without
        // a due result the time is DateTime::max(), which is not passed, so neither branch runs.
        question.tell(getMsg("ZuvaRace_OnlineResultMissed"), [] { LoadingBoxF::BackScene(0); });
    } else if (gReadyShowAllRanking || gKeepShowAllRanking) {
        Start_AllRanking(gUserID, 0, gGRPID, gReadyShowAllRanking);
    }
}

void Scene::remindToLink() {
    // Cleared before the question, so that it is asked once whatever the answer is.
    gFBRegisterRemind = false;
    question.ask(getMsg("User_FacebookLoginRegister"), [](bool yes) {
        if (yes) FacebookF::FacebookRegister_Start();
    });
}

// The tutorial waits for a certain button. After a failed request, or without a heart, that button may not be on the
// screen. Then this goes back to a step whose button is there.
void Scene::findLessonAgain() {
    if (gNewUser == lesson::won && gZuvaMainScreen != levelUpScreen) {  // the win has not opened a new level
        // A player above level 1 has what the tutorial wanted and goes on to its end; the others
        // choose the level again.
        gNewUser = gUserZuvaLevel > 1 ? lesson::finish : lesson::pickLevel;
        gZuvaMainScreen = mapScreen;
    }
    // Relies on the lessons being numbered in their order: those from startLevel to ride need the
    // level's box or the race.
    if (gNewUser < lesson::startLevel || gNewUser > lesson::ride) return;
    if (gZuvaMainScreen == heartsScreen) {  // the hearts box leads back to the level's box
        gNewUser = lesson::startLevel;
    } else if (gNewUser != lesson::startLevel || gZuvaMainScreen != levelScreen) {
        // The one state left alone is startLevel with the level's box open, for there the start
        // button is on the screen. Everything else between the two lessons goes back to the map.
        gNewUser = lesson::pickLevel;
        gZuvaMainScreen = mapScreen;
    }
}

// Where a lesson moves on here, gNewUser changes before the message opens, so the next call does
// not show the same message again.
void Scene::teach() {
    switch (gNewUser) {
        case lesson::welcome:
            return question.tell(getMsg("NewUser_Intro", gUserName), [] { GoScene("Ranch"); });
        case lesson::trained:
            gNewUser = lesson::pickLevel;
            return MsgBoxF::tell("NewUser_JockeyIntro2");
        case lesson::lost:
            gNewUser = lesson::pickLevel;
            return MsgBoxF::tell("NewUser_RaceLost");
        case lesson::finish:
            // farewell has no case in this switch, so nothing interrupts the three messages that
            // follow.
            gNewUser = lesson::farewell;
            // Each message opens from the answer to the one before. The last one sets gNewUser to
            // 0, which ends the tutorial and frees the buttons.
            return question.tell(getMsg("NewUser_Finish1"), [this] {
                question.tell(getMsg("NewUser_Finish2"),
                              [this] { question.tell(getMsg("NewUser_Finish3"), [] { gNewUser = 0; }); });
            });
    }
}

bool Scene::CheckNewUserButton() const {
    // The spot allowed by the present lesson: level 1 on the map, the start button, or the close
    // button of the level-up box. Other lessons get an empty area, as they have no button to press
    // here.
    const Area allowed = gNewUser == lesson::pickLevel    ? LevelMap::spot(1)
                         : gNewUser == lesson::startLevel ? kStartRace
                         : gNewUser == lesson::won        ? kLevelUpClose
                                                          : Area{};
    // Lets presses through without a tutorial and in the hearts box, where a learner without a
    // heart must be able to buy one or close the box.
    return gNewUser < 1 || gZuvaMainScreen == heartsScreen ||
           ControlF::isMouseDown(ARect(allowed), platform::input::pointer());
}

void Scene::Touch(const ControlF::Press& press) {
    if (panelScreen != gZuvaMainScreen) return;  // the new panel has not been drawn yet
    // A press that the lesson does not allow still reaches Drag, so the panel can follow the
    // movement without its buttons reacting.
    if (panel) return CheckNewUserButton() ? panel->Touch(press) : panel->Drag(press);
    // The order decides who gets the press. ButQuit works even during a lesson, then the lesson
    // may stop the rest, then the map takes what is its own, and what remains goes to the buttons.
    if (touchButtons(press, {&ButQuit}) || !CheckNewUserButton() || map.Touch(press)) return;
    touchButtons(press, {&ButShopAdd, &ButUserInfo, &ButSetting, &ButShop, &ButMail, &ButGift, &ButCup, &ButZuvaChamp,
                         &ButZuvaOnlineChamp, &ButGoRanch, &ButJockeyHint, &ButChat});
}

}  // namespace

// Resets what would otherwise stay from one player or login to the next. The next Scene relies on
// two of these values: gFirstLoad makes it fetch the race list and send U12, and level 0 makes it
// select the player's highest level.
void forgetLevels() {
    gFirstLoad = true;
    progressLost = false;
    gSelectZuvaLevel = 0;
    gZuvaMainScreen = mapScreen;
    gRaceReplayMode = gRecordReplayMode = false;
    gUserNoofStar = 0;
    gUserZuvaResult.clear();
    gZRA_UpdateStr = {};
    ZuvaRaceCardF::gTexZuvaLevel = 0;  // forces new pictures, because their quality (gDisplayLevel) may change
    forgetRide();
    forgetRecords();
    forgetFriends();
    forgetOnlineRace();
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace ZuvaMainF
