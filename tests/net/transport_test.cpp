// The connections themselves, against servers that say exactly what a test wants.
#include "net/transport.h"

#include <gtest/gtest.h>

#include <asio.hpp>
#include <chrono>
#include <thread>

#include "net/listener.h"
#include "net/race_link.h"

namespace {

using asio::ip::tcp;
using asio::ip::udp;
using namespace std::chrono_literals;

// Runs frames of the given length until the condition holds.
template <class Condition>
bool runUntil(void (*step)(float), float seconds, Condition condition) {
    // The steps are told how much time has passed, while the sleep gives the sockets real time to
    // work. 3000 frames of 0.01 s are about 30 s to the connection but can take little more than 3
    // s here, and the limit ends a test whose condition is never met.
    for (int frame = 0; frame < 3000 && !condition(); ++frame) {
        step(seconds);
        std::this_thread::sleep_for(1ms);
    }
    // Asked once more, so that a condition met by the very last frame still counts.
    return condition();
}
bool requestOver(float seconds = 0.01f) {
    return runUntil(NetF::NetStep, seconds, [] { return NetF::gNetStatus == NetF::idle; });
}

// Leaves the request waiting for a reply, with its question already read by the server. An ASSERT
// that fails in here ends only this helper, not the test that called it.
void ask(Listener& server) {
    NetF::NetConnect("127.0.0.1", server.port(), "question", 30);
    server.accept();
    ASSERT_TRUE(runUntil(NetF::NetStep, 0.01f, [] { return NetF::gNetStatus == NetF::receiving; }));
    EXPECT_EQ(server.hear(8), "question");
}

TEST(Transport, ReadsUntilTheEndMark) {
    Listener server;
    ask(server);
    server.say("first half, ");
    EXPECT_TRUE(runUntil(NetF::NetStep, 0.01f, [] { return !NetF::gNetReceiveStr.empty(); }));
    EXPECT_EQ(NetF::gNetStatus, NetF::receiving);
    // The byte e9 is not ASCII and is expected back as a question mark. The end mark stays in the
    // text.
    server.say("second \xe9\x04");
    EXPECT_TRUE(requestOver());
    EXPECT_EQ(NetF::gNetReceiveStr, "first half, second ?\x04");
    EXPECT_EQ(NetF::gNetError, NetF::none);

    ask(server);
    // 1024 bytes with the end mark as the last one, so a reader that takes blocks of that size
    // sees no shorter block to tell it that the reply is over.
    const std::string exactly = std::string(1023, 'x') + '\x04';
    server.say(exactly);
    EXPECT_TRUE(requestOver());
    EXPECT_EQ(NetF::gNetReceiveStr, exactly);
}

TEST(Transport, GivesUpOnASilentServer) {
    Listener server;
    ask(server);
    // Thirty seconds of silence are still allowed, as ask() passed 30. The step after them goes
    // over the limit.
    for (int second = 0; second < 30; ++second) NetF::NetStep(1);
    EXPECT_EQ(NetF::gNetStatus, NetF::receiving);
    NetF::NetStep(1);
    EXPECT_EQ(NetF::gNetStatus, NetF::idle);
    EXPECT_EQ(NetF::gNetError, NetF::noReply);
}

TEST(Transport, GivesUpOnAReplyWithoutAnEnd) {
    Listener server;
    ask(server);
    // Writes without a pause and never sends the end mark. The loop ends only when a write fails,
    // which needs the client to close its side.
    std::thread talker([&] {
        std::error_code error;
        const std::string text(100000, 'x');
        while (!error) asio::write(server.socket, asio::buffer(text), error);
    });
    EXPECT_TRUE(requestOver());
    EXPECT_EQ(NetF::gNetError, NetF::noReply);
    // What is kept of an endless reply has to stay below 3 MiB.
    EXPECT_LT(NetF::gNetReceiveStr.size(), 3u << 20);
    // A thread must be joined before its object goes, and this one uses the server's socket until
    // then.
    talker.join();
}

TEST(Transport, FailsToConnect) {
    // The Listener below is a temporary that is gone at the end of its statement, so the port is
    // one where nobody listens any more.
    int port = 0;
    { port = Listener().port(); }
    NetF::NetConnect("127.0.0.1", port, "question", 30);
    EXPECT_TRUE(requestOver());
    EXPECT_EQ(NetF::gNetError, NetF::notConnected);
    // A name that cannot be resolved has to end in the same error as a refused connection.
    NetF::NetConnect("no such host", port, "question", 30);
    EXPECT_TRUE(requestOver());
    EXPECT_EQ(NetF::gNetError, NetF::notConnected);
}

TEST(Transport, IgnoresAConnectionThatOpensTooLate) {
    // A full queue leaves the next connection waiting.
    Listener busy;
    busy.acceptor.listen(0);
    tcp::socket first(busy.io);
    first.connect(busy.acceptor.local_endpoint());
    NetF::NetConnect("127.0.0.1", busy.port(), "old question", 30);
    std::this_thread::sleep_for(20ms);
    // Opening a connection has its own limit: ten seconds pass and the eleventh gives up, although
    // the request itself allows 30.
    for (int second = 0; second < 10; ++second) NetF::NetStep(1);
    EXPECT_EQ(NetF::gNetStatus, NetF::connecting);
    NetF::NetStep(1);
    EXPECT_EQ(NetF::gNetError, NetF::notConnected);

    Listener server;
    ask(server);
    busy.accept();  // now there is room for the old connection
    std::this_thread::sleep_for(20ms);
    server.say("answer\x04");
    EXPECT_TRUE(requestOver());
    // Text and error are globals that the requests share, so a late connection of the first
    // request could spoil them for the second.
    EXPECT_EQ(NetF::gNetReceiveStr, "answer\x04");
    EXPECT_EQ(NetF::gNetError, NetF::none);
}

// Each test gets its own Listener, but the state of the link is global to the program. Tests call
// join() before they expect anything to be carried.
class RaceLink : public testing::Test {
  protected:
    void join(const std::string& message = "join\x04") {
        ONetF::OnlineConnect("127.0.0.1", server.port(), message);
        server.accept();
        ASSERT_TRUE(runUntil(ONetF::OnlineStep, 0.01f, [] { return ONetF::gOnlineStatus == ONetF::streaming; }));
    }
    // Compares the whole text gathered since it was last cleared, not just what is new.
    static bool received(const std::string& text) {
        return runUntil(ONetF::OnlineStep, 0.01f, [&] { return ONetF::gOnlineReceiveStr == text; });
    }

    Listener server;
};

TEST_F(RaceLink, CarriesMessagesBothWaysAndActions) {
    // Port 0 lets the system choose a free port, which local_endpoint() then tells.
    udp::socket actions(server.io, udp::endpoint(asio::ip::address_v4::loopback(), 0));
    ONetF::OnlineUDPSendMsg("localhost", actions.local_endpoint().port(), "too early");
    join();
    EXPECT_EQ(server.hear(5), "join\x04");
    server.say("one\x04two\x04thr");
    EXPECT_TRUE(received("one\x04two\x04thr"));
    server.say("ee\x04");
    EXPECT_TRUE(received("one\x04two\x04three\x04"));

    // Two messages before one step: the second takes the place of the first. Had both been sent,
    // the five bytes heard below would be the first one.
    ONetF::OnlineSendMsg("lost\x04");
    ONetF::OnlineSendMsg("gate\x04");
    ONetF::OnlineStep(0.01f);
    EXPECT_EQ(server.hear(5), "gate\x04");

    ONetF::OnlineUDPSendMsg("127.0.0.1", actions.local_endpoint().port(), "push");
    std::array<char, 20> datagram;
    // Four bytes are "push". The nine of "too early", sent before the link was there, would have
    // been received first.
    EXPECT_EQ(actions.receive(asio::buffer(datagram)), 4u);

    // Setting the status is how the race ends the link; the next step closes the socket without
    // reporting an error.
    ONetF::gOnlineStatus = ONetF::closed;  // the race is over
    ONetF::OnlineStep(0.01f);
    EXPECT_EQ(ONetF::gOnlineError, ONetF::none);
    std::error_code error;
    // Reading from a connection that the other side has closed gives no bytes and an error.
    EXPECT_EQ(server.socket.read_some(asio::buffer(datagram), error), 0u);
    EXPECT_TRUE(error);
}

TEST_F(RaceLink, ReportsALostConnectionAfterTheLastMessagesAreRead) {
    join();
    // The greeting is read first because closing a socket with unread bytes can reset the
    // connection, and the last message could be lost with it.
    server.hear(5);
    server.say("last\x04");
    server.socket.close();
    EXPECT_TRUE(received("last\x04"));
    // As long as text lies unread, even a minute without a connection is not reported.
    for (int second = 0; second < 60; ++second) ONetF::OnlineStep(1);
    EXPECT_EQ(ONetF::gOnlineStatus, ONetF::streaming);
    // Once the text is taken, the loss is reported after more than ten seconds: ten steps leave
    // the link streaming, the eleventh closes it.
    ONetF::gOnlineReceiveStr.clear();
    for (int second = 0; second < 10; ++second) ONetF::OnlineStep(1);
    EXPECT_EQ(ONetF::gOnlineStatus, ONetF::streaming);
    ONetF::OnlineStep(1);
    EXPECT_EQ(ONetF::gOnlineError, ONetF::lost);
    EXPECT_EQ(ONetF::gOnlineStatus, ONetF::closed);
}

}  // namespace
