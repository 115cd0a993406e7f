// What the practice servers offer over http: the picture that the stable shows after a login, and a social network
// (see platform/social.h) in which every sign-in has an id and every id a portrait.
#pragma once

#include <string>

namespace practice {

inline constexpr char promoPath[] = "/promo";  // followed by the number of the player's language
inline constexpr char socialPath[] = "/social";

std::string webFile(const std::string& path);       // empty: there is no such file
std::string webAnswer(const std::string& request);  // request and answer include their http headers

}  // namespace practice
