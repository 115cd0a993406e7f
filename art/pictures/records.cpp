// Records, race lists, shop and settings.
#include <string>

#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

// This function has internal linkage, so it is reached through the Family object below it. A
// picture added here needs no further entry in this file.
void drawRecords(Output& out) {
    struct Entry {
        const char* name;
        Colour colour;
        int stages = 0;  // each has a line of its own
    };
    // One element has to name Entry so that the type of the braced list can be deduced; the others
    // may then be bare braces. The first three leave out the stages and so keep the default 0.
    for (Entry entry : {Entry{"RD_GI_grand_prix_box", rgb(0x8a2a30)},
                        {"RD_GI_grand_prix_box_blue", rgb(0x1d4f8f)},
                        {"RD_GI_grand_prix_box_green", rgb(0x156b41)},
                        {"RD_diamond_competition_box", rgb(0x5c3a8a), 3}}) {
        // The painter holds the loop's entry by reference, so it has to run before draw returns.
        draw(out, entry.name, 809, 88, [&](Canvas& c) {
            // The inner glass starts 1.5 further in on each side, and what stays uncovered of this
            // box is the golden rim.
            c.box(0.5, 0.5, 808, 86, 9).fill(lighter(gold, 0.35), darker(bronze, 0.15));
            c.box(2, 2, 805, 83, 8).inside([&] {
                glass(c, 2, 2, 805, 83, entry.colour, 1);
                // Six slanted stripes, 46 apart. The last starts at 790 and reaches 834, and each
                // runs down to 90, while the glass ends at 807 and 85; that is why they are drawn
                // within inside().
                for (int i = 0; i < 6; ++i)
                    c.at(560 + i * 46, 0, 1, 1, 0,
                         [&] { c.path("M24 0 L44 0 L14 90 L-6 90 Z").fill(white.with(0.05)); });
                // The lines start at 4.5, 31.5 and 58.5 and are 25 high, so the third ends at
                // 83.5. Three is the limit: a fourth would start at 85.5, below the glass.
                for (int i = 0; i < entry.stages; ++i) c.box(392, 4.5 + i * 27, 298, 25, 4).fill(rgb(0x04121a, 0.45));
            });
        });
    }
    draw(out, "RD_GI_grand_prix_btn", 42, 42, [](Canvas& c) { plate(c, 0, 0, 42, 42, rgb(0xa87414)); });
    // The fields follow one another without a gap and fill the width: 157 + 131 + 113 + 172 + 114
    // + 124 = 811. A changed width moves every field to its right, and the two icons have to stay
    // in theirs.
    draw(out, "RD_all_win_box", 811, 60, [](Canvas& c) {
        heading(c, 0, 0, 157, 60, label);
        glass(c, 157, 0, 131, 60, value);
        glass(c, 288, 0, 113, 60, value);
        heading(c, 401, 0, 172, 60, label);
        glass(c, 573, 0, 114, 60, value);
        glass(c, 687, 0, 124, 60, value);
        icon(c, "coin", 175, 29, 28);
        icon(c, "diamond", 308, 29, 28);
    });
    draw(out, "RD_all_win_bar_middle", 6, 60, [](Canvas& c) { c.box(0, 0, 6, 60).fill(gold, darker(bronze, 0.3)); });
    draw(out, "RD_bar_golden", 810, 42, [](Canvas& c) {
        c.box(0.5, 0.5, 809, 40, 8)
            .fill(ink)
            .box(1.5, 1.5, 807, 38, 7)
            .fill(darker(gold, 0.25), darker(bronze, 0.45))
            .gloss(0.12)
            .rim(0.6, 1.2);
        icon(c, "cup", 30, 20.5, 32);
        icon(c, "cup", 780, 20.5, 32);
    });
    draw(out, "RD_bar_new_tag", 52, 28, [](Canvas& c) {
        // The right edge is notched to x = 42. The field of the word ends at 41 and so keeps clear
        // of the notch.
        c.path("M1.5 1.5 L49 1.5 L42 13 L49 24.5 L1.5 24.5 Z").line(gold, 2.4).fill(rgb(0xf2444a), rgb(0xa3121f));
        words(c, "NEW", 4, 0, 37, 26, 15);
    });
    draw(out, "RD_type_jackpot_102x60", 102, 44, [](Canvas& c) {
        icon(c, "coins", 26, 22, 40);
        icon(c, "cup", 76, 22, 40);
        // Drawn last, since it spans 41 to 61 and overlaps both neighbours, which end at 46 and
        // begin at 56.
        icon(c, "star", 51, 20, 20);
    });
    draw(out, "RC_icon_win_tag_w52", 52, 60, [](Canvas& c) {
        // The origin moves to the middle of the star, so star and word turn together by the same
        // 14 degrees.
        c.at(26, 29, 1, 1, -14, [&] {
            c.star(0, 0, 25, 12, 0.84).line(ink, 2.4).fill(lighter(gold, 0.45), darker(gold, 0.25)).rim(0.6, 1.2);
            words(c, "WIN", -19, -15, 38, 30, 17);
        });
    });

    // The box that offers another try after a lost race, drawn at (38, 61)
    draw(out, "RR_result_continue_box_big", 880, 470, [](Canvas& c) {
        dialog(c, 52, false);
        metalWords(c, "LEVEL", 334, 2, 128, 48, 32, gold);
        c.box(178, 54, 528, 42, 10).fill(darker(pine, 0.3), pine).rim(0.3, 1);
        closeMark(c, 844, 27, 20);
    });
    draw(out, "RR_result_continue_box", 386, 280, [](Canvas& c) {
        c.box(0.5, 0.5, 385, 278, 12).fill(lighter(gold, 0.3), darker(bronze, 0.1));
        c.box(2, 2, 382, 275, 10).fill(rgb(0x1d4b62), rgb(0x0a1d28));
        c.box(8, 188, 370, 84, 8).fill(rgb(0x04121a, 0.4));
        // The four styles lie on the way to the finish: the further left, the further to the front.
        c.path("M26 225 L370 225").line(white.with(0.3), 3);
        // The flag marks the finish at the left end and comes after the line, whose first stretch
        // it covers.
        icon(c, "flag", 23, 222, 26);
    });
    for (bool chosen : {true, false}) {
        draw(out, chosen ? "RR_result_continue_style_btn" : "RR_result_continue_style_btn_dark", 59, 60,
             [&](Canvas& c) { plate(c, 0, 0, 59, 60, chosen ? turf : rgb(0x3d4a53), 14); });
    }
    // The pictures on these buttons: a field of four that runs to the left, and the horse's place in it.
    for (int style = 1; style <= 4; ++style) {
        draw(out, "RR_style_place_" + std::to_string(style), 59, 60, [&](Canvas& c) {
            // One wide place of 22 and three of 8 make 46; with 6.5 on either side that fills the
            // 59 of the button, whichever place is chosen. For style 3 the middles are 10.5, 18.5,
            // 33.5 and 48.5.
            double left = 6.5;
            for (int place = 1; place <= 4; ++place) {
                const double wide = place == style ? 22 : 8, x = left + wide / 2;
                left += wide;
                if (place != style) {
                    c.circle(x, 28.5, 2.6).line(ink, 2).fill(white);
                    continue;
                }
                c.circle(x, 28.5, 9.6).line(ink, 2.4).fill(lighter(gold, 0.45), orange).rim(0.6, 1);
                // The arrow head has its tip at -5, so it points left, the way the field runs.
                c.at(x, 28.5, 1, 1, 0, [&] { c.path("M3.6 -5 L-5 0 L3.6 5 Z").fill(rgb(0x5a2c08)); });
            }
        });
    }
    // The frame is 61 x 60 with at least 13 left free around it, room for the halo of 9. This
    // makes the picture 28 wider than the 59 of the button it surrounds.
    draw(out, "RR_result_continue_style_btn_light", 87, 87,
         [](Canvas& c) { c.box(13, 13, 61, 60, 16).halo(rgb(0xffe45e, 0.85), 9).line(white, 2.4); });
}

const Family records{"records", drawRecords};

void drawShopAndSettings(Output& out) {
    draw(out, "NSP_shop_top_bar", 772, 53, [](Canvas& c) {
        c.box(0, 0, 772, 53).fill(rgb(0x285a74), rgb(0x0c2230));
        c.box(0, 0, 772, 18).fill(white.with(0.14), white.with(0.02));
        // The gold edge takes up the last two rows, 51 to 53; a change of the bar's height has to
        // move it along.
        c.box(0, 51, 772, 2).fill(gold);
    });
    draw(out, "NSP_shop_icon_vip", 55, 29, [](Canvas& c) {
        c.box(1, 1, 53, 26, 8).line(ink, 1.4).fill(lighter(gold, 0.5), darker(gold, 0.25)).gloss(0.2);
        c.textIn("VIP", 5, 0, 45, 28, 21).fill(rgb(0x6a1d2a), rgb(0x3a0c14));
    });
    draw(out, "NSP_x2", 48, 50, [](Canvas& c) {
        c.star(24, 24, 23, 12, 0.8).line(ink, 2.2).fill(rgb(0xff6a5a), rgb(0xb0141e)).rim(0.5, 1.2);
        words(c, "x2", 5, 6, 38, 34, 25, rgb(0xffe27a));
    });
    draw(out, "ST_setting_btn", 396, 60, [](Canvas& c) { plate(c, 0, 0, 396, 60, rgb(0x2c5f7a), 12); });
    draw(out, "ST_setting_btn_box", 100, 42, [](Canvas& c) { well(c, 0, 0, 100, 41, 12, 0.95); });
    // The ending completes the picture's name, as in ST_btn_on, and the text is what stands on the
    // knob. The two are set apart because the name is in small letters.
    struct Knob {
        const char* ending;
        const char* text;
        Colour colour;
    };
    for (Knob knob :
         {Knob{"on", "ON", turf}, {"off", "OFF", rgb(0x66727a)}, {"hd", "HD", turf}, {"sd", "SD", rgb(0x24589c)}}) {
        draw(out, std::string("ST_btn_") + knob.ending, 48, 38, [&](Canvas& c) {
            c.box(1, 1, 46, 35, 10)
                .line(ink, 1.6)
                .fill(lighter(knob.colour, 0.3), darker(knob.colour, 0.25))
                .gloss(0.18)
                .rim(0.5, 1.2);
            words(c, knob.text, 4, 0, 40, 37, 19);
        });
    }
}

const Family shop{"shop_and_settings", drawShopAndSettings};

}  // namespace
}  // namespace art
