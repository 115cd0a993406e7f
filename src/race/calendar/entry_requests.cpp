// Entering the selected horse in the chosen race: R01.
#include "boxes/offers.h"
#include "frame/build_config.h"
#include "frame/constants.h"
#include "frame/device_setup.h"
#include "frame/random.h"
#include "frame/session.h"
#include "frame/tell.h"
#include "net/requests.h"
#include "race/calendar/entry_rules.h"
#include "race/calendar/race_list.h"
#include "world/account.h"
#include "world/horse_record.h"
#include "world/horses.h"
#include "world/jockeys.h"
#include "world/meeting_clock.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace RaceListF;
using TxtF::getMsg;

// Reasons for a refusal, in addition to those in entry_rules.h.
enum { lastAboutHorse = 21, raceNotReady = 22, noCoins = 23, noCoupon = 24, noActionPoints = 25, ranchFull = 26 };

// Kept from the request to the reply, because the selected row may change in between. The reply's
// handlers turn the id back into a row.
std::int64_t askedFor = 0;  // id of the horse

// The order of the fields is fixed by the protocol. askedFor must be set first, as it is one of
// them.
std::string RaceRegister() {
    askedFor = gHORID[MainScrF::gSelectHorseNo];
    return fieldList(gVersion, gLang, gDeviceType, gUserID, RndShortStrNo(), gPWD, gLoginCode, gTranNo, askedFor,
                     gSelectRacCount, gSelectRacNo, gSelectJockeyID);
}

// The two values lie side by side, but start at field 2 when the entry succeeds and at field 1
// when points are lacking.
void readActionPoints(const Fields& fields, int at) {
    gActionCount = ArrayInt64(fields, at);
    gActionRacNo = ArrayInt(fields, at + 1);
}

// Takes the balances from the server instead of subtracting the costs here, then notes the entry
// on the horse's row. Race and jockey come from the gSelect values, which must still be those that
// were sent.
void Result_RaceRegister(const Reply& reply) {
    gCredits = ArrayInt64(reply.fields, 0);
    gUserJockeyCoupon = ArrayInt(reply.fields, 1);
    readActionPoints(reply.fields, 2);

    const int row = gHORID.rowOf(askedFor);
    gHORRegisterRaceCount[row] = gSelectRacCount;
    gHORRegisterGroup[row] = RaceF::CheckGroupFromRacCount(gSelectRacCount);
    gHORRegisterRaceNo[row] = gSelectRacNo;
    // tellReason() later reads the jockey's name through this field.
    gHORRegisterJOC_ID[row] = gSelectJockeyID;
    MsgBoxF::tell("Register_Success", gHORName[row], JockeyF::gJOCName[gSelectJockeyID]);

    // Measured with the server's clock, so a wrong clock on the device does not shift the
    // reminder. A race that has already begun gets none.
    const int seconds = DateBetweenToSecond(serverNow(), RaceF::gRaceStartTime[gSelectGroup][gSelectRacNo]);
    if (seconds >= 1)
        EtceteraF::ScheduleNotification(seconds, LangF::gFBDspName, getMsg("Register_Notice", gHORName[row]));
}

// The server has refused the horse, and sends its newest record. The record is used only if it is complete.
void refusedForHorse(int reason, const Fields& fields) {
    // Field 0 holds the reason and the record starts at field 1, so a complete reply has at least
    // horseRecordLength + 1 fields. The row is updated first, so that the message quotes the new
    // rating.
    const int row = gHORID.rowOf(askedFor);
    if (std::ssize(fields) > horseRecordLength) ChangeHorseInfo(fields, 1, false, row);
    tellReason(reason, row);
}

// Field 0 names the reason, and what follows depends on it. Fresh balances are stored before the
// player is told, because the messages and offers read them.
void entryRefused(const Reply& reply) {
    const Fields& fields = reply.fields;
    switch (const int reason = ArrayInt(fields, 0)) {
        case entryClosed:
        case stablemateEntered:
            // No row is needed: tellReason() finds the stablemate itself, and a closed entry names
            // no horse.
            return tellReason(reason, 0);
        case raceNotReady:
            return MsgBoxF::tell("Register_RaceNotReady");
        case noCoins:
            gCredits = ArrayInt64(fields, 1);
            return NewShopF::tellNoCoins();
        case noCoupon:
            gUserJockeyCoupon = ArrayInt(fields, 1);
            return MsgBoxF::tell("User_NoJockeyCoupon");
        case noActionPoints:
            readActionPoints(fields, 1);
            return offerActionPoints(RaceF::gRaceActionPoint[gSelectGroup][gSelectRacNo]);
        case ranchFull:
            gRanchHorse = ArrayInt(fields, 1);
            gNewHorse = ArrayInt(fields, 2);
            return tellRanchIsFull();
        default:
            // Lets through 2, 4 to 11 and 16 to 21. The numbers 12 to 15 are advice, not refusals,
            // and bring no message.
            if ((reason >= horseEntered && reason <= ranInDerby) || (reason >= notFit && reason <= lastAboutHorse))
                refusedForHorse(reason, fields);
    }
}

}  // namespace

// Result_RaceRegister reads fields 0 to 3, hence at least four.
void addRaceEntryRequests() {
    addRequests({{.code = "R01",
                  .write = RaceRegister,
                  .done = Result_RaceRegister,
                  .refused = entryRefused,
                  .fewestFields = 4}});
}

}  // namespace NetProcessF
