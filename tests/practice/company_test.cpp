// Friends, mail, gifts and chat on the practice servers: the cases that the robot's scripts do not cover.
#include <gtest/gtest.h>

#include <algorithm>

#include "clubs.h"
#include "families/friends.h"
#include "families/post.h"
#include "families/standings.h"
#include "practice/examples.h"
#include "races.h"
#include "rivals.h"

namespace practice {
namespace {

// Plays through requests that depend on one another, in a world that each test gets afresh with
// two settled players. The tests send requests with say or outcome, move the clock where time
// matters, and compare the answers with what friendsOf, summary or the player's own balance tells.
// The steps within a test build on each other, so their order is part of what is tested.
struct Company : testing::Test {
    PubF::Fields say(const char* code, Player& player, decltype(Example::fields) fields = {}) {
        return ask(*rowOf(code), {world, player, std::move(fields)});
    }
    // An empty error field becomes "done"; otherwise the next field is appended, so that "E" and
    // "2" give "E2".
    std::string outcome(const char* code, Player& player, decltype(Example::fields) fields) {
        const PubF::Fields answer = say(code, player, std::move(fields));
        return answer[0].empty() ? "done" : answer[0] + answer.at(1);
    }

    // The world must stay above the players, and the players above their ids: members are
    // initialised in this order, and the later ones use the earlier.
    World world{{}, exampleTime};
    Player& ann = settledPlayer(world, "Annika");
    Player& bob = settledPlayer(world, "Boris");
    const std::string annId = PubF::CStr(ann.id), bobId = PubF::CStr(bob.id);
};

TEST_F(Company, AFriendshipNeedsBothAndEndsForBoth) {
    EXPECT_EQ(outcome("F05", bob, {{"friend", annId}}), "E2");
    EXPECT_EQ(outcome("F03", ann, {{"friend", bobId}}), "done");
    EXPECT_EQ(outcome("F03", ann, {{"friend", bobId}}), "E5");
    EXPECT_EQ(outcome("F03", bob, {{"friend", annId}}), "done");
    EXPECT_EQ(outcome("F05", bob, {{"friend", annId}}), "done");
    EXPECT_EQ(outcome("F05", ann, {{"friend", bobId}}), "done") << "her screen still shows that he asks";
    // One id in each list, although both have accepted: the second F05 has added no duplicate.
    EXPECT_EQ(friendsOf(ann), std::vector{bob.id});
    EXPECT_EQ(friendsOf(bob), std::vector{ann.id});
    say("F06", ann, {{"friend", bobId}, {"is_request", "0"}});
    EXPECT_TRUE(friendsOf(bob).empty());

    say("F03", ann, {{"friend", bobId}});
    say("F03", bob, {{"friend", annId}});
    say("F05", bob, {{"friend", annId}});
    // Boris has accepted by now, so declining his older request must end the friendship too.
    say("F06", ann, {{"friend", bobId}, {"is_request", "1"}});
    EXPECT_TRUE(friendsOf(ann).empty() && friendsOf(bob).empty()) << "she has declined what he asked";
}

TEST_F(Company, TheTenFriendsBonusIsPaidOnceAndReportedWithEveryList) {
    for (std::size_t number = 0; number < 10; ++number)
        EXPECT_EQ(outcome("F03", ann, {{"friend", PubF::CStr(rivals()[number].id)}}), "done");
    // Reckoned before the first F01, which therefore has to pay the 10 diamonds itself. The second
    // F01 must show the same balance: paying again would make it 10 higher.
    const std::string balance = PubF::CStr(ann.diamonds + 10);
    for (const char* list : {"lost", "seen"}) {
        const PubF::Fields answer = say("F01", ann);
        EXPECT_EQ(answer.end()[-2] + ' ' + answer.end()[-1], "1 " + balance) << list;
    }
}

TEST_F(Company, GiftsAndRequestsStayNewUntilThePlayerAnswersThem) {
    Player& clara = veteranPlayer(world, "Clara");
    const std::string club = PubF::CStr(clubOf(world, clara.id)->id);
    const Summary before = summary(world, clara);
    const PubF::Fields gifts = say("G01", clara), friends = say("F01", clara);
    const PubF::Fields applicants = say("N04", clara, {{"club", club}});
    say("N01", clara);
    Summary after = summary(world, clara);
    EXPECT_EQ(std::tuple(after.gifts, after.friendRequests, after.clubActions),
              std::tuple(before.gifts, before.friendRequests, before.clubActions));

    // One answer of each kind takes one off its own count; merely fetching the lists above took
    // off nothing.
    say("G02", clara, {{"gift", gifts.at(2)}});
    say("F06", clara, {{"friend", friends.at(friends.size() - 9)}, {"is_request", "1"}});
    say("N07", clara, {{"member", applicants.at(2)}, {"club", club}});
    after = summary(world, clara);
    EXPECT_EQ(std::tuple(after.gifts, after.friendRequests, after.clubActions),
              std::tuple(before.gifts - 1, before.friendRequests - 1, before.clubActions - 1));
}

TEST_F(Company, MailComesInPagesAndAFullBoxTakesNoMore) {
    for (int sent = 0; sent < 50; ++sent) ASSERT_EQ(outcome("M03A", ann, {{"receiver", bobId}}), "done");
    EXPECT_EQ(outcome("M03A", ann, {{"receiver", bobId}}), "E1");
    int mails = 0;
    // Each page gives the value to go on from in its seventh field from the end, and tells in
    // field 1 whether more follow. The limit of 99 ends the loop if paging never does.
    for (std::string last = "0", more = "1"; more == "1" && mails < 99;) {
        const PubF::Fields page = say("M01A", bob, {{"last_system", "99"}, {"last_player", last}});
        more = page[1], last = page[page.size() - 7];
        mails += PubF::ValInt(page[5]);
    }
    EXPECT_EQ(mails, 50);
    // Fetching the pages has made room: the same letter was refused before.
    EXPECT_EQ(outcome("M03A", ann, {{"receiver", bobId}}), "done");
}

TEST_F(Company, AnUnopenedMailboxKeepsTheLatestNewsAndRoomForPlayers) {
    for (const std::size_t number : {1, 2, 3}) say("F03", ann, {{"friend", PubF::CStr(rivals()[number].id)}});
    for (int day = 1; day <= 365; ++day) {
        world.setClock(world.now() + std::chrono::days(1));
        sendMail(world, ann, notice("CurBet_Title", day));
    }
    EXPECT_EQ(outcome("M03A", bob, {{"receiver", annId}}), "done");
    const Summary sum = summary(world, ann);
    // Of 365 notices and the letters, 100 mails remain. At most 11 may be from players: ten from
    // the rivals and the one from Boris.
    EXPECT_EQ(sum.newMails + sum.newPlayerMails, 100);
    EXPECT_LE(sum.newPlayerMails, 11) << "a page of the rivals' letters, and the player's";
}

TEST_F(Company, AGiftCanBeTakenOnceBeforeItExpires) {
    const std::int64_t diamonds = ann.diamonds;
    sendGift(world, ann, {Gift::coins, 500});
    EXPECT_EQ(outcome("G02", ann, {{"gift", "1"}}), "done");
    EXPECT_EQ(outcome("G02", ann, {{"gift", "1"}}), "E2");
    // Gift 1 came with the settled player and is worth 20 diamonds. The 500 coins sent above are
    // gift 2, which is left until it expires.
    EXPECT_EQ(ann.diamonds, diamonds + 20);
    world.setClock(world.now() + std::chrono::days(31));
    EXPECT_EQ(outcome("G02", ann, {{"gift", "2"}}), "E1");
}

TEST_F(Company, AGiftWaitsUntilThereIsRoomForIt) {
    sendGift(world, ann, {Gift::coins, 500});
    ann.coins = 9'000'000;
    // The clock moves after each round, so the requests fall on days 0, 31 and 62. Gift 2 outlasts
    // the 31 days that end an untaken gift in the test above, as long as there is no room for it.
    for (int month = 0; month < 3; ++month, world.setClock(world.now() + std::chrono::days(31))) {
        EXPECT_EQ(outcome("G02", ann, {{"gift", "2"}}), "E5");
        EXPECT_EQ(say("G01", ann).at(1), month == 0 ? "2" : "1") << "the welcome has expired";
    }
    // By now it is day 93. This list is fetched while the purse is still full; the coins drop
    // after it.
    say("G01", ann);
    ann.coins = 1000;
    EXPECT_EQ(outcome("G02", ann, {{"gift", "2"}}), "done");
    EXPECT_EQ(ann.coins, 1500);
}

TEST_F(Company, APrizeComesOnceWhenItsCompetitionHasEnded) {
    catchUp(world);
    const Summary before = summary(world, ann);
    noteWinningBet(ann, currentRace(world), 10, 9'000'000);
    catchUp(world);
    EXPECT_EQ(summary(world, ann).newMails, before.newMails);
    world.setClock(world.now() + std::chrono::days(7));
    for (int times = 0; times < 2; ++times) {  // for the best bet, the most winnings and the jackpot
        catchUp(world);
        EXPECT_EQ(summary(world, ann).newMails, before.newMails + 3);
        EXPECT_EQ(summary(world, ann).gifts, before.gifts + 6);
    }
    // Both players were set up alike, so Annika's earlier count serves for Boris too, who has won
    // nothing.
    EXPECT_EQ(summary(world, bob).newMails, before.newMails);
    const PubF::Fields heard = say("MSG05", bob, {{"newest", ""}});
    EXPECT_EQ(std::ranges::count(heard, notice("UserBet_Chatroom", "Annika")), 1);
}

TEST_F(Company, NoChatLineIsLostOrRepeatedWithinOneSecond) {
    // Both lines must fall in the same second: an answer that went by time alone would then repeat
    // the first line or lose the second.
    world.holdClock(world.now());
    const PubF::Fields first = say("MSG04", ann, {{"newest", ""}, {"words", "one"}});
    const PubF::Fields next = say("MSG04", bob, {{"newest", first[first.size() - 8]}, {"words", "two"}});
    ASSERT_EQ(next.size(), 9u);
    EXPECT_EQ(PubF::gUTF8ToStr(next[8]), "two");
    EXPECT_EQ(outcome("MSG04", ann, {{"user", "0"}}), "E1");  // nobody can chat in the game's name
}

}  // namespace
}  // namespace practice
