/*
 * Draws what the player has won from globals that already hold it. For full wins, the races won in
 * the chosen list are unpacked once from a string of digits into flags and a count, and drawing
 * then reads these cached values. The view of the series keeps no such copy and reads its string
 * anew at each draw.
 */
#include "records/views/own_records.h"

#include "frame/constants.h"
#include "records/views/views.h"
#include "text/catalogue.h"
#include "world/player_record.h"
#include "world/race_cells.h"

namespace RecordF {

using namespace PubF;
using namespace DrawF;

// Must run after each change of lCurRacGroup, or draw() pairs the new list's tag and race names
// with the old list's flags. Slot 0 is a filler, because the lists count from 1.
void FullWinGrid::ChangeFullWinRacGroup() {
    const Slots<std::string, 5> won{"", gUserFullWin, gUserFullWin2, gUserFullWin3, gUserFullWin4};
    const Slots<std::int64_t, 5> completed{0, gUserNoofFullWin, gUserNoofFullWin2, gUserNoofFullWin3,
                                           gUserNoofFullWin4};
    const std::string races = won[lCurRacGroup];  // two digits for each race
    const int length = Len(races);
    lNoofFullWin = completed[lCurRacGroup];
    lFullWinArr = {};
    // For example, "0112" marks races 1 and 12, and the count becomes 2. A number above
    // gNoofRaceList has no slot.
    for (int at = 1; at <= length; at += 2) lFullWinArr[ValInt(Mid(races, at, 2))] = true;
    lFullWinCount = length / 2;
}

void FullWinGrid::draw(Album& album) {
    DrawHeader(TxtF::Race_FullWin);
    DrawSimpleTexture(raceGroupTag(lCurRacGroup), {803, 44, 38, 38});
    DrawSimpleTexture(album["RD_all_win_box"], 30, 88);
    DrawText(TxtF::Record_User_FullWin_Prize, {30, 88, 156, 60});
    DrawText(CStr(gFullWinCredits), {222, 88, 92, 60}, Align::centre, yellow);
    DrawText(CStr(gFullWinCoin), {359, 88, 71, 60}, Align::centre, yellow);
    DrawText(TxtF::Record_User_FullWin_SuccessRace, {431, 88, 171, 60});
    DrawText(CStr(lFullWinCount) + '/' + CStr(RaceF::gNoofRaceList), {603, 88, 114, 60}, Align::centre, yellow);
    if (lNoofFullWin > 0) {
        DrawSimpleTexture(TexPT_FullWin, 735, 96);
        DrawText('x' + CStr(lNoofFullWin), {788, 88, 113, 60}, Align::left, yellow, {}, Fit::cut);
    }
    // The first half of the races fills the left column and the second half the right one, so
    // gNoofRaceList has to be even for each race to get a cell.
    constexpr int rows = RaceF::gNoofRaceList / 2;
    list.draw(rows, [&](const List::Row& row) {
        drawRace(album, row.number, 0, row.top);
        drawRace(album, row.number + rows, 408, row.top);
    });
}

void FullWinGrid::drawRace(Album& album, int race, int left, int top) {
    const bool won = lFullWinArr[race];
    const platform::Texture grade = RaceF::gradeIcon(lCurRacGroup, race);
    {
        const Tint tint(won ? gDefaultColor : gray);
        DrawSimpleDetail(won ? TexBR_bar_w61_green : TexBR_bar_w61_black, left, top, CStr(race),
                         won ? cell::number : cell::grayNumberShowing0);
        DrawSimpleTexture(won ? TexBR_bar_w253_green : TexBR_bar_w253_dark, left + 61, top);
        DrawTextScroll(RaceF::gRaceDesc[lCurRacGroup][race], {left + 69, top + 8, 242, 44}, 23, Align::left, white,
                       Fit::cut);
        if (grade) DrawSimpleHeader(album[won ? "BR_bar_w88_blue" : "BR_bar_w88_dark"], left + 314, top, "", grade);
    }
    // Stands outside the block above, so that the gray tint of a race not won does not reach it.
    if (left == 0) DrawSimpleTexture(album["RD_all_win_bar_middle"], left + (grade ? 402 : 314), top);
}

void WonSeries::draw(Album& album) {
    DrawHeader(TxtF::User_UserSeries_Long);
    if (gUserSpecialList.empty()) drawEmptyList(nothingYet(), list.area);
    // One digit is one series: "31" gives two rows, series 3 and then series 1.
    list.draw(Len(gUserSpecialList), [&](const List::Row& row) {
        DrawSimpleTexture(album["RD_bar_golden"], 0, row.top);
        DrawTextScroll(TxtF::Series_Group[ValInt(Mid(gUserSpecialList, row.number, 1))], {0, row.top, 810, 42}, 26,
                       Align::centre);
    });
}

}  // namespace RecordF
