// What the practice server advertises: an evening at the races.
#include "kit/parts.h"
#include "kit/racehorse.h"
#include "kit/scenery.h"

namespace art {
namespace {

using namespace paint;

void drawPromo(Output& out) {
    draw(out, "promo", 600, 400, [](Canvas& c) {
        c.at(0, 0, 0.625, 0.625, 0, [&] {
            racecourse(c, lights::evening, 380);
            rail(c, 420, 5, 84, 26);
            racehorse(c, 40, 350, 0.9, coats::grey, {plum, gold, gold, 2}, 1, "9");
            racehorse(c, 420, 320, 1.15, coats::chestnut, {red, white, gold, 0}, 0, "1");
        });
        metalWords(c, "KESTROVA", 60, 18, 480, 84, 68, gold, Language::english, Font::serif);
        words(c, "New events every Monday", 60, 98, 480, 44, 32);
        c.box(2, 2, 596, 396).line(gold, 4);
    });
}

const Family promo{"promo", drawPromo};

}  // namespace
}  // namespace art
