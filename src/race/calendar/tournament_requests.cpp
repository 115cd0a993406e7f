/*
 * Writes the requests for the horse king, the coin championship and all rankings, and stores their
 * replies in the globals that the pop-ups and scenes read. addTournamentRequests ties the
 * functions together under a code: one writes the fields, one takes a good reply, and some codes
 * have others for a refusal with a reason or for a failure. The horse-king functions also share
 * askedFor, which carries the horse from the request to its reply.
 */
#include "race/calendar/tournament_requests.h"

#include "boxes/offers.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/random.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "race/calendar/all_rankings.h"
#include "race/calendar/coin_championship.h"
#include "race/calendar/king_entry.h"
#include "race/calendar/king_score.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/player_record.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using MsgBoxF::tell;

// ---- Horse king

using KingRegisterF::gCloseKingRegister;
using KingScoreF::gCloseKingScore;

// Set when a request is written and used when the reply comes, since the player may have selected
// another horse by then. Entry and withdrawal share it, so only one of them should be waiting at a
// time.
std::int64_t askedFor = 0;  // id of the horse

// Looks up the row by id on each call, because rows can shift while a request is under way. The
// result is a reference, so callers change the list itself.
std::string& itsKingRaces() {
    return gHORKingHorseList[gHORID.rowOf(askedFor)];
}

// The flag is a template argument, so each pop-up gets a plain function of its own for the table
// of requests.
template <bool& close>
void failAndClose(const Reply& reply) {
    close = true;
    CheckStandardError(reply.error, reply.text);
}

std::string RaceHorseKingRegister() {
    askedFor = gHORID[MainScrF::gSelectHorseNo];
    return fieldList(gVersion, gLang, gDeviceType, gUserID, RndShortStrNo(), gPWD, gLoginCode, gTranNo, askedFor,
                     KingRegisterF::gHorseKingRegisterCoin);
}

void Result_RaceHorseKingRegister(const Reply& reply) {
    gCoin = ArrayInt64(reply.fields, 0);
    // Marks the horse as entered on the device at once; a withdrawal clears the same text.
    itsKingRaces() = "R";
    gCloseKingRegister = true;
    tell("HorseKing_RegisterSuccess");
}

void kingEntryRefused(const Reply& reply) {
    // The values are the reason numbers in the reply, so the order must not change. The first two
    // close the pop-up, the others leave it open, and an unlisted reason shows nothing.
    enum { enteredAlready = 1, noDiamonds, ofCoinChampionship, transferred };
    switch (reasonOf(reply)) {
        case enteredAlready:
            itsKingRaces() = ArrayStr(reply.fields, 1);
            gCloseKingRegister = true;
            return tell("HorseKing_RegisterAlready");
        case noDiamonds:
            gCloseKingRegister = true;
            return NewShopF::lackDiamonds(reply);
        case ofCoinChampionship:
            return tell("HorseKing_CoinChamp");
        case transferred:
            return tell("HorseKing_TransferHorse");
    }
}

std::string RaceHorseKingUnRegister() {
    askedFor = gHORID[MainScrF::gSelectHorseNo];
    // Here the random number stands before the user's id, in the entry after it. Each request has
    // its own order of fields.
    return fieldList(gVersion, gLang, gDeviceType, RndShortStrNo(), gUserID, gPWD, gLoginCode, gTranNo, askedFor);
}

void Result_RaceHorseKingUnRegister(const Reply&) {
    itsKingRaces().clear();
    gCloseKingScore = true;
}

// ---- Coin championship

std::string CoinChampInfo() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode);
}

void Result_CoinChampInfo(const Reply& reply) {
    using namespace CoinChampF;
    // The reader moves on with each value, so the statements must keep the order of the reply.
    FieldReader read{reply.fields};
    readStage(read, gCCS_RaceCount, gCCS_Date);
    readStage(read, gCCS_Register_RaceCount, gCCS_Register_Date);
    readStage(read, gCCS_Pre_RaceCount, gCCS_Pre_Date);
    readStage(read, gCCS_Sem_RaceCount, gCCS_Sem_Date);
    for (int k = 1; k <= champions; ++k) read(gCCS_HHC_No[k], FieldReader::Name{gCCS_HHC_Name[k]}, gCCS_HHC_Grade[k]);
    read(gCCS_TotalCredits, gCCS_TotalCoin, gCCS_Status, gCoinChampRegisterCoin);
    gCCS_UpdateTime = platform::now() + std::chrono::hours(1);
    // Comes last, so that the scene finds all the values in place.
    LoadingBoxF::GoScene("CoinChamp");
}

std::string CoinChampRegister() {
    // Extends the fields of CoinChampInfo, so a change there alters this request too.
    return CoinChampInfo() + fieldList(gTranNo);
}

void Result_CoinChampRegister(const Reply& reply) {
    FieldReader{reply.fields}(gCoin, gUSR_CoinChamp_Count, gNewHorse);
    NewShopF::tellOfNewHorses(TxtF::getMsg("CoinChamp_RegisterSuccess"));
}

void coinEntryRefused(const Reply& reply) {
    enum { closed = 1, enrolledAlready, noWin, noDiamonds };
    switch (reasonOf(reply)) {
        case closed:
            return tell("CoinChamp_RegisterAbort");
        case enrolledAlready:
            // The reply's own count replaces the one on the device, which had missed the earlier
            // entry.
            gUSR_CoinChamp_Count = ArrayInt64(reply.fields, 1);
            return tell("CoinChamp_RegisterAlready");
        case noWin:
            return tell("CoinChamp_Register1Win");
        case noDiamonds:
            return NewShopF::lackDiamonds(reply);
    }
}

// ---- All rankings

std::string RecordAllRanking() {
    using namespace AllRankingF;
    return fieldList(gVersion, gLang, gDeviceType, AllRanking_UserID, AllRanking_HORID, AllRanking_GRPID);
}

void Result_RecordAllRanking(const Reply& reply) {
    FieldReader read{reply.fields};
    // The order of allPositions is the order of the fields in the reply.
    for (int* position : AllRankingF::allPositions()) read(*position);
    AllRankingF::showPositions();
}

}  // namespace

void readStage(FieldReader& read, std::int64_t& meeting, std::string& date) {
    read(meeting);
    // Without a meeting no date is read, and the caller's date keeps its old value.
    if (meeting > 0) date = read.date();
}

void addTournamentRequests() {
    // The least number of fields covers what the reply's function reads: the coins for R07, and
    // three values for K02.
    addRequests({
        {.code = "R07",
         .write = RaceHorseKingRegister,
         .done = Result_RaceHorseKingRegister,
         .refused = kingEntryRefused,
         .failed = failAndClose<gCloseKingRegister>,
         .fewestFields = 1},
        {.code = "R08",
         .write = RaceHorseKingUnRegister,
         .done = Result_RaceHorseKingUnRegister,
         .failed = failAndClose<gCloseKingScore>},
        {.code = "K01", .write = CoinChampInfo, .done = Result_CoinChampInfo},
        {.code = "K02",
         .write = CoinChampRegister,
         .done = Result_CoinChampRegister,
         .refused = coinEntryRefused,
         .fewestFields = 3},
        {.code = "D50", .write = RecordAllRanking, .done = Result_RecordAllRanking},
    });
}

}  // namespace NetProcessF
