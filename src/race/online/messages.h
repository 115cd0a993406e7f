// A race that runs on a race server, as its messages tell it: joining (OR01), the rider's horse (OR02), the countdown
// (OR03), positions (OR04) and the finish (OR05). They fill the race state, RunV; the screens see the rest here.
#pragma once

#include <string>

#include "frame/dates.h"
#include "race/engine/race_state.h"
#include "world/runners.h"

namespace ONetProcessF {

void ONetConnect(const std::string& lIPAddress, int lPort, bool lViewer);
void OnlineGateControl();              // the rider's horse leaves the gate
void ONetProcess(float lTimeElapsed);  // one step, in every frame
void OReceiveProcess();                // takes one message
void leaveRace();                      // closes the link and drops what has come over it

// Set by the race card on show: loads the race scene once the rider's horse is ready.
inline void (*RaceStart)() = nullptr;

}  // namespace ONetProcessF

namespace MainF {
inline bool gConfirmOnlineConnectError = false;  // the player is asked whether to join again
}

namespace RaceCardF {
inline bool gConnectOnlineServer = false;  // joined
inline PubF::DateTime gOnlineStartTime;    // on the device's clock
}  // namespace RaceCardF

namespace MainScrF {
inline bool gDirectConnectResult = false;  // the player has just ridden: the result can be asked for at once
}

namespace ZuvaMainF {
inline PubF::DateTime gZuvaOnlineStartTime;
inline int gZuvaMainScreen = 0;
// The online race that the player is registered for; 0 none.
inline int gZuvaOnlineServerNo = 0, gZuvaOnlineLevelNo = 0, gZuvaOnlineUpdateCount = 0;
}  // namespace ZuvaMainF

namespace ZuvaRaceCardF {
inline bool gBackScreen = false;  // the race server has refused: the card leaves
}

namespace ZuvaRaceF {
// Championship points for a place.
inline int gZuvaOnlineChampFirst_AddPoint = 20, gZuvaOnlineChampSecond_AddPoint = 10;
inline int gZuvaOnlineChampThird_AddPoint = 8, gZuvaOnlineChampFourth_AddPoint = 4;
}  // namespace ZuvaRaceF

namespace ZuvaRaceResultF {
inline int gZuvaResult_RunningResult = 0;  // the rider's place
}
