/*
 * Builds the columns of the runner tables, each with a heading, a width and a way to fill one
 * cell, where the row is the runner's number. runnerColumns gives those that do not depend on a
 * page, informationColumns those of one page, and the result screen borrows several of them. The
 * cells read the shared gRAC_ arrays at drawing time, so new values show without building the
 * columns again. Choices made while building, such as the kind of ground or the page, stay fixed
 * until the columns are built anew.
 */
#include "race/card/runner_columns.h"

#include "boxes/profile_pictures.h"
#include "frame/compositing.h"
#include "frame/number_fonts.h"
#include "race/card/card.h"
#include "race/engine/runner_setup.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horse_rules.h"
#include "world/jockeys.h"
#include "world/runner_pictures.h"
#include "world/runners.h"
#include "world/top_bar.h"

namespace RaceCardF {
namespace {

using namespace DrawF;
using namespace PubF;
using namespace RaceF;
using platform::Picture;
using Columns = std::vector<TableColumn>;

constexpr int dirt = 3, clubLeader = 9;

// The top of something of this height that stands in the middle of the row.
int topOf(const Cell& at, int height) {
    // A picture 40 high in a row of 60 starts 10 below the top of the row.
    return at.area.top() + (int(at.area.height) - height) / 2;
}

// The cell keeps a reference to the array, not a copy, so the array must outlive the table. The
// same holds for names below.
template <class Value>
CellContent numbers(const Runners<Value>& values, cell::Kind kind = cell::number) {
    return [&values, kind](const Cell& at) { at.number(values[at.row], kind); };
}

CellContent names(const Runners<std::string>& values) {
    return [&values](const Cell& at) {
        DrawTextScroll(values[at.row], at.area.inset(5, 0), 22, Align::left, white, Fit::cut);
    };
}

void drawNumberBall(const Cell& at) {
    // The ground has to be painted first, or it would cover the number.
    drawGround(ownerTone(at.row), at.area);
    Draw_HorseNo(at.area.left() + 6, topOf(at, 32), at.row);
}

void drawHorse(const Cell& at) {
    drawGround(ownerTone(at.row), at.area);
    const bool king = gRAC_HOR_TopHorse[at.row] != 0;
    // The name gives up 44 of its width to make room for the icon at the right edge.
    const Area name{at.area.x + 5, at.area.y, king ? 143 : 187, at.area.height};
    DrawTextScroll(gRAC_HOR_Name[at.row], name, gFontSize, Align::left, white, Fit::cut);
    if (king) DrawSimpleTexture(TexPT_friend_bar_icon_horse_king, at.area.right() - 51, topOf(at, 40));
}

// ---- Page 1: riders, or their clubs

TableColumn photoColumn() {
    return {"", 52, [](const Cell& at) {
                DrawSimpleTexture(FacebookF::getFacebookPic(gRAC_FBID[at.row]), {at.area.x + 6, topOf(at, 40), 40, 40});
            }};
}

void drawRider(const Cell& at) {
    drawGround(ownerTone(at.row), at.area);
    at.text(riderName(at.row), cell::insetText, Align::centre);
}

void drawTitles(const Cell& at) {
    drawGround(ownerTone(at.row), at.area);
    const std::int64_t titles = gRAC_USR_NoofTopTrainer[at.row];
    // Up to four titles are shown as icons 45 apart. From five on there is one icon with the count
    // beside it, such as "x 5", as more icons would not fit into the 197 of the column.
    for (int i = 0; i < (titles > 4 ? 1 : titles); ++i)
        DrawSimpleTexture(TexPT_friend_bar_icon_trainer, at.area.left() + 2 + 45 * i, topOf(at, 40));
    if (titles > 4)
        DrawTextScroll("x " + CStr(titles), {at.area.x + 64, at.area.y, 125, at.area.height}, {25, 1}, Align::left,
                       yellow, Fit::cut);
}

// Wraps another content so that runners without a club get an empty cell. The content is copied
// into the new one, so a temporary may be passed.
CellContent ofMembers(CellContent content) {
    return [content](const Cell& at) {
        if (gRAC_GRP_ID[at.row] != 0) content.draw(at);
    };
}

Columns clubs() {
    return {photoColumn(),
            clubColumn(165, Align::left),
            clubRankColumn(102, Align::left),
            {TexPT_Cup[5], 66, ofMembers(numbers(gRAC_GRP_TopCup5, cell::yellowNumber))},
            {TexPT_Cup[6], 66, ofMembers(numbers(gRAC_GRP_TopCup6, cell::yellowNumber))}};
}

// ---- Pages 2 to 6

Columns training() {
    // The picture is loaded once, when the column is built, and kept by the cell.
    const auto verdict = [tip = Picture::load("RA_race_card_icon_good")](const Cell& at) {
        if (chineseText()) return at.text(gRAC_HOR_Comment[at.row], cell::text, Align::centre);
        // One less than the stored number is drawn: 3 gives two icons, at 32 and 58, while 0 and 1
        // give none.
        for (int i = 0; i < gRAC_NoofFinger[at.row] - 1; ++i)
            DrawSimpleTexture(tip, at.area.left() + 32 + 26 * i, topOf(at, 23));
    };
    return {
        silksColumn(),
        {Picture::load("PT_horse_room_bar_heading_1_icon_1"), 52, numbers(gRAC_HOR_NoofTrain1, cell::numberShowing0)},
        {Picture::load("PT_horse_room_bar_heading_1_icon_2"), 52, numbers(gRAC_HOR_NoofTrain2, cell::numberShowing0)},
        {TxtF::Race_Comment, 297, verdict}};
}

// How well each horse likes today's ground.
TableColumn goingColumn() {
    // Capturing aptitude by reference is sound after the return, because it refers to the shared
    // array that was passed in and not to the local parameter.
    const auto column = [](const std::string& ground, const Runners<int>& aptitude, std::string (*grade)(int)) {
        return TableColumn{
            ground, 52, {[&aptitude, grade](int n) { return grade(aptitude[n]); }, cell::text, Align::centre}};
    };
    // Wet weather comes first, so a wet race on dirt shows how the horses like rain and not how
    // they like dirt.
    if (RunF::isWet(gRaceWeather)) return column(TxtF::Horse_Rain, gRAC_HOR_Rain, getRainGrade);
    if (gCur_RaceLand == dirt) return column(TxtF::Pub_DirtLand, gRAC_HOR_Dirt, getDirtGrade);
    return column(TxtF::Pub_GreenLand, gRAC_HOR_Green, getGreenGrade);
}

Columns form() {
    const auto carried = [](const Cell& at) {
        // Weights of 130 and more stand out in red.
        at.number(gRAC_HOR_WT[at.row], gRAC_HOR_WT[at.row] < 130 ? cell::number : cell::redNumber);
    };
    return {silksColumn(),
            runStyleColumn(),
            goingColumn(),
            {TxtF::Horse_Age, 52, numbers(gRAC_HOR_Age)},
            {TxtF::Horse_Point, 52, numbers(gRAC_HOR_Point)},
            {TxtF::Race_WT, 52, carried},
            {TxtF::Race_HorseWeight, 86, numbers(gRAC_HOR_Weight)}};
}

Columns breeding() {
    return {silksColumn(),
            {TxtF::Horse_Sex, 52, [](int n) { return getSpecialHorseTex(gRAC_HOR_Sex[n], gRAC_HOR_HR[n]); }},
            {TxtF::Horse_Father, 165, names(gRAC_HOR_Father)},
            {TxtF::Horse_Mother, 165, names(gRAC_HOR_Mother)}};
}

void drawLastPlaces(const Cell& at) {
    constexpr Color green{0, 1, 0, 1}, unplaced{0.8f, 0.8f, 0.8f, 1};
    // The list holds one character for each finish, and Mid counts from 1. Ten places of 20 after
    // a margin of 15 take 215 of the column's 227.
    for (int i = 0; i < 10; ++i) {
        const std::string finish = Mid(gRAC_HOR_ResultList[at.row], i + 1, 1);
        const Color color = finish == "1" ? yellow : finish == "2" ? lightRed : finish == "3" ? green : unplaced;
        DrawNumber(finish, {at.area.left() + 15 + 20 * i, at.area.y, 20, at.area.height}, Align::left, color);
    }
}

Columns record() {
    return {silksColumn(),
            {TxtF::Race_ResultList, 227, drawLastPlaces},
            {TexPT_icon_GIint, 86, numbers(gRAC_HOR_INT, cell::yellowNumber)},
            {TexPT_icon_GI, 86, numbers(gRAC_HOR_G1)}};
}

Columns ownersHonours() {
    return {silksColumn(),
            {TexPT_Cup[1], 66, numbers(gRAC_USR_TopCup1, cell::yellowNumber)},
            {TexPT_Cup[2], 66, numbers(gRAC_USR_TopCup2, cell::yellowNumber)},
            {TexPT_Cup[10], 66, numbers(gRAC_USR_NoofTopTrainer, cell::yellowNumber)},
            {TexPT_Cup[11], 66, numbers(gRAC_USR_NoofTopHorse, cell::yellowNumber)},
            {TexPT_icon_GIint, 66, numbers(gRAC_USR_INT, cell::yellowNumber)},
            {TexPT_icon_GI, 66, numbers(gRAC_USR_G1)}};
}

}  // namespace

// Runners without an owner are tested first, so they stay black even while gUserID is 0. The
// player's own are red and those of other players blue.
Tone ownerTone(int runner) {
    return gRAC_USR_ID[runner] == 0 ? Tone::black : gRAC_USR_ID[runner] == gUserID ? Tone::red : Tone::blue;
}

std::string riderName(int runner) {
    // A jockey's name stands in only where a runner has no owner; gRAC_JOC_ID is not read
    // otherwise.
    return gRAC_USR_ID[runner] != 0 ? gRAC_USR_Name[runner] : JockeyF::gJOCName[gRAC_JOC_ID[runner]];
}

Columns runnerColumns() {
    // Tone::none leaves the ground to the cell where the cell paints the owner's tone itself. The
    // condition is used directly as an index, so it must lie within the arrows of
    // TexPT_status_arrow.
    return {numberColumn(),
            {TexPT_Horse_icon, 197, drawHorse, {}, Tone::none},
            {TxtF::Race_DrawNo, 52, numbers(gRAC_DrawNo)},
            {TxtF::Race_Fit, 52, [](int n) { return TexPT_status_arrow[gRAC_HOR_Condition[n]]; }}};
}

TableColumn numberColumn() {
    return {TxtF::Race_HorseNo, 43, drawNumberBall, {}, Tone::none};
}

TableColumn silksColumn() {
    const auto silks = [](const Cell& at) {
        DrawSimpleTexture(TexShirtSmall[at.row], {at.area.x + 1, topOf(at, 50), 50, 50});
    };
    return {TexPT_Shirt_icon, 52, silks, {}, Tone::blue};
}

// An arrow in one of four places: the further left, the nearer the front the horse likes to run.
TableColumn runStyleColumn() {
    const auto style = [arrow = Picture::load("MA_style_arrow1")](const Cell& at) {
        // Only the first character counts, and anything but 1 to 4 leaves the cell empty. The
        // arrow is centred on 26 * method - 11, that is on 15, 41, 67 or 93 of the 107. In rows
        // lower than 60 it shrinks to 22.
        const int method = ValInt(Left(gRAC_HOR_RunningMethod[at.row], 1));
        const int size = at.area.height < 60 ? 22 : heightOf(arrow);
        if (method >= 1 && method <= 4)
            DrawSimpleTexture(arrow, {at.area.left() + 26 * method - 11 - size / 2, topOf(at, size), size, size});
    };
    return {TxtF::Horse_GoodRM, 107, style, {}, Picture::load("BR_bar_w107_blue")};
}

// The player's own club is yellow. Without ofMembers, a player who has no club could match runners
// that have none either.
TableColumn clubColumn(int width, Align align) {
    const auto club = [align](const Cell& at) {
        at.text(gRAC_GRP_Name[at.row], gRAC_GRP_ID[at.row] == gGRPID ? cell::yellowText : cell::text, align);
    };
    return {TexPT_UserGroup_icon, width, ofMembers(club)};
}

TableColumn clubRankColumn(int width, Align align) {
    const auto rank = [align](const Cell& at) {
        // The position picks the grade's name, so it must be a valid index of Group_Grade. It is
        // read for club members only.
        const int position = gRAC_GRP_Position[at.row];
        at.text(TxtF::Group_Grade[position], position == clubLeader ? cell::yellowText : cell::text, align);
    };
    return {TxtF::Group_MemberGrade, width, ofMembers(rank)};
}

Columns informationColumns(int page, bool showsClubs) {
    constexpr std::array later{training, form, breeding, record, ownersHonours};
    // Page 2 is entry 0 and page 6 entry 4; a higher page makes at throw. Whether clubs are shown
    // matters on the first page only.
    if (page > 1) return later.at(std::size_t(page - 2))();
    if (showsClubs) return clubs();
    return {photoColumn(),
            {TexPT_Jockey_icon, 197, drawRider, {}, Tone::none},
            {TexPT_friend_bar_icon_trainer, 197, drawTitles, {}, Tone::none}};
}

}  // namespace RaceCardF
