// The horse in its stall, which is seen behind the panels: its skin, the trophies around it, its movements, and the
// camera, which leaves room for a panel at the left.
#pragma once

#include <cstdint>

#include "frame/compositing.h"
#include "platform/picture.h"
#include "platform/scene.h"

namespace MainScrF {

enum HorsePanel { noPanel = 0, detailPanel = 1, trainingPanel = 3, itemPanel = 4 };

// The colours that the player tries on in the item panel.
inline int gTempMaskColorNo1 = 0, gTempMaskColorNo2 = 0, gTempLineColorNo = 0;
inline platform::Texture TexHorseItem;  // the horse in its equipment

PubF::HorseLook tackOf(int horse);  // what the horse wears for training and races

class HorseView {
  public:
    HorseView();

    // In every frame, in this order.
    void ChangeFocusHorse(int lHorseNo);
    void RandomHorseAnimation();

    void PrepareHorseTexture(int lHorseNo, int lHair);
    void ChangeMonitor();  // back to the stall; ends a training

    int gSelectHorseInfo = detailPanel;
    void choosePanel(HorsePanel panel);  // choosing the open panel closes it

    enum Camera { stableCamera, raceCamera, ranchCamera };
    Camera camera = stableCamera;  // during a training, the horse may be on the track or in the pasture

    enum Slide { still = 0, in = 1, out = 2 };
    int lHorseDetailMove = still;
    void HorseDetailMove();  // one frame of the slide, which takes 300 milliseconds
    int lHorseDetailLeft() const { return static_cast<int>(-330 * slidOut); }
    int lHorseNameLeft() const { return static_cast<int>(436 - 90 * slidOut); }  // between the arrows to other horses

    static constexpr int eating = 9;
    int gAnimatorNextActionNo = 0;  // the action that begins as soon as the horse stands still
    bool lTrainingProcess = false;  // a training is being shown

    platform::Object ObjHorseHPmodel = platform::Object::find("HorseHPmodel");
    platform::Object ObjHorseRenderer = platform::Object::find("hpHorse");
    platform::Object ObjRaceCamera = platform::Object::find("RaceCamera");

  private:
    void switchCameras();
    void wearOwnColours(int horse);
    void dressStable();
    void startAction();
    void aimCamera(bool atTheManger);
    void placeCamera();

    platform::Object ObjHorseEat = platform::Object::find("Eatobj");
    platform::Object ObjStableCamera = platform::Object::find("StableCamera");
    platform::Object ObjRanchCamera = platform::Object::find("RanchCamera");
    platform::Object ObjLv1GateDoorC = platform::Object::find("Lv1GateDoorC");
    platform::Object ObjLv2GateDoorC01 = platform::Object::find("Lv2GateDoorC01");
    platform::Object ObjStables_LV1_Prefabs = platform::Object::find("Stables_LV1_Prefabs");
    platform::Object ObjStables_LV2_Prefabs = platform::Object::find("Stables_LV2_Prefabs");
    platform::Object Objstables_BonusA1 = platform::Object::find("stables_BonusA1");
    platform::Object Objstables_BonusB[4];  // trophies for one to four international wins
    glm::vec3 cameraAngles = ObjStableCamera.angles();

    // What was shown last.
    int lSelectOldHorseNo = 0;
    std::int64_t lSelectOldHorseID = 0;
    int lSelectOldHorseInfo = noPanel;

    float slidOut = 0;  // 0: the panel is there, 1: it is gone

    enum Play { free = 0, requested = 1, playing = 2, tired = 3 };
    int gAnimatorPlay = free;
    int gAnimatorActionNo = 0;  // 0 none, 2 to 8 what a bored horse does, 9 eating
};

}  // namespace MainScrF
