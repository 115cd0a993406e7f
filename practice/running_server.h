// A practice server in a process of its own, for tests that run the game against it. It finds free ports by itself and
// ends with the test.
#pragma once

#include <sys/types.h>

#include "server.h"

namespace practice {

class RunningServer {
  public:
    explicit RunningServer(Options options = {});  // this class chooses the port base
    ~RunningServer();
    RunningServer(const RunningServer&) = delete;
    RunningServer& operator=(const RunningServer&) = delete;

    int portBase() const { return port; }  // also the first port of the system server; 0: it does not run

  private:
    pid_t process = -1;
    int port = 0;
};

}  // namespace practice
