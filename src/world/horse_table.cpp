#include "world/horse_table.h"

#include <algorithm>

#include "frame/compositing.h"
#include "frame/number_fonts.h"
#include "frame/textures.h"
#include "race/engine/horse_condition.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_entry.h"
#include "world/race_events.h"

namespace MainScrF {
namespace {

using namespace PubF;
using namespace TxtF;
using DrawF::DrawSimpleTexture;
using DrawF::DrawSimpleTexturePartial;

constexpr int timesPage = 3;
constexpr int inItsPrime = 2, old = 3;

int stageOfLife(int row) {
    return CheckHorseStatus(gHORNoofRace[row], gHORPeriod[row], gHORAge[row], gHORUseFood1[row]);
}

int styleOf(int row) {
    return ValInt(Left(gHORRunningMethod[row], 1));
}

bool barredAsTransfer(int row) {
    return gHORTransferHorse[row] == 1 && gUserVIP < 2;
}

void drawName(const Cell& cell) {
    const bool coinChampion = gHORCoinChamp_Count[cell.row] != 0;
    cell.text(gHORName[cell.row], coinChampion                 ? cell::yellowText
                                  : barredAsTransfer(cell.row) ? cell::blueText
                                                               : cell::text);
    if (coinChampion) DrawSimpleTexture(TexPT_Coin_icon, cell.area.right() - 32, cell.area.top() + 15);
}

platform::Texture conditionArrow(int row) {
    return TexPT_status_arrow[gHORCondition[row]];
}

platform::Texture trainingNow(int row) {
    const bool now = gHORTrainRaceCount[row] == RaceF::gRAICount && gHORTrainRaceNo[row] == RaceF::gRAIRacNo;
    return now ? TexMA_TrainingIcon[gHORTrain1[row]] : platform::Texture();
}

platform::Texture sexIcon(int row) {
    return getSpecialHorseTex(gHORSex[row], gHORHR[row]);
}

void drawDistance(const Cell& cell) {
    DrawNumber(CStr(gHORDistance[cell.row]), cell.area.moved(-11, 0));
    DrawF::DrawTextScroll(Horse_Meter, {cell.area.left() + 68, cell.area.top() - 1, 32, cell.area.height}, 22);
}

// Bars 0 to 2 of a cell.
void drawBar(const Cell& cell, int bar, const platform::Texture& picture, float share) {
    DrawSimpleTexturePartial(picture, cell.area.right() - 153, cell.area.top() + 2 + 19 * bar, share);
}

}  // namespace

int CheckHorseChamp(int row) {
    constexpr int event = 4;
    if (gHORCoinChamp_Count[row] != 0 || barredAsTransfer(row)) return 0;
    const DateTime born = StrToDate(gHORBornDate[row]), end = StrToDate(RecordF::gRaceEvents_EndDate[event]);
    if (born < StrToDate(RecordF::gRaceEvents_StartDate[event]) || born > end || platform::now() > end) return 0;
    switch (RecordF::gRaceEvents_Type[event]) {
        case 1:
            return 1;
        case 2:
            return gHORMaxDistance[row] <= 1400;
        case 3:
            return gHORMinDistance[row] >= 1400 && gHORMaxDistance[row] <= 2000;
        case 4:
            return gHORMinDistance[row] >= 1800;
        case 5:
            return gHORGrade[row] == 5;
        case 6:
            return gHORSex[row] == "F";
        case 7:
            return gHORHHCNo[row] == 0;
        case 8:
            return gHORGrade[row] == 6;
        default:
            return 0;
    }
}

std::string TimeMSecToStr(int lTotalMSec) {
    const int tenths = std::max(lTotalMSec, 0), minutes = tenths / 600 % 60, seconds = tenths / 10 % 60;
    return (minutes > 0 ? CStr(minutes) + ':' + twoDigits(seconds) : CStr(seconds)) + '.' + CStr(tenths % 10);
}

std::string DispTrainTime(int lTime2, int lTotalTime) {
    if (lTime2 < 1 || lTotalTime < 1) return {};
    return TimeMSecToStr(lTotalTime - lTime2) + ' ' + TimeMSecToStr(lTime2) + ' ' + TimeMSecToStr(lTotalTime);
}

HorseTable::HorseTable() {
    const auto own = [this](auto draw) { return [=, this](const Cell& cell) { (this->*draw)(cell); }; };
    const Texture threeBars = Picture::load("BR_bar_w155_S2");
    // clang-format off
    table.columns = {
        {"",               43,  own(&HorseTable::drawNumber), {}, Tone::none},
        {TexPT_Horse_icon, 197, drawName,       {1, 2}, Tone::green},
        {Horse_Point,      52,  gHORPoint,      {3, 4}},
        {Horse_Condition,  52,  conditionArrow, {5, 6}},
        {Race_Training,    52,  trainingNow},
    };
    table.pages = {
        {{Horse_RunningMethodPos + '/' + Horse_Speed + '/' + Horse_Power, 155, own(&HorseTable::drawPace), {19, 20}, threeBars},
         {Horse_Starting + '/' + Horse_TurnRound + '/' + Horse_Control, 155, own(&HorseTable::drawHandling), {21, 22}, threeBars},
         {Horse_ShortDistance, 102, drawDistance, {15, 16}}},

        {{Horse_GoodRM, 107, own(&HorseTable::drawStyle), {9, 10}, Picture::load("BR_bar_w107_blue")},
         {Horse_Sex,    52,  sexIcon, {11, 12}},
         {Horse_Age,    52,  gHORAge, {13, 14}},
         {Horse_Weight, 102, own(&HorseTable::drawWeight), {17, 18}},
         {Picture::load("PT_horse_room_bar_heading_1_icon_1"), 52, gHORNoofTrain1},
         {Picture::load("PT_horse_room_bar_heading_1_icon_2"), 52, gHORNoofTrain2}},

        {{Training_LongTime, 197, {}, {23, 24}, Tone::none},  // drawTimes draws all three
         {Training_Comment,  165, {}, {},       Tone::none},
         {"",                52,  {}, {},       Tone::none}},
    };
    // clang-format on
    table.sorting.key = &gHORSortBy;
    table.sorting.order = &order;
    table.sorting.sortBy = [](int key) {
        gHORSortBy = key;
        SortHorseList();
    };
    table.marked = CheckHorseChamp;
    table.overRow = [this](const Cell& row) {
        drawStamp(row);
        if (table.page == timesPage) drawTimes(row);
    };
    table.spareRows = 1;
}

void HorseTable::draw(int page) {
    order.assign(1, 0);
    for (int position = 1; position <= gStable.rows(); ++position) order.push_back(gHORSortID[position]);
    table.page = page;
    table.list.position.y = gHorseScrollPos;
    table.draw(gStable.rows(), gHORSortID.rowOf(gSelectHorseNo));
    gHorseScrollPos = table.list.position.y;
}

void HorseTable::touch(const ControlF::Press& press) {
    const ColumnTable::Tap tap = table.touch(press);
    gHorseScrollPos = table.list.position.y;
    if (!tap) return;
    gSelectHorseNo = tap.row;
    SoundF::effect(SoundF::AudClick);
}

void HorseTable::drawNumber(const Cell& cell) const {
    const bool king = !gHORKingHorseList[cell.row].empty(), champion = CheckHorseChamp(cell.row) == 1;
    drawGround(champion && (championshipFirst || !king) ? Tone::red : king ? Tone::gold : Tone::green, cell.area);
    showPosition(cell);
}

void HorseTable::drawStamp(const Cell& row) const {
    const int state = RaceF::CheckisRacing(row.row);
    if (state == RaceF::notRacing && !RaceF::CheckHorseRegister(row.row)) return;
    const Texture& stamp = state == RaceF::racing        ? TexLC_memu_stamp_1
                           : state == RaceF::aboutToRace ? TexLC_memu_stamp_3
                                                         : TexLC_memu_stamp_2;
    DrawSimpleTexture(stamp, 130, row.area.top() + 8);
}

// How well it holds its place in the field shows only while it is in its prime.
void HorseTable::drawPace(const Cell& cell) const {
    if (gHORUseFood1[cell.row] != 0 || stageOfLife(cell.row) == inItsPrime) {
        const int rank = getRunningMethodPosNo(styleOf(cell.row), gHORRunningMethodPos[cell.row]);
        drawBar(cell, 0, TexMA_small_power_gold, float(13 - rank) / 12);
    }
    drawBar(cell, 1, TexMA_small_power_bar1, gHORSpeedRatio[cell.row]);
    drawBar(cell, 2, TexMA_small_power_bar2, gHORPowerRatio[cell.row]);
}

void HorseTable::drawHandling(const Cell& cell) const {
    drawBar(cell, 0, TexMA_small_power_bar3, gHORStartingRatio[cell.row]);
    drawBar(cell, 1, TexMA_small_power_bar3, gHORTurnRoundRatio[cell.row]);
    drawBar(cell, 2, TexMA_small_power_bar3, gHORControlRatio[cell.row]);
}

void HorseTable::drawStyle(const Cell& cell) const {
    const int style = styleOf(cell.row);
    if (style >= 1 && style <= 4)
        DrawSimpleTexture(TexMA_style_arrow1, cell.area.right() - 131 + 26 * style, cell.area.top() + 17);
}

void HorseTable::drawWeight(const Cell& cell) const {
    const int weight = gHORWeight[cell.row];
    const bool light = weight<gHORBWeight1[cell.row], heavy = weight> gHORBWeight2[cell.row];
    constexpr platform::Color paleBlue{0.6f, 0.6f, 1, 1}, paleRed{1, 0.6f, 0.6f, 1};
    DrawNumber(CStr(weight), cell.area, Align::centre, light ? paleBlue : heavy ? paleRed : DrawF::white);
    if (light || heavy)
        DrawSimpleTexture(light ? TexMA_arrow_down : TexMA_arrow_up, cell.area.left() + 81, cell.area.top() + 17);
}

void HorseTable::drawTimes(const Cell& row) const {
    const auto part = [&](int left, int width) {
        return Cell{row.row, row.position, {left, row.area.y, width, row.area.height}, row.table};
    };
    if (insteadOfTimes && insteadOfTimes(part(396, 414))) return;
    const Cell times = part(396, 197), comment = part(593, 165), age = part(758, 52);
    for (const Cell& cell : {times, comment, age}) drawGround(Tone::black, cell.area);
    times.text(DispTrainTime(gHORTrainTime1[row.row], gHORTrainTime2[row.row]), cell::leftNumber);
    comment.text(gHORComment[row.row]);
    if (stageOfLife(row.row) == old) DrawF::DrawTextScroll(Horse_Old, age.area, 22, Align::centre);
}

}  // namespace MainScrF
