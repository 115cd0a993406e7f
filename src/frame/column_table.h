// A list with columns. The screen only describes the columns, page by page. The table draws the headings, the sort
// arrows, the cells and the chosen row, and handles the taps on them.
//
//     ColumnTable table{{0, 132, 831, 434}};
//     table.columns = {{"", 61, showPosition, {}, Tone::green},                // on every page
//                      {TexPT_Horse_icon, 253, gRanchName, {2, 3}, Tone::green}};
//     table.pages = {{{Horse_Grade, 227, drawStars, {4, 5}},                   // void drawStars(const Cell&)
//                     {Horse_Distance, 165, {distance, cell::number}, {6, 7}}},  // std::string distance(int row)
//                    {{Horse_Father, 248, gRanchFather, {20, 21}}}};
//     table.sorting = {&gRanchSortNo, &gRanchSortBy, [](int key) { SortRanchList(gRanchSortBy = key); }};
//     ...
//     table.draw(gRanch.rows(), gRanchSelect);
//     if (const ColumnTable::Tap tap = table.touch(press)) gRanchSelect = tap.position;
#pragma once

#include <concepts>
#include <functional>
#include <string>
#include <vector>

#include "frame/list.h"
#include "frame/session.h"
#include "frame/sound.h"
#include "frame/table_widgets.h"
#include "frame/textures.h"

class ColumnTable;

// The background of a cell. In a marked row, green cells are red.
enum class Tone { none, black, dark, green, red, blue, gold, grand };
void drawGround(Tone tone, Area area);

// One cell, or a whole row, while it is drawn.
struct Cell {
    int row;       // of the data
    int position;  // in the order on show, from 1
    Area area;     // in the content of the list
    ColumnTable& table;

    void text(std::string_view content, PubF::cell::Kind kind = PubF::cell::text, Align align = Align::left) const {
        PubF::drawInCell(content, area, kind, align);
    }
    void number(std::int64_t value, PubF::cell::Kind kind = PubF::cell::number) const { text(PubF::CStr(value), kind); }
    void icon(const platform::Texture& picture) const { DrawF::DrawTextureCentred(picture, area); }

    // A button at this offset from the cell's corner. A tap counts anywhere in the height of the row, and does not
    // choose the row. `action` gets the row of the data.
    void button(const platform::Texture& picture, int left, int top, std::function<void(int row)> action,
                const platform::SoundClip* sound = &SoundF::AudSelect) const {
        button(picture, {left, top, PubF::widthOf(picture), PubF::heightOf(picture)}, std::move(action), sound);
    }
    void button(const platform::Texture& picture, Area inCell, std::function<void(int row)> action,
                const platform::SoundClip* sound = &SoundF::AudSelect) const;
    // The same, but a tap counts only within `reach`, which is measured from the cell's corner, too.
    void button(const platform::Texture& picture, int left, int top, Area reach, std::function<void(int row)> action,
                const platform::SoundClip* sound = &SoundF::AudSelect) const;
};

// What a column shows: a column of the data, a function of the row that gives a text, a number or a picture, or a
// function that draws the cell itself. The number 0 is left blank, unless the kind shows it, as cell::numberShowing0.
class CellContent {
  public:
    using Kind = PubF::cell::Kind;

    CellContent() = default;
    template <std::invocable<const Cell&> Draw>
    CellContent(Draw draw) : draw(std::move(draw)) {}
    template <std::invocable<int> Value>
    CellContent(Value value, Kind kind = {}, Align align = Align::left)
        : draw([=](const Cell& cell) { show(cell, value(cell.row), kind, align); }) {}
    template <class Value>
    CellContent(const Column<Value>& column, Kind kind = {}, Align align = Align::left)
        : draw([&column, kind, align](const Cell& cell) { show(cell, column[cell.row], kind, align); }) {}

    std::function<void(const Cell&)> draw;

  private:
    template <class Value>
    static void show(const Cell& cell, const Value& value, Kind kind, Align align) {
        if constexpr (std::same_as<Value, platform::Texture>) {
            cell.icon(value);
        } else if constexpr (std::convertible_to<Value, std::string_view>) {
            cell.text(value, kind ? kind : PubF::cell::text, align);
        } else {
            cell.text(PubF::CStr(value), kind ? kind : PubF::cell::number, align);
        }
    }
};

inline void showPosition(const Cell& cell) {
    cell.number(cell.position);
}

// Returns a function that tells whether a row is the player's own. `ids` is the column with the players' ids.
inline auto isPlayerIn(const Column<std::int64_t>& ids) {
    return [&ids](int row) { return ids[row] == PubF::gUserID; };
}

struct TableColumn {
    struct Heading {  // words or an icon
        Heading(const char* words = "") : words(words) {}
        Heading(std::string words) : words(std::move(words)) {}
        Heading(platform::Texture icon) : icon(std::move(icon)) {}
        std::string words;
        platform::Texture icon;
    };
    // The sort keys that the two arrows of the heading stand for. 0: the list cannot be sorted by this column. A tap on
    // the heading sorts by `up`, and the next tap by `down`. With `downFirst`, it is the other way round.
    struct Sort {
        int up = 0;
        int down = 0;
        bool downFirst = false;
    };
    struct Ground {  // the background: a tone or a picture
        Ground(Tone tone = Tone::black) : tone(tone) {}
        Ground(platform::Texture picture) : tone(Tone::none), picture(std::move(picture)) {}
        Tone tone;
        platform::Texture picture;
    };

    Heading heading;
    int width = 0;
    CellContent content{};
    Sort sort{};
    Ground ground{};
};

// A list without rows shows a few words on a plate in its middle.
void drawEmptyList(std::string_view words, Area list);
std::string noHorsesYet();
std::string nothingYet();  // no words while a request runs, because the rows may still come

class ColumnTable {
  public:
    // `area` is where the rows are seen; the headings stand right above it.
    explicit ColumnTable(Area area, int rowHeight = 60);

    std::vector<TableColumn> columns;             // at the left of every page
    std::vector<std::vector<TableColumn>> pages;  // the other columns of each page
    int page = 1;
    int pageCount() const { return std::max(int(pages.size()), 1); }
    void nextPage() { page = page % pageCount() + 1; }

    // The table does not sort by itself. The code that owns the data does so, in `sortBy` and when a reply has come.
    struct Sorting {
        const std::vector<int>* order = nullptr;  // the row at each position, from 1; null: unsorted
        const int* key = nullptr;                 // the present sort key
        std::function<void(int key)> sortBy{};    // changes the sort key, and sorts
        const platform::SoundClip* sound = &SoundF::AudClick;
    } sorting;

    std::function<bool(int row)> marked;       // whether its green cells are red, as in the player's own row
    std::function<void(const Cell&)> overRow;  // draws on top of a row's cells
    std::function<void(const Cell&)> foot;     // draws one more row at the end; a tap on it has position rows + 1
    std::string (*whenEmpty)() = nullptr;      // the words on the screen while the table has no rows
    int spareRows = 0;                         // height of the empty space at the end in rows, the foot included
    platform::Point* keptScroll = nullptr;     // keeps the scroll position when the scene ends; null: it is lost

    void draw(int rows, int chosenPosition = 0);
    void drawHeadings();  // draw() does both
    void drawRows(int rows, int chosenPosition = 0);

    struct Tap {
        int position = 0;
        int row = 0;  // 0 for the foot
        explicit operator bool() const { return position != 0; }
    };
    // Scrolls, sorts and presses the buttons in the cells. Returns the row that was tapped, if no button was.
    Tap touch(const ControlF::Press& press);

    void show(int position);  // scrolls just far enough to show this row
    int rowAt(int position) const;

    List list;

  private:
    friend Cell;
    struct CellButton {
        Area area;
        int row;
        std::function<void(int row)> action;
        const platform::SoundClip* sound;
    };

    template <class Visit>
    void eachColumn(int left, Visit visit) const;
    Area headingAt(int left, int width) const;
    void drawRow(const List::Row& line, bool chosen);
    bool touchHeadings(platform::Point tapped);

    int rowHeight;
    int rows = 0;
    std::vector<CellButton> buttons;           // of the rows that were drawn last
    platform::Point held = ControlF::nowhere;  // where the finger presses, in the content of the list
};
