#include "zuva/hub.h"

#include "frame/button.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "platform/app.h"
#include "race/engine/hooks.h"
#include "race/online/messages.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/race_reminder.h"
#include "world/runner_pictures.h"
#include "world/top_bar.h"
#include "zuva/level_records.h"
#include "zuva/levels/level_update.h"

namespace ZuvaMainF {
namespace {

using namespace PubF;
using platform::Picture;
using platform::Texture;

struct Scene : SceneScript {
    Scene();

    void Update() override;
    void Draw() override;
    void CheckMsgBoxResult() override { question.check(); }
    void Idle() override;
    void Touch(const ControlF::Press& press) override;

    void Draw_BG();
    void Draw_Main();
    void GetStartLevel();

    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Textures<8> TexZVM_menu_bg;
    Textures<4> TexZVM_btn_Stable_Pasture_Season;
    Texture TexZVM_btn_Stable_Pasture_Season_title = Picture::load("ZVM_btn_Stable_Pasture_Season_title");
    Texture TexPT_btn_setting = Picture::load("PT_btn_setting");

    Button ButSetting{gLButton2, &TexPT_btn_setting, [] { LoadingBoxF::GoScene("Setting"); }};
    Button ButGoRanch{{190, 238, 326, 145}, nullptr, [] { LoadingBoxF::GoScene("MainScr"); }};
    Button ButQuit{{}, nullptr, [this] { question.askToQuit(); }, &SoundF::AudClose, true};

    int lStartLevel = 1;  // of the ten levels on show

    // Time and picture of what moves.
    float lZuvaMainBGInterval = 0;
    int lZuvaMainBGNo = 2;
    float stableButtonTime = 0;

    MsgBoxF::Question question;
};

Scene::Scene() {
    SoundF::Prepare_AudioChannel();
    for (int i = 1; i <= 7; ++i) TexZVM_menu_bg[i] = Picture::load("ZVM_menu_bg" + CStr(i));
    for (int i = 1; i <= 3; ++i)
        TexZVM_btn_Stable_Pasture_Season[i] = Picture::load("ZVM_btn_Stable_Pasture_Season_" + CStr(i));

    if (gSelectZuvaLevel == 0 || gSelectZuvaLevel > gUserZuvaLevel) gSelectZuvaLevel = gUserZuvaLevel;
    GetStartLevel();
    if (std::exchange(gFirstLoad, false)) {
        ZuvaRaceF::getZuva_RaceList();
        NetProcessF::startRequest("U12");
    }
}

void Scene::GetStartLevel() {
    gSelectZuvaLevel = std::min(gSelectZuvaLevel, ZuvaRaceF::gZuva_TotalLevel);
    lStartLevel = (gSelectZuvaLevel - 1) / 10 * 10 + 1;
}

void Scene::Update() {
    RunReadyF::Check_RunReady();
    if (std::exchange(gFirstMainScr, false) && gNewUser == 0) LoadingBoxF::GoScene("MainScr");
}

void Scene::Draw() {
    Draw_BG();
    Draw_Main();
}

void Scene::Draw_BG() {
    DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
    DrawF::DrawSimpleTexture(TexZVM_menu_bg[1], 30, 77);
    lZuvaMainBGInterval += gTimeElapsed;
    if (lZuvaMainBGInterval >= 1000) {
        lZuvaMainBGInterval -= 1000;
        lZuvaMainBGNo = lZuvaMainBGNo == 7 ? 2 : lZuvaMainBGNo + 1;
    }
    DrawF::DrawSimpleTexture(TexZVM_menu_bg[lZuvaMainBGNo], 66, 113);
    DrawF::DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
}

void Scene::Draw_Main() {
    Draw_TopBar(zuvaBar);
    ButSetting.draw();

    // The horse looks out of its barn for a moment every ten seconds.
    constexpr float rest = 10'000;
    constexpr float step = 300;
    constexpr std::array pictures{1, 2, 3, 2, 1};
    stableButtonTime += gTimeElapsed;
    if (stableButtonTime >= rest + step * float(pictures.size())) stableButtonTime = 0;
    const auto moment = static_cast<std::size_t>(std::max(stableButtonTime - rest, 0.0f) / step);
    DrawF::DrawButtonDown(TexZVM_btn_Stable_Pasture_Season[pictures[moment]], 155, 214, ButGoRanch.pressed);
    DrawF::DrawButtonDown(TexZVM_btn_Stable_Pasture_Season_title, 194, 334, ButGoRanch.pressed);
    DrawF::DrawText(TxtF::ZuvaMain_Enter, {226, 342, 248, 30}, Align::centre, DrawF::yellow, 0.8f);
}

void Scene::Idle() {
    if (platform::now() > gRestartTime) question.askToLogInAgain();
}

void Scene::Touch(const ControlF::Press& press) {
    touchButtons(press, {&ButSetting, &ButGoRanch, &ButQuit});
}

}  // namespace

void forgetLevels() {
    gFirstLoad = true;
    gSelectZuvaLevel = gZuvaMainScreen = 0;
    gRaceReplayMode = gRecordReplayMode = false;
    gUserNoofStar = 0;
    gUserZuvaResult.clear();
    gZRA_UpdateStr = gZRA_UserResult = {};
    ZuvaRaceCardF::gTexZuvaLevel = 0;  // the display level may change
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace ZuvaMainF
