// Hands the game a reply that is written by hand: the error field, then the fields.
#pragma once

#include <string>

#include "frame/constants.h"
#include "net/requests.h"
#include "net/transport.h"

// True when the game asks for more, or again.
inline bool receive(const std::string& code, const std::string& data) {
    NetProcessF::gConnectType = code;
    NetProcessF::gNetProcessStartAgain = false;
    NetF::gNetReceiveStr = code + PubF::gSep + "N " + data + PubF::gInd;
    NetProcessF::ReceiveProcess(NetF::none);
    return NetProcessF::gNetProcessStartAgain;
}
