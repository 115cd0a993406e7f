// A rider's action in an online race: one datagram for each, never repeated; the next positions confirm it.
#pragma once

#include <string>

namespace MainF {
void UDPSendActionToServer(const std::string& digit);
}
