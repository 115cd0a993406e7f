/*
 * Writes packs and finds entries in them. A pack is a header, a table of rows of one size, and the
 * compressed entries at the offsets that the rows give. openAssets() maps each pack of a folder
 * and enters its rows in one map for the whole process; findPacked() looks there, and findAsset()
 * also unpacks. The spans in that map point straight into the mapped files, which therefore stay
 * mapped. No lock guards the map, so packs must not be opened while another thread searches.
 */
#include "platform/pack.h"

#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>
#include <zstd.h>

#include <algorithm>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <memory>
#include <set>
#include <stdexcept>
#include <unordered_map>

#include "platform/log.h"

namespace platform {
namespace {

constexpr std::uint32_t magic = 0x324b504b;
constexpr int effort = 3;  // higher ones save little and slow every build

// Both structs are written and read as raw memory, so their layout is the file format. The header
// takes 8 bytes, which also puts the table where its 64-bit numbers are aligned; a row takes 96.
struct FileHeader {
    std::uint32_t magic;
    std::uint32_t entries;
};

struct FileEntry {
    std::uint64_t offset;
    std::uint64_t size;
    std::uint64_t unpackedSize;
    std::array<std::byte, 8> head;
    char key[64];  // the kind's digit, then the name
};

std::string keyOf(AssetKind kind, std::string_view name) {
    // The digit keeps a picture and a sound of the same name apart: picture "horse" becomes
    // "0horse".
    return char('0' + int(kind)) + std::string(name);
}

struct Assets {
    std::set<std::string> folders;
    std::unordered_map<std::string, Packed> entries;
};

Assets& assets() {
    static Assets all;
    return all;
}

bool openPack(const std::string& file) {
    int descriptor = open(file.c_str(), O_RDONLY | O_CLOEXEC);
    if (descriptor < 0) return false;
    struct stat status {};
    // If the size cannot be had it counts as 0, and the file is refused like one that is too
    // short.
    std::size_t size = fstat(descriptor, &status) == 0 ? std::size_t(status.st_size) : 0;
    void* memory = size < sizeof(FileHeader) ? MAP_FAILED : mmap(nullptr, size, PROT_READ, MAP_PRIVATE, descriptor, 0);
    // The mapping outlives the descriptor.
    close(descriptor);
    if (memory == MAP_FAILED) return false;
    const auto* bytes = static_cast<const std::byte*>(memory);
    const auto* header = reinterpret_cast<const FileHeader*>(bytes);
    const auto* table = reinterpret_cast<const FileEntry*>(bytes + sizeof(FileHeader));
    if (header->magic != magic || sizeof(FileHeader) + header->entries * sizeof(FileEntry) > size) return false;
    for (const FileEntry& entry : std::span(table, header->entries)) {
        // A sum of offset and size could overflow. The first test makes sure that the subtraction
        // cannot wrap.
        if (entry.offset > size || entry.size > size - entry.offset) return false;
        // A key that fills all 64 bytes has no zero at its end.
        std::string key(entry.key, strnlen(entry.key, sizeof entry.key));
        // If two packs have the same key, the one opened later wins.
        assets().entries[key] = {entry.unpackedSize, entry.head, {bytes + entry.offset, entry.size}};
    }
    return true;
}

// One context for each thread, since making one is costly. All unpackers of a thread share its
// state.
ZSTD_DCtx* unpacking() {
    thread_local const std::unique_ptr<ZSTD_DCtx, decltype(&ZSTD_freeDCtx)> context(ZSTD_createDCtx(), ZSTD_freeDCtx);
    return context.get();
}

}  // namespace

void PackWriter::add(AssetKind kind, std::string_view name, std::span<const std::byte> bytes) {
    std::string key = keyOf(kind, name);
    // The digit takes one of the 64 bytes, which leaves 63 for the name.
    if (key.size() > sizeof FileEntry::key) throw std::runtime_error("Too long a name: " + key);
    // The largest size that compression can give, so room cannot run out.
    const std::size_t room = ZSTD_compressBound(bytes.size());
    const auto packed = std::make_unique_for_overwrite<std::byte[]>(room);
    const std::size_t size = ZSTD_compress(packed.get(), room, bytes.data(), bytes.size(), effort);
    if (ZSTD_isError(size)) throw std::runtime_error("Cannot pack " + key);
    Entry& entry = entries.emplace_back(Entry{std::move(key), bytes.size(), {}, {packed.get(), packed.get() + size}});
    // Content shorter than 8 bytes leaves zeros behind it.
    std::copy_n(bytes.begin(), std::min(bytes.size(), entry.head.size()), entry.head.begin());
}

void PackWriter::write(const std::string& file) const {
    // The pack gets its real name only when it is complete. A failed write leaves the old one as
    // it was, and a game that has mapped the old one keeps it.
    std::string unfinished = file + ".new";
    std::ofstream out(unfinished, std::ios::binary);
    FileHeader header{magic, std::uint32_t(entries.size())};
    out.write(reinterpret_cast<const char*>(&header), sizeof header);
    // With two entries the first one lies at 8 + 2 * 96 = 200; if it takes 50 bytes packed, the
    // second lies at 250.
    std::size_t offset = sizeof header + entries.size() * sizeof(FileEntry);
    for (const Entry& entry : entries) {
        FileEntry row{offset, entry.packed.size(), entry.size, entry.head, {}};
        std::memcpy(row.key, entry.key.data(), entry.key.size());
        out.write(reinterpret_cast<const char*>(&row), sizeof row);
        offset += entry.packed.size();
    }
    for (const Entry& entry : entries)
        out.write(reinterpret_cast<const char*>(entry.packed.data()), std::streamsize(entry.packed.size()));
    // Closing writes out the last bytes, so only the check after it sees every failure.
    out.close();
    if (!out) throw std::runtime_error("Cannot write " + unfinished);
    std::filesystem::rename(unfinished, file);
}

void openAssets(const std::string& folder) {
    if (!assets().folders.insert(folder).second) return;
    std::error_code error;
    // A folder that cannot be opened sets `error` and gives no files.
    for (const auto& file : std::filesystem::directory_iterator(folder, error)) {
        if (file.path().extension() == ".pack" && !openPack(file.path())) warn("damaged pack", file.path().string());
    }
}

std::vector<std::byte> Packed::unpack() const {
    std::vector<std::byte> unpacked(size);
    // Error codes of zstd are huge numbers, so this one comparison catches both them and content
    // of another length.
    if (ZSTD_decompress(unpacked.data(), size, bytes.data(), bytes.size()) != size) {
        warn("damaged pack", std::to_string(size) + " bytes are lost");
        std::fill(unpacked.begin(), unpacked.end(), std::byte{});
    }
    return unpacked;
}

Unpacker::Unpacker(const Packed& packed) : rest(packed.bytes) {
    // Clears what an earlier unpacker of this thread left in the shared context, perhaps in the
    // middle of its entry.
    ZSTD_DCtx_reset(unpacking(), ZSTD_reset_session_only);
}

void Unpacker::read(std::span<std::byte> next) {
    ZSTD_inBuffer in{rest.data(), rest.size(), 0};
    ZSTD_outBuffer out{next.data(), next.size(), 0};
    // All the input that is left is on offer, so a piece that is not filled means that the entry
    // ended too early. `damaged` keeps later pieces from trying, and warning, again.
    if (!damaged && (ZSTD_isError(ZSTD_decompressStream(unpacking(), &out, &in)) || out.pos < out.size)) {
        damaged = true;
        warn("damaged pack", "the rest of an entry is lost");
    }
    if (damaged) std::ranges::fill(next, std::byte{});
    // The next piece goes on behind the input used so far; the context remembers the rest.
    rest = rest.subspan(in.pos);
}

// The pointer survives the opening of further packs, because an unordered_map does not move its
// elements when it grows.
const Packed* findPacked(AssetKind kind, std::string_view name) {
    auto found = assets().entries.find(keyOf(kind, name));
    return found == assets().entries.end() ? nullptr : &found->second;
}

std::vector<std::byte> findAsset(AssetKind kind, std::string_view name) {
    const Packed* packed = findPacked(kind, name);
    return packed ? packed->unpack() : std::vector<std::byte>();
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
