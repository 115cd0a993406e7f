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

// The riding track on the map. It runs through these points, which are the middles of the ten level spots.
constexpr const char* track = "K 107 50 284 50 458 30 621 72 715 195 621 317 458 362 284 342 107 340 47 195";

// Points at even distances along the track. Where their `radius` is above 0, the track runs to the right.
std::vector<Canvas::Joint> trackPoints(Canvas& c, double step) {
    std::vector<Canvas::Joint> points;
    // Only the outline is built here, with no line or fill, so the call leaves nothing on the
    // picture but does replace the canvas's current shape.
    c.path(track);
    // Cairo turns the curves into short straight pieces, so plain lengths and shares along a line
    // are enough below. The copy belongs to this function and has to be freed after the loop.
    cairo_path_t* flat = cairo_copy_path_flat(c.pen);
    // `left` is how far into the coming piece the next point lies. It is carried from piece to
    // piece, so the spacing doesn't start anew at each joint.
    double x = 0, y = 0, left = 0;
    // Cairo's array mixes headers with the points that belong to them. A header's length counts
    // itself and its points, so adding it lands on the next header.
    for (int i = 0; i < flat->num_data; i += flat->data[i].header.length) {
        // A closing element has a header but no point after it, so the loop has to stop before `i
        // + 1` is read as one.
        if (flat->data[i].header.type == CAIRO_PATH_CLOSE_PATH) break;
        double nextX = flat->data[i + 1].point.x, nextY = flat->data[i + 1].point.y;
        if (flat->data[i].header.type == CAIRO_PATH_LINE_TO) {
            double length = std::hypot(nextX - x, nextY - y);
            // With step 2 and a piece 5 long, points fall at 0, 2 and 4 and `left` ends at 6.
            // Taking off the length leaves 1, so the next point is 1 into the following piece and
            // again 2 from the last. A piece of length 0 adds no point, which also keeps the
            // division from meeting 0.
            for (; left < length; left += step)
                points.push_back({x + (nextX - x) * left / length, y + (nextY - y) * left / length, nextX - x});
            left -= length;
        }
        // A move gets here without adding points; it just sets where the next piece starts.
        x = nextX, y = nextY;
    }
    cairo_path_destroy(flat);
    return points;
}

// Three overlapping crowns stand on a shadow that falls to the lower right. Offsets and radii are
// shares of `size`, so one number scales the tree, and the largest crown comes last to lie over
// the other two.
void tree(Canvas& c, double x, double y, double size) {
    c.ellipse(x + size * 0.25, y + size * 0.55, size * 1.05, size * 0.42).fill(rgb(0x0c3a1c, 0.4));
    for (auto [dx, dy, share] : {std::tuple{-0.45, 0.1, 0.62}, {0.45, 0.14, 0.6}, {0.0, -0.3, 0.72}}) {
        double radius = size * share;
        // The light's middle sits up and left of the crown's, about 0.64 radii away. The crown's
        // far edge is thus 1.64 radii from it, and the glow's reach of 1.7 still covers the whole
        // circle.
        c.circle(x + dx * size, y + dy * size, radius)
            .line(rgb(0x0f4426, 0.8), 1.4)
            .glow(x + dx * size - radius * 0.4, y + dy * size - radius * 0.5, radius * 1.7, rgb(0x8fdc62),
                  rgb(0x1f7a3c));
    }
}

// The outline is drawn for a size of 10, hence the scale of `size / 10`. Its foot at 9 then lands
// 0.9 sizes below y, just where the shadow's middle lies.
void fir(Canvas& c, double x, double y, double size) {
    c.ellipse(x + size * 0.3, y + size * 0.9, size * 0.8, size * 0.28).fill(rgb(0x0c3a1c, 0.4));
    c.at(x, y, size / 10, size / 10, 0, [&] {
        c.path("M0 -15 L4.5 -6 L2.5 -6 L6.5 1.5 L4 1.5 L8 9 L-8 9 L-4 1.5 L-6.5 1.5 L-2.5 -6 L-4.5 -6 Z")
            .line(rgb(0x0b3520, 0.85), 1.2)
            .fillAcross(rgb(0x4fb060), rgb(0x145a38));
    });
}

// (x, y) is the foot of the pole, which rises 14 units, and the cloth flies to the right. Callers
// draw the pennant before or after a roof, depending on whether its foot should be hidden.
void pennant(Canvas& c, double x, double y, Colour cloth) {
    c.at(x, y, 1, 1, 0, [&] {
        c.path("M0 0 L0 -14").line(ink, 1.2);
        c.path("M0 -14 C4 -15 6 -11 11 -11 C6 -9 4 -8 0 -8 Z").line(ink, 1).fill(cloth);
    });
}

// The walls come first because the roof overlaps their top. The stripes share a point above the
// roof and run out past its eaves, so they need the clip to the roof's shape.
void marquee(Canvas& c, double x, double y, Colour stripe) {
    c.ellipse(x + 4, y + 13, 25, 6).fill(rgb(0x0c3a1c, 0.4));
    c.at(x, y, 1, 1, 0, [&] {
        c.box(-17, -2, 34, 16, 1).line(ink, 1.8).fillAcross(white, rgb(0xc4ced4));
        c.path("M0 2 L6 14 L-6 14 Z").fill(rgb(0x3a2a1e));
        c.path("M0 -20 C5 -11 12 -6 21 -2 L21 2 L-21 2 L-21 -2 C-12 -6 -5 -11 0 -20 Z")
            .line(ink, 1.8)
            .fillAcross(white, rgb(0xd6dde2))
            .inside([&] { c.path("M0 -24 L-25 4 L-15 4 Z M0 -24 L-5 4 L5 4 Z M0 -24 L15 4 L25 4 Z").fill(stripe); });
    });
    // The roof's tip is at y - 20, so the pole starts one unit inside it and no gap shows.
    pennant(c, x, y - 19, gold);
}

// Painted from back to front: the stand, three tiers with their crowd, the flagpoles, and last the
// awning, which hides the feet of the poles.
void grandstand(Canvas& c, double x, double y, double wide) {
    // The crowd's index comes from a pick between 0 and 8 and the pennants take colours 0, 2, 4
    // and 6, so a change to the number of colours has to be made in both places.
    static const Colour clothes[] = {red, white, gold, sky, blue, rose, orange, cream};
    Scatter pick(5);
    c.box(x + 4, y + 40, wide + 2, 13, 6).fill(rgb(0x0c3a1c, 0.4));
    c.box(x, y + 10, wide, 38, 2).line(ink, 2).fill(white, rgb(0xb8c4cc));
    for (int tier = 0; tier < 3; ++tier) {
        c.box(x + 3, y + 16 + tier * 10, wide - 6, 7.5).fill(rgb(0x22323e), rgb(0x4b5a66));
        // Each tier is filled to 4 units before the stand's right end. At a width of 86 the seats
        // run from x + 5 to x + 81.8, which makes 25 people in a row.
        for (double seat = x + 5; seat < x + wide - 4; seat += 3.2)
            c.circle(seat, y + tier * 10 + pick(19.5, 21.5), 1.5).fill(clothes[int(pick(0, 8))]);
    }
    // Dividing by 3 spreads four poles from x + 6 to x + wide - 10. For a width of 86 they stand
    // about 23.3 apart.
    for (int pole = 0; pole < 4; ++pole) pennant(c, x + 6 + pole * (wide - 16) / 3, y + 2, clothes[pole * 2]);
    // Blue bands 8 wide start every 16 units, so as much white as blue stays visible. The clip
    // rounds off the bands at both ends.
    c.box(x - 4, y, wide + 8, 14, 4).line(ink, 2).fill(white).inside([&] {
        for (double at = x - 4; at < x + wide + 4; at += 16) c.box(at, y, 8, 14).fill(lighter(blue, 0.2), blue);
    });
    // The gloss is meant for the awning as a whole, so it has to follow `inside`, once the awning
    // and not a band is the current shape.
    c.gloss(0.2);
}

// The origin is the map's, 36 units inside the picture, so the box starts at -36 and covers the
// full 834 by 462.
void lawn(Canvas& c) {
    Scatter pick(42);
    c.box(-36, -36, 834, 462).glow(330, 150, 560, rgb(0x8edb66), rgb(0x2f8a44));
    // Filling the track's outline lightens everything it encloses. The slanted mowing stripes run
    // beyond it on all sides and are cut to the same outline; the track itself is laid over the
    // edge later by course().
    c.path(track).fill(rgb(0xa4e474, 0.55)).inside([&] {
        for (int i = 0; i < 18; ++i)
            c.at(i * 46, 0, 1, 1, 0, [&] { c.path("M23 0 L46 0 L6 390 L-17 390 Z").fill(rgb(0x2f8a44, 0.14)); });
    });
    for (int tuft = 0; tuft < 260; ++tuft) {
        c.at(pick(-30, 792), pick(-30, 420), 1, 1, 0, [&] {
            // One tuft in three is light and nearly half opaque, the other two are dark and
            // fainter, so the grass looks uneven without standing out.
            c.path("M-3 -3 L-1 1 M0 -5 L0 1 M3 -3 L1 1").line(tuft % 3 ? rgb(0x1f7a3c, 0.3) : rgb(0xd8f5a8, 0.5), 1);
        });
    }
}

void infield(Canvas& c) {
    Scatter pick(17);
    // The same line is drawn twice, 11 wide and then 8 wide, which leaves a darker border of 1.5
    // on either side of the footpath.
    c.path("M120 262 C200 250 250 250 300 276 M470 286 C520 286 560 276 600 250")
        .line(rgb(0xb89c62, 0.7), 11)
        .line(rgb(0xf0e0b0), 8);
    // The bank is stroked before the water is filled, so the water covers the inner half of both
    // strokes and only the outer half remains as shore.
    c.path("K 290 272 360 252 440 258 484 284 440 308 360 312 300 298")
        .line(rgb(0xb89c62, 0.7), 10)
        .line(rgb(0xf0e2b0), 7)
        .fill(rgb(0x2a86c4), rgb(0x7fdcf6))
        .inside([&] {
            // Ripples fade as they widen: 7 / reach gives opacities of about 0.58, 0.29 and 0.18.
            // A reach below 7 would ask for more than 1. Their middle matches the fountain that
            // drawMap() puts into the moving pictures, so the two have to be shifted together.
            for (double reach : {12.0, 24.0, 38.0})
                c.ellipse(386, 292, reach, reach * 0.3).line(white.with(7 / reach), 1.4);
        });
    for (auto [x, y] : {std::pair{334.0, 290.0}, {444.0, 288.0}}) {  // swans
        // The swan is drawn facing right. The one right of the pond's middle gets a scale of -1
        // and is mirrored, so both look towards the fountain.
        c.at(x, y, x < 386 ? 1 : -1, 1, 0, [&] {
            c.path("M-7 -3 C-4 4 5 4 6 0 C2 -4 -2 0 -7 -3 Z").line(rgb(0x1d5f8e), 1).fill(white);
            c.path("M5 0 C2 -5 4 -9 7 -7").line(white, 2);
            c.path("M7 -7 L10 -6").line(orange, 1.6);
        });
    }
    for (auto [x, y, wide, bloom] :
         {std::tuple{190.0, 288.0, 46.0, rose}, {540.0, 300.0, 26.0, gold}, {400.0, 116.0, 30.0, red}}) {
        c.ellipse(x, y, wide + 3, 11)
            .shadow(1, 1.5, 1, 0.35)
            .line(rgb(0x0f4426, 0.8), 1.2)
            .fill(rgb(0x3f9e4c), rgb(0x1c6a36));
        // The number of flowers follows the width of the bed, so beds look equally full: a half
        // width of 46 gives 65 flowers.
        for (int flower = 0; flower < wide * 1.4; ++flower) {
            // The root keeps the flowers from crowding in the middle. A pick of 0.25 becomes a
            // reach of 0.5, so a quarter of the flowers lie within half the radius, which is also
            // a quarter of the area.
            const double angle = pick(0, 6.283), reach = std::sqrt(pick(0, 1));
            c.circle(x + std::cos(angle) * reach * wide, y - 1 + std::sin(angle) * reach * 8, 2)
                .fill(lighter(bloom, flower % 4 ? pick(0, 0.4) : 1));
        }
    }
}

// `points` has to come from trackPoints() for the same `track`, since the strokes follow the path
// and the hoof marks and rail posts follow the points.
void course(Canvas& c, const std::vector<Canvas::Joint>& points) {
    c.at(2, 4, 1, 1, 0, [&] { c.path(track).line(rgb(0x0c3a1c, 0.3), 62); });
    // The widest stroke goes first and each narrower one covers its middle. What stays visible on
    // either side is 1.2 of dark edge, 2.8 of white rail and 2 of brown border, around 48 of sand.
    c.path(track).line(rgb(0x35503c), 60).line(white, 57.6).line(rgb(0x8a6238), 52).line(rgb(0xc2935a), 48);
    // These strokes reuse the track as the current shape, so no other shape may be set before
    // them. Widths of 42, 31, 20 and 9 leave bands 5.5 wide in two alternating sand tones.
    for (int lane = 0; lane < 4; ++lane) c.line(rgb(lane % 2 ? 0xd6a96e : 0xcd9e64), 42 - lane * 11);
    Scatter pick(3);
    // The last point has no successor to take a direction from and is left out. Writing `i + 1 <
    // size` also holds for an empty list, where `size - 1` would wrap round to a huge number.
    for (std::size_t i = 0; i + 1 < points.size(); ++i) {
        const Canvas::Joint &at = points[i], &next = points[i + 1];
        const double length = std::hypot(next.x - at.x, next.y - at.y);
        // The step to the next point, turned by a right angle and divided by its length, gives a
        // unit vector across the track. For a step of (2, 0) it is (0, 1), so a positive lane lies
        // below the middle line. Lanes of up to 20 keep the marks on the sand, which reaches 24 to
        // either side.
        const double acrossX = (at.y - next.y) / length, acrossY = (next.x - at.x) / length, lane = pick(-20, 20);
        c.ellipse(at.x + acrossX * lane, at.y + acrossY * lane, 1.5, 0.9).fill(rgb(0x8a6238, 0.35));  // hoof marks
        // At 27.6 from the middle the posts stand in the white rail, which runs from 26 to 28.8.
        // With points 2 apart, every ninth one puts a post each 18 units.
        for (const double side : {-27.6, 27.6})
            if (i % 9 == 0)
                c.circle(at.x + acrossX * side, at.y + acrossY * side, 2.2).line(rgb(0x35503c), 1.4).fill(white);
    }
}

// The whole park stands still in the first picture; the others hold only what moves, and lie 36 units within it.
void drawMap(Output& out) {
    // This is 72 wider and higher than the 762 by 390 of the moving pictures, which leaves the
    // margin of 36 on every side.
    Canvas park(834, 462);
    // The points are in the track's own coordinates. They serve the park, where the drawing is
    // shifted by 36, and the smaller pictures, which need no shift.
    const std::vector<Canvas::Joint> points = trackPoints(park, 2);
    park.box(2, 2, 830, 456, 26).shadow(0, 2, 2, 0.5).fill(ink);
    park.box(4, 4, 826, 452, 24).fill(lighter(gold, 0.45), darker(bronze, 0.2)).rim(0.6, 1.4);
    // The clip keeps the scenery off the golden frame, as the lawn and several trees reach past
    // the inner edge and its rounded corners.
    park.box(10, 10, 814, 440, 19).inside([&] {
        // From here on the coordinates are those of the map, so a tree at -14 stands 22 units from
        // the picture's edge.
        park.at(36, 36, 1, 1, 0, [&] {
            lawn(park);
            infield(park);
            course(park, points);
            // Trees, firs and buildings follow the course so that they can stand in front of it,
            // and a later entry covers an earlier one where they overlap.
            for (auto [x, y, size] : {std::tuple{-14.0, -14.0, 20.0},
                                      {16.0, -22.0, 15.0},
                                      {176.0, -20.0, 14.0},
                                      {196.0, -8.0, 11.0},
                                      {366.0, -18.0, 14.0},
                                      {560.0, -16.0, 17.0},
                                      {588.0, -24.0, 13.0},
                                      {452.0, 112.0, 11.0},
                                      {616.0, 160.0, 13.0},
                                      {638.0, 228.0, 12.0},
                                      {-16.0, 296.0, 15.0},
                                      {8.0, 326.0, 12.0},
                                      {192.0, 402.0, 14.0},
                                      {366.0, 410.0, 13.0},
                                      {548.0, 404.0, 15.0},
                                      {776.0, 296.0, 15.0}})
                tree(park, x, y, size);
            for (auto [x, y, size] : {std::tuple{-18.0, 22.0, 14.0},
                                      {-12.0, 104.0, 12.0},
                                      {344.0, -12.0, 10.0},
                                      {780.0, 92.0, 13.0},
                                      {474.0, 108.0, 9.0},
                                      {214.0, 408.0, 11.0},
                                      {776.0, 338.0, 13.0},
                                      {694.0, 404.0, 12.0}})
                fir(park, x, y, size);
            grandstand(park, 692, 2, 86);
            marquee(park, 14, 50, red);
            marquee(park, 742, 84, plum);
            marquee(park, 732, 326, orange);
        });
        // Both strokes run along the clip's edge, so only their inner halves show. The outermost 4
        // units get both and the next 4 just the wider one, which makes the shade deepen towards
        // the frame.
        park.box(10, 10, 814, 440, 19).line(rgb(0x06280f, 0.14), 16).line(rgb(0x06280f, 0.16), 8);
    });
    // Outside the clip the outline keeps its full width and covers the seam between picture and
    // frame.
    park.line(ink, 1.8);
    out.picture("ZVM_menu_bg1", park.image(), 2);

    // A team of horses laps the course; every frame they stand a sixth of their distance farther on.
    constexpr int frames = 6, team = 13;
    for (int frame = 0; frame < frames; ++frame) {
        Canvas c(762, 390);
        // This counts points, not units: the gap between two horses. It stays a fraction so that
        // rounding doesn't add up round the lap.
        double distance = double(points.size()) / team;
        for (int i = 0; i < team; ++i) {
            static const Colour silks[] = {red, blue, gold, plum, white, orange, turf};
            // With 1300 points the gap is 100, and horse 2 in frame 3 stands at (2 + 0.5) * 100 =
            // 250. One frame after the last, horse i would reach the place where horse i + 1
            // began, so the places repeat without a jump.
            const Canvas::Joint& at = points[std::size_t((i + frame / double(frames)) * distance) % points.size()];
            // A negative scale mirrors the horse where the track runs to the left. A stretch with
            // no sideways movement counts as running right.
            double way = at.radius < 0 ? -0.13 : 0.13;
            c.ellipse(at.x, at.y + 13, 22, 4).fill(rgb(0x3a2410, 0.45));
            // Moving the origin by 200 * way puts the horse's own x of 200 on the track point in
            // either direction: 26 units back when it runs right, 26 forward when mirrored.
            c.at(at.x - 200 * way, at.y - 20, way, 0.13, 0, [&] {
                // Odd horses are chestnut, even ones bay, and 0, 6 and 12 grey. Equal silks recur
                // after seven horses, which turns odd into even, so two horses in the same silks
                // still differ in coat.
                racehorse(c, 0, 0, 1,
                          i % 2   ? coats::chestnut
                          : i % 3 ? coats::bay
                                  : coats::grey,
                          {silks[i % 7], white, silks[(i + 1) % 7], i}, frame, "");
            });
        }
        for (int drop = 0; drop < 22; ++drop) {  // the fountain
            // Each drop's flight has twelve steps and moves on two per frame, so six frames bring
            // it back to its start. Multiplying by 5 starts the drops at different steps, and
            // `reach` sends them to five landing places from -16 to 16.
            const double flown = (drop * 5 + frame * 2) % 12 / 12.0, reach = (drop % 5 - 2) * 8;
            // flown * (1 - flown) is 0 at both ends and 0.25 halfway, so a drop rises 19 units at
            // most. Drop 1 in frame 0 has flown 5/12 and is about 18.5 up.
            c.circle(386 + reach * flown, 291 - 76 * flown * (1 - flown), 1.7).fill(white.with(0.9));
        }
        // Numbers 2 to 7 follow the still park, which has number 1.
        out.picture("ZVM_menu_bg" + std::to_string(frame + 2), c.image(), 2);
    }
}

const Family map{"map", drawMap};

// A round picture of the course in a golden ring, 107 wide.
void spot(Canvas& c, Colour skyTop, Colour skyLow, Colour ground, bool night) {
    // Three discs of shrinking radius make the ring: 1.4 of dark edge, 6.6 of gold, and the
    // picture within 43.
    c.circle(53.5, 52.5, 51).shadow(0, 1.6, 1.6, 0.5).fill(ink);
    c.circle(53.5, 52.5, 49.6).fill(lighter(gold, 0.5), darker(bronze, 0.2)).rim(0.6, 1.4);
    c.circle(53.5, 52.5, 43).fill(skyTop, skyLow).inside([&] {
        if (night) {
            for (auto [x, y] : {std::pair{28.0, 24.0}, {44.0, 16.0}, {64.0, 22.0}, {82.0, 34.0}})
                c.star(x, y, 2.2, 4, 0.3).fill(white);
            c.circle(74, 24, 7).fill(rgb(0xfff2c0));
        } else {
            // The glow ends fully transparent at the disc's own radius, so the sun has no visible
            // rim.
            c.circle(76, 26, 24).glow(76, 26, 24, white.with(0.9), white.with(0));
        }
        // Hills, meadow and stripes run on below the circle and rely on the clip for their lower
        // edge.
        c.path("K 5 58 26 44 46 52 68 40 104 56 104 110 5 110").fill(darker(ground, 0.25));
        c.path("M0 62 C30 52 78 52 107 62 L107 107 L0 107 Z").fill(lighter(ground, 0.25), darker(ground, 0.15));
        // Seven mowing stripes fan out towards the viewer. At the top they are 6 wide and 12
        // apart, at the bottom 14 wide and 26 apart, which gives the ground its depth.
        for (int i = -3; i < 4; ++i)
            c.at(53.5 + i * 12, 56, 1, 1, 0, [&] {
                // The corners depend on `i`, so they go straight to cairo instead of through a
                // path text. The old path has to be dropped first, or the fill would include it.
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
    // Coming after the clip, this shine also reaches over the golden ring and makes the whole spot
    // look like glass.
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
         [](Canvas& c) { spot(c, rgb(0x1d3550), rgb(0x5a7e94), rgb(0x2c5450), false); });
    // Just a veil and drops, with the same size and circle as spot(), so it fits over any of those
    // pictures when placed at the same point.
    draw(out, "ZVM_race_spot_rain", 107, 107, [](Canvas& c) {
        c.circle(53.5, 52.5, 43).fill(rgb(0x2c4a66, 0.45), rgb(0x2c4a66, 0.15)).inside([&] {
            Scatter pick(9);
            for (int i = 0; i < 44; ++i)
                c.at(pick(8, 100), pick(6, 96), 1, 1, 0, [&] { c.path("M3 0 L0 9").line(rgb(0xd8efff, 0.85), 1.5); });
        });
    });
    // The middle is 2 units farther in than a spot's, so this picture lines up when placed 2 up
    // and left of one. The stroke of 8 around radius 47 covers 43 to 51, which is the spot's ring.
    draw(out, "ZVM_race_spot_light", 111, 111, [](Canvas& c) {
        c.circle(55.5, 54.5, 47).fill(rgb(0xfff3a8, 0.2)).halo(rgb(0xffd21e), 8).line(rgb(0xffe02e), 8).line(white, 3);
    });
    draw(out, "ZVM_race_spot_dark_lock", 41, 48, [](Canvas& c) { icon(c, "lock", 20.5, 23, 42); });
    for (int stars = 1; stars <= 12; ++stars) {
        draw(out, "ZVM_race_frame_light_" + std::to_string(stars), 117, 117, [&](Canvas& c) {
            c.circle(58.5, 57.5, 49).line(rgb(0xffd23c, 0.9), 3);
            for (int i = 0; i < 12; ++i) {
                // Marks sit like the hours on a clock. Taking off a quarter turn puts the first at
                // the top, and as y grows downwards they go on clockwise: three stars light up
                // twelve, one and two o'clock.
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
            // The trim runs along the outer edge of the roof and back along the inner one. The red
            // gable then uses that inner edge, so both paths have to change together.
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
            // The clip is wider and higher than the doorway, which lets the head come out over the
            // door frame while it still ends at the ground.
            c.box(104, 40, 118, 95).inside([&] {
                // The head grows from 67 over 76 to 85 and shifts 4 units left each time, which
                // reads as a step forward.
                double size = 58 + frame * 9;
                icon(c, "horse", 164 - frame * 4, 112 - size * 0.14, size);
            });
            // The half doors come after the horse to hide where its neck ends. Their outer edges
            // stay put while each gets 4 narrower per frame, so the gap opens from 10 over 18 to
            // 26.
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
        // The ribbon's tails go first because the plate covers their inner ten units.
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
        // The word ends at x = 304, left of the middle of the band's right half, which stays empty
        // for the number.
        metalWords(c, "LEVEL", 176, 2, 128, 48, 32, gold);
        c.box(28, 54, 528, 42, 10).fill(darker(pine, 0.3), pine).rim(0.3, 1);
        closeMark(c, 546, 27, 20);
    });
    draw(out, "ZVM_score_well", 58, 34,
         [](Canvas& c) { c.box(0, 0, 58, 34, 7).fill(darker(value, 0.3), value).rim(0.3, 1); });
    draw(out, "ZVM_race_info_box_bar_1", 528, 43,
         [&](Canvas& c) { c.box(0, 0, 528, 42, 7).inside([&] { glass(c, 0, 0, 528, 42, value, 0.96); }); });
    draw(out, "ZVM_race_info_box_bar_2", 258, 43, [&](Canvas& c) {
        // Heading and value share the bar's 258 units as 126 and 132. Both have square corners
        // here and get the round ones from the clip.
        c.box(0, 0, 258, 42, 7).inside([&] {
            heading(c, 0, 0, 126, 42, label);
            glass(c, 126, 0, 132, 42, value, 0.96);
        });
    });
    draw(out, "ZVM_race_info_box_bar_3", 528, 86, [&](Canvas& c) {
        c.box(0, 0, 528, 85, 7).inside([&] {
            heading(c, 0, 0, 126, 85, label);
            // Two value rows of 43 and 42 fill the 85 units beside one heading that spans both.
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
        // The darker box shows as an edge of 2 at the left and right only, so rows can be stacked
        // without a line between them.
        c.box(0, top, 284, high).fill(darker(bronze, 0.1));
        c.box(2, top, 280, high).fill(rgb(0xf4e9d0));
    };
    draw(out, "ZVM_fb_box_1", 284, 23, [](Canvas& c) {
        // The boxes are taller than the picture, so their lower round corners fall outside it and
        // the head ends in a straight cut that meets the rows.
        c.box(0, 1, 284, 44, 12).fill(lighter(gold, 0.4), bronze);
        c.box(2, 3, 280, 44, 10).fill(lighter(pine, 0.25), darker(pine, 0.2)).rim(0.4, 1);
    });
    draw(out, "ZVM_fb_box_2", 284, 115, [&](Canvas& c) {
        paper(c, 0, 115);
        c.box(6, 4, 272, 107, 9).fill(white.with(0.8), rgb(0xe4d6b2)).rim(0.3, 1);
        c.box(11, 75, 262, 33, 6).fill(rgb(0x8a6a32, 0.16));
    });
    draw(out, "ZVM_fb_box_3", 284, 65, [&](Canvas& c) {
        // Starting at -20 puts the upper round corners outside the picture, the reverse of the
        // head.
        c.box(0, -20, 284, 84, 12).fill(bronze, darker(bronze, 0.3));
        c.box(2, -20, 280, 82, 10).fill(lighter(pine, 0.15), darker(pine, 0.35));
        c.box(2, 0, 280, 2).fill(gold);
    });
    draw(out, "ZVM_fb_box_photo_btn_delete", 46, 46, [](Canvas& c) { closeMark(c, 23, 22, 20); });
    draw(out, "ZVM_fb_box_photo_bar", 190, 58,
         [](Canvas& c) { c.box(0, 0, 190, 57, 8).fill(rgb(0x16303c, 0.95), rgb(0x081319, 0.95)).rim(0.35, 1); });
    draw(out, "ZVM_fb_box_photo_frame", 65, 59, [](Canvas& c) {
        c.box(1, 0.5, 63, 57.5, 6).fill(lighter(gold, 0.45), darker(bronze, 0.2)).rim(0.6, 1);
        // The opening is cut after the gold is painted, so whatever lies behind the frame shows
        // through. The line that follows edges the hole.
        c.box(5, 2.5, 55, 54, 3).cut();
        c.line(ink.with(0.7), 1);
    });

    // The boxes that offer hearts and the next ten levels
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
                // Two thin lines split the tall box into three columns.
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
        // The folded ends go before the banner, which then covers their inner edges.
        c.path("M14 64 L64 52 L64 98 L14 112 L30 88 Z M409 64 L359 52 L359 98 L409 112 L393 88 Z")
            .line(ink, 3)
            .fill(darker(red, 0.3), darker(red, 0.5));
        c.path("M44 34 C150 18 273 18 379 34 L379 86 C273 70 150 70 44 86 Z")
            .line(ink, 6)
            .line(lighter(gold, 0.4), 3.4)
            .fill(lighter(red, 0.1), darker(red, 0.35))
            .gloss(0.14);
        metalWords(c, "LEVEL UP", 64, 14, 295, 74, 48, gold);
        // The middle star, where `i` is 0, is larger and stands 6 higher than its neighbours.
        for (int i = -1; i < 2; ++i) starMark(c, 211.5 + i * 52, i ? 330 : 324, i ? 18 : 24, rgb(0xffd23c));
    });
    for (int frame = 0; frame < 5; ++frame) {
        draw(out, "LEV_level_up_box_" + std::to_string(frame + 1), 403, 206, [&](Canvas& c) {
            c.box(4, 4, 395, 198, 14).fill(rgb(0x2a1a52), rgb(0x5a3a94)).inside([&] {
                for (int burst = 0; burst < 5; ++burst) {  // fireworks, each at another moment
                    static const Colour tones[] = {rgb(0xff6a5a), gold, sky, rgb(0x8be26b), rose};
                    // Steps of 2 modulo 5 give the five bursts five different ages in each frame:
                    // 0, 0.5, 1, 0.25 and 0.75 in the first. The same remainder starts the cycle
                    // again after the fifth frame. For the height, `burst * 37 % 58` scatters the
                    // bursts between 44 and 97.
                    double age = (frame + burst * 2) % 5 / 4.0, x = 45 + burst * 78, y = 44 + burst * 37 % 58;
                    for (int ray = 0; ray < 12; ++ray) {
                        // Twelve rays, a twelfth of a turn apart. With age the sparks move from 8
                        // to 42 out, shrink from 3.4 to 1.6 and fade to 0.3.
                        double angle = ray * 0.5236, reach = 8 + age * 34;
                        c.circle(x + std::cos(angle) * reach, y + std::sin(angle) * reach, 3.4 - age * 1.8)
                            .fill(lighter(tones[burst], 0.3).with(1 - age * 0.7));
                    }
                }
                // The turf comes after the fireworks so that low sparks vanish behind it.
                c.box(0, 160, 403, 50).fill(rgb(0x2f8f52), rgb(0x1c5a36));
                c.box(0, 158, 403, 3).fill(white.with(0.8));
            });
            c.line(lighter(gold, 0.3), 2);
            c.path("M178 89 L201 89 L201 75 L226 103 L201 131 L201 117 L178 117 Z")
                .line(ink, 4)
                .fill(lighter(gold, 0.5), orange)
                .rim(0.6, 1.6);
        });
    }
    draw(out, "LEV_level_up_light", 230, 230, [](Canvas& c) {
        for (int i = 0; i < 12; ++i) {
            // The scale of 1.22 takes the corners of a ray to about 113 from the middle, just
            // inside the 115 available. The glow fades to nothing at the ray's end.
            c.at(115, 115, 1.22, 1.22, i * 30.0,
                 [&] { c.path("M0 0 L-11 -92 L11 -92 Z").glow(0, 0, 92, rgb(0xfff2a8, 0.95), rgb(0xffd23c, 0)); });
        }
    });
    draw(out, "LEV_level_up_spot", 120, 116, [](Canvas& c) {  // wide enough for three digits
        c.path("M60 3 L116 17 L116 68 C116 92 90 104 60 112 C30 104 4 92 4 68 L4 17 Z")
            .shadow(0, 1.6, 2, 0.5)
            .line(ink, 3)
            .fill(lighter(gold, 0.5), darker(bronze, 0.1))
            .rim(0.6, 1.4);
        c.path("M60 10 L110 22 L110 68 C110 88 86 98 60 105 C34 98 10 88 10 68 L10 22 Z")
            .fill(lighter(turf, 0.1), darker(turf, 0.5))
            .gloss(0.16);
    });

    // The offer of two online levels: a stadium over a box
    draw(out, "ZVM_arena_box", 746, 556, [](Canvas& c) {
        c.box(2, 40, 742, 512, 20).shadow(0, 2, 2, 0.5).fill(ink);
        c.box(4, 42, 738, 507, 18).fill(lighter(gold, 0.45), darker(bronze, 0.2)).rim(0.6, 1.4);
        // The clip gives the sky, the turf and the bands the round corners of the frame, so they
        // can be drawn wider than it.
        c.box(8, 46, 730, 499, 15).inside([&] {
            c.box(0, 0, 746, 556).fill(rgb(0xf8f0dd), rgb(0xdccfae));
            c.box(0, 40, 746, 108).fill(rgb(0x16245a), rgb(0x6a5aa8));
            // Lights left of the middle tilt one way and the others the opposite way, so the beams
            // mirror each other.
            for (double x : {90.0, 250.0, 500.0, 660.0})
                c.at(x, 40, 1, 1, x < 370 ? 18 : -18,
                     [&] { c.path("M-6 0 L6 0 L46 130 L-46 130 Z").fill(white.with(0.2), white.with(0)); });
            c.path("M0 122 C180 84 566 84 746 122 L746 150 L0 150 Z").fill(rgb(0x2f8f52), rgb(0x1c5a36));
            c.box(8, 104, 730, 43).fill(rgb(0x0a1a24, 0.72));
            c.box(8, 146, 730, 3).fill(gold, darker(bronze, 0.2));
            // Two fields, one for each level, with a gap of 8 between them.
            c.box(14, 158, 718, 188, 10).line(rgb(0x8a6a32, 0.5), 1.2);
            c.box(14, 354, 718, 184, 10).line(rgb(0x8a6a32, 0.5), 1.2);
        });
        // The icons follow the clip because the stadium rises above the frame, which starts at y =
        // 40.
        icon(c, "stadium", 373, 52, 104);
        icon(c, "crossed", 210, 76, 46);
        icon(c, "globe", 536, 76, 46);
        closeMark(c, 712, 74, 20);
    });
}

const Family panels{"hub_panels", drawHubPanels};

}  // namespace
}  // namespace art
