/*
 * Turns descriptions of shirts into pictures of silks. A ShirtDesign becomes a livery through
 * Prepare_UserShirtTexture(); SilksStudio puts the livery on its cloth model, renders it into
 * RSShirt and copies the result out. One studio serves a whole list.
 */
#include "world/silks.h"

#include "world/account.h"

namespace PubF {

using platform::Picture;
using platform::Texture;

ShirtDesign shirtDesign(const std::array<int, 12>& numbers) {
    // The style is at the given place and its colours in the next three: part(4) reads 4, then 5
    // to 7. part(8) ends at 11, the array's last entry.
    const auto part = [&](std::size_t at) {
        return ShirtPart{numbers[at], {numbers[at + 1], numbers[at + 2], numbers[at + 3]}};
    };
    return {.cap = part(8), .body = part(0), .sleeves = part(4)};
}

ShirtDesign playersShirt() {
    return {.cap = {gCapStyle, {gCapColour0, gCapColour1, gCapColour2}},
            .body = {gBodyStyle, {gBodyColour0, gBodyColour1, gBodyColour2}},
            .sleeves = {gSleeveStyle, {gSleeveColour0, gSleeveColour1, gSleeveColour2}}};
}

SilksStudio::SilksStudio(int pixels)
    : studio(platform::addObject("SilksStudio", {})),
      camera(studio.child("SilksCamera")),
      cloth(studio.child("ridderCloth")),
      RSShirt(Picture::make(pixels, pixels)) {
    camera.setTarget(RSShirt, true);
}

SilksStudio::~SilksStudio() {
    studio.setActive(false);
    studio.remove();
}

void SilksStudio::turn(float degrees) {
    cloth.turn({0, degrees, 0});
}

Texture SilksStudio::picture(const Texture& livery) {
    wear(livery);
    camera.draw();
    // The next picture is drawn over RSShirt, so the caller gets a texture of its own.
    const Texture taken = Picture::make(RSShirt->pixelWidth(), RSShirt->pixelHeight());
    CopyTex(taken, RSShirt);
    return taken;
}

std::vector<Texture> PrepareShirtTexture(int rows, const std::function<ShirtDesign(int)>& designOf) {
    SilksStudio studio;
    std::vector<Texture> pictures(1);
    for (int row = 1; row <= rows; ++row) pictures.push_back(studio.picture(Prepare_UserShirtTexture(designOf(row))));
    return pictures;
}

}  // namespace PubF
