/*
 * Leads the player from a sire to a dam and then to the pair's pedigree. gBornMode says which of
 * the two is being chosen, and the choice is kept as an ID in globals that the C04 request reads
 * later. Candidates are gathered once for each step; sorting only reorders them, and the
 * highlighted position is worked out from the ID.
 */
#include "breeding/mating.h"

#include <algorithm>

#include "breeding/farm_requests.h"
#include "breeding/pedigree.h"
#include "frame/tell.h"

namespace BreedF {
namespace {

using namespace PubF;

bool isReady(int row, BreedingType type) {
    return gBHO_Born[row] == type && gBHO_BornFlag[row] == ready;
}

bool anyReady(BreedingType type) {
    return std::ranges::any_of(gBHO_SortNo, [type](int row) { return isReady(row, type); });
}

// Returns a reference, so the same function serves to read and to set the choice. Any mode other
// than theSire means the dam.
std::int64_t& chosen() {
    return gBornMode == theSire ? gBorn_Father_ID : gBorn_Mother_ID;
}

}  // namespace

Mating::Mating()
    : ButSelectBornYes{{550, 515, 78, 53}, &TexPT_btn_yes, [this] { confirm(); }, &SoundF::AudCoin},
      ButSelectBornNo{{680, 515, 78, 53}, &TexPT_btn_no, [] { gBornMode = nobody; }, &SoundF::AudClose} {
    table.sorting = {&lSelectBorn_SortNo, &gBHO_SortBy, [this](int key) { SortSelectBornList(gBHO_SortBy = key); }};
}

void Mating::CheckHaveBornHorse() {
    if (!anyReady(mare) || !anyReady(stallion)) return MsgBoxF::tell("Breed_AtLeastFMHorse");
    gBornMode = theSire;
    PrepareSelectBornList(stallion);
}

void Mating::PrepareSelectBornList(BreedingType lBorn) {
    // Entry 0 is a placeholder that makes positions count from 1; a size of 1 therefore means that
    // no horse qualifies.
    candidates = {0};
    // Dams with five foals are left out here, though CheckHaveBornHorse does not look at foals.
    // The dam list can thus be empty, which confirm() handles.
    for (const int row : gBHO_SortNo)
        if (isReady(row, lBorn) && (lBorn == stallion || gBHO_Recover[row] < mostFoals)) candidates.push_back(row);
    table.list.position = {};
    SortSelectBornList(gBHO_SortBy);
}

void Mating::SortSelectBornList(int lSortBy) {
    lSelectBorn_SortNo = sorted(candidates, lSortBy);
    if (candidates.size() == 1) return;
    // Keeps the earlier choice if that horse is still a candidate, and otherwise takes the first,
    // so a filled list has a selection.
    if (lSelectBornSelectNo() == 0) SelectBornFMID(1);
    table.show(lSelectBornSelectNo());
}

void Mating::SelectBornFMID(int position) {
    chosen() = gBHO_ID[lSelectBorn_SortNo[std::size_t(position)]];
}

int Mating::lSelectBornSelectNo() const {
    return std::max(InArray(lSelectBorn_SortNo, gBHO_ID.rowOf(chosen())), 0);
}

void Mating::confirm() {
    if (candidates.size() == 1) return MsgBoxF::tell("Breed_AtLeastFMHorse");
    if (gBornMode == theSire) {
        gBornMode = theDam;
        ButSelectBornYes.target = {};  // the button chooses the dam now; a double tap must not choose both
        return PrepareSelectBornList(mare);
    }
    // Ends the choice but keeps both IDs, which BornHorseProcess sends once the foal has a name.
    gBornMode = nobody;
    const int sire = gBHO_ID.rowOf(gBorn_Father_ID), dam = gBHO_ID.rowOf(gBorn_Mother_ID);
    BreedInfoF::Start_BreedInfo(BreedInfoF::fromMating, gBHO_HHC_No[sire], gBHO_Name[sire], gBHO_HHC_No[dam],
                                gBHO_Name[dam]);
}

void Mating::Draw_SelectBorn(int page) {
    table.page = page;
    // The placeholder at the front is not a row to draw.
    table.draw(int(lSelectBorn_SortNo.size()) - 1, lSelectBornSelectNo());
    table.list.places.clear();  // no buttons stand beside this list, so a row takes taps over its whole width
    Draw_SelectBornToHorse();
}

void Mating::Draw_SelectBornToHorse() const {
    drawGround(Tone::black, {0, 511, 810, 60});
    DrawF::DrawText(gBornMode == theSire ? TxtF::Breed_Select2 : TxtF::Breed_Select1, {10, 511, 480, 60}, Align::left);
    drawButtons({&ButSelectBornYes, &ButSelectBornNo});
}

void Mating::Touch(const ControlF::Press& press) {
    if (const ColumnTable::Tap tap = table.touch(press)) {
        SoundF::effect(SoundF::AudClick);
        SelectBornFMID(tap.position);
    }
    touchButtons(press, {&ButSelectBornYes, &ButSelectBornNo});
}

}  // namespace BreedF
