/*
 * Keeps the shared state of the club scene consistent when a screen changes, the player leaves, or
 * members and requests go. The pages read this state at each draw, so changing a screen or box
 * value here is enough to change what is shown. Members stay in their rows while
 * gGroupMember_SortNo holds their order, so code that removes rows or alters figures must sort
 * again. The combined sort keys are copies of the figures and have to be rebuilt before that.
 */
#include "social/club/state.h"

#include "frame/pending_request.h"
#include "social/club/board_requests.h"
#include "social/player_columns.h"

namespace UserGroupF {

using namespace PubF;
using namespace std::chrono_literals;

void showHome() {
    // An ID of 0 means that the player has no club, and then the list of clubs serves as home.
    gUserGroupInfo = gGRPID != 0 ? homeScreen : listScreen;
}

void closePickers() {
    gGroupChampSelectTime = noTime;
    gGroupChampFightCreditsCoin = gGroupChampFightSelectMember = false;
}

// The order is the priority. The three pickers go before the other boxes and appear over whatever
// screen is on. The others need their own screen as well: with payBox set but homeScreen on show
// the result is noBox, though gUserGroupScreen keeps its value.
Box boxOnShow() {
    if (gGroupChampSelectTime != noTime) return timePicker;
    if (gGroupChampFightCreditsCoin) return stakeBox;
    if (gGroupChampFightSelectMember) return memberPicker;
    if (gUserGroupScreen == nameBox && gUserGroupInfo == listScreen) return nameBox;
    if (gUserGroupScreen == inviteBox && gUserGroupInfo == requestsScreen) return inviteBox;
    if (gUserGroupScreen == payBox && gUserGroupInfo == membersScreen) return payBox;
    return noBox;
}

void forgetPeople() {
    gGroupRequests.clear();
    gGroupMembers.clear();
    // Clearing the flags goes with clearing the lists: otherwise the next opening would show an
    // empty list instead of asking for it.
    gGroupInfo_InviteMemberRefresh = gGroupInfo_GroupMemberRefresh = false;
    gUserGroupScreen = noBox;
    closePickers();
}

// Unlike QuitGroupProcess this keeps gGRPID and the player's position, so he still belongs to the
// club.
void forgetClub() {
    gGroup_UpdateTime = platform::now() - 10min;
    gGroupInfo_Name.clear();
    gMessageSendStr.clear();
    forgetPeople();
}

void QuitGroupProcess() {
    // Has to come before showHome, which chooses the list of clubs because the ID is 0.
    gGRPID = gGroupInfo_UserID = 0;
    gGRPPosition = member;
    gGroupInfo_UserName.clear();
    gGroupInfo_Name.clear();
    gGroupInfo_Member = 0;
    gGroupList.clear();
    forgetPeople();
    showHome();
    gGroup_UpdateTime = platform::now() - 10h;
    gConfirmQuitGroupProcess = true;
}

// Lists kind 5 first, then 6, then 12, and stops at the limit. With counts of 3, 2 and 1 and a
// limit of 4 the result is 5, 5, 5, 6, so cups late in the order are the ones left out. A count of
// 0 adds nothing.
std::vector<int> cupsWon(int most) {
    std::vector<int> cups;
    for (const auto& [kind, count] :
         {std::pair(5, gGroupInfo_TopCup5), std::pair(6, gGroupInfo_TopCup6), std::pair(12, gGroupInfo_TopCup12)})
        for (int i = 0; i < count && std::ssize(cups) < most; ++i) cups.push_back(kind);
    return cups;
}

void DeleteUserGroupList(std::int64_t club) {
    gGroupList.erase(gGroupList_ID.rowOf(club));
}

void DeleteUserGroupRequest(std::int64_t player) {
    gGroupRequests.erase(gGroupRequest_UserID.rowOf(player));
    // Counted again from the rows, so that the number on the home page agrees with the list.
    gGroupInfo_InviteMember = gGroupRequests.rows();
}

// Joins several figures into one key, the most important first, so that a later figure decides
// just when those before it are equal. The fixed width matters because text is compared from the
// left: without padding, 12 would come before 9. Run this again after any of these figures change.
void makeSortKeys() {
    for (int row = 1; row <= gGroupMembers.rows(); ++row) {
        const auto key = [row](int width, const auto&... parts) { return paddedKey(width, {parts[row]...}); };
        gGroupMember_SortRecord[row] = key(8, gGroupMember_INT, gGroupMember_G1, gGroupMember_G2, gGroupMember_G3,
                                           gGroupMember_Second, gGroupMember_Third, gGroupMember_Fourth);
        gGroupMember_SortCupRecord[row] =
            key(8, gGroupMember_CupINT, gGroupMember_CupG1, gGroupMember_CupG2, gGroupMember_CupG3);
        gGroupMember_SortCurRecord[row] =
            key(5, gGroupMember_CurPoint, gGroupMember_CurINT, gGroupMember_CurG1, gGroupMember_CurG2,
                gGroupMember_CurG3, gGroupMember_CurSecond, gGroupMember_CurThird, gGroupMember_CurFourth);
        gGroupMember_SortG1Record[row] = key(5, gGroupMember_G1_G1, gGroupMember_G2_G1, gGroupMember_G3_G1,
                                             gGroupMember_Second_G1, gGroupMember_Third_G1, gGroupMember_Fourth_G1);
    }
}

// Each column owns two keys, the given one and the next. Key 6 matches by(5, ...) and passes 2 to
// SortArray, while key 5 passes 1. The pairs don't overlap, so at most one sort runs, and a key
// outside them leaves the order alone.
void SortGroupMemberList(int lSortBy) {
    const auto by = [lSortBy](int ascending, const auto& column) {
        if (lSortBy == ascending || lSortBy == ascending + 1)
            SortArray(column, gGroupMember_SortNo, true, lSortBy == ascending ? 1 : 2);
    };
    by(1, gGroupMember_Position);
    by(3, gGroupMember_SortG1Record);
    by(5, gGroupMember_SortCurRecord);
    by(7, gGroupMember_SortRecord);
    by(9, gGroupMember_SortCupRecord);
    by(11, gGroupMember_NoofFullWin);
    by(13, gGroupMember_NoofTopTrainer);
    by(15, gGroupMember_NoofTopHorse);
    by(17, gGroupMember_CreditsIn);
    by(19, gGroupMember_CreditsOut);
    by(21, gGroupMember_CoinIn);
    by(23, gGroupMember_CoinOut);
}

// Turns a position on the screen into a row, or into 0 if there is none. The second test guards
// the lookup when the order holds fewer entries than there are rows, for example before the first
// sort.
int memberAt(int position) {
    const bool shown = gGroupMembers.has(position) && position < std::ssize(gGroupMember_SortNo);
    return shown ? gGroupMember_SortNo[std::size_t(position)] : 0;
}

// The row goes first, since the count and the new order are taken from what is left. The old order
// would still contain a row that no longer exists, and the shirts were made for the old rows.
void DeleteGroupMemberList(std::int64_t lUserID) {
    gGroupMembers.erase(gGroupMember_UserID.rowOf(lUserID));
    gGroupInfo_Member = gGroupMembers.rows();
    SortGroupMemberList(gGroupMember_SortBy);
    gGroupMember_ReloadTex = true;
}

void PrepareMemberList() {
    if (!gGroupInfo_GroupMemberRefresh) return NetProcessF::startRequest("N08");
    // While a member is being picked for a challenge, the list is needed inside that box, so the
    // screen beneath stays.
    if (!gGroupChampFightSelectMember) gUserGroupInfo = membersScreen;
}

// Sets the figures of one record to 0 for each member; the Cur figures aren't touched by any of
// the three kinds. A value that matches none of them erases nothing.
void eraseRecords(int table) {
    for (int row = 1; row <= gGroupMembers.rows(); ++row) {
        const auto erase = [row](auto&... columns) { ((columns[row] = 0), ...); };
        if (table == championshipRecord)
            erase(gGroupMember_INT_G1, gGroupMember_G1_G1, gGroupMember_G2_G1, gGroupMember_G3_G1,
                  gGroupMember_First_G1, gGroupMember_Second_G1, gGroupMember_Third_G1, gGroupMember_Fourth_G1,
                  gGroupMember_Lost_G1);
        if (table == totalRecord)
            erase(gGroupMember_INT, gGroupMember_G1, gGroupMember_G2, gGroupMember_G3, gGroupMember_First,
                  gGroupMember_Second, gGroupMember_Third, gGroupMember_Fourth, gGroupMember_Lost);
        if (table == cupRecord) erase(gGroupMember_CupINT, gGroupMember_CupG1, gGroupMember_CupG2, gGroupMember_CupG3);
    }
    // The keys still contain the erased figures, so they must be made anew before the sort, or the
    // members would keep their old order.
    makeSortKeys();
    SortGroupMemberList(gGroupMember_SortBy);
}

}  // namespace UserGroupF
