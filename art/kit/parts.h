// What the pictures are put together from: plates, wells, glass cells, dialog boxes, words and badges.
#pragma once

#include <string_view>

#include "canvas.h"
#include "icons.h"

namespace art {

// A raised button face with a thin golden edge; it leaves room for its shadow inside the given area.
void plate(Canvas& canvas, double x, double y, double wide, double high, Colour face, double radius = 9);
// A sunken field for numbers and texts.
void well(Canvas& canvas, double x, double y, double wide, double high, double radius = 6, double depth = 0.75);
// A piece of a table row: coloured glass that joins its neighbours without a gap.
void glass(Canvas& canvas, double x, double y, double wide, double high, Colour tone, double opacity = 0.97);
// A piece of a heading row or a label in a row.
void heading(Canvas& canvas, double x, double y, double wide, double high, Colour tone = paint::pine);
// A dialog box: title band, paper, golden frame and, in its top right corner, the close mark.
void dialog(Canvas& canvas, double band, bool close = true);
void closeMark(Canvas& canvas, double x, double y, double radius = 17);
// The light round the chosen row of a list.
void rowLight(Canvas& canvas);

// Words with a dark contour.
void words(Canvas& canvas, std::string_view text, double x, double y, double wide, double high, double size,
           Colour colour = paint::white, Language language = Language::english);
// Words of metal: lit from above, with a dark contour and a shadow.
void metalWords(Canvas& canvas, std::string_view text, double x, double y, double wide, double high, double size,
                Colour metal = paint::gold, Language language = Language::english, Font font = Font::sans);

// Grade badge: 1 to 3, with a star for an international race.
void gradeBadge(Canvas& canvas, double x, double y, double wide, double high, int grade, bool international);
// Rosette with a place: 1 gold, 2 silver, 3 bronze, 4 green, 0 a dash.
void placeBadge(Canvas& canvas, double x, double y, double size, int place);
void starMark(Canvas& canvas, double x, double y, double radius, Colour colour);
Colour gradeColour(int grade, bool international);

// Draws one picture and hands it over.
template <class Draw>
void draw(Output& out, std::string_view name, double wide, double high, Draw paintIt, int scale = 2) {
    Canvas canvas(wide, high, scale);
    paintIt(canvas);
    out.picture(name, canvas.image(), scale);
}
// One pixel a unit: for what the game paints or stretches.
template <class Draw>
void drawPixels(Output& out, std::string_view name, double wide, double high, Draw paintIt) {
    draw(out, name, wide, high, paintIt, 1);
}

}  // namespace art
