// What the race needs from the floors above it: what kind of race it is, and a few things that the scene does for it.
// Without a scene the hooks do nothing, so a race runs anywhere.
#pragma once

#include <functional>
#include <string>

#include "race/engine/race_state.h"

struct RaceHooks {
    std::function<void()> hideGate = [] {};      // in every tick: the gate goes once the field has left it behind
    std::function<void()> ding = [] {};          // the last seconds before the start
    std::function<void()> releaseField = [] {};  // the start bell; half a second later the gate springs open
    std::function<void()> openGate = [] {};
    std::function<void()> raceOver = [] {};                // silence, before the replay
    std::function<void()> showReplay = [] {};              // every horse and jockey gallops at once, seen from the side
    std::function<void(char)> replayAction = [](char) {};  // a recorded digit: light its button, crack the whip
    std::function<void()> linkLost = [] {};                // tell the player and close the link to the race server
    std::function<void(const std::string& address, int port, const std::string& datagram)> sendAction =
        [](const std::string&, int, const std::string&) {};
};
inline RaceHooks gRaceHooks;

namespace MainF {
enum RacingMode { kZuvaRace = 1, kTimetableRace };
inline int gRacingMode = kZuvaRace;
inline bool gConfirmOnlineDisconnect = false;
inline bool gConfirmOnlineConnectError = false;  // joining failed, and the card is to try again
inline bool gOnlineDataSendCompleted = false;    // a viewer has received the whole race
inline float gOnlineRecDataCount = 0;            // ms since the race server was last heard
inline bool gStartingLearningFinish = false, gSpeedControlLearningFinish = false, gWhipLearningFinish = false;
}  // namespace MainF

namespace ZuvaMainF {
inline bool gZuvaOnlineMode = false, gZuvaSinglePlayMode = false;
inline int gSelectZuvaLevel = 0;
inline std::string gZuvaOnlineIP;
inline int gZuvaOnlineUDPPort = 0;
}  // namespace ZuvaMainF

namespace ZuvaRaceF {
inline Runners<int> gZRD_ResultNo;  // where each runner finished in the historic race
}

namespace RaceF {
inline std::string gRaceIP;
inline int gRaceUDPPort = 0;
}  // namespace RaceF

// Whether the positions come from a race server.
inline bool isOnlineRace() {
    return ZuvaMainF::gZuvaOnlineMode || MainF::gRacingMode == MainF::kTimetableRace;
}
