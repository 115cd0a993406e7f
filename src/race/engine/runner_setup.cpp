/*
 * Prepares the field for a race. CalHorseRunningValue turns one horse's abilities, equipment, load
 * and form into its starting speeds, paces and power; SetUpRunners does this for the whole field
 * and then, online, puts back what the ridden horse had before. InitRunVariable clears the
 * race-wide state and lines the runners up at the gate. Everything lives in RunV, and speeds and
 * abilities are adjusted in place, so the entries must be loaded afresh before the calculation
 * runs again, or the bonuses add up twice.
 */
#include "race/engine/runner_setup.h"

#include "frame/random.h"
#include "race/engine/course.h"
#include "race/engine/hooks.h"
#include "race/engine/horse_condition.h"
#include "race/engine/replay.h"
#include "race/engine/whole.h"

namespace RunF {
namespace {

// Equipment of groups A to D. The bonus goes to start and cornering (A), top power (B), start, cornering and control
// (C), and twice to the best speed (D).
struct Item {
    int credits, first, last, bonus;
};
// An item belongs to the row whose first to last range holds its number, ends included. Item 15 of
// group 2 lies in 11 to 20, which is level 2 with a bonus of 30.
constexpr std::array<std::array<Item, 3>, 4> kItems{{{{{1, 1, 1, 5}, {3, 2, 2, 10}, {5, 3, 3, 20}}},
                                                     {{{5, 1, 10, 10}, {10, 11, 20, 30}, {20, 21, 30, 60}}},
                                                     {{{2, 1, 10, 5}, {5, 11, 20, 10}, {10, 21, 30, 20}}},
                                                     {{{5, 1, 1, 1}, {10, 2, 2, 2}, {20, 3, 3, 3}}}}};

int itemBonus(int group, int item) {
    const int level = getItemCreditsLevel(group, item).level;
    // Levels count from 1 and 0 means no match. The test comes first because a level above 0 also
    // proves that the group is valid for the index.
    return level == 0 ? 0 : kItems[group - 1][level - 1].bonus;
}

// Updates and records may hold any number. These limits are far outside of what a race uses, and no sum can overflow.
void checkInputs(int h) {
    for (auto* values : {&RunV.gRacHORMinSpeed, &RunV.gRacHORMaxSpeed, &RunV.gRacHORStarting, &RunV.gRacHORControl,
                         &RunV.gRacHORTurnRound, &RunV.gRacHORComStarting, &RunV.gRacHORWT, &RunV.gRacHORWeight,
                         &RunV.gRacHORNoofRace})
        (*values)[h] = std::clamp((*values)[h], -10000, 10000);
}

void resetRunner(int h) {
    RunV.gRacRunTempHor[h] = 0;
    RunV.gRacRunFinish[h] = false;
    // One value for the whole race, not per runner, so it is cleared again with each horse.
    RunV.gRacRunUserTime = 0;
    for (auto& section : RunV.gRacRunSectionTime) section[h] = 0;
    // The fields are grouped by type, because a braced list of pointers can hold only one pointer
    // type.
    for (auto* text : {&RunV.gRacUserAction, &RunV.gRacUserActionPrev, &RunV.gRacUserActionClick,
                       &RunV.gRacUserActionStore, &RunV.gRacUserLastClick})
        (*text)[h].clear();
    for (auto* number :
         {&RunV.gRacRunTempResult, &RunV.gRacRunResult, &RunV.gRacRunFindGoodPosFirst400, &RunV.gRacRunNoofClick,
          &RunV.gRacRunCamLeftBoom, &RunV.gRacRunCamRightBoom, &RunV.gRacRunNoofLeftBoom, &RunV.gRacRunNoofRightBoom,
          &RunV.gRacRunRemindCount, &RunV.gRacRunRemindSpeedFlag})
        (*number)[h] = 0;
    for (auto* number : {&RunV.gRacRunTempDiffTime, &RunV.gRacRunTempActTime, &RunV.gRacRunWinDistance,
                         &RunV.gRacRunTime, &RunV.gRacRunAccPosFlag, &RunV.gRacRunAccPos, &RunV.gRacRunAvgSpeedReduce})
        (*number)[h] = 0;
    for (auto* number :
         {&RunV.gRacRunAvgPos, &RunV.gRacRunAccSpeedFlag1, &RunV.gRacRunAccSpeed1, &RunV.gRacRunAvgSpeed1,
          &RunV.gRacRunAccSpeedFlag2, &RunV.gRacRunAccSpeed2, &RunV.gRacRunAvgSpeed2, &RunV.gRacRunRemindSpeed,
          &RunV.gRacRunRemindSpeedMod, &RunV.gRacRunRemindLeft, &RunV.gRacRunRemindLeftFlag, &RunV.gRacRunRemindLeftMod,
          &RunV.gRacRunRemindLeftNext, &RunV.gRacRunRemindRight, &RunV.gRacRunRemindRightFlag,
          &RunV.gRacRunRemindRightMod, &RunV.gRacRunRemindRightNext, &RunV.gRacHORTooFastTime,
          &RunV.gRacHORTooSlowTime})
        (*number)[h] = 0;
}

// Folds the first digit of the method text into the styles 1 to 4. Unknown digits and an empty
// text become 4, so the result can be used as an index without a check.
int styleOf(const std::string& text) {
    switch (const int digit = PubF::ValInt(PubF::Left(text, 1))) {
        case 1:
        case 2:
        case 3:
            return digit;
        case 5:
            return 2;
        case 6:
        case 8:
            return 3;
        default:
            return 4;
    }
}

int gateDelay(int h) {
    const int drawn = wholeBelow(PubF::Rnd() * 100) + 1;  // drawn for every runner: the next ones depend on it
    if (!RunV.gRacComputerControl[h])
        return RunV.gRacReplayMode && h == RunV.gRacUserControlHorse ? RunV.gRacRunGateDelate_Store : 300;
    // A skill of 12 gives a delay of 180, and 30 or more gives the least, 1. Skill 0 means unset
    // and takes the drawn number.
    const int skill = RunV.gRacHORComStarting[h];
    return skill != 0 ? std::max(300 - 10 * skill, 1) : drawn;
}

// Each unit above or below 126 costs or gains one hundredth: 130 gives 0.96 and 120 gives 1.06.
// More than 10 either way stays at 0.9 or 1.1.
float weightFactor(int carried) {
    const int over = carried - 126;
    if (over > 10) return 0.9f;
    if (over < -10) return 1.1f;
    return (100 - over) / 100.0f;
}

float rainFactor(int aptitude) {
    constexpr std::array<std::array<float, 3>, 3> factor{{{0.95f, 0.97f, 1}, {0.93f, 0.95f, 1}, {0.9f, 0.93f, 0.95f}}};
    if (!isWet(RunV.gRacWeather) || aptitude < 0 || aptitude > 2) return 1;
    // Subtracting 4 relies on isWet accepting only the weathers 4 to 6, one for each row. Weather
    // 6 with aptitude 0 gives 0.9.
    return factor[RunV.gRacWeather - 4][aptitude];
}

float raceCountFactor(int races) {
    if (races <= 50) return 1;
    constexpr std::array<float, 6> factor{0.95f, 0.94f, 0.93f, 0.92f, 0.91f, 0.9f};
    // Every ten races beyond 50 move one step down the table: 75 races give index 2, so 0.93. From
    // 101 races on the last value holds.
    return factor[std::min((races - 51) / 10, 5)];
}

int groundSpeed(int h) {
    const auto aptitude = [](int grade) { return grade == 2 ? -1 : grade == 1 ? -3 : grade == 0 ? -5 : 0; };
    // Indexed by weather. The result is added to both speeds: weather 5 on turf with grade 1 gives
    // -7 - 3 = -10.
    constexpr Slots<int, 7> turf{0, 1, 0, 0, -3, -7, -10}, dirt{0, 2, 0, 0, 0, -3, -7};
    if (RunV.gRacLand == kShaTinTurf || RunV.gRacLand == kHappyValley)
        return turf[RunV.gRacWeather] + aptitude(RunV.gRacHORGreen[h]);
    if (RunV.gRacLand == kShaTinDirt) return dirt[RunV.gRacWeather] + aptitude(RunV.gRacHORDirt[h]);
    return 0;
}

// How often today's race stands in the horse's list of good distances: land digit and two digits of the distance each.
int goodDistances(int h) {
    const bool dirt = RunV.gRacLand == kShaTinDirt;
    if (!dirt && RunV.gRacLand != kShaTinTurf && RunV.gRacLand != kHappyValley) return 0;
    const std::string& list = dirt ? RunV.gRacHORGoodDirtDistance[h] : RunV.gRacHORGoodGreenDistance[h];
    // Only the first two digits count, so 1600 and 1650 are the same distance here.
    const std::string today = PubF::Left(PubF::CStr(RunV.gRacDistance), 2);
    int count = 0;
    // For turf the land digit must match too, as in "112" for land 1 over 1200; for dirt it is
    // ignored. A cut-off last entry is harmless, since its shorter text cannot equal two digits.
    for (std::size_t at = 0; at < list.size(); at += 3)
        count += list.substr(at + 1, 2) == today && (dirt || list[at] == '0' + RunV.gRacLand);
    return count;
}

// The method text is a style digit followed by two digits for each of four phases, so phase 1
// starts at the second character.
void setPaces(int h, const std::string& method, int style) {
    const int least = RunV.gRacHORMinSpeed[h], span = RunV.gRacHORMaxSpeed[h] - least + 1;
    for (int phase = 1; phase <= 4; ++phase) {
        int percent = PubF::ValInt(PubF::Mid(method, 2 * phase, 2));
        if (RunV.gRacLand == kHappyValley) {  // the tight last bend of Happy Valley
            if (phase == 3 && style <= 2) percent -= style == 1 ? 5 : 3;
            if (phase == 1 && style >= 3) percent += 3;
        }
        // Integer arithmetic cuts the fraction: from 700 to 950 the span is 251, and 80 percent
        // gives 700 + 200 = 900.
        RunV.gRacHORRunningMethodPer[phase][h] = least + percent * span / 100;
        if (phase <= 3) RunV.gRacHORRunningMethodCurPer[phase][h] = RunV.gRacHORRunningMethodPer[phase][h];
    }
}

}  // namespace

SpeedPower getMinMaxSpeedPower(int distance) {
    struct Row {
        int distance;
        SpeedPower caps;
    };
    constexpr std::array<Row, 9> rows{{{1000, {717, 967, 1350}},
                                       {1200, {717, 967, 1350}},
                                       {1400, {716, 966, 1500}},
                                       {1600, {702, 952, 1780}},
                                       {1650, {701, 951, 2000}},
                                       {1800, {701, 951, 2000}},
                                       {2000, {700, 950, 2200}},
                                       {2200, {687, 937, 2450}},
                                       {2400, {686, 936, 2650}}}};
    SpeedPower caps = rows[0].caps;  // a distance that is never run takes those of the next shorter one
    // The last row that fits wins, so the rows must stay in rising order. A distance of 1500 takes
    // the 1400 row, and anything below 1000 keeps the first.
    for (const Row& row : rows)
        if (row.distance <= distance) caps = row.caps;
    return caps;
}

ItemLevel getItemCreditsLevel(int group, int item) {
    if (group < 1 || group > 4) return {0, 0};
    int level = 0;
    for (const Item& row : kItems[group - 1]) {
        ++level;
        if (item >= row.first && item <= row.last) return {row.credits, level};
    }
    return {0, 0};
}

// The order of steps matters: inputs are limited before any arithmetic, bonuses are added before
// the factors that should scale them, and the speeds must be final before setPaces derives the
// phase paces from them.
void CalHorseRunningValue(int h) {
    resetRunner(h);
    checkInputs(h);
    // References into RunV, so each change below is stored immediately, and checkInputs must
    // already have limited both values.
    int& least = RunV.gRacHORMinSpeed[h];
    int& most = RunV.gRacHORMaxSpeed[h];
    const auto changeSpeeds = [&](int change) {
        least += change;
        most += change;
    };

    RunV.gRacHORMaxPower[h] = getMinMaxSpeedPower(whole(RunV.gRacHORDistance[h])).MaxPower;

    std::string method = RunV.gRacHORRunningMethod[h];
    if (method.size() == 7) method += "99";  // a stable horse's text ends before the last phase
    const int style = styleOf(method);
    RunV.gRacHORRunningMethodType[h] = style;

    const PubF::Fields places = PubF::getData2(RunV.gRacHORRunningMethodPos[h], "~");
    for (int phase = 1; phase <= 4; ++phase) {
        int& place = RunV.gRacHORRunningMethodP[phase][h];
        place = std::clamp(PubF::ArrayInt(places, phase), 0, 99);
        // A phase without a place inherits the one before it: 3, 0, 5, 0 becomes 3, 3, 5, 5. Only
        // phase 1 can stay 0.
        if (place == 0 && phase > 1) place = RunV.gRacHORRunningMethodP[phase - 1][h];
    }

    RunV.gRacRunGateDelate[h] = gateDelay(h);

    // The text packs two numbers: the first two characters are the extra speed, the last four the
    // top power. "050320" means 5 and 320.
    RunV.gRacRunTopAddSpeed[h] = PubF::ValInt(PubF::Left(RunV.gRacHORTopSpeed[h], 2));
    float power = PubF::ValInt(PubF::Right(RunV.gRacHORTopSpeed[h], 4));

    // Abilities stop at 100, so 95 with a bonus of 10 becomes 100.
    const auto add = [h](Runners<int>& ability, int bonus) { ability[h] = std::min(ability[h] + bonus, 100); };
    if (const int item = RunV.gRacHORHA[h]; item > 0) {
        add(RunV.gRacHORStarting, itemBonus(1, item));
        add(RunV.gRacHORTurnRound, itemBonus(1, item));
    }
    if (const int item = RunV.gRacHORHB[h]; item > 0) power += itemBonus(2, item);
    if (const int item = RunV.gRacHORHC[h]; item > 0) {
        add(RunV.gRacHORStarting, itemBonus(3, item));
        add(RunV.gRacHORTurnRound, itemBonus(3, item));
        add(RunV.gRacHORControl, itemBonus(3, item));
    }
    // Only the best speed rises, which widens the span that setPaces divides.
    if (const int item = RunV.gRacHORHD[h]; item > 0) most += 2 * itemBonus(4, item);

    power *= weightFactor(RunV.gRacHORWT[h]);
    const int weight = RunV.gRacHORWeight[h];
    // Only the first match applies. The horse's own weight range comes first, so the fixed limits
    // 949 and 1401 matter only for a weight inside that range.
    if (weight < RunV.gRacHORBWeight1[h])
        power *= 0.95f;
    else if (weight > RunV.gRacHORBWeight2[h])
        changeSpeeds(-1);
    else if (weight <= 949)
        power *= 0.9f;
    else if (weight >= 1401)
        changeSpeeds(-2);

    changeSpeeds(groundSpeed(h));
    power *= rainFactor(RunV.gRacHORRain[h]);
    const int races = RunV.gRacHORNoofRace[h];
    if (PubF::CheckHorseStatus(races + 1, RunV.gRacHORPeriod[h], RunV.gRacHORAge[h], 0) >= 3) power *= 0.9f;
    power *= raceCountFactor(races);

    // Added after the weight, rain and race count factors, so those do not shrink this bonus. One
    // match gives 30 power and 1 best speed; more give 60 and raise the least speed as well.
    if (const int good = goodDistances(h); good > 0) {
        power += good == 1 ? 30 : 60;
        most += 1;
        if (good > 1) least += 1;
    }
    const std::string& goodStyles = RunV.gRacHORGoodRM[h];
    const auto liked = std::count(goodStyles.begin(), goodStyles.end(), static_cast<char>('0' + style));
    // A style listed once earns nothing, twice earns 30, and three times or more 60.
    if (liked >= 2) power += liked == 2 ? 30 : 60;

    const int ridden = RunV.gRacUserControlHorse;
    // Easy mode weakens only the computer's horses, never the ridden one. Mode 20 leaves 80
    // percent; the cap at 100 keeps the factor from going negative.
    if (RunV.gRacEasyMode > 0 && ZuvaRaceF::gZRD_ResultNo[ridden] <= RunV.gRacEasyModeResultNo &&
        RunV.gRacComputerControl[h] && h != ridden)
        power *= (100 - std::min(RunV.gRacEasyMode, 100)) / 100.0f;

    setPaces(h, method, style);
    constexpr std::array<int, 4> stylePower{30, -30, -30, -20};
    // Styles run from 1 to 4, as styleOf guarantees, so the index stays in range.
    power += stylePower[style - 1];
    power = PubF::Int(power);

    RunV.gRacRunTopPower[h] = power;
    // The running values use finer units than the ratings: top power times 10 and total power
    // times 100. A cap of 1350 starts as 135000.
    RunV.gRacRunCurTopPower[h] = power * 10;
    RunV.gRacRunCurPower[h] = RunV.gRacHORMaxPower[h] * 100;
    // The start is well below the least speed: 717 with a starting ability of 60 gives 577.
    RunV.gRacRunCurSpeed[h] = least + RunV.gRacHORStarting[h] - 200;
    RunV.gRacRunCurMaxSpeed[h] = most;
}

void SetUpRunners() {
    RunV.gRacReplayStr.clear();  // or a race that ends before its last 300 m would show the replay of an older one
    const int ridden = RunV.gRacUserControlHorse;
    // A full copy, taken before the loop, because the calculation overwrites the ridden horse's
    // values in place.
    const RaceState joined = RunV;
    // Includes the ridden horse even online, so that its other fields are reset and its gate
    // number is drawn in the usual order.
    for (int horse = 1; horse <= RaceF::gNoofRacingHorse; ++horse) CalHorseRunningValue(horse);
    if (!isOnlineRace() || ridden == 0) return;

    // Takes a pointer to a member, so one lambda serves fields of different types. Fields not
    // listed below, such as the gate delay, keep the newly calculated value.
    const auto restore = [&](auto RaceState::*field) { (RunV.*field)[ridden] = (joined.*field)[ridden]; };
    restore(&RaceState::gRacHORMinSpeed);
    restore(&RaceState::gRacHORMaxSpeed);
    restore(&RaceState::gRacRunCurSpeed);
    restore(&RaceState::gRacHORRunningMethodType);
    for (int phase = 1; phase <= 4; ++phase)
        RunV.gRacHORRunningMethodPer[phase][ridden] = joined.gRacHORRunningMethodPer[phase][ridden];
    restore(&RaceState::gRacHORMaxPower);
    restore(&RaceState::gRacRunCurPower);
    restore(&RaceState::gRacRunTopPower);
    restore(&RaceState::gRacRunCurTopPower);
    restore(&RaceState::gRacHORStarting);
    restore(&RaceState::gRacHORControl);
}

void InitRunVariable() {
    RunV.gRacCountDown = 5;
    RunV.gGateOpen = false;
    RunV.gTimeElapsed = 0;
    RunV.gRacTempResult = 0;
    RunV.gRacTotalTime = 0;
    RunV.gRacTime = {};
    RunV.gRacTimeStr = {};
    RunV.gRacRunSortHor = {};
    RunV.gRacRunInOutSide = 0;
    RunV.gRacRunWind = {};

    for (auto* texts : {&RunV.gRacRunHorStr, &RunV.gRacRunVerStr, &RunV.gRacRunCurSpeedStr, &RunV.gRacRunImageNoStr,
                        &RunV.gRacRunOtherStr})
        *texts = {};
    RunV.gRacRunHorRec = RunV.gRacRunHorLastFlag = RunV.gRacRunVerLastFlag = {};
    RunV.gRacRunStrCount = RunV.gRacRunAccDelayCount = 0;
    RunV.gRacRunDelayCount = 0;
    RunV.gRacRunServerSyn = false;

    // Rewinds the recorded actions without deleting them, so that getStoreAction can give them out
    // again from the first entry.
    RunV.gRacStoreAction_Pointer = RunV.gRacStoreAction_AccCount = 0;
    RunV.gRacStoreAction_Count = RunV.gRacStoreAction_LastCount = 0;
    // Makes the next StoreReplayStr that gets past its distance check begin a new text with a
    // header.
    RunV.gRacReplayStart = true;
    RunV.gRacReplayStr.reserve(32768);  // longer than any race writes, so that no tick has to allocate memory
    ForgetLastRecord();
    const int rail = CheckShatin1000() ? 1304 : 104;
    for (int horse = 1; horse <= RaceF::gNoofRacingHorse; ++horse) {
        RunV.gRacRunHor[horse] = 0;
        // Stands are 96 apart, counted from the rail: stand 3 starts at 288 + 104 = 392, or at
        // 1592 where CheckShatin1000 holds. The clamp keeps a bad stand number from placing a
        // runner far off the track.
        RunV.gRacRunVer[horse] = 96 * std::clamp(RunV.gRacRunStandNo[horse], 0, 14) + rail;
        RunV.gRacRunTempHor[horse] = 0;
        RunV.gRacRunImageNo[horse] = 1;
    }
}

}  // namespace RunF
