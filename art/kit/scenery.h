// The racecourse behind the title and the screens.
#pragma once

#include "canvas.h"

namespace art {

struct Light {
    Colour skyTop, skyLow, sun, far, turfLight, turfDark;
    double sunX, sunY;
    bool lamps;
};
namespace lights {
inline constexpr Light morning{
    rgb(0x2277c8), rgb(0xcfeeff), rgb(0xfff6cf), rgb(0x6fa7b8), rgb(0x6cc04f), rgb(0x4aa043), 150, 90, false};
inline constexpr Light evening{rgb(0x141c46), rgb(0xd9764a), rgb(0xffc88a), rgb(0x3b3a5c), rgb(0x2e7a48),
                               rgb(0x1f5e3c), 720,           250,           true};
}  // namespace lights

// Fills a field of 960 x 640: sky, hills, grandstand, and turf below `horizon`.
void racecourse(Canvas& canvas, const Light& light, double horizon);
// A white running rail from side to side with its posts.
void rail(Canvas& canvas, double y, double thickness, double gap, double high);

}  // namespace art
