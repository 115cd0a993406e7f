// The one thing that the practice servers offer over http: the picture that the stable shows after a login.
#pragma once

#include <string>

namespace practice {

inline constexpr char promoPath[] = "/promo.png";

std::string webAnswer(const std::string& request);  // both with their headers

}  // namespace practice
