// Dates as the servers write them ("2017/11/26 07:08:09") and the countdowns that screens show.
//
// There are two clocks. Servers write most dates in server time, which is device time plus gServerDiffSec; the ends of
// events are compared with the device's clock as they stand.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "platform/clock.h"

namespace NetProcessF {
inline std::int64_t gServerDiffSec = 0;  // the server's clock minus the device's, learned from each reply
}

namespace PubF {

using DateTime = platform::LocalTime;

inline std::string gNext10Date;       // when the wait for the next ten Zuva levels ends
inline std::string gAdvBuyHorseDate;  // when the horse draw that an advert pays for opens again

DateTime serverNow();
std::string DateToStr(DateTime date);
DateTime StrToDate(std::string_view text);  // now on the device's clock when the text holds no date
bool isDate(std::string_view text);
DateTime getCurDateTime(DateTime deviceTime);  // the same moment in server time
std::string ServerToClientDate(std::string_view text);

// Cut toward zero; negative when `to` is the earlier one.
int DateBetweenToSecond(DateTime from, DateTime to);
float DateBetweenToHours(DateTime from, DateTime to);

std::string TimeAddMin(std::int64_t minutes);         // from now on the device's clock
std::string TimeToRemindTime(std::string_view text);  // "3day": how long ago; empty when it is not past
std::string TimeStrFromSec(std::string_view text);    // "1day 02:03:04" on the device's clock
std::string getNext10Date();                          // "10:00:00" on the server's clock, as is the next one
std::string getAdvBuyHorseDate();
std::string getRemindTime(std::int64_t seconds);   // "59:59", "01:02:05"
std::int64_t TimeToNumber(std::string_view text);  // "02:08:80.0" in milliseconds
std::string getMonthStr(int month);

}  // namespace PubF
