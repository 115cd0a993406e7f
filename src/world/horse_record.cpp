/*
 * Copies one horse record from a reply into a row of the stable, then fills what the record does
 * not carry: the race list of its entry, the bars and the form.
 */
#include "world/horse_record.h"

#include "frame/compositing.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/meeting_clock.h"

namespace NetProcessF {

int ChangeHorseInfo(const PubF::Fields& fields, int lNo, bool lAdd, int lArrayID) {
    constexpr float endOfList = 100'000;
    const int row = lAdd ? PubF::gStable.append() : lArrayID;
    PubF::gStable.read(row, fields, lNo);
    PubF::gHORRegisterGroup[row] = RaceF::CheckGroupFromRacCount(PubF::gHORRegisterRaceCount[row]);
    PubF::horseChanged(row);
    if (lAdd) {
        // The new horse stands last in the list until the next sort.
        PubF::gHORSortID[row] = row;
        PubF::gHORTexture[row] = PubF::Prepare_HorseTexture({.coat = PubF::gHORHR[row]});
        MainScrF::gHorseScrollPos = endOfList;
        MainScrF::gSelectHorseNo = row;
    }
    return lNo + horseRecordLength;
}

}  // namespace NetProcessF
