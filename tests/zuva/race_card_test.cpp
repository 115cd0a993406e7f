/*
 * Opens the race card in a real frame loop, taps it as a player would and checks which scene,
 * message, request and rider come of it. The fixture replaces the neighbouring scenes and swallows
 * the requests, so the card runs without a server. Each test first sets the mode it needs
 * (championship, replay or online) and then enters a level, because the card takes its riders and
 * panels from global state as it opens. From then on time passes only through the steps, which
 * count in milliseconds.
 */
#include "zuva/race_card.h"

#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/random.h"
#include "level_ride.h"
#include "net/connection.h"
#include "net/requests.h"
#include "platform/clock.h"
#include "platform/log.h"
#include "race/card/card.h"
#include "race/online/messages.h"
#include "race/scene/control_mode.h"
#include "world/account.h"
#include "world/events.h"
#include "world/race_kind.h"
#include "world/runner_pictures.h"
#include "world/runners.h"
#include "zuva/ability_bars.h"
#include "zuva/championship.h"
#include "zuva/hub.h"
#include "zuva/level_records.h"
#include "zuva/levels/fields.h"
#include "zuva/levels/level_race.h"
#include "zuva/levels/level_update.h"
#include "zuva/levels/running_styles.h"
#include "zuva/mission_panel.h"

namespace {

using namespace PubF;
using namespace RaceF;
using namespace ZuvaMainF;
using namespace ZuvaRaceCardF;
using namespace ZuvaRaceF;

// Stands in for the hub and the courses. It can also show the missions as the result of a ride does.
struct Stamping : SceneScript {
    // The scenes are made through the table, so a test has no hold on them and switches this
    // drawing on through the static flag.
    void Draw() override {
        if (stamps) missions.Draw_Mission(true, RunV.gRacUserControlHorse);
    }
    MissionPanel missions;
    static inline bool stamps = false;
};

// There are no servers: requests are noted and dropped.
struct ZuvaCard : Frame {
    ZuvaCard() {
        open(960, 640, game::steps("ZuvaMain"));
        static constexpr std::array table{scenes::Row{"ZuvaMain", scenes::make<Stamping>},
                                          scenes::Row{"PlayGround_HK_SaiTin", scenes::make<Stamping>},
                                          scenes::Row{"PlayGroun_HK_HappyValley", scenes::make<Stamping>},
                                          scenes::Row{"ZuvaRaceCard", ZuvaRaceCardF::makeScene}};
        // The middle entry has no flag of its own and so runs in every frame. It takes a waiting
        // request by clearing its start flag, which notes each request once and leaves it
        // unanswered.
        static constexpr std::array popUps{
            PopUp{"", &MsgBoxF::gShowMsgBox, MsgBoxF::Draw_MessageBox},
            PopUp{"", nullptr,
                  [](float) {
                      requests += std::exchange(NetProcessF::gNetProcessStart, false) ? NetProcessF::gConnectType : "";
                  }},
            PopUp{"", &LoadingBoxF::gShowLoadingBox, LoadingBoxF::DrawLoadingBox}};
        scenes::setTable(table);
        setPopUps(popUps);
        // Whatever the platform reports as a flaw fails the running test, even where the test
        // itself expects nothing.
        platform::onFlaw = [](std::string_view what) { ADD_FAILURE() << what; };
        platform::setClock(platform::now());
        step();
        speak(2);
        LoadingBoxF::gLoadingSceneArr = {"LoginScr", "ZuvaMain"};
        gUserID = 77;
        gUserName = "Rosalind";
        gUserZuvaLevel = 1;
    }
    // The language must be set first, since the level list is read in the language that is current
    // at that moment.
    static void speak(int language) {
        gLang = language;
        TxtF::Init_Language();
        getZuva_RaceList();
    }
    // Two seconds in frames of 100 ms, enough for a change of scene to finish.
    static void settle() { step(20, 100); }
    // Follows the way into a race: tables, corrections, start, then the card. The change comes
    // after the start, which writes the riders' names anew, and before the scene opens, so that
    // the card sees it. At the end the choice of controls and the waiting boxes are cleared away,
    // as they could catch the taps of the test.
    static void enter(
        int level, const std::function<void()>& change = [] {}) {
        gSelectZuvaLevel = level;
        getZuva_RaceDetail(gZRA_ZRD_No[level]);
        ZuvaRaceDetail_Update();
        StartZuvaRaceRun();
        change();
        LoadingBoxF::GoScene("ZuvaRaceCard");
        settle();
        ControlModeF::gShowControlMode = false;
        gDisplayBoxArr.clear();
        ASSERT_EQ(scenes::current(), "ZuvaRaceCard");
    }
    // The buttons stand 70 apart in a column on the right: the first is tapped at a height of 40,
    // the second at 110.
    static void button(int slot) {
        step(1, 400);
        tap(919, 70 * slot - 30);
    }
    static void row(int horse, int x = 120) { tap(x, 70 + 40 * horse); }
    // Closes the message as if the player had chosen: 1 agrees, 2 declines.
    static void answer(int result) {
        MsgBoxF::gMessageResult = result;
        MsgBoxF::CloseMsgBox();
        settle();
    }
    // The index in the array is the number of the runner, so this is the horse that the player
    // sits on.
    static int ridden() { return InArray(std::vector(gRAC_USR_ID.begin(), gRAC_USR_ID.end()), gUserID); }

    static inline std::string requests;
};

TEST_F(ZuvaCard, ALevelShowsItsMissionsAndLetsThePlayerChangeHorses) {
    gUserZuvaLevel = 100;
    // A 1 marks a runner whose win is already recorded, here 3 and 12. Of the three that mission A
    // names only 7 is left, so the card seats the player there.
    gZRA_UserResult[100] = "001000000001";
    gZRA_Condition[100] = "A3,7,12~B80+~C2-4~D1~E1~F95500~G1.5+~";
    enter(100);
    EXPECT_EQ(ridden(), 7);
    screenshot("screenshots/zuva_card_missions");
    row(2);
    EXPECT_EQ(ridden(), 7) << "the panel lies over the rows";
    tap(820, 150);
    screenshot("screenshots/zuva_card_table");

    // With the panel gone, a tap on a row moves the player. The horse left behind gets its own
    // jockey's name back.
    button(3);
    row(2, 700);
    EXPECT_EQ(ridden(), 2);
    EXPECT_EQ(RunV.gRacUserName[2], "Rosalind");
    EXPECT_EQ(RunV.gRacUserName[7], gZRD_JockeyName[7]);
    button(4);
    screenshot("screenshots/zuva_card_preview");
    button(2);
    EXPECT_EQ(requests, "Y02");
    EXPECT_EQ(RunV.gRacUserControlHorse, 2);

    // Leaving the card must wipe what a ride has stored: the seed, the retries and the actions are
    // gone from the text below.
    RunV.gRacRetryTime = 2;
    button(1);
    settle();
    EXPECT_EQ(scenes::current(), "ZuvaMain");
    EXPECT_EQ(PutZuvaResult_RaceStr(), "~0~0~300~-1~");

    RunV.gRacRunResult[1] = 2;
    RunV.gRacRunGateDelate_ToServer = 80;
    RunV.gRacRunInOutSide = 1;
    Stamping::stamps = true;
    screenshot("screenshots/zuva_missions_stamped");
    // Far beyond the end, so that drawing has to pull it back to the last valid position, 490 + 64
    // + 61 - 284 = 331.
    gMissionScrollPos.y = 1000;
    screenshot("screenshots/zuva_missions_stamped_end");
    EXPECT_EQ(gMissionScrollPos.y, 7 * 70 + 64 + 61 - 284) << "another was ridden: it names the three again";
}

// Preparing silks costs time, so the card keeps them when the same level is opened again. Equal
// handles prove the reuse. Once another race has drawn over them, the same level must prepare its
// own anew.
TEST_F(ZuvaCard, ReusesItsSilksUnlessAnotherRaceHasReplacedThem) {
    const auto silksOf = [](int level) {
        enter(level);
        button(1);
        settle();
        return RaceCardF::TexJockey[1];
    };
    const platform::Texture first = silksOf(5);
    EXPECT_EQ(silksOf(5), first);
    RaceCardF::PrepareShirtTexture(0);
    const platform::Texture ofAnotherRace = RaceCardF::TexJockey[1];
    EXPECT_NE(silksOf(5), ofAnotherRace);
}

TEST_F(ZuvaCard, ANewPlayerIsToldWhatToDoAndCannotLeave) {
    gNewUser = 9;
    enter(1);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("NewUser_ZuvaRaceCardInfo"));
    answer(1);
    // Neither two presses of the back key nor the button for leaving may take a new player off the
    // card. They only close the panel, and the guide moves on from step 9 to 10.
    for (int press = 0; press < 2; ++press) {
        platform::input::pressBack();
        settle();
    }
    button(1);
    settle();
    EXPECT_EQ(gZuvaRaceCardScreen, noPanel);
    EXPECT_EQ(scenes::current(), "ZuvaRaceCard");
    EXPECT_EQ(gNewUser, 10);
}

TEST_F(ZuvaCard, OffersAVideoOnlyWithAPrefixAndAHarmlessId) {
    enter(3);
    // Reports whether the button raised a question, then declines it, so that no video opens and
    // the next call starts without a message.
    const auto asks = [](const char* prefix, const char* id) {
        gVideoPrefix = prefix;
        RunV.gRacYoutube = id;
        button(5);
        const bool asked = MsgBoxF::gMessageMode != 0;
        answer(2);
        return asked;
    };
    EXPECT_FALSE(asks("", "Xq7Lm2Pz9A-"));
    EXPECT_FALSE(asks("http://127.0.0.1/", "../x?y=1"));
    EXPECT_FALSE(asks("http://127.0.0.1/", ""));
    EXPECT_TRUE(asks("http://127.0.0.1/", "Xq7Lm2Pz9A-"));
    button(8);
    screenshot("screenshots/zuva_card_no_missions");
}

TEST_F(ZuvaCard, AReplayShowsItsRiderAndStartsWithoutARequest) {
    gRaceReplayMode = gZuvaFriendReplayMode = true;
    gZuvaFriend_Temp_Count = 3;
    gZuvaFriend_USR_ID[3] = 5;
    gZuvaFriend_USR_Name[3] = "Mei";
    // Runner 13 does not exist, so the friend is seated on runner 1 instead.
    gZuvaFriend_HOR_No[4][3] = 13;
    gZuvaRaceCardScreen = raceDetailPanel;
    enter(4);
    EXPECT_EQ(RunV.gRacUserName[1], "Mei");
    EXPECT_EQ(ZuvaRaceResultF::gZuvaResult_UserRaceTime, 1);
    // The tap on row 5 must change nothing, for a replay keeps the horse of its rider.
    row(5);
    button(2);
    settle();
    EXPECT_EQ(scenes::current(), "PlayGroun_HK_HappyValley");
    EXPECT_EQ(RunV.gRacUserControlHorse, 1);
    EXPECT_FALSE(RunV.gRacComputerControl[1]);
    EXPECT_EQ(requests, "");
}

TEST_F(ZuvaCard, ARivalsRecordRunsOnTheCourseAsItWasRidden) {
    // The ride is computed without any scene first. Its text is then replayed on the real course,
    // which must reach the same time and place.
    const practice::LevelRide record =
        practice::rideLevel({.level = 31, .seed = 5, .runner = 8, .retries = 2, .style = 1});
    gRaceReplayMode = true;
    gZRT_HOR_No[31] = record.runner;
    GetZuvaResult_RaceStr(record.replay);
    // The style and the help of the retries change the horse itself, so the race has to be started
    // again to take over the new values. Without this the replay would run with an unimproved
    // horse.
    enter(31, [] {
        ChangeRunningMethod(8);
        RetryAddFlag(8, RunV.gRacRetryTime);
        StartZuvaRaceRun();
    });
    game::steps("");  // the real scenes again
    button(2);
    // Stops at the finish, or after 3000 frames of 45 ms, that is 135 seconds, if the horse never
    // gets there.
    for (int frame = 0; frame < 3000 && !RunV.gRacRunFinish[8]; ++frame) step(1, 45);
    EXPECT_EQ(RunV.gRacRunTime[8], record.time);
    EXPECT_EQ(measureRide().place, record.place);
}

TEST_F(ZuvaCard, AChampionshipRaceKeepsItsDrawnRunner) {
    gZuvaChampMode = AdmobF::gHaveAdvProvide = true;
    gStoreSelectZuvaLevel = 9;
    enter(66);
    const int drawn = ridden();
    EXPECT_EQ(gZRD_ResultNo[drawn], 1);
    screenshot("screenshots/zuva_card_race_detail");
    tap(754, 97);
    // The next runner, with 12 followed by 1, so the tap always hits a horse other than the drawn
    // one.
    row(drawn % 12 + 1);
    screenshot("screenshots/zuva_card_championship");
    // Even with the choice of horses switched on, the start must keep the drawn runner.
    gZuvaRaceSelectHorseMode = true;
    button(2);
    EXPECT_EQ(requests, "Y14");
    EXPECT_EQ(RunV.gRacUserControlHorse, drawn);
    button(1);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("ZuvaRace_ConfirmCardQuit"));
    answer(2);
    EXPECT_EQ(scenes::current(), "ZuvaRaceCard");
    button(1);
    answer(1);
    EXPECT_EQ(scenes::current(), "ZuvaMain");
    // The level that was selected before the championship comes back.
    EXPECT_EQ(gSelectZuvaLevel, 9);
}

// An online race half a minute before its start, with two players seated. They are seated in the
// change, since the start of the race would otherwise replace their names.
struct OnlineCard : ZuvaCard {
    OnlineCard() {
        gZuvaOnlineMode = true;
        gZuvaOnlineStartTime = platform::now() + std::chrono::seconds(30);
        enter(42, [] {
            seatRider(3, 5, "Mei");
            seatRider(7, gUserID, gUserName);
            gRAC_HOR_Grade[3] = gRAC_HOR_Grade[7] = 6;
            gRAC_HOR_Father[7] = "Sand Ledger";
            gRAC_HOR_Mother[7] = "First Snowdrop";
        });
    }
};

TEST_F(OnlineCard, PollsUntilTheRaceServerStartsTheRace) {
    EXPECT_EQ(requests, "Y17");
    EXPECT_EQ(gZuvaOnlineHorseListStr, "~3~7~");
    button(1);
    button(2);
    screenshot("screenshots/zuva_card_online");
    button(3);
    screenshot("screenshots/zuva_card_online_profile");
    // Twelve seconds bring the second poll. The press of button 2 above sent nothing, because
    // online the server starts the race.
    step(120, 100);
    EXPECT_EQ(requests, "Y17Y17");

    const platform::Texture before = RaceCardF::TexShirtSmall[9];
    gReloadTextureHORNo[9] = true;
    // With this status the polling ends: 13 more seconds add no request. The race then begins only
    // when the race server's start arrives.
    gZuvaOnlineStatus = 3;
    step(130, 100);
    EXPECT_NE(RaceCardF::TexShirtSmall[9], before);
    EXPECT_EQ(requests, "Y17Y17");
    ONetProcessF::RaceStart();
    settle();
    EXPECT_EQ(scenes::current(), "PlayGround_HK_SaiTin");
}

TEST_F(OnlineCard, AsksAgainWhileTheServerIsSilent) {
    // Static, because a local class cannot use the ordinary variables of the function around it.
    static int asked = 0;
    struct SilentConnection : net::Connection {
        State state() const override { return open; }
        void send(std::string) override { ++asked; }
        std::string take() override { return ""; }
        void sendDatagram(std::string, int, std::string) override {}
        void close() override {}
    };
    net::shortcut = [](int) -> std::shared_ptr<net::Connection> { return std::make_shared<SilentConnection>(); };
    // The real request cycle replaces the entry that swallowed requests. The poll sent on opening
    // is already gone and is not counted.
    static constexpr std::array requestCycle{PopUp{"", nullptr, NetProcessF::NetProcess}};
    setPopUps(requestCycle);
    step(260, 100);
    EXPECT_EQ(asked, 2) << "after 12 and after 24 seconds";
}

TEST_F(OnlineCard, ClosesTheChoiceOfControlsWhenItCloses) {
    ControlModeF::Start_ControlMode("123");
    gBackScreen = true;
    settle();
    EXPECT_EQ(scenes::current(), "ZuvaMain");
    EXPECT_TRUE(ControlModeF::gCloseControlMode);
}

TEST_F(OnlineCard, GivesUpOnARaceThatIsLongOverdue) {
    gZuvaOnlineStartTime = platform::now();
    // The limit lies between these two waits: nothing is said 23.5 seconds after the start time,
    // and the error is there at 24.5.
    step(235, 100);
    EXPECT_EQ(MsgBoxF::gMessageMode, 0);
    step(10, 100);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("ZuvaRace_OnlineConnectError"));
    answer(1);
    EXPECT_EQ(scenes::current(), "ZuvaMain");
    EXPECT_FALSE(MainF::gConfirmOnlineDisconnect);
}

TEST_F(OnlineCard, WaitsForTheAnswerToAQuestionBeforeItGivesUp) {
    gZuvaOnlineStartTime = platform::now();
    MsgBoxF::Start_MsgBox(TxtF::getMsg("ZuvaRace_OnlineRaceConnectFalse"), MsgBoxF::question);
    // 25 seconds are past that limit, yet the open question must not be replaced by the error.
    step(50, 500);
    EXPECT_EQ(MsgBoxF::gMessageMode, MsgBoxF::question);
}

// A text that does not fit its place is reported as a flaw, which fails the test.
TEST_F(ZuvaCard, EveryLevelFitsItsPanelsInEveryLanguage) {
    const auto showAllLevels = [] {
        // The global itself is the counter, because drawing looks up the selected level there. Odd
        // levels are shown scrolled to the end and even ones from the top, so both ends of the
        // list get drawn.
        for (gSelectZuvaLevel = 1; gSelectZuvaLevel <= 100; ++gSelectZuvaLevel) {
            getZuva_RaceDetail(gZRA_ZRD_No[gSelectZuvaLevel]);
            StartZuvaRaceRun();
            Init_Mission();
            RunV.gRacUserControlHorse = nextRunnerToRide("");
            gMissionScrollPos.y = 1000 * (gSelectZuvaLevel % 2);
            step();
        }
    };
    Stamping::stamps = true;
    for (const int language : {1, 2, 3, 5}) {
        speak(language);
        enter(10);
        screenshot("screenshots/zuva_card_language_" + CStr(language));
        for (const int panel : {missionPanel, raceDetailPanel}) {
            gZuvaRaceCardScreen = panel;
            showAllLevels();
        }
        LoadingBoxF::BackScene(1);
        settle();
        showAllLevels();
    }
}

TEST(ZuvaChampionship, DrawsFromMorePlacesAsThePlayerRunsMoreRaces) {
    // Place 3 is given to runners 9 and 10, and the draw is expected to seat the player on 10.
    gZRD_ResultNo = {0, 12, 11, 10, 9, 8, 7, 6, 5, 3, 3, 2, 1};
    gUserID = 77;
    for (const auto [races, place, runner] :
         {std::array{5, 1, 12}, {6, 2, 11}, {20, 2, 11}, {21, 3, 10}, {50, 3, 10}, {51, 6, 7}}) {
        // A seed of nines draws the last place on offer, which shows how far the choice reaches:
        // only the winner after 5 races, two places from 6, three from 21 and six from 51.
        gRndSeed = std::string(100, '9');
        gZuvaChampNoofRace = races;
        Random_ZuvaChampHorseNo();
        EXPECT_EQ(gSelectZuvaChampHorseResultNo, place);
        EXPECT_EQ(gRAC_USR_ID[runner], 77);
        // The rounds follow each other without a reset, so each draw must also clear the seat of
        // the one before.
        EXPECT_EQ(std::ranges::count(RunV.gRacUserID, 77), 1);
    }
}

TEST(AbilityBars, ShowAHorsesAbilityInTenSegments) {
    // The best speeds of the field add up to 716 + 966 = 1682, which fills the bar. A horse 3
    // below that shows 8 segments at this spread.
    gRacMaxMinSpeed = 716;
    gRacMaxMaxSpeed = 966;
    gRacAddSpeedFlag = 2;
    struct Case {
        Ability ability;
        int value, segments;
    };
    // The first abilities gain a segment for every 5 points above 50, rounded down and kept within
    // 0 and 10: 54 gives 0, 55 gives 1 and 99 gives 9. Power counts 3 points a segment from 3470,
    // so 3499 is still 9.
    for (const Case& bar : {Case{kStarting, 49, 0},
                            {kStarting, 54, 0},
                            {kTurnRound, 55, 1},
                            {kControl, 99, 9},
                            {kControl, 105, 10},
                            {kPower, 3500, 10},
                            {kPower, 3499, 9},
                            {kPower, 3470, 0},
                            {kPower, 3503, 10},
                            {kSpeed, 1682, 10},
                            {kSpeed, 1679, 8}})
        EXPECT_EQ(segmentsOf(bar.ability, bar.value, "170405599"), bar.segments) << bar.value;
}

}  // namespace
