// The shop's front page, and what the game advertises where no advertising service is at hand: itself, without words
// that would need a language.
#include <utility>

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

// A shop window under an awning.
void shopFront(Canvas& c) {
    const double wide = c.width, high = c.height;
    c.box(0, -10, wide, high + 10, 9).fill(rgb(0x14523f), rgb(0x0b2a26)).inside([&] {
        c.box(0, 0, wide, high).glow(wide / 2, 190, 330, gold.with(0.4), gold.with(0));
        const auto shelf = [&](double y, double size, std::initializer_list<const char*> goods) {
            c.box(40, y, wide - 80, 13, 3)
                .shadow(0, 5, 6, 0.5)
                .fill(lighter(leather, 0.25), darker(leather, 0.3))
                .rim();
            const double pitch = (wide - 120) / double(goods.size());
            double x = 60 + pitch / 2;
            for (const char* good : goods) icon(c, good, std::exchange(x, x + pitch), y - size * 0.45, size);
        };
        shelf(200, 104, {"gift", "coins", "crown", "diamond", "cup"});
        shelf(322, 76, {"carrot", "honey", "ginseng", "saddle", "bridle", "blinkers", "horseshoe"});
        // Behind glass: none of it is a button.
        c.box(22, 0, wide - 44, high - 30).fill(sky.with(0.2), sky.with(0.08));
        c.path("M150 0 L290 0 L110 360 L-30 360 Z M320 0 L350 0 L170 360 L140 360 Z M690 0 L770 0 L590 360 L510 360 Z")
            .fill(white.with(0.2), white.with(0.04));
        for (double x : {0.0, wide - 22}) c.box(x, 0, 22, high).shadow(0, 0, 5, 0.5).fill(lighter(leather, 0.1)).rim();
        c.box(0, high - 32, wide, 32).shadow(0, -1, 5, 0.5).fill(lighter(leather, 0.2), darker(leather, 0.4)).rim();
        const double stripe = wide / 14;
        for (int i = 0; i < 14; ++i) {
            const Colour cloth = i % 2 ? cream : red;
            c.box(i * stripe, -40, stripe, 106, stripe / 2).shadow(0, 4, 5, 0.35).fill(darker(cloth, 0.4), cloth);
        }
    });
}

// What a gift of the lucky draw lies on.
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
