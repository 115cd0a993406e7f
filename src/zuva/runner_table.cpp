/*
 * Builds the table of runners for the race card and draws the details of a player's horse below
 * it. Small painters each fill one cell, reading the race's arrays at the row of that cell.
 * runnerTable puts them together as fixed columns and, outside the preview, one page of further
 * columns chosen by the kind of race. That choice is made once, when the table is built, while the
 * painters read their values as they draw.
 */
#include "zuva/runner_table.h"

#include "boxes/profile_pictures.h"
#include "frame/compositing.h"
#include "race/card/card.h"
#include "race/card/runner_columns.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horse_rules.h"
#include "world/race_kind.h"
#include "world/runners.h"
#include "zuva/championship.h"
#include "zuva/level_records.h"
#include "zuva/race_card.h"

namespace ZuvaRaceCardF {
namespace {

using namespace DrawF;
using namespace PubF;
using namespace RaceF;
using namespace TxtF;
using namespace ZuvaMainF;

// The name and rider columns have Tone::none because their painters lay this ground themselves,
// before the text.
void ownersGround(const Cell& cell) {
    drawGround(RaceCardF::ownerTone(cell.row), cell.area);
}

void name(const Cell& cell) {
    ownersGround(cell);
    cell.text(gRAC_HOR_Name[cell.row]);
}

// 129 is still in the usual colour, 130 is the first weight in red.
void weight(const Cell& cell) {
    const int pounds = gRAC_HOR_WT[cell.row];
    cell.number(pounds, pounds < 130 ? cell::number : cell::redNumber);
}

void rider(const Cell& cell) {
    ownersGround(cell);
    const std::int64_t owner = gRAC_USR_ID[cell.row];
    Area place = cell.area;
    // The photo is a square as high as the row, at the right end. In a cell 197 wide and 40 high
    // the width shrinks to 155, the photo takes the next 40 and 2 remain. The name then gets 152.
    if (gZuvaOnlineMode && owner != 0) {
        place.width -= place.height + 2;
        DrawSimpleTexture(FacebookF::photoOf(owner, RunV.gRacUserFBID[cell.row]),
                          {place.right(), place.y, place.height, place.height});
        place.width -= 3;
    }
    drawInCell(RunV.gRacUserName[cell.row], place, cell::text);
}

// A runner without an owner, number 0, gets an empty cell. Rows lower than 60 have the smaller
// offset from the top.
void grade(const Cell& cell) {
    if (gRAC_USR_ID[cell.row] == 0) return;
    DrawHorseStar(gRAC_HOR_Born[cell.row], gRAC_HOR_Grade[cell.row], 0, cell.area.left() + 2, cell.area.top(),
                  {.below = cell.area.height < 60 ? 7 : 17, .pitch = 23});
}

// Places 1 to 3 are shown as icons, any other value as a number.
void historicPlace(const Cell& cell) {
    const int place = ZuvaRaceF::gZRD_ResultNo[cell.row];
    if (place < 1 || place > 3) return cell.number(place);
    cell.icon(place == 1 ? TexPT_icon_First : place == 2 ? TexPT_icon_Second : TexPT_icon_Third);
}

void star(const Cell& cell) {
    if (!gRaceReplayMode) cell.icon(starOf(cell.row));
}

// The championship is tested first, so it decides the columns even if the online mode is set too.
// The tick keeps a reference to the album, which must outlive the table.
std::vector<TableColumn> furtherColumns(Album& album) {
    const auto tick = [&album](int horse) {
        return horse == gSelectZuvaChampHorse ? album["BE_bet_bar_4_tick"] : Texture();
    };
    std::vector<TableColumn> columns{RaceCardF::runStyleColumn(), {TexPT_Jockey_icon, 197, rider, {}, Tone::none}};
    if (gZuvaChampMode)
        columns.push_back({ZuvaChamp_SelHorseNo, 146, tick});
    else if (gZuvaOnlineMode)
        columns.push_back({"", 146, grade});
    else
        columns.insert(columns.end(), {{ZuvaRace_Result, 86, historicPlace}, {"", 66, star}});
    return columns;
}

}  // namespace

ColumnTable runnerTable(Album& album, const int& shown) {
    ColumnTable table{{0, 90, 866, 484}, RaceCardF::gHeight};
    table.columns = {RaceCardF::numberColumn(),
                     {TexPT_Horse_icon, 197, name, {}, Tone::none},
                     RaceCardF::silksColumn(),
                     {Race_DrawNo, 52, [](int horse) { return gRAC_DrawNo[horse]; }},
                     {Race_WT, 52, weight}};
    if (gZuvaRaceCardInfo != previewView) table.pages = {furtherColumns(album)};
    // Both shown and album are held by reference. The light thus follows the caller's variable
    // without a new table, but both must live as long as the table does.
    table.overRow = [&](const Cell& row) {
        if (row.row == shown) DrawTextureWidened(album["RA_race_card_bar_select_light"], row.area);
    };
    return table;
}

// Draws nothing for a runner whose owner is 0.
void drawOnlineProfile(Album& album, int horse) {
    if (gRAC_USR_ID[horse] == 0) return;
    // Lines are 43 high and counted from 1, so they begin at 382, 425, 468 and 511.
    const auto text = [](int line, std::string_view words, int left, int width, Font font = 0.9f) {
        DrawText(words, {left, 339 + 43 * line, width, 43}, Align::centre, white, font, Fit::cut);
    };
    for (int line = 1; line <= 4; ++line)
        DrawSimpleTexture(album[line == 2 ? "ZRC_buy_horse_bar_1" : "ZRC_buy_horse_bar_2"], 445, 339 + 43 * line);

    text(1, Horse_Sex, 444, 141);
    text(1, gRAC_HOR_Sex[horse] == "F" ? Horse_SexF : Horse_SexM, 592, 116);
    DrawSimpleTexture(getSpecialHorseTex(gRAC_HOR_Sex[horse], gRAC_HOR_HR[horse]), 710, 388);

    constexpr Font letter{0.9f, 0.9f, 1};
    text(2, Horse_Green, 444, 70);
    text(2, getGreenGrade(gRAC_HOR_Green[horse]), 512, 57, letter);
    text(2, Horse_Dirt, 569, 64);
    text(2, getDirtGrade(gRAC_HOR_Dirt[horse]), 635, 57, letter);
    text(2, Horse_Rain, 694, 64);
    text(2, getRainGrade(gRAC_HOR_Rain[horse]), 762, 57, letter);

    text(3, Horse_Father, 444, 141);
    text(3, gRAC_HOR_Father[horse], 589, 229, {0.8f, 0.9f});
    text(4, Horse_Mother, 444, 141);
    text(4, gRAC_HOR_Mother[horse], 589, 229, {0.8f, 0.9f});
}

}  // namespace ZuvaRaceCardF
