#include "platform/gui.h"

#include "platform/gui_pass.h"
#include "platform/picture_data.h"

namespace platform {

void leavePage(Image&) {}

namespace gui {

bool start() {
    return true;
}
void beginPass() {}
void endPass() {}
void stop() {}

}  // namespace gui
}  // namespace platform
