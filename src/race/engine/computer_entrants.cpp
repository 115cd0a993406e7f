/*
 * Draws a computer runner from the shared random sequence and writes it into that horse's slots of
 * RunV. getComputerHorse sets the fixed values first and then draws; some steps read what an
 * earlier one stored: the weight needs points and wins, the places need the style, the speeds need
 * the distance. Each draw takes the next number of the sequence, so adding, dropping or moving one
 * changes the values drawn after it.
 */
#include "race/engine/computer_entrants.h"

#include "frame/random.h"
#include "frame/text_helpers.h"
#include "race/engine/runner_setup.h"
#include "race/engine/whole.h"

namespace RunF {
namespace {

int draw(int count) {  // 0 to count - 1
    return wholeBelow(PubF::Rnd() * count);
}

struct Style {
    int first, third, topPower;  // paces of two phases in percent; the others are 40 and 99
};
constexpr std::array<Style, 4> kStyles{{{70, 55, 3500}, {50, 62, 3600}, {30, 66, 3700}, {10, 74, 3800}}};

void drawRunningMethod(int horse, int raceClass) {
    const bool best = raceClass == 8 || raceClass == 9;
    const int style = draw(4) + 1;
    Style values = kStyles[style - 1];
    int addSpeed = 30;
    // Classes other than 8 and 9 skip the extra draw, because || stops at the first true side. In
    // classes 8 and 9 a 3, one time in five, keeps the table values and an addSpeed of 30 and
    // makes no more draws.
    if (!best || draw(5) != 3) {
        const int spread = best ? 2 : raceClass == 7 ? 4 : 6;
        values.first -= draw(spread);
        values.third -= draw(spread);
        addSpeed = best ? 28 + draw(3) : raceClass == 7 ? 26 + draw(5) : 24 + draw(7);
        values.topPower -= draw(best ? 31 : raceClass == 7 ? 51 : 71);
    }
    // The string has fixed positions: one digit of style, then four paces of two digits. Style 2
    // with draws of 3 and 5 in class 6 gives 47 and 57, so "247405799". Style 4 can fall to 5 in
    // the first phase, which has to be written as "05".
    RunV.gRacHORRunningMethod[horse] =
        PubF::CStr(style) + PubF::twoDigits(values.first) + "40" + PubF::CStr(values.third) + "99";
    RunV.gRacHORTopSpeed[horse] = PubF::CStr(addSpeed) + PubF::CStr(values.topPower);
}

const char* drawPlaces(int raceClass, int style) {
    if (raceClass != 8 && raceClass != 9) PubF::Rnd();  // not used, but the next draws depend on it
    constexpr std::array<std::array<const char*, 3>, 4> places{{{"~4~5~6~7~", "~4~5~6~", "~2~3~"},
                                                                {"~5~6~7~8~", "~5~6~7~", "~6~7~8~"},
                                                                {"~8~9~10~", "~9~10~11~", "~9~10~11~12~"},
                                                                {"~10~11~12~", "~11~12~13~", "~10~11~"}}};
    return places[style - 1][std::min(draw(3), 2)];
}

void drawSpeeds(int horse, int raceClass) {
    const SpeedPower caps = getMinMaxSpeedPower(whole(RunV.gRacHORDistance[horse]));
    const auto slower = [raceClass] {
        // Class 9 runs at the limits and draws nothing; class 8 loses 0 to 2, class 7 10 to 15,
        // the others 15 to 20. Maximum and minimum are drawn apart.
        return raceClass == 9 ? 0 : raceClass == 8 ? draw(3) : draw(6) + (raceClass == 7 ? 10 : 15);
    };
    RunV.gRacHORMaxSpeed[horse] = caps.MaxSpeed - slower();
    RunV.gRacHORMinSpeed[horse] = caps.MinSpeed - slower();
}

void drawBodyWeight(int horse) {
    const int least = 950 + draw(200);
    int range = draw(151);
    // A range of 0 is drawn again from 0 to 50, at the cost of one more draw. With least 1000 and
    // range 30 the two limits are 1000 and 1080, and the weight is 1010.
    if (range == 0) range = draw(51);
    RunV.gRacHORBWeight1[horse] = least;
    RunV.gRacHORBWeight2[horse] = least + 50 + range;
    RunV.gRacHORWeight[horse] = least + 10;
}

}  // namespace

int CalHorseWT(int horse) {
    const int points = RunV.gRacHORPoint[horse], wins = RunV.gRacHORG1[horse];
    switch (RunV.gRacClass) {
        case 8:
            return std::clamp(126 + wins, 126, 135);
        case 7:
            return std::clamp(126 + 2 * wins, 126, 135);
        case 6:
            // One unit for every two points above 80, rounded down: 91 points give 131, cut to 130
            // if gRacHORFirst is 0.
            return points < 81 ? 126
                               : std::clamp(126 + (points - 80) / 2, 126, RunV.gRacHORFirst[horse] == 0 ? 130 : 135);
        default:
            return 126;
    }
}

void getComputerHorse(int h) {
    const int raceClass = RunV.gRacClass;
    const bool graded = raceClass >= 6 && raceClass <= 9;

    RunV.gRacComputerControl[h] = true;
    RunV.gRacUserID[h] = 0;
    RunV.gRacUserName[h] = "電腦控制";
    RunV.gRacHORName[h] = "電腦馬";
    RunV.gRacUserGateRndNo[h] = 0;
    RunV.gRacRunClickFlag[h] = 0;
    RunV.gRacUserSilks[h] = {};
    RunV.gRacHORSex[h] = "M";
    RunV.gRacHORZuvaReduceFlag[h] = "00000";
    RunV.gRacHORStatus[h] = 2;
    for (auto* text : {&RunV.gRacUserFBID, &RunV.gRacUserJockeyName, &RunV.gRacUserAction, &RunV.gRacUserActionPrev,
                       &RunV.gRacUserActionStore, &RunV.gRacHORGoodGreenDistance, &RunV.gRacHORGoodDirtDistance,
                       &RunV.gRacHORGoodRaceNo, &RunV.gRacHORGoodRM, &RunV.gRacHORPeriod, &RunV.gRacHORFather,
                       &RunV.gRacHORMother, &RunV.gRacHORResultList})
        (*text)[h].clear();
    for (auto* id : {&RunV.gRacHORID, &RunV.gRacHORFatherID, &RunV.gRacHORMotherID}) (*id)[h] = 0;
    for (auto* number : {&RunV.gRacHORAllowTrain, &RunV.gRacHORBAllowTrain, &RunV.gRacHORNoofRace, &RunV.gRacHORG1,
                         &RunV.gRacHORFirst, &RunV.gRacHORComStarting, &RunV.gRacRunSelectTrack})
        (*number)[h] = 0;
    for (auto& adjustment : RunV.gRacHORRunningMethodAdj) adjustment[h] = 0;

    if (graded) RunV.gRacHORPoint[h] = (raceClass == 6 ? 80 : raceClass == 7 ? 100 : 120) + draw(20);
    RunV.gRacHORClass[h] = raceClass;
    // Needs the points drawn just before and the zeros set earlier in gRacHORG1 and gRacHORFirst;
    // in classes 7 and 8 the result here is therefore 126.
    RunV.gRacHORWT[h] = CalHorseWT(h);

    drawRunningMethod(h, raceClass);
    RunV.gRacHORRunningMethodPos[h] = drawPlaces(raceClass, PubF::ValInt(PubF::Left(RunV.gRacHORRunningMethod[h], 1)));
    RunV.gRacHORDistance[h] = RunV.gRacDistance;
    drawSpeeds(h, raceClass);

    RunV.gRacHORGreen[h] = 3;
    RunV.gRacHORDirt[h] = raceClass == 7 || raceClass == 8 ? 3 : 2 + draw(2);
    RunV.gRacHORRain[h] = raceClass == 8 ? 3 : raceClass == 7 ? 2 + draw(2) : 1 + draw(3);
    RunV.gRacHORHR[h] = 1;
    RunV.gRacHORHair[h] = 1;

    const bool best = raceClass == 8 || raceClass == 9;
    // Outside classes 6 to 9 these four are 0 and use no draws.
    RunV.gRacHORHA[h] = graded ? draw(best ? 4 : 2) : 0;
    RunV.gRacHORHB[h] = graded ? draw(best ? 21 : 11) : 0;
    RunV.gRacHORHC[h] = graded ? draw(best ? 21 : 11) : 0;
    RunV.gRacHORHD[h] = graded ? draw(best ? 4 : 2) : 0;

    RunV.gRacHORAge[h] = 3 + draw(4);
    RunV.gRacHORStarting[h] = 70 + draw(31);
    RunV.gRacHORControl[h] = 70 + draw(31);
    RunV.gRacHORTurnRound[h] = 80 + draw(21);
    drawBodyWeight(h);
    draw(5);  // two training counts that nothing reads; later draws depend on them
    draw(5);
}

int getRNDRMPos(int grade, int style) {
    int place = 0;
    if (grade == 6 || grade == 7)
        place = draw(2) == 1 ? 1 : 2;
    else
        place = draw(grade == 4 ? 6 : grade == 5 ? 4 : 8) == 1 ? 1 : draw(2) + 2;
    // Added to a place of 1 to 3, by style: grade 5, style 3 and a drawn place of 2 give 5.
    constexpr std::array<int, 5> further{0, 0, 1, 3, 5};
    return place + (style >= 1 && style <= 4 ? further[style] : 0);
}

std::string getRNDSex() {
    return draw(30) == 0 ? "F" : "M";
}

int getHorseHair(int coat) {
    switch (coat) {
        case 1:
        case 2:
        case 3:
        case 8:
        case 10:
            return 1 + draw(5);
        case 4:
        case 9:
            return 1 + draw(4);
        case 5:
            return 2 + draw(2);
        case 6:
        case 7:
            return 2 + draw(3);
        case 11:
        case 12:
            return draw(2) == 0 ? 3 : 6;
        default:
            return 0;
    }
}

void getRNDHorsePower(int flag, int horse, const std::string& period, int raceClass, int topPower, int bestTopPower) {
    // Flag 3 draws a new best power and uses it for both fields. Flag 2 keeps the best and sets
    // the present power below it: best 400, a period that starts with 1 and a draw of 10 give 340.
    // Other flags store the arguments as they are.
    if (flag == 3) bestTopPower = draw(50) + (raceClass == 8 || raceClass == 9 ? 350 : raceClass == 7 ? 300 : 280);
    if (flag == 2)
        topPower = bestTopPower - (draw(31) + (period.starts_with('1') ? 50 : period.starts_with('2') ? 70 : 90));
    RunV.gRacHORTopPower[horse] = flag == 3 ? bestTopPower : topPower;
    RunV.gRacHORBTopPower[horse] = bestTopPower;
}

}  // namespace RunF
