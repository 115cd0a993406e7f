#include "server.h"

#include <algorithm>
#include <asio.hpp>
#include <chrono>
#include <csignal>
#include <random>

#include "answers.h"
#include "frame/constants.h"
#include "platform/log.h"

namespace practice {

using asio::ip::tcp;

const char* const faultKinds =
    "  drop        carry the request out, lose the answer\n"
    "  silent      never answer\n"
    "  late        answer after five seconds\n"
    "  cut         cut the answer short at any byte\n"
    "  garbage     answer nonsense\n"
    "  wrong-key   answer with another check key\n"
    "  old-time    answer with a time that has passed\n"
    "  huge-count  answer with counts of two thousand million\n";

bool readFault(const std::string& text, Fault& fault) {
    const PubF::Fields parts = PubF::getData2(text + ':', ":");
    fault.kind = PubF::ArrayStr(parts, 0);
    fault.code = PubF::ArrayStr(parts, 1);
    fault.times = parts.size() > 2 ? PubF::ArrayInt(parts, 2) : -1;
    return !fault.kind.empty() && std::string(faultKinds).find("  " + fault.kind + ' ') != std::string::npos;
}

namespace {

constexpr std::size_t longestRequest = 1 << 20;
constexpr auto patience = std::chrono::seconds(60);

std::size_t randomBelow(std::size_t limit) {
    static std::mt19937 source{std::random_device{}()};
    return std::uniform_int_distribution<std::size_t>(0, limit - 1)(source);
}

// Small whole numbers at the start of an answer are counts and cursors.
std::string withHugeCounts(const std::string& data) {
    std::string result = PubF::getLeft(data, PubF::gSep) + PubF::gSep;
    const PubF::Fields fields = PubF::getData2(PubF::getRight(data, PubF::gSep), PubF::gSep);
    for (std::size_t i = 0; i < fields.size(); ++i)
        result += (i < 4 && PubF::isNumber(fields[i]) ? "2000000000" : fields[i]) + PubF::gSep;
    return result;
}

std::string garbage() {
    std::string text(1 + randomBelow(2000), ' ');
    for (char& c : text) c = static_cast<char>(randomBelow(256));
    return text + PubF::gInd;
}

}  // namespace

class Server::Network {
  public:
    explicit Network(Options wanted) : options(std::move(wanted)), world(options.home, options.at), signals(io) {
        cannotServe = world.trouble();
        if (!cannotServe.empty()) return;
        try {
            for (int port = 0; port < 10; ++port) listen(Service::system, options.portBase + port);
            for (Service service = Service::general; service <= Service::message;
                 service = static_cast<Service>(static_cast<int>(service) + 1))
                listen(service, Address{{}, options.portBase}.port(service));
        } catch (const std::system_error& error) {
            cannotServe = "cannot listen on " + options.listen + " from port " + PubF::CStr(options.portBase) +
                          " upward: " + error.code().message();
        }
    }

    void run() {
        signals.add(SIGINT);
        signals.add(SIGTERM);
        signals.async_wait([this](std::error_code error, int) {
            if (!error) io.stop();
        });
        io.run();
    }

    struct Door {
        Service service;
        tcp::acceptor acceptor;
    };

    // One connection carries one request and its answer.
    struct Call {
        Call(tcp::socket socket, Service service)
            : service(service), socket(std::move(socket)), timer(this->socket.get_executor()) {}

        Service service;
        tcp::socket socket;
        asio::steady_timer timer;
        std::string text;
    };

    void listen(Service service, int port) {
        const tcp::endpoint endpoint(asio::ip::make_address(options.listen), static_cast<std::uint16_t>(port));
        doors.push_back(std::make_unique<Door>(Door{service, tcp::acceptor(io, endpoint)}));
        accept(*doors.back());
    }

    void accept(Door& door) {
        door.acceptor.async_accept([this, &door](std::error_code error, tcp::socket socket) {
            if (error == asio::error::operation_aborted) return;
            if (!error) read(std::make_shared<Call>(std::move(socket), door.service));
            accept(door);
        });
    }

    void read(const std::shared_ptr<Call>& call) {
        call->timer.expires_after(patience);
        call->timer.async_wait([call](std::error_code error) {
            if (!error) call->socket.close(error);
        });
        asio::async_read_until(call->socket, asio::dynamic_buffer(call->text, longestRequest), PubF::gInd[0],
                               [this, call](std::error_code error, std::size_t size) {
                                   if (error) return void(call->timer.cancel());
                                   call->text.resize(size - 1);
                                   answerCall(call);
                               });
    }

    void answerCall(const std::shared_ptr<Call>& call) {
        std::error_code error;
        const auto reached = call->socket.local_endpoint(error);
        if (error) return;
        const Address address{reached.address().to_string(), options.portBase};
        Answer made = answer(world, address, call->service, call->text);
        const std::string fault = takeFault(made.code);
        if (fault == "wrong-key") made.checkKey = "Nobody";
        if (fault == "old-time") made.requestTime = "2008/02/27 00:00:00";
        if (fault == "huge-count") made.data = withHugeCounts(made.data);
        call->text = fault == "garbage" ? garbage() : reply(made, world.now());
        if (fault == "cut") call->text.resize(randomBelow(call->text.size()));
        if (fault == "silent") return;  // until the game or our own patience ends it
        if (fault == "drop") return void(call->timer.cancel());
        if (fault != "late") return write(call);
        call->timer.expires_after(std::chrono::seconds(5));
        call->timer.async_wait([this, call](std::error_code) { write(call); });
    }

    void write(const std::shared_ptr<Call>& call) {
        asio::async_write(call->socket, asio::buffer(call->text), [call](std::error_code error, std::size_t) {
            call->timer.cancel();
            call->socket.shutdown(tcp::socket::shutdown_both, error);
        });
    }

    std::string takeFault(const std::string& code) {
        for (Fault& fault : options.faults) {
            if (fault.times == 0 || (!fault.code.empty() && !code.starts_with(fault.code))) continue;
            if (fault.times > 0) --fault.times;
            platform::log(code, "fault: " + fault.kind);
            return fault.kind;
        }
        return {};
    }

    Options options;
    World world;
    asio::io_context io;
    asio::signal_set signals;
    std::vector<std::unique_ptr<Door>> doors;
    std::string cannotServe;
};

Server::Server(Options options) : network(std::make_unique<Network>(std::move(options))) {}
Server::~Server() = default;

const std::string& Server::trouble() const {
    return network->cannotServe;
}
void Server::run() {
    network->run();
}
void Server::poll() {
    network->io.restart();
    network->io.poll();
}
void Server::stop() {
    network->io.stop();
}

}  // namespace practice
