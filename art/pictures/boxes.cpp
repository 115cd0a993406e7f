// Dialog boxes, input bars and the frames of the larger panels.
#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

void drawBoxes(Output& out) {
    // This sign hangs at the lower edge of a list or text that goes on below. It is flat, because it is no button.
    draw(out, "PT_more_below", 44, 13, [](Canvas& c) {
        c.path("M1 -1 C10 -1 8 12 22 12 C36 12 34 -1 43 -1 Z").line(ink.with(0.8), 1.6).fill(lighter(gold, 0.3), gold);
        c.path("M16 2.5 L22 8 L28 2.5").line(ink, 2.6);
    });
    draw(out, "BX_box1", 784, 490, [](Canvas& c) { dialog(c, 50); });
    draw(out, "BX_box2", 492, 232, [](Canvas& c) { dialog(c, 50); });
    draw(out, "BX_box3", 662, 430, [](Canvas& c) { dialog(c, 50); });
    draw(out, "BX_Box4", 356, 340, [](Canvas& c) { dialog(c, 48); });
    draw(out, "BX_input_bar", 476, 52, [](Canvas& c) {
        c.box(9, 1, 458, 49, 9).shadow(0, 1, 1, 0.4).fill(lighter(gold, 0.35), darker(bronze, 0.15));
        c.box(10.5, 2.5, 455, 46, 8).inside([&] {
            heading(c, 0, 0, 174, 52);
            c.box(174, 0, 302, 52).fill(rgb(0x0a171d), rgb(0x1b313b));
            c.box(174, 0, 302, 5).fill(rgb(0, 0.5), rgb(0, 0));
        });
    });
    draw(out, "MD_msg_box_bar", 642, 4, [](Canvas& c) { c.box(12, 1, 618, 1.5).fill(white.with(0.4)); });
    // One colour would fit into a single pixel. But the picture is stretched over the screen, and its outermost pixels
    // may blend with their neighbours, so it is larger.
    drawPixels(out, "PT_Dark_BG", 96, 64, [](Canvas& c) { c.box(0, 0, 96, 64).fill(rgb(0x02080b, 0.68)); });
}

const Family boxes{"boxes", drawBoxes};

}  // namespace
}  // namespace art
