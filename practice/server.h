// The practice servers on the network: all of them in one process, on one thread.
#pragma once

#include <chrono>
#include <memory>
#include <string>
#include <vector>

namespace practice {

// Answers go wrong on purpose, to test the game: "late", "late:H01" for one request, "late:H01:2" for its next two
// answers only.
struct Fault {
    std::string kind;
    std::string code;
    int times = -1;
};
bool readFault(const std::string& text, Fault& fault);  // false: no such kind
extern const char* const faultKinds;                    // one line each, for the help text

struct Options {
    std::string home;  // the world's folder; empty: the world is not saved
    std::string at;    // the servers' clock at the start; empty: see World
    std::string listen = "127.0.0.1";
    int portBase = 9000;
    bool veteran = false;                          // see introduceVeteran()
    bool promo = false;                            // serves pictures over http, and names one in the login
    std::chrono::milliseconds firstWords{10'000};  // without a message by then, a connection is closed
    std::chrono::milliseconds lostLink{10'000};    // when a rider's connection counts as lost, as in the game
    std::vector<Fault> faults;
};

class Server {
  public:
    explicit Server(Options options);
    ~Server();

    const std::string& trouble() const;  // why the server cannot run; empty: it can
    std::string notice() const;          // what happened to the world's file; empty: nothing
    void run();                          // returns when the process is told to end

  private:
    class Network;
    std::unique_ptr<Network> network;
};

}  // namespace practice
