// One picture, "Course_fittings", holds every board, sign and shop front of both courses, so that they are drawn
// together.
#pragma once

namespace art::scenes::fittings {

inline constexpr float size = 1024;

struct Patch {
    float left, top, wide, high;
};

// Its top left corner is plain white.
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

// "Course_crowd" has so many people side by side, each in a place of their own.
inline constexpr int people = 40;

// "Course_trees" has a square for each, side by side, and then a strip of wood as long as two of them.
enum Tree { banyan, camphor, flameTree, orchidTree, palm, pine, azalea, cassia, treeKinds };
inline constexpr int treeCells = treeKinds + 2;

}  // namespace art::scenes::fittings
