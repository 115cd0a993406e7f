/*
 * Writes the ranch requests and carries their replies over into the shared list, the counters and
 * the tutorial. addRanchRequests ties each code to its writer and handlers. A request about one
 * horse notes its id in askedFor while it is written, and the handlers find the row by that id,
 * since rows and selection can change before the reply. C01 fetches the list in parts and C02
 * brings the newcomers. Horses that leave go through leaveRanch, except in mixing, which removes
 * several at once.
 */
#include "ranch/ranch_requests.h"

#include <algorithm>

#include "boxes/offers.h"
#include "breeding/farm.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/random.h"
#include "frame/scenes.h"
#include "frame/tell.h"
#include "frame/utf8_hex.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "ranch/ranch.h"
#include "ranch/ranch_list.h"
#include "world/account.h"
#include "world/horse_naming.h"
#include "world/horse_record.h"
#include "world/horse_rules.h"
#include "world/tutorial.h"

using namespace PubF;
using MsgBoxF::tell;

namespace RanchF {

// The message is static because its callback runs after this function has returned. The step is
// changed first, so that Idle does not end the lesson a second time.
void endMovingLesson() {
    static MsgBoxF::Question message;
    gNewUser = lesson::inStable;
    message.tell(TxtF::getMsg("NewUser_GotoStable"), [] { LoadingBoxF::GoScene("MainScr"); });
}

}  // namespace RanchF

namespace NetProcessF {
namespace {

using namespace RanchF;

// ---- The list

// Returns how many horses the reply holds. A horse that is already in the list is not added again.
int appendHorses(const Fields& fields, int announced, int at) {
    int count = 0;
    // Records lie 23 fields apart, so from field 3 the second one starts at 26. The loop also ends
    // with the fields if fewer horses came than were announced. Known horses count too, as the
    // result tells whether the part was empty.
    for (; count < announced && at < std::ssize(fields); ++count, at += recordLength) {
        const int known = gRanchID.rowOf(ArrayInt64(fields, at));
        // Rows count from 1, so 0 means not found. A known horse is read over its old row.
        const int row = known ? known : PushRanchList();
        gRanch.read(row, fields, at);
        // The sort keys are not part of the record and would keep old values without this.
        findSortKeys(row);
    }
    return count;
}

std::string RanchList() {
    return fieldList(gVersion, gLang, gDeviceType, gUserID, RndShortStrNo(), RndShortStrNo(), gPWD, gLoginCode,
                     gRanchListLastNo, gUserTCPRecLen);
}

// Handles one part of the list. The number sent with the request is 0 for the first part, and just
// then the old rows are cleared; later parts are added.
void Result_RanchList(const Reply& reply) {
    const int sent = gRanchListLastNo;
    if (sent == 0) ClearRanchList();
    gRanchHorse = ArrayInt(reply.fields, 0);
    gRanchListLastNo = ArrayInt(reply.fields, 2);
    if (appendHorses(reply.fields, ArrayInt(reply.fields, 1), 3) > 0) {
        // Asks for the next part while horses come and the number moves on. A number that is 0 or
        // the same as before ends the chain, so it cannot go round in circles.
        if (gRanchListLastNo > 0 && gRanchListLastNo != sent) return chainRequest("C01");
        SortRanchList(gRanchSortBy);
    }
    gRanchListConnected = true;
    moveInDoubt = false;
    HighlightRanchNo(1);
    // A fetch that began on one of these two screens leaves the player there.
    const bool onTheWay = scenes::current() != "Ranch" && scenes::current() != "BuyHorse";
    if (onTheWay) LoadingBoxF::GoScene("Ranch");
}

std::string RanchNewHorseList() {
    return fieldList(gVersion, gLang, gDeviceType, gUserID, RndShortStrNo(), gPWD, gLoginCode);
}

// Adds the newcomers and moves the highlight to the last position if some came. The waiting count
// drops to 0 either way, so the button disappears.
void Result_RanchNewHorseList(const Reply& reply) {
    gRanchHorse = ArrayInt(reply.fields, 0);
    if (appendHorses(reply.fields, ArrayInt(reply.fields, 1), 2) > 0) HighlightRanchNo(gRanch.rows());
    gNewHorse = 0;
    horseMayHaveCome = false;
    // With 12 horses counted and 9 in the list, the whole list is fetched again from its start.
    if (gRanch.rows() < gRanchHorse) {  // the new horses were in an earlier answer that got lost
        gRanchListConnected = false;
        gRanchListLastNo = 0;
        chainRequest("C01");
    }
    if (gNewUser != lesson::getHorses) return;
    tell("NewUser_SeeHorse");
    gNewUser = lesson::moveHorses;
}

// ---- One horse

std::int64_t askedFor = 0;

// Notes the id and returns it as a field of the request, so that what was sent and what the reply
// changes are the same horse.
std::int64_t askForSelected() {
    return askedFor = gRanchID[selectedRow()];
}

// On a full ranch, new horses may not have found room. When a horse leaves, they can come, so the game asks for them.
void lookWhoCameToFullRanch() {
    // Must run before the horse is removed. With room for 30 and 30 rows the flag is set; after
    // the removal, 29 rows would no longer show that the ranch was full.
    if (gRanch.rows() >= gVIPMaxRanchHorse[gUserVIP]) horseMayHaveCome = true;
}

void leaveRanch() {
    lookWhoCameToFullRanch();
    DeleteRanchList(gRanchID.rowOf(askedFor), true);
}

std::string RanchTransfer() {
    return fieldList(RndShortStrNo(), gVersion, RndShortStrNo(), gLang, gDeviceType, gUserID, gPWD, gLoginCode, gTranNo,
                     gTransferToUserID, askForSelected(), RndShortStrNo());
}

void Result_RanchTransfer(const Reply& reply) {
    gRanchHorse = ArrayInt(reply.fields, 0);
    // A level that may not transfer has -1 as its price, which max turns into 0.
    ReduceCoin(std::max(gVIPTransferHorse[gUserVIP], 0));  // the reply has no balance
    leaveRanch();
    gRanchScreen = listScreen;
    tell("RanchTransfer_Finish");
}

// The numbers come from the server. The list jumps from 3 to 5, and the names after levelTooLow
// count on up to tooPoor with 10. A reason without a case ends here without a message.
void transferRefused(const Reply& reply) {
    enum {
        noSuchPlayer = 1,
        receiverBlocked,
        theirRanchFull,
        levelTooLow = 5,
        breedingHorse,
        ofCoinChampionship,
        notTransferable,
        theirLevelTooLow,
        tooPoor
    };
    switch (reasonOf(reply)) {
        case noSuchPlayer:
            return tell("RanchTransfer_UserNotFound");
        case receiverBlocked:
            return tell("RanchTransfer_Block");
        case theirRanchFull:
            return tell("RanchTransfer_Full");
        case levelTooLow:
            // The server's level replaces the one the game had, so that the offer starts from the
            // right level.
            gUserVIP = ArrayInt(reply.fields, 1);
            return NewShopF::offerHigherLevel("RanchTransfer_NotOpen", gVIPTransferHorse);
        case breedingHorse:
            return tell("RanchTransfer_Born1Cannot");
        case ofCoinChampionship:
            return tell("RanchTransfer_CoinChamp");
        case notTransferable:
            return tell("RanchTransfer_FirstHorseCannot");
        case theirLevelTooLow:
            return tell("RanchTransfer_NotReceive", CStr(ArrayInt(reply.fields, 1)));
        case tooPoor:
            return NewShopF::lackDiamonds(reply);
    }
}

std::string RanchRetire() {
    return fieldList(RndShortStrNo(), gVersion, RndShortStrNo(), gLang, gDeviceType, RndShortStrNo(), gUserID, gPWD,
                     gLoginCode, gTranNo, askForSelected());
}

void Result_RanchRetire(const Reply& reply) {
    gRanchHorse = ArrayInt(reply.fields, 0);
    leaveRanch();
}

std::string RanchToRace() {
    return fieldList(RndShortStrNo(), RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, RndShortStrNo(), gPWD,
                     gLoginCode, gTranNo, askForSelected(), gStrToUTF8(gInputHorseName), RndShortStrNo());
}

// Field 0 counts the stable, field 1 the ranch, and the horse's stable record starts at field 2.
// It is stored before the ranch row goes.
void Result_RanchToRace(const Reply& reply) {
    gHorse = ArrayInt(reply.fields, 0);
    gRanchHorse = ArrayInt(reply.fields, 1);
    ChangeHorseInfo(reply.fields, 2, true);
    moveInDoubt = false;
    leaveRanch();
    if (gNewUser != lesson::moveHorses) return tell("Ranch_HorseToRaceFinish");
    // With three horses needed and one in the stable, the message says 2. A negative count is
    // taken as 0, so the number never exceeds what the lesson asks for.
    if (gHorse < firstStable) return tell("NewUser_MoveHorseAgain", CStr(firstStable - std::max(gHorse, 0)));
    endMovingLesson();
}

// If the request went out, the horse may have moved although no good reply came. In the lesson
// Idle then fetches stable and ranch again; outside it, just the error is handled.
void moveFailed(const Reply& reply) {
    moveInDoubt = wentOut() && gNewUser == lesson::moveHorses;
    CheckStandardError(reply.error, reply.text);
}

std::string RanchCombine() {
    std::string fields =
        fieldList(gVersion, RndShortStrNo(), gLang, gDeviceType, gUserID, gPWD, gLoginCode, gTranNo, askForSelected());
    // Sends a field for each slot, used or not, so the request has the same length for one horse
    // as for five. The slots count from 1.
    for (int slot = 1; slot <= mostMixed; ++slot) fields += fieldList(gRanchCombineURRNo[slot]);
    return fields;
}

// The percentage is part of the sort key, so the key is worked out again: 2 stars and 60 per cent
// now give 260.
void setMixedPercent(int percent) {
    const int row = gRanchID.rowOf(askedFor);
    gRanchGradePer[row] = percent;
    gRanchCombine[row] = 0;  // it cannot be mixed into another horse
    findSortKeys(row);
    pedigreesAreOld = true;
}

void Result_RanchCombine(const Reply& reply) {
    const int percent = ArrayInt(reply.fields, 2);
    gCoin = ArrayInt64(reply.fields, 0);
    gRanchHorse = ArrayInt(reply.fields, 1);
    setMixedPercent(percent);
    // Comes before the removals, for the same reason as in leaveRanch.
    lookWhoCameToFullRanch();
    // Unused slots hold no number above 0 and are passed over. Each row is looked up by id just
    // before it goes, because earlier removals shift the rest. Sorting waits until all are gone.
    for (const std::int64_t mixed : gRanchCombineURRNo)
        if (mixed > 0) DeleteRanchList(gRanchID.rowOf(mixed), false);
    SortRanchList(gRanchSortBy);
    // The target may stand elsewhere after removing and sorting, so its row is found again and
    // turned into a position in the sorted view, which is what the highlight takes.
    HighlightRanchNo(InArray(gRanchSortNo, gRanchID.rowOf(askedFor)));
    gRanchCombineMode = false;
    tell("RanchMix_Success", CStr(percent));
}

void mixRefused(const Reply& reply) {
    enum { starFull = 1, tooPoor, mixedBefore, sixStars, ofCoinChampionship, alsoOfCoinChampionship };
    switch (reasonOf(reply)) {
        case starFull:
            // The server knows of a percentage that the game did not have. Taking it over makes
            // beginMixing refuse this horse from now on.
            setMixedPercent(ArrayInt(reply.fields, 1));
            return tell("RanchMix_100Per");
        case tooPoor:
            return NewShopF::lackDiamonds(reply);
        case mixedBefore:
            return tell("RanchMix_MixOneTime");
        case sixStars:
            return tell("RanchMix_6StarCannot");
        case ofCoinChampionship:
        case alsoOfCoinChampionship:
            return tell("RanchMix_CoinChamp");
    }
}

std::string RanchToBorn() {
    return fieldList(RndShortStrNo(), RndShortStrNo(), RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID,
                     RndShortStrNo(), gPWD, gLoginCode, gTranNo, askForSelected());
}

void Result_RanchToBorn(const Reply& reply) {
    gRanchHorse = ArrayInt(reply.fields, 0);
    gBornHorse = ArrayInt(reply.fields, 1);
    // If the farm's list has not been fetched yet, there is nothing to add the horse to, and just
    // the count changes.
    if (gBornHorseListConnected) ChangeBornHorseInfo(reply.fields, 2);
    leaveRanch();
    tell("Breed_ToBornFinish");
}

void farmRefused(const Reply& reply) {
    enum { badName = 1, alsoBadName, farmFull, noStallion };
    switch (reasonOf(reply)) {
        case badName:
        case alsoBadName:
            return tellNameRules();
        case farmFull:
            // The count from the reply corrects the one that let the request pass in
            // HorseToBornProcess.
            gBornHorse = ArrayInt(reply.fields, 1);
            return NewShopF::offerMoreRoom(NewShopF::farm);
        case noStallion:
            return tell("Breed_DirectBorn");
    }
}

}  // namespace

// fewestFields covers at least the fixed fields that each handler reads: C01 has 3 before its
// first horse and C02 has 2. It must grow when a handler reads a further fixed field. B08 alone
// has a failed handler, because the lesson depends on knowing whether the move took place.
void addRanchRequests() {
    addRequests({
        {.code = "C01", .write = RanchList, .done = Result_RanchList, .fewestFields = 3},
        {.code = "C02", .write = RanchNewHorseList, .done = Result_RanchNewHorseList, .fewestFields = 2},
        {.code = "B03",
         .write = RanchTransfer,
         .done = Result_RanchTransfer,
         .refused = transferRefused,
         .fewestFields = 1},
        {.code = "B04", .write = RanchRetire, .done = Result_RanchRetire, .fewestFields = 1},
        {.code = "B08",
         .write = RanchToRace,
         .done = Result_RanchToRace,
         .refused = NewShopF::stableRefused,
         .failed = moveFailed,
         .fewestFields = 115},
        {.code = "B09", .write = RanchCombine, .done = Result_RanchCombine, .refused = mixRefused, .fewestFields = 3},
        {.code = "B13", .write = RanchToBorn, .done = Result_RanchToBorn, .refused = farmRefused, .fewestFields = 26},
    });
}

}  // namespace NetProcessF
