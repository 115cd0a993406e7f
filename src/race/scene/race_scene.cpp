#include "race/scene/race_scene.h"

#include "boxes/adverts.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/random.h"
#include "frame/session.h"
#include "platform/log.h"
#include "race/card/open_card.h"
#include "race/card/result.h"
#include "race/engine/course.h"
#include "race/engine/hooks.h"
#include "race/engine/replay.h"
#include "race/engine/runner_setup.h"
#include "race/scene/camera_director.h"
#include "race/scene/field.h"
#include "race/scene/overlay.h"
#include "race/scene/race_sounds.h"
#include "race/scene/rider_camera.h"
#include "race/scene/scenery.h"
#include "race/scene/starting_gate.h"
#include "world/account.h"
#include "world/race_kind.h"

namespace MainF {
namespace {

// Gets the race ready. It comes before the scene's parts, because the gate game draws the next seeded numbers.
struct RaceStart {
    RaceStart() {
        PubF::gRndSeed = PubF::gRndServerSeed;
        if (PubF::gNewUser > 0 || ZuvaMainF::gSelectZuvaLevel == 1)
            gStartingLearningFinish = gSpeedControlLearningFinish = gWhipLearningFinish = false;
        platform::log("PubF.gRndSeed 2", PubF::gRndSeed);
        platform::log("gRacDistance", PubF::CStr(RunV.gRacDistance));
        RunF::InitRunVariable();
        RunV.gRacStatus = kRaceIdle;
        AdmobF::Admob_HideBanner();
        if (!RaceResultF::gResultReplayMode) RunF::SetUpRunners();
    }
};

struct Scene : SceneScript, RaceStart, RaceClock, CameraDirector {
    Scene();
    ~Scene() override;

    void Update() override;
    void Draw() override { overlay.draw(); }
    void CheckMsgBoxResult() override;
    void Touch(const ControlF::Press& press) override { overlay.touch(press); }
    void Background(bool) override { overlay.pause(); }

    void fillHooks();
    void ShatinScr_RenderAll();
    void GateHide();
    void Finish_Racing();
    void DisconnectQuit();

    StartingGate gate;
    Field field;
    RiderCamera riderCamera;
    platform::Object finishSigns = findFinishSigns();
    RaceSounds sounds;
    Overlay overlay{*this, *this, sounds};

    bool lQuitScene = false;
    float lWaitFinishInterval = 0;  // ms
};

Scene* onShow = nullptr;

// The race engine keeps its hooks when this scene is gone, and may then run without any. They must do nothing then.
template <class Step>
auto whileOnShow(Step step) {
    return [step](auto... values) {
        if (onShow) step(values...);
    };
}

Scene::Scene() {
    onShow = this;
    fillHooks();
    PrepareWeather();
    SetDisplayLevel();
    SoundF::Prepare_AudioChannel();
    PrepareScenery();
    if (RaceResultF::gResultReplayMode) {
        ReadyReplay(*this);
        RunF::SortHorse();
    } else {
        RunV.gRacMode = kRaceItself;
        RunV.gRacStatus = kRaceAtGate;
    }
}

Scene::~Scene() {
    onShow = nullptr;
}

// Sets these hooks one by one, because linkLost and sendAction have been set already, for the link to the race server.
void Scene::fillHooks() {
    gRaceHooks.hideGate = whileOnShow([] { onShow->GateHide(); });
    gRaceHooks.ding = whileOnShow([] { onShow->sounds.ding(); });
    gRaceHooks.releaseField = whileOnShow([] { onShow->sounds.startBell(); });
    gRaceHooks.openGate = whileOnShow([] {
        onShow->gate.open();
        onShow->overlay.controls.takeTiltCentre();
    });
    gRaceHooks.raceOver = whileOnShow(SoundF::StopAllSound);
    gRaceHooks.showReplay = whileOnShow([] {
        onShow->lGateHide = false;
        onShow->overlay.lReplayView = 1;
        onShow->field.gallopAtOnce();
    });
    gRaceHooks.replayAction = whileOnShow([](char digit) { onShow->overlay.controls.showAction(digit); });
}

void Scene::Update() {
    RunV.gTimeElapsed = PubF::gTimeElapsed;
    if (RunV.gRacStatus != kRaceIdle) ShatinScr_RenderAll();
}

void Scene::ShatinScr_RenderAll() {
    CalHorsePos(*this);
    const bool waits = RunV.gRacStatus == kRaceRunning && (lConfirmQuit || openLesson() != Lesson::none);
    field.show(*this, *this, waits);
    if (!waits) sounds.SoundControl();

    // The director follows a rider's race too, unseen: a replay may switch to its picture at any moment.
    if (RunV.gRacLand == kHappyValley) {
        getHVViewerCam(*this);
    } else {
        getViewerCam(*this);
    }
    const int ridden = RunV.gRacUserControlHorse;
    if (RunV.gRacControlView) riderCamera.follow(scenePosition(ridden), lHorseRot[ridden].y, waits);
    finishSigns.setVisible(RunV.gRacControlView);  // the director's camera passes close behind the far sign
    GateHide();
}

void Scene::GateHide() {
    if (!lGateHide && RunV.gGateOpen) lGateHide = gate.removeOncePassed();
}

void Scene::CheckMsgBoxResult() {
    if (!lConfirmQuit && gConfirmOnlineDisconnect && MsgBoxF::gMessageMode == 0) {
        gConfirmOnlineDisconnect = false;
        DisconnectQuit();
    }
    if (lRacingFinish) {
        if (lWaitFinishInterval > 50) Finish_Racing();
        lWaitFinishInterval += RunV.gTimeElapsed;
    }
    RunV.gTimeElapsed = 0;
}

void Scene::Finish_Racing() {
    if (std::exchange(lQuitScene, true)) return;
    PubF::gRndSeed.clear();
    const bool zuvaRace = gRacingMode == kZuvaRace;
    if (!zuvaRace && !RaceResultF::gResultReplayMode && !RunV.gRacReplayStr.empty()) {
        using namespace RaceCardF;
        RaceResultF::SaveReplay(gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo, RunV.gRacReplayStr);
    }
    const std::string_view result = zuvaRace ? "ZuvaRaceResult" : "RaceResult";
    if (LoadingBoxF::getLastScene() == result) {
        LoadingBoxF::BackScene(1);
    } else {
        LoadingBoxF::GoScene(result);
    }
}

// Back past the race card.
void Scene::DisconnectQuit() {
    if (std::exchange(lQuitScene, true)) return;
    PubF::gRndSeed.clear();
    PubF::gRndServerSeed.clear();
    LoadingBoxF::BackScene(2);
}

}  // namespace

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

void goToRace() {
    // What still lies over the card, such as a reminder to bet, would lie over the race and take the rider's touches.
    PubF::dismissPopUps();
    MsgBoxF::makeWayForRace();
    LoadingBoxF::GoScene(RunV.gRacLand == kHappyValley ? kHappyValleyScene : kShaTinScene);
}

}  // namespace MainF
