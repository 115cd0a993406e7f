#include "platform/clock.h"

#include <ctime>
#include <optional>

namespace platform {
namespace {

std::optional<LocalTime> ownTime;
float restMs = 0;  // parts of a millisecond that frames have left over

}  // namespace

LocalTime now() {
    return ownTime ? *ownTime : machineTime();
}

LocalTime machineTime() {
    using namespace std::chrono;
    const auto moment = floor<milliseconds>(system_clock::now());
    const std::time_t seconds = system_clock::to_time_t(floor<std::chrono::seconds>(moment));
    std::tm local{};
    localtime_r(&seconds, &local);
    return LocalTime(moment.time_since_epoch() + std::chrono::seconds(local.tm_gmtoff));
}

void setClock(LocalTime time) {
    ownTime = time;
    restMs = 0;
}

void advanceClock(float milliseconds) {
    if (!ownTime) return;
    restMs += milliseconds;
    const int whole = static_cast<int>(restMs);
    restMs -= static_cast<float>(whole);
    *ownTime += std::chrono::milliseconds(whole);
}

}  // namespace platform
