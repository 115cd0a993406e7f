// The rules of the horse-king contest, the series, the coin championship and all rankings, and the servers' replies.
#include <gtest/gtest.h>

#include "boxes/shop.h"
#include "frame/message_box.h"
#include "frame/saved_data.h"
#include "frame/told.h"
#include "net/replies.h"
#include "race/calendar/all_rankings.h"
#include "race/calendar/coin_championship.h"
#include "race/calendar/king_contest.h"
#include "race/calendar/king_entry.h"
#include "race/calendar/king_score.h"
#include "race/calendar/series.h"
#include "race/calendar/tournament_requests.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"
#include "world/race_events.h"

namespace {

using namespace PubF;
using TxtF::getMsg;

// Sets up the globals that the contests read: noon on 1 May, meeting 500, and two horses in rows 1
// and 2. Row 2 is selected, so entries are noted there.
struct Contests : testing::Test {
    Contests() {
        gLang = 2;
        TxtF::Init_Language();
        NetProcessF::addTournamentRequests();
        platform::setClock(StrToDate("2026/05/01 12:00:00"));
        RaceF::getRaceList();
        RaceF::gRAICount = 500;
        for (const int id : {101, 102}) gHORID[gStable.append()] = id;
        MainScrF::gSelectHorseNo = 2;
    }
    // Writes the request and receives this reply. Returns the message that the player sees.
    static std::string answered(const std::string& code, const std::string& reply) {
        // Clears what an earlier reply left on show, so that the message and the flags seen
        // afterwards come from this reply.
        MsgBoxF::CloseMsgBox();
        KingRegisterF::gCloseKingRegister = KingScoreF::gCloseKingScore = NewShopF::gShowNewShop = false;
        NetProcessF::requestSentAs(code)->write();
        resent = receive(code, reply);
        return messageOnShow();
    }
    // Whether the last reply was unusable and made the request go out again.
    static inline bool resent = false;
};

TEST_F(Contests, KingRacesWithInvalidNumbersAreLeftOut) {
    using Races = std::vector<HorseKingF::KingRace>;
    EXPECT_EQ(HorseKingF::racesOf("R"), Races());
    // After the R come groups of eight: two digits for the race, two for the place, four for the
    // points. 07010300 is race 7, place 1, 300 points. Races 0 and 61 lie outside 1 to 60 and are
    // dropped, an unreadable place counts as 0, and the single digit at the end is no race.
    EXPECT_EQ(HorseKingF::racesOf("R07010300000100106102001060xx00001"), (Races{{7, 1, 300}, {60, 0, 0}}));
    EXPECT_EQ(HorseKingF::racesOf("R12"), (Races{{12, 0, 0}}));
}

TEST_F(Contests, TheRaceListsOfKingRacesComeFromSavedResults) {
    // Meeting 491 gets no row here, so its list would be the usual 1.
    for (const auto& [meeting, list] : {std::pair(490, 3), std::pair(495, 4), std::pair(496, 2)}) {
        const int row = RaceF::gGroupSchedule.append();
        RaceF::gRGS_RaceCount[row] = meeting;
        RaceF::gRGS_Group[row] = list;
    }
    constexpr int horse = 42, stablemate = 43;
    SaveDataF::SaveRaceResult(490, 7, fieldList(3, horse));
    // Same race and place as the next result but another horse's, so the search has to pass over
    // it.
    SaveDataF::SaveRaceResult(491, 7, fieldList(12, stablemate));
    SaveDataF::SaveRaceResult(495, 7, fieldList(12, horse));
    SaveDataF::SaveRaceResult(496, 7, fieldList(12, horse));
    SaveDataF::SaveRaceResult(496, 9, fieldList(1, horse));
    // Saved results are matched in order by race, place and horse. The first 7/12 finds meeting
    // 495 and so list 4, the second finds 496 and list 2. Race 8 has no saved result and falls
    // back to list 1.
    EXPECT_EQ(HorseKingF::listsOf({{7, 3, 20}, {7, 12, 0}, {8, 1, 100}, {7, 12, 0}, {9, 1, 100}}, horse),
              (std::vector{3, 4, 1, 2, 2}));
}

TEST_F(Contests, TheKingContestIsOpenBetweenTwoReadableDates) {
    const std::string now = "2026/05/01 12:00:00", later = "2026/05/01 12:00:01", earlier = "2026/05/01 11:59:59";
    // Both ends belong to the contest: from now to now is open. One second outside closes it, and
    // so does an empty or unreadable date on either side.
    const std::tuple<std::string, std::string, bool> cases[] = {
        {now, now, true},   {earlier, later, true}, {later, later, false},  {earlier, earlier, false},
        {"", later, false}, {earlier, "", false},   {"soon", later, false}, {"", "", false}};
    for (const auto& [start, end, open] : cases) {
        RecordF::gRaceEvents_StartDate[9] = start;
        RecordF::gRaceEvents_EndDate[9] = end;
        EXPECT_EQ(HorseKingF::isOpen(), open) << start << " to " << end;
    }
}

TEST_F(Contests, OnlyTheFirstKingHorseIsFree) {
    HorseKingF::openForSelected();
    EXPECT_EQ(KingRegisterF::gHorseKingRegisterCoin, 0);
    // The horse in row 1 is entered now, even without a race. The charge depends on the whole
    // stable, not on the selected horse in row 2.
    gHORKingHorseList[1] = "R";
    HorseKingF::openForSelected();
    EXPECT_EQ(KingRegisterF::gHorseKingRegisterCoin, 5);
}

TEST_F(Contests, AKingEntryFollowsTheServersAnswer) {
    using KingRegisterF::gCloseKingRegister;
    gCoin = 50;
    EXPECT_EQ(answered("R07", fieldList("E", 3)), getMsg("HorseKing_CoinChamp"));
    EXPECT_EQ(answered("R07", fieldList("E", 4)), getMsg("HorseKing_TransferHorse"));
    // A code that the game does not know shows no message.
    EXPECT_EQ(answered("R07", fieldList("E", 9)), "");
    // The incomplete reply is asked for again twice. The third time the game gives up and closes
    // the dialog, and neither the coins nor the entry have changed.
    for (const bool again : {true, true, false}) {
        answered("R07", fieldList(""));  // without the diamonds
        EXPECT_EQ(resent, again);
        EXPECT_EQ(gCloseKingRegister, !again);
    }
    EXPECT_EQ(std::tuple(gCoin, gHORKingHorseList[2]), std::tuple(50, ""));

    // The horse was entered already, so its list is taken from the reply and the dialog closes as
    // after a success.
    EXPECT_EQ(answered("R07", fieldList("E", 1, "R07010300")), getMsg("HorseKing_RegisterAlready"));
    EXPECT_EQ(std::tuple(gCloseKingRegister, gHORKingHorseList[2]), std::tuple(true, "R07010300"));
    // The same code means something else to R08: the score stays open and the list is kept.
    answered("R08", fieldList("E", 1));
    EXPECT_EQ(std::tuple(KingScoreF::gCloseKingScore, gHORKingHorseList[2]), std::tuple(false, "R07010300"));
    EXPECT_EQ(answered("R07", fieldList("E", 2, 4)), getMsg("User_NoCoin", "4"));
    EXPECT_TRUE(gCloseKingRegister && NewShopF::gShowNewShop);
}

TEST_F(Contests, TheSeriesHorseRanTheEarliestRaceOfThisMeeting) {
    std::vector<std::size_t> races;
    // Collects the races of this series as positions in the record string, where race 1 is
    // character 0.
    for (int race = 1; race <= 60; ++race)
        if (RaceF::gRaceSeries[1][race] == 2) races.push_back(std::size_t(race - 1));
    // Z in all 60 places stands for a meeting without a race so far, and 500 marks the record as
    // this meeting's.
    for (const int horse : {1, 2}) gHORCurRecord[horse].assign(60, 'Z'), gHORCurRaceCount[horse] = 500;
    EXPECT_EQ(RaceSeriesF::seriesHorse(2), 0);
    // Horse 1 ran in the second race of the series and horse 2 in the first. Only the position
    // decides, so the answer is horse 2.
    gHORCurRecord[1][races[1]] = '1';
    gHORCurRecord[2][races[0]] = '7';
    EXPECT_EQ(RaceSeriesF::seriesHorse(2), 2);
    // A record from meeting 499 is out of date, so horse 1 is next.
    gHORCurRaceCount[2] = 499;
    EXPECT_EQ(RaceSeriesF::seriesHorse(2), 1);
    RaceF::gRAIGroup = 2;  // has no series
    EXPECT_EQ(RaceSeriesF::seriesHorse(2), 0);
}

TEST_F(Contests, ACoinStageWithoutAMeetingHasNoDateField) {
    using namespace CoinChampF;
    // A marker that shows whether the reply wrote to this date.
    gCCS_Date = "as it was";
    std::string hall;
    for (int k = 1; k <= 8; ++k) hall += fieldList(k, "Horse", k);
    // A stage is a meeting followed by the seconds until its date, but a stage sent as 0 has no
    // seconds after it. Reading one anyway would shift every later field, so the hall and the
    // totals are checked as well. The credits are too large for 32 bits.
    answered("K01", fieldList("", 0, 501, 60, 502, 3600, 0) + hall + fieldList(5'000'000'000, 700, 1, 30));
    // 60 seconds after noon is 12:01, and 3600 seconds after it is 13:00.
    EXPECT_EQ(std::tuple(gCCS_Date, gCCS_Register_Date, gCCS_Pre_Date, gCCS_Sem_RaceCount),
              std::tuple("as it was", "2026/05/01 12:01:00", "2026/05/01 13:00:00", 0));
    EXPECT_EQ(std::tuple(gCCS_HHC_Grade[8], gCCS_TotalCredits, gCCS_TotalCoin, gCoinChampRegisterCoin),
              std::tuple(8, 5'000'000'000, 700, 30));
    EXPECT_EQ(DateToStr(gCCS_UpdateTime), "2026/05/01 13:00:00");

    EXPECT_TRUE(takesEntry());
    // Entries are taken up to meeting 500 and end when the registration meeting, 501, becomes the
    // current one.
    RaceF::gRAICount = 501;
    EXPECT_FALSE(takesEntry());
}

TEST_F(Contests, ACoinEntryFollowsTheServersAnswer) {
    CoinChampF::gCCS_Register_RaceCount = 501;
    gCoin = 50;
    answered("K02", fieldList("", 30, 510));  // without the new horses
    // The reply lacks its last field, so none of it is applied: the coins stay at 50, not 30.
    EXPECT_TRUE(resent && gCoin == 50 && CoinChampF::takesEntry());
    EXPECT_EQ(answered("K02", fieldList("E", 1)), getMsg("CoinChamp_RegisterAbort"));
    EXPECT_EQ(answered("K02", fieldList("E", 3)), getMsg("CoinChamp_Register1Win"));
    EXPECT_EQ(answered("K02", fieldList("E", 2, 501)), getMsg("CoinChamp_RegisterAlready"));
    // This refusal says that the stable is entered already, which ends further entries just as a
    // success would.
    EXPECT_FALSE(CoinChampF::takesEntry());
    EXPECT_EQ(answered("K02", fieldList("E", 4, 3)), getMsg("User_NoCoin", "3"));
    EXPECT_TRUE(NewShopF::gShowNewShop);
}

TEST_F(Contests, EachBoardShowsItsOwnPosition) {
    using namespace AllRankingF;
    // Joins each board's name and position in the order of display, so one comparison covers the
    // choice of boards, their order and their numbers.
    const auto shown = [] {
        std::string all;
        for (const Board& board : boardsOnShow()) all += std::string(board.list) + ' ' + CStr(board.position) + ' ';
        return all;
    };
    Start_AllRanking(7, 0, 9, true);
    answered("D50", fieldList("E", 1));
    // A refused request must not open an empty ranking.
    EXPECT_FALSE(gShowAllRanking);
    EXPECT_EQ(shown(), "");

    std::string positions = fieldList("");
    // Every field holds its own number, so a position on show tells which field it was read from.
    for (int field = 1; field <= 23; ++field) positions += fieldList(field);
    answered("D50", positions);
    EXPECT_TRUE(gShowAllRanking);
    RaceF::gRAIGroup = 3;
    gUserG1 = 3;
    EXPECT_EQ(shown(),
              "ZuvaChamp 21 ZuvaOnlineChamp 22 UserG2Champ 23 UserTopTrainerCur 18 HorseTopHorseCur 19 "
              "GroupTopGroupCur 20 UserG1Champ 5 UserChamp 3 HorseChamp 8 HorseKing 17 UserBet 15 UserAccBet 16 "
              "GroupG1Champ 10 GroupChamp 13 ");
    // Entry 7, counted from 0, is UserChamp.
    EXPECT_EQ(boardsOnShow()[7].label, "Season Championship (C)");
    RaceF::gRAIGroup = 5;
    gUserG1 = 4;
    // Another group and another class leave 10 of the 14 boards.
    EXPECT_EQ(boardsOnShow().size(), 10u);
}

}  // namespace
