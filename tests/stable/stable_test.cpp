// The player at home: what the stable shows of a horse, and what its buttons do.
#include "stable/stable.h"

#include "boxes/input_code.h"
#include "frame/headings.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "platform/log.h"
#include "platform/scene.h"
#include "race/calendar/race_list.h"
#include "race/card/open_card.h"
#include "social/club/club.h"
#include "social/friends.h"
#include "social/mail.h"
#include "stable/horse_view.h"
#include "stable/settlement.h"
#include "stable/stable_fixture.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horse_record.h"
#include "world/horse_requests.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_events.h"
#include "zuva/hub.h"

// Plays the stable's screen with taps at fixed points and checks what follows: the objects in the
// scene, the message on show, the request that is started or the scene that is led to. A test adds
// its horses, calls start and then taps; no server answers, so where a reply matters the test sets
// the values itself. The tests of the view alone leave the screen out and drive a HorseView frame
// by frame. The state lies in shared variables, so a test closes a box or request before it looks
// for the next one.
TEST_F(Stable, EveryHorseHasItsOwnStallAndMood) {
    addHorse("Copper Lantern");
    const int honoured = addHorse("Wanderer of the Isles", 12);
    gHORINT[honoured] = 2;
    gHORSpecialList[honoured] = "14";
    gHORItemALevel[honoured] = gHORItemCLevel[honoured] = 3;
    gHORRegisterRaceCount[honoured] = 999'999;
    gHORRegisterRaceNo[honoured] = 3;
    const int weary = addHorse("Sleepy Hollow", 8);
    gHORAllowTrain[weary] = 0;
    gSpecialPoint = 200;
    start();
    EXPECT_TRUE(Object::find("Stables_LV1_Prefabs"));
    EXPECT_FALSE(Object::find("Stables_LV2_Prefabs"));
    shot("modest");

    nextHorse();
    EXPECT_EQ(gSelectHorseNo, honoured);
    EXPECT_FALSE(Object::find("Stables_LV1_Prefabs"));
    EXPECT_TRUE(Object::find("stables_BonusA1"));
    EXPECT_TRUE(Object::find("stables_BonusB2"));
    EXPECT_FALSE(Object::find("stables_BonusB3"));
    shot("grand");

    nextHorse();
    EXPECT_EQ(Object::find("HorseHPmodel").state(), "StablesTired");
    // Thirty seconds pass, 600 frames of 50 ms, and the horse must stay tired: with no training
    // left it does not slip into the actions of a rested horse.
    step(600, 50);
    EXPECT_EQ(Object::find("HorseHPmodel").state(), "StablesTired");
    shot("tired");

    // The selection goes round in a circle: after the third horse comes the first, and one step
    // back from the first is the third again.
    nextHorse();
    EXPECT_EQ(gSelectHorseNo, 1);
    tap(415, 545);
    EXPECT_EQ(gSelectHorseNo, weary);

    // When a horse is deleted, another one moves into its row and must be shown in its own stall.
    DeleteHorseInfo(1);
    gSelectHorseNo = 1;
    step();
    EXPECT_TRUE(Object::find("Stables_LV2_Prefabs"));
}

TEST_F(Stable, AHorseThatRacesIsAway) {
    const int horse = addHorse("Copper Lantern");
    start();
    const Object door = Object::find("Lv1GateDoorC");
    EXPECT_TRUE(Object::find("HorseHPmodel"));
    const float open = door.position().x;
    // The horse is away when its entry names both the current meeting and the current race. The
    // next frame takes it out of the stall and slides the door by more than one unit.
    gHORRegisterRaceCount[horse] = RaceF::gRAICount;
    gHORRegisterRaceNo[horse] = RaceF::gRAIRacNo;
    step();
    EXPECT_FALSE(Object::find("HorseHPmodel"));
    EXPECT_GT(door.position().x, open + 1);
    shot("away");
}

TEST_F(Stable, ARestedHorseDoesSomethingNowAndThen) {
    addHorse("Copper Lantern");
    start();
    const Object horse = Object::find("HorseHPmodel");
    int actions = 0;
    std::string before = horse.state();
    for (int frame = 0; frame < 3000; ++frame) {
        step(1, 40);
        const std::string state = horse.state();
        // Counts only the moments at which the horse leaves its resting state, so an action that
        // lasts many frames counts once. The limits below are wide because the actions come at
        // random.
        if (before == "StablesIdleA" && state != before) ++actions;
        before = state;
    }
    EXPECT_GT(actions, 5);  // in two minutes
    EXPECT_LT(actions, 40);
}

// The view of the horse alone, without the rest of the screen.
struct View : Stable {
    // Hides the start of the stable: the scene is loaded but the frame draws nothing, so the view
    // moves only when a test calls show.
    void start() {
        open(960, 640, [] {});
        ASSERT_TRUE(platform::loadScene("MainScr"));
        addHorse("Copper Lantern");
    }
    // Runs one frame and then the view's steps in a fixed order: load the selected horse, choose
    // its action, move the panel. The elapsed time is set by hand so that the view moves by
    // exactly this many milliseconds.
    static void show(HorseView& view, float milliseconds) {
        step(1, milliseconds);
        gTimeElapsed = milliseconds;
        view.ChangeFocusHorse(gSelectHorseNo);
        view.RandomHorseAnimation();
        if (view.lHorseDetailMove != HorseView::still) view.HorseDetailMove();
    }
};

TEST_F(View, MakesRoomForAPanel) {
    start();
    HorseView view;
    const Object camera = Object::find("StableCamera");
    EXPECT_EQ(view.lHorseDetailLeft(), 0);
    EXPECT_EQ(view.lHorseNameLeft(), 436);
    EXPECT_FLOAT_EQ(camera.position().x, -2);

    view.choosePanel(detailPanel);
    // The panel needs 300 ms for its 330 units, 1.1 for each millisecond, so it is halfway at -165
    // after 150 ms. In the same time the name moves from 436 to 346 and the camera from -2 to
    // -2.61.
    show(view, 150);
    EXPECT_EQ(view.lHorseDetailLeft(), -165);
    EXPECT_EQ(view.gSelectHorseInfo, detailPanel);
    show(view, 150);
    EXPECT_EQ(view.lHorseDetailLeft(), -330);
    EXPECT_EQ(view.lHorseNameLeft(), 346);
    // The request for a panel is used up once the move has ended; until then gSelectHorseInfo
    // still holds it.
    EXPECT_EQ(view.gSelectHorseInfo, noPanel);
    EXPECT_EQ(view.lHorseDetailMove, HorseView::still);
    EXPECT_FLOAT_EQ(camera.position().x, -2.61f);

    view.choosePanel(trainingPanel);
    // 3100 frames of 0.1 ms make 310 ms, just over the 300 that the way back takes. One frame
    // moves the panel by 0.11 units, which would be lost if the position were rounded to whole
    // units each time.
    for (int frame = 0; frame < 3100; ++frame) show(view, 0.1f);  // however fast the frames come
    EXPECT_EQ(view.lHorseDetailLeft(), 0);
}

TEST_F(View, FeedsTheHorseOnceItStandsStill) {
    start();
    HorseView view;
    gHORAllowTrain[1] = 0;
    view.gSelectHorseInfo = trainingPanel;
    // The first frame loads the horse; the action is chosen after it, so that there is a horse to
    // carry it out.
    show(view, 40);
    view.gAnimatorNextActionNo = 9;
    view.lTrainingProcess = true;
    const Object horse = Object::find("HorseHPmodel");
    // Runs frames until the condition holds, but no more than 1000 of 40 ms, which is 40 seconds.
    // It returns the condition itself, so a wait that runs out fails the test.
    const auto until = [&](auto done) {
        for (int frame = 0; frame < 1000 && !done(); ++frame) show(view, 40);
        return done();
    };
    EXPECT_EQ(horse.state(), "StablesTired");
    EXPECT_TRUE(until([&] { return horse.state() == "StablesIdle9"; }));
    EXPECT_TRUE(Object::find("Eatobj"));
    EXPECT_FLOAT_EQ(Object::find("StableCamera").fieldOfView(), 17);
    // The training still counts as running while the horse eats. It ends later, and then the horse
    // is tired again and the food is gone.
    EXPECT_TRUE(view.lTrainingProcess);
    EXPECT_TRUE(until([&] { return !view.lTrainingProcess; }));
    EXPECT_TRUE(until([&] { return horse.state() == "StablesTired"; }));
    EXPECT_FALSE(Object::find("Eatobj"));

    view.gSelectHorseInfo = itemPanel;
    show(view, 40);
    // On the item panel the horse wears a texture of its own, so that trying an item there leaves
    // the one in the stable's table alone.
    EXPECT_NE(TexHorseItem, gHORTexture[1]);
}

TEST_F(View, AHorseStopsWhatItIsDoingToEat) {
    start();
    HorseView view;
    gHORAllowTrain[1] = 9;
    show(view, 40);
    const Object horse = Object::find("HorseHPmodel");
    view.gAnimatorNextActionNo = 8;  // it dozes
    // The horse may take a while to begin, so up to 20 seconds are allowed; without the check that
    // follows, the test could pass without any dozing.
    for (int frame = 0; frame < 500 && horse.state() != "StablesIdle8"; ++frame) show(view, 40);
    ASSERT_EQ(horse.state(), "StablesIdle8");
    view.gAnimatorNextActionNo = HorseView::eating;
    // 30 frames of 40 ms are 1.2 seconds. In that time the horse must break off its doze and start
    // to eat, not finish the doze first.
    for (int frame = 0; frame < 30; ++frame) show(view, 40);
    EXPECT_EQ(horse.state(), "StablesIdle9");
}

TEST_F(Stable, RetiresAHorseOnlyIfItIsNotEnteredInARace) {
    const int horse = addHorse("Copper Lantern");
    start();
    tap(842, 525);  // the button that retires the horse
    answer(no);
    EXPECT_FALSE(NetProcessF::gNetProcessStart);
    // This meeting is not the current one, yet the entry is enough to refuse. A count of 0 stands
    // for no entry, and then the question appears and yes sends the request.
    gHORRegisterRaceCount[horse] = 999'999;
    tap(842, 525);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Horse_RetireRegistered", "Copper Lantern"));
    closeMessage();
    gHORRegisterRaceCount[horse] = 0;
    tap(842, 525);
    answer(yes);
    EXPECT_EQ(NetProcessF::gConnectType, "H03");
}

TEST_F(Stable, ButtonsFetchMissingDataBeforeTheyOpenAScreen) {
    const int horse = addHorse("Copper Lantern");
    start();
    // All names in the table lead to the same maker, that of the main screen, so a tap can ask for
    // another scene without that scene being built.
    const auto make = MainScrF::makeScene;
    static const scenes::Row everywhere[] = {{"Ranch", make},    {"Friend", make},   {"UserGroup", make},
                                             {"Gift", make},     {"Mail", make},     {"RaceCard", make},
                                             {"RaceList", make}, {"CoinChamp", make}};
    scenes::setTable(everywhere);
    // The request that a tap starts, or the scene that it leads to; neither is carried out.
    const auto outcome = [](Screen screen, float x, float y) {
        gMainScreen = screen;
        // A press held for two frames and then let go is one tap. The frame after it gives the
        // stable time to act on the release.
        platform::input::press(onScreen(x, y));
        step(2);
        platform::input::letGo();
        step();
        const std::string outcome =
            NetProcessF::gNetProcessStart ? NetProcessF::gConnectType : LoadingBoxF::gLoadingSceneArr.back();
        // Puts back the state from before the tap. Otherwise the next call would read this request
        // or this scene again and report it as its own.
        CloseAllSystemProcess();
        LoadingBoxF::gLoadingSceneArr = {"LoginScr", "ZuvaMain", "MainScr"};
        return outcome;
    };
    const auto all = [&] {
        std::string all = outcome(noScreen, 919, 180);
        for (const auto& [x, y] : {std::pair{348.f, 230.f}, {524, 230}, {348, 400}, {524, 400}})
            all += ' ' + outcome(newsScreen, x, y);
        return all;
    };
    // Nothing has been fetched yet, so each of the five buttons starts the request for its own
    // data instead of opening its screen.
    EXPECT_EQ(all(), "C01 F01 N01 G01 M01");
    gRanchListConnected = gUserGiftConnected = MailF::gConnectMail = true;
    // The lists of friends and clubs carry a time, not a flag; half an hour ahead makes them count
    // as fresh.
    FriendF::gFriendListUpdateTime = UserGroupF::gGroup_UpdateTime = platform::now() + std::chrono::minutes(30);
    EXPECT_EQ(all(), "Ranch Friend UserGroup Gift Mail");
    // News that is waiting makes friends, club and mail ask again although their data is there.
    // Ranch and gifts have no such count here and still open at once.
    gFriendRequest = gGroupAction = gNewUserMail = gNewGroupMail = 1;
    EXPECT_EQ(all(), "Ranch F01 N01 Gift M01");
    EXPECT_EQ(MailF::gMailDefaultScreen, MailF::playerTab);

    // Only a race that starts within 30 seconds opens its card. If the card still holds another race, the right runners
    // are fetched first.
    gHORRegisterRaceCount[horse] = RaceF::gRAICount;
    gHORRegisterRaceNo[horse] = RaceF::gRAIRacNo;
    // The limit of 30 seconds is tried from both sides: 33 seconds before the start the button
    // leads to the list of races, and 29 seconds before it goes for the card.
    platform::setClock(RaceF::gRaceStartTimeCur - std::chrono::seconds(33));
    step(2);
    EXPECT_EQ(outcome(noScreen, 919, 250), "RaceList");
    platform::setClock(RaceF::gRaceStartTimeCur - std::chrono::seconds(29));
    step(2);
    CloseAllSystemProcess();  // closes the reminder of the race
    RaceCardF::gRaceCardRaceType = 1;
    EXPECT_EQ(outcome(noScreen, 919, 250), "R02");
    // No reply arrives in this test, so a second tap asks once more. The card opens after its type
    // has been set to 1 by hand.
    EXPECT_EQ(outcome(noScreen, 919, 250), "R02");
    RaceCardF::gRaceCardRaceType = 1;
    EXPECT_EQ(outcome(noScreen, 919, 250), "RaceCard");
}

TEST_F(Stable, NoPanelLetsATapThrough) {
    addHorse("Copper Lantern");
    addHorse("Sleepy Hollow");
    gAdvTex[1] = platform::Picture::make(6, 4);
    start();
    for (const Screen screen : {raceResultScreen, payoutScreen, newsScreen, eventsScreen, promoScreen}) {
        // The tap lands where the button for the next horse lies under the panel. Had it gone
        // through, the second horse would be selected.
        gMainScreen = screen;
        nextHorse();
        EXPECT_EQ(gSelectHorseNo, 1) << screen;
    }
    EXPECT_EQ(gMainScreen, noScreen);  // the picture closes with a tap beside it
}

TEST_F(Stable, TheTutorialBlocksOtherHorsesAndTheNoticeBoard) {
    addHorse("Copper Lantern");
    addHorse("Sleepy Hollow");
    gLongHorseList = true;
    // At step 3 of the tutorial the long list is closed when the screen starts. Step 4 shows the
    // introduction and moves on to 5 within one frame.
    gNewUser = 3;
    start();
    EXPECT_FALSE(gLongHorseList);
    gNewUser = 4;
    step();
    EXPECT_EQ(gNewUser, 5);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("NewUser_StableIntro"));
    closeMessage();
    // With the tutorial at step 5 neither the button for the next horse nor the notice board may
    // react, even though no box covers them any more.
    nextHorse();
    tap(919, 530);
    EXPECT_EQ(gSelectHorseNo, 1);
    EXPECT_EQ(gMainScreen, noScreen);
}

TEST_F(Stable, TheCheckForResultsAndPayoutsWaitsAfterAPause) {
    start();
    scenes::background(false);
    // A second with the news open must not shorten the wait after the pause. Only the second
    // without a panel does, which takes it from 3000 to 2000 ms; 3000 ms more bring it to 0 and
    // not below.
    gMainScreen = newsScreen;
    step(10, 100);
    gMainScreen = noScreen;
    step(10, 100);
    EXPECT_FLOAT_EQ(gCheckRaceandBetting, 2000);
    step(30, 100);
    EXPECT_EQ(gCheckRaceandBetting, 0);
}

TEST_F(Stable, BuysOfferedActionPointsOnlyWithEnoughDiamonds) {
    start();
    const auto takeOffer = [] {
        RaceListF::offerActionPoints(3);
        // The answer is set before the box closes, and the next frame lets the stable act on it,
        // as if the player had accepted.
        MsgBoxF::gMessageResult = MsgBoxF::offerTaken;
        MsgBoxF::CloseMsgBox();
        step();
    };
    // The offer costs 5 diamonds: with 4 the player gets a message and no request is sent, with
    // exactly 5 the purchase goes through.
    gCoin = 4;
    takeOffer();
    EXPECT_FALSE(NetProcessF::gNetProcessStart);
    EXPECT_TRUE(MsgBoxF::gShowMsgBox);
    MsgBoxF::CloseMsgBox();
    gCoin = 5;
    takeOffer();
    EXPECT_EQ(NetProcessF::gConnectType, "U04");
}

TEST_F(Stable, SendsAHorseToTheFarmWhileThereIsRoom) {
    const int horse = addHorse("Copper Lantern");
    // There is room for two horses at the farm, so gBornHorse at 2 means full and at 1 leaves one
    // place.
    gVIPMaxBornHorse[0] = 2;
    start();
    tap(842, 445);  // it has no honours
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    gHORG1[horse] = 1;
    tap(842, 445);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Horse_ConfirmToRecoverHorse", "Copper Lantern"));
    answer(no);
    gHORBorn[horse] = 1;
    // The question shows 99 for 99.9: the figure is cut, not rounded, so a horse that is not ready
    // is never shown as 100.
    gHORBornFlag[horse] = 99.9f;  // not ready
    gBornHorse = 2;
    tap(842, 445);
    EXPECT_TRUE(MsgBoxF::gShowMsgBox);
    // A full farm brings a plain message. If it were a question, yes could still send the horse.
    EXPECT_NE(MsgBoxF::gMessageMode, MsgBoxF::question);
    MsgBoxF::CloseMsgBox();
    CloseAllSystemProcess();
    gBornHorse = 1;
    tap(842, 445);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Horse_ConfirmToBreed", "Copper Lantern", "99"));
    answer(yes);
    EXPECT_EQ(NetProcessF::gConnectType, "H07");
}

TEST_F(Stable, SendsACommentOnlyIfItHasChanged) {
    gHORComment[addHorse("Copper Lantern")] = "Sprinter";
    start();
    const auto write = [](const std::string& text) {
        platform::input::press(onScreen(302, 373));
        step(2);
        platform::input::letGo();
        step();
        MsgBoxF::CloseMsgBox();
        // These three values do what the input box does when the player confirms: it closes,
        // reports a change and hands over the text. The stable compares that text with the old
        // comment, so "Sprinter" again sends nothing.
        InputCodeF::gShowInputCode = false;
        InputCodeF::gInputChange = true;
        InputCodeF::gShowInputResult = text;
        step();
        return NetProcessF::gNetProcessStart;
    };
    EXPECT_FALSE(write("Sprinter"));
    EXPECT_TRUE(write("Likes rain"));
    EXPECT_EQ(gHorseComment, "Likes rain");
    EXPECT_EQ(NetProcessF::gConnectType, "H06");
}

TEST_F(Stable, TheListOpensAtTheSelectedHorseAndSelectsATappedOne) {
    // The points rise with the row, from 51 to 70, so sorting turns the order round: row 20 takes
    // place 1 and row 15 takes place 6.
    for (int horse = 1; horse <= 20; ++horse) gHORPoint[addHorse("Horse " + CStr(horse))] = 50 + horse;
    SortHorseList();  // the best first
    gSelectHorseNo = 15;
    gLongHorseList = true;
    start();
    EXPECT_FALSE(Object::find("StableCamera"));
    // The list opens with the selected horse on its top line. The selection is a row, not a place,
    // so one line further down, 60 units below, is row 14.
    tap(100, 118);
    EXPECT_EQ(gSelectHorseNo, 15);
    tap(100, 178);
    EXPECT_EQ(gSelectHorseNo, 14);
    tap(100, 600);  // below the list
    EXPECT_EQ(gSelectHorseNo, 14);
    tap(842, 75);
    EXPECT_TRUE(Object::find("StableCamera"));
}

TEST_F(Stable, EveryHeadingSortsByItsOwnColumn) {
    addHorse("Copper Lantern");
    gLongHorseList = true;
    start();
    const auto fill = [](const std::string& horses) {
        ClearHorseInfo();
        // Each call reads one horse and returns the field at which the next begins, so three
        // records in one string become three rows.
        for (int field = 0; gStable.rows() < 3;)
            field = NetProcessF::ChangeHorseInfo(getData2(horses, gSep), field, true);
    };
    const auto shown = [] {
        std::vector<int> ids;
        // Reads the horses in the order of their places, through gHORSortID, because sorting
        // leaves the rows themselves where they are.
        for (int place = 1; place <= gStable.rows(); ++place) ids.push_back(int(gHORID[gHORSortID[place]]));
        return ids;
    };
    Fields record(113, "0");
    for (const std::size_t speedOrStyle : {20, 21, 22, 23, 30}) record[speedOrStyle] = "1";
    // Each row names a heading, its page and place, and the field of the record that its column is
    // made from. Start, temper and cornering share the place 630 on page 1 and differ in their
    // field, 16, 17 or 18.
    SortedTable{65, {842, 175}, record, fill, shown}.expectSortsBy({
        {"name", 1, 140, {1}, alphabetical},
        {"rating", 1, 265, {7}, fewestFirst},
        {"condition", 1, 320, {24}, {"103200", "113500", "103500"}, true},  // top speeds that make it 5, 2 and 2
        {"speed and power", 1, 470, {24}, {"103410", "113410", "113420"}},  // all in the same condition
        {"start", 1, 630, {16}, fewestFirst},
        {"temper", 1, 630, {17}, fewestFirst},
        {"cornering", 1, 630, {18}, fewestFirst},
        {"distance", 1, 755, {27}, {"1000", "1200", "1400"}},
        {"style", 2, 450, {30}, {"1900000", "2500000", "3100000"}},
        {"sex", 2, 530, {11}, {"F", "M", "M"}, true},
        {"age", 2, 580, {8}, fewestFirst},
        {"weight", 2, 660, {13}, {"990", "1000", "1100"}},
        {"training time", 3, 495, {65}, {"990", "1000", "1100"}},
    });
}

TEST_F(Stable, ShowsAllThatAHorseHasWon) {
    const int horse = addHorse("Wanderer of the Isles", 12);
    RecordF::gRaceEvents_StartDate[4] = gHORBornDate[horse] = "2025/06/01 00:00:00";
    RecordF::gRaceEvents_EndDate[4] = "2025/07/01 00:00:00";
    RecordF::gRaceEvents_Type[4] = 1;
    gHORBorn[horse] = gHORUseFood1[horse] = 1;
    gHORGrade[horse] = 7;
    gHORPeriod[horse] = "220";
    gHORNoofRace[horse] = 20;
    gHORWeight[horse] = 1200;
    gHORTrainTime1[horse] = 123;
    gHORTrainTime2[horse] = 705;
    gHORComment[horse] = "Likes the rain";
    gHORCurRaceCount[horse] = RaceF::gRAICount;
    gHORCurRecord[horse] = "020040000000000000000000001";  // race 27 is international
    gHORSpecialList[horse] = "1x4";
    gHORCupList[horse] = "279908";
    gHORCupList3[horse] = "01";
    gHORRegisterRaceCount[horse] = 999'999;
    gHORRegisterRaceNo[horse] = 3;
    gHORCoinChamp_Count[addHorse("Diamond Dancer")] = 1;
    gHORTransferHorse[addHorse("Guest from Afar")] = 1;
    gHORKingHorseList[3] = "1";
    SortHorseList();
    // The counter is static so that the handler can reach it without capturing anything. It adds
    // up the flaws of all the pages and is checked once at the end.
    static int flaws = 0;
    platform::onFlaw = [](std::string_view) { ++flaws; };
    start();
    // The record holds one digit for each race, the place the horse took: second in race 2, fourth
    // in race 5 and first in race 27. That makes one first, one second, no third and one fourth
    // place.
    EXPECT_EQ(placesThisMeeting(horse), (std::array{1, 1, 0, 1}));
    shot("profile");
    tap(162, 540);
    shot("record");
    tap(270, 540);
    shot("trophies");
    tap(842, 75);
    tap(842, 415);
    shot("races");
    EXPECT_EQ(flaws, 0);
}

TEST_F(Stable, TheNoticeBoardLeadsToTheSettings) {
    gNewMail = 12;
    gNewsDate = "2025/06/01 00:00:00";
    addHorse("Copper Lantern");
    start();
    tap(919, 530);
    EXPECT_EQ(gMainScreen, newsScreen);
    shot("news");
    tap(172, 400);
    step(20);
    EXPECT_EQ(scenes::current(), "Setting");
    tap(919, 40);
    step(20);
    EXPECT_EQ(scenes::current(), "MainScr");
    // Coming back from the settings finds the notice board still open. The back key then closes
    // the board and does not ask about quitting, as it does when no panel is open.
    EXPECT_EQ(gMainScreen, newsScreen);
    platform::input::pressBack();
    step(2);
    EXPECT_EQ(gMainScreen, 0);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
}

TEST_F(Stable, AsksBeforeQuittingAndLogsOutWhenARestartIsDue) {
    addHorse("Copper Lantern");
    start();
    platform::input::pressBack();
    step(2);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Sys_QuitGame"));
    answer(no);
    EXPECT_FALSE(platform::quitting());

    // The time is due at once. The player is told first, and closing the message leads to the
    // login, where no horse may be left in the table.
    gRestartTime = platform::now();
    step(2);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Sys_RestartLogin"));
    closeMessage();
    step(20);
    EXPECT_EQ(scenes::current(), "LoginScr");
    EXPECT_EQ(gStable.rows(), 0);
}

TEST_F(Stable, WorksWithoutAnyHorse) {
    start();
    // With no rows there is no horse to move to or to retire, so neither tap may raise a message.
    nextHorse();
    tap(842, 525);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    shot("empty");
    tap(919, 40);
    step(20);
    EXPECT_EQ(scenes::current(), "ZuvaMain");
}
