// Pictures: loaded by name or made in memory, read and written on the processor, drawn by the GUI and the 3D layer.
#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <string_view>

#include "platform/types.h"

namespace platform {

struct Pixel {
    std::uint8_t r = 0;
    std::uint8_t g = 0;
    std::uint8_t b = 0;
    std::uint8_t a = 0;
    bool operator==(const Pixel&) const = default;
};

// How long a picture is wanted: pictures of one shelf share pages on the graphics chip.
enum class Shelf : std::uint8_t { game, scene };

class Picture;
using Texture = std::shared_ptr<Picture>;  // empty: no picture; the GUI draws nothing then, the 3D layer plain white

class Picture {
  public:
    // Each call gives a picture of its own; painting it leaves later loads untouched. Empty when there is no such name.
    static Texture load(std::string_view name, Shelf shelf = Shelf::scene);
    static bool exists(std::string_view name);
    // Makes a transparent picture with one pixel for each design unit.
    static Texture make(int width, int height);
    // Reads a downloaded or saved JPEG or PNG file. Empty when it is damaged or has more than `maxPixels`.
    static Texture decode(std::span<const std::byte> file, int maxPixels = 4'000'000);

    ~Picture();
    Picture(const Picture&) = delete;
    Picture& operator=(const Picture&) = delete;

    int width() const;  // design units
    int height() const;
    int pixelWidth() const;
    int pixelHeight() const;

    std::span<const Pixel> pixels() const;         // top row first
    std::span<Pixel> paint();                      // the changed pixels are shown from the next drawing on
    void resize(int pixelWidth, int pixelHeight);  // bilinear; the design size becomes the same

    struct Impl;
    Impl& impl() const { return *data; }

  private:
    explicit Picture(std::unique_ptr<Impl> made);
    std::unique_ptr<Impl> data;
};

}  // namespace platform
