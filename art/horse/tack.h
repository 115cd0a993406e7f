// What a horse wears: number cloth, saddle and reins as pieces of their own, bridle, hood, bandages and girth on the
// skin. All of it lies in layers over the coat; without them its places on the skin are clear, and so the pieces can't
// be seen.
#pragma once

#include "art.h"
#include "horse/places.h"

namespace art::horse {

void addTack(platform::Mesh& mesh, const Figure& figure, bool near);

// Leaves the places of the pieces clear, and nothing else.
void clearTack(std::vector<glm::vec4>& painted);

void drawTackLayers(Output& out, const Map& map);

}  // namespace art::horse
