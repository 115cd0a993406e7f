// Every course and distance, and runners that cover them at an even pace while the camera director films them.
#pragma once

#include <vector>

#include "race/engine/course.h"
#include "race/scene/camera_director.h"

struct CourseAndDistance {
    int land, distance;
};
inline const std::vector<CourseAndDistance> allRaces{{1, 1000}, {1, 1200}, {1, 1400}, {1, 1600}, {1, 1800}, {1, 2000},
                                                     {1, 2200}, {1, 2400}, {3, 1200}, {3, 1650}, {3, 1800}, {3, 2000},
                                                     {2, 1000}, {2, 1200}, {2, 1650}, {2, 1800}, {2, 2200}, {2, 2400}};

struct Filming : CameraDirector {
    static constexpr float stride = 100;  // cm in a frame of 45 ms
    RaceClock clock;

    explicit Filming(CourseAndDistance race, int type = 0) {
        RunV = {};
        RunV.gRacLand = race.land;
        RunV.gRacDistance = float(race.distance);
        RunV.gRacType = type;
        RunV.gTimeElapsed = 45;
        RunF::PrepareDistance();
    }

    // Where runner 1 is shown in the scene.
    glm::vec3 put(float hor, float ver) {
        lShownHor[1] = hor;
        lShownVer[1] = ver;
        RunV.gRacLand == 2 ? CalHVActualHorPosition(1) : CalActualHorPosition(1);
        return scenePosition(1);
    }
    void film() { RunV.gRacLand == 2 ? getHVViewerCam(clock) : getViewerCam(clock); }

    // Films all twelve abreast, as they leave their stalls.
    void lineUp(float hor) {
        for (int n = 1; n <= 12; ++n) {
            lShownHor[n] = hor;
            lShownVer[n] = float(96 * n + (RunF::CheckShatin1000() ? 1304 : 104));
            RunV.gRacLand == 2 ? CalHVActualHorPosition(n) : CalActualHorPosition(n);
        }
        film();
    }

    // Films runner 1 from its present place up to `hor`, and returns the numbers of the shots.
    std::vector<int> runTo(float hor, float ver = 200) {
        std::vector<int> shots;
        for (float now = lShownHor[1]; now <= hor; now += stride) {
            put(now, ver);
            film();
            if (shots.empty() || shots.back() != lCCStatus) shots.push_back(lCCStatus);
        }
        return shots;
    }
};
