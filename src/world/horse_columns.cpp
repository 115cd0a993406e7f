/*
 * Builds the columns of the horse tables. Each function in namespace column returns a heading and
 * a width, with either a value to show or a lambda that draws the cell. In a cell, row is the
 * horse's index in the gHOR arrays, while position is the number shown to the player. The drawing
 * lambdas read those arrays when they run, so they show the horse as it is then. Their own
 * pictures are loaded when the column is built and kept in the capture, so drawing a row loads
 * nothing.
 */
#include "world/horse_columns.h"

#include <vector>

#include "frame/compositing.h"
#include "frame/number_fonts.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_entry.h"

namespace MainScrF {

using namespace PubF;
using namespace TxtF;
using platform::Picture;
using platform::Texture;

// The championship is tested first: a horse in it is yellow even if it was transferred.
platform::Color nameColor(int horse) {
    if (gHORCoinChamp_Count[horse] != 0) return DrawF::yellow;
    return gHORTransferHorse[horse] == 1 && gUserVIP <= 1 ? DrawF::lightBlue : DrawF::white;
}

// The result is a reference, so the empty texture is static and the stamps must outlive their use.
// Racing and about to race are tested before the plain entry, so they win for a horse that is also
// registered.
const Texture& RacingStamps::of(int horse) const {
    static const Texture none;
    const int racing = RaceF::CheckisRacing(horse);
    if (racing == RaceF::racing) return TexLC_memu_stamp_1;
    if (racing == RaceF::aboutToRace) return TexLC_memu_stamp_3;
    return RaceF::CheckHorseRegister(horse) ? TexLC_memu_stamp_2 : none;
}

// Both limits belong to the good range. With a range of 450 to 470, 449 is blue with a down arrow,
// 450 and 470 are white without one, and 471 is red with an up arrow.
void WeightMark::draw(int horse, Area number, int arrowLeft, int arrowTop) const {
    const bool light = gHORWeight[horse] < gHORBWeight1[horse];
    const bool heavy = gHORWeight[horse] > gHORBWeight2[horse];
    constexpr platform::Color blue{0.6f, 0.6f, 1, 1}, red{1, 0.6f, 0.6f, 1};
    DrawNumber(CStr(gHORWeight[horse]), number, Align::centre, light ? blue : heavy ? red : DrawF::white);
    if (light || heavy) DrawF::DrawSimpleTexture(light ? TexMA_arrow_down : TexMA_arrow_up, arrowLeft, arrowTop);
}

// Only the start of the text counts. Whatever is not 1 to 4 becomes 0, which callers take as a
// sign to draw no arrow.
int runningStyle(int horse) {
    const int style = ValInt(Left(gHORRunningMethod[horse], 1));
    return style >= 1 && style <= 4 ? style : 0;
}

void drawListPage(int page, int left, int top) {
    DrawF::DrawText(CStr(page) + "/3", {left, top, 43, 22}, Align::centre, {0.2f, 0.2f, 0.2f, 1}, 0.8f);
}

namespace column {
namespace {

void drawBar(const Cell& cell, int line, const Texture& bar, float ratio) {
    DrawF::DrawSimpleTexturePartial(bar, cell.area.right() - 153, cell.area.top() + 2 + 19 * line, ratio);
}

}  // namespace

TableColumn number(bool redFirst) {
    const auto draw = [redFirst](const Cell& cell) {
        const bool king = !gHORKingHorseList[cell.row].empty();
        // A horse in both contests is gold, unless redFirst is set.
        const bool red = CheckHorseChamp(cell.row) && (redFirst || !king);
        drawGround(red ? Tone::red : king ? Tone::gold : Tone::green, cell.area);
        cell.number(cell.position);
    };
    // The lambda paints the ground itself, because its colour depends on the horse, so the column
    // asks for none.
    return {"", 43, draw, {}, Tone::none};
}

// The name makes room for a stamp or the diamond.
TableColumn name() {
    const auto draw = [stamps = RacingStamps()](const Cell& cell) {
        const int horse = cell.row;
        const Area area = cell.area;
        const Texture& stamp = stamps.of(horse);
        // Red hides the coin championship: such a horse gets neither the diamond nor the yellow
        // name.
        const bool red = CheckHorseChamp(horse), diamond = !red && gHORCoinChamp_Count[horse] != 0;
        drawGround(red ? Tone::red : Tone::green, area);
        // With a diamond the words end 34 pixels before the right edge, and the diamond starts at
        // 32. With a stamp they keep to the top 32 pixels in smaller type, as the stamp is drawn
        // below them.
        const Area words{area.x + 8, area.y, area.width - (diamond ? 42 : 14), stamp ? 32 : area.height};
        DrawF::DrawTextScroll(gHORName[horse], words, stamp ? 22 : gFontSize, Align::left,
                              red ? DrawF::white : nameColor(horse), Fit::cut);
        if (stamp) DrawF::DrawTextureResize(stamp, area.left() + 87, area.top() + 26, 75);
        if (diamond) DrawF::DrawSimpleTexture(TexPT_Coin_icon, area.right() - 32, area.top() + 15);
    };
    return {TexPT_Horse_icon, 197, draw, {1, 2}, Tone::none};
}

TableColumn rating() {
    return {Horse_Point, 52, gHORPoint, {3, 4}};
}

TableColumn condition() {
    return {Horse_Condition, 52, [](int horse) { return TexPT_status_arrow[gHORCondition[horse]]; }, {5, 6}};
}

TableColumn training() {
    // The empty texture stands for a horse that is not in training.
    return {Race_Training, 52,
            [](int horse) { return CheckisTraining(horse) ? TexMA_TrainingIcon[gHORTrain1[horse]] : Texture(); }};
}

TableColumn speedAndPower() {
    const auto draw = [alignment = Picture::load("MA_small_power_gold"), speed = Picture::load("MA_small_power_bar1"),
                       power = Picture::load("MA_small_power_bar2")](const Cell& cell) {
        // Without an alignment bar the top line stays empty; speed and power do not move up.
        if (showsAlignment(cell.row)) drawBar(cell, 0, alignment, alignmentRatio(cell.row));
        drawBar(cell, 1, speed, gHORSpeedRatio[cell.row]);
        drawBar(cell, 2, power, gHORPowerRatio[cell.row]);
    };
    return {Horse_RunningMethodPos + '/' + Horse_Speed + '/' + Horse_Power,
            155,
            draw,
            {19, 20},
            Picture::load("BR_bar_w155_S2")};
}

TableColumn skills() {
    // The three bars share one picture, so only their order tells them apart. It must match the
    // order of the words in the heading.
    const auto draw = [bar = Picture::load("MA_small_power_bar3")](const Cell& cell) {
        drawBar(cell, 0, bar, gHORStartingRatio[cell.row]);
        drawBar(cell, 1, bar, gHORTurnRoundRatio[cell.row]);
        drawBar(cell, 2, bar, gHORControlRatio[cell.row]);
    };
    return {Horse_Starting + '/' + Horse_TurnRound + '/' + Horse_Control,
            155,
            draw,
            {21, 22},
            Picture::load("BR_bar_w155_S2")};
}

TableColumn distance() {
    const auto draw = [](const Cell& cell) {
        // The number moves left to make room for the unit, which takes the last 32 of the column's
        // 102 pixels.
        DrawNumber(CStr(gHORDistance[cell.row]), cell.area.moved(-11, 0));
        DrawF::DrawTextScroll(Horse_Meter, {cell.area.x + 70, cell.area.y - 1, 32, cell.area.height}, 22);
    };
    return {Horse_ShortDistance, 102, draw, {15, 16}};
}

TableColumn style() {
    const auto draw = [arrow = Picture::load("MA_style_arrow1")](const Cell& cell) {
        // In a column 107 wide, style 1 puts the arrow 2 pixels from the left edge and style 4
        // puts it at 80.
        if (const int style = runningStyle(cell.row))
            DrawF::DrawSimpleTexture(arrow, cell.area.right() - 131 + 26 * style, cell.area.top() + 17);
    };
    return {Horse_GoodRM, 107, draw, {9, 10}, Picture::load("BR_bar_w107_blue")};
}

TableColumn sex() {
    return {Horse_Sex, 52, [](int horse) { return getSpecialHorseTex(gHORSex[horse], gHORHR[horse]); }, {11, 12}};
}

TableColumn age() {
    return {Horse_Age, 52, gHORAge, {13, 14}};
}

TableColumn weight() {
    const auto draw = [mark = WeightMark()](const Cell& cell) {
        mark.draw(cell.row, cell.area, cell.area.left() + 81, cell.area.top() + 17);
    };
    return {Horse_Weight, 102, draw, {17, 18}};
}

// The kind goes into the name of the heading's picture, but any kind other than 1 shows the second
// count.
TableColumn trainingCount(int kind) {
    return {Picture::load("PT_horse_room_bar_heading_1_icon_" + CStr(kind)), 52,
            kind == 1 ? gHORNoofTrain1 : gHORNoofTrain2};
}

TableColumn trainingTime() {
    const auto times = [](int horse) { return DispTrainTime(gHORTrainTime1[horse], gHORTrainTime2[horse]); };
    return {Training_LongTime, 197, {times, cell::leftNumber}, {23, 24}};
}

TableColumn comment() {
    return {Training_Comment, 165, gHORComment};
}

TableColumn old() {
    // Only status 3 gets the word; other horses have a blank cell.
    return {"", 52, {[](int horse) { return horseStatus(horse) == 3 ? Horse_Old : ""; }, cell::text, Align::centre}};
}

TableColumn meetingRecord() {
    std::vector<Texture> icons;
    for (int place = 1; place <= 4; ++place) icons.push_back(Picture::load("MA_table_bar_icon_" + CStr(place)));
    // The vector is captured by value because the local one is gone once the column is returned.
    const auto draw = [icons](const Cell& cell) {
        // The record may be left from an earlier meeting; then the cell stays blank, as it does
        // when there is no record.
        if (gHORCurRaceCount[cell.row] != RaceF::gRAICount || gHORCurRecord[cell.row].empty()) return;
        const std::array<int, 4> places = placesThisMeeting(cell.row);
        for (std::size_t i = 0; i < places.size(); ++i) {
            // The four pairs start 8, 67, 126 and 185 pixels into the cell, each with its icon
            // first and its number 33 further on.
            const int left = cell.area.right() - 245 + 59 * int(i);
            DrawF::DrawSimpleTexture(icons[i], left, cell.area.top() + 13);
            DrawNumber(CStr(places[i]), {left + 33, cell.area.y, 26, 60}, Align::centre,
                       i == 0 ? DrawF::yellow : DrawF::white);
        }
    };
    return {RaceList_CurRecord, 253, draw};
}

}  // namespace column
}  // namespace MainScrF
