// Training and tack in the stable. The tests write the server's replies themselves.
#include <gmock/gmock.h>

#include "boxes/buy_item.h"
#include "frame/constants.h"
#include "frame/told.h"
#include "net/replies.h"
#include "net/requests.h"
#include "platform/log.h"
#include "stable/horse_view.h"
#include "stable/stable_fixture.h"
#include "training/advice.h"
#include "training/items.h"
#include "training/trainings.h"
#include "world/mail_store.h"

namespace {

using namespace NetProcessF;
using namespace Training;
using testing::ElementsAre, testing::_;

// Tests play the server here: they cause a request, check its fields with sent() and hand in a
// reply with answerWith(). Row 1, Copper Lantern, appears in the requests as horse 101.
struct Yard : Stable {
    Yard() {
        addHorse("Copper Lantern");
        addHorse("Quiet Harbour", 7);
        start();
        gUserID = 77;
        gPWD = "secret";
        gLoginCode = "login";
        gDeviceType = 9;
        gTranNo = 41;
        gNetStartWaitTime = 1'000'000;  // nothing leaves the device
    }

    static void openTraining() { tap(840, 255); }
    static void openItems() { tap(840, 335); }
    static void tapMenuRow(int row) { tap(150, float(110 + 54 * row)); }

    // A pending request goes by three characters, so H02C waits as H02. A mismatch is recorded as
    // a failure but does not stop the test.
    static Fields sent(const std::string& wireCode) {
        EXPECT_EQ(pending(), wireCode.substr(0, 3));
        return getData2(requestSentAs(wireCode)->write(), gSep);
    }
    // Checks through sent() that this request is the one waiting, then clears gNetProcessStart by
    // hand, as no real exchange takes place, and delivers the reply.
    static void answerWith(const std::string& wireCode, const std::string& data) {
        sent(wireCode);
        gNetProcessStart = false;
        deliver(wireCode, data);
    }
    // A reply without an error, whose fields hold 100, 101, 102 and so on.
    static std::string numberedFields(int count) {
        // The empty first field means no error and is not part of count, so numberedFields(38)
        // ends with 137.
        std::string data = fieldList("");
        for (int field = 0; field < count; ++field) data += fieldList(100 + field);
        return data;
    }
    static void train(int training) {
        PrepareTraining(training);
        answerWith("H02C", numberedFields(38));
        step();
    }
    // Horse 1 is busy while both its meeting and its race match the current ones. Tests free it
    // again by setting only gHORRegisterRaceNo[1] to 0.
    static void enterInCurrentRace() {
        gHORRegisterRaceCount[1] = RaceF::gRAICount;
        gHORRegisterRaceNo[1] = RaceF::gRAIRacNo;
    }
};

TEST_F(Yard, ATrainingIsAskedForOnlyWhenItCanBePaid) {
    gCredits = 7;
    PrepareTraining(barrierTrial);
    EXPECT_TRUE(told("User_NoCredits", "7"));
    PrepareTraining(cornFlakes);
    EXPECT_TRUE(BuyItemF::gShowBuyItem);
    EXPECT_EQ(pending(), "");

    // Seven credits were refused and eight are enough, so this is the lowest balance that passes.
    gCredits = 8;
    gHORWeight[1] = 1080;
    PrepareTraining(barrierTrial);
    EXPECT_THAT(sent("H02C"), ElementsAre(_, "1.55", "2", "9", "77", "secret", "login", "41", "101", "12"));
    EXPECT_EQ(gTrain_HORWeight, 1080);
}

TEST_F(Yard, TheReplyUpdatesTheHorseThatWasTrained) {
    gUserFood17 = 2;
    gUserGiftConnected = true;
    PrepareTraining(cornFlakes);
    // A reply with 37 values is dropped whole. Had its first field been used, gCredits would now
    // be 100.
    answerWith("H02C", numberedFields(37));
    EXPECT_EQ(gCredits, 12500) << "one field short";
    EXPECT_FALSE(gTrainingActionStart);

    // The request starts again without PrepareTraining, so the reply applies to the horse and the
    // training chosen before.
    startRequest("H02");
    answerWith("H02C", numberedFields(38));
    const auto all = [](const auto&... values) { return fieldList("", values...); };
    // Listing the variables in the order of the reply fields checks the whole mapping at once. The
    // numbers all differ, so swapped fields would fail: gCredits must be 100 and gHORUseFood1[1]
    // 137.
    EXPECT_EQ(all(gCredits, gCoin, gGroupAction, gGroupMsg, gFriendRequest, gNewGift, gNewHorse, gNewMail, gNewUserMail,
                  gNewGroupMail, gHORAge[1], gHORAgeCount[1], gHORWeight[1], gHORStarting[1], gHORControl[1],
                  gHORTurnRound[1], gHORMaxSpeed[1], gHORBMaxSpeed[1], gHORMinSpeed[1], gHORBMinSpeed[1],
                  gHORTopSpeed[1], gHORAllowTrain[1], gHORDistance[1], gHORRunningMethod[1], gHORBRunningMethod[1],
                  gHORRunningMethodPos[1], gHORNoofTrain1[1], gHORNoofTrain2[1], gHORSpecialTrain1[1], gHORTrain1[1],
                  gHORTrainRaceCount[1], gHORTrainRaceNo[1], gHORTrainTime1[1], gHORTrainTime2[1], gHORTrainNewTime1[1],
                  gHORTrainNewTime2[1], gHORPeriod[1], gHORUseFood1[1]),
              numberedFields(38));
    EXPECT_EQ(MailF::gMailGroupQty, 109);
    EXPECT_FALSE(gUserGiftConnected);
    EXPECT_EQ(gUserFood17, 1);
    EXPECT_EQ(gHORStartingRatio[1], 1);
    EXPECT_TRUE(gTrainingActionStart);
}

TEST_F(Yard, ARefusedTrainingIsExplainedAndCorrectsOldValues) {
    // E in the first field marks a refusal and the next field is its code. The values after that
    // replace outdated ones on the device.
    const auto refuse = [](const auto&... fields) {
        PrepareTraining(gallop);
        answerWith("H02C", fieldList("E", fields...));
    };
    refuse(9, 1, 2, 3);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    refuse(2, 5000, 12, 3);
    EXPECT_TRUE(told("Horse_RacingNow", "Copper Lantern"));
    refuse(7, 5001, 13, 4);
    EXPECT_TRUE(told("Horse_PrepareRacing", "Copper Lantern"));
    EXPECT_EQ(fieldList(gHORRegisterRaceCount[1], gHORRegisterRaceNo[1], gHORRegisterJOC_ID[1]),
              fieldList(5001, 13, 4));
    refuse(5, 13);
    EXPECT_TRUE(told("Horse_SpecialItemExpired") && CheckSpecialTrain1(1));
    refuse(6, 1, 2, 3, 4, 5);
    EXPECT_TRUE(told("Horse_SpecialItemNoStock", "Gallop"));
    EXPECT_EQ(fieldList(gUserFood1, gUserFood15, gUserFood16, gUserFood17, gUserFood18), fieldList(1, 2, 3, 4, 5));
    // Code 8 brings no value, so gHORUseFood1 is set from the code alone.
    refuse(8);
    EXPECT_TRUE(told("Horse_Food1EatOne") && gHORUseFood1[1] == 1);
    refuse(1, 5000, 12);
    EXPECT_TRUE(told("Horse_AlreadyTraining", "Copper Lantern") && gHORTrainRaceNo[1] == 12);
    refuse(4, 6);
    EXPECT_TRUE(told("User_NoCoin", "6"));
    refuse(3, 2);
    EXPECT_TRUE(told("User_NoCredits", "2"));
    EXPECT_FALSE(gTrainingActionStart);
}

TEST_F(Yard, TheMenuOfABusyHorseSellsOnlyTheSpecialState) {
    openTraining();
    // A busy horse gets nothing from row 1. Row 0 offers the special state, which needs 200
    // points: with 199 no request is sent.
    enterInCurrentRace();
    gSpecialPoint = 199;
    tapMenuRow(1);
    tapMenuRow(0);
    EXPECT_EQ(pending(), "");

    gSpecialPoint = 200;
    tapMenuRow(0);
    EXPECT_THAT(sent("H05"), ElementsAre("1.55", "2", "9", _, "77", "secret", "login", "41", "101"));
    answerWith("H05", fieldList("", 300, 5));
    gHORRegisterRaceNo[1] = 0;
    // After the reply, row 0 stands for honey at the same spot. Without the guard, a double tap
    // meant for the special state would also feed the horse.
    tapAtOnce(150, 110);
    EXPECT_EQ(pending(), "") << "the second half of a double tap feeds no honey";
    enterInCurrentRace();
    tapMenuRow(0);
    EXPECT_EQ(pending(), "") << "honey waits for the horse";
    gHORRegisterRaceNo[1] = 0;
    tapMenuRow(0);
    EXPECT_EQ(sent("H02C").back(), "14");
}

TEST_F(Yard, TheTutorialAllowsOnlyAGallopAndThenLeavesTheStable) {
    gNewUser = 4;
    step();
    closeMessage();
    tapMenuRow(2);
    tap(355, 70);
    EXPECT_EQ(pending(), "");
    EXPECT_EQ(gMainScreen, noScreen);
    tapMenuRow(3);
    EXPECT_EQ(sent("H02C").back(), "7");
    answerWith("H02C", numberedFields(38));
    EXPECT_EQ(gNewUser, 6);
    step();
    // The scenes are queued while the message is open, and the queue gets shorter only after the
    // message is closed.
    EXPECT_EQ(LoadingBoxF::gLoadingSceneArr.size(), 3u);
    closeMessage();
    EXPECT_LT(LoadingBoxF::gLoadingSceneArr.size(), 3u);
}

TEST_F(Yard, AdviceWithoutARemedySellsNothing) {
    lTrainerTips = "TrainTips2";
    gMainScreen = adviceScreen;
    tap(680, 265);
    tap(680, 415);
    EXPECT_EQ(pending(), "");

    lTrainerTips = "TrainTips12";
    gUserFood15 = 1;
    tap(680, 415);
    EXPECT_EQ(sent("H02C").back(), "15");
    EXPECT_EQ(gMainScreen, noScreen);
}

TEST_F(Yard, HorsesOnTheTrackKeepTheirFormationForTenSeconds) {
    openTraining();
    train(easeBack);
    // This stops just short of ten seconds. The expected position uses 9.8 seconds at 350 / 15
    // units a second, so x is about 680 + 228.7 = 908.7.
    step(99, 100);
    const glm::vec3 horse = Object::find("RaceHorse0").position(), third = Object::find("Ridder2").position();
    EXPECT_NEAR(horse.x, 680 + 9.8 * 350 / 15, 0.1);
    EXPECT_NEAR(horse.z, -69 + 2.8, 0.01);
    EXPECT_NEAR(third.x - horse.x, 5 - 9.8, 0.01);
    EXPECT_NEAR(glm::distance(Object::find("RaceCamera").position(), horse), 20, 0.01);
    EXPECT_EQ(Object::find("RaceHorse1").state(), "RaceHSAddSp03");
    EXPECT_FALSE(Object::find("StableCamera"));
    step(2, 100);
    EXPECT_TRUE(Object::find("StableCamera"));
    EXPECT_FALSE(Object::find("RaceHorse0"));

    // At display level 1 the third horse is left out. Going to the next horse ends the run early
    // and must clear the track too.
    gDisplayLevel = 1;
    train(barrierTrial);
    EXPECT_TRUE(Object::find("RaceHorse1"));
    EXPECT_FALSE(Object::find("RaceHorse2"));
    nextHorse();
    EXPECT_TRUE(Object::find("StableCamera"));
    EXPECT_FALSE(Object::find("RaceCamera") || Object::find("RaceHorse1"));
}

TEST_F(Yard, AHorseReturnsFromGrazingAndItsMenuReturnsAfterFeeding) {
    const Object horse = Object::find("HorseHPmodel");
    openTraining();
    train(grazing);
    // This is set after train(), because the reply has just written 121 into it. The steps below
    // end shortly before and after ten seconds.
    gHORAllowTrain[1] = 2;
    step(98, 100);
    EXPECT_EQ(horse.state(), "GroundEat");
    EXPECT_TRUE(Object::find("RanchCamera"));
    step(4, 100);
    EXPECT_EQ(horse.state(), "StablesLittleTired");
    EXPECT_EQ(horse.position().z, 0);

    train(carrot);
    step(80, 100);
    EXPECT_TRUE(Object::find("Eatobj"));
    tapMenuRow(1);
    EXPECT_EQ(pending(), "") << "the result stands in the menu's place";
    step(120, 100);
    EXPECT_FALSE(Object::find("Eatobj"));

    // This feeding is broken off after one second by a race, and the horse is freed 10.5 seconds
    // later. The feeding must not outlast the race, or the menu would stay hidden.
    train(carrot);
    step(10, 100);
    enterInCurrentRace();
    step(105, 100);
    gHORRegisterRaceNo[1] = 0;
    tapMenuRow(1);
    EXPECT_EQ(pending(), "H02") << "a horse that left its feed for a race has the menu again";
}

TEST_F(Yard, OpeningTheTackEndsTheHorsesGrazing) {
    const Object horse = Object::find("HorseHPmodel");
    openTraining();
    train(grazing);
    step(5, 100);
    // The test stops here on failure, because a horse that never grazed would also pass the checks
    // below.
    ASSERT_EQ(horse.state(), "GroundEat");
    openItems();
    step(2);
    EXPECT_TRUE(Object::find("StableCamera"));
    EXPECT_EQ(horse.state(), "StablesIdleA");
}

TEST_F(Yard, AnItemIsUpgradedOnlyWithEnoughPartsAndBelowItsLimit) {
    // The level gHORHB equals its limit gHORItemBLevel, so even 20 parts start no upgrade. Items 0
    // and 5 are turned away as well.
    gHORHB[1] = gHORItemBLevel[1] = 4;
    gUserItem[2] = 20;
    for (const int item : {0, 2, 5}) PrepareItemUpgrade(item);
    EXPECT_FALSE(gNetProcessStart || BuyItemF::gShowBuyItem);

    // With a limit of 5, level 4 can rise, and 20 parts are just enough. The refusal corrects the
    // stock to 19, so the next attempt opens the buy box.
    gHORItemBLevel[1] = 5;
    PrepareItemUpgrade(2);
    EXPECT_THAT(sent("I01"), ElementsAre(_, "1.55", "2", "9", "77", "secret", "login", "101", "2", "41"));
    answerWith("I01", fieldList("E", 2, 19));
    EXPECT_TRUE(told("Item_NoStock"));

    PrepareItemUpgrade(2);  // one part short
    gCoin = 39;
    tap(640, 345);
    EXPECT_TRUE(told("User_NoCoin", "39"));
    CloseAllSystemProcess();
    PrepareItemUpgrade(2);
    gCoin = 40;
    tap(640, 345);
    EXPECT_THAT(sent("U06B"), ElementsAre(_, _, "1.55", "2", "9", "77", "secret", "login", "72", _));
    answerWith("U06B", fieldList("", 0));
    EXPECT_TRUE(told("User_CoinToItemSuccess", "Rein part", "39"));
    step();
    EXPECT_FALSE(BuyItemF::gShowBuyItem);

    PrepareItemUpgrade(2);
    answerWith("I01", fieldList("E", 1, 3, 4));
    EXPECT_TRUE(told("Item_LevelEnd"));
    PrepareItemUpgrade(2);
    // The refusal before set the level to 3 and its limit to 4, so this success raises the level
    // to 4. The reply lists the stocks of items 1 to 4, hence 29 for item 2.
    answerWith("I01", fieldList("", 1, 29, 3, 4));
    EXPECT_EQ(fieldList(gHORHB[1], gHORItemBLevel[1], gUserItem[2], gUserItem[4]), fieldList(4, 4, 29, 4));
}

TEST_F(Yard, ColoursAreTriedOnBeforeTheyArePaid) {
    const auto swatch = [](int column, int row) { tap(float(50 + 108 * column), float(75 + 60 * row)); };
    const auto chosen = [] { return fieldList(gTempLineColorNo, gTempMaskColorNo1, gTempMaskColorNo2); };
    const auto pay = [] { tap(160, 475); };
    gHORHC[1] = 2;
    openItems();
    tap(240, 540);
    pay();
    EXPECT_EQ(pending(), "") << "nothing has changed";

    // A second tap on the same swatch takes its colour off, so the last pair leaves
    // gTempMaskColorNo2 at 0. The horse's own colours stay as they are until the reply to the
    // payment.
    for (const auto& [column, row] : {std::pair{0, 2}, {0, 2}, {0, 3}, {1, 4}, {2, 3}, {2, 3}}) swatch(column, row);
    EXPECT_EQ(chosen(), fieldList(20, 19, 0));
    EXPECT_EQ(gHORMarkColor1[1], 0);
    enterInCurrentRace();
    swatch(2, 1);
    EXPECT_TRUE(told("Item_Racing"));
    gHORRegisterRaceNo[1] = 0;

    pay();
    // The two mask colours come first and the line colour last: 19, 0, 20. The reply keeps this
    // order.
    EXPECT_THAT(sent("I02"), ElementsAre("1.55", "2", _, "9", "77", "secret", "login", "101", "19", "0", "20", "41"));
    answerWith("I02", fieldList("E", 2, 3, 1));
    EXPECT_TRUE(told("Item_CannotChangeColor") && gHORHB[1] == 3 && gHORHC[1] == 1);

    pay();
    const platform::Texture before = TexHorseItem;
    answerWith("I02", fieldList("", 60, 19, 0, 20));
    closeMessage();
    EXPECT_EQ(fieldList(gHORLineColor[1], gHORMarkColor1[1], gHORMarkColor2[1]), chosen());
    EXPECT_NE(TexHorseItem, before);
    // The request is started directly, because the chosen colours are now the saved ones and the
    // pay button would send nothing.
    NetProcessF::startRequest("I02");
    answerWith("I02", fieldList("E", 1, 59));
    EXPECT_TRUE(told("User_NoCredits", "59"));
}

TEST_F(Yard, TextsForRareStatesOfAHorseFitInEveryLanguage) {
    // The test has no checks of its own: a flaw that the platform reports becomes a failure, and
    // the steps below only bring the rare texts onto the screen.
    platform::onFlaw = [](std::string_view flaw) { ADD_FAILURE() << flaw; };
    // Horse 2 is entered for the next meeting while horse 1 is in the current race, so both kinds
    // of entry are covered.
    gHORRegisterRaceCount[2] = RaceF::gRAICount + 1;
    gHORRegisterRaceNo[2] = 9;
    gHORSpeedRatio[2] = gHORPowerRatio[2] = 1;
    gHORStarting[2] = gHORTurnRound[2] = gHORControl[2] = 100;
    enterInCurrentRace();
    gHORRegisterGroup[1] = gHORRegisterGroup[2] = 1;
    for (const int state : {beer, mint, bigCarrot, wheat, honey}) {
        const int horse = addHorse("Special");
        gHORSpecialTrain1[horse] = state;
        gHORBWeight1[horse] = 1;
    }
    // Item A is at its limit. Items B and D can rise from 4 to 5, but D is one part short with 19.
    gHORHA[1] = gHORItemALevel[1] = gHORItemBLevel[1] = gHORItemDLevel[1] = 5;
    gHORHB[1] = gHORHD[1] = 4;
    gUserItem[4] = 19;
    openItems();
    for (const int language : {1, 3, 5, 2}) {
        gLang = language;
        TxtF::Init_Language();
        gLongHorseList = false;
        step();
        gLongHorseList = true;
        for (const int tab : {itemTab, trainingTab}) {
            gSelectHorseList = tab;
            step();
        }
        gMainScreen = adviceScreen;
        for (int tip = 10; tip <= 20; ++tip) {
            lTrainerTips = "TrainTips" + CStr(tip);
            step();
        }
        // The advice is closed again, or it would still be open when the next language shows the
        // list.
        gMainScreen = noScreen;
    }
}

}  // namespace
