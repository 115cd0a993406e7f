// Draws the game's pictures, models and sounds while it is built.
#include <algorithm>
#include <atomic>
#include <cstdio>
#include <exception>
#include <filesystem>
#include <map>
#include <thread>

#include "art.h"
#include "sheet.h"

namespace art {
namespace {

// Runs the registered drawing families and writes one pack for each. Every `Family` object puts
// its function into a shared map before `main` looks there. `main` settles the folder and the
// names, then `spread` deals the names out to threads, each family filling an `Output` of its own.
// The exit code is 2 for wrong arguments and 1 if a family failed.
constexpr const char* usage =
    "art FOLDER            draws every picture, model and sound of the game into packs in FOLDER\n"
    "art FOLDER FAMILY...  only these families\n"
    "art --sheet FOLDER    puts all pictures of the packs in FOLDER on a few pages, as sheet-N.png beside them\n";

std::map<std::string, std::function<void(Output&)>>& families() {
    // Local to the function, so that it exists by the first call, whichever file's `Family` is
    // constructed first. The threads read it without a lock, so nothing may register once they
    // run.
    static std::map<std::string, std::function<void(Output&)>> all;
    return all;
}

template <class T>
void append(std::vector<std::byte>& bytes, const T* from, std::size_t count) {
    // Copies the memory as it lies, so `T` must be a plain type without pointers to follow.
    const auto* start = reinterpret_cast<const std::byte*>(from);
    bytes.insert(bytes.end(), start, start + count * sizeof(T));
}

}  // namespace

// Each index goes to exactly one thread, in no fixed order, and all work is done on return. `work`
// must not throw: an exception that leaves a thread ends the program.
void spread(std::size_t count, const std::function<void(std::size_t)>& work) {
    std::atomic<std::size_t> next{0};
    std::vector<std::thread> workers;
    // `hardware_concurrency` may return 0 when the number is unknown.
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i) {
        workers.emplace_back([&] {
            for (std::size_t each = next++; each < count; each = next++) work(each);
        });
    }
    for (std::thread& worker : workers) worker.join();
}

Family::Family(std::string name, std::function<void(Output&)> draw) {
    // `emplace` keeps the first entry if a name comes twice.
    families().emplace(std::move(name), std::move(draw));
}

void Output::picture(std::string_view name, const Image& image, int scale) {
    // The first two numbers are the size before scaling, rounded up: 101 pixels at scale 2 give
    // 51. The other two are the real pixels.
    platform::PictureHeader header{std::uint16_t((image.width + scale - 1) / scale),
                                   std::uint16_t((image.height + scale - 1) / scale), std::uint16_t(image.width),
                                   std::uint16_t(image.height)};
    std::vector<std::byte> bytes;
    bytes.reserve(sizeof header + image.pixels.size());
    append(bytes, &header, 1);
    append(bytes, image.pixels.data(), image.pixels.size());
    pack.add(platform::AssetKind::picture, name, bytes);
}

void Output::model(const platform::Model& model) {
    pack.add(platform::AssetKind::model, model.name, platform::packModel(model));
}

}  // namespace art

int main(int count, char** arguments) {
    using namespace art;
    std::vector<std::string> names(arguments + 1, arguments + count);
    if (names.size() == 2 && names[0] == "--sheet") return drawSheets(names[1]);
    if (names.empty() || names[0].starts_with('-')) {
        const bool asked = names == std::vector<std::string>{"--help"};
        std::fputs(usage, asked ? stdout : stderr);
        return asked ? 0 : 2;
    }
    std::string folder = names[0];
    std::filesystem::create_directories(folder);
    names.erase(names.begin());
    // Only a full run clears out old packs; with families named, the other packs stay as they are.
    if (names.empty()) {
        for (const auto& [name, draw] : families()) names.push_back(name);
        // A pack whose family has been renamed would still give the game its old pictures and sounds.
        for (const auto& entry : std::filesystem::directory_iterator(folder)) {
            if (entry.path().extension() == ".pack" && !families().contains(entry.path().stem().string()))
                std::filesystem::remove(entry.path());
        }
    }
    std::atomic<bool> failed{false};
    spread(names.size(), [&](std::size_t i) {
        // Catches here so that one failing family does not stop the others. An unknown name ends
        // up here too, as `at` throws.
        try {
            Output output;
            families().at(names[i])(output);
            output.pack.write(folder + "/" + names[i] + ".pack");
        } catch (const std::exception& error) {
            std::fprintf(stderr, "art: %s: %s\n", names[i].c_str(), error.what());
            failed = true;
        }
    });
    return failed ? 1 : 0;
}
