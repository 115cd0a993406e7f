/*
 * Shows the selected horse doing its training. Result_HorseTraining() sets gTrainingActionStart;
 * Update() takes that flag, and TrainingStart() picks the scene: the track, the paddock or the
 * stable. On later updates Training_SetCamera() places the runners around one moving point, and
 * TrainingRun() moves that point and counts the time down until it calls ChangeMonitor(). The
 * companions' skins and the player's shirt outlive the panel, and forgetTraining() makes the next
 * panel prepare them again.
 */
#include "training/run.h"

#include <algorithm>

#include "frame/column_table.h"
#include "frame/compositing.h"
#include "frame/effects.h"
#include "frame/random.h"
#include "race/engine/race_times.h"
#include "stable/horse_view.h"
#include "training/result.h"
#include "training/trainings.h"
#include "world/account.h"
#include "world/horses.h"
#include "world/silks.h"

namespace MainScrF {
namespace {

using namespace PubF;
using namespace Training;
using platform::Object;
using platform::Texture;

constexpr float runTime = 10'000;  // milliseconds
constexpr float trackStart = 680, trackEnd = 1000;
constexpr float turfLane = -69, sandLane = -22;  // z
constexpr float paddock = 307.5371f;             // z
constexpr glm::vec3 lRunHorseCamPos{850, 40, 17.94188f};

// Kept from visit to visit. Horse 0 is the one in training, the others are its companions.
Textures<3> TexTrainHorse;
Texture TexUserShirt;
bool gInitTraingObject = false;

int randomBelow(int limit) {
    return int(Rnd() * float(limit));
}

// Handles to one horse, its jockey and its shadow in the scene, looked up by name and number. A
// new Runner hides all three; startGalloping() shows them.
struct Runner {
    explicit Runner(int number)
        : lRunHorse(find("RaceHorse", number)),
          lRunJockey(find("Ridder", number)),
          lRunShadow(find("HorseShadow", number)),
          lRunHorseRenderer(find("Horse_Model", number)),
          lRunJockeyRenderer1(find("Ridder_Model", number)) {
        lRunShadow.setLocalScale({0.13f, 1, 0.6f});
        lRunShadow.setPicture(0, TexHorse_Shadow);
        lRunShadow.setColor(0, {1, 1, 1, 0.2f});  // faint, because the light of the scene casts a real shadow, too
        for (Object part : {lRunHorse, lRunJockey, lRunShadow}) part.setAngles({0, 90, 0});
        show(false);
    }
    static Object find(const char* name, int number) { return Object::find(name + CStr(number)); }

    void show(bool on) const {
        for (Object part : {lRunHorse, lRunJockey, lRunShadow}) part.setActive(on);
    }
    void dress(const Texture& skin, int hair, const Texture& shirt) {
        lRunHorseRenderer.setPicture(0, skin);
        lRunHorseRenderer.setPicture(1, maneTexture(hair));
        lRunJockeyRenderer1.setPicture(0, shirt);
    }
    void startGalloping() {
        const float speed = 1.15f + float(randomBelow(5)) / 100;  // so that they do not stay in step
        show(true);
        lRunHorse.crossFade("RaceHSAddSp03", 0);
        lRunJockey.crossFade("RidAddSp03", 0);
        // Horse and jockey share one speed, or the rider would drift out of time with the horse's
        // stride.
        for (Object part : {lRunHorse, lRunJockey}) part.setAnimationSpeed(speed);
    }
    void place(glm::vec3 position) {
        lRunHorse.setPosition(position);
        lRunJockey.setPosition(position);
        lRunShadow.setPosition({position.x, 0.01f, position.z});
    }

    Object lRunHorse, lRunJockey, lRunShadow, lRunHorseRenderer, lRunJockeyRenderer1;
};

// The places of the runners, measured from a point that moves along the track.
struct Formation {
    int runners = 1;
    std::array<glm::vec3, 3> places{};
    float fallBack = 0;  // metres that the companions lose in ten seconds
};

// The track runs towards greater x, so a positive x is ahead, and fallBack takes the companions
// back. For easeBack they start 5 ahead and lose 10, ending 5 behind; for pushForward they start
// level and end 5 behind. A training without a case here gets a single runner.
Formation formationOf(int training) {
    switch (training) {
        case gallop:
            return {2, {{{0, 0, 0}, {-0.6f, 0, 1.5f}}}};
        case pushForward:
            return {3, {{{0, 0, 0}, {0, 0, 1.5f}, {0, 0, 2.8f}}}, 5};
        case easeBack:
            return {3, {{{0, 0, 2.8f}, {5, 0, 1.5f}, {5, 0, 0}}}, 10};
        case barrierTrial:
            return {3, {{{0, 0, 0}, {0, 0, 1.5f}, {-0.6f, 0, 2.8f}}}, 3};
        default:
            return {};
    }
}

struct TrainingRunPanel : Panel {
    explicit TrainingRunPanel(HorseView& view) : view(view) { Init_TrainingObject(); }

    void Update() override;
    void Draw() override {
        result.Draw_TrainingResult();
        Draw_TrainingTime();
    }
    bool Touch(const ControlF::Press&) override { return false; }

    void Init_TrainingObject();
    void TrainingStart(int lHORNo, int lTrnNo);
    void takeToTheTrack(int horse, int training);
    void Training_SetCamera();
    void TrainingRun(int lTrnNo);
    void Draw_TrainingTime() const;

    HorseView& view;
    TrainingResult result;
    Texture Textrainer = platform::Picture::load("trainer");
    std::array<Runner, 3> runners{Runner(0), Runner(1), Runner(2)};

    Formation formation;
    glm::vec3 lRunHorsePos{};
    float lRunHorseDiff = 0;
    float lRanchFinishTime = 0;        // milliseconds until the training ends
    std::array<int, 3> lTrainRNDNo{};  // `luck` of trainingTimes()
};

// The companions are the second and the third horse of the stable, or the last one if there are fewer.
void TrainingRunPanel::Init_TrainingObject() {
    if (gStable.rows() == 0) return;
    if (!std::exchange(gInitTrainingShirt, true)) TexUserShirt = Prepare_UserShirtTexture(playersShirt());
    for (const int companion : {1, 2}) {
        // Rows count from 1. With five horses the companions are 2 and 3, with two horses both are
        // 2, and with one both are 1.
        const int horse = std::min(companion + 1, gStable.rows());
        if (!gInitTraingObject) TexTrainHorse[companion] = Prepare_HorseTexture(tackOf(horse), gHORTexture[horse]);
        runners[std::size_t(companion)].dress(TexTrainHorse[companion], gHORHair[horse], Textrainer);
    }
    // Set after the loop, so that both companions get their skin on the first visit.
    gInitTraingObject = true;
}

void TrainingRunPanel::Update() {
    // exchange() clears the flag while reading it, so one reply starts one show. The runners begin
    // to move in the update after that.
    if (std::exchange(gTrainingActionStart, false)) {
        TrainingStart(gSelectHorseNo, gSelectTrainingNo);
    } else if (view.lTrainingProcess) {
        Training_SetCamera();
        TrainingRun(gSelectTrainingNo);
    }
    if (view.camera != HorseView::raceCamera)
        for (const Runner& runner : runners) runner.show(false);
}

void TrainingRunPanel::TrainingStart(int lHORNo, int lTrnNo) {
    if (view.lTrainingProcess) view.ChangeMonitor();  // the horse's last training is still being shown
    view.lTrainingProcess = true;
    lRanchFinishTime = runTime;
    if (onTheTrack(lTrnNo)) {
        takeToTheTrack(lHORNo, lTrnNo);
    } else if (lTrnNo == grazing) {
        view.camera = HorseView::ranchCamera;
        const glm::vec3 stall = view.ObjHorseHPmodel.position();
        view.ObjHorseHPmodel.setPosition({stall.x, stall.y, paddock});
        view.ObjHorseHPmodel.crossFade("GroundEat", 0);
    } else {
        view.gAnimatorNextActionNo = HorseView::eating;
    }
    if (view.camera != HorseView::stableCamera) platform::setAmbientLight(DrawF::white);
}

void TrainingRunPanel::takeToTheTrack(int horse, int training) {
    view.camera = HorseView::raceCamera;
    platform::setFigureShadows(0.42f);
    lRunHorsePos = {trackStart, 0, training == barrierTrial ? sandLane : turfLane};
    lRunHorseDiff = 0;
    formation = formationOf(training);
    // The third runner gallops at display level 2 alone. Training_SetCamera() still places it at
    // other levels, but it is not started.
    if (gDisplayLevel != 2) formation.runners = std::min(formation.runners, 2);

    TexTrainHorse[0] = Prepare_HorseTexture(tackOf(horse), gHORTexture[horse]);
    runners[0].dress(TexTrainHorse[0], gHORHair[horse], TexUserShirt);
    for (int i = 0; i < formation.runners; ++i) runners[std::size_t(i)].startGalloping();
    // Places the runners and the camera at once, instead of leaving them where they were until the
    // next update.
    Training_SetCamera();

    if (training == pushForward || training == easeBack) return;
    // Rolled once for a run, so the times on the plate stay the same from frame to frame. Luck is
    // subtracted from the speed, so a negative number makes the horse faster. With six stars the
    // sign is fixed and `best` adds 1, which gives -1 to -4; other horses get -3 to 3.
    for (int& luck : lTrainRNDNo) {
        constexpr int sixStars = 6;
        const bool best = gHORGrade[horse] == sixStars;
        const int sign = best || randomBelow(2) == 0 ? -1 : 1;
        luck = sign * (randomBelow(4) + best);
    }
}

void TrainingRunPanel::Training_SetCamera() {
    if (!onTheTrack(gSelectTrainingNo)) return;
    // lRunHorseDiff moves the companions but not horse 0. Midway through easeBack it is 5, and 5 -
    // 5 puts them level with the horse.
    for (std::size_t i = 0; i < runners.size(); ++i)
        runners[i].place(lRunHorsePos + formation.places[i] - glm::vec3(i == 0 ? 0 : lRunHorseDiff, 0, 0));
    const glm::vec3 horse = lRunHorsePos + formation.places[0];
    view.ObjRaceCamera.setPosition(MovePointBetweenVector(lRunHorseCamPos, horse, 20));
    view.ObjRaceCamera.lookAt(horse);
    view.ObjRaceCamera.setFieldOfView(20);
}

void TrainingRunPanel::TrainingRun(int lTrnNo) {
    // While the training panel is open, HorseView sees the horse eat and ends the training. Otherwise, or when the
    // horse has left for a race, the time below ends it.
    const bool feed = view.camera == HorseView::stableCamera;
    // This return comes before the countdown, so the clock stands still while the horse is seen
    // eating.
    if (feed && view.gSelectHorseInfo == trainingPanel && view.ObjHorseHPmodel.active()) return;

    lRanchFinishTime -= gTimeElapsed;
    if (onTheTrack(lTrnNo)) {
        // About 23.3 m a second: ten seconds lead from 680 to some 913, so the time normally runs
        // out before trackEnd is reached.
        lRunHorsePos.x += gTimeElapsed * 350 / 15000;
        lRunHorseDiff += gTimeElapsed * formation.fallBack / runTime;
    }
    if (lRanchFinishTime > 0 && lRunHorsePos.x <= trackEnd) return;
    // A run on the track sets x itself, but the other trainings do not. If x stayed beyond
    // trackEnd, the next grazing would end at its first step.
    lRunHorsePos.x = trackStart;
    view.ChangeMonitor();
}

void TrainingRunPanel::Draw_TrainingTime() const {
    const std::string times = trainingTimes(gSelectHorseNo, gSelectTrainingNo, lTrainRNDNo);
    if (times.empty()) return;
    constexpr Area plate{0, 520, 324, 44};
    drawGround(Tone::black, plate);
    DrawF::DrawText(times, plate.inset(6, 0), Align::centre, DrawF::white, 1.2f);
}

}  // namespace

std::unique_ptr<Panel> makeTrainingRun(HorseView& view) {
    return std::make_unique<TrainingRunPanel>(view);
}

std::string trainingTimes(int horse, int training, std::array<int, 3> luck) {
    using Milliseconds = std::int64_t;
    const auto time = [](Milliseconds taken) { return RunF::DispRacTime(taken, 1); };
    const auto total = [&](Milliseconds taken) { return "  (" + time(taken) + ')'; };
    if (training == gallop) {
        // The stored times are tenths of a second. With 120 for the last part and 250 for the
        // whole, the text shows 13,000 ms, 12,000 ms and the total of 25,000 ms.
        const Milliseconds last = gHORTrainNewTime1[horse], whole = gHORTrainNewTime2[horse];
        return time(100 * (whole - last)) + "  " + time(100 * last) + total(100 * whole);
    }

    // The times for 400 m each. Below a certain speed, all horses take about the same time.
    const auto over400 = [](auto centimetresASecond) { return Milliseconds(40000 / centimetresASecond * 1000); };
    const auto [r1, r2, r3] = luck;
    const double v = gHORMinSpeed[horse], w = gHORMaxSpeed[horse];
    const Milliseconds t1 = v - r1 - 500 > 135 ? over400((v - r1 - 450) * 5) : over400(5 * r1 + 675);
    // With w = 900 and no luck, 400 > 200, so the speed is 400 * 3.5 = 1400 cm a second and the
    // time 28,571 ms. Luck of -2 makes that 1407 and 28,429 ms.
    const Milliseconds t2 = w - r2 - 500 > 200 ? over400((w - r2 - 500) * 3.5) : over400(float(r2 + 135) * 3.5f);
    const Milliseconds t3 = w - r3 - 500 > 200 ? over400((w - r3 - 500) * 4) : over400(4 * r3 + 540);
    if (training == gallop400) return time(t1) + total(t1);
    if (training != gallop1200 && training != barrierTrial) return {};
    // The sections are shown in the order t3, t2, t1, so the first luck value belongs to the
    // section shown last.
    return time(t3) + "  " + time(t2) + "  " + time(t1) + total(t1 + t2 + t3);
}

void forgetTraining() {
    // Dropping gTrainingActionStart too keeps a start that no panel has taken yet from playing in
    // the next one.
    gInitTrainingShirt = gInitTraingObject = gTrainingActionStart = false;
}

}  // namespace MainScrF
