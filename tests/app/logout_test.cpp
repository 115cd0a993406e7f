// Nothing that the game remembers about one player may reach the next one.
#include <gtest/gtest.h>

#include "app/game.h"
#include "breeding/farm_list.h"
#include "frame/loading_box.h"
#include "net/race_link.h"
#include "race/calendar/all_rankings.h"
#include "race/calendar/coin_championship.h"
#include "race/card/card.h"
#include "race/card/open_card.h"
#include "ranch/contest.h"
#include "ranch/ranch.h"
#include "ranch/ranch_list.h"
#include "records/lists.h"
#include "records/records.h"
#include "social/chat_rooms.h"
#include "social/club/board_requests.h"
#include "social/club/state.h"
#include "social/friend_list.h"
#include "social/friends.h"
#include "social/gift_list.h"
#include "social/mail.h"
#include "social/profile/profile.h"
#include "stable/horse_result.h"
#include "stable/stable.h"
#include "training/trainings.h"
#include "world/account.h"
#include "world/club.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/mail_store.h"
#include "world/player_record.h"
#include "world/race_events.h"
#include "world/silks.h"
#include "world/world_tour.h"
#include "zuva/championship.h"
#include "zuva/friends.h"
#include "zuva/level_records.h"

namespace {

using namespace PubF;

// Something that a session leaves behind, and whether it is still there.
struct Trace {
    // For a plain variable. std::type_identity_t keeps left out of the deduction, so Value comes
    // from the variable alone and left is converted to it; otherwise a std::string and a literal
    // would give two different types, and the call would not compile. The lambda refers to the
    // variable, which must therefore outlive the trace, but holds its own copy of left.
    template <class Value>
    Trace(const char* name, Value& value, std::type_identity_t<Value> left)
        : name(name), remains([&value, left] { return value == left; }) {
        // Writing happens in the constructor, so building the array of traces is what fills the
        // game with a player's data.
        value = left;
    }
    // For a table: adds a row and later looks for the value in the whole column, since the row may
    // have moved. rowOf gives 0 when no row holds the value, so an emptied table counts as
    // cleared.
    template <class Value>
    Trace(const char* name, Table& table, Column<Value>& column, std::type_identity_t<Value> left)
        : name(name), remains([&column, left] { return column.rowOf(left) != 0; }) {
        const int row = table.append();
        column[row] = left;
    }

    const char* name;
    // Reads the live data at each call, so the same trace can answer yes before the logout and no
    // after it.
    std::function<bool()> remains;
};

// Whoever adds a variable that belongs to one player should add a row here, because the test knows
// only the things listed.
TEST(Logout, LeavesNothingOfThePlayer) {
    game::steps();
    // Lies ahead, so times such as the due result of an online race are still to come at the
    // logout: they have to be cleared and cannot simply have run out.
    const DateTime soon = platform::now() + std::chrono::minutes(20);
    // Some of the variables keep their time as text, so the same moment is needed in both forms.
    const std::string date = DateToStr(soon);
    // A row with three values uses the first constructor, one with a table and a column the
    // second. The last value has to differ from what a logout leaves behind, such as 77 and not 0,
    // or true and not false; otherwise the final check would fail although all was cleared.
    const Trace traces[] = {
        {"the player's number", gUserID, 77},
        {"the old password", UserInfoF::gUserOldPassword, "secret"},
        {"the new password", UserInfoF::gUserNewPassword, "secret"},
        {"the password typed again", UserInfoF::gUserNewPassword2, "secret"},
        {"points of the meeting", gCurUserPoint, 12},
        {"places of the meeting", gCurUserRecord, "0102"},
        {"series won", gUserSpecialList2, "4"},

        {"the stable", gStable, gHORID, 5},
        {"its next page", gHorseInfoLastNo, 5},
        {"its open panel", MainScrF::gMainScreen, MainScrF::raceResultScreen},
        {"a ride just finished", MainScrF::gDirectConnectResult, true},
        {"a training granted", MainScrF::gTrainingActionStart, true},
        {"the rider's shirt", MainScrF::gInitTrainingShirt, true},
        {"the ranch", RanchF::gRanch, RanchF::gRanchID, 5},
        {"that it is fetched", gRanchListConnected, true},
        {"its next page", gRanchListLastNo, 5},
        {"a win that may have brought a horse", RanchF::horseMayHaveCome, true},
        {"points of the buying contest", BuyHorseF::gBuyHorse_TotalPoint, 40},
        {"its prizes", BuyHorseF::gBuyHorseRecord_GiftList, "1~50~"},
        {"the farm", BreedF::gFarm, BreedF::gBHO_ID, 5},
        {"that the farm is fetched", gBornHorseListConnected, true},

        {"the race card", RaceCardF::gRaceCardCount, 1500},
        {"a seat in a live race", RaceCardF::gConnectOnlineServer, true},
        {"what its server said last", ONetF::gOnlineReceiveStr, "half a message"},
        {"events not yet shown", gEventsAreNew, true},
        {"the world tour", RaceF::gRAW_RefreshTime, date},
        {"places in it", gUserWorldCurRecord, "12"},
        {"the coin championship", CoinChampF::gCCS_UpdateTime, soon},
        {"positions that wait to be shown", AllRankingF::gReadyShowAllRanking, true},
        {"positions to come back to", AllRankingF::gKeepShowAllRanking, true},
        {"the competitions", RecordF::gRaceEvents_RefreshTime, date},
        {"a ranking with the player's own row", RecordF::recordList("UserAccBet")->stamp().RefreshTime, date},
        {"the way into a ranking", RecordF::gAutoLoad, true},

        {"stars", gUserZuvaResult, "3C"},
        {"rides of a level", ZuvaMainF::gZRA_UserResult[1], "001"},
        {"an online race whose result is to come", ZuvaMainF::gZuvaOnlineResultDue, soon},
        {"friends on the map", ZuvaMainF::gZuvaFriend_USR_Name[2], "Ida"},
        {"friends", FriendF::gFriends, FriendF::gFriend_UserID, 5},
        {"that they are fresh", FriendF::gFriendListUpdateTime, soon},
        {"who asks to be one", FriendF::gFriendRequests, FriendF::gFriendRequest_UserID, 5},
        {"the club", UserGroupF::gGroupInfo_Name, "Mudlarks"},
        {"its members", UserGroupF::gGroupMembers, UserGroupF::gGroupMember_UserID, 5},
        {"words for its board", UserGroupF::gMessageSendStr, "Not sent yet"},
        {"chat rooms", ChatF::gRooms, ChatF::gRoomNo, 5},
        {"their lines", ChatF::gLines, ChatF::gMsgUSR_ID, 5},
        {"words for the chat", ChatF::gInputText, "Not sent yet"},
        {"mail", MailF::gMail, MailF::gMASID, 5},
        {"that mail is fetched", MailF::gConnectMail, true},
        {"gifts", GiftF::gGifts, GiftF::gUGT_ID, 5},
        {"that gifts are fetched", gUserGiftConnected, true},
    };
    // Checked before the logout, as a value that was never stored, or that a later row has
    // overwritten, would make the final check pass without proving anything.
    for (const Trace& trace : traces) ASSERT_TRUE(trace.remains()) << trace.name;
    // No frame is stepped afterwards, so everything must be cleared by the time this call returns.
    LoadingBoxF::BackScene(0);
    // Goes on after a failure, so one run names all that was left behind.
    for (const Trace& trace : traces) EXPECT_FALSE(trace.remains()) << trace.name;
}

}  // namespace
