// A set of silks has three contrasting colours, a jacket, and sleeves and a cap that match the jacket's pattern. From
// one number to the next, both colours and jacket change, and no combination of the two comes twice.
#include "social/profile/shirt_presets.h"

#include <numeric>

#include "world/silks.h"

namespace UserInfoF {
namespace {

// clang-format off
enum Colour {
    silver = 2, white, pink, red, crimson, emerald, lime, forest, royal, sky, navy, lilac, purple, yellow, gold, cream,
    orange, rust, black, azure, straw, rose
};

struct Colours { Colour ground, pattern, accent; };
constexpr Colours colourways[] = {
    {royal, white, red},      {yellow, black, red},     {crimson, gold, white},   {forest, white, gold},
    {pink, navy, crimson},    {black, gold, white},     {sky, crimson, navy},     {orange, navy, white},
    {white, red, navy},       {purple, gold, white},    {emerald, white, black},  {navy, rose, white},
    {red, white, black},      {cream, forest, rust},    {azure, black, yellow},   {rust, cream, black},
    {lime, purple, white},    {silver, crimson, black}, {royal, yellow, red},     {rose, black, white},
    {gold, forest, red},      {navy, sky, gold},        {white, emerald, orange}, {crimson, sky, yellow},
    {lilac, purple, gold},    {black, lime, white},     {straw, navy, crimson},   {forest, pink, yellow},
    {red, yellow, royal},     {white, black, red},      {purple, white, emerald}, {yellow, royal, red},
    {emerald, yellow, navy},  {black, rose, sky},       {orange, white, forest},  {navy, orange, white},
    {sky, navy, red},         {red, navy, white},       {white, royal, gold},     {azure, white, navy},
    {pink, forest, purple},
};

// For each jacket style, the styles of the sleeves and the cap that go with it. The comments name the jackets.
struct Match { int sleeves, cap; };
constexpr Match matches[] = {
    {10, 14}, {1, 3},   {3, 5},   {2, 5},   {4, 4},    // plain, hoop, hoops, narrow hoops, stripe
    {5, 6},   {5, 6},   {1, 12},  {10, 16}, {4, 6},    // stripes, narrow stripes, sash, crossed belts, braces
    {14, 2},  {9, 1},   {15, 14}, {18, 13}, {6, 8},    // chevron, chevrons, inverted chevron, disc, spots
    {17, 7},  {7, 9},   {19, 11}, {8, 10},  {12, 15},  // star, stars, diamond, diamonds, checks
    {12, 1},  {13, 2},  {13, 1},  {11, 13}, {10, 12},  // large checks, halves, quarters, yoke, hem
    {11, 14}, {1, 16},  {4, 16},  {15, 11}, {14, 11},  // epaulettes, cross, double cross, triangle, inverted triangle
    {18, 12}, {20, 3},  {20, 4},  {10, 13}, {1, 12},   // ring, zigzag, lightning, heart, horseshoe
    {7, 7},   {16, 3},  {9, 2},   {4, 4},   {15, 1},   // crescent, yoke and hem, vee, seams, peak
    {16, 12}, {19, 11}, {21, 12}, {9, 10},  {13, 2},   // collar and hem, large diamond, box, triangles, upper half
    {4, 4},   {22, 3},  {23, 4},  {27, 18}, {27, 18},  // thirds; in two colours: hoop, stripe, star on disc, star
    {19, 17}, {24, 17}, {24, 19}, {26, 5},  {23, 6},   // diamond, sash, crossed belts, hoops, stripes
    {25, 17}, {25, 6},  {28, 17}, {18, 17}, {8, 17},   // yoke and hem, braces, chevrons, halves, quarters
    {17, 19}, {11, 13}, {10, 18}, {27, 18}, {7, 9},    // cross, epaulettes, heart, star in ring, stars on hoop
    {3, 5},                                            // two hoops
};

// Numbers whose silks are fixed: jacket, sleeves and cap, each with a style and three colours.
struct Registered { int number; std::array<int, 12> silks; };
constexpr Registered registered[] = {
    {1,   {22, 20, 5, 0,   2, 5, 20, 0,    0, 20, 0, 0}},
    {2,   {9, 15, 20, 0,   2, 10, 15, 0,   0, 5, 0, 0}},
    {3,   {29, 4, 14, 0,   10, 4, 14, 0,   0, 4, 0, 0}},
    {4,   {0, 20, 0, 0,    0, 20, 0, 0,    0, 1, 0, 0}},
    {7,   {51, 1, 10, 5,   13, 10, 1, 0,   0, 10, 0, 0}},
    {428, {65, 14, 7, 0,   24, 14, 7, 0,   19, 14, 17, 0}},
    {468, {23, 18, 3, 0,   0, 18, 0, 0,    7, 32, 18, 0}},
    {495, {16, 8, 7, 0,    28, 7, 0, 0,    16, 0, 0, 0}},
    {574, {22, 5, 16, 0,   4, 8, 1, 0,     9, 8, 1, 0}},
};
// clang-format on

constexpr int jackets = std::size(matches), ways = std::size(colourways), stride = 25;
static_assert(std::lcm(jackets, ways) >= kShirtPresets && std::gcd(stride, jackets) == 1);

}  // namespace

PubF::ShirtDesign shirtPreset(int number) {
    if (number < 1 || number > kShirtPresets) return {};
    for (const Registered& entry : registered)
        if (entry.number == number) return PubF::shirtDesign(entry.silks);

    const int jacket = number * stride % jackets;
    const auto [ground, pattern, accent] = colourways[number % ways];
    const Match match = matches[jacket];
    PubF::ShirtDesign silks{.cap = {match.cap, {ground, pattern, accent}},
                            .body = {jacket, {ground, pattern, accent}},
                            .sleeves = {match.sleeves, {ground, pattern, accent}}};
    // The same jacket comes again after some numbers, each time with other colours or plain parts.
    switch ((number / jackets + jacket) % 4) {
        case 1:
            silks.sleeves = {0, {pattern, ground, accent}};
            break;
        case 2:
            silks.sleeves.colors = {pattern, ground, accent};
            silks.cap = {0, {pattern, ground, accent}};
            break;
        case 3:
            silks.sleeves.colors = silks.cap.colors = {accent, ground, pattern};
            break;
    }
    return silks;
}

}  // namespace UserInfoF
