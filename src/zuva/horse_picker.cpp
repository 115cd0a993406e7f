#include "zuva/horse_picker.h"

#include "frame/loading_box.h"

namespace HorseListF {

void Start_HorseList(int) {
    LoadingBoxF::tellNotOpenYet();
}

void Draw_HorseList(float) {}

}  // namespace HorseListF
