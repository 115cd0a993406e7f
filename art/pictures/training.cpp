// Training menu, training help and the panel of the horse's equipment.
#include <string>

#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

void drawTraining(Output& out) {
    // Menu rows: a field for the icon, one for the name, one for the price or the stock.
    struct Row {
        // Added to a common beginning to make the picture's name.
        const char* ending;
        Colour face;
    };
    // The first entry names its type, so that the compiler can tell what the plain braces after it
    // are.
    for (Row row : {Row{"red", rgb(0xa52431)},
                    {"blue", rgb(0x24589c)},
                    {"gold", rgb(0xa87414)},
                    {"special_2", rgb(0x6a3f9c)},
                    {"grey", rgb(0x454f56)},
                    {"gold_grey", rgb(0x5c5540)}}) {
        // The std::string is needed for the sum, since two bare character pointers cannot be
        // added. The lambda refers to the loop's own copy of the row, which lives for this pass
        // alone.
        draw(out, std::string("MA_table_btn_") + row.ending, 324, 54, [&](Canvas& c) {
            // The name has no well of its own: it stands on the bare plate between 50, where the
            // icon's well ends, and 250, where the last one begins.
            plate(c, 0, 0, 324, 54, row.face, 9);
            well(c, 6, 5, 44, 42, 7, 0.45);
            well(c, 250, 9, 63, 34, 7, 0.6);
        });
    }
    for (bool open : {true, false}) {
        draw(out, open ? "MA_table_btn_special" : "MA_table_btn_special_grey", 324, 54, [&](Canvas& c) {
            // The same faces as special_2 and grey above, but with one long well. It ends at 313
            // like the price well of the other rows, so the right edges line up.
            plate(c, 0, 0, 324, 54, open ? rgb(0x6a3f9c) : rgb(0x454f56), 9);
            well(c, 132, 9, 181, 34, 7, 0.6);
        });
    }
    draw(out, "BR_bar_w154_h120_black", 154, 120, [](Canvas& c) { glass(c, 0, 0, 154, 120, value); });
    draw(out, "TB_btn_gold_icon_big", 144, 76, [](Canvas& c) {
        plate(c, 0, 0, 144, 76, rgb(0xa87414), 13);
        c.box(5, 40, 134, 26, 0).fill(rgb(0x2c1a02, 0.35));
    });

    // Help: a table 942 wide of an icon, a name and seven effects
    draw(out, "MA_help_title", 942, 38, [](Canvas& c) {
        heading(c, 0, 0, 942, 38, turf);
        closeMark(c, 916, 18, 16);
    });
    draw(out, "MA_help_bottom", 942, 38, [](Canvas& c) { heading(c, 0, 0, 942, 38); });
    draw(out, "MA_help_line", 942, 6, [](Canvas& c) { c.box(0, 0, 942, 6).fill(gold, darker(bronze, 0.3)); });
    struct Cell {
        const char* ending;
        double wide;
        bool head;
    };
    // The widths have to add up to the table: 54 for the icon, 160 for the name and seven times
    // 104 for the effects make 942. The long cell is 728, which is those seven effects in one.
    for (Cell cell : {Cell{"heading_icon", 54, true},
                      {"heading_name", 160, true},
                      {"heading", 104, true},
                      {"icon", 54, false},
                      {"name", 160, false},
                      {"cell", 104, false},
                      {"long", 728, false}}) {
        // Headings are 42 high and the other cells 44, and the heights given to heading and glass
        // below must agree with this.
        draw(out, std::string("MA_help_") + cell.ending, cell.wide, cell.head ? 42 : 44, [&](Canvas& c) {
            if (cell.head) {
                heading(c, 0, 0, cell.wide, 42);
            } else {
                // The ending is compared as a string_view because == on two character pointers
                // would compare addresses, not letters.
                glass(c, 0, 0, cell.wide, 44, std::string_view(cell.ending) == "name" ? rgb(0x156b41) : value, 0.94);
            }
        });
    }
    draw(out, "MA_help_good", 44, 30, [](Canvas& c) { icon(c, "yes", 22, 14.5, 27); });
}

void drawEquipment(Output& out) {
    // The two panes meet at 50 and together fill the width of 324.
    draw(out, "IT_table_bar", 324, 76, [](Canvas& c) {
        glass(c, 0, 0, 50, 76, rgb(0x1d4f8f));
        glass(c, 50, 0, 274, 76, value);
    });
    struct Upgrade {
        const char* name;
        double wide, high;
        Colour face;
    };
    for (Upgrade button : {Upgrade{"IT_btn_upgrade", 117, 66, turf},
                           {"IT_btn_upgrade_dark", 117, 66, rgb(0x454f56)},
                           {"IT_btn_upgrade_small", 90, 53, turf}}) {
        draw(out, button.name, button.wide, button.high,
             [&](Canvas& c) { plate(c, 0, 0, button.wide, button.high, button.face, 11); });
    }
    // Two tabs under the panel: equipment and its colours
    auto tab = [](Canvas& c, int which, double x, double y) {
        // Tab 0 is the saddle; any other number gives the three dots of paint. x and y are the
        // middle of the mark in both cases.
        if (which == 0) {
            icon(c, "saddle", x, y, 38);
            return;
        }
        static const Colour paints[] = {red, gold, blue};
        for (int i = 0; i < 3; ++i) {
            // The dots are 20 apart with a radius of 10.5, so each one slightly overlaps the one
            // before it.
            c.circle(x - 20 + i * 20, y, 10.5)
                .line(ink, 3)
                .fill(lighter(paints[i], 0.3), darker(paints[i], 0.15))
                .rim(0.5, 1.2);
        }
    };
    draw(out, "IT_table_bottom_bar", 324, 62, [&](Canvas& c) {
        c.box(0, 0, 324, 62).fill(rgb(0x1b3d50), rgb(0x061119));
        c.box(0, 0, 324, 1.6).fill(lighter(gold, 0.3));
        // The wells run from 5 to 156 and from 168 to 319, which leaves 5 free at either end.
        // Their middles are at 80.5 and 243.5, where the marks go.
        for (int i = 0; i < 2; ++i) {
            well(c, 5 + i * 163, 5, 151, 50, 8, 0.5);
            // The marks are faint here and at full strength on the buttons below, though the same
            // lambda draws both.
            c.layer(0.75, [&] { tab(c, i, 80.5 + i * 163, 30); });
        }
    });
    for (int i = 0; i < 2; ++i) {
        // The name counts from 1, while tab counts from 0: button 1 carries the saddle.
        draw(out, "IT_table_btn_" + std::to_string(i + 1), 153, 53, [&](Canvas& c) {
            plate(c, 0, 0, 153, 53, turf);
            // Half of the button's width of 153, and a little above half of its height.
            tab(c, i, 76.5, 25.5);
        });
    }
    draw(out, "IT_table_color_bg", 324, 424, [](Canvas& c) {
        c.box(0, 0, 324, 424).fill(value.with(0.95));
        // Three columns of 108 fill the 324. The icon is drawn after its well, so that it lies on
        // top of the well's upper corner.
        for (int i = 0; i < 3; ++i) {
            well(c, 6 + i * 108, 14, 95, 343, 8, 0.5);
            icon(c, i == 0 ? "bridle" : "blinkers", 17 + i * 108, 18, 30);  // what the column dyes
        }
    });
    draw(out, "IT_table_color_selected", 44, 40, [](Canvas& c) {
        // The frame keeps 3 free on all sides, which leaves room for the halo of 2.4.
        c.box(3, 3, 38, 34, 6).halo(rgb(0xffe45e, 0.8), 2.4).line(white, 2);
        icon(c, "yes", 33, 29, 17);
    });
}

const Family training{"training", drawTraining};
const Family equipment{"equipment", drawEquipment};

}  // namespace
}  // namespace art
