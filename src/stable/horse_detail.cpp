/*
 * Shows the selected horse on three pages, profile, record and trophies, which scroll in one
 * window above a row of tabs. Draw lays the chosen page out line by line from the top, and the
 * height it reaches becomes the scroll range of the next drawing. Buttons that sit on a line get
 * their touch area while that line is drawn, so Touch works with the positions of the latest
 * drawing. A new comment takes a longer way: editComment opens the input box, and
 * CheckMsgBoxResult later picks up the text and starts the request.
 */
#include "stable/horse_detail.h"

#include <utility>

#include "boxes/input_code.h"
#include "breeding/pedigree.h"
#include "frame/button.h"
#include "frame/compositing.h"
#include "frame/message_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/tell.h"
#include "social/chat.h"
#include "stable/horse_view.h"
#include "text/catalogue.h"
#include "world/horse_profile.h"
#include "world/horse_requests.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_events.h"

namespace MainScrF {
namespace {

using namespace PubF;
using namespace TxtF;
using DrawF::white;
using DrawF::yellow;
using platform::Color;
using platform::Picture;
using platform::Texture;

enum Page { profilePage, recordPage, trophyPage };

constexpr Area window{0, 86, 800, 424};
constexpr int middleOfTabs = 161;
// Kept outside the panel, so the positions outlive a HorseDetail object, while a new object starts
// on profilePage again.
Slots<Point, 3> scrollOf;  // the scroll position of each page

using Counts = std::array<int, 4>;

// The rule of the horse championship if this horse takes part in it, else empty.
std::string championshipOf(int horse) {
    return CheckHorseChamp(horse) ? HorseChamp_Desc[RecordF::gRaceEvents_Type[4]] : "";
}

// International, G1, G2, G3.
Counts winsThisMeeting(int horse) {
    Counts wins{};
    const int raceList = RaceF::gRAIGroup;
    // A record from another meeting does not count, so all four numbers stay 0.
    if (gHORCurRaceCount[horse] != RaceF::gRAICount) return wins;
    for (int race = 1; race <= RaceF::gNoofRaceList; ++race) {
        if (Mid(gHORCurRecord[horse], race, 1) != "1") continue;
        // An international race goes to slot 0 whatever its class. Otherwise class 8 gives slot 1,
        // class 7 slot 2 and class 6 slot 3; class 5 gives 4 and is not counted.
        const int grade = RaceF::gRaceInt[raceList][race] == 1 ? 0 : 9 - RaceF::gRaceClass[raceList][race];
        if (grade >= 0 && grade <= 3) ++wins[std::size_t(grade)];
    }
    return wins;
}

// Counts by length alone: the first four lists hold one character for a trophy, the other four two
// digits for a race. With "25" in one of the former and "0312" in one of the latter the result is
// 2 + 2 = 4.
int trophyCount(int horse) {
    int count = 0;
    for (auto* series : {&gHORSpecialList, &gHORSpecialList2, &gHORSpecialList3, &gHORSpecialList4})
        count += Len((*series)[horse]);
    for (auto* races : {&gHORCupList, &gHORCupList2, &gHORCupList3, &gHORCupList4}) count += Len((*races)[horse]) / 2;
    return count;
}

void openPedigree() {
    BreedInfoF::Start_BreedInfo(BreedInfoF::fromStable, gHORHHCNo[gSelectHorseNo], gHORName[gSelectHorseNo], 0, "");
}

void explainAlignment() {
    MsgBoxF::tell("TrainTips_RMPos");
}

void PrepareHorseComment() {
    NetProcessF::startRequest("H06");
}

// HorseProfile brings the layout used here: beginAt sets the starting point, next hands out the
// following line, and bottom tells how far down the page has grown. The order of the calls is
// therefore the order on the screen.
struct HorseDetail : Panel, HorseProfile {
    explicit HorseDetail(const HorseView& view) : view(view) {}

    void Draw() override;
    bool Touch(const ControlF::Press& press) override;
    void CheckMsgBoxResult() override;

    void drawInLine(Button& button, const Line& line, int x, int y, int size);
    void drawProfile(int horse);
    void drawAlignment(int horse);
    void drawRecord(int horse);
    void drawWins(const Counts& wins);
    void drawPlaces(const Counts& places);
    void drawLastTen(int horse);
    void drawTrophies(int horse);
    void drawTabs(int horse);
    Button tab(Page page);
    void editComment();

    // Only a reference is kept, so the view must outlive the panel.
    const HorseView& view;
    Page lHorseDetailScreen = profilePage;
    Slots<int, 3> heightOf{836, 724, 616};  // of each page, as measured when it was last drawn
    // Set while a comment is being entered, so that CheckMsgBoxResult takes up only an input that
    // this panel asked for.
    bool lConfirmInputComment = false;

    Textures<7> TexMA_table_b_bar = numbered<7>("MA_table_b_bar", {2, 3, 4, 5, 6});
    Textures<5> TexMA_table_bar_icon = numbered<5>("MA_table_bar_icon_", {1, 2, 3, 4});
    Textures<4> TexMA_table_p1_btn = numbered<4>("MA_table_p1_btn_", {1, 2, 3});
    Texture TexMA_table_c_bar_a = Picture::load("MA_table_c_bar_a");
    Texture TexMA_table_c_bar_b = Picture::load("MA_table_c_bar_b");
    Texture TexMA_table_c_bar_c = Picture::load("MA_table_c_bar_c");
    Texture TexMA_table_c_bar_d = Picture::load("MA_table_c_bar_d");
    Texture TexMA_table_c_bar_e = Picture::load("MA_table_c_bar_e");
    Texture TexMA_table_bottom_bar = Picture::load("MA_table_bottom_bar");
    Texture TexMA_btn_help = Picture::load("MA_btn_help");
    Texture TexUG_btn_edit = Picture::load("UG_btn_edit");
    Texture TexBN_btn_blood_relationship = Picture::load("BN_btn_blood_relationship");

    Button ButHorseDetailInfo = tab(profilePage);
    Button ButHorseDetailRecord = tab(recordPage);
    Button ButHorseDetailCup = tab(trophyPage);
    Button ButBreed{{}, &TexBN_btn_blood_relationship, openPedigree, &SoundF::AudClick};
    Button ButHorseDetailComment{{}, &TexUG_btn_edit, [this] { editComment(); }, &SoundF::AudClick};
    Button ButRMPosTips{{}, &TexMA_btn_help, explainAlignment, &SoundF::AudClick};
};

// A press shows the page from its top. The tabs lie 108 apart: x is 4, 112 and 220 for pages 0, 1
// and 2.
Button HorseDetail::tab(Page page) {
    const auto show = [this, page] {
        lHorseDetailScreen = page;
        scrollOf[page] = {};
    };
    return {{4 + 108 * page, 514, 100, 53}, nullptr, show, &SoundF::AudClick};
}

void HorseDetail::Draw() {
    if (ChatF::gShowChat) return;  // the chat covers the whole panel
    const int horse = gSelectHorseNo;
    const Page page = lHorseDetailScreen;
    // Emptied first, because only a drawn line gives its button an area again. Otherwise a button
    // of the profile page would still take presses at its old place while the record or the
    // trophies are shown.
    ButBreed.area = ButHorseDetailComment.area = ButRMPosTips.area = {};
    drawTabs(horse);
    beginAt(view.lHorseDetailLeft(), 0);
    scrollOf[page] = DrawF::BeginScroll(window, scrollOf[page], {0, 0, window.width, heightOf[page]});
    if (page == profilePage) drawProfile(horse);
    if (page == recordPage) drawRecord(horse);
    if (page == trophyPage) drawTrophies(horse);
    DrawF::EndScroll(0, middleOfTabs);
    // The height is known only after the drawing and differs from horse to horse, so BeginScroll
    // above works with the one from the drawing before.
    heightOf[page] = bottom;
}

// The picture is drawn in the coordinates of the scrolled page, but touches arrive in those of the
// screen. For a line at 500 with y 3 and a scroll of 450 the area begins at 86 + 503 - 450 = 139.
// It takes the scroll of the profile page, so a button on another page would get a wrong area.
void HorseDetail::drawInLine(Button& button, const Line& line, int x, int y, int size) {
    DrawF::DrawButtonDown(*button.picture, line.left + x, line.top + y, button.pressed);
    button.area = {line.left + x, window.y + float(line.top + y) - scrollOf[profilePage].y, size, size};
}

void HorseDetail::drawProfile(int horse) {
    Line line = drawGrade(horse);
    // The pedigree button needs gHORBorn to be exactly 1, while the ability line further down
    // appears for any value but 0.
    if (gHORBorn[horse] == 1) drawInLine(ButBreed, line, 282, 3, 40);
    drawParticulars(horse);

    line = next(TexMA_table_bar[3]);
    line.label(Training_Time, 1, 111);
    line.number(DispTrainTime(gHORTrainTime1[horse], gHORTrainTime2[horse]), 114, 207);

    line = next(TexMA_table_bar[3]);
    line.label(Training_Comment, 1, 111);
    line.name(gHORComment[horse], 123, 159, 22, Align::left);
    drawInLine(ButHorseDetailComment, line, 282, 3, 40);

    drawRunning(horse);
    drawAlignment(horse);
    drawAbilities(horse);
    if (gHORBorn[horse] != 0) drawAbility(Horse_BornFlag, 4, gHORBornFlagRatio[horse]);
    drawParents(horse);
}

void HorseDetail::drawAlignment(int horse) {
    const Line line = next(TexMA_table_bar[8]);
    line.label(Horse_RunningMethodPos, 1, 142);
    if (showsAlignment(horse)) {
        line.bar(TexMA_power_bar[5], alignmentRatio(horse));
    } else {
        line.label(Horse_ShowRMPos, 143, 180, 22, yellow);
    }
    drawInLine(ButRMPosTips, line, 319, -2, 54);
}

void HorseDetail::drawRecord(int horse) {
    const auto heading = [&](const std::string& words, Color color = white) {
        next(TexMA_table_b_bar[6]).label(words, 0, 324, 25, color);
    };
    const auto figure = [&](const std::string& name, std::int64_t value, Color color = white) {
        const Line line = next(TexMA_table_b_bar[5]);
        line.label(name, 0, 144, 22);
        line.number(value, 146, 177, color);
    };
    constexpr int gap = 10;

    const std::string championship = championshipOf(horse);
    // A horse in the championship gets two yellow headings and a line with its points where others
    // get one plain heading, so its page is two lines longer.
    if (championship.empty()) {
        heading(User_ChampRecord);
    } else {
        heading(Record_Horse_Champ, yellow);
        heading(championship, yellow);
        figure(Record_TotalPoint, gHORCurPoint[horse]);
    }
    drawWins(winsThisMeeting(horse));
    drawPlaces(placesThisMeeting(horse));
    bottom += gap;

    heading(User_Record);
    drawWins({gHORINT[horse], gHORG1[horse], gHORG2[horse], gHORG3[horse]});
    figure(Horse_WinAmount, gHORWinAmount[horse], yellow);
    figure(Horse_NoofRace, gHORNoofRace[horse]);
    drawLastTen(horse);
    drawPlaces({gHORFirst[horse], gHORSecond[horse], gHORThird[horse], gHORFourth[horse]});
    bottom += gap;

    heading(Record_UserWorld);
    drawWins({gHORCupINT[horse], gHORCupG1[horse], gHORCupG2[horse], gHORCupG3[horse]});
}

// The order within Counts decides the places: international and G1 stand in the upper line in
// yellow, G2 and G3 in the lower.
void HorseDetail::drawWins(const Counts& wins) {
    const Line great = next(TexMA_table_b_bar[2]);
    great.number(wins[0], 67, 85, yellow);
    great.number(wins[1], 230, 85, yellow);
    const Line lesser = next(TexMA_table_b_bar[3]);
    lesser.number(wins[2], 67, 85);
    lesser.number(wins[3], 230, 85);
}

void HorseDetail::drawPlaces(const Counts& places) {
    const Line line = next(TexMA_table_b_bar[4]);
    line.label(Horse_RecordStr, 0, 82, 22);
    // The places count from 0 and the icons from 1. Steps of 59 put the icons at 88, 147, 206 and
    // 265.
    for (int i = 0; i < 4; ++i) {
        line.picture(TexMA_table_bar_icon[i + 1], 88 + 59 * i, 7);
        line.number(places[std::size_t(i)], 120 + 59 * i, 26, i == 0 ? yellow : white);
    }
}

void HorseDetail::drawLastTen(int horse) {
    constexpr Color green{0, 1, 0, 1}, gray{0.8f, 0.8f, 0.8f, 1};
    const Line line = next(TexMA_table_b_bar[5]);
    line.label(Horse_Last10Race, 0, 144, 22);
    for (int race = 0; race < 10; ++race) {
        // One character holds the place in one race; Mid counts from 1 and the loop from 0. The
        // ten columns run from 157 to 157 + 15 * 9 = 292.
        const std::string place = Mid(gHORResultList[horse], race + 1, 1);
        const Color color = place == "1" ? yellow : place == "2" ? DrawF::red : place == "3" ? green : gray;
        DrawF::DrawTextScroll(place, line.at(157 + 15 * race, 30), 22, Align::left, color, Fit::cut);
    }
}

void HorseDetail::drawTrophies(int horse) {
    for (const char digit : gHORSpecialList[horse]) {
        // One digit names one series; 0 or a number beyond the catalogue is skipped.
        const int series = digit - '0';
        if (series < 1 || series >= Series_Group.count()) continue;
        const Line line = next(TexMA_table_c_bar_e, 88);
        DrawNumber(CStr(series), {line.left, line.top, 40, 88});
        DrawF::DrawTextScroll(Series_Group[series], {line.left + 44, line.top, 276, 88}, 23, Align::centre, white,
                              Fit::wrap);
    }
    // Slot 0 is a filler, so that the list numbers, which start at 1, index both tables directly.
    // gRL_Count must not exceed 5, the size of both.
    const Slots<std::string, 5> cups{"", gHORCupList[horse], gHORCupList2[horse], gHORCupList3[horse],
                                     gHORCupList4[horse]};
    const Textures<5> tags{Texture(), TexPT_tag_A, TexPT_tag_B, TexPT_tag_C, TexPT_tag_D};
    for (int list = 1; list < RaceF::gRL_Count; ++list) {
        const std::string won = cups[list];
        for (std::size_t at = 0; at < won.size(); at += 2) {
            // Two digits name a race: "0312" gives race 3, then race 12. The range test that
            // follows must come before the number is used as an index.
            const int race = ValInt(won.substr(at, 2));
            if (race < 1 || race > RaceF::gNoofRaceList) continue;
            const int grade = RaceF::gRaceClass[list][race];
            const Line line = next(RaceF::gRaceInt[list][race] == 1 ? TexMA_table_c_bar_a
                                   : grade == 8                     ? TexMA_table_c_bar_b
                                   : grade == 7                     ? TexMA_table_c_bar_c
                                                                    : TexMA_table_c_bar_d);
            line.number(race, 0, 40);
            line.name(RaceF::gRaceDesc[list][race], 48, 232, 22, Align::left);
            line.picture(tags[list], 281, 1);
        }
    }
}

void HorseDetail::drawTabs(int horse) {
    const int left = view.lHorseDetailLeft();
    DrawF::DrawSimpleTexture(TexMA_table_bottom_bar, left, 510);
    DrawF::DrawSimpleTexture(TexMA_table_p1_btn[lHorseDetailScreen + 1], left + 4 + 108 * lHorseDetailScreen, 514);
    // The record tab gets a badge of 1 for a horse in the championship; 112 and 220 are the left
    // edges of the second and third tab.
    if (!championshipOf(horse).empty()) DrawQty(1, left + 112, 514);
    DrawQty(trophyCount(horse), left + 220, 514);
}

bool HorseDetail::Touch(const ControlF::Press& press) {
    if (press.scrolls) scrollOf[lHorseDetailScreen].y += ControlF::isMouseMove(ARect(window), press.moved);
    // The tabs lie below the window, so they are tested with the unfiltered press.
    if (touchButtons(press, {&ButHorseDetailInfo, &ButHorseDetailRecord, &ButHorseDetailCup})) return true;
    ControlF::Press inSight;  // a button that is scrolled out of sight takes no touch
    // The window ends at 86 + 424 = 510. Without this test a button whose line has scrolled to 530
    // would still take a press there.
    if (CheckInArea(press.held, window)) inSight.held = press.held;
    if (CheckInArea(press.tapped, window)) inSight.tapped = press.tapped;
    return touchButtons(inSight, {&ButBreed, &ButHorseDetailComment, &ButRMPosTips});
}

// Only opens the box, filled with the present comment; the answer is dealt with in
// CheckMsgBoxResult.
void HorseDetail::editComment() {
    lConfirmInputComment = true;
    InputCodeF::Start_InputCode(Training_Comment, Training_Comment, gHORComment[gSelectHorseNo], InputCodeF::comment);
}

void HorseDetail::CheckMsgBoxResult() {
    // The order matters: while the box is open the first test returns and the flag stays set. Once
    // it has closed, exchange reads and clears the flag in one step, so an input is dealt with
    // once.
    if (InputCodeF::gShowInputCode || !std::exchange(lConfirmInputComment, false)) return;
    // An input without a change, or one equal to the present comment, sends no request.
    if (!InputCodeF::gInputChange || InputCodeF::gShowInputResult == gHORComment[gSelectHorseNo]) return;
    gHorseComment = InputCodeF::gShowInputResult;
    PrepareHorseComment();
}

}  // namespace

std::unique_ptr<Panel> makeHorseDetail(const HorseView& view) {
    return std::make_unique<HorseDetail>(view);
}

}  // namespace MainScrF
