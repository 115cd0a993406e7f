/*
 * Keeps the 3D stable in step with the selected horse and the open panel. In each frame,
 * ChangeFocusHorse first compares the horse and panel with those shown last and redresses the
 * scene if they differ. RandomHorseAnimation then moves the animation on, through gAnimatorPlay:
 * free, requested, playing and free again, with tired as a resting state. Other code asks for an
 * action by setting gAnimatorNextActionNo. The panel's slide is separate, and moves the camera
 * through slidOut.
 */
#include "stable/horse_view.h"

#include <algorithm>
#include <string>

#include "frame/compositing.h"
#include "frame/random.h"
#include "frame/session.h"
#include "frame/text_helpers.h"
#include "stable/stable.h"
#include "world/horses.h"
#include "world/race_entry.h"

namespace MainScrF {
namespace {

using namespace PubF;

// Values of the animator's parameter "StableHorse". It can also be the number of an action (gAnimatorActionNo).
enum Pose { idlePose = 0, tiredPose = 10, littleTiredPose = 11, leaveTired = 101, leaveLittleTired = 111 };

// The camera's x with the panel fully open and fully gone. placeCamera blends between the two.
constexpr float cameraBesidePanel = -2;
constexpr float cameraAlone = -2.61f;

constexpr float doorOpen = -1.521854f;
constexpr float doorClosed = -0.077f;

void lightStable() {
    platform::setAmbientLight({0.9f, 0.9f, 0.82f, 1});
    platform::setFigureShadows(0.26f);
}

void moveX(platform::Object object, float x) {
    const glm::vec3 place = object.position();
    object.setPosition({x, place.y, place.z});
}

}  // namespace

HorseLook tackOf(int horse) {
    return {.racing = true,
            .markColor1 = gHORMarkColor1[horse],
            .markColor2 = gHORMarkColor2[horse],
            .pattern = gHORPattern[horse],
            .patternColor = gHORPatternColor[horse],
            .lineColor = gHORLineColor[horse]};
}

// The object members and cameraAngles are read from the scene before this body runs, so
// cameraAngles holds the angles from before aimCamera first turns the camera.
HorseView::HorseView() {
    for (int i = 1; i <= 4; ++i) {
        Objstables_BonusB[i - 1] = platform::Object::find("stables_BonusB" + CStr(i));
        platform::Object::find("stables_BonusC" + CStr(i)).setActive(false);
    }
    ObjHorseEat.setActive(false);
    lightStable();
    placeCamera();
    switchCameras();
}

// No camera is needed while the list of all horses, or the picture of an empty stable, covers the screen.
void HorseView::switchCameras() {
    const bool seen = gStable.rows() > 0 && !gLongHorseList;
    ObjStableCamera.setActive(seen && camera == stableCamera);
    ObjRaceCamera.setActive(seen && camera == raceCamera);
    ObjRanchCamera.setActive(seen && camera == ranchCamera);
}

void HorseView::ChangeFocusHorse(int lHorseNo) {
    if (gStable.rows() == 0) return;
    const std::int64_t id = gHORID[lHorseNo];
    // The id is compared as well as the number, so another horse that comes to stand under the
    // same number is still noticed. Both start at 0, which makes the first call dress the scene.
    const bool otherHorse = lHorseNo != lSelectOldHorseNo || id != lSelectOldHorseID;
    if (otherHorse) {
        wearOwnColours(lHorseNo);
        // This must be stored before dressStable and ChangeMonitor, which take the horse from here
        // and not from a parameter.
        lSelectOldHorseNo = lHorseNo;
        lSelectOldHorseID = id;
        dressStable();
    }
    if (otherHorse || gSelectHorseInfo != lSelectOldHorseInfo) ChangeMonitor();
    lSelectOldHorseInfo = gSelectHorseInfo;

    // Checked in every frame, since a race can begin or end while the same horse stays selected.
    // Both stables' doors are moved, whichever stable is shown.
    const bool away = RaceF::CheckisRacing(lHorseNo) != RaceF::notRacing;
    ObjHorseHPmodel.setActive(!away);
    for (platform::Object door : {ObjLv1GateDoorC, ObjLv2GateDoorC01}) moveX(door, away ? doorClosed : doorOpen);
}

void HorseView::wearOwnColours(int horse) {
    PrepareHorseTexture(horse, gHORHair[horse]);
    gTempMaskColorNo1 = gHORMarkColor1[horse];
    gTempMaskColorNo2 = gHORMarkColor2[horse];
    gTempLineColorNo = gHORLineColor[horse];
}

// A horse that has won a great race stands in the grand stable, among its trophies.
void HorseView::dressStable() {
    const int horse = lSelectOldHorseNo;
    const bool grand = gHORG1[horse] != 0 || gHORINT[horse] != 0;
    ObjStables_LV1_Prefabs.setActive(!grand);
    ObjStables_LV2_Prefabs.setActive(grand);
    Objstables_BonusA1.setActive(!gHORSpecialList[horse].empty());
    // With two international wins, trophies 1 and 2 are on and 3 and 4 off. Four wins or more show
    // them all.
    for (int i = 0; i < 4; ++i) Objstables_BonusB[i].setActive(gHORINT[horse] > i);
}

// Besides ending a training, this runs whenever the horse or the open panel changes. It puts the
// horse back in its stall and normally restarts its animation from the pose that fits its stamina.
void HorseView::ChangeMonitor() {
    lTrainingProcess = false;
    const bool wasOut = std::exchange(camera, stableCamera) != stableCamera;
    lightStable();
    const glm::vec3 place = ObjHorseHPmodel.position();
    ObjHorseHPmodel.setPosition({place.x, place.y, 0});
    const bool dressed = gSelectHorseInfo == itemPanel;
    ObjHorseRenderer.setPicture(0, dressed ? TexHorseItem : gHORTexture[lSelectOldHorseNo]);
    if (dressed && !wasOut) return;  // in its stall, the horse goes on with what it does
    ObjHorseHPmodel.setAngles({0, 0, 0});
    ObjHorseEat.setActive(false);
    aimCamera(false);

    gAnimatorPlay = free;
    gAnimatorActionNo = gAnimatorNextActionNo = 0;
    const int stamina = gHORAllowTrain[lSelectOldHorseNo];
    // Stamina of 3 or more gives the idle pose, 1 or 2 the little tired one, and 0 or less the
    // tired one. The parameter is set to match the state, so that the two agree from the start.
    ObjHorseHPmodel.crossFade(stamina > 2 ? "StablesIdleA" : stamina > 0 ? "StablesLittleTired" : "StablesTired", 0);
    ObjHorseHPmodel.setParameter("StableHorse", stamina > 2 ? idlePose : stamina > 0 ? littleTiredPose : tiredPose);
}

// The hair is a parameter of its own, so a caller can show a mane other than the horse's. Picture
// 0 is the skin, with or without equipment, and picture 1 the mane.
void HorseView::PrepareHorseTexture(int lHorseNo, int lHair) {
    TexHorseItem = Prepare_HorseTexture(tackOf(lHorseNo), gHORTexture[lHorseNo]);
    ObjHorseRenderer.setPicture(0, gSelectHorseInfo == itemPanel ? TexHorseItem : gHORTexture[lHorseNo]);
    ObjHorseRenderer.setPicture(1, maneTexture(lHair));
}

void HorseView::RandomHorseAnimation() {
    // This comes before the check for an empty stable, so that the cameras also go off when the
    // last horse has left.
    switchCameras();
    if (gStable.rows() == 0) return;
    const std::string state = ObjHorseHPmodel.state();
    const bool idle = state == "StablesIdleA";
    const int stamina = gHORAllowTrain[lSelectOldHorseNo];
    const auto ask = [&](int value) { ObjHorseHPmodel.setParameter("StableHorse", value); };

    if (gAnimatorNextActionNo == eating && gAnimatorActionNo != 0 && gAnimatorActionNo != eating) {
        ObjHorseHPmodel.crossFade("StablesIdleA", 0.25f);  // a horse stops whatever it does when its feed comes
        ask(idlePose);
        gAnimatorActionNo = 0;
    }

    const bool atTheManger = gAnimatorActionNo == eating && gSelectHorseInfo == trainingPanel;
    ObjHorseEat.setActive(atTheManger);
    aimCamera(atTheManger);
    // A tired horse and actions 6 and 8 run at half speed. The speed is set anew in every frame,
    // so the 0.3 used below lasts only while it is still needed.
    const bool slow = gAnimatorPlay == tired || gAnimatorActionNo == 6 || gAnimatorActionNo == 8;
    ObjHorseHPmodel.setAnimationSpeed(slow ? 0.5f : 1);

    if (gAnimatorActionNo == 0) {
        // With nothing waiting, a horse with stamina of 2 or less rests, and returning here keeps
        // startAction from giving it random actions. A waiting action skips this, and the horse
        // first has to leave its tired pose.
        if (gAnimatorNextActionNo == 0 && stamina <= 2) {
            const bool very = stamina <= 0;
            if (state != (very ? "StablesTired" : "StablesLittleTired")) ask(very ? tiredPose : littleTiredPose);
            gAnimatorPlay = tired;
            return;
        }
        if (idle) {
            gAnimatorPlay = free;
        } else {
            // An action can only begin from the idle state, so until the animator gets there the
            // waiting action stays in gAnimatorNextActionNo.
            if (gAnimatorNextActionNo != 0) ObjHorseHPmodel.setAnimationSpeed(0.3f);
            if (state == "StablesTired") ask(leaveTired);
            if (state == "StablesLittleTired") ask(leaveLittleTired);
        }
    }

    // For action 5 the parameter is 5 until the state "StablesIdle5" is reached. It then goes back
    // to 0, so that the action isn't asked for again, and the return to "StablesIdleA" marks its
    // end.
    if (gAnimatorPlay == requested && state == "StablesIdle" + CStr(gAnimatorActionNo)) {
        ask(idlePose);
        gAnimatorPlay = playing;
    } else if (gAnimatorPlay == playing && idle) {
        if (gAnimatorActionNo == eating) lTrainingProcess = false;
        gAnimatorPlay = free;
        gAnimatorActionNo = 0;
    } else if (gAnimatorPlay == free) {
        startAction();
    }
}

// Starts the action that waits. If none does, starts a random one about every three seconds.
void HorseView::startAction() {
    constexpr float meanWait = 3300;  // milliseconds
    // The chance grows with the length of the frame: 33 milliseconds give 1 in 100. The mean wait
    // is therefore the same at any frame rate.
    if (gAnimatorNextActionNo != 0) {
        gAnimatorActionNo = std::exchange(gAnimatorNextActionNo, 0);
    } else if (Rnd() * meanWait < gTimeElapsed) {
        // Gives 2 to 8 for Rnd below 1, so eating, which is 9, never starts by chance.
        gAnimatorActionNo = 2 + static_cast<int>(Rnd() * 7);
    } else {
        return;
    }
    ObjHorseHPmodel.setParameter("StableHorse", gAnimatorActionNo);
    gAnimatorPlay = requested;
}

void HorseView::choosePanel(HorsePanel panel) {
    if (gSelectHorseInfo == panel) {
        // The panel stays selected while it slides away. HorseDetailMove clears it at the end of
        // the slide.
        lHorseDetailMove = out;
        return;
    }
    if (gSelectHorseInfo == noPanel) lHorseDetailMove = in;
    gSelectHorseInfo = panel;
    // Drops colours that were tried on earlier. The panel must already be set, because
    // PrepareHorseTexture looks at it to choose the skin.
    if (panel == itemPanel) wearOwnColours(gSelectHorseNo);
}

// Call this only while a slide is under way: any value but "in", even "still", moves the panel
// out. A frame of 30 milliseconds moves it by a tenth.
void HorseView::HorseDetailMove() {
    const float step = gTimeElapsed / 300;
    slidOut = std::clamp(slidOut + (lHorseDetailMove == in ? -step : step), 0.0f, 1.0f);
    // The exact comparison works because clamp returns precisely 0 or 1 at the ends.
    if (lHorseDetailMove == in ? slidOut == 0 : slidOut == 1) {
        if (lHorseDetailMove == out) gSelectHorseInfo = noPanel;
        lHorseDetailMove = still;
    }
    placeCamera();
}

// While the horse eats, the camera zooms in. Then the panel would hide the horse's head, so the camera also turns
// towards the manger.
void HorseView::aimCamera(bool atTheManger) {
    constexpr glm::vec3 toTheManger{0.2f, -5.5f, 0};  // degrees
    ObjStableCamera.setFieldOfView(atTheManger ? 17 : 30);
    // The turn is added to the stored angles, not to the current ones, so calling this in every
    // frame doesn't turn the camera further and further.
    ObjStableCamera.setAngles(atTheManger ? cameraAngles + toTheManger : cameraAngles);
}

void HorseView::placeCamera() {
    moveX(ObjStableCamera, cameraBesidePanel + (cameraAlone - cameraBesidePanel) * slidOut);
}

}  // namespace MainScrF
