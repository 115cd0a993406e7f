/*
 * Lists the races that count for the selected horse, with their places, prizes and total, and lets
 * the player withdraw it. The races and their lists are worked out once when the box is built, and
 * each frame draws from them. Withdrawing asks for confirmation first and then sends request R08.
 */
#include "race/calendar/king_score.h"

#include <optional>

#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "race/calendar/king_contest.h"
#include "race/calendar/labelled_rows.h"
#include "race/calendar/race_columns.h"
#include "text/catalogue.h"
#include "world/horses.h"

namespace KingScoreF {
namespace {

using namespace PubF;
using namespace TxtF;
using HorseKingF::KingRace;

// Lives outside the box, which is destroyed on closing, so the list can reopen where it was left.
platform::Point gHorseKingScoreScrollPos;

platform::Texture placing(int place) {
    const Textures<5> icons{nullptr, TexPT_icon_First, TexPT_icon_Second, TexPT_icon_Third, TexPT_icon_Fourth};
    // Entry 0 has no texture, so place 0 gets the icon for a lost race.
    return icons[place] ? icons[place] : TexPT_icon_Lost;
}

void PrepareHorseKingUnRegister(bool yes) {
    if (yes) NetProcessF::startRequest("R08");
}

struct Box {
    Box();
    void draw();
    void askToWithdraw() { gConfirmUnregister.ask(getMsg("HorseKing_ConfirmUnregister"), PrepareHorseKingUnRegister); }
    const KingRace& race(int row) const { return races[std::size_t(row - 1)]; }

    // Must stay declared above `lists`: members are initialised in the order of declaration, and
    // listsOf() needs the finished races.
    const std::vector<KingRace> races = HorseKingF::racesOf(gHORKingHorseList[MainScrF::gSelectHorseNo]);
    const std::vector<int> lists = HorseKingF::listsOf(races, gHORID[MainScrF::gSelectHorseNo]);
    ColumnTable table{{113, 279, 647, 192}};
    MsgBoxF::Question gConfirmUnregister;
    Button ButHorseKingUnRegister{
        {377, 476, 122, 53}, &TexMA_btn_register2, [this] { askToWithdraw(); }, &SoundF::AudClick};
    Button ButHorseKingUnClose{{775, 18, 80, 80}, nullptr, [] { gCloseKingScore = true; }, &SoundF::AudClick, true};
};
// The buttons and columns hold a pointer to their box, so it is built in place with emplace(). A
// copied or moved box would leave them pointing at the old one.
std::optional<Box> box;

Box::Box() {
    // Table rows count from 1 and the vectors from 0, hence the row - 1 here and in race().
    table.columns = RaceF::raceColumns([this](int row) { return race(row).number; },
                                       [this](int row) { return lists[std::size_t(row - 1)]; });
    table.pages = {{
        {Race_ResultNo, 86, [this](int row) { return placing(race(row).place); }},
        {Race_ShortPrize, 102, {[this](int row) { return race(row).prize; }, cell::yellowNumber}},
    }};
    table.keptScroll = &gHorseKingScoreScrollPos;
    table.whenEmpty = nothingYet;
}

void Box::draw() {
    std::int64_t total = 0;
    for (const KingRace& one : races) total += one.prize;

    DrawF::Draw_Box(BoxSize::large, Record_Horse_King);
    HorseKingF::drawPeriod(106);
    labelled::drawPair(HorseKing_NoofRace, CStr(races.size()) + '/' + CStr(HorseKingF::mostRaces), HorseKing_TotalPrice,
                       CStr(total), 166);
    table.draw(int(races.size()));

    // While the contest is closed, another texture with grey words takes the button's place.
    const bool open = ButHorseKingUnRegister.shown = HorseKingF::isOpen();
    ButHorseKingUnRegister.draw();
    if (!open) DrawF::DrawSimpleTexture(TexMA_btn_register4, ButHorseKingUnRegister.area);
    DrawF::DrawText(HorseKing_Quit, ButHorseKingUnRegister.area.inset(6, 0), Align::centre,
                    open ? DrawF::white : DrawF::gray);
}

}  // namespace

void Start_KingScore() {
    box.emplace();
    openBox("KingScore", gShowKingScore, gCloseKingScore);
}

void Draw_KingScore(float) {
    if (!gShowKingScore || !box) return;
    box->draw();
    if (nothingAbovePopUps()) {
        const ControlF::Press press = ControlF::readPress();
        box->table.touch(press);
        touchButtons(press, {&box->ButHorseKingUnRegister, &box->ButHorseKingUnClose});
    }
    if (!gCloseKingScore) return;
    closeBox("KingScore", gShowKingScore, gCloseKingScore);
    // Done last, because the close button's handler belongs to the box and must have returned
    // before the box is destroyed.
    box.reset();
}

}  // namespace KingScoreF
