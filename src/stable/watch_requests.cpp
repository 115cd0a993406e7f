// The requests after a race: the result of the player's horse (R04), and what the player's bets have won (E02).
#include "frame/constants.h"
#include "frame/random.h"
#include "frame/saved_data.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "race/calendar/all_rankings.h"
#include "ranch/ranch.h"
#include "stable/stable.h"
#include "stable/watch.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"

// Settles one bet race for good, on the device and in memory. CheckBetting looks at row 1 of the
// unpaid list, so a race that kept its row would be asked about again, and the races behind it
// would never get their turn.
void MainScrF::UpdateBettingPaid(std::int64_t lRacCount, int lRacNo) {
    using namespace SaveDataF;
    const std::string key = betKey(lRacCount, lRacNo);
    // The record begins with a flag of one character, which getSaveBetRace reads as "N" for unpaid
    // and "Y" for paid. Only that character is replaced: field 1 must survive, because
    // getSaveBetRace compares it with the current meeting to decide when a paid record is deleted.
    SaveKey(key, getKey(key).replace(0, 1, "Y"));
    DataSave();
    gSaveBets.erase(unpaidRow(lRacCount, lRacNo));
}

namespace NetProcessF {
namespace {

using MsgBoxF::tell;
using namespace MainScrF;
using namespace PubF;

// ---- The horse comes home

std::int64_t awaitedHorse = 0;

// CheckRacingWaitResult has put the row into gSelectHorseNo. The horse's ID is kept for the answer
// rather than the row, so the handlers find the right horse with rowOf even if the selection has
// moved by then.
std::string RaceHorseResult() {
    const int row = gSelectHorseNo;
    awaitedHorse = gHORID[row];
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gTranNo, awaitedHorse,
                     gHORRegisterRaceCount[row], gHORRegisterRaceNo[row]);
}

// Keeps the horse's values from before the race. It has to run before readHorse, which overwrites
// most of these columns with the values from the reply.
void rememberHorse(int row) {
    gOld_HORPoint = gHORPoint[row];
    gOld_HORWeight = gHORWeight[row];
    gOld_HORStarting = gHORStarting[row];
    gOld_HORTurnRound = gHORTurnRound[row];
    gOld_HORControl = gHORControl[row];
    gOld_HORBornFlag = gHORBornFlag[row];
    gOld_HORSpeedRatio = gHORSpeedRatio[row];
    gOld_HORPowerRatio = gHORPowerRatio[row];
    gOld_HORStartingRatio = gHORStartingRatio[row];
    gOld_HORTurnRoundRatio = gHORTurnRoundRatio[row];
    gOld_HORControlRatio = gHORControlRatio[row];
    gOld_HORBornFlagRatio = gHORBornFlagRatio[row];
}

// Takes 30 fields, 7 to 36 of the reply. The reader goes by position alone, so the order of the
// variables is the order of the fields, and a variable added or left out shifts all that follow
// it.
void readCareer(FieldReader read) {
    read(gUserNoofRace, gUserINT, gUserG1, gUserG2, gUserG3);
    read(gUserFirst, gUserSecond, gUserThird, gUserFourth, gUserLost);
    read(gUserSpecialList, gUserSpecialList2, gUserSpecialList3, gUserSpecialList4);
    read(gUserFullWin, gUserFullWin2, gUserFullWin3, gUserFullWin4);
    read(gUserNoofFullWin, gUserNoofFullWin2, gUserNoofFullWin3, gUserNoofFullWin4);
    read(gUserCupINT, gUserCupG1, gUserCupG2, gUserCupG3);
    read(gUserNoofTopTrainer, gUserNoofTopHorse, gDailyOneHorse, gUserRecordRank);
}

// Takes ten fields, 37 to 46. Field 47 is not read: the horse begins at 48.
void readPrizes(FieldReader read) {
    read(gResult_RunNo, gResult_WinCredits, gResult_WinCoin, gResult_SpecialCredits, gResult_SpecialCoin);
    read(gResult_FullWinCredits, gResult_FullWinCoin, gResult_GroupCredits);
    read(gResult_ReduceJockeyCredits, gResult_ReduceGroupCredits);
}

// Takes 44 fields, 48 to 91. The field numbers noted between the calls are checkpoints: 14
// variables stand before the first one, and 48 + 14 = 62; 15 more lead to 77.
void readHorse(int row, FieldReader read) {
    read(gHORAge[row], gHORAgeCount[row], gHORPoint[row], gHORWeight[row], gHORStarting[row], gHORControl[row]);
    read(gHORTurnRound[row], gHORBornFlag[row], gHORMaxSpeed[row], gHORMinSpeed[row], gHORTopSpeed[row]);
    read(gHORAllowTrain[row], gHORRunningMethod[row], gHORRunningMethodPos[row]);
    // Field 62
    read(gHORItemALevel[row], gHORItemBLevel[row], gHORItemCLevel[row], gHORItemDLevel[row]);
    read(gHORNoofRace[row], gHORINT[row], gHORG1[row], gHORG2[row], gHORG3[row]);
    read(gHORFirst[row], gHORSecond[row], gHORThird[row], gHORFourth[row], gHORLost[row], gHORWinAmount[row]);
    // Field 77
    read(gHORCurRaceCount[row], gHORCurRecord[row], gHORCurPoint[row], gHORResultList[row]);
    read(gHORCupList[row], gHORCupList2[row], gHORCupList3[row], gHORCupList4[row]);
    read(gHORSpecialList[row], gHORSpecialList2[row], gHORSpecialList3[row], gHORSpecialList4[row]);
    read(gHORKingHorseList[row], gHORRunDebry[row], gHORJockeyTime[row]);
}

// The reply lists the races that the horse has won, but does not tell how many there are of each grade. So a new win is
// counted here.
void countCup(int row) {
    // Needs gResult_Group and gResult_RacNo, which Result_RaceHorseResult sets before it reads the
    // reply.
    const int grade = RaceF::gRaceClass[gResult_Group][gResult_RacNo];
    Column<int>* const graded[] = {&gHORCupG3, &gHORCupG2, &gHORCupG1};
    // Grades 6, 7 and 8 stand for G3, G2 and G1. The check also keeps the index into `graded`
    // between 0 and 2.
    if (grade < 6 || grade > 8) return;
    // An international race counts as such only, whatever its grade. Otherwise grade 7, for
    // example, gives index 1 and raises gHORCupG2.
    ++(RaceF::gRaceInt[gResult_Group][gResult_RacNo] == 1 ? gHORCupINT : *graded[grade - 6])[row];
}

// The sum serves only for a comparison before and after readHorse: if it has grown, the reply has
// added a win. It is not meant as a number of cups.
std::size_t cupsOf(int row) {
    return gHORCupList[row].size() + gHORCupList2[row].size() + gHORCupList3[row].size() + gHORCupList4[row].size();
}

// With both numbers at 0, CheckRaceEnd returns false for this row, so CheckRacingWaitResult passes
// over the horse until it is entered again. If the entry stayed, the same result would be
// requested over and over.
void clearEntry(int row) {
    gHORRegisterRaceCount[row] = gHORRegisterRaceNo[row] = 0;
    gHORRegisterGroup[row] = RaceF::CheckGroupFromRacCount(0);
}

// Takes in the result of the awaited horse. The order matters: the old values and the race are
// noted first, then the reply overwrites the columns, and the entry is cleared only when nothing
// needs it any more.
void Result_RaceHorseResult(const Reply& reply) {
    const Fields& fields = reply.fields;
    const int row = gHORID.rowOf(awaitedHorse);
    rememberHorse(row);
    // The race is taken from the horse's entry, since clearEntry sets it to 0 further down, while
    // countCup and SaveRaceResult still need it.
    gResult_RacCount = gHORRegisterRaceCount[row];
    gResult_Group = RaceF::CheckGroupFromRacCount(gResult_RacCount);
    gResult_RacNo = gHORRegisterRaceNo[row];

    // Fields 3 and 4 are skipped: the next reader starts at 5.
    FieldReader{fields, 0}(gCoin, gCredits, gSpecialPoint);
    FieldReader{fields, 5}(gActionCount, gActionRacNo);
    readCareer({fields, 7});
    readPrizes({fields, 37});
    if (gResult_RunNo == 1) RanchF::horseMayHaveCome = true;
    // Must be measured before readHorse replaces the four lists, or there would be no difference
    // to see.
    const std::size_t cupsBefore = cupsOf(row);
    readHorse(row, {fields, 48});
    if (cupsOf(row) > cupsBefore) countCup(row);
    // These two follow directly on the horse's last field, 91. If readHorse takes more fields,
    // this number must grow with it.
    FieldReader{fields, 92}(gUSR_Champ_GRP_ID, gUSR_ChampG1_GRP_ID);
    horseChanged(row);
    clearEntry(row);

    SaveDataF::SaveRaceResult(gResult_RacCount, gResult_RacNo, fieldList(gResult_RunNo, gHORID[row]));
    SaveDataF::DataSave();
    gMainScreen = raceResultScreen;
    AllRankingF::gReadyShowAllRanking = true;
    // CheckRacingWaitResult and CheckBetting both return at once while this flag is set, so each
    // of the three handlers of this request has to clear it.
    gResult_Process = false;
    watchOn();
}

// Only `leftOut` ends the matter: the horse did not run, so the account values are updated and the
// entry is cleared. For every other reason the entry stays, and the result is asked for again
// later; reasons without a name here do so without a message from this function.
void horseResultRefused(const Reply& reply) {
    enum { notRun = 1, notAnnounced, leftOut };
    gResult_Process = false;
    const int reason = reasonOf(reply);
    if (reason == notRun || reason == notAnnounced) tell("RacingResult_RaceNoResult");
    if (reason != leftOut) return watchAgainLater();
    tell("RacingResult_HorseCancel");
    // The account values start at field 1 and come in a different order than in the reply with a
    // result.
    FieldReader{reply.fields, 1}(gCoin, gCredits, gActionCount, gActionRacNo, gUserJockeyCoupon, gUSR_Champ_GRP_ID,
                                 gUSR_ChampG1_GRP_ID);
    clearEntry(gHORID.rowOf(awaitedHorse));
}

// The entry is left as it is, so a failed request loses nothing: the horse is still waiting for
// its result when the watch looks again.
void horseResultFailed(const Reply& reply) {
    CheckStandardError(reply.error, reply.text);
    gResult_Process = false;
    watchAgainLater();
}

// ---- Payout

std::string BetResult() {
    // CheckBetting has copied the race into these variables. They must not change until the answer
    // is there, because the handlers below use them to mark the right race as paid; gCheckBetting
    // keeps CheckBetting from starting on another race meanwhile.
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gTranNo, gBetRaceCount,
                     gBetRaceNo, gBetServerNo);
}

// The dividends come first, then the player's own bets in the same order: win, three places, Q,
// three PQ, T. gBetTierceOpen stands between the PQ and T dividends and has no counterpart among
// the bets.
void Result_BetResult(const Reply& reply) {
    FieldReader read{reply.fields};
    read(gCredits, gSpecialPoint, gBetSpecialPoint, gBetResultNo1, gBetResultNo2, gBetResultNo3);
    read(gBetWinPay, gBetPlacePay1, gBetPlacePay2, gBetPlacePay3, gBetQPay, gBetPQPay1, gBetPQPay2, gBetPQPay3);
    read(gBetTierceOpen, gBetTPay);
    read(gBetWinBet, gBetPlaceBet1, gBetPlaceBet2, gBetPlaceBet3, gBetQBet, gBetPQBet1, gBetPQBet2, gBetPQBet3,
         gBetTBet);
    // The race is marked as paid before the flag is cleared, so that CheckBetting finds the next
    // unpaid race and not this one again.
    UpdateBettingPaid(gBetRaceCount, gBetRaceNo);
    gMainScreen = payoutScreen;
    gCheckBetting = false;
    watchOn();
}

// Sorts the refusals into two kinds. With notRun and notAnnounced the bet stays unpaid and is
// asked about later; paidBefore, cancelled and nothingWon are final, so the race leaves the unpaid
// list.
void payoutRefused(const Reply& reply) {
    enum { notRun = 1, notAnnounced, paidBefore, cancelled, nothingWon };
    constexpr Slots<std::string_view, 6> messages{
        "", "Bet_PayNotConfirm", "Bet_PayNotConfirm", "Bet_Already", "Bet_RaceCacnel", "Bet_NotWinPay"};
    const int reason = reasonOf(reply);
    gCheckBetting = false;
    if (reason == nothingWon && gCredits.inDoubt) {
        // Either the bets have lost, or the server never received them and the player has more coins than the screen
        // shows. This answer does not tell which. Only a login reads the player's coins without spending any.
        MsgBoxF::tellInTurn(TxtF::getMsg("Bet_NeverConfirmed"), MsgBoxF::error);
    } else if (!messages[reason].empty()) {
        // The reason is the index into `messages`: 4, for example, gives "Bet_RaceCacnel". Slot 0
        // is empty, so reason 0 shows nothing.
        tell(messages[reason]);
    }
    // Relies on the order of the enum, in which the final reasons 3 to 5 stand together. Reason 1
    // or 2 falls below them, 6 above, and both leave the record unpaid. A new reason must be
    // placed with this in mind.
    if (reason < paidBefore || reason > nothingWon) return watchAgainLater();
    // After nothingWon the coins are left alone, and a doubt about them stays until something else
    // settles it. The special points in field 2 are read for paidBefore only.
    if (reason != nothingWon) gCredits = ArrayInt64(reply.fields, 1);
    if (reason == paidBefore) gSpecialPoint = ArrayInt(reply.fields, 2);
    UpdateBettingPaid(gBetRaceCount, gBetRaceNo);
}

// The record keeps its "N", so the payout is requested again later. The flag must be cleared here
// too, or neither watch would ever start another request.
void payoutFailed(const Reply& reply) {
    CheckStandardError(reply.error, reply.text);
    gCheckBetting = false;
    watchAgainLater();
}

}  // namespace

// Ties each code to its handlers. CheckRacingWaitResult and CheckBetting start the requests by
// these same codes, "R04" and "E02", so a code must be changed in both places.
void addWatchRequests() {
    addRequests({
        {.code = "R04",
         .write = RaceHorseResult,
         .done = Result_RaceHorseResult,
         .refused = horseResultRefused,
         .failed = horseResultFailed,
         .fewestFields = 92},
        {.code = "E02",
         .write = BetResult,
         .done = Result_BetResult,
         .refused = payoutRefused,
         .failed = payoutFailed,
         .fewestFields = 2},
    });
}

}  // namespace NetProcessF
