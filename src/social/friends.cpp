#include "social/friends.h"

#include "frame/loading_box.h"
#include "world/account.h"

namespace FriendF {

void openFriends() {
    LoadingBoxF::fetchAndGo("Friend", "F01", gFriendListUpdateTime < platform::now() || PubF::gFriendRequest >= 1);
}

void Prepare_FriendRequest() {
    LoadingBoxF::tellNotOpenYet();
}

}  // namespace FriendF
