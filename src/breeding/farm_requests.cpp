/*
 * Writes the farm's requests and applies their replies to the farm list, the stable and the open
 * parts of the screen. Each entry in addFarmRequests joins a writer with its handlers. Most
 * writers note the ID of the horse concerned, and the handler looks up its row again, because rows
 * and selection may differ by the time the reply comes. Handlers also set the flags that farm.cpp
 * and pedigree.cpp draw by.
 */
#include "breeding/farm_requests.h"

#include "boxes/offers.h"
#include "breeding/farm.h"
#include "breeding/farm_list.h"
#include "breeding/pedigree_book.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/random.h"
#include "frame/session.h"
#include "frame/tell.h"
#include "frame/utf8_hex.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "world/account.h"
#include "world/horse_record.h"
#include "world/horse_requests.h"
#include "world/horses.h"

namespace NetProcessF {
namespace {

using namespace BreedF;
using namespace PubF;
using MsgBoxF::tell;

// The order of these fields is part of the request format. C03 needs another order and writes its
// own, and B14 puts one more field in front.
std::string signature() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode);
}

// ---- The list

std::string BornHorseList() {
    return fieldList(gVersion, gLang, gDeviceType, gUserID, RndShortStrNo(), gPWD, gLoginCode, gBornHorseListLastNo,
                     gUserTCPRecLen);
}

// The list comes in parts. Field 1 counts the horses in this part, field 2 is the number to send
// with the next C03, and the records start at field 3. With 24 fields each, two horses begin at 3
// and 27. Only a request sent with 0 starts the list afresh; later parts append to it.
void Result_BornHorseList(const Reply& reply) {
    const Fields& fields = reply.fields;
    const int sent = gBornHorseListLastNo;
    if (sent == 0) ClearBornHorseList();
    gBornHorse = ArrayInt(fields, 0);
    gBornHorseListLastNo = ArrayInt(fields, 2);
    const int horses = ArrayInt(fields, 1);
    // Also stops at the end of the fields, in case the count promises more records than arrived.
    for (int i = 0, at = 3; i < horses && at < std::ssize(fields); ++i) at = ChangeBornHorseInfo(fields, at);
    if (horses > 0) {
        // A number equal to the one just sent ends the chain; otherwise the same part would be
        // fetched again and again. Sorting waits for the last part.
        if (gBornHorseListLastNo > 0 && gBornHorseListLastNo != sent) return chainRequest("C03");
        SortBornHorseList(gBHO_SortBy);
    }
    gBornHorseListConnected = true;
    HighlightBreedNo(1);
    LoadingBoxF::GoScene("Breed");
}

// ---- From the stable

std::int64_t leavesStable = 0;

std::string HorseToBorn() {
    // Kept by ID, since the reply must remove this horse even if the stable's selection has moved
    // on.
    leavesStable = gHORID[MainScrF::gSelectHorseNo];
    return signature() + fieldList(gTranNo, leavesStable);
}

// The arriving horse's record is read only if the farm list is already loaded, so only then must
// its ID in field 2 be present.
bool namesTheArrival(const Fields& fields) {
    return !gBornHorseListConnected || ArrayInt64(fields, 2) != 0;
}

void Result_HorseToBorn(const Reply& reply) {
    gHorse = ArrayInt(reply.fields, 0);
    gBornHorse = ArrayInt(reply.fields, 1);
    // Without a loaded list the record is skipped; the horse then comes with the list when C03
    // fetches it.
    if (gBornHorseListConnected) ChangeBornHorseInfo(reply.fields, 2);
    MainScrF::DeleteHorseInfo(gHORID.rowOf(leavesStable));
}

void arrivalRefused(const Reply& reply) {
    enum { stillEntered = 1, farmFull, cannotBreed, noGradeOneWin, ofCoinChampionship };
    switch (reasonOf(reply)) {
        case stillEntered:
            return tellStillEntered(gHORID.rowOf(leavesStable), reply.fields);
        case farmFull:
            gBornHorse = ArrayInt(reply.fields, 1);
            return NewShopF::offerMoreRoom(NewShopF::farm);
        case cannotBreed:
            return tell("Breed_HorseToBornOnly");
        case noGradeOneWin:
            return tell("Breed_Win1G1ToRecover");
        case ofCoinChampionship:
            return tell("Breed_CoinChamp");
    }
}

// ---- The selected horse

std::int64_t askedFor = 0;

// Stores the ID as a side effect, and rowAskedFor() depends on it. Every writer for the selected
// horse must therefore go through here.
std::int64_t askForSelected() {
    return askedFor = gBHO_ID[selectedRow()];
}

int rowAskedFor() {
    return gBHO_ID.rowOf(askedFor);
}

std::string RanchBornRecover() {
    std::string fields = signature() + fieldList(gTranNo, askForSelected());
    // Writes all five slots, however many horses were chosen, so that the number of fields stays
    // fixed.
    for (int slot = 1; slot <= mostFused; ++slot) fields += fieldList(gRecoverFromBHO_ID[slot]);
    return fields;
}

void Result_RanchBornRecover(const Reply& reply) {
    gCoin = ArrayInt64(reply.fields, 0);
    gBornHorse = ArrayInt(reply.fields, 1);
    gBHO_BornFlag[rowAskedFor()] = ArrayInt(reply.fields, 2);
    // Each deletion can shift the rows, so every ID is looked up just before use. Slots without a
    // positive ID are skipped, and sorting is left until all are gone.
    for (const std::int64_t used : gRecoverFromBHO_ID)
        if (used > 0) DeleteBornHorseList(gBHO_ID.rowOf(used), false);
    SortBornHorseList(gBHO_SortBy);
    // The highlight needs a position in the sorted order, so the row is searched for in
    // gBHO_SortNo after the sort.
    HighlightBreedNo(InArray(gBHO_SortNo, rowAskedFor()));
    gRecoverMode = false;
}

// Leaves gRecoverMode on, so the player keeps the list and can choose differently.
void recoveryRefused(const Reply& reply) {
    enum { cannotBreed = 1, noRecoveryHorse = 3 };
    const int reason = reasonOf(reply);
    if (reason == cannotBreed) tell("Breed_BornHorseOnly");
    if (reason == noRecoveryHorse) tell("Breed_NoRecoverHorse");
}

std::string UserCoinToRecover() {
    return signature() + fieldList(askForSelected(), gTranNo);
}

void Result_UserCoinToRecover(const Reply& reply) {
    gCoin = ArrayInt64(reply.fields, 0);
    gBHO_BornFlag[rowAskedFor()] = ready;
    gRecoverMode = false;
}

void diamondsRefused(const Reply& reply) {
    enum { tooPoor = 1 };
    if (reasonOf(reply) == tooPoor) NewShopF::lackDiamonds(reply);
}

std::string RanchBornRetire() {
    return fieldList(RndShortStrNo()) + signature() + fieldList(gTranNo, askForSelected());
}

void Result_RanchBornRetire(const Reply& reply) {
    gBornHorse = ArrayInt(reply.fields, 0);
    DeleteBornHorseList(rowAskedFor(), true);
}

// ---- The chosen pair

std::string BornHorseProcess() {
    return signature() +
           fieldList(gTranNo, gBorn_Father_ID, gBorn_Mother_ID, gStrToUTF8(BreedInfoF::gBreedInputHorseName));
}

void Result_BornHorseProcess(const Reply& reply) {
    const int sire = gBHO_ID.rowOf(gBorn_Father_ID), dam = gBHO_ID.rowOf(gBorn_Mother_ID);
    gHorse = ArrayInt(reply.fields, 0);
    ChangeHorseInfo(reply.fields, 1, true);
    gBHO_BornFlag[sire] = gBHO_BornFlag[dam] = 0;
    // A mare's count stops at five, the limit by which the mating list leaves her out.
    if (gBHO_Recover[dam] < mostFoals) ++gBHO_Recover[dam];
    BreedInfoF::gBreedInfo_InputName = false;
    BreedInfoF::gCloseBreedInfo = true;
    tell("Breed_BornFinish");
    // Must follow ChangeHorseInfo, which puts the foal into the stable; the foal card finds its
    // horse by this ID.
    newborn = gHORID[MainScrF::gSelectHorseNo];
    gBreedScreen = foalScreen;
}

// The second field corrects the local value that let the pair through: readiness for reasons 4 and
// 5, the number of foals for 6. The next choice of a pair then works with the corrected value.
// Other reasons go to the stable's own handler.
void matingRefused(const Reply& reply) {
    enum { sireNotReady = 4, damNotReady, damHasFiveFoals };
    const int sire = gBHO_ID.rowOf(gBorn_Father_ID), dam = gBHO_ID.rowOf(gBorn_Mother_ID);
    const int value = ArrayInt(reply.fields, 1);
    switch (reasonOf(reply)) {
        case sireNotReady:
            gBHO_BornFlag[sire] = value;
            return tell("Breed_FatherNot100");
        case damNotReady:
            gBHO_BornFlag[dam] = value;
            return tell("Breed_MotherNot100");
        case damHasFiveFoals:
            gBHO_Recover[dam] = value;
            return tell("Breed_MotherBorn5");
        default:
            return NewShopF::stableRefused(reply);
    }
}

}  // namespace

void addFarmRequests() {
    // The limits on fields protect the handlers, which read by fixed index. H07 asks for just two
    // and leaves the rest to namesTheArrival. For C04, field 1 opens the foal's record and must
    // not be zero.
    addRequests({
        {.code = "C03", .write = BornHorseList, .done = Result_BornHorseList, .fewestFields = 3},
        {.code = "H07",
         .write = HorseToBorn,
         .done = Result_HorseToBorn,
         .refused = arrivalRefused,
         .fewestFields = 2,
         .holdsAll = namesTheArrival},
        {.code = "B15",
         .write = RanchBornRecover,
         .done = Result_RanchBornRecover,
         .refused = recoveryRefused,
         .fewestFields = 3},
        {.code = "U10",
         .write = UserCoinToRecover,
         .done = Result_UserCoinToRecover,
         .refused = diamondsRefused,
         .fewestFields = 1},
        {.code = "B14", .write = RanchBornRetire, .done = Result_RanchBornRetire, .fewestFields = 1},
        {.code = "C04",
         .write = BornHorseProcess,
         .done = Result_BornHorseProcess,
         .refused = matingRefused,
         .fewestFields = 2,
         .neverZero = {1}},
    });
}

}  // namespace NetProcessF
