// Requests as a screen makes them: against the practice server, and with replies written by hand.
#include "net/requests.h"

#include <gtest/gtest.h>

#include <chrono>
#include <stdexcept>
#include <thread>

#include "frame/build_config.h"
#include "frame/constants.h"
#include "frame/dates.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/random.h"
#include "frame/scramble.h"
#include "frame/session.h"
#include "net/transport.h"
#include "platform/log.h"
#include "running_server.h"
#include "text/catalogue.h"

namespace {

using namespace NetProcessF;

std::vector<Reply> replies;
std::vector<int> numbers;  // of the requests that were sent

// Called for each sending, repeats included, so the length of numbers tells how often L01 went
// out, and its entries under which numbers.
std::string askForServer() {
    numbers.push_back(gTranNo);
    return PubF::fieldList("ab", PubF::gVersion, PubF::gLang, PubF::gDeviceType, "cd");
}
void keep(const Reply& reply) {
    replies.push_back(reply);
}

std::size_t chainOf = 0;
// With chainOf at 3 the first and the second reply each ask for L01 again and the third ends the
// chain; at 0 there is no chain.
void keepAndChain(const Reply& reply) {
    keep(reply);
    if (replies.size() < chainOf) chainRequest("L01");
}

class Requests : public testing::Test {
  protected:
    Requests() {
        TxtF::Init_Language();
        addRequests({{.code = "L01", .write = askForServer, .done = keepAndChain, .fewestFields = 2}});
        getNewTranNo();
    }

    void serve(const std::string& fault = {}) {
        practice::Options options;
        if (!fault.empty()) {
            ASSERT_TRUE(practice::readFault(fault, options.faults.emplace_back()));
        }
        server = std::make_unique<practice::RunningServer>(options);
        ASSERT_NE(server->portBase(), 0);
        LangF::gSysIPAddress = "127.0.0.1";
        LangF::gDefaultStartPort = server->portBase();
        LangF::gDefaultEndPort = server->portBase() + 9;
    }

    static void run(const std::string& code, float frame = 10) {
        startRequest(code);
        finish(frame);
    }
    static void finish(float frame = 10) {
        // Each round passes frame as game time but sleeps only one millisecond, so a larger value
        // makes long waits in the game pass sooner. After 5000 rounds the test gives up instead of
        // hanging.
        for (int frames = 0; gNetProcessStart && frames < 5000; ++frames) {
            NetProcess(frame);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        ASSERT_FALSE(gNetProcessStart);
    }
    static void answerBox(int result) {
        // The answer, the closing and one more drawing of the box belong together: code that waits
        // for the answer, such as the retry of a request, has acted on it when this returns.
        MsgBoxF::gMessageResult = result;
        MsgBoxF::CloseMsgBox();
        MsgBoxF::Draw_MessageBox(0);
    }

    std::unique_ptr<practice::RunningServer> server;
};

TEST_F(Requests, BringTheAnswerToTheirParser) {
    serve();
    const int number = gTranNo;
    run("L01");
    ASSERT_EQ(replies.size(), 1u);
    EXPECT_EQ(PubF::ArrayStr(replies[0].fields, 0), "127.0.0.1");
    EXPECT_EQ(PubF::ArrayInt(replies[0].fields, 1), server->portBase() + 10);
    EXPECT_NE(gTranNo, number);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
}

TEST_F(Requests, AreSentAgainTwiceWithTheSameNumber) {
    for (const std::string fault : {"drop", "silent", "cut", "garbage", "wrong-key", "old-time"}) {
        SCOPED_TRACE(fault);
        replies.clear();
        numbers.clear();
        gServerDiffSec = 0;
        serve(fault + ":L01:2");
        // The server spoils the first two sendings and answers the third. A silent server is
        // noticed only by waiting, so its frames count ten times as long.
        run("L01", fault == "silent" ? 100 : 10);
        EXPECT_EQ(replies.size(), 1u);
        ASSERT_EQ(numbers.size(), 3u);
        EXPECT_EQ(numbers[0], numbers[1]);
        EXPECT_EQ(numbers[0], numbers[2]);
        EXPECT_NE(numbers[0], gTranNo);
        EXPECT_FALSE(MsgBoxF::gShowMsgBox);
        EXPECT_LE(std::abs(gServerDiffSec), 1);
    }
}

TEST_F(Requests, KeepTheirNumberUntilThePlayerGivesUp) {
    serve("drop:L01:5");
    run("L01");
    EXPECT_EQ(numbers.size(), 3u);
    EXPECT_TRUE(gConnectRetry);
    EXPECT_EQ(MsgBoxF::gMessageMode, MsgBoxF::question);
    ConnectionRetry();  // the box is still open
    EXPECT_FALSE(gNetProcessStart);

    answerBox(1);
    ASSERT_TRUE(gNetProcessStart);
    finish();
    EXPECT_EQ(replies.size(), 1u);
    // Three sendings came before the question and three after it: the server drops five and
    // answers the sixth. All carry one number, by which a repeat can be told from a new request.
    EXPECT_EQ(numbers, std::vector<int>(6, numbers[0]));
    EXPECT_NE(gTranNo, numbers[0]);

    server.reset();  // without a server the player is asked at once, and nothing is sent again
    const int number = gTranNo;
    run("L01");
    EXPECT_EQ(numbers.size(), 7u);
    EXPECT_TRUE(gConnectRetry);
    EXPECT_EQ(gTranNo, number);
    answerBox(2);
    EXPECT_FALSE(gNetProcessStart);
    EXPECT_NE(gTranNo, number);
}

TEST_F(Requests, ShowTheConnectingBoxOnlyWhenTheyTakeLong) {
    const auto exchange = [this](int delay, float frame, int frames) {
        // The value 300 is the sign that the box was shown, so the delays tried are others. At 25
        // per frame, 10 frames reach 250 and stay under 299, 40 frames pass it with 1000, and 60
        // frames reach 1500 of 2000.
        gNetDispalyBoxTime = delay;
        serve("silent");
        startRequest("L01");
        for (int i = 0; i < frames; ++i) NetProcess(frame);
        gNetProcessStart = false;
        NetProcess(frame);
        return gNetDispalyBoxTime;  // 300 once the box was shown
    };
    EXPECT_EQ(exchange(299, 25, 10), 299);
    EXPECT_EQ(exchange(299, 25, 40), 300);
    EXPECT_EQ(exchange(2000, 25, 60), 2000);
    EXPECT_TRUE(replies.empty());
}

TEST_F(Requests, WithoutABuilderEndAfterTwoFrames) {
    // Left over from another request. None of the three codes may take it for its own reply, which
    // would show as a message box because the code in it is wrong.
    NetF::gNetReceiveStr = "L01\x1fN \x1f\x04";
    gServerDiffSec = 77;
    for (const char* code : {"W01", "B11", "R02"}) {
        startRequest(code);
        NetProcess(10);
        EXPECT_TRUE(gNetProcessStart);
        NetProcess(10);
        EXPECT_FALSE(gNetProcessStart);
    }
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    EXPECT_EQ(gServerDiffSec, 77);
}

TEST_F(Requests, StoppedByALogoutLeaveNothingBehind) {
    serve("silent:L01");
    startRequest("L01");
    for (int frame = 0; frame < 5000 && NetF::gNetStatus != NetF::receiving; ++frame) {
        NetProcess(1);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    ASSERT_EQ(NetF::gNetStatus, NetF::receiving);
    gNetProcessStart = false;
    NetProcess(10);
    EXPECT_EQ(NetF::gNetStatus, NetF::idle);
    numbers.clear();
    serve();  // a server that answers
    run("L01");
    EXPECT_EQ(replies.size(), 1u);
    EXPECT_EQ(numbers.size(), 1u);
}

TEST_F(Requests, OfAChainHaveDifferentNumbers) {
    serve();
    chainOf = 3;
    run("L01");
    ASSERT_EQ(numbers.size(), 3u);
    EXPECT_NE(numbers[0], numbers[1]);
    EXPECT_NE(numbers[1], numbers[2]);
}

TEST_F(Requests, TellTheirCallerAboutTheLastAnswerOfTheirChain) {
    static std::vector<bool> told;
    const Then tell = [](bool done) { told.push_back(done); };
    serve("drop:L01:4");
    chainOf = 2;
    startRequest("L01", tell);
    finish();
    // The server drops four sendings: three lead to the question, the fourth follows the answer,
    // and the fifth gets through. The caller is not told while the question is open, and only once
    // for both replies of the chain.
    ASSERT_TRUE(gConnectRetry);
    EXPECT_TRUE(told.empty());
    answerBox(1);
    finish();
    EXPECT_EQ(replies.size(), 2u);
    EXPECT_EQ(told, std::vector{true});

    startRequest("L01", tell);
    NetF::gNetReceiveStr = PubF::fieldList("L01") + "N " + PubF::fieldList("E", 3) + PubF::gInd;
    ReceiveProcess(NetF::none);
    EXPECT_EQ(told, (std::vector{true, false}));
}

TEST_F(Requests, AddedTwiceOrStartedWhileAnotherRunsAreLoggedAsFlaws) {
    static int flaws = 0;
    platform::onFlaw = [](std::string_view) { ++flaws; };
    serve();
    addRequests({{.code = "L01"}});
    EXPECT_EQ(flaws, 1);
    startRequest("L01");
    startRequest("U09");
    EXPECT_EQ(flaws, 2);
    finish();
    EXPECT_EQ(replies.size(), 1u);
}

TEST_F(Requests, InPassingGiveWayToThePlayersRequestsAndOpenMessages) {
    const auto wait = [] {
        for (int frames = 0; frames < 100; ++frames) {
            NetProcess(10);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
    };
    serve("silent:L01:1");
    askInPassing("L01");
    askInPassing("L01");
    wait();
    EXPECT_FALSE(requestCoversScreen());
    // L01 is already under way in passing, asked for twice. With this start it becomes a request
    // that covers the screen, and all three together bring one reply.
    startRequest("L01");
    EXPECT_TRUE(requestCoversScreen()) << "somebody waits for this one";
    finish();
    EXPECT_EQ(replies.size(), 1u);

    server.reset();
    MsgBoxF::Start_MsgBox("Leave the race?", MsgBoxF::question);
    // While this is true the screen still has to read the player's answer. The failure of the
    // request in passing must wait for that, or its message would take the place of the question.
    PubF::gSystemProcessing = true;
    askInPassing("L01");
    wait();
    EXPECT_EQ(MsgBoxF::gMessage, "Leave the race?");
    answerBox(MsgBoxF::answeredNo);
    wait();
    EXPECT_FALSE(MsgBoxF::gShowMsgBox) << "the screen has not read the answer yet";
    PubF::gSystemProcessing = false;
    finish();
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Sys_DataTransferError"));
}

TEST_F(Requests, TakeTheNextNumberWhenTheSeedAlwaysDrawsTheSame) {
    // Every draw from this seed is 0.999, so a fresh draw would give the same number again. The
    // next number is taken instead, and after 998 it starts over: 998 % 998 + 1 is 1.
    PubF::gRndSeed = std::string(200, '9');
    getNewTranNo();
    const int number = gTranNo;
    getNewTranNo();
    EXPECT_EQ(gTranNo, number % 998 + 1);
}

// ---- Replies written by hand

std::string afterSeconds(int seconds) {
    return PubF::DateToStr(platform::now() + std::chrono::seconds(seconds));
}

// What the parser of R02 gets: the error field, or "done".
std::string outcome(const std::string& message, int error = NetF::none) {
    static std::string seen;
    addRequests({{.code = "R02",
                  .done = [](const Reply&) { seen = "done"; },
                  .refused = [](const Reply& reply) { seen = "E" + reply.text; },
                  .failed = [](const Reply& reply) { seen = reply.error; },
                  .fewestFields = 1,
                  .neverZero = {1},
                  .neverEmpty = {0}}});
    seen = "nothing";
    gConnectType = "R02";
    gConnectCheckKey = "KeyKey";
    NetF::gNetReceiveStr = message;
    ReceiveProcess(error);
    EXPECT_TRUE(gConnectCheckKey.empty());
    return seen;
}
std::string scrambledReply(const std::string& code, const std::string& key, int validFor, int serverAhead) {
    // The scrambled part starts with the check key, the end of validity and the server's time; the
    // error field, empty here, and the data come after them.
    return code + "\x1f" +
           PubF::EncodeStr(PubF::fieldList(key, afterSeconds(validFor), afterSeconds(serverAhead), "", "5", "7")) +
           "\x04";
}

template <class... Values>
std::string plainReply(const std::string& code, const Values&... data) {
    return code + "\x1fN " + PubF::fieldList(data...) + "\x04";
}

TEST_F(Requests, AcceptOnlyTheirOwnReply) {
    platform::setClock(PubF::StrToDate("2026/05/01 14:05:10"));
    // A reply is valid up to and including its last moment: 0 seconds pass here, and -1 is refused
    // below.
    EXPECT_EQ(outcome(scrambledReply("R02C", "KeyKey", 0, 3600)), "done");
    EXPECT_EQ(gServerDiffSec, 3600);
    EXPECT_EQ(outcome(scrambledReply("R01", "KeyKey", 60, -60)), "C");
    // The reply was refused for its code, yet its server time was taken over. The 5 further down
    // also comes from refused replies.
    EXPECT_EQ(gServerDiffSec, -60);
    EXPECT_EQ(outcome(scrambledReply("R02", "Other", 60, 5)), "C");
    EXPECT_EQ(outcome(scrambledReply("R02", "KeyKey", -1, 5)), "C");
    EXPECT_EQ(outcome("R02\x1fM 12345678\x04"), "C");
    EXPECT_EQ(outcome("R02\x1fM 12345678"), "C");
    EXPECT_EQ(outcome(""), "C");
    EXPECT_EQ(gServerDiffSec, 5) << "a damaged reply has no server time";

    const std::string good = scrambledReply("R02", "KeyKey", 60, 0);
    // A connection error wins over the text, even over a good reply. Of these three only
    // notConnected gives CB, the error that offers a retry.
    EXPECT_EQ(outcome(good, NetF::notConnected), "CB");
    EXPECT_EQ(outcome(good, NetF::notSent), "C");
    EXPECT_EQ(outcome(good, NetF::noReply), "C");

    gServerDiffSec = 9;
    EXPECT_EQ(outcome(plainReply("R02", "", "name", 7)), "done");
    EXPECT_EQ(outcome(plainReply("R02", "E", 3)), "E3\x1f");
    EXPECT_EQ(outcome(plainReply("R01", "", "name", 7)), "C");
    EXPECT_EQ(gServerDiffSec, 9);
}

// The server would take the second bet for a repeat of the first, and say "accepted" without placing it.
TEST_F(Requests, NeverReuseANumberThatTheServerMayRemember) {
    const auto answered = [](const std::string& code, int error = NetF::none) {
        const int number = gTranNo;
        gConnectType = code;
        NetF::gNetReceiveStr = plainReply(code, "");
        ReceiveProcess(error);
        if (gConnectRetry) answerBox(2);
        return number;
    };
    // Numbers run up to 998, so free draws would hit the number of the bet about once in a
    // thousand times. With 5000 rounds such a hit is nearly certain to show.
    for (int bets = 0; bets < 5000; ++bets) {
        const int carriedOut = answered("E01");
        answered("E03");
        ASSERT_NE(answered("R11", NetF::notConnected), carriedOut);
        ASSERT_NE(gTranNo, carriedOut);
    }
}

// The first value of a plain reply is the error field and does not count as data: name is field 0
// and 7 is field 1. The text seven reads as the number 0 and is refused in field 1, while 00
// passes in field 0, which only must not be empty.
TEST_F(Requests, CountAsLostWhenNeededFieldsAreMissing) {
    EXPECT_EQ(outcome("R02\x1fN \x04"), "C");
    EXPECT_EQ(outcome(plainReply("R02", "")), "C");
    EXPECT_EQ(outcome(plainReply("R02", "", "name")), "C");
    EXPECT_EQ(outcome(plainReply("R02", "", "name", "")), "C");
    EXPECT_EQ(outcome(plainReply("R02", "", "name", "0")), "C");
    EXPECT_EQ(outcome(plainReply("R02", "", "name", "seven")), "C");
    EXPECT_EQ(outcome(plainReply("R02", "", "", "7")), "C");
    EXPECT_EQ(outcome(plainReply("R02", "", "00", "7")), "done");
}

TEST_F(Requests, TellAnEmptyRankingFromOneThatWasCutShort) {
    addRequests({{.code = "D01", .done = keep}});
    const auto arrives = [](const std::string& body) {
        gConnectType = "D01";
        gConnectCheckKey = "KeyKey";
        NetF::gNetReceiveStr = PubF::fieldList("D01") + PubF::EncodeStr(body) + PubF::gInd;
        ReceiveProcess(NetF::none);
        return !gConnectRetry;
    };
    // An empty ranking still has the three leading fields. Without the server's time the reply was
    // cut short and counts as lost, although D01 sets no fewestFields.
    EXPECT_TRUE(arrives(PubF::fieldList("KeyKey", afterSeconds(600), afterSeconds(0))));
    EXPECT_FALSE(arrives(PubF::fieldList("KeyKey", afterSeconds(600))));
    EXPECT_EQ(replies.size(), 1u);
}

TEST_F(Requests, SurviveAParserThatFails) {
    addRequests({{.code = "U09", .done = [](const Reply&) { throw std::out_of_range("field"); }}});
    gConnectType = "U09";
    NetF::gNetReceiveStr = "U09\x1fN \x1f\x04";
    const int number = gTranNo;
    ReceiveProcess(NetF::none);
    // The reply did arrive, so its number is used up although the parser threw, and closing the
    // message does not send the request again.
    EXPECT_NE(gTranNo, number);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Sys_DataTransferError"));
    answerBox(1);
    EXPECT_FALSE(gNetProcessStart);
}

TEST_F(Requests, ShowTheStandardErrors) {
    platform::setClock(PubF::StrToDate("2026/05/01 14:05:10"));
    const auto shown = [](const std::string& error, const std::string& data = {}, bool login = false) {
        // Cleared first, so that an error which opens no box, such as X9, shows as an empty
        // message and mode 0 instead of the box before it.
        MsgBoxF::gMessage.clear();
        MsgBoxF::CloseMsgBox();
        CheckStandardError(error, data, login);
        return std::pair(MsgBoxF::gMessage, MsgBoxF::gMessageMode);
    };
    using Box = std::pair<std::string, int>;
    // The second field is a number of minutes: 14:05:10 plus 30 minutes is 14:35:10. With 0 the
    // message names no time.
    EXPECT_EQ(shown("T", PubF::fieldList("x", 30)), Box(TxtF::getMsg("Sys_ServerMaintenance", "14:35:10"), 4));
    EXPECT_EQ(shown("T", PubF::fieldList("x", 0)), Box(TxtF::getMsg("Sys_ServerMaintenance", ""), 4));
    EXPECT_EQ(shown("V", PubF::fieldList("1.60", "https://new.example")),
              Box(TxtF::getMsg("Sys_UpgradeNewVerion", "1.60"), 3));
    EXPECT_EQ(MsgBoxF::gMessageLink, "https://new.example");
    EXPECT_EQ(shown("P"), Box(TxtF::getMsg("Sys_SystemError"), 4));
    EXPECT_EQ(shown("P", "", true), Box(TxtF::getMsg("Sys_SystemError_Login"), 1));
    EXPECT_EQ(shown("H3"), Box(TxtF::getMsg("Horse_HorseRetired"), 4));
    EXPECT_EQ(shown("CN"), Box(TxtF::getMsg("Sys_DataTransferError"), 1));
    EXPECT_EQ(shown("X9"), Box("", 0));
    EXPECT_FALSE(gConnectRetry);
    // CN and CB show the same text, but only CB opens the box in mode 2 and sets gConnectRetry.
    EXPECT_EQ(shown("CB"), Box(TxtF::getMsg("Sys_DataTransferError"), 2));
    EXPECT_TRUE(gConnectRetry);
}

}  // namespace
