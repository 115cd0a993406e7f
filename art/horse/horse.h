#pragma once

#include "horse/clay.h"
#include "horse/clips.h"
#include "horse/places.h"

namespace art::horse {

Clay sculptBody();                      // without ears
void addEars(Surface& body, int rows);  // thinner than clay can be; first their backs, then as many points inside

struct Figure {
    Clay clay;
    Surface body;
    std::vector<Hold> held;
    Skin skin;
};
Figure sculpt(std::size_t triangles);  // of half the body

platform::Model horseModel(const Figure& near, const Figure& far, std::string name, const std::vector<Act>& acts,
                           platform::Animator animator);

}  // namespace art::horse
