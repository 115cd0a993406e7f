/*
 * Builds pictures by laying tinted layers over one another. Colouring only takes light away:
 * getJockeyColor gives the part of each channel to remove, tintOf turns it into bytes, and tinted
 * subtracts it. The horse skins, shirts, item tags and coat icons all pass through lay, which
 * clips, tints and blends one layer. Each layer covers what was laid before it, so the order of
 * these calls decides what stays visible.
 */
#include "frame/compositing.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <iterator>
#include <string>

#include "frame/constants.h"
#include "frame/session.h"
#include "frame/text_helpers.h"
#include "platform/log.h"

namespace ComHorseF {
namespace {

// A colour code is an index into this table, and some functions below use fixed codes, so entries
// must keep their places. Code 24 {0.5, 1, 1} takes away 128, 255 and 255, which turns white into
// the dark red {127, 0, 0}.
constexpr platform::Color colors[] = {
    {0, 0, 0},
    {0, 0, 0},
    {0.29412f, 0.29412f, 0.2549f},
    {0.09803f, 0.09803f, 0},
    {0, 0.2549f, 0.09803f},
    {0, 0.90196f, 0.90196f},
    {0.21568f, 0.88235f, 0.7647f},
    {1, 0.21568f, 0.88235f},
    {0.64705f, 0, 0.68627f},
    {0.88235f, 0.64705f, 1},
    {0.84313f, 0.84313f, 0.19607f},
    {0.49019f, 0.09803f, 0},
    {0.88235f, 0.7647f, 0.49019f},
    {0.2f, 0.19803f, 0},
    {0.49804f, 1, 0.49804f},
    {0, 0, 1},
    {0, 0.21568f, 1},
    {0, 0, 0.39215f},
    {0, 0.49804f, 1},
    {0.2549f, 0.74509f, 1},
    {0.72549f, 0.72549f, 0.72549f},
    {1, 0.2549f, 0},
    {0.0902f, 0.26667f, 0.74118f},
    {0, 0.47451f, 0.28235f},
    {0.5f, 1, 1},
    {1, 1, 0.7f},
    {0, 0, 1},
};

}  // namespace

platform::Color getJockeyColor(int lColor) {
    return colors[lColor >= 0 && lColor < static_cast<int>(std::size(colors)) ? lColor : 0];
}

}  // namespace ComHorseF

namespace PubF {
namespace {

using ComHorseF::getJockeyColor;
using platform::Color;
using platform::Picture;
using platform::Pixel;
using platform::Texture;

// The part must lie between 0 and 1 to fit the byte. Rounding makes 0.72549 into 185, where
// cutting would give 184.
std::uint8_t takenAway(float part) {
    return static_cast<std::uint8_t>(std::lround(part * 255));
}

// Held at 0, because a negative difference would wrap round in the byte: 100 less 185 would become
// 171.
Pixel tinted(Pixel pixel, Pixel tint) {
    const auto less = [](int from, int part) { return static_cast<std::uint8_t>(std::max(from - part, 0)); };
    return {less(pixel.r, tint.r), less(pixel.g, tint.g), less(pixel.b, tint.b), pixel.a};
}

Pixel tintOf(Color color) {
    return {takenAway(color.r), takenAway(color.g), takenAway(color.b), 0};
}

// Adding 127 makes the whole-number division round to the nearest value: under 0, over 255 and
// alpha 128 give 32767 / 255, which is 128.
std::uint8_t mixed(int under, int over, int alpha) {
    return static_cast<std::uint8_t>((under * (255 - alpha) + over * alpha + 127) / 255);
}

// Lays a tinted layer upon the target, in pixels from the top left.
void lay(const Texture& target, const Texture& layer, int left, int top, Color tintColor = {0, 0, 0, 1}) {
    if (!target || !layer) return;
    const int width = target->pixelWidth();
    const int layerWidth = layer->pixelWidth();
    if (layer->pixels().size() > target->pixels().size()) return;
    const Pixel tint = tintOf(tintColor);
    const auto source = layer->pixels();
    const auto painted = target->paint();
    // The loops count in the layer's own pixels and cover only the part that meets the target.
    // With top at -10 the layer's first ten rows are skipped.
    for (int y = std::max(0, -top); y < std::min(layer->pixelHeight(), target->pixelHeight() - top); ++y) {
        for (int x = std::max(0, -left); x < std::min(layerWidth, width - left); ++x) {
            const Pixel raw = source[static_cast<std::size_t>(y * layerWidth + x)];
            // Blending writes alpha 255, so without this test the empty parts of a layer would
            // turn transparent places of the target opaque.
            if (raw.a == 0) continue;
            const Pixel over = tinted(raw, tint);
            Pixel& under = painted[static_cast<std::size_t>((y + top) * width + x + left)];
            under = over.a == 255 ? over
                                  : Pixel{mixed(under.r, over.r, over.a), mixed(under.g, over.g, over.a),
                                          mixed(under.b, over.b, over.a), 255};
        }
    }
}

}  // namespace

void CopyTex(const Texture& target, const Texture& source) {
    if (!target || !source) return;
    const auto painted = target->paint();
    const auto pixels = source->pixels();
    const int width = std::min(target->pixelWidth(), source->pixelWidth());
    const int height = std::min(target->pixelHeight(), source->pixelHeight());
    // Copied row by row, because the pictures may differ in width. Alpha is copied too, and the
    // target keeps its pixels outside the shared area.
    for (int y = 0; y < height; ++y)
        std::copy_n(pixels.begin() + std::ptrdiff_t{y} * source->pixelWidth(), width,
                    painted.begin() + std::ptrdiff_t{y} * target->pixelWidth());
}

void TexAddcolor(const Texture& picture, Color color) {
    if (!picture) return;
    const Pixel tint = tintOf(color);
    for (Pixel& pixel : picture->paint()) pixel = tinted(pixel, tint);
}

void CombineTexNew(const Texture& target, const Texture& layer, int left, int top) {
    lay(target, layer, left, top);
}

// Turns the distance from the bottom into one from the top: a layer 40 high, 10 above the bottom
// of a target 128 high, gets top 78.
void CombineTex(const Texture& target, const Texture& layer, int left, int bottom) {
    if (target && layer) lay(target, layer, left, target->pixelHeight() - layer->pixelHeight() - bottom);
}

Texture Init_Texture(std::string_view name, int colorCode) {
    const Texture copy = Picture::load(name);
    if (colorCode > 0) TexAddcolor(copy, getJockeyColor(colorCode));
    return copy;
}

int getClothColor(int lInt, int lClass, int lSeries) {
    if (lInt == 1) return 1;
    return lSeries > 0 || lClass == 8 ? 2 : 0;
}

Texture Prepare_HorseTexture(const HorseLook& look, const Texture& plain) {
    const bool small = gHorseTexWidth == 128;
    // Positions are written for the 256 pixel skin and halved for the 128 pixel one, dropping
    // fractions: 147, 202 becomes 73, 101.
    const auto layer = [&](const Texture& skin, const std::string& name, int left, int top, int colorCode = 0) {
        const int scale = small ? 2 : 1;
        lay(skin, Picture::load(name + (small ? "_128" : "_256")), left / scale, top / scale,
            getJockeyColor(colorCode));
    };
    Texture skin;
    if (plain) {
        // The dress goes on a copy, so that the caller's plain skin stays plain and can be used
        // again.
        skin = Picture::make(plain->pixelWidth(), plain->pixelHeight());
        CopyTex(skin, plain);
    } else {
        const int coat = look.coat >= 1 && look.coat <= gMaxSpecialHR ? look.coat : 1;
        skin = Picture::load("iR_HPHorseBody" + CStr(coat));
        if (!skin) skin = Picture::make(gHorseTexWidth, gHorseTexHeight);
    }
    // The plain skin may be older than the present display level, and then it has another size.
    if (skin->pixelWidth() != gHorseTexWidth || skin->pixelHeight() != gHorseTexHeight)
        skin->resize(gHorseTexWidth, gHorseTexHeight);
    if (!plain) {
        layer(skin, "HorseBodyA", 0, 54);
        layer(skin, "HorseBodyB", 147, 202);
    }
    if (!look.racing) return skin;

    // The position is the cloth number, as getClothColor returns it. The runner's number is then
    // dark blue on cloth 0 and yellow on the others.
    constexpr std::array<int, 3> clothCodes{0, 25, 24};
    const int cloth = std::clamp(look.cloth, 0, 2);
    layer(skin, "RacingObj_A", 100, 17, clothCodes[static_cast<std::size_t>(cloth)]);
    layer(skin, "RacingObj_B" + twoDigits(look.number), 130, 54, cloth == 0 ? 25 : 26);
    if (look.markColor1 >= 1 && look.markColor2 >= 1) {
        layer(skin, "RacingObj_Ca01", 119, 165, look.markColor1);
        layer(skin, "RacingObj_Cb01", 119, 165, look.markColor2);
        layer(skin, "RacingObj_Cc01", 0, 0, look.markColor1);
        layer(skin, "RacingObj_Cd01", 0, 0, look.markColor2);
    }
    if (look.pattern >= 1 && look.patternColor >= 1) layer(skin, "RacingObj_Ce01", 119, 165, look.patternColor);
    // In each of the following pairs the first layer is tinted. The second keeps its own colours,
    // since code 0 takes nothing away, and must come later to lie on top.
    layer(skin, "RacingObj_Ea01", 0, 0, look.lineColor);
    layer(skin, "RacingObj_Eb01", 0, 0);
    layer(skin, "RacingObj_Fa01", 109, 165, look.lineColor);
    layer(skin, "RacingObj_Fb01", 109, 165);
    layer(skin, "RacingObj_Ga01", 116, 23, 20);
    layer(skin, "RacingObj_Gb01", 98, 20);
    return skin;
}

Texture Prepare_UserShirtTexture(const ShirtDesign& shirt) {
    const auto paint = [](const std::string& name, const ShirtPart& part) {
        const Texture painted = Init_Texture(name + '0', part.colors[0]);
        for (int i = 1; i <= 2; ++i) {
            // For cap style 3 this gives "Cap3-1" and "Cap3-2", tinted with colors[1] and
            // colors[2]. A style without one of these pictures just skips it.
            const std::string style = name + CStr(part.style) + '-' + CStr(i);
            if (Picture::exists(style))
                lay(painted, Picture::load(style), 0, 0, getJockeyColor(part.colors[static_cast<std::size_t>(i)]));
        }
        return painted;
    };
    const Texture whole = Picture::make(128, 128);
    // CopyTex keeps the alpha of the base layer, while lay would make its half transparent pixels
    // opaque.
    CopyTex(whole, Picture::load("Rd_Layer0"));
    lay(whole, paint("Cap", shirt.cap), 0, 0);
    lay(whole, paint("Body", shirt.body), 0, 0);
    lay(whole, paint("Sleeve", shirt.sleeves), 36, 64);
    return whole;
}

void Prepare_Item() {
    // The layer is painted on the background picture, so that the tag keeps the size of that picture.
    const auto tag = [](const std::string& background, const std::string& layer, int colorCode) {
        const Texture painted = Picture::load(background, platform::Shelf::game);
        lay(painted, Picture::load(layer), 0, 0, getJockeyColor(colorCode));
        return painted;
    };
    const std::string name = "IT_table_color_select_tag_";
    // Starts at 1, because position 0 of gItemColor holds no colour; itemColorPosition returns 0
    // for an unknown code.
    for (int i = 1; i < gItemColor.count(); ++i) {
        TexLineItem[i] = tag(name + "1_bg", name + '1', gItemColor[i]);
        TexMask1Item[i] = tag(name + "2_bg", name + "2a", gItemColor[i]);
        TexMask2Item[i] = tag(name + "2_bg", name + "2b", gItemColor[i]);
    }
}

const Texture& getSpecialHorseTex(std::string_view lSex, int lHR) {
    static std::array<Textures<gMaxSpecialHR + 1>, 2> icons;
    const bool mare = lSex == "F";
    if (lHR < gMinSpecialHR || lHR > gMaxSpecialHR) return mare ? TexPT_icon_female : TexPT_icon_male;
    Texture& icon = icons[mare ? 1 : 0][lHR];
    // Each icon is painted on first use and then kept, so the returned reference stays valid. If
    // the base picture fails to load, the slot stays empty and the next call tries again.
    if (!icon) {
        platform::log("PrepareSpecialHorseTex", CStr(lHR));
        icon = Picture::load(mare ? "PT_icon_female" : "PT_icon_male", platform::Shelf::game);
        lay(icon, Picture::load("PT_icon_horse" + CStr(lHR)), 0, 0);
    }
    return icon;
}

}  // namespace PubF
