#include "net/race_link.h"

#include <utility>

#include "frame/constants.h"
#include "net/connection.h"
#include "platform/log.h"

namespace ONetF {
namespace {

constexpr float connectLimit = 8;  // seconds
constexpr float endedLimit = 10;

net::Workers workers;
std::shared_ptr<net::Connection> connection;
std::string outbox;
float phaseTime = 0;  // seconds of connecting; later, seconds since the connection ended and its last message was read

void fail(Error error, std::string_view what) {
    platform::log("Race server", what);
    gOnlineError = error;
    OnlineClose();
}

bool complete(const std::string& text) {
    return text.find(PubF::gInd) != std::string::npos;
}

void stream(float seconds) {
    if (complete(outbox)) connection->send(std::exchange(outbox, {}));
    const net::Connection::State state = connection->state();  // read before the text, or its end could be missed
    if (gOnlineReceiveStr.size() < net::mostText) gOnlineReceiveStr += connection->take();
    // The server may end the connection while messages still wait here. The player gets to see them first.
    if (state == net::Connection::open || complete(gOnlineReceiveStr)) return;
    phaseTime += seconds;
    if (state == net::Connection::failed || phaseTime > endedLimit) fail(lost, "Receive Data Error!");
}

}  // namespace

void OnlineConnect(const std::string& lIPAddress, int lPort, std::string lSendMsg) {
    OnlineClose();
    gOnlineStatus = connecting;
    gOnlineError = none;
    gOnlineReceiveStr.clear();
    outbox = std::move(lSendMsg);
    phaseTime = 0;
    connection = workers.connect(lIPAddress, lPort);
    if (!connection) fail(notConnected, "Error - No valid thread");
}

void OnlineSendMsg(std::string lSendMsg) {
    outbox = std::move(lSendMsg);
}

void OnlineUDPSendMsg(const std::string& lIP, int lPort, const std::string& lSendMsg) {
    if (connection && gOnlineStatus == streaming) connection->sendDatagram(lIP, lPort, lSendMsg);
}

void OnlineClose() {
    if (connection) connection->close();
    connection.reset();
    gOnlineStatus = closed;
}

void OnlineStep(float seconds) {
    // When a race is finished or refused, only the status is set. The connection is closed here.
    if (gOnlineStatus == closed || !connection) return OnlineClose();
    if (gOnlineStatus == streaming) return stream(seconds);
    phaseTime += seconds;
    const net::Connection::State state = connection->state();
    if (state == net::Connection::failed) {
        fail(notConnected, "Connection Error");
    } else if (state != net::Connection::connecting) {
        gOnlineStatus = streaming;
        phaseTime = 0;
        stream(0);
    } else if (phaseTime > connectLimit) {
        fail(notConnected, "Connecting Time out");
    }
}

}  // namespace ONetF
