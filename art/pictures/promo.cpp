// What the practice server advertises: an evening at the races.
#include <string>

#include "kit/parts.h"
#include "kit/racehorse.h"
#include "kit/scenery.h"

namespace art {
namespace {

using namespace paint;

struct Tongue {
    const char* ending;  // the number by which the game tells its servers the language
    const char* news;
    Language language;
};
constexpr Tongue tongues[] = {{"1", "每逢星期一推出新活動", Language::traditional},
                              {"2", "New events every Monday", Language::english},
                              {"3", "每逢星期一推出新活动", Language::simplified},
                              {"5", "毎週月曜日に新イベント開催！", Language::japanese}};

void drawPromo(Output& out, const Tongue& tongue) {
    draw(out, std::string("promo") + tongue.ending, 600, 400, [&](Canvas& c) {
        // The scene is laid out on 960 by 640 and shrunk: 960 times 0.625 is 600 and 640 times
        // 0.625 is 400. The words and the frame stand outside the block and count in the picture's
        // own units.
        c.at(0, 0, 0.625, 0.625, 0, [&] {
            racecourse(c, lights::evening, 380);
            rail(c, 420, 5, 84, 26);
            // Drawn after the rail and before the chestnut, so that the rail stays behind both
            // horses and the larger chestnut lies on top where they meet.
            racehorse(c, 40, 350, 0.9, coats::grey, {plum, gold, gold, 2}, 1, "9");
            racehorse(c, 420, 320, 1.15, coats::chestnut, {red, white, gold, 0}, 0, "1");
        });
        metalWords(c, "KESTROVA", 60, 18, 480, 84, 68, gold, Language::english, Font::serif);
        // Only this line and the ending of the picture's name change from tongue to tongue.
        words(c, tongue.news, 60, 98, 480, 44, 32, white, tongue.language);
        c.box(2, 2, 596, 396).line(gold, 4);
    });
}

const Family promo{"promo", [](Output& out) {
                       for (const Tongue& tongue : tongues) drawPromo(out, tongue);
                   }};

}  // namespace
}  // namespace art
