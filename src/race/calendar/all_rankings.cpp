/*
 * Shows a pop-up table with the positions that a player, a horse and a club hold on the rankings.
 * Start_AllRanking either opens it with the positions at hand or marks them all as noPart and
 * sends D50. Draw_AllRanking creates the box on the first draw, rebuilds its rows from the shared
 * positions, handles the press, and destroys the box once the close flag is up. The magnifier
 * leaves for a record list with the keep flag set, so the scroll position is stored outside the
 * box.
 */
#include "race/calendar/all_rankings.h"

#include <optional>

#include "frame/button.h"
#include "frame/column_table.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "records/lists.h"
#include "records/records.h"
#include "text/catalogue.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"

namespace AllRankingF {
namespace {

using namespace PubF;
using namespace TxtF;

// A value below 0 makes boardsOnShow() drop the row, whereas 0 stays in the table as "-".
constexpr int noPart = -1;

platform::Point gAllRankingScrollPos;

// Raises the flag and leaves the box alone, because the pressed button lives inside it;
// Draw_AllRanking destroys it afterwards.
void close() {
    gCloseAllRanking = true;
    gKeepShowAllRanking = false;
}

// The column and button lambdas hold `this`, so a Box must stay at its address; emplace() builds
// it in place.
struct Box {
    Box();
    // Table rows count from 1 and the vector from 0; row 0 would wrap round to a huge index.
    const Board& board(int row) const { return boards[std::size_t(row - 1)]; }

    platform::Texture TexRD_btn_img_magnifier = platform::Picture::load("RD_btn_img_magnifier");
    std::vector<Board> boards;
    ColumnTable table{{60, 159, 766, 370}};
    Button ButAllRankingBack{{775, 18, 80, 80}, nullptr, close, &SoundF::AudClose};  // not for the back key
};
std::optional<Box> box;

// The lambdas look up `boards` when they are called, so the columns are set once although the rows
// change on every draw.
Box::Box() {
    const auto position = [this](int row) { return board(row).position == 0 ? "-" : CStr(board(row).position); };
    const auto magnifier = [this](const Cell& cell) {
        cell.button(TexRD_btn_img_magnifier, 24, 3, [this](int row) {
            // Draw_AllRanking tests the close flag after the touch, so the pop-up goes in the same
            // call. Unlike close(), this leaves the keep flag up.
            gKeepShowAllRanking = gCloseAllRanking = true;
            // A list without parts has a null shownPart. The result of recordList itself is used
            // untested, so every board must carry a list name that the records know.
            if (int* part = RecordF::recordList(board(row).list)->shownPart) *part = RaceF::gRAIGroup;  // as in the row
            RecordF::openRecordList(board(row).list);
        });
    };
    table.columns = {
        {AllRanking_Desc, 496, {[this](int row) { return board(row).label; }, cell::yellowText}},
        {AllRanking_Rank, 124, {position, cell::yellowNumber}},
        {"", 124, magnifier},
    };
    table.keptScroll = &gAllRankingScrollPos;
}

}  // namespace

// The order is part of the protocol: UserChamp takes indexes 0 to 3, UserG1Champ 4, HorseChamp 5
// to 8, and so on up to 22. The pointers lead to globals and stay valid.
std::vector<int*> allPositions() {
    std::vector<int*> all;
    // Slot 0 is skipped, since race lists count from 1.
    const auto addByRaceList = [&](Slots<int, 5>& positions) {
        for (int list = 1; list <= 4; ++list) all.push_back(&positions[list]);
    };
    addByRaceList(AllRanking_UserChamp);
    all.push_back(&AllRanking_UserG1Champ);
    addByRaceList(AllRanking_HorseChamp);
    all.push_back(&AllRanking_GroupG1Champ);
    addByRaceList(AllRanking_GroupChamp);
    all.insert(all.end(), {&AllRanking_UserBet, &AllRanking_UserAccBet, &AllRanking_HorseKing,
                           &AllRanking_UserTopTrainerCur, &AllRanking_HorseTopHorseCur, &AllRanking_GroupTopGroupCur,
                           &AllRanking_ZuvaChamp, &AllRanking_ZuvaOnlineChamp, &AllRanking_UserG2Champ});
    return all;
}

std::vector<Board> boardsOnShow() {
    constexpr int mostWinsOfApprentice = 3;
    const int list = RaceF::gRAIGroup;
    // Outside race lists 1 to 4 this gives noPart, which hides the three rows by race list and
    // avoids a bad index.
    const auto ofThisList = [&](const Slots<int, 5>& positions) {
        return list >= 1 && list <= 4 ? positions[list] : noPart;
    };
    // The order here is the order on screen. For race list 2, Mid picks "B", so the label ends in
    // "(B)".
    std::vector<Board> boards{
        {Record_ZuvaChampRecord, AllRanking_ZuvaChamp, "ZuvaChamp"},
        {Record_ZuvaOnlineChampRecord, AllRanking_ZuvaOnlineChamp, "ZuvaOnlineChamp"},
        {Record_User_G2Champ, gUserG1 <= mostWinsOfApprentice ? AllRanking_UserG2Champ : noPart, "UserG2Champ"},
        {Record_User_TopTrainerChamp, AllRanking_UserTopTrainerCur, "UserTopTrainerCur"},
        {Record_Horse_TopofHorseChamp, AllRanking_HorseTopHorseCur, "HorseTopHorseCur"},
        {Record_Group_TopofGroupChamp, AllRanking_GroupTopGroupCur, "GroupTopGroupCur"},
        {Record_User_G1Champ, AllRanking_UserG1Champ, "UserG1Champ"},
        {Record_User_Champ + " (" + Mid("ABCD", list, 1) + ')', ofThisList(AllRanking_UserChamp), "UserChamp"},
        {Record_Horse_Champ, ofThisList(AllRanking_HorseChamp), "HorseChamp"},
        {Record_Horse_King, AllRanking_HorseKing, "HorseKing"},
        {Record_UserBet, AllRanking_UserBet, "UserBet"},
        {Record_UserAccBet, AllRanking_UserAccBet, "UserAccBet"},
        {Record_Group_G1Champ, AllRanking_GroupG1Champ, "GroupG1Champ"},
        {Record_Group_Champ, ofThisList(AllRanking_GroupChamp), "GroupChamp"},
    };
    std::erase_if(boards, [](const Board& board) { return board.position < 0; });
    return boards;
}

void Start_AllRanking(std::int64_t lUserID, std::int64_t lHORID, std::int64_t lGRPID, bool lLoadData) {
    // A close flag left up would shut the pop-up on its first draw.
    gCloseAllRanking = gKeepShowAllRanking = gReadyShowAllRanking = false;
    if (!lLoadData) return showPositions();
    AllRanking_UserID = lUserID;
    AllRanking_HORID = lHORID;
    AllRanking_GRPID = lGRPID;
    // Clears the positions of the previous player, horse and club, so that none of them shows
    // under the new ids.
    for (int* position : allPositions()) *position = noPart;
    NetProcessF::startRequest("D50");
}

void showPositions() {
    openBox("AllRanking", gShowAllRanking, gCloseAllRanking);
}

void Draw_AllRanking(float) {
    if (!gShowAllRanking) return;
    if (!box) box.emplace();
    // Refilled before both draw and touch, so a touched row number refers to the row just drawn.
    box->boards = boardsOnShow();
    DrawF::Draw_Box(BoxSize::large, AllRanking_Title);
    box->table.draw(int(box->boards.size()));
    if (nothingAbovePopUps()) {
        const ControlF::Press press = ControlF::readPress();
        if (!touchButtons(press, {&box->ButAllRankingBack})) box->table.touch(press);
    }
    // Tested last, when the button's lambda has returned, because reset() destroys that lambda
    // with the box.
    if (!gCloseAllRanking) return;
    closeBox("AllRanking", gShowAllRanking, gCloseAllRanking);
    box.reset();
}

void forgetAllRankings() {
    gKeepShowAllRanking = gReadyShowAllRanking = false;
    gAllRankingScrollPos = {};
    box.reset();
}

}  // namespace AllRankingF
