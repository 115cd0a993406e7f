/*
 * Keeps the tables of friends and friend requests filled, trimmed and sorted. Server records and
 * the player's own account values pass through one reader, which stores the fields and derives the
 * sort keys from them. Clearing the friends puts the player straight back into row 1, so friends
 * follow from row 2. Adding or reading rows does not sort them, so callers finish with
 * SortFriendList.
 */
#include "social/friend_list.h"

#include "frame/constants.h"
#include "social/friends.h"
#include "social/player_columns.h"
#include "world/account.h"
#include "world/player_record.h"

namespace FriendF {

using namespace PubF;

namespace {

void readFriend(int row, const Fields& record, int firstField) {
    gFriends.read(row, record, firstField);
    // Padding matters because texts compare digit by digit: without it "9" would rank above "10".
    gFriend_CurRecordSort[row] =
        paddedKey(5, {gFriend_CurPoint[row], gFriend_CurG1[row], gFriend_CurG2[row], gFriend_CurG3[row]});
    gFriend_RecordSort[row] = paddedKey(8, {gFriend_INT[row], gFriend_G1[row], gFriend_G2[row], gFriend_G3[row],
                                            gFriend_Second[row], gFriend_Third[row], gFriend_Fourth[row]});
    gFriend_CupSort[row] =
        paddedKey(8, {gFriend_CupINT[row], gFriend_CupG1[row], gFriend_CupG2[row], gFriend_CupG3[row]});
    gFriend_ReloadTex = true;
}

}  // namespace

void ClearFriendList() {
    gFriends.clear();
    gFriends.append();
    readOwnRow();
}

void readOwnRow() {
    // The order must match the Field numbers of the columns, 0 to 34. The name, field 2, stays
    // empty here and is set directly below.
    const std::string own =
        fieldList(gUserID, FacebookF::gFBMeID, "") + fieldList(gBodyStyle, gBodyColour0, gBodyColour1, gBodyColour2) +
        fieldList(gSleeveStyle, gSleeveColour0, gSleeveColour1, gSleeveColour2) +
        fieldList(gCapStyle, gCapColour0, gCapColour1, gCapColour2) +
        fieldList(gCurUserPoint, gCurUserG1, gCurUserG2, gCurUserG3) + fieldList(gUserINT, gUserG1, gUserG2, gUserG3) +
        fieldList(gUserFirst, gUserSecond, gUserThird, gUserFourth, gUserLost) +
        fieldList(gUserCupINT, gUserCupG1, gUserCupG2, gUserCupG3) +
        fieldList(gUserNoofFullWin, gUserNoofTopTrainer, gUserNoofTopHorse);
    readFriend(1, getData2(own, gSep), 0);
    gFriend_Name[1] = gUserName;
}

void PushFriendList(const Fields& record, int firstField) {
    readFriend(gFriends.append(), record, firstField);
}

void DeleteFriendList(int row) {
    // Row 0 means that no such friend was found.
    if (row <= 1) return;
    gFriends.erase(row);
    gFriend_ReloadTex = true;
}

void SortFriendList(int sortBy) {
    // Sort number 4, for example, becomes 3, byCareer, in descending order.
    const bool upward = sortBy % 2 == 1;
    const auto by = [&](const auto& column) { SortArray(column, gFriend_SortNo, true, upward ? 1 : 2); };
    switch (upward ? sortBy : sortBy - 1) {
        case byMeeting:
            return by(gFriend_CurRecordSort);
        case byCareer:
            return by(gFriend_RecordSort);
        case byCups:
            return by(gFriend_CupSort);
        case byFullWins:
            return by(gFriend_NoofFullWin);
        case byTopTrainer:
            return by(gFriend_NoofTopTrainer);
        case byTopHorse:
            return by(gFriend_NoofTopHorse);
    }
}

void ClearFriendRequestList() {
    gFriendRequests.clear();
}

void PushFriendRequestList(const Fields& record, int firstField) {
    gFriendRequests.read(gFriendRequests.append(), record, firstField);
}

void DeleteFriendRequestList(int lArrNo) {
    gFriendRequests.erase(lArrNo);
}

void forgetFriends() {
    ClearFriendList();
    ClearFriendRequestList();
    gAddFriend_UserID.clear();
    // An empty time counts as long past, so openFriends fetches the list again.
    gFriendListUpdateTime = {};
    gPopAddFriendSucess = false;
}

}  // namespace FriendF
