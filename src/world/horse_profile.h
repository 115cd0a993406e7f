// Draws what is known of a horse in the player's stable, one line below the other. The stable's detail panel and the
// foal card are made of these lines.
#pragma once

#include "frame/number_fonts.h"
#include "world/horse_columns.h"

namespace MainScrF {

// Pictures whose names end in these numbers.
template <int size>
PubF::Textures<size> numbered(const std::string& name, std::initializer_list<int> numbers) {
    PubF::Textures<size> pictures;
    for (const int number : numbers) pictures[number] = platform::Picture::load(name + PubF::CStr(number));
    return pictures;
}

// One line of the profile. Every x is measured from the line's left edge.
struct Line {
    int left, top;

    Area at(int x, int width) const { return {left + x, top, width, 44}; }
    void label(std::string_view words, int x, int width, int size = 24, platform::Color color = DrawF::white) const {
        DrawF::DrawTextScroll(words, at(x, width).inset(2, 0), size, Align::centre, color);
    }
    void name(std::string_view words, int x, int width, int size, Align align) const {
        DrawF::DrawTextScroll(words, at(x, width), size, align, DrawF::white, Fit::cut);
    }
    void number(const auto& value, int x, int width, platform::Color color = DrawF::white) const {
        PubF::DrawNumber(PubF::CStr(value), at(x, width), Align::centre, color);
    }
    void picture(const platform::Texture& texture, int x, int y) const {
        DrawF::DrawSimpleTexture(texture, left + x, top + y);
    }
    void bar(const platform::Texture& texture, float ratio) const {
        DrawF::DrawSimpleTexturePartial(texture, left + 143, top + 2, ratio);
    }
};

struct HorseProfile {
    void beginAt(int left, int top) { margin = left, bottom = top; }
    Line next(const platform::Texture& ground, int height = 44);

    Line drawGrade(int horse);
    void drawParticulars(int horse);  // rating, age, sex, weight, life and going
    void drawLife(int horse);
    void drawRunning(int horse);
    void drawAbilities(int horse);
    void drawAbility(const std::string& name, int colour, float ratio);
    void drawParents(int horse);

    int margin = 0;
    int bottom = 0;  // of the lines drawn so far

    PubF::Textures<12> TexMA_table_bar = numbered<12>("MA_table_bar", {2, 3, 4, 5, 6, 8, 10, 11});
    PubF::Textures<6> TexMA_power_bar = numbered<6>("MA_power_bar", {1, 2, 3, 4, 5});
    platform::Texture TexMA_style_arrow1 = platform::Picture::load("MA_style_arrow1");
    WeightMark weight;
};

}  // namespace MainScrF
