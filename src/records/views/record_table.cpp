/*
 * Turns a View, which says what to show, and a RecordList, which holds the rows, into the columns
 * of a ColumnTable. show() has to come before draw(), since it sets the two pointers that the rest
 * reads. draw() builds the columns of the current page afresh, and the table then calls back into
 * the cell methods with row numbers that count from 1. Rank, name, photo and friend button sit at
 * fixed positions that depend on each other, so a change of one width has to be followed through
 * the others.
 */
#include "records/views/record_table.h"

#include <algorithm>

#include "boxes/profile_pictures.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "social/friends.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/race_kind.h"
#include "zuva/friends.h"
#include "zuva/level_start.h"

namespace RecordF {
namespace {

using namespace PubF;

constexpr int firstWidth = 61, nameWidth = 253;
constexpr int rankWidth = 30, photoSize = 56, friendWidth = 40;
constexpr int lastRowWithFriend = 100;

// Places each friend by his rank and not by his slot: rank 3 goes to index 2, whatever slot he
// has. If two slots carry the same rank, the later one replaces the earlier, and a rank that no
// slot carries leaves an empty row.
std::vector<RecordRow> zuvaFriends() {
    using namespace ZuvaMainF;
    // The clamp comes before the cast, because a negative count would turn into a huge size.
    std::vector<RecordRow> rows(std::size_t(std::clamp(gZuvaFriend_NoofFriend, 0, gMaxZuvaFriend)));
    for (int slot = 1; slot <= gMaxZuvaFriend; ++slot) {
        const int rank = gZuvaFriend_Ranking[slot];
        if (rank < 1 || rank > std::ssize(rows)) continue;
        RecordRow& row = rows[std::size_t(rank - 1)];
        row.UserID = gZuvaFriend_USR_ID[slot];
        row.FBID = row.UserID == gUserID ? FacebookF::gFBMeID : gZuvaFriend_FBID[slot];
        row.UserName = gZuvaFriend_USR_Name[slot];
        row.NoofStar = double(gZuvaFriend_NoofStar[slot]);
        row.ZuvaLevel = gZuvaFriend_ZuvaLevel[slot];
    }
    return rows;
}

// `takenLeft` and `takenRight` are the widths that a rank, a photo or a button takes at the sides of the cell.
void drawNameIn(const Cell& cell, const std::string& name, int takenLeft, int takenRight) {
    const Area area = cell.area;
    drawInCell(name, {area.left() + takenLeft, area.y, int(area.width) - takenLeft - takenRight, area.height},
               cell::text);
}

}  // namespace

void replayRecord(int level) {
    ZuvaMainF::gSelectZuvaLevel = gRecordZuvaRecordTime_CurLevelNo = level;
    ZuvaMainF::chooseRace(ZuvaMainF::RaceKind::recordInRecords);
    ZuvaMainF::PrepareRecordTimeDetail();
}

// The callbacks hold `this`, so the table must stay where it was built. They look up `list` when
// called and so follow show() to the next list.
RecordTable::RecordTable(Album& album, std::function<void(std::string_view name)> open)
    : album(album), open(std::move(open)) {
    columns.marked = [this](int row) { return isOwn((*list)[row]); };
    columns.whenEmpty = nothingYet;
    columns.overRow = [this](const Cell& line) { drawOver(line); };
}

void RecordTable::show(const View& shown) {
    view = &shown;
    // A view without a list in recordList() gets the jockey mode's friends, copied at this moment;
    // later changes there appear after the next show().
    list = recordList(view->name);
    if (!list) {
        friends.received = zuvaFriends();
        list = &friends;
    }
    columns.pages.assign(view->pages.size(), {});
    columns.page = 1;
    columns.list.position = {};
}

void RecordTable::draw() {
    DrawHeader(view->title(), columns.page, columns.pageCount());
    columns.columns = columnsOfPage();  // anew, because the headings depend on the stage and the time
    // For levels, the real and the spare rows together make kTimedLevels.
    columns.spareRows = view->subject == View::level ? kTimedLevels - list->rows() : list == &friends ? 0 : 1;
    columns.foot = nullptr;
    // Holds back the line that asks for more rows while the list is empty and a request runs.
    const bool awaitsFirstPage = list->rows() == 0 && NetProcessF::gNetProcessStart;
    if (list->hasMore() && !awaitsFirstPage) {
        columns.foot = [this](const Cell& line) {
            drawGround(Tone::dark, line.area);
            DrawF::DrawText(TxtF::Record_PressReload, line.area, Align::centre, DrawF::yellow);
            line.button({}, 0, 0, {-30, 0, 810, gColHeight}, [this](int) { list->load(false); });
        };
    }
    columns.draw(list->rows());
}

bool RecordTable::namesPlayerToo() const {
    return columns.page == 1 &&
           (view->family == clubs || view->subject == View::horse || view->subject == View::seriesWinner);
}

std::vector<TableColumn> RecordTable::columnsOfPage() {
    // Indexed by the value of View::Subject, so the order must follow that enum.
    constexpr const platform::Texture* subjectIcons[] = {&TexPT_User_icon,      &TexPT_Jockey_icon, &TexPT_Horse_icon,
                                                         &TexPT_UserGroup_icon, &TexPT_Horse_icon,  &TexPT_User_icon};
    std::vector<TableColumn> all{
        {view->subject == View::level ? "Lv" : "",
         firstWidth,
         [this](const Cell& cell) { drawRank(cell); },
         {},
         Tone::green},
        {*subjectIcons[view->subject], nameWidth, [this](const Cell& cell) { drawName(cell); }, {}, Tone::green}};
    if (namesPlayerToo()) {
        const auto drawPlayer = [this](const Cell& cell) {
            drawNameIn(cell, (*list)[cell.row].UserName, 0, view->subject == View::seriesWinner ? 0 : photoSize + 6);
        };
        all.push_back({TexPT_User_icon, nameWidth, drawPlayer, {}, Tone::green});
    }

    const std::vector<RecordColumn>& page = view->pages[std::size_t(columns.page - 1)];
    const auto isShown = [](const RecordColumn& column) { return !column.shown || column.shown(); };
    const int count = int(std::ranges::count_if(page, isShown));
    // Five columns get 99 each and four get 124. With a second name, one column gets 248 and two
    // get 121 each, so a first page of that kind has to keep to two. At least one column must be
    // shown, or this divides by 0.
    const int width = !namesPlayerToo() ? 496 / count : count == 1 ? 248 : 121;
    for (const RecordColumn& column : page) {
        if (!isShown(column)) continue;
        TableColumn::Heading heading = column.heading();
        if (column.icon) heading.icon = *column.icon;
        if (column.ownIcon) heading.icon = album[column.ownIcon];
        // Keeps a reference to the column, which therefore has to live in the view itself and not
        // in a copy of the page.
        all.push_back({heading, width, [this, &column](const Cell& cell) {
                           column.draw({cell, (*list)[cell.row], *this});
                       }});
    }
    return all;
}

// An empty row has club 0, and so has a player without a club. It is still not his.
bool RecordTable::isOwn(const RecordRow& row) const {
    if (view->subject != View::club) return row.UserID == gUserID;
    // Where a view has ownClub, it replaces gGRPID: GroupChamp compares with gUSR_Champ_GRP_ID.
    return row.GRPID != 0 && row.GRPID == (view->ownClub ? view->ownClub() : gGRPID);
}

// If the row has a player's photo, it fills this cell, and drawName() draws the rank in front of the name.
void RecordTable::drawRank(const Cell& cell) const {
    const RecordRow& row = (*list)[cell.row];
    const bool hasPhoto = view->subject != View::horse && view->subject != View::club && view->subject != View::level;
    if (hasPhoto) return FacebookF::drawPortrait(row.FBID, 2, cell.area.top());
    if (view->rank != View::unranked) cell.number(view->rank == View::rowNumber ? cell.row : row.Count);
}

void RecordTable::drawName(const Cell& cell) const {
    const RecordRow& row = (*list)[cell.row];
    const int takenRight = offersFriend(cell.row) ? friendWidth + 4 : 0;
    if (view->subject == View::club) return drawNameIn(cell, row.GRPName, 0, takenRight);
    if (view->subject == View::horse || view->subject == View::seriesWinner)
        return drawNameIn(cell, row.HorseName, 0, takenRight);
    if (view->subject == View::level) {
        if (row.RaceTime != 0)
            FacebookF::drawPortrait(row.UserID == gUserID ? FacebookF::gFBMeID : row.FBID, 255, cell.area.top());
        // The name runs from 70 to 248, just short of the photo at 255.
        return DrawF::DrawTextScroll(row.UserName, {70, cell.area.y, 178, gColHeight}, 22, Align::left, DrawF::white,
                                     Fit::cut);
    }
    const std::int64_t rank = view->rank == View::rowNumber ? cell.row : row.Count;
    // A rank of 0 is left out, except in views of rank `sent`.
    if (view->rank != View::unranked && (rank != 0 || view->rank == View::sent))
        DrawNumber(CStr(rank), {64, cell.area.y, rankWidth, gColHeight}, Align::centre, DrawF::yellow);
    drawNameIn(cell, row.UserName, view->rank == View::unranked ? 0 : rankWidth, takenRight);
}

bool RecordTable::offersFriend(int number) const {
    const std::int64_t player = (*list)[number].UserID;
    if (view->befriend == View::nobody || (view->befriend == View::filledRows && player == 0)) return false;
    return number <= lastRowWithFriend && player != gUserID;
}

// Draws what lies over the finished cells of a row. The names leave room for it: the first ends 44
// short of its cell, at 270, before the friend button at 274, and the second ends 62 short, at
// 505, before the photo at 509.
void RecordTable::drawOver(const Cell& line) {
    if (namesPlayerToo() && view->subject != View::seriesWinner)
        FacebookF::drawPortrait((*list)[line.row].FBID, 509, line.area.top());
    if (view->newestTagged && line.row == 1) DrawF::DrawSimpleTexture(album["RD_bar_new_tag"], 0, 0);
    if (offersFriend(line.row))
        line.button(
            TexPT_icon_friend, 272, 10, {274, 2, friendWidth, gColHeight},
            [this](int row) { askToBefriend((*list)[row]); }, nullptr);
}

// The answer comes through a callback that captures nothing, so the chosen player is kept in
// gAddFriend_UserID. An empty row, with id 0, ends here without a question.
void RecordTable::askToBefriend(const RecordRow& row) {
    FriendF::gAddFriend_UserID = CStr(row.UserID);
    if (row.UserID <= 0) return;
    SoundF::effect(SoundF::AudSelect);
    lConfirmAddFriend.ask(TxtF::getMsg("RaceResult_AddFriend", row.UserName), [](bool yes) {
        if (yes) FriendF::Prepare_FriendRequest();
    });
}

}  // namespace RecordF
