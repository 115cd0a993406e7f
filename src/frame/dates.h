// Dates as the servers write them ("2017/11/26 07:08:09") and the countdowns that screens show.
//
// There are two clocks, since the player may live abroad. Every date that the game keeps, compares or counts down to is
// in the servers' time. What a screen shows is in the device's: ServerToClientDate. How long something holds within the
// game (a list, a pause, a message) is measured on platform::now() alone.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "platform/clock.h"

namespace NetProcessF {
inline std::int64_t gServerDiffSec = 0;  // the servers' clock minus platform::now(), learned from each reply
}

namespace PubF {

using DateTime = platform::LocalTime;

inline std::string gNext10Date;       // when the wait for the next ten Zuva levels ends
inline std::string gAdvBuyHorseDate;  // when the horse draw that an advert pays for opens again

DateTime serverNow();
std::string DateToStr(DateTime date);
DateTime StrToDate(std::string_view text);  // platform::now() when the text holds no date
bool isDate(std::string_view text);
DateTime getCurDateTime(DateTime deviceTime);           // the same moment in server time
std::string dateIn(std::int64_t seconds);               // so long from now, in server time
std::string ServerToClientDate(std::string_view text);  // right to the minute; what is no date stays as it is

// Cut toward zero; negative when `to` is the earlier one.
int DateBetweenToSecond(DateTime from, DateTime to);
float DateBetweenToHours(DateTime from, DateTime to);

std::string TimeAddMin(std::int64_t minutes);         // until when something holds, by platform::now(); empty for 0
std::string TimeToRemindTime(std::string_view text);  // "3day": how long ago; empty when it is not past
std::string TimeStrFromSec(std::string_view text);    // "1day 02:03:04" until then
std::string getNext10Date();                          // "10:00:00"
std::string getAdvBuyHorseDate();
std::string getRemindTime(std::int64_t seconds);   // "59:59", "01:02:05"
std::int64_t TimeToNumber(std::string_view text);  // "02:08:80.0" in milliseconds
std::string getMonthStr(int month);

}  // namespace PubF
