// What flies about a race, each a model with the name that the race gives its object: turf from the hooves
// ("GrassParticleNPC"), wind and fire round the ridden horse ("Speed Particle_Blue", "Speed Particle_Red"), and rain
// over the camera ("Rain Particle").
#include "art.h"
#include "kit/canvas.h"
#include "kit/scatter.h"
#include "platform/model.h"

namespace art {
namespace {

// One emitter and where it sits against the model's root node. Left out, `at` is zero, so the
// emitter lies on the root itself, as in turf and rain.
struct Swarm {
    platform::Particles kind;
    glm::vec3 at{0};
};

// Node 0 is a bare root with the model's name. Entry i of the list then becomes particles[i] and
// node i + 1, so three swarms give four nodes. Callers may count on the nodes keeping the order of
// the list.
platform::Model swarms(std::string name, std::vector<Swarm> list) {
    platform::Model model;
    model.name = std::move(name);
    // In the race, this node is at the horse's feet. That of the rain is in front of the camera.
    model.nodes.emplace_back().name = model.name;
    for (std::size_t i = 0; i < list.size(); ++i) {
        model.particles.push_back(list[i].kind);
        platform::Node node;
        node.name = model.name + " " + std::to_string(i + 1);
        node.parent = 0;
        node.position = list[i].at;
        // The node refers to its emitter by index. This holds because each pass adds one emitter
        // and one node, and the root adds no emitter.
        node.particles = {int(i)};
        model.nodes.push_back(node);
    }
    return model;
}

// Ahead is +z, so the negative z speeds throw turf out behind the hooves. Clods start fast and
// fall under gravity, while dust drifts slowly, grows from 0.25 to 0.9 and fades out.
platform::Model turf() {
    platform::Particles clods;
    clods.picture = "Hoof_clod";
    clods.rate = 26;
    clods.life = 0.55f;
    clods.box = {0.5f, 0.05f, 1.6f};
    clods.speed = {0, 2.6f, -2.2f};
    clods.speedSpread = {0.9f, 1.1f, 1.3f};
    clods.gravity = {0, -9, 0};
    clods.sizeStart = 0.085f;
    clods.sizeEnd = 0.07f;
    clods.colorEnd = {1, 1, 1, 0.7f};
    platform::Particles dust;
    dust.picture = "Hoof_dust";
    dust.rate = 14;
    dust.life = 0.8f;
    dust.box = {0.5f, 0.05f, 1.6f};
    dust.speed = {0, 0.5f, -1.0f};
    dust.speedSpread = {0.3f, 0.3f, 0.6f};
    dust.sizeStart = 0.25f;
    dust.sizeEnd = 0.9f;
    dust.colorStart = {1, 1, 1, 0.34f};
    dust.colorEnd = {1, 1, 1, 0};
    // Copied once dust is filled in: picture and box stay those of the dust, and what follows
    // replaces the rest.
    platform::Particles sand = dust;  // in place of the clods, on dirt
    sand.rate = 22;
    sand.life = 0.6f;
    sand.speed = {0, 2.2f, -2.0f};
    sand.speedSpread = {0.8f, 0.9f, 1.2f};
    sand.gravity = {0, -6, 0};
    sand.sizeStart = 0.12f;
    sand.sizeEnd = 0.55f;
    sand.colorStart = {0.85f, 0.66f, 0.46f, 0.9f};
    sand.colorEnd = {0.85f, 0.66f, 0.46f, 0};
    platform::Model model = swarms("GrassParticleNPC", {{clods}, {dust}, {sand}});
    // Found by its position: sand has to stay last in the list above, or another swarm would get
    // this name and be switched off in its stead. It replaces "GrassParticleNPC 3".
    model.nodes.back().name = "Sand";
    model.nodes.back().active = false;
    return model;
}

// The streaks start about 1.8 ahead of the root at a height of 1.3. At a speed of -11 for 0.4 they
// travel 4.4 back, so they end about 2.6 behind it, having passed the whole horse.
platform::Model wind() {
    platform::Particles streaks;
    streaks.picture = "Speed_glow";
    streaks.surface = platform::Surface::additive;
    streaks.rate = 150;
    streaks.life = 0.4f;
    streaks.box = {2.2f, 2.2f, 1.2f};
    streaks.speed = {0, 0, -11};
    streaks.speedSpread = {1.2f, 0.8f, 2};
    streaks.sizeStart = 0.07f;
    streaks.sizeEnd = 0.04f;
    streaks.stretch = 0.1f;
    streaks.colorStart = {0.45f, 0.72f, 1, 1};
    streaks.colorEnd = {0.2f, 0.5f, 1, 0};
    streaks.attached = true;
    return swarms("Speed Particle_Blue", {{streaks, {0, 1.3f, 1.8f}}});
}

platform::Model fire() {
    platform::Particles flames;
    flames.picture = "Speed_glow";
    flames.surface = platform::Surface::additive;
    flames.rate = 220;
    flames.life = 0.4f;
    flames.box = {1.1f, 1.4f, 2.2f};
    flames.speed = {0, 1.6f, -4};
    flames.speedSpread = {0.8f, 0.7f, 1.5f};
    flames.sizeStart = 0.3f;
    flames.sizeEnd = 0.06f;
    flames.stretch = 0.12f;
    flames.colorStart = {1, 0.3f, 0.06f, 0.85f};
    flames.colorEnd = {0.9f, 0.08f, 0.02f, 0};
    flames.attached = true;
    // Sparks keep the picture, box, surface and end colour of the flames, so both fade to the same
    // clear red. They are fewer, smaller and faster, and live longer.
    platform::Particles sparks = flames;
    sparks.rate = 40;
    sparks.life = 0.7f;
    sparks.speed = {0, 1.6f, -6};
    sparks.speedSpread = {1.2f, 1.2f, 2};
    sparks.sizeStart = 0.05f;
    sparks.sizeEnd = 0.02f;
    sparks.stretch = 0.03f;
    sparks.colorStart = {1, 0.8f, 0.35f, 1};
    return swarms("Speed Particle_Red", {{flames, {0, 0.95f, 0.3f}}, {sparks, {0, 1.05f, 0.3f}}});
}

platform::Model rain() {
    platform::Particles drops;
    drops.picture = "Rain_streaks";  // a handful of drops each
    drops.rate = 80;                 // the race changes it with the weather
    drops.life = 0.42f;
    drops.box = {6.5f, 0.5f, 4};
    drops.speed = {1.4f, -11, 0};
    // Equal sizes at start and end, so a drop doesn't grow or shrink on its way down.
    drops.sizeStart = drops.sizeEnd = 1.1f;
    drops.stretch = 0.127f;
    drops.colorStart = {0.82f, 0.88f, 0.95f, 0.6f};
    drops.colorEnd = {0.82f, 0.88f, 0.95f, 0.5f};
    drops.attached = true;
    return swarms("Rain Particle", {{drops}});
}

// The names given to `out.picture` must match the `picture` of the emitters above. "Speed_glow"
// serves both wind and fire: it is white, and their blue and red come from the particles' own
// colours.
void draw(Output& out) {
    for (const platform::Model& model : {turf(), wind(), fire(), rain()}) out.model(model);
    Canvas clod(32, 32, 1);
    clod.path("K 6 14 14 6 24 9 27 19 18 27 8 24").fill(rgb(0x5d4426), rgb(0x36260f));
    clod.path("K 8 13 15 6 22 9 15 14").fill(rgb(0x5f9a35));
    out.picture("Hoof_clod", clod.image(), 1);
    Canvas dust(64, 64, 1);
    dust.circle(32, 32, 31).glow(32, 32, 31, rgb(0xd8c9a6, 0.8), rgb(0xd8c9a6, 0));
    out.picture("Hoof_dust", dust.image(), 1);
    Canvas streaks(256, 256, 1);
    Scatter pick(6);
    // The ranges keep the streaks inside the 256 pixels: a centre at 28 with a half-length of 26
    // reaches up to 2, one at 228 reaches down to 254. Across, the centres lie between 2 and 242.
    for (int i = 0; i < 27; ++i)
        streaks.ellipse(5 + i * 9 + pick(-3, 3), pick(28, 228), pick(0.3, 0.65), pick(10, 26))
            .fill(rgb(0xffffff, pick(0.3, 0.9)));
    out.picture("Rain_streaks", streaks.image(), 1);
    Canvas glow(32, 32, 1);
    glow.circle(16, 16, 15).glow(16, 16, 15, rgb(0xffffff), rgb(0xffffff, 0));
    out.picture("Speed_glow", glow.image(), 1);
}

const Family family{"particles", draw};

}  // namespace
}  // namespace art
