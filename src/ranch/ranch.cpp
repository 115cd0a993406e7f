#include "ranch/ranch.h"

#include "frame/loading_box.h"
#include "world/account.h"

namespace RanchF {

void openRanch() {
    LoadingBoxF::fetchAndGo("Ranch", "C01", !PubF::gRanchListConnected);
}

}  // namespace RanchF
