#include "platform/store.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <charconv>
#include <cstdint>
#include <cstdlib>
#include <filesystem>
#include <random>

#include "platform/files.h"
#include "platform/log.h"

namespace platform {
namespace {

namespace fs = std::filesystem;

std::string folder;

std::string defaultFolder() {
    if (const char* own = std::getenv("KESTROVA_HOME"); own && *own) return own;
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return std::string(data) + "/kestrova";
    const char* home = std::getenv("HOME");
    return std::string(home && *home ? home : ".") + "/.local/share/kestrova";
}

// A store's file begins with this line. Then come the texts, keys and values in turn, each with its length in front.
// All of them are written twice, so that nothing is lost while one copy is whole. In front of each copy stands its
// seal, a checksum. The seal has the form of a key with its value, because the first versions of the game must be able
// to read the file too. When they save, they write one copy only, with the old seal as its last entry.
constexpr std::string_view firstLine = "Kestrova store 1\n";
constexpr std::string_view sealKey = "~seal";

void appendText(std::string& file, std::string_view text) {
    const auto size = static_cast<std::uint32_t>(text.size());
    for (int shift = 0; shift < 32; shift += 8) file += static_cast<char>(size >> shift);
    file += text;
}

std::optional<std::string_view> takeText(std::string_view& file) {
    if (file.size() < 4) return {};
    std::uint32_t size = 0;
    for (int i = 0; i < 4; ++i) size |= static_cast<std::uint32_t>(static_cast<unsigned char>(file[i])) << (8 * i);
    if (file.size() - 4 < size) return {};
    const std::string_view text = file.substr(4, size);
    file.remove_prefix(4 + size);
    return text;
}

std::string sealOf(std::string_view copy) {
    return std::to_string(copy.size()) + ' ' + std::to_string(checksum(copy));
}

bool sealed(std::string_view file) {
    return takeText(file) == sealKey;
}

std::optional<std::string_view> wholeCopy(std::string_view file) {
    if (takeText(file) != sealKey) return {};
    const std::string_view seal = takeText(file).value_or("");
    std::size_t size = 0;
    std::from_chars(seal.data(), seal.data() + seal.size(), size);
    const std::string_view copy = file.substr(0, size);
    return seal == sealOf(copy) ? std::optional(copy) : std::nullopt;
}

}  // namespace

void setDataFolder(const std::string& path) {
    folder = path;
}

const std::string& dataFolder() {
    if (folder.empty()) folder = defaultFolder();
    return folder;
}

// If the folder cannot be locked at all, the game starts all the same: a store never writes over a file that it has not
// read.
bool lockDataFolder() {
    std::error_code error;
    fs::create_directories(dataFolder(), error);
    const int handle = ::open((dataFolder() + "/lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, S_IRUSR | S_IWUSR);
    if (handle < 0 || ::flock(handle, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return true;
    ::close(handle);
    warn("Another game is already running on this folder (KESTROVA_HOME names another)", dataFolder());
    return false;
}

TextStore::TextStore(std::string fileName) : fileName(std::move(fileName)) {}

std::string TextStore::path() const {
    return dataFolder() + '/' + fileName;
}

// Returns nothing if there is no file, and an empty text if the file cannot be read.
std::optional<std::string> TextStore::onDevice() const {
    std::error_code error;
    if (!fs::exists(path(), error)) return {};
    return readFile(path()).value_or("");
}

bool TextStore::unseenFile() const {
    const auto file = onDevice();
    return file && file != seen;
}

void TextStore::load() {
    if (loaded) return;
    loaded = true;
    seen = onDevice();
    if (!seen) return;
    std::string_view rest = std::string_view(*seen).substr(std::min(seen->size(), firstLine.size()));
    auto copy = wholeCopy(rest);
    if (!copy) copy = wholeCopy(rest.substr(rest.size() / 2));
    damaged = !copy && (!seen->starts_with(firstLine) || sealed(rest));
    if (copy) rest = *copy;
    while (!rest.empty()) {
        const auto key = takeText(rest);
        const auto text = key ? takeText(rest) : std::nullopt;
        if (!text) {
            damaged = true;
            break;
        }
        if (key != sealKey) texts.insert_or_assign(std::string(*key), std::string(*text));
    }
    if (damaged) warn("Damaged store", path());
}

std::string TextStore::read(std::string_view key, std::string_view otherwise) {
    load();
    const auto found = texts.find(key);
    return found == texts.end() ? std::string(otherwise) : found->second;
}

void TextStore::write(std::string_view key, std::string_view text) {
    load();
    const auto found = texts.find(key);
    if (found == texts.end()) {
        texts.emplace(key, text);
    } else if (found->second != text) {
        found->second = text;
    } else {
        return;
    }
    changed = true;
}

void TextStore::remove(std::string_view key) {
    load();
    const auto found = texts.find(key);
    if (found == texts.end()) return;
    texts.erase(found);
    changed = true;
}

void TextStore::clear() {
    load();
    changed = changed || damaged || !texts.empty();
    texts.clear();
}

bool TextStore::erase() {
    load();
    TextStore empty = *this;
    empty.clear();
    const bool done = empty.save();
    if (done) *this = empty;
    return done;
}

void TextStore::markDamaged() {
    load();
    damaged = true;
}

void TextStore::lookAgain() {
    if (unseenFile() && readFile(path())) *this = TextStore(fileName);
}

bool TextStore::unread() {
    load();
    std::error_code error;
    return damaged || (!fs::exists(path(), error) && error);
}

std::string TextStore::copyPath() const {
    std::error_code error;
    std::string copy = path() + ".damaged";
    for (int number = 2; fs::exists(copy, error) && !fs::equivalent(copy, path(), error); ++number)
        copy = path() + ".damaged." + std::to_string(number);
    return copy;
}

// Keeps a damaged file, since somebody may be able to repair it. The copy is a second name for the file, which needs no
// space on the drive and no right to read the file.
std::string TextStore::spare() {
    const std::string copy = copyPath();
    std::error_code error;
    fs::create_hard_link(path(), copy, error);
    return fs::exists(copy, error) ? copy : path();
}

bool TextStore::save() {
    if (!changed) return true;
    if (unseenFile()) {
        warn("Not saved over a file that the game has not read", path());
        return false;
    }
    if (damaged && onDevice() && spare() == path()) {  // the drive cannot give a file a second name
        std::error_code error;
        fs::rename(path(), copyPath(), error);
        if (error) {
            warn("Could not put aside", path() + ": " + error.message());
            return false;
        }
    }
    std::string copy, seal;
    for (const auto& [key, text] : texts) {
        appendText(copy, key);
        appendText(copy, text);
    }
    appendText(seal, sealKey);
    appendText(seal, sealOf(copy));
    std::string file = std::string(firstLine) + seal + copy + seal + copy;
    changed = !replaceFile(path(), file);
    if (!changed || onDevice() == file) {  // a drive may fail after the file has taken its place
        seen = std::move(file);
        damaged = false;
    }
    return !changed;
}

TextStore& preferences() {
    static TextStore store("preferences");
    return store;
}

TextStore& savedFile() {
    static TextStore store("saved");
    return store;
}

std::string lastingKey(const std::string& fileName) {
    const std::string file = dataFolder() + '/' + fileName;
    constexpr std::string_view digits = "0123456789abcdef";
    std::string saved = readFile(file).value_or("");
    if (saved.ends_with('\n')) saved.pop_back();
    if (saved.size() == 32 && saved.find_first_not_of("0123456789abcdefABCDEF") == saved.npos) return saved;
    std::random_device random;
    std::string made;
    for (int i = 0; i < 32; ++i) made += digits[random() % digits.size()];
    replaceFile(file, made);
    return made;
}

std::string deviceId() {
    static const std::string id = lastingKey("device");
    return id;
}

}  // namespace platform
