#include "stable/horse_detail.h"

#include <utility>

#include "account/input_code.h"
#include "breeding/pedigree.h"
#include "frame/button.h"
#include "frame/compositing.h"
#include "frame/message_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "stable/horse_view.h"
#include "text/catalogue.h"
#include "world/horse_columns.h"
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
Slots<Point, 3> scrollOf;  // each page stays where it was left

using Counts = std::array<int, 4>;

// Pictures whose names end in these numbers.
template <int size>
Textures<size> numbered(const std::string& name, std::initializer_list<int> numbers) {
    Textures<size> pictures;
    for (const int number : numbers) pictures[number] = Picture::load(name + CStr(number));
    return pictures;
}

// A line of the panel. Places in it count from the panel's left edge.
struct Line {
    int left, top;

    Area at(int x, int width) const { return {left + x, top, width, 44}; }
    void label(std::string_view words, int x, int width, int size = 24, Color color = white) const {
        DrawF::DrawTextScroll(words, at(x, width).inset(2, 0), size, Align::centre, color);
    }
    void name(std::string_view words, int x, int width, int size, Align align) const {
        DrawF::DrawTextScroll(words, at(x, width), size, align, white, Fit::cut);
    }
    void number(const auto& value, int x, int width, Color color = white) const {
        DrawNumber(CStr(value), at(x, width), Align::centre, color);
    }
    void picture(const Texture& texture, int x, int y) const { DrawF::DrawSimpleTexture(texture, left + x, top + y); }
    void bar(const Texture& texture, float ratio) const {
        DrawF::DrawSimpleTexturePartial(texture, left + 143, top + 2, ratio);
    }
};

// Its rule while the horse is in the championship, else empty.
std::string championshipOf(int horse) {
    return CheckHorseChamp(horse) ? HorseChamp_Desc[RecordF::gRaceEvents_Type[4]] : "";
}

// International, G1, G2, G3.
Counts winsThisMeeting(int horse, int raceList) {
    Counts wins{};
    if (gHORCurRaceCount[horse] != RaceF::gRAICount) return wins;
    for (int race = 1; race <= RaceF::gNoofRaceList; ++race) {
        if (Mid(gHORCurRecord[horse], race, 1) != "1") continue;
        const int grade = RaceF::gRaceInt[raceList][race] == 1 ? 0 : 9 - RaceF::gRaceClass[raceList][race];
        if (grade >= 0 && grade <= 3) ++wins[std::size_t(grade)];
    }
    return wins;
}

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
    MsgBoxF::Start_MsgBox(getMsg("TrainTips_RMPos"), MsgBoxF::information);
}

void PrepareHorseComment() {
    NetProcessF::startRequest("H06");
}

struct HorseDetail : Panel {
    explicit HorseDetail(const HorseView& view) : view(view) {}

    void Draw() override;
    bool Touch(const ControlF::Press& press) override;
    void CheckMsgBoxResult() override;

    Line next(const Texture& ground, int height = 44);
    void drawInLine(Button& button, const Line& line, int x, int y, int size);
    void drawProfile(int horse);
    void drawGrade(int horse);
    void drawLife(int horse);
    void drawRunning(int horse);
    void drawAbilities(int horse);
    void drawRecord(int horse);
    void drawWins(const Counts& wins);
    void drawPlaces(const Counts& places);
    void drawLastTen(int horse);
    void drawTrophies(int horse);
    void drawTabs(int horse);
    Button tab(Page page);
    void editComment();

    const HorseView& view;
    Page lHorseDetailScreen = profilePage;
    int bottom = 0;                         // of what the page has drawn so far
    Slots<int, 3> heightOf{836, 724, 616};  // of each page, as it was drawn last
    bool lConfirmInputComment = false;

    Textures<12> TexMA_table_bar = numbered<12>("MA_table_bar", {2, 3, 4, 5, 6, 8, 10, 11});
    Textures<7> TexMA_table_b_bar = numbered<7>("MA_table_b_bar", {2, 3, 4, 5, 6});
    Textures<5> TexMA_table_bar_icon = numbered<5>("MA_table_bar_icon_", {1, 2, 3, 4});
    Textures<6> TexMA_power_bar = numbered<6>("MA_power_bar", {1, 2, 3, 4, 5});
    Textures<4> TexMA_table_p1_btn = numbered<4>("MA_table_p1_btn_", {1, 2, 3});
    Texture TexMA_table_c_bar_a = Picture::load("MA_table_c_bar_a");
    Texture TexMA_table_c_bar_b = Picture::load("MA_table_c_bar_b");
    Texture TexMA_table_c_bar_c = Picture::load("MA_table_c_bar_c");
    Texture TexMA_table_c_bar_d = Picture::load("MA_table_c_bar_d");
    Texture TexMA_table_c_bar_e = Picture::load("MA_table_c_bar_e");
    Texture TexMA_table_bottom_bar = Picture::load("MA_table_bottom_bar");
    Texture TexMA_style_arrow1 = Picture::load("MA_style_arrow1");
    Texture TexMA_btn_help = Picture::load("MA_btn_help");
    Texture TexUG_btn_edit = Picture::load("UG_btn_edit");
    Texture TexBN_btn_blood_relationship = Picture::load("BN_btn_blood_relationship");
    WeightMark weight;

    Button ButHorseDetailInfo = tab(profilePage);
    Button ButHorseDetailRecord = tab(recordPage);
    Button ButHorseDetailCup = tab(trophyPage);
    Button ButBreed{{}, &TexBN_btn_blood_relationship, openPedigree, &SoundF::AudClick};
    Button ButHorseDetailComment{{}, &TexUG_btn_edit, [this] { editComment(); }, &SoundF::AudClick};
    Button ButRMPosTips{{}, &TexMA_btn_help, explainAlignment, &SoundF::AudClick};
};

Button HorseDetail::tab(Page page) {
    const auto show = [this, page] {
        lHorseDetailScreen = page;
        scrollOf[page] = {};
    };
    return {{4 + 108 * page, 514, 100, 53}, nullptr, show, &SoundF::AudClick};
}

void HorseDetail::Draw() {
    const int horse = gSelectHorseNo;
    const Page page = lHorseDetailScreen;
    ButBreed.area = ButHorseDetailComment.area = ButRMPosTips.area = {};
    bottom = 0;
    scrollOf[page] = DrawF::BeginScroll(window, scrollOf[page], {0, 0, window.width, heightOf[page]});
    if (page == profilePage) drawProfile(horse);
    if (page == recordPage) drawRecord(horse);
    if (page == trophyPage) drawTrophies(horse);
    DrawF::EndScroll();
    heightOf[page] = bottom;
    drawTabs(horse);
}

Line HorseDetail::next(const Texture& ground, int height) {
    const Line line{view.lHorseDetailLeft(), bottom};
    line.picture(ground, 0, 0);
    bottom += height;
    return line;
}

void HorseDetail::drawInLine(Button& button, const Line& line, int x, int y, int size) {
    DrawF::DrawButtonDown(*button.picture, line.left + x, line.top + y, button.pressed);
    button.area = {line.left + x, window.y + float(line.top + y) - scrollOf[profilePage].y, size, size};
}

void HorseDetail::drawProfile(int horse) {
    drawGrade(horse);

    Line line = next(TexMA_table_bar[11]);
    line.label(Horse_Point, 1, 80);
    line.number(gHORPoint[horse], 82, 50);
    line.label(Horse_Age, 132, 80);
    line.number(gHORAge[horse], 216, 50);
    line.number(CStr(std::trunc(gHORAgeCount[horse] / 10)) + 'm', 262, 58);

    line = next(TexMA_table_bar[2]);
    line.label(Horse_Sex, 1, 74);
    line.picture(getSpecialHorseTex(gHORSex[horse], gHORHR[horse]), 85, 6);
    line.label(Horse_Weight, 122, 62);
    weight.draw(horse, line.at(189, 130), line.left + 293, line.top + 9);

    drawLife(horse);

    line = next(TexMA_table_bar[6]);
    line.label(Horse_Green, 1, 62);
    line.label(getGreenGrade(gHORGreen[horse]), 64, 50);
    line.label(Horse_Dirt, 114, 50);
    line.label(getDirtGrade(gHORDirt[horse]), 168, 50);
    line.label(Horse_Rain, 218, 50);
    line.label(getRainGrade(gHORRain[horse]), 271, 50);

    line = next(TexMA_table_bar[3]);
    line.label(Training_Time, 1, 111);
    line.number(DispTrainTime(gHORTrainTime1[horse], gHORTrainTime2[horse]), 114, 207);

    line = next(TexMA_table_bar[3]);
    line.label(Training_Comment, 1, 111);
    line.name(gHORComment[horse], 123, 159, 22, Align::left);
    drawInLine(ButHorseDetailComment, line, 282, 3, 40);

    drawRunning(horse);
    drawAbilities(horse);

    for (const bool sire : {true, false}) {
        line = next(TexMA_table_bar[5]);
        line.label(sire ? Horse_Father : Horse_Mother, 1, 142);
        line.name(sire ? gHORFather[horse] : gHORMother[horse], 144, 178, 20, Align::centre);
    }
}

// Horses that may breed have stars of their own, and one more of them.
void HorseDetail::drawGrade(int horse) {
    const Line line = next(TexMA_table_bar[10]);
    const bool breeds = gHORBorn[horse] == 1;
    const int grade = gHORGrade[horse], share = gHORGradePer[horse];
    if (breeds) drawInLine(ButBreed, line, 282, 3, 40);
    if (grade < 1 || grade > (breeds ? 7 : 6)) return;
    for (int star = 0; star < grade; ++star)
        line.picture(breeds ? TexBN_horse_star_mating_2 : TexPT_star, 18 + 26 * star, 9);
    if (grade > 6) return;
    DrawF::DrawSimpleTexturePartial(breeds ? TexBN_horse_star_mating_half_2 : TexPT_orangeStar,
                                    line.left + 18 + 26 * grade, line.top + 9, float(share) / 100);
    if (share != 0 && share != 100)
        DrawF::DrawTextScroll(CStr(share) + '%', line.at(42 + 26 * grade, 50), {22, 1}, Align::centre, {1, 0.7f, 0, 1});
}

void HorseDetail::drawLife(int horse) {
    const std::int64_t racesLeft = ValInt64(Right(gHORPeriod[horse], 2)) - gHORNoofRace[horse] + 1;
    if (racesLeft >= 1 && gHORUseFood1[horse] != 0) {
        const Line line = next(TexMA_table_bar[5]);
        line.label(Horse_RemindRace, 1, 142);
        line.label(CStr(racesLeft) + Pub_Race, 123, 178);
        line.picture(TexMA_TrainingIcon[1], 278, 2);
    } else {
        const Line line = next(TexMA_table_bar[4]);
        line.label(Horse_Period, 1, 80);
        line.label(getPeriod(gHORPeriod[horse]), 80, 109);
        line.label(getPeriodStatusStr(horseStatus(horse)), 192, 128);
    }
}

void HorseDetail::drawRunning(int horse) {
    Line line = next(TexMA_table_bar[5]);
    line.label(Horse_Distance, 1, 142);
    line.number(CStr(gHORMinDistance[horse]) + '-' + CStr(gHORMaxDistance[horse]), 147, 136);
    DrawF::DrawTextScroll(Horse_Meter, line.at(284, 38), 22);

    line = next(TexMA_table_bar[5]);
    line.label(Horse_CurDistance, 1, 142);
    line.number(gHORDistance[horse], 130, 178);
    DrawF::DrawTextScroll(Horse_Meter, line.at(249, 40), 22);

    line = next(TexMA_table_bar[5]);
    line.label(Horse_GoodRM, 1, 142);
    line.picture(TexMA_style_sign_bg, 180, 10);
    if (const int style = runningStyle(horse)) line.picture(TexMA_style_arrow1, 148 + 30 * style, 8);

    line = next(TexMA_table_bar[8]);
    line.label(Horse_RunningMethodPos, 1, 142);
    if (showsAlignment(horse)) {
        line.bar(TexMA_power_bar[5], alignmentRatio(horse));
    } else {
        line.label(Horse_ShowRMPos, 143, 180, 22, yellow);
    }
    drawInLine(ButRMPosTips, line, 319, -2, 54);
}

void HorseDetail::drawAbilities(int horse) {
    const auto ability = [&](const std::string& name, int colour, float ratio) {
        const Line line = next(TexMA_table_bar[8]);
        line.label(name, 1, 142);
        line.bar(TexMA_power_bar[colour], ratio);
    };
    ability(Horse_Speed, 1, gHORSpeedRatio[horse]);
    ability(Horse_Power, 2, gHORPowerRatio[horse]);
    ability(Horse_Starting, 3, gHORStartingRatio[horse]);
    ability(Horse_TurnRound, 3, gHORTurnRoundRatio[horse]);
    ability(Horse_Control, 3, gHORControlRatio[horse]);
    if (gHORBorn[horse] != 0) ability(Horse_BornFlag, 4, gHORBornFlagRatio[horse]);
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
    if (championship.empty()) {
        heading(User_ChampRecord);
    } else {
        heading(Record_Horse_Champ, yellow);
        heading(championship, yellow);
        figure(Record_TotalPoint, gHORCurPoint[horse]);
    }
    drawWins(winsThisMeeting(horse, championship.empty() ? RaceF::gRAIGroup : 1));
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
        const std::string place = Mid(gHORResultList[horse], race + 1, 1);
        const Color color = place == "1" ? yellow : place == "2" ? DrawF::red : place == "3" ? green : gray;
        DrawF::DrawTextScroll(place, line.at(157 + 15 * race, 30), 22, Align::left, color, Fit::cut);
    }
}

void HorseDetail::drawTrophies(int horse) {
    for (const char digit : gHORSpecialList[horse]) {
        const int series = digit - '0';
        if (series < 1 || series >= Series_Group.count()) continue;
        const Line line = next(TexMA_table_c_bar_e, 88);
        DrawNumber(CStr(series), {line.left, line.top, 40, 88});
        DrawF::DrawTextScroll(Series_Group[series], {line.left + 44, line.top, 276, 88}, 23, Align::centre, white,
                              Fit::wrap);
    }
    const Slots<std::string, 5> cups{"", gHORCupList[horse], gHORCupList2[horse], gHORCupList3[horse],
                                     gHORCupList4[horse]};
    const Textures<5> tags{Texture(), TexPT_tag_A, TexPT_tag_B, TexPT_tag_C, TexPT_tag_D};
    for (int list = 1; list < RaceF::gRL_Count; ++list) {
        const std::string won = cups[list];
        for (std::size_t at = 0; at < won.size(); at += 2) {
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
    if (!championshipOf(horse).empty()) DrawQty(1, left + 112, 514);
    DrawQty(trophyCount(horse), left + 220, 514);
}

bool HorseDetail::Touch(const ControlF::Press& press) {
    if (press.scrolls) scrollOf[lHorseDetailScreen].y += ControlF::isMouseMove(ARect(window), press.moved);
    if (touchButtons(press, {&ButHorseDetailInfo, &ButHorseDetailRecord, &ButHorseDetailCup})) return true;
    ControlF::Press inSight;  // a button that is scrolled away is not there
    if (CheckInArea(press.held, window)) inSight.held = press.held;
    if (CheckInArea(press.tapped, window)) inSight.tapped = press.tapped;
    return touchButtons(inSight, {&ButBreed, &ButHorseDetailComment, &ButRMPosTips});
}

void HorseDetail::editComment() {
    lConfirmInputComment = true;
    InputCodeF::Start_InputCode(Training_Comment, Training_Comment, gHORComment[gSelectHorseNo], InputCodeF::comment);
}

void HorseDetail::CheckMsgBoxResult() {
    if (InputCodeF::gShowInputCode || !std::exchange(lConfirmInputComment, false)) return;
    if (!InputCodeF::gInputChange || InputCodeF::gShowInputResult == gHORComment[gSelectHorseNo]) return;
    gHorseComment = InputCodeF::gShowInputResult;
    PrepareHorseComment();
}

}  // namespace

std::unique_ptr<Panel> makeHorseDetail(const HorseView& view) {
    return std::make_unique<HorseDetail>(view);
}

}  // namespace MainScrF
