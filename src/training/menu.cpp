/*
 * Lists the trainings for the selected horse, each with its price in coins or the stock of its
 * food, and starts the one that is tapped. Whether the horse is free decides how rows look when
 * drawn, and is asked again at a tap. The honey row has a second role with its own rule: until the
 * horse is in the special state, it sells that state for special points. The scroll position lives
 * in a shared variable, so that gallopButton can tell where a row stands without the panel.
 */
#include "training/menu.h"

#include <algorithm>

#include "boxes/goods.h"
#include "frame/button.h"
#include "frame/list.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/textures.h"
#include "stable/horse_view.h"
#include "stable/stable.h"
#include "text/catalogue.h"
#include "training/advice.h"
#include "world/account.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/race_entry.h"
#include "world/tutorial.h"

namespace MainScrF {
namespace {

using namespace PubF;
using namespace Training;
using platform::Picture;
using platform::Texture;

// Honey is for a horse in a special state. For any other, its row offers that state for special points.
constexpr std::array menu{honey,       carrot,   grazing, gallop, barrierTrial, gallop400, gallop1200,
                          pushForward, easeBack, stout,   oats,   cornFlakes,   vitamin,   ginseng};
constexpr int specialPrice = 200;

constexpr Area gHorseTrainingScrollDispArea{0, 86, 800, 484};
constexpr int rowWidth = 324, rowHeight = 54;

// Neither entered in a race nor in training.
bool horseIsFree() {
    return RaceF::CheckisRacing(gSelectHorseNo) == RaceF::notRacing && !CheckisTraining(gSelectHorseNo);
}

bool offersSpecialState(int training) {
    return training == honey && !CheckSpecialTrain1(gSelectHorseNo);
}

// Keeps a reference to the view, which must outlive the panel.
struct TrainingMenu : Panel {
    explicit TrainingMenu(HorseView& view) : view(view) {}

    void Draw() override { Draw_HorseTraining(); }
    bool Touch(const ControlF::Press& press) override;

    void Draw_HorseTraining();
    void Draw_TrainingButton(int lItem, Area row, bool active, bool pressed, bool recommended) const;
    void drawSpecialButton(Area row, bool active, bool pressed) const;
    const Texture& plateOf(int training, bool active) const;

    HorseView& view;

    Texture red = Picture::load("MA_table_btn_red");
    Texture blue = Picture::load("MA_table_btn_blue");
    Texture gold = Picture::load("MA_table_btn_gold");
    Texture grey = Picture::load("MA_table_btn_grey");
    Texture goldGrey = Picture::load("MA_table_btn_gold_grey");
    Texture special = Picture::load("MA_table_btn_special");
    Texture special2 = Picture::load("MA_table_btn_special_2");
    Texture specialGrey = Picture::load("MA_table_btn_special_grey");
    Texture TexLC_table_2_recommend_tag = Picture::load("LC_table_2_recommend_tag" + gLangStr);
    Texture TexMA_btn_help = Picture::load("MA_btn_help");

    List list{gHorseTrainingScrollDispArea, rowHeight};
    Button ButTrainingHelp{{330, 41, 54, 54}, &TexMA_btn_help, [] { gMainScreen = trainingHelpScreen; }};
};

void TrainingMenu::Draw_HorseTraining() {
    const bool active = horseIsFree();
    const Advice advice = adviceFor(gSelectHorseNo, Asked::byTheMenu);
    const int left = view.lHorseDetailLeft();
    // Set at each draw, so that the rows follow the panel when its left edge moves.
    list.places = {{left, -1, rowWidth, rowHeight + 1}};
    list.rowWidth = rowWidth;
    // Taken from the shared variable before drawing and stored again after it, so a newly made
    // panel opens where the last one stood.
    list.position = gHorseTrainingScrollPos;
    list.draw(std::ssize(menu), [&](const List::Row& row) {
        const int training = menu[std::size_t(row.number - 1)];
        const Area area{left, row.top, rowWidth, rowHeight};
        // The press is passed on even if the horse is busy, unlike for the other rows.
        if (offersSpecialState(training)) return drawSpecialButton(area, active, row.pressed());
        // Both the advised training and the food with the same effect get the tag, so two rows can
        // be marked. Honey never is.
        const bool recommended =
            active && training != honey && (training == advice.training || training == advice.food);
        Draw_TrainingButton(training, area, active, active && row.pressed(), recommended);
    });
    gHorseTrainingScrollPos = list.position;
    ButTrainingHelp.draw();
}

// The order of the tests matters: a food with a stock is gold or its grey even before the horse's
// state is looked at. Honey gets here only if the horse is already in the special state.
const Texture& TrainingMenu::plateOf(int training, bool active) const {
    if (foodStock(training)) return active ? gold : goldGrey;
    if (!active) return grey;
    return training == honey ? special2 : onTheTrack(training) ? red : blue;
}

constexpr platform::Color dimmed{0.68f, 0.68f, 0.68f, 1};

void TrainingMenu::Draw_TrainingButton(int lItem, Area row, bool active, bool pressed, bool recommended) const {
    // During the lesson of the first gallop, this row pulses to draw the player's eye, but only
    // while the horse is free.
    const bool calls = active && gNewUser == lesson::firstGallop && lItem == gallop;
    const platform::Color nameColor = active ? DrawF::white : dimmed;
    // Null means that the training costs coins. A stock of 0 is not null and is shown as 0.
    const int* stock = foodStock(lItem);
    DrawF::DrawButtonDown(plateOf(lItem, active), row, pressed, calls ? Pulse{1, 6} : Pulse{});
    DrawF::DrawSimpleTexture(TexMA_TrainingIcon[lItem], row.left() + 8, row.top() + 6);
    // The tag starts at 186, so a recommended row gives up 52 pixels of its name.
    DrawF::DrawTextScroll(TxtF::Training_Food[lItem], {row.x + 56, row.y, recommended ? 134 : 186, rowHeight - 2}, 23,
                          Align::left, nameColor);
    if (recommended) DrawF::DrawSimpleTexture(TexLC_table_2_recommend_tag, row.left() + 186, row.top() + 10);
    // A price starts 10 pixels further right than a stock, to leave room for the coin at 254.
    DrawNumber(CStr(stock ? *stock : lTrainingCredits[lItem]), {row.x + (stock ? 260 : 270), row.y - 1, 43, rowHeight},
               Align::centre, stock || !active ? nameColor : DrawF::yellow);
    if (!stock) DrawF::DrawSimpleTexture(TexPT_Credits_icon, {row.x + 254, row.y + 16, 20, 20});
}

// Special points can be spent on a horse that is busy, too.
void TrainingMenu::drawSpecialButton(Area row, bool active, bool pressed) const {
    // Exactly 200 points are enough; with 199 the plate is grey and does not react. The colour of
    // the words depends on the horse instead.
    const bool affordable = gSpecialPoint >= specialPrice;
    DrawF::DrawButtonDown(affordable ? special : specialGrey, row, affordable && pressed);
    DrawF::DrawTextScroll(TxtF::Training_Food[honey], {row.x + 6, row.y, 124, rowHeight - 2}, 23, Align::centre,
                          active ? DrawF::white : dimmed);
    DrawF::DrawTextScroll(TxtF::User_SpecialPoint + (' ' + CStr(gSpecialPoint)) + '/' + CStr(specialPrice),
                          {row.x + 135, row.y, 175, rowHeight - 2}, 18, Align::centre, active ? DrawF::yellow : dimmed);
}

// The list gets each press first and its position is stored at once, even if the help button then
// takes the press.
bool TrainingMenu::Touch(const ControlF::Press& press) {
    const List::Tap tap = list.touch(press);
    gHorseTrainingScrollPos = list.position;
    if (touchButtons(press, {&ButTrainingHelp})) return true;
    if (!tap) return false;
    const int training = menu[std::size_t(tap.row - 1)];
    // The special state asks only for points, the rest only for a free horse. With 200 points a
    // horse in training can still get the state, but it cannot start a gallop. A refused tap makes
    // no sound.
    if (offersSpecialState(training) ? gSpecialPoint < specialPrice : !horseIsFree()) return false;
    SoundF::effect(SoundF::AudSelect);
    offersSpecialState(training) ? NetProcessF::startRequest("H05") : PrepareTraining(training);
    list.target = {};  // the row of the special state offers honey next: a double tap must not feed it, too
    return true;
}

}  // namespace

std::unique_ptr<Panel> makeTrainingMenu(HorseView& view) {
    return std::make_unique<TrainingMenu>(view);
}

// Where the gallop row is on the screen now, or an empty area if the horse is busy.
Area gallopButton() {
    if (!horseIsFree()) return {};
    // Searched for, so that the menu can be reordered. Three rows stand above gallop, so
    // unscrolled it is at 86 + 3 * 54 = 248, and scrolled by 54 it is at 194.
    const auto rowsAbove = std::ranges::find(menu, gallop) - menu.begin();
    return {0, gHorseTrainingScrollDispArea.y + float(rowsAbove * rowHeight) - gHorseTrainingScrollPos.y, rowWidth,
            rowHeight};
}

}  // namespace MainScrF
