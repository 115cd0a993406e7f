// The art program's frame: each family of pictures, models and sounds registers itself and is drawn into a pack of its
// own, all families at the same time.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "platform/model.h"
#include "platform/pack.h"

namespace art {

// RGBA, 8 bits a channel, straight alpha, top row first.
struct Image {
    int width = 0;
    int height = 0;
    std::vector<std::uint8_t> pixels;

    Image() = default;
    Image(int wide, int high) : width(wide), height(high), pixels(std::size_t(wide) * std::size_t(high) * 4) {}
    std::uint8_t* at(int x, int y) { return &pixels[(std::size_t(y) * std::size_t(width) + std::size_t(x)) * 4]; }
    const std::uint8_t* at(int x, int y) const {
        return &pixels[(std::size_t(y) * std::size_t(width) + std::size_t(x)) * 4];
    }
};

class Output {
  public:
    // `scale` pixels stand for one design unit: 2 for what is only drawn, 1 for what the game reads or paints.
    void picture(std::string_view name, const Image& image, int scale = 2);
    void model(const platform::Model& model);
    // Samples from -1 to 1, left and right by turns, 22050 a second for each. Packed sound takes a quarter of the room.
    // Its length must be a whole number of blocks (packedBlock in sounds/synth.h).
    void sound(std::string_view name, const std::vector<float>& samples, bool packed = false);

    platform::PackWriter pack;
};

// Does `work` for each number below `count`, on all cores.
void spread(std::size_t count, const std::function<void(std::size_t)>& work);

// Make one at namespace level: `static const Family stable{"stable", [](Output& out) { ... }};`
struct Family {
    Family(std::string name, std::function<void(Output&)> draw);
};

}  // namespace art
