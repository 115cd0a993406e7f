// What a picture holds behind its face; only the device layer looks in here.
#pragma once

#include <vector>

#include "platform/graphics.h"

namespace platform {

// Pixels that several pictures may share until one of them is painted, with their copies on the graphics chip.
struct Image {
    int width = 0;
    int height = 0;
    std::span<const Pixel> pixels;  // in a pack or in `own`
    std::vector<Pixel> own;
    Shelf shelf = Shelf::scene;

    int page = -1;  // of the GUI's pages
    int pageX = 0;
    int pageY = 0;
    bool pageOld = true;  // painted since it was copied there

    GLuint texture = 0;
    bool textureOld = true;

    GLuint target = 0;         // frame buffer on `texture`: a camera draws into this picture
    bool targetNewer = false;  // than `pixels`

    Image() = default;
    Image(const Image&) = delete;
    ~Image();
};

struct Picture::Impl {
    std::shared_ptr<Image> image;
    int width = 0;
    int height = 0;
};

void readTarget(Image& image);  // brings the pixels up to date
void leavePage(Image& image);

// Copies a rectangle into the bound texture, colours multiplied with alpha.
void upload(std::span<const Pixel> pixels, int x, int y, int width, int height);

}  // namespace platform
