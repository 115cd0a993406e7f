#include "stable/stable.h"

#include "frame/button.h"
#include "frame/message_box.h"
#include "platform/app.h"
#include "stable/button_bar.h"
#include "stable/horse_view.h"
#include "stable/main_panel.h"
#include "stable/news.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horses.h"
#include "world/race_reminder.h"

namespace MainScrF {
namespace {

using namespace PubF;

struct Scene : SceneScript {
    Scene();

    void Update() override;
    void Draw() override;
    void CheckMsgBoxResult() override { question.check(); }
    void Idle() override;
    void Touch(const ControlF::Press& press) override;

    platform::SoundClip music = platform::loadSound("menu01_22050_stereo");

    HorseView view;
    MsgBoxF::Question question;
    std::unique_ptr<Panel> mainPanel = makeMainPanel(view, question);
    std::unique_ptr<Panel> buttonBar = makeButtonBar();
    std::unique_ptr<Panel> news = makeNews();

    Button ButQuit{{}, nullptr, [this] { question.askToQuit(); }, &SoundF::AudClose, true};
};

Scene::Scene() {
    SoundF::Prepare_AudioChannel();
    constexpr int lastLesson = 11;
    if (gNewUser >= 1) gLongHorseList = false;
    if (gNewUser == lastLesson) {
        gNewUser = 0;
        if (gOpenAllFunc) MsgBoxF::Start_MsgBox(TxtF::getMsg("NewUser_LastTips"), MsgBoxF::information);
    }
}

void Scene::Update() {
    view.ChangeFocusHorse(gSelectHorseNo);
    view.RandomHorseAnimation();
    SoundF::SoundPlay(1, music, SoundF::gBGMusicVolume, true);
    RunReadyF::Check_RunReady();
}

void Scene::Draw() {
    mainPanel->Draw();
    buttonBar->Draw();
    if (view.lHorseDetailMove != HorseView::still) view.HorseDetailMove();
    if (gMainScreen == newsScreen) news->Draw();
}

void Scene::Idle() {
    if (gMainScreen == 0 && platform::now() > gRestartTime) question.askToLogInAgain();
}

void Scene::Touch(const ControlF::Press& press) {
    if (gMainScreen == newsScreen) {
        news->Touch(press);
    } else if (!mainPanel->Touch(press) && !buttonBar->Touch(press)) {
        touchButtons(press, {&ButQuit});
    }
}

}  // namespace

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace MainScrF
