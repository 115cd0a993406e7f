/*
 * Records the closing stretch as text and plays it back, and separately stores and replays the
 * rider's actions. One record covers gRacRunCount ticks, and gRacReplaySpeedCount is 0 on the
 * ticks where one is written or read. The writer notes absolute values once and then changes; the
 * reader takes each change one interval early and spreads the movement over the ticks between.
 * Both sides must handle the fields in the same order and start from ForgetLastRecord, as the text
 * itself has no field names.
 */
#include "race/engine/replay.h"

#include "race/engine/course.h"
#include "race/engine/hooks.h"
#include "race/engine/race_clock.h"
#include "race/engine/tokens.h"
#include "race/engine/whole.h"

namespace {

constexpr int kField = RaceF::gNoofRacingHorse;

template <class Number>
void writeToken(Number value) {
    RunV.gRacReplayStr += PubF::NumToSend(value);
    RunV.gRacReplayStr += '~';
}

// The repeat mark stands alone without "~". lastWritten changes only when a number is written,
// which keeps it equal to what the reader still holds when it meets the mark.
template <class Number>
void writeChange(Number value, float& lastWritten) {
    if (value == static_cast<Number>(lastWritten)) {
        RunV.gRacReplayStr += 'S';
    } else {
        writeToken(value);
        lastWritten = static_cast<float>(value);
    }
}

// Clears the start flag so that the header is written once per race, and sets the count to 0 so
// that the absolute values follow on the same tick.
void writeHeader() {
    RunV.gRacReplayStart = false;
    RunV.gRacReplaySpeedCount = 0;
    RunV.gRacReplayStr = "ST~";
    for (int i = 1; i <= kField; ++i) writeToken(RunV.gRacRunWind[i]);
}

void nextReplayTick() {
    RunV.gRacReplaySpeedCount = (RunV.gRacReplaySpeedCount + 1) % RaceState::gRacRunCount;
}

// Reads a value, or keeps the last one.
void takeValue(float& value) {
    if (!takeRepeatMark(RunV.gRacReplayTempStr)) value = trackNumber(takeToken(RunV.gRacReplayTempStr));
}

// Must take the fields in the order in which StoreReplayStr writes them for a keyframe. A skipped
// token would shift every later value.
void readKeyframe() {
    std::string& text = RunV.gRacReplayTempStr;
    for (int i = 1; i <= kField; ++i) {
        RunV.gRacRunHor[i] = trackNumber(takeToken(text));
        RunV.gRacRunVer[i] = trackNumber(takeToken(text));
        takeToken(text);  // its image: the record that follows is read at once and sets it
        RunV.gRacRunCurSpeed[i] = trackNumber(takeToken(text));
    }
}

// Loads the changes for the coming interval. Image and speed take effect at once, while the two
// positions are only stored here and added bit by bit in getReplayRunningValue.
void readRecord() {
    for (int i = 1; i <= kField; ++i) {
        takeValue(RunV.gRacReplayLastStoreHor[i]);
        takeValue(RunV.gRacReplayLastStoreVer[i]);
        takeValue(RunV.gRacReplayLastStoreImageNo[i]);
        takeValue(RunV.gRacReplayLastStoreCurSpeed[i]);
        RunV.gRacRunImageNo[i] = whole(RunV.gRacReplayLastStoreImageNo[i]);
        RunV.gRacRunCurSpeed[i] += RunV.gRacReplayLastStoreCurSpeed[i];
    }
    // Has to wait until the loop has updated the speeds of the whole field.
    RunV.gRacRunTheFastestHorseNo = RunF::FindTheFastestHorseNo();
}

}  // namespace

namespace RunF {

// Zeroes the memory of both writer and reader. A repeat mark in the first record of changes
// therefore means 0 on both sides.
void ForgetLastRecord() {
    RunV.gRacReplaySpeedCount = 0;
    for (auto* values :
         {&RunV.gRacReplayLastHor, &RunV.gRacReplayLastVer, &RunV.gRacReplayLastCurSpeed, &RunV.gRacReplayLastStoreHor,
          &RunV.gRacReplayLastStoreVer, &RunV.gRacReplayLastStoreImageNo, &RunV.gRacReplayLastStoreCurSpeed})
        *values = {};
}

void StoreReplayStr(const Runners<float>& hor) {
    const auto& order = RunV.gRacRunSortHor;
    // Nothing is recorded until the leader reaches gRacLastDistance[3], so the text covers only
    // the end of the race.
    if (hor[order[1]] < RunV.gRacLastDistance[3]) return;
    const bool keyframe = RunV.gRacReplayStart;
    if (keyframe) writeHeader();
    // Recording stops once the third runner is 100 m past the finish. Positions are in hundredths
    // of a metre: for 1200 m the limit is 130000.
    if (hor[order[3]] >= (RunV.gRacDistance + 100) * 100) return;
    if (RunV.gRacReplaySpeedCount == 0) {
        for (int i = 1; i <= kField; ++i) {
            const float at = hor[i], ver = RunV.gRacRunVer[i], speed = RunV.gRacRunCurSpeed[i];
            const int image = RunV.gRacRunImageNo[i];
            if (keyframe) {
                writeToken(double{at});
                writeToken(ver);
                writeToken(image);
                writeToken(speed);
            } else {
                writeChange(double{at} - RunV.gRacReplayLastHor[i], RunV.gRacReplayLastStoreHor[i]);
                writeChange(ver - RunV.gRacReplayLastVer[i], RunV.gRacReplayLastStoreVer[i]);
                writeChange(image, RunV.gRacReplayLastStoreImageNo[i]);
                writeChange(speed - RunV.gRacReplayLastCurSpeed[i], RunV.gRacReplayLastStoreCurSpeed[i]);
            }
            // Remembered after keyframes and change records alike, so each change is measured from
            // the record just before it.
            RunV.gRacReplayLastHor[i] = at;
            RunV.gRacReplayLastVer[i] = ver;
            RunV.gRacReplayLastCurSpeed[i] = speed;
        }
    }
    nextReplayTick();
}

}  // namespace RunF

namespace MainF {

void ReadyReplay(RaceClock& clock) {
    RunV.gRacControlView = false;
    // Playback eats the text from the front, so it works on a copy and the same race can be shown
    // again.
    RunV.gRacReplayTempStr = RunV.gRacReplayStr;
    RunF::ForgetLastRecord();
    clock.lGateDelateOK = false;
    clock.lRunInterval = 0;
    RunV.gGateOpen = true;
    RunV.gRacCountDown = 5;

    constexpr int kGallop = 8;
    for (int i = 1; i <= kField; ++i) {
        RunV.gRacRunActionLast400[i] = RunV.gRacRunActionEnd[i] = false;
        RunV.gRacRunActionStarting[i] = true;  // the runners are long out of the gate
        RunV.gRacRunActionStatus[i] = 0;
        RunV.gRacRunHorseActionNo[i] = RunV.gRacRunJockeyActionNo[i] = kGallop;
        RunV.gRacRunHorseLastActionNo[i] = RunV.gRacRunJockeyLastActionNo[i] = kGallop;
    }
    gRaceHooks.showReplay();

    RunV.gRacMode = kReplayText;
    RunV.gRacStatus = kRaceRunning;
    // Plays the first tick right away, which reads the header and puts the runners in their
    // recorded places. It relies on the count that ForgetLastRecord set to 0.
    getReplayRunningValue(clock);
}

void getReplayRunningValue(RaceClock& clock) {
    std::string& text = RunV.gRacReplayTempStr;
    const bool keyframe = text.starts_with("ST~");
    if (keyframe) {
        text.erase(0, 3);
        for (int i = 1; i <= kField; ++i) {  // after a race that was just run, a bonus that was earned later stays
            int& bonus = RunV.gRacRunWind[i];
            bonus = std::max(bonus, whole(trackNumber(takeToken(text))));
        }
        RunV.gRacReplaySpeedCount = 0;
    } else {
        for (int i = 1; i <= kField; ++i) {
            // Adds one tick's share of the stored change: with 8 ticks per record, a change of 100
            // moves the runner 12.5 each time. This comes before the next record is read, so the
            // last share of the old interval is not lost.
            RunV.gRacRunHor[i] += PubF::Round(RunV.gRacReplayLastStoreHor[i] / RaceState::gRacRunCount, 1);
            RunV.gRacRunVer[i] += PubF::Round(RunV.gRacReplayLastStoreVer[i] / RaceState::gRacRunCount, 1);
        }
    }
    if (RunV.gRacReplaySpeedCount == 0) {
        // The end is noticed only when a new record is due, after the last interval has been
        // played out. An empty replay text finishes on the first call.
        if (text.empty()) {
            clock.lRacingFinish = true;
            return;
        }
        if (keyframe) readKeyframe();
        readRecord();
    }
    nextReplayTick();
}

// Each entry is the count since the previous entry followed by one digit. If the last entry was at
// 100 and "14" is pressed at 120, the first entry has gap 20 and digit 1, the second gap 0 and
// digit 4.
void PushStoreAction() {
    for (const char digit : RunV.gRacUserActionStore[RunV.gRacUserControlHorse]) {
        RunV.gRacStoreAction.push_back(PubF::CStr(RunV.gRacStoreAction_Count - RunV.gRacStoreAction_LastCount) + digit);
        RunV.gRacStoreAction_LastCount = RunV.gRacStoreAction_Count;
    }
}

void getStoreAction() {
    const auto entries = static_cast<std::int64_t>(RunV.gRacStoreAction.size());
    // One call hands out as many entries as are due, since several can share a moment through a
    // gap of 0.
    while (RunV.gRacStoreAction_Pointer >= 0 && RunV.gRacStoreAction_Pointer < entries) {
        const std::string& entry = RunV.gRacStoreAction[RunV.gRacStoreAction_Pointer];
        const std::string_view gapText = std::string_view(entry).substr(0, entry.empty() ? 0 : entry.size() - 1);
        const std::int64_t gap = PubF::ValInt(gapText);
        // Leaves pointer and sum untouched, so the same entry is tried again on the next call.
        if (RunV.gRacStoreAction_Count < gap + RunV.gRacStoreAction_AccCount) return;
        RunV.gRacStoreAction_AccCount += gap;
        RunV.gRacStoreAction_Pointer += 1;
        // The pointer has already moved on, so an empty entry is skipped without reading its
        // missing last character.
        if (entry.empty()) continue;

        const char digit = entry.back();
        int& pace = RunV.gRacControlPace;
        // In easy mode 1 these two digits move the pace within 1 to 10 and are not added to the
        // runner's actions. Other digits, and other modes, take the last branch.
        if (RunV.gRacEasyControlMode == 1 && digit == '1')
            pace = std::min(pace + 1, 10);
        else if (RunV.gRacEasyControlMode == 1 && digit == '4')
            pace = std::max(pace - 1, 1);
        else
            RunV.gRacUserAction[RunV.gRacUserControlHorse] += digit;
        gRaceHooks.replayAction(digit);
    }
}

}  // namespace MainF
