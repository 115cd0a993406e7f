#pragma once

#include "horse/clay.h"
#include "horse/places.h"

namespace art::horse {

Clay sculptBody();                      // without ears
void addEars(Surface& body, int rows);  // thinner than clay can be; first their backs, then as many points inside

Figure sculpt(std::size_t triangles);  // of half the body
platform::Mesh meshOf(const Figure& figure, bool near);

}  // namespace art::horse
