#include "social/club/club.h"

#include "frame/loading_box.h"
#include "world/account.h"

namespace UserGroupF {

void openClub() {
    LoadingBoxF::fetchAndGo("UserGroup", "N01", gGroup_UpdateTime < platform::now() || PubF::gGroupAction > 0);
}

}  // namespace UserGroupF
