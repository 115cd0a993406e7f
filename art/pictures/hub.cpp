// The jockey mode's hub: the map with its ten level spots, and the panels over it.
#include <cmath>
#include <string>
#include <vector>

#include "kit/parts.h"
#include "kit/racehorse.h"
#include "kit/scatter.h"

namespace art {
namespace {

using namespace paint;

// The middle of each level spot, on the map picture; a riding track runs through all of them.
constexpr const char* track = "K 107 50 284 50 458 30 621 72 715 195 621 317 458 362 284 342 107 340 47 195";

// Points at even distances along the track.
std::vector<Canvas::Joint> trackPoints(Canvas& c, double step) {
    std::vector<Canvas::Joint> points;
    c.path(track);
    cairo_path_t* flat = cairo_copy_path_flat(c.pen);
    double x = 0, y = 0, left = 0;
    for (int i = 0; i < flat->num_data; i += flat->data[i].header.length) {
        if (flat->data[i].header.type == CAIRO_PATH_CLOSE_PATH) break;
        double nextX = flat->data[i + 1].point.x, nextY = flat->data[i + 1].point.y;
        if (flat->data[i].header.type == CAIRO_PATH_LINE_TO) {
            double length = std::hypot(nextX - x, nextY - y);
            for (; left < length; left += step)
                points.push_back({x + (nextX - x) * left / length, y + (nextY - y) * left / length, nextX - x});
            left -= length;
        }
        x = nextX, y = nextY;
    }
    cairo_path_destroy(flat);
    return points;
}

void tree(Canvas& c, double x, double y, double size) {
    c.ellipse(x + size * 0.25, y + size * 0.55, size * 1.05, size * 0.42).fill(rgb(0x0c3a1c, 0.4));
    for (auto [dx, dy, share] : {std::tuple{-0.45, 0.1, 0.62}, {0.45, 0.14, 0.6}, {0.0, -0.3, 0.72}}) {
        double radius = size * share;
        c.circle(x + dx * size, y + dy * size, radius)
            .line(rgb(0x0f4426, 0.8), 1.4)
            .glow(x + dx * size - radius * 0.4, y + dy * size - radius * 0.5, radius * 1.7, rgb(0x8fdc62),
                  rgb(0x1f7a3c));
    }
}

void drawMap(Output& out) {
    draw(out, "ZVM_menu_bg1", 834, 462, [](Canvas& c) {
        c.box(2, 2, 830, 456, 26).shadow(0, 2, 2, 0.5).fill(ink);
        c.box(4, 4, 826, 452, 24).fill(lighter(gold, 0.45), darker(bronze, 0.2)).rim(0.6, 1.4);
        c.box(8, 8, 818, 444, 21).fill(lighter(pine, 0.22), darker(pine, 0.35)).rim(0.4, 1.2).inside([&] {
            for (double x = -460; x < 834; x += 30)
                c.at(x, 0, 1, 1, 0, [&] { c.path("M0 0 L15 0 L475 462 L460 462 Z").fill(white.with(0.035)); });
        });
        c.box(30, 30, 774, 402, 8).fill(darker(bronze, 0.3), lighter(gold, 0.3));
        c.box(33, 33, 768, 396, 6).fill(ink);
    });

    Canvas base(762, 390);
    Scatter pick(42);
    base.box(0, 0, 762, 390).fill(rgb(0x7ccf5c), rgb(0x4fa848));
    for (int i = 0; i < 18; ++i)
        base.at(i * 46 - 40, 0, 1, 1, 0, [&] { base.path("M23 0 L46 0 L6 390 L-17 390 Z").fill(white.with(0.06)); });
    // Infield: a lake with a fountain, flower beds, paths
    base.path("K 300 268 360 246 430 262 470 292 430 318 350 322 300 300")
        .line(rgb(0xf0e2b0), 7)
        .fill(rgb(0x6fd0f2), rgb(0x2a86c4))
        .inside([&] {
            base.path("M300 280 C340 270 380 290 420 278 M330 306 C370 296 410 312 450 300").line(white.with(0.5), 2);
        });
    base.path("M120 262 C200 250 250 250 300 276 M470 292 C520 290 560 280 600 250").line(rgb(0xe8d6a0), 9);
    for (int i = 0; i < 26; ++i) {
        base.circle(pick(120, 300), pick(268, 300), 2.6).fill(mix(rose, gold, pick(0, 1)));
        base.circle(pick(510, 600), pick(284, 306), 2.6).fill(mix(red, white, pick(0, 1)));
    }
    base.path(track)
        .line(rgb(0x1c5a2a, 0.5), 62)
        .line(white, 55)
        .line(rgb(0xc9d6d0), 52)
        .line(rgb(0xb98a54), 50)
        .line(rgb(0xcf9f66), 40);
    base.line(rgb(0xe2b882, 0.8), 1.6);
    for (auto [x, y, size] :
         {std::tuple{18.0, 26.0, 17.0}, {200.0, 14.0, 13.0},  {372.0, 8.0, 12.0},   {548.0, 16.0, 15.0},
          {738.0, 40.0, 19.0},          {716.0, 92.0, 14.0},  {742.0, 306.0, 18.0}, {700.0, 362.0, 16.0},
          {548.0, 372.0, 13.0},         {376.0, 380.0, 12.0}, {196.0, 376.0, 14.0}, {20.0, 356.0, 18.0},
          {16.0, 98.0, 13.0},           {14.0, 286.0, 14.0},  {440.0, 104.0, 12.0}, {620.0, 160.0, 14.0},
          {636.0, 236.0, 13.0},         {130.0, 288.0, 12.0}, {236.0, 292.0, 11.0}, {500.0, 96.0, 11.0}}) {
        tree(base, x, y, size);
    }
    // A team of horses laps the course; every frame they stand a sixth of their distance farther on.
    constexpr int frames = 6, team = 7;
    std::vector<Canvas::Joint> points = trackPoints(base, 2);
    for (int frame = 0; frame < frames; ++frame) {
        Canvas c(762, 390);
        c.stamp(base);
        double distance = double(points.size()) / team;
        for (int i = 0; i < team; ++i) {
            static const Colour silks[] = {red, blue, gold, plum, white, orange, turf};
            const Canvas::Joint& at = points[std::size_t((i + frame / double(frames)) * distance) % points.size()];
            double way = at.radius < 0 ? -0.12 : 0.12;
            c.ellipse(at.x, at.y + 13, 22, 4).fill(rgb(0x3a2410, 0.45));
            c.at(at.x - 200 * way, at.y - 18, way, 0.12, 0, [&] {
                racehorse(c, 0, 0, 1, i % 2 ? coats::chestnut : coats::bay, {silks[i], white, silks[(i + 1) % 7], i},
                          frame, "");
            });
        }
        for (int drop = 0; drop < 9; ++drop) {  // the fountain
            double angle = drop * 0.7 + frame, reach = 4 + (drop * 5 + frame * 3) % 16;
            c.circle(386 + std::cos(angle) * reach, 280 - (16 - reach) - std::abs(std::sin(angle)) * 6, 2)
                .fill(white.with(0.9));
        }
        out.picture("ZVM_menu_bg" + std::to_string(frame + 2), c.image(), 2);
    }
}

const Family map{"map", drawMap};

// A round picture of the course in a golden ring, 107 wide.
void spot(Canvas& c, Colour skyTop, Colour skyLow, Colour ground, bool night) {
    c.circle(53.5, 52.5, 51).shadow(0, 1.6, 1.6, 0.5).fill(ink);
    c.circle(53.5, 52.5, 49.6).fill(lighter(gold, 0.5), darker(bronze, 0.2)).rim(0.6, 1.4);
    c.circle(53.5, 52.5, 43).fill(skyTop, skyLow).inside([&] {
        if (night) {
            for (auto [x, y] : {std::pair{28.0, 24.0}, {44.0, 16.0}, {64.0, 22.0}, {82.0, 34.0}})
                c.star(x, y, 2.2, 4, 0.3).fill(white);
            c.circle(74, 24, 7).fill(rgb(0xfff2c0));
        } else {
            c.circle(76, 26, 24).glow(76, 26, 24, white.with(0.9), white.with(0));
        }
        c.path("K 5 58 26 44 46 52 68 40 104 56 104 110 5 110").fill(darker(ground, 0.25));
        c.path("M0 62 C30 52 78 52 107 62 L107 107 L0 107 Z").fill(lighter(ground, 0.25), darker(ground, 0.15));
        for (int i = -3; i < 4; ++i)
            c.at(53.5 + i * 12, 56, 1, 1, 0, [&] {
                cairo_new_path(c.pen);
                cairo_move_to(c.pen, 0, 0);
                cairo_line_to(c.pen, 6, 0);
                cairo_line_to(c.pen, 6 + i * 14 + 8, 56);
                cairo_line_to(c.pen, i * 14, 56);
                cairo_close_path(c.pen);
                c.fill(white.with(0.1));
            });
        c.path("M0 66 C30 57 78 57 107 66").line(white, 2.6);
        for (double x : {14.0, 34.0, 54.0, 74.0, 94.0}) c.box(x, 60, 2, 12).fill(white);
    });
    c.line(ink, 1.6);
    c.ellipse(42, 24, 30, 13).fill(white.with(0.2), white.with(0));
}

void drawSpots(Output& out) {
    draw(out, "ZVM_race_spot_grass", 107, 107,
         [](Canvas& c) { spot(c, rgb(0x3f9be0), rgb(0xcdeffc), rgb(0x46ab48), false); });
    draw(out, "ZVM_race_spot_grass_night", 107, 107,
         [](Canvas& c) { spot(c, rgb(0x0d1540), rgb(0x4a5aa0), rgb(0x23784a), true); });
    draw(out, "ZVM_race_spot_mud", 107, 107,
         [](Canvas& c) { spot(c, rgb(0xe8963c), rgb(0xfce3b4), rgb(0xb57840), false); });
    draw(out, "ZVM_race_spot_dark", 107, 107,
         [](Canvas& c) { spot(c, rgb(0x4a565e), rgb(0x8a969c), rgb(0x56625e), false); });
    draw(out, "ZVM_race_spot_rain", 107, 107, [](Canvas& c) {
        c.circle(53.5, 52.5, 43).fill(rgb(0x2c4a66, 0.45), rgb(0x2c4a66, 0.15)).inside([&] {
            Scatter pick(9);
            for (int i = 0; i < 44; ++i)
                c.at(pick(8, 100), pick(6, 96), 1, 1, 0, [&] { c.path("M3 0 L0 9").line(rgb(0xd8efff, 0.85), 1.5); });
        });
    });
    draw(out, "ZVM_race_spot_light", 111, 111,
         [](Canvas& c) { c.circle(55.5, 54.5, 47).halo(rgb(0xffe45e, 0.85), 7).line(white, 3); });
    draw(out, "ZVM_race_spot_dark_lock", 41, 48, [](Canvas& c) { icon(c, "lock", 20.5, 23, 42); });
    for (int stars = 1; stars <= 12; ++stars) {
        draw(out, "ZVM_race_frame_light_" + std::to_string(stars), 117, 117, [&](Canvas& c) {
            c.circle(58.5, 57.5, 49).line(rgb(0xffd23c, 0.9), 3);
            for (int i = 0; i < 12; ++i) {
                double angle = i * 3.14159265 / 6 - 3.14159265 / 2;
                double x = 58.5 + std::cos(angle) * 48.5, y = 57.5 + std::sin(angle) * 48.5;
                if (i < stars) {
                    starMark(c, x, y, 9.6, rgb(0xffd23c));
                } else {
                    c.circle(x, y, 3).line(ink, 1.4).fill(rgb(0x6a5a2c));
                }
            }
        });
    }

    // The way to the stable: a horse looks out of its barn and steps forward.
    for (int frame = 1; frame <= 3; ++frame) {
        draw(out, "ZVM_btn_Stable_Pasture_Season_" + std::to_string(frame), 326, 145, [&](Canvas& c) {
            c.ellipse(163, 132, 156, 12).fill(rgb(0x0c3a1c, 0.45));
            tree(c, 36, 96, 24);
            tree(c, 294, 98, 22);
            c.box(64, 52, 198, 80).line(ink, 3.4).fill(lighter(red, 0.08), darker(red, 0.35));
            for (double x = 74; x < 262; x += 12) c.box(x, 52, 1.2, 80).fill(rgb(0x3a060a, 0.4));
            c.path("M52 58 L86 22 L163 4 L240 22 L274 58 L262 58 L232 32 L163 15 L94 32 L64 58 Z")
                .line(ink, 3.4)
                .fill(white, rgb(0xc4ced4));
            c.path("M64 58 L94 32 L163 15 L232 32 L262 58 Z").line(ink, 2).fill(lighter(red, 0.16), darker(red, 0.2));
            icon(c, "horseshoe", 163, 37, 24);
            for (double x : {74.0, 216.0}) {
                c.box(x, 72, 36, 34, 3).line(ink, 2.6).fill(white, rgb(0xc4ced4));
                c.box(x + 4, 76, 28, 26, 1).fill(rgb(0x3a2a1e), rgb(0x140d08));
                c.box(x + 16.5, 76, 3, 26).fill(white);
            }
            c.box(122, 66, 82, 68, 3).line(ink, 3).fill(white, rgb(0xc4ced4));
            c.box(128, 72, 70, 62).fill(rgb(0x3a2a1e), rgb(0x0e0906));
            c.box(104, 40, 118, 95).inside([&] {
                double size = 58 + frame * 9;
                icon(c, "horse", 164 - frame * 4, 112 - size * 0.14, size);
            });
            c.box(122, 112, 40 - frame * 4, 22).line(ink, 2.6).fill(lighter(leather, 0.2), leather);
            c.box(164 + frame * 4, 112, 40 - frame * 4, 22).line(ink, 2.6).fill(lighter(leather, 0.2), leather);
            c.path(
                 "M4 118 L62 118 M4 130 L62 130 M264 118 L322 118 M264 130 L322 130 M12 110 L12 140 M50 110 L50 "
                 "140 M276 110 L276 140 M314 110 L314 140")
                .line(ink, 6.4)
                .line(white, 3.4);
        });
    }
    draw(out, "ZVM_btn_Stable_Pasture_Season_title", 312, 46, [](Canvas& c) {
        c.path("M4 12 L34 8 L34 40 L4 44 L14 28 Z M308 12 L278 8 L278 40 L308 44 L298 28 Z")
            .line(ink, 2.6)
            .fill(darker(turf, 0.3), darker(turf, 0.55));
        c.box(24, 3, 264, 37, 6).shadow(0, 1, 1.4, 0.5).line(ink, 3).fill(lighter(gold, 0.4), bronze);
        c.box(26.5, 5.5, 259, 32, 4).fill(lighter(turf, 0.08), darker(turf, 0.45)).gloss(0.14);
    });
    draw(out, "ZVM_btn_riding_guideline", 160, 145, [](Canvas& c) {
        c.circle(80, 58, 55).shadow(0, 2, 2, 0.5).fill(ink);
        c.circle(80, 58, 53.4).fill(lighter(gold, 0.5), darker(bronze, 0.2)).rim(0.6, 1.4);
        c.circle(80, 58, 47).fill(rgb(0x5fb4e8), rgb(0x2f8f52)).inside([&] {
            racehorse(c, 31, 30, 0.245, coats::chestnut, {blue, gold, white, 1}, 0, "5");
        });
        c.line(ink, 1.6);
        c.box(2, 101, 156, 36, 8).shadow(0, 1, 1.4, 0.5).line(ink, 2).fill(lighter(gold, 0.4), bronze);
        c.box(4, 103, 152, 32, 6).fill(lighter(plum, 0.08), darker(plum, 0.45)).gloss(0.14);
    });
}

const Family spots{"spots", drawSpots};

void drawHubPanels(Output& out) {
    // Level detail, drawn at (293, 61): the level number stands at the right of the word in the band.
    draw(out, "ZVM_race_info_box", 580, 470, [&](Canvas& c) {
        dialog(c, 52, false);
        metalWords(c, "LEVEL", 176, 2, 128, 48, 32, gold);
        c.box(30, 54, 520, 42, 10).fill(darker(pine, 0.3), pine).rim(0.3, 1);
        closeMark(c, 546, 27, 20);
    });
    draw(out, "ZVM_race_info_box_bar_1", 528, 43,
         [&](Canvas& c) { c.box(0, 0, 528, 42, 7).inside([&] { glass(c, 0, 0, 528, 42, value, 0.96); }); });
    draw(out, "ZVM_race_info_box_bar_2", 258, 43, [&](Canvas& c) {
        c.box(0, 0, 258, 42, 7).inside([&] {
            heading(c, 0, 0, 126, 42, label);
            glass(c, 126, 0, 132, 42, value, 0.96);
        });
    });
    draw(out, "ZVM_race_info_box_bar", 258, 43,
         [&](Canvas& c) { c.box(0, 0, 258, 42, 7).inside([&] { glass(c, 0, 0, 258, 42, value, 0.96); }); });
    draw(out, "ZVM_race_info_box_bar_3", 528, 86, [&](Canvas& c) {
        c.box(0, 0, 528, 85, 7).inside([&] {
            heading(c, 0, 0, 126, 85, label);
            glass(c, 126, 0, 402, 43, value, 0.96);
            glass(c, 126, 43, 402, 42, value, 0.96);
        });
    });
    for (bool grass : {true, false}) {
        draw(out, grass ? "ZVM_race_info_box_grass" : "ZVM_race_info_box_mud", 45, 43, [&](Canvas& c) {
            Colour ground = grass ? rgb(0x46ab48) : rgb(0xb57840);
            c.box(3, 5, 39, 32, 7).line(ink, 2.4).fill(rgb(0x8fd0f4), white).inside([&] {
                c.path("M0 22 C14 16 30 16 45 22 L45 43 L0 43 Z").fill(lighter(ground, 0.2), darker(ground, 0.2));
                c.path("M0 25 C14 19 30 19 45 25").line(white, 1.8);
            });
            c.line(lighter(gold, 0.3), 1.4);
        });
    }

    // Friends: head, row and foot of a paper scroll
    auto paper = [](Canvas& c, double top, double high) {
        c.box(0, top, 284, high).fill(darker(bronze, 0.1));
        c.box(2, top, 280, high).fill(rgb(0xf4e9d0));
    };
    draw(out, "ZVM_fb_box_1", 284, 23, [](Canvas& c) {
        c.box(0, 1, 284, 44, 12).fill(lighter(gold, 0.4), bronze);
        c.box(2, 3, 280, 44, 10).fill(lighter(pine, 0.25), darker(pine, 0.2)).rim(0.4, 1);
    });
    draw(out, "ZVM_fb_box_2", 284, 115, [&](Canvas& c) {
        paper(c, 0, 115);
        c.box(6, 4, 272, 107, 9).fill(white.with(0.8), rgb(0xe4d6b2)).rim(0.3, 1);
        c.box(11, 75, 262, 33, 6).fill(rgb(0x8a6a32, 0.16));
    });
    draw(out, "ZVM_fb_box_3", 284, 65, [&](Canvas& c) {
        c.box(0, -20, 284, 84, 12).fill(bronze, darker(bronze, 0.3));
        c.box(2, -20, 280, 82, 10).fill(lighter(pine, 0.15), darker(pine, 0.35));
        c.box(2, 0, 280, 2).fill(gold);
    });
    draw(out, "ZVM_fb_box_photo_btn_delete", 46, 46, [](Canvas& c) { closeMark(c, 23, 22, 20); });
    draw(out, "ZVM_fb_box_photo", 65, 59, [](Canvas& c) { c.box(2, 1, 61, 56, 6).line(ink, 1.5).fill(white, silver); });
    draw(out, "ZVM_fb_box_photo_bar", 190, 58,
         [](Canvas& c) { c.box(0, 0, 190, 57, 8).fill(rgb(0x16303c, 0.95), rgb(0x081319, 0.95)).rim(0.35, 1); });
    draw(out, "ZVM_fb_box_photo_frame", 65, 59, [](Canvas& c) {
        c.box(1, 0.5, 63, 57.5, 6).fill(lighter(gold, 0.45), darker(bronze, 0.2)).rim(0.6, 1);
        c.box(5, 2.5, 55, 54, 3).cut();
        c.line(ink.with(0.7), 1);
    });

    // Hearts and next ten levels
    draw(out, "PT_no_live_heart", 160, 145, [](Canvas& c) {
        c.ellipse(80, 136, 54, 7).fill(rgb(0x3a2a10, 0.3));
        icon(c, "heart", 80, 70, 138);
    });
    draw(out, "PT_no_live_time_bar", 203, 54, [](Canvas& c) {
        c.box(1, 1, 201, 50, 12).shadow(0, 1, 1, 0.4).fill(lighter(gold, 0.3), bronze);
        well(c, 4, 4, 195, 44, 10, 0.9);
    });
    for (bool big : {false, true}) {
        double high = big ? 110 : 72;
        draw(out, big ? "PT_no_live_box_bar_blank_big" : "PT_no_live_box_bar", 384, high, [&](Canvas& c) {
            c.box(1, 1, 382, high - 4, 12).shadow(0, 1, 1, 0.4).fill(lighter(gold, 0.3), bronze);
            c.box(2.6, 2.6, 378.8, high - 7.2, 10).fill(rgb(0x285a74), rgb(0x0c2230)).gloss(0.1);
            if (big) {
                for (double x : {127.0, 250.0}) c.box(x, 10, 1.4, high - 22).fill(white.with(0.25));
            }
        });
    }
    draw(out, "PT_no_live_box_bar_heart", 62, 48, [](Canvas& c) { icon(c, "heart", 31, 23, 50); });

    // Level up
    draw(out, "LEV_level_up_box_bg", 423, 378, [](Canvas& c) {
        c.box(2, 60, 419, 314, 22).shadow(0, 2, 2, 0.5).fill(ink);
        c.box(4, 62, 415, 309, 20).fill(lighter(gold, 0.45), darker(bronze, 0.2)).rim(0.6, 1.4);
        c.box(9, 67, 405, 299, 16).fill(lighter(plum, 0.05), darker(plum, 0.55));
        c.path("M14 64 L64 52 L64 98 L14 112 L30 88 Z M409 64 L359 52 L359 98 L409 112 L393 88 Z")
            .line(ink, 3)
            .fill(darker(red, 0.3), darker(red, 0.5));
        c.path("M44 34 C150 18 273 18 379 34 L379 86 C273 70 150 70 44 86 Z")
            .line(ink, 6)
            .line(lighter(gold, 0.4), 3.4)
            .fill(lighter(red, 0.1), darker(red, 0.35))
            .gloss(0.14);
        metalWords(c, "LEVEL UP", 64, 14, 295, 74, 48, gold);
        for (int i = -1; i < 2; ++i) starMark(c, 211.5 + i * 52, i ? 330 : 324, i ? 18 : 24, rgb(0xffd23c));
    });
    for (int frame = 0; frame < 5; ++frame) {
        draw(out, "LEV_level_up_box_" + std::to_string(frame + 1), 403, 206, [&](Canvas& c) {
            c.box(4, 4, 395, 198, 14).fill(rgb(0x2a1a52), rgb(0x5a3a94)).inside([&] {
                for (int burst = 0; burst < 5; ++burst) {  // fireworks, each at another moment
                    static const Colour tones[] = {rgb(0xff6a5a), gold, sky, rgb(0x8be26b), rose};
                    double age = (frame + burst * 2) % 5 / 4.0, x = 45 + burst * 78, y = 44 + burst * 37 % 58;
                    for (int ray = 0; ray < 12; ++ray) {
                        double angle = ray * 0.5236, reach = 8 + age * 34;
                        c.circle(x + std::cos(angle) * reach, y + std::sin(angle) * reach, 3.4 - age * 1.8)
                            .fill(lighter(tones[burst], 0.3).with(1 - age * 0.7));
                    }
                }
                c.box(0, 160, 403, 50).fill(rgb(0x2f8f52), rgb(0x1c5a36));
                c.box(0, 158, 403, 3).fill(white.with(0.8));
            });
            c.line(lighter(gold, 0.3), 2);
            c.path("M182 84 L206 84 L206 70 L232 98 L206 126 L206 112 L182 112 Z")
                .line(ink, 4)
                .fill(lighter(gold, 0.5), orange)
                .rim(0.6, 1.6);
        });
    }
    draw(out, "LEV_level_up_light", 190, 190, [](Canvas& c) {
        for (int i = 0; i < 12; ++i) {
            c.at(95, 95, 1, 1, i * 30.0,
                 [&] { c.path("M0 0 L-11 -92 L11 -92 Z").glow(0, 0, 92, rgb(0xfff2a8, 0.95), rgb(0xffd23c, 0)); });
        }
    });
    draw(out, "LEV_level_up_spot", 96, 116, [](Canvas& c) {
        c.path("M48 3 L90 18 C92 66 78 96 48 112 C18 96 4 66 6 18 Z")
            .shadow(0, 1.6, 2, 0.5)
            .line(ink, 3)
            .fill(lighter(gold, 0.5), darker(bronze, 0.1))
            .rim(0.6, 1.4);
        c.path("M48 11 L82 24 C84 64 72 89 48 103 C24 89 12 64 14 24 Z")
            .fill(lighter(turf, 0.1), darker(turf, 0.5))
            .gloss(0.16);
    });

    // The offer of two online levels: a stadium over a box
    draw(out, "ZVM_arena_box", 746, 556, [](Canvas& c) {
        c.box(2, 40, 742, 512, 20).shadow(0, 2, 2, 0.5).fill(ink);
        c.box(4, 42, 738, 507, 18).fill(lighter(gold, 0.45), darker(bronze, 0.2)).rim(0.6, 1.4);
        c.box(8, 46, 730, 499, 15).inside([&] {
            c.box(0, 0, 746, 556).fill(rgb(0xf8f0dd), rgb(0xdccfae));
            c.box(0, 40, 746, 108).fill(rgb(0x16245a), rgb(0x6a5aa8));
            for (double x : {90.0, 250.0, 500.0, 660.0})
                c.at(x, 40, 1, 1, x < 370 ? 18 : -18,
                     [&] { c.path("M-6 0 L6 0 L46 130 L-46 130 Z").fill(white.with(0.2), white.with(0)); });
            c.path("M0 122 C180 84 566 84 746 122 L746 150 L0 150 Z").fill(rgb(0x2f8f52), rgb(0x1c5a36));
            c.box(8, 104, 730, 43).fill(rgb(0x0a1a24, 0.72));
            c.box(8, 146, 730, 3).fill(gold, darker(bronze, 0.2));
            c.box(14, 158, 718, 188, 10).line(rgb(0x8a6a32, 0.5), 1.2);
            c.box(14, 354, 718, 184, 10).line(rgb(0x8a6a32, 0.5), 1.2);
        });
        icon(c, "stadium", 373, 52, 104);
        icon(c, "crossed", 210, 76, 46);
        icon(c, "globe", 536, 76, 46);
        closeMark(c, 712, 74, 20);
    });
}

const Family panels{"hub_panels", drawHubPanels};

}  // namespace
}  // namespace art
