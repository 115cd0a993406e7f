/*
 * Dresses a horse in two ways: with pieces of mesh that lie over the body, and with pictures for
 * layers on its skin. Both meet in the patches: the mesh takes its uv from the same patches that
 * the flat pictures are drawn into, so the two must change together. Hanging pieces are measured
 * along the clay on the right side and mirrored for the left. Tack painted on the body itself is a
 * strength from 0 to 1 at each touch of the map, put together from soft-edged bands.
 */
#include "tack.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>

#include "horse/coats.h"
#include "horse/rig.h"
#include "horse/sheet.h"
#include "kit/canvas.h"

namespace art::horse {
namespace {

using glm::vec2;
using glm::vec3;
using glm::vec4;

// Places on the skin's picture, which is 256 x 256.
struct Patch {
    float left, top, wide, high;
    // From 0 to 1 runs from the centre of the patch's first pixel to the centre of its last, which
    // keeps the uv off the neighbouring pixels. For clothLeft, x = 0 gives 130.5 and x = 1 gives
    // 191.5, before the division by 256.
    vec2 at(float x, float y) const { return vec2(left + 0.5f + x * (wide - 1), top + 0.5f + y * (high - 1)) / 256.0f; }
};
constexpr Patch clothLeft{130, 54, 62, 52}, clothRight{194, 54, 62, 52};
constexpr Patch saddle{130, 108, 62, 34}, reins{194, 108, 62, 8};

// Over the back and down a side: where a cloth lies that hangs `down` metres from the spine.
class Drape {
  public:
    // Walks round the body from straight above and notes how long the way over the surface is up
    // to each step. lengths[0] is 0, and the last angle is 63 * 0.04 = 2.52 radians.
    Drape(const Clay& body, float z) : clay(body), axis(0, 1.22f, z) {
        vec3 last = out(0);
        float length = 0;
        for (int i = 0; i < steps; ++i) {
            vec3 next = out(float(i) * step);
            length += glm::length(next - last);
            lengths[i] = length;
            last = next;
        }
    }
    // Turns a length on the surface back into an angle, in proportion between the two steps around
    // it. With lengths[5] = 0.30 and lengths[6] = 0.36, `down` = 0.345 lies at step 5.75, which is
    // 0.23 radians. Past the last length, the last step is carried on.
    vec3 at(float down) const {
        int i = 1;
        while (i + 1 < steps && lengths[i] < down) ++i;
        return out((float(i) - 1 + (down - lengths[i - 1]) / (lengths[i] - lengths[i - 1])) * step);
    }

  private:
    static constexpr int steps = 64;
    static constexpr float step = 0.04f;
    // Only a reference: the clay must outlive the drape.
    const Clay& clay;
    vec3 axis;
    float lengths[steps];
    // Angle 0 points up, and growing angles turn towards positive x, the side that counts as right
    // here.
    vec3 out(float angle) const { return outOf(clay, axis, {std::sin(angle), std::cos(angle), 0}); }
};

vec3 otherSide(vec3 v, bool left) {
    return left ? vec3(-v.x, v.y, v.z) : v;
}

}  // namespace

void addTack(platform::Mesh& mesh, const Figure& figure, bool near) {
    const Clay& clay = figure.clay;
    Sheet sheet(mesh);
    // A piece that hangs over the back: how `deep` it hangs, how far it is `raised` from the coat and its `uv`, at `s`
    // along the back and `t` down the side, both from 0 to 1.
    auto hang = [&](float rear, float front, int along, int down, auto deep, auto raised, auto uv) {
        for (bool left : {false, true}) {
            sheet.start(down + 1);
            for (int i = 0; i <= along; ++i) {
                float s = float(i) / float(along);
                Drape drape(clay, glm::mix(rear, front, s));
                for (int j = 0; j <= down; ++j) {
                    float t = float(j) / float(down);
                    vec3 on = drape.at(t * deep(s)), normal = clay.normal(on);
                    // Both halves must meet at the spine: with x at 0 and the normal straight up,
                    // their first vertices fall on the same place and are lit alike. Otherwise a
                    // gap or a crease could show.
                    if (j == 0) on.x = 0, normal = {0, 1, 0};
                    // The hold is looked up at the point on the coat, before it is raised but
                    // after it is mirrored, so each half follows its own side of the body.
                    sheet.add(otherSide(on + normal * raised(s, t), left), otherSide(normal, left), uv(left, s, t),
                              nearest(figure, otherSide(on, left)));
                }
            }
            // Mirroring turns the winding of triangles round, so the two sides need opposite
            // flags.
            sheet.weave(!left);
        }
    };
    // The cloth dips to 0.009 at its rear, front and lower edges and stands at 0.022 elsewhere.
    // Comparing s and t exactly works because i / along is exactly 0 and 1 at the ends. On the
    // left the picture runs from front to rear, so that numbers read the right way on both sides.
    hang(
        -0.52f, 0.18f, near ? 7 : 4, near ? 5 : 3, [](float) { return 0.47f; },
        [](float s, float t) { return s == 0 || s == 1 || t == 1 ? 0.009f : 0.022f; },
        [](bool left, float s, float t) { return left ? clothLeft.at(1 - s, t) : clothRight.at(s, t); });
    // A racing saddle is little more than a slip of leather with a low pommel and cantle.
    hang(
        -0.17f, 0.16f, near ? 5 : 2, near ? 3 : 2,
        [](float s) { return 0.23f * (0.55f + 0.45f * std::sin(s * 2.6f + 0.4f)); },
        [](float s, float t) { return 0.036f + 0.030f * (1 - t) * (std::pow(std::abs(s - 0.5f) * 2, 2.0f)); },
        [](bool, float s, float t) { return saddle.at(s, t); });

    if (!near) return;
    // Reins, from the bit along the neck to the rider's hands; seen from both sides.
    for (bool left : {false, true}) {
        const vec3 bit(0.052f, 1.575f, 1.365f), hand = rig()[hands].at + vec3(0.05f, 0, 0);
        // Each rein is a flat strip, added twice with opposite normals and windings, so that it
        // shows from either side.
        for (bool inside : {false, true}) {
            constexpr int parts = 7;
            sheet.start(2);
            for (int i = 0; i <= parts; ++i) {
                float s = float(i) / float(parts);
                // Sags by nothing at the ends and by 0.05 halfway.
                vec3 at = glm::mix(bit, hand, s) - vec3(0, 0.05f * std::sin(3.1416f * s), 0);
                // Keeps the rein on its own side of the middle, so that left and right do not
                // cross.
                at.x = std::max(at.x, 0.01f);
                // Moves the rein outwards until it is 0.012 clear of the body, but by no more than
                // 8 * 0.008 = 0.064.
                for (int round = 0; round < 8 && clay.distance(at) < 0.012f; ++round) at.x += 0.008f;
                // The two weights add up to 255 whatever the rounding: at s = 3/7, `held` is 109
                // and the head keeps 146. The rein thus passes evenly from the head to the hands.
                auto held = std::uint8_t(std::lround(255 * s));
                Hold hold{{head, hands, 0, 0}, {std::uint8_t(255 - held), held, 0, 0}};
                for (float edge : {0.009f, -0.009f}) {
                    sheet.add(otherSide(at + vec3(0, edge, 0), left), {(left != inside) ? -1 : 1, 0, 0},
                              reins.at(s, edge > 0 ? 0 : 1), hold);
                }
            }
            sheet.weave(left == inside);
        }
    }
}

namespace {

// The soft edge is 0.003 wide and centred on the border. With `half` = 0.010, the strength is 1 up
// to 0.0085 from the middle, 0.5 at 0.010 and 0 from 0.0115 on.
float band(float at, float middle, float half) {  // soft-edged, 1 inside
    return std::clamp((half - std::abs(at - middle)) / 0.003f + 0.5f, 0.0f, 1.0f);
}
// Rises from 0 to 1 within 0.002 either side of `from`. With the arguments swapped it serves as
// "below".
float above(float at, float from) {
    return std::clamp((at - from) / 0.004f + 0.5f, 0.0f, 1.0f);
}

bool onHead(const Touch& at) {
    return at.place == headSide;
}

// The hood leaves eyes, ears and nose free.
float hood(const Touch& at) {
    if (!onHead(at)) return 0;
    vec2 p = inHead(at.point);
    // 1 on the border of an ellipse round the eye, less inside it. The last factor of the product
    // below is 0 within the ellipse and reaches 1 at 1.125.
    float free = glm::length(offEye(at.point) / vec2(0.040f, 0.030f));
    return above(0.30f + p.y * 0.3f, p.x) * above(aheadOfNeck(at.point), 0.010f) *
           std::clamp((free - 1) * 8, 0.0f, 1.0f);
}

float straps(const Touch& at) {
    if (!onHead(at)) return 0;
    vec2 p = inHead(at.point);
    float nose = band(p.x, 0.345f + p.y * 0.15f, 0.010f);
    float brow = p.y > -0.01f ? band(p.x, 0.062f - p.y * 0.1f, 0.009f) : 0;
    // Ends at 0.47, where the line has come to about -0.032, close to the centre of the metal ring
    // in RacingObj_Fb01.
    float cheek = p.x < 0.47f && p.x > 0.01f ? band(p.y, -0.008f - 0.05f * p.x, 0.008f) : 0;
    float throat = p.y < 0 ? band(p.x, 0.045f - p.y * 0.55f, 0.007f) : 0;
    // The greatest, not the sum, so that crossing straps stay within 1.
    return std::max(std::max(nose, brow), std::max(cheek, throat));
}

float bandage(const Touch& at, float from, float to) {
    if (at.place != foreleg && at.place != hindLeg) return 0;
    // Only the upper border is higher on hind legs: 0.43 becomes 0.48.
    float raise = at.place == hindLeg ? 0.05f : 0;
    return above(at.point.y, from) * above(to + raise, at.point.y);
}

}  // namespace

// Needs `fine` x `fine` pixels, at least one of them with some alpha, as the mean colour is
// divided by the sum of alphas. That mean must be taken before the loop, which overwrites the
// alphas.
void clearTack(std::vector<vec4>& painted) {
    vec4 sum(0);
    for (const vec4& pixel : painted) sum += vec4(vec3(pixel) * pixel.a, pixel.a);
    vec3 coat = vec3(sum) / sum.a;
    constexpr int scale = fine / 256;
    for (int y = 0; y < fine; ++y) {
        for (int x = 0; x < fine; ++x) {
            vec4& pixel = painted[std::size_t(y * fine + x)];
            bool tack = x >= 129 * scale && y >= 51 * scale && y < 164 * scale;
            // Outside the patches, thin paint is filled up with the mean colour: at alpha 0.25, a
            // quarter is the pixel's own colour and the rest the mean.
            pixel = tack ? vec4(vec3(pixel), 0) : vec4(glm::mix(coat, vec3(pixel), pixel.a), 1);
        }
    }
}

void drawTackLayers(Output& out, const Map& map) {
    auto layer = [&](const std::string& name, int left, int top, const std::vector<vec4>& painted) {
        drawLayer(out, name, left, top, painted);
    };
    auto onBody = [&](auto strength, vec3 color) {
        return paintOn(map, [&](const Touch& at) {
            // Folds are darkened to 0.72 of the colour, while places in the open keep all of it.
            float shade = 0.72f + 0.28f * at.open;
            return vec4(color * shade, strength(at));
        });
    };
    auto flat = [&](auto draw) {
        // Drawn in the units of the patches, 256 across, at a scale that gives the `fine` pixels
        // of a painted skin.
        Canvas canvas(256, 256, fine / 256);
        draw(canvas);
        return flatPaint(canvas.image());
    };
    auto over = [](std::vector<vec4> under, const std::vector<vec4>& upper) {
        for (std::size_t i = 0; i < under.size(); ++i) {
            // Colours are not multiplied by alpha, so they are weighted here and divided again. An
            // upper alpha of 0.5 over an opaque pixel gives the average of both. Where both are
            // empty, the division is left out.
            float a = upper[i].a, b = under[i].a * (1 - a);
            if (a + b > 0) under[i] = vec4((vec3(upper[i]) * a + vec3(under[i]) * b) / (a + b), a + b);
        }
        return under;
    };
    constexpr vec3 white(1);

    // Cloth and number; the cloth's lower corners are round.
    layer("RacingObj_A", 100, 17, flat([](Canvas& c) {
              for (const Patch& cloth : {clothLeft, clothRight}) {
                  // The box starts 8 above the cloth with a radius of 7, so its upper round
                  // corners lie outside what is filled, and only the lower ones show.
                  c.box(cloth.left, cloth.top - 8, cloth.wide, cloth.high + 8, 7).inside([&] {
                      c.box(cloth.left, cloth.top, cloth.wide, cloth.high).fill(rgb(0xffffff), rgb(0xe2e2e2));
                      for (double x = 9; x < cloth.wide; x += 17) {
                          c.box(cloth.left + x, cloth.top, 5, cloth.high).fillAcross(rgb(0, 0), rgb(0, 0.05));
                      }
                  });
                  c.box(cloth.left + 1.5, cloth.top - 8, cloth.wide - 3, cloth.high + 6.5, 6).line(rgb(0, 0.22), 0.8);
              }
          }));
    for (int number = 1; number <= 12; ++number) {
        std::string text = std::to_string(number);
        layer("RacingObj_B" + (number < 10 ? "0" + text : text), 130, 54, flat([&](Canvas& c) {
                  for (const Patch* cloth : {&clothLeft, &clothRight}) {
                      // The number stands behind the rider's leg, where it can be seen.
                      double x = cloth->left + (cloth == &clothLeft ? 30 : 3);
                      c.textIn(text, x, cloth->top + 11, 29, 36, 42).fill(rgb(0xffffff));
                  }
              }));
    }
    // Hood in two colours and its pattern, bandages in two colours.
    layer("RacingObj_Ca01", 119, 165, onBody(hood, white));
    layer("RacingObj_Cb01", 119, 165,
          onBody(
              [](const Touch& at) {
                  if (!onHead(at)) return 0.0f;
                  vec2 p = inHead(at.point);
                  float ring = glm::length(offEye(at.point) / vec2(0.040f, 0.030f));
                  float cup = ring > 1 && ring < 1.75f && offEye(at.point).x < 0.03f ? 1.0f : 0.0f;
                  // The trim follows the hood's front border 0.015 behind it. Multiplying by the
                  // hood keeps it off the eye and the neck.
                  return std::max(cup, hood(at) * band(p.x, 0.285f + p.y * 0.3f, 0.013f));
              },
              white));
    layer("RacingObj_Ce01", 119, 165,
          onBody(
              [](const Touch& at) {
                  vec2 p = inHead(at.point);
                  vec2 off = glm::abs(p - vec2(0.20f, -0.055f));
                  // The sum of both distances makes a diamond, solid up to 0.030 and gone at
                  // 0.034. Off the head, hood() is 0 and so is the product.
                  return hood(at) * std::clamp((0.034f - off.x - off.y) / 0.004f, 0.0f, 1.0f);
              },
              white));
    layer("RacingObj_Cc01", 0, 0, onBody([](const Touch& at) { return bandage(at, 0.235f, 0.43f); }, white));
    layer("RacingObj_Cd01", 0, 0,
          onBody([](const Touch& at) { return std::max(bandage(at, 0.235f, 0.262f), bandage(at, 0.403f, 0.43f)); },
                 white));
    // Reins and breast strap, then the bridle: white leather, over it girth, stitches and metal in their own colours.
    auto breast = [](const Touch& at) {
        if (at.place != trunk && at.place != neckSide) return 0.0f;
        // The strap sinks towards the front: its middle is at 1.24 where z is 0.3 and at 1.18
        // where z is 0.8.
        return at.point.z > 0.16f && at.point.y > 1.0f ? band(at.point.y, 1.24f - 0.12f * (at.point.z - 0.3f), 0.014f)
                                                       : 0.0f;
    };
    auto girth = [](const Touch& at) {
        return at.place == trunk && at.point.y < 1.35f ? band(at.point.z, 0.10f, 0.034f) : 0.0f;
    };
    layer("RacingObj_Ea01", 0, 0,
          over(onBody(breast, vec3(0.93f)), flat([](Canvas& c) {
                   c.box(reins.left, reins.top, reins.wide, reins.high).fill(rgb(0xf2f2f2), rgb(0xc8c8c8));
               })));
    layer("RacingObj_Eb01", 0, 0,
          over(onBody(girth, vec3(0.90f, 0.89f, 0.86f)), flat([](Canvas& c) {
                   // Seven stitches, at 3 to 39 of 62, so only on the part of the rein nearer the
                   // bit, where s is 0.
                   for (double x = 3; x < 40; x += 6) {
                       c.box(reins.left + x, reins.top + 2, 2, reins.high - 4).fill(rgb(0x2a1c12, 0.55));
                   }
               })));
    layer("RacingObj_Fa01", 109, 165, onBody(straps, vec3(0.93f)));
    layer("RacingObj_Fb01", 109, 165,
          onBody(
              [](const Touch& at) {
                  if (!onHead(at)) return 0.0f;
                  vec2 p = inHead(at.point);
                  // Distance from a circle of radius 0.016. The metal is solid up to 0.003 to
                  // either side of it and fades out at 0.006.
                  float ring = std::abs(glm::length(p - vec2(0.475f, -0.028f)) - 0.016f);
                  return std::clamp((0.006f - ring) / 0.003f, 0.0f, 1.0f);
              },
              vec3(0.82f, 0.84f, 0.86f)));
    // The saddle: white leather, over it a seam and a strap in their own colours.
    layer("RacingObj_Ga01", 116, 23, flat([](Canvas& c) {
              c.box(saddle.left, saddle.top - 6, saddle.wide, saddle.high + 6, 6).inside([&] {
                  c.box(saddle.left, saddle.top, saddle.wide, saddle.high).fill(rgb(0xffffff), rgb(0xd8d8d8));
              });
          }));
    layer("RacingObj_Gb01", 98, 20, flat([](Canvas& c) {
              c.box(saddle.left + 3, saddle.top - 6, saddle.wide - 6, saddle.high + 3, 5).line(rgb(0xb9b2a6, 0.8), 0.7);
              c.box(saddle.left + 27, saddle.top, 5, saddle.high - 5, 1).fill(rgb(0x3a2a1e), rgb(0x1d1510));
          }));
}

}  // namespace art::horse
