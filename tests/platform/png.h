// The file of a plain green picture.
#pragma once

#include <SDL_image.h>

#include <string>

inline std::string png(int width, int height) {
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32);
    SDL_FillRect(surface, nullptr, SDL_MapRGBA(surface->format, 10, 200, 30, 255));
    // Room for the raw pixels and 1000 bytes of headers; a plain colour packs far smaller.
    std::string file(std::size_t(width * height) * 4 + 1000, '\0');
    SDL_RWops* memory = SDL_RWFromMem(file.data(), int(file.size()));
    IMG_SavePNG_RW(surface, memory, 0);
    // The position after writing is the file's length, and has to be asked before the stream is
    // closed.
    file.resize(std::size_t(SDL_RWtell(memory)));
    SDL_RWclose(memory);
    SDL_FreeSurface(surface);
    return file;
}
