// Checks that the racecourses of the art program fit the ways of the runners and the cameras.
#include <SDL_image.h>

#include <filesystem>
#include <glm/gtc/matrix_transform.hpp>
#include <map>

#include "all_races.h"
#include "platform/pack.h"
#include "race/scene/starting_gate.h"
#include "race_on_show.h"

namespace {

using glm::vec3;
using platform::Object;

constexpr vec3 up(0, 1, 0);

// The triangles of a scene, sorted into squares of the ground. A tree counts as a cross of two sheets.
class Survey {
  public:
    explicit Survey(std::string_view scene)
        : model(platform::unpackModel(platform::findAsset(platform::AssetKind::model, scene))) {
        for (const platform::Node& node : model.nodes) {
            // Sky, glow and shadows have no body; left in, they would stop lines that nothing
            // solid stops.
            if (node.mesh < 0 || node.name == "Sky" || node.name == "Glow" || node.name.ends_with("Shadows")) continue;
            add(node, glm::mat3(1));
            // A sheet that turns to the camera has no fixed side. Swapping x and z adds a second
            // one at right angles, so a line from either direction meets it.
            if (node.facesCamera) add(node, glm::mat3(0, 0, 1, 0, 1, 0, 1, 0, 0));
        }
    }

    // The name of something that lies between two points; empty when nothing does.
    std::string between(vec3 from, vec3 to, const std::function<bool(const std::string&)>& counts) {
        std::string found;
        forSquares(glm::min(from, to), glm::max(from, to), [&](std::vector<Triangle>& square) {
            for (const Triangle& each : square)
                if (each.crosses(from, to - from) && counts(*each.name)) found = *each.name;
        });
        return found;
    }

  private:
    // A corner and the two edges that leave it. The name points into the nodes of model, so model
    // has to live and stay unchanged as long as the squares are in use.
    struct Triangle {
        vec3 corner, first, second;
        const std::string* name;

        // Solves corner + s * first + t * second = from + u * way. share holds s, t and u: the
        // point lies within the triangle when s and t are not negative and s + t is at most 1, and
        // between the two ends when u is from 0 to 1. A line parallel to the triangle divides by
        // 0, and the infinities or non-numbers that follow fail the comparisons.
        bool crosses(vec3 from, vec3 way) const {
            const vec3 p = glm::cross(way, second), start = from - corner, q = glm::cross(start, first);
            const vec3 share = vec3(glm::dot(start, p), glm::dot(way, q), glm::dot(second, q)) / glm::dot(first, p);
            // Lets each triangle reach a little over its edges, so that a line does not slip
            // through the joint between two neighbours.
            constexpr float seam = 0.002f;
            return share.x >= -seam && share.y >= -seam && share.x + share.y <= 1 + seam && share.z >= 0 &&
                   share.z <= 1;
        }
    };
    platform::Model model;
    std::map<std::pair<int, int>, std::vector<Triangle>> squares;

    template <class Visit>
    void forSquares(vec3 low, vec3 high, Visit visit) {
        // Squares are 20 wide and height plays no part. floor keeps the negative side apart: from
        // -5 to 25 these are squares -1, 0 and 1, where cutting off the fraction would put -5 into
        // square 0.
        const glm::ivec3 first(glm::floor(low / 20.0f)), last(glm::floor(high / 20.0f));
        for (int x = first.x; x <= last.x; ++x)
            for (int z = first.z; z <= last.z; ++z) visit(squares[{x, z}]);
    }
    void add(const platform::Node& node, const glm::mat3& turn) {
        const platform::Mesh& mesh = model.meshes[std::size_t(node.mesh)];
        auto corner = [&](std::size_t i) {
            // The position is added after the turn, so a tree is turned about its own origin and
            // stays where it stands.
            return node.position + turn * mesh.vertices[mesh.indices[i]].position * node.scale;
        };
        for (std::size_t i = 0; i < mesh.indices.size(); i += 3) {
            const vec3 a = corner(i), b = corner(i + 1), c = corner(i + 2);
            // The triangle goes into each square that its bounding box touches. Some of these it
            // may miss, but a line that crosses it will find it in the square of the crossing.
            forSquares(glm::min(a, glm::min(b, c)), glm::max(a, glm::max(b, c)), [&](std::vector<Triangle>& square) {
                square.push_back({a, b - a, c - a, &node.name});
            });
        }
    }
};

struct Racecourse : RaceOnShow {
    static std::string nameOf(CourseAndDistance race) {
        return std::to_string(race.land) + "_" + std::to_string(race.distance);
    }
    // Both courses are surveyed on the first call and kept for the tests that follow. The choice
    // reads RunV.gRacLand, so a race has to be set up before; lands 1 and 3 share one model.
    static Survey& survey() {
        static Survey shaTin(MainF::kShaTinScene), happyValley(MainF::kHappyValleyScene);
        return RunV.gRacLand == 2 ? happyValley : shaTin;
    }
    // Two of the named objects count only at certain distances: one at 1000 m, the other at 1600 m
    // and 1800 m. Whatever else has a name is in the way in every race.
    static bool standsInThisRace(const std::string& name) {
        if (name == "Lugger_W_Race1000") return RunV.gRacDistance == 1000;
        return name != "Lugger_W_Race1800" || RunV.gRacDistance == 1600 || RunV.gRacDistance == 1800;
    }
};

TEST_F(Racecourse, EveryHoofIsOnTheTrackAndNothingIsInTheWay) {
    auto isTrack = [](const std::string& name) { return name.find("Track") != name.npos; };
    for (const CourseAndDistance& race : allRaces) {
        Filming track(race);
        for (float ver : {0.0f, 1200.0f, RunV.gRunRaceCourseBottom}) {
            vec3 before = track.put(0, ver);
            // The steps join end to end: each line starts where the last one ended, so a thin post
            // between two places is met as well. The way goes on for 250 m past the post.
            for (float hor = 430; hor < RunF::post() + 25000; hor += 430) {
                const vec3 foot = track.put(hor, ver);
                SCOPED_TRACE(testing::Message() << nameOf(race) << " at " << hor << ", " << ver);
                // The track has to lie between 5 mm above the foot and 8 cm below it; otherwise
                // the horse would sink in or float.
                ASSERT_NE(survey().between(foot + up * 0.005f, foot - up * 0.08f, isTrack), "");
                for (float height : {0.3f, 1.15f})
                    ASSERT_EQ(survey().between(before + up * height, foot + up * height, standsInThisRace), "");
                before = foot;
            }
        }
    }
}

TEST_F(Racecourse, NoCameraIsBuriedOrLosesTheLeader) {
    // Rails and poles may pass through the picture.
    auto isBulky = [](const std::string& name) { return !name.starts_with("Lugger") && !name.starts_with("Range"); };
    auto isGround = [](const std::string& name) {
        return name.find("Track") != name.npos || name.starts_with("OutSide") || name == "Lawns" || name == "Streets";
    };
    for (const CourseAndDistance& race : allRaces) {
        for (int type : {0, 1, 2}) {  // an ordinary race, an international one, and its replay
            // Types 0, 1 and 2 give the director type 0, 1 and 1, and gRacMode becomes 1, 1 and 2.
            // The last round is thus an international race again, but as a replay.
            Filming director(race, std::min(type, 1));
            RunV.gRacMode = std::max(type, 1);
            const float ver = RunF::CheckShatin1000() ? 1800 : type == 1 ? 1000 : 200;
            for (float hor = 0; hor <= RunF::post(); hor += 300) {
                director.runTo(hor, ver);

                const vec3 camera = director.gMainCamPos, saddle = director.scenePosition(1) + up * 1.3f;
                SCOPED_TRACE(testing::Message() << nameOf(race) << " at " << hor << ", shot " << director.lCCStatus);
                EXPECT_EQ(survey().between(camera, saddle, isBulky), "");
                // The search for ground begins 0.6 below the camera. A camera closer than that to
                // the only ground beneath it fails, like one beyond the edge of the land.
                ASSERT_NE(survey().between(camera - up * 0.6f, camera - up * 60.0f, isGround), "");
                EXPECT_EQ(survey().between(camera, camera + up * 60.0f, isBulky), "");
            }
        }
    }
}

// Where the main camera shows a point on the 960 x 640 grid; beyond its edges when it lies behind.
glm::vec2 onGrid(vec3 point) {
    const Object camera = platform::mainCamera();
    const glm::vec4 seen = glm::perspective(glm::radians(camera.fieldOfView()),
                                            PubF::gScreenRect.width / PubF::gScreenRect.height, 1.0f, 1000.0f) *
                           glm::lookAt(camera.position(), camera.position() + camera.forward(), up) *
                           glm::vec4(point, 1);
    // Behind the camera the division would mirror the point into the picture. -1, -1 fails the
    // limits of shows().
    if (seen.w <= 0) return {-1, -1};
    // The projected picture runs from -1 to 1 with y upwards, the grid from its upper left corner
    // with y downwards: (0, 0) becomes 480, 320 and (1, 1) becomes 960, 0.
    return {480 + 480 * seen.x / seen.w, 320 - 320 * seen.y / seen.w};
}

bool shows(vec3 point, float top, float bottom) {
    const glm::vec2 seen = onGrid(point);
    return seen.x > 0 && seen.x < 960 && seen.y > top && seen.y < bottom;
}

// Whether the whole runner, from hoof to cap, is seen between the mini map and the position strip.
bool inTheClear(vec3 runner) {
    return shows(runner, 94, 485) && shows(runner + up * 2.3f, 94, 485);
}

TEST_F(Racecourse, EveryRaceOpensOnTheWholeGateAndItsField) {
    start({});
    const platform::Model model =
        platform::unpackModel(platform::findAsset(platform::AssetKind::model, "PlayGround_HK_StartPointGate"));
    Object gate = Object::find(model.name);
    for (const CourseAndDistance& race : allRaces) {
        for (auto [type, screenWidth] : {std::pair{0, 960.0f}, {1, 960.0f}, {0, 800.0f}}) {
            PubF::fitScreen({screenWidth, 640});
            Filming director(race, type);
            // The same gate object serves race after race, so its angles are cleared before
            // StartingGate is made for the next one.
            gate.setAngles({});
            MainF::StartingGate{};
            director.film();
            const int opening = director.lCCStatus;
            // The loop head has no end: the loop runs while the opening shot lasts, and with a
            // standing camera only for about the first 5 m.
            for (float hor = 0;; hor += 100) {
                SCOPED_TRACE(testing::Message()
                             << nameOf(race) << " of type " << type << ", " << screenWidth << " wide, at " << hor);
                director.lineUp(hor);
                if (director.lCCStatus != opening) break;
                if (director.lCCCamStop && hor > 500) break;  // the field gallops past a camera on the ground
                int clear = 0;
                for (int n = 1; n <= 12; ++n) clear += inTheClear(director.scenePosition(n));
                EXPECT_GE(clear, 8);
                if (hor > 0) continue;
                const glm::quat turn = glm::angleAxis(glm::radians(gate.angles().y), up);
                EXPECT_TRUE(std::ranges::all_of(model.meshes[0].vertices, [&](const platform::Vertex& corner) {
                    return shows(gate.position() + turn * corner.position, 0, 640);
                }));
            }
        }
    }
}

TEST_F(Racecourse, NothingOnTheScreenCoversTheLeader) {
    start({});
    for (const CourseAndDistance& race : allRaces) {
        for (float ver : {200.0f, 900.0f}) {
            Filming director(race);
            if (RunF::CheckShatin1000()) ver += 1200;
            for (float hor = 0; hor <= RunF::post(); hor += 1000) {
                director.runTo(hor, ver);
                // Out wide the leader may be anywhere in the picture until 200 m before the post.
                // After that, near the rail, and at Sha Tin's 1000 m, the narrower limits of 110
                // and 470 hold.
                const bool wide = ver > 500 && hor < RunF::post() - 20000 && !RunF::CheckShatin1000();
                EXPECT_TRUE(shows(director.scenePosition(1) + up * 1.3f, wide ? 0 : 110, wide ? 640 : 470))
                    << nameOf(race) << " at " << hor << ", " << ver << ", shot " << director.lCCStatus;
            }
        }
    }
}

TEST_F(Racecourse, TheCameraFollowsAWideRunnerIntoTheLeadWithoutAJerk) {
    start({});
    for (const CourseAndDistance& race : allRaces) {
        for (const float metresToGo : {300, 90, 60}) {
            Filming director(race);
            // This is where the second runner draws level. It gains 1 in 16: 6000 before this
            // place it is 375 behind, and 800 after it 50 ahead.
            const float inside = RunF::CheckShatin1000() ? 1450 : 250, passes = RunF::post() - metresToGo * 100;
            director.runTo(passes - 6000, inside);
            for (float hor = passes - 6000; hor + (hor - passes) / 16 <= RunF::post(); hor += 80) {
                const vec3 passed = director.put(hor, inside);
                const float rival = hor + (hor - passes) / 16;  // a metre a second faster
                director.lShownHor[2] = rival;
                director.lShownVer[2] = inside + 700;
                // Runner 2 is placed by hand, so its place in the scene has to be worked out
                // before film() uses it. Land 2 has a calculation of its own.
                race.land == 2 ? director.CalHVActualHorPosition(2) : director.CalActualHorPosition(2);
                const float aim = director.lCCHorVer;
                director.film();
                SCOPED_TRACE(testing::Message()
                             << nameOf(race) << " at " << hor << " of " << passes << ", shot " << director.lCCStatus);
                EXPECT_TRUE(shows((rival > hor ? director.scenePosition(2) : passed) + up * 1.3f, 0, 640));
                // The lead passes to a runner 7 m further out. The value the camera aims by must
                // change by less than 20 from one step to the next, or the picture would jump.
                EXPECT_LT(std::abs(director.lCCHorVer - aim), 20);
            }
        }
    }
}

// The runners finish close together, live and again in the replay. The section times cover a corner of the screen.
TEST_F(Racecourse, TheRunHomeShowsTheFirstEightAndThePost) {
    start({});
    constexpr float behind[] = {0, 50, 230, 400, 560, 700, 850, 1000}, ver[] = {420, 300, 100, 640, 760, 200, 530, 400};
    for (const CourseAndDistance& race : allRaces) {
        for (int mode : {kRaceItself, kReplayText}) {
            Filming director(race);
            RunV.gRacMode = mode;
            const float wide = RunF::CheckShatin1000() ? 1200 : 0;
            for (float hor = RunF::post() - 40000; hor <= RunF::post(); hor += 75) {
                for (std::size_t n = 1; n <= 8; ++n) {
                    director.lShownHor[n] = hor - behind[n - 1];
                    director.lShownVer[n] = ver[n - 1] + wide;
                    race.land == 2 ? director.CalHVActualHorPosition(int(n)) : director.CalActualHorPosition(int(n));
                }
                director.film();
                for (int n = 1; n <= 8 && hor > RunF::post() - 25000; ++n) {
                    const vec3 hoof = director.scenePosition(n), cap = hoof + up * 2.3f;
                    const glm::vec2 head = onGrid(cap);
                    EXPECT_TRUE(shows(hoof, 94, 640) && shows(cap, 94, 640) && (head.x < 745 || head.y > 265))
                        << nameOf(race) << ", mode " << mode << ", runner " << n << " at " << hor << ", shot "
                        << director.lCCStatus << ": " << head.x << ", " << head.y;
                }
                const vec3 leader = director.scenePosition(1);
                // 5500 before the post is step 460 of 75, and whole numbers of this size are exact
                // in a float, so the comparison is met when the post is a whole number. With a
                // step that does not divide 34'500 the check would silently drop out.
                if (hor == RunF::post() - 5500 && mode == kRaceItself) {
                    EXPECT_GT(onGrid(leader).y - onGrid(leader + up * 2.3f).y, 200) << nameOf(race);
                }
            }
            // The leader is moved on past the post without another film(), so it is looked for in
            // the last picture taken at the finish.
            EXPECT_TRUE(shows(director.put(RunF::post() + RunF::CalDispHor(1), -230) + up * 2.3f, 94, 640))
                << nameOf(race) << ", mode " << mode;
        }
    }
}

TEST_F(Racecourse, ACloseFinishAcrossTheTrackIsSeenWhole) {
    start({});
    for (const CourseAndDistance& race : allRaces) {
        Filming director(race);
        const float inside = RunF::CheckShatin1000() ? 1350 : 150;
        for (float hor = RunF::post() - 42000; hor <= RunF::post(); hor += 75) {
            // The rival is only a place kept from put(); runTo() then moves the same runner 40
            // further on and 6 m further out.
            const vec3 rival = director.put(hor - 40, inside);
            director.runTo(hor, inside + 600);
            for (vec3 saddle : {rival + up * 1.3f, director.scenePosition(1) + up * 1.3f}) {
                EXPECT_TRUE(hor < RunF::post() - 25000 || shows(saddle, 94, 640))
                    << nameOf(race) << " at " << hor << ", shot " << director.lCCStatus;
            }
        }
    }
}

// Runner 2 wins, out wide: side by side with the leader all the way home, or from behind. A live camera cannot know
// that a runner so far back will win.
TEST_F(Racecourse, TheWinnerIsSeenWinningHoweverWideItRuns) {
    start({});
    for (const CourseAndDistance& race : allRaces) {
        for (const auto& [mode, behind] :
             {std::pair{kRaceItself, 60.0f}, {kRaceItself, 600}, {kReplayText, 60}, {kReplayText, 1800}}) {
            Filming director(race);
            RunV.gRacMode = mode;
            RunV.gRacRunResult[1] = 2;
            const float rail = RunF::CheckShatin1000() ? 1250 : 50, from = RunF::post() - 30000;
            for (float hor = from; hor <= RunF::post(); hor += 75) {
                for (int n : {1, 2}) {
                    // Runner 2 ends 50 in front. With behind at 1800 it starts 1750 back and draws
                    // level about 833 before the post, because 1800 * 833 / 30000 is 50.
                    director.lShownHor[n] = n == 1 ? hor : hor + 50 - behind * (RunF::post() - hor) / 30000;
                    director.lShownVer[n] = n == 1 ? rail : rail + 1100;
                    race.land == 2 ? director.CalHVActualHorPosition(n) : director.CalActualHorPosition(n);
                }
                director.film();
                EXPECT_TRUE(hor < from + 5000 || shows(director.scenePosition(2) + up * 1.3f, 0, 640))
                    << nameOf(race) << ", mode " << mode << ", from " << behind << " behind, at " << hor << ", shot "
                    << director.lCCStatus;
            }
        }
    }
}

TEST_F(Racecourse, HorsesAcrossTheTrackLookLargerOnAWidePhone) {
    start({});
    const auto heightOnTheWayHome = [](float screenWidth) {
        PubF::fitScreen({screenWidth, 640});
        Filming director({1, 1400});
        vec3 leader;
        for (float hor = RunF::post() - 30000; hor <= RunF::post() - 15000; hor += 75) {
            director.lShownHor[2] = hor - 50;
            director.lShownVer[2] = 1400;
            director.CalActualHorPosition(2);
            leader = director.put(hor, 50);
            director.film();
        }
        return onGrid(leader).y - onGrid(leader + up * 2.3f).y;
    };
    // 1422 by 640 is a picture of 20:9, 960 by 640 one of 3:2. Both heights are measured on a grid
    // 640 high, so they can be compared.
    EXPECT_GT(heightOnTheWayHome(1422), heightOnTheWayHome(960) * 1.2f);
}

// In the replay of the run home, a runner behind the leader must be seen below the mini map.
TEST_F(Racecourse, HappyValleysMiniMapDoesNotCoverTheRunnersBehind) {
    start({});
    Filming director({2, 1200});
    RunV.gRacMode = kReplayText;
    for (float hor = RunV.gRunHVPartDistance[14] + 500; hor < RunF::post(); hor += 1000) {
        director.runTo(hor);
        // put() without film() moves the runner to 5 m behind the leader's place and 4 m out,
        // under the camera that was aimed at the leader.
        EXPECT_TRUE(shows(director.put(hor - 500, 400) + up * 2.3f, 150, 485)) << "shot " << director.lCCStatus;
        director.put(hor, 200);
    }
}

TEST_F(Racecourse, ARiderSeesTwoFinishSignsAndTheLineBetweenThem) {
    for (int land : {1, 2, 3}) {
        Filming track({land, 1200});
        auto meets = [&](vec3 from, vec3 to, const std::string& wanted) {
            return survey().between(from, to, [&](const std::string& name) { return name == wanted; }) == wanted;
        };
        const float line = RunF::post() + RunF::CalDispHor(1) + 15;
        const vec3 inside = track.put(line, 0), outside = track.put(line, 2700), rider = track.put(line - 8000, 200);
        for (vec3 foot : {inside, outside}) EXPECT_TRUE(meets(foot + up, foot - up, "FinishLine")) << land;
        // mix() goes on past its ends: with the two edges 27 m apart, -0.17 is about 4.6 m inside
        // the inner one and 1.14 about 3.8 m beyond the outer one.
        for (float across : {-0.17f, 1.14f}) {
            const vec3 eye = rider + up * 3.0f, sign = glm::mix(inside, outside, across) + up * 4.5f;
            EXPECT_TRUE(meets(eye, glm::mix(eye, sign, 1.05f), "Range_Finish")) << land;
        }
    }
}

TEST_F(Racecourse, TheLowDisplayLevelDoesWithoutTreesCrowdsAndRain) {
    const char* const spared[] = {
        "PlayGround_HK_SaiTin_Tree", "Spectators_00", "GreenViewCounter01", "BackBoard600", "Box3583", "WindowsHouse01",
        "OutsideBdg_whiteplant1",    "Rain Particle"};
    for (int level : {2, 1}) {
        start({.weather = 5}, [&] { PubF::gDisplayLevel = level; });
        step();
        // A thing may go by its plain name or by the one with "_Source". One of them must be found
        // at level 2 and neither at level 1.
        for (const std::string name : spared)
            EXPECT_EQ(Object::find(name) || Object::find(name + "_Source"), level == 2) << name;
        EXPECT_TRUE(Object::find("Track_Grass02_SM1"));
        screenshot("screenshots/sha_tin_wet_level_" + std::to_string(level));
    }
}

// The sky must stay out of what other cameras take, such as the silks; a shadow darkens the turf evenly.
TEST_F(Racecourse, SkyAndShadowsShowWhereTheyBelong) {
    start({});
    runTo(5000);
    const platform::Texture frame = platform::Picture::make(64, 64);
    Object camera = platform::mainCamera();
    auto take = [&](vec3 from, vec3 to, bool cutOut) {
        camera.setPosition(from);
        camera.lookAt(to);
        camera.setTarget(frame, cutOut);
        camera.draw();
        return std::vector(frame->pixels().begin(), frame->pixels().end());
    };
    const vec3 runner = horse(1).position();
    // The camera hangs 200 m up and looks upwards at 45 degrees, so pixel 2000, in row 31 and
    // column 16 of 64, shows sky. In a cut-out picture it must be clear, in an ordinary one blue.
    EXPECT_EQ(take(runner + up * 200.0f, runner + vec3(1, 201, 0), true)[2000].a, 0);
    EXPECT_GT(take(runner + up * 200.0f, runner + vec3(1, 201, 0), false)[2000].b, 200);

    // The camera stands 1 m to the side: looking straight down, it would look along the up
    // direction, which then could not tell how the picture is turned.
    const auto shaded = take(runner + vec3(0, 20, 1), runner, false);
    platform::setFigureShadows(0);
    const auto sunny = take(runner + vec3(0, 20, 1), runner, false);
    int darker = 0;
    for (std::size_t i = 0; i < sunny.size(); ++i) {
        darker += shaded[i].g < sunny[i].g * 0.8;
        // No pixel may darken as if one shadow lay on another. Of a green of 100 at least 53 must
        // be left, while less than 80 counts as shade.
        ASSERT_GE(shaded[i].g, sunny[i].g * 0.55 - 2);
    }
    EXPECT_GT(darker, 30);
}

// Saves a page for each race with all its shots as build/screenshots/shots_*.png. To run it, add
// --gtest_also_run_disabled_tests.
TEST_F(Racecourse, DISABLED_ContactSheets) {
    constexpr int wide = 330, high = 220, columns = 6, rows = 5;
    const platform::Texture frame = platform::Picture::make(wide, high);
    std::filesystem::create_directories(BUILD_FOLDER "/screenshots");
    for (const CourseAndDistance& race : allRaces) {
        start({.land = race.land, .distance = race.distance},
              [&] { RunV.gRacType = race.distance == 1800 || race.distance == 2000; });
        SDL_Surface* page = SDL_CreateRGBSurfaceWithFormat(0, wide * columns, high * rows, 32, SDL_PIXELFORMAT_RGBA32);
        CameraDirector logger;  // takes the same shots as the scene's own
        int tile = -1, shot = -1, age = 0;
        for (; RunV.gRacMode == 1; ++age) {
            logger.lShownHor = RunV.gRacRunHor;
            race.land == 2 ? logger.getHVViewerCam({}) : logger.getViewerCam({});
            step(1, 45);
            if (std::exchange(shot, logger.lCCStatus) != logger.lCCStatus) ++tile, age = 0;
            // A shot is taken at age 3 and again at 28 into the same tile, so the later picture
            // replaces the earlier one. With a standing camera the early one is kept.
            if ((age != 3 && age != 28) || (age == 28 && logger.lCCCamStop) || RunV.gRacMode != 1) continue;
            platform::mainCamera().setTarget(frame);
            platform::mainCamera().draw();
            for (int y = 0; y < high; ++y) {
                auto* row = static_cast<platform::Pixel*>(page->pixels) + (tile / columns * high + y) * page->w;
                // Two columns less than the tile is wide leave a line between neighbours. Tile 7
                // lies in row 1 and column 1, so it begins 330 to the right and 220 down.
                std::copy_n(&frame->pixels()[std::size_t(y * wide)], wide - 2, row + tile % columns * wide);
            }
        }
        // Cuts off the rows that stayed empty: when tile 7 is the last, the page becomes 440 high.
        page->h = (tile / columns + 1) * high;
        EXPECT_EQ(IMG_SavePNG(page, (BUILD_FOLDER "/screenshots/shots_" + nameOf(race) + ".png").c_str()), 0);
        SDL_FreeSurface(page);
    }
}

}  // namespace
