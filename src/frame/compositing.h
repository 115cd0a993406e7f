// Horse skins, jockey shirts, colour tags and coat icons, painted together from layers. A layer is white where it can
// be coloured. A colour code says how much red, green and blue is taken away from that white.
//
// Only the coat icons are kept between two calls. The layers are loaded and unpacked again in each call.
#pragma once

#include <array>
#include <string_view>

#include "frame/textures.h"

namespace ComHorseF {
platform::Color getJockeyColor(int lColor);  // code 15 turns white into yellow, codes 0 and 1 leave it
}

namespace PubF {

// These functions paint on their first picture, and do nothing if a picture is missing. What lies outside is cut off. A
// layer with more pixels than the first picture is not painted at all.
void CopyTex(const platform::Texture& target, const platform::Texture& source);
void TexAddcolor(const platform::Texture& picture, platform::Color color);
void CombineTexNew(const platform::Texture& target, const platform::Texture& layer, int left, int top);
void CombineTex(const platform::Texture& target, const platform::Texture& layer, int left, int bottom);
platform::Texture Init_Texture(std::string_view name, int colorCode);  // a tinted copy of a picture

int getClothColor(int lInt, int lClass, int lSeries);  // of a race: 0 white, 1 blue, 2 red

struct HorseLook {
    int coat = 1;
    bool racing = false;  // with cloth, number, marks, pattern and lines
    int cloth = 0;
    int number = 1;  // of the runner, 1 to 12
    int markColor1 = 0;
    int markColor2 = 0;
    int pattern = 0;
    int patternColor = 0;
    int lineColor = 0;
};
// The skin of a horse model, gHorseTexWidth pixels wide. If `plain` is given, the racing dress is painted on a copy of
// that skin.
platform::Texture Prepare_HorseTexture(const HorseLook& look, const platform::Texture& plain = {});

inline const platform::Texture& maneTexture(int hair) {  // the first one for a number without a picture
    return TexIR_HorseHair[hair] ? TexIR_HorseHair[hair] : TexIR_HorseHair[1];
}

struct ShirtPart {
    int style = 0;
    std::array<int, 3> colors{};
    bool operator==(const ShirtPart&) const = default;
};
struct ShirtDesign {
    ShirtPart cap, body, sleeves;
    bool operator==(const ShirtDesign&) const = default;
};
platform::Texture Prepare_UserShirtTexture(const ShirtDesign& shirt);

// Tags of the colours that an item can have, by their position in gItemColor.
inline Textures<17> TexLineItem, TexMask1Item, TexMask2Item;
void Prepare_Item();

const platform::Texture& getSpecialHorseTex(std::string_view lSex, int lHR);  // icon of a horse; "F" is a mare

}  // namespace PubF
