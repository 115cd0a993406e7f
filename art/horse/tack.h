// What a horse wears. Number cloth, saddle and reins are pieces of their own; bridle, hood, bandages and girth are
// painted on the skin. The game adds all of them as layers over the coat's picture. Without its layer, the place of a
// piece is transparent, so the piece cannot be seen.
//
// White layers get their colours from the game: see Prepare_HorseTexture() in src/frame/compositing.cpp.
#pragma once

#include "art.h"
#include "horse/places.h"

namespace art::horse {

void addTack(platform::Mesh& mesh, const Figure& figure, bool near);

// Makes the places of the pieces transparent, and the rest of the skin opaque.
void clearTack(std::vector<glm::vec4>& painted);

void drawTackLayers(Output& out, const Map& map);

}  // namespace art::horse
