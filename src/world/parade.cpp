/*
 * Films a galloping horse and its jockey with a camera of their own and shows the result as a flat
 * picture. The constructor wires the camera to that picture and starts the gallop. From then on
 * update() slides the track backwards under a runner that stays in place.
 */
#include "world/parade.h"

#include <algorithm>
#include <cmath>

#include "frame/draw.h"
#include "frame/session.h"
#include "world/runner_pictures.h"

namespace {
constexpr int width = 455, height = 304;
constexpr float speed = 13;         // metres a second
constexpr float trackRepeats = 60;  // metres
}  // namespace

Parade::Parade()
    : ring(platform::addObject("ParadeRing", {})),
      camera(ring.child("ParadeCamera")),
      track(ring.child("ParadeTrack")),
      ObjHorseRenderer(ring.child("Horse02")),
      ObjJockeyRenderer(ring.child("Ridder02")) {
    // The picture has as many pixels as it covers on the screen, and the same shape. Otherwise a wide screen would
    // stretch the horse.
    const float scale = std::clamp(PubF::AHeight(1), 1.0f, 2.0f);
    // With factors of 1.5 across and 1.2 down, `wider` is 1.25 and the picture gets 682 x 364
    // pixels. The test keeps a height of 0 out of the division.
    const float wider = PubF::AHeight(1) > 0 ? PubF::AWidth(1) / PubF::AHeight(1) : 1;
    RTParadeRing = platform::Picture::make(static_cast<int>(width * scale * wider), static_cast<int>(height * scale));
    camera.setTarget(RTParadeRing);
    platform::setAmbientLight({0.9f, 0.9f, 0.84f, 1});
    for (const auto& [name, state] : {std::pair{"RaceHorse", "RaceHsAddSp01"}, std::pair{"Ridder", "RidAddSp01"}}) {
        platform::Object figure = ring.child(name);
        figure.setAnimationSpeed(1.1f);
        figure.crossFade(state, 0);
    }
}

void Parade::ChangeDispHorse(int lHorseNo, int cloth) {
    ObjHorseRenderer.setPicture(0, RaceCardF::coatOf(lHorseNo, cloth));
    ObjHorseRenderer.setPicture(1, RaceCardF::maneOf(lHorseNo));
    ObjJockeyRenderer.setPicture(0, RaceCardF::TexJockey[lHorseNo]);
}

void Parade::update(bool inSight) {
    camera.setActive(inSight);
    // The time is in milliseconds: 16 of them add 0.208 metres. The track looks the same every 60
    // metres, so going from 59.9 to 0.108 shows no jump.
    covered = std::fmod(covered + speed * PubF::gTimeElapsed / 1000, trackRepeats);
    track.setLocalPosition({0, 0, -covered});
}

void Parade::draw(int left, int top) const {
    DrawF::DrawSimpleTexture(RTParadeRing, {left, top, width, height});
}
