// The practice servers on the network: all of them in one process, on one thread.
#pragma once

#include <chrono>
#include <memory>
#include <string>
#include <vector>

namespace practice {

// Misbehaves on purpose: "late", "late:H01" for one request, "late:H01:2" for its next two answers only.
struct Fault {
    std::string kind;
    std::string code;
    int times = -1;
};
bool readFault(const std::string& text, Fault& fault);  // false: no such kind
extern const char* const faultKinds;                    // one line each, for the help text

struct Options {
    std::string home;  // folder of the world, empty: it is forgotten in the end
    std::string at;    // the servers' clock at the start, empty: the device's
    std::string listen = "127.0.0.1";
    int portBase = 9000;
    bool veteran = false;                          // adds one, unless the world has him, and says how he logs in
    bool promo = false;                            // http is served, and the login names a picture there
    std::chrono::milliseconds firstWords{10'000};  // who has not spoken by then is sent away
    std::chrono::milliseconds lostLink{10'000};    // as long as the game itself waits for a race server
    std::vector<Fault> faults;
};

class Server {
  public:
    explicit Server(Options options);
    ~Server();

    const std::string& trouble() const;  // why it cannot serve, empty: it does
    std::string notice() const;          // what befell the world's file
    void run();                          // until a signal to end

  private:
    class Network;
    std::unique_ptr<Network> network;
};

}  // namespace practice
