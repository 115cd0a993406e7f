// A horse's form over its career.
#pragma once

#include <string_view>

namespace PubF {

// 1 still developing, 2 in its prime, 3 past it. The period text holds how early the horse matures (1 to 3) and, in its
// last two characters, for how many races it lasts. A horse that has eaten its food does not age.
int CheckHorseStatus(int races, std::string_view period, int age, int useFood);

}  // namespace PubF
