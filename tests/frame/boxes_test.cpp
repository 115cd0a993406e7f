// Pop-ups, the message box and the way from scene to scene.
#include <array>
#include <fstream>
#include <optional>

#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "net/requests.h"

using namespace std::chrono_literals;

namespace {

// Each box has one flag that shows it and one that asks it to close. The box itself reacts to the
// second while it is drawn.
bool showA, closeA, showB, closeB;
std::string drawn;
void drawA(float) {
    drawn += 'A';
    if (closeA) PubF::closeBox("A", showA, closeA);
}
void drawB(float) {
    drawn += 'B';
    if (closeB) PubF::closeBox("B", showB, closeB);
}
// An earlier row lies on top, so B hides A. The last row has no flag and is drawn on each pass,
// which leaves a dot in the result.
constexpr std::array table{PubF::PopUp{"B", &showB, drawB}, PubF::PopUp{"A", &showA, drawA},
                           PubF::PopUp{"", nullptr, [](float) { drawn += '.'; }}};

std::string pass() {
    drawn.clear();
    PubF::CheckSystemProcess();
    PubF::Draw_PublicBox();
    return drawn;
}

bool connectionFails = false;
void askAboutConnection(float) {
    // The check for an open box comes first, so that a failure is not used up while a message
    // stands. It waits until that box has closed.
    if (!MsgBoxF::gShowMsgBox && std::exchange(connectionFails, false))
        MsgBoxF::Start_MsgBox("Connect again?\r", MsgBoxF::question);
}

// The frame's own boxes, without the network.
constexpr std::array boxes{PubF::PopUp{"", &MsgBoxF::gShowInputBox, MsgBoxF::Draw_InputBox},
                           PubF::PopUp{"", &MsgBoxF::gShowMsgBox, MsgBoxF::Draw_MessageBox},
                           PubF::PopUp{"", nullptr, askAboutConnection},
                           PubF::PopUp{"", &LoadingBoxF::gShowLoadingBox, LoadingBoxF::DrawLoadingBox}};

// A scene without pictures that raises a question from Draw() or news from Idle(), once each time
// the flag is set. Its one button covers the whole screen of 960 by 640, so tapped tells whether a
// tap got past the boxes. The flags are static because the tests never hold the scene object
// itself.
struct Quiet : SceneScript {
    void Draw() override {
        if (std::exchange(asks, false)) MsgBoxF::Start_MsgBox("Reconnect?", MsgBoxF::question);
    }
    void Idle() override {
        if (std::exchange(hasNews, false)) MsgBoxF::Start_MsgBox("Betting finished", MsgBoxF::information);
    }
    void Touch(const ControlF::Press& press) override { touchButtons(press, {&everywhere}); }
    Button everywhere{{0, 0, 960, 640}, nullptr, [] { tapped = true; }, nullptr};
    static inline bool tapped = false, asks = false, hasNews = false;
};
constexpr std::array scenesOfTest{scenes::Row{"LoginScr", scenes::make<Quiet>},
                                  scenes::Row{"ZuvaMain", scenes::make<Quiet>},
                                  scenes::Row{"MainScr", scenes::make<Quiet>}};

// The game with screens that show nothing.
struct Boxes : Frame {
    Boxes() {
        open(960, 640, game::steps("LoginScr"));
        scenes::setTable(scenesOfTest);
        PubF::setPopUps(boxes);
        step(3);
    }
};

}  // namespace

TEST(PopUps, OnlyTheOneOnTopIsDrawn) {
    PubF::setPopUps(table);
    EXPECT_EQ(pass(), ".");
    PubF::openBox("A", showA, closeA);
    PubF::openBox("B", showB, closeB);
    // Opening B a second time must not count twice: closing it once, below, is enough to uncover
    // A.
    PubF::openBox("B", showB, closeB);
    EXPECT_EQ(pass(), "B.");
    closeB = true;
    EXPECT_EQ(pass(), "BA.");  // the box below it is drawn in the same pass
    EXPECT_FALSE(showB);
    EXPECT_TRUE(PubF::gSystemProcessing);
    PubF::CloseAllSystemProcess();
    EXPECT_EQ(pass(), ".");
    EXPECT_FALSE(PubF::gSystemProcessing);
    // A running request keeps the game busy even with no box open.
    NetProcessF::startRequest("R02");
    pass();
    EXPECT_TRUE(PubF::gSystemProcessing);
}

TEST_F(Boxes, AScreensMessageWaitsForAQuestionFromTheSameFrame) {
    // Both fall due together. The news must neither replace the question nor get lost, but appear
    // once the question is closed.
    Quiet::asks = Quiet::hasNews = true;
    step(3);
    EXPECT_EQ(MsgBoxF::gMessage, "Reconnect?");
    MsgBoxF::CloseMsgBox();
    step(3);
    EXPECT_EQ(MsgBoxF::gMessage, "Betting finished");
}

TEST_F(Frame, TheBackKeyIsReportedOnce) {
    std::vector<bool> asked;
    open(960, 640, [&] {
        // The first call takes the press, and the second call in the same pass finds none.
        asked.push_back(PubF::PressEscapeKey());
        asked.push_back(PubF::PressEscapeKey());
    });
    platform::setClock(platform::now() + 1s);
    const auto press = [&] {
        asked.clear();
        platform::input::pressBack();
        step();
        return asked;
    };
    EXPECT_EQ(press(), (std::vector<bool>{true, false}));
    // A press straight after the last one is ignored, but after 30 steps the key counts again.
    // Setting the clock back makes the time since the last press negative, which must not block
    // the key for an hour.
    EXPECT_EQ(press(), (std::vector<bool>{false, false}));
    step(30);
    EXPECT_EQ(press(), (std::vector<bool>{true, false}));
    platform::setClock(platform::now() - 1h);  // the end of summer time
    EXPECT_EQ(press(), (std::vector<bool>{true, false}));
}

TEST_F(Boxes, TheMessageBoxReturnsThePlayersAnswer) {
    const auto ask = [&](int mode) {
        MsgBoxF::Start_MsgBox("Sure?\r", mode);
        step(5, 100);
    };
    ask(MsgBoxF::question);
    tap(540, 510);
    EXPECT_EQ(MsgBoxF::gMessageMode, 0);
    EXPECT_EQ(MsgBoxF::gMessageResult, 1);
    ask(MsgBoxF::question);
    tap(670, 510);
    EXPECT_EQ(MsgBoxF::gMessageResult, 2);
    ask(MsgBoxF::question);
    tap(800, 60);
    EXPECT_EQ(MsgBoxF::gMessageResult, 0);
    MsgBoxF::gMessageCoin = 5;
    ask(MsgBoxF::coinOffer);
    tap(600, 510);
    // An accepted offer answers 9, not the 1 of a plain yes.
    EXPECT_EQ(MsgBoxF::gMessageResult, 9);
    EXPECT_FALSE(Quiet::tapped);

    // A box that was closed from outside shows the next message, not the old one.
    ask(MsgBoxF::information);
    PubF::CloseAllSystemProcess();
    ask(MsgBoxF::question);
    tap(540, 510);
    EXPECT_EQ(MsgBoxF::gMessageResult, 1);

    // An error that opens over a question does not answer it.
    ask(MsgBoxF::question);
    ask(MsgBoxF::error);
    // The tap where the question had its yes changes nothing. Closing the error leaves 0 as the
    // result and brings up the loading box, which the next 20 steps let run.
    tap(540, 510);
    EXPECT_TRUE(MsgBoxF::gShowMsgBox);
    tap(800, 60);
    EXPECT_EQ(MsgBoxF::gMessageResult, 0);
    EXPECT_TRUE(LoadingBoxF::gShowLoadingBox);
    step(20);

    NetProcessF::CheckStandardError("C", "");
    step(40);
    tap(540, 510);
    EXPECT_TRUE(NetProcessF::gNetProcessStart);
    EXPECT_FALSE(NetProcessF::gConnectRetry);
}

// An empty coloured field leaves two colour markers in a row. None of their digits may be drawn.
TEST_F(Boxes, ColourMarkersAreNeverSeen) {
    // Returns the picture file as bytes, so two messages are equal only if they look exactly
    // alike. The box must have come to rest before the screenshot, and the file is read at once
    // because the next call writes over it.
    const auto shown = [&](const char* message) {
        MsgBoxF::Start_MsgBox(message, MsgBoxF::information);
        step(9, 100);
        const std::string name = "screenshots/markers";
        screenshot(name);
        MsgBoxF::CloseMsgBox();
        std::ifstream file(std::string(BUILD_FOLDER) + "/" + name + ".png", std::ios::binary);
        return std::string(std::istreambuf_iterator<char>(file), {});
    };
    const std::string plain = shown("Food 5 pcs\r");
    // The literals are split because \x takes in every hex digit that follows, so "\x1f2" would be
    // a single character. In "15 pcs" the 1 belongs to the marker and the 5 is text.
    EXPECT_EQ(shown("\x1f"
                    "2\x1f"
                    "1Food \x1f"
                    "3\x1f"
                    "15 pcs\x1f"
                    "2\r"),
              plain);
    // Without this check the test would also pass if colours had no effect at all.
    EXPECT_NE(shown("\x1f"
                    "2Food 5 pcs\r"),
              plain);
}

TEST_F(Boxes, TheInputBoxSendsAMail) {
    MsgBoxF::Start_InputBox(MsgBoxF::mailToPlayer, 77, "Tommy");
    step(2);
    tap(400, 480);
    EXPECT_FALSE(NetProcessF::gNetProcessStart);  // nothing written yet
    tap(300, 300);
    platform::input::type("Hello\n");
    step(2);
    screenshot("screenshots/input_box");
    EXPECT_EQ(MsgBoxF::gInputBoxMessage.substr(0, 5), "Hello");
    EXPECT_EQ(MsgBoxF::gInputBoxMessage.find('\n'), std::string::npos);
    tap(400, 480);
    EXPECT_EQ(NetProcessF::gConnectType, "M03");
    // The box stays open while the mail is on its way. The request is then ended by hand before
    // the close mark is tried.
    EXPECT_TRUE(MsgBoxF::gShowInputBox);
    NetProcessF::gNetProcessStart = false;
    tap(745, 134);  // the lower edge of the close mark
    EXPECT_FALSE(MsgBoxF::gShowInputBox);
}

TEST_F(Boxes, ADoubleTapOnABoxDoesNotReachTheScreenBehindIt) {
    MsgBoxF::Start_MsgBox("Hello\r", MsgBoxF::information);
    step(6, 100);  // it slides in
    tap(815, 58);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    tapAtOnce(815, 58);
    EXPECT_FALSE(Quiet::tapped);
    // Only the place of the closing tap is blocked, and only for a moment: a quick tap elsewhere
    // gets through, and so does a later one at the same place.
    tapAtOnce(600, 58);
    EXPECT_TRUE(std::exchange(Quiet::tapped, false));
    tap(815, 58);
    EXPECT_TRUE(Quiet::tapped);
}

TEST_F(Boxes, WhoeverGoesOnTappingClosesMessagesButNoQuestions) {
    const auto closes = [](int mode) {
        MsgBoxF::Start_MsgBox("Hello\r", mode);
        // The limit of eight taps ends the loop for a question, which stays open however often it
        // is tapped this fast.
        for (int taps = 0; MsgBoxF::gShowMsgBox && taps < 8; ++taps) tapAtOnce(815, 58);
        return !MsgBoxF::gShowMsgBox;
    };
    EXPECT_TRUE(closes(MsgBoxF::information));
    tapAtOnce(815, 58);
    EXPECT_FALSE(Quiet::tapped);
    EXPECT_FALSE(closes(MsgBoxF::question));
}

TEST_F(Boxes, ScenesRememberTheWayBack) {
    using LoadingBoxF::gLoadingSceneArr;
    EXPECT_EQ(scenes::current(), "LoginScr");

    LoadingBoxF::GoScene("ZuvaMain");
    EXPECT_EQ(gLoadingSceneArr, (std::vector<std::string>{"LoginScr", "ZuvaMain"}));
    // Thirteen passes still run the old scene, the next one turns to loading, and the 15th shows
    // the new scene.
    step(13, 16);
    EXPECT_EQ(scenes::state(), scenes::State::running);
    step(1, 16);
    EXPECT_EQ(scenes::state(), scenes::State::loading);  // on the 14th pass
    step(1, 16);
    EXPECT_EQ(scenes::current(), "ZuvaMain");
    EXPECT_FALSE(LoadingBoxF::gShowLoadingBox);

    LoadingBoxF::GoScene("MainScr");
    step(20);
    EXPECT_EQ(LoadingBoxF::getLastScene(), "ZuvaMain");

    // If a scene does not exist, the player stays where he is.
    LoadingBoxF::GoScene("Moon");
    step(20);
    EXPECT_FALSE(LoadingBoxF::gShowLoadingBox);
    EXPECT_EQ(scenes::current(), "MainScr");
    EXPECT_EQ(gLoadingSceneArr.size(), 3u);

    PubF::gUserID = 5;
    // Going back one scene keeps the user. Going back two from there empties the list, ends at the
    // login and sets the user to 0.
    LoadingBoxF::BackScene(1);
    step(20);
    EXPECT_EQ(scenes::current(), "ZuvaMain");
    EXPECT_EQ(PubF::gUserID, 5);
    LoadingBoxF::BackScene(2);
    step(20);
    EXPECT_EQ(scenes::current(), "LoginScr");
    EXPECT_TRUE(gLoadingSceneArr.empty());
    EXPECT_EQ(PubF::gUserID, 0);
}

TEST_F(Boxes, AcceptingADiamondOfferCountsAsYes) {
    MsgBoxF::Question question;
    bool taken = false;
    // The yes to an offer is not the 1 of a plain question in gMessageResult, yet the callback
    // must hear true.
    question.ask(
        "Buy?\r", [&](bool yes) { taken = yes; }, MsgBoxF::coinOffer);
    step(40);
    tap(600, 510);
    EXPECT_TRUE(taken);
}

TEST_F(Boxes, AnAnswerCountsForItsOwnQuestionAlsoWhenAnotherFollowsAtOnce) {
    MsgBoxF::Question question;
    for (const bool stays : {true, false}) {
        std::optional<bool> leaves;
        question.ask("Leave?\r", [&](bool yes) { leaves = yes; });
        step(40);
        // The connection question opens once the first box has closed, and it gets the opposite
        // answer. If that answer reached the wrong callback, leaves would flip. As an optional,
        // leaves also fails the check when no answer came.
        connectionFails = true;
        stays ? tap(669, 500) : tap(539, 500);
        step(40);
        stays ? tap(539, 500) : tap(669, 500);
        EXPECT_EQ(leaves, !stays);
    }
}

TEST_F(Boxes, AYesAnswersOnlyTheQuestionOnTheScreen) {
    MsgBoxF::Question leave, connect;
    std::string heard;
    // Both are asked at once, but the second waits its turn. The yes reaches leave alone, and
    // connect hears only the later no.
    leave.ask("Leave?\r", [&](bool yes) { heard += yes ? "leaves" : "stays"; });
    connect.ask("Connect again?\r", [&](bool yes) { heard += yes ? ", connects" : ", gives up"; });
    step(40);
    tap(539, 500);
    EXPECT_EQ(heard, "leaves");
    step(40);
    EXPECT_EQ(MsgBoxF::gMessage, "Connect again?\r");
    tap(669, 500);
    EXPECT_EQ(heard, "leaves, gives up");
}

TEST_F(Boxes, ImportantMessagesWaitUntilTheRaceIsOver) {
    // Static, because raceOnScreen keeps the lambda beyond the end of this test.
    static bool races = false;
    NetProcessF::raceOnScreen = [] { return races; };
    // Closes the box on show and returns the message that follows within three steps, or an empty
    // text.
    const auto next = [&] {
        MsgBoxF::CloseMsgBox();
        step(3);
        return MsgBoxF::gShowMsgBox ? MsgBoxF::gMessage : "";
    };
    MsgBoxF::Question leave;
    std::optional<bool> leaves;
    MsgBoxF::tellAgainAfterRace("Bets are off\r");
    leave.ask("Leave?\r", [&](bool yes) { leaves = yes; });
    MsgBoxF::tellInTurn("No odds\r");

    races = true;
    // The open question is answered with no. "Bets are off" comes back after the race, followed by
    // the message told during it, while "No odds", which was waiting before the race, is dropped.
    MsgBoxF::makeWayForRace();
    MsgBoxF::tellInTurn("The server is closed\r");
    EXPECT_EQ(next(), "");
    EXPECT_EQ(leaves, false);
    races = false;
    step(3);
    EXPECT_EQ(MsgBoxF::gMessage, "Bets are off\r");
    EXPECT_EQ(next(), "The server is closed\r");
    EXPECT_EQ(next(), "");
}
