#include "race/scene/race_scene.h"

#include "frame/loading_box.h"

namespace MainF {

void goToRace() {
    LoadingBoxF::GoScene(RunV.gRacLand == 2 ? kHappyValleyScene : kShaTinScene);
}

}  // namespace MainF
