/*
 * Shows a banner and a film made of pictures, and tells `listener` what becomes of them. loadVideo
 * makes a film ready, showVideo uses that up and loads the pictures, and from then on playing() is
 * true, since it depends on kit.film alone. play() then draws the film and counts its time in each
 * frame, until it has run its length or the player closes it.
 */
#include "platform/adverts.h"

#include <cmath>
#include <utility>

#include "platform/app.h"
#include "platform/gui.h"
#include "platform/input.h"
#include "platform/sound_device.h"

namespace platform::adverts {
namespace {

constexpr float filmLength = 11'000;  // in milliseconds; the jockey mode gives a heart only for ten seconds or more
constexpr float deafFor = 400;        // in milliseconds: the second tap of a double tap must not close the film

struct {
    Texture banner, film, closeMark;
    bool bannerShown = false;
    bool ready = false;
    float played = 0;
} kit;

void tell(Event event) {
    if (listener) listener(event);
}

// Adverts are laid out on 960 x 640, stretched to the screen.
Point scale() {
    return {screenSize().x / 960, screenSize().y / 640};
}

void beginDrawing() {
    gui::setScale(scale().x, scale().y);
    gui::setTint({1, 1, 1, 1});
}

void drawFilm() {
    static gui::Skin skin{"EN", {.alignment = 4, .fontSize = 30, .color = {1, 1, 1, 1}}, {}};
    gui::Skin* const games = gui::skin();
    beginDrawing();
    gui::setSkin(&skin);
    gui::draw(kit.film, {0, 0, 960, 640});
    // Rounded up, so the count starts at 11 and does not show 0 while time is left: after 10,200
    // ms, 0.8 becomes 1.
    gui::label({20, 20, 56, 56}, std::to_string(int(std::ceil((filmLength - kit.played) / 1000))));
    gui::fill({0, 632, 960 * kit.played / filmLength, 8}, {0.95f, 0.71f, 0.2f, 1});
    gui::draw(kit.closeMark, {884, 20, 56, 56});
    gui::setSkin(games);
}

bool closedByPlayer() {
    // The corner reaches 20 units beyond the mark to the left and below. On a screen 1920 pixels
    // wide it begins at x = 1728.
    const bool inCorner = input::pointer().x > 864 * scale().x && input::pointer().y < 96 * scale().y;
    return kit.played > deafFor && (input::backReleased() || (input::released() && inCorner));
}

}  // namespace

void createBanner(const std::string& unit) {
    kit.banner = unit.empty() ? Texture{} : Picture::load("advert_banner", Shelf::game);
    if (kit.banner) tell(Event::bannerReceived);
}

void showBanner(bool shown) {
    kit.bannerShown = shown;
}

void drawBanner() {
    if (!kit.bannerShown || !kit.banner) return;
    beginDrawing();
    gui::draw(kit.banner, {240, 584, 480, 52});
}

void loadVideo(const std::string& unit) {
    kit.ready = !unit.empty();
    if (kit.ready) tell(Event::videoReceived);
}

bool videoReady() {
    return kit.ready;
}

void showVideo() {
    if (std::exchange(kit.ready, false)) kit.film = Picture::load("advert_film");
    if (!kit.film) return tell(Event::videoFailed);
    kit.closeMark = Picture::load("advert_close");
    kit.played = 0;
    pauseSound(true);
}

bool playing() {
    return kit.film != nullptr;
}

void play(float milliseconds) {
    drawFilm();
    kit.played += milliseconds;
    const bool watched = kit.played >= filmLength;
    if (!watched && !closedByPlayer()) return;
    pauseSound(false);
    // The film is cleared before the listener hears of its end. playing() is then false already,
    // and a film that the listener starts at once is not wiped out here.
    kit.film = kit.closeMark = {};
    if (watched) tell(Event::rewardEarned);
    tell(Event::dismissed);
}

void stop() {
    kit = {};
}

}  // namespace platform::adverts
