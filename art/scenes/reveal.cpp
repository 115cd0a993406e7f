// "BuyHorse": a horse walks on the spot in a dark hall, over a runway of lights that passes under it. There is no
// floor: the horse's mirror image and the lights below it only suggest one. Each grade has a show of its own: cool
// blue, gold, and all the colours.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "kit/parts.h"
#include "scenes/shapes.h"

namespace art::scenes {
namespace {

using glm::vec3;
using platform::Finish;
using platform::Particles;
using platform::Surface;

constexpr float turn = 2 * std::numbers::pi_v<float>;

struct Show {
    const char* name;
    vec3 sky;                   // at the horizon
    std::vector<vec3> colours;  // of its lights
    int rays, beams;
    float brightness;
    bool fountains, confetti;

    // The number wraps round, so with two colours number 5 gives the second one. The list must not
    // be empty and the number not negative.
    vec3 colour(int number) const { return colours[std::size_t(number) % colours.size()]; }
};

const Show shows[] = {
    {"BuyHrFX_4S", {0.10f, 0.22f, 0.46f}, {{0.35f, 0.62f, 1}, {0.6f, 0.85f, 1}}, 0, 8, 0.6f, false, false},
    {"BuyHrFx_5S", {0.46f, 0.24f, 0.06f}, {{1, 0.72f, 0.22f}, {1, 0.88f, 0.55f}}, 14, 12, 0.75f, true, false},
    {"BuyHrFx_6S",
     {0.40f, 0.12f, 0.50f},
     {{1, 0.25f, 0.35f}, {1, 0.6f, 0.15f}, {1, 0.92f, 0.3f}, {0.3f, 1, 0.5f}, {0.25f, 0.7f, 1}, {0.75f, 0.4f, 1}},
     24,
     18,
     1,
     true,
     true},
};

// A share of 0 lies on +z and 0.25 on +x; negative shares and shares above 1 go round the circle
// in the same way.
vec3 around(float share, float radius, float height = 0) {
    return {std::sin(share * turn) * radius, height, std::cos(share * turn) * radius};
}

// Builds a sixteen-sided tube of radius 10 from rings listed from bottom to top, each with a
// height and a factor for the horizon colour. The factor sits in the corner tints, so the colour
// blends between rings: full at height 0, half at -0.5 and a tenth at -60.
void sky(Stage& stage, int parent, vec3 horizon) {
    constexpr int sides = 16;
    constexpr std::pair<float, float> bands[] = {{-60, 0.1f},   {-3, 0.2f}, {-0.5f, 0.5f}, {0, 1},
                                                 {1.2f, 0.55f}, {4, 0.2f},  {60, 0.05f}};
    Shape dome;
    dome.in("dark");
    for (std::size_t band = 1; band < std::size(bands); ++band) {
        const auto corner = [&](int side, std::size_t at) {
            return Shape::Corner{around(float(side) / sides, 10, bands[at].first), {0, 0}, horizon * bands[at].second};
        };
        for (int side = 0; side < sides; ++side)
            dome.face({corner(side, band - 1), corner(side + 1, band - 1), corner(side + 1, band), corner(side, band)});
    }
    stage.show(stage.object("Sky", parent), dome);
}

// A shaft of light that widens and fades from its foot.
void shaft(Shape& shape, vec3 foot, vec3 tip, vec3 across, float footWidth, float tipWidth, vec3 colour) {
    // Both widths are measured from the middle line, so the shaft is twice as wide. The colour is
    // the same at all four corners; the fading comes from the picture, which is laid with v = 1 at
    // the foot.
    shape.in("shaft").face({{{foot - across * footWidth, {0, 1}, colour},
                             {foot + across * footWidth, {1, 1}, colour},
                             {tip + across * tipWidth, {1, 0}, colour},
                             {tip - across * tipWidth, {0, 0}, colour}}});
}

void pool(Shape& shape, vec3 centre, float radius, vec3 colour, const char* material = "glow") {
    shape.in(material).tinted(colour).sheet(centre - vec3(radius, 0, radius), {2 * radius, 0, 0}, {0, 0, 2 * radius});
    // Shape::face multiplies corner colours by the current tint, so without this reset the next
    // shaft would be coloured twice.
    shape.tinted(vec3(1));
}

void swarm(Stage& stage, std::string name, int parent, vec3 at, Particles kind) {
    // The index is the list's size before the push, which is the place the new entry then takes.
    stage.model.nodes[std::size_t(stage.object(std::move(name), parent, at))].particles = {
        int(stage.model.particles.size())};
    stage.model.particles.push_back(std::move(kind));
}

Particles sparks(const char* picture, vec3 colour, float rate, float life, float size) {
    Particles kind;
    kind.picture = picture;
    kind.surface = Surface::additive;
    kind.rate = rate;
    kind.life = life;
    kind.sizeStart = size;
    kind.sizeEnd = size / 3;
    kind.colorStart = {colour, 1};
    kind.colorEnd = {colour, 0};
    return kind;
}

void lights(Stage& stage, int parent, const Show& show) {
    Shape beams(1e6f);
    for (int i = 0; i < show.beams; ++i) {
        const float share = float(i) / float(show.beams);
        const vec3 foot = around(share, 13), across = around(share + 0.25f, 1),
                   colour = show.colour(i) * show.brightness;
        // Even beams lean 4 m one way along the circle and odd ones 4 m the other, so neighbours
        // tilt together or apart by turns.
        const vec3 tip = foot + across * (i % 2 ? 4.0f : -4.0f) + vec3(0, 11, 0);
        shaft(beams, foot, tip, across, 0.45f, 1.3f, colour * 0.8f);
        // The dimmer mirror image below: the tip's height of 11 becomes -5.5 while the foot stays.
        shaft(beams, foot, tip * vec3(1, -0.5f, 1), across, 0.45f, 0.9f, colour * 0.3f);
        pool(beams, foot, 1.6f, colour);
    }
    pool(beams, {0, 0.01f, 0}, 4.2f, show.colour(1) * 0.5f);
    pool(beams, {0, 0.01f, 0}, 2.6f, show.colour(0) * show.brightness, "circle");
    stage.show(stage.object("Beams", parent), beams);

    Shape wheel(1e6f);
    const vec3 hub{0, 0, 5};
    // With no rays the loop adds nothing, but the glow round the hub below is still drawn.
    for (int i = 0; i < show.rays; ++i) {
        const float angle = turn * float(i) / float(show.rays);
        const vec3 out{std::sin(angle), std::cos(angle), 0};
        shaft(wheel, hub - out * 0.2f, hub + out * 7.5f, {out.y, -out.x, 0}, 0.14f, 0.9f,
              show.colour(i) * show.brightness * 0.6f);
    }
    wheel.in("glow")
        .tinted(show.colour(1) * show.brightness * 0.8f)
        .sheet(hub - vec3(3.4f, 3.4f, 0), {6.8f, 0, 0}, {0, 6.8f, 0});
    stage.show(stage.object("Wheel", parent, {0, 1.25f, 0}), wheel);
}

void fireworks(Stage& stage, int parent, const Show& show) {
    Particles burst = sparks("Reveal_star", show.colour(1), 0, 2.2f, 0.26f * show.brightness);
    burst.speed = {0, 1.2f, 0};
    burst.speedSpread = vec3(3.2f * show.brightness);
    burst.gravity = {0, -1, 0};
    swarm(stage, "Burst", parent, {0, 1.2f, 0.3f}, burst);

    // This node is made even in shows without fountains, so each show has one of this name.
    const int fountains = stage.object("Fountains", parent);
    for (int i = 0; show.fountains && i < 6; ++i) {
        Particles fountain = sparks("Speed_glow", glm::mix(show.colour(i), vec3(1), 0.3f), 150, 1.3f, 0.055f);
        fountain.speed = {0, 5.6f * show.brightness, 0};
        fountain.speedSpread = {0.55f, 1, 0.55f};
        fountain.gravity = {0, -5, 0};
        fountain.stretch = 0.04f;
        fountain.attached = true;
        // Three fountains stand on each side of +z at radius 3.4. The added 1 keeps the middle
        // open: i = 0, 1, 2 give -3.5/18, -2.5/18 and -1.5/18 of a turn, that is -70, -50 and -30
        // degrees, and the other three mirror them.
        swarm(stage, "Fountain", fountains, around((float(i) - 2.5f + (i < 3 ? -1 : 1)) / 18, 3.4f), fountain);
    }
    for (int i = 0; show.confetti && i < 6; ++i) {
        Particles stars = sparks("Reveal_star", show.colour(i), 16, 3.5f, 0.26f);
        stars.box = {10, 2, 10};
        stars.speed = {0, -1.2f, 0};
        stars.speedSpread = {0.4f, 0.3f, 0.4f};
        stars.colorEnd.a = 0.7f;
        swarm(stage, "Falling stars", parent, {0, 4, 0}, stars);
    }
}

// The runway's lights repeat every two metres.
void runway(Stage& stage, int parent) {
    Shape lamps(1e6f);
    for (float z = -40; z <= 40; ++z) {
        for (const float x : {-1.3f, 1.3f}) pool(lamps, {x, 0.01f, z}, 0.16f, {1, 0.95f, 0.85f});
        if (int(z) % 2 == 0)
            lamps.in("glow").tinted(vec3(0.16f)).sheet({-1.5f, 0.01f, z}, {3, 0, 0}, {0, 0, 0.07f}).tinted(vec3(1));
    }
    stage.show(stage.object("Runway", parent), lamps);
}

platform::Model hall() {
    Stage stage("BuyHorse");
    // Materials have to be there before the first show, which looks them up by name and throws
    // when one is missing.
    stage.material(
        {.name = "dark", .surface = Surface::unlit, .picture = "", .bothSides = true, .finish = Finish::backdrop});
    for (const std::string name : {"shaft", "glow", "circle"})
        stage.material({.name = name,
                        .surface = Surface::additive,
                        .picture = "Reveal_" + name,
                        .bothSides = true,
                        .finish = Finish::matte});
    stage.model.cameras = {{38, 0.2f, 80, {0.004f, 0.006f, 0.014f, 1}, 30}};
    stage.model.nodes[std::size_t(stage.object("RevealCamera", stage.object("CameraMovement")))].camera = {0};
    stage.model.lights = {{}};
    stage.model.nodes[std::size_t(stage.object("Directional light", -1, vec3(0), {32, 200, 0}))].light = {0};

    const int dummy = stage.object("HorseDummy");
    stage.include("HorseHPmodel", "StableHorse", dummy, vec3(0), vec3(0), {{"Horse_Model", "hpHorse"}});
    stage.include("HorseHPmodelW", "StableHorse", dummy, vec3(0), vec3(0), {});
    // Flips the include just added about y = 0, so a point at 1.6 m appears at -1.6 m. It must
    // follow the include directly, as it reaches the node as the last one.
    stage.model.nodes.back().scale = {1, -1, 1};
    runway(stage, dummy);

    Particles motes = sparks("Speed_glow", {1, 0.95f, 0.85f}, 40, 3, 0.05f);
    motes.box = {9, 4, 11};
    motes.speed = {0, 0.15f, -1.4f};
    swarm(stage, "ParticleLight00", -1, {0, 2, 2}, motes);
    Particles trail = sparks("Reveal_star", {1, 0.92f, 0.7f}, 36, 1.4f, 0.13f);
    trail.box = {0.6f, 0.05f, 1.7f};
    trail.speed = {0, 0.3f, -1.6f};
    trail.speedSpread = {0.3f, 0.25f, 0.3f};
    swarm(stage, "ParticleLight01", -1, {0, 0.06f, 0}, trail);

    for (const Show& show : shows) {
        // The inner call runs first and makes the root named after the show; the parts of that
        // show hang below its child, so one root holds one complete show.
        const int lit = stage.object("Show", stage.object(show.name));
        sky(stage, lit, show.sky);
        lights(stage, lit, show);
        fireworks(stage, lit, show);
    }
    return stage.model;
}

// White light, as strong as `strength` says for a place from -1 to 1.
template <class Strength>
Image light(int size, Strength strength) {
    Image image(size, size);
    for (int y = 0; y < size; ++y) {
        for (int x = 0; x < size; ++x) {
            // Measures from pixel middles: with 128 pixels the ends are -0.992 and 0.992, so the
            // picture is symmetrical.
            const auto centred = [size](int at) { return float(2 * at + 1) / float(size) - 1; };
            std::uint8_t* pixel = image.at(x, y);
            pixel[0] = pixel[1] = pixel[2] = 255;
            pixel[3] = std::uint8_t(std::clamp(strength(centred(x), centred(y)), 0.0f, 1.0f) * 255);
        }
    }
    return image;
}

// The max keeps the cube from going negative outside; half way out the result is 0.75 cubed, about
// 0.42.
float soft(float distance) {  // 1 in the middle, 0 from 1 on
    const float rest = std::max(1 - distance * distance, 0.0f);
    return rest * rest * rest;
}

void drawReveal(Output& out) {
    out.model(hall());
    out.picture("Reveal_glow", light(128, [](float x, float y) { return soft(std::hypot(x, y)); }), 1);
    // The second factor fades from the foot at y = 1 to the tip at y = -1; the last one takes the
    // hard edge off the foot, rising from 0 at y = 1 to full at about 0.917.
    out.picture("Reveal_shaft",
                light(128, [](float x, float y) { return soft(x) * soft((1 - y) / 2) * (1 - soft((1 - y) * 12)); }), 1);
    out.picture("Reveal_star",
                light(64,
                      [](float x, float y) {
                          // Two crossed arms, each reaching a ninth of the way to either side of
                          // its line, and a round core. The middle adds up to 2.7 and light clamps
                          // it to 1.
                          return soft(x * 9) * soft(y) + soft(y * 9) * soft(x) + 0.7f * soft(std::hypot(x, y) * 2.2f);
                      }),
                1);
    drawPixels(out, "Reveal_circle", 512, 512, [](Canvas& c) {
        for (const double radius : {244, 200})
            c.circle(256, 256, radius).halo(paint::white.with(0.5), 6).line(paint::white, 2.5);
        for (int i = 0; i < 24; ++i)
            c.at(256, 256, 1, 1, i * 15, [&] { c.star(0, -222, i % 2 ? 6 : 13).fill(paint::white); });
    });
    draw(out, "BH_reveal_banner", 760, 110, [](Canvas& c) {
        // The gold lines come after the dark body so that they lie on top. Each strip is 220 + 320
        // + 220 = 760 wide and fades out at both ends.
        for (const auto& [top, high, colour] :
             {std::tuple{0.0, 110.0, paint::ink.with(0.85)}, {0, 2, paint::gold}, {108, 2, paint::gold}}) {
            c.box(0, top, 220, high).fillAcross(colour.with(0), colour);
            c.box(220, top, 320, high).fill(colour);
            c.box(540, top, 220, high).fillAcross(colour, colour.with(0));
        }
    });
}

const Family family{"reveal", drawReveal};

}  // namespace
}  // namespace art::scenes
