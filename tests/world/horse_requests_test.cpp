/*
 * Checks how replies about horses change the stable, on two levels. StablePages hands H01 replies
 * straight to receive(), which returns true while another page must be fetched. HorseRequests
 * sends whole requests to the server that serve() sets up, waits for the outcome and then looks at
 * the stable.
 */
#include "world/horse_requests.h"

#include "account/login_fixture.h"
#include "net/replies.h"
#include "world/account.h"
#include "world/horses.h"

namespace {

using namespace NetProcessF;
using PubF::fieldList;
using PubF::gStable;

std::string horse(int id) {
    std::string record = fieldList(id, "Horse " + std::to_string(id));
    for (int field = 2; field < 113; ++field) record += fieldList(0);
    return record;
}

struct StablePages : testing::Test {
    StablePages() {
        addHorseRequests();
        chainRequest("H01", [](bool) { LoadingBoxF::GoScene("ZuvaMain"); });
    }
    static bool leadsOn() { return !LoadingBoxF::gLoadingSceneArr.empty(); }
};

TEST_F(StablePages, FollowOneAnotherUntilAllHorsesAreThere) {
    // This page brings two horses and the cursor 40, so another request must follow. The next page
    // has the cursor 0 and ends the chain.
    EXPECT_TRUE(receive("H01", fieldList("", 3, 2, 40) + horse(11) + horse(12)));
    EXPECT_FALSE(leadsOn());
    EXPECT_FALSE(receive("H01", fieldList("", 3, 1, 0) + horse(13)));
    EXPECT_TRUE(leadsOn());
    EXPECT_EQ(gStable.rows(), 3);
    EXPECT_EQ(PubF::gHORID[3], 13);
    EXPECT_EQ(MainScrF::gSelectHorseNo, 1);
}

TEST_F(StablePages, EndWhenTheServerSendsNoMoreHorses) {
    EXPECT_FALSE(receive("H01", fieldList("", 0, 0, 0)));
    EXPECT_TRUE(leadsOn());
    EXPECT_EQ(MainScrF::gSelectHorseNo, 0);

    // The server announces more horses than it sends, and its cursor never moves.
    EXPECT_TRUE(receive("H01", fieldList("", 9, 2'000'000'000, 7) + horse(11) + fieldList(12, "Comet")));
    EXPECT_EQ(gStable.rows(), 2);
    EXPECT_EQ(PubF::gHORName[2], "Comet");
    // A page without horses ends the list, although the cursor is still 7 and only two of nine
    // horses came.
    EXPECT_FALSE(receive("H01", fieldList("", 9, 0, 7)));

    MsgBoxF::CloseMsgBox();
    EXPECT_FALSE(receive("H01", fieldList("", 3, 1)));  // cut short: the player may ask again
    EXPECT_TRUE(gConnectRetry);
    EXPECT_EQ(gStable.rows(), 2);
}

struct HorseRequests : AtTheTitle {
    static void ask(std::string_view code) {
        startRequest(code);
        wait();
    }
};

TEST_F(HorseRequests, AHorseRetiresOnceThoughTheAnswerIsLostTwice) {
    // The answer to H03 is lost twice, so the request is repeated. A repeat that was carried out
    // again would cost another horse.
    serve({"drop:H03:2"});
    start();
    becomePlayer("Rosalind");
    closeDailyGift();
    MainScrF::gSelectHorseNo = 2;
    ask("H03");
    EXPECT_EQ(gStable.rows(), 2);
    EXPECT_EQ(PubF::gHorse, 2);
    EXPECT_EQ(PubF::gHORName[2], "Late Extra");
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);

    EXPECT_FALSE(receive("H03", fieldList("E", 1, 34722, 5, 17)));  // the horse is gone, so no horse is entered
    EXPECT_EQ(PubF::gHORRegisterRaceNo[1] + PubF::gHORRegisterRaceNo[2], 0);
}

TEST_F(HorseRequests, CommentsAreKeptOnceTheServerHasThem) {
    serve();
    start();
    becomePlayer("Rosalind");
    closeDailyGift();
    MainScrF::gHorseComment = "Läuft \"gern\"";
    ask("H06");
    EXPECT_EQ(PubF::gHORComment[1], MainScrF::gHorseComment);
    MainScrF::gHorseComment = "never sent";
    EXPECT_FALSE(receive("H06", fieldList("E", 1)));
    EXPECT_EQ(PubF::gHORComment[1], "Läuft \"gern\"");

    // Going back to the title and in again loads the horses anew, which shows that the server has
    // kept the comment with its quotes and umlaut.
    LoadingBoxF::BackScene(0);
    wait();
    tapTitle();
    wait();
    EXPECT_EQ(PubF::gHORComment[1], "Läuft \"gern\"");
}

}  // namespace
