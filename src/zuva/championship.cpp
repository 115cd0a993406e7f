/*
 * Sets up the races of both championships: it picks the level, hands course and runners to the
 * engine and opens the race card. Alone, the player's races are counted first, because the
 * difficulty and the draw of his runner depend on that number. Online, the level's own runners are
 * lined up first, and the server's records then overwrite those whose places players have taken.
 * Much of a runner is stored twice, in RunV and in the gRAC_ columns, so a change to one usually
 * needs the same change to the other.
 */
#include "zuva/championship.h"

#include <algorithm>
#include <utility>

#include "boxes/adverts.h"
#include "frame/loading_box.h"
#include "frame/random.h"
#include "frame/session.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "race/engine/computer_entrants.h"
#include "race/engine/runner_setup.h"
#include "race/scene/control_mode.h"
#include "world/account.h"
#include "world/horses.h"
#include "world/player_record.h"
#include "world/runners.h"
#include "zuva/ability_bars.h"
#include "zuva/hub.h"
#include "zuva/level_start.h"
#include "zuva/levels/fields.h"
#include "zuva/levels/level_race.h"
#include "zuva/levels/level_update.h"
#include "zuva/levels/running_styles.h"
#include "zuva/race_card.h"

using namespace PubF;
using namespace RaceF;

namespace ZuvaRaceCardF {
namespace {

// For a player with few races, the rivals are held back. From his seventh race on, one race out of five is harder.
void chooseDifficulty(std::int64_t racesRun) {
    std::string noSeed;
    const bool tough = Int(5 * drawFromSeed(noSeed)) == 1;
    // After 3 races the value is 20, whatever was drawn. After 12 it is 15, or 5 if tough; after
    // 30 it is 5, or 0 if tough; beyond 50 it is 0 in both cases.
    RunV.gRacEasyMode = racesRun <= 5 ? 20 : racesRun <= 20 ? (tough ? 5 : 15) : racesRun <= 50 && !tough ? 5 : 0;
    RunV.gRacEasyModeResultNo = racesRun <= 50 ? gNoofRacingHorse : 0;
    RunV.gRacRaceHint = racesRun <= 20 ? 4 : racesRun <= 50 ? 3 : 1;
}

void lineUpField() {
    setUpLevelRunners(true);
    for (int h = 1; h <= gNoofRacingHorse; ++h) ZuvaRaceF::keepAsDefault(h);
}

void wearOwnSilks(int h) {
    gRAC_USR_BodyStyle[h] = gBodyStyle;
    gRAC_USR_BodyColour0[h] = gBodyColour0;
    gRAC_USR_BodyColour1[h] = gBodyColour1;
    gRAC_USR_BodyColour2[h] = gBodyColour2;
    gRAC_USR_SleeveStyle[h] = gSleeveStyle;
    gRAC_USR_SleeveColour0[h] = gSleeveColour0;
    gRAC_USR_SleeveColour1[h] = gSleeveColour1;
    gRAC_USR_SleeveColour2[h] = gSleeveColour2;
    gRAC_USR_CapStyle[h] = gCapStyle;
    gRAC_USR_CapColour0[h] = gCapColour0;
    gRAC_USR_CapColour1[h] = gCapColour1;
    gRAC_USR_CapColour2[h] = gCapColour2;
}

// Here and in the two functions below, h is the runner's number in the field and row the horse's
// line in the stable's grid. The two count different things and must not be swapped.
void takeLooks(int h, int row) {
    RunV.gRacHORID[h] = gHORID[row];
    RunV.gRacHORName[h] = gRAC_HOR_Name[h] = gHORName[row];
    RunV.gRacHORFather[h] = gHORFather[row];
    RunV.gRacHORMother[h] = gHORMother[row];
    RunV.gRacHORHR[h] = gRAC_HOR_HR[h] = gHORHR[row];
    RunV.gRacHORHair[h] = gRAC_HOR_Hair[h] = gHORHair[row];
    gRAC_HOR_MarkColor1[h] = gHORMarkColor1[row];
    gRAC_HOR_MarkColor2[h] = gHORMarkColor2[row];
    gRAC_HOR_Pattern[h] = gHORPattern[row];
    gRAC_HOR_PatternColor[h] = gHORPatternColor[row];
    gRAC_HOR_LineColor[h] = gHORLineColor[row];
}

void takeNature(int h, int row) {
    RunV.gRacHORPoint[h] = gHORPoint[row];
    // The horse counts as one of the race's class, whatever its own may be.
    RunV.gRacHORClass[h] = RunV.gRacClass;
    RunV.gRacHORWT[h] = gRAC_HOR_WT[h] = 126;
    RunV.gRacHORSex[h] = gHORSex[row];
    RunV.gRacHORAge[h] = gHORAge[row];
    RunV.gRacHORPeriod[h] = gHORPeriod[row];
    RunV.gRacHORRunningMethod[h] = gRAC_HOR_RunningMethod[h] =
        Left(gHORRunningMethod[row], 1) + gHORBRunningMethod[row];
    RunV.gRacHORRunningMethodPos[h] = ZuvaRaceF::gZRD_RunningMethodPos[h] = gHORRunningMethodPos[row];
    RunV.gRacHORWeight[h] = gRAC_HOR_Weight[h] = gHORWeight[row];
    RunV.gRacHORBWeight1[h] = gHORBWeight1[row];
    RunV.gRacHORBWeight2[h] = gHORBWeight2[row];
    RunV.gRacHORAllowTrain[h] = gHORAllowTrain[row];
    RunV.gRacHORBAllowTrain[h] = gHORBAllowTrain[row];
    RunV.gRacHORGoodRM[h] = gHORGoodRM[row];
    RunV.gRacHORGoodGreenDistance[h] = gHORGoodGreenDistance[row];
    RunV.gRacHORGoodDirtDistance[h] = gHORGoodDirtDistance[row];
    RunV.gRacHORGoodRaceNo[h].clear();
    RunV.gRacHORGreen[h] = gHORGreen[row];
    RunV.gRacHORDirt[h] = gHORDirt[row];
    RunV.gRacHORRain[h] = gHORRain[row];
    constexpr int bestItem = 3;  // for these two items; with a higher number, the engine would ignore the item
    RunV.gRacHORHA[h] = std::min<int>(gHORHA[row], bestItem);
    RunV.gRacHORHD[h] = std::min<int>(gHORHD[row], bestItem);
    RunV.gRacHORHB[h] = gHORHB[row];
    RunV.gRacHORHC[h] = gHORHC[row];
    // The slot belonged to another runner before, so its adjustments are reset for all five
    // sections.
    for (int section = 1; section <= 5; ++section) RunV.gRacHORRunningMethodAdj[section][h] = 0;
    RunV.gRacRunSelectTrack[h] = 0;
}

// In a championship race, a horse has its best possible abilities, less the bars that it lacks. Its training in the
// stable does not count. Its speeds are those for the distance of the race, or for the nearest distance in its own
// range.
void takeAbilities(int h, int row) {
    // DrawBar_MyHorse reads this copy later, so the bars on show and the abilities set below come
    // from the same digits.
    const std::string& reduced = RunV.gRacHORZuvaReduceFlag[h] = gHORZuvaReduceFlag[row];
    const auto missing = [&](Ability ability) { return missingBars(reduced, ability); };

    const int metres = int(RunV.gRacDistance);
    // For a horse with a range of 1600 to 2400, a race over 1200 counts as 1600 and one over 3000
    // as 2400.
    const int distance = metres < gHORMinDistance[row] ? gHORMinDistance[row] : std::min(metres, gHORMaxDistance[row]);
    RunV.gRacHORDistance[h] = float(distance);
    const SpeedPower here = RunF::getMinMaxSpeedPower(distance), home = RunF::getMinMaxSpeedPower(gHORDistance[row]);
    // The shift is the difference between the speeds for this distance and those for the horse's
    // usual one, so that its own lead or lag is kept when the distance changes.
    const auto speed = [](int base, int shift, int lost) { return ZuvaMainF::heldSpeed(base) + shift - lost - 1; };
    // The missing speed bars are split between the two speeds, and the maximum takes the odd one:
    // of 3 bars, 3 / 2 = 1 comes off the minimum and (3 + 1) / 2 = 2 off the maximum. Their sum,
    // which the speed bar shows, thus falls by exactly the number of missing bars.
    RunV.gRacHORMinSpeed[h] = gRAC_HOR_Default_MinSpeed[h] = gRAC_HOR_MinSpeed[h] =
        speed(gHORBMinSpeed[row], here.MinSpeed - home.MinSpeed, missing(kSpeed) / 2);
    RunV.gRacHORMaxSpeed[h] = gRAC_HOR_Default_MaxSpeed[h] = gRAC_HOR_MaxSpeed[h] =
        speed(gHORBMaxSpeed[row], here.MaxSpeed - home.MaxSpeed, (missing(kSpeed) + 1) / 2);

    const int power = kRunningStyles[styleDigit(gRAC_HOR_RunningMethod[h])].topPower;
    // Two numbers are joined in one string. With 2 bars missing and a style's power of 600, they
    // are 28 and 500. With one digit of missing bars, the first number stays between 21 and 30 and
    // so keeps two digits. A style without power keeps 0 instead of going below it.
    RunV.gRacHORTopSpeed[h] = gRAC_HOR_Default_TopSpeed[h] = gRAC_HOR_TopSpeed[h] =
        CStr(30 - missing(kPower)) + CStr(power == 0 ? 0 : power - 50 * missing(kPower));

    // Five points are one segment in segmentsOf: with 2 bars missing, the value is 90 and the bar
    // shows 8.
    RunV.gRacHORComStarting[h] = RunV.gRacHORStarting[h] = gRAC_HOR_Default_Starting[h] = 100 - 5 * missing(kStarting);
    RunV.gRacHORTurnRound[h] = gRAC_HOR_Default_TurnRound[h] = 100 - 5 * missing(kTurnRound);
    RunV.gRacHORControl[h] = gRAC_HOR_Default_Control[h] = 100 - 5 * missing(kControl);
}

// Reads what the card and the race scene show of a player's runner. Only the race server knows how it runs.
void readOnlineRunner(NetProcessF::FieldReader read, int h) {
    using Name = NetProcessF::FieldReader::Name;
    // This has to come first: the reads below then replace what the server knows about the runner,
    // and the rest keeps the values set here.
    RunF::getComputerHorse(h);
    // The reads take the fields one after the other, so their order is that of the server's
    // record. Leaving out or moving one would shift all those after it.
    read(gRAC_DrawNo[h], gRAC_USR_ID[h], RunV.gRacUserFBID[h], Name{gRAC_USR_Name[h]});
    read(gRAC_USR_BodyStyle[h], gRAC_USR_BodyColour0[h], gRAC_USR_BodyColour1[h], gRAC_USR_BodyColour2[h]);
    read(gRAC_USR_SleeveStyle[h], gRAC_USR_SleeveColour0[h], gRAC_USR_SleeveColour1[h], gRAC_USR_SleeveColour2[h]);
    read(gRAC_USR_CapStyle[h], gRAC_USR_CapColour0[h], gRAC_USR_CapColour1[h], gRAC_USR_CapColour2[h]);
    read(Name{gRAC_HOR_Name[h]}, gRAC_HOR_Sex[h], gRAC_HOR_RunningMethod[h]);
    read(gRAC_HOR_Green[h], gRAC_HOR_Dirt[h], gRAC_HOR_Rain[h], gRAC_HOR_HR[h], gRAC_HOR_Hair[h]);
    read(gRAC_HOR_BodyMark[h], gRAC_HOR_MarkColor1[h], gRAC_HOR_MarkColor2[h]);
    read(gRAC_HOR_Pattern[h], gRAC_HOR_PatternColor[h], gRAC_HOR_LineColor[h]);
    read(Name{gRAC_HOR_Father[h]}, Name{gRAC_HOR_Mother[h]}, gRAC_HOR_WT[h], gRAC_HOR_Born[h], gRAC_HOR_Grade[h]);

    RunV.gRacRunStandNo[h] = gRAC_DrawNo[h];
    RunV.gRacUserID[h] = gRAC_USR_ID[h];
    RunV.gRacUserJockeyName[h] = RunV.gRacUserName[h] = gRAC_USR_Name[h];
    RunV.gRacHORSex[h] = gRAC_HOR_Sex[h];
    RunV.gRacHORRunningMethod[h] = gRAC_HOR_RunningMethod[h];
    RunV.gRacHORGreen[h] = gRAC_HOR_Green[h];
    RunV.gRacHORDirt[h] = gRAC_HOR_Dirt[h];
    RunV.gRacHORRain[h] = gRAC_HOR_Rain[h];
    RunV.gRacHORHR[h] = gRAC_HOR_HR[h];
    RunV.gRacHORHair[h] = gRAC_HOR_Hair[h];
    RunV.gRacHORFather[h] = gRAC_HOR_Father[h];
    RunV.gRacHORMother[h] = gRAC_HOR_Mother[h];
    RunV.gRacHORWT[h] = gRAC_HOR_WT[h];
    RunV.gRacHORGrade[h] = gRAC_HOR_Grade[h];
    RunV.gRacComputerControl[h] = false;
    RunV.gRacControlView = gReloadTextureHORNo[h] = true;
}

// The server assigns stalls only to players. Until twelve players have joined, the level's own runners fill the field.
// If one of them stands in the stall of a player, it moves to a free one.
void clearStallsForPlayers() {
    // Counts over the whole column, players and level runners alike, so a result of 1 for a
    // runner's own stall means that it stands there alone.
    const auto inStall = [](int stall) { return std::ranges::count(gRAC_DrawNo, stall); };
    for (int h = 1; h <= gNoofRacingHorse; ++h) {
        if (gRAC_USR_ID[h] != 0 || inStall(gRAC_DrawNo[h]) == 1) continue;
        // Takes the lowest empty stall. If a player's record moves runner 5 from stall 7 to stall
        // 3, where runner 9 of the level stands, runner 9 goes to 7. Each move is stored at once,
        // so the next runner in the loop already sees that stall as taken.
        int free = 1;
        while (inStall(free) > 0) ++free;
        gRAC_DrawNo[h] = RunV.gRacRunStandNo[h] = free;
    }
}

}  // namespace

// A replay keeps the difficulty that was drawn for its race, and starts at the pace at which that race started.
void StartZuvaChampRaceRun() {
    setUpLevelCourse();
    RunV.gRacControlPace = 4;
    if (!RunV.gRacReplayMode) {
        chooseDifficulty(ZuvaMainF::gZuvaChampNoofRace);
        RunV.gRacEasyControlMode = 0;
        ControlModeF::ConfirmControlMode();
        ZuvaMainF::measureSpeedSpread();
    }
    RunV.gRacControlView = true;
    lineUpField();
}

// The more races a player has run, the worse the historic place of his runner may be.
void Random_ZuvaChampHorseNo() {
    const std::int64_t races = ZuvaMainF::gZuvaChampNoofRace;
    // Up to 5 races, the runner is the historic winner. After that the place is drawn from 1 to 2,
    // beyond 20 races from 1 to 4, and beyond 50 from 1 to 6.
    const int places = races > 50 ? 6 : races > 20 ? 4 : 2;
    int place = races > 5 ? static_cast<int>(Int(Rnd() * places)) + 1 : 1;
    while (place > 1 && std::ranges::count(ZuvaRaceF::gZRD_ResultNo, place) == 0) --place;  // a dead heat skips a place

    // This must happen while the selection still names the former runner; afterwards, nothing here
    // would tell whom to unseat.
    unseatRider(gSelectZuvaChampHorse);
    gSelectZuvaChampHorseResultNo = place;
    gSelectZuvaChampHorse = 0;
    // The loop goes on after a match, so in a dead heat the runner with the highest number is
    // taken: if 4 and 9 share the place, it is 9.
    for (int horse = 1; horse <= gNoofRacingHorse; ++horse)
        if (ZuvaRaceF::gZRD_ResultNo[horse] == place) gSelectZuvaChampHorse = horse;
    seatRider(gSelectZuvaChampHorse, gUserID, gUserName);
}

// The slot must have been chosen before, as by Random_ZuvaChampHorseNo, and the horse selected in
// the stable. The horse takes over the runner's number in the field.
void ZuvaChampRace_ChangeHorse() {
    const int h = gSelectZuvaChampHorse, row = MainScrF::gSelectHorseNo;
    gZuvaRaceSelectHorseMode = true;
    seatRider(h, gUserID, gUserName);
    RunV.gRacUserJockeyName[h] = gRAC_USR_Name[h] = gUserName;
    RunV.gRacComputerControl[h] = true;  // until the start
    RunV.gRacControlView = true;
    wearOwnSilks(h);
    takeLooks(h, row);
    // takeAbilities looks up the running style that this call writes, so the two cannot change
    // places.
    takeNature(h, row);
    takeAbilities(h, row);
    gReloadTextureHORNo[h] = true;
}

void offerAnotherHorse() {
    // Each film draws again and uses up one view. The result says whether another is left: with 2
    // views it is true after the first film and false after the second.
    AdvViewF::Start_AdvView(AdvViewF::forAnotherHorse, [] {
        Random_ZuvaChampHorseNo();
        return --gViewAdvTime > 0;
    });
}

void StartZuvaOnlineRaceRun() {
    setUpLevelCourse();
    RunV.gRacRaceHint = 3;
    RunV.gRacEasyControlMode = 0;
    RunV.gRacControlPace = 4;
    ControlModeF::ConfirmControlMode();
    lineUpField();
    // The race server moves the runners, so none is left to the computer. The user numbers start
    // from 0, and ChangeZuvaOnlineHorse then fills in those of the players, so it has to run after
    // this.
    for (int h = 1; h <= gNoofRacingHorse; ++h) {
        RunV.gRacComputerControl[h] = false;
        RunV.gRacUserID[h] = 0;
    }
}

void ChangeZuvaOnlineHorse(const Fields& lArr, int lNo) {
    // The runner's number plus the 35 fields that readOnlineRunner reads. Whoever adds a field
    // there must raise this too, or every record after the first is read from the wrong place.
    constexpr int recordLength = 36;
    // With lNo = 2, field 2 holds the count and the records begin at fields 3, 39 and 75. The loop
    // ends with the count or with the data, whichever comes first. A record with a number outside
    // the field is skipped, yet still stepped over. Runners that are not named stay as they are,
    // so an answer with only the new players works as well.
    int left = ArrayInt(lArr, lNo);
    for (int at = lNo + 1; left > 0 && at < std::ssize(lArr); --left, at += recordLength)
        if (const int h = ArrayInt(lArr, at); h >= 1 && h <= gNoofRacingHorse) readOnlineRunner({lArr, at + 1}, h);
    // Only when all records are read are the players' stalls final; a level runner moved earlier
    // could end up in the stall of a later player.
    clearStallsForPlayers();
}

}  // namespace ZuvaRaceCardF

namespace ZuvaMainF {
namespace {

void turnTo(int level, RaceKind kind) {
    // The former level is stored in the same step that replaces it.
    gStoreSelectZuvaLevel = std::exchange(gSelectZuvaLevel, level);
    chooseRace(kind);
    gZuvaMainScreen = mapScreen;
}

}  // namespace

void PrepareZuvaChampStart() {
    // Draws from level 2 up to gZuva_ZuvaChampSelectRace: if that is 10, Int gives 0 to 8 and the
    // level is 2 to 10. Level 1 never comes up.
    turnTo(static_cast<int>(Int(Rnd() * (ZuvaRaceF::gZuva_ZuvaChampSelectRace - 1))) + 2, RaceKind::championship);
    gZuvaChampNoofRace = 0;
    // A negative count adds nothing, and the upper limit keeps the sum of the five far inside 64
    // bits. The sum must be complete before StartZuvaChampRaceRun, which picks the difficulty by
    // it.
    for (const std::int64_t races :
         {gUserZuvaChampFirst, gUserZuvaChampSecond, gUserZuvaChampThird, gUserZuvaChampFourth, gUserZuvaChampLost})
        gZuvaChampNoofRace += std::clamp<std::int64_t>(races, 0, 1'000'000'000);
    ZuvaRaceCardF::StartZuvaChampRaceRun();
    LoadingBoxF::GoScene("ZuvaRaceCard");
}

void PrepareZuvaOnlineStart(const Fields& lArr, int lNo) {
    turnTo(gZuvaOnlineLevelNo, RaceKind::online);
    ZuvaRaceCardF::StartZuvaOnlineRaceRun();
    // Has to follow the line-up, which would otherwise put the level's runners over the players'
    // ones.
    ZuvaRaceCardF::ChangeZuvaOnlineHorse(lArr, lNo);
    LoadingBoxF::GoScene("ZuvaRaceCard");
}

void PrepareZuvaOnlineRaceCard(bool lUpdateHorseOnly) {
    gZuvaOnlineUpdateHorseOnly = lUpdateHorseOnly;
    if (!lUpdateHorseOnly) gZuvaOnlineUpdateCount = 0;
    std::string known;
    // When the whole race is asked for, the loop does not run and the list stays empty, so no
    // runner counts as known.
    for (int horse = 1; lUpdateHorseOnly && horse <= gNoofRacingHorse; ++horse)
        if (gRAC_USR_ID[horse] != 0) known += CStr(horse) + "~";
    gZuvaOnlineHorseListStr = known.empty() ? "" : "~" + known;
    // The update goes out in passing and leaves the box time alone; only the request for the whole
    // race sets it.
    if (lUpdateHorseOnly) return NetProcessF::askInPassing("Y17");
    NetProcessF::gNetDispalyBoxTime = 2000;
    NetProcessF::startRequest("Y17");
}

void awaitOnlineResult() {
    constexpr auto longestRace = std::chrono::minutes(4);
    // If the race starts in one minute, the result is due in five. If the start has passed, the
    // four minutes count from now, so a player who comes back late still gets the full wait.
    gZuvaOnlineResultDue = std::max(gZuvaOnlineStartTime, platform::now()) + longestRace;
}

void forgetOnlineRace() {
    gZuvaOnlineServerNo = gZuvaOnlineLevelNo = gZuvaOnlineUpdateCount = gZuvaOnlineStatus = 0;
    gZuvaOnlineHORID = 0;
    // The latest possible time stands for no result being awaited, so a comparison with the clock
    // does not find it overdue.
    gZuvaOnlineResultDue = DateTime::max();
}

}  // namespace ZuvaMainF
