/*
 * Writes the requests for the card, the running method and the jockey's instructions, and takes in
 * their replies and refusals. The card arrives in pages: gRaceCardLastNo tells the server where to
 * go on, and Result_RaceCardDetail chains the next request until a page brings nothing new. Each
 * record goes first into the gRAC_ arrays for the card and then into RunV for the race engine.
 * When the runners are in, the odds are estimated and the scene opens.
 */
#include "race/card/card_requests.h"

#include <algorithm>

#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/random.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "race/calendar/race_list.h"
#include "race/card/card.h"
#include "race/card/odds.h"
#include "race/card/result.h"
#include "race/engine/computer_entrants.h"
#include "race/scene/control_mode.h"
#include "world/account.h"
#include "world/club.h"
#include "world/mail_store.h"
#include "world/runners.h"
#include "world/top_bar.h"

namespace NetProcessF {
namespace {

using MsgBoxF::tell;
using namespace PubF;
using namespace RaceCardF;
using namespace RaceF;

using Name = FieldReader::Name;

// ---- The card

constexpr int headerFields = 26, recordFields = 78;

// gRaceCardLastNo must be 0 when a card is first asked for, as Result_RaceCardDetail takes that as
// the sign of a first page. The replies raise it for the pages that follow.
std::string RaceCardDetail() {
    return fieldList(gVersion, gLang, gDeviceType, gUserID, RndShortStrNo(), gPWD, gRaceCardCount, gRaceCardRacNo,
                     gRaceCardServerNo, gLoginCode, gTranNo, FacebookF::gFBMeID, gRaceCardLastNo, gUserTCPRecLen);
}

// Runs for the first page alone; on a later one it would wipe out the runners already read. It
// takes fields 0 to 8.
void beginCard(FieldReader read) {
    ClearRacingData();
    gRndSeed.clear();
    // Starts as a viewer. A record further on makes the player a rider if it is his own.
    RunV.gRacUserControlHorse = 0;
    RunV.gRacControlView = false;
    gBetUpdateCount = {};
    gFirstLoadBetInfo = true;
    read(gRaceWeather, gRaceTierceOpen, gRaceTierceJackpot);
    // Notes which race the weather belongs to.
    gRaceOfWeather = {gRaceCardCount, gRaceCardRacNo};
    read(gRaceIP, gRaceTCPPort, gRaceUDPPort, gRaceViewerTCPPort, gBetRndSeed, gRndServerSeed);
}

// Every page also brings the account up to date.
void readPageHeader(FieldReader read) {
    using namespace UserGroupF;
    // Takes the sixteen fields from 9 to 24; field 25 is the number of records. This overwrites
    // gRaceCardLastNo, so the caller has to note the old value before.
    read(gRaceCardServerNo, gRaceCardLastNo, gActionCount, gActionRacNo);
    read(gGroupAction, gGroupMsg, gGroupInfo_ChampIn_Count, gGroupInfo_ChampFight_Count);
    read(gFriendRequest, gNewGift, gNewHorse, gNewMail, gNewUserMail, gNewGroupMail);
    read(RaceResultF::gResult_TPay, gEasyControlBox);

    findStartTimes();
    if (gNewGift > 0) gUserGiftConnected = false;
    MailF::gMailQty = gNewMail;
    MailF::gMailUserQty = gNewUserMail;
    MailF::gMailGroupQty = gNewGroupMail;

    // An empty list offers no choice. Otherwise a rider in the current race is shown the modes
    // once, by the card's Update or, if that has not happened, by joinRace.
    gEasyControlBox_Select = !gEasyControlBox.empty();
    // Puts the control mode back to its starting values and confirms them, so that a choice made
    // for an earlier race does not carry over.
    RunV.gRacRaceHint = RunV.gRacEasyControlMode = 0;
    RunV.gRacControlPace = 4;
    ControlModeF::ConfirmControlMode();
}

// The order of the reads is the order of the record, so a value added or left out shifts the rest.
// The field numbers noted below count the runner's number as field 0: the first ten values take
// fields 1 to 10, and the next is 11. The last read ends at field 77, which makes up the 78 of
// recordFields.
void readRunner(int n, FieldReader read) {
    read(gRAC_HOR_ID[n], gRAC_USR_ID[n], gRAC_FBID[n], gRAC_JOC_ID[n], gRAC_BetPoint[n], gRAC_DrawNo[n]);
    read(gRAC_Result[n], gRAC_WinDistance[n], RunV.gRacRunTime[n], Name{gRAC_USR_Name[n]});
    // Field 11
    read(gRAC_USR_BodyStyle[n], gRAC_USR_BodyColour0[n], gRAC_USR_BodyColour1[n], gRAC_USR_BodyColour2[n]);
    read(gRAC_USR_SleeveStyle[n], gRAC_USR_SleeveColour0[n], gRAC_USR_SleeveColour1[n], gRAC_USR_SleeveColour2[n]);
    read(gRAC_USR_CapStyle[n], gRAC_USR_CapColour0[n], gRAC_USR_CapColour1[n], gRAC_USR_CapColour2[n]);
    read(gRAC_USR_INT[n], gRAC_USR_G1[n], gRAC_USR_First[n], gRAC_USR_NoofRace[n]);
    read(gRAC_USR_NoofTopTrainer[n], gRAC_USR_NoofTopHorse[n]);
    // Field 29
    read(Name{gRAC_HOR_Name[n]}, gRAC_HOR_WT[n], gRAC_HOR_Point[n], gRAC_HOR_Age[n], gRAC_HOR_NoofRace[n]);
    read(gRAC_HOR_Sex[n], gRAC_HOR_Weight[n], gRAC_HOR_Starting[n], gRAC_HOR_Control[n], gRAC_HOR_TurnRound[n]);
    read(gRAC_HOR_MaxSpeed[n], gRAC_HOR_MinSpeed[n], gRAC_HOR_Condition[n], gRAC_HOR_TopSpeed[n]);
    read(gRAC_HOR_Distance[n], gRAC_HOR_RunningMethod[n], gRAC_HOR_RunningMethodPos[n]);
    read(gRAC_HOR_Green[n], gRAC_HOR_Dirt[n], gRAC_HOR_Rain[n]);
    // Field 49
    read(gRAC_HOR_HR[n], gRAC_HOR_Hair[n], gRAC_HOR_HA[n], gRAC_HOR_HB[n], gRAC_HOR_HC[n], gRAC_HOR_HD[n]);
    read(gRAC_HOR_BodyMark[n], gRAC_HOR_MarkColor1[n], gRAC_HOR_MarkColor2[n]);
    read(gRAC_HOR_Pattern[n], gRAC_HOR_PatternColor[n], gRAC_HOR_LineColor[n]);
    read(Name{gRAC_HOR_Father[n]}, Name{gRAC_HOR_Mother[n]}, gRAC_HOR_NoofTrain1[n], gRAC_HOR_NoofTrain2[n]);
    read(gRAC_HOR_Fire[n], gRAC_HOR_TopHorse[n], gRAC_HOR_INT[n], gRAC_HOR_G1[n], gRAC_HOR_First[n]);
    read(gRAC_HOR_ResultList[n]);
    // Field 71
    read(gRAC_GRP_ID[n], gRAC_GRP_Position[n], Name{gRAC_GRP_Name[n]});
    read(gRAC_USR_TopCup1[n], gRAC_USR_TopCup2[n], gRAC_GRP_TopCup5[n], gRAC_GRP_TopCup6[n]);
}

// Copies the runner's values to the race engine.
void enterRunner(int n) {
    // Has to follow readRunner, whose values it copies.
    RunV.gRacComputerControl[n] = false;
    RunV.gRacUserSilks[n] = silksOfRunner(n);
    RunV.gRacUserJockeyName[n] = RunV.gRacUserName[n] = gRAC_USR_Name[n];
    RunV.gRacRunStandNo[n] = gRAC_DrawNo[n];
    RunV.gRacUserID[n] = gRAC_USR_ID[n];
    RunV.gRacHORHR[n] = gRAC_HOR_HR[n];
    RunV.gRacHORHair[n] = gRAC_HOR_Hair[n];
    RunV.gRacHORPoint[n] = gRAC_HOR_Point[n];
    RunV.gRacHORGreen[n] = gRAC_HOR_Green[n];
    RunV.gRacHORDirt[n] = gRAC_HOR_Dirt[n];
    RunV.gRacHORRain[n] = gRAC_HOR_Rain[n];
    // Not part of the record: this value is the one getComputerHorse left.
    RunV.gRacHORComStarting[n] = gRAC_HOR_ComStarting[n];
    // The assignments run from right to left. The Default array thus keeps the value as the server
    // sent it, beside the engine's own copy.
    RunV.gRacHORMinSpeed[n] = gRAC_HOR_Default_MinSpeed[n] = gRAC_HOR_MinSpeed[n];
    RunV.gRacHORMaxSpeed[n] = gRAC_HOR_Default_MaxSpeed[n] = gRAC_HOR_MaxSpeed[n];
    RunV.gRacHORStarting[n] = gRAC_HOR_Default_Starting[n] = gRAC_HOR_Starting[n];
    RunV.gRacHORControl[n] = gRAC_HOR_Default_Control[n] = gRAC_HOR_Control[n];
    RunV.gRacHORTurnRound[n] = gRAC_HOR_Default_TurnRound[n] = gRAC_HOR_TurnRound[n];
    RunV.gRacHORGoodRM[n] = RunV.gRacHORGoodGreenDistance[n] = RunV.gRacHORGoodDirtDistance[n] = "";
    // Clears this runner's slot in each of the adjustment tables, so that nothing from an earlier
    // race is left in them.
    for (Runners<float>& adjustment : RunV.gRacHORRunningMethodAdj) adjustment[n] = 0;
    RunV.gRacRunSelectTrack[n] = 0;
}

// Separate from enterRunner because a change of method brings a new top speed and has to be
// entered again by itself.
void enterRunningMethod(int n) {
    RunV.gRacHORRunningMethod[n] = gRAC_HOR_RunningMethod[n];
    RunV.gRacHORRunningMethodPos[n] = gRAC_HOR_RunningMethodPos[n];
    RunV.gRacHORTopSpeed[n] = gRAC_HOR_Default_TopSpeed[n] = gRAC_HOR_TopSpeed[n];
}

void Result_RaceCardDetail(const Reply& reply) {
    const Fields& fields = reply.fields;
    // Noted before readPageHeader replaces it. The comparison below needs both the old and the new
    // number.
    const int sent = gRaceCardLastNo;
    if (sent == 0) beginCard({fields});
    readPageHeader({fields, 9});

    // The limit holds even if the reply announces more records than there are runners.
    const int records = std::min(ArrayInt(fields, headerFields - 1), gNoofRacingHorse);
    for (int k = 1; k <= records; ++k) {
        // The first record starts at field 26, the second at 26 + 78 = 104.
        const int first = headerFields + recordFields * (k - 1);
        const int n = gRAC_No[k] = ArrayInt(fields, first);
        // The number is used as an index into the runner arrays, so a record outside their range
        // is passed over.
        if (n < 1 || n > gNoofRacingHorse) continue;
        // Has to come before readRunner, so that the server's values replace the computed ones
        // wherever the record has them.
        RunF::getComputerHorse(n);  // sets what the record does not contain
        readRunner(n, {fields, first + 1});
        enterRunner(n);
        enterRunningMethod(n);
        // Without a place the race is still to be run, so the player rides. With one, his own
        // runner is only watched, and the card treats him as a viewer.
        if (gRAC_USR_ID[n] == gUserID && gRAC_Result[n] == 0) {
            RunV.gRacUserControlHorse = n;
            RunV.gRacControlView = true;
        }
    }
    // Goes on only if the page held records and moved the number forward. Having sent 0 and got
    // back 6, it asks again with 6; if 6 comes back once more, the card is complete. Without the
    // comparison with the old number this could ask forever.
    if (records > 0 && gRaceCardLastNo > 0 && gRaceCardLastNo != sent) return chainRequest("R02");

    SaveDataF::SaveRaceServerNo(gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo);
    SaveDataF::DataSave();
    // Must wait for the last page, because the odds of one runner depend on the bet points of them
    // all. It also finds the favourite, whom the scene shows first.
    CalBetPay();
    gRaceCardRaceType = 1;
    LoadingBoxF::GoScene("RaceCard");
}

void cardRefused(const Reply& reply) {
    // An empty text says nothing. Reason 3 is left empty here because it is answered with an offer
    // of action points below.
    constexpr Slots<std::string_view, 5> messages{"", "RaceCard_RaceCancel", "RaceCard_NotReady", "",
                                                  "RaceCard_2DayReplay"};
    constexpr int noActionPoints = 3;
    const int reason = reasonOf(reply);
    if (reason == noActionPoints) {
        // The refusal carries the player's present points after the reason, and they have to be
        // taken in before the offer is made.
        FieldReader{reply.fields, 1}(gActionCount, gActionRacNo);
        RaceListF::offerActionPoints(gViewRacingActionPoint);
    } else if (!messages[reason].empty()) {
        tell(messages[reason]);
    }
    // Forgets the race, so that a later request does not go on from the middle of a card that was
    // refused.
    gRaceCardCount = gRaceCardRacNo = gRaceCardLastNo = 0;
    gRaceCardGroup = 1;
}

// ---- The running method

std::string RaceChangeRM() {
    return fieldList(gVersion, gLang, gDeviceType, gUserID, gPWD, gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo,
                     gChangeRunningMethod, gLoginCode, gTranNo);
}

void Result_RaceChangeRM(const Reply& reply) {
    // The button for this is shown to riders only, so this is the number of the player's own
    // runner.
    const int n = RunV.gRacUserControlHorse;
    takeBalance(ArrayInt64(reply.fields, 0));
    // With the balance in field 0 these make up the three fields that the request table demands.
    // enterRunningMethod then carries them into the engine, or the race would be run with the old
    // method.
    FieldReader{reply.fields, 1}(gRAC_HOR_TopSpeed[n], gRAC_HOR_RunningMethod[n]);
    enterRunningMethod(n);
    gRaceCardScreen = noBox;
    tell("RaceCard_ChangeRMSuccess");
}

// The reasons count from 1 in the order of the enum, and an unlisted one passes without a message.
// What field 1 holds depends on the reason: a text for the message, or the balance.
void changeRefused(const Reply& reply) {
    enum { notDrawn = 1, tooLate, lowLevel, tooPoor };
    switch (reasonOf(reply)) {
        case notDrawn:
            return tell("RaceCard_ChangeRMRaceNoReady");
        case tooLate:
            return tell("RaceCard_ChangeRMRaceFinish");
        case lowLevel:
            return tell("RaceCard_ChangeRMVIP", ArrayStr(reply.fields, 1));
        case tooPoor:
            takeBalance(ArrayInt64(reply.fields, 1));
            return tell("User_NoCredits", CStr(gCredits));
    }
}

// ---- Instructions for the jockey. No screen gives any.

std::string RaceJockeyGuide() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gRaceCardCount, gRaceCardRacNo,
                     gRaceCardServerNo, gJockeyGuideStr, gLoginCode, gTranNo);
}

void Result_RaceJockeyGuide(const Reply&) {
    gRaceCardScreen = noBox;
    tell("RaceCard_JockeyGuideSuccess");
}

void instructionsRefused(const Reply& reply) {
    constexpr Slots<std::string_view, 4> messages{"", "RaceCard_NotStart", "RaceCard_RaceStart",
                                                  "RaceCard_NoHorseRegister"};
    const std::string_view message = messages[reasonOf(reply)];
    // Without a message the screen is left as it is. A refusal with a text also closes the box.
    if (message.empty()) return;
    tell(message);
    gRaceCardScreen = noBox;
}

}  // namespace

void addRaceCardRequests() {
    // Ties each code to its writer and the handlers of its replies. The 13 of R02 are the nine
    // fields of beginCard and the first four of readPageHeader, so a shorter reply does not count
    // as a card.
    addRequests({
        {.code = "R02",
         .write = RaceCardDetail,
         .done = Result_RaceCardDetail,
         .refused = cardRefused,
         .fewestFields = 13},  // up to the action points
        {.code = "R05", .write = RaceJockeyGuide, .done = Result_RaceJockeyGuide, .refused = instructionsRefused},
        {.code = "R11",
         .write = RaceChangeRM,
         .done = Result_RaceChangeRM,
         .refused = changeRefused,
         .fewestFields = 3},
    });
}

}  // namespace NetProcessF
