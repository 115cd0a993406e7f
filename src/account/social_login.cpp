#include "account/social_login.h"

#include "frame/loading_box.h"

namespace FacebookF {

void FacebookRegister_Start() {
    LoadingBoxF::tellNotOpenYet();
}

void FacebookRegister_Process() {}

}  // namespace FacebookF
