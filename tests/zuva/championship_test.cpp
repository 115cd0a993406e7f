/*
 * Plays the championship from the hub, alone and online: it taps the screen at fixed points, hands
 * in server answers and checks the screens, requests and race state that follow. The fixture opens
 * the hub with two horses in the stable. Alone, a race goes through Y11 to start and Y12 for the
 * result; online, Y15 brings an offer, Y16 enters and Y17 asks for the field until the race is
 * ready. Most state is global, so the order of taps and answers within a test matters.
 */
#include "zuva/championship.h"

#include <set>

#include "frame/utf8_hex.h"
#include "net/race_link.h"
#include "race/engine/runner_setup.h"
#include "race/online/messages.h"
#include "race/scene/control_mode.h"
#include "world/horses.h"
#include "world/player_record.h"
#include "world/race_events.h"
#include "world/runners.h"
#include "zuva/hearts.h"
#include "zuva/horse_picker.h"
#include "zuva/hub.h"
#include "zuva/hub_fixture.h"
#include "zuva/level_start.h"
#include "zuva/levels/fields.h"
#include "zuva/race_card.h"
#include "zuva/race_result.h"

namespace {

using namespace std::chrono_literals;
using namespace HorseListF;
using namespace PubF;
using namespace RaceF;
using namespace ZuvaMainF;
using namespace ZuvaRaceCardF;
using MainScrF::gSelectHorseNo;
using NetProcessF::startRequest;
using TxtF::getMsg;

struct Championship : AtTheHub {
    Championship() {
        static constexpr std::array popUps{PopUp{"HorseList", &gShowHorseList, Draw_HorseList},
                                           PopUp{"", &MsgBoxF::gShowMsgBox, MsgBoxF::Draw_MessageBox},
                                           PopUp{"", &LoadingBoxF::gShowLoadingBox, LoadingBoxF::DrawLoadingBox}};
        setPopUps(popUps);
        for (int row = 1; row <= 2; ++row) {
            gStable.append();
            gHORID[row] = 500 + row;
            // The sort numbers run against the rows, so the list shows row 2 at the top. A mix-up
            // of list position and stable row therefore shows at once.
            gHORSortID[row] = 3 - row;
            gHORName[row] = row == 1 ? "Harbour Light" : "Late Supper";
            gHORPeriod[row] = "240";
            gHORGrade[row] = 4;
            gHORMinDistance[row] = 1200, gHORDistance[row] = 1400, gHORMaxDistance[row] = 1600;
            gHORBMinSpeed[row] = 500, gHORBMaxSpeed[row] = 700;
            gHORRunningMethod[row] = "350406299", gHORBRunningMethod[row] = "304066";
            gHORZuvaReduceFlag[row] = "52134";
        }
        // The horse is selected before the hub opens, so row 1, with id 501, is the one used
        // unless a test chooses another.
        gSelectHorseNo = 1;
        enter();
    }
    // Dates are written relative to the test clock, so they must be made after the clock has been
    // moved.
    static std::string in(std::chrono::seconds time) { return DateToStr(platform::now() + time); }
    static void runs(int event) {
        RecordF::gRaceEvents_StartDate[event] = in(-1h);
        RecordF::gRaceEvents_EndDate[event] = in(1h);
    }
    static void openAlone() { choose(919, 460); }
    static void openOnline() { choose(919, 530); }
    static void press() { choose(430, 465); }
    // The answer has to be in place before the box closes, because closing is what passes it on.
    static void say(int result) {
        MsgBoxF::gMessageResult = result;
        MsgBoxF::CloseMsgBox();
        settle();
    }
    // Builds the record of one runner, which is read by position. The runs of different numbers
    // make a slip by one field visible: the reader must find 12, 25 and 5 at the ends of their
    // runs. Names travel in encoded form.
    static std::string runner(int number, int owner, const std::string& horse, int stall = 9) {
        return CStr(number) + '|' + CStr(stall) + '|' + CStr(owner) + "|pic|" + gStrToUTF8("阿明") +
               "|1|2|3|4|5|6|7|8|9|10|11|12|" + gStrToUTF8(horse) +
               "|F|250406299|3|2|1|7|4|mark|21|22|23|24|25|Sire|Dam|124|1|5|";
    }
};

TEST_F(Championship, StartsOnlyWhileItRunsAndWithAHeart) {
    // Event 13 is not running yet, so the message comes without a request to the server.
    openAlone();
    press();
    EXPECT_EQ(messageOnShow(), getMsg("ZuvaRace_ZuvaChampEnd"));
    closeMessage();
    runs(13);
    press();
    answer("Y11", "2|", "E");
    EXPECT_EQ(gZuvaMainScreen, mapScreen);
    closeMessage();
    openAlone();
    press();
    // Error 1 carries the time when all hearts are back. At 30 minutes a heart, 150 minutes mean
    // that none is left, so the second try below goes to the hearts screen without asking the
    // server.
    answer("Y11", "1|" + in(150min) + "|", "E");
    EXPECT_EQ(gZuvaMainScreen, heartsScreen);
    EXPECT_EQ(gAddHeartReturn, championshipRace);
    back();
    openAlone();
    press();
    EXPECT_EQ(asked(), "");
    EXPECT_EQ(gZuvaMainScreen, heartsScreen);
}

TEST_F(Championship, GetsHarderAndItsReplayKeepsTheDrawnConditions) {
    struct Band {
        int races;
        std::set<int> easing;
        int hint;
    };
    ControlModeF::gSelectControlMode = 0;
    // The number of races run so far is wins plus losses, and it sets the easing and the hint.
    // After 5 races the easing is 20; after 6 it is drawn from 5 and 15, after 21 from 0 and 5,
    // and after 51 it is gone.
    for (const Band& band : {Band{5, {20}, 4}, {6, {5, 15}, 4}, {21, {0, 5}, 3}, {51, {0}, 1}}) {
        gUserZuvaChampFirst = 2, gUserZuvaChampLost = band.races - 2;
        std::set<int> easing;
        // The easing is partly random, so many draws are needed for both values of a pair to turn
        // up.
        for (int race = 0; race < 120; ++race) {
            // Preparing a race overwrites this with a drawn level from 2 to 70 and keeps the 5 in
            // gStoreSelectZuvaLevel, so it is set again each time round.
            gSelectZuvaLevel = 5;
            PrepareZuvaChampStart();
            ASSERT_TRUE(gSelectZuvaLevel >= 2 && gSelectZuvaLevel <= 70 && gStoreSelectZuvaLevel == 5);
            easing.insert(RunV.gRacEasyMode);
            EXPECT_EQ(RunV.gRacRaceHint, band.hint);
            EXPECT_EQ(RunV.gRacHORGoodRM[1], ZuvaRaceF::gZRD_GoodRM[1]);

            // Replay mode is switched on before the copy is taken, since the whole state is
            // compared. The changed pace must then be put back by the start of the replay, and
            // nothing may be drawn anew.
            RunV.gRacReplayMode = true;
            const RaceState before = RunV;
            RunV.gRacControlPace = 9;  // where the rider left it
            StartZuvaChampRaceRun();
            ASSERT_TRUE(RunV == before);
        }
        EXPECT_EQ(easing, band.easing) << band.races;
    }
}

TEST_F(Championship, AHorseOfTheStableRunsWithItsOwnAbilities) {
    PrepareZuvaChampStart();
    Random_ZuvaChampHorseNo();
    const int h = gSelectZuvaChampHorse;
    // The race is shorter than the horse's range of 1200 to 1600, so the horse is rated at 1200,
    // the nearest end. Its speeds then shift by the difference between 1200 and its best distance
    // of 1400.
    RunV.gRacDistance = 1000;
    ZuvaChampRace_ChangeHorse();
    const auto here = RunF::getMinMaxSpeedPower(1200), home = RunF::getMinMaxSpeedPower(1400);
    EXPECT_EQ(RunV.gRacHORDistance[h], 1200);
    EXPECT_EQ(RunV.gRacHORMinSpeed[h], 500 - 2 + here.MinSpeed - home.MinSpeed - 1);
    EXPECT_EQ(RunV.gRacHORMaxSpeed[h], 700 - 3 + here.MaxSpeed - home.MaxSpeed - 1);
    EXPECT_EQ(RunV.gRacHORTopSpeed[h], "283600");
    // The last three digits of the flag 52134 take five points each from 100: 1, 3 and 4 give 95,
    // 85 and 80.
    EXPECT_EQ(std::tuple(RunV.gRacHORStarting[h], RunV.gRacHORTurnRound[h], RunV.gRacHORControl[h]),
              std::tuple(95, 85, 80));
    // A running method of a single character must still yield a top speed.
    gHORRunningMethod[1] = "7";
    ZuvaChampRace_ChangeHorse();
    EXPECT_EQ(RunV.gRacHORTopSpeed[h], "280");
}

TEST_F(Championship, AHigherLevelOfTackIsNeverWorse) {
    PrepareZuvaChampStart();
    Random_ZuvaChampHorseNo();
    const int h = gSelectZuvaChampHorse;
    int speed = 0, cornering = 0;
    for (int level = 1; level <= 5; ++level) {
        SCOPED_TRACE(level);
        gHORHA[1] = gHORHB[1] = gHORHC[1] = gHORHD[1] = level;
        // The runner is filled from the stable again at each level, so the gains of one level are
        // not added to those of the one before.
        ZuvaChampRace_ChangeHorse();
        RunF::CalHorseRunningValue(h);
        EXPECT_GE(RunV.gRacHORMaxSpeed[h], speed);
        EXPECT_GE(RunV.gRacHORTurnRound[h], cornering);
        speed = RunV.gRacHORMaxSpeed[h], cornering = RunV.gRacHORTurnRound[h];
    }
}

TEST_F(Championship, CountsEveryResultThatTheServerAccepts) {
    enter("ZuvaRaceCard");  // the hub would show the rankings at once
    gSelectZuvaChampHorseResultNo = 2;
    // The five places together earn 42 points, with the fourth and the fifth place adding one each
    // to the two counters below. The id sent is 0 as long as no horse of the stable is entered.
    for (int place = 1; place <= 5; ++place) {
        ZuvaRaceResultF::gZuvaResult_RunningResult = place;
        startRequest("Y12");
        EXPECT_EQ(sent()[9] + " " + sent()[10], "0 2");
        answer("Y12", "|");
    }
    EXPECT_EQ(gUserZuvaChampPoint, 42);
    EXPECT_EQ(gUserZuvaChampFourth + gUserZuvaChampLost, 2);
    EXPECT_FALSE(gShowHorseList);

    gZuvaRaceSelectHorseMode = true;
    startRequest("Y12");
    // A refused result must not be counted, so the losses stay at 1 although the place is still
    // the fifth.
    answer("Y12", "2|", "E");
    EXPECT_EQ(gUserZuvaChampLost, 1);
    closeMessage();
    startRequest("Y12");
    EXPECT_EQ(sent()[9] + " " + sent()[10], "501 4");
    answer("Y12", "|");
    choose(150, 180);
    choose(500, 180);
    choose(785, 290);
    // Once the horse has run, taps on the other horse, on training and on the entry button change
    // neither the choice nor the training, and the list stays open.
    EXPECT_TRUE(gShowHorseList && gHorseListInfo == abilityPage && gSelectHorseNo == 1 && gHorseTrainingMode == 0);
}

TEST_F(Championship, TheTrainingButtonTrainsTheHorseOfItsRow) {
    // The first two digits stand for speed and power. They are 0 for this horse, so that training
    // has nothing to restore and its button does nothing.
    gHORZuvaReduceFlag[2] = "00134";
    gCoin = 3;
    Start_HorseList(forChampionship);
    choose(785, 190);
    choose(500, 180);
    EXPECT_EQ(gHorseTrainingMode, noTraining);
    // Row 1 is selected while the button of row 2 is pressed. The request must name horse 502, the
    // one whose button it was.
    gSelectHorseNo = 1;
    choose(720, 180);
    choose(600, 500);
    EXPECT_EQ(sent()[8] + " " + sent()[9], "502 2");
    // The answer brings the coins that are left and the new flags, and both replace the local
    // values.
    answer("Y13", "2|00000|");
    EXPECT_EQ(gCoin, 2);
    EXPECT_EQ(gHORZuvaReduceFlag[2], "00000");
    EXPECT_EQ(gHorseTrainingMode, noTraining);

    // One coin is too little for this training, so a message appears in place of a request and the
    // chosen training stays open.
    gCoin = 1;
    choose(500, 240);
    choose(600, 500);
    EXPECT_EQ(asked(), "");
    EXPECT_TRUE(MsgBoxF::gShowMsgBox);
    EXPECT_EQ(gHorseTrainingMode, speedAndPower);
}

TEST_F(Championship, TheHorseOnTheCardIsTheOneThatIsEntered) {
    gSelectZuvaChampHorse = 3;
    ZuvaChampRace_ChangeHorse();
    Start_HorseList(forChampionship);
    // The third digit is now 0, so the card must show a starting value of 100 where it showed 95
    // before.
    gHORZuvaReduceFlag[1] = "52000";  // trained meanwhile
    choose(150, 180);
    ASSERT_EQ(gSelectHorseNo, 2);
    // Leaving the list without entering keeps horse 501 on the card, although horse 2 was selected
    // last. The request below must name the same horse as the card.
    back();
    ASSERT_FALSE(gShowHorseList);
    EXPECT_EQ(RunV.gRacHORStarting[3], 100);
    startRequest("Y14");
    EXPECT_EQ(sent()[8], "501");
}

TEST_F(Championship, AsksAboutAWrongDistanceAndRefusesAWornOutHorse) {
    gHORZuvaNoofRace[1] = 41;
    // This lies beyond the longest distance of both horses, 1600. The worn-out horse is refused
    // before the distance comes up, while the other horse brings the question.
    RunV.gRacDistance = 1650;
    Start_HorseList(forChampionship);
    choose(785, 290);
    EXPECT_EQ(messageOnShow(), getMsg("ZuvaRace_HorseRetire"));
    closeMessage();
    screenshot("screenshots/championship_worn_horse");
    choose(150, 180);
    choose(785, 290);
    EXPECT_EQ(messageOnShow(), getMsg("ZuvaRace_DistanceNotMatch"));
    // Answer 2 declines, so the list stays open and no horse is entered. At 1600, still within the
    // range, no question is asked.
    say(2);
    EXPECT_TRUE(gShowHorseList && !gZuvaRaceSelectHorseMode);
    RunV.gRacDistance = 1600;
    choose(785, 290);
    EXPECT_TRUE(!gShowHorseList && gZuvaRaceSelectHorseMode);
}

TEST_F(Championship, TheOnlineOfferIsKeptAndFetchedAgainWhenItExpires) {
    openOnline();
    // The first field is the number of seconds the offer still stands. A negative one has already
    // expired and is reported as not ready.
    answer("Y15", "-5|3|4|");
    EXPECT_EQ(messageOnShow(), getMsg("ZuvaRace_ZuvaOnlineChampReady"));
    closeMessage();
    openOnline();
    answer("Y15", "60|3|4|");
    back();
    // The offer has 60 seconds to run, so opening the page again shows the kept one without a
    // request. After 61 seconds it is fetched anew, once the message is closed.
    openOnline();
    EXPECT_EQ(asked(), "");
    choose(760, 450);
    EXPECT_EQ(gZuvaOnlineLevelNo, 4);
    back();
    EXPECT_EQ(gZuvaMainScreen, onlineOfferScreen);
    platform::setClock(platform::now() + 61s);
    settle();
    EXPECT_EQ(messageOnShow(), getMsg("ZuvaRace_OnlineChangeRaceInfo"));
    closeMessage();
    EXPECT_EQ(asked(), "Y15");
}

TEST_F(Championship, ABoughtHeartLeadsOnToTheOnlineOffer) {
    gHeartDate = in(150min);
    settle();
    openOnline();
    choose(550, 340);
    // The heart was wanted for an online race, so the purchase goes straight on to asking for the
    // offer.
    EXPECT_EQ(answer("Y04", "10||"), "Y15");
}

TEST_F(Championship, RejoiningAnOnlineRaceNeedsNoHeart) {
    gHeartDate = in(150min);
    // A server number other than 0 marks an entry that still stands. It is looked at before the
    // hearts, so the player without a heart is told of the entry and not sent to buy one.
    gZuvaOnlineServerNo = 8;
    settle();
    openOnline();
    EXPECT_EQ(messageOnShow(), getMsg("ZuvaRace_ZuvaOnlineRegisterAlready"));
}

TEST_F(Championship, TheOnlineRaceIsJoinedOnceItsFieldIsReady) {
    startRequest("Y16");
    // Error 3 reports an earlier entry on server 8 at level 12. Agreeing to the question asks for
    // the field of that race.
    answer("Y16", "3|8|12|", "E");
    say(1);
    EXPECT_EQ(sent()[4] + " " + sent()[5], "8 12");
    // The count of 99 is larger than the two records that follow, and number 13 does not fit a
    // field of 12. Only runner 7 may be taken over. The third field is 1, so the field still
    // gathers and no connection is opened.
    answer("Y17", "-3|1|1|127.0.0.1|1|2|6|3|8|12|99|" + runner(13, 5, "Nobody") + runner(7, 77, "銀樣"));
    EXPECT_EQ(scenes::current(), "ZuvaRaceCard");
    EXPECT_TRUE(gZuvaOnlineMode && gSelectZuvaLevel == 12 && ONetF::gOnlineStatus == ONetF::closed);
    EXPECT_EQ(std::ranges::count(RunV.gRacComputerControl, true), 0);
    EXPECT_EQ(gRAC_HOR_Name[7] + RunV.gRacUserName[7] + gRAC_HOR_Mother[7], "銀樣阿明Dam");
    EXPECT_EQ(std::tuple(gRAC_USR_CapColour2[7], gRAC_HOR_HR[7], gRAC_HOR_LineColor[7], gRAC_HOR_Grade[7]),
              std::tuple(12, 7, 25, 5));

    PrepareZuvaOnlineRaceCard(true);
    // The request names the runners already known, so the answer may bring just the new ones and
    // runner 7 has to be kept.
    EXPECT_EQ(sent()[7], "~7~");
    answer("Y17", "9|2|3||0|0|6|3|8|12|1|" + runner(2, 78, "Newcomer"));
    EXPECT_EQ(gRAC_HOR_Name[7] + gRAC_HOR_Name[2], "銀樣Newcomer");
    EXPECT_EQ(gZuvaOnlineIP + CStr(gZuvaOnlineUDPPort), "127.0.0.12");
    EXPECT_NE(ONetF::gOnlineStatus, ONetF::closed);

    PrepareZuvaOnlineRaceCard(true);
    // Error 1 ends the entry: the server number goes back to 0, so the game no longer takes the
    // player for entered.
    answer("Y17", "1|", "E");
    EXPECT_TRUE(gBackScreen && gZuvaOnlineServerNo == 0);
}

TEST_F(Championship, ARiderWhoComesTooLateForAnOnlineRaceHearsSoAtOnce) {
    startRequest("Y16");
    // A Y16 answer has the date of the hearts in front of the fields that Y17 also has. Here the
    // race is ready but its time passed 25 seconds ago.
    answer("Y16", "|-25|1|3|127.0.0.1|1|2|5|2|8|12|0|");
    ONetF::gOnlineReceiveStr = "OR01\x1f" + fieldList("E", 2) + gInd;
    ONetProcessF::OReceiveProcess();
    EXPECT_EQ(messageOnShow(), getMsg("ZuvaRace_OnlineRaceStart"));
}

TEST_F(Championship, NoTwoRunnersOfAGatheringRaceShareAStall) {
    startRequest("Y16");
    answer("Y16", "|30|1|1|127.0.0.1|1|2|5|2|8|12|1|" + runner(7, 77, "Harbour Light", 1));
    struct Poll {
        std::string records;
        int stallOf7, stallOf2;
    };
    // The server may send a known runner again. Then all its new values count, its stall too.
    for (const Poll& poll : {Poll{"0|", 1, 0},
                             {"1|" + runner(2, 78, "Newcomer", 12), 1, 12},
                             {"2|" + runner(7, 77, "Harbour Light", 12) + runner(2, 78, "Newcomer", 5), 12, 5}}) {
        PrepareZuvaOnlineRaceCard(true);
        answer("Y17", "9|2|1||0|0|5|2|8|12|" + poll.records);
        EXPECT_EQ(gRAC_DrawNo[7], poll.stallOf7);
        // Until runner 2 has arrived its user id is 0 and its stall may be any free one, so the 0
        // in the first poll is not compared.
        EXPECT_TRUE(gRAC_USR_ID[2] == 0 || gRAC_DrawNo[2] == poll.stallOf2);
        // The twelve stalls must stay a full set of 1 to 12. When runner 7 moves from 1 to 12, a
        // stall-in held by another runner has to be exchanged, not doubled.
        EXPECT_EQ(std::set(gRAC_DrawNo.begin() + 1, gRAC_DrawNo.end()),
                  (std::set{1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12}));
        EXPECT_TRUE(RunV.gRacRunStandNo == gRAC_DrawNo);
    }
}

TEST_F(Championship, ALateOnlineFieldDoesNotChangeTheLevelOnShow) {
    PrepareZuvaOnlineRaceCard(true);
    // The player turns to a level race while the request for the online field is still under way.
    // The late answer must neither replace a runner nor open a connection.
    gSelectZuvaLevel = 1;
    chooseRace(RaceKind::level);
    RaceCardStart();
    settle();
    EXPECT_EQ(scenes::current(), "ZuvaRaceCard");
    const std::string horse = gRAC_HOR_Name[7];
    answer("Y17", "60|2|3|127.0.0.1|1|2|6|3|8|12|1|" + runner(7, 78, "Newcomer"));
    EXPECT_EQ(gRAC_HOR_Name[7], horse);
    EXPECT_EQ(ONetF::gOnlineStatus, ONetF::closed);
}

// After a lost connection, the player's jockey rides on and may win the heart back. Only the server knows that, so the
// game must ask it before it offers to sell a heart.
TEST_F(Championship, AsksTheServerForHeartsAndTheResultAfterALostConnection) {
    gHeartDate = in(150min);
    startRequest("Y16");
    answer("Y16", in(150min) + "|9|1|1|127.0.0.1|1|2|5|2|8|12|0|");
    // Stands for the lost connection. From here on the local heart date is no longer relied on, so
    // the press below sends Y11 although the date says that no heart is left.
    LoadingBoxF::BackScene(1);
    settle();
    runs(13);
    openAlone();
    press();
    answer("Y11", "1|" + in(150min) + "|", "E");
    EXPECT_EQ(gZuvaMainScreen, heartsScreen);
    back();
    EXPECT_EQ(messageOnShow(), "");

    // After five minutes the game asks for the result by itself. An answer with a gathering field
    // stays silent, and the game asks again later until error 2 shows that the result was missed.
    platform::setClock(platform::now() + 5min);
    settle();
    answer("Y17", "60|2|1||0|0|6|3|8|12|0|");
    EXPECT_EQ(messageOnShow(), "") << "its field still gathers";
    platform::setClock(platform::now() + 6min);
    settle();
    answer("Y17", "2|", "E");
    EXPECT_EQ(messageOnShow(), getMsg("ZuvaRace_OnlineResultMissed"));
}

TEST_F(Championship, ARaceThatIsReadyAtTheEntryIsJoinedAtOnce) {
    startRequest("Y16");
    // The fourth field is 3, which means ready, so the connection opens without a further Y17.
    answer("Y16", "|9|1|3|127.0.0.1|1|2|5|2|8|12|0|");
    EXPECT_NE(ONetF::gOnlineStatus, ONetF::closed);
}

}  // namespace
