/*
 * Runs the settings screen, where a touch on a row or a corner button calls a method of Scene. The
 * switches for music, sound and display level change a setting and then go through save(), which
 * writes it at once. The display level is also compared with the one found on opening when the
 * player goes back, because a changed level leads to a message and another way out. Starting over
 * asks twice before anything is deleted. Leaving the game may take a short wait, which Idle counts
 * down.
 */
#include "settings/settings.h"

#include "account/save_watch.h"
#include "frame/button.h"
#include "frame/constants.h"
#include "frame/links.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/saved_data.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "platform/app.h"
#include "text/catalogue.h"
#include "world/events.h"
#include "world/meeting_clock.h"
#include "world/race_reminder.h"
#include "world/top_bar.h"

namespace SettingF {
namespace {

using namespace PubF;
using platform::Picture;
using platform::Texture;

struct Scene : SceneScript {
    Scene() { SoundF::Prepare_AudioChannel(); }

    void Update() override { RunReadyF::Check_RunReady(); }
    void Draw() override;
    void Idle() override;
    void Touch(const ControlF::Press& press) override;

    void Back_Process();
    void exitGame();
    void switchOver(int& setting);
    void changeDisplay();
    void resetAccount();
    void save();

    // Chosen once, while the scene is built, from the scene the player came from, so the bar keeps
    // its look as long as this screen is open.
    const TopBar topBar = LoadingBoxF::getLastScene() == "ZuvaMain" ? zuvaBar : raceBar;
    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexST_btn_exit = Picture::load("ST_btn_exit");
    Texture TexST_btn_hd = Picture::load("ST_btn_hd");
    Texture TexST_btn_sd = Picture::load("ST_btn_sd");
    Texture TexST_btn_on = Picture::load("ST_btn_on");
    Texture TexST_btn_off = Picture::load("ST_btn_off");
    Texture TexST_setting_btn = Picture::load("ST_setting_btn");
    Texture TexST_setting_btn_box = Picture::load("ST_setting_btn_box");

    static constexpr int rowLeft = 240;
    static constexpr int rowHeight = 60;
    // Drawing and touch areas both come from here, so they stay together if the rows move. Row 3,
    // for example, has its top at 127 + 3 * 60 = 307.
    static constexpr Rect row(int number) {  // row 0 is the clock
        return {rowLeft, static_cast<float>(127 + number * rowHeight), 396, rowHeight};
    }

    Button ButBack{gLButton1, &TexPT_backButton2, [this] { Back_Process(); }, &SoundF::AudClose, true};
    Button ButExit{gLButton2, &TexST_btn_exit, [this] { exitGame(); }};
    // The three switches have no picture and no sound of their own: Draw paints them with
    // drawSwitch, and save() plays the click.
    Button ButBGMusic{row(1), nullptr, [this] { switchOver(SoundF::gBGMusic); }, nullptr};
    Button ButSound{row(2), nullptr, [this] { switchOver(SoundF::gSoundOpen); }, nullptr};
    Button ButGraphic{row(3), nullptr, [this] { changeDisplay(); }, nullptr};
    Button ButService{row(4), &TexST_setting_btn,
                      [] { EtceteraF::ShowWeb(chineseText() ? gServerAgreementLink : gServerAgreementLink_ENG); }};
    Button ButReset{row(5), &TexST_setting_btn, [this] { resetAccount(); }};

    MsgBoxF::Question question;
    // Taken when the scene is built, before the player can change anything. Back_Process needs it
    // to notice a change.
    int lOldDisplayLevel = gDisplayLevel;
    bool lQuitGame = false;
    float lQuitGameSec = 1000;  // milliseconds
};

void drawLabel(const std::string& text, Rect area, int width, float size) {
    DrawF::DrawText(text, {area.x, area.y, width, area.height}, Align::centre, DrawF::white, size);
}

void Scene::Draw() {
    DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar(topBar);
    DrawF::DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    ButBack.draw();
    ButExit.draw();

    DrawF::DrawSimpleTexture(TexST_setting_btn, rowLeft, int(row(0).y));
    drawLabel("HKT : " + Right(DateToStr(serverNow()), 14), row(0), 396, 1);

    // Paints one of two pictures into the box of the row: the left one at 499 if isLeft, else the
    // right one at 547. For the display row, left is level 2.
    const auto drawSwitch = [&](int number, const std::string& label, const Texture& left, const Texture& right,
                                bool isLeft) {
        const int top = int(row(number).y);
        DrawF::DrawSimpleTexture(TexST_setting_btn, rowLeft, top);
        DrawF::DrawSimpleTexture(TexST_setting_btn_box, 497, top + 9);
        drawLabel(label, row(number), 258, 1.2f);
        DrawF::DrawSimpleTexture(isLeft ? left : right, isLeft ? 499 : 547, top + 11);
    };
    drawSwitch(1, TxtF::Setting_BackMusic, TexST_btn_on, TexST_btn_off, SoundF::gBGMusic == 1);
    drawSwitch(2, TxtF::Setting_Sound, TexST_btn_on, TexST_btn_off, SoundF::gSoundOpen == 1);
    drawSwitch(3, TxtF::Setting_Graphic, TexST_btn_hd, TexST_btn_sd, gDisplayLevel == 2);

    ButService.draw();
    drawLabel(TxtF::Setting_ServiceAgree, ButService.area, 396, 1.2f);
    ButReset.draw();
    drawLabel(TxtF::Setting_ResetAccount, ButReset.area, 396, 1.2f);
}

void Scene::Touch(const ControlF::Press& press) {
    touchButtons(press, {&ButBack, &ButExit, &ButService, &ButReset, &ButBGMusic, &ButSound, &ButGraphic});
}

// Called after every change, because the player can also leave this screen by closing the game.
void Scene::save() {
    SoundF::effect(SoundF::AudClick);
    SaveDataF::SaveSetting();
    SaveDataF::DataSave();
}

// Takes the setting by reference, so one method serves both music and sound. A value other than 1
// counts as off and becomes 1.
void Scene::switchOver(int& setting) {
    setting = setting == 1 ? 0 : 1;
    save();
}

void Scene::changeDisplay() {
    useDisplayLevel(gDisplayLevel == 2 ? 1 : 2);
    save();
}

// The second question is put from within the answer to the first, so a single yes deletes nothing.
// If the deletion fails, the player is told and stays on this screen, since BackScene is not
// reached.
void Scene::resetAccount() {
    question.ask(TxtF::getMsg("Setting_Reset"), [this](bool yes) {
        if (!yes) return;
        question.ask(TxtF::getMsg("Setting_ConfirmReset"), [](bool sure) {
            if (!sure) return;
            if (!SaveDataF::DeleteAllNow()) return SaveDataF::tellNotSaved("Setting_ResetFailed");
            LoadingBoxF::BackScene(0);
        });
    });
}

// Quits at once if there is no video ID. Otherwise it just sets the flag, and Idle quits later.
void Scene::exitGame() {
    if (AdmobF::gAdmobVideoID.empty()) {
        platform::quit();
    } else {
        lQuitGame = true;
    }
}

// Takes the time of each frame off the 1000 milliseconds once the flag is set. With frames of 16
// ms, 62 calls leave 8, and the 63rd brings it to -8 and quits.
void Scene::Idle() {
    if (!lQuitGame) return;
    lQuitGameSec -= gTimeElapsed;
    if (lQuitGameSec < 1) platform::quit();
}

// Compares levels, not touches: a player who switches the display and then switches it back leaves
// in the ordinary way. With a new level, the variables are reset first, and the scene changes from
// the callback of the message.
void Scene::Back_Process() {
    if (gDisplayLevel == lOldDisplayLevel) {
        LoadingBoxF::BackScene(1);
        return;
    }
    Reset_Variable();
    question.tell(TxtF::getMsg("Setting_ChangeDisplayRestart"), [] { LoadingBoxF::BackScene(0); });
}

}  // namespace

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace SettingF
