/*
 * Draws the box of a level's missions, before the race with the demands and after it with a stamp
 * for each verdict. Draw_Mission gives its list a height and a drawing callback for the rows.
 * Draw_MissionDetail draws what the rows have in common and leaves the middle to drawRunners or
 * drawDemand. The height and the drawing of the first mission both go through eachListedRunner, so
 * they cannot drift apart. Init_Mission must have filled gMission before, and gMissionScrollPos
 * carries the scroll position from one call to the next.
 */
#include "zuva/mission_panel.h"

#include "frame/draw.h"
#include "frame/number_fonts.h"
#include "frame/textures.h"
#include "race/engine/race_times.h"
#include "text/catalogue.h"
#include "world/race_kind.h"
#include "world/runner_pictures.h"
#include "world/runners.h"
#include "zuva/level_records.h"
#include "zuva/levels/fields.h"

namespace ZuvaRaceCardF {
namespace {

using namespace DrawF;
using namespace PubF;
using namespace TxtF;

// After the race, a demand has to end at kStampLeft to leave room for the stamp; before it, the
// demand may reach to 620.
constexpr int kRow = 70, kStampLeft = 550;

bool listsRunners() {
    // False for "any runner", and also if more numbers are named than runners take part, a case in
    // which passes gives no verdict either.
    return gMission_NoofHorse >= 1 && gMission_NoofHorse <= RaceF::gNoofRacingHorse;
}

// Calls `line` for each runner that the mission names, with its distance below the mission's row. After the race, the
// ridden runner is the only one, if the mission names it. Returns the distance of the last one.
template <class Line>
int eachListedRunner(bool lResult, Line line) {
    int below = 0;
    // A ridden runner that the mission does not name falls through to the whole list, so the
    // player still sees which ones were asked for.
    if (const int ridden = RunV.gRacUserControlHorse; lResult && listsRunners() && maySucceedOn(ridden)) {
        line(ridden, 0);
        return 0;
    }
    for (int i = 1; listsRunners() && i <= gMission_NoofHorse; ++i) {
        if (gMission_Horse[i] == 0) continue;
        // The second row is 64 below the first and later ones 61 apart, so three valid numbers lie
        // at 0, 64 and 125. Draw_Mission adds the last distance to the height of the row.
        if (i > 1) below += i == 2 ? 64 : 61;
        line(gMission_Horse[i], below);
    }
    return below;
}

void drawRunner(int horse, int top, int height, int width) {
    RaceCardF::Draw_HorseNo(373, top + (height - 32) / 2, horse);
    DrawTextScroll(RaceF::gRAC_HOR_Name[horse], {410, top, width, height}, 25, Align::left, yellow);
}

// Shows the fractions, because the average counts: a ride in 7th place with a moment in 6th has only 6.9.
std::string averages(Places places) {
    const std::string from = CStr(places.low) + ".0";
    // In a field of 12, places 5 to 6 give "5.0-6.9", 11 to 12 give "11.0-12.0", and 12 alone
    // gives "12.0", because no average can lie beyond the last place.
    if (places.low == RaceF::gNoofRacingHorse) return from;
    return from + "-" + CStr(places.high) + (places.high == RaceF::gNoofRacingHorse ? ".0" : ".9");
}

}  // namespace

void drawFinalDash(Album& album, std::string_view lRunningMethodPos, Area area) {
    const std::string& value = gMission[kFinalDash];
    if (value != "1" && value != "2") return;
    const bool wind = value == "1";
    DrawTextureResize(album[wind ? "MIS_mission_5_wind" : "MIS_mission_5_fire"], area.left(), area.top() + 3, 53);
    DrawTextScroll(wind ? ZuvaRace_Mission5_wind : ZuvaRace_Mission5_fire,
                   {area.x + 60, area.y + 5, area.width - 60, 30}, 23);
    // The heading above is the same for any horse, but this line depends on the places that the
    // given one aims for. Without a result, it says that the horse can never get this dash.
    const auto places = dashPlaces(lRunningMethodPos);
    DrawTextScroll(places ? ZuvaRace_Mission5_Place + " " + averages(*places) : ZuvaRace_Mission5_Never,
                   {area.x, area.y + 34, area.width, 28}, 21, Align::left, yellow);
}

void MissionPanel::picture(const std::string& name, int left, int top) {
    DrawSimpleTexture(album["MIS_" + name], left, top);
}

void MissionPanel::drawRunners(int top, bool lResult) {
    if (gMission_NoofHorse == 0)
        DrawTextScroll(ZuvaRace_Mission1_Anyone, {367, top, 200, 69}, 25, Align::centre, yellow);
    eachListedRunner(lResult, [&](int horse, int below) {
        // The first runner stands on the bar that Draw_MissionDetail has already drawn; each
        // further one needs a half bar of its own, drawn before its name so that it does not cover
        // it.
        if (below > 0) picture("mission_bar_half", 344, top + below);
        // Before the race, the name ends at 570, just left of the star at 575. After it, the width
        // of 140 ends at the stamp, and no star is drawn.
        drawRunner(horse, top + below, below > 0 ? 61 : 69, lResult ? kStampLeft - 410 : 160);
        if (lResult) return;
        DrawSimpleTexture(ZuvaMainF::gRaceReplayMode ? TexZVM_race_info_box_star_blank : ZuvaMainF::starOf(horse), 575,
                          top + below + (below > 0 ? 12 : 16));
    });
}

void MissionPanel::drawDemand(Mission mission, int top, int right, int runner) {
    const std::string& value = gMission[mission];
    const auto [amount, sign] = limitOf(mission);
    // The centred area is 200 wide before the race, but only 550 - 367 = 183 after it.
    const Area number{366, top, 114, 69}, middle{367, top, std::min(right - 367, 200), 69},
        besidePicture{475, top, right - 475, 69};
    switch (mission) {
        case kGateStart:
            DrawZuvaNumber(CStr(Val(amount)) + "%", number, Align::right, yellow);
            if (sign == '+' || sign == '-')
                picture(sign == '+' ? "mission_2_arrow_up" : "mission_2_arrow_down", 490, top + 8);
            break;
        case kPacing:
            // Going through pacingPlaces shows the same limits that passes checks, so a lone "3"
            // appears as "0-3".
            DrawZuvaNumber(CStr(pacingPlaces().low) + "-" + CStr(pacingPlaces().high), number, Align::right, yellow);
            DrawTextScroll(ZuvaRace_Mission3_Pacing_No, {490, top, right - 490, 69}, 23);
            break;
        case kTrack:
            if (value != "1" && value != "2") break;
            picture(value == "1" ? "mission_4_run_in" : "mission_4_run_out", 373, top - 2);
            DrawTextScroll(value == "1" ? ZuvaRace_Mission4_In : ZuvaRace_Mission4_Out, besidePicture, 23, Align::left,
                           white, Fit::wrap);
            break;
        case kFinalDash:
            drawFinalDash(album, ZuvaRaceF::gZRD_RunningMethodPos[runner], middle);
            // Only before the race does the row extend past kStampLeft; afterwards the stamp takes
            // the place of this number.
            if (right > kStampLeft) RaceCardF::Draw_HorseNo(577, top + 18, runner);  // the place depends on the runner
            break;
        case kWithinTime:
            DrawZuvaNumber(RunF::DispRacTime(ValInt64(value), 2), middle, Align::centre, yellow);
            break;
        case kMargin: {
            // The code goes through marginOfLengths as in passes, so the margin on show is the one
            // that is judged: "1.5" stands for 570 cm.
            const std::string margin = RunF::getWinDistance(marginOfLengths(amount));
            if (sign == '+') DrawTextScroll(margin + ZuvaRace_Mission7_up, middle, 23, Align::centre);
            if (sign == '-')
                DrawTextScroll(ZuvaRace_Mission7_down1 + margin + ZuvaRace_Mission7_down2, middle, 23, Align::centre);
            break;
        }
        default:
            break;
    }
}

void MissionPanel::Draw_MissionDetail(Mission lNo, int lTop, bool lResult, int runner) {
    if (gMission[lNo].empty()) return;
    // Missions count from 1, so slot 0 is only a filler. The offsets place each icon separately.
    constexpr Slots<int, kMissions + 1> iconLeft{0, 98, 82, 81, 76, 70, 91, 70}, iconAbove{0, 3, 2, 2, 2, 1, 1, 2};
    const Area tag{-1, lTop - 1, 66, 69};
    picture("mission_bar", 0, lTop);
    // The three tag pictures take turns: missions 1 to 7 get 1, 2, 3, 1, 2, 3, 1.
    picture("mission_bar_no_tag_" + CStr((lNo - 1) % 3 + 1), tag.left(), tag.top());
    DrawZuvaNumber(CStr(int{lNo}), tag, Align::centre, {0, 1, 0, 1});
    // A short heading is set smaller: wrapped, it would leave its last character alone on a line.
    const Fit fit = PubF::Len(ZuvaRace_Mission[lNo]) > 7 ? Fit::wrap : Fit::shrink;
    DrawTextScroll(ZuvaRace_Mission[lNo], {208, lTop + 7, 126, 55}, 23, Align::centre, white, fit);
    picture("mission_" + CStr(int{lNo}), iconLeft[lNo], lTop - iconAbove[lNo]);
    if (lNo == kWinWith)
        drawRunners(lTop, lResult);
    else
        drawDemand(lNo, lTop, lResult ? kStampLeft : 620, runner);
    if (!lResult) return;
    // A mission that cannot be judged gets no stamp at all, rather than a failed one.
    if (const auto passed = passes(lNo, measureRide()))
        picture(*passed ? "chop_pass" : "chop_fail", kStampLeft, lTop - 3);
}

void MissionPanel::Draw_Mission(bool lResult, int runner) {
    Draw_Dark_BG();
    picture("mission_box", 118, 45);
    list.position = gMissionScrollPos;
    // Set again on each draw, because it holds a copy of lResult, and the first mission may need
    // fewer rows after the race. A missing mission has height 0 and leaves no gap; one with three
    // valid runners takes 70 + 125 = 195 before the race.
    list.heightOf = [lResult](int mission) {
        if (gMission[mission].empty()) return 0;
        return kRow + (mission == kWinWith ? eachListedRunner(lResult, [](int, int) {}) : 0);
    };
    list.draw(kMissions,
              [&](const List::Row& row) { Draw_MissionDetail(Mission(row.number), row.top, lResult, runner); });
    gMissionScrollPos = list.position;

    // A level without missions still has to be won, and an empty box would not say so.
    if (std::ranges::all_of(gMission, &std::string::empty)) {
        picture("mission_1", 442, 240);
        DrawText(ZuvaRace_Mission[kWinWith], {164, 320, 628, 40}, Align::centre, black);
        DrawText(ZuvaRace_Mission1_Anyone, {164, 360, 628, 40}, Align::centre, black, 1.3f);
        // There is no row to stamp here, so the win alone decides, as it does in passesAll when no
        // mission is set.
        if (lResult) picture(measureRide().won ? "chop_pass" : "chop_fail", 443, 404);
    }
}

void MissionPanel::scroll(const ControlF::Press& press) {
    list.touch(press);
    // Draw_Mission starts from gMissionScrollPos, so without this copy the next draw would undo
    // the movement.
    gMissionScrollPos = list.position;
}

}  // namespace ZuvaRaceCardF
