/*
 * Ages and moves one emitter's particles by a frame, drops those whose life is over and then adds
 * new ones at the emitter's rate. The fraction of a particle still due stays in `due`, so a rate
 * of 30 gives one particle every second frame at 60 frames a second.
 */
#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "platform/scene_state.h"

namespace platform {
namespace {

constexpr std::size_t mostParticles = 3000;

float random() {  // -1 to 1; only for looks: no race depends on it
    static std::uint32_t seed = 2463534242u;
    seed ^= seed << 13;
    seed ^= seed >> 17;
    seed ^= seed << 5;
    return float(seed >> 8) / float(1 << 23) - 1;
}

glm::vec3 randomIn(glm::vec3 box) {
    float x = random();
    float y = random();
    return glm::vec3(x, y, random()) * box;
}

}  // namespace

void emitParticles(Emitter& emitter, const glm::mat4& world, float seconds) {
    const Particles& kind = emitter.kind;
    for (Particle& particle : emitter.particles) {
        particle.age += seconds;
        particle.speed += kind.gravity * seconds;
        particle.position += particle.speed * seconds;
    }
    std::erase_if(emitter.particles, [](const Particle& particle) { return particle.age >= particle.life; });
    emitter.due += emitter.rate * seconds;
    // Attached particles keep coordinates in the emitter's own space; the others are born in world
    // space and stay behind when the emitter moves.
    glm::mat4 space = kind.attached ? glm::mat4(1) : world;
    for (; emitter.due >= 1; emitter.due -= 1) {
        // `continue` still counts `due` down, so a full emitter saves up no burst.
        if (emitter.particles.size() >= mostParticles) continue;
        Particle born;
        born.age = seconds * (random() + 1) / 2;  // within this frame
        born.life = std::max(kind.life * (1 + random() * 0.15f), 0.01f);
        born.speed = glm::mat3(space) * (kind.speed + randomIn(kind.speedSpread));
        born.position = glm::vec3(space * glm::vec4(randomIn(kind.box * 0.5f), 1)) + born.speed * born.age;
        emitter.particles.push_back(born);
    }
}

}  // namespace platform
