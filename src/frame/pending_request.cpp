/*
 * Waits for gMessageMode to return to 0, then runs a failed request again if the answer was 1.
 */
#include "frame/pending_request.h"

#include "frame/message_box.h"

namespace NetProcessF {

void ConnectionRetry() {
    if (!gConnectRetry || MsgBoxF::gMessageMode != 0) return;
    if (MsgBoxF::gMessageResult == 1) gNetProcessStart = true;
    gConnectRetry = false;
}

}  // namespace NetProcessF
