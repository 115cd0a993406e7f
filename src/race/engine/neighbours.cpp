/*
 * Finds how much room a runner has beside and before it, moves it within that room and passes
 * bumps on to the others. A runner reaches 320 cm back from its Hor and 82 cm outwards from its
 * Ver, which is 0 at the inside rail, so a left move adds to Ver and a right move takes from it. A
 * bumped or sent-out runner does not move at once: the push joins its pending amounts in RunV, and
 * BalanceLeftRight spreads them over the ticks it has left.
 */
#include "race/engine/neighbours.h"

#include <cmath>

#include "race/engine/physics.h"
#include "race/engine/race_state.h"
#include "race/engine/whole.h"

namespace RunF {
namespace {

constexpr int kLength = CourseConstants::gRunHorseActualWidth;
constexpr int kWidth = CourseConstants::gRunHorseActualHeight;
constexpr int kTicks = CourseConstants::gRacRunCount;

// A move that is pushed onto a runner: it starts in the ticks left of its present step and goes on in the next one.
void pushLeft(int horse, float move, bool cancelsRight = false) {
    // A push of 80 with 5 ticks left gives 50 now and 30 in the next step. With no ticks left all
    // of it waits.
    const float now = move / kTicks * RunV.gRacRunRemindCount[horse];
    RunV.gRacRunRemindLeft[horse] += now;
    if (cancelsRight) RunV.gRacRunRemindRight[horse] = 0;
    BalanceLeftRight(horse);
    const float later = move - now;
    // Only the largest deferred push is kept, so several bumps within one step do not pile up in
    // the next.
    if (later > RunV.gRacRunRemindLeftNext[horse]) {
        RunV.gRacRunRemindLeftNext[horse] = later;
        if (cancelsRight) RunV.gRacRunRemindRightNext[horse] = 0;
    }
}

void pushRight(int horse, float move) {
    const float now = move / kTicks * RunV.gRacRunRemindCount[horse];
    RunV.gRacRunRemindRight[horse] += now;
    BalanceLeftRight(horse);
    const float later = move - now;
    if (later > RunV.gRacRunRemindRightNext[horse]) RunV.gRacRunRemindRightNext[horse] = later;
}

// A runner that holds up the field is taken aside and back at once.
void takeAside(int horse, float ver, float back) {
    // The first figure is a lane, not a shift: 800 and 200 put the runner 800 cm from the rail and
    // 200 cm further back.
    RunV.gRacRunVer[horse] = ver;
    RunV.gRacRunHor[horse] -= back;
    ReduceTopPower(horse, 500);
}

void sendOut(int horse) {
    // One runner's width of 82 cm and 3 cm more.
    pushLeft(horse, 85);
    RunV.gRacRunCamLeftBoom[horse] = 2;
}

void passMidRace(int blocker) {
    const auto& mark = RunV.gRacRunDistance;
    const float hor = RunV.gRacRunHor[blocker];
    // CheckHorseTooSlow changes to another target pace at mark 3, and over the next 1000 cm nobody
    // is judged by it here.
    if (hor >= mark[3] && hor <= mark[3] + 1000) return;
    // The harder test has to come first, since a runner 130 too slow also passes the test for 30.
    // At a target of 1300, a speed of 1160 is taken aside and 1250 is sent out.
    if (CheckHorseTooSlow(blocker, 130)) {
        takeAside(blocker, 800, 200);
    } else if (CheckHorseTooSlow(blocker, 30)) {
        if (hor < mark[3] || hor > mark[3] + 5000) ReduceTopPower(blocker, 200);
        sendOut(blocker);
    }
}

// In the home straight a blocked runner takes the first way out that is open. Returns whether it is still held up.
bool findWayOut(int horse, int blocker) {
    const float ver = RunV.gRacRunVer[horse], blockerVer = RunV.gRacRunVer[blocker];
    // Both leave a gap of 4 cm. With the runner at 300 and the blocker at 280, outside is 66 and
    // leads to 366, which is 280 + 82 + 4; inside is 106 and leads to 194, whose outer edge is
    // 276. The same figures serve to push the blocker the opposite way.
    const int outside = whole(kWidth + blockerVer - ver + 4);  // takes it outside the blocker
    const int inside = whole(kWidth + ver - blockerVer + 4);   // takes it inside

    // Success means that the way is open, even if no push is added because a larger move is
    // already pending. The runner stays held, as the blocker has to clear first.
    const auto pushBlockerOut = [&] {
        if (CheckLeftHorse(blocker, inside).room != inside) return false;
        if (inside > 0 && RunV.gRacRunRemindLeft[blocker] <= inside && RunV.gRacRunRemindRight[blocker] <= 0) {
            pushLeft(blocker, inside);
            RunV.gRacRunCamLeftBoom[blocker] = 2;
        }
        return true;
    };
    const auto pushBlockerIn = [&] {
        if (CheckRightHorse(blocker, outside).room != outside) return false;
        if (outside > 0 && RunV.gRacRunRemindRight[blocker] <= outside) {
            pushRight(blocker, outside);
            RunV.gRacRunCamRightBoom[blocker] = 2;
        }
        return true;
    };
    // Besides room at the side it wants 500 cm free ahead in the new lane, so as not to end up
    // behind another runner. The flag waives that for a runner shut in at the rail.
    const auto moveOut = [&](bool roomIsEnough) {
        if (CheckLeftHorse(horse, outside).room != outside) return false;
        if (!roomIsEnough && CheckFrontHorse(horse, 500, outside).room != 500) return false;
        if (outside > 0 && RunV.gRacRunRemindLeft[horse] <= outside) {
            pushLeft(horse, outside);
            RunV.gRacRunCamLeftBoom[horse] = 2;
        }
        return true;
    };
    const auto moveIn = [&] {
        if (CheckRightHorse(horse, inside).room != inside || CheckFrontHorse(horse, 500, -inside).room != 500)
            return false;
        if (inside > 0 && RunV.gRacRunRemindRight[horse] <= inside) {
            pushRight(horse, inside);
            RunV.gRacRunCamRightBoom[horse] = 2;
        }
        return true;
    };

    // The order prefers the shorter way: a runner level with the blocker or further out tries to
    // pass outside first, one further in tries the inside.
    if (ver >= blockerVer) {
        if (pushBlockerIn()) return true;
        if (moveOut(false)) return false;
        if (pushBlockerOut()) return true;
        if (moveIn()) return false;
    } else if (ver - inside < 1) {  // no room between blocker and rail
        if (pushBlockerOut()) return true;
        if (moveOut(true)) return false;
    } else {
        if (pushBlockerOut()) return true;
        if (moveIn()) return false;
        if (pushBlockerIn()) return true;
        if (moveOut(false)) return false;
    }
    // Nothing is open, so it drifts outwards and still counts as held. HorseLeftMove checks the
    // neighbours again in each tick of that drift.
    if (RunV.gRacRunRemindLeft[horse] <= 60) {
        pushLeft(horse, 60);
        RunV.gRacRunCamLeftBoom[horse] = 2;
    }
    return true;
}

// How far the bumped runner is pushed, in tenths of the other's move, and how long each of the two is shaken. A heavier
// horse pushes further. The lighter one is shaken for longer after a bump to the left, the heavier one to the right.
struct Bump {
    int tenths, mark, otherMark;
};
// The argument is the mover's weight less that of the bumped runner. From the start of the LF
// stretch to the home straight a push is 4 tenths weaker.
Bump leftBump(int heavier, bool intoTheStraight) {
    if (heavier <= -100) return {intoTheStraight ? 4 : 8, 4, 2};
    if (heavier <= 100) return {intoTheStraight ? 6 : 10, 3, 3};
    return {intoTheStraight ? 8 : 12, 2, 4};
}
Bump rightBump(int heavier) {
    if (heavier <= -100) return {8, 2, 4};
    if (heavier <= 100) return {9, 3, 3};
    return {10, 4, 2};
}

}  // namespace

// Looks at runners less than or exactly a length away along the course and keeps 1 cm between the
// two. At lane 100 with a neighbour at 200, a move of 40 is cut to 200 - 182 - 1 = 17.
Room CheckLeftHorse(int horse, int move) {
    const float hor = RunV.gRacRunHor[horse], ver = RunV.gRacRunVer[horse], outer = ver + kWidth;
    Room found{move, 0};
    for (int i = 1; i <= RaceF::gNoofRacingHorse; ++i) {
        if (i == horse || RunV.gRacRunHor[i] < hor - kLength || RunV.gRacRunHor[i] > hor + kLength) continue;
        const float other = RunV.gRacRunVer[i], step = found.room;
        // The first test looks at the place where the move ends. The second is for moves longer
        // than a runner's width, which could otherwise jump over a neighbour. Each find shortens
        // the room, so the nearest runner wins.
        const bool inTheWay = (outer + step >= other && ver + step <= other + kWidth) ||
                              (found.room > kWidth && other >= ver && other <= outer + kWidth);
        const float gap = other - outer - 1;
        if (inTheWay && step > gap) found = {std::max(0, whole(gap)), i};
    }
    // The limit of the course cuts the room without naming a blocker, and that is how
    // HorseLeftMove tells it from a bump.
    if (outer + found.room > RaceState::gRunRaceCourseBottom)
        found.room = whole(RaceState::gRunRaceCourseBottom - outer);
    return found;
}

// The mirror of CheckLeftHorse: the gap runs from the neighbour's outer edge to this runner's Ver,
// and at the rail the room is Ver itself.
Room CheckRightHorse(int horse, int move) {
    const float hor = RunV.gRacRunHor[horse], ver = RunV.gRacRunVer[horse], outer = ver + kWidth;
    Room found{move, 0};
    for (int i = 1; i <= RaceF::gNoofRacingHorse; ++i) {
        if (i == horse || RunV.gRacRunHor[i] < hor - kLength || RunV.gRacRunHor[i] > hor + kLength) continue;
        const float other = RunV.gRacRunVer[i], step = found.room;
        const bool inTheWay = (outer - step >= other && ver - step <= other + kWidth) ||
                              (found.room > kWidth && other <= ver && other + kWidth >= ver - kWidth);
        const float gap = ver - (other + kWidth) - 1;
        if (inTheWay && step > gap) found = {std::max(0, whole(gap)), i};
    }
    if (ver - found.room < RaceState::gRunRaceCourseTop) found.room = whole(ver);
    return found;
}

// The shift tries another lane without moving there, positive outwards. From 1000 with a runner at
// 1400, whose tail is at 1080, a move of 125 is cut to 79.
Room CheckFrontHorse(int horse, int move, int shift) {
    const float hor = RunV.gRacRunHor[horse], ver = RunV.gRacRunVer[horse] + shift;
    const float reach = hor + move;
    Room found{move, 0};
    for (int i = 1; i <= RaceF::gNoofRacingHorse; ++i) {
        const float back = RunV.gRacRunHor[i] - kLength;
        // A runner whose tail is level with this nose or behind it is alongside, not in front, and
        // does not block.
        if (reach < back || hor >= back || i == horse) continue;
        if (RunV.gRacRunVer[i] > ver + kWidth || ver > RunV.gRacRunVer[i] + kWidth) continue;
        const float gap = back - hor - 1;
        if (found.room > gap) found = {std::max(0, whole(gap)), i};
    }
    return found;
}

// Unlike CheckFrontHorse this has no reach: a runner any distance ahead counts if its lane
// overlaps or touches.
bool CheckFrontHaveHorse(int horse) {
    for (int i = 1; i <= RaceF::gNoofRacingHorse; ++i) {
        const float aside = RunV.gRacRunVer[i] - RunV.gRacRunVer[horse];
        if (RunV.gRacRunHor[i] > RunV.gRacRunHor[horse] && aside <= kWidth && aside >= -kWidth) return true;
    }
    return false;
}

bool CheckHorseTooSlow(int horse, int below) {
    const auto& mark = RunV.gRacRunDistance;
    const float hor = RunV.gRacRunHor[horse];
    // There is no judgement before mark 1 or after mark 4, so callers get false there at any
    // speed.
    if (hor < mark[1] || hor > mark[4]) return false;
    const float target = RunV.gRacHORRunningMethodPer[hor <= mark[3] ? 2 : 3][horse];
    return RunV.gRacRunCurSpeed[horse] < target - below;
}

void HorseFrontMove(int horse, int move) {
    const auto& mark = RunV.gRacRunDistance;
    const auto [room, blocker] = CheckFrontHorse(horse, move, 0);
    const float hor = RunV.gRacRunHor[horse];
    // Stays true unless findWayOut starts a move of the runner itself, which then keeps the image
    // it has.
    bool held = true;
    if (blocker != 0 && hor >= mark[1]) {
        if (hor >= mark[4]) {
            held = findWayOut(horse, blocker);
        } else if (hor <= RunV.gRacControlLFStart) {
            if (hor > mark[1] + 5000)
                passMidRace(blocker);
            else if (CheckHorseTooSlow(blocker, 30))
                sendOut(blocker);
        } else if (hor <= RunV.gRacControlLFEnd - 5000 && CheckHorseTooSlow(blocker, 50)) {
            takeAside(blocker, 1800, 300);
        }
    }
    // The room was measured before the blocker was dealt with, so a way that opens now helps from
    // the next tick on.
    if (room > 0) RunV.gRacRunHor[horse] += room;
    // A move of 125 with 79 cm of room loses 46, more than 15, and shows image 4.
    if (held && move - room > 15) RunV.gRacRunImageNo[horse] = 4;
}

void HorseLeftMove(int horse, int move, bool own) {
    const auto [room, bumped] = CheckLeftHorse(horse, move);
    if (bumped != 0) {
        RunV.gRacRunVer[horse] += room;
        const float hor = RunV.gRacRunHor[horse];
        const Bump bump = leftBump(RunV.gRacHORWeight[horse] - RunV.gRacHORWeight[bumped],
                                   hor >= RunV.gRacControlLFStart && hor <= RunV.gRacRunDistance[4]);
        RunV.gRacRunCamLeftBoom[horse] = bump.mark;
        RunV.gRacRunCamLeftBoom[bumped] = bump.otherMark;
        // The move is one tick's share, often a few cm, and whole division can give 0: 1 * 8 / 10.
        // At least 1 cm is passed on.
        pushLeft(bumped, std::max(1, move * bump.tenths / 10), RunV.gRacRunHor[bumped] <= RunV.gRacControlLFStart);
    } else if (room == move) {
        RunV.gRacRunVer[horse] += move;
    } else {  // the outside limit of the course
        // Only the runner's own steering closes the last gap to the limit and is charged; a push
        // that ends here just sets the mark.
        if (own) {
            RunV.gRacRunNoofLeftBoom[horse] += 3;
            RunV.gRacRunVer[horse] += room;
            ReduceTopPower(horse, 50);
        }
        RunV.gRacRunCamLeftBoom[horse] = 2;
    }
}

void HorseRightMove(int horse, int move, bool own) {
    const auto [room, bumped] = CheckRightHorse(horse, move);
    if (bumped != 0) {
        // A runner below its pace does not shove others towards the rail; it gives up this tick's
        // move.
        if (CheckHorseTooSlow(horse, 30)) return;
        RunV.gRacRunVer[horse] -= room;
        const Bump bump = rightBump(RunV.gRacHORWeight[horse] - RunV.gRacHORWeight[bumped]);
        RunV.gRacRunCamRightBoom[horse] = bump.mark;
        RunV.gRacRunCamRightBoom[bumped] = bump.otherMark;
        // A runner with a move to the left pending is not pushed against it.
        if (RunV.gRacRunRemindLeft[bumped] <= 0 && RunV.gRacRunHor[bumped] > RunV.gRacControlLFStart)
            pushRight(bumped, std::max(1, move * bump.tenths / 10));
    } else if (room == move) {
        RunV.gRacRunVer[horse] -= move;
    } else if (own) {  // the rail
        RunV.gRacRunNoofRightBoom[horse] += 3;
        RunV.gRacRunVer[horse] -= room;
        RunV.gRacRunCamRightBoom[horse] = 2;
    }
}

void BalanceLeftRight(int horse) {
    float& left = RunV.gRacRunRemindLeft[horse];
    float& right = RunV.gRacRunRemindRight[horse];
    // Opposite moves cancel out: 60 left and 20 right become 40 left.
    if (left > 0 && right > 0 && left != right) {
        if (left > right) {
            left -= right;
            right = 0;
        } else {
            right -= left;
            left = 0;
        }
    }
    const int count = RunV.gRacRunRemindCount[horse];
    // Has to be worked out again after each change of amount or tick count. 43 cm over 5 ticks
    // gives 8 and a remainder of 3, so 9, 9, 9, 8, 8. A count of 0 gives 0 and avoids the
    // division.
    const auto spread = [count](float move, float& flag, float& mod) {
        const float ticks = count;
        flag = move > 0 && count >= 1 ? wholeBelow(move / ticks) : 0;
        mod = move > 0 && count >= 1 ? std::fmod(move, ticks) : 0;
    };
    spread(left, RunV.gRacRunRemindLeftFlag[horse], RunV.gRacRunRemindLeftMod[horse]);
    spread(right, RunV.gRacRunRemindRightFlag[horse], RunV.gRacRunRemindRightMod[horse]);
}

}  // namespace RunF
