// The card on the screen, with no server to answer it.
#include "frame/constants.h"
#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "net/connection.h"
#include "net/race_link.h"
#include "platform/gui_reading.h"
#include "race/card/bets.h"
#include "race/card/card.h"
#include "race/card/odds.h"
#include "race/card/runner_columns.h"
#include "race/online/messages.h"
#include "world/account.h"
#include "world/club.h"
#include "world/meeting_clock.h"
#include "world/runner_pictures.h"
#include "world/runners.h"
#include "world/top_bar.h"

namespace {

using namespace RaceCardF;
using namespace std::chrono_literals;
using PubF::gCredits;

// Opens the whole game in a 960 by 640 window with the setting scene's way back, loads the race
// list and puts the card on the current race. The tests then act as a player does, by taps at
// fixed points, and read the game's globals for the outcome. A change to the layout therefore
// means a change to the points here.
struct CardScene : Frame {
    CardScene() {
        platform::setClock(PubF::StrToDate("2026/05/01 19:01:30"));
        open(960, 640, game::steps("Setting"));
        RaceF::getRaceList();
        step(60);
        // BackScene() takes a place in this list: 1 is the setting scene and 0 the title, which
        // the test of bets cancelled by the start relies on.
        LoadingBoxF::gLoadingSceneArr = {"LoginScr", "Setting"};
        // Kept once, so that all times in a test are counted from the same start.
        start = RaceF::gRaceStartTimeCur;
        gRaceCardRaceType = RaceF::gRaceTierceOpen = 1;
        gRaceCardCount = RaceF::gRAICount;
        gRaceCardGroup = RaceF::gRAIGroup;
        gRaceCardRacNo = RaceF::gRAIRacNo;
        RaceF::gRaceIP = "127.0.0.1";  // at port 0, where nobody listens
        RaceF::CalBetPay();
        gRaceCardDefaultBet = true;
        PubF::gVIPBetting[0] = 30;
        // The base of the sums in the tests: one bet on runner one leaves 99, and a refund makes
        // it 100 again.
        gCredits = 100;
    }
    // The twenty steps let the change of scene finish. The flag is cleared only after them, so
    // that nothing done to it on the way in lasts into the test.
    static void enter() {
        LoadingBoxF::GoScene("RaceCard");
        step(20);
        gFirstLoadBetInfo = false;
    }
    // Half a second is added to what is left, so that the two steps do not cross into the next
    // second: 30 sets the clock to 30.5 seconds before the start. A negative number lies after the
    // start, so -3 is 2.5 seconds past it.
    void secondsLeft(int seconds) const {
        platform::setClock(start - std::chrono::seconds(seconds) - 500ms);
        step(2);
    }
    static void betOnRunnerOne() { tap(440, 110); }
    static void back() { tap(919, 41); }
    // The flag is needed besides the text, as the text alone does not tell whether a box is open.
    static bool says(std::string_view key) { return MsgBoxF::gShowMsgBox && MsgBoxF::gMessage == TxtF::getMsg(key); }
    // Waits before the tap so that the box is ready for it, and afterwards so that what the answer
    // sets off, such as a change of scene, is over.
    static void answer(platform::Point button) {
        step(30);
        tap(button.x, button.y);
        step(20);
    }
    // Unlike the port where nobody listens, these connections count as open and swallow what is
    // sent. A request thus stays pending until the game's own time limit ends it.
    static void everyServerIsSilent() {
        struct SilentConnection : net::Connection {
            State state() const override { return open; }
            void send(std::string) override {}
            std::string take() override { return ""; }
            void sendDatagram(std::string, int, std::string) override {}
            void close() override {}
        };
        net::shortcut = [](int) -> std::shared_ptr<net::Connection> { return std::make_shared<SilentConnection>(); };
    }
    static constexpr platform::Point yes{540, 510}, no{670, 510}, closeMark{815, 58};

    PubF::DateTime start;
};

TEST_F(CardScene, AsksBeforePendingBetsAreLeftBehind) {
    enter();
    betOnRunnerOne();
    back();
    ASSERT_TRUE(says("Bet_CancelBet"));
    // After a no the bet is still pending and paid for, hence 99, and the next way back asks
    // again.
    answer(no);
    EXPECT_EQ(gCredits, 99);
    back();
    answer(yes);
    EXPECT_EQ(gCredits, 100);
    EXPECT_EQ(scenes::current(), "Setting");
    // Leaving takes the card's hook away, so that no start can be called from another scene.
    EXPECT_EQ(ONetProcessF::RaceStart, nullptr);
}

// Tries both sides of the limit, 31 and 30 seconds, and then 30 once more to show that a closed
// reminder stays closed.
TEST_F(CardScene, RemindsOnceAndRefundsWhenBettingCloses) {
    enter();
    betOnRunnerOne();
    secondsLeft(31);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    secondsLeft(30);
    ASSERT_TRUE(says("Bet_Last30Sec"));
    answer(closeMark);
    secondsLeft(30);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);

    // An open box must not outlive the betting, so one is opened before the close.
    gRaceCardScreen = customBox;
    secondsLeft(-3);
    ASSERT_TRUE(says("Bet_StopCancelTempBet"));
    answer(closeMark);
    EXPECT_EQ(gRaceCardScreen, noBox);
    betOnRunnerOne();
    EXPECT_EQ(gCredits, 100);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox) << "the dark buttons do nothing";
}

TEST_F(CardScene, TheTopBarNamesTheGoingOfItsOwnRace) {
    platform::gui::reading = true;
    // Steps first, so that a change to the globals has been drawn before the words are looked for.
    const auto shown = [](const std::string& words) {
        step(2);
        return std::ranges::count(platform::gui::onShow(), words, &platform::gui::Shown::text) > 0;
    };
    RaceF::gRaceWeather = 4;
    RaceF::gRaceOfWeather = {gRaceCardCount, gRaceCardRacNo};
    enter();
    EXPECT_TRUE(shown(TxtF::Weather_Str[4]));
    // The race number still matches here, so this fails if only the number is compared.
    ++RaceF::gRaceOfWeather.meeting;
    EXPECT_FALSE(shown(TxtF::Weather_Str[4])) << "the same number in another meeting";
}

TEST_F(CardScene, ShowsNoPrizeInTheCupOfTheOwnClub) {
    enter();
    // Makes sure that the 0 below comes from the club's cup and not from a race without a prize.
    EXPECT_GT(gCur_RaceFirstCredits, 0);
    UserGroupF::gGroupInfo_ChampIn_Count = gRaceCardCount;
    enter();
    EXPECT_EQ(gCur_RaceFirstCredits, 0);
}

TEST_F(CardScene, TheGroundColumnFollowsTheGoing) {
    constexpr int formPage = 3, ground = 2, dirt = 3;
    // Asks for the columns directly, without entering the scene. Weather 3 and 4 lie on the two
    // sides of the change to the rain heading.
    const auto heading = [](int weather, int land) {
        RaceF::gRaceWeather = weather;
        gCur_RaceLand = land;
        return informationColumns(formPage, false)[ground].heading.words;
    };
    EXPECT_EQ(heading(3, 1), TxtF::Pub_GreenLand);
    EXPECT_EQ(heading(3, dirt), TxtF::Pub_DirtLand);
    for (const int weather : {4, 5, 6}) EXPECT_EQ(heading(weather, dirt), TxtF::Horse_Rain) << weather;
}

TEST_F(CardScene, ThePlayerCanGoOnBettingWhileTheOddsAreRefreshed) {
    everyServerIsSilent();
    enter();
    // Makes the refresh due at once. The silent server then keeps the request open while the bets
    // are tapped.
    gRefreshBetPayInfoRemindTime = PubF::gRaceRemindSec;
    step(2);
    ASSERT_TRUE(NetProcessF::gNetProcessStart);
    betOnRunnerOne();
    betOnRunnerOne();
    EXPECT_EQ(gBetWinCredits[1], 2);
    tap(743, 122);  // sends them
    betOnRunnerOne();
    EXPECT_EQ(gBetWinCredits[1], 2) << "what is sent does not change any more";
}

TEST_F(CardScene, StartsCleanButKeepsTheSilksOfTheSameCard) {
    enter();
    // The same texture after the second entry means that the silks were not loaded again.
    const platform::Texture silks = TexShirtSmall[1];
    ASSERT_TRUE(silks);
    gRaceCardScreen = customBox;
    ZuvaMainF::gZuvaSinglePlayMode = true;
    enter();
    EXPECT_EQ(gRaceCardScreen, noBox);
    EXPECT_FALSE(ZuvaMainF::gZuvaSinglePlayMode);
    EXPECT_EQ(TexShirtSmall[1], silks);
    // Another meeting with the same race number: new silks are needed, and the card no longer
    // shows the current race.
    --gRaceCardCount;
    enter();
    EXPECT_NE(TexShirtSmall[1], silks);
    secondsLeft(3);
    EXPECT_EQ(ONetF::gOnlineStatus, ONetF::closed) << "only the current race is joined";
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
}

TEST_F(CardScene, ARiderJoinsAtFifteenSecondsAndAgainAfterAYes) {
    // Waits for an attempt to end and tells whether the question is open. With no attempt under
    // way the loop is skipped, so a false also shows that nothing was tried.
    const auto joinFails = [] {
        while (ONetF::gOnlineStatus != ONetF::closed) step(1, 0);
        step();
        return says("ZuvaRace_OnlineRaceConnectFalse");
    };
    RunV.gRacUserControlHorse = 3;
    enter();
    secondsLeft(17);
    tap(919, 391);
    EXPECT_EQ(gRaceCardScreen, runningMethodBox);
    EXPECT_FALSE(joinFails());
    secondsLeft(15);
    EXPECT_EQ(gRaceCardScreen, noBox);
    ASSERT_TRUE(joinFails());
    answer(yes);
    ASSERT_TRUE(joinFails());
    answer(no);
    EXPECT_FALSE(joinFails());
    EXPECT_FALSE(MainF::gConfirmOnlineConnectError);
    tap(919, 391);
    EXPECT_EQ(gRaceCardScreen, noBox) << "too late for another style";
}

TEST_F(CardScene, WhoeverTheRaceServerDoesNotAnswerCallsItAgain) {
    // Runner 0 stands for somebody who only watches and joins at 5 seconds, while a rider joins at
    // 15.
    for (const int runner : {0, 3}) {
        RunV.gRacUserControlHorse = runner;
        gAskedBeforeStart = true;
        everyServerIsSilent();
        enter();
        secondsLeft(runner == 0 ? 5 : 15);
        step(95, 100);
        EXPECT_EQ(ONetF::gOnlineStatus, ONetF::streaming);
        EXPECT_FALSE(MsgBoxF::gShowMsgBox);
        step(10, 100);
        EXPECT_TRUE(says("ZuvaRace_OnlineRaceConnectFalse"));
        EXPECT_EQ(ONetF::gOnlineStatus, ONetF::closed);
        step(20, 100);
        EXPECT_EQ(ONetF::gOnlineStatus, ONetF::streaming) << "also while the player is being asked";
        // Puts the server's greeting straight into the receive buffer. It must complete the join
        // and take the open question away.
        ONetF::gOnlineReceiveStr = std::string("OR01") + PubF::gSep + PubF::fieldList("", 3) + PubF::gInd;
        step(2);
        EXPECT_TRUE(gConnectOnlineServer);
        EXPECT_FALSE(MsgBoxF::gShowMsgBox);
        ONetProcessF::leaveRace();
    }
}

TEST_F(CardScene, ARiderWhoseLinkBreaksAroundTheStartJoinsAgain) {
    for (const int left : {1, -8}) {
        RunV.gRacUserControlHorse = 3;
        gAskedBeforeStart = true;
        everyServerIsSilent();
        secondsLeft(2);
        enter();
        ONetF::gOnlineReceiveStr = std::string("OR01") + PubF::gSep + PubF::fieldList("", 2) + PubF::gInd;
        step(2);
        ONetF::OnlineClose();
        // Set after the close, so that the game finds a link that is both closed and lost.
        ONetF::gOnlineError = ONetF::lost;
        secondsLeft(left);
        ASSERT_TRUE(says("ZuvaRace_OnlineConnectError"));
        answer(closeMark);
        EXPECT_EQ(scenes::current(), "RaceCard");
        EXPECT_EQ(ONetF::gOnlineStatus, ONetF::streaming);
        // The start time is the race's own, even when the rider joins again 7.5 seconds after it.
        EXPECT_EQ(PubF::DateBetweenToSecond(start, gOnlineStartTime), 0);
        ONetProcessF::leaveRace();
    }
}

TEST_F(CardScene, ARiderGivesUpOnASilentRaceServer) {
    RunV.gRacUserControlHorse = 3;
    enter();
    // Pretends that the race was joined just now, so that only the wait for the start is left.
    gConnectOnlineServer = true;
    gOnlineStartTime = platform::now();
    back();
    step(230, 100);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    EXPECT_EQ(scenes::current(), "RaceCard") << "there is no way back once the race is joined";
    step(12, 100);
    ASSERT_TRUE(says("ZuvaRace_OnlineConnectError"));
    answer(closeMark);
    EXPECT_EQ(scenes::current(), "Setting");
}

TEST_F(CardScene, ARiderGivesUpOnlyAfterAnOpenQuestionIsAnswered) {
    RunV.gRacUserControlHorse = 3;
    enter();
    gConnectOnlineServer = true;
    gOnlineStartTime = platform::now();
    MsgBoxF::Start_MsgBox(TxtF::getMsg("ZuvaRace_OnlineRaceConnectFalse"), MsgBoxF::question);
    step(250, 100);
    // The time limit has passed by now, but its message must not replace a question that waits for
    // an answer.
    ASSERT_EQ(MsgBoxF::gMessageMode, MsgBoxF::question);
    answer(yes);
    step(250, 100);
    EXPECT_TRUE(says("ZuvaRace_OnlineConnectError"));
}

TEST_F(CardScene, TheStartRefundsPendingBets) {
    enter();
    betOnRunnerOne();
    ONetProcessF::RaceStart();
    EXPECT_EQ(gCredits, 100);
    // The start also hands the card's race to the engine, and the venue to load follows from the
    // land.
    EXPECT_EQ(RunV.gRacDistance, RaceF::gRaceDistance[gRaceCardGroup][gRaceCardRacNo]);
    EXPECT_EQ(LoadingBoxF::gLoadingSceneArr.back(),
              gCur_RaceLand == 2 ? "PlayGroun_HK_HappyValley" : "PlayGround_HK_SaiTin");
}

TEST_F(CardScene, BetsCancelledByTheStartAreReportedAfterTheRace) {
    for (const bool toldBefore : {false, true}) {
        enter();
        betOnRunnerOne();
        // In the second round the message is still open when the race starts. It must vanish for
        // the race and come back afterwards.
        if (toldBefore) {
            secondsLeft(-3);
            ASSERT_TRUE(says("Bet_StopCancelTempBet"));
        }
        ONetProcessF::RaceStart();
        step(20);
        EXPECT_FALSE(MsgBoxF::gShowMsgBox) << "nothing lies over the race";
        LoadingBoxF::BackScene(1);
        step(20);
        EXPECT_TRUE(says("Bet_StopCancelTempBet"));
        answer(closeMark);
    }
    enter();
    betOnRunnerOne();
    ONetProcessF::RaceStart();
    step(20);
    LoadingBoxF::BackScene(0);
    step(20);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox) << "whoever is at the title has no bets";
}

TEST_F(CardScene, ZoomedRowsTakeTapsWhereTheyAreSeen) {
    enter();
    tap(919, 251);
    platform::input::press({440, 550});
    // Drags upwards from 550 to 125 in moves of 25, and the steps after letting go give the list
    // time to come to rest.
    for (float y = 550; y > 100; y -= 25) {
        platform::input::press({440, y});
        step();
    }
    platform::input::letGo();
    step(60);
    EXPECT_TRUE(gBetHistory.empty()) << "a drag is no tap";
    // Just one of the two taps may hit a row, that of runner 12, so the total is 1.
    tap(440, 545);
    tap(440, 590);
    EXPECT_EQ(gBetWinCredits[12], 1);
    EXPECT_EQ(gBetTotalCredits, 1);
}

}  // namespace
