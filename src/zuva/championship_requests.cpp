// The Zuva championships, alone and online, and the training for them: Y11 to Y17.
#include "boxes/offers.h"
#include "frame/constants.h"
#include "frame/random.h"
#include "frame/scenes.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "race/calendar/all_rankings.h"
#include "race/online/messages.h"
#include "world/account.h"
#include "world/horses.h"
#include "world/player_record.h"
#include "world/race_kind.h"
#include "zuva/championship.h"
#include "zuva/championship_panels.h"
#include "zuva/hearts.h"
#include "zuva/horse_picker.h"
#include "zuva/hub.h"
#include "zuva/levels/levels.h"
#include "zuva/race_card.h"
#include "zuva/race_result.h"
#include "zuva/requests.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace ZuvaMainF;
using namespace ZuvaRaceCardF;
using MainScrF::gSelectHorseNo;
using ZuvaRaceResultF::gZuvaResult_RunningResult;

// A refusal carries the heart date in field 1, where the accepted replies to Y11, Y12 and Y16 have
// it in field 0. It is stored before the offer opens.
void noHeart(const Reply& reply, HeartFor purpose) {
    gHeartDate = ArrayStr(reply.fields, 1);
    offerHearts(purpose);
}

// For refusals that end what the player was doing: the hub goes back to the map first, and the
// message comes after.
void tellOnTheMap(std::string_view message) {
    gZuvaMainScreen = mapScreen;
    MsgBoxF::tell(message);
}

// ---- Alone

std::string ZuvaRace_ZuvaChampStart() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gTranNo);
}

void Result_ZuvaRace_ZuvaChampStart(const Reply& reply) {
    // The race number is kept because Y12 sends it back together with the result.
    FieldReader{reply.fields}(gHeartDate, gZuvaRaceRndNo);
    PrepareZuvaChampStart();
}

// Only reason 1 leads to the offer of hearts, and only reason 2 returns the player to the map. Any
// other reason changes nothing here.
void startRefused(const Reply& reply) {
    if (reasonOf(reply) == 1) noHeart(reply, championshipRace);
    if (reasonOf(reply) == 2) tellOnTheMap("ZuvaRace_ZuvaChampEnd");
}

// Two fields depend on whose horse ran. With the player's own horse they are its id and grade;
// otherwise they are 0 and the chosen runner's result number, so the id 0 tells the two cases
// apart.
std::string ZuvaRace_ZuvaChampFinish() {
    const bool ownHorse = gZuvaRaceSelectHorseMode;
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gZuvaRaceRndNo,
                     gZuvaResult_RunningResult, ownHorse ? gHORID[gSelectHorseNo] : 0,
                     ownHorse ? gHORGrade[gSelectHorseNo] : gSelectZuvaChampHorseResultNo, gTranNo);
}

// The reply brings only the heart date. The counters and points are therefore advanced here, from
// the same finishing place that Y12 sent. A second place, for instance, adds one to
// gUserZuvaChampSecond and gZuvaChampSecond_AddPoint to the points.
void Result_ZuvaRace_ZuvaChampFinish(const Reply& reply) {
    using namespace ZuvaRaceF;
    gHeartDate = ArrayStr(reply.fields, 0);
    // The counter is taken by reference, so that the global itself is advanced and not a copy.
    const auto book = [](std::int64_t& races, int points) {
        ++races;
        gUserZuvaChampPoint += points;
    };
    switch (gZuvaResult_RunningResult) {
        case 1:
            book(gUserZuvaChampFirst, gZuvaChampFirst_AddPoint);
            break;
        case 2:
            book(gUserZuvaChampSecond, gZuvaChampSecond_AddPoint);
            break;
        case 3:
            book(gUserZuvaChampThird, gZuvaChampThird_AddPoint);
            break;
        case 4:
            book(gUserZuvaChampFourth, gZuvaChampFourth_AddPoint);
            break;
        // Whatever is not a place from 1 to 4 counts as a lost race, fifth place for example, and
        // leaves the points as they were.
        default:
            book(gUserZuvaChampLost, 0);
    }
    AllRankingF::gReadyShowAllRanking = true;
    if (gZuvaRaceSelectHorseMode) HorseListF::Start_HorseList(HorseListF::justRaced);
}

void finishRefused(const Reply& reply) {
    if (reasonOf(reply) == 2) MsgBoxF::tell("ZuvaRace_ZuvaChampEnd");
}

std::string ZuvaRace_HorseRaceStart() {
    return fieldList(RndShortStrNo(), RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode,
                     gHORID[gSelectHorseNo], gTranNo);
}

// The reply's fields are not used; its acceptance is enough to start. The player's horse must be
// taken from the computer before the race starts.
void Result_ZuvaRace_HorseRaceStart(const Reply&) {
    RunV.gRacComputerControl[RunV.gRacUserControlHorse] = false;
    RaceStart();
}

// ---- Training

std::int64_t horseInTraining = 0;

std::string ZuvaRace_HorseTraining() {
    // The id is kept until the reply, because the selection or the order of the rows may be
    // different by then.
    horseInTraining = gHORID[gSelectHorseNo];
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gTranNo, horseInTraining,
                     HorseListF::gHorseTrainingMode);
}

void Result_ZuvaRace_HorseTraining(const Reply& reply) {
    // The balance is taken over from the reply and not reduced here, so it agrees with the server
    // whatever the training cost.
    gCoin = ArrayInt64(reply.fields, 0);
    // Row 0 means that the horse is no longer in the list. Its flag is then dropped, but the coins
    // and the end of the training mode still apply.
    if (const int row = gHORID.rowOf(horseInTraining)) gHORZuvaReduceFlag[row] = ArrayStr(reply.fields, 1);
    HorseListF::gHorseTrainingMode = HorseListF::noTraining;
}

void trainingRefused(const Reply& reply) {
    if (reasonOf(reply) == 4) NewShopF::lackDiamonds(reply);
}

// ---- Online

std::string ZuvaRace_OnlineRaceList() {
    return fieldList(gVersion, gLang, gDeviceType);
}

// The two levels and the end date are stored in either case, but the offer opens only if the time
// has not run out. With 0 seconds left it still opens; with -1 the player gets the message and
// stays where he is.
void Result_ZuvaRace_OnlineRaceList(const Reply& reply) {
    int secondsLeft = 0;
    FieldReader{reply.fields}(secondsLeft, gZuvaOnlineLevelNo1, gZuvaOnlineLevelNo2);
    gZuvaOnlineEndDate = dateIn(secondsLeft);
    if (secondsLeft < 0) return MsgBoxF::tell("ZuvaRace_ZuvaOnlineChampReady");
    gZuvaMainScreen = onlineOfferScreen;
}

// Returns the field that counts the runners.
int readGatheringRace(FieldReader read, bool keepsAddress) {
    int secondsLeft = 0, linkPort = 0, actionPort = 0;
    std::string address;
    // Ten fields are read in two calls, the second going on where the first stopped. Y17 starts at
    // field 0, so its runners are counted in field 10; Y16 starts at field 1 after the heart date,
    // so there it is field 11.
    read(secondsLeft, gZuvaOnlineUpdateCount, gZuvaOnlineStatus, address, linkPort, actionPort);
    read(gZuvaOnlineAddPoint_First, gZuvaOnlineAddPoint_Second, gZuvaOnlineServerNo, gZuvaOnlineLevelNo);
    // The start time is never in the past, while the planned start keeps the delay. With -5
    // seconds the first is now and the second five seconds ago.
    gZuvaOnlineStartTime = platform::now() + std::chrono::seconds(std::max(secondsLeft, 0));
    gZuvaOnlinePlannedStart = platform::now() + std::chrono::seconds(secondsLeft);
    awaitOnlineResult();
    // An answer to Y17 may leave the address empty, and the one already known then stays. Y16
    // enters a new race, so an old address must not survive it. The ports change only together
    // with the address.
    if (!address.empty() || !keepsAddress) {
        gZuvaOnlineIP = address;
        gZuvaOnlineTCPPort = linkPort;
        gZuvaOnlineUDPPort = actionPort;
    }
    return read.at;
}

// Status 3 is the only one that leads to a connection. The address and ports must have been read
// before this call.
void joinWhenReady() {
    if (gZuvaOnlineStatus == 3) ONetProcessF::ONetConnect(gZuvaOnlineIP, gZuvaOnlineTCPPort, false);
}

std::string ZuvaRace_OnlineRegister() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gZuvaOnlineHORID,
                     gZuvaOnlineLevelNo, gTranNo);
}

void Result_ZuvaRace_OnlineRegister(const Reply& reply) {
    gHeartDate = ArrayStr(reply.fields, 0);
    // The race is read while the arguments are evaluated, so its globals are already set when the
    // card is prepared from them.
    PrepareZuvaOnlineStart(reply.fields, readGatheringRace({reply.fields, 1}, false));
    joinWhenReady();  // the card only asks about a race until it is ready
}

void registerRefused(const Reply& reply) {
    switch (reasonOf(reply)) {
        case 1:
            return noHeart(reply, onlineChampionship);
        case 2:
            return tellOnTheMap("ZuvaRace_OnlineServerFull");
        case 3:
            // The reply names the race that the player has already entered. Y17 sends these two
            // numbers, so from here on it asks about that race and not the one just refused.
            FieldReader{reply.fields, 1}(gZuvaOnlineServerNo, gZuvaOnlineLevelNo);
            gZuvaOnlineHORID = 0;  // the player may have entered that race with another horse
            awaitOnlineResult();
            return askToReturnToRace();
        case 4:
            gZuvaOnlineEndDate.clear();  // or the same two levels would be offered again
            return tellOnTheMap("ZuvaRace_RaceSchChange");
        case 5:
            return MsgBoxF::tell("ZuvaRace_ZuvaOnlineRegisterFalse");
    }
}

// The update count comes from the last answer read by readGatheringRace and goes back with the
// next request.
std::string ZuvaRace_OnlineReady() {
    return fieldList(gVersion, gLang, gDeviceType, gUserID, gZuvaOnlineServerNo, gZuvaOnlineLevelNo,
                     gZuvaOnlineUpdateCount, gZuvaOnlineHorseListStr);
}

// Whether the answer is not needed for a race card. Only the card of the online race shows who has joined. But the map
// sends the same request to learn whether the race is over, or the player may have left the card meanwhile.
bool noCardWaits() {
    // Without the flag the request was made to open the card, so its answer is needed whatever the
    // scene.
    return gZuvaOnlineUpdateHorseOnly && !(gZuvaOnlineMode && scenes::current() == "ZuvaRaceCard");
}

void Result_ZuvaRace_OnlineReady(const Reply& reply) {
    // The race is read before the test for the card, so the map also learns the new times and
    // address. Without a card nothing is connected.
    const int runners = readGatheringRace({reply.fields}, true);
    if (noCardWaits()) return;
    (gZuvaOnlineUpdateHorseOnly ? ChangeZuvaOnlineHorse : PrepareZuvaOnlineStart)(reply.fields, runners);
    // The next attempt is set eight seconds ahead, against two after a failed connection.
    gZuvaOnlineReconnectTime = platform::now() + std::chrono::seconds(8);
    joinWhenReady();
}

void tooLate(const Reply& reply) {
    if (reasonOf(reply) != 1 && reasonOf(reply) != 2) return;
    // Reasons 1 and 2 both end the gathering, so the server number is cleared even if the player
    // sees no message.
    gZuvaOnlineServerNo = 0;
    // After a start the result is still to be awaited; after a finish it is due at once. The cast
    // gives both branches the type void, as the conditional operator needs.
    reasonOf(reply) == 1 ? awaitOnlineResult() : void(gZuvaOnlineResultDue = platform::now());
    if (noCardWaits()) return;
    gBackScreen = true;
    tellOnTheMap(reasonOf(reply) == 1 ? "ZuvaRace_OnlineRaceStart" : "ZuvaRace_OnlineRaceFinish");
}

// The card and the map ask again by themselves. If the player were asked about the connection instead, the card would
// wait for his answer, and the race would begin without him.
void notHeard(const Reply& reply) {
    const bool connectionFailed = reply.error == "C" || reply.error == "CB";
    // Only a failed connection during a repeated request is passed over in silence. Other errors,
    // and a failure while the card is being opened, get the standard treatment.
    if (!connectionFailed || !gZuvaOnlineUpdateHorseOnly) return CheckStandardError(reply.error, reply.text);
    gZuvaOnlineReconnectTime = platform::now() + std::chrono::seconds(2);
}

}  // namespace

// The requests build on one another: Y12 returns the race number that Y11 stored, and Y17 asks
// with the server and level numbers that Y16 left, whether it was accepted or refused with reason
// 3.
void addZuvaChampionshipRequests() {
    addRequests({
        {.code = "Y11",
         .write = ZuvaRace_ZuvaChampStart,
         .done = Result_ZuvaRace_ZuvaChampStart,
         .refused = startRefused,
         .fewestFields = 2},
        {.code = "Y12",
         .write = ZuvaRace_ZuvaChampFinish,
         .done = Result_ZuvaRace_ZuvaChampFinish,
         .refused = finishRefused,
         .fewestFields = 1},
        {.code = "Y13",
         .write = ZuvaRace_HorseTraining,
         .done = Result_ZuvaRace_HorseTraining,
         .refused = trainingRefused,
         .fewestFields = 2},
        {.code = "Y14", .write = ZuvaRace_HorseRaceStart, .done = Result_ZuvaRace_HorseRaceStart},
        {.code = "Y15", .write = ZuvaRace_OnlineRaceList, .done = Result_ZuvaRace_OnlineRaceList},
        {.code = "Y16",
         .write = ZuvaRace_OnlineRegister,
         .done = Result_ZuvaRace_OnlineRegister,
         .refused = registerRefused,
         .fewestFields = 1},
        {.code = "Y17",
         .write = ZuvaRace_OnlineReady,
         .done = Result_ZuvaRace_OnlineReady,
         .refused = tooLate,
         .failed = notHeard},
    });
}

}  // namespace NetProcessF
