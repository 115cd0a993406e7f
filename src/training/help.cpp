/*
 * Shows a scrolling table with one row for each entry of a constant array, under a fixed title and
 * fixed column headings. A row shows either seven effect cells or one long text; the text wins
 * wherever longDescription has one. The headings, the effects in a row and the cell widths share
 * one column order and one set of constants, so a change to one must be made in the others. The
 * panel changes no horse: a press can only scroll the list or close the screen.
 */
#include "training/help.h"

#include "frame/button.h"
#include "frame/list.h"
#include "frame/textures.h"
#include "stable/stable.h"
#include "text/catalogue.h"
#include "training/trainings.h"

namespace MainScrF {
namespace {

using namespace Training;
using namespace TxtF;
using platform::Picture;
using platform::Texture;

enum Effect { same, up, twoUp, full, down, twoDown, good };

// Effects left out become same, the zero value. A row that names only its training therefore has
// seven blank cells and relies on longDescription for something to read.
struct Line {
    int training;
    std::array<Effect, 7> effects{};  // speed, power, start, corner, temper, stamina, weight
    bool endsGroup = false;
};
// The order here is the order on the screen. The first row of a group needs no mark; endsGroup on
// the last one makes the gap and the separator.
constexpr Line lines[] = {
    {honey, {full, full, twoUp, twoUp, twoUp, full, good}, true},
    {carrot, {same, same, same, same, same, up, up}},
    {grazing, {down, down, same, same, same, twoUp, twoUp}, true},
    {gallop, {up, up, same, same, same, down, down}},
    {barrierTrial, {up, up, up, up, up, down, twoDown}, true},
    {gallop400},
    {gallop1200},
    {pushForward},
    {easeBack, {}, true},
    {oats},
    {stout, {full, full}},
    {cornFlakes, {same, same, twoUp, twoUp, twoUp}},
    {vitamin, {same, same, same, same, same, same, good}},
    {ginseng},
};

// For the trainings that arrows cannot explain.
std::string longDescription(int training) {
    // Built on each call, so the words are those the catalogue holds at that moment. It covers the
    // six rows that have no effects of their own.
    const std::pair<int, std::string> descriptions[] = {
        {ginseng, Training_LongDesc1},      {gallop400, Training_LongDesc8}, {gallop1200, Training_LongDesc9},
        {pushForward, Training_LongDesc10}, {easeBack, Training_LongDesc11}, {oats, Training_LongDesc15},
    };
    for (const auto& [number, words] : descriptions)
        if (number == training) return words;
    // Empty tells Draw_TrainingHelpDetail to draw the effect cells instead.
    return {};
}

// Seven effect cells fill the row exactly: 214 + 7 * 104 = 942, the width of the list.
constexpr int nameLeft = 54, effectsLeft = 214, effectWidth = 104, lineHeight = 44;

struct TrainingHelp : Panel {
    TrainingHelp() {
        // Rows count from 1, so row 1 (honey) is 44 + 6 = 50 high and row 2 (carrot) is 44. The
        // size is tested first, so that a row number past the last does not read beyond the array.
        list.heightOf = [](int row) {
            return lineHeight + (row <= std::ssize(lines) && lines[row - 1].endsGroup ? 6 : 0);
        };
    }

    void Draw() override { Draw_TrainingHelp(); }
    // The list sees each press first, so it can scroll; a tap on a row has no effect.
    bool Touch(const ControlF::Press& press) override {
        list.touch(press);
        return touchButtons(press, {&ButTrainingHelpClose});
    }

    void Draw_TrainingHelp();
    void Draw_TrainingHelpDetail(const Line& line, int lTop) const;
    int Draw_TrainingHelpArrow(Effect lValue, int lLeft, int lTop) const;

    Texture title = Picture::load("MA_help_title");
    Texture bottom = Picture::load("MA_help_bottom");
    Texture separator = Picture::load("MA_help_line");
    Texture iconHeading = Picture::load("MA_help_heading_icon");
    Texture nameHeading = Picture::load("MA_help_heading_name");
    Texture effectHeading = Picture::load("MA_help_heading");
    Texture iconCell = Picture::load("MA_help_icon");
    Texture nameCell = Picture::load("MA_help_name");
    Texture effectCell = Picture::load("MA_help_cell");
    Texture longCell = Picture::load("MA_help_long");
    Texture goodMark = Picture::load("MA_help_good");
    Texture TexMA_arrow_power_up = Picture::load("MA_arrow_power_up");
    Texture TexMA_arrow_power_down = Picture::load("MA_arrow_power_down");

    // Ends at 124 + 408 = 532, where the bottom picture is drawn.
    List list{{10, 124, 942, 408}, lineHeight};
    Button ButTrainingHelpClose{{892, 4, 80, 80}, nullptr, [] { gMainScreen = noScreen; }, &SoundF::AudClose, true};
};

void TrainingHelp::Draw_TrainingHelp() {
    DrawF::Draw_Dark_BG();
    DrawF::DrawSimpleTexture(title, 10, 44);
    DrawF::DrawText(Training_Help, {10, 44, 933, 38}, Align::centre, DrawF::yellow);
    DrawF::DrawSimpleTexture(iconHeading, 10, 82);
    DrawF::DrawSimpleTexture(nameHeading, 10 + nameLeft, 82);
    int left = 10 + effectsLeft;
    // Must stay in the order of Line::effects, or the arrows stand under the wrong headings.
    for (const std::string& heading :
         {Horse_Speed, Horse_Power, Horse_Starting, Horse_TurnRound, Horse_Control, Horse_AllowTrain, Horse_Weight}) {
        DrawF::DrawSimpleTexture(effectHeading, left, 82);
        DrawF::DrawText(heading, {left + 2, 82, effectWidth - 4, 42}, Align::centre, DrawF::white, 0.9f);
        left += effectWidth;
    }
    DrawF::DrawSimpleTexture(bottom, 10, 532);
    list.draw(std::ssize(lines),
              [&](const List::Row& row) { Draw_TrainingHelpDetail(lines[row.number - 1], row.top); });
}

void TrainingHelp::Draw_TrainingHelpDetail(const Line& line, int lTop) const {
    // The cells start at 0 and the headings at 10, because a row counts from the left edge of the
    // list.
    DrawF::DrawSimpleTexture(iconCell, 0, lTop);
    DrawF::DrawTextureCentred(PubF::TexMA_TrainingIcon[line.training], {0, lTop, nameLeft, lineHeight});
    DrawF::DrawSimpleTexture(nameCell, nameLeft, lTop);
    DrawF::DrawTextScroll(Training_Food[line.training], {nameLeft + 6, lTop, 150, lineHeight}, 22);
    if (const std::string words = longDescription(line.training); !words.empty()) {
        DrawF::DrawSimpleTexture(longCell, effectsLeft, lTop);
        DrawF::DrawTextScroll(words, {effectsLeft + 12, lTop, 708, lineHeight}, 22);
    } else {
        int left = effectsLeft;
        // Each cell returns its right edge as the left of the next: 214, 318, and so on to 838.
        for (const Effect effect : line.effects) left = Draw_TrainingHelpArrow(effect, left, lTop);
    }
    // Lies in the 6 extra pixels that heightOf gives to this row.
    if (line.endsGroup) DrawF::DrawSimpleTexture(separator, 0, lTop + lineHeight);
}

// Draws the cell first and the sign over it, so same leaves just an empty cell.
int TrainingHelp::Draw_TrainingHelpArrow(Effect lValue, int lLeft, int lTop) const {
    const Area cell{lLeft, lTop, effectWidth, lineHeight};
    const Texture& arrow = lValue == up || lValue == twoUp ? TexMA_arrow_power_up : TexMA_arrow_power_down;
    DrawF::DrawSimpleTexture(effectCell, cell);
    if (lValue == up || lValue == down) DrawF::DrawTextureCentred(arrow, cell);
    // Two arrows side by side, each 13 pixels from the middle of the cell.
    if (lValue == twoUp || lValue == twoDown)
        for (const int aside : {-13, 13}) DrawF::DrawTextureCentred(arrow, cell.moved(aside, 0));
    if (lValue == full) DrawF::DrawTextScroll("100%", cell, 22, Align::centre, DrawF::yellow);
    if (lValue == good) DrawF::DrawTextureCentred(goodMark, cell);
    return cell.right();
}

}  // namespace

std::unique_ptr<Panel> makeTrainingHelp() {
    return std::make_unique<TrainingHelp>();
}

}  // namespace MainScrF
