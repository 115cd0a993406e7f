// The Zuva jockey mode: U12.
#include "answers.h"

namespace practice {
namespace {

constexpr int levels = 100;

// A character stands for 0 to 12 stars: '7' is 7, 'A' is 10, 'C' is 12, and others count 0.
int starValue(char c) {
    return c >= '0' && c <= '9' ? c - '0' : c >= 'A' && c <= 'C' ? c - 'A' + 10 : 0;
}

}  // namespace

std::string zuvaProgress(Request& request) {
    std::string stars = request.player->zuvaStars;
    // Pads or cuts to exactly 100 places.
    stars.resize(levels, '0');
    int total = 0;
    for (const char c : stars) total += starValue(c);
    return success(levels, levels, total, stars);
}

}  // namespace practice
