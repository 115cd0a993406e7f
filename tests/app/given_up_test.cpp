// Every request of the game on a bad connection: which ones are sent again, and what happens when the player gives up.
#include <cstdio>
#include <deque>
#include <stdexcept>

#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/popups.h"
#include "frame/tell.h"
#include "net/connection.h"
#include "net/replies.h"
#include "platform/log.h"
#include "practice/examples.h"
#include "race/scene/race_scene.h"
#include "world/account.h"
#include "world/tutorial.h"

namespace {

using namespace NetProcessF;
using PubF::fieldList;

// Runs the game's requests over a scripted connection and compares retries, questions and the way
// to the title with the lists of codes here. A test puts the fate of each try into fates; each
// FatedConnection takes the next one and notes the number sent in numbersSent. ask starts a
// request and steps frames until nothing covers the screen, answer replies to the box, and
// logInAgain clears the state for the next case. ofBelongings names the requests that must lead to
// the title when their outcome stays in doubt.
const std::string ofBelongings =
    "U04 U05 U06 U07 U08 U10 U11 Q01 G02 F05 H02 H03 H05 H07 I01 I02 B02 B03 B04 B08 B09 B13 B14 B15 C02 C04 "
    "R01 R07 R08 R11 K02 N02 N03 N05 N06 N07 N10 N11 N12 N13 N14 N15 N17 N19 N21 "
    "Y02 Y03 Y04 Y05 Y06 Y07 Y11 Y12 Y13 Y16";
// Both are in ofBelongings too, but they are expected to be sent once, while the others there get
// three tries.
const std::string withoutANumber = "C02 N14";
// For these alone may sendOnceMore return true after the player has given up. They are in
// ofBelongings as well.
const std::string resultsOfRides = "Y03 Y12";
// These get three tries, too, but giving them up does not lead to the title, as none of them is in
// ofBelongings.
const std::string alsoSentAgain = "L01 U03 U12 U13 U14 R04 R05 E01 E02 F03 F06 F08 F09 Y14";

bool among(const std::string& codes, const std::string& code) {
    // The added space lets the last code of a list match and stops a match in the middle of a
    // code: "Y16 " is found in ofBelongings, "Y1 " is not.
    return (codes + ' ').find(code + ' ') != std::string::npos;
}

// What happens to each try of a request, in order. The last entry counts for all further tries, too. Any text other
// than these two is the server's reply.
const std::string noConnection = "no connection", silence = "silence";
std::deque<std::string> fates;
// The value of gTranNo at each send. Equal numbers in a row are tries of one and the same request.
std::vector<int> numbersSent;

struct FatedConnection : net::Connection {
    FatedConnection() {
        // The member fate has copied the front before this body runs, so the pop prepares the next
        // try and not this one. The last entry is never popped, and so it serves all later
        // connections.
        if (fates.size() > 1) fates.pop_front();
    }
    // A connection without a fate of failure stays open until something is sent and has then
    // ended, so its reply can be taken at once.
    State state() const override { return fate == noConnection ? failed : sent ? ended : open; }
    void send(std::string) override {
        sent = true;
        numbersSent.push_back(gTranNo);
    }
    // The reply begins with the code of the request under way, so one fate fits any request.
    // Silence gives an ended connection without a single byte.
    std::string take() override { return fate == silence ? "" : fieldList(gConnectType) + "N " + fate + PubF::gInd; }
    void sendDatagram(std::string, int, std::string) override {}
    void close() override {}

    const std::string fate = fates.front();
    bool sent = false;
};

class GivenUp : public Frame {
  protected:
    GivenUp() {
        stderr = std::fopen("/dev/null", "w");  // silences the log
        open(960, 640, game::steps("MainScr"));
        // All four names lead to the same Elsewhere scene, so a test can move between them without
        // the real screens.
        static constexpr std::array table{scenes::Row{"LoginScr", scenes::make<Elsewhere>},
                                          scenes::Row{"MainScr", scenes::make<Elsewhere>},
                                          scenes::Row{MainF::kShaTinScene, scenes::make<Elsewhere>},
                                          scenes::Row{"RaceResult", scenes::make<Elsewhere>}};
        scenes::setTable(table);
        // Each try makes a new FatedConnection, and its constructor is what moves fates forward.
        net::shortcut = [](int) -> std::shared_ptr<net::Connection> { return std::make_shared<FatedConnection>(); };
        goTo("MainScr");
    }

    static void settle() {
        // Steps at least one frame before it looks, so that a request or a change of scene that
        // has just begun can cover the screen first.
        do step(1, 250);
        while (requestCoversScreen() || LoadingBoxF::gShowLoadingBox);
    }
    static void goTo(const std::string& scene) {
        LoadingBoxF::GoScene(scene);
        settle();
    }
    // tries must not be empty, because each connection reads the front of fates. Both lists are
    // set before the request starts, since its first connection uses them.
    static void ask(const std::string& code, const std::deque<std::string>& tries) {
        fates = tries;
        numbersSent.clear();
        startRequest(code);
        settle();
    }
    static void answer(bool yes) {
        // The choice is stored before the box closes, so that whatever reacts to the closing finds
        // it: 1 for yes, 2 for no.
        MsgBoxF::gMessageResult = yes ? 1 : 2;
        MsgBoxF::CloseMsgBox();
        settle();
    }
    static bool leadsToTitle() {
        // Compares the mode and the text, not gShowMsgBox. A test that needs the box to be open or
        // closed has to check that as well.
        return MsgBoxF::gMessageMode == MsgBoxF::error && MsgBoxF::gMessage == TxtF::getMsg("Sys_GivenUp");
    }
    // Unlike answer, this closes the message with a tap on the screen, after a few frames in which
    // it can appear.
    static void closeMessage() {
        step(3, 250);
        tap(815, 58);
        settle();
    }
    // The way through scene 0 matters: it drops the doubt about an earlier request, which would
    // otherwise bring its message in the next case.
    static void logInAgain() {
        LoadingBoxF::BackScene(0);
        settle();
        PubF::CloseAllSystemProcess();
        goTo("MainScr");
    }
};

TEST_F(GivenUp, ARequestLeadsToTheTitleWhenBelongingsMayHaveChanged) {
    const struct {
        const char* name;
        std::deque<std::string> tries;
        // True if a try was sent, its reply was lost, and no later reply settled the matter. An
        // "E" reply on the second try settles it; "CN" does not, so the first, silent try remains
        // in doubt.
        bool inDoubt;
    } stories[] = {
        {"every reply is lost", {silence}, true},
        {"no try connects", {noConnection}, false},
        {"only the first try connects", {silence, noConnection}, true},
        {"only the second try connects", {noConnection, silence, noConnection}, true},
        {"the second try meets an error", {silence, fieldList("CN")}, true},
        {"the only try meets an error", {fieldList("CN")}, false},
        {"the second try is refused", {silence, fieldList("E", 99)}, false},
    };
    // Goes through the game's own table, so a new request is tested too. If its loss leads to the
    // title, it must be added to ofBelongings.
    for (const std::string_view wireCode : wireCodes()) {
        const std::string code(requestSentAs(wireCode)->code);
        for (const auto& [name, tries, inDoubt] : stories) {
            ask(code, tries);
            // The player first agrees to try again, which uses up further fates, and then says no
            // to whatever is still asked.
            if (gConnectRetry) answer(true);
            if (MsgBoxF::gShowMsgBox) answer(false);
            // A true result means that the request is on its way again. The title has to wait
            // until this last try has failed, too.
            if (sendOnceMore()) {
                EXPECT_TRUE(among(resultsOfRides, code)) << code;
                EXPECT_FALSE(leadsToTitle()) << code << ": " << name;
                settle();
                if (MsgBoxF::gShowMsgBox) answer(false);
            }
            EXPECT_EQ(leadsToTitle(), inDoubt && among(ofBelongings, code)) << code << ": " << name;
            if (MsgBoxF::gShowMsgBox) logInAgain();
        }
    }
}

TEST_F(GivenUp, RequestsWereTriedOnceOrThreeTimesWithOneNumber) {
    for (const std::string_view wireCode : wireCodes()) {
        const std::string code(requestSentAs(wireCode)->code);
        // U04, for example, is expected three times, as is L01 from the second list, but C02 and
        // N14 just once.
        const bool again = (among(ofBelongings, code) && !among(withoutANumber, code)) || among(alsoSentAgain, code);
        // Read before the request starts, because the number changes once the request is over. All
        // tries must carry this one.
        const int number = gTranNo;
        ask(code, {silence});
        EXPECT_EQ(numbersSent, std::vector<int>(again ? 3 : 1, number)) << code;
        answer(false);
        logInAgain();
    }
}

TEST_F(GivenUp, ThePlayerReachesTheTitleEvenIfAnotherMessageInterrupts) {
    const std::pair<const char*, void (*)()> intruders[] = {
        {"a message over it", [] { MsgBoxF::tell("Gift_Get"); }},
        {"a message in its place", [] { MsgBoxF::CloseMsgBox(), MsgBoxF::tell("Gift_Get"); }},
        {"a request that is answered", [] { ask("R06", {fieldList("")}); }},
        {"a request that fails", [] { ask("R06", {silence}); }},
    };
    for (const auto& [name, intrude] : intruders) {
        // The intruder comes either while the question is still open or after the player has said
        // no to it.
        for (const bool atTheQuestion : {true, false}) {
            SCOPED_TRACE(std::string(name) + (atTheQuestion ? ", at the question" : ", at the message"));
            ask("U06", {silence});
            const int number = gTranNo;
            if (!atTheQuestion) answer(false);
            intrude();
            while (MsgBoxF::gShowMsgBox && !leadsToTitle()) closeMessage();
            // The request that was given up must not leave its number to the next one.
            EXPECT_NE(gTranNo, number);
            ASSERT_TRUE(leadsToTitle());
            closeMessage();
            EXPECT_EQ(scenes::current(), "LoginScr");
            EXPECT_FALSE(MsgBoxF::gShowMsgBox);
            goTo("MainScr");
        }
    }
}

TEST_F(GivenUp, NoMessageComesWhenThePlayerIsAtTheTitleAlready) {
    // The "S" reply to the second try leads to the title by a message of its own, so no other
    // message about the lost first reply may follow it there.
    ask("U06", {silence, fieldList("S")});
    closeMessage();
    EXPECT_EQ(scenes::current(), "LoginScr");
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);

    goTo("MainScr");
    // The doubt about U06 ends with the new login. R06 is not in ofBelongings, so giving it up
    // must not bring the old message back.
    ask("U06", {silence});
    logInAgain();
    ask("R06", {silence});
    answer(false);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
}

TEST_F(GivenUp, ARidesResultIsSentOnceMoreWhenItsScreenIsLeft) {
    for (const std::string code : {"Y03", "Y12"}) {
        const int number = gTranNo;
        ask(code, {silence});
        answer(false);
        // Set directly and not through ask, which would clear numbersSent: the count below
        // includes the three tries already made.
        fates = {fieldList("E", 99)};
        ASSERT_TRUE(sendOnceMore());
        settle();
        EXPECT_EQ(numbersSent, std::vector<int>(4, number)) << "or the server counts it twice";
        // The extra try is granted once. Its refusal is a clear answer, so no message about the
        // title follows.
        EXPECT_FALSE(sendOnceMore() || leadsToTitle());
    }
}

TEST_F(GivenUp, TheMessageWaitsForTheEndOfARaceOrTheTutorial) {
    // If the player gives up before the start, the message waits even past the result screen. If
    // not, the question itself waits and opens on the result screen.
    for (const bool beforeTheStart : {true, false}) {
        ask("R11", {silence});
        if (beforeTheStart) answer(false);
        MainF::goToRace();
        step(500, 250);
        EXPECT_FALSE(MsgBoxF::gShowMsgBox);
        goTo("RaceResult");
        EXPECT_EQ(MsgBoxF::gShowMsgBox, !beforeTheStart);
        if (!beforeTheStart) answer(false);
        EXPECT_FALSE(MsgBoxF::gShowMsgBox);
        LoadingBoxF::BackScene(2);
        settle();
        EXPECT_TRUE(leadsToTitle());
        logInAgain();
    }
    PubF::gNewUser = PubF::lesson::firstGallop;
    ask("H02", {silence});
    answer(false);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    PubF::gNewUser = 0;
    // One more frame is enough once the lesson is over; until then, the message was held back.
    settle();
    EXPECT_TRUE(leadsToTitle());
}

// A box would cover the rider's buttons and take his keys. So the outcome of a request is told after the race.
TEST_F(GivenUp, ARequestOpensNoBoxDuringARace) {
    const struct {
        const char* code;
        std::deque<std::string> tries;
        std::string afterwards;
    } stories[] = {
        {"E03", {silence}, ""},  // the race is over, so nobody needs its odds any more
        {"R11", {noConnection}, "Sys_DataTransferError"},
        {"E01", {silence, silence, fieldList("E", 2)}, "Bet_StopCancelTempBet"},
        {"E01", {fieldList("", 9, "", "", "", "", "")}, "Bet_Success"},
        {"R11", {fieldList("D")}, "User_AccountLoginOtherDevice"},
    };
    for (const auto& [code, tries, afterwards] : stories) {
        // ask would wait for the outcome before the race begins. Here the request has to be still
        // under way when the race starts.
        fates = tries;
        startRequest(code);
        MainF::goToRace();
        settle();
        for (int frame = 0; frame < 500; ++frame) {
            step(1, 250);
            // Looks after each frame, so that a box that opens only briefly is noticed, too.
            ASSERT_FALSE(PubF::gSystemProcessing || MsgBoxF::gShowMsgBox) << code << " in frame " << frame;
        }
        goTo("RaceResult");
        EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg(afterwards)) << code;
        EXPECT_EQ(MsgBoxF::gShowMsgBox, !afterwards.empty()) << code;
        logInAgain();
    }
}

TEST_F(GivenUp, ARequestFromARaceDoesNotBlockTheNextScreensRequest) {
    platform::onFlaw = [](std::string_view what) { ADD_FAILURE() << what; };
    goTo(MainF::kShaTinScene);
    // Three lost tries for R11, then an empty success for R06.
    fates = {silence, silence, silence, fieldList("")};
    const int number = gTranNo;
    numbersSent.clear();
    startRequest("R11");
    step(10);
    LoadingBoxF::BackScene(1);
    step(20);
    startRequest("R06");
    settle();
    ASSERT_TRUE(gConnectRetry);
    answer(false);
    EXPECT_EQ(gConnectType, "R06");
    // Three tries of R11 with its own number, and a single one of R06 with another.
    EXPECT_EQ(numbersSent.size(), 4u);
    EXPECT_EQ(std::ranges::count(numbersSent, number), 3);
}

TEST_F(GivenUp, AFailedRanchListLeadsToTheTitleWhenHorsesWereLost) {
    // C02 is sent only once by itself, so the second try needs the player's yes. It gets its
    // reply; then the game asks for the list with C01, which finds no connection.
    ask("C02", {silence, fieldList("", 2, 0), noConnection});
    answer(true);
    EXPECT_EQ(gConnectType, "C01");
    answer(false);
    EXPECT_TRUE(leadsToTitle());
}

TEST_F(GivenUp, AnUnreadableReplyLeadsToTheTitle) {
    // Replaces the handler in the game's own table, so the reply arrives whole but its handling
    // throws, like a read beyond the last field.
    const_cast<Request*>(requestSentAs("N11"))->done = [](const Reply&) { throw std::out_of_range("field"); };
    ask("N11", {fieldList("")});
    EXPECT_TRUE(leadsToTitle());
}

// Cuts each reply short at each of its first 20 fields. The game must treat it as lost, or change nothing, or end up
// with the same belongings as after the whole reply.
TEST_F(GivenUp, AReplyThatEndsEarlyWipesNoBelongings) {
    using namespace PubF;
    const auto after = [](const Request& request, const std::string& data) {
        const auto all =
            std::tie(gCredits, gCoin, gUserFood1, gUserFood15, gUserFood16, gUserFood17, gUserFood18, gUserItem[1],
                     gUserItem[2], gUserItem[3], gUserItem[4], gUserJockeyCoupon, gSpecialPoint, gActionCount,
                     gActionRacNo, gUserZuvaLevel, gHorse, gRanchHorse, gBornHorse, gGRPID);
        // Each value starts as 7, so one that a short reply sets to 0 shows up in the returned
        // text.
        std::apply([](auto&... value) { ((value = 7), ...); }, all);
        gHeartDate = "7";
        // Both are cleared first, so that a "lost" below comes from this reply and not from the
        // one before.
        gConnectRetry = false;
        gTranRetry = 0;
        request.write();
        receive(std::string(request.code), data);
        return gTranRetry > 0 || gConnectRetry
                   ? "lost"
                   : std::apply([](auto&... value) { return fieldList(value..., gHeartDate); }, all);
    };
    for (const std::string_view wireCode : wireCodes()) {
        const Request& request = *requestSentAs(wireCode);
        if (request.code == "U01" || request.code.starts_with("D")) continue;  // the login, and the rankings
        const Fields whole = practice::exampleAnswer(*practice::rowOf(wireCode));
        // The entry at index n holds whole[0] and the n fields after it; the last entry is the
        // whole reply. For fields a, b and c these are a, ab and abc.
        std::vector<std::string> beginnings{fieldList(whole[0])};
        for (std::size_t field = 1; field < whole.size(); ++field)
            beginnings.push_back(beginnings.back() + fieldList(whole[field]));
        const std::string expected = after(request, beginnings.back());
        // A reply with an unknown status shows what the values look like when the game applies
        // nothing.
        const std::string untouched = after(request, fieldList("unknown error"));
        EXPECT_NE(expected, "lost") << request.code;
        for (std::size_t fields = 0; fields < std::min<std::size_t>(beginnings.size(), 20); ++fields) {
            const std::string got = after(request, beginnings[fields]);
            EXPECT_TRUE(got == "lost" || got == expected || got == untouched)
                << request.code << " with " << fields << " fields";
        }
    }
}

}  // namespace
