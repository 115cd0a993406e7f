// Chat, mail, gifts, clubs and the player's profile.
#include <string>

#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

// The chat room's bars and backdrop come first, then two sizes of flag for each of 31 rooms, both
// made by one painter.
void drawChat(Output& out) {
    draw(out, "CH_title_bar", 810, 40, [](Canvas& c) {
        heading(c, 0, 0, 810, 40, label);
        closeMark(c, 786, 19, 17);
    });
    draw(out, "CH_chat_room_bg", 810, 450, [](Canvas& c) {
        c.box(0, 0, 810, 450).fill(rgb(0xe9f1e6, 0.97), rgb(0xc6d8cf, 0.97));
        for (int row = 0; row < 6; ++row) {
            for (int i = 0; i < 10; ++i) {
                // Odd rows move right by 41, half the step of 82, so the horseshoes stand in the
                // gaps of the row above. The last one of an odd row has its origin at 819, past
                // the picture's edge at 810, and is partly lost there.
                c.at(40 + i * 82 + row % 2 * 41, 34 + row * 76, 0.8, 0.8, -15,
                     [&] { c.path("M15 7 C5 20 9 40 24 40 C39 40 43 20 33 7").line(rgb(0x2f7d48, 0.07), 7); });
            }
        }
    });
    draw(out, "CH_chat_room_bar", 810, 38, [](Canvas& c) {
        heading(c, 0, 0, 208, 38, label);
        c.box(208, 0, 602, 38).fill(rgb(0x0a171d), rgb(0x1b313b));
    });
    // The game tints this bubble and stretches it to its text, so it is white with a soft edge.
    draw(out, "CH_say_box_300x100_color_1", 300, 100,
         [](Canvas& c) { c.box(2, 2, 296, 95, 12).shadow(0, 1, 1.5, 0.25).fill(white).line(rgb(0x9aa8a2), 1); });

    // Flags of the chat rooms: a globe for the first, racing colours for the others.
    for (int room = 0; room <= 30; ++room) {
        static const Colour tones[] = {red, white, blue, gold, turf, plum, orange, rgb(0x18b0a8), ink, rose};
        // The ground repeats after ten rooms, and room / 10 shifts the mark so that its colour
        // differs between the tens. Rooms 1, 11 and 21 all have a white ground, but their marks
        // take tones 7, 8 and 9.
        Colour ground = tones[room % 10], mark = tones[(room * 3 + 4 + room / 10) % 10];
        // Mark and ground come out alike for rooms 3, 8, 22 and 27, where the mark would vanish.
        // White is tone 1 and none of these four has it as its ground, so the mark shows.
        if (room % 10 == (room * 3 + 4 + room / 10) % 10) mark = white;
        // One painter serves both sizes, so everything follows from the width and height. At 77 x
        // 56 the cloth starts at 9.53 and is 65.47 x 44.8, which leaves 2 free at the right.
        auto flag = [&](Canvas& c, double wide, double high) {
            double pole = wide * 0.09;
            c.box(pole, 1, 2.6, high - 2, 1.3).line(ink, 1.4).fill(silver);
            const double left = pole + 2.6, across = wide - left - 2, down = high * 0.8;
            // The cloth is drawn in a field of 60 x 40 and scaled to its place. The two scales
            // differ, about 0.92 and 0.72 for the small flag, so round marks become oval there.
            c.at(left, 2, across / 60, down / 40, 0, [&] {
                c.path("M0 0 C16 -5 30 6 60 0 L60 40 C30 46 16 35 0 40 Z")
                    .line(ink, 2.6)
                    .fill(lighter(ground, 0.1), darker(ground, 0.15))
                    .inside([&] {
                        // This leaves the inner painter alone; the light on the cloth and the
                        // globe still follow for room 0.
                        if (room == 0) return;
                        // Six marks against ten grounds repeat together after 30 rooms, so no two
                        // of the rooms 1 to 30 share both. The shapes run past the 60 x 40 field
                        // because the cloth's edge is wavy, and inside() keeps them to it.
                        switch (room % 6) {
                            case 0:
                                c.box(0, 13, 60, 14).fill(mark);
                                break;
                            case 1:
                                c.path("M0 -8 L60 34 L60 50 L-4 6 Z").fill(mark);
                                break;
                            case 2:
                                c.circle(30, 20, 11).fill(mark);
                                break;
                            case 3:
                                c.box(23, -8, 14, 60).fill(mark);
                                break;
                            case 4:
                                c.path("M0 -6 L26 20 L0 46 Z").fill(mark);
                                break;
                            default:
                                c.star(30, 20, 13).fill(mark);
                                break;
                        }
                    });
                // The light follows the same wave as the cloth's upper edge and comes after the
                // mark, so that it lies over both.
                c.path("M0 0 C16 -5 30 6 60 0 L60 14 C30 20 16 9 0 14 Z").fill(white.with(0.2));
            });
            // Drawn outside the scaled field, or the globe would be stretched with the cloth.
            if (room == 0) icon(c, "globe", left + across / 2, 2 + down / 2, down * 0.8);
        };
        draw(out, "LN_" + std::to_string(room), 77, 56, [&](Canvas& c) { flag(c, 77, 56); });
        draw(out, "LN_S" + std::to_string(room), 66, 36, [&](Canvas& c) { flag(c, 66, 36); });
    }
}

const Family chat{"chat", drawChat};

void drawMail(Output& out) {
    // Two tabs without words: letters of players at the left, of the game at the right.
    auto tab = [](Canvas& c, bool fromPlayers, double x, double y) {
        icon(c, "mail", x - 24, y, 38);
        icon(c, fromPlayers ? "friends" : "megaphone", x + 24, y, 40);
    };
    draw(out, "LC_receive_box_btn_bg", 810, 60, [&](Canvas& c) {
        c.box(0, 0, 810, 60, 10).fill(rgb(0x1b3d50), rgb(0x061119)).rim(0.35, 1);
        for (int i = 0; i < 2; ++i) {
            // The wells start at 4 and 409 and end at 401 and 806. Their middles, 202.5 and 607.5,
            // are where the icons go, at half strength.
            well(c, 4 + i * 405, 4, 397, 50, 8, 0.45);
            c.layer(0.5, [&] { tab(c, i == 0, 202.5 + i * 405, 30); });
        }
    });
    for (bool players : {true, false}) {
        // The numbers run against the order on the strip: 2 is the left tab, with the players'
        // letters, and 1 the right. Both are as wide as a well.
        draw(out, players ? "LC_receive_box_btn_2" : "LC_receive_box_btn_1", 397, 53, [&](Canvas& c) {
            plate(c, 0, 0, 397, 53, turf);
            tab(c, players, 198.5, 25.5);
        });
    }
    draw(out, "ML_ContentBar", 812, 86, [](Canvas& c) {
        c.box(0.5, 0.5, 811, 84, 8).inside([&] {
            glass(c, 0, 0, 44, 85, rgb(0x156b41), 0.95);
            glass(c, 44, 0, 96, 85, rgb(0x1d4f8f), 0.95);
            glass(c, 140, 0, 672, 85, value, 0.93);
        });
        // This outlines the box whose inside was just filled, and comes after the fields so that
        // they do not cover it.
        c.line(lighter(gold, 0.2).with(0.7), 1.2);
    });
    static const char* const pictures[] = {"mail", "coins", "diamond", "bolt", "carrot", "saddle", "ticket", "gift"};
    // The index becomes part of the picture's name, so a new icon belongs at the end of the list;
    // in the middle it would renumber those after it. The count of 8 has to grow with the list.
    for (int i = 0; i < 8; ++i) {
        draw(out, "ML_box_pic_" + std::to_string(i), 84, 65, [&](Canvas& c) { icon(c, pictures[i], 42, 32, 60); });
    }
    draw(out, "ML_new", 48, 26, [](Canvas& c) {
        c.box(1, 1, 45, 22, 7).shadow(0, 1, 1, 0.4).line(white, 1.8).fill(rgb(0xf2444a), rgb(0xa3121f));
        words(c, "NEW", 3, 0, 41, 24, 15);
    });
    draw(out, "GF_btn_get_light", 70, 64, [](Canvas& c) {
        // The green stroke of 3 lies on the dark one of 5, which leaves a dark edge of 1 on either
        // side.
        c.circle(35, 31, 27).line(ink, 5).line(rgb(0x6ce08a), 3).fill(rgb(0x04121a, 0.5));
        icon(c, "yes", 35, 31, 40);
    });
}

const Family letters{"mail", drawMail};

void drawClubAndProfile(Output& out) {
    draw(out, "UG_chat_room_bar", 810, 60, [](Canvas& c) {
        c.box(0.5, 0.5, 809, 58, 9).fill(lighter(gold, 0.3), darker(bronze, 0.1));
        c.box(2, 2, 806, 55, 8).fill(lighter(label, 0.1), darker(label, 0.3));
        well(c, 14, 8, 700, 43, 8, 0.95);
    });
    draw(out, "UG_chat_room_bg", 810, 59, [](Canvas& c) { glass(c, 0, 0, 810, 58, value, 0.9); });
    for (bool ticked : {false, true}) {
        draw(out, ticked ? "UG_btn_white_frame_tick" : "UG_btn_white_frame", 78, 53, [&](Canvas& c) {
            c.box(18, 5, 42, 42, 8).line(ink, 3).fill(white, rgb(0xcfd8de)).rim(0.4, 1.2);
            // The tick is added to an unchanged frame, so the box does not move when the two
            // pictures are exchanged. Its dark stroke is wider by 3 and gives it an outline.
            if (ticked) c.path("M27 26 L36 36 L53 14").line(ink, 9).line(lighter(turf, 0.15), 6);
        });
    }
    draw(out, "UR_use_data_bar", 400, 48, [](Canvas& c) {
        c.box(0, 0, 400, 47, 7).inside([&] {
            heading(c, 0, 0, 146, 47, label);
            glass(c, 146, 0, 254, 47, value, 0.93);
        });
    });
    draw(out, "UR_use_data_box_bottom", 836, 145, [](Canvas& c) {
        c.box(0, 0, 836, 144, 10).inside([&] {
            heading(c, 0, 0, 836, 52, label);
            // Head and rows fill the height exactly: 52 + 2 * 46 = 144. Across, the label of 156,
            // eight fields of 75 and a last one of 80 make 836.
            for (int row = 0; row < 2; ++row) {
                heading(c, 0, 52 + row * 46, 156, 46, label);
                for (int i = 0; i < 9; ++i)
                    glass(c, 156 + i * 75.0, 52 + row * 46, i < 8 ? 75 : 80, 46, row ? rgb(0x1c3846) : value, 0.94);
            }
        });
        c.line(lighter(gold, 0.2), 1.4);
        // The head shows grade 1 twice, told apart by the last argument, then grades 2 and 3.
        // Columns 4 to 7 get the places 1 to 4, and the last column gets place 0.
        for (int i = 0; i < 9; ++i) {
            double middle = 196 + i * 75;
            if (i == 0) gradeBadge(c, middle - 24, 9, 48, 33, 1, true);
            if (i > 0 && i < 4) gradeBadge(c, middle - 24, 9, 48, 33, i, false);
            if (i >= 4) placeBadge(c, middle - 18, 7, 36, i < 8 ? i - 3 : 0);
        }
    });
    draw(out, "UR_cup_shelf", 738, 22, [](Canvas& c) {
        // The shadow comes before the board, which covers its upper end; the rest fades out below,
        // down to 20.
        c.box(6, 10, 726, 10).fill(ink.with(0.22), ink.with(0));
        c.box(1, 1, 736, 10, 3).line(darker(leather, 0.5), 1).fill(lighter(dirt, 0.2), leather).gloss(0.15);
        c.box(3, 1, 732, 1.4).fill(lighter(gold, 0.4));
    });
    draw(out, "UR_free_row", 752, 60,
         [](Canvas& c) { c.box(2, 4, 748, 53, 8).fill(leather.with(0.07)).line(leather.with(0.22), 1); });
    draw(out, "UR_clothes_bar", 217, 48, [](Canvas& c) {
        c.box(0.5, 0.5, 216, 46, 10).fill(lighter(gold, 0.3), darker(bronze, 0.1));
        c.box(2, 2, 213, 43, 8).fill(rgb(0x285a74), rgb(0x0c2230)).gloss(0.1);
        well(c, 104, 6, 62, 35, 7);
    });
    // Neither light nor dark, so that white silks and black ones both stand out.
    draw(out, "UR_clothes_backdrop", 256, 256, [](Canvas& c) {
        c.box(0, 0, 256, 256).fill(rgb(0x4f7482), rgb(0x86a5ab));
        // Twenty faint circles, of radius 130 down to 35, add up to a soft glow: at the rim one
        // layer of 0.014 counts, in the middle all twenty, together about a quarter white.
        for (int radius = 130; radius > 30; radius -= 5) c.circle(128, 120, radius).fill(white.with(0.014));
        c.box(0, 226, 256, 30).fill(rgb(0x3c5a63), rgb(0x263d46));
        c.ellipse(128, 240, 66, 7).fill(ink.with(0.35));
    });
    // The shirt shows through: 256 x 256 at (20, 4)
    draw(out, "UR_clothes_bg_cover", 296, 264, [](Canvas& c) {
        c.box(0, 0, 296, 264, 16).fill(lighter(gold, 0.4), darker(bronze, 0.2)).rim(0.5, 1.4);
        c.box(3, 3, 290, 258, 13).fill(lighter(pine, 0.2), darker(pine, 0.35));
        // The hole comes after the two fills, since it has to go through both. It runs from 6 to
        // 258, so the frame covers 2 of the shirt at the top and at the bottom; at the sides the
        // two match.
        c.box(20, 6, 256, 252, 8).cut();
        // Both strokes follow the edge of the hole, the last shape set, not that of the outer
        // frame.
        c.line(ink, 2.4).line(gold, 1.2);
    });
}

const Family club{"club_and_profile", drawClubAndProfile};

}  // namespace
}  // namespace art
