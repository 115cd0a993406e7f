// Downloads and files of pictures, from a small server on this machine.
#include "platform/download.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>
#include <thread>

#include "platform/png.h"

namespace platform {
namespace {

// Only a view: the string has to live as long as the result is used. A temporary argument lasts to
// the end of the full expression, which is enough for a call to decode().
std::span<const std::byte> bytes(const std::string& file) {
    return std::as_bytes(std::span(file));
}

// Answers one client after another on a thread of its own, choosing the reply by the path. The
// socket listens before the constructor returns, so a download may start at once.
class Server {
  public:
    Server() {
        listener = socket(AF_INET, SOCK_STREAM, 0);
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(listener, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener, 16);
        // The address was bound with port 0, so the system chose the port and it has to be read
        // back.
        getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
        base = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
        thread = std::thread([this] { run(); });
    }
    ~Server() {
        // The shutdown makes the waiting accept() fail, which ends the loop in run(). The
        // descriptor is closed only after the join, as the thread uses it until then.
        shutdown(listener, SHUT_RDWR);
        thread.join();
        close(listener);
    }
    std::string base;

  private:
    int listener = -1;
    std::thread thread;

    void run() {
        for (int client; (client = accept(listener, nullptr, nullptr)) >= 0; close(client)) {
            char request[2000];
            auto size = recv(client, request, sizeof request, 0);
            // Also covers 0 and -1, before the size is cast to an unsigned type. The continue
            // still closes the client, as that is the loop's own step.
            if (size < 4) continue;  // a download that was dropped
            std::string path(request, std::size_t(size));
            // From "GET /good HTTP/1.1" it cuts the five letters from position 4 to the space at
            // 9.
            path = path.substr(4, path.find(' ', 4) - 4);
            std::string status = "200 OK";
            std::string body;
            if (path == "/good") body = png(20, 10);
            if (path == "/wide") body = png(300, 10);
            if (path == "/text") body = "no picture";
            if (path == "/endless") body = std::string(5 << 20, 'x');
            // A perfect picture under an error status, so only the status can be the reason to
            // refuse it.
            if (path == "/missing") status = "404 Not Found", body = png(20, 10);
            if (path == "/file") status = "302 Found\r\nLocation: file:///etc/hostname";
            if (path == "/moved") status = "302 Found\r\nLocation: /good";
            // No length is given; the end of the connection is the end of the body.
            std::string reply = "HTTP/1.1 " + status + "\r\nConnection: close\r\n\r\n" + body;
            // Without the flag, writing to a client that has gone would end the whole test program
            // with SIGPIPE.
            send(client, reply.data(), reply.size(), MSG_NOSIGNAL);
        }
    }
};

// Waits at most about 5 s. The limit of 2000 pixels lies between the 200 of /good and the 3000 of
// /wide.
Texture fetch(const std::string& address) {
    PictureDownload download(address, 2000);
    for (int i = 0; i < 1000 && !download.finished(); ++i) std::this_thread::sleep_for(std::chrono::milliseconds(5));
    EXPECT_TRUE(download.finished()) << address;
    return download.picture();
}

TEST(PictureDownload, TakesPicturesWithinItsLimits) {
    Server server;
    Texture good = fetch(server.base + "/good");
    ASSERT_TRUE(good);
    EXPECT_EQ(good->width(), 20);
    EXPECT_EQ(good->pixels()[199], (Pixel{10, 200, 30, 255}));
    EXPECT_TRUE(fetch(server.base + "/moved"));
    for (const char* path : {"/wide", "/text", "/endless", "/missing", "/file"}) {
        EXPECT_FALSE(fetch(server.base + path)) << path;
    }
    EXPECT_FALSE(fetch("file:///etc/hostname"));
    EXPECT_FALSE(fetch("nonsense"));
    // Goes out of scope unfinished, and before the server, since locals are destroyed in reverse
    // order. The server's send then fails instead of holding up the join.
    PictureDownload dropped(server.base + "/endless");
    EXPECT_TRUE(PictureDownload().finished());
}

TEST(PictureFile, SizeIsCheckedBeforeThePixels) {
    std::string file = png(20, 10);
    EXPECT_TRUE(Picture::decode(bytes(file), 200));
    EXPECT_FALSE(Picture::decode(bytes(file), 199));
    EXPECT_FALSE(Picture::decode(bytes(file.substr(0, file.size() / 2))));
    // In a PNG the width fills bytes 16 to 19 and the height 20 to 23, highest byte first. Setting
    // the third byte of each gives 65280 + 20 and 65280 + 10.
    file[18] = file[22] = '\xff';  // the file claims to be some 65300 pixels wide and high
    EXPECT_FALSE(Picture::decode(bytes(file)));
    EXPECT_FALSE(Picture::decode({}));
}

TEST(PictureFile, ResizingAveragesNeighbours) {
    Texture picture = Picture::make(4, 2);
    std::span<Pixel> pixels = picture->paint();
    for (std::size_t i = 0; i < pixels.size(); ++i)
        pixels[i] = i % 4 < 2 ? Pixel{200, 0, 0, 255} : Pixel{0, 100, 0, 255};
    // Each new pixel covers a block of two by two in one colour, so the colours stay pure.
    picture->resize(2, 1);
    EXPECT_EQ(picture->width(), 2);
    EXPECT_EQ(picture->pixels()[0], (Pixel{200, 0, 0, 255}));
    picture->resize(3, 1);
    // Of three pixels made from two, the middle one takes half of each: 200 / 2 and 100 / 2.
    EXPECT_EQ(picture->pixels()[1], (Pixel{100, 50, 0, 255}));
}

}  // namespace
}  // namespace platform
