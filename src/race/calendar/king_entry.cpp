#include "race/calendar/king_entry.h"

#include "frame/loading_box.h"

namespace KingRegisterF {

void Start_KingRegister() {
    LoadingBoxF::tellNotOpenYet();
}

void Draw_KingRegister(float) {}

}  // namespace KingRegisterF
