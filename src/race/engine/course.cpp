/*
 * Turns the course and distance of a race into positions along the track, and answers where a
 * runner is. Positions are centimetres from the start line; fixed features are laid out backwards
 * from the post, so they can be negative in short races. PrepareDistance must run after gRacLand
 * and gRacDistance are set, because the functions for bends and heights read the tables it fills.
 * Those for the order of the field need only the runners' present positions or speeds.
 */
#include "race/engine/course.h"

#include "race/engine/course_heights.h"
#include "race/engine/whole.h"

namespace RunF {
namespace {

constexpr auto& kRound = CourseConstants::gRunHVRound;

void PrepareHVDistance() {
    // An entry is where a piece of track begins, and the next entry is where it ends: bend 6 lies
    // between part[13] and part[14].
    auto& part = RunV.gRunHVPartDistance;
    part[14] = post() - RaceState::gRunHVStraightA_Length;
    part[13] = part[14] - kRound[6].Length;
    part[12] = part[13] - RaceState::gRunHVStraightD_Length;
    part[11] = part[12] - kRound[5].Length;
    part[10] = part[11] - kRound[4].Length;
    part[9] = part[10] - RaceState::gRunHVStraightC_Length;
    part[8] = part[9] - kRound[3].Length;
    part[7] = part[8] - kRound[2].Length;
    part[6] = part[7] - kRound[1].Length;
    part[5] = part[6] - RaceState::gRunHVStraightB_Length;
    part[4] = part[5] - RaceState::gRunHVStraightA_Length;
    part[3] = part[4] - kRound[6].Length;
    part[2] = part[3] - RaceState::gRunHVStraightD_Length;
    part[1] = part[2] - kRound[5].Length;

    // The same lap goes on behind the post, now counted forwards, for positions beyond the finish.
    auto& after = RunV.gRunHVAfterPartDistance;
    after[1] = post() + RaceState::gRunHVStraightB_Length;
    after[2] = after[1] + kRound[1].Length;
    after[3] = after[2] + kRound[2].Length;
    after[4] = after[3] + kRound[3].Length;
    after[5] = after[4] + RaceState::gRunHVStraightC_Length;
    after[6] = after[5] + kRound[4].Length;
    after[7] = after[6] + kRound[5].Length;
    after[8] = after[7] + RaceState::gRunHVStraightD_Length;
}

void PrepareHVUDPoint() {
    RunV.gRunHVUDPartDistance[99] = post();
    RunV.gRunHVUDPartPosY[99] = profileHeight(1);
    // Walks back from the post through the repeating profile; the remainder and + 1 keep the index
    // between 1 and kProfilePoints. The first step gives slot 98 the height of profile point 2.
    for (int i = 1; i <= 98; ++i) {
        RunV.gRunHVUDPartDistance[99 - i] =
            RunV.gRunHVUDPartDistance[100 - i] - profileLength((i - 1) % kProfilePoints + 1);
        RunV.gRunHVUDPartPosY[99 - i] = profileHeight(i % kProfilePoints + 1);
    }
    RunV.gRunHVUDAfterPartDistance[1] = post();
    RunV.gRunHVUDAfterPartPosY[1] = profileHeight(1);
    for (int n = 2; n <= 48; ++n) {
        // Past the post the profile is read from its other end: 55 - n falls from 53 to 7.
        RunV.gRunHVUDAfterPartDistance[n] = RunV.gRunHVUDAfterPartDistance[n - 1] + profileLength(55 - n);
        RunV.gRunHVUDAfterPartPosY[n] = profileHeight(55 - n);
    }
}

template <int size>
float heightAt(float hor, const Slots<float, size>& position, const Slots<float, size>& height) {
    for (int k = 1; k < size - 1; ++k) {
        // The last condition skips neighbours at equal positions, which would divide by zero.
        // Between 1000 at 2 m and 2000 at 4 m, 1500 gives 3 m.
        if (position[k] <= hor && hor <= position[k + 1] && position[k + 1] > position[k])
            return height[k] + (hor - position[k]) / (position[k + 1] - position[k]) * (height[k + 1] - height[k]);
    }
    return 0;
}

bool within(float from, float hor, float to) {
    return from <= hor && hor <= to;
}

int happyValleyBend(float hor) {
    const auto& part = RunV.gRunHVPartDistance;
    const auto& after = RunV.gRunHVAfterPartDistance;
    const float distance = RunV.gRacDistance;
    if (hor > post()) {
        if (hor > after[7] || hor <= after[1]) return 0;
        if (hor > after[6]) return 5;
        if (hor > after[5]) return 4;
        if (hor > after[4]) return 0;
        return hor > after[3] ? 3 : hor > after[2] ? 2 : 1;
    }
    // Tested from the post backwards, so a position on a joint counts with the piece nearer the
    // post.
    if (within(part[14], hor, post())) return 0;
    if (within(part[13], hor, part[14])) return 6;
    if (within(part[12], hor, part[13])) return 0;
    // The distances named here start in a chute, which leads straight past the bend.
    if (within(part[11], hor, part[12])) return distance == 1000 ? 0 : 5;
    if (within(part[10], hor, part[11])) return distance == 1000 ? 0 : 4;
    if (within(part[9], hor, part[10])) return 0;
    if (within(part[8], hor, part[9])) return distance == 1200 ? 0 : 3;
    if (within(part[7], hor, part[8])) return 2;
    if (within(part[6], hor, part[7])) return 1;
    if (within(part[4], hor, part[6])) return 0;
    if (within(part[3], hor, part[4])) return distance == 1800 ? 0 : 6;
    return 0;
}

}  // namespace

void PrepareDistance() {
    const float distance = post();
    for (int k = 1; k <= 10; ++k) {
        // For 1200 m, gRacFirstDistance[2] is 20000 and gRacLastDistance[4] is 80000, which is 400
        // m from the post.
        RunV.gRacFirstDistance[k] = k * 10000;
        RunV.gRacLastDistance[k] = distance - k * 10000;
    }
    auto& mark = RunV.gRacRunDistance;
    auto& round = RunV.gRacRoundDistance;
    if (RunV.gRacLand == kShaTinTurf || RunV.gRacLand == kShaTinDirt) {
        const bool turf = RunV.gRacLand == kShaTinTurf;
        const float half = turf ? RaceState::gRunGrassHalfRoundLenght : RaceState::gRunDirtHalfRoundLenght;
        const float home = turf ? 45000 : 44500, back = turf ? 50000 : 49000;
        mark[3] = RunV.gRacLastDistance[8];
        mark[4] = RunV.gRacLastDistance[4] - (turf ? 5000 : 4450);  // on dirt 50 cm after the end of the bend
        // Entries 1 and 2 enclose the earlier bend, 3 and 4 the last. For 1200 m on turf round[4]
        // is 75000, mark[4] the same, and gRacControlLFStart 63000.
        round[1] = distance - (half + home + back + half);
        round[2] = distance - (half + home + back);
        round[3] = distance - (half + home);
        round[4] = distance - home;
    } else if (RunV.gRacLand == kHappyValley) {
        PrepareHVDistance();
        PrepareHVUDPoint();
        const auto& part = RunV.gRunHVPartDistance;
        mark[3] = part[13];
        mark[4] = part[14];
        round[1] = part[6];
        round[2] = part[12];
        round[3] = part[13];
        round[4] = part[14];
    } else {
        return;
    }
    mark[1] = RunV.gRacFirstDistance[2];
    mark[2] = RunV.gRacFirstDistance[4];
    RunV.gRacControlLFStart = round[4] - 12000;
    RunV.gRacControlLFEnd = round[4];
}

int CheckisRound(float hor) {
    const auto& round = RunV.gRacRoundDistance;
    if (RunV.gRacLand == kHappyValley) return happyValleyBend(hor);
    if (RunV.gRacLand != kShaTinTurf && RunV.gRacLand != kShaTinDirt) return 0;
    if (CheckShatin1000()) return 0;
    // On turf the earlier bend counts only in races of 2000 to 2400 m; on dirt the distance
    // doesn't matter.
    const bool twoBends = RunV.gRacLand == kShaTinDirt || (RunV.gRacDistance >= 2000 && RunV.gRacDistance <= 2400);
    if (twoBends && within(round[1], hor, round[2])) return 1;
    return within(round[3], hor, round[4]) ? 2 : 0;
}

int SectionAt(int hor) {
    int first = 0;  // the length of the first section is what the others leave
    switch (whole(RunV.gRacDistance)) {
        case 1000:
        case 1400:
        case 1800:
        case 2200:
            first = 20000;
            if (hor == 0) return 0;
            break;
        case 1200:
        case 1600:
        case 2000:
        case 2400:
            first = 40000;
            break;
        case 1650:
            first = 45000;
            break;
        default:
            return 0;
    }
    if (hor < 0 || hor > post()) return 0;
    // The - 1 keeps the end of a section inside it: in 1200 m, 80000 is section 2 and 80001
    // section 3.
    return hor <= first ? 1 : 2 + (hor - first - 1) / 40000;
}

float CalHVActualUpDown(float hor) {
    // Both tables hold the same height at the post, so the change of table makes no jump.
    return hor <= post() ? heightAt(hor, RunV.gRunHVUDPartDistance, RunV.gRunHVUDPartPosY)
                         : heightAt(hor, RunV.gRunHVUDAfterPartDistance, RunV.gRunHVUDAfterPartPosY);
}

void SortHorse() {
    // Runners that are level stand in the order of their numbers, so each runner is inserted behind all that are ahead
    // of it or level with it.
    auto& order = RunV.gRacRunSortHor;
    for (int horse = 1; horse <= RaceF::gNoofRacingHorse; ++horse) {
        int place = horse;
        // Only a strictly lower position gives way: positions 5, 9 and 9 give the order 2, 3, 1.
        for (; place > 1 && RunV.gRacRunHor[order[place - 1]] < RunV.gRacRunHor[horse]; --place)
            order[place] = order[place - 1];
        order[place] = horse;
    }
}

int SortHorseHOR(int horse) {
    const float hor = RunV.gRacRunHor[horse];
    int place = 1;
    // Counts afresh instead of reading gRacRunSortHor, which is only as new as the last SortHorse.
    // Ties fall the same way, so no two runners share a place.
    for (int other = 1; other <= RaceF::gNoofRacingHorse; ++other)
        place += RunV.gRacRunHor[other] > hor || (RunV.gRacRunHor[other] == hor && other < horse);
    return place;
}

int FindHorsePos(int place) {
    for (int horse = 1; horse <= RaceF::gNoofRacingHorse; ++horse)
        if (SortHorseHOR(horse) == place) return horse;
    return 1;
}

int FindTheFastestHorseNo() {
    int fastest = 1;
    float best = RunV.gRacRunCurSpeed[1];
    for (int horse = 2; horse <= RaceF::gNoofRacingHorse; ++horse) {
        // Equal speed doesn't replace the best, so the lowest number wins a tie.
        if (RunV.gRacRunCurSpeed[horse] <= best) continue;
        best = RunV.gRacRunCurSpeed[horse];
        fastest = horse;
    }
    return fastest;
}

}  // namespace RunF
