// One picture, "Course_fittings", holds every board, sign and shop front of both courses, so that they are drawn
// together.
#pragma once

namespace art::scenes::fittings {

inline constexpr float size = 1024;

struct Patch {
    float left, top, wide, high;
};

// The picture's top left corner is plain white, for things that need only a tint.
inline constexpr int advertisers = 8;
inline constexpr int shaTinBoard = 8, happyValleyBoard = 9;
constexpr Patch board(int number) {
    return {float(number % 2) * 512, 32 + float(number / 2) * 64, 512, 64};
}
constexpr Patch metresToGo(int metres) {  // 200 to 1800
    return {float(metres / 200 - 1) * 112, 352, 112, 64};
}
inline constexpr Patch screen{0, 416, 1024, 224};
inline constexpr Patch boxes{0, 640, 256, 128}, lamps{256, 640, 128, 128}, stables{384, 640, 384, 128},
    van{768, 640, 256, 128};
constexpr Patch shop(int number) {
    return {float(number) * 128, 768, 128, 128};
}
constexpr Patch tram(int number) {
    return {float(number % 2) * 256, 896, 256, 128};
}
constexpr Patch neon(int number) {
    return {512 + float(number % 8) * 64, 896, 64, 128};
}

// The number of people in the picture "Course_crowd". They stand side by side, in places of equal width.
inline constexpr int people = 40;

// The picture "Course_trees" has a square for each of these plants, side by side. After them comes a strip that shows
// the edge of a forest, as long as two squares.
enum Tree { banyan, camphor, flameTree, orchidTree, palm, pine, azalea, cassia, treeKinds };
inline constexpr int treeCells = treeKinds + 2;

}  // namespace art::scenes::fittings
