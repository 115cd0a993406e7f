#include "ranch/reveal.h"

#include <algorithm>
#include <cmath>
#include <glm/trigonometric.hpp>

#include "frame/compositing.h"
#include "frame/draw.h"
#include "frame/session.h"

namespace BuyHorseF {
namespace {

using namespace PubF;

constexpr float pace = 1.3f;
constexpr float walkingSpeed = 1.55f * pace;  // metres a second
constexpr float runwayRepeats = 2;            // metres
constexpr float lightsOn = 1.3f;              // seconds: when the fanfare opens
constexpr int side = 512;                     // of the picture, in the units of drawWindow()

// Where the camera stands, round the horse: 0 degrees is straight ahead of it.
struct Shot {
    float degrees, metres, height;
    glm::vec3 aim;
};
constexpr float secondsAShot = 1.5f;
constexpr Shot shots[] = {
    {62, 3.0f, 0.16f, {0, 0.30f, 0.5f}},   // hooves in the dark
    {48, 3.1f, 0.45f, {0, 0.85f, 0.6f}},   // up the legs
    {30, 3.4f, 1.50f, {0, 1.60f, 1.0f}},   // to the head
    {-12, 5.6f, 1.25f, {0, 1.25f, 0.6f}},  // back, to see all of it
    {-52, 7.6f, 0.80f, {0, 1.05f, 0.3f}},  {-92, 8.2f, 1.10f, {0, 1.00f, 0.25f}},
    {-66, 8.6f, 2.70f, {0, 0.95f, 0.25f}},  // over its head
    {-10, 8.0f, 2.20f, {0, 1.00f, 0.3f}},  {36, 7.2f, 0.70f, {0, 1.10f, 0.3f}},
    {58, 7.4f, 1.00f, {0, 1.05f, 0.3f}},   {64, 7.6f, 1.30f, {0, 1.05f, 0.3f}},  // and there it stays
};

// A smooth curve through the shots.
template <class Part>
glm::vec3 along(float seconds, Part part) {
    const float place = seconds / secondsAShot;
    const auto at = [&](int step) { return part(shots[std::clamp(int(place) + step, 0, int(std::size(shots)) - 1)]); };
    const glm::vec3 from = at(0), to = at(1), leaving = (to - at(-1)) / 2.0f, arriving = (at(2) - from) / 2.0f;
    const float t = place - std::floor(place), rest = 1 - t;
    return (from * (1 + 2 * t) + leaving * t) * (rest * rest) + (to * (1 + 2 * rest) - arriving * rest) * (t * t);
}

}  // namespace

Reveal::Reveal() {
    for (Object object : {ObjBuyHrFX_4S, ObjBuyHrFX_5S, ObjBuyHrFX_6S, ObjCameraMovement, ObjHorseDummy,
                          ObjParticleLight00, ObjParticleLight01})
        object.setActive(false);
    sun.setActive(gDisplayLevel != 1);
}

void Reveal::PrepareAnimation(int lGrade, int lHR, int lHair) {
    const Object effect = lGrade == 6 ? ObjBuyHrFX_6S : lGrade == 5 ? ObjBuyHrFX_5S : ObjBuyHrFX_4S;
    for (Object one : {ObjBuyHrFX_4S, ObjBuyHrFX_5S, ObjBuyHrFX_6S}) one.setActive(one == effect);
    for (Object object : {ObjCameraMovement, ObjHorseDummy, ObjParticleLight00, ObjParticleLight01})
        object.setActive(true);
    show = effect.child("Show");
    burst = effect.child("Burst");
    wheel = effect.child("Wheel");
    fountains = effect.child("Fountains");
    beams = effect.child("Beams");

    // The second horse is the first one's image in the polished floor.
    const platform::Texture coat = Prepare_HorseTexture({.coat = lHR});
    const platform::Texture mane = maneTexture(lHair);
    for (const char* name : {"HorseHPmodel", "HorseHPmodelW"}) {
        Object horse = ObjHorseDummy.child(name);
        horse.setPicture(0, coat);
        horse.setPicture(1, mane);
        horse.setAnimationSpeed(pace);
        horse.crossFade("WalkC", 0);
    }
    for (const int slot : {0, 1}) ObjHorseDummy.child("HorseHPmodelW").setColor(slot, {0.26f, 0.26f, 0.34f, 1});
    time = 0;
}

void Reveal::update(View view) {
    if (!show) return;
    time += gTimeElapsed / 1000;
    if (view != fullScreen) time = std::max(time, length / 1000);
    film(view);
    moveCamera();
    runway.setLocalPosition({0, 0, -std::fmod(time * walkingSpeed, runwayRepeats)});

    const bool lit = time >= lightsOn;
    const float ambient = !lit ? 0.16f : gDisplayLevel == 1 ? 1.15f : 0.85f;
    platform::setAmbientLight({ambient, ambient, ambient * 1.05f, 1});
    sun.setLight({1, 0.96f, 0.9f, 1}, lit ? 1.35f : 0.06f);
    show.setActive(lit);
    burst.setEmissionRate(time < lightsOn + 0.35f ? 1200 : 0);
    beams.setAngles({0, time * 14, 0});
    const glm::vec3 eye = camera.position();
    const float facing = glm::degrees(std::atan2(-eye.x, -eye.z));
    wheel.setAngles({0, facing, time * 9});  // rays and sparks stay behind the horse, the light on its near side
    fountains.setAngles({0, facing, 0});
    sun.setAngles({30, facing + 35, 0});
}

// Gives the picture the size and the shape that it has on the screen, so that the horse is not stretched.
void Reveal::film(View view) {
    camera.setActive(view != unseen);
    const int high = int((view == fullScreen ? 960 : side) * std::clamp(AHeight(1), 1.0f, 1.5f));
    const int wide = AHeight(1) > 0 ? int(float(high) * AWidth(1) / AHeight(1)) : high;
    if (view == unseen || (widthOf(RTBuyHorse) == wide && heightOf(RTBuyHorse) == high)) return;
    RTBuyHorse = platform::Picture::make(wide, high);
    camera.setTarget(RTBuyHorse);
}

void Reveal::moveCamera() {
    glm::vec3 stand = along(time, [](const Shot& shot) { return glm::vec3(shot.degrees, shot.metres, shot.height); });
    stand.x += 12 * std::sin(std::max(time - length / 1000, 0.0f) / 3);  // at the end, the camera sways
    const float angle = glm::radians(stand.x);
    camera.setPosition({std::sin(angle) * stand.y, stand.z, std::cos(angle) * stand.y});
    camera.lookAt(along(time, [](const Shot& shot) { return shot.aim; }));
}

void Reveal::Draw_FullScreenAnimation() const {
    const platform::Rect screen = ARect(0, 0, 960, 640);
    platform::gui::fill(screen, DrawF::black);
    DrawF::DrawSimpleTexture(RTBuyHorse, {0, -160, 960, 960});
    const float flash = 1 - std::abs(time - lightsOn) / (time < lightsOn ? 0.15f : 0.6f);
    if (flash > 0) platform::gui::fill(screen, {1, 0.98f, 0.92f, flash});
}

void Reveal::drawWindow() const {
    const float x = float(widthOf(RTBuyHorse)) / side, y = float(heightOf(RTBuyHorse)) / side;
    platform::gui::drawPart(RTBuyHorse, ARect(402, 53, 455, 304), {50 * x, 100 * y, 455 * x, 304 * y});
}

}  // namespace BuyHorseF
