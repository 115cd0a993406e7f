// A racecourse while it is built: its materials, and what both courses have along their ways.
#pragma once

#include <map>

#include "kit/scatter.h"
#include "race/scene/course_air.h"
#include "scenes/courses/fittings.h"
#include "scenes/courses/way.h"
#include "scenes/shapes.h"

namespace art::scenes {

// The runners keep between 0 and 27.5 m from the line that the race calls the rail.
inline constexpr float innerRail = -0.75f, outerRail = 29.4f;

struct Stretch {
    const Way& way;
    float from, to;

    // Cuts the stretch into pieces that are about `step` metres long.
    void inSteps(float step, const std::function<void(float from, float to, int number)>& each) const;
};

// What the pieces of one kind are called: the stem and two digits. All beyond the last number share its name.
struct Series {
    Series(const char* name) : stem(name) {}
    Series(const char* name, int from, int to) : stem(name), first(from), last(to) {}
    std::string name(int piece) const;

    std::string stem;
    int first = -1, last = -1;
};

using Where = std::function<bool(glm::vec3)>;
inline bool anywhere(glm::vec3) {
    return true;
}

Shape made(std::string_view material = "fittings");  // fittings start out as plain paint
// A part of the fittings' picture, seen from where `across` points to the right.
void sign(Shape& shape, fittings::Patch patch, glm::vec3 corner, glm::vec3 across, glm::vec3 up,
          float brightness = 0.95f);
float patchiness(glm::vec3 point, float metres, int seed);  // -1 to 1, changing over about that distance

class Site {
  public:
    Site(std::string name, const air::Air& air, glm::vec3 sunAngles);

    Stage stage;
    Scatter chance{5};
    float pick(float from, float to) { return float(chance(from, to)); }

    // Large things are cut into squares of `cell` metres, so that only the squares in the picture are drawn. Small
    // things are not drawn from further away than `farthest` metres. A longer lens shows them from further away.
    void put(int group, const Series& names, const Shape& shape, float cell = 0, float farthest = 0);
    void plant(int group, const Series& names, fittings::Tree kind, glm::vec3 foot, float height,
               glm::vec3 tint = glm::vec3(1));
    void flowerBed(int group, const Series& names, const Stretch& stretch, float out, glm::vec3 tint = glm::vec3(1));
    void glow(int group, glm::vec3 centre, float size);
    platform::Model finish();

    using Tint = std::function<glm::vec3(glm::vec3 point, float out)>;
    // The racing surface, mown in stripes across it, or in squares. `sunk`: how far below the way it lies.
    enum class Mown { no, stripes, squares };
    void track(Shape& shape, const Stretch& stretch, Mown mown, glm::vec3 tint, float sunk);
    struct Edge {
        float out, up;
    };
    // Ground beside a way, from edge to edge outwards.
    void ground(Shape& shape, const Stretch& stretch, float step, const std::vector<Edge>& edges, const Tint& tint,
                const Where& where = anywhere);
    void infield(Shape& shape, const Way& lap, float out, float level, const Tint& tint);
    // A running rail. Its posts stand back from the track. They and the rail's shadow are drawn only from close by.
    void rail(Shape& bar, Shape& posts, const Stretch& stretch, float out, const Where& where = anywhere,
              bool withShadow = true);
    void hedge(Shape& shape, const Stretch& stretch, float out, float wide, float high, const Where& where = anywhere);
    void hoardings(Shape& shape, const Stretch& stretch, float out, int ownBoard, const Where& where = anywhere);
    // Stands upright and shows the picture of the shape's material again and again.
    void fence(Shape& shape, const Stretch& stretch, float out, float high, float repeat,
               const Where& where = anywhere);
    void wood(Shape& shape, const Stretch& stretch, float out, float high, const Where& where = anywhere);

  private:
    glm::vec3 toSun;
    Shape railShadows = made("rail shadow"), treeShadows = made("shade");
    std::map<std::string, int> planted;
    std::map<std::pair<int, int>, int> saplings;  // the first tree of each kind and brightness
    int firstGlow = -1;
    int treeGroup = -1;  // the group of the last tree; the shadows of all trees are put there

    glm::vec3 shadowOf(glm::vec3 foot, float height) const;
    void addMaterials(const air::Air& air);
    void addSky();
    void addCast();
};

}  // namespace art::scenes
