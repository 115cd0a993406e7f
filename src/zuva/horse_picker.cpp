/*
 * Shows the player's horses as a sorted table with three pages, and lets him pick one for a race
 * or pay for its training. Start_HorseList makes the one Picker, and Draw_HorseList draws it,
 * passes presses to it and destroys it once gCloseHorseList is set. The buttons mostly just change
 * shared values such as the mode, the page, the selected row and the open training, which the next
 * draw reads. The selected horse is a row number, while the race card and the online race keep a
 * horse's ID.
 */
#include "zuva/horse_picker.h"

#include <optional>

#include "boxes/offers.h"
#include "frame/album.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/tell.h"
#include "race/engine/race_state.h"
#include "world/account.h"
#include "world/horse_columns.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "zuva/ability_bars.h"
#include "zuva/championship.h"
#include "zuva/hub.h"
#include "zuva/levels/levels.h"

namespace HorseListF {
namespace {

using namespace DrawF;
using namespace PubF;
using namespace TxtF;
using namespace ZuvaRaceCardF;
using MainScrF::gSelectHorseNo;

constexpr char name[] = "HorseList";

struct Course {
    std::vector<Ability> abilities;
    int diamonds;
    int topInBox, topInList;  // of its first line
    int pitchInList;
};
// Whatever is not speedAndPower gives the second course, noTraining too, so callers check first
// that a training is open.
const Course& courseOf(int training) {
    static const Course first{{kSpeed, kPower}, 2, 380, 10, 22},
        second{{kStarting, kTurnRound, kControl}, 3, 370, 3, 18};
    return training == speedAndPower ? first : second;
}

// The first two characters of the flag string belong to speed and power, the last three to the
// other abilities. With "00101" the first training is not offered, but the second is, because
// "101" differs from "000".
bool isOffered(Training training, int horse) {
    const std::string& reduced = gHORZuvaReduceFlag[horse];
    return training == speedAndPower ? Left(reduced, 2) != "00" : Right(reduced, 3) != "000";
}

bool hasRunAllRaces(int horse) {
    return CheckZuvaHorseStatus(gHORZuvaNoofRace[horse], gHORPeriod[horse]) == 3;
}

// Compares the balance with the price before a request goes out; exactly 2 diamonds are enough for
// the first course. gHorseTrainingMode must still hold the open training at this point.
void Prepare_HorseTraining() {
    if (gCoin < courseOf(gHorseTrainingMode).diamonds) return NewShopF::tellNoDiamonds();
    NetProcessF::startRequest("Y13");
}

// Sets the close flag itself, because close() may select the former horse of the race card again
// and so undo the choice.
void ZuvaChampSelectHorse() {
    ZuvaChampRace_ChangeHorse();
    gCloseHorseList = true;
}

// Stores the horse's ID before Y16 starts. It does not use close(), which would lead back to the
// online offer.
void ZuvaOnlineSelectHorse() {
    ZuvaMainF::gZuvaOnlineHORID = gHORID[gSelectHorseNo];
    NetProcessF::startRequest("Y16");
    gCloseHorseList = true;
}

void close() {
    if (gHorseListMode == forOnlineRace) ZuvaMainF::gZuvaMainScreen = ZuvaMainF::onlineOfferScreen;
    // The race will be reported and booked for the selected horse. So this selects the horse on the race card again,
    // and brings the card up to date, because the horse may have been trained.
    if (gHorseListMode == forChampionship && gZuvaRaceSelectHorseMode) {
        // The race card holds an ID, so rowOf turns it back into a row of the stable.
        gSelectHorseNo = gHORID.rowOf(RunV.gRacHORID[gSelectZuvaChampHorse]);
        ZuvaChampRace_ChangeHorse();
    }
    gCloseHorseList = true;
}

void stars(const Cell& cell) {
    DrawHorseStar(gHORBorn[cell.row], gHORGrade[cell.row], 0, cell.area.left() + 4, cell.area.top());
}

// The numbers end where the unit begins: in a cell from x = 100 with a width of 165, they fill 104
// to 229, and the unit starts at 265 - 36 = 229.
void range(const Cell& cell) {
    const Area area = cell.area;
    DrawNumber(CStr(gHORMinDistance[cell.row]) + "-" + CStr(gHORMaxDistance[cell.row]),
               {area.x + 4, area.y, area.width - 40, area.height});
    DrawTextScroll(Horse_Meter, {area.right() - 36, area.y - 1, 34, area.height}, 22);
}

// Must stay where it was built: the buttons and columns capture `this`, and the table keeps a
// pointer to `order`. Hence the optional below is filled in place with emplace.
struct Picker {
    Picker();

    void draw();
    void touch(const ControlF::Press& press);

    void drawName(const Cell& cell);
    TableColumn abilityColumn(std::string heading, Training training);
    void DrawBar(int horse, Ability ability, int left, int top);
    void Draw_HorseTraining();
    void race();

    Album album;
    ColumnTable table{{65, 154, 698, 375}};
    std::vector<int> order;

    Button ButHorseListClose{{775, 18, 80, 80}, nullptr, close, &SoundF::AudClose, true};
    // Goes round the pages: 1 leads to 2, 2 to 3, and 3 % 3 + 1 back to 1.
    Button ButPage{
        {757, 155, 57, 71}, &album["MA_memu_table_btn_P1_blank"], [] { gHorseListInfo = gHorseListInfo % 3 + 1; }};
    Button ButRacing{{757, 255, 57, 71}, &album["MA_memu_table_btn_1"], [this] { race(); }};
    Button ButHorseTrainingClose{
        {650, 280, 80, 80}, nullptr, [] { gHorseTrainingMode = noTraining; }, &SoundF::AudClose, true};
    Button ButCoinToTrain{
        {550, 478, 122, 53}, &album["MA_btn_diamond_icon_w122"], Prepare_HorseTraining, &SoundF::AudClose};

    MsgBoxF::Question question;
    float blinkTime = 0;
    bool blinkOn = false;  // the bars that a horse is about to gain are visible
};
std::optional<Picker> picker;

Picker::Picker() {
    const auto count = [](const Texture& icon, const Column<int>& races, cell::Kind kind = cell::text) {
        return TableColumn{icon, 86, {races, kind, Align::centre}};
    };
    table.columns = {{"", 43, showPosition}, {TexPT_Horse_icon, 197, [this](const Cell& cell) { drawName(cell); }}};
    // The pages stand in the order of the enum Page, because gHorseListInfo selects among them.
    table.pages = {
        {MainScrF::column::style(), {Horse_Grade, 165, stars}, {Horse_ShortDistance, 165, range}},
        {abilityColumn(Horse_Speed + "/" + Horse_Power, speedAndPower),
         abilityColumn(Horse_Starting + "/" + Horse_TurnRound + "/" + Horse_Control, otherAbilities)},
        {count(TexPT_icon_First, gHORZuvaFirst, cell::yellowText), count(TexPT_icon_Second, gHORZuvaSecond),
         count(TexPT_icon_Third, gHORZuvaThird), count(TexPT_icon_Fourth, gHORZuvaFourth),
         count(TexPT_icon_Lost, gHORZuvaLost)},
    };
    table.sorting.order = &order;
    table.whenEmpty = noHorsesYet;
    table.list.position.y = float(std::max(gSelectHorseNo - 1, 0) * 60);
}

// The name leaves room for the stamp of a horse that has run all its races.
void Picker::drawName(const Cell& cell) {
    const int horse = cell.row;
    const Area area = cell.area;
    const bool stamped = hasRunAllRaces(horse);
    DrawTextScroll(gHORName[horse], {area.x + 8, area.y, area.width - 10, stamped ? 32 : area.height},
                   stamped ? 22 : gFontSize, Align::left,
                   gHORTransferHorse[horse] == 1 && gUserVIP < 2 ? lightBlue : white, Fit::cut);
    if (stamped) DrawTextureResize(album["LC_memu_stamp_4" + gLangStr], area.left() + 82, area.top() + 24, 75);
}

// The drawing function keeps `training`, so one piece of code serves both columns. The button that
// opens the training is left out after a race and for a horse that has nothing to gain from this
// course.
TableColumn Picker::abilityColumn(std::string heading, Training training) {
    const auto draw = [this, training](const Cell& cell) {
        const Course& course = courseOf(training);
        // std::exchange hands over the present top and then moves it on. The two bars of the first
        // course lie 10 and 32 below the cell's top, the three of the second 3, 21 and 39.
        for (int top = cell.area.top() + course.topInList; const Ability ability : course.abilities)
            DrawBar(cell.row, ability, cell.area.left() + 4, std::exchange(top, top + course.pitchInList));
        if (gHorseListMode == justRaced || !isOffered(training, cell.row)) return;
        // Selects the horse together with the training, since the training box and its price check
        // work from these two shared values.
        cell.button(album["ZTP_top_bar_add"], 178, 12, [training](int horse) {
            gSelectHorseNo = horse;
            gHorseTrainingMode = training;
        });
    };
    return {std::move(heading), 218, draw, {}, album["BR_bar_w218_S" + CStr(int(training))]};
}

// A race gives a horse one more bar of each ability.
void Picker::DrawBar(int horse, Ability ability, int left, int top) {
    const Texture& bar = album[ability == kSpeed   ? "PT_bar_power_blue"
                               : ability == kPower ? "PT_bar_power_red"
                                                   : "PT_bar_power_green"];
    const bool gains = gHorseListMode == justRaced && horse == gSelectHorseNo && blinkOn;
    // `gains` counts as 0 or 1. A horse that lacks two bars blinks between kSegments - 2 and
    // kSegments - 1, and the outer min keeps a full ability from growing beyond its last segment.
    const int bars = std::min(kSegments - missingBars(gHORZuvaReduceFlag[horse], ability) + gains, kSegments);
    for (int i = 0; i < bars; ++i) DrawSimpleTexture(bar, left + 17 * i, top);
}

void Picker::draw() {
    blinkTime += gTimeElapsed;
    // Subtracting 500 instead of starting from 0 keeps the remainder: at 510 ms the bars switch
    // and 10 ms carry over, so the blinking keeps its pace.
    if (blinkTime >= 500) {
        blinkTime -= 500;
        blinkOn = !blinkOn;
    }
    Draw_Box(BoxSize::large, Horse_Stable);
    ButRacing.shown = gHorseListMode != justRaced && gStable.rows() > 0;
    drawButtons({&ButPage, &ButRacing});
    MainScrF::drawListPage(gHorseListInfo, 764, 192);

    order.clear();
    // Runs up to and including rows(), because horses are counted from 1. Entry 0 is copied as
    // well, so that a position means the same in `order` as in gHORSortID; three horses give four
    // entries.
    for (int position = 0; position <= gStable.rows(); ++position) order.push_back(gHORSortID[position]);
    table.page = gHorseListInfo;
    // The table wants the place of the selected horse in the sorted list, not its row in the
    // stable.
    table.draw(gStable.rows(), gHORSortID.rowOf(gSelectHorseNo));
    if (gHorseTrainingMode != noTraining) Draw_HorseTraining();
}

void Picker::Draw_HorseTraining() {
    const Course& course = courseOf(gHorseTrainingMode);
    Draw_Box(BoxSize::small, Race_Training + " : " + gHORName[gSelectHorseNo], 210, 315, Person::trainer);
    for (int top = course.topInBox; const Ability ability : course.abilities) {
        // While blinkOn is set nothing counts as missing, so the bars flash between their present
        // state and full.
        const int missing = blinkOn ? 0 : missingBars(gHORZuvaReduceFlag[gSelectHorseNo], ability);
        drawSegments(ability, 275, std::exchange(top, top + 35), kSegments - missing);
    }
    ButCoinToTrain.draw();
    DrawZuvaNumber(CStr(course.diamonds), {608, 478, 48, 53});
}

// An open training box takes the press alone, so the table and buttons beneath it cannot change
// the selected horse meanwhile.
void Picker::touch(const ControlF::Press& press) {
    if (gHorseTrainingMode != noTraining) return void(touchButtons(press, {&ButHorseTrainingClose, &ButCoinToTrain}));
    // The table gets the press even after a race; just the choice is dropped then, and the press
    // goes on to the buttons. Row 0 means that no horse was hit.
    if (const int horse = table.touch(press).row; horse != 0 && gHorseListMode != justRaced) {
        gSelectHorseNo = horse;
        return SoundF::effect(SoundF::AudClick);
    }
    touchButtons(press, {&ButHorseListClose, &ButPage, &ButRacing});
}

void Picker::race() {
    const int horse = gSelectHorseNo;
    // The selected row may be 0 or lie beyond the stable, and the columns must not be read with
    // it.
    if (horse < 1 || horse > gStable.rows()) return;
    if (hasRunAllRaces(horse)) return MsgBoxF::tell("ZuvaRace_HorseRetire");
    const bool online = gHorseListMode == forOnlineRace;
    const auto pick = online ? ZuvaOnlineSelectHorse : ZuvaChampSelectHorse;
    const int distance = online ? ZuvaRaceF::gZRA_Distance[ZuvaMainF::gZuvaOnlineLevelNo] : int(RunV.gRacDistance);
    // Both limits belong to the range: a horse for 1000 to 1600 runs 1600 without a question, but
    // 1700 asks first. The player may still say yes, so the distance is a warning and no bar.
    if (distance >= gHORMinDistance[horse] && distance <= gHORMaxDistance[horse]) return pick();
    // Captures `pick` by value, because the answer comes after race() has returned.
    question.ask(getMsg("ZuvaRace_DistanceNotMatch"), [pick](bool yes) {
        if (yes) pick();
    });
}

}  // namespace

// Closes a training left open from the last time. After a race the ability page comes first, since
// the gained bars blink there; otherwise the page last seen stays.
void Start_HorseList(int lHorseListMode) {
    gHorseListMode = lHorseListMode;
    gHorseTrainingMode = noTraining;
    if (gHorseListMode == justRaced) gHorseListInfo = abilityPage;
    picker.emplace();
    openBox(name, gShowHorseList, gCloseHorseList);
}

void Draw_HorseList(float) {
    if (!gShowHorseList || !picker) return;
    picker->draw();
    if (nothingAbovePopUps() && !gCloseHorseList) picker->touch(ControlF::readPress());
    // Tested after the touch, so a press on a closing button takes effect in the same frame. The
    // buttons just set the flag and the picker is destroyed here, when none of its own functions
    // is running any more.
    if (!gCloseHorseList) return;
    closeBox(name, gShowHorseList, gCloseHorseList);
    picker.reset();
}

}  // namespace HorseListF
