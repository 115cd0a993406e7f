// The game's icons: small drawings in layers, all with the same light and the same dark contour.
#pragma once

#include <string_view>

#include "canvas.h"

namespace art {

// Centred at a point, `size` units high and wide. An unknown name throws, so that no button stays empty unseen.
void icon(Canvas& canvas, std::string_view name, double x, double y, double size);

}  // namespace art
