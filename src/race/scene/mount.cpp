/*
 * Chooses the animations of one horse and its jockey from the race state. Two pairs of action
 * numbers are kept in RunV: the wanted pair, and the pair last asked of the animators. The
 * animators need time to change state, so the methods ask, wait until the state is seen to play,
 * and only then move on; the status remembers how far this has come. ChangeAnimationAction() leads
 * a runner from waitInStall() through leaveStall() and runToStraight() to runHome().
 * ChangeAnimationSpeed() uses the wanted pair and so comes after it in a frame.
 */
#include "race/scene/mount.h"

#include <algorithm>

#include "frame/effects.h"
#include "frame/random.h"
#include "race/engine/course.h"

namespace MainF {
namespace {

using Actions = Mount::Actions;

// The animators' states, by action number.
constexpr Slots<std::string_view, 12> gRunHorseAction{"",
                                                      "RaceHsAddSp01",
                                                      "RaceHsAddSp02",
                                                      "RaceHsSlowDn",
                                                      "RaceHsSp01TurnLA",
                                                      "RaceHsSp01TurnLB",
                                                      "RaceHsSp01TurnRA",
                                                      "RaceHsSp01TurnRB",
                                                      "RaceHSAddSp03",
                                                      "RaceHsStandA",
                                                      "RaceHsStandB",
                                                      "RaceHsStandE"};
// Jockeys have more actions than horses, so the numbers differ: horse action 8 goes with jockey
// actions 8 to 12, and standing horse 9 with 13, 15 and 16.
constexpr Slots<std::string_view, 20> gRunJockeyAction{"",
                                                       "RidAddSp01",
                                                       "RidAddSp02",
                                                       "RidSlowDn",
                                                       "RidSp01TurnLA",
                                                       "RidSp01TurnLB",
                                                       "RidSp01TurnRA",
                                                       "RidSp01TurnRB",
                                                       "RidAddSp03",
                                                       "RidAddSp03LFGA",
                                                       "RidAddSp03LFGB",
                                                       "RidAddSp03RFGA",
                                                       "RidAddSp03RFGB",
                                                       "RidStandA",
                                                       "RidStandB",
                                                       "RidStandC",
                                                       "RidStandD",
                                                       "RidStandE",
                                                       "RidAddSp03LFGC",
                                                       "RidAddSp03RFGC"};

constexpr Actions gallop{1, 1}, strongPush{8, 8}, standing{9, 13};
constexpr Actions backToGallop{81, 81};  // the animators' parameters for going from action 8 back to 1

// Ready means that a new action may be asked for, starting that it has been asked for but not yet
// seen, and playing that it has been seen. The last two are the same steps for a stroke of the
// whip.
enum Status { ready, starting, playing, whipStarting, whipping };

Actions actionsOf(int image) {
    // The index is the image number from the race. Images 9 to 12 give jockey actions 12 down to
    // 9, and a number outside the table gives the gallop.
    constexpr Actions all[] = {gallop, gallop, {2, 2},  strongPush, {3, 3},  {4, 4}, {5, 5},
                               {6, 6}, {7, 7}, {8, 12}, {8, 11},    {8, 10}, {8, 9}};
    return image >= 0 && image < std::ssize(all) ? all[image] : gallop;
}

// Random numbers for looks only: they must not use up the race's seeded numbers.
int anyBelow(int limit) {
    std::string noSeed;
    return static_cast<int>(PubF::drawFromSeed(noSeed) * limit);
}

}  // namespace

Mount::Mount(int number, platform::Object horse, platform::Object jockey)
    : gRunHorse(horse), gRunJockey(jockey), n(number) {
    want({0, 0});
    ask({0, 0}, {0, 0});
    RunV.gRacRunActionStatus[n] = ready;
    RunV.gRacRunActionLast400[n] = RunV.gRacRunActionEnd[n] = RunV.gRacRunActionStarting[n] = false;
    RunV.gRacRunStartingInterval[n] = 0;
    RunV.gRacRunRandomInterval[n] = anyBelow(500);
    RunV.gRacRunActionFinishNo[n] = 9991;
    // 5 and 7 share no factor with 12, so the twelve runners get twelve different starts. Horses 1
    // and 2 begin at 5/12 and 10/12 of the idle round.
    gRunHorse.setIdleStart(float(n * 5 % 12) / 12);  // no two horses move alike, least of all neighbours
    gRunJockey.setIdleStart(float(n * 7 % 12) / 12);
}

void Mount::ChangeAnimationAction(float timeAtGate) {
    const float hor = RunV.gRacRunHor[n];
    if (!RunV.gRacRunActionStarting[n]) return hor > 0 ? leaveStall() : waitInStall(timeAtGate);
    if (hor <= 0) return;
    want(actionsOf(RunV.gRacRunImageNo[n]));
    // An action begun before the home straight is brought to its end by runToStraight(), even when
    // the mark has been passed.
    const bool unfinished = !RunV.gRacRunActionLast400[n] && RunV.gRacRunActionStatus[n] != ready;
    if (hor <= RunV.gRacRunDistance[4] || unfinished) {
        runToStraight();
    } else {
        runHome();
    }
}

// The horses are restless for two seconds, and then stand still for the start.
void Mount::waitInStall(float timeAtGate) {
    int& status = RunV.gRacRunActionStatus[n];
    if (status == starting) {
        // The horse alone is checked here and below. The jockey is not waited for.
        if (horsePlays(asked().horse)) status = playing;
        return;
    }
    if (status == playing) {
        if (horsePlays(standing.horse)) status = ready;
        return;
    }
    want(standing);
    if (play(standing)) {
        float& stood = RunV.gRacRunStartingInterval[n];
        // After standing for a random time below 500 ms, the pair fidgets in 4 of 10 draws. From
        // 2000 ms at the gate it just stands.
        if (timeAtGate >= 2000 || stood <= RunV.gRacRunRandomInterval[n]) {
            stood += RunV.gTimeElapsed;
        } else {
            constexpr Actions fidgets[] = {{10, 14}, {9, 15}, {9, 16}, {11, 17}};
            stood = 0;
            RunV.gRacRunRandomInterval[n] = anyBelow(500);
            if (const int drawn = anyBelow(10); drawn < std::ssize(fidgets)) want(fidgets[drawn]);
        }
    }
    apply();
    status = starting;
}

void Mount::leaveStall() {
    // Unless the horse is seen in one of its standing actions, nothing happens and the next frame
    // tries again.
    if (!horsePlays(9) && !horsePlays(10) && !horsePlays(11)) return;
    gRunHorse.crossFade("HorseReady", 0);
    gRunJockey.crossFade("JockeyReady", 0);
    want(gallop);
    // From now on ChangeAnimationAction() no longer comes here or to waitInStall().
    RunV.gRacRunActionStarting[n] = true;
    RunV.gRacRunActionStatus[n] = ready;
}

void Mount::runToStraight() {
    int& status = RunV.gRacRunActionStatus[n];
    if (status == ready) {
        apply();
        status = starting;
    } else if (status == starting) {
        if (play(asked())) status = playing;
    } else if (wanted().horse == gallop.horse && play(strongPush)) {
        // The parameter is 81, but the action noted is 1, so the next step waits for the gallop
        // itself to play.
        ask(gallop, backToGallop);
        status = starting;
    } else if (play(gallop)) {
        status = ready;
    }
    // 50 m into the straight the wait is given up. Otherwise an action that never returned to the
    // gallop would keep the runner out of runHome().
    if (RunV.gRacRunHor[n] > RunV.gRacRunDistance[4] + 5000) status = ready;
}

// The jockeys push hard and use the whip, and slow down after the post.
void Mount::runHome() {
    int& status = RunV.gRacRunActionStatus[n];
    // Notes the actions as wanted and as asked, but leaves the animators' parameters alone. The
    // ready status lets the steps below ask for them.
    const auto beginWith = [&](Actions actions) {
        want(actions);
        RunV.gRacRunHorseLastActionNo[n] = actions.horse;
        RunV.gRacRunJockeyLastActionNo[n] = actions.jockey;
        status = ready;
    };
    if (PubF::CheckAnimationisPlay(gRunHorse, "Finish" + PubF::CStr(RunV.gRacRunActionFinishNo[n]))) {
        cutTo(strongPush);
        return beginWith(strongPush);
    }
    // Done once, on entering the straight. From the gallop the animators can go over by
    // themselves; from another state the pair is cut to the strong push.
    if (!RunV.gRacRunActionLast400[n]) {
        RunV.gRacRunActionLast400[n] = true;
        beginWith(strongPush);
        if (!play(gallop)) cutTo(strongPush);
    }
    // Past the post the change waits until the strong push is seen, so a stroke of the whip is
    // first brought back to it. After that the race's wishes are no longer followed here.
    if (RunV.gRacRunHor[n] > RunF::post() && !RunV.gRacRunActionEnd[n] && play(strongPush)) {
        RunV.gRacRunActionEnd[n] = true;
        beginWith(gallop);
        ask(gallop, backToGallop);
    }
    if (RunV.gRacRunActionEnd[n]) return;

    // The race's plain gallop counts as the strong push in the straight.
    if (wanted().horse == gallop.horse) want(strongPush);
    const bool whipWanted = wanted().jockey >= 9 && wanted().jockey <= 12;
    // A whip stroke may begin while the push is playing. It then takes the whip states, so that
    // its end can be told from that of a push.
    if (status == ready || (status == playing && whipWanted)) {
        apply();
        status = status == ready ? starting : whipStarting;
    } else if (status == starting || status == whipStarting) {
        if (play(asked())) status = status == starting ? playing : whipping;
    } else if (status == whipping && wanted().jockey != asked().jockey) {
        // The jockey's parameter joins the old and new action as 81 does: from stroke 9 back to 8
        // it is 98. The next stroke can come only after the push is seen again.
        ask(strongPush, {asked().horse, asked().jockey * 10 + 8});
        status = starting;
    }
}

void Mount::gallopAtOnce() {
    cutTo(strongPush);
    // The strong push is noted as the action, while the parameters already send the animators on
    // to the gallop.
    ask(strongPush, backToGallop);
}

// The faster a horse runs, the quicker its stride.
void Mount::ChangeAnimationSpeed(bool raceWaits) {
    float speed = 0;
    if (raceWaits) {
        // Speed 0 freezes the animation in its present pose.
        speed = 0;
    } else if (n == RunV.gRacUserControlHorse) {
        speed = 1.15f;
    } else if (RunV.gRacStatus < kRaceRunning) {
        speed = 1;
    } else if (RunV.gRacRunCurSpeed[n] > 0) {
        // The gap is to the fastest runner. In the straight a gap of 40 gives 1.35 - 0.15 = 1.2,
        // and before it a gap of 15 gives 1.25 - 0.1 = 1.15. The fall ends at 1.05, so that
        // runners far slower still gallop briskly.
        const float gap = RunV.gRacRunCurSpeed[RunV.gRacRunTheFastestHorseNo] - RunV.gRacRunCurSpeed[n];
        speed = RunV.gRacRunHor[n] >= RunV.gRacRunDistance[4] ? std::clamp(1.35f - gap / 80 * 0.3f, 1.05f, 1.35f)
                                                              : std::clamp(1.25f - gap / 30 * 0.2f, 1.05f, 1.25f);
    }
    if (wanted().horse >= 1) gRunHorse.setAnimationSpeed(speed);
    if (wanted().jockey >= 1) gRunJockey.setAnimationSpeed(speed);
}

Actions Mount::wanted() const {
    return {RunV.gRacRunHorseActionNo[n], RunV.gRacRunJockeyActionNo[n]};
}

Actions Mount::asked() const {
    return {RunV.gRacRunHorseLastActionNo[n], RunV.gRacRunJockeyLastActionNo[n]};
}

void Mount::want(Actions actions) {
    RunV.gRacRunHorseActionNo[n] = actions.horse;
    RunV.gRacRunJockeyActionNo[n] = actions.jockey;
}

// The parameters steer the animators, and the actions are what play(asked()) later looks for. They
// differ when the way to an action has a number of its own.
void Mount::ask(Actions actions, Actions parameters) {
    gRunHorse.setParameter("HorseAction", parameters.horse);
    gRunJockey.setParameter("JockeyAction", parameters.jockey);
    RunV.gRacRunHorseLastActionNo[n] = actions.horse;
    RunV.gRacRunJockeyLastActionNo[n] = actions.jockey;
}

// Goes straight to the state with no blending time. It changes neither the parameters nor the
// noted actions, so callers must set those themselves.
void Mount::cutTo(Actions actions) {
    gRunHorse.crossFade(gRunHorseAction[actions.horse], 0);
    gRunJockey.crossFade(gRunJockeyAction[actions.jockey], 0);
}

bool Mount::horsePlays(int action) const {
    return PubF::CheckAnimationisPlay(gRunHorse, gRunHorseAction[action]);
}

// True only when both animators have arrived, which keeps horse and jockey in step.
bool Mount::play(Actions actions) const {
    return horsePlays(actions.horse) && PubF::CheckAnimationisPlay(gRunJockey, gRunJockeyAction[actions.jockey]);
}

}  // namespace MainF
