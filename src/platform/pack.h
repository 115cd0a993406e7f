// Packs: files of pictures, models and sounds that the art program writes and the game maps into memory.
#pragma once

#include <cstddef>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace platform {

enum class AssetKind : std::uint8_t { picture, model, sound };

// Stands before the pixels of a picture: RGBA, 8 bits a channel, straight alpha, top row first.
struct PictureHeader {
    std::uint16_t width;  // design units
    std::uint16_t height;
    std::uint16_t pixelWidth;
    std::uint16_t pixelHeight;
};

class PackWriter {
  public:
    void add(AssetKind kind, std::string_view name, std::vector<std::byte> bytes);
    void write(const std::string& file) const;  // throws std::runtime_error

  private:
    std::vector<std::pair<std::string, std::vector<std::byte>>> entries;
};

// Opens every pack of a folder; later calls with the same folder do nothing.
void openAssets(const std::string& folder);

// The bytes stay valid as long as the process lives; an unknown name gives an empty span.
std::span<const std::byte> findAsset(AssetKind kind, std::string_view name);

// For galleries and tests.
std::vector<std::string> assetNames(AssetKind kind);

}  // namespace platform
