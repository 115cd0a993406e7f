/*
 * Carries one request at a time through connecting, sending and receiving, moved on by one NetStep
 * in each frame. NetConnect keeps the message and asks the workers for a connection. NetStep sends
 * the message once the connection stands, then gathers the reply in gNetReceiveStr until the end
 * mark comes. Success and failure both end in NetClose, which sets the status to idle but leaves
 * gNetError and the text for the caller to read.
 */
#include "net/transport.h"

#include <string_view>

#include "frame/constants.h"
#include "net/connection.h"
#include "platform/log.h"

namespace NetF {
namespace {

constexpr float connectLimit = 10;  // seconds

net::Workers workers;
std::shared_ptr<net::Connection> connection;
std::string message;
float timeout = 0;
float phaseTime = 0;  // seconds that the status has lasted

void fail(Error error, std::string_view what) {
    platform::log("Request", what);
    gNetError = error;
    NetClose();
}

void receive() {
    const net::Connection::State state = connection->state();  // read before the text, or its end could be missed
    const std::string more = connection->take();
    gNetReceiveStr += more;
    if (more.find(PubF::gInd) != std::string::npos) {
        // The end mark counts before the state does, so a server that closes right after its last
        // piece still gives a full reply.
        NetClose();
    } else if (state != net::Connection::open) {
        fail(noReply, "Receive Data Error!");
    } else if (gNetReceiveStr.size() > net::mostText) {
        fail(noReply, "the reply does not end");
    } else if (phaseTime > timeout) {
        fail(noReply, "Send Receive data time out");
    }
}

}  // namespace

void NetConnect(const std::string& lIPAddress, int lPort, std::string lSendMsg, float lTimeout) {
    gNetStatus = connecting;
    gNetError = none;
    gNetReceiveStr.clear();
    message = std::move(lSendMsg);
    timeout = lTimeout;
    phaseTime = 0;
    connection = workers.connect(lIPAddress, lPort);
    if (!connection) fail(notConnected, "Error - No valid thread");
}

void NetClose() {
    if (connection) connection->close();
    connection.reset();
    message.clear();
    gNetStatus = idle;
}

void NetStep(float seconds) {
    if (gNetStatus == idle) return;
    phaseTime += seconds;
    if (gNetStatus == receiving) return receive();
    switch (connection->state()) {
        case net::Connection::connecting:
            if (phaseTime > connectLimit) fail(notConnected, "Connecting Time out");
            break;
        case net::Connection::failed:
            fail(notConnected, "Connection Error");
            break;
        default:
            // phaseTime still counts from NetConnect here. A connection that is first seen open
            // after more than 10 seconds ends as notSent, and its message never leaves.
            if (phaseTime > connectLimit) return fail(notSent, "Send Data Time out");
            gNetStatus = receiving;
            phaseTime = 0;
            connection->send(std::move(message));
    }
}

}  // namespace NetF
