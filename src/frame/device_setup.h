// What is set up once, when the game starts, and the reminders that bring players back.
#pragma once

#include <cstdint>
#include <string_view>

namespace EtceteraF {
// Reminders that a phone shows while the game is closed. A desktop has none, so these functions do nothing.
inline std::int64_t ScheduleNotification(std::int64_t /*seconds*/, std::string_view /*title*/,
                                         std::string_view /*message*/) {
    return 0;
}
inline void CancelNotification(std::int64_t /*id*/) {}
}  // namespace EtceteraF

namespace PubF {

void PlatformSetup();
int getSystemLanguage();     // for a player who has not chosen one: 1 Chinese, 5 Japanese, else 2
void Remain_Notification();  // after every login

}  // namespace PubF
