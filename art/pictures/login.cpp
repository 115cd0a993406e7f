// The login scene's buttons, the boxes shown while the game loads or talks to the server, and the stamps with words in
// the player's language.
#include <string>

#include "kit/parts.h"
#include "kit/racehorse.h"

namespace art {
namespace {

using namespace paint;

// The endings of pictures that exist once for each language; the Japanese texts use the English ones.
struct Tongue {
    const char* ending;
    Language language;
};
// The order matters: the text arrays below are read with the same index, so they have to list
// traditional, simplified and English too, and the loops count to 3.
constexpr Tongue tongues[] = {
    {"_Chi", Language::traditional}, {"_Sim", Language::simplified}, {"_Eng", Language::english}};

void drawLogin(Output& out) {
    struct Choice {
        const char* ending;
        const char* text;
        Language language;
        Colour face;
    };
    for (Choice choice : {Choice{"eng", "English", Language::english, rgb(0x24589c)},
                          {"trad", "繁體中文", Language::traditional, turf},
                          {"sim", "简体中文", Language::simplified, rgb(0xa9252f)},
                          {"jpn", "日本語", Language::japanese, rgb(0x6a3f9c)}}) {
        draw(out, std::string("LG_select_language_") + choice.ending, 396, 52, [&](Canvas& c) {
            plate(c, 0, 0, 396, 52, choice.face);
            // The language goes along with the text because Chinese and Japanese share character
            // codes whose shapes differ between them.
            words(c, choice.text, 60, 0, 276, 49, 29, white, choice.language);
            icon(c, "horseshoe", 38, 24.5, 30);
            icon(c, "right", 360, 24.5, 24);
        });
    }
    draw(out, "CLS_btn_login_with_FB", 313, 53, [](Canvas& c) {
        plate(c, 0, 0, 313, 53, rgb(0x24589c));
        icon(c, "friends", 42, 25.5, 40);
        words(c, "Facebook", 74, 0, 180, 50, 28);
        icon(c, "door", 276, 25.5, 34);
    });
    draw(out, "FB_Photo", 56, 56, [](Canvas& c) {
        c.box(0, 0, 56, 56).fill(rgb(0x8fb8d8), rgb(0x44708f));
        c.at(28, 30, 1.12, 1.12, 0, [&] { icon(c, "person", 0, 0, 48); });
    });

    // Talking to the server: a horse gallops in a golden ring.
    for (int frame = 0; frame < 4; ++frame) {
        draw(out, "CB_connecting_" + std::to_string(frame + 1), 162, 155, [&](Canvas& c) {
            c.circle(81, 76, 73).shadow(0, 2, 3, 0.5).fill(ink);
            c.circle(81, 76, 71.5).fill(lighter(gold, 0.5), darker(bronze, 0.2)).rim(0.6, 1.4);
            c.circle(81, 76, 64).fill(rgb(0x5fb4e8), rgb(0xcdeefc)).inside([&] {
                c.box(0, 102, 162, 60).fill(lighter(turf, 0.25), turf);
                // The posts stand 44 apart and move 11 to the left per frame, so the fourth step
                // brings each to its neighbour's place and the gallop repeats without a jump.
                for (int i = 0; i < 5; ++i) c.box(i * 44 - 20 - frame * 11, 92, 4, 13, 1).fill(white);
                c.box(0, 90, 162, 3).fill(white);
                // A round glow squeezed to 0.12 of its height becomes the flat shadow under the
                // horse.
                c.at(84, 122, 1, 0.12, 0,
                     [&] { c.circle(0, 0, 52).glow(0, 0, 52, rgb(0x06280f, 0.7), rgb(0x06280f, 0)); });
                racehorse(c, 26, 44, 0.3, coats::bay, {red, white, gold, 0}, frame, "1");
            });
            c.line(ink, 1.6);
        });
    }
    for (int i = 0; i < 3; ++i) {
        static const char* const texts[] = {"連線中...", "连线中...", "Connecting..."};
        draw(out, std::string("LC_connecting") + tongues[i].ending, 222, 44,
             [&](Canvas& c) { metalWords(c, texts[i], 2, 0, 218, 42, 30, gold, tongues[i].language); });
    }

    // Loading a scene: six lamps round a horse's head light up one after the other.
    for (int frame = 0; frame < 6; ++frame) {
        draw(out, "LD_loading_" + std::to_string(frame + 1), 150, 148, [&](Canvas& c) {
            c.circle(75, 73, 71).shadow(0, 1.5, 2, 0.5).fill(ink);
            c.circle(75, 73, 69.5).fill(lighter(gold, 0.5), darker(bronze, 0.2)).rim(0.6, 1.2);
            c.circle(75, 73, 65).fill(lighter(pine, 0.15), darker(pine, 0.45));
            for (int lamp = 0; lamp < 6; ++lamp) {
                // `age` is how many frames ago the lamp was lit. Adding 6 keeps the remainder from
                // going negative: in frame 0, lamp 5 gets 1 and still shines at 0.6 from the round
                // before.
                int age = (frame - lamp + 6) % 6;
                double light = age == 0 ? 1 : age == 1 ? 0.6 : age == 2 ? 0.3 : 0;
                // Turning the canvas by 60 degrees per lamp lets each be drawn at the same place,
                // 53 above the middle.
                c.at(75, 73, 1, 1, lamp * 60.0, [&] {
                    // The glow goes beneath the lamp, and dark lamps get none.
                    if (light > 0) c.circle(0, -53, 16).glow(0, -53, 16, rgb(0xffe27a, 0.8 * light), rgb(0xffe27a, 0));
                    c.circle(0, -53, 7)
                        .line(ink, 2)
                        .fill(mix(rgb(0x24483a), rgb(0xfff0a8), light), mix(rgb(0x10281e), rgb(0xffb92c), light))
                        .rim(0.5, 1);
                });
            }
            icon(c, "horse", 76, 74, 66);
        });
    }
}

const Family login{"login", drawLogin};

void drawStamps(Output& out) {
    // A stamp on a horse's name: 1 racing, 2 entered, 3 about to start, 4 has run all its Zuva races.
    struct Stamp {
        const char* name;
        // In the order of `tongues`.
        const char* texts[3];
        double wide, high;
        Colour colour;
    };
    const Stamp all[] = {
        {"LC_memu_stamp_1", {"出賽中", "出赛中", "RACING"}, 109, 44, rgb(0xff5a4a)},
        {"LC_memu_stamp_2", {"已報名", "已报名", "ENTERED"}, 109, 44, rgb(0x6ce08a)},
        {"LC_memu_stamp_3", {"即將開跑", "即将开跑", "READY"}, 109, 44, rgb(0xffd23c)},
        {"LC_memu_stamp_4", {"已跑滿", "已跑满", "DONE"}, 115, 42, rgb(0xff8a5a)},
        {"LC_table_2_recommend_tag", {"推薦", "推荐", "TIP"}, 62, 32, rgb(0xffd23c)},
    };
    for (const Stamp& stamp : all) {
        for (int i = 0; i < 3; ++i) {
            auto paintIt = [&](Canvas& c) {
                // The origin moves to the middle of the picture so that the stamp tilts round its
                // own centre; that is why the boxes start at minus half their size.
                c.at(stamp.wide / 2, stamp.high / 2, 1, 1, -4, [&] {
                    // The margin leaves room for the tilt. A picture of 109 by 44 holds a stamp of
                    // 101 by 34, whose corners reach about 20.5 above and below the middle, within
                    // the 22 there are.
                    double wide = stamp.wide - 8, high = stamp.high - 10;
                    c.box(-wide / 2, -high / 2, wide, high, 7).shadow(0, 1, 1, 0.4).fill(rgb(0x0a1418, 0.82));
                    c.box(-wide / 2 + 1.6, -high / 2 + 1.6, wide - 3.2, high - 3.2, 6).line(stamp.colour, 2.2);
                    // The letters' size follows the stamp's height, about 22 for a height of 34,
                    // and 6 units stay free at either side to keep the text off the coloured line.
                    c.textIn(stamp.texts[i], -wide / 2 + 6, -high / 2 - 0.5, wide - 12, high, high * 0.66, Font::sans,
                             tongues[i].language)
                        .fill(lighter(stamp.colour, 0.4), stamp.colour);
                });
            };
            // Each stamp comes out once for every language, with the ending taken from the same
            // entry as the text's language.
            draw(out, std::string(stamp.name) + tongues[i].ending, stamp.wide, stamp.high, paintIt);
        }
    }
    for (int i = 0; i < 3; ++i) {
        static const char* const texts[] = {"最後400米", "最后400米", "LAST 400m"};
        draw(out, std::string("LC_btn_last_400m") + tongues[i].ending, 160, 60, [&](Canvas& c) {
            plate(c, 0, 0, 160, 60, turf);
            icon(c, "flag", 30, 29, 32);
            // The words start at 50, right of the flag, which is centred on 30.
            words(c, texts[i], 50, 0, 102, 57, 23, white, tongues[i].language);
        });
    }
}

const Family stamps{"stamps", drawStamps};

}  // namespace
}  // namespace art
