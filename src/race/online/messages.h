// A race that runs on a race server, as its messages tell it: joining (OR01), the rider's horse (OR02), the countdown
// (OR03), positions (OR04) and the finish (OR05). They fill the race state, RunV, and tell the screens that wait.
#pragma once

#include <string>

namespace ONetProcessF {

void ONetConnect(const std::string& lIPAddress, int lPort, bool lViewer);
void OnlineGateControl();              // sends how late the rider's horse will start
void ONetProcess(float lTimeElapsed);  // one step, in every frame
void OReceiveProcess();                // takes one message
void leaveRace();                      // closes the connection and drops unread messages
bool joinsRace();                      // the game is connected to a race server, or will soon try again

// To be called in every frame after the time at which the race should have started. Gives the race up if its server
// stays silent for too long.
void awaitOverdueStart(float& overdue);  // milliseconds

// Set by the race card on show: loads the race scene once the rider's horse is ready.
inline void (*RaceStart)() = nullptr;

}  // namespace ONetProcessF
