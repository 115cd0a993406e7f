#pragma once

#include "horse/clay.h"
#include "horse/places.h"

namespace art::horse {

Clay sculptBody();                      // without ears
void addEars(Surface& body, int rows);  // too thin for clay; first the points of their backs, then as many inside

Figure sculpt(std::size_t triangles);  // of half the body

enum class Detail { far, near, portrait };  // a portrait: one horse that fills the screen
platform::Mesh meshOf(const Figure& figure, Detail detail);

}  // namespace art::horse
