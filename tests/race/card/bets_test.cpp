/*
 * Plays the bets of one race card through taps, requests and handwritten replies, and compares
 * coins, pending stakes and confirmed bets after them. A stake leaves gCredits at the tap and can
 * be undone through gBetHistory until it is sent. send() turns the pending stakes into a numbered
 * request; the reply confirms them, refunds them or leaves them pending. When no reply comes the
 * stakes are in doubt: the coins stay spent and the same number is sent again before newer stakes.
 * The saved row of the race shows whether a payout is still to be asked for.
 */
#include <functional>
#include <random>

#include "race/card/card_fixture.h"
#include "race/card/open_card.h"
#include "stable/settlement.h"
#include "stable/stable.h"

namespace {

using namespace RaceCardF;
using PubF::fieldList;
using PubF::gCredits;

// Three blocks of twelve digits, one block for each finish and one digit for each runner: here
// runner 1 is first, runner 2 second and runner 3 third.
const std::string oneTwoThree = "100000000000010000000000001000000000";

struct Bets : Card {
    void chooseOneTwoThree() {
        // The first argument is the runner and the second the finish. The first two taps are free;
        // the third completes the order 1-2-3 and costs 10 coins.
        for (int finish = 1; finish <= 3; ++finish) slip.BetT(finish, finish);
    }
    void send() {
        // Betting tests send several times in a row, so the mark of an earlier request is cleared
        // before the bets go out.
        NetProcessF::gNetProcessStart = false;
        slip.Prepare_Bet();
        betsGoOut();
    }
    // Answers with a failed transfer for as long as the game repeats the request by itself. The
    // loop ends when the game gives up, and the error box must then be showing.
    static void loseEveryReply() {
        while (receive("E01", fieldList("C"))) {
        }
        EXPECT_TRUE(told("Sys_DataTransferError"));
    }
    static void decline() { MsgBoxF::Draw_MessageBox(0); }
    // Takes back the newest entry until none is left. Each call has to remove an entry, even one
    // that gives no coins back, or this would not end.
    void undoAll() {
        while (!gBetHistory.empty()) slip.ReduceBetHistory();
    }
    // Row 0 means that no unpaid bets are saved for the fixture's race.
    static bool awaitsPayout() { return SaveDataF::unpaidRow(1500, 7) != 0; }
};

TEST_F(Bets, AreWrittenAsOneCellForEachSelection) {
    // A cell is either N for no stake or two digits, so the text has no fixed length. Here 05
    // belongs to runner 1, N to runner 2 and 30 to runner 3; index 0 of the array stays unused.
    BetStrToArray(win, "05N30NNNNNNNNN");
    EXPECT_EQ(gBetConfirmWinCredits, (Runners<int>{0, 5, 0, 30, 0, 0, 0, 0, 0, 0, 0, 0, 0}));
    BetStrToArray(win, "");
    EXPECT_EQ(gBetConfirmWinCredits, Runners<int>{});

    gBetPlaceCredits[2] = 7;
    gBetQCredits[2][3] = 12;
    EXPECT_EQ(BetArrayToStr(place), "N07NNNNNNNNNN");
    // Pairs are written with the lower runner first: 1-2 to 1-12 fill 11 cells, so 2-3 is the
    // twelfth. With the 54 after it that makes 66, the number of pairs among twelve runners.
    EXPECT_EQ(BetArrayToStr(quinella), std::string(11, 'N') + "12" + std::string(54, 'N'));
    BetStrToArray(quinellaPlace, BetArrayToStr(quinella));
    EXPECT_EQ(gBetConfirmPQCredits, gBetQCredits);

    // Bets read from text count as confirmed: the total becomes 10 but no coins are taken.
    BetStrToArray(tierce, oneTwoThree);
    EXPECT_EQ(gTotalBetT, 10);
    // Runner 2 as a possible winner adds nothing, because it is also the only second. Only when
    // runner 1 may be second too does 2-1-3 join 1-2-3, and that one new order costs 10 coins.
    slip.BetT(2, 1);
    slip.BetT(1, 2);
    EXPECT_EQ(gTotalBetT, 20);
    EXPECT_EQ(gCredits, 990);
    EXPECT_EQ(BetArrayToStr(tierce), "110000000000110000000000001000000000");
}

TEST_F(Bets, TheStakeUnitCyclesBetweenOneAndThePlayersLimit) {
    // A row ends at 1, which is where the next one starts. The steps 3, 9 and 10 come whatever the
    // limit is, so a limit of 5 follows after 10. A limit of 500 stops at 99, the largest stake
    // that fits the two digits of a cell.
    const std::pair<int, std::vector<int>> cycles[] = {{30, {3, 9, 10, 20, 30, 1}},
                                                       {5, {3, 9, 10, 5, 1}},
                                                       {500, {3, 9, 10, 20, 30, 40, 50, 60, 70, 80, 90, 99, 1}},
                                                       {-1, {3, 9, 10, 1}}};
    for (const auto& [limit, units] : cycles) {
        PubF::gVIPBetting[0] = limit;
        getMaxBet();
        for (const int unit : units) {
            nextStakeUnit();
            EXPECT_EQ(gBetCreditUnit, unit) << limit;
        }
    }
}

TEST_F(Bets, ArePaidAtTheTapAndTakenBackNewestFirst) {
    gBetCreditUnit = 3;
    // Twelve runners at 3 coins cost 36. The quinella below pairs banker 4 with the eleven others
    // at 2 coins, which makes 22.
    slip.BetFullCredits(win);
    EXPECT_EQ(gCredits, 1000 - 36);
    gBetCreditUnit = 2;
    slip.lRaceCardBetQ1 = 4;
    slip.BetFullCredits(quinella);
    EXPECT_EQ(gCredits, 1000 - 36 - 22);
    // The pairs 1-4 and 4-12 hold 2 each and 1-2, which lacks the banker, holds nothing.
    EXPECT_EQ(gBetQCredits[1][4] + gBetQCredits[4][12] + gBetQCredits[1][2], 4);
    chooseOneTwoThree();
    gBetCreditUnit = 1;
    // Three chosen runners make three pairs, 2-3, 2-5 and 3-5, at one coin each.
    slip.lSelectMultiBet[2] = slip.lSelectMultiBet[3] = slip.lSelectMultiBet[5] = true;
    slip.BetMultiCredits(quinellaPlace);
    EXPECT_EQ(slip.lSelectMultiCredits, 1);
    EXPECT_EQ(gBetTotalCredits, 36 + 22 + 10 + 3);

    // Undoing starts from 929 coins and gives back 3, 10, 22 and 36. The three tierce taps go in a
    // single step, and the slip turns to the page of the bet that was taken back, so that the
    // player sees what changes.
    const std::array<int, 3> afterUndo[] = {{3, 2, 932}, {4, 2, 942}, {2, 4, 964}, {1, 4, 1000}};
    for (const auto& [page, banker, coins] : afterUndo) {
        slip.ReduceBetHistory();
        EXPECT_EQ(slip.lRaceCardBetPage, page);
        EXPECT_EQ(slip.lRaceCardBetQ1, banker);
        EXPECT_EQ(gCredits, coins);
        EXPECT_EQ(gBetTotalCredits, 1000 - coins);
    }
}

TEST_F(Bets, AreRefusedWithoutTakingAnyStake) {
    // Runner 3 already has 20 pending and 10 confirmed, and both count towards the limit. Another
    // 10 is refused without a message, and a stake on all runners is refused as a whole: runner 1
    // gets nothing either.
    gBetCreditUnit = 10;
    gBetWinCredits[3] = 20;
    gBetConfirmWinCredits[3] = 10;
    slip.BetCredits({win, 3});
    slip.BetFullCredits(win);
    EXPECT_TRUE(told(""));
    // With 9 coins and a unit of 10 the same tap now names the coins, so the balance is looked at
    // before the limit. The two refusals below show in turn that closed betting comes before the
    // balance, and a closed tierce before closed betting.
    gCredits = 9;
    slip.BetCredits({win, 3});
    EXPECT_TRUE(told("Bet_CreditsNotEnough"));
    slip.lBetOpen = false;
    slip.BetCredits({place, 1});
    EXPECT_TRUE(told("Bet_Stop"));
    RaceF::gRaceTierceOpen = 0;
    slip.BetT(1, 1);
    EXPECT_TRUE(told("Bet_TClose"));
    EXPECT_TRUE(gBetHistory.empty());
    EXPECT_EQ(gBetWinCredits[1] + gBetT1[1], 0);
}

// The boundary case: twelve runners at one coin each cost exactly the 12 coins there are.
TEST_F(Bets, MayTakeTheLastCoin) {
    gCredits = 12;
    slip.BetFullCredits(win);
    EXPECT_EQ(std::tuple(gCredits, gBetTotal), std::tuple(0, 12));
}

TEST_F(Bets, NoOrderOfTapsMakesOrLosesACoin) {
    // The fixed seed repeats the same taps in every run, so a failing round can be found again by
    // its number.
    std::mt19937 dice(7);
    const auto upTo = [&](int most) { return 1 + static_cast<int>(dice() % static_cast<unsigned>(most)); };
    for (int round = 0; round < 300; ++round) {
        const std::int64_t balance = gCredits = upTo(300);
        // Odd rounds start with a confirmed order that cost nothing here. Undoing or cancelling
        // must not pay it out.
        BetStrToArray(tierce, round % 2 ? oneTwoThree : "");
        for (int tap = 0; tap < 40; ++tap) {
            switch (upTo(9)) {
                case 1:
                    slip.BetCredits({place, upTo(12)});
                    break;
                case 2:
                    slip.BetFullCredits(static_cast<Pool>(upTo(4)));
                    break;
                case 3:
                    nextStakeUnit();
                    break;
                case 4:
                    slip.ReduceBetHistory();
                    break;
                case 5:
                    // The server's balance arrives while stakes are pending. It does not know of
                    // them, so they must stay deducted, or undoing them later would create coins.
                    takeBalance(balance);
                    break;
                default:
                    // Four of the nine draws end here, because tierce prices depend on all earlier
                    // taps. Five runners are few enough to make repeated and overlapping choices
                    // common.
                    slip.BetT(upTo(5), upTo(3));
            }
            ASSERT_LE(gCredits, balance);
        }
        round % 3 ? undoAll() : cancelPendingBets();
        ASSERT_EQ(gCredits, balance) << round;
        cancelPendingBets();
    }
}

TEST_F(Bets, AreRestoredOnlyForThePlayerWhoPlacedThem) {
    slip.BetCredits({win, 2});
    for (int finish = 1; finish <= 3; ++finish) slip.BetT(4, finish);  // one runner alone makes no order
    send();
    // The five texts are win, place, quinella, quinella place and tierce. A pool without stakes is
    // sent as an empty text, and so is a tierce that makes no order.
    EXPECT_EQ(gBetRequest.strings, (SaveDataF::Bets{"N01NNNNNNNNNN", "", "", "", ""}));

    EXPECT_TRUE(receive("E01", fieldList("", 800, "N06"))) << "a short reply is a lost one";
    EXPECT_EQ(gCredits, 999);
    // A full answer carries the balance and all five pools. The balance replaces the local 999
    // instead of being reckoned from it.
    receive("E01", fieldList("", 800, "N06", "", "", "", oneTwoThree));
    EXPECT_TRUE(told("Bet_Success"));
    EXPECT_EQ(gCredits, 800);
    EXPECT_TRUE(gBetHistory.empty());
    EXPECT_EQ(SaveDataF::gSaveBets.rows(), 1);
    EXPECT_EQ(SaveDataF::gSaveBetServerNo[1], 5'000'000'000);

    ++PubF::gUserID;
    restoreBets(true);
    EXPECT_EQ(gBetTotalCredits, 0);
    --PubF::gUserID;
    restoreBets(true);
    // Six coins on runner 2 and ten for the tierce order, both as the server reported them.
    EXPECT_EQ(gBetTotalCredits, 16);
}

TEST_F(Bets, AreRefundedOrStayPendingDependingOnTheRefusal) {
    struct Case {
        std::string reply, message, field;
        int coins;
        bool pending;
    };
    // The stakes are 1 and 10 coins. The first two refusals end betting, so everything is
    // refunded; after the others the stakes stay pending and 989 remains. The case with balance 4
    // differs: the server has fewer coins than the stakes cost, so the balance is taken as it is.
    for (const Case& one : {Case{fieldList(1), "Bet_NotStart", "", 1000, false},
                            {fieldList(2), "Bet_StopCancelTempBet", "", 1000, false},
                            {fieldList(3, 4), "Bet_CreditsNotEnough", "", 4, true},
                            {fieldList(5, 17), "Bet_CreditsNotEnoughNewUser", "17", 989, true},
                            {fieldList(9), "", "", 989, true}}) {
        gCredits = 1000;
        slip.BetCredits({win, 2});
        chooseOneTwoThree();
        send();
        receive("E01", fieldList("E") + one.reply);
        EXPECT_TRUE(told(one.message, one.field));
        EXPECT_EQ(gCredits, one.coins) << one.reply;
        EXPECT_EQ(!gBetHistory.empty(), one.pending) << one.reply;
        // A refusal at the first try proves that nothing was taken, so no row may wait for a
        // payout.
        EXPECT_FALSE(awaitsPayout());
        undoAll();
        // Undoing gives 11 coins back, except where the server's 4 coins never covered the stakes.
        EXPECT_EQ(gCredits, one.coins == 4 ? 4 : 1000);
    }
}

TEST_F(Bets, OverTheLimitStayPendingAndCanBeUndone) {
    BetStrToArray(tierce, oneTwoThree);
    slip.BetT(4, 1);
    send();
    PubF::gVIPBetting[2] = 20;
    // The refusal brings the bets the server already holds and, last, the place in gVIPBetting
    // where the limit stands; place 2 was set to 20 above.
    receive("E01", fieldList("E", 4, "20", "", "", "", oneTwoThree, 2));
    EXPECT_TRUE(told("Bet_BetOver", "20"));
    // 20 on runner 1 that only the server knew of, 10 for the confirmed order 1-2-3, and 10 for
    // 4-2-3, which is still pending.
    EXPECT_EQ(gBetTotalCredits, 40);
    EXPECT_TRUE(awaitsPayout());
    undoAll();
    EXPECT_EQ(gCredits, 1000);
}

// Lost replies do not show whether the server took the bets. A refund could give the coins back
// for a bet that later wins, so the start of the race leaves them spent and the race stays on the
// payout list.
TEST_F(Bets, WithoutAnAnswerAreNotRefundedButCanStillWin) {
    slip.BetCredits({win, 2});
    send();
    loseEveryReply();
    cancelPendingBets();
    EXPECT_EQ(gCredits, 999);
    EXPECT_TRUE(awaitsPayout());
}

TEST_F(Bets, InDoubtAreRepeatedWithTheirNumberBeforeNewOnesAreSent) {
    NetProcessF::getNewTranNo();
    // Five coins on runner 2 are confirmed beforehand, so confirmed, doubtful and new stakes meet
    // on the same runner.
    BetConfirmProcess({"N05"}, Outcome::accepted);
    slip.BetCredits({win, 2});
    chooseOneTwoThree();
    send();
    const BetRequest first = gBetRequest;
    loseEveryReply();
    decline();
    // Stakes in doubt have left the history, so there is nothing here to undo: 6 coins stay on
    // runner 2 and 10 on the tierce.
    undoAll();
    EXPECT_EQ(std::tuple(gCredits, stakeOn({win, 2}), gBetTotalCredits), std::tuple(989, 6, 16));

    slip.BetCredits({win, 2});
    slip.BetT(4, 3);
    send();
    // Same number and same texts let the server recognise a bet it already has. The newer stakes
    // must not slip into the repeated request.
    EXPECT_EQ(std::tie(gBetRequest.number, gBetRequest.strings), std::tie(first.number, first.strings));
    // True because the answer to the repeated request sends the waiting stakes off at once, under
    // a new number.
    ASSERT_TRUE(receive("E01", fieldList("", 989, "N06", "", "", "", oneTwoThree)));
    EXPECT_TRUE(told(""));
    EXPECT_NE(NetProcessF::gTranNo, first.number);
    // The win text holds only the added coin, but the tierce text holds the whole selection, with
    // runner 4 beside runner 3 in the third block.
    EXPECT_EQ(gBetRequest.strings,
              (SaveDataF::Bets{"N01NNNNNNNNNN", "", "", "", "100000000000010000000000001100000000"}));
    EXPECT_EQ(gCredits, 978);

    // Only the new 1 and 10 coins come back. The stakes accepted just before remain: 6 on runner 2
    // and 10 on the tierce.
    receive("E01", fieldList("E", 2));
    EXPECT_EQ(std::tuple(gCredits, gBetTotalCredits, gCredits.inDoubt), std::tuple(989, 16, false));
}

// A doubtful request can be repeated only while it is the latest numbered one. The stories name
// what may happen in between, and wait tells whether the stake is still on the card afterwards.
// The coin stays spent in each of them.
TEST_F(Bets, InDoubtStayOnTheCardUntilAnotherNumberedRequestIsSent) {
    const struct {
        const char* meanwhile;
        std::function<void()> happens;
        bool wait;
    } stories[] = {
        {"nothing", [] {}, true},
        {"a request without a number", [] { receive("R09", fieldList("E", 9)); }, true},
        {"one with a number finds no connection",
         [] {
             NetProcessF::gConnectType = "H02";
             NetProcessF::ReceiveProcess(NetF::notConnected);
         },
         true},
        {"one with a number goes out", [] { receive("H02", fieldList("E", 9)); }, false},
        {"another card", [] { ++gRaceCardRacNo; }, false},
        {"another player", [] { forgetCard(), gRaceCardCount = 1500, gRaceCardRacNo = 7; }, false},
    };
    for (const auto& [meanwhile, happens, wait] : stories) {
        gCredits = 1000;
        gRaceCardRacNo = 7;
        slip.BetCredits({win, 2});
        send();
        const int number = gBetRequest.number;
        loseEveryReply();
        decline();
        happens();
        restoreBets(true);
        EXPECT_EQ(std::tuple(gCredits, stakeOn({win, 2})), std::tuple(999, wait)) << meanwhile;
        if (!wait) {
            gBetRequest = {};
            continue;
        }
        send();
        // The repeated request has the old number, so its refusal settles the doubt and gives the
        // coin back.
        EXPECT_EQ(gBetRequest.number, number) << meanwhile;
        receive("E01", fieldList("E", 2));
        EXPECT_EQ(std::tuple(gCredits, gBetTotalCredits), std::tuple(1000, 0)) << meanwhile;
        EXPECT_TRUE(told("Bet_StopCancelTempBet"));
    }
}

TEST_F(Bets, KnownOnlyToTheServerAreFetchedBeforeNewStakes) {
    for (const bool taken : {false, true}) {
        gCredits = 1000;
        slip.BetCredits({win, 2});
        send();
        loseEveryReply();
        decline();
        // Another numbered request goes out, after which the doubtful bets can no longer be
        // repeated under their number. The server has to be asked what it holds.
        receive("H02", fieldList("E", 9));
        if (taken) gBetRequest = {};  // the game was closed
        // With false nothing is asked; with true the question is prepared, and new stakes are
        // refused until it has been answered.
        restoreBets(false);
        EXPECT_FALSE(gBetRequest.unanswered()) << "the payout will tell";
        restoreBets(true);

        slip.BetCredits({win, 2});
        EXPECT_TRUE(told("Bet_InDoubt"));
        chooseOneTwoThree();
        EXPECT_TRUE(told("Bet_InDoubt"));
        send();
        // Five empty texts make the request a mere question: it stakes nothing, and the reply
        // brings the bets the server has.
        EXPECT_EQ(gBetRequest.strings, SaveDataF::Bets{});
        EXPECT_FALSE(receive("E01", fieldList("", taken ? 999 : 1000, taken ? "N01" : "", "", "", "", "")));
        EXPECT_TRUE(told(taken ? "Bet_Success" : "Bet_NeverTaken"));
        // If the server never took the bet, the coin returns and the row waiting for a payout
        // goes. If it did, 999 coins remain and the bet is confirmed.
        EXPECT_EQ(std::tuple(gCredits, gBetTotalCredits, awaitsPayout()), std::tuple(1000 - taken, taken, taken));
    }
}

// Five coins are confirmed and one is added in each story. The game must ask later only if the
// fate of the added coin is unknown, and it must know this from saved data, because the request in
// memory is wiped.
TEST_F(Bets, AddedWithoutAnAnswerAreFetchedAfterTheNextLogin) {
    const struct {
        const char* story;
        std::function<void()> happens;
        bool asks;
    } stories[] = {
        {"the game is closed before the answer", [] {}, true},
        {"no answer came", [] { loseEveryReply(), decline(); }, true},
        {"a refusal came at the second try", [] { receive("E01", fieldList("C")), receive("E01", fieldList("E", 2)); },
         true},
        {"a refusal came", [] { receive("E01", fieldList("E", 5, 17)); }, false},
        {"there was no connection", [] { receive("E01", fieldList("CB")), decline(); }, false},
        {"they were taken", [] { receive("E01", fieldList("", 999, "N06", "", "", "", "")); }, false},
        {"another player logs in", [] { ++PubF::gUserID; }, false},
        {"another race server has the race", [] { ++gRaceCardServerNo; }, false},
    };
    for (const auto& [story, happens, asks] : stories) {
        MsgBoxF::CloseMsgBox();  // the player has read the last message
        BetConfirmProcess({"N05"}, Outcome::accepted);
        slip.BetCredits({win, 2});
        send();
        happens();
        gBetRequest = {};
        restoreBets(false);
        EXPECT_FALSE(gBetRequest.unanswered()) << story << "; the payout will tell";
        restoreBets(true);
        EXPECT_EQ(gBetRequest.unanswered(), asks) << story;
        if (!asks) continue;
        // Until the answer comes only the confirmed coins are shown, without the doubtful one.
        EXPECT_EQ(gBetTotalCredits, 5) << story;
        MsgBoxF::CloseMsgBox();
        slip.BetCredits({win, 2});
        EXPECT_TRUE(told("Bet_InDoubt")) << story;
        send();
        receive("E01", fieldList("", 999, "N06", "", "", "", ""));
        restoreBets(true);
        EXPECT_EQ(std::tuple(gBetTotalCredits, gBetRequest.unanswered()), std::tuple(6, false)) << story;
    }
}

TEST_F(Bets, InDoubtAreRefundedOnceWhenTheyAreRefused) {
    for (const bool raceBeginsMeanwhile : {false, true}) {
        // In the second round other bets are in doubt as well. Settling these must not clear the
        // mark that belongs to those.
        const bool otherBetsInDoubt = gCredits.inDoubt = raceBeginsMeanwhile;
        slip.BetCredits({win, 2});
        chooseOneTwoThree();
        send();
        if (raceBeginsMeanwhile) cancelPendingBets();
        loseEveryReply();
        decline();
        // Even when the start cancels bets that are under way, they count as spent once their
        // answer is lost: 1000 less 1 and 10.
        EXPECT_EQ(gCredits, 989);
        slip.BetT(4, 3);
        send();
        receive("E01", fieldList("E", 2));
        EXPECT_TRUE(told("Bet_StopCancelTempBet"));
        // The refusal refunds the doubtful stakes and the later tap together, once. A second
        // refund would show as more than 1000 coins.
        EXPECT_EQ(std::tuple(gCredits, gBetTotalCredits, gCredits.inDoubt), std::tuple(1000, 0, otherBetsInDoubt));
        EXPECT_TRUE(awaitsPayout()) << "a server may look at the clock before it looks at the number";
    }
    gCredits = 7;  // less than they cost
    chooseOneTwoThree();
    send();
    loseEveryReply();
    decline();
    send();
    receive("E01", fieldList("E", 2));
    // The refusal must not lift the balance above the 7 coins there were before the taps.
    EXPECT_EQ(gCredits, 7);
}

TEST_F(Bets, CancelledByTheStartAreReportedUnlessTheirAnswerWillDoIt) {
    // Without others in doubt the stakes themselves are under way and their answer will bring the
    // message. With others in doubt send() repeats the older ones, so no answer is due for the new
    // stake, and its refund must be reported at once.
    for (const bool othersInDoubt : {false, true}) {
        if (othersInDoubt) {
            slip.BetCredits({win, 1});
            send();
            loseEveryReply();
            decline();
        }
        slip.BetCredits({win, 2});
        send();
        betsAreOff();
        EXPECT_EQ(std::tuple(gCredits, gBetHistory.size()), std::tuple(1000 - othersInDoubt, 0u));
        EXPECT_TRUE(told(othersInDoubt ? "Bet_StopCancelTempBet" : ""));
    }
}

// Only a refusal of the first try proves that no bet exists. After a lost reply the coins are
// refunded, but the race stays on the payout list in case the first try was accepted.
TEST_F(Bets, RefusedAtTheSecondTryMayHaveBeenTakenAtTheFirst) {
    for (const bool firstIsLost : {false, true}) {
        slip.BetCredits({win, 2});
        send();
        if (firstIsLost) receive("E01", fieldList("C"));
        receive("E01", fieldList("E", 2));
        EXPECT_EQ(gCredits, 1000);
        EXPECT_EQ(awaitsPayout(), firstIsLost);
    }
}

TEST_F(Bets, ThatWereNeverSentAreRefunded) {
    slip.BetCredits({win, 2});
    send();
    NetProcessF::gConnectType = "E01";
    // The request never left the device, so unlike a lost reply this leaves no doubt: full refund
    // and no row.
    NetProcessF::ReceiveProcess(NetF::notConnected);
    cancelPendingBets();
    EXPECT_EQ(gCredits, 1000);
    EXPECT_FALSE(awaitsPayout());
}

TEST_F(Bets, ArePaidOutOnceOrAskedForAgainLater) {
    using namespace MainScrF;
    struct Case {
        std::string reply, message;
        int coins;
        bool paid;
    };
    // The numbers of placed runners and the dividends come first, then nine stakes numbered by
    // position, so that the 1, 5 and 9 checked at the end show any shift.
    std::string won = fieldList("", 1250, 9, 2, 7, 3, 11, 2.5f, 1.1f, 1.2f, 1.3f, 14, 4.1f, 4.2f, 4.3f, 1, 812);
    for (int stake = 1; stake <= 9; ++stake) won += fieldList(stake);
    // Paid means settled, not won: a cancelled race, a payout made earlier and a losing bet all
    // close the row. An unknown refusal or a missing connection leaves it open without touching
    // the coins. The win comes last because the values after the loop are read from it.
    for (const Case& one : {Case{fieldList("E", 2), "Bet_PayNotConfirm", 1000, false},
                            {fieldList("E", 3, 1200, 8), "Bet_Already", 1200, true},
                            {fieldList("E", 4, 1030), "Bet_RaceCacnel", 1030, true},
                            {fieldList("E", 5), "Bet_NotWinPay", 1000, true},
                            {fieldList("E", 6), "", 1000, false},
                            {fieldList("CB"), "Sys_DataTransferError", 1000, false},
                            {won, "", 1250, true}}) {
        // Puts an unpaid row back, since an earlier case may have closed it.
        BetConfirmProcess({"05"}, Outcome::accepted);
        gCredits = 1000;
        gBetRaceCount = 1500;
        gBetRaceNo = 7;
        gCheckBetting = true;
        gCheckRaceandBetting = 0;
        receive("E02", one.reply);
        EXPECT_TRUE(told(one.message));
        EXPECT_EQ(gCredits, one.coins);
        EXPECT_EQ(awaitsPayout(), !one.paid);
        // The saved text starts with the paid mark, a separator and the meeting. The digits stand
        // in a literal of their own because a hexadecimal escape would otherwise swallow them.
        EXPECT_EQ(SaveDataF::getKey("1500B7").substr(0, 6), (one.paid ? "Y\x1f" : "N\x1f") + std::string("1500"));
        EXPECT_EQ(gCheckRaceandBetting, one.paid ? 0 : 30000);
        EXPECT_EQ(gMainScreen == payoutScreen, one.reply == won);
        EXPECT_FALSE(gCheckBetting);
    }
    EXPECT_EQ(std::tuple(gBetResultNo3, gBetWinPay, gBetPQPay3, gBetTPay), std::tuple(11, 2.5f, 4.3f, 812.0f));
    EXPECT_EQ(std::tuple(gBetWinBet, gBetQBet, gBetTBet), std::tuple(1, 5, 9));
}

}  // namespace
