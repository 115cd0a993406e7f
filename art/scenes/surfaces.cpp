// What the 3D scenes are made of: wood, brick, stone, straw, turf and leaves as pictures that join at their edges.
#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

#include "art.h"
#include "kit/canvas.h"
#include "kit/scatter.h"
#include "scenes/noise.h"

namespace art::scenes {
namespace {

// A cell of a pattern, for example one brick, and a place in it.
struct Cell {
    // Counts along the row, then row by row, from 0 to across * rows - 1. It keys the random
    // shade, so two places with the same number look like one piece.
    int number;
    float u, v;   // within it, 0 to 1
    // The nearer of the two directions counts, each already scaled from the cell to the whole
    // picture.
    float joint;  // distance from the edge, in parts of the picture
};

// Odd rows are moved by shift cells and the column is wrapped, so a brick cut by the right edge
// goes on at the left. With 4 across and shift 0.5, u = 0.95 in row 1 gives x = 4.3 and column 4,
// which wraps to 0: number 4, the same as at u = 0.02. With a shift, rows must be even, or the
// last row and the first would both lie unshifted where the picture repeats.
Cell bonded(float u, float v, int across, int rows, float shift) {
    // At v = 1 the product equals rows, one past the end, so it is held to the last row.
    int row = std::min(int(v * float(rows)), rows - 1);
    float x = u * float(across) + (row % 2 ? shift : 0);
    int column = int(std::floor(x));
    Cell cell{wrapped(column, across) + row * across, x - std::floor(x), v * float(rows) - float(row), 0};
    cell.joint = std::min(std::min(cell.u, 1 - cell.u) / float(across), std::min(cell.v, 1 - cell.v) / float(rows));
    return cell;
}

// Wood whose fibres run along u.
glm::vec3 wood(float u, float v, int seed, glm::vec3 light, glm::vec3 dark) {
    float bend = clouds(u, v, 3, 4, seed, 3);
    // Nine whole rings fit into v from 0 to 1, so the sine itself meets at the edge. A rise of 0.2
    // in bend moves the pattern by one full ring.
    float rings = 0.5f + 0.5f * std::sin((v * 9 + bend * 5) * glm::two_pi<float>());
    float fibres = cloud(u, v, 6, 160, seed + 9) * 0.6f + cloud(u, v, 14, 90, seed + 11) * 0.4f;
    // The weights add up to 0.98, and the clamp keeps the mix between the two colours.
    return glm::mix(light, dark, std::clamp(rings * 0.28f + fibres * 0.5f + bend * 0.2f, 0.0f, 1.0f));
}

// With one cell across, each row is a single board over the full width. Its number is added to the
// seed, so neighbours do not share their grain.
glm::vec4 boards(float u, float v, int rows, int seed, glm::vec3 light, glm::vec3 dark, float gap) {
    Cell cell = bonded(u, v, 1, rows, 0);
    // Not cell.joint, because that also falls to 0 at u = 0 and u = 1 and would draw a dark seam
    // down the sides.
    float edge = std::min(cell.v, 1 - cell.v) / float(rows);
    // Dividing by 5 leaves about two rings on a board (9 / 5 = 1.8), and the 0.37 step starts each
    // board at another place in the pattern.
    glm::vec3 colour = wood(u, cell.v / 5 + float(cell.number) * 0.37f, seed + cell.number, light, dark);
    colour *= 0.86f + 0.26f * chance(cell.number, 3, seed);
    // The gap is in parts of the picture's height and must be above 0. With 0.006 on 512 pixels
    // the seam fades over about 3 pixels on either side.
    float seam = std::clamp(edge / gap, 0.0f, 1.0f);
    colour *= 0.3f + 0.7f * soft(seam);
    return solid(colour);
}

// Stalks laid over each other, drawn with wrap-around.
void stalks(Output& out, std::string_view name, double size, int count, Colour ground, Colour dark, Colour light,
            double length, double thickness, double spread) {
    Canvas canvas(size, size, 1);
    canvas.box(0, 0, size, size).fill(ground);
    // The seed comes from the count, so changing the count also rearranges the stalks.
    Scatter pick(std::uint32_t(count) + 17);
    for (int i = 0; i < count; ++i) {
        double x = pick(0, size);
        double y = pick(0, size);
        double angle = pick(-spread, spread);
        double reach = length * pick(0.5, 1.2);
        double bend = pick(-0.15, 0.15) * reach;
        // Later stalks lie on top and tend to be lighter: the first gets 0 to 0.4, the last nearly
        // 0.6 to 1, so no clamp is needed.
        double share = double(i) / count * 0.6 + pick(0, 0.4);
        double dx = std::cos(angle) * reach / 2;
        double dy = std::sin(angle) * reach / 2;
        // All random values are drawn before these loops, so the nine copies are alike. A stalk at
        // x = 500 in a picture of 512 has a copy at -12, which supplies the part that runs over
        // the right edge.
        for (double shiftX : {-size, 0.0, size}) {
            for (double shiftY : {-size, 0.0, size}) {
                double cx = x + shiftX;
                double cy = y + shiftY;
                // A stalk reaches only about half of reach from its centre, so this margin skips
                // copies without cutting one that shows.
                if (cx < -reach || cy < -reach || cx > size + reach || cy > size + reach) continue;
                cairo_new_path(canvas.pen);
                cairo_move_to(canvas.pen, cx - dx, cy - dy);
                // The ends stay put while the inner points move by bend, with opposite signs in y,
                // which gives a slight S. With bend 0 the stalk is straight.
                cairo_curve_to(canvas.pen, cx - dx / 3 + bend, cy - dy / 3 + bend, cx + dx / 3 + bend,
                               cy + dy / 3 - bend, cx + dx, cy + dy);
                canvas.line(mix(dark, light, share), thickness);
            }
        }
    }
    out.picture(name, canvas.image(), 1);
}

// A crown of leaf clusters, dark inside and lit from the top left.
void crown(Canvas& c, Scatter& pick, double x, double y, double wide, double high, Colour dark, Colour light,
           int leaves) {
    for (int i = 0; i < leaves; ++i) {
        // Runs from 0 to just under 1 and steers everything below: early leaves are large, dark
        // and widely spread, later ones small, bright and moved up and to the left over them.
        double share = double(i) / leaves;
        double angle = pick(0, 6.2831853);
        // The square root spreads leaves evenly over the area; without it they would crowd the
        // middle. A draw of 0.25 gives 0.5, the radius that encloses a quarter of the disc.
        double reach = std::sqrt(pick(0, 1)) * (1.02 - share * 0.25);
        double px = x + std::cos(angle) * reach * wide - share * wide * 0.10;
        double py = y + std::sin(angle) * reach * high - share * high * 0.14;
        // y grows downwards, so a negative sine is the upper side and adds light. The random part
        // can push the sum below 0 or above 1, hence the clamp at the fill.
        double lit = share * 0.7 + 0.3 * (0.5 - std::sin(angle) * reach * 0.5) + pick(-0.12, 0.12);
        double size = pick(2.2, 4.6) * (1.25 - share * 0.5);
        c.at(px, py, size, size * pick(0.5, 0.8), pick(-60, 60), [&] { c.circle(0, 0, 1); });
        c.fill(mix(dark, light, std::clamp(lit, 0.0, 1.0)));
    }
}

// Trunk and branches come first so that the leaves cover their upper ends. The crowns share one
// Scatter, so changing the leaf count or the order of the parts alters the crowns that follow.
void tree(Output& out, std::string_view name, int seed, bool tall, Colour dark, Colour light) {
    Canvas c(256, 256, 1);
    Scatter pick{std::uint32_t(seed)};
    double foot = 254;
    double top = tall ? 60 : 100;
    c.limb({{128, foot, 9}, {127, 200, 6}, {130, top + 40, 3}}).fillAcross(rgb(0x8a6a4a), rgb(0x4a3524));
    c.limb({{128, 190, 4}, {96, 150, 2}, {84, 130, 1}}).fill(rgb(0x5a4230));
    c.limb({{128, 180, 4}, {160, 146, 2}, {172, 126, 1}}).fill(rgb(0x4e3828));
    struct Part {
        double x, y, wide, high;
    };
    // Later parts cover earlier ones, so the wide bottom clump comes last, in front of the others.
    std::vector<Part> parts =
        tall ? std::vector<Part>{{128, 60, 44, 48}, {106, 104, 52, 42}, {152, 108, 50, 42}, {128, 140, 66, 34}}
             : std::vector<Part>{{128, 74, 62, 50}, {78, 110, 56, 42}, {178, 112, 56, 42}, {128, 136, 88, 36}};
    for (const Part& part : parts) crown(c, pick, part.x, part.y, part.wide, part.high, dark, light, 520);
    out.picture(name, c.image(), 1);
}

void draw(Output& out) {
    const glm::vec3 honey(0.80f, 0.58f, 0.36f);
    const glm::vec3 brown(0.50f, 0.31f, 0.17f);
    paint(out, "3d_boards", 512, 512, [&](float u, float v) { return boards(u, v, 5, 1, honey, brown, 0.006f); });
    paint(out, "3d_beam", 512, 256,
          [&](float u, float v) { return solid(wood(u, v, 31, honey * 0.86f, brown * 0.8f)); });
    // Painted boards: the colour comes from the material.
    paint(out, "3d_painted", 256, 256,
          [&](float u, float v) { return boards(u, v, 3, 5, glm::vec3(0.98f), glm::vec3(0.84f), 0.008f); });
    paint(out, "3d_bricks", 512, 512, [&](float u, float v) {
        Cell cell = bonded(u, v, 4, 12, 0.5f);
        float grit = clouds(u, v, 24, 24, 3, 3);
        // glm::mix does not clamp, so a factor a little outside 0 to 1 just runs slightly past the
        // two colours.
        glm::vec3 stone = glm::mix(glm::vec3(0.66f, 0.34f, 0.24f), glm::vec3(0.82f, 0.50f, 0.36f),
                                   chance(cell.number, 1, 7) * 0.8f + grit * 0.4f - 0.1f);
        glm::vec3 mortar = glm::vec3(0.74f, 0.69f, 0.60f) * (0.85f + 0.2f * grit);
        // All mortar up to 0.004 from the edge and all brick from 0.010. On 512 pixels that is
        // about 2 pixels of plain mortar on each side of a joint.
        return solid(glm::mix(mortar, stone, soft(std::clamp((cell.joint - 0.004f) / 0.006f, 0.0f, 1.0f))));
    });
    paint(out, "3d_flagstones", 512, 512, [&](float u, float v) {
        float bend = (clouds(u, v, 6, 6, 4, 2) - 0.5f) * 0.02f;
        // u wraps round to the other side, while v is held inside the picture. Places pushed past
        // the top or bottom land right on a cell edge, so they take the joint colour.
        Cell cell = bonded(glm::fract(u + bend), std::clamp(v + bend, 0.0f, 0.9999f), 3, 4, 0.5f);
        float grit = clouds(u, v, 16, 16, 8, 4);
        glm::vec3 stone = glm::mix(glm::vec3(0.58f, 0.50f, 0.42f), glm::vec3(0.78f, 0.70f, 0.60f),
                                   chance(cell.number, 2, 6) * 0.6f + grit * 0.5f);
        float joint = soft(std::clamp((cell.joint - 0.004f) / 0.010f, 0.0f, 1.0f));
        return solid(glm::mix(glm::vec3(0.36f, 0.30f, 0.24f), stone, joint));
    });
    // Polished tiles in two colours, set cornerwise.
    paint(out, "3d_tiles", 512, 512, [&](float u, float v) {
        // Both diagonals use the whole number 4 so that the tiles join. One picture along u adds 4
        // to each, and along v adds 4 to one and takes 4 from the other, so the sum stays even or
        // odd and the colour is kept.
        float a = (u + v) * 4;
        float b = (u - v + 1) * 4;
        int number = wrapped(int(std::floor(a)) + int(std::floor(b)), 2);
        // Measured in parts of a tile, not of the picture as in Cell.
        float joint = std::min(std::min(glm::fract(a), 1 - glm::fract(a)), std::min(glm::fract(b), 1 - glm::fract(b)));
        // Zero where the noise crosses 0.5, which makes thin winding lines. They are darkest
        // there, and the effect ends once the value reaches 0.25.
        float veins = std::abs(clouds(u, v, 5, 5, 12, 5) - 0.5f) * 2;
        glm::vec3 tile = number ? glm::vec3(0.90f, 0.86f, 0.78f) : glm::vec3(0.66f, 0.46f, 0.34f);
        tile *= 0.90f + 0.14f * soft(std::clamp(veins * 4, 0.0f, 1.0f));
        return solid(glm::mix(tile * 0.62f, tile, std::clamp((joint - 0.012f) / 0.012f, 0.0f, 1.0f)));
    });
    paint(out, "3d_plaster", 256, 256, [&](float u, float v) {
        float grit = clouds(u, v, 6, 6, 14, 5);
        return solid(glm::vec3(0.96f, 0.92f, 0.84f) * (0.90f + 0.14f * grit));
    });
    paint(out, "3d_earth", 512, 512, [&](float u, float v) {
        float grit = clouds(u, v, 8, 8, 21, 6);
        // The high power leaves only the peaks: 0.5 drops to 0.004, while 0.9 keeps 0.43.
        float stones = std::pow(cloud(u, v, 90, 90, 23), 8.0f);
        return solid(glm::mix(glm::vec3(0.54f, 0.40f, 0.27f), glm::vec3(0.76f, 0.60f, 0.43f), grit) + stones * 0.12f);
    });
    paint(out, "3d_sand", 512, 512, [&](float u, float v) {
        float grit = clouds(u, v, 12, 12, 25, 5);
        // 24 whole furrows, so the rake lines meet at the edge; the noise makes them waver.
        float rake = 0.5f + 0.5f * std::sin((v * 24 + clouds(u, v, 3, 3, 26, 2) * 0.5f) * glm::two_pi<float>());
        return solid(
            glm::mix(glm::vec3(0.62f, 0.47f, 0.32f), glm::vec3(0.80f, 0.65f, 0.47f), grit * 0.7f + rake * 0.3f));
    });
    // Mown in broad lanes, each leaning the other way.
    paint(out, "3d_turf", 512, 512, [&](float u, float v) {
        float blades = cloud(u, v, 256, 128, 33) * 0.6f + cloud(u, v, 128, 64, 34) * 0.4f;
        float patches = clouds(u, v, 4, 4, 35, 4);
        glm::vec3 grass =
            glm::mix(glm::vec3(0.22f, 0.37f, 0.15f), glm::vec3(0.47f, 0.60f, 0.30f), blades * 0.55f + patches * 0.45f);
        // 1 in the middle half of v and -1 outside it, with a short ramp at 0.25 and 0.75. Both
        // ends are -1, so repeated pictures join within one lane.
        float lane = std::clamp((0.25f - std::abs(v - 0.5f)) * 60, -1.0f, 1.0f);
        return solid(grass * (1 + lane * 0.055f));
    });
    // A spread of 3.14 lets stalks point in any direction; the 0.35 of the hay keeps them within
    // about 20 degrees of the horizontal.
    stalks(out, "3d_straw", 512, 2600, rgb(0x9c6e34), rgb(0xa87a3c), rgb(0xf6d690), 90, 2.6, 3.14);
    stalks(out, "3d_hay", 256, 1500, rgb(0x9e7436), rgb(0xa87c3c), rgb(0xecca80), 80, 1.8, 0.35);
    stalks(out, "3d_meadow", 512, 5200, rgb(0x4a7034), rgb(0x42672f), rgb(0x87a653), 18, 1.8, 3.14);
    {
        Canvas c(256, 256, 1);  // a hedge, or leaves seen from close by
        c.box(0, 0, 256, 256).fill(rgb(0x1d4420));
        Scatter pick(41);
        for (int i = 0; i < 3200; ++i) {
            double x = pick(0, 256);
            double y = pick(0, 256);
            Colour colour =
                mix(rgb(0x245a28), rgb(0x7cb04a), std::clamp(double(i) / 3200 * 0.7 + pick(-0.2, 0.3), 0., 1.));
            double angle = pick(0, 180);
            double size = pick(2.5, 5);
            for (double shiftX : {-256.0, 0.0, 256.0}) {
                for (double shiftY : {-256.0, 0.0, 256.0}) {
                    // Centres may lie up to 12 pixels outside, more than the largest leaf size of
                    // 5, so no visible copy is lost.
                    if (std::abs(x + shiftX - 128) > 140 || std::abs(y + shiftY - 128) > 140) continue;
                    c.at(x + shiftX, y + shiftY, size, size * 0.55, angle, [&] { c.circle(0, 0, 1); });
                    c.fill(colour);
                }
            }
        }
        // Must come before the blossoms, which are painted onto the same canvas to make the second
        // picture.
        out.picture("3d_hedge", c.image(), 1);
        const Colour blossoms[] = {rgb(0xf2f0ea), rgb(0xe25a6e), rgb(0xf4c542), rgb(0xc86bb4)};
        for (int i = 0; i < 420; ++i) {
            // Blossoms get no wrapped copies, so their centres keep away from the edges instead.
            double x = pick(6, 250);
            double y = pick(6, 250);
            double size = pick(3, 6);
            Colour colour = blossoms[i % 4];
            for (int petal = 0; petal < 5; ++petal) {
                // 1.2566 is a fifth of a full turn, and adding i turns each blossom differently.
                double angle = petal * 1.2566 + i;
                c.circle(x + std::cos(angle) * size * 0.6, y + std::sin(angle) * size * 0.6, size * 0.5);
                c.fill(mix(colour, darker(colour, 0.3), pick(0, 0.6)));
            }
            c.circle(x, y, size * 0.3).fill(rgb(0xf6dc7a));
        }
        out.picture("3d_flowers", c.image(), 1);
    }
    tree(out, "3d_tree1", 3, false, rgb(0x1f4a22), rgb(0x8abf4e));
    tree(out, "3d_tree2", 8, true, rgb(0x1c4428), rgb(0x6da850));
    tree(out, "3d_tree3", 15, false, rgb(0x2d5220), rgb(0xa7c557));
    paint(out, "3d_glow", 128, 128, [](float u, float v) {
        // Reaches 1 at the middle of each side and is capped in the corners, so the glow has faded
        // out before the border and shows no square outline.
        float far = std::min(1.0f, std::hypot(u - 0.5f, v - 0.5f) * 2);
        return glm::vec4(1, 1, 1, std::pow(1 - far, 2.0f));
    });
    paint(out, "3d_shade", 128, 128, [](float u, float v) {
        float far = std::min(1.0f, std::hypot(u - 0.5f, v - 0.5f) * 2);
        return glm::vec4(0, 0, 0, 0.62f * soft(1 - far));
    });
    // Morning sun through a window with six panes, as it lies on a floor.
    paint(out, "3d_sunlight", 128, 128, [](float u, float v) {
        auto pane = [](float at, float count) {
            float within = glm::fract(at * count);
            // Dark up to about 0.04 from a pane's edge and full from 0.15, which leaves soft bars
            // between the panes.
            return soft(std::clamp(std::min(within, 1 - within) * 9 - 0.35f, 0.0f, 1.0f));
        };
        float x = (u - 0.08f) / 0.84f;
        float y = (v - 0.08f) / 0.84f;
        // Needed because fract would repeat the panes in the margin of 0.08 around the window.
        bool inside = x > 0 && x < 1 && y > 0 && y < 1;
        return glm::vec4(1, 1, 1, inside ? pane(x, 2) * pane(y, 3) : 0.0f);
    });
    {
        Canvas c(1024, 256, 1);  // far hills and woods under a morning sky, for the edge of the world
        c.box(0, 0, 1024, 256).fill(rgb(0x6fb1e4), rgb(0xe6f3f4));
        Scatter pick(77);
        auto cloudAt = [&](double x, double y, double size) {
            for (int i = 0; i < 16; ++i) {
                double px = x + pick(-1, 1) * size;
                double py = y + pick(-0.16, 0.05) * size;
                double radius = size * pick(0.1, 0.3);
                // Copies go sideways only, since the horizon joins left to right but not top to
                // bottom.
                for (double shift : {-1024.0, 0.0, 1024.0}) {
                    c.circle(px + shift, py, radius).glow(px + shift, py, radius, rgb(0xffffff, 0.5), rgb(0xffffff, 0));
                }
            }
        };
        // The first entry names its type, and the plain braces after it take the same one.
        for (auto [x, y, size] : {std::tuple{120., 70., 80.}, {420., 50., 110.}, {700., 84., 70.}, {930., 60., 90.}}) {
            cloudAt(x, y, size);
        }
        struct Ridge {
            double level, height;
            int waves;
            Colour top, low;
        };
        // From far to near: each ridge sits lower and is painted over the one behind it.
        for (const Ridge& ridge : {Ridge{196, 20, 3, rgb(0x8fb4c4), rgb(0xb4d0d0)},
                                   {212, 14, 5, rgb(0x6f9c92), rgb(0x94ba9c)},
                                   {230, 8, 7, rgb(0x4f8450), rgb(0x6da05a)}}) {
            cairo_new_path(c.pen);
            cairo_move_to(c.pen, 0, 256);
            for (int x = 0; x <= 1024; x += 8) {
                double t = x / 1024.0 * 6.2831853;
                // Both waves make whole turns across the width, so the heights meet at the edges.
                // The first ridge stands at about 201.5 at x = 0 and again at x = 1024.
                double y = std::sin(t * ridge.waves) * 0.5 + std::sin(t * (ridge.waves + 4) + 2) * 0.3;
                cairo_line_to(c.pen, x, ridge.level + y * ridge.height);
            }
            cairo_line_to(c.pen, 1024, 256);
            cairo_close_path(c.pen);
            c.fill(ridge.top, ridge.low);
        }
        for (int i = 0; i < 420; ++i) {
            double x = pick(0, 1024);
            double size = pick(3, 8);
            c.ellipse(x, 246 - size * 0.4, size, size * 0.9).fill(mix(rgb(0x2f6434), rgb(0x5d9448), pick(0, 1)));
        }
        out.picture("3d_horizon", c.image(), 1);
    }
}

// Nothing here calls draw directly; it is handed over when this object is built.
const Family family{"scene_surfaces", draw};

}  // namespace
}  // namespace art::scenes
