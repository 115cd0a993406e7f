/*
 * Reads and writes the servers' date texts and derives countdowns and ages from them. Texts enter
 * through readDate, which rejects anything that is not a real date, and each caller chooses its
 * own fallback. The current server time is platform::now() moved by gServerDiffSec, so results
 * from serverNow depend on that shared value being up to date. Sums of a date and a number of
 * seconds go through later, which keeps them in the range that can be written.
 */
#include "frame/dates.h"

#include <algorithm>
#include <array>
#include <limits>
#include <optional>

#include "frame/text_helpers.h"
#include "text/catalogue.h"

namespace PubF {
namespace {

using namespace std::chrono;

constexpr DateTime firstDate = local_days(year(1) / 1 / 1);
constexpr DateTime lastDate = DateTime(local_days(year(10000) / 1 / 1)) - 1ms;

// The number of seconds can come from a server and be of any size, so the result is held to the years 1 to 9999.
DateTime later(DateTime date, std::int64_t secondsMore) {
    // The seconds are limited to the length of the whole calendar before they are added, so the
    // sum cannot overflow. The second clamp then brings the date itself into range.
    constexpr std::int64_t calendar = duration_cast<seconds>(lastDate - firstDate).count();
    const auto moved = date + seconds(std::clamp(secondsMore, -calendar, calendar));
    return std::clamp<DateTime>(moved, firstDate, lastDate);
}

std::optional<DateTime> readDate(std::string_view text) {
    std::array<int, 6> parts;
    // Positions count from 1, as in "2017/11/26 07:08:09", where the month starts at 6. The
    // separators between the parts are not checked.
    constexpr std::array<int, 6> starts{1, 6, 9, 12, 15, 18};
    for (std::size_t i = 0; i < parts.size(); ++i) {
        const std::string part = Mid(text, starts[i], i == 0 ? 4 : 2);
        if (!isNumber(part)) return {};
        parts[i] = ValInt(part);
    }
    const auto [y, m, d, hour, minute, second] = parts;
    const year_month_day day(year(y), month(static_cast<unsigned>(m)), std::chrono::day(static_cast<unsigned>(d)));
    const auto within = [](int value, int last) { return value >= 0 && value <= last; };
    // day.ok() knows the length of each month, so 2017/02/29 is refused and 2016/02/29 is
    // accepted.
    if (y < 1 || y > 9999 || m < 1 || d < 1 || !day.ok() || !within(hour, 23) || !within(minute, 59) ||
        !within(second, 59))
        return {};
    return DateTime(local_days(day)) + hours(hour) + minutes(minute) + seconds(second);
}

// Expects no negative value. The hours are not wrapped into days, so 90000 seconds give
// "25:00:00".
std::string clockText(std::int64_t seconds) {
    return twoDigits(seconds / 3600) + ':' + twoDigits(seconds / 60 % 60) + ':' + twoDigits(seconds % 60);
}

// Negative for a date in the past, 0 for a text that is no date.
std::int64_t secondsUntil(std::string_view date) {
    // Read once and used twice, so that a text without a date gives exactly 0.
    const DateTime now = serverNow();
    return duration_cast<seconds>(readDate(date).value_or(now) - now).count();
}

std::string countdown(const std::string& target) {
    return clockText(std::max<std::int64_t>(secondsUntil(target), 0));
}

}  // namespace

DateTime serverNow() {
    return getCurDateTime(platform::now());
}

std::string DateToStr(DateTime date) {
    // floor, unlike a plain cast, also rounds down before 1970, so the time of day is never
    // negative.
    const auto day = floor<days>(date);
    const year_month_day ymd(day);
    const std::int64_t time = duration_cast<seconds>(date - day).count();
    return CStr(static_cast<int>(ymd.year())) + '/' + twoDigits(static_cast<unsigned>(ymd.month())) + '/' +
           twoDigits(static_cast<unsigned>(ymd.day())) + ' ' + clockText(time);
}

DateTime StrToDate(std::string_view text) {
    return readDate(text).value_or(platform::now());
}
bool isDate(std::string_view text) {
    return readDate(text).has_value();
}

DateTime getCurDateTime(DateTime deviceTime) {
    return later(deviceTime, NetProcessF::gServerDiffSec);
}

std::string dateIn(std::int64_t seconds) {
    return DateToStr(later(serverNow(), seconds));
}

// The player must not read 05:29 where the server means 05:30. So the difference between the two clocks is rounded to
// whole minutes, because clocks that agree can still be some seconds apart. And 05:29:59 becomes 05:30:00, because a
// date that was sent as "seconds from now" can be one second too early.
std::string ServerToClientDate(std::string_view text) {
    const std::optional<DateTime> date = readDate(text);
    if (!date) return std::string(text);
    // The lowest 64-bit value has no positive counterpart, so it is raised by one before the sign
    // is turned.
    constexpr std::int64_t lowest = std::numeric_limits<std::int64_t>::min() + 1;
    const DateTime exact = platform::deviceClockAt(later(*date, -std::max(NetProcessF::gServerDiffSec, lowest)));
    // If the device is 8 hours ahead but 3 seconds slow, the difference of 7:59:57 becomes
    // 8:00:00. A date of 05:29:59 is then 13:29:59, and the next line adds the one second that
    // reaches 13:30:00.
    const DateTime shown = *date + round<minutes>(round<seconds>(exact - *date));
    return DateToStr(later(shown, floor<minutes>(shown + 1s) > shown ? 1 : 0));
}

int DateBetweenToSecond(DateTime from, DateTime to) {
    // An int holds about 68 years of seconds, so longer spans stop at its limits instead of
    // wrapping.
    const std::int64_t difference = duration_cast<seconds>(to - from).count();
    return static_cast<int>(
        std::clamp<std::int64_t>(difference, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

float DateBetweenToHours(DateTime from, DateTime to) {
    // Counts whole hours only, despite the float: 90 minutes give 1.
    return static_cast<float>(duration_cast<hours>(to - from).count());
}

std::string TimeAddMin(std::int64_t minutes) {
    if (static_cast<std::uint32_t>(minutes) == 0) return {};
    // The largest number of minutes that can be multiplied by 60 without overflow; later then
    // limits the date.
    constexpr std::int64_t enough = std::numeric_limits<std::int64_t>::max() / 60;
    return DateToStr(later(platform::now(), std::clamp(minutes, -enough, enough) * 60));
}

std::string TimeToRemindTime(std::string_view text) {
    // A text that is no date gives 0 here and so an empty result, like a future date. Otherwise
    // only the largest unit is shown, rounded down: 7199 seconds count as 1 hour.
    const std::int64_t past = -secondsUntil(text);
    if (past <= 0) return {};
    if (past < 60) return CStr(past) + TxtF::Mail_Sec;
    if (past < 3600) return CStr(past / 60) + TxtF::Mail_Min;
    if (past < 86400) return CStr(past / 3600) + TxtF::Mail_Hrs;
    return CStr(past / 86400) + TxtF::Mail_Day;
}

std::string TimeStrFromSec(std::string_view text) {
    // For 93784 seconds, one day is split off and the remaining 7384 give "02:03:04". Below 86400
    // the day part is left out.
    const std::int64_t left = std::max<std::int64_t>(secondsUntil(text), 0);
    const std::string days = left >= 86400 ? CStr(left / 86400) + TxtF::Pub_Day + ' ' : std::string();
    return days + clockText(left % 86400);
}

std::string getNext10Date() {
    return countdown(gNext10Date);
}
std::string getAdvBuyHorseDate() {
    return countdown(gAdvBuyHorseDate);
}

std::string getRemindTime(std::int64_t seconds) {
    seconds = std::max<std::int64_t>(seconds, 0);
    const std::string hours = seconds >= 3600 ? twoDigits(seconds / 3600 % 100) + ':' : std::string();
    return hours + twoDigits(seconds / 60 % 60) + ':' + twoDigits(seconds % 60);
}

std::int64_t TimeToNumber(std::string_view text) {
    // Minutes, seconds, hundredths and a last digit of thousandths: "01:02:34.5" gives 60000 +
    // 2000 + 340 + 5 = 62345.
    return ValInt64(Mid(text, 1, 2)) * 60000 + ValInt64(Mid(text, 4, 2)) * 1000 + ValInt64(Mid(text, 7, 2)) * 10 +
           ValInt64(Mid(text, 10, 1));
}

std::string getMonthStr(int month) {
    constexpr std::array<const char*, 13> names{"",    "Jan", "Feb", "Mar", "Apr", "May", "Jun",
                                                "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"};
    // Slot 0 lets the month number serve as the index and catches every number outside 1 to 12.
    return names[month >= 1 && month <= 12 ? static_cast<std::size_t>(month) : 0];
}

}  // namespace PubF
