// A racehorse at full gallop with its jockey, seen from the side, running to the right.
#pragma once

#include "canvas.h"

namespace art {

struct Coat {
    Colour body, dark, hair;
};
namespace coats {
inline constexpr Coat bay{rgb(0x9c5527), rgb(0x4a2312), rgb(0x1d1210)};
inline constexpr Coat chestnut{rgb(0xb9652c), rgb(0x6b3013), rgb(0x8a4419)};
inline constexpr Coat black{rgb(0x3d322f), rgb(0x14100f), rgb(0x0c0a0a)};
inline constexpr Coat grey{rgb(0xb9bcc2), rgb(0x6f757e), rgb(0xe6e8ea)};
}  // namespace coats

struct Silks {
    Colour body, pattern, cap;
    int design = 0;  // 0 hoop, 1 sash, 2 stars, 3 chevrons
};

// On a field of 400 x 270 with the ground at 250; `stride` 0 to 3 are four moments of the gallop.
void racehorse(Canvas& canvas, double x, double y, double scale, const Coat& coat, const Silks& silks, int stride,
               const char* number);

}  // namespace art
