/*
 * Chooses the button digits for one horse and writes them to gRacUserAction. ComputerControl_New
 * whips before position 0 and in the finish; between these it holds or pushes towards a target
 * speed, and steers only when that gives no action. The helpers look at gRacUserActionPrev, so
 * that presses pause or alternate from tick to tick. EasyControlMode uses the same hold and push.
 * Of the digits, 1 pushes, 4 holds, 2 and 3 move left and right, and 5 and 6 whip.
 */
#include "race/engine/computer_rider.h"

#include <string_view>

#include "race/engine/course.h"
#include "race/engine/neighbours.h"
#include "race/engine/physics.h"
#include "race/engine/whole.h"

namespace RunF {
namespace {

using Digits = std::string_view;

bool lastWas(int horse, Digits digits) {
    // Compares the end only, so "1" also matches "11"; callers that tell them apart test "11"
    // first.
    return RunV.gRacUserActionPrev[horse].ends_with(digits);
}
bool roomLeft(int horse, int move) {
    return CheckLeftHorse(horse, move).room >= move;
}
bool roomRight(int horse, int move) {
    return CheckRightHorse(horse, move).room >= move;
}

Digits push(int horse, int target) {
    const float missing = target - RunV.gRacRunCurSpeed[horse];
    if (missing <= 3) return "";
    if (missing <= 15) return lastWas(horse, "1") ? "" : "1";
    // A runner that stays 20 short gets "11", then a pause, then "11" again; after a single "1"
    // comes another "1".
    if (missing <= 30) return lastWas(horse, "11") ? "" : lastWas(horse, "1") ? "1" : "11";
    return lastWas(horse, "11") ? "1" : "11";
}

Digits hold(int horse, int target) {
    const float over = RunV.gRacRunCurSpeed[horse] - target;
    if (over < 3) return "";
    if (over < 20) return lastWas(horse, "4") ? "" : "4";
    return lastWas(horse, "44") ? "" : lastWas(horse, "4") ? "4" : "44";
}

Digits whip(int horse) {
    Digits once = "6", twice = "66";
    int side = 1;  // not the side of the stroke; it must stay so, because recorded races depend on it
    // The stroke is 6 unless the right has less than 10 of room and the left has 10; with both
    // sides tight it stays 6, but side becomes 0.
    if (CheckRightHorse(horse, 10).room < 10) {
        side = 0;
        if (CheckLeftHorse(horse, 10).room >= 10) {
            once = "5";
            twice = "55";
            side = 2;
        }
    }
    const char digit = once[0];
    const std::string& last = RunV.gRacUserActionPrev[horse];
    const int strength = !last.ends_with(digit) ? 1 : last.ends_with(twice) ? 3 : 2;
    const int reachable = HorseClick_AddSpeed(horse, side, strength, true) + RunV.gRacRunCurMaxSpeed[horse];
    const float hor = RunV.gRacRunHor[horse], speed = RunV.gRacRunCurSpeed[horse];
    if (hor < RunV.gRacRunDistance[4] + 5000 && speed + 30 < reachable) return twice;
    // Until 150 m before the post the whip rests once the reachable speed is there; after that at
    // least one stroke is given.
    if (hor <= RunV.gRacLastDistance[1] - 5000 && speed >= reachable) return "";
    return once;
}

// A wide move is not repeated at full strength: "22", then "2"; a middle one pauses, a small one alternates.
Digits left(int horse, bool onBend, bool anyRoom) {
    // Moves to the left need 20 more room on a bend than on a straight, and right() has it the
    // other way round. On a straight left() tries 80, then 60, then 40; anyRoom accepts a gap of
    // only 2.
    const int full = onBend ? 100 : 80;
    if ((anyRoom && CheckLeftHorse(horse, 10).room >= 2) || roomLeft(horse, full))
        return lastWas(horse, "22") ? "2" : "22";
    if (roomLeft(horse, full - 20)) return lastWas(horse, "22") ? "" : lastWas(horse, "2") ? "2" : "22";
    if (roomLeft(horse, full - 40)) return lastWas(horse, "2") ? "" : "2";
    return "";
}

Digits right(int horse, bool onBend, bool anyRoom) {
    const int full = onBend ? 80 : 100;
    // An exact comparison, unlike lastWas: "33" doesn't count here.
    const bool lastWasOne = RunV.gRacUserActionPrev[horse] == "3";
    if (anyRoom && CheckRightHorse(horse, 10).room >= 2) return lastWasOne ? "3" : "33";
    if (roomRight(horse, full)) return (onBend ? lastWas(horse, "33") : lastWasOne) ? "3" : "33";
    if (roomRight(horse, full - 20)) return lastWas(horse, "33") ? "" : lastWas(horse, "3") ? "3" : "33";
    if (roomRight(horse, full - 40)) return lastWas(horse, "3") ? "" : "3";
    return "";
}

int paceAdjustment(int horse) {
    return whole(RunV.gRacHORRunningMethodAdj[SectionAt(whole(RunV.gRacRunHor[horse]))][horse]);
}

// Makes the computer aim for a slightly lower or higher speed, by the runner's place in the field and the places that
// its style aims for.
void adjustPace(int phase, int horse) {
    const auto& mark = RunV.gRacRunDistance;
    const auto aim = [horse](int which) { return RunV.gRacHORRunningMethodP[which][horse]; };
    const float pace = RunV.gRacHORRunningMethodPer[phase][horse];
    // A reference into RunV: small changes add up from call to call, while pace stays as the
    // runner's base.
    float& target = RunV.gRacHORRunningMethodCurPer[phase][horse];
    const int place = SortHorseHOR(horse);
    const float hor = RunV.gRacRunHor[horse];

    if (phase == 2 && hor >= mark[1] && hor <= mark[1] + 20000 && RunV.gRacRunVer[horse] >= 200 &&
        !CheckShatin1000()) {  // a runner out wide looks for a better place early
        int& search = RunV.gRacRunFindGoodPosFirst400[horse];
        // Once it is 1 or 2 the choice is kept; 0 is tried again on the next call. Slowing from a
        // target and pace of 620 gives 610, 600, then 591, the lower limit.
        if (search == 0) search = place <= aim(2) ? 2 : place >= aim(3) ? 1 : 0;
        if (search != 0) target += search == 2 ? -10.0f : 10.0f;
        target = std::clamp(target, pace - 29, pace + 14);
        return;
    }
    if (phase != 1 && place == 1 && roomLeft(horse, 100) && roomRight(horse, 100)) {
        target = std::clamp(target - 2, pace - 28, pace + 10);
        return;
    }
    if (place < aim(1)) target -= 2;
    if (place > aim(4)) target += 2;
    // The clamp also pulls back a target that the cases above left outside it: 591 with a pace of
    // 620 becomes 600 in phase 2.
    target = phase == 2 ? std::clamp(target, pace - 20, pace + 5) : std::clamp(target, pace - 25, pace + 10);
}

Digits pass(int horse, bool onBend, int ahead) {
    const Room front = CheckFrontHorse(horse, ahead + 1, 0);
    const int blocker = front.horse;
    if (front.room >= ahead + 1 || RunV.gRacRunCurSpeed[horse] <= RunV.gRacRunCurSpeed[blocker]) return "";
    constexpr float width = RaceState::gRunHorseActualHeight;
    // Sideways distance needed to clear the blocker with 4 to spare. If the blocker runs 10
    // further out, passing outside takes width + 14 and inside width - 6.
    const int outside = whole(width + RunV.gRacRunVer[blocker] - RunV.gRacRunVer[horse] + 4);
    const int inside = whole(width + RunV.gRacRunVer[horse] - RunV.gRacRunVer[blocker] + 4);
    const int neighbour = CheckLeftHorse(horse, outside).horse;
    if (neighbour == 0 || CheckLeftHorse(neighbour, outside).horse == 0) return left(horse, onBend, false);
    if (roomRight(horse, inside) && CheckFrontHorse(horse, ahead, -inside).room == ahead)
        return right(horse, onBend, false);
    return "";
}

Digits steer(int horse, bool onBend, bool steeringOnly) {
    const auto& mark = RunV.gRacRunDistance;
    const float hor = RunV.gRacRunHor[horse];
    if (hor < RunV.gRacFirstDistance[1] || hor > mark[4]) return "";
    if (hor <= mark[1]) return right(horse, onBend, true);
    if (hor < RunV.gRacControlLFStart) {
        const int ahead = wholeBelow(RunV.gRacRunCurSpeed[horse] / 4);  // two ticks
        const Digits way = pass(horse, onBend, ahead);
        if (!way.empty()) return way;
        const bool lastTurn = RunV.gRacLand == kHappyValley && hor >= RunV.gRacControlLFStart - 5000;
        constexpr int width = RaceState::gRunHorseActualHeight;
        if (!lastTurn && !CheckHorseTooSlow(horse, 30) && CheckFrontHorse(horse, ahead, -width).room == ahead &&
            CheckRightHorse(horse, 10).room >= 1)
            return right(horse, onBend, false);
        return "";
    }
    // Steering help for a player ends at gRacControlLFStart; from there only a computer rider goes
    // on.
    if (steeringOnly) return "";
    const bool follows = CheckFrontHaveHorse(horse);
    const int track = RunV.gRacRunSelectTrack[horse];
    if (follows && track == 1) return right(horse, onBend, true);
    if ((follows && track == 2) || CheckFrontHorse(horse, 500, 0).room < 500 ||
        CheckFrontHorse(horse, 1000, 0).room < 1000)
        return left(horse, onBend, true);
    return "";
}

}  // namespace

void ComputerControl_New(int horse, bool onBend, bool steeringOnly) {
    const auto& mark = RunV.gRacRunDistance;
    const float hor = RunV.gRacRunHor[horse];
    Digits action = "";
    if (!steeringOnly && (hor < 0 || hor > mark[4])) {
        if (hor <= post()) action = whip(horse);
    } else if (!steeringOnly) {
        const int phase = hor <= mark[1] - 1000 ? 1 : hor <= mark[3] - 1000 ? 2 : 3;
        const int adjustment = paceAdjustment(horse);
        const float pace = RunV.gRacHORRunningMethodPer[phase][horse], speed = RunV.gRacRunCurSpeed[horse];
        // The target moves only for a runner without an adjustment in this section whose speed is
        // already near its pace, from 30 below to 15 above.
        if (adjustment == 0 && speed >= pace - 30 && speed <= pace + 15) adjustPace(phase, horse);
        const int target = whole(adjustment + RunV.gRacHORRunningMethodCurPer[phase][horse]);
        action = hold(horse, target);
        if (action.empty()) action = push(horse, target);
    }
    // Speed comes first: steering gets the ticks in which hold and push answer nothing, their
    // pauses included.
    if (action.empty() && !CheckShatin1000()) action = steer(horse, onBend, steeringOnly);
    RunV.gRacUserAction[horse] = action;
}

void EasyControlMode(int horse) {
    const auto& mark = RunV.gRacRunDistance;
    const float hor = RunV.gRacRunHor[horse];
    Digits action = "";
    if (hor >= 0 && hor <= mark[4]) {
        const int phase = hor <= mark[1] - 200 ? 1 : hor <= mark[3] - 200 ? 2 : 3;
        const float target = RunV.gRacHORRunningMethodPer[phase][horse] - 27 + 4 * RunV.gRacControlPace;
        // hold() itself waits for 3 over, so braking starts 6 above the target. With a pace of 620
        // and gRacControlPace 5 the target is 613: hold from 619, push below 610.
        action = hold(horse, whole(target + 3));
        if (action.empty()) action = push(horse, whole(target));
    }
    RunV.gRacUserAction[horse] = action;
}

}  // namespace RunF
