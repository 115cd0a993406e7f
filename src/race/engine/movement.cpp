/*
 * Turns the digits queued for one runner into speed, stamina and sideways moves, and plays the
 * result out over 8 ticks. A runner whose tick count is 0 decides first: digits from the player or
 * the computer rider are read together with the earlier ones and leave a forward distance and a
 * left or right amount pending in RunV. Each tick then takes one share of these and hands it to
 * the move functions in RunF, which deal with the neighbours. Those can also add pushes to the
 * pending amounts of other runners between decisions.
 */
#include "race/engine/movement.h"

#include <cmath>
#include <string_view>

#include "race/engine/computer_rider.h"
#include "race/engine/course.h"
#include "race/engine/neighbours.h"
#include "race/engine/pace_help.h"
#include "race/engine/physics.h"
#include "race/engine/whole.h"

namespace MainF {
namespace {

void keepLast(std::string& text, std::size_t count) {
    if (text.size() > count) text.erase(0, text.size() - count);
}

// In the last 300 m, after steady strokes with or without pauses between them, the next one comes by itself.
void followWhipRhythm(std::string& queue, std::string& rhythm) {
    // Strokes at decisions 1 and 3 with pauses at 2 and 4 build "5 5 ", and an empty fifth
    // decision then queues a 5. The history is cleared with it, so the rhythm has to be built up
    // again before another stroke comes by itself.
    if (queue.empty()) {
        if (rhythm == "5 5 " || rhythm == "5555")
            queue = "5";
        else if (rhythm == "6 6 " || rhythm == "6666")
            queue = "6";
        if (queue.empty())
            rhythm += ' ';
        else
            rhythm.clear();
    } else if (queue == "55" || queue == "66") {
        rhythm += queue;
    } else if (queue[0] == '5' || queue[0] == '6') {
        rhythm += queue[0];
    } else {
        rhythm.clear();
    }
    keepLast(rhythm, 4);
}

// What a decision works with: the digits applied last, then the new ones. A repeated digit acts more strongly.
struct Decision {
    int horse;
    float hor;
    bool onBend, homeStraight;
    std::string combined;

    // Counts the digit back from the newest, up to 3: "11" applied and "1" queued make "111",
    // which gives 3. The least result is 1, because the action is chosen by the first queued
    // digit: a queue of "12" pushes although the text ends in 2.
    int inARow(char digit) const {
        int count = 0;
        while (count < 3 && count < static_cast<int>(combined.size()) && combined.rbegin()[count] == digit) ++count;
        return std::max(count, 1);
    }
};

// Leaves only this digit, repeated, so that the next decision can carry the streak on; a different
// digit starts again at 1.
void apply(const Decision& now, char digit, int inARow) {
    RunV.gRacUserActionPrev[now.horse].assign(static_cast<std::size_t>(inARow), digit);
}

void push(const Decision& now) {
    const int horse = now.horse, inARow = now.inARow('1');
    // Taken off the maximum speed that is handed to AddSpeed. The home straight is tested first
    // because it also lies beyond mark 1.
    const int reserve = now.homeStraight ? 100 : now.hor > RunV.gRacRunDistance[1] ? 50 : 0;
    const bool strong = inARow == 3 || (inARow == 2 && now.hor < RunV.gRacFirstDistance[1]);
    RunV.gRacRunImageNo[horse] = strong ? 3 : 2;
    RunF::AddSpeed(horse, inARow == 3 ? 30.0f : inARow == 2 ? 15.0f : 3.0f, RunV.gRacRunCurMaxSpeed[horse] - reserve);
    RunF::ReduceTopPower(horse, inARow == 3 ? 30 : inARow == 2 ? 15 : 5);
    apply(now, '1', inARow);
}

void hold(const Decision& now) {
    const int horse = now.horse, inARow = now.inARow('4');
    bool celebrates = false;
    // The clicks hold earlier decisions only, so the gesture depends on the two strokes just
    // before this hold. The hold still costs speed and power when the rider celebrates.
    if (now.hor >= RunV.gRacLastDistance[1]) {
        const std::string_view clicks = RunV.gRacUserActionClick[horse];
        const int gesture = clicks.ends_with("55")   ? 9993
                            : clicks.ends_with("66") ? 9994
                            : clicks.ends_with("56") ? 9995
                            : clicks.ends_with("65") ? 9996
                                                     : 0;
        celebrates = gesture != 0 && RunF::SortHorseHOR(horse) == 1;
        if (celebrates) RunV.gRacRunActionFinishNo[horse] = gesture;
    }
    if (inARow == 3 && !celebrates) RunV.gRacRunImageNo[horse] = 4;
    RunF::ReduceSpeed(horse, inARow == 3 ? 40.0f : inARow == 2 ? 20.0f : 3.0f);
    RunF::ReduceTopPower(horse, inARow == 3 ? 40 : inARow == 2 ? 20 : 5);
    if (now.hor > RunV.gRacRunDistance[4]) RunF::ReduceTopPower(horse, 300);
    apply(now, '4', inARow);
}

void steer(const Decision& now, char digit) {
    const int horse = now.horse, inARow = now.inARow(digit);
    const auto& round = RunV.gRacRoundDistance;
    int move = 20 + 20 * inARow;  // 40, 60, 80
    // Left is outwards, right is towards the rail. A third 2 in a row gives 80 + 20 = 100 cm on a
    // bend before round[4], and 120 cm anywhere past it.
    if (digit == '2') {
        if (now.hor > round[4])
            move += 40;
        else if (now.onBend)
            move += 20;
    } else {
        if (now.hor <= round[3])
            move += 40;
        else if (!now.onBend)
            move += 20;
    }
    const bool left = digit == '2';
    (left ? RunV.gRacRunRemindLeftUserControl : RunV.gRacRunRemindRightUserControl)[horse] = true;
    (left ? RunV.gRacRunRemindLeft : RunV.gRacRunRemindRight)[horse] += move;
    RunV.gRacRunImageNo[horse] = (left ? 5 : 7) + (inARow > 1);
    if (RunV.gRacRunCurSpeed[horse] > RunV.gRacRunCurMaxSpeed[horse] - 40) RunF::ReduceSpeed(horse, 5);
    apply(now, digit, inARow);
}

// Before the home straight a stroke costs double; after a hold or a stroke on the other side it costs far more.
void whip(const Decision& now, char digit) {
    const int horse = now.horse, inARow = now.inARow(digit);
    const bool left = digit == '5';
    const std::string_view clicks = RunV.gRacUserActionClick[horse];
    // Prices are those before the home straight and are halved in it. A single stroke right after
    // a hold adds up 500, 1200 and 300: 2000 before the straight, 1000 in it.
    const auto price = [&](int power) { RunF::ReduceTopPower(horse, now.homeStraight ? power / 2 : power); };
    (left ? RunV.gRacRunRemindLeftUserControl : RunV.gRacRunRemindRightUserControl)[horse] = true;
    const bool again = inARow > 1 || clicks.find(digit) != std::string_view::npos;
    RunV.gRacRunImageNo[horse] = (left ? 9 : 11) + again;
    RunF::HorseClick(horse, left ? 1 : 2, inARow);
    if (inARow > 1) {
        price(inARow == 3 ? 600 : 400);
    } else {
        if (clicks.ends_with(left ? '6' : '5') || clicks.ends_with('4')) price(500);
        if (clicks.find('4') != std::string_view::npos) {
            price(1200);
            (left ? RunV.gRacRunRemindLeft : RunV.gRacRunRemindRight)[horse] += 20;
        }
        price(300);
    }
    apply(now, digit, inARow);
}

// Without push, hold or whip, a fast runner slows down, and a runner with a free way before it gains a little speed.
void runFree(const Decision& now) {
    const auto& mark = RunV.gRacRunDistance;
    const auto& pace = RunV.gRacHORRunningMethodPer;
    const int horse = now.horse;
    const float speed = RunV.gRacRunCurSpeed[horse];
    if (!now.homeStraight) {
        if (now.hor > mark[1] + 2000 && speed > pace[3][horse] + 20) RunF::ReduceSpeed(horse, 20);
    } else if (now.hor >= mark[4] + 5000 &&
               speed > std::min(pace[2][horse] - 50, RunV.gRacRunCurMaxSpeed[horse] - 100.0f)) {
        RunF::ReduceSpeed(horse, 30);
    }
    // The gain below needs 640 cm, two lengths, free ahead, and is not given in the home straight.
    if (now.homeStraight || RunF::CheckFrontHorse(horse, 640, 0).room < 640) return;
    const int control = RunV.gRacHORControl[horse];
    int pull = control <= 30 ? 2 : control <= 80 ? 1 : 0;
    // One more for each side with less than 20 cm free, whether a neighbour or the edge of the
    // course is there. Control 50 with one close neighbour gives 1 + 1 = 2.
    pull += (RunF::CheckRightHorse(horse, 20).room <= 19) + (RunF::CheckLeftHorse(horse, 20).room <= 19);
    if (pull > 0) RunF::AddSpeed(horse, pull, RunF::targetPace(RunV, horse) + 30);
}

void interpret(int horse, bool onBend) {
    const auto& mark = RunV.gRacRunDistance;
    const float hor = RunV.gRacRunHor[horse];
    std::string& queue = RunV.gRacUserAction[horse];
    keepLast(queue, 2);
    if (RunV.gRacRunImageNo[horse] > 0) RunV.gRacRunImageNo[horse] = 0;
    if (hor >= RunV.gRacLastDistance[3]) followWhipRhythm(queue, RunV.gRacUserLastClick[horse]);

    std::string& applied = RunV.gRacUserActionPrev[horse];
    // Holds a copy of the joined text, because the actions overwrite the applied digits while they
    // still work with it.
    const Decision now{horse, hor, onBend, hor >= mark[4], applied + queue};
    const char first = queue.empty() ? ' ' : queue[0];
    switch (first) {
        case ' ':
            applied = " ";
            break;
        case '1':
            push(now);
            break;
        case '4':
            hold(now);
            break;
        case '2':
        case '3':
            steer(now, first);
            break;
        case '5':
        case '6':
            whip(now, first);
            break;
        default:
            break;
    }
    // Updated after the action, so that hold and whip see earlier decisions only. It takes the
    // applied text: a second stroke in a row adds two digits, a pause adds a space.
    std::string& clicks = RunV.gRacUserActionClick[horse];
    clicks += applied;
    keepLast(clicks, 3);

    if (first == ' ' || first == '2' || first == '3') runFree(now);
    RunF::ReducePowerDependSpeed(horse);
    if (hor >= mark[1] + 500 && hor <= mark[3] &&
        RunV.gRacRunCurSpeed[horse] < RunV.gRacHORRunningMethodPer[2][horse] - 30)
        RunF::ReduceTopPower(horse, 200);
    queue.clear();
}

void decide(int horse) {
    float& left = RunV.gRacRunRemindLeft[horse];
    float& right = RunV.gRacRunRemindRight[horse];
    // What the last step left over is dropped. Pushes meant for this step wait in the Next fields
    // and are merged further down.
    left = right = 0;
    RunV.gRacRunRemindLeftUserControl[horse] = RunV.gRacRunRemindRightUserControl[horse] = false;

    const float hor = RunV.gRacRunHor[horse];
    const bool onBend = RunF::CheckisRound(hor) > 0;
    if (RunV.gRacComputerControl[horse]) {
        RunF::ComputerControl_New(horse, onBend, false);
    } else {
        // Digits already queued win. Easy control comes next, and the computer rider is asked only
        // if the queue is still empty.
        const std::string& queue = RunV.gRacUserAction[horse];
        if (queue.empty() && RunV.gRacEasyControlMode == 1 && horse == RunV.gRacUserControlHorse)
            RunF::EasyControlMode(horse);
        if (queue.empty()) RunF::ComputerControl_New(horse, onBend, true);
    }

    if (hor >= RunF::post() + 5000)
        RunF::ReduceSpeed(horse, 60);
    else if (RunV.gRacRunCurPower[horse] <= 0 || RunV.gRacRunCurTopPower[horse] <= 0)
        RunF::ReduceSpeed(horse, 100);
    else
        interpret(horse, onBend);

    const float distance = RunV.gRacRunCurSpeed[horse];
    RunF::ReduceSpeedRound(horse, distance);  // only for the drift that it adds: the runner covers its full speed
    RunF::BallOut(horse);
    RunF::ReduceCurPower(horse, distance);
    // Charged before the deferred pushes are merged, so a runner does not pay here for those.
    if (left > 0) RunF::ReduceCurPower(horse, left);
    if (right > 0) RunF::ReduceCurPower(horse, right);

    constexpr int ticks = RaceState::gRacRunCount;
    RunV.gRacRunRemindCount[horse] = ticks;
    RunV.gRacRunRemindSpeed[horse] = distance;
    const int step = distance > 0 ? wholeBelow(distance / ticks) : 0;
    RunV.gRacRunRemindSpeedFlag[horse] = step;
    // A speed of 1003 gives 125 cm a tick and a remainder of 3: three ticks of 126 and five of 125
    // make 1003.
    RunV.gRacRunRemindSpeedMod[horse] = distance > 0 ? std::fmod(distance, ticks) : 0;

    // The larger of own move and deferred push counts, not their sum. The balancing has to follow
    // the new tick count, since it divides by it.
    left = std::max(left, RunV.gRacRunRemindLeftNext[horse]);
    right = std::max(right, RunV.gRacRunRemindRightNext[horse]);
    RunV.gRacRunRemindLeftNext[horse] = RunV.gRacRunRemindRightNext[horse] = 0;
    RunF::BalanceLeftRight(horse);
}

// One share of a move: whole cm, and one more while something of the remainder is left.
int share(float& pending, float perTick, float& remainder) {
    int step = whole(perTick);
    // A fraction also earns a full extra cm: a remainder of 3.5 serves four ticks, so a move of
    // 1003.5 covers 1004.
    if (remainder > 0) {
        remainder -= 1;
        ++step;
    }
    pending -= step;
    return step;
}

}  // namespace

void getHorsePosition(int horse) {
    int& count = RunV.gRacRunRemindCount[horse];
    if (count == 0) decide(horse);

    const int forward =
        share(RunV.gRacRunRemindSpeed[horse], RunV.gRacRunRemindSpeedFlag[horse], RunV.gRacRunRemindSpeedMod[horse]);
    if (forward >= 1) RunF::HorseFrontMove(horse, forward);

    // True only in the first tick after a decision, so that steering into the edge of the course
    // is charged once and not in all 8 ticks.
    const bool decided = count == RaceState::gRacRunCount;
    if (RunV.gRacRunRemindLeft[horse] > 0) {
        const int move =
            share(RunV.gRacRunRemindLeft[horse], RunV.gRacRunRemindLeftFlag[horse], RunV.gRacRunRemindLeftMod[horse]);
        if (move >= 1) RunF::HorseLeftMove(horse, move, decided && RunV.gRacRunRemindLeftUserControl[horse]);
    } else if (RunV.gRacRunRemindRight[horse] > 0) {
        const int move = share(RunV.gRacRunRemindRight[horse], RunV.gRacRunRemindRightFlag[horse],
                               RunV.gRacRunRemindRightMod[horse]);
        if (move >= 1) RunF::HorseRightMove(horse, move, decided && RunV.gRacRunRemindRightUserControl[horse]);
    }
    // Lowered only after the moves, because a push that arises during them is spread over the
    // ticks left, the present one included.
    --count;

    const float hor = RunV.gRacRunHor[horse], straight = RunV.gRacRunDistance[4];
    // Judged only over the first 100 m of the home straight; after that the last value stands.
    if (horse == RunV.gRacUserControlHorse && hor > straight && hor < straight + 10000) {
        const float lane = RunV.gRacRunVer[horse];
        RunV.gRacRunInOutSide = lane <= 80 ? 1 : lane >= 800 ? 2 : 0;
    }
}

}  // namespace MainF
