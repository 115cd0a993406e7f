/*
 * Looks up time limits and standard times by distance, and turns times and winning margins into
 * display text. Times are whole thousandths of a second throughout, so 62000 is 1:02.000. The
 * functions share no state and may be called in any order. A standard time of 0 means that there
 * is none, and the time formatter turns that same 0 into an empty string.
 */
#include "race/engine/race_times.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "race/engine/whole.h"
#include "text/catalogue.h"

namespace RunF {

std::int64_t getRacLastTime(float distance, int) {
    switch (whole(distance)) {
        case 1000:
            return 62000;
        case 1200:
            return 75000;
        case 1400:
            return 88000;
        case 1600:
            return 105000;
        case 1650:
            return 110000;
        case 1800:
            return 118000;
        case 2000:
            return 135000;
        case 2200:
            return 150000;
        default:
            return 165000;
    }
}

std::string DispRacTime(std::int64_t time, int digits) {
    // A time of zero or less gives an empty string, so an absent time shows as nothing instead of
    // "0.00".
    if (time <= 0) return {};
    const std::int64_t minutes = time / 60000, seconds = time / 1000 % 60, thousandths = time % 1000;
    // Keeps just the last decimal digit, so callers can pass a number that is not yet reduced: 12
    // gives '2'.
    const auto digit = [](std::int64_t number) { return static_cast<char>('0' + number % 10); };
    std::string text;
    if (minutes > 0) {
        text = std::to_string(minutes);
        text += ':';
    }
    // The tens digit is left out only below ten seconds without minutes: 9500 starts "9.", but
    // 62120 needs the zero in "1:02.12".
    if (minutes > 0 || seconds >= 10) text += digit(seconds / 10);
    text += digit(seconds);
    text += '.';
    const std::array<char, 3> fraction{digit(thousandths / 100), digit(thousandths / 10), digit(thousandths)};
    // The clamp keeps the length within the three digits of the array. With two digits, 62129 ends
    // in ".12".
    text.append(fraction.data(), std::clamp(digits, 0, 3));
    return text;
}

std::string getWinDistance(float margin) {
    // 0 and 9999 are special marks and must be tested before the range check, which would turn
    // both into the lost text.
    if (margin == 0) return TxtF::WinDistance_Level;
    if (margin == 9999) return TxtF::WinDistance_Nil;
    // Written as a negation so that a margin that is not a number also ends here, along with those
    // under 1 or above 9900.
    if (!(margin >= 1 && margin <= 9900)) return TxtF::WinDistance_Lost;
    if (margin < 5) return TxtF::WinDistance_Nose;
    if (margin < 29) return TxtF::WinDistance_ShortHead;
    if (margin < 50) return TxtF::WinDistance_Head;
    if (margin < 110) return TxtF::WinDistance_Neck;
    if (margin < 140) return TxtF::WinDistance_1Over4;
    if (margin < 220) return TxtF::WinDistance_1Over2;
    if (margin < 320) return TxtF::WinDistance_3Over4;
    constexpr float length = 430;
    if (margin < length) return TxtF::WinDistance_1Body;
    // Each started quarter step rounds up. A margin of 900 is 2 lengths and 40 over, so "2-1/4";
    // 1190 leaves 330, which is past the last step, and becomes "3".
    const int lengths = wholeBelow(margin / length);
    const float rest = std::fmod(margin, length);
    const std::string text = rest < 140   ? std::to_string(lengths) + "-1/4"
                             : rest < 220 ? std::to_string(lengths) + "-1/2"
                             : rest < 320 ? std::to_string(lengths) + "-3/4"
                                          : std::to_string(lengths + 1);
    return text + TxtF::WinDistance_Body;
}

}  // namespace RunF

namespace MainF {

std::int64_t getRacStandTime(int raceClass, float distance, int land) {
    struct Row {
        int land, distance;
        std::array<int, 9> time;  // classes 0 to 8; class 9 runs in the times of class 8
    };
    // The time is indexed by race class. A 0 in a cell means that this class has no standard time
    // at that distance.
    constexpr std::array<Row, 16> rows{{
        {1, 1000, {62000, 59300, 60000, 60300, 61000, 63000, 59000, 58400, 57200}},
        {1, 1200, {75500, 72300, 73000, 73300, 75000, 76300, 71400, 71200, 70000}},
        {1, 1400, {89000, 85500, 86500, 87500, 88000, 90000, 85000, 84300, 84000}},
        {1, 1600, {103500, 99000, 100000, 101100, 102300, 104500, 98200, 97400, 97000}},
        {1, 1800, {0, 112200, 113400, 115000, 116400, 118000, 111000, 110000, 109000}},
        {1, 2000, {0, 126800, 127700, 129000, 131400, 133800, 125600, 124400, 123400}},
        {1, 2200, {0, 139800, 140700, 142000, 144400, 146800, 138600, 137400, 136400}},
        {1, 2400, {0, 151000, 152000, 154000, 156000, 161000, 150000, 149800, 148800}},
        {2, 1000, {76500, 73300, 74000, 74300, 76000, 77300, 72400, 72200, 71000}},
        {2, 1200, {77700, 74300, 75000, 75200, 76400, 0, 73000, 72800, 71800}},
        {2, 1650, {105500, 101000, 102000, 103100, 104300, 106500, 100200, 99400, 99000}},
        {2, 1800, {0, 112200, 113400, 115000, 116400, 118000, 111000, 110000, 109000}},
        {3, 1200, {74500, 71300, 72000, 72300, 74000, 75300, 70400, 70200, 70000}},
        {3, 1650, {105500, 101000, 102000, 103100, 104300, 106500, 100200, 99400, 99000}},
        {3, 1800, {0, 113200, 114400, 116000, 117400, 119000, 112000, 111000, 110000}},
        {3, 2000, {0, 128800, 129700, 130000, 133400, 135800, 127600, 126400, 125400}},
    }};
    if (raceClass < 0 || raceClass > 9) return 0;
    // Land and distance must match exactly, as there is no nearest row. The check above keeps the
    // class from indexing outside the times.
    for (const Row& row : rows)
        if (row.land == land && row.distance == distance) return row.time[std::min(raceClass, 8)];
    return 0;
}

}  // namespace MainF
