#include "social/chat.h"

#include "frame/loading_box.h"

namespace ChatF {

void Start_Chat() {
    LoadingBoxF::tellNotOpenYet();
}

void Draw_Chat(float) {}

}  // namespace ChatF
