#include "platform/pack.h"

#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <set>
#include <stdexcept>
#include <unordered_map>

namespace platform {
namespace {

constexpr std::uint32_t magic = 0x314b504b;
constexpr std::size_t alignment = 64;

struct FileHeader {
    std::uint32_t magic;
    std::uint32_t entries;
};

struct FileEntry {
    std::uint64_t offset;
    std::uint64_t size;
    char key[64];  // the kind's digit, then the name
};

std::string keyOf(AssetKind kind, std::string_view name) {
    return char('0' + int(kind)) + std::string(name);
}

struct Assets {
    std::set<std::string> folders;
    std::unordered_map<std::string, std::span<const std::byte>> entries;
};

Assets& assets() {
    static Assets all;
    return all;
}

void openPack(const std::string& file) {
    int descriptor = open(file.c_str(), O_RDONLY | O_CLOEXEC);
    if (descriptor < 0) return;
    struct stat status {};
    std::size_t size = fstat(descriptor, &status) == 0 ? std::size_t(status.st_size) : 0;
    void* memory = size < sizeof(FileHeader) ? MAP_FAILED : mmap(nullptr, size, PROT_READ, MAP_PRIVATE, descriptor, 0);
    close(descriptor);
    if (memory == MAP_FAILED) return;
    const auto* bytes = static_cast<const std::byte*>(memory);
    const auto* header = reinterpret_cast<const FileHeader*>(bytes);
    const auto* table = reinterpret_cast<const FileEntry*>(bytes + sizeof(FileHeader));
    if (header->magic != magic || sizeof(FileHeader) + header->entries * sizeof(FileEntry) > size) return;
    for (const FileEntry& entry : std::span(table, header->entries)) {
        if (entry.offset > size || entry.size > size - entry.offset) continue;
        std::string key(entry.key, strnlen(entry.key, sizeof entry.key));
        assets().entries[key] = {bytes + entry.offset, entry.size};
    }
}

}  // namespace

void PackWriter::add(AssetKind kind, std::string_view name, std::vector<std::byte> bytes) {
    std::string key = keyOf(kind, name);
    if (key.size() > sizeof FileEntry::key) throw std::runtime_error("Too long a name: " + key);
    entries.emplace_back(std::move(key), std::move(bytes));
}

void PackWriter::write(const std::string& file) const {
    std::string unfinished = file + ".new";
    std::ofstream out(unfinished, std::ios::binary);
    FileHeader header{magic, std::uint32_t(entries.size())};
    out.write(reinterpret_cast<const char*>(&header), sizeof header);
    std::size_t offset = sizeof header + entries.size() * sizeof(FileEntry);
    auto aligned = [](std::size_t at) { return (at + alignment - 1) / alignment * alignment; };
    for (const auto& [key, bytes] : entries) {
        offset = aligned(offset);
        FileEntry entry{offset, bytes.size(), {}};
        std::memcpy(entry.key, key.data(), key.size());
        out.write(reinterpret_cast<const char*>(&entry), sizeof entry);
        offset += bytes.size();
    }
    for (const auto& [key, bytes] : entries) {
        out.seekp(std::streamoff(aligned(std::size_t(out.tellp()))));
        out.write(reinterpret_cast<const char*>(bytes.data()), std::streamsize(bytes.size()));
    }
    out.close();
    if (!out) throw std::runtime_error("Cannot write " + unfinished);
    std::filesystem::rename(unfinished, file);
}

void openAssets(const std::string& folder) {
    if (!assets().folders.insert(folder).second) return;
    std::error_code error;
    for (const auto& file : std::filesystem::directory_iterator(folder, error)) {
        if (file.path().extension() == ".pack") openPack(file.path());
    }
}

std::span<const std::byte> findAsset(AssetKind kind, std::string_view name) {
    auto found = assets().entries.find(keyOf(kind, name));
    return found == assets().entries.end() ? std::span<const std::byte>{} : found->second;
}

std::vector<std::string> assetNames(AssetKind kind) {
    std::vector<std::string> names;
    for (const auto& [key, bytes] : assets().entries) {
        if (key[0] == char('0' + int(kind))) names.push_back(key.substr(1));
    }
    std::sort(names.begin(), names.end());
    return names;
}

}  // namespace platform
