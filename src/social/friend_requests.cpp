// The requests about friends: their list (F01), asking a player to become a friend (F03), accepting a friend (F05), and
// ending a friendship or declining one (F06).
#include <set>

#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/random.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "social/friend_list.h"
#include "social/friends.h"
#include "social/requests.h"
#include "world/account.h"

using namespace PubF;
using MsgBoxF::tell;

namespace FriendF {
namespace {

// Whom this player has asked since the game was started.
std::set<std::string>& gAddFriendTempList() {
    // The set belongs to one account: when another player logs in, the exchange sees a different
    // number and empties it.
    static std::set<std::string> asked;
    static std::int64_t asker = 0;
    if (std::exchange(asker, gUserID) != gUserID) asked.clear();
    return asked;
}

// Adds a friend to the list. He is no longer somebody who was asked and has not answered: if the friendship ends, the
// player can ask him again.
void takeFriend(const Fields& record, int firstField) {
    PushFriendList(record, firstField);
    // The new friend was appended, so the last row is his.
    gAddFriendTempList().erase(CStr(gFriend_UserID[gFriends.rows()]));
}

// The player may have typed `id`. It must be written exactly like the number in the list: "007" is not player 7.
int rowOf(const Column<std::int64_t>& ids, const std::string& id) {
    // Row 0 stands for "not found"; Prepare_FriendRequest and DeleteFriendList both rely on that.
    return CStr(ValInt64(id)) == id ? ids.rowOf(ValInt64(id)) : 0;
}

}  // namespace

// Settles what can be known without the server. Each failed check tells the player and clears the
// number; only when F03 starts does the number stay, because FriendRequest still has to write it.
void Prepare_FriendRequest() {
    // Open requests take up places too: 47 friends and 3 requests fill a limit of 50. The sum is
    // made in 64 bits so that it cannot overflow.
    if (std::int64_t{gUserFriend} + gUserAddFriend == gUserMaxFriend) {
        tell("Friend_Full", CStr(gUserMaxFriend));
    } else if (gAddFriend_UserID == CStr(gUserID)) {
        tell("Friend_IDError");
    } else if (const int row = rowOf(gFriend_UserID, gAddFriend_UserID)) {
        tell("Friend_AlreadyFriend", gFriend_Name[row]);
    } else if (gAddFriendTempList().contains(gAddFriend_UserID)) {
        tell("Friend_AlreadyAdd2");
    } else {
        return NetProcessF::startRequest("F03");
    }
    gAddFriend_UserID.clear();
}

}  // namespace FriendF

namespace NetProcessF {
namespace {

using namespace FriendF;

// True only the first time the server reports the bonus. Setting gFriendBonus here keeps a later
// reply with the same flag from announcing it again.
bool bonusIsNew(int flag) {
    if (flag != 1 || gFriendBonus != 0) return false;
    gFriendBonus = 1;
    return true;
}

std::string FriendList() {
    return fieldList(RndShortStrNo(), RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode);
}

// Field 0 is the number of records. Each record is a kind followed by 35 fields for a friend or 7
// for a request; the bonus flag and the diamonds come last. With one friend and one request, the
// kinds are at 1 and 37, the flag at 45 and the diamonds at 46.
void Result_FriendList(const Reply& reply) {
    constexpr int aFriend = 1;
    constexpr int mostEmptyRows = 100;  // rows that are announced but not sent become empty requests
    const Fields& fields = reply.fields;
    ClearFriendList();
    ClearFriendRequestList();
    int at = 1;
    for (int left = ArrayInt(fields, 0), empty = 0; left > 0 && empty < mostEmptyRows; --left) {
        // Counting these rows ends the loop early when field 0 announces far more than was sent.
        if (at >= std::ssize(fields)) ++empty;
        if (ArrayInt(fields, at++) == aFriend) {
            takeFriend(fields, at);
            at += friendFields;
        } else {
            PushFriendRequestList(fields, at);
            at += requestFields;
        }
    }
    // Row 1 is the player himself and does not count as a friend.
    gUserFriend = gFriends.rows() - 1;
    gUserAddFriend = gFriendRequests.rows();
    // The scene is about to change, so the message is left to Scene::Idle.
    if (bonusIsNew(ArrayInt(fields, at))) gPopAddFriendSucess = true;
    // A reply that ends before this field leaves the balance as it was.
    if (at + 1 < std::ssize(fields)) gCoin = ArrayInt64(fields, at + 1);
    SortFriendList(gFriend_SortBy);
    // Until then openFriends shows this list without asking again, unless gFriendRequest reports
    // something new.
    gFriendListUpdateTime = platform::now() + std::chrono::minutes(30);
    gFriendRequest = 0;
    LoadingBoxF::GoScene("Friend");
}

std::string FriendRequest() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, RndShortStrNo(), gUserID, gPWD, gLoginCode,
                     gAddFriend_UserID, gTranNo);
}

void Result_FriendRequest(const Reply& reply) {
    // Moves the number into the set and empties the entry in one step. A second try in this
    // session is then stopped in Prepare_FriendRequest.
    gAddFriendTempList().insert(std::exchange(gAddFriend_UserID, {}));
    tell("Friend_RequestSuccess", ArrayStr(reply.fields, 0, true));
}

void requestRefused(const Reply& reply) {
    enum { unknown = 1, ownListFull, otherListFull, friendsAlready, askedAlready, badNumber };
    // Field 1 depends on the reason: it is a name for some, but the player's current limit for
    // ownListFull.
    const std::string name = ArrayStr(reply.fields, 1, true);
    switch (reasonOf(reply)) {
        case unknown:
            return tell("Friend_IDNotFound");
        case ownListFull:
            gUserMaxFriend = ArrayInt(reply.fields, 1);
            return tell("Friend_Full", CStr(gUserMaxFriend));
        case otherListFull:
            return tell("Friend_UserFull");
        case friendsAlready:
            return tell("Friend_AlreadyFriend", name);
        case askedAlready:
            // The server knows of an earlier request that this session did not, so the next try is
            // answered without F03.
            gAddFriendTempList().insert(gAddFriend_UserID);
            return tell("Friend_AlreadyAdd", name);
        case badNumber:
            return tell("Friend_IDError");
    }
}

// No screen sends this request, because F01 brings the requests together with the friends.
std::string FriendRequestList() {
    return fieldList(RndShortStrNo(), gVersion, RndShortStrNo(), gLang, gDeviceType, gUserID, gPWD, gLoginCode,
                     RndShortStrNo());
}

std::string FriendRequestConfirm() {
    return fieldList(gVersion, RndShortStrNo(), gLang, gDeviceType, gUserID, gPWD, gLoginCode, gConfirmFriend_UserID,
                     gTranNo);
}

// Fields 0 to 34 are the new friend, 35 is the bonus flag and 36 the diamonds. The fewestFields of
// F05, 37, covers them all.
void Result_FriendRequestConfirm(const Reply& reply) {
    takeFriend(reply.fields, 0);
    gCoin = ArrayInt64(reply.fields, friendFields + 1);
    SortFriendList(gFriend_SortBy);
    // The limits here and below keep the count from overflowing and the number of requests from
    // falling below zero.
    gUserFriend = std::min(gUserFriend, std::numeric_limits<int>::max() - 1) + 1;
    DeleteFriendRequestList(rowOf(gFriendRequest_UserID, gConfirmFriend_UserID));
    gUserAddFriend = std::max(gUserAddFriend, 1) - 1;
    if (bonusIsNew(ArrayInt(reply.fields, friendFields))) tell("Friend_FriendBonusSuccess", CStr(gAddFriendBonusCoin));
}

void confirmRefused(const Reply& reply) {
    // The position in the list is the reason number; a null entry gives no message.
    constexpr Slots<const char*, 4> reasons{nullptr, "Friend_IDNotFound", "Friend_IDError", "Friend_UserFull"};
    if (const char* reason = reasons[reasonOf(reply)]) tell(reason);
}

std::string FriendDelete() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gDeleteFriend_UserID,
                     gDeleteFriend_RequestFriend, gTranNo, RndShortStrNo());
}

void Result_FriendDelete(const Reply& reply) {
    // Both counts come from the server here, while F05 adjusts them by one itself.
    gUserFriend = ArrayInt(reply.fields, 0);
    gUserAddFriend = ArrayInt(reply.fields, 1);
    if (gDeleteFriend_RequestFriend == 1)
        return DeleteFriendRequestList(rowOf(gFriendRequest_UserID, gDeleteFriend_UserID));
    DeleteFriendList(rowOf(gFriend_UserID, gDeleteFriend_UserID));
    // Only the friends have a sorted order to rebuild; requests are shown in the order of their
    // rows.
    SortFriendList(gFriend_SortBy);
}

}  // namespace

void addFriendRequests() {
    addRequests({
        {.code = "F01", .write = FriendList, .done = Result_FriendList},
        {.code = "F03", .write = FriendRequest, .done = Result_FriendRequest, .refused = requestRefused},
        {.code = "F04", .write = FriendRequestList},
        {.code = "F05",
         .write = FriendRequestConfirm,
         .done = Result_FriendRequestConfirm,
         .refused = confirmRefused,
         .fewestFields = friendFields + 2},
        {.code = "F06", .write = FriendDelete, .done = Result_FriendDelete},
    });
}

}  // namespace NetProcessF
