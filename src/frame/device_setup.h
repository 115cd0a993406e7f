// What is set up once, when the first scene starts, and the reminders that bring players back.
#pragma once

#include <cstdint>
#include <string_view>

namespace EtceteraF {
// Reminders of the device. The game runs where there are none: nothing is planned and the id is 0.
inline std::int64_t ScheduleNotification(std::int64_t /*seconds*/, std::string_view /*title*/,
                                         std::string_view /*message*/) {
    return 0;
}
inline void CancelNotification(std::int64_t /*id*/) {}
}  // namespace EtceteraF

namespace PubF {

void PlatformSetup();
int getSystemLanguage();     // of a player who has not chosen one: 1 Chinese, 5 Japanese, 2 all others
void Remain_Notification();  // after every login

}  // namespace PubF
