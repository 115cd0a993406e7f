// A server that says exactly what a test wants.
#pragma once

#include <asio.hpp>
#include <string>

class Listener {
  public:
    int port() { return acceptor.local_endpoint().port(); }
    void accept() { socket = acceptor.accept(); }
    void say(const std::string& text) { asio::write(socket, asio::buffer(text)); }
    std::string hear(std::size_t size) {
        std::string text(size, ' ');
        asio::read(socket, asio::buffer(text));
        return text;
    }

    asio::io_context io;
    // Port 0 leaves the choice of a free port to the system, and port() then tells it. The
    // io_context is declared first because acceptor and socket are built on it.
    asio::ip::tcp::acceptor acceptor{io, asio::ip::tcp::endpoint(asio::ip::address_v4::loopback(), 0)};
    asio::ip::tcp::socket socket{io};
};
