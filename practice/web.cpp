#include "web.h"

#include <SDL_image.h>

#include <map>
#include <vector>

#include "dice.h"
#include "platform/app.h"
#include "platform/pack.h"
#include "platform/picture.h"
#include "rivals.h"

namespace practice {
namespace {

// Empty if the game's pictures cannot be found. Every login asks for a large picture, which takes a tenth of a second
// to make, so the files are remembered.
std::string pngFile(const std::string& name) {
    static std::map<std::string, std::string> made;
    if (const auto found = made.find(name); found != made.end()) return found->second;
    [[maybe_unused]] static const bool opened = (platform::openAssets(platform::assetFolder()), true);
    const platform::Texture picture = platform::Picture::load(name);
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
    return made[name] = file;
}

// The game sends this id to its servers. They must not be able to find out the key from it.
std::string logIn(const std::string& key) {
    return R"({"user_id":"1)" + Dice(key).seedText().substr(0, 14) + R"("})";
}

}  // namespace

std::string webFile(const std::string& path) {
    for (const char* language : {"1", "2", "3", "5"})
        if (path == std::string(promoPath) + language) return pngFile(path.substr(1));
    const std::string social = std::string(socialPath) + '/';
    if (!path.starts_with(social)) return {};
    const std::string rest = path.substr(social.size());
    if (rest.starts_with("login?key=")) return logIn(rest.substr(0, rest.find('&')));
    return rest.ends_with("/picture") ? pngFile(portraitFor(PubF::getLeft(rest, "/"))) : "";
}

std::string webAnswer(const std::string& request) {
    const std::string file = request.starts_with("GET ") ? webFile(PubF::getLeft(request.substr(4), " ")) : "";
    if (file.empty()) return "HTTP/1.0 404 Not Found\r\nContent-Length: 0\r\n\r\n";
    const std::string type = file.starts_with('{') ? "application/json" : "image/png";
    return "HTTP/1.0 200 OK\r\nContent-Type: " + type + "\r\nContent-Length: " + std::to_string(file.size()) +
           "\r\n\r\n" + file;
}

}  // namespace practice
