// The two racecourses and the runners in numbers: lengths in cm, plan points in cm, angles in degrees.
#pragma once

#include <array>

struct CoursePoint {
    float x = 0, z = 0;
};

// A bend of the Happy Valley lap: an arc of a circle.
struct CourseBend {
    float Radius = 0, Length = 0;
    CoursePoint Origin, Start, End;
};

// Where the starting gate of a distance stands on the Sha Tin plan.
struct CourseStart {
    int distance;
    float X, Z;
};

// What a distance allows a horse: speeds in cm per 8 ticks, and stamina.
struct SpeedPower {
    int MinSpeed, MaxSpeed, MaxPower;
};

// The race state inherits these, so they are read as RunV.gPI.
struct CourseConstants {
    bool operator==(const CourseConstants&) const = default;

    static constexpr float gPI = 3.1415927f;

    static constexpr int gRacTimeFlag = 60;  // ms of race time in a tick of 45 ms: the race clock runs fast
    static constexpr int gRacRunCount = 8;   // ticks from one decision of a runner to the next

    static constexpr float gRunRaceCourseTop = 0;  // the inside rail
    static constexpr float gRunRaceCourseBottom = 2748;
    static constexpr float gRunHorseActualWidth = 320;  // length of a runner along the course
    static constexpr float gRunHorseActualHeight = 82;  // its width across the course

    static constexpr float gRunGrassHalfRoundLenght = 45242.703125f;
    static constexpr float gRunDirtHalfRoundLenght = 32183.103515625f;

    static constexpr std::array<CourseStart, 8> gRunGrassStart{{{1000, 1028, 0},
                                                                {1200, 32534.4f, 84757.297f},
                                                                {1400, 32534.4f, 104757.297f},
                                                                {1600, 32534.4f, 124757.297f},
                                                                {1800, 32534.4f, 144757.297f},
                                                                {2000, 2228, 90485.406f},
                                                                {2200, 2228, 70485.406f},
                                                                {2400, 2228, 50485.406f}}};
    static constexpr std::array<CourseStart, 4> gRunDirtStart{
        {{1200, 28377, 98816.898f}, {1650, 6385, 97366.203f}, {1800, 6385, 82366.203f}, {2000, 6385, 62366.203f}}};

    // The Happy Valley lap, in running order from the post: straight B, bends A, B and C, straight C, bends D and E,
    // straight D, bend F, and straight A home. Bends A to F are numbers 1 to 6.
    static constexpr std::array<CourseBend, 7> gRunHVRound{
        {{},
         {18316, 8950.8867f, {-337.2851f, -13651.24f}, {16980.83f, -7688.1338f}, {17753.211f, -16516.5f}},
         {15254, 12512.93f, {2612.917f, -14657.5f}, {17753.211f, -16516.5f}, {11578.99f, -26998.25f}},
         {12356, 12076.56f, {4669.605f, -16754.65f}, {11578.99f, -26998.25f}, {40.165f, -28210.93f}},
         {8778, 3983.33f, {-2393.226f, -17477.279f}, {-5681.5259f, -25616.1f}, {-8916.5518f, -23350.91f}},
         {13090, 8910.0811f, {1256.288f, -15113.1f}, {-8916.5518f, -23350.91f}, {-11833.71f, -15113.1f}},
         {9468, 26439.65f, {-2235.5811f, 19073.471f}, {-11697.81f, 19403.9f}, {6769.022f, 21999.24f}}}};
    static constexpr float gRunHVStraightA_Length = 30306.4f, gRunHVStraightA_Angle = 160.852f;
    static constexpr float gRunHVStraightB_Length = 1088.205f, gRunHVStraightB_Angle = 160.852f;
    static constexpr float gRunHVStraightC_Length = 6283.312f, gRunHVStraightC_Angle = 293.834f;
    static constexpr float gRunHVStraightD_Length = 34517.27f, gRunHVStraightD_Angle = 0;

    static constexpr CoursePoint gRunHV1000Start{-11833.71f, -23849.779f}, gRunHV1200Start{8784.8496f, -32074},
        gRunHV1650Start{10143.63f, 12188.36f}, gRunHV1800Start{5168.7339f, 26339.57f},
        gRunHV2200Start{-11769.41f, 1218.7159f}, gRunHV2400Start{-11833.71f, -18781.16f};
    static constexpr CoursePoint gRunHVDist{16626.551f, -6659.2148f};  // the winning post
};
