// Sends one request to a server and receives the reply, over a new connection. When gNetStatus is `idle` again, the
// reply or the error is there.
#pragma once

#include <string>

namespace NetF {

enum Status { idle = 0, connecting = 1, receiving = 4 };
enum Error { none = 0, notConnected = 1, notSent = 2, noReply = 3 };

inline int gNetStatus = idle;
inline int gNetError = none;        // of the last exchange
inline std::string gNetReceiveStr;  // the reply as far as it has come, its end mark included

void NetConnect(const std::string& lIPAddress, int lPort, std::string lSendMsg, float lTimeout);  // seconds
void NetClose();
void NetStep(float seconds);  // once a frame

}  // namespace NetF
