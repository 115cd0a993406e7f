// How each list looks and where its buttons lead: one row in the table of views.cpp.
#pragma once

#include <functional>
#include <span>
#include <string>
#include <vector>

#include "frame/album.h"
#include "frame/column_table.h"
#include "records/lists.h"
#include "records/prizes.h"
#include "records/records.h"

namespace RecordF {

inline constexpr int gColHeight = 60;

class RecordTable;

// A cell while it is drawn.
struct RecordCell {
    const Cell& cell;
    const RecordRow& row;
    RecordTable& table;
};

// A label of the catalogue, or words that are put together each time.
struct Words : std::function<std::string()> {
    Words(const std::string& label) : function([&label] { return label; }) {}
    Words(const char* words = "") : function([words] { return std::string(words); }) {}
    Words(std::string (*make)()) : function(make) {}
};

// One of the dark columns at the right. All dark columns of a page have the same width.
struct RecordColumn {
    Words heading{};
    const platform::Texture* icon = nullptr;
    std::function<void(const RecordCell&)> draw{};
    const char* ownIcon = nullptr;  // the name of an icon that only this screen uses
    bool (*shown)() = nullptr;
};

struct View {
    // What a row is about. The green cells at the left show it. Lists of horses and clubs also show the player there,
    // but only on their first page.
    enum Subject { player, jockey, horse, club, seriesWinner, level, playersOwn };
    enum Rank { unranked, sentUnless0, sent, rowNumber };
    enum Befriend { nobody, everyRow, filledRows };

    std::string_view name;
    Family family;
    Words title;
    Subject subject = player;
    Rank rank = unranked;
    std::vector<std::vector<RecordColumn>> pages{{}};
    Prize (*prize)(const RecordCell&) = nullptr;
    Befriend befriend = everyRow;
    std::int64_t (*ownClub)() = nullptr;  // the club to mark as the player's own, if not gGRPID
    bool newestTagged = false;
    std::string_view history{}, noofTop{}, previous{};  // the views that its buttons open
};

std::span<const View> views();
const View* viewNamed(std::string_view name);
const View* viewLeadingTo(std::string_view name);  // the view to which the back button leads; nullptr: the menu

std::string horseChampionshipTitle(std::string_view dash);
const std::string& coinStageName(int stage);
const platform::Texture& raceGroupTag(std::int64_t group);

}  // namespace RecordF
