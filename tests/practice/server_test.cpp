// The practice servers over real network connections.
#include "server.h"

#include <gtest/gtest.h>
#include <linux/filter.h>
#include <sys/resource.h>

#include <asio.hpp>
#include <chrono>
#include <deque>
#include <filesystem>
#include <thread>

#include "frame/constants.h"
#include "frame/scramble.h"
#include "practice/examples.h"
#include "running_server.h"

namespace {

using namespace practice;
using asio::ip::tcp;
using namespace std::chrono_literals;

// Sends text to a port and returns what comes until the server closes.
std::string exchange(int port, const std::string& text) {
    // The calls on this context block, so it is never run. A server that neither answers nor
    // closes would hold the test here.
    asio::io_context io;
    tcp::socket socket(io);
    // A failed connection gives a text of its own, so a test that expects an empty reply cannot
    // pass just because nobody listens.
    std::error_code error;
    socket.connect({asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(port)}, error);
    if (error) return "no connection";
    // A write error does not end the exchange: the server may close before it has read a long
    // text, and what it sent until then still counts. The end of the stream is also reported
    // through this variable instead of an exception.
    asio::write(socket, asio::buffer(text), error);
    std::string came;
    asio::read(socket, asio::dynamic_buffer(came), error);
    return came;
}

// The login message is the code L01, a separator, the encoded fields and the end mark. The tests
// find KeyKey again as the first field of the decoded reply, and the time two minutes later as the
// second.
std::string serverRequest() {
    return "L01" + std::string(PubF::gSep) +
           PubF::EncodeStr(PubF::fieldList("L01", "ab", "1.55", 2, 2, "cd", "KeyKey", "2026/05/01 10:00:00")) +
           PubF::gInd;
}

// Starts a server of its own for a single request. An empty fault skips readFault and its
// emplace_back, so the server runs without faults. EXPECT is used since ASSERT needs a function
// that returns void.
std::string askServer(const std::string& fault) {
    Options options;
    EXPECT_TRUE(fault.empty() || readFault(fault, options.faults.emplace_back()));
    const RunningServer server(options);
    return exchange(server.portBase(), serverRequest());
}

// Cuts off the end mark, takes what follows the first separator and decodes it. For an empty reply
// the size wraps round, and substr still gives an empty text.
std::string plain(const std::string& reply) {
    return PubF::DecodeStr(PubF::getRight(reply.substr(0, reply.size() - 1), PubF::gSep));
}

TEST(PracticeServer, ListensOnAllTenSystemPorts) {
    const RunningServer server;
    // The second server runs at the same time, which shows that two servers get different ports.
    const RunningServer another;
    ASSERT_NE(server.portBase(), 0);
    ASSERT_NE(server.portBase(), another.portBase());
    for (int port = 0; port < 10; ++port) {
        const std::string reply = exchange(server.portBase() + port, serverRequest());
        ASSERT_TRUE(reply.starts_with("L01\x1fM ") && reply.ends_with('\x04')) << port;
        // The literals are split after \x1f because the hex escape would otherwise swallow the
        // digits that follow it.
        EXPECT_TRUE(
            plain(reply).starts_with("KeyKey\x1f"
                                     "2026/05/01 10:02:00\x1f"));
        EXPECT_TRUE(
            plain(reply).ends_with("\x1f\x1f"
                                   "127.0.0.1\x1f" +
                                   PubF::CStr(server.portBase() + 10) +
                                   "\x1f"
                                   "0\x1f"
                                   "0\x1f"
                                   "0\x1f"));
    }
}

TEST(PracticeServer, MisbehavesOnDemand) {
    Fault fault;
    EXPECT_FALSE(readFault("clever", fault));
    EXPECT_FALSE(readFault("", fault));

    // Empty means that the connection was made and closed without a byte, as exchange names a
    // failed connection differently.
    EXPECT_EQ(askServer("drop"), "");
    EXPECT_FALSE(askServer("cut").ends_with('\x04'));
    EXPECT_FALSE(askServer("garbage").starts_with("L01"));
    EXPECT_TRUE(plain(askServer("wrong-key")).starts_with("Nobody\x1f"));
    EXPECT_TRUE(plain(askServer("old-time"))
                    .starts_with("KeyKey\x1f"
                                 "2008/02/27 "));
    // The first three of the four numbers behind the address become huge, and the last stays 0.
    // The value still fits a 32-bit int, whose limit is 2147483647.
    EXPECT_TRUE(plain(askServer("huge-count"))
                    .ends_with("127.0.0.1\x1f"
                               "2000000000\x1f"
                               "2000000000\x1f"
                               "2000000000\x1f"
                               "0\x1f"));
    // With a code behind it, a fault strikes only messages of that code, so L01 is answered as
    // usual.
    EXPECT_TRUE(plain(askServer("drop:H01")).starts_with("KeyKey"));

    Options options;
    // The third part is how often the fault strikes: two requests get nothing and the third is
    // answered. One server must take all three, so askServer, which starts a new one each time, is
    // no use here.
    ASSERT_TRUE(readFault("drop:L01:2", options.faults.emplace_back()));
    const RunningServer server(options);
    EXPECT_EQ(exchange(server.portBase(), serverRequest()), "");
    EXPECT_EQ(exchange(server.portBase(), serverRequest()), "");
    EXPECT_TRUE(exchange(server.portBase(), serverRequest()).starts_with("L01"));
}

TEST(PracticeServer, CarriesALiveRace) {
    Options options;
    options.at = "2024/01/01 00:07:29";  // a second before a race
    options.home = testing::TempDir() + "/live_world" + std::to_string(::getpid());
    // The entrant is put into the folder before the server starts on it.
    const std::string join = PubF::fieldList("OR01", "ab", "cd", mileEntrantKeptIn(options.home), 0, 0);
    const RunningServer server(options);
    asio::io_context io;
    tcp::socket rider(io);
    const auto port = [&](int number) { return static_cast<std::uint16_t>(server.portBase() + number); };
    rider.connect({asio::ip::address_v4::loopback(), port(19)});
    asio::write(rider, asio::buffer("OR01\x1f" + PubF::EncodeStr(join) + "\x04"));
    std::string came;
    for (const std::string code : {"OR01", "OR02"}) {
        // read_until may take in more than one message. The size counts up to and including the
        // end mark, so the erase below leaves the start of the next message in place.
        const std::size_t size = asio::read_until(rider, asio::dynamic_buffer(came), '\x04');
        EXPECT_EQ(came.substr(0, 5), code + "\x1f");
        came.erase(0, size);
    }
    std::filesystem::remove_all(options.home);
}

TEST(PracticeServer, FreesTheHorseOfARiderWhoseConnectionBroke) {
    Options options;
    options.at = "2024/01/01 00:07:29";
    options.home = testing::TempDir() + "/live_world" + std::to_string(::getpid());
    options.lostLink = 300ms;
    const std::string join = PubF::fieldList("OR01", "ab", "cd", mileEntrantKeptIn(options.home), 0, 0);
    const RunningServer server(options);
    asio::io_context io;
    // A deque keeps references to its sockets valid while it grows, and holds the earlier links
    // open.
    std::deque<tcp::socket> links;
    // Sends the same join message over a new link. An empty field behind the code means that the
    // rider was let in.
    const auto admitted = [&] {
        tcp::socket& link = links.emplace_back(io);
        link.connect({asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(server.portBase() + 19)});
        asio::write(link, asio::buffer("OR01\x1f" + PubF::EncodeStr(join) + "\x04"));
        std::string came;
        asio::read_until(link, asio::dynamic_buffer(came), '\x04');
        return came.starts_with("OR01\x1f\x1f");
    };
    ASSERT_TRUE(admitted());
    EXPECT_FALSE(admitted());

    // The filter keeps 0 bytes of each packet, so the first link goes deaf without telling the
    // server. Closing the socket would announce the end instead.
    sock_filter dropAll = BPF_STMT(BPF_RET, 0);
    const sock_fprog filter{1, &dropAll};
    const int refused = setsockopt(links.front().native_handle(), SOL_SOCKET, SO_ATTACH_FILTER, &filter, sizeof filter);
    // Fifty tries, 200 ms apart, allow about ten seconds. The count reaches 0 only if no try is
    // admitted, and starts at 0 if the filter was refused.
    int tries = refused ? 0 : 50;
    while (tries && !admitted() && --tries) std::this_thread::sleep_for(200ms);
    // The folder goes first, since GTEST_SKIP leaves the test.
    std::filesystem::remove_all(options.home);
    if (refused) GTEST_SKIP() << "This user may not silence a link: run it as root";
    EXPECT_GT(tries, 0);
}

TEST(PracticeServer, ClosesConnectionsThatSendNothing) {
    Options options;
    options.firstWords = 200ms;
    const RunningServer server(options);
    // exchange returns only when the server closes, so coming back at all is part of the proof.
    for (const int port : {0, 19, 20}) EXPECT_EQ(exchange(server.portBase() + port, ""), "") << "it ends the wait";
}

TEST(PracticeServer, AnswersWhileHundredsOfConnectionsSendNothing) {
    rlimit usual{};
    getrlimit(RLIMIT_NOFILE, &usual);
    // The hard limit stays as it was, so the soft one can be raised again afterwards. The low
    // limit holds only while the server starts, as the test needs more than 400 descriptors for
    // its own 500 sockets.
    const rlimit few{400, usual.rlim_max};
    Options options;
    // An hour rules out that the wait for first words closes the oldest link.
    options.firstWords = 1h;
    setrlimit(RLIMIT_NOFILE, &few);
    const RunningServer server(options);
    setrlimit(RLIMIT_NOFILE, &usual);
    asio::io_context io;
    std::deque<tcp::socket> crowd;
    for (int one = 0; one < 500; ++one)
        crowd.emplace_back(io).connect(
            {asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(server.portBase() + 18 + one % 3)});
    char nothing;
    std::error_code error;
    // Waits until the server gives up the oldest connection, which is seen as the end of the
    // stream.
    crowd.front().read_some(asio::buffer(&nothing, 1), error);
    EXPECT_EQ(error, asio::error::eof);
    EXPECT_TRUE(exchange(server.portBase(), serverRequest()).starts_with("L01"));
}

TEST(PracticeServer, SurvivesNonsense) {
    const RunningServer server;
    EXPECT_TRUE(exchange(server.portBase() + 10, "\x04").ends_with('\x04'));
    EXPECT_TRUE(exchange(server.portBase() + 10, "H01\x1fM 123\x04").starts_with("H01\x1fN C"));
    // No end mark ever comes in these three million bytes. The reply is ignored: what counts is
    // that the exchange ends and the next request is answered.
    exchange(server.portBase() + 10, std::string(3'000'000, 'x'));
    EXPECT_TRUE(exchange(server.portBase(), serverRequest()).starts_with("L01"));
}

}  // namespace
