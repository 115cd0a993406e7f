/*
 * Runs a TCP connection, with datagrams beside it, on a detached worker thread. The main thread's
 * calls post work to io, which run() carries out, so the sockets and outgoing buffers belong to
 * the worker alone. Received text crosses back under the mutex and the state as an atomic. Workers
 * hands out connections and keeps only weak pointers to them.
 */
#include "net/connection.h"

#include <algorithm>
#include <asio.hpp>
#include <atomic>
#include <cstdint>
#include <mutex>
#include <thread>
#include <utility>

namespace net {

using asio::ip::tcp;
using asio::ip::udp;

namespace {

class OverNetwork : public Connection {
  public:
    OverNetwork(std::string host, int port) : host(std::move(host)), port(port) {}

    State state() const override { return now; }

    void send(std::string text) override {
        asio::post(io, [this, text = std::move(text)] {
            outbox += text;
            write();
        });
    }

    std::string take() override {
        const std::lock_guard lock(mutex);
        // Reading had paused at mostText. Posting it lets the worker, which owns the socket,
        // resume.
        if (std::exchange(full, false)) asio::post(io, [this] { read(); });
        return std::exchange(received, {});
    }

    void sendDatagram(std::string toHost, int toPort, std::string text) override {
        asio::post(io, [this, toHost = std::move(toHost), toPort, text = std::move(text)] {
            writeDatagram(toHost, toPort, text);
        });
    }

    void close() override { io.stop(); }

    // The worker thread.
    void run() {
        std::error_code error;
        const auto servers = tcp::resolver(io).resolve(host, std::to_string(port), error);
        if (error) return end(failed);
        asio::async_connect(socket, servers, [this](std::error_code error, const tcp::endpoint&) {
            if (error) return end(failed);
            now = open;
            read();
        });
        // Handlers run here until end() or close() stops io.
        io.run();  // returns at once when the connection was closed meanwhile
        socket.close(error);
        datagrams.close(error);
    }

  private:
    void end(State how) {
        now = how;
        io.stop();
    }

    void read() {
        socket.async_read_some(asio::buffer(buffer), [this](std::error_code error, std::size_t size) {
            // Earlier text is already in received when the state changes, so reading the state
            // before take() misses nothing.
            if (error) return end(error == asio::error::eof ? ended : failed);
            std::replace_if(
                buffer.begin(), buffer.begin() + size, [](char c) { return static_cast<unsigned char>(c) > 127; }, '?');
            const std::lock_guard lock(mutex);
            received.append(buffer.data(), size);
            // Checked after appending, so the text can exceed mostText by up to 1023 bytes.
            full = received.size() >= mostText;
            if (!full) read();
        });
    }

    void write() {
        // One write at a time, because asio reads from leaving until it completes. If "B" and "C"
        // are sent while "A" is leaving, they go out together as "BC".
        if (!leaving.empty() || outbox.empty()) return;
        leaving = std::exchange(outbox, {});
        asio::async_write(socket, asio::buffer(leaving), [this](std::error_code error, std::size_t) {
            if (error) return end(failed);
            leaving.clear();
            write();
        });
    }

    void writeDatagram(const std::string& toHost, int toPort, const std::string& text) {
        std::error_code error;
        const tcp::endpoint peer = socket.remote_endpoint(error);
        if (error) return;
        // The receiver is kept while host and port stay the same. A failed lookup leaves the
        // socket closed, so the next datagram tries again.
        if (!datagrams.is_open() || toHost != datagramHost || toPort != datagramPort) {
            datagramHost = toHost;
            datagramPort = toPort;
            datagrams.close(error);
            receiver = udp::endpoint(peer.address(), static_cast<std::uint16_t>(toPort));
            // For the connection's own host, the address already connected to serves without a
            // lookup.
            if (toHost != host) {
                const auto found = udp::resolver(io).resolve(toHost, std::to_string(toPort), error);
                if (error) return;
                receiver = *found.begin();
            }
            datagrams.open(receiver.protocol(), error);
        }
        datagrams.send_to(asio::buffer(text), receiver, 0, error);
    }

    const std::string host;
    const int port;
    asio::io_context io;
    // Keeps run() from returning while reading is paused and nothing else is pending.
    asio::executor_work_guard<asio::io_context::executor_type> staysUntilEnd = asio::make_work_guard(io);
    tcp::socket socket{io};
    std::array<char, 1024> buffer;
    std::string outbox, leaving;
    udp::socket datagrams{io};
    std::string datagramHost;
    int datagramPort = 0;
    udp::endpoint receiver;
    std::atomic<State> now = connecting;

    std::mutex mutex;  // for what both threads use
    std::string received;
    bool full = false;  // reading waits until somebody takes the text
};

}  // namespace

std::shared_ptr<Connection> Workers::connect(const std::string& host, int port) {
    if (shortcut) return shortcut(port);
    for (std::weak_ptr<Connection>& place : places) {
        // A place is free again only when both the worker and the caller have dropped their
        // pointers.
        if (!place.expired()) continue;
        const auto connection = std::make_shared<OverNetwork>(host, port);
        try {
            // The thread's own copy of the pointer keeps the connection alive until run() returns,
            // even if the caller lets go earlier.
            std::thread([connection] { connection->run(); }).detach();
        } catch (const std::system_error&) {
            return nullptr;
        }
        place = connection;
        return connection;
    }
    return nullptr;
}

}  // namespace net
