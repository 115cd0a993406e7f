// The folders of src/ stand on floors. A file may include files of its own floor and of lower ones, never of a higher
// one.
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <string>
#include <vector>

namespace {

// The lowest floor comes first.
const std::vector<std::vector<std::string>> floors{
    {"platform/"},
    {"frame/", "text/", "net/"},
    {"race/engine/"},
    {"world/"},
    {"boxes/"},
    {"account/", "stable/", "training/", "ranch/", "breeding/", "records/", "zuva/", "social/", "settings/",
     "race/card/", "race/calendar/", "race/scene/", "race/online/"},
    {"app/"},
};

int floorOf(const std::string& file) {
    for (int floor = 0; floor < std::ssize(floors); ++floor)
        for (const std::string& folder : floors[std::size_t(floor)])
            if (file.starts_with(folder)) return floor;
    ADD_FAILURE() << file << " stands on no floor";
    return 0;
}

TEST(Floors, NoFileIncludesOneFromAHigherFloor) {
    const std::filesystem::path sources = SOURCE_FOLDER "/src";
    const std::string include = "#include \"";
    int includes = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(sources)) {
        if (!entry.is_regular_file()) continue;
        const std::string file = entry.path().lexically_relative(sources).generic_string();
        const int floor = floorOf(file);
        std::ifstream text(entry.path());
        for (std::string line; std::getline(text, line);) {
            if (!line.starts_with(include)) continue;
            ++includes;
            EXPECT_LE(floorOf(line.substr(include.size())), floor) << file << ": " << line;
        }
    }
    EXPECT_GT(includes, 0);
}

}  // namespace
