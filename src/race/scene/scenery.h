// Makes the racecourse on show ready for this race: its weather, its rails, and how much of it the device can draw.
#pragma once

#include "platform/scene.h"

namespace MainF {

void PrepareWeather();   // the camera's range, light, sky and rain, by RaceF::gRaceWeather and the display level
void SetDisplayLevel();  // simplifies Sha Tin at the low level, and removes the finish signs of its other track
void PrepareScenery();   // after SetDisplayLevel, on every course

platform::Object findFinishSigns();  // of the course that is run

}  // namespace MainF
