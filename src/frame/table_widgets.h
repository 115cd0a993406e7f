// The pieces of tables: a title bar with a page counter, heading cells, and the cells of rows. A whole table of columns
// stands in column_table.h.
#pragma once

#include <initializer_list>
#include <string_view>

#include "frame/draw.h"

namespace PubF {

void DrawHeader(std::string_view lTitle, int lCurPage = 1, int lMaxPage = 1, Align place = Align::centre);

// What stands on a heading's ground: the title, or without one the icon. A title leaves room for the sort arrows.
void drawInHeading(std::string_view title, const platform::Texture& icon, Area area, bool withArrows = false);

// One cell after the other: each call returns where the next cell begins.
int DrawSimpleHeader(const platform::Texture& lHeadingTex, int left, int top, std::string_view lTitle,
                     const platform::Texture& lTex = {});

// What a cell shows and how. A "0" hides unless the kind says that it shows.
namespace cell {
enum Kind {
    text = 1,
    number = 2,
    yellowNumber = 3,
    insetText = 4,
    grayNumberShowing0 = 5,
    redNumber = 6,
    yellowText = 7,
    blackText = 8,
    blueText = 9,
    yellowTextToo = 11,
    numberShowing0 = 21,
    leftNumber = 22,
    yellowNumberShowing0 = 31,
    leftYellowNumber = 32,
    grayNumber = 51,
};
}
void drawInCell(std::string_view content, Area area, cell::Kind kind, Align align = Align::left);
int DrawSimpleDetail(const platform::Texture& lDetailTex, int left, int top, std::string_view lTitle, cell::Kind lType,
                     const platform::Texture& lTex = {}, bool lCondition = true, Align align = Align::left,
                     int lTexHeight = 0);  // 0: the height of the cell's picture

void DrawSimpleSortArrow(Area heading, bool up, bool down);  // at its right end

// Whole rows by a code of two characters: the cells at the right (1 to 5), then the cells at the left (a: 61 and 253
// wide, b: 61 and twice 253, c: twice 253).
struct Heading {
    std::string_view title;
    const platform::Texture* icon = nullptr;
};
struct Detail {
    std::string_view title;
    cell::Kind kind = cell::text;  // text, number or yellowNumber
};
void Draw_Bar_Heading(std::string_view lStyle, int left, int top, std::initializer_list<Heading> cells);
void Draw_Bar_Detail(std::string_view lStyle, int left, int top, bool lRedColor, std::initializer_list<Detail> cells);
void Draw_Bar_Detail_Title(const platform::Texture& lTex, int left, int top, std::string_view lTitle, cell::Kind lType);

// The grade of a horse in stars, the last one cut to its share (0 to 100). Horses that breed have stars of their own.
struct StarRow {
    int below = 17;  // the top that is given; 7 in a low row
    int pitch = 26;  // 23 in a narrow one
};
void DrawHorseStar(int lBorn, int lGrade, int lGradePer, int left, int top, StarRow row = {});
void drawPartOfStar(const platform::Texture& star, int left, int top, int percent);

}  // namespace PubF
