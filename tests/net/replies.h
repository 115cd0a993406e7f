// Lets a test play the server: it sees which request waits, and writes the reply by hand (error field, then fields).
#pragma once

#include <string>

#include "frame/constants.h"
#include "net/requests.h"
#include "net/transport.h"

// The code of the request that waits to be sent; empty: none.
inline std::string pending() {
    return NetProcessF::gNetProcessStart ? NetProcessF::gConnectType : "";
}

inline void deliver(const std::string& wireCode, const std::string& data) {
    NetF::gNetReceiveStr = wireCode + PubF::gSep + "N " + data + PubF::gInd;
    NetProcessF::ReceiveProcess(NetF::none);
}

// True when the game then sends another request, or the same one again.
inline bool receive(const std::string& code, const std::string& data) {
    NetProcessF::gConnectType = code;
    NetProcessF::gNetProcessStartAgain = false;
    deliver(code, data);
    return NetProcessF::gNetProcessStartAgain;
}
