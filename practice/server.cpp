/*
 * Answers the game's requests, optional web pages and live races over TCP, and takes riders'
 * actions over UDP. The constructor opens the ports or leaves a reason in trouble(), which callers
 * must check before run(). All handlers run on the thread that calls run(), so they share the
 * world and the race server without locks. A request goes from accept through read and answerCall
 * to write, while a race connection loops in hear and sends from a queue. Pending handlers own
 * their connection: when the last one ends, the socket closes.
 */
#include "server.h"

#include <netinet/tcp.h>

#include <array>
#include <asio.hpp>
#include <chrono>
#include <csignal>
#include <deque>
#include <random>

#include "answers.h"
#include "frame/constants.h"
#include "platform/log.h"
#include "players.h"
#include "race_server.h"
#include "web.h"

namespace practice {

using asio::ip::tcp;
using asio::ip::udp;

// readFault searches this text too, so the two spaces before a kind and the space after it must
// stay.
const char* const faultKinds =
    "  drop        carry the request out, lose the answer\n"
    "  silent      never answer\n"
    "  late        answer after five seconds\n"
    "  cut         cut the answer short at any byte\n"
    "  garbage     answer nonsense\n"
    "  wrong-key   answer with another check key\n"
    "  old-time    answer with a time that has passed\n"
    "  huge-count  answer with counts of two thousand million\n";

// The text has the form kind:code:times, and the last two may be missing. "late:ab:2" delays the
// first two answers whose code begins with ab. Without a number, times is -1, which takeFault
// never counts down. The fault is filled in before the kind is checked, so a caller must not use
// it after false.
bool readFault(const std::string& text, Fault& fault) {
    const PubF::Fields parts = PubF::getData2(text + ':', ":");
    fault.kind = PubF::ArrayStr(parts, 0);
    fault.code = PubF::ArrayStr(parts, 1);
    fault.times = parts.size() > 2 ? PubF::ArrayInt(parts, 2) : -1;
    return !fault.kind.empty() && std::string(faultKinds).find("  " + fault.kind + ' ') != std::string::npos;
}

namespace {

// When a buffer reaches its limit without an end mark, asio reports an error, and the connection
// is dropped like one that failed.
constexpr std::size_t longestRequest = 1 << 20;
constexpr std::size_t longestRaceMessage = 4096;
constexpr auto patience = std::chrono::seconds(60);
constexpr std::size_t mostSilent = 256;  // a process may open some thousand files, and needs one to save the world

// The result is 0 to limit - 1. The limit must be at least 1, because 0 - 1 wraps round to the
// largest number.
std::size_t randomBelow(std::size_t limit) {
    static std::mt19937 source{std::random_device{}()};
    return std::uniform_int_distribution<std::size_t>(0, limit - 1)(source);
}

// Makes the numbers at the start of an answer huge: they are mostly counts and cursors.
std::string withHugeCounts(const std::string& data) {
    // The part before the first separator stays as it is, and only the next four fields are
    // candidates. With | as the separator, "ok|3|x|7|2|9|" keeps ok, x and 9, while 3, 7 and 2
    // become huge.
    std::string result = PubF::getLeft(data, PubF::gSep) + PubF::gSep;
    const PubF::Fields fields = PubF::getData2(PubF::getRight(data, PubF::gSep), PubF::gSep);
    for (std::size_t i = 0; i < fields.size(); ++i)
        result += (i < 4 && PubF::isNumber(fields[i]) ? "2000000000" : fields[i]) + PubF::gSep;
    return result;
}

// The end mark is added so that the reader gets a finished message and has to make sense of it. A
// random byte may equal the mark and end it earlier.
std::string garbage() {
    std::string text(1 + randomBelow(2000), ' ');
    for (char& c : text) c = static_cast<char>(randomBelow(256));
    return text + PubF::gInd;
}

}  // namespace

class Server::Network {
  public:
    explicit Network(Options wanted)
        : options(std::move(wanted)),
          world(options.home, options.at),
          raceServer(world),
          signals(io),
          raceTimer(io),
          actions(io) {
        // With a world in trouble no port is opened.
        cannotServe = world.trouble();
        if (!cannotServe.empty()) return;
        try {
            const Address ports{{}, options.portBase};
            for (int port = 0; port < 10; ++port) listen(Service::system, options.portBase + port);
            // The loop counts through the enum, so the services from general to message must keep
            // consecutive values.
            for (Service service = Service::general; service <= Service::message;
                 service = static_cast<Service>(static_cast<int>(service) + 1))
                listen(service, ports.port(service));
            openRaceServer(ports);
            if (options.promo) openWeb(ports);
        } catch (const std::system_error& error) {
            cannotServe = "cannot listen on " + options.listen + " from port " + PubF::CStr(options.portBase) +
                          " upward: " + error.code().message() + ". The setting first_port names other ports";
            return;
        }
        // Saving at the start shows at once whether the home can be written. It comes after the
        // ports, so a server that could not open them does not get as far as this save.
        if (options.veteran ? !introduceVeteran(world) : !world.save())
            cannotServe = "cannot save the world in " + options.home;
    }

    void run() {
        signals.add(SIGINT);
        signals.add(SIGTERM);
        signals.async_wait([this](std::error_code error, int) {
            if (!error) io.stop();
        });
        // This blocks until a signal stops it. The world is saved afterwards, when no handler can
        // be changing it any more.
        io.run();
        world.saveWithClock();
    }

    // A connection, which is closed when its time is up.
    struct Connection {
        // The parameter has been moved from by the time the timer is made, so the timer takes its
        // executor from the member. The socket must therefore stay declared before the timer.
        explicit Connection(tcp::socket socket) : socket(std::move(socket)), timer(this->socket.get_executor()) {}

        tcp::socket socket;
        asio::steady_timer timer;
        bool spoken = false;
    };

    static void limitTime(const std::shared_ptr<Connection>& connection, std::chrono::milliseconds time) {
        // A new time cancels the previous wait, whose handler then gets an error and closes
        // nothing, so only the latest limit counts. The waiting handler also keeps the connection
        // alive, which is why code that is done with a connection cancels its timer.
        connection->timer.expires_after(time);
        connection->timer.async_wait([connection](std::error_code error) {
            if (!error) connection->socket.close(error);
        });
    }

    // Gives a new connection some time for its first message. If too many connections are silent, the oldest is closed.
    void awaitWords(const std::shared_ptr<Connection>& connection) {
        limitTime(connection, options.firstWords);
        // The list holds weak pointers, so it keeps no connection open. After this line it names
        // only living connections that have not spoken.
        std::erase_if(silent, [](const std::weak_ptr<Connection>& one) { return one.expired() || one.lock()->spoken; });
        silent.push_back(connection);
        if (silent.size() <= mostSilent) return;
        std::error_code error;
        // The front was found alive just above, so lock() gives a connection. Closing it makes its
        // pending read fail, and that handler releases the rest.
        silent.front().lock()->socket.close(error);
        silent.pop_front();
    }

    struct Door {
        tcp::acceptor acceptor;
        asio::steady_timer rest;
        std::function<void(tcp::socket)> welcome;
    };

    // Opens a port, and hands its connections to `welcome`.
    void listen(int port, std::function<void(tcp::socket)> welcome) {
        const tcp::endpoint endpoint(asio::ip::make_address(options.listen), static_cast<std::uint16_t>(port));
        // Handlers keep a reference to their door while the vector grows, so each door has its own
        // place on the heap. The acceptor throws if the port cannot be opened, and the constructor
        // of Network turns that into cannotServe.
        doors.push_back(
            std::make_unique<Door>(Door{tcp::acceptor(io, endpoint), asio::steady_timer(io), std::move(welcome)}));
        accept(*doors.back());
    }

    void accept(Door& door) {
        door.acceptor.async_accept([this, &door](std::error_code error, tcp::socket socket) {
            // Aborted means that the acceptor is closed, so the door must not be touched again.
            if (error == asio::error::operation_aborted) return;
            if (!error) {
                door.welcome(std::move(socket));
                return accept(door);
            }
            door.rest.expires_after(std::chrono::milliseconds(100));  // out of files: a new try at once would fail, too
            door.rest.async_wait([this, &door](std::error_code) { accept(door); });
        });
    }

    // ---- Requests

    // One connection carries one request and its answer.
    struct Call : Connection {
        Call(tcp::socket socket, Service service) : Connection(std::move(socket)), service(service) {}

        Service service;
        // Holds the request first and the answer later. It must not change while it is being read
        // into or written from.
        std::string text;
    };

    void listen(Service service, int port) {
        listen(port, [this, service](tcp::socket socket) { read(std::make_shared<Call>(std::move(socket), service)); });
    }

    void read(const std::shared_ptr<Call>& call) {
        awaitWords(call);
        asio::async_read_until(call->socket, asio::dynamic_buffer(call->text, longestRequest), PubF::gInd[0],
                               [this, call](std::error_code error, std::size_t size) {
                                   if (error) return void(call->timer.cancel());
                                   // asio may have read past the end mark, and size counts up to
                                   // and including it. This drops the mark and whatever follows.
                                   call->text.resize(size - 1);
                                   answerCall(call);
                               });
    }

    void answerCall(const std::shared_ptr<Call>& call) {
        call->spoken = true;
        std::error_code error;
        const auto reached = call->socket.local_endpoint(error);
        if (error) return;
        // The first words have arrived, so the short limit gives way to a full minute for sending
        // the answer.
        limitTime(call, patience);
        const Address address{reached.address().to_string(), options.portBase, options.promo};
        // The request is carried out before a fault is chosen, because faults are matched by the
        // answer's code. Even a dropped or silent answer has changed the world if the request does
        // so.
        Answer made = answer(world, address, call->service, call->text);
        const std::string fault = takeFault(made.code);
        if (fault == "wrong-key") made.checkKey = "Nobody";
        if (fault == "old-time") made.requestTime = "2008/02/27 00:00:00";
        if (fault == "huge-count") made.data = withHugeCounts(made.data);
        call->text = fault == "garbage" ? garbage() : reply(made, world.now());
        // The new length is at most one less than the old, so at least the last byte is missing.
        if (fault == "cut") call->text.resize(randomBelow(call->text.size()));
        if (fault == "silent") return;  // the connection stays open until the game closes it or its time is up
        // Cancelling the timer releases the last holder of the call, and the socket closes without
        // a byte sent.
        if (fault == "drop") return void(call->timer.cancel());
        if (fault != "late") return write(call);
        call->timer.expires_after(std::chrono::seconds(5));
        call->timer.async_wait([this, call](std::error_code) { write(call); });
    }

    void write(const std::shared_ptr<Call>& call) {
        asio::async_write(call->socket, asio::buffer(call->text), [call](std::error_code error, std::size_t) {
            // Without this the timer would hold the finished call until its time is up.
            call->timer.cancel();
            call->socket.shutdown(tcp::socket::shutdown_both, error);
        });
    }

    void openWeb(const Address& ports) {
        listen(ports.web(), [this](tcp::socket socket) {
            // The service only fills the constructor; webAnswer does not receive it. The read ends
            // at the blank line after the request's head, and a body is not waited for.
            const auto call = std::make_shared<Call>(std::move(socket), Service::general);
            awaitWords(call);
            asio::async_read_until(call->socket, asio::dynamic_buffer(call->text, longestRequest), "\r\n\r\n",
                                   [this, call](std::error_code error, std::size_t) {
                                       if (error) return void(call->timer.cancel());
                                       call->text = webAnswer(call->text);
                                       write(call);
                                   });
        });
    }

    // The first fault in the list that fits is used. An empty code fits every answer, otherwise
    // the start of the code must match. With times 2 it fires twice, stands at 0 and is passed
    // over, so a later fault gets its turn. An empty result means no fault.
    std::string takeFault(const std::string& code) {
        for (Fault& fault : options.faults) {
            if (fault.times == 0 || (!fault.code.empty() && !code.starts_with(fault.code))) continue;
            if (fault.times > 0) --fault.times;
            platform::log(code, "fault: " + fault.kind);
            return fault.kind;
        }
        return {};
    }

    // ---- The live race: a connection stays open for the whole race, riders' actions come as datagrams

    struct Visitor : Connection {
        Visitor(tcp::socket socket, bool rider) : Connection(std::move(socket)), rider(rider) {}

        bool rider;
        std::string received;
        std::deque<std::string> toSend;
        std::shared_ptr<Guest> guest = std::make_shared<Guest>();
    };

    void openRaceServer(const Address& ports) {
        for (const int door : {ports.raceRiders(), ports.onlineRiders(), ports.raceViewers()}) {
            listen(door, [this, ports, door](tcp::socket socket) {
                auto visitor = std::make_shared<Visitor>(std::move(socket), door != ports.raceViewers());
                visitor->guest->online = door == ports.onlineRiders();
                // The visitor owns the guest, and the guest owns this function. A shared pointer
                // here would close the circle, and neither would ever be freed.
                visitor->guest->send = [this, link = std::weak_ptr(visitor)](const std::string& message) {
                    if (const auto there = link.lock()) send(there, message);
                };
                watchLink(visitor->socket);
                awaitWords(visitor);
                hear(visitor);
            });
        }
        const udp::endpoint endpoint(asio::ip::make_address(options.listen),
                                     static_cast<std::uint16_t>(ports.riderActions()));
        actions.open(endpoint.protocol());
        actions.bind(endpoint);
        hearActions();
        stepRace();
    }

    // A rider's network may fail without closing the connection. The server must notice this soon: until then no jockey
    // takes the horse over, and the rider cannot come back to it.
    void watchLink(tcp::socket& socket) const {
        const auto set = [&](int level, int name, int value) {
            setsockopt(socket.native_handle(), level, name, &value, sizeof value);
        };
        set(SOL_SOCKET, SO_KEEPALIVE, 1);
        // An idle link is probed every second. The user timeout, which the system counts in
        // milliseconds, limits how long data or probes may stay unanswered. After that the pending
        // read fails, and hear calls part.
        for (const int pause : {TCP_KEEPIDLE, TCP_KEEPINTVL}) set(IPPROTO_TCP, pause, 1);  // seconds
        set(IPPROTO_TCP, TCP_USER_TIMEOUT, static_cast<int>(options.lostLink.count()));
    }

    void hear(const std::shared_ptr<Visitor>& visitor) {
        asio::async_read_until(visitor->socket, asio::dynamic_buffer(visitor->received, longestRaceMessage),
                               PubF::gInd[0], [this, visitor](std::error_code error, std::size_t size) {
                                   if (error) return part(*visitor);
                                   const std::string message = visitor->received.substr(0, size - 1);
                                   // Only this message is removed. What asio has read beyond it is
                                   // the start of the next one, which the next call to hear finds
                                   // in the buffer.
                                   visitor->received.erase(0, size);
                                   raceServer.receive(visitor->guest, visitor->rider, message);
                                   hear(visitor);
                               });
    }

    // A failed read and a failed write can each lead here for the same visitor, so the race server
    // must bear a second leave for one guest.
    void part(Visitor& visitor) {
        visitor.timer.cancel();
        raceServer.leave(visitor.guest);
    }

    // A visitor who has joined a race need not send anything. Every message to him gives his connection new time.
    void send(const std::shared_ptr<Visitor>& visitor, const std::string& message) {
        // A visitor who has not joined still counts as silent, even if he has sent something, and
        // keeps his first time limit.
        visitor->spoken = visitor->guest->joined;
        if (visitor->spoken) limitTime(visitor, patience);
        visitor->toSend.push_back(message);
        // More than one entry means that a write is under way, and its handler will send the rest.
        // Two writes at once could mix their bytes.
        if (visitor->toSend.size() == 1) sendNext(visitor);
    }

    void sendNext(const std::shared_ptr<Visitor>& visitor) {
        asio::async_write(visitor->socket, asio::buffer(visitor->toSend.front()),
                          [this, visitor](std::error_code error, std::size_t) {
                              if (error) return part(*visitor);
                              // The front is removed only now, because asio reads from it during
                              // the write. After an error it stays, so later messages queue up
                              // without starting another write.
                              visitor->toSend.pop_front();
                              if (!visitor->toSend.empty()) sendNext(visitor);
                          });
    }

    void hearActions() {
        actions.async_receive(asio::buffer(datagram), [this](std::error_code error, std::size_t size) {
            if (error == asio::error::operation_aborted) return;
            // The bytes are copied before the next receive, which uses the same buffer again.
            // Other errors are passed over, so one failed receive does not end the listening.
            if (!error) raceServer.receiveAction(std::string(datagram.data(), size));
            hearActions();
        });
    }

    void stepRace() {
        raceServer.step();
        // The pause begins after the step, so there are at most about 66 steps a second, and fewer
        // when steps take long.
        raceTimer.expires_after(std::chrono::milliseconds(15));
        raceTimer.async_wait([this](std::error_code error) {
            if (!error) stepRace();
        });
    }

    // The order of these members matters. The world is built from the options and the race server
    // from the world. Timers, sockets and doors stand after io, so that they are destroyed before
    // it.
    Options options;
    World world;
    RaceServer raceServer;
    asio::io_context io;
    asio::signal_set signals;
    asio::steady_timer raceTimer;
    udp::socket actions;
    std::array<char, 512> datagram{};
    std::vector<std::unique_ptr<Door>> doors;
    std::deque<std::weak_ptr<Connection>> silent;
    std::string cannotServe;
};

Server::Server(Options options) : network(std::make_unique<Network>(std::move(options))) {}
// Defined here because the unique pointer can delete Network only where that class is complete.
Server::~Server() = default;

const std::string& Server::trouble() const {
    return network->cannotServe;
}
std::string Server::notice() const {
    return network->world.notice();
}
void Server::run() {
    network->run();
}

}  // namespace practice
