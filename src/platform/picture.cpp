/*
 * Loads, makes, decodes and changes pictures whose pixels lie in an Image that several of them may
 * share. load() gives each caller a new Picture, while the Image behind it is found again through
 * a map of weak pointers as long as someone holds it. Packed pixels are unpacked when they are
 * first read, and paint() first moves such a picture to an Image with pixels of its own. Both
 * pixels() and paint() begin with readTarget(), so that what a camera drew into the picture is
 * included.
 */
#include "platform/picture.h"

#include <SDL_image.h>

#include <algorithm>
#include <atomic>
#include <bit>
#include <cstring>
#include <unordered_map>

#include "platform/gui_reading.h"
#include "platform/log.h"
#include "platform/pack.h"
#include "platform/picture_data.h"

namespace platform {
namespace {

// Counts Picture objects, not Images: two pictures that share their pixels count twice.
std::atomic<int> pictures = 0;

// The shelf is part of the key because an Image has just one: the same name loaded for both
// shelves gives two Images.
struct Key {
    const Packed* pixels;
    Shelf shelf;
    bool operator==(const Key&) const = default;
};
struct KeyHash {
    std::size_t operator()(const Key& key) const {
        return std::hash<const void*>{}(key.pixels) + std::size_t(key.shelf);
    }
};
// Pictures of the same name share their pixels until one of them is painted.
std::unordered_map<Key, std::weak_ptr<Image>, KeyHash>& loaded() {
    // The map is never deleted, so it can still be used while static objects are destroyed at the
    // end of the program.
    static auto* images = new std::unordered_map<Key, std::weak_ptr<Image>, KeyHash>;
    return *images;
}

// Sides of zero or less become 1, so `own` is never empty here; paint() relies on that to
// recognise an Image that has its own pixels.
std::shared_ptr<Image> makeImage(int width, int height) {
    auto image = std::make_shared<Image>();
    image->width = std::max(width, 1);
    image->height = std::max(height, 1);
    image->own.resize(std::size_t(image->width) * std::size_t(image->height));
    return image;
}

struct Size {
    int width = 0;
    int height = 0;
};

// Reads the size from the head of a PNG or JPEG file, so that no memory is taken for a picture that is too large. Other
// files give 0.
Size encodedSize(std::span<const std::byte> file) {
    // Bytes beyond the end read as 0, so a file that is cut short can be examined without further
    // checks.
    auto byte = [&](std::size_t at) { return at < file.size() ? int(file[at]) : 0; };
    auto pair = [&](std::size_t at) { return byte(at) << 8 | byte(at + 1); };
    if (file.size() > 24 && std::memcmp(file.data(), "\x89PNG\r\n\x1a\n", 8) == 0) {
        // PNG stores each side in four bytes, highest first: the width from 16, the height from
        // 20. The upper pair must be 0, and the lower pair is the size.
        if (pair(16) > 0 || pair(20) > 0) return {};  // more than 65535 a side
        return {pair(18), pair(22)};
    }
    if (pair(0) != 0xffd8) return {};
    // Walks from one JPEG segment to the next until a frame header, which holds the height at 5
    // and the width at 7. The length counts its own two bytes but not the marker: a segment at 2
    // with length 16 leads to 20. Markers c4, c8 and cc lie in the range of the frame headers but
    // are none, and a repeated ff is only filling.
    for (std::size_t at = 2; at + 9 < file.size();) {
        if (byte(at) != 0xff) return {};
        int marker = byte(at + 1);
        bool frame = marker >= 0xc0 && marker <= 0xcf && marker != 0xc4 && marker != 0xc8 && marker != 0xcc;
        if (frame) return {pair(at + 7), pair(at + 5)};
        at += marker == 0xff ? 1 : 2 + std::size_t(pair(at + 2));
    }
    return {};
}

}  // namespace

// The span points into the Image and is valid only as long as that Image lives and keeps its
// pixels. Unpacked data begins with the header, which is skipped.
std::span<const Pixel> pixelsOf(Image& image) {
    if (!image.packed) return image.own;
    if (image.unpacked.empty()) image.unpacked = image.packed->unpack();
    return {reinterpret_cast<const Pixel*>(image.unpacked.data() + sizeof(PictureHeader)),
            std::size_t(image.width) * std::size_t(image.height)};
}

Picture::Picture(std::unique_ptr<Impl> made) : data(std::move(made)) {
    ++pictures;
}
Picture::~Picture() {
    --pictures;
}

int gui::picturesHeld() {
    return pictures;
}

Texture Picture::load(std::string_view name, Shelf shelf) {
    const Packed* pixels = findPacked(AssetKind::picture, name);
    if (!pixels) {
        flaw("no picture " + std::string(name));
        return {};
    }
    const auto header = std::bit_cast<PictureHeader>(pixels->head);
    std::size_t count = std::size_t(header.pixelWidth) * header.pixelHeight;
    // The size must fit exactly, because pixelsOf() later trusts the width and height: 2 by 3
    // pixels need the header and 24 bytes.
    if (count == 0 || pixels->size != sizeof header + count * sizeof(Pixel)) {
        warn("damaged picture", name);
        return {};
    }
    std::weak_ptr<Image>& shared = loaded()[{pixels, shelf}];
    std::shared_ptr<Image> image = shared.lock();
    if (!image) {
        image = std::make_shared<Image>();
        image->width = header.pixelWidth;
        image->height = header.pixelHeight;
        image->packed = pixels;
        image->shelf = shelf;
        shared = image;
    }
    return Texture(new Picture(std::make_unique<Impl>(Impl{image, header.width, header.height, std::string(name)})));
}

bool Picture::exists(std::string_view name) {
    return findPacked(AssetKind::picture, name) != nullptr;
}

Texture Picture::make(int width, int height) {
    auto image = makeImage(width, height);
    return Texture(new Picture(std::make_unique<Impl>(Impl{image, image->width, image->height})));
}

Texture Picture::decode(std::span<const std::byte> file, int maxPixels) {
    Size size = encodedSize(file);
    // Dividing avoids the overflow that width times height could have. With 4,000,000 pixels
    // allowed and a height of 3000, the greatest width is 1333.
    if (size.width == 0 || size.height == 0 || size.width > maxPixels / size.height) return {};
    SDL_Surface* read = IMG_Load_RW(SDL_RWFromConstMem(file.data(), int(file.size())), 1);
    if (!read) return {};
    SDL_Surface* surface = SDL_ConvertSurfaceFormat(read, SDL_PIXELFORMAT_RGBA32, 0);
    SDL_FreeSurface(read);
    if (!surface) return {};
    Texture picture = make(surface->w, surface->h);
    std::span<Pixel> pixels = picture->paint();
    // Copied row by row, because a surface may have unused bytes at the end of each row.
    for (int row = 0; row < surface->h; ++row) {
        std::memcpy(pixels.data() + std::size_t(row) * std::size_t(surface->w),
                    static_cast<const std::byte*>(surface->pixels) + std::ptrdiff_t(row) * surface->pitch,
                    std::size_t(surface->w) * sizeof(Pixel));
    }
    SDL_FreeSurface(surface);
    picture->data->image->shelf = Shelf::game;  // downloaded pictures outlive the scenes that show them
    return picture;
}

int Picture::width() const {
    return data->width;
}
int Picture::height() const {
    return data->height;
}
int Picture::pixelWidth() const {
    return data->image->width;
}
int Picture::pixelHeight() const {
    return data->image->height;
}

std::span<const Pixel> Picture::pixels() const {
    readTarget(*data->image);
    return pixelsOf(*data->image);
}

std::span<Pixel> Picture::paint() {
    Image& image = *data->image;
    readTarget(image);
    // Empty `own` means packed pixels, which other pictures may share. The copy takes their place
    // for this picture alone, and its design size stays as it was.
    if (image.own.empty()) {
        auto copy = makeImage(image.width, image.height);
        copy->shelf = image.shelf;
        std::ranges::copy(pixelsOf(image), copy->own.begin());
        data->image = std::move(copy);
    }
    data->image->placeOld = true;
    data->image->textureOld = true;
    return data->image->own;
}

void Picture::resize(int pixelWidth, int pixelHeight) {
    // `from` points into the old Image, so that one must stay in `data` until all pixels are
    // mixed.
    std::span<const Pixel> from = pixels();
    int fromWidth = data->image->width;
    int fromHeight = data->image->height;
    auto scaled = makeImage(pixelWidth, pixelHeight);
    scaled->shelf = data->image->shelf;
    float stepX = float(fromWidth) / float(scaled->width);
    float stepY = float(fromHeight) / float(scaled->height);
    for (int y = 0; y < scaled->height; ++y) {
        // Pixel centres are matched, not edges: from 4 rows to 2 the step is 2, and row 0 reads at
        // 0.5, half of row 0 and half of row 1. Clamping repeats the border pixels.
        float fromY = std::clamp((float(y) + 0.5f) * stepY - 0.5f, 0.f, float(fromHeight - 1));
        int top = int(fromY);
        int bottom = std::min(top + 1, fromHeight - 1);
        float shareY = fromY - float(top);
        for (int x = 0; x < scaled->width; ++x) {
            float fromX = std::clamp((float(x) + 0.5f) * stepX - 0.5f, 0.f, float(fromWidth - 1));
            int left = int(fromX);
            int right = std::min(left + 1, fromWidth - 1);
            float shareX = fromX - float(left);
            auto at = [&](int column, int row) { return from[std::size_t(row * fromWidth + column)]; };
            Pixel corners[] = {at(left, top), at(right, top), at(left, bottom), at(right, bottom)};
            float shares[] = {(1 - shareX) * (1 - shareY), shareX * (1 - shareY), (1 - shareX) * shareY,
                              shareX * shareY};
            auto mix = [&](auto channel) {
                // Starting at 0.5 makes the cast round to the nearest value instead of down.
                float sum = 0.5f;
                for (int i = 0; i < 4; ++i) sum += float(corners[i].*channel) * shares[i];
                return std::uint8_t(sum);
            };
            scaled->own[std::size_t(y * scaled->width + x)] = {mix(&Pixel::r), mix(&Pixel::g), mix(&Pixel::b),
                                                               mix(&Pixel::a)};
        }
    }
    data->image = scaled;
    data->width = scaled->width;
    data->height = scaled->height;
}

}  // namespace platform
