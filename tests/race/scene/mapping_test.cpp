// Where runners and cameras stand in the 3D scene, checked without drawing it.
#include <gmock/gmock.h>

#include <glm/glm.hpp>

#include "all_races.h"

namespace {

using testing::ElementsAre;

// Compares points by straight distance, the limit included, and prints the point it got so that a
// failure shows how far off it was.
MATCHER_P2(IsWithin, tolerance, point, "") {
    *result_listener << arg.x << ", " << arg.y << ", " << arg.z;
    return glm::distance(arg, point) <= tolerance;
}

TEST(TrackMapping, RunnersStandAtKnownPlaces) {
    struct Case {
        CourseAndDistance race;
        float hor;
        glm::vec2 plan;
        float yaw;
    };
    // The 1200 m case stands halfway round a bend. A half circle 45242.7 long has a radius of
    // 14401.2, and 500 further out makes 14901.2. Added to the straight at 2480, that gives x =
    // 17381.2, with the yaw at 180, midway round the turn.
    const Case cases[] = {{{1, 1000}, 100000, {2480, 100000}, 90},
                          {{1, 1600}, 115000, {2480, 55000}, 90},
                          {{1, 1800}, 0, {32282.4f, 144757.3f}, -90},
                          {{1, 2000}, 0, {2480, 90485.4f}, 90},
                          {{1, 1200}, 125000 + 45242.7f / 2, {17381.2f, 119901.2f}, 180},
                          {{3, 1200}, 0, {28125, 98816.9f}, -90},
                          {{3, 1650}, 165000, {6637, 100000}, 90},
                          {{1, 1300}, 5000, {0, 0}, -90},
                          {{2, 1000}, -215, {-12333.71f, -23849.78f}, 0},
                          {{2, 2400}, 0, {-12333.71f, -18781.16f}, 0},
                          {{2, 1650}, 165000, {17098.9f, -6495.2f}, 160.852f},
                          {{2, 1200}, 300000, {-12197.81f, 19403.9f}, 0}};
    for (const Case& each : cases) {
        SCOPED_TRACE(testing::Message() << each.race.land << " " << each.race.distance << " at " << each.hor);
        Filming track(each.race);
        const float lookAtVer = 500;
        // The place shown lies 215 ahead of the one that is mapped, so 215 is added first. Off
        // land 2 the mapping adds 41 across the track, which is taken away here so that every case
        // stands at 500.
        track.put(each.hor + 215, each.race.land == 2 ? lookAtVer : lookAtVer - 41);
        // Height is multiplied away, as only the plan is checked.
        EXPECT_THAT(track.lHorsePos[1] * glm::vec3(1, 0, 1), IsWithin(2, glm::vec3(each.plan.x, 0, each.plan.y)));
        EXPECT_NEAR(track.lHorseRot[1].y, each.yaw, 0.01);
    }
}

TEST(TrackMapping, RunnersMoveAsTheyFaceAndNeverJump) {
    for (const CourseAndDistance& race : allRaces) {
        Filming track(race);
        glm::vec3 before = track.put(300, 100);
        for (float hor = 400; hor < RunF::post() + 50000; hor += 100) {
            const glm::vec3 now = track.put(hor, 100);
            const float yaw = glm::radians(track.lHorseRot[1].y);
            // A step of 100 cm is one unit in the scene, so the move should equal the unit vector
            // of the yaw. The tolerance leaves room for lanes that are longer or shorter in a
            // bend, but a jump or a wrong heading fails.
            ASSERT_THAT(now - before, IsWithin(0.09f, glm::vec3(std::sin(yaw), 0, std::cos(yaw))))
                << race.land << " " << race.distance << " at " << hor;
            before = now;
        }
        EXPECT_EQ(track.lGateHide, race.land != 2);
    }
}

TEST(TrackMapping, RunnersLeanInBendsAndRockAfterBumps) {
    Filming track({1, 1200});
    // Short frames, so that the lean can be watched as it builds up.
    RunV.gTimeElapsed = 10;
    auto frames = [&](int count, float hor) {
        std::vector<float> tilts;
        for (int i = 0; i < count; ++i) {
            track.put(hor, 0);
            // In tenths of a degree, rounded, to compare whole numbers.
            tilts.push_back(std::round(track.sceneAngles(1).z * 10));
        }
        return tilts;
    };
    // The lean grows by 0.2 degrees a frame and stops at 3, which takes 15 frames; 20 more are
    // enough to reach it and, on the straight, to lose it again.
    EXPECT_THAT(frames(2, 50000), ElementsAre(-2, -4));
    EXPECT_EQ(frames(20, 50000).back(), -30);
    EXPECT_EQ(frames(20, 90000).back(), 0);
    RunV.gRacRunCamRightBoom[1] = 2;
    RunV.gRacRunCamLeftBoom[1] = 4;
    // The runner rocks half a degree one way, then half a degree the other way, and comes to rest.
    EXPECT_THAT(frames(9, 90000), ElementsAre(3, 5, 2, -1, -4, -5, -2, 0, 0));
}

TEST(CameraDirector, ShotsFollowInTheirOrder) {
    struct Case {
        CourseAndDistance race;
        int type;
        std::vector<int> shots;
    };
    // A number is listed only when the shot changes. Over 2400 m on land 2 the shots from 121 on
    // appear twice, as the runners pass that part again.
    const Case cases[] = {
        {{1, 1000}, 0, {1, 2, 27, 28, 29, 30, 31}},
        {{1, 1200}, 1, {4, 21, 22, 23, 24, 25, 26, 27, 28, 29, 30, 31}},
        {{1, 1800}, 1, {0, 7, 8, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29, 30, 31}},
        {{1, 2000}, 1, {0, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29, 30, 31}},
        {{1, 2400}, 0, {11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29, 30, 31}},
        {{3, 1200}, 0, {32, 43, 22, 23, 24, 25, 26, 27, 28, 29, 30, 31}},
        {{3, 2000}, 0, {35, 38, 39, 40, 41, 42, 43, 22, 23, 24, 25, 26, 27, 28, 29, 30, 31}},
        {{2, 1000}, 0, {1, 121, 122, 123, 131, 132, 141, 142, 143, 144, 15}},
        {{2, 2400}, 0, {1, 121, 21, 22, 23,  31,  32,  41,  42,  43,  44,  5,   6,   71, 72,
                        8, 9,   10, 11, 121, 122, 123, 131, 132, 141, 142, 143, 144, 15}},
        {{2, 1200}, 0, {1, 12, 9, 10, 11, 121, 122, 123, 131, 132, 141, 142, 143, 144, 15}},
        {{2, 2200}, 0, {1, 23, 31, 32,  41,  42,  43,  44,  5,   6,   71,  72,  8,
                        9, 10, 11, 121, 122, 123, 131, 132, 141, 142, 143, 144, 15}}};
    for (const Case& each : cases) {
        Filming director(each.race, each.type);
        // Going 500 past the post makes sure that the last shot is reached.
        EXPECT_EQ(director.runTo(RunF::post() + 500), each.shots) << each.race.land << " " << each.race.distance;
    }
}

TEST(CameraDirector, FollowsTheLeaderWithTheLowestNumber) {
    Filming director({1, 1200});
    director.film();
    EXPECT_EQ(director.lCCHorSortNo, 1);
    // Runners 7 and 4 are level in front, and the lower number wins the tie.
    director.lShownHor[7] = director.lShownHor[4] = 900;
    director.film();
    EXPECT_EQ(director.lCCHorSortNo, 4);
}

TEST(CameraDirector, GlidesToAShotButCutsAfterASkip) {
    for (bool skipped : {false, true}) {
        Filming director({1, 1200});
        director.runTo(75000);
        // Set between two runs, as if the player had skipped ahead. The next frames must then show
        // the new view, 68, at once instead of 31 on the way to it.
        director.clock.lLast400 = skipped;
        director.runTo(75100);
        EXPECT_NEAR(director.lCCCur.view, skipped ? 68 : 31, 1);
        director.runTo(82000);
        // By 82000 the glide has ended too, so both ways arrive at the same view.
        EXPECT_EQ(director.lCCCur.view, 68);
    }
    Filming dirt({3, 2000});  // the second of two shots with the same number moves as fast as the first
    dirt.runTo(RunV.gRacRoundDistance[1] - 100);
    EXPECT_EQ(dirt.lCCTarget.view, 50);
    EXPECT_EQ(dirt.lCCCur.view, 40);
}

TEST(CameraDirector, AimsAtAWideLeaderAndStandsStillAtThePost) {
    // The leader runs at 2500, but the camera's aim stops short of that, at a limit that differs
    // between these courses.
    const std::pair<CourseAndDistance, float> cases[] = {{{1, 1000}, 2050}, {{1, 1400}, 1600}, {{2, 1200}, 1000}};
    for (const auto& [race, aim] : cases) {
        Filming director(race);
        director.runTo(RunF::post() - 10000, 2500);
        EXPECT_NEAR(director.lCCHorVer, aim, 1);
        director.runTo(RunF::post(), 2500);
        const glm::vec3 atPost = director.gMainCamPos;
        const float view = director.lCCCur.view;
        // One step beyond the place filmed last, so that the runs below are filmed past the post.
        // The leader also moves in from 2500 to 200 there, and the camera must follow neither
        // movement.
        director.lShownHor[1] += 1;
        director.runTo(RunF::post() + 3000);
        EXPECT_THAT(director.gMainCamPos, IsWithin(0.01f, atPost));
        EXPECT_EQ(director.lCCCur.view, view);
    }
}

}  // namespace
