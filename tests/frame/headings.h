// Tries the headings of a table as a player does: a tap sorts by that column, and the next turns the order round.
#pragma once

#include <array>

#include "frame/constants.h"
#include "frame/frame_fixture.h"
#include "frame/text_helpers.h"

struct SortHeading {
    const char* name;
    int page;
    float x;
    std::vector<std::size_t> fields;   // the record's fields that decide, the most important one first
    std::array<const char*, 3> order;  // values from top to bottom after the first tap
    bool tied = false;                 // the last two rows are equal, and keep their order both ways
};

struct SortedTable {
    float y;  // of its headings
    platform::Point pageButton;
    PubF::Fields record;                                   // field 0 is the id
    std::function<void(const std::string& records)> fill;  // so that the table has only these three rows
    std::function<std::vector<int>()> shown;               // the ids of the rows, from top to bottom

    // The rows differ only in the heading's own fields, so sorting by a wrong column would not change their order.
    void expectSortsBy(const std::vector<SortHeading>& headings) const {
        int page = 1;
        for (const SortHeading& heading : headings) {
            for (; page < heading.page; ++page) tap(pageButton);
            for (std::size_t decides = 0; decides < heading.fields.size(); ++decides) {
                SCOPED_TRACE(std::string(heading.name) + ", field " + PubF::CStr(heading.fields[decides]));
                fill(row(1, heading, decides, 1) + row(2, heading, decides, 2) + row(3, heading, decides, 0));
                tap({heading.x, y});
                EXPECT_EQ(shown(), (std::vector{3, 1, 2}));
                tap({heading.x, y});
                EXPECT_EQ(shown(), heading.tied ? (std::vector{1, 2, 3}) : (std::vector{2, 1, 3}));
            }
        }
    }

  private:
    static void tap(platform::Point at) {
        Frame::step(3, 200);
        Frame::tap(at.x, at.y);
    }
    // The less important fields would give the opposite order.
    std::string row(int id, const SortHeading& heading, std::size_t decides, std::size_t place) const {
        PubF::Fields fields = record;
        fields[0] = PubF::CStr(id);
        for (std::size_t i = decides; i < heading.fields.size(); ++i)
            fields.at(heading.fields[i]) = heading.order[i == decides ? place : 2 - place];
        std::string text;
        for (const std::string& field : fields) text += field + PubF::gSep;
        return text;
    }
};

inline constexpr std::array fewestFirst{"2", "9", "10"};  // sorted as texts, 10 would come first
inline constexpr std::array bestFirst{"3", "2", "1"};
inline constexpr std::array alphabetical{"Amber", "Birch", "Cedar"};
