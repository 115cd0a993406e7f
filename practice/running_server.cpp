#include "running_server.h"

#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

#include "request.h"

namespace practice {

RunningServer::RunningServer(Options options) {
    int told[2];
    if (pipe(told) != 0) return;
    process = fork();
    if (process == 0) {
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        // Tests that run at the same time begin with different ports. If a port is taken, the next ones are tried.
        constexpr int places = 800;
        for (int attempt = 0; attempt < places; ++attempt) {
            options.portBase = 10000 + (getpid() + attempt) % places * (Address::ports + 3);
            Server server(options);
            if (!server.trouble().empty()) continue;
            if (write(told[1], &options.portBase, sizeof options.portBase) > 0) server.run();
            break;
        }
        _exit(0);
    }
    close(told[1]);
    if (process < 0 || read(told[0], &port, sizeof port) != sizeof port) port = 0;
    close(told[0]);
}

RunningServer::~RunningServer() {
    if (process <= 0) return;
    kill(process, SIGKILL);
    waitpid(process, nullptr, 0);
}

}  // namespace practice
