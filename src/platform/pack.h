// Packs: files of pictures, models and sounds that the art program writes and the game maps into memory. Each entry is
// compressed by itself and unpacked when it is needed.
#pragma once

#include <array>
#include <cstddef>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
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
    void add(AssetKind kind, std::string_view name, std::span<const std::byte> bytes);
    void write(const std::string& file) const;  // throws std::runtime_error

  private:
    struct Entry {
        std::string key;
        std::size_t size;
        std::array<std::byte, 8> head;
        std::vector<std::byte> packed;
    };
    std::vector<Entry> entries;
};

// Stays valid as long as the process lives.
struct Packed {
    std::size_t size = 0;           // unpacked
    std::array<std::byte, 8> head;  // its first bytes: the size of a picture is known without unpacking it
    std::span<const std::byte> bytes;

    std::vector<std::byte> unpack() const;  // a damaged entry gives zeros, and is logged
};

// Unpacks piece by piece, so that a large picture never needs new memory for the whole of it. Only one can be in use at
// a time in each thread.
class Unpacker {
  public:
    explicit Unpacker(const Packed& packed);
    void read(std::span<std::byte> next);  // a damaged entry gives zeros, and is logged

  private:
    std::span<const std::byte> rest;
    bool damaged = false;
};

// Opens every pack of a folder; later calls with the same folder do nothing.
void openAssets(const std::string& folder);

const Packed* findPacked(AssetKind kind, std::string_view name);          // null: no such name
std::vector<std::byte> findAsset(AssetKind kind, std::string_view name);  // unpacked; empty: no such name

std::vector<std::string> assetNames(AssetKind kind);  // in alphabetical order

}  // namespace platform
