// Screenshots side by side on one picture.
#pragma once

#include <SDL_image.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <span>
#include <string>

// Draws each screenshot at half its size, `across` of them in a row, and removes the single files. If `file` ends in
// .jpg, the picture takes less space.
inline void leaveContactSheet(std::span<const std::string> shots, int across, const std::string& file) {
    constexpr int width = 480, height = 320;
    const int rows = (int(shots.size()) + across - 1) / across;
    SDL_Surface* sheet = SDL_CreateRGBSurfaceWithFormat(0, across * width, rows * height, 32, SDL_PIXELFORMAT_RGBA32);
    for (int i = 0; const std::string& shot : shots) {
        SDL_Surface* loaded = IMG_Load(shot.c_str());
        SDL_Surface* page = SDL_ConvertSurface(loaded, sheet->format, 0);
        const SDL_Rect place{i % across * width, i / across * height, width, height};
        EXPECT_EQ(SDL_SoftStretchLinear(page, nullptr, sheet, &place), 0) << shot;
        SDL_FreeSurface(page);
        SDL_FreeSurface(loaded);
        std::filesystem::remove(shot);
        ++i;
    }
    EXPECT_EQ(file.ends_with(".jpg") ? IMG_SaveJPG(sheet, file.c_str(), 82) : IMG_SavePNG(sheet, file.c_str()), 0);
    SDL_FreeSurface(sheet);
}
