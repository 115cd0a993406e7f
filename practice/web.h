// What the practice servers offer over http: the picture that the stable shows after a login, and a social network
// (see platform/social.h) in which every sign-in has an id and every id a portrait.
#pragma once

#include <string>

namespace practice {

inline constexpr char promoPath[] = "/promo";  // and the number of the player's language
inline constexpr char socialPath[] = "/social";

std::string webFile(const std::string& path);       // empty: there is none
std::string webAnswer(const std::string& request);  // both with their headers

}  // namespace practice
