// A horse's form over its career.
#pragma once

#include <string_view>

namespace PubF {

// 1 still developing, 2 in its prime, 3 past it. The period text holds how early the horse matures (1 early, 3 late)
// and, in its last two characters, for how many races it lasts. useFood is not 0 for a horse that has eaten ginseng:
// its age does not count.
int CheckHorseStatus(int races, std::string_view period, int age, int useFood);

}  // namespace PubF
