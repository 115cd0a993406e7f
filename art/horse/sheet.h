// Pieces that lie on the body: strips of hair, cloth, reins.
#pragma once

#include "horse/skin.h"

namespace art::horse {

class Sheet {
  public:
    explicit Sheet(platform::Mesh& into) : mesh(into) {}

    void start(int wide);  // points in a row
    void add(glm::vec3 at, glm::vec3 normal, glm::vec2 uv, const Hold& hold);
    void weave(bool turned = false);  // joins the added points to a surface; `turned`: seen from the other side

  private:
    platform::Mesh& mesh;
    int columns = 0;
    std::uint32_t first = 0;
};

const Hold& nearest(const Figure& figure, glm::vec3 at);

// Where a ray from inside the body leaves it.
glm::vec3 outOf(const Clay& clay, glm::vec3 from, glm::vec3 direction);

}  // namespace art::horse
