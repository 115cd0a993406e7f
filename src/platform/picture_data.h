// What a picture consists of; only src/platform/ uses this header.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "platform/graphics.h"
#include "platform/pack.h"
#include "platform/pages.h"

namespace platform {

// Pixels that several pictures may share until one of them is painted, with their copies on the graphics chip.
struct Image {
    int width = 0;
    int height = 0;
    const Packed* packed = nullptr;   // null: the pixels are in `own`
    std::vector<std::byte> unpacked;  // of `packed`; empty until the game reads the pixels
    std::vector<Pixel> own;
    Shelf shelf = Shelf::scene;

    // Copies on the graphics chip, made when they are first needed.
    int context = 0;  // for which they were made
    Place place;      // on the GUI's pages
    bool placeOld = true;
    GLuint texture = 0;  // for the 3D layer
    bool textureOld = true;
    GLuint target = 0;         // frame buffer on `texture`: a camera draws into this picture
    bool targetNewer = false;  // than `own`

    Image() = default;
    Image(const Image&) = delete;
    ~Image();
};

struct Picture::Impl {
    std::shared_ptr<Image> image;
    int width = 0;
    int height = 0;
    std::string name{};  // empty: made in memory
};

std::span<const Pixel> pixelsOf(Image& image);
GLuint textureOf(Image& image);
void readTarget(Image& image);        // brings the pixels up to date
void forgetOldContext(Image& image);  // its copies are gone with the context

// The pixels as OpenGL takes them, colours multiplied with alpha, a few pairs of rows at a time.
void inRows(Image& image, const std::function<void(int top, int count, const std::uint32_t* rows)>& take);

}  // namespace platform
