/*
 * Draws the pedigree pop-up, for one horse from the farm or for a chosen pair whose foal can be
 * named here. Draw_BreedInfo draws the overlay and then handles touches, and closes the pop-up
 * last. The open tab, the help box and the name box are flags outside the overlay, which its
 * buttons flip and a reply can change. For a pair, the button at the side opens the name box, an
 * accepted name starts C04, and the handler of the reply closes everything.
 */
#include "breeding/pedigree.h"

#include <bit>

#include "boxes/entry_box.h"
#include "breeding/pedigree_book.h"
#include "frame/album.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "text/catalogue.h"
#include "world/breeding_lines.h"
#include "world/horse_naming.h"

namespace BreedInfoF {
namespace {

using namespace PubF;
using DrawF::DrawSimpleTexture;
using DrawF::DrawText;
using DrawF::white;

// The next pedigree opens with the same tab and the same lines.
enum Tab { namesTab = 1, linesTab, abilitiesTab };
Tab gBreedInfo_Screen = namesTab;
bool gBreedInfo_Blood = false;  // shows blood lines in place of sire lines

// A code's position here is also its index in factorIcons, and one less than its index in
// Breed_AbilityText. For example, A is at 9 and gets the icon "L" and text 10. All three lists
// must keep the same order.
constexpr std::string_view factorCodes = "123456789ABCD";
constexpr const char* factorIcons[] = {"SP", "ST", "F", "B", "M", "grass", "mud", "rain", "Q", "L", "S", "T", "C"};
constexpr int markHeight = 30;  // of icons and markers

// A horse without a Son_ID appears under its own name. For the others, Son_ID picks the sire line,
// or first leads to the blood line's entry if blood lines are on show.
std::string lineOf(const Ancestor& horse) {
    using namespace ComHorseF;
    if (horse.Son_ID == 0) return horse.name;
    return gBSD_Name[gBreedInfo_Blood ? gBSD_Blood_BSD_ID[horse.Son_ID] : horse.Son_ID];
}

void PrepareBornProcess() {
    // The name is checked before the request starts; if it is refused, the box stays open for
    // another try.
    if (acceptHorseName(gBreedInputHorseName)) NetProcessF::startRequest("C04");
}

Button tab(Tab which) {
    // Tabs are numbered from 1, so they start at 416, 524 and 632.
    return {{308 + 108 * which, 47, 100, 42}, nullptr, [which] { gBreedInfo_Screen = which; }, &SoundF::AudClose};
}

// The button keeps a reference to the flag, so the flag must outlive it. The ones passed here are
// all globals.
Button flips(Area area, bool& flag, bool backKey = false) {
    return {area, nullptr, [&flag] { flag = !flag; }, &SoundF::AudClose, backKey};
}

struct Overlay {
    Overlay() { nameBox.ButYes.sound = &SoundF::AudClose; }

    void draw();
    void drawButton(Button& button, const char* picture);
    void drawTab(Button& button, Tab which, const std::string& label);
    void DrawBreedHorse(const Pedigree& tree, std::size_t place);
    void drawFacts(const Ancestor& horse, Area box, int iconsLeft, DrawF::Font font);
    void DrawBreedAbility(const std::string& lAbility, int left, int top);
    void drawFactor(std::size_t factor, int left, int top);
    void Draw_Help();
    void Draw_InputName();
    void touch(const ControlF::Press& press);

    Album pictures{platform::Shelf::game};
    platform::Texture TexPT_BG = pictures["PT_bg" + CStr(gBGNo)];

    Button ButBreedInfoClose{{752, 44, 125, 50}, nullptr, [] { gCloseBreedInfo = true; }, &SoundF::AudClose, true};
    Button ButBreedSeries = tab(namesTab), ButBreedSeed = tab(linesTab), ButBreedAbility = tab(abilitiesTab);
    Button ButBreedBlood = flips({812, 425, 54, 54}, gBreedInfo_Blood);
    Button ButBreedHelp = flips({812, 505, 54, 54}, gBreedInfo_Help);
    Button ButBreedHelpClose = flips({714, 57, 80, 80}, gBreedInfo_Help, true);
    Button ButBornProcess = flips({811, 120, 57, 71}, gBreedInfo_InputName);
    EntryBox nameBox{PrepareBornProcess, [] { gBreedInfo_InputName = false; }};
};

void Overlay::draw() {
    const bool pair = gBreedInfo_Scene == fromMating;
    // Asked for anew in each frame, so the overlay holds no tree that could go stale when another
    // pedigree opens.
    const Pedigree tree = pedigreeOnShow();
    // The switch between sire lines and blood lines has an effect on the lines tab alone.
    ButBreedBlood.shown = gBreedInfo_Screen == linesTab;
    ButBornProcess.shown = pair;

    DrawF::DrawRenderTexture(TexPT_BG, {0, 44, 877, 529}, 0, 44);
    DrawSimpleTexture(TexPT_bar_bottom, 0, 572);  // covers the sign for more rows of the list behind the pop-up
    drawButton(ButBreedBlood, "BN_btn_blood");
    drawButton(ButBreedHelp, "MA_btn_help");
    DrawSimpleTexture(pictures["BN_mating_heading_w400x48_2"], 0, 44);
    if (!pair) {
        drawFacts(tree[Name], {0, 44, 400, 48}, 8, 1);
    } else {  // on every tab, so that the player sees which two horses he breeds
        DrawText(gBreedInfo_FromName, {10, 44, 174, 48}, Align::right, white, 0.9f, Fit::cut);
        DrawText("×", {188, 44, 24, 48});
        DrawText(gBreedInfo_FromName2, {216, 44, 180, 48}, Align::left, white, 0.9f, Fit::cut);
    }
    DrawSimpleTexture(pictures["BN_mating_heading_w400x48"], 400, 44);
    drawTab(ButBreedSeries, namesTab, TxtF::Breed_FM);
    drawTab(ButBreedSeed, linesTab, TxtF::Breed_Series);
    drawTab(ButBreedAbility, abilitiesTab, TxtF::Breed_Ability);
    if (pair) {
        drawButton(ButBornProcess, "BE_bet_btn_2");
        DrawText(TxtF::Breed_ConfirmBorn1, {813, 127, 53, 35}, Align::centre, white, 0.8f);
        DrawText(TxtF::Breed_ConfirmBorn2, {813, 149, 53, 35}, Align::centre, white, 0.8f);
    }
    // Starts at the father, because the place before the parents is the horse itself, which has
    // its facts in the heading.
    for (std::size_t place = Father; place < tree.size(); ++place) DrawBreedHorse(tree, place);

    // Help lies over the name box when both flags are set; touch() tests them in the same order.
    if (gBreedInfo_Help) {
        Draw_Help();
    } else if (gBreedInfo_InputName) {
        Draw_InputName();
    }
}

void Overlay::drawButton(Button& button, const char* picture) {
    button.picture = &pictures[picture];
    button.draw();
}

void Overlay::drawTab(Button& button, Tab which, const std::string& label) {
    drawButton(button, "BN_mating_heading_btn");
    if (gBreedInfo_Screen == which) DrawSimpleTexture(pictures["BN_mating_heading_btn_light"], button.area);
    DrawText(label, button.area.inset(4, 0), Align::centre, white, 0.8f);
}

// A column for each generation; every horse stands left of its sire and dam.
void Overlay::DrawBreedHorse(const Pedigree& tree, std::size_t place) {
    // Places are numbered like a binary heap: the parents of place p are 2p and 2p + 1. Place 5 is
    // thus the dam of place 2. Its column holds 4 horses, each 480 / 4 = 120 high, so it stands at
    // left 200, top 90 + 1 * 120 = 210. Odd places are dams and get the pink bar.
    const int inColumn = int(std::bit_floor(place));
    const int height = 480 / inColumn;
    const int left = 200 * (int(std::bit_width(place)) - 2);
    const int top = 90 + (int(place) - inColumn) * height;
    DrawSimpleTexture(pictures["BN_mating_bar_w200xh" + CStr(height) + (place % 2 ? "_pink" : "_blue")], left, top);
    // The marker depends on the kind of line on show, and is centred in the bar: in one 120 high
    // it starts 45 below the top.
    if (gBreedInfo_Screen == linesTab && (gBreedInfo_Blood ? marksNewBlood : marksGoodMatch)(tree, place))
        DrawSimpleTexture(pictures[gBreedInfo_Blood ? "BN_mating_bar_light_red" : "BN_mating_bar_light_yellow"], left,
                          top + (height - markHeight) / 2);
    drawFacts(tree[place], {left, top, 200, height}, left + 6, {0.8f, 0.9f});
}

void Overlay::drawFacts(const Ancestor& horse, Area box, int iconsLeft, DrawF::Font font) {
    // The text keeps a margin of 10 on the left and 6 on the right; a longer name is cut.
    const Area line{box.x + 10, box.y, box.width - 16, box.height};
    if (gBreedInfo_Screen == namesTab) DrawText(horse.name, line, Align::left, white, font, Fit::cut);
    if (gBreedInfo_Screen == linesTab) DrawText(lineOf(horse), line, Align::left, DrawF::yellow, font, Fit::cut);
    if (gBreedInfo_Screen == abilitiesTab)
        DrawBreedAbility(horse.Ability, iconsLeft, box.top() + (int(box.height) - markHeight) / 2);
}

// Every second character is the code of a factor. An unknown code leaves a gap.
void Overlay::DrawBreedAbility(const std::string& lAbility, int left, int top) {
    // With "1020", the characters at 1 and 3 are read, which gives the icons SP and ST, 40 apart.
    // The limit on left stops a long string at the edge.
    for (int at = 1; at <= Len(lAbility) && left < 960; at += 2, left += 40) {
        // The size check matters: searching for an empty string would find position 0 and draw the
        // first icon, and a character of several bytes is no code.
        const std::string code = Mid(lAbility, at, 1);
        if (code.size() == 1) drawFactor(factorCodes.find(code), left, top);
    }
}

void Overlay::drawFactor(std::size_t factor, int left, int top) {
    // An unknown code arrives as npos, which is larger than any index, so this one test covers it.
    if (factor < factorCodes.size())
        DrawSimpleTexture(pictures[std::string("BN_mating_factor_") + factorIcons[factor]], left, top);
}

void Overlay::Draw_Help() {
    DrawF::Draw_Box(BoxSize::medium, TxtF::Breed_Ability);
    for (int factor = 0; factor < std::ssize(factorCodes); ++factor) {
        // Three factors to a row: factor 4 lands in the second column of the second row, at left
        // 350, top 240.
        const int left = 150 + 200 * (factor % 3), top = 170 + 70 * (factor / 3);
        drawFactor(std::size_t(factor), left, top);
        DrawText(TxtF::Breed_AbilityText[factor + 1], {left + 48, top, 140, markHeight}, Align::left, DrawF::black);
    }
}

void Overlay::Draw_InputName() {
    // The box edits a copy, so that typing can be dropped instead of reaching the name that
    // BornHorseProcess sends.
    std::string typed = gBreedInputHorseName;
    nameBox.draw(TxtF::Horse_InputName, TxtF::Horse_Name, typed, 280, 30);
    if (nothingAbovePopUps()) gBreedInputHorseName = typed;  // while a request runs, its name must not change
}

void Overlay::touch(const ControlF::Press& press) {
    // Only the uppermost layer gets the press. The buttons beneath an open help or name box stay
    // drawn but do not react.
    if (gBreedInfo_Help) {
        touchButtons(press, {&ButBreedHelpClose});
    } else if (gBreedInfo_InputName) {
        touchButtons(press, {&nameBox.ButYes, &nameBox.ButClose});
    } else {
        touchButtons(press, {&ButBreedInfoClose, &ButBreedSeries, &ButBreedSeed, &ButBreedAbility, &ButBreedHelp,
                             &ButBreedBlood, &ButBornProcess});
    }
}

}  // namespace

void Draw_BreedInfo(float) {
    if (!gShowBreedInfo) return;
    static Overlay overlay;  // made when the first pedigree opens, and kept with its pictures
    overlay.draw();
    // Touches are ignored while something lies above the pop-ups, though drawing goes on.
    if (nothingAbovePopUps()) overlay.touch(ControlF::readPress());
    // Comes last, so a close asked for by the button or by a reply takes effect after this frame
    // is complete.
    if (gCloseBreedInfo) closeBox("BreedInfo", gShowBreedInfo, gCloseBreedInfo);
}

}  // namespace BreedInfoF
