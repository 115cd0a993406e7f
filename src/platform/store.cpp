#include "platform/store.h"

#include <cstdint>
#include <cstdlib>
#include <filesystem>
#include <optional>
#include <random>

#include "platform/files.h"
#include "platform/log.h"

namespace platform {
namespace {

std::string folder;

std::string defaultFolder() {
    if (const char* own = std::getenv("KESTROVA_HOME"); own && *own) return own;
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return std::string(data) + "/kestrova";
    const char* home = std::getenv("HOME");
    return std::string(home && *home ? home : ".") + "/.local/share/kestrova";
}

// A store's file: this line, then for each text its length and bytes, keys and values in turn. Any text can stand in
// it.
constexpr std::string_view firstLine = "Kestrova store 1\n";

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

}  // namespace

void setDataFolder(const std::string& path) {
    folder = path;
}

const std::string& dataFolder() {
    if (folder.empty()) folder = defaultFolder();
    return folder;
}

TextStore::TextStore(std::string fileName) : fileName(std::move(fileName)) {}

void TextStore::load() {
    if (loaded) return;
    loaded = true;
    const std::string path = dataFolder() + '/' + fileName;
    std::error_code error;
    if (!std::filesystem::exists(path, error)) return;
    const std::string file = readFile(path).value_or("");
    std::string_view rest = file;
    damaged = !rest.starts_with(firstLine);
    if (!damaged) rest.remove_prefix(firstLine.size());
    while (!damaged && !rest.empty()) {
        const auto key = takeText(rest);
        const auto text = key ? takeText(rest) : std::nullopt;
        damaged = !text;
        if (text) texts.insert_or_assign(std::string(*key), std::string(*text));
    }
    if (damaged) log("Damaged store", fileName);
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

// Somebody may be able to mend what could not be read.
bool TextStore::keepCopy() {
    namespace fs = std::filesystem;
    const std::string path = dataFolder() + '/' + fileName;
    std::error_code error;
    std::string copy = path + ".damaged";
    for (int number = 2; fs::exists(copy, error); ++number) copy = path + ".damaged." + std::to_string(number);
    if (!fs::exists(path, error)) return !error;
    fs::create_hard_link(path, copy, error);
    if (error) fs::rename(path, copy, error);
    log("Damaged store kept", error ? error.message() : copy);
    return !error;
}

bool TextStore::save() {
    if (!changed) return true;
    if (damaged && !keepCopy()) return false;
    damaged = false;
    std::string file(firstLine);
    for (const auto& [key, text] : texts) {
        appendText(file, key);
        appendText(file, text);
    }
    changed = !replaceFile(dataFolder() + '/' + fileName, file);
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
