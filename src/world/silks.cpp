#include "world/silks.h"

namespace PubF {
namespace {
constexpr int side = 128;
}

using platform::Picture;
using platform::Texture;

ShirtDesign shirtDesign(const std::array<int, 12>& numbers) {
    const auto part = [&](std::size_t at) {
        return ShirtPart{numbers[at], {numbers[at + 1], numbers[at + 2], numbers[at + 3]}};
    };
    return {.cap = part(8), .body = part(0), .sleeves = part(4)};
}

SilksStudio::SilksStudio()
    : studio(platform::addObject("SilksStudio", {})),
      camera(studio.child("SilksCamera")),
      cloth(studio.child("ridderCloth")),
      RSShirtSmall(Picture::make(side, side)) {
    camera.setTarget(RSShirtSmall, true);
}

SilksStudio::~SilksStudio() {
    studio.setActive(false);
    studio.remove();
}

Texture SilksStudio::picture(const Texture& livery) {
    cloth.setPicture(0, livery);
    camera.draw();
    const Texture taken = Picture::make(side, side);
    CopyTex(taken, RSShirtSmall);
    return taken;
}

std::vector<Texture> PrepareShirtTexture(int rows, const std::function<ShirtDesign(int)>& designOf) {
    SilksStudio studio;
    std::vector<Texture> pictures(1);
    for (int row = 1; row <= rows; ++row) pictures.push_back(studio.picture(Prepare_UserShirtTexture(designOf(row))));
    return pictures;
}

}  // namespace PubF
