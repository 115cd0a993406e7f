// The requests to find, found and run a club: N01 to N14.
#include "social/club/club_requests.h"

#include <algorithm>

#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/scenes.h"
#include "frame/tell.h"
#include "frame/utf8_hex.h"
#include "net/field_reader.h"
#include "social/players_words.h"
#include "world/account.h"
#include "world/meeting_clock.h"

using namespace PubF;
using namespace std::chrono_literals;
using MsgBoxF::tell;

namespace UserGroupF {

// Coins are tested first, so the player gets one message even if both amounts are too high. An
// amount equal to the funds passes: with 500 coins, 500 is covered and 501 is not. The test uses
// the last known funds, so the server can still refuse, and tooFewCoins() or tooFewDiamonds() then
// corrects them.
bool fundsCover(std::int64_t coins, std::int64_t diamonds) {
    if (coins > gGroupInfo_Credits) {
        tell("Group_CreditsNotEnough", CStr(gGroupInfo_Credits));
    } else if (diamonds > gGroupInfo_Coin) {
        tell("Group_CoinNotEnough", CStr(gGroupInfo_Coin));
    } else {
        return true;
    }
    return false;
}

void takeFromFunds(std::int64_t coins, std::int64_t diamonds) {
    const auto less = [](std::int64_t funds, std::int64_t amount) {
        // The result never falls below 0, and a negative amount takes nothing. Funds of 500 become
        // 300 for an amount of 200, 0 for 500 or 600, and stay 500 for -50.
        return funds > amount ? funds - std::max<std::int64_t>(amount, 0) : 0;
    };
    gGroupInfo_Credits = less(gGroupInfo_Credits, coins);
    gGroupInfo_Coin = int(less(gGroupInfo_Coin, diamonds));
}

}  // namespace UserGroupF

namespace NetProcessF::club {

using namespace UserGroupF;

// The random fields stand in front and shift all others, so their number is part of each request's
// layout and cannot be changed on one side alone.
std::string head(int noiseFields) {
    std::string noise;
    for (int i = 0; i < noiseFields; ++i) noise += fieldList(RndShortStrNo());
    return noise + fieldList(gVersion, gLang, gDeviceType, gUserID, gPWD);
}

std::string headOfList() {
    return head(1) + fieldList(gGRPID, gLoginCode);
}

int FillGroupInfo(const Fields& fields, int lNo) {
    using Name = FieldReader::Name;
    // This comparison has to come before the first read, which overwrites gGRPID. The lists of
    // people belong to the old club and must not be shown for the new one.
    if (ArrayInt64(fields, lNo) != gGRPID) forgetPeople();
    FieldReader read{fields, lNo};
    // The order of the names in these calls is the order of the fields in the reply. A name added
    // or left out in the middle shifts all values after it.
    read(gGRPID, gGRPPosition, gGroupInfo_UserID, Name{gGroupInfo_UserName}, Name{gGroupInfo_Name});
    read(gGroupInfo_Member, gGroupInfo_InviteMember, gGroupInfo_WorldRank);
    read(gGroupInfo_INT, gGroupInfo_G1, gGroupInfo_G2, gGroupInfo_G3);
    read(gGroupInfo_First, gGroupInfo_Second, gGroupInfo_Third, gGroupInfo_Fourth, gGroupInfo_Lost);
    read(gGroupInfo_CurPoint, gGroupInfo_CurINT, gGroupInfo_CurG1, gGroupInfo_CurG2, gGroupInfo_CurG3);
    read(gGroupInfo_CurFirst, gGroupInfo_CurSecond, gGroupInfo_CurThird, gGroupInfo_CurFourth, gGroupInfo_CurLost);
    read(gGroupInfo_NoofTopGroup, gGroupInfo_TopCup5, gGroupInfo_TopCup6, gGroupInfo_TopCup12);
    read(gGroupInfo_InviteOpen, gGroupInfo_PrivateNotice, gGroupInfo_Credits, gGroupInfo_Coin);
    gGroupInfo_PrivateNotice = playersLetter(gGroupInfo_PrivateNotice);
    read(gGroupInfo_Food1, gGroupInfo_Food15, gGroupInfo_Food16, gGroupInfo_Food17, gGroupInfo_Food18);
    read(gGroupInfo_Item1, gGroupInfo_Item2, gGroupInfo_Item3, gGroupInfo_Item4, gGroupInfo_JockeyCoupon);
    read(gGroupInfo_ChampIn_Count, gGroupInfo_ChampFight_Count);
    findStartTimes();
    // This changes the page for each caller. A handler that wants another page has to set it after
    // FillGroupInfo(), as Result_GroupList does for the board.
    showHome();
    return read.at;
}

void readRows(Table& table, const Fields& fields, int countField, int width) {
    table.clear();
    const int rows = rowsAnnounced(fields, countField, width);
    // The rows follow directly after their count. With the count in field 1 and a width of 10, as
    // in N01, row 0 begins at field 2 and row 3 at field 32.
    for (int i = 0; i < rows; ++i) table.read(table.append(), fields, countField + 1 + i * width);
}

// The two numbers from leftReason on are dealt with here, so the callers' own lists of reasons
// leave them out: with the default 1 they begin at 3. For the second number, the record of the
// other club begins at field 1 of the reply.
bool outOfClub(const Reply& reply, int leftReason) {
    if (reasonOf(reply) == leftReason) {
        tell("Group_QuitAlready");
        QuitGroupProcess();
    } else if (reasonOf(reply) == leftReason + 1) {
        tell("Group_ChangeGroup");
        FillGroupInfo(reply.fields, 1);
    } else {
        return false;
    }
    return true;
}

void mayBeOutOfClub(const Reply&) {
    chainRequest("N01");
}

// The player's rank is kept twice, in gGRPPosition and in his row of the member list. Both have to
// change together.
void noLongerLeader(const Reply& reply, std::string_view message) {
    gGRPPosition = ArrayInt(reply.fields, 1);
    gGroupMember_Position[gGroupMember_UserID.rowOf(gUserID)] = member;
    tell(message);
}

// The server's amount replaces the local one before the message is made. So the message shows the
// right number, and the next fundsCover() counts with it.
void tooFewCoins(const Reply& reply) {
    gGroupInfo_Credits = ArrayInt64(reply.fields, 1);
    tell("Group_CreditsNotEnough", CStr(gGroupInfo_Credits));
}

void tooFewDiamonds(const Reply& reply) {
    gGroupInfo_Coin = ArrayInt(reply.fields, 1);
    tell("Group_CoinNotEnough", CStr(gGroupInfo_Coin));
}

namespace {

void hasClubAlready(const Reply& reply) {
    tell("Group_Exists");
    FillGroupInfo(reply.fields, 1);
}

// gCoin is the player's own balance. The club's is gGroupInfo_Coin, which tooFewDiamonds()
// corrects.
void cannotAfford(const Reply& reply) {
    gCoin = ArrayInt64(reply.fields, 1);
    tell("User_NoCoin", CStr(gCoin));
}

// ---- Without a club

std::string GroupList() {
    return head(1) + fieldList(gLoginCode);
}

// How long the club's record stays fresh: 30 minutes at most, and never beyond the first race of the next meeting,
// which the game calls a season. At that moment all points begin at 0 again, and the stake of a finished challenge may
// be paid into the funds.
std::chrono::milliseconds recordHolds() {
    // Before race 1 the next first race is that of the current meeting, later that of the
    // following one. With gRAICount at 100, race 1 gives 100 and race 4 gives 101.
    const std::int64_t season = RaceF::gRAIRacNo == 1 ? RaceF::gRAICount : RaceF::gRAICount + 1;
    // With 12 minutes left to that race the record holds for 12 minutes, with 3 hours for 30
    // minutes. If the race has already begun, the result is negative and the record counts as
    // expired at once.
    return std::min<std::chrono::milliseconds>(30min, RaceF::getDateTimeFromRacCount(season) - serverNow());
}

void Result_GroupList(const Reply& reply) {
    // The id and the page are noted first, because the code below overwrites both.
    const std::int64_t before = gGRPID;
    const int screen = gUserGroupInfo;
    gGroupList.clear();
    // This cannot be left to FillGroupInfo(): gGRPID is set on the next line, so the comparison
    // there no longer sees which club the player had before.
    forgetPeople();
    gGRPID = ArrayInt64(reply.fields, 0);
    if (gGRPID != 0) {
        FillGroupInfo(reply.fields, 1);
    } else {
        gGroupInfo_Name.clear();  // or the profile would still show the club that has sent the player away
        showHome();
        readRows(gGroupList, reply.fields, 1, 10);
    }
    // FillGroupInfo() has switched to the home page. A player who was at the board and is still in
    // the same club is put back there.
    if (gGRPID == before && screen == boardScreen) gUserGroupInfo = screen;
    // Only a player who had a club is told of a change. Going from club 7 to 0 tells that he is
    // out, from 7 to 9 that he has another club, while 0 to 9 and 7 to 7 tell nothing.
    if (gGRPID != before && before != 0) tell(gGRPID == 0 ? "Group_QuitAlready" : "Group_ChangeGroup");
    gGroupAction = 0;
    gGroup_UpdateTime = platform::now() + recordHolds();
    if (scenes::current() != "UserGroup") LoadingBoxF::GoScene("UserGroup");
}

std::string GroupCreate() {
    return head(2) + fieldList(gLoginCode, gStrToUTF8(gInputGroupName), gTranNo);
}

void Result_GroupCreate(const Reply& reply) {
    FillGroupInfo({reply.fields[0], CStr(int(leader))}, 0);  // all other values begin at 0
    // These values have to be set after FillGroupInfo(), which has just emptied them.
    gGroupInfo_UserID = gUserID;
    gGroupInfo_UserName = gUserName;
    gGroupInfo_Name = gInputGroupName;
    gGroupInfo_Member = gGroupInfo_InviteOpen = 1;
    gCoin = ArrayInt64(reply.fields, 1);
    gGroupAction = 0;
    tell("Group_CreateSuccess");
    // The empty time marks the record as expired until N01 has been answered. If that request
    // fails, the next visit asks again.
    gGroup_UpdateTime = {};
    chainRequest("N01");  // for the funds that the server gives to a new club
}

void foundingRefused(const Reply& reply) {
    enum { badName = 1, alsoBadName, inAClub, tooFewWins, nameTaken, nameAlsoTaken, tooPoor, notEnglish = 20 };
    switch (reasonOf(reply)) {
        case badName:
        case alsoBadName:
            return tell("Group_NameTooLong");
        case inAClub:
            return hasClubAlready(reply);
        case tooFewWins:
            return tell("Group_Create3G1", CStr(gVIPCreateGroup[gUserVIP]));
        case nameTaken:
        case nameAlsoTaken:
            return tell("Group_NameExists");
        case tooPoor:
            return cannotAfford(reply);
        case notEnglish:
            return tell("InputName_InputEnglish");
    }
}

std::string GroupAddRequest() {
    return head(2) + fieldList(gLoginCode, gGroupAddRequestID, gTranNo);
}

// Used for refusals that lie with the club or with an earlier request to it, and after success:
// asking this club again would be of no use, so it leaves the list.
void strikeClub(std::string_view message, std::string_view field = {}) {
    tell(message, field);
    DeleteUserGroupList(gGroupAddRequestID);
}

void Result_GroupAddRequest(const Reply&) {
    strikeClub("Group_InviteSend");
}

void joiningRefused(const Reply& reply) {
    enum { takesNobody = 1, clubFull, inAClub, askedBefore, tooManyAsk, tooFewWins };
    switch (reasonOf(reply)) {
        case takesNobody:
            return strikeClub("Group_NotInviteMember");
        case clubFull:
            return strikeClub("Group_MemberFull", CStr(gMaxMember));
        case inAClub:
            return hasClubAlready(reply);
        case askedBefore:
            return strikeClub("Group_InviteAlready");
        case tooManyAsk:
            return strikeClub("Group_InviteMemberFull");
        case tooFewWins:
            // The club stays in the list here, since the player can still win the races he lacks.
            // The number comes from the reply.
            return tell("Group_AddRequestNoofG1", CStr(ArrayInt64(reply.fields, 1)));
    }
}

// ---- Requests to join

void Result_GroupRequestList(const Reply& reply) {
    readRows(gGroupRequests, reply.fields, 0, 6);
    gGroupInfo_InviteMemberRefresh = true;
    // The page changes only now, when its rows have arrived. A refused N04 leaves the player where
    // he is until N01 is answered.
    gUserGroupInfo = requestsScreen;
}

void sentHome(const Reply& reply, std::string_view message) {
    gGRPPosition = ArrayInt(reply.fields, 1);
    tell(message);
    gUserGroupInfo = homeScreen;
}

std::string GroupRequestAccept() {
    return change(2, gGroupRequestAccept_UserID, gGroupLeaderHaveInviteUser);
}

void strikeRequest(std::string_view message, std::string_view field = {}) {
    tell(message, field);
    DeleteUserGroupRequest(gGroupRequestAccept_UserID);
}

void Result_GroupRequestAccept(const Reply& reply) {
    strikeRequest("Group_RequestAcceptSuccess", ArrayStr(reply.fields, 0, true));
    // The count never passes gMaxMember. If that is 50, then 49 becomes 50 and 50 stays 50.
    gGroupInfo_Member = std::min(gGroupInfo_Member, gMaxMember - 1) + 1;
    // The member list does not contain the new member yet, so it is marked as out of date.
    gGroupInfo_GroupMemberRefresh = false;
    gUserGroupScreen = noBox;
    if (gGroupLeaderHaveInviteUser == 1) ReduceCoin(gGroupLeaderInviteCoin);  // the reply does not tell the new balance
}

void acceptingRefused(const Reply& reply) {
    // The jump to 6 leaves room for 5, which outOfClub() takes together with 4. A full club is
    // only told, and the request stays in the list, so it can be accepted once a place is free.
    enum { notLeader = 1, joinedAnother, clubFull, leftTheClub, inAClub = 6, noSuchPlayer, tooPoor };
    if (outOfClub(reply, leftTheClub)) return;
    switch (reasonOf(reply)) {
        case notLeader:
            return sentHome(reply, "Group_LeaderAcceptNew");
        case joinedAnother:
            return strikeRequest("Group_UserAddOtherGroup");
        case clubFull:
            return tell("Group_MemberFull", CStr(gMaxMember));
        case inAClub:
            return strikeRequest("Group_UserinGroup", ArrayStr(reply.fields, 1, true));
        case noSuchPlayer:
            return strikeRequest("User_UserIDNotFound");
        case tooPoor:
            return cannotAfford(reply);
    }
}

std::string GroupRequestDelete() {
    return change(2, gGroupRequestDelete_UserID);
}

void Result_GroupRequestDelete(const Reply&) {
    DeleteUserGroupRequest(gGroupRequestDelete_UserID);
}

void decliningRefused(const Reply& reply) {
    enum { notLeader = 1, leftTheClub };
    // outOfClub() takes reasons 2 and 3 here and has to run first, because it changes the page and
    // the club's data itself.
    if (!outOfClub(reply, leftTheClub) && reasonOf(reply) == notLeader) sentHome(reply, "Group_LeaderDeleteNew");
}

// ---- The notice

std::string GroupChangeInfo() {
    return change(1, gGroupChangeInfo_Type, gStrToUTF8(gGroupChangeInfo_PrivateNotice), gGroupChangeInfo_InviteOpen);
}

void Result_GroupChangeInfo(const Reply&) {
    gGroupInfo_PrivateNotice = gGroupChangeInfo_PrivateNotice;
    tell("Group_ChangeInfoSuccess");
}

void noticeRefused(const Reply& reply) {
    enum { noRight = 3 };
    if (outOfClub(reply) || reasonOf(reply) != noRight) return;
    gGRPPosition = ArrayInt(reply.fields, 1);
    tell("Group_ChangeInfoRight");
}

// ---- Members

void Result_GroupMemberList(const Reply& reply) {
    readRows(gGroupMembers, reply.fields, 0, 55);
    makeSortKeys();
    SortGroupMemberList(gGroupMember_SortBy);
    gGroupInfo_GroupMemberRefresh = gGroupMember_ReloadTex = true;
    // While members are being picked for a challenge, the same list is fetched for the picker, and
    // the page below must stay as it is.
    if (!gGroupChampFightSelectMember) gUserGroupInfo = membersScreen;
}

void hasLeft(std::int64_t player, const std::string& name) {
    tell("Group_MemberQuitAlready", name);
    DeleteGroupMemberList(player);
}

std::string GroupLeaderQuitMember() {
    return change(2, gGroupLeaderQuitMember_UserID);
}

void Result_GroupLeaderQuitMember(const Reply&) {
    DeleteGroupMemberList(gGroupLeaderQuitMember_UserID);
    tell("Group_LeaderQuitMemberSuccess", gGroupLeaderQuitMember_UserName);
}

void retiringRefused(const Reply& reply) {
    enum { notLeader = 3, memberGone };
    if (outOfClub(reply)) return;
    if (reasonOf(reply) == notLeader) tell("Group_DeleteRight");
    if (reasonOf(reply) == memberGone) hasLeft(gGroupLeaderQuitMember_UserID, gGroupLeaderQuitMember_UserName);
}

std::string GroupMemberQuit() {
    return change(2);
}

// The player's own leaving ends in the same QuitGroupProcess() that outOfClub() calls when the
// server says he is no longer a member.
void Result_GroupMemberQuit(const Reply&) {
    QuitGroupProcess();
}

void leavingRefused(const Reply& reply) {
    enum { membersRemain = 3 };
    if (!outOfClub(reply) && reasonOf(reply) == membersRemain) tell("Group_LeaderQuitMemberFirst");
}

std::string GroupLeaderMemberPaid() {
    // An amount left blank is sent as 0, so a payment can consist of coins or diamonds alone.
    const auto amount = [](const std::string& typed) { return typed.empty() ? "0" : typed; };
    return change(1, gGroupLeaderPaidMember_UserID, amount(gGroupLeaderPaidMember_Credits),
                  amount(gGroupLeaderPaidMember_Coin));
}

void Result_GroupLeaderMemberPaid(const Reply&) {
    const int coins = ValInt(gGroupLeaderPaidMember_Credits), diamonds = ValInt(gGroupLeaderPaidMember_Coin);
    const auto add = [row = gGroupMember_UserID.rowOf(gGroupLeaderPaidMember_UserID)](Counts& paid, int amount) {
        // The sum stops at the highest 64-bit value instead of overflowing. 100 paid and 40 more
        // give 140, while a total within 40 of the limit ends exactly at the limit. This needs an
        // amount that is not negative.
        paid[row] = std::min(paid[row], std::numeric_limits<std::int64_t>::max() - amount) + amount;
    };
    gUserGroupScreen = noBox;
    takeFromFunds(coins, diamonds);
    add(gGroupMember_CreditsOut, coins);
    add(gGroupMember_CoinOut, diamonds);
    tell("Group_PaidSuccess");
}

void payingRefused(const Reply& reply) {
    enum { notLeader = 3, memberGone, noAmount, lacksCoins, lacksDiamonds };
    if (outOfClub(reply)) return;
    switch (reasonOf(reply)) {
        case notLeader:
            return tell("Group_DeleteRight");
        case memberGone:
            return hasLeft(gGroupLeaderPaidMember_UserID, gGroupLeaderPaidMember_UserName);
        case noAmount:
            return tell("Group_InputCreditsorCoin");
        case lacksCoins:
            return tooFewCoins(reply);
        case lacksDiamonds:
            return tooFewDiamonds(reply);
    }
}

std::string GroupChangeLeader() {
    // head() and change() cannot be used, because the second random field stands between the
    // version and the language here. From gLoginCode on, the order is that of change().
    return fieldList(RndShortStrNo(), gVersion, RndShortStrNo(), gLang, gDeviceType, gUserID, gPWD, gLoginCode, gGRPID,
                     gGroupChangeLeader_UserID, gTranNo);
}

void Result_GroupChangeLeader(const Reply&) {
    // Both rows and the player's own rank change together, so that the list shows exactly one new
    // leader. No request follows at once: the empty time below lets Back_Process() fetch the
    // record on the way home.
    gGRPPosition = gGroupMember_Position[gGroupMember_UserID.rowOf(gUserID)] = member;
    gGroupMember_Position[gGroupMember_UserID.rowOf(gGroupChangeLeader_UserID)] = leader;
    gGroup_UpdateTime = {};  // the club's record still names the old leader
    tell("Group_NewLeader", gGroupChangeLeader_UserName);
}

void handingOverRefused(const Reply& reply) {
    enum { notLeader = 3, memberGone, tooFewWins };
    if (outOfClub(reply)) return;
    if (reasonOf(reply) == notLeader) noLongerLeader(reply, "Group_ChangeLeaderRight");
    if (reasonOf(reply) == memberGone) hasLeft(gGroupChangeLeader_UserID, gGroupChangeLeader_UserName);
    if (reasonOf(reply) == tooFewWins) tell("Group_ChangeLeader3G1");
}

std::string GroupDeleteRecord() {
    // Unlike the requests built with change(), this one ends without gTranNo.
    return head(2) + fieldList(gLoginCode, gGRPID, gGroupDeleteRecordType);
}

void Result_GroupDeleteRecord(const Reply&) {
    eraseRecords(gGroupDeleteRecordType);
}

void erasingRefused(const Reply& reply) {
    enum { notLeader = 3 };
    if (!outOfClub(reply) && reasonOf(reply) == notLeader) tell("Group_DeleteRecordRight");
}

}  // namespace
}  // namespace NetProcessF::club

void NetProcessF::addClubRequests() {
    using namespace club;
    // Each entry joins the function that writes a request with those that take its reply. N01
    // needs two fields because Result_GroupList reads the club's id from field 0 and goes on at
    // field 1 in both cases. In N02 field 0 must not be 0, since it becomes gGRPID, where 0 means
    // that the player has no club.
    addRequests({
        {.code = "N01", .write = GroupList, .done = Result_GroupList, .fewestFields = 2},
        {.code = "N02",
         .write = GroupCreate,
         .done = Result_GroupCreate,
         .refused = foundingRefused,
         .fewestFields = 2,  // the club's id and the player's diamonds
         .neverZero = {0}},
        {.code = "N03", .write = GroupAddRequest, .done = Result_GroupAddRequest, .refused = joiningRefused},
        {.code = "N04", .write = headOfList, .done = Result_GroupRequestList, .refused = mayBeOutOfClub},
        {.code = "N05", .write = GroupRequestAccept, .done = Result_GroupRequestAccept, .refused = acceptingRefused},
        {.code = "N06", .write = GroupChangeInfo, .done = Result_GroupChangeInfo, .refused = noticeRefused},
        {.code = "N07", .write = GroupRequestDelete, .done = Result_GroupRequestDelete, .refused = decliningRefused},
        {.code = "N08", .write = headOfList, .done = Result_GroupMemberList, .refused = mayBeOutOfClub},
        {.code = "N10",
         .write = GroupLeaderQuitMember,
         .done = Result_GroupLeaderQuitMember,
         .refused = retiringRefused},
        {.code = "N11", .write = GroupMemberQuit, .done = Result_GroupMemberQuit, .refused = leavingRefused},
        {.code = "N12", .write = GroupLeaderMemberPaid, .done = Result_GroupLeaderMemberPaid, .refused = payingRefused},
        {.code = "N13", .write = GroupChangeLeader, .done = Result_GroupChangeLeader, .refused = handingOverRefused},
        {.code = "N14", .write = GroupDeleteRecord, .done = Result_GroupDeleteRecord, .refused = erasingRefused},
    });
}
