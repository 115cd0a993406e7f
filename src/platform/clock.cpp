/*
 * Derives the game's time from the machine's clock once, then moves it by the time since the
 * machine started. After setClock() a held time takes its place, which only advanceClock() moves
 * and from which deviceClockAt() reckons too.
 */
#include "platform/clock.h"

#include <ctime>
#include <optional>

namespace platform {
namespace {

using namespace std::chrono;
using Moment = sys_time<milliseconds>;

std::optional<LocalTime> ownTime;
float restMs = 0;  // parts of a millisecond that frames have left over

LocalTime inZone(Moment moment) {
    const std::time_t second = system_clock::to_time_t(floor<seconds>(moment));
    std::tm local{};
    tzset();  // localtime_r alone keeps to the zone in which the game was started
    localtime_r(&second, &local);
    return LocalTime(moment.time_since_epoch() + seconds(local.tm_gmtoff));
}

Moment momentOf(LocalTime time) {
    const std::time_t second = floor<seconds>(time).time_since_epoch().count();
    std::tm local{};
    gmtime_r(&second, &local);
    local.tm_isdst = -1;  // lets mktime find out whether summer time holds
    return Moment(seconds(std::mktime(&local))) + (time - floor<seconds>(time));
}

}  // namespace

LocalTime now() {
    // Fixed at the first call. If the device then shows 12:00, two hours after starting, this is
    // 10:00, and an hour later now() gives 13:00 whatever the device shows.
    static const LocalTime start = machineTime() - sinceMachineStarted();
    return ownTime ? *ownTime : start + sinceMachineStarted();
}

LocalTime deviceClockAt(LocalTime time) {
    const Moment today = ownTime ? momentOf(*ownTime) : floor<milliseconds>(system_clock::now());
    // Added to the real moment, not the local time, so a change to summer time in between shows.
    return inZone(today + (time - now()));
}

LocalTime machineTime() {
    return inZone(floor<milliseconds>(system_clock::now()));
}

milliseconds sinceMachineStarted() {
    timespec time{};
    clock_gettime(CLOCK_BOOTTIME, &time);
    return seconds(time.tv_sec) + milliseconds(time.tv_nsec / 1'000'000);
}

void setClock(LocalTime time) {
    ownTime = time;
    restMs = 0;
}

void advanceClock(float milliseconds) {
    if (!ownTime) return;
    restMs += milliseconds;
    const int whole = static_cast<int>(restMs);
    // Two frames of 16.6 ms add 16, then 17, leaving 0.2.
    restMs -= static_cast<float>(whole);
    *ownTime += std::chrono::milliseconds(whole);
}

}  // namespace platform
