// The rise and fall of Happy Valley, for the race and for the art program that lays its turf.
#pragma once

#include "race/engine/course_constants.h"

namespace RunF {

// The height profile of the Happy Valley track, in pieces that are counted back from the post, once round the lap:
// straight A, bend F in 5 pieces, straight D in 38, the far turns in 8 and straight B. Each piece has the height, in
// metres, of the point where the runners leave it.
inline constexpr int kProfilePoints = 53;
inline constexpr std::array<float, kProfilePoints> kProfileHeight{
    -0.05364258f, 0.027923f, -0.004002f, 0.348056f, 1.197999f, 2.047942f, 2.4f,      2.383634f, 2.334981f,
    2.255369f,    2.146969f, 2.012738f,  1.856338f, 1.682035f, 1.494583f, 1.299095f, 1.100905f, 0.905417f,
    0.717965f,    0.543662f, 0.387262f,  0.253031f, 0.144631f, 0.065019f, 0.022284f, 0,         0.022284f,
    0.069475f,    0.154542f, 0.270369f,  0.413798f, 0.580915f, 0.767161f, 0.967458f, 1.176340f, 1.388111f,
    1.596993f,    1.797289f, 1.983536f,  2.150653f, 2.294081f, 2.409909f, 2.494976f, 2.546963f, 2.564451f,
    2.635447f,    2.700598f, 2.517271f,  2.016100f, 1.330521f, 0.643066f, 0.192110f, -0.035553f};
inline constexpr std::array<float, 8> kFarTurns{29428.08f, 3308.6f, 3500, 3500, 3500, 3500, 3000, 2980.42f};

constexpr float profileLength(int piece) {  // 1 to 53
    if (piece == 1) return CourseConstants::gRunHVStraightA_Length;
    if (piece <= 6) return CourseConstants::gRunHVRound[6].Length / 5;
    if (piece <= 44) return CourseConstants::gRunHVStraightD_Length / 38;
    if (piece <= 52) return kFarTurns[piece - 45];
    return CourseConstants::gRunHVStraightB_Length;
}
constexpr float profileHeight(int point) {
    return kProfileHeight[point - 1];
}

}  // namespace RunF
