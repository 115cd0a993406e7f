/*
 * Turns the raw columns of a horse into what the screens show. Bars and form are worked out when a
 * horse changes and stored in the stable, where sorting can use them, while grades, alignment and
 * places are worked out at each call. The later functions check a horse against the championship
 * event and the current race, and write times as text.
 */
#include "world/horse_rules.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "frame/text_helpers.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_events.h"

namespace PubF {
namespace {

// NaN needs its own test, because std::clamp would hand it back unchanged.
float share(float value) {
    return std::isnan(value) ? 0 : std::clamp(value, 0.0f, 1.0f);
}

// Values outside 0 to 4 get the nearest grade, so -1 gives "C" and 7 gives "S".
std::string grade(int aptitude) {
    constexpr std::array grades{"C", "B", "A", "A+", "S"};
    return grades[static_cast<std::size_t>(std::clamp(aptitude, 0, 4))];
}

}  // namespace

void horseChanged(int row) {
    CalDisplayRatio(row);
    pedigreesAreOld = true;
}

void CalDisplayRatio(int row) {
    // The leading 0.0 makes the sum a double, so that adding two large ints cannot overflow.
    const double base = 0.0 + gHORBMinSpeed[row] + gHORBMaxSpeed[row];
    const double speed = 0.0 + gHORMinSpeed[row] + gHORMaxSpeed[row];
    const auto topSpeed = static_cast<float>(Val(Left(gHORTopSpeed[row], 2)));
    const auto topPower = static_cast<float>(Val(Right(gHORTopSpeed[row], 4)));
    // The bar is full when the two speeds together reach their base values, and loses a fiftieth
    // for each point below: 10 points short gives 0.8. Without base values it stays empty.
    const float trained = base < 1 ? 0 : share(static_cast<float>(speed + 50 - base) / 50);
    // Top speed counts from 10, empty, to 30, full. A fully trained horse with "253480" has 25,
    // which is 0.75 of that range, so the bar is 0.7 + 0.225 = 0.925.
    gHORSpeedRatio[row] = 0.7f * trained + 0.3f * share((topSpeed - 10) / 20);
    const auto best = static_cast<float>(getMaxTopSpeed(ValInt(Left(gHORRunningMethod[row], 1))));
    // The bar empties over the 300 points below the best power of the running style. For style 2
    // the best is 3600, so 3480 is 120 short and gives 180 / 300 = 0.6.
    gHORPowerRatio[row] = share((300 - (best - topPower)) / 300);
    const float sum = gHORSpeedRatio[row] + gHORPowerRatio[row];
    gHORSortSPRatio[row] = sum;
    // Form 1 takes two full bars. With the bars 0.925 and 0.6 the sum is 1.525, which gives form
    // 3.
    gHORCondition[row] = sum >= 2 ? 1 : sum >= 1.6f ? 2 : sum >= 1.2f ? 3 : sum >= 0.8f ? 4 : 5;

    gHORStartingRatio[row] = share(gHORStarting[row] / 100);
    gHORTurnRoundRatio[row] = share(gHORTurnRound[row] / 100);
    gHORControlRatio[row] = share(gHORControl[row] / 100);
    gHORSortSTCRatio[row] = gHORStartingRatio[row] + gHORTurnRoundRatio[row] + gHORControlRatio[row];
    gHORBornFlagRatio[row] = share(gHORBornFlag[row] / 100);
}

int getMaxTopSpeed(int lRunningMethod) {
    return lRunningMethod >= 1 && lRunningMethod <= 4 ? 3400 + 100 * lRunningMethod : 0;
}

// A whole of zero or less gives an empty bar and avoids the division.
float CalBarRatio(float part, float whole) {
    return whole <= 0 ? 0 : share(part / whole);
}

std::string getGreenGrade(int lGreen) {
    return grade(lGreen);
}
std::string getDirtGrade(int lDirt) {
    return grade(lDirt);
}
std::string getRainGrade(int lRain) {
    return grade(lRain);
}

std::string getPeriod(std::string_view lPeriod) {
    const std::string type = Left(lPeriod, 1);
    if (type == "1") return TxtF::Horse_PeriodType1;
    if (type == "2") return TxtF::Horse_PeriodType2;
    return type == "3" ? std::string(TxtF::Horse_PeriodType3) : std::string();
}

std::string getPeriodStatusStr(int lStatus) {
    if (lStatus == 1) return TxtF::Horse_Period1;
    if (lStatus == 2) return TxtF::Horse_Period2;
    return lStatus == 3 ? std::string(TxtF::Horse_Period3) : std::string();
}

// Age 0 and a food flag of 1 take the place of the horse's own values.
int CheckZuvaHorseStatus(int lNoofRace, std::string_view lPeriod) {
    return CheckHorseStatus(lNoofRace, lPeriod, 0, 1);
}

int getSeriesColour(std::string_view lSeries) {
    if (lSeries == "6" || lSeries == "8") return 2;
    if (lSeries == "4") return 3;
    return lSeries == "5" ? 4 : 1;
}

void ClearHorseKingStr() {
    for (int row = 1; row <= gStable.rows(); ++row) gHORKingHorseList[row].clear();
}

// Each list runs from the best match to the worst, and the result is the position counted from 1.
// The text must match exactly. For style 1, "~1~2~3~" gives 2; a text that is not in the list
// gives 11 + 1 = 12.
int getRunningMethodPosNo(int lRunningMethodType, std::string_view lRunningMethodPos) {
    using Places = std::array<std::string_view, 11>;
    constexpr Places front{"~1~2~3~4~", "~1~2~3~",   "~1~2~",   "~2~3~4~5~", "~3~4~5~6~", "~3~4~5~",
                           "~3~4~",     "~4~5~6~7~", "~4~5~6~", "~2~3~",     "~2~3~4~"};
    constexpr Places stalker{"~3~4~5~6~", "~3~4~5~",   "~3~4~",   "~4~5~6~7~", "~4~5~6~", "~4~5~",
                             "~6~7~8~9~", "~5~6~7~8~", "~5~6~7~", "~6~7~8~",   "~5~6~"};
    constexpr Places midfield{"~6~7~8~9~", "~7~8~9~10~", "~6~7~8~",   "~7~8~9~",      "~6~7~", "~8~9~10~11~",
                              "~7~8~",     "~8~9~10~",   "~9~10~11~", "~9~10~11~12~", "~8~9~"};
    constexpr Places closer{"~9~10~11~12~", "~10~11~12~13~", "~9~10~11~",  "~10~11~12~", "~11~12~13~14~", "~10~11~",
                            "~9~10~",       "~12~13~14~",    "~11~12~13~", "~11~12~",    "~12~13~"};
    const auto& places = [&]() -> const Places& {
        switch (lRunningMethodType) {
            case 1:
                return front;
            case 2:
            case 5:
                return stalker;
            case 3:
            case 6:
            case 8:
                return midfield;
            default:
                return closer;
        }
    }();
    return static_cast<int>(std::find(places.begin(), places.end(), lRunningMethodPos) - places.begin()) + 1;
}

int horseStatus(int row) {
    return CheckHorseStatus(gHORNoofRace[row], gHORPeriod[row], gHORAge[row], gHORUseFood1[row]);
}

bool showsAlignment(int row) {
    return gHORUseFood1[row] != 0 || horseStatus(row) == 2;
}

float alignmentRatio(int row) {
    const int place = getRunningMethodPosNo(ValInt(Left(gHORRunningMethod[row], 1)), gHORRunningMethodPos[row]);
    // Number 1 fills the bar and 12 still leaves a twelfth of it.
    return share((13 - float(place)) / 12);
}

// The record counts only if it belongs to the current meeting; otherwise the four counts stay 0.
// Each character is the place in one race, so "1Z31" gives two firsts and one third, and "Z" is
// passed over.
std::array<int, 4> placesThisMeeting(int row) {
    std::array<int, 4> places{};
    if (gHORCurRaceCount[row] != RaceF::gRAICount) return places;
    for (const char place : Left(gHORCurRecord[row], RaceF::gNoofRaceList))
        if (place >= '1' && place <= '4') ++places[std::size_t(place - '1')];
    return places;
}

}  // namespace PubF

namespace MainScrF {

using namespace PubF;

int CheckHorseChamp(int row) {
    constexpr int event = 4;
    // A horse that already has a championship is refused, and so is one from another player while
    // gUserVIP is below 2.
    if (gHORCoinChamp_Count[row] != 0 || (gHORTransferHorse[row] == 1 && gUserVIP < 2)) return 0;
    const DateTime born = StrToDate(gHORBornDate[row]);
    const DateTime end = StrToDate(RecordF::gRaceEvents_EndDate[event]);
    // The dates of the event bound the horse's birth, both ends included. The end date also closes
    // the entry.
    if (born < StrToDate(RecordF::gRaceEvents_StartDate[event]) || born > end || serverNow() > end) return 0;
    switch (RecordF::gRaceEvents_Type[event]) {
        case 1:
            return 1;
        case 2:
            return gHORMaxDistance[row] <= 1400;
        case 3:
            // The horse's whole range has to lie within 1400 to 2000, whereas types 2 and 4 test
            // only one end of it.
            return gHORMinDistance[row] >= 1400 && gHORMaxDistance[row] <= 2000;
        case 4:
            return gHORMinDistance[row] >= 1800;
        case 5:
            return gHORGrade[row] == 5;
        case 6:
            return gHORSex[row] == "F";
        case 7:
            return gHORHHCNo[row] == 0;
        case 8:
            return gHORGrade[row] == 6;
        default:
            return 0;
    }
}

// The training is stored with its meeting and race, so it stops counting by itself when either
// moves on.
bool CheckisTraining(int lHorseNo) {
    return gHORTrainRaceCount[lHorseNo] == RaceF::gRAICount && gHORTrainRaceNo[lHorseNo] == RaceF::gRAIRacNo &&
           gHORTrain1[lHorseNo] != 0;
}

// Negative times are shown as "0.0". For 754 tenths, minutes are 1 and seconds 75 % 60 = 15,
// giving "1:15.4". Minutes wrap at 60, as there is no place for hours.
std::string TimeMSecToStr(int lTotalMSec) {
    const int tenths = std::max(lTotalMSec, 0);
    const int minutes = tenths / 600 % 60;
    const int seconds = tenths / 10 % 60;
    return (minutes > 0 ? CStr(minutes) + ':' + twoDigits(seconds) : CStr(seconds)) + '.' + CStr(tenths % 10);
}

// The first part is the total less the last part: 250 and 754 give "50.4 25.0 1:15.4". If either
// time is missing, the text is empty.
std::string DispTrainTime(int lTime2, int lTotalTime) {
    if (lTime2 < 1 || lTotalTime < 1) return {};
    return TimeMSecToStr(lTotalTime - lTime2) + ' ' + TimeMSecToStr(lTime2) + ' ' + TimeMSecToStr(lTotalTime);
}

}  // namespace MainScrF
