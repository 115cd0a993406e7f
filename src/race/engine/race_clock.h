// The heartbeat of a race: the gate, the ticks of 45 ms, and where each tick comes from - this device's own
// simulation, the race server's positions, or a replay text.
#pragma once

#include <string>

// What the clock keeps while one race scene is open; the scene inherits it.
struct RaceClock {
    float lRunInterval = 0;       // ms since the last tick
    float lRunIntervalFlag = 47;  // ms from that tick to the next
    int lTicks = 0;               // run in this frame
    float lGateDelateCount = 0;   // ms at the gate
    float lRunCountDownFlag = 0;  // ms since the start bell
    int lViewerOtherCount = 1;    // a viewer gets speeds and images with every 8th tick

    bool lGateDelateOK = false;  // the rider has stopped the gate markers, or the start bell has rung
    bool lLast400 = false;       // run on to the home straight at once
    bool lFinishRace = false;    // run the rest at once
    bool lConfirmQuit = false;   // a question is open: the race waits
    bool lRacingFinish = false;  // the scene may end
};

namespace MainF {
void CalHorsePos(RaceClock& clock);  // one frame, RunV.gTimeElapsed ms long

float leaderHor();
float riddenHor();
bool fieldIsRacing();  // from the gate until the last runner has reached the post
bool ridesOnline();
bool slowGateMarkers();  // the race helps its rider at the start

// The first level teaches riding in three lessons. The race waits while one is open.
enum class Lesson { none, starting, speedControl, whip };
Lesson openLesson();

// Three digits of the race server: for how long a bump tilts a runner left and right, and its bonus of the home
// straight.
void ReadBumpsAndBonus(int horse, const std::string& digits);
}  // namespace MainF
