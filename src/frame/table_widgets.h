// The pieces of tables: a title bar with a page counter, heading cells, and the cells of rows. column_table.h draws
// whole tables.
#pragma once

#include <initializer_list>
#include <string_view>

#include "frame/draw.h"

namespace PubF {

void DrawHeader(std::string_view lTitle, int lCurPage = 1, int lMaxPage = 1, Align place = Align::centre);

// Draws the title of a heading, or the icon if there is no title. With `withArrows`, the title leaves room for the sort
// arrows.
void drawInHeading(std::string_view title, const platform::Texture& icon, Area area, bool withArrows = false);

// Draws one heading cell. Returns where the next one begins. DrawSimpleDetail does the same for the cells of rows.
int DrawSimpleHeader(const platform::Texture& lHeadingTex, int left, int top, std::string_view lTitle,
                     const platform::Texture& lTex = {});

// How a cell shows its content. The kinds number, yellowNumber, redNumber and grayNumber leave a "0" blank.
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

void DrawSimpleSortArrow(Area heading, bool up, bool down);  // at the right end of the heading

// Whole rows of cells. lStyle has two characters. The first says how many cells are at the right (1 to 5). The second
// says which cells are at the left (a: 61 and 253 units wide, b: 61 and twice 253, c: twice 253). "2c" has a third cell
// at the right, 61 units wide.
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

// The grade of a horse in stars. lGradePer is how much of the next star is shown, in per cent. Horses that breed, with
// lBorn 1 or 2, have other stars.
struct StarRow {
    int below = 17;  // from `top` down to the stars; 7 in a low row
    int pitch = 26;  // from one star to the next; 23 in a narrow row
};
void DrawHorseStar(int lBorn, int lGrade, int lGradePer, int left, int top, StarRow row = {});
void drawPartOfStar(const platform::Texture& star, int left, int top, int percent);

}  // namespace PubF
