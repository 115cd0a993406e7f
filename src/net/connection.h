// One connection to a server. Its own worker thread does everything that can take time, so the main thread never waits.
// The worker touches nothing but its connection, so a worker that finishes late cannot disturb a newer connection.
#pragma once

#include <array>
#include <memory>
#include <string>

namespace net {

inline constexpr std::size_t mostText = 1 << 20;  // bytes that a server may send before the game takes them

class Connection {
  public:
    enum State { connecting, open, ended, failed };  // ended: by the server, and what it sent can still be taken

    virtual ~Connection() = default;

    virtual State state() const = 0;
    virtual void send(std::string text) = 0;
    virtual std::string take() = 0;  // what has come since the last time; a byte above 127 comes as "?"
    virtual void sendDatagram(std::string host, int port, std::string text) = 0;  // may get lost unnoticed
    virtual void close() = 0;
};

// Set by the robot and by tests: gives connections of their own, without the network.
inline std::shared_ptr<Connection> (*shortcut)(int port) = nullptr;

// At most three workers run at a time. The limit is needed because a worker that is looking up a server's name cannot
// be stopped: it runs on although nobody needs it.
class Workers {
  public:
    std::shared_ptr<Connection> connect(const std::string& host, int port);  // null: no worker can start

  private:
    std::array<std::weak_ptr<Connection>, 3> places;
};

}  // namespace net
