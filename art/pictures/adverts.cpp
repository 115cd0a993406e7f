// The picture on the shop's front page, and the adverts that the game shows when there is no advertising service. They
// advertise the game itself, without words that would have to be translated.
#include "kit/parts.h"
#include "kit/racehorse.h"
#include "kit/scenery.h"

namespace art {
namespace {

using namespace paint;

void banner(Canvas& c) {
    c.box(1, 1, 478, 50, 7).fill(rgb(0x1b2a58), rgb(0x9a5a48)).inside([&] {
        c.box(0, 38, 480, 14).fill(rgb(0x2e7a48), pine);
        racehorse(c, 10, 2, 0.185, coats::grey, {plum, gold, gold, 2}, 1, "9");
        racehorse(c, 66, 3, 0.185, coats::bay, {blue, white, white, 1}, 2, "4");
        racehorse(c, 388, 3, 0.185, coats::chestnut, {red, white, gold, 0}, 0, "1");
    });
    c.line(gold.with(0.8), 1.5);
    metalWords(c, "KESTROVA", 152, 2, 226, 42, 32, gold, Language::english, Font::serif);
}

void film(Canvas& c) {
    racecourse(c, lights::morning, 380);
    rail(c, 420, 5, 84, 26);
    racehorse(c, -50, 345, 0.85, coats::black, {turf, gold, white, 3}, 3, "7");
    racehorse(c, 190, 345, 1.0, coats::grey, {plum, gold, gold, 2}, 1, "9");
    racehorse(c, 470, 318, 1.18, coats::chestnut, {red, white, gold, 0}, 0, "1");
    metalWords(c, "KESTROVA", 130, 50, 700, 130, 108, gold, Language::english, Font::serif);
    c.circle(48, 48, 27).fill(ink.with(0.75)).line(gold, 2);  // behind the countdown
}

// Shows only a race, so that nobody thinks that a thing in the picture is for sale.
void shopFront(Canvas& c) {
    c.box(0, -10, c.width, c.height + 10, 9).inside([&] {
        c.at(0, -110, c.width / 960, c.width / 960, 0, [&] {
            racecourse(c, lights::morning, 380);
            rail(c, 420, 5, 84, 26);
            racehorse(c, 40, 385, 0.72, coats::grey, {plum, gold, gold, 2}, 1, "9");
            racehorse(c, 290, 385, 0.8, coats::black, {turf, gold, white, 3}, 3, "7");
            racehorse(c, 560, 378, 0.88, coats::bay, {blue, white, white, 1}, 0, "4");
        });
    });
}

// The card on which a gift of the lucky draw is shown.
void giftCard(Canvas& c) {
    plate(c, 0, 0, c.width, c.height, pine, 12);
    c.box(5, 5, c.width - 10, c.height - 12, 9).inside([&] {
        c.star(c.width / 2, 68, 130, 14, 0.2).glow(c.width / 2, 68, 85, gold.with(0.55), gold.with(0));
    });
}

const Family adverts{"adverts", [](Output& out) {
                         draw(out, "advert_banner", 480, 52, banner);
                         draw(out, "advert_film", 960, 640, film);
                         draw(out, "advert_gift_card", 122, 150, giftCard);
                         draw(out, "advert_close", 56, 56, [](Canvas& c) { closeMark(c, 28, 28, 24); });
                         draw(out, "NSP_shop_front", 772, 388, shopFront);
                     }};

}  // namespace
}  // namespace art
