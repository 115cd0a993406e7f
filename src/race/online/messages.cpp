/*
 * Joins a player to an online race and applies what the race server sends. ONetProcess drives it:
 * it steps the link, then shows the connecting box, deals with a closed link, or lets
 * OReceiveProcess take one message from the received text. A table leads from the message's code
 * to a function that writes its fields into RunV and the screens' flags. The joining state links
 * the calls: ONetConnect starts it, the server's first reply settles it, and linkClosed plans new
 * tries from it. A rider gets current values and a viewer gets texts to play back, so many steps
 * depend on gRacUserControlHorse, which is 0 for a viewer.
 */
#include "race/online/messages.h"

#include <algorithm>
#include <exception>

#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/random.h"
#include "frame/scramble.h"
#include "frame/session.h"
#include "net/connecting_box.h"
#include "net/race_link.h"
#include "platform/log.h"
#include "race/calendar/all_rankings.h"
#include "race/card/card.h"
#include "race/engine/course.h"
#include "race/engine/hooks.h"
#include "race/engine/race_clock.h"
#include "race/engine/tokens.h"
#include "stable/horse_result.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/player_record.h"
#include "world/race_events.h"
#include "world/runners.h"
#include "zuva/championship.h"
#include "zuva/hub.h"
#include "zuva/race_card.h"
#include "zuva/race_result.h"

namespace ONetProcessF {
namespace {

using PubF::ArrayInt;
using PubF::ArrayStr;
using PubF::Fields;

constexpr float boxDelay = 2000;      // milliseconds of connecting before the box appears
constexpr float answerLimit = 10000;  // milliseconds that a race server has to answer a player who joins
constexpr std::size_t longest = 1e5;  // characters of positions that may wait for one runner: more than any race has
constexpr int ticksInMessage = 8;
// How much earlier a win makes gHeartDate.
constexpr auto heart = std::chrono::minutes(30);

bool zuvaRace() {
    return MainF::gRacingMode == MainF::kZuvaRace;
}

MsgBoxF::Question news;  // about the connection

// How the player joins a race. When a rider has lost his connection, the race server refuses a new one until it has
// noticed the loss. Also, a network that fails may soon work again. So the game tries again by itself until the race
// must have begun.
constexpr PubF::DateTime never = PubF::DateTime::max();
// The defaults mean that no join is under way: nothing to wait for and no try planned. leaveRace
// goes back to them.
struct {
    bool rider = false;
    bool answered = true;  // the race server has replied to the player who joins
    float time = 0;        // milliseconds of connecting, then of waiting for the answer
    bool asksPlayer = false;
    PubF::DateTime nextTry = never;
} joining;

// Returns false if it is too late.
bool tryAgainSoon() {
    constexpr std::chrono::seconds pause{2}, latestStart{20};  // a race may begin this much later than planned
    const PubF::DateTime start = zuvaRace() ? ZuvaMainF::gZuvaOnlinePlannedStart : RaceCardF::gOnlineStartTime;
    // A refusal 19 seconds after the start still plans a try for second 21; at second 20 or later
    // there is none.
    joining.nextTry = platform::now() < start + latestStart ? platform::now() + pause : never;
    return joining.nextTry != never;
}

void askToTryAgain() {
    // The automatic tries go on while the question is open, and each failure comes here again, so
    // a second question must not be put on top of the first.
    if (std::exchange(joining.asksPlayer, true)) return;
    news.ask(TxtF::getMsg("ZuvaRace_OnlineRaceConnectFalse"), [](bool again) {
        joining.asksPlayer = false;
        // A yes makes the next try due at once, and linkClosed acts on it. A no also drops a try
        // that was already planned.
        joining.nextTry = again ? platform::now() : never;
        if (again) return;
        ONetF::OnlineClose();                               // a try may be under way
        if (zuvaRace()) ZuvaRaceCardF::gBackScreen = true;  // this card has no back button then
    });
}

void tell(std::string_view message) {
    news.tell(TxtF::getMsg(message), [] {});
}

void linkLost() {
    MainF::gConfirmOnlineDisconnect = true;
    tell("ZuvaRace_OnlineConnectError");
}

void giveUpRace() {
    linkLost();
    ONetF::OnlineClose();
}

void linkClosed() {
    // The error is taken and reset in one step, so that each failure is handled once although this
    // runs again while the link stays closed.
    const int error = std::exchange(ONetF::gOnlineError, ONetF::none);
    // A loss after the server's reply ends the race for the player. A loss before it is only a
    // failed try to join, like the other errors, and leads to a new one.
    if (error == ONetF::lost && joining.answered) {
        linkLost();
    } else if (error != ONetF::none) {
        tryAgainSoon();
        askToTryAgain();
    }
    // With nextTry at never this returns each time, so an idle closed link does nothing. When a
    // try is due, nextTry is reset first, so the flag is raised once for each try.
    if (platform::now() < joining.nextTry) return;
    joining.nextTry = never;
    MainF::gConfirmOnlineConnectError = true;
}

float number(const Fields& fields, int field) {
    return trackNumber(ArrayStr(fields, field));
}

// The code appears twice: readable in front of the separator, and again as the first field of the
// encoded list. gInd marks the end, which is also what OReceiveProcess looks for in received text.
template <class... Values>
std::string message(const std::string& code, const Values&... values) {
    return code + PubF::gSep + PubF::EncodeStr(PubF::fieldList(code, values...)) + PubF::gInd;
}

// A piece that would pass the limit is left out whole, so this never cuts a number in two.
void append(std::string& text, const std::string& more) {
    if (text.size() + more.size() <= longest) text += more;
}

void Result_ClientConnect(const Fields& fields) {
    if (joining.asksPlayer) news.withdraw();
    // Any reply counts as the answer, so this sets answered back to true and drops a planned try.
    // The question has to be withdrawn before, because asksPlayer is lost here.
    joining = {.rider = joining.rider};
    if (ArrayStr(fields, 0) == "E") {
        const int reason = ArrayInt(fields, 1);
        if (reason != 1 && reason != 2) return;
        ONetF::gOnlineStatus = ONetF::closed;
        // The link is now closed without an error, so linkClosed asks the player nothing and just
        // waits for nextTry. The player is told of the refusal only when it is too late for
        // another try, or when he is a viewer.
        if (joining.rider && tryAgainSoon()) return;
        if (zuvaRace()) {
            ZuvaMainF::gZuvaMainScreen = ZuvaMainF::mapScreen;
            ZuvaRaceCardF::gBackScreen = true;
        }
        tell(reason == 1 ? "ZuvaRace_OnlineRaceFinish" : "ZuvaRace_OnlineRaceStart");
        return;
    }
    if (!ArrayStr(fields, 0).empty()) return;
    // The server sends the seconds that are left, which avoids comparing its clock with this
    // device's. A negative number means now.
    const PubF::DateTime start = platform::now() + std::chrono::seconds(std::max(0, ArrayInt(fields, 1)));
    if (zuvaRace()) {
        ZuvaMainF::gZuvaOnlineStartTime = start;
    } else {
        MainF::gOnlineDataSendCompleted = false;
        RaceCardF::gConnectOnlineServer = true;
        RaceCardF::gOnlineStartTime = start;
    }
}

void Result_OnlineReady(const Fields& fields) {
    const int h = ArrayInt(fields, 0);
    // The number comes from the server and is used as an index below, so it is checked before
    // anything is stored.
    if (h < 1 || h > RaceF::gNoofRacingHorse) return platform::log("OR02", "no such runner");
    RunV.gRacUserControlHorse = h;
    RunV.gRacHORMinSpeed[h] = ArrayInt(fields, 1);
    RunV.gRacHORMaxSpeed[h] = ArrayInt(fields, 2);
    RunV.gRacRunCurSpeed[h] = number(fields, 3);
    RunV.gRacHORRunningMethodType[h] = ArrayInt(fields, 4);
    // The four parts of the running style are in fields 5 to 8.
    for (int part = 1; part <= 4; ++part) RunV.gRacHORRunningMethodPer[part][h] = number(fields, 4 + part);
    RunV.gRacHORMaxPower[h] = number(fields, 9);
    RunV.gRacRunCurPower[h] = number(fields, 10);
    RunV.gRacRunTopPower[h] = number(fields, 11);
    RunV.gRacRunCurTopPower[h] = number(fields, 12);
    RunV.gRacHORStarting[h] = ArrayInt(fields, 13);
    RunV.gRacHORControl[h] = ArrayInt(fields, 14);
    RunV.gRacUserGateRndNo[h] = ArrayInt(fields, 15);
    // RunV must be filled before this call, as SetUpRunners keeps the server's values for the
    // ridden runner.
    if (RaceStart) {
        RaceStart();
    } else {
        platform::log("OR02", "the race is ready, and no card is there to start it");
    }
    MainF::gOnlineRecDataCount = 0;
}

void Result_OnlineCountDown(const Fields& fields) {
    RunV.gRacCountDown = ArrayInt(fields, 0);
    MainF::gOnlineRecDataCount = 0;
}

void readRiderPositions(const Fields& fields) {
    const int h = RunV.gRacUserControlHorse;
    RunV.gRacRunCurPower[h] = number(fields, 0);
    RunV.gRacRunCurTopPower[h] = number(fields, 1);
    for (int r = 1; r <= RaceF::gNoofRacingHorse; ++r) {
        // Two fields for the rider's own power come first, then five for each runner: runner 1
        // starts at field 2, runner 3 at 12.
        const int field = 2 + 5 * (r - 1);
        append(RunV.gRacRunHorStr[r], ArrayStr(fields, field));
        append(RunV.gRacRunVerStr[r], ArrayStr(fields, field + 1));
        RunV.gRacRunCurSpeed[r] = number(fields, field + 2);
        RunV.gRacRunImageNo[r] = ArrayInt(fields, field + 3);
        MainF::ReadBumpsAndBonus(r, ArrayStr(fields, field + 4));
    }
    // One message carries the positions of several ticks, so the count of ticks goes up by that
    // number and not by one.
    RunV.gRacRunStrCount += ticksInMessage;
}

void readViewerPositions(const Fields& fields) {
    const auto waiting = static_cast<int>(fields.size()) / (5 * RaceF::gNoofRacingHorse);
    // The announced number of blocks is limited by what the fields can fill. If 1000 are announced
    // and there are fields for 3, the loop runs 3 times; a negative number gives none.
    const int blocks = std::min(ArrayInt(fields, 0), waiting);
    for (int block = 0, field = 1; block < blocks; ++block) {
        for (int r = 1; r <= RaceF::gNoofRacingHorse; ++r, field += 5) {
            append(RunV.gRacRunHorStr[r], ArrayStr(fields, field));
            append(RunV.gRacRunVerStr[r], ArrayStr(fields, field + 1));
            // Speed, picture and the rest come as one value for each block. The "~" ends each
            // value in the growing text, so that takeToken can split them again; the positions are
            // added as they come.
            append(RunV.gRacRunCurSpeedStr[r], ArrayStr(fields, field + 2) + '~');
            append(RunV.gRacRunImageNoStr[r], ArrayStr(fields, field + 3) + '~');
            append(RunV.gRacRunOtherStr[r], ArrayStr(fields, field + 4) + '~');
        }
    }
}

void Result_OnlineHorseRacingData(const Fields& fields) {
    if (RunV.gRacUserControlHorse != 0) {
        readRiderPositions(fields);
    } else {
        readViewerPositions(fields);
    }
    RunV.gRacRunTheFastestHorseNo = RunF::FindTheFastestHorseNo();
    RunV.gRacUserActionSend.clear();
    MainF::gOnlineRecDataCount = 0;
}

void addChampionshipPoints(int place) {
    using namespace PubF;
    using namespace ZuvaRaceF;
    // Holds a reference to the player's counter, so that raising count changes the stored total
    // itself.
    struct Prize {
        int points;
        std::int64_t& count;
    };
    const std::array<Prize, 4> prizes{{{gZuvaOnlineChampFirst_AddPoint, gUserZuvaOnlineChampFirst},
                                       {gZuvaOnlineChampSecond_AddPoint, gUserZuvaOnlineChampSecond},
                                       {gZuvaOnlineChampThird_AddPoint, gUserZuvaOnlineChampThird},
                                       {gZuvaOnlineChampFourth_AddPoint, gUserZuvaOnlineChampFourth}}};
    if (place >= 1 && place <= 4) {
        const Prize& prize = prizes[static_cast<std::size_t>(place - 1)];
        gUserZuvaOnlineChampPoint += prize.points;
        ++prize.count;
    } else {
        // Places from 5 on count as lost, and so does 0, which finishZuvaRace passes when the
        // runner is in no place.
        ++gUserZuvaOnlineChampLost;
    }
    AllRankingF::gReadyShowAllRanking = true;
}

void finishZuvaRace() {
    int place = 0;
    for (int j = 1; j <= RaceF::gNoofRacingHorse; ++j)
        if (RunV.gRacRunResult[j] == RunV.gRacUserControlHorse) place = j;
    ZuvaRaceResultF::gZuvaResult_RunningResult = place;
    constexpr int onlineChampionship = 14;
    if (RecordF::raceEventRuns(onlineChampionship)) addChampionshipPoints(place);
    if (place == 1 && PubF::isDate(PubF::gHeartDate)) {  // a win gives one heart back
        const PubF::DateTime full = PubF::StrToDate(PubF::gHeartDate);
        // gHeartDate is the time when the hearts are full. If that is 50 minutes away it becomes
        // 20; if it is 10 minutes away it becomes now, never earlier.
        if (full > PubF::serverNow()) PubF::gHeartDate = PubF::DateToStr(std::max(full - heart, PubF::serverNow()));
    }
    RunV.gRacStatus = kRaceFinished;
    ZuvaMainF::gZuvaOnlineServerNo = ZuvaMainF::gZuvaOnlineLevelNo = ZuvaMainF::gZuvaOnlineUpdateCount = 0;
    // The latest possible time means that no result is awaited any more.
    ZuvaMainF::gZuvaOnlineResultDue = PubF::DateTime::max();
}

void Result_OnlineFinish(const Fields& fields) {
    if (RunV.gRacUserControlHorse != 0) {  // a viewer has not seen the finish yet, and his race clock still runs
        // ArrayInt limits the times to the range of an int, because a larger one would overflow the race clock.
        RunV.gRacTotalTime = ArrayInt(fields, 0);
        for (int section = 1; section <= 6; ++section) RunV.gRacTime[section] = ArrayInt(fields, section);
    }
    for (int j = 1; j <= RaceF::gNoofRacingHorse; ++j) {
        // Three fields for each j follow the seven times: 7 to 9 for 1, 10 to 12 for 2. The first
        // names the runner in place j, while the time and the margin belong to runner j.
        const int field = 7 + 3 * (j - 1);
        RunV.gRacRunResult[j] = ArrayInt(fields, field);
        RunV.gRacRunTime[j] = ArrayInt(fields, field + 1);  // of runner j, not of the runner in place j
        RunV.gRacRunWinDistance[j] = ArrayInt(fields, field + 2);
    }
    if (zuvaRace()) {
        finishZuvaRace();
    } else {
        // gRAC_Result is the reverse of gRacRunResult: with runner 7 in place 1, gRAC_Result[7] is
        // 1.
        for (int j = 1; j <= RaceF::gNoofRacingHorse; ++j) {
            RaceF::gRAC_Result[RunV.gRacRunResult[j]] = j;
            RaceF::gRAC_WinDistance[j] = static_cast<float>(RunV.gRacRunWinDistance[j]);
        }
        if (RunV.gRacUserControlHorse != 0) {
            MainScrF::gDirectConnectResult = true;
            RunV.gRacStatus = kRaceFinished;
        } else {
            // The viewer's race is still being played from the stored texts, so this only notes
            // that all data has come and leaves gRacStatus alone.
            MainF::gOnlineDataSendCompleted = true;
        }
    }
    // No error is set, so linkClosed does not take the end of the race for a lost link.
    ONetF::gOnlineStatus = ONetF::closed;
}

struct Message {
    std::string_view code;
    void (*apply)(const Fields&);
};
constexpr std::array<Message, 5> messages{{{"OR01", Result_ClientConnect},
                                           {"OR02", Result_OnlineReady},
                                           {"OR03", Result_OnlineCountDown},
                                           {"OR04", Result_OnlineHorseRacingData},
                                           {"OR05", Result_OnlineFinish}}};

}  // namespace

void ONetConnect(const std::string& lIPAddress, int lPort, bool lViewer) {
    gRaceHooks.sendAction = ONetF::OnlineUDPSendMsg;
    gRaceHooks.linkLost = giveUpRace;
    // Clearing answered starts the wait for the server's reply. asksPlayer is carried over,
    // because the question of an earlier try may still be on the screen, and askToTryAgain must
    // know that.
    joining = {.rider = !lViewer, .answered = false, .asksPlayer = joining.asksPlayer};
    const std::string noise = PubF::RndShortStrNo();
    const std::string moreNoise = PubF::RndShortStrNo();
    ONetF::OnlineConnect(
        lIPAddress, lPort,
        lViewer ? message("OR01", noise, moreNoise)
                : message("OR01", noise, moreNoise, PubF::gUserID, RunV.gRacRaceHint, RunV.gRacEasyControlMode));
}

// The caller owns the sum of the waiting time. It stands still while a message box is open, and
// after giving up gConfirmOnlineDisconnect stops it, so the player is told once.
void awaitOverdueStart(float& overdue) {
    constexpr float patience = 24000;
    if (MainF::gConfirmOnlineDisconnect || MsgBoxF::gShowMsgBox) return;  // the box may be asking whether to join again
    overdue += PubF::gTimeElapsed;
    if (overdue < patience) return;
    overdue = 0;
    giveUpRace();
}

void leaveRace() {
    ONetF::OnlineClose();
    // An error left here would make linkClosed report a loss or plan a try after the player has
    // gone, and text left over would be read as messages of the next race.
    ONetF::gOnlineError = ONetF::none;
    ONetF::gOnlineReceiveStr.clear();
    news.withdraw();
    joining = {};
    RaceCardF::gConnectOnlineServer = false;
    MainF::gConfirmOnlineConnectError = MainF::gConfirmOnlineDisconnect = false;
}

void OnlineGateControl() {
    const int h = RunV.gRacUserControlHorse;
    // The gate number goes back as Result_OnlineReady stored it, under the same code.
    ONetF::OnlineSendMsg(message("OR02", h, RunV.gRacUserID[h], RunV.gRacUserGateRndNo[h], RunV.gRacRunGateDelate_Store,
                                 RunV.gRacEasyControlMode, RunV.gRacRaceHint));
}

bool joinsRace() {
    // Between two tries the link is closed, but a planned try still counts as joining.
    return ONetF::gOnlineStatus != ONetF::closed || joining.nextTry != never;
}

void ONetProcess(float lTimeElapsed) {
    const int statusBefore = ONetF::gOnlineStatus;
    ONetF::OnlineStep(lTimeElapsed / 1000);
    // One clock serves two waits. It goes back to 0 when the status changes, so the time spent
    // connecting is not taken off the time that the server has to answer.
    joining.time = ONetF::gOnlineStatus == statusBefore ? joining.time + lTimeElapsed : 0;
    if (ONetF::gOnlineStatus == ONetF::connecting) {
        if (joining.time > boxDelay && !joining.asksPlayer) ConnectBoxF::DrawConnectBox(lTimeElapsed);
    } else if (ONetF::gOnlineStatus == ONetF::closed) {
        linkClosed();
    } else if (joining.answered || joining.time < answerLimit) {
        OReceiveProcess();
    } else {
        // Linked, but without a reply for 10 seconds. The error makes the next call treat this as
        // a failed try, so linkClosed plans another and asks the player.
        ONetF::OnlineClose();
        ONetF::gOnlineError = ONetF::notConnected;
    }
}

void OReceiveProcess() {
    // The start of a race scene resets the countdown. Messages wait until then, or the countdown that they set is lost.
    if (ONetF::gOnlineError != ONetF::none || LoadingBoxF::gShowLoadingBox) return;
    std::string& received = ONetF::gOnlineReceiveStr;
    const std::size_t end = received.find(PubF::gInd);
    // Without the end mark the message is still incomplete, so it stays in the text until the rest
    // arrives. Each call handles one message at most.
    if (end == std::string::npos) return;
    const auto [code, text] = PubF::getData(received.substr(0, end), PubF::gSep);
    // The message is removed before it is applied, so one that throws is not read again on the
    // next call.
    received.erase(0, end + 1);
    const auto message =
        std::find_if(messages.begin(), messages.end(), [&](const Message& one) { return one.code == code; });
    if (message == messages.end()) return platform::log("Race server", "unknown message");
    try {
        message->apply(PubF::getData2(text, PubF::gSep));
    } catch (const std::exception& error) {
        platform::log("Error NetProcessF", error.what());
        news.ask(TxtF::getMsg("Sys_DataTransferError"), [](bool) {});
    }
}

}  // namespace ONetProcessF
