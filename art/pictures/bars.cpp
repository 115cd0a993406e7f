// Top bars, title bars and the bottom bar that frame every screen. The wells stand where the game writes its numbers.
#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

// Paints the bars back to front: a dark gradient, a pale gloss over the upper part, golden edges,
// then wells and icons. Bars that share a build come from small tables, whose rows give the name,
// the width and the places of icon and well, and one loop paints them all. Wells and icons are
// placed in the picture's own units, so a changed width or slot has to be checked against its
// neighbours.
void drawBars(Output& out) {
    draw(out, "PT_bar_top", 880, 46, [](Canvas& c) {
        c.box(0, 0, 880, 42).fill(rgb(0x1d4258), rgb(0x08161f));
        c.box(0, 0, 880, 15).fill(white.with(0.14), white.with(0.02));
        c.box(0, 40.5, 880, 2).fill(lighter(gold, 0.35), darker(bronze, 0.15));
        c.box(0, 42.5, 880, 3.5).fill(rgb(0x08161f, 0.95), rgb(0x08161f, 0.75));  // closes the gap to a table
        well(c, -6, 5, 61, 32);
        well(c, 59, 5, 31, 32);
        well(c, 142, 5, 254, 32);
        well(c, 690, 5, 59, 32);
        well(c, 784, 5, 85, 32);
        icon(c, "diamond", 673, 21, 30);
        icon(c, "coin", 767, 21, 29);
    });
    draw(out, "PT_bar_bottom", 960, 68, [](Canvas& c) {
        c.box(0, 2, 960, 66).fill(rgb(0x1b3d50), rgb(0x061119)).inside([&] {
            for (int i = -1; i < 28; ++i) {
                // Slanted stripes 18 wide, one every 36. The one at -36 reaches from -14 to 4 at
                // the top, and without it the left corner would stay bare.
                c.at(i * 36, 0, 1, 1, 0, [&] { c.path("M22 0 L40 0 L18 70 L0 70 Z").fill(white.with(0.03)); });
            }
        });
        // Comes after the stripes, so that they do not run across the golden edge.
        c.box(0, 1, 960, 2.5).fill(lighter(gold, 0.4), darker(bronze, 0.1));
        c.box(0, 3.5, 960, 14).fill(white.with(0.14), white.with(0));
    });
    draw(out, "PT_Header", 812, 44, [](Canvas& c) {
        c.box(0, 0, 812, 44).fill(ink);  // its lower edge closes the gap to a table
        c.box(0, 0, 812, 40).fill(lighter(turf, 0.08), darker(pine, 0.35)).inside([&] {
            for (int i = -1; i < 24; ++i) {
                c.at(i * 36, 0, 1, 1, 0, [&] { c.path("M18 0 L36 0 L24 40 L6 40 Z").fill(white.with(0.04)); });
            }
        });
        c.box(0, 0, 812, 16).fill(white.with(0.18), white.with(0.03));
        c.box(0, 0, 812, 1.4).fill(lighter(gold, 0.45));
        c.box(0, 38, 812, 2).fill(gold, darker(bronze, 0.2));
    });

    struct Tag {
        const char* name;
        double wide;
        const char* icon;
        // `slot` is the well's left edge and `room` its width. Together they must stay below
        // `wide`: 53 + 104 = 157 of 165.
        double slot, room;  // of the number
    };
    for (Tag tag : {Tag{"PT_number_horse_tag", 165, "ranch", 53, 104},
                    {"PT_number_horse_tag_race", 121, "horse", 47, 71},
                    {"PT_number_horse_tag_mating", 165, "mating", 53, 104},
                    {"PT_tag_engry", 125, "bolt", 27, 92}}) {
        draw(out, tag.name, tag.wide, 44, [&](Canvas& c) {
            c.box(0, 0, tag.wide, 40).fill(rgb(0x1d4258), rgb(0x08161f));
            c.box(0, 0, tag.wide, 14).fill(white.with(0.14), white.with(0.02));
            well(c, tag.slot, 5, tag.room, 32);
            // Only the tag with its slot at 27 gets the smaller icon, as 36 would not fit beside
            // the well.
            double size = tag.slot < 30 ? 30 : 36;
            // Centres the icon in the space before the well, but lets it stick out by no more than
            // 1 on the left. Slot 53 gives 26.5; slot 27 gives 14 instead of 13.5, so an icon of
            // 30 begins at -1.
            icon(c, tag.icon, std::max(size / 2 - 1, tag.slot / 2), 20, size);
        });
    }
    draw(out, "PT_info_tag_weather", 125, 38, [](Canvas& c) { well(c, 0, 3, 122, 32); });  // stays empty at times

    // The jockey mode's bars: dark with a golden lower edge, hanging from the top of the screen
    struct Panel {
        const char* name;
        double wide;
        const char* icon;
        double iconX, iconY, iconSize;
        double slot, room;  // of the number
    };
    for (Panel panel : {Panel{"ZTP_top_bar_1", 205, "heart", 28, 20.5, 44, 57, 140},
                        {"ZTP_top_bar_2", 190, "diamond", 27, 20, 36, 50, 134},
                        {"ZTP_top_bar_3", 200, "ranch", 30, 20, 36, 58, 134}}) {
        draw(out, panel.name, panel.wide, 44, [&](Canvas& c) {
            constexpr Colour tone = rgb(0x123042);
            // Starts at -12, so that the rounded upper corners lie above the picture and the bar
            // seems to hang. It ends at 41 of 44, which leaves room for the shadow.
            c.box(2, -12, panel.wide - 4, 53, 9).shadow(0, 1.2, 1.4, 0.5).fill(lighter(gold, 0.3), darker(bronze, 0.1));
            // Smaller than the golden box beneath, of which a rim shows: 1.3 at the sides and 1.6
            // below.
            c.box(3.3, -12, panel.wide - 6.6, 51.4, 8).fill(lighter(tone, 0.2), darker(tone, 0.45));
            c.box(3.3, 0, panel.wide - 6.6, 15.84).fill(white.with(0.13), white.with(0.02));
            well(c, panel.slot, 5, panel.room, 31);
            icon(c, panel.icon, panel.iconX, panel.iconY, panel.iconSize);
        });
    }
    draw(out, "ZTP_race_card_top_bar_1", 129, 40, [](Canvas& c) {
        c.box(0, 0, 128, 38, 9).shadow(0, 1, 1, 0.4).fill(lighter(gold, 0.3), darker(bronze, 0.1));
        // Inset by 1.4 on all sides, so the golden box remains as an even rim.
        c.box(1.4, 1.4, 125.2, 35.2, 8).fill(lighter(plum, 0.15), darker(plum, 0.5)).gloss(0.14);
        well(c, 6, 5, 117, 28);
    });
    draw(out, "ZTP_race_card_top_bar_2", 258, 40, [](Canvas& c) {
        c.box(0, 0, 257, 38, 9).shadow(0, 1, 1, 0.4).fill(lighter(gold, 0.3), darker(bronze, 0.1));
        c.box(1.4, 1.4, 254.2, 35.2, 8).fill(rgb(0x2a5468), rgb(0x0a1a24)).gloss(0.12);
        well(c, 47, 5, 108, 28);
        well(c, 201, 5, 51, 28);
        // Both icons fit between the wells: this one covers 10 to 42 before the well at 47, the
        // heart 164 to 196 between 155 and 201.
        icon(c, "diamond", 26, 19, 32);
        icon(c, "heart", 180, 19.5, 32);
    });
}

// The name selects this family on the command line and also becomes the name of its pack.
const Family bars{"bars", drawBars};

}  // namespace
}  // namespace art
