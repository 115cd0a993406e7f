// Dates as the servers write them ("2017/11/26 07:08:09") and the countdowns that screens show.
//
// There are two clocks, because the player may live in another time zone than the servers. Every date that the game
// keeps, compares or counts down to is in the servers' time. ServerToClientDate turns it into the device's time, which
// the screens show. How long the game itself keeps a list or waits is measured with platform::now() alone.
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
inline std::string gAdvBuyHorseDate;  // when the player may next recruit a horse by watching an advert

DateTime serverNow();
std::string DateToStr(DateTime date);
DateTime StrToDate(std::string_view text);  // platform::now() when the text holds no date
bool isDate(std::string_view text);
DateTime getCurDateTime(DateTime deviceTime);           // the same moment in server time
std::string dateIn(std::int64_t seconds);               // that many seconds from now, in server time
std::string ServerToClientDate(std::string_view text);  // right to the minute; other texts stay as they are

// Rounded toward zero; negative when `to` is the earlier date.
int DateBetweenToSecond(DateTime from, DateTime to);
float DateBetweenToHours(DateTime from, DateTime to);

std::string TimeAddMin(std::int64_t minutes);         // platform::now() plus these minutes; empty for 0
std::string TimeToRemindTime(std::string_view text);  // how long ago, such as "3day"; empty for a future date
std::string TimeStrFromSec(std::string_view text);    // the time until this date, such as "1day 02:03:04"
std::string getNext10Date();                          // the time until gNext10Date, such as "10:00:00"
std::string getAdvBuyHorseDate();
std::string getRemindTime(std::int64_t seconds);   // "59:59", "01:02:05"
std::int64_t TimeToNumber(std::string_view text);  // "02:08:80.0" in milliseconds
std::string getMonthStr(int month);

}  // namespace PubF
