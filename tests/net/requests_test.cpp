// Requests against the practice server, as a screen makes them.
#include "net/requests.h"

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "frame/build_config.h"
#include "frame/constants.h"
#include "frame/dates.h"
#include "frame/message_box.h"
#include "frame/random.h"
#include "frame/session.h"
#include "running_server.h"

namespace {

using namespace NetProcessF;

std::vector<Reply> replies;
std::vector<int> numbers;

std::string askForServer() {
    numbers.push_back(gTranNo);
    return PubF::fieldList("ab", PubF::gVersion, PubF::gLang, PubF::gDeviceType, "cd");
}

class Requests : public testing::Test {
  protected:
    void serve(std::string_view fault = {}) {
        practice::Options options;
        if (!fault.empty()) {
            ASSERT_TRUE(practice::readFault(std::string(fault), options.faults.emplace_back()));
        }
        server = std::make_unique<practice::RunningServer>(options);
        ASSERT_NE(server->portBase(), 0);
        LangF::gDefaultStartPort = server->portBase();
        LangF::gDefaultEndPort = server->portBase() + 9;
        addRequests({{.code = "L01",
                      .write = askForServer,
                      .done = [](const Reply& reply) { replies.push_back(reply); },
                      .fewestFields = 2}});
        getNewTranNo();
    }

    // Frames of 10 ms until the request is over.
    void run(const std::string& code) {
        startRequest(code);
        wait();
    }
    void wait() {
        for (int frame = 0; gNetProcessStart && frame < 6000; ++frame) {
            NetProcess(10);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        ASSERT_FALSE(gNetProcessStart);
    }

    std::unique_ptr<practice::RunningServer> server;
};

TEST_F(Requests, AskAServerAndGetItsAnswer) {
    serve();
    const int number = gTranNo;
    run("L01");
    ASSERT_EQ(replies.size(), 1u);
    EXPECT_EQ(replies[0].fields[0], "127.0.0.1");
    EXPECT_EQ(PubF::ArrayInt(replies[0].fields, 1), server->portBase() + 10);
    EXPECT_NE(gTranNo, number);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
}

TEST_F(Requests, WithoutABuilderEndTheCycleAfterTwoFrames) {
    serve();
    gServerDiffSec = 77;
    startRequest("W01");
    NetProcess(10);
    EXPECT_TRUE(gNetProcessStart);
    NetProcess(10);
    EXPECT_FALSE(gNetProcessStart);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    EXPECT_EQ(gServerDiffSec, 77);
}

}  // namespace
