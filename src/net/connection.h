// One connection to a server. A worker thread of its own does everything that can take time, and it touches nothing but
// its connection: one that comes too late changes nothing of a newer one. The main thread only asks and never waits.
#pragma once

#include <array>
#include <memory>
#include <string>

namespace net {

inline constexpr std::size_t mostText = 1 << 20;  // that a server may send without anybody taking it

class Connection {
  public:
    enum State { connecting, open, ended, failed };  // ended: by the server, and what it sent can still be taken

    virtual ~Connection() = default;

    virtual State state() const = 0;
    virtual void send(std::string text) = 0;
    virtual std::string take() = 0;  // what has come since the last time; a byte above 127 comes as "?"
    virtual void sendDatagram(std::string host, int port, std::string text) = 0;  // may get lost without a word
    virtual void close() = 0;
};

// The robot's way to its practice world, in place of the network.
inline std::shared_ptr<Connection> (*shortcut)(int port) = nullptr;

// At most three at a time: a worker that still looks up a server's name cannot be stopped, only left alone.
class Workers {
  public:
    std::shared_ptr<Connection> connect(const std::string& host, int port);  // null: all three still run

  private:
    std::array<std::weak_ptr<Connection>, 3> places;
};

}  // namespace net
