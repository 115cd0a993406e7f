#include "web.h"

#include <SDL_image.h>

#include <vector>

#include "platform/app.h"
#include "platform/pack.h"
#include "platform/picture.h"

namespace practice {
namespace {

// Empty when the game's pictures are not to be found.
std::string promoFile() {
    platform::openAssets(platform::assetFolder());
    const platform::Texture picture = platform::Picture::load("promo");
    if (!picture) return {};
    std::vector<platform::Pixel> pixels(picture->pixels().begin(), picture->pixels().end());
    const int width = picture->pixelWidth(), height = picture->pixelHeight();
    SDL_Surface* surface =
        SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), width, height, 32, width * 4, SDL_PIXELFORMAT_RGBA32);
    std::string file(pixels.size() * 5, '\0');
    SDL_RWops* memory = SDL_RWFromMem(file.data(), int(file.size()));
    file.resize(IMG_SavePNG_RW(surface, memory, 0) == 0 ? std::size_t(SDL_RWtell(memory)) : 0);
    SDL_RWclose(memory);
    SDL_FreeSurface(surface);
    return file;
}

}  // namespace

std::string webAnswer(const std::string& request) {
    static const std::string promo = promoFile();
    if (promo.empty() || !request.starts_with(std::string("GET ") + promoPath + ' '))
        return "HTTP/1.0 404 Not Found\r\nContent-Length: 0\r\n\r\n";
    return "HTTP/1.0 200 OK\r\nContent-Type: image/png\r\nContent-Length: " + std::to_string(promo.size()) +
           "\r\n\r\n" + promo;
}

}  // namespace practice
