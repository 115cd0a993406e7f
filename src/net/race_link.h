// The connection to a race server, open for a whole race. The rider's actions go out as datagrams beside it.
#pragma once

#include <string>

namespace ONetF {

enum Status { closed = 0, connecting = 1, streaming = 3 };
enum Error { none = 0, notConnected = 1, lost = 2 };

inline int gOnlineStatus = closed;
inline int gOnlineError = none;
inline std::string gOnlineReceiveStr;  // messages that wait to be read; the last one may be incomplete

void OnlineConnect(const std::string& lIPAddress, int lPort, std::string lSendMsg);
void OnlineSendMsg(std::string lSendMsg);  // replaces a message that has not been sent yet
void OnlineUDPSendMsg(const std::string& lIP, int lPort, const std::string& lSendMsg);  // may get lost
void OnlineClose();
void OnlineStep(float seconds);  // once a frame

}  // namespace ONetF
