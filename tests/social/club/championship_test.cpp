// The club's cup, and its clash with another club.
#include "families/club_affairs.h"
#include "families/standings.h"
#include "platform/gui_reading.h"
#include "practice/examples.h"
#include "social/club/championship_requests.h"
#include "social/club/club_fixture.h"
#include "social/club/page.h"

namespace {

using RaceF::gRAICount;

struct ClubChampionship : InClub {
    ClubChampionship() { enter(); }

    // The choices lie 60 apart and count from 1: choice 1 is tapped at 175, choice 6 at 475.
    static void pickMeeting(int choice) { tap(690, float(115 + 60 * choice)); }
    // A standings row in which only the player, the name and the points matter to these tests.
    static std::string score(int player, int points) {
        return fieldList(player, "", player == me ? "Rosalind" : "Member " + CStr(player), points, 0, 1, 2, 3, 6, 1, 0,
                         2, 4);
    }
    // Two offers: club 601 stakes 3000 credits and 10 diamonds, club 602 stakes 1000 and 25.
    static std::string challenges() {
        return fieldList(2, gRAICount + 2, 3000, 10, 601, "Silver Bit", 0, "", gRAICount + 3, 1000, 25, 602,
                         "Photo Finish", 0, "");
    }
    static void openChallenges() {
        PrepareChampFightList();
        grant("N18", challenges());
    }
    // The race data must be worked out again after the clock is set, or the game would still
    // believe in the old season.
    static void pass(DateTime until) {
        platform::setClock(until);
        RaceF::getCurRaceInfo();
    }
    static void shot(const std::string& name) { screenshot("screenshots/club_" + name); }
};

TEST_F(ClubChampionship, IsEnteredAndWithdrawnAndItsStandingsAreFetchedOnceARace) {
    PrepareChampInList();
    EXPECT_EQ(gUserGroupInfo, standingsScreen) << "nothing to fetch";
    // A clash in the next meeting blocks that meeting for the cup, so choice 1 must be turned
    // down.
    gGroupInfo_ChampFight_Count = gRAICount + 1;
    button(3);
    back();
    shot("meetings");
    pickMeeting(1);
    EXPECT_TRUE(told("Group_ChampFightSetAlready"));
    pickMeeting(6);
    // A refused entry must leave the choice open, as the same meeting is picked again right after
    // it.
    refuse("N15", 7);
    pickMeeting(6);
    grant("N15");
    EXPECT_EQ(gGroupInfo_ChampIn_Count, gRAICount + 6);
    button(3);
    EXPECT_TRUE(agreed("Horse_ConfirmChampInDelete"));
    grant("N17");
    EXPECT_EQ(gGroupInfo_ChampIn_Count, 0);

    gGroupInfo_ChampIn_Count = gRAICount;
    PrepareChampInList();
    grant("N16", fieldList(2) + score(102, 48) + score(me, 31));
    shot("standings");
    PrepareChampInList();
    button(3);
    // Compares two things in one string: no request is pending, and no box is open. While the cup
    // is being run, the button that withdraws the entry must do nothing.
    EXPECT_EQ(pending() + CStr(int(boxOnShow())), "0");
    gGRPID = 600;
    PrepareChampInList();
    // N16 is pending and 0 rows are left. Standings belong to the club for which they were
    // fetched, so a change of club must both drop them and ask again.
    EXPECT_EQ(pending() + CStr(gGroupChampIn.rows()), "N160") << "those were another club's";
}

// Points fetched while the season runs may still change. The test fetches once during the season
// and once after it, and only the second set may be called final and kept for good.
TEST_F(ClubChampionship, PointsAreFinalOnlyIfFetchedAfterTheSeason) {
    const std::int64_t season = gRAICount;
    const auto detail = [](int points) {
        return fieldList(0, 3000, 10, 601, "Silver Bit", ourClub, "Mudlarks", 1, ourClub) + score(me, points);
    };
    gGroupInfo_ChampIn_Count = season;
    button(5);
    grant("N16", fieldList(1) + score(102, 48));
    back();
    gGroupInfo_ChampFight_Count = season;
    PrepareChampFightDetail();
    grant("N22", detail(6));

    platform::gui::reading = true;
    const auto shows = [](const std::string& title) {
        step(2);
        return std::ranges::count(platform::gui::onShow(), title, &platform::gui::Shown::text) == 1;
    };
    pass(RaceF::getDateTimeFromRacCount(season + 1) + std::chrono::minutes(1));
    // The season is over by now, but the points on show are from before its end, so the title must
    // still be the one of a running clash.
    EXPECT_TRUE(shows(TxtF::Group_ChampFightDetailTitleRun)) << "these are not the last points";
    showHome();
    PrepareChampFightDetail();
    grant("N22", detail(104));
    EXPECT_TRUE(shows(TxtF::Group_ChampFightDetailTitleEnd));
    PrepareChampInList();
    grant("N16", fieldList(1) + score(102, 50));
    // More time passes, yet neither screen may send a request: the final 104 and 50 stay as they
    // are.
    pass(platform::now() + std::chrono::minutes(10));
    PrepareChampFightDetail();
    PrepareChampInList();
    EXPECT_EQ(fieldList(pending(), gChampFightDetail[1].riders[0].Point, gGroupChampIn_Point[1]),
              fieldList("", 104, 50));

    button(3);
    pickMeeting(1);
    grant("N15");
    // Entering another cup makes the kept standings those of an old one, until N16 has been
    // fetched for the new entry.
    EXPECT_FALSE(standingsAreOfThisCup());
    shot("cup_to_come");
    PrepareChampInList();
    grant("N16", fieldList(1) + score(102, 0));
    EXPECT_TRUE(standingsAreOfThisCup());
}

TEST_F(ClubChampionship, FundsAreFetchedAgainWhenAClashIsPaid) {
    const DateTime seasonEnds = RaceF::getDateTimeFromRacCount(gRAICount + 1);
    pass(seasonEnds - std::chrono::minutes(10));
    Fields fields = getData2(record(ourClub, leader), gSep);
    // Gives the club a clash in the running season, so that there is something to be paid when the
    // season ends.
    fields[46] = CStr(gRAICount);
    enter(fieldList(ourClub) + joined(fields));
    button(6);
    grant("N18", fieldList(0));
    shot("no_challenges");
    back();
    // Before the end of the season, the way home needs no request.
    EXPECT_EQ(pending(), "");
    button(6);
    // Two seconds past the end, the same step must fetch the club again. It shows the new funds of
    // 8000 without a loading box in the way.
    pass(seasonEnds + std::chrono::seconds(2));
    back();
    grant("N01", fieldList(ourClub) + record(ourClub, leader, 8, 8000));
    EXPECT_EQ(fieldList(gGroupInfo_Credits, gUserGroupInfo, LoadingBoxF::gShowLoadingBox),
              fieldList(8000, int(homeScreen), 0));
}

TEST_F(ClubChampionship, CountsDownOnTheServersClock) {
    gServerDiffSec = 8 * 3600;
    // 3,600,999 ms are one hour and not quite a second. The last digit is cut off because a little
    // time passes between the two readings of the clock. The eight hours of difference must not
    // show up in the result.
    EXPECT_EQ(timeUntil(serverNow() + std::chrono::milliseconds(3'600'999)).substr(0, 7), "01:00:0");
}

TEST_F(ClubChampionship, ChallengeNeedsAMeetingAStakeAndSixMembers) {
    openChallenges();
    shot("challenges");
    // In this list choice 1 is two meetings ahead, one later than in the list for the cup, so an
    // entry at + 2 is what blocks it. Choice 6 is accordingly + 7, as the reply below has it.
    gGroupInfo_ChampIn_Count = gRAICount + 2;
    button(3);
    pickMeeting(1);
    EXPECT_TRUE(told("Group_ChampInSetAlready"));
    pickMeeting(6);
    const auto stake = [](const char* coins, const char* diamonds) {
        write(600, 160, coins);
        write(600, 217, diamonds);
        tap(670, 278);
    };
    EXPECT_EQ(gInputChampFight_Credits, "");
    // 999 credits are too few for a stake, and letters leave the field for diamonds empty.
    stake("999", "abc");
    EXPECT_TRUE(told("Group_ChampFightCreditsNotEnough"));
    EXPECT_EQ(gInputChampFight_Coin, "");
    // One credit more than the 5000 that the club owns.
    stake("5001", "-5");
    EXPECT_TRUE(told("Group_CreditsNotEnough", "5000"));
    write(600, 160, "");
    platform::input::type("2500");
    step(2);
    EXPECT_EQ(gInputChampFight_Credits, "2500");
    shot("stake");
    gGroupMember_SortBy = 4;
    stake("2000", "5");
    grant("N08", members(8));
    for (int position = 1; position <= 5; ++position) tapRow(position, 400);
    tap(670, 536);
    EXPECT_TRUE(told("Group_ChampFightRegister6Member"));
    // The selection goes by the place in the list before sorting: this picks member 77 and not the
    // top row, which is already chosen. With the five taps that makes six, so the tap on a seventh
    // below must be turned down.
    gGroupMember_Select[1] = true;
    tapRow(6, 400);
    EXPECT_TRUE(told("Group_ChampFightRegister6Member"));
    shot("team");
    tap(670, 536);
    EXPECT_TRUE(agreed("Group_ConfirmChampFight"));
    // The chosen members are listed in the order on show, with the best first.
    EXPECT_EQ(gGroupTempChampFight_MemberList, "108,107,106,105,104,77");
    grant("N19", fieldList(1, gRAICount + 7, 2000, 5, ourClub, "", 0, ""));
    // The stake is taken off at once: 5000 - 2000 = 3000 credits and 20 - 5 = 15 diamonds. The
    // reply leaves the club's name empty, and the game puts in its own.
    EXPECT_EQ(fieldList(gGroupInfo_ChampFight_Count, gGroupInfo_Credits, gGroupInfo_Coin, gGroupChampFight_GRP_Name1[1],
                        gUserGroupInfo, int(boxOnShow())),
              fieldList(gRAICount + 7, 3000, 15, "Mudlarks", 8, 0));
}

TEST_F(ClubChampionship, ChallengeIsAcceptedOnlyByTheLeaderAndShowsBothTeams) {
    openChallenges();
    tapRow(2, 808);
    // This offer asks for 25 diamonds and the club has 20.
    EXPECT_TRUE(told("Group_CoinNotEnough", "20"));
    gGRPPosition = officer;
    tapRow(1, 808);
    EXPECT_TRUE(told("Group_LeaderRegisterChampFight"));
    gGRPPosition = leader;
    tapRow(1, 808);
    grant("N08", members(6));
    for (int position = 1; position <= 6; ++position) tapRow(position, 400);
    tap(670, 536);
    EXPECT_TRUE(agreed("Group_AcceptChampFight", "Silver Bit"));
    grant("N21");
    // Accepting costs the challenger's stake: 5000 - 3000 = 2000 credits.
    EXPECT_EQ(fieldList(gGroupInfo_ChampFight_Count, gGroupTempChampFight_GRP_ID, gGroupInfo_Credits),
              fieldList(gRAICount + 2, 601, 2000));

    const std::string sides = fieldList(0, 3000, 10, 601, "Silver Bit", ourClub, "Mudlarks");
    // Nine rows follow: seven riders of club 601, one of a club that has no part in the clash, and
    // one of our own. A side takes at most six, and the stranger must be left out, which gives 6
    // and 1.
    std::string rows = fieldList(9);
    for (int rider = 1; rider <= 7; ++rider) rows += fieldList(601) + score(200 + rider, 10 * rider);
    button(2);
    grant("N22", sides + rows + fieldList(999) + score(300, 1) + fieldList(ourClub) + score(me, 31));
    shot("challenge");
    ASSERT_EQ(fieldList(gChampFightDetail[0].riders.size(), gChampFightDetail[1].riders.size()), fieldList(6, 1));
    EXPECT_EQ(gChampFightDetail[1].riders[0].Point, 31);
    back();
    EXPECT_EQ(gUserGroupInfo, challengesScreen);
    button(2);
    EXPECT_EQ(gUserGroupInfo, challengeScreen) << "without a request";
    // The teams are kept for the length of one race. After the next one they are asked for again,
    // and an empty reply must clear the old riders.
    ++RaceF::gRAIRacNo;
    PrepareChampFightDetail();
    grant("N22", sides + fieldList(0));
    EXPECT_TRUE(gChampFightDetail[0].riders.empty());
}

// Plays both sides: the request that the game wants to send goes to the practice server, and the
// server's reply goes back into the game. This shows whether the two agree on the fields, which
// hand-written replies cannot do.
TEST_F(ClubChampionship, RequestsAreUnderstoodByThePracticeServer) {
    practice::World world({}, DateToStr(serverNow()));
    practice::Player& veteran = practice::veteranPlayer(world, "Rosalind");
    gUserID = veteran.id;
    gGRPID = 0;
    gPWD = veteran.password;
    veteran.loginCode = gLoginCode;
    const auto serve = [&](const std::string& code) {
        ++gTranNo;
        // Completes the request as it would travel, with the code in front and the key and time
        // behind, before it is encoded.
        const std::string fields =
            fieldList(code) + requestSentAs(code)->write() + fieldList("Key", DateToStr(serverNow()));
        reply(code, practice::answer(world, {}, practice::Service::group, fieldList(code) + EncodeStr(fields)).data);
        EXPECT_TRUE(told("")) << code;
    };
    const auto lookAgain = [&] {
        gGroupAction = 1;
        openClub();
        serve("N01");
        step(10, 100);
    };
    lookAgain();
    PrepareChampInList();
    button(3);
    pickMeeting(1);
    serve("N15");

    PrepareChampFightList();
    serve("N18");
    ASSERT_GT(gGroupChampFights.rows(), 0);
    tapRow(1, 808);
    serve("N08");
    for (int position = 1; position <= 6; ++position) tapRow(position, 400);
    tap(670, 536);
    EXPECT_TRUE(agreed("Group_AcceptChampFight", gGroupChampFight_GRP_Name1[1]));
    serve("N21");
    button(2);
    serve("N22");
    shot("challenge_of_rivals");
    for (const ChallengeSide& side : gChampFightDetail) {
        EXPECT_EQ(std::ssize(side.riders), teamSize);
        for (const ChallengeSide::Rider& rider : side.riders) EXPECT_EQ(rider.Point, 0) << "nothing is run yet";
    }

    const auto booked = [] {
        return fieldList(gGroupInfo_ChampIn_Count, gGroupInfo_ChampFight_Count, gGroupInfo_Credits, gGroupInfo_Coin);
    };
    // The game changes its own figures after each step without asking for them. Fetching the club
    // anew must give the same ones, or the game has counted differently from the server.
    const std::string believed = booked();
    lookAgain();
    EXPECT_EQ(booked(), believed);
}

// The veteran's club, with the practice server in the place of the hand-written replies.
struct PractisedChampionship : InClub {
    PractisedChampionship() {
        // Holds the server's clock at the game's time, so both speak of the same season.
        world.holdClock(platform::now());
        gUserID = veteran.id;
        gPWD = veteran.password;
        veteran.loginCode = gLoginCode;
        gGroupAction = 1;
        openClub();
        serve("N01");
        step(10, 100);
    }
    // Answers the pending request with the given code. It must have been sent by then, and the
    // service is looked up by the code.
    void serve(const std::string& code) {
        ++gTranNo;
        const std::string fields = code + gSep + requestSentAs(code)->write() + fieldList("key", practice::exampleTime);
        reply(code, answer(world, {}, practice::rowOf(code)->service, code + gSep + EncodeStr(fields)).data);
    }
    std::string asShown() const {
        return fieldList(gGroupInfo_ChampIn_Count, gGroupInfo_ChampFight_Count, gGroupInfo_Credits, gGroupInfo_Coin);
    }
    // The server's side of asShown(), with the same four figures in the same order, so that the
    // two strings can be compared.
    std::string asKept() {
        const practice::Affairs& affairs = clubOf(world, veteran.id)->kept<practice::Affairs>();
        return fieldList(affairs.entry(), affairs.challenge, affairs.coins, affairs.diamonds);
    }

    practice::World world{{}, "2026/05/01 19:00:00"};
    // Refers into world and must be declared after it, because members are built in this order.
    practice::Player& veteran = veteranPlayer(world, "Rosalind");
};

TEST_F(PractisedChampionship, IsWithdrawnEnteredAgainAndCountsTheMembersPoints) {
    PrepareChampInList();
    button(3);
    ClubChampionship::pickMeeting(2);
    serve("N15");
    button(3);
    EXPECT_TRUE(agreed("Horse_ConfirmChampInDelete"));
    serve("N17");
    EXPECT_EQ(gGroupInfo_ChampIn_Count, 0);
    EXPECT_EQ(asShown(), asKept());

    button(3);
    ClubChampionship::pickMeeting(1);
    serve("N15");
    // Both clocks must move together. If only one did, the game and the server would disagree
    // about which cup is being run.
    world.holdClock(practice::startOf({gRAICount + 1, 45}));
    platform::setClock(world.now());
    settle();
    PrepareChampInList();
    serve("N16");
    ClubChampionship::shot("practised_standings");
    // Members without points must be listed too. The check of the rows comes first because the
    // next one reads two of them.
    ASSERT_EQ(gGroupChampIn.rows(), std::ssize(clubOf(world, veteran.id)->members));
    EXPECT_GT(gGroupChampIn_Point[1], gGroupChampIn_Point[2]);
}

TEST_F(PractisedChampionship, ListsThePlayersOwnChallengeWithItsTeam) {
    PrepareChampFightList();
    serve("N18");
    const int offers = gGroupChampFights.rows();
    const std::int64_t funds = gGroupInfo_Credits;
    button(3);
    ClubChampionship::pickMeeting(1);
    write(600, 160, "2000");
    write(600, 217, "5");
    tap(670, 278);
    serve("N08");
    for (int position = 1; position <= 6; ++position) tapRow(position, 400);
    tap(670, 536);
    EXPECT_TRUE(agreed("Group_ConfirmChampFight"));
    serve("N19");
    ClubChampionship::shot("practised_challenges");
    EXPECT_EQ(gGroupInfo_Credits, funds - 2000);
    EXPECT_EQ(asShown(), asKept());
    // The player's own challenge joins the offers that were there before.
    EXPECT_EQ(gGroupChampFights.rows(), offers + 1);
    // The first choice is two meetings ahead, as in the list of challenges above. The row is found
    // by the club's number, since its place in the list is not fixed.
    EXPECT_EQ(gGroupChampFight_RaceCount[gGroupChampFight_GRP_ID1.rowOf(gGRPID)], gRAICount + 2);
    button(2);
    serve("N22");
    EXPECT_EQ(gChampFightDetail[0].riders.size(), 6u);
}

}  // namespace
