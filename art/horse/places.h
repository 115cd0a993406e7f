// The horse's skin as a picture of 256 x 256: where each part of the body lies on it, and painting on the body itself,
// so that colours and patterns run over all borders without a seam. Left and right share their places; the cloth with
// the runner's number has a place for each side.
//
//   0          128  130                    256
//   +-----------+   +------------------------+ 0
//   | trunk,    |   | neck                   |
//   | back at   |   +------------------------+ 54
//   | the left, |   | cloth, saddle, reins   |
//   | tail up   |   |                        |
//   +-----------+---+---+--------------------+ 166
//   | foreleg, hoof at  | ears | head, brow   |
//   | left; hind leg    |      | below        |
//   +-------------------+------+--------------+ 256
#pragma once

#include "horse/skin.h"

namespace art::horse {

enum Place : int { trunk, neckSide, headSide, earFront, earBack, foreleg, hindLeg };
inline bool isEar(int place) {
    return place == earFront || place == earBack;
}

glm::vec2 spot(int place, glm::vec3 point);
// Along the head from the poll to the lips, and up from its axis to the brow.
glm::vec2 inHead(glm::vec3 point);

// Along the neck from its root, and up from its axis to the crest.
glm::vec2 inNeck(glm::vec3 point);

// Metres from the line behind the cheek where the head's place begins.
float aheadOfNeck(glm::vec3 point);

int placeOf(const Surface& body, const std::vector<Hold>& held, glm::ivec3 triangle);

// What the game lays over a coat, for skins of 256 and of 128 pixels.
void drawLayer(Output& out, const std::string& name, int left, int top, const std::vector<glm::vec4>& painted);

}  // namespace art::horse
