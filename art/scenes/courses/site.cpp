/*
 * Builds the model of a racecourse from strips, cross-sections and flat cards laid along a Way,
 * whose points follow from a distance along it, a distance out from it and a height. The
 * constructor sets up camera, light, materials, sky and runners, and stores the direction to the
 * sun, on which later shading and shadows depend. The methods for surfaces and barriers append
 * faces to the caller's shapes, which put then darkens and shows as nodes. Trees and glows go
 * straight to the stage, mostly as copies of a first one. Shadows gather in two shared shapes
 * until finish shows them and moves the model out, so it comes last.
 */
#include "scenes/courses/site.h"

#include "scenes/noise.h"

namespace art::scenes {
namespace {

using glm::vec2;
using glm::vec3;
using platform::Surface;

constexpr vec3 up(0, 1, 0), zero(0);

// Ground between two points of a way and two distances from it.
template <class Corner>
void lay(Shape& shape, float from, float to, float inner, float outer, Corner corner) {
    // Both distances reach the callback unchanged. Callers count on that: ground compares them
    // exactly, and infield passes shares of the way to its middle instead of metres.
    shape.face({corner(from, outer), corner(from, inner), corner(to, inner), corner(to, outer)}, up);
}

// A cross-section, from its inner foot over the top to its outer one, drawn from one point of a way to another.
void sweep(Shape& shape, const Way& way, float from, float to, const std::vector<Site::Edge>& section,
           const std::vector<float>& shades) {
    // Measures the length round the section, so that a picture keeps its scale over slopes and
    // tops of different widths. A section of (0, 0), (3, 4), (5, 4) gives 0, 5 and 7. There must
    // be a shade for each point of the section.
    float round = 0;
    for (std::size_t i = 0; i + 1 < section.size(); ++i) {
        const float next = round + std::hypot(section[i + 1].out - section[i].out, section[i + 1].up - section[i].up);
        auto corner = [&](float along, std::size_t k) {
            // The fittings picture is made of separate patches and does not tile, so a running
            // coordinate would wander across them. Such a sweep takes one spot of the picture and
            // gets its form from the shades alone.
            const vec2 uv = shape.parts[0].material == "fittings" ? vec2(0) : vec2(along, k == i ? round : next);
            return Shape::Corner{way.at(along, section[k].out, section[k].up), uv, vec3(shades[k])};
        };
        shape.face({corner(from, i), corner(to, i), corner(to, i + 1), corner(from, i + 1)});
        round = next;
    }
}

// Needs parts made wholly of quads, with six indices each, because it always reads six at a time.
std::map<std::pair<int, int>, Shape> cutIntoSquares(const Shape& shape, float cell) {
    std::map<std::pair<int, int>, Shape> squares;
    for (std::size_t slot = 0; slot < shape.parts.size(); ++slot) {
        const Shape::Part& part = shape.parts[slot];
        std::map<std::pair<const Shape*, std::uint32_t>, std::uint32_t> moved;
        for (std::size_t first = 0; first < part.triangles.size(); first += 6) {  // both halves of a quad
            // The first corner decides for the whole quad, so one that crosses a border stays
            // whole and reaches over it. Rounding down keeps the squares equal on both sides of
            // zero: with a cell of 250, x = -10 falls into square -1, where a plain cast would
            // give 0.
            const vec3 place = glm::floor(part.vertices[part.triangles[first]].position / cell);
            Shape& square = squares[{int(place.x), int(place.z)}];
            // Every square opens all materials in the order of the source, even those it has no
            // faces for, so that the same slot means the same material in both.
            for (const Shape::Part& each : shape.parts) square.in(each.material);
            Shape::Part& into = square.parts[slot];
            for (std::size_t i = first; i < first + 6; ++i) {
                // A vertex used by quads in two squares is copied once into each, hence the square
                // in the key. Its address can serve because a std::map does not move its elements
                // when it grows.
                auto [known, isNew] = moved.try_emplace({&square, part.triangles[i]}, into.vertices.size());
                if (isNew) into.vertices.push_back(part.vertices[part.triangles[i]]);
                into.triangles.push_back(known->second);
            }
        }
    }
    return squares;
}

}  // namespace

void Stretch::inSteps(float step, const std::function<void(float, float, int)>& each) const {
    // The step is only a wish: it is adjusted so that whole steps fill the stretch exactly. A
    // length of 100 with a step of 6 gives 17 steps of about 5.88, and a very short stretch still
    // gets one.
    const int steps = std::max(1, int(std::lround((to - from) / step)));
    // Each border is worked out from its number rather than by adding up steps, so neighbouring
    // steps share exactly the same value and leave no gap.
    auto at = [&](int i) { return glm::mix(from, to, float(i) / float(steps)); };
    for (int i = 0; i < steps; ++i) each(at(i), at(i + 1), i);
}

std::string Series::name(int piece) const {
    // With a negative first number, all pieces share the bare stem.
    if (first < 0) return stem;
    // Pieces beyond the last number repeat it: with first 1 and last 12, piece 4 becomes "05" and
    // piece 20 becomes "12".
    const int number = std::min(first + piece, last);
    return stem + (number < 10 ? "0" : "") + std::to_string(number);
}

Shape made(std::string_view material) {
    Shape shape(60);
    shape.in(material, material == "fittings" ? Grain::none : Grain::level);
    return shape;
}

void sign(Shape& shape, fittings::Patch patch, vec3 corner, vec3 across, vec3 upwards, float brightness) {
    // One pixel is left off on each side of the patch, so that smoothing of the picture does not
    // draw in its neighbours. The patch counts from the top, so the lower corners of the sign take
    // the larger vertical coordinate.
    const vec2 from = vec2(patch.left + 1, patch.top + 1) / fittings::size;
    const vec2 to = vec2(patch.left + patch.wide - 1, patch.top + patch.high - 1) / fittings::size;
    shape.tinted(vec3(brightness))
        .face({{{corner, {from.x, to.y}},
                {corner + across, to},
                {corner + across + upwards, {to.x, from.y}},
                {corner + upwards, from}}},
              up);
}

float patchiness(vec3 point, float metres, int seed) {
    // Depends only on the place and the seed, so faces that meet at a point get the same value
    // there and show no seam.
    return cloud(point.x / metres / 64, point.z / metres / 64, 64, 64, seed) * 2 - 1;
}

Site::Site(std::string name, const air::Air& air, vec3 sunAngles) : stage(std::move(name)) {
    // Each object is given its camera, light or other settings through nodes.back(), so these have
    // to follow its creation before another node is added.
    const int camera = stage.object("Main Camera");
    stage.model.cameras = {{30, 1, 4000, {air.haze, 1}, air.halfAt}};
    stage.model.nodes.back().camera = {0};
    stage.include("", "Rain Particle", camera, {0, 2.3f, 5.5f}, zero, {});
    stage.object("Directional light", -1, zero, sunAngles);
    stage.model.lights = {{}};
    stage.model.nodes.back().light = {0};
    // The light shines along its node's own z axis, so the way to the sun is the turned opposite.
    // It must be known before put, plant or rail is called.
    toSun = turnedBy(sunAngles) * glm::vec4(0, 0, -1, 0);
    addMaterials(air);
    addSky();
    addCast();
}

void Site::addMaterials(const air::Air& air) {
    auto add = [&](std::string name, std::string picture, float metres, Surface surface, bool bothSides, bool tiled) {
        stage.material(
            {std::move(name), surface, std::move(picture), glm::vec4(1), bothSides, 0, tiled, platform::Finish::matte},
            metres);
    };
    // The number beside each name goes to the stage as the material's measure in metres. These
    // surfaces are lit, tiled and seen from one side only.
    const std::pair<const char*, float> solids[] = {{"turf", 1},     {"sand", 1},  {"lawn", 11},   {"water", 30},
                                                    {"paving", 8},   {"hedge", 3}, {"flowers", 3}, {"flats", 25},
                                                    {"offices", 25}, {"seats", 14}};
    for (auto [name, metres] : solids) add(name, std::string("Course_") + name, metres, Surface::lit, false, true);
    for (const char* name : {"flats_night", "offices_night"})
        add(name, std::string("Course_") + name, 25, Surface::unlit, false, true);
    add("fittings", "Course_fittings", 1, Surface::lit, false, false);
    // Shares its picture with the fittings but ignores the light, so a patch can shine by night.
    add("lights", "Course_fittings", 1, Surface::unlit, false, false);
    add("trees", "Course_trees", 1, Surface::litCutout, true, false);
    add("crowd", "Course_crowd", 1, Surface::litCutout, true, true);
    add("railings", "Course_railings", 1, Surface::litCutout, true, true);
    add("post", "Course_post", 1, Surface::litCutout, true, false);
    add("finish", "Course_finish", 1, Surface::litCutout, false, false);
    add("rail shadow", "Course_rail_shadow", 1, Surface::unlitTransparent, true, true);
    add("shade", "3d_shade", 1, Surface::unlitTransparent, true, false);
    add("glow", "Course_glow", 1, Surface::additive, true, false);
    add("sky", air.sky, 1, Surface::unlit, true, true);
    // Applies to the sky only because it was added last; a material added after it would take the
    // finish instead.
    stage.model.materials.back().finish = platform::Finish::backdrop;
}

// The picture goes round twice, and reaches from one degree below the horizon to thirteen above it.
void Site::addSky() {
    Shape sky = made("sky");
    constexpr int sides = 48;
    // Each ring is an elevation in degrees and a height in the picture. Below -1 and above 13
    // degrees the height stays the same, so the picture's edge rows are drawn out towards the
    // ground and the zenith.
    const vec2 rings[] = {{-20, 0.99f}, {-1, 0.99f}, {13, 0.01f}, {80, 0.01f}};
    for (int side = 0; side < sides; ++side) {
        auto corner = [&](int step, vec2 ring) {
            // Side 12 of 48 is a quarter turn, 90 degrees, and lies at 0.5 across the picture. The
            // tangent puts each ring at its elevation as seen from the centre of a cylinder of
            // radius 100.
            const float turn = float(step) / sides, angle = glm::radians(turn * 360);
            return Shape::Corner{vec3(std::sin(angle), std::tan(glm::radians(ring.x)), std::cos(angle)) * 100.0f,
                                 {turn * 2, ring.y}};
        };
        for (int i = 0; i < 3; ++i)
            sky.face({corner(side, rings[i]), corner(side + 1, rings[i]), corner(side + 1, rings[i + 1]),
                      corner(side, rings[i + 1])});
    }
    stage.show(stage.object("Sky"), sky);
}

void Site::addCast() {
    for (const char* model : {"PlayGround_HK_StartPointGate", "Speed Particle_Blue", "Speed Particle_Red"})
        stage.include("", model, -1, zero, zero, {});
    for (int runner = 1; runner <= 12; ++runner) {
        // Each runner's nodes get its number, such as RaceHorse3 for the third, so that the twelve
        // copies can be told apart by name.
        auto numbered = [&](const char* name) { return platform::Renamed{name, name + std::to_string(runner)}; };
        // Shadows and grass start far below the ground, out of sight, while horses and jockeys
        // start at the origin.
        const vec3 away(0, -1000, 0);
        stage.include("", "Horse", -1, zero, zero, {numbered("RaceHorse"), numbered("Horse_Model")});
        stage.include("", "Jockey", -1, zero, zero, {numbered("Ridder"), numbered("Ridder_Model")});
        stage.include("", "HorseShadow", -1, away, zero, {numbered("HorseShadow")});
        stage.include("", "GrassParticleNPC", -1, away, zero, {numbered("GrassParticleNPC")});
    }
}

void Site::put(int group, const Series& names, const Shape& shape, float cell, float farthest) {
    // Counts over all squares of this call, so each square takes the next name of the series.
    // Another call starts again at the first.
    int piece = 0;
    auto show = [&](Shape part) {
        // A part of the sun's shade is painted on, so that things keep their form where the game draws them unlit.
        for (Shape::Part& each : part.parts) {
            for (platform::Vertex& vertex : each.vertices) {
                // Only ever darkens. A face square to the sun would get 1.04 and is held at 1, one
                // edge-on gets 0.92 and one turned away 0.80.
                const float shade = std::min(1.0f, 0.92f + 0.12f * glm::dot(vertex.normal, toSun));
                for (int i = 0; i < 3; ++i) vertex.light[i] = std::uint8_t(float(vertex.light[i]) * shade);
            }
        }
        stage.show(stage.object(names.name(piece++), group), part);
        stage.model.nodes.back().drawFarthest = farthest;
    };
    // A cell of 0 means that the shape stays in one node. Otherwise each square becomes its own
    // node, so that the drawing distance works on it separately.
    if (cell == 0) return show(shape);
    for (const auto& [place, square] : cutIntoSquares(shape, cell)) show(square);
}

vec3 Site::shadowOf(vec3 foot, float height) const {
    // Follows the sun's ray down to the level of the foot: with toSun at (0.6, 0.8, 0), a point 4
    // high casts its shadow 3 towards negative x. The sun must stand above the horizon, since its
    // height is the divisor. The last centimetre keeps the shadow from flickering against the
    // ground.
    return foot - vec3(toSun.x, 0, toSun.z) * (height / toSun.y) + up * 0.01f;
}

void Site::plant(int group, const Series& names, fittings::Tree kind, vec3 foot, float height, vec3 tint) {
    // The count is kept for each stem, not for each call, so several beds or rows with the same
    // stem go on numbering where the last one stopped.
    const std::string name = names.name(planted[names.stem]++);
    // The index stored is that of the node about to be made, so no other node may be added before
    // it. Only the green of the tint, in tenths, tells saplings apart: 1.02 and 1.08 both give 10,
    // and the later tree takes the tint of the first.
    auto [first, isNew] = saplings.try_emplace({kind, int(tint.g * 10)}, int(stage.model.nodes.size()));
    if (isNew) {
        const float left = float(kind) / fittings::treeCells, right = left + 1.0f / fittings::treeCells;
        Shape tree = made("trees");
        // The card is one unit wide and high with its foot at the origin, so the scale alone sets
        // the tree's height, for the first tree as for its copies.
        tree.tinted(tint).face({{{{-0.5f, 0, 0}, {left, 1}},
                                 {{0.5f, 0, 0}, {right, 1}},
                                 {{0.5f, 1, 0}, {right, 0}},
                                 {{-0.5f, 1, 0}, {left, 0}}}},
                               up);
        stage.show(stage.object(name, group, foot - up * 0.05f), tree);
        stage.model.nodes.back().facesCamera = true;
        stage.model.nodes.back().scale = vec3(height);
    } else {
        stage.copy(first->second, name, group, foot - up * 0.05f, 0, height);
    }
    // finish puts the tree shadows into the group that was planted last.
    treeGroup = group;
    // Half the width of the shadow, narrower for palms and pines. A broad tree 10 high gets a
    // square of 12.4, centred where a point 3.5 up its trunk casts its shadow; kinds from azalea
    // on take a point just 0.1 up.
    const float reach = height * (kind == fittings::palm || kind == fittings::pine ? 0.3f : 0.62f);
    treeShadows.sheet(shadowOf(foot, kind >= fittings::azalea ? 0.1f : height * 0.35f) - vec3(reach, 0, reach),
                      {reach * 2, 0, 0}, {0, 0, reach * 2});
    // Sets the tree or copy just added: one 8 high is drawn up to 480 away, so small plants vanish
    // sooner than tall trees.
    stage.model.nodes.back().drawFarthest = height * 60;
}

void Site::flowerBed(int group, const Series& names, const Stretch& stretch, float out, vec3 tint) {
    // Chosen once before the steps, so a bed holds a single kind, while place and height vary from
    // plant to plant.
    const fittings::Tree kind = pick(0, 1) < 0.6f ? fittings::azalea : fittings::cassia;
    stretch.inSteps(1.5f, [&](float along, float, int) {
        plant(group, names, kind, stretch.way.at(along, out + pick(-0.35f, 0.35f), -0.07f), pick(1.15f, 1.6f), tint);
    });
}

void Site::glow(int group, vec3 centre, float size) {
    // The first glow is a card of size 1 round its centre, and later ones are copies with their
    // own scale. firstGlow stays negative until that first one exists.
    if (firstGlow >= 0) return stage.copy(firstGlow, "Glow", group, centre, 0, size);
    firstGlow = stage.object("Glow", group, centre);
    stage.show(firstGlow, made("glow").sheet({-0.5f, -0.5f, 0}, {1, 0, 0}, up));
    stage.model.nodes.back().facesCamera = true;
    stage.model.nodes.back().scale = vec3(size);
}

platform::Model Site::finish() {
    // Both shapes grow with every rail and tree, so whatever is added after this point would have
    // no shadow in the model. The rail shadows are cut into squares because they are drawn only up
    // to 130 away.
    put(stage.object("Sunshine"), "RailShadows", railShadows, 250, 130);
    put(treeGroup, "TreeShadows", treeShadows);
    return std::move(stage.model);
}

// The picture covers the inner half of the track. Over the rest of the track, only the picture's outer half is
// repeated, because it shows no wear.
void Site::track(Shape& shape, const Stretch& stretch, Mown mown, vec3 tint, float sunk) {
    constexpr float wide = 32, first = -1.5f;
    const int lanes = mown == Mown::squares ? 8 : 4;
    // Runs from 0 to 1 over the first 16 metres, then back to 0.5 at 24 and up to 1 again at 32.
    // The turns at 16 and 24 need corners there, which lanes of 4 or 8 metres provide; other
    // widths would smear the picture.
    auto across = [](float metres) { return metres <= 16 ? metres / 16 : 0.5f + std::abs(metres - 24) / 16; };
    stretch.inSteps(mown == Mown::squares ? 4.5f : 6, [&](float from, float to, int stripe) {
        for (int lane = 0; lane < lanes; ++lane) {
            // Stripes alternate between 0.07 lighter and darker. For squares this shrinks to 0.056
            // and each lane adds or takes 0.04, which gives four tones: 0.096 and 0.016 to either
            // side.
            float lean = mown == Mown::no ? 0 : stripe % 2 ? 0.07f : -0.07f;
            if (mown == Mown::squares) lean = lean * 0.8f + (lane % 2 ? 0.04f : -0.04f);
            const float inner = first + wide * float(lane) / float(lanes);
            lay(shape, from, to, inner, inner + wide / float(lanes), [&](float along, float out) {
                const vec3 point = stretch.way.at(along, out, -sunk);
                const vec3 weathered =
                    vec3(1 + lean + patchiness(point, 37, 1) * 0.035f) +
                    vec3(0.07f, 0.015f, 0.02f) * patchiness(point, 11, 2) * (mown == Mown::no ? 0.3f : 1);
                return Shape::Corner{point, {across(out - first), along / 16}, tint * weathered};
            });
        }
    });
}

void Site::ground(Shape& shape, const Stretch& stretch, float step, const std::vector<Edge>& edges, const Tint& tint,
                  const Where& where) {
    stretch.inSteps(step, [&](float from, float to, int) {
        for (std::size_t i = 0; i + 1 < edges.size(); ++i) {
            // The middle of a piece decides for all of it, so a border drawn by where comes out in
            // whole pieces, as fine as the step and the edges allow.
            if (!where(stretch.way.at((from + to) / 2, (edges[i].out + edges[i + 1].out) / 2))) continue;
            lay(shape, from, to, edges[i].out, edges[i + 1].out, [&](float along, float out) {
                // Picks the height that belongs to the distance. The exact comparison works
                // because lay hands back the very values it was given, but neighbouring edges must
                // differ in their distance.
                const vec3 point = stretch.way.at(along, out, edges[i + (out != edges[i].out)].up);
                // The picture is laid by place in the world, not along the way, so it runs on
                // unbroken between pieces and between stretches.
                return Shape::Corner{point, {point.x, point.z}, tint(point, out)};
            });
        }
    });
}

void Site::infield(Shape& shape, const Way& lap, float out, float level, const Tint& tint) {
    // The mean of 100 points round the lap. Each has to see the middle without crossing the lap's
    // edge, or the ground would fold over itself.
    vec3 middle(0);
    for (int i = 0; i < 100; ++i) middle += lap.at(lap.length * float(i) / 100, out) / 100.0f;
    // Shares of the way from the edge to the middle, beginning at the middle, where the faces
    // shrink to triangles. They take the place of inner and outer distances in lay.
    const float rings[] = {1, 0.6f, 0.35f, 0.15f, 0};
    Stretch{lap, 0, lap.length}.inSteps(16, [&](float from, float to, int) {
        for (int ring = 0; ring < 4; ++ring) {
            lay(shape, from, to, rings[ring], rings[ring + 1], [&](float along, float inwards) {
                vec3 point = glm::mix(lap.at(along, out), middle, inwards);
                point.y = level;
                // The tint gets a made-up distance that falls by 100 from edge to middle: with out
                // at -5, the ring at 0.35 passes -40.
                return Shape::Corner{point, {point.x, point.z}, tint(point, out - inwards * 100)};
            });
        }
    });
}

void Site::rail(Shape& bar, Shape& posts, const Stretch& stretch, float out, const Where& where, bool withShadow) {
    constexpr float high = 1.15f, thick = 0.06f;
    const Way& way = stretch.way;
    // The posts stand 0.42 to one side of the bar: inwards for a rail less than 5 out, outwards
    // for the others.
    const float back = out < 5 ? -0.42f : 0.42f;
    const vec3 white(1.08f, 1.08f, 1.06f);
    bar.tinted(white);
    posts.tinted(white * 1.15f);
    stretch.inSteps(6, [&](float from, float to, int) {
        if (!where(way.at(from, out)) || !where(way.at(to, out))) return;
        // The section is a diamond round the bar's centre and ends on its first point, so that the
        // bar is closed underneath.
        sweep(bar, way, from, to,
              {{out, high - thick}, {out - thick, high}, {out, high + thick}, {out + thick, high}, {out, high - thick}},
              {1.2f, 1.1f, 0.95f, 1.1f, 1.2f});
        // Two posts to a step, at its start and middle, about 3 apart. The end is left to the next
        // step, which would otherwise double the post.
        for (float along : {from, (from + to) / 2}) {
            posts.path(
                {way.at(along, out + back, -0.1f), way.at(along, out + back, high * 0.72f), way.at(along, out, high)},
                0.036f, 3);
        }
        // One picture holds the bar's shadow and that of a post, from its foot.
        auto corner = [&](float along, float height) {
            const vec3 point = shadowOf(way.at(along, out + (height == 0 ? back : 0)), height);
            // Tells on which side of the post's foot the bar's shadow falls, so that the margin of
            // 0.14 widens the picture away from the foot and not back towards it.
            const float side = glm::dot(shadowOf(way.at(along, out), high) - way.at(along, out + back),
                                        way.at(along, 1) - way.at(along, 0));
            const vec3 margin = (way.at(along, 1) - way.at(along, 0)) * (height == 0 ? 0 : std::copysign(0.14f, side));
            // The picture repeats twice in each step, once for each post.
            return Shape::Corner{point + margin, {(along - from) / (to - from) * 2, height == 0 ? 0.97f : 0.03f}};
        };
        if (withShadow) railShadows.face({corner(from, 0), corner(to, 0), corner(to, high), corner(from, high)}, up);
    });
}

void Site::hedge(Shape& shape, const Stretch& stretch, float out, float wide, float high, const Where& where) {
    const float half = wide / 2;
    auto stands = [&](float from, float to) {
        // Also asked about the steps before and after, which may lie outside the stretch. The
        // slack of 1 absorbs rounding at the ends but is far less than a usual step.
        return from > stretch.from - 1 && to < stretch.to + 1 && where(stretch.way.at(from, out)) &&
               where(stretch.way.at(to, out));
    };
    stretch.inSteps(10, [&](float from, float to, int) {
        if (!stands(from, to)) return;
        sweep(shape, stretch.way, from, to,
              {{out - half, -0.2f}, {out - half * 0.8f, high}, {out + half * 0.8f, high}, {out + half, -0.2f}},
              {0.7f, 1.15f, 1.15f, 0.7f});
        for (float side : {-1.0f, 1.0f}) {
            // An end is closed only where no piece of hedge follows, so there are no hidden faces
            // between pieces. Multiplying by side mirrors the corners, so that both ends face
            // outwards.
            if (stands(from + side * (to - from), to + side * (to - from))) continue;
            auto corner = [&](float across, float height) {
                return Shape::Corner{
                    stretch.way.at(side < 0 ? from : to, out + across * side, height), {across, height}, vec3(0.85f)};
            };
            shape.face(
                {corner(-half, -0.2f), corner(half, -0.2f), corner(half * 0.8f, high), corner(-half * 0.8f, high)});
        }
    });
}

// Each advertiser has two boards side by side. After two advertisers comes the course's own name.
void Site::hoardings(Shape& shape, const Stretch& stretch, float out, int ownBoard, const Where& where) {
    // Turns 8 metres of board into a distance along the way. Where 10 along the way measure 12.5
    // at this distance out, the step is 6.4. It is measured at the start only, so the bend should
    // be the same throughout the stretch.
    stretch.inSteps(8 * 10 / glm::distance(stretch.way.at(stretch.from, out), stretch.way.at(stretch.from + 10, out)),
                    [&](float from, float to, int number) {
                        const vec3 left = stretch.way.at(from, out, 0.02f), right = stretch.way.at(to, out, 0.02f);
                        if (!where(left) || !where(right)) return;
                        // Boards 0 and 1 show advertiser 0, 2 and 3 advertiser 1, 4 the course,
                        // and 5 and 6 advertiser 2. Boards left out by where still count, so a gap
                        // does not shift the order.
                        const fittings::Patch board = fittings::board(
                            number % 5 == 4 ? ownBoard : (number - number / 5) / 2 % fittings::advertisers);
                        sign(shape, board, left, right - left, up);
                        // The same board from the other end, so that its writing reads the right
                        // way round from behind too.
                        sign(shape, board, right, left - right, up);
                    });
}

void Site::fence(Shape& shape, const Stretch& stretch, float out, float high, float repeat, const Where& where) {
    stretch.inSteps(10, [&](float from, float to, int) {
        if (!where(stretch.way.at(from, out)) || !where(stretch.way.at(to, out))) return;
        auto corner = [&](float along, float height) {
            // Adding out shifts the picture, so fences at different distances do not all start at
            // the same point of it.
            return Shape::Corner{stretch.way.at(along, out, height - 0.05f),
                                 {along / repeat + out, height == 0 ? 0.98f : 0.02f}};
        };
        shape.face({corner(from, 0), corner(to, 0), corner(to, high), corner(from, high)}, up);
    });
}

void Site::wood(Shape& shape, const Stretch& stretch, float out, float high, const Where& where) {
    for (float along = stretch.from; along < stretch.to;) {
        const float tall = high * pick(0.75f, 1.2f), depth = out + pick(-3, 3);
        // Makes each piece twice as wide as it is tall, measured at its own depth. One 10 tall
        // spans 20 metres, and the next begins 15 further on, so that they overlap by a quarter.
        const float step = tall * 2 / glm::distance(stretch.way.at(along, depth), stretch.way.at(along + 1, depth));
        // Each piece stands a little askew, so that the wood does not look flat when it is seen from its end.
        const float skew = pick(-0.5f, 0.5f) * tall;
        const vec3 left = stretch.way.at(along, depth - skew, -0.4f),
                   right = stretch.way.at(along + step, depth + skew, -0.4f);
        // Moves on before the test, since a piece that is left out would otherwise be tried for
        // ever.
        along += step * 0.75f;
        if (!where(left) || !where(right)) continue;
        const bool mirrored = pick(0, 1) < 0.5f;
        // The wood's picture fills the cells to the right of the single trees, up to the edge.
        // Swapping its two sides mirrors it, which makes the repeats harder to see.
        constexpr float first = float(fittings::treeKinds) / fittings::treeCells;
        const float u = mirrored ? 1 : first, v = mirrored ? first : 1;
        shape.face({{{left, {u, 1}}, {right, {v, 1}}, {right + up * tall, {v, 0}}, {left + up * tall, {u, 0}}}}, up);
    }
}

}  // namespace art::scenes
